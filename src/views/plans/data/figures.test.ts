/*
 * Pins down the edge cases of the plan figures: rounding and capping of progress, missing counts,
 * an empty reply and malformed addresses.
 */
import { expect, test } from 'vitest'
import { contentDetail, funnelSteps, isValidEmail, progressOf, showCount } from './figures'

// 5 of 4 units is capped at 100, and 1 of 8 gives 12.5, rounded to 13; state 3 or no units gives
// 0.
test.each([
  [4, 2, 3, 75],
  [4, 2, 5, 100],
  [3, 2, 2, 67],
  [8, 2, 1, 13],
  [0, 2, 1, 0],
  [4, 3, 3, 0],
])('of %d units, with state %d and %d done: %d%%', (units, state, done, percent) => {
  expect(progressOf(units, state, done)).toBe(percent)
})

test('counts, funnels and empty details', () => {
  expect([7, 0, undefined].map(showCount)).toEqual(['7', '--', '--'])
  const widths = (funnel: object) => funnelSteps(funnel).map(({ isWhole }) => isWhole)
  // Missing counts become 0, and 0 equals 0, so all the steps are whole.
  expect(widths({})).toEqual([true, true, true])
  expect(widths({ userCount: 20, useStartCount: 20, finishCount: 5 })).toEqual([true, true, false])
  expect(contentDetail(null)).toMatchObject({ finished: [], hasUnfinished: false })
  expect(contentDetail({ finishList: [{}] }).finished[0]!.note).toBe('-- 完成')
})

test('addresses that mail can go to', () => {
  expect(['a@b.c', 'lin.yi@example.com'].every(isValidEmail)).toBe(true)
  const wrong = ['', 'a@b', 'a@.b', 'a@b.', 'a b@c.d', 'a@b@c.d', '@b.c', 'a@b.c ']
  expect(wrong.filter(isValidEmail)).toEqual([])
})
