// What the bar about a call says.
import { showTime } from '@/core/texts/dates'
import { t } from '@/i18n'
import type { ThemeRazuVidaInfo } from './types'

/**
 * Where the bar stands: on the page of a community's topic or debate, at a question that belongs to learning
 * content, or on a card of a camp's path.
 */
export type RazuVidaVariant = 'topic' | 'question' | 'path'

/** An answer is due; it was given; it came too late; the viewer isn't called and may answer all the same. */
type RazuVidaState = 'due' | 'answered' | 'missed' | 'free'

export function razuVidaState(info: ThemeRazuVidaInfo, variant: RazuVidaVariant): RazuVidaState | undefined {
  if (!Object.keys(info).length) return undefined
  const isQuestion = variant === 'question'
  if (info.isCalled !== 1) return isQuestion ? 'free' : undefined
  if (info.isReply === 1) return 'answered'
  if (info.isReply !== 2) return undefined
  return info.isRelyExpire === 1 && !isQuestion ? 'missed' : 'due'
}

const TIME = 'YYYY/MM/DD HH:mm'

export function razuVidaText(info: ThemeRazuVidaInfo, variant: RazuVidaVariant): string {
  const { displayName: x = '', mentorDisplayName: y = '' } = info
  switch (razuVidaState(info, variant)) {
    case 'due':
      return t('app.xpleaserespondyscoldcallbeforetime', { x, y, time: showTime(info.endTime, TIME) })
    case 'answered':
      return t('app.xyouhavealreadyrespondedtheyscoldcallattime', {
        x,
        y,
        time: showTime(info.replyTime, TIME),
      })
    case 'missed':
      return variant === 'path'
        ? t('app.youmissedmentorsRazuVidadeadline', { name: x, mentorName: y })
        : `${x}，你未按时回应导师${y}的RazuVida`
    case 'free':
      return t('app.youvenotbeencoldcalledshareyourthoughtswithothers')
    default:
      return ''
  }
}
