/*
 * Pins how times are worded relative to today, and that unreadable ones become empty or stay as
 * written.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { endOfDay, formatFriendlyTime, showDay, showTime } from './dates'

// Noon on New Year's Day, as months count from 0: yesterday then lies in another year and must
// still be "昨天".
beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 0, 1, 12) }))
afterEach(() => void vi.useRealTimers())

test.each([
  ['2026-01-01 09:30:00', '今天 09:30'],
  ['2025-12-31 09:30:00', '昨天 09:30'],
  [String(new Date(2025, 11, 22, 9, 30).getTime()), '12/22 09:30'],
  ['soon', ''],
  [undefined, ''],
])('%s is shown as "%s"', (time, text) => expect(formatFriendlyTime(time)).toBe(text))

test('a day that is none stays as it was written', () => {
  expect([showDay('2026-01-05 10:00:00'), showDay('soon')]).toEqual(['2026/01/05', 'soon'])
  expect([endOfDay('2026-01-05'), endOfDay('soon')]).toEqual(['2026-01-05 23:59:59', 'soon'])
  expect([showTime('2026-01-05 10:00:00', 'MM/DD HH:mm'), showTime(null, 'MM/DD')]).toEqual([
    '01/05 10:00',
    '',
  ])
})
