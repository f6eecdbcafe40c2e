// Days and times, on the screen and as the service writes them: "YYYY-MM-DD HH:mm:ss" by the user's own clock.
import dayjs from 'dayjs'

/** "YYYY/MM/DD"; what is no time is shown as it stands. */
export function showDay(time: string): string {
  const moment = dayjs(time)
  return moment.isValid() ? moment.format('YYYY/MM/DD') : time
}

/** The last second of the day; what is no time stays as it stands. */
export function endOfDay(time: string): string {
  const moment = dayjs(time)
  return moment.isValid() ? moment.format('YYYY-MM-DD 23:59:59') : time
}

const SERVICE_TIME = 'YYYY-MM-DD HH:mm:ss'

/** A time in the service's own form, or '' for none. */
export function toServiceTime(time: string | Date | null | undefined): string {
  const moment = dayjs(time)
  return time && moment.isValid() ? moment.format(SERVICE_TIME) : ''
}

/** "今天 09:30", "昨天 09:30" or "12/22 09:30", in both languages. */
export function formatFriendlyTime(time: string | number | Date | null | undefined): string {
  if (!time) return ''
  const moment = dayjs(typeof time === 'string' && /^\d+$/.test(time) ? Number(time) : time)
  if (!moment.isValid()) return ''
  const now = dayjs()
  if (moment.isSame(now, 'day')) return moment.format('[今天] HH:mm')
  if (moment.isSame(now.subtract(1, 'day'), 'day')) return moment.format('[昨天] HH:mm')
  return moment.format('MM/DD HH:mm')
}
