/*
 * Checks how two days become a period, when it exceeds the limit, and what missing dates give.
 */
import { expect, test } from 'vitest'
import { isTooLong, showPeriod, wholeDays } from './period'

// 1 March to 29 May holds 89 full days and 23:59:59; one day more makes 90, which is too long.
test.each([
  ['2026-03-01', '2026-05-29', false],
  ['2026-03-01', '2026-05-30', true],
  // A clock that is put back makes no day longer.
  ['2026-09-01', '2026-11-29', false],
])('from %s to %s', (first, last, tooLong) => {
  const period = wholeDays(first, last)
  expect(period).toEqual({ startTime: `${first} 00:00:00`, endTime: `${last} 23:59:59` })
  expect(isTooLong(period)).toBe(tooLong)
})

test('an action may have no dates', () => {
  const none = { startTime: '', endTime: '' }
  expect(isTooLong(none)).toBe(false)
  expect(showPeriod(none)).toBe('')
})
