// The days from which to which an action runs.
import dayjs from 'dayjs'
import { showTime, toServiceTime } from '@/core/texts/dates'
import { t, type CatalogKey } from '@/i18n'

export interface Period {
  startTime: string
  endTime: string
}

const MOST_DAYS = 90
const WEEKDAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'] as const

/** From the first second of the one day to the last of the other. */
export const wholeDays = (first: Date | string, last: Date | string): Period => ({
  startTime: toServiceTime(dayjs(first).startOf('day').toDate()),
  endTime: toServiceTime(dayjs(last).endOf('day').toDate()),
})

export const isTooLong = ({ startTime, endTime }: Period) =>
  !!startTime && !!endTime && dayjs(endTime).diff(startTime, 'day') >= MOST_DAYS

/** "2026/03/01 - 2026/03/29"; '' without a beginning. */
export const showPeriod = ({ startTime, endTime }: Partial<Period>) =>
  startTime && [startTime, endTime].map((time) => showTime(time, 'YYYY/MM/DD')).join(' - ')

/** The lines of a day in large: its year, the day, its name. */
export function dayLines(time: string): [year: string, day: string, weekday: string] {
  const day = dayjs(time)
  return [
    `${day.year()}${t('app.year')}`,
    `${day.month() + 1}${t('app.month')}${day.date()}${t('app.day')}`,
    t('app.week') + t(`app.${WEEKDAYS[day.day()]!}` satisfies CatalogKey),
  ]
}
