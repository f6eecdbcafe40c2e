import { prepareTip, type DailyTip } from '@/components/tips/tips'

/** An empty record means that there is no tip today. */
export function readTip(reply: DailyTip): DailyTip | undefined {
  const name = reply.name?.replace(/[\r\n]+/g, '').trim()
  return name ? { ...prepareTip(reply), name } : undefined
}

/** The tip's link, marked as shared. */
export const linkToShare = (originUrl: string) =>
  `${originUrl}${originUrl.includes('?') ? '&' : '?'}origin=share`
