// The daily management tip: the record, its link, and sharing it the way of the host.
import { openInAppLink } from '@/core/links/links'
import { relativeAssetPath } from '@/core/navigation/addresses'
import { httpGet } from '@/core/service/http'

export interface DailyTip {
  tipsId?: string
  /** The tip itself. */
  name?: string
  /** What it comes from, a topic, with its picture's file name and its address. */
  originName?: string
  originIcon?: string
  originUrl?: string
  ossImage?: string
  ossImagePc?: string
  /** A picture that is ready to be shared. */
  ossImageShare?: string
  /** A picture at the top of a past tip. */
  tipsLogo?: string
  time?: { day?: number | string; month?: string; year?: number | string }
  // For the native shells
  color?: string
  topic?: { icon?: string } | null
}

export const getEveryTipsShare = (tipsId: string | undefined, type?: number) =>
  httpGet<{ imgUrl: string }>('/v2/c/squares/getEveryTipsShare', { tipsId, type })

const iconPath = (file: string | undefined) => (file ? relativeAssetPath(`/static/images/svg/${file}`) : '')

/** Colour and icons as the shells take them. */
export function prepareTip(tip: DailyTip): DailyTip {
  const { color, topic, originIcon } = tip
  return {
    ...tip,
    color: color && !color.startsWith('#') ? `#${color}` : color,
    topic: topic?.icon ? { ...topic, icon: iconPath(topic.icon) } : topic,
    originIcon: iconPath(originIcon),
  }
}

/** Opens what the tip comes from; a second one from there takes over the same window. */
export function openTip(tip: DailyTip): void {
  if (tip.originUrl) openInAppLink(tip.originUrl, { tip, windowName: tip.originName })
}
