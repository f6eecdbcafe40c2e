// The figures of the last seven days.
import dayjs from 'dayjs'
import type { TimeRange } from '@/components/people/api'
import { formatCountW, groupDigits, signed, toNumber, type Count } from '@/core/texts/figures'
import { t } from '@/i18n'
import type { SevenDayGains } from './types'

type ProgressTarget = 'user' | 'points' | 'aha' | 'followers' | 'campus'

export interface TodayProgressTile {
  id: number
  label: string
  value: string
  intro: string
  icon: string
  /** What a tap shows; nothing where there is nothing to see. */
  target?: ProgressTarget
}

/**
 * The order matters: a tile's id is its position plus one.
 */
export function progressTiles(gains: SevenDayGains): TodayProgressTile[] {
  const lastDays = t('app.lastdays')
  // Builds one tile. Unless the last argument overrides them, the value is the count with grouped
  // digits and the intro is the one for the last days. The target survives only if the count isn't
  // zero: a `leadershipScore` of null shows "0" and opens nothing, while '-5' still opens the
  // points.
  const tile = (
    id: number,
    label: string,
    icon: string,
    count: Count,
    target?: ProgressTarget,
    { value = groupDigits(toNumber(count)), intro = lastDays } = {},
  ) => ({ id, label, icon, value, intro, target: toNumber(count) ? target : undefined })

  const { leadershipScore, newFollowerCount, speechExposureCount, ahaSpeechCount } = gains
  return [
    tile(1, t('app.skillTags'), 'iconnenglibiaoqian', gains.abilityTagCount, 'user'),
    tile(2, t('app.points'), 'iconlingdaolijifen', leadershipScore, 'points', {
      value: signed(leadershipScore),
    }),
    tile(3, t('app.ahareceived'), 'iconaha', gains.ahaCount, 'aha', {
      intro: t('app.fromposts', { num: groupDigits(toNumber(ahaSpeechCount)) }),
    }),
    tile(4, t('app.newfollowers'), 'iconqunliao', newFollowerCount, 'followers', {
      value: signed(newFollowerCount),
    }),
    tile(5, t('app.views'), 'iconeye', speechExposureCount, 'campus', {
      value: String(formatCountW(toNumber(speechExposureCount))),
    }),
    tile(6, t('app.newreplies'), 'icontaolun', gains.ugcReplyCount),
  ]
}

/** The seven whole days before today. */
export function getPastSevenDayTimeRange(): TimeRange {
  const today = dayjs().startOf('day')
  // The end is one millisecond before today's midnight, so today stays out. On 10 March at 15:00
  // the range runs from 3 March 00:00 to 9 March 23:59:59.999, in local time.
  return { startTime: today.subtract(7, 'day').valueOf(), endTime: today.valueOf() - 1 }
}
