// Days and times, on the screen and as the service writes them: "YYYY-MM-DD HH:mm:ss" by the user's own clock.
import dayjs from 'dayjs'

/** Some records hold milliseconds, a few of them as a text. */
type Time = string | number | Date | null | undefined

function readTime(time: Time) {
  const moment = dayjs(typeof time === 'string' && /^\d+$/.test(time) ? Number(time) : time)
  return time && moment.isValid() ? moment : undefined
}

/** A time in the given form, such as "MM/DD HH:mm"; '' for none. */
export const showTime = (time: Time, form: string) => readTime(time)?.format(form) ?? ''

/** "YYYY/MM/DD"; what is no time is shown as it stands. */
export const showDay = (time: string) => showTime(time, 'YYYY/MM/DD') || time

/** The last second of the day; what is no time stays as it stands. */
export const endOfDay = (time: string) => showTime(time, 'YYYY-MM-DD 23:59:59') || time

/** A time in the service's own form, or '' for none. */
export const toServiceTime = (time: Time) => showTime(time, 'YYYY-MM-DD HH:mm:ss')

/** "今天 09:30", "昨天 09:30" or "12/22 09:30", in both languages. */
export function formatFriendlyTime(time: Time): string {
  const moment = readTime(time)
  const now = dayjs()
  if (moment?.isSame(now, 'day')) return moment.format('[今天] HH:mm')
  if (moment?.isSame(now.subtract(1, 'day'), 'day')) return moment.format('[昨天] HH:mm')
  return moment?.format('MM/DD HH:mm') ?? ''
}
