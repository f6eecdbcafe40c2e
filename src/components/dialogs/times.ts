// Times as the service writes them, "YYYY-MM-DD HH:mm:ss" by the user's own clock.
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
