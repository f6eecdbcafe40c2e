// Camps by month: what a month is called, which one opens, and what a camp says of itself.
import dayjs from 'dayjs'
import { showTime } from '@/core/texts/dates'
import { currentCode, t, type CatalogKey } from '@/i18n'
import { periodText } from '../camp'
import type { CalendarCamp, CampMonth } from '../types'

const ENGLISH = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec']

export const monthLabel = (month: number) => (currentCode === 'en' ? ENGLISH[month - 1] : `${month}月`)

export const hasCamps = ({ abilityItems }: CampMonth) => !!abilityItems?.length

/** This month, if it has camps, else the first one that has. */
export function monthToOpen(months: readonly CampMonth[], now = dayjs().month() + 1): number | undefined {
  const full = months.filter(hasCamps)
  return (full.find(({ month }) => month === now) ?? full[0])?.month
}

const STATES: Record<number, CatalogKey | undefined> = {
  1: 'app.enter2',
  2: 'app.enrolled2',
  3: 'app.ended2',
  4: 'app.failed2',
  5: 'app.notStarted',
  6: 'app.enrolling',
  7: 'app.closed',
}
export function stateLabel({ abilityStatus = 0 }: CalendarCamp): string {
  const key = STATES[abilityStatus]
  return key ? t(key) : ''
}

export const shortPeriod = ({ startTime, endTime }: CalendarCamp) =>
  periodText(startTime, endTime, 'MM/DD', ' - ')

/** With the years, where they differ. */
export function period({ startTime, endTime }: CalendarCamp): string {
  const isInOneYear = showTime(startTime, 'YYYY') === showTime(endTime, 'YYYY')
  return periodText(startTime, endTime, isInOneYear ? 'MM/DD' : 'YYYY/MM/DD')
}
