/*
 * Checks the criteria helpers against plain objects, without mounting a component. One shared path
 * supplies the unfinished things that the hints name, while the percentage cases build their own
 * paths. The patterns match the English texts, so a change of wording in the catalogue can break
 * them.
 */
import { expect, test } from 'vitest'
import { hintFor, isDash, isMet, metPercentage } from './criteria'
import type { ConfigItem, PathFinishInfo } from './types'

/**
 * It has no `task` and no seminar lists, so kinds 3 and 18 meet a missing list, which counts as
 * empty.
 */
const path: PathFinishInfo = {
  configEndTime: '2026-12-31 18:00:00',
  lessonInfo: [{ name: '有效反馈' }, { name: '一对一面谈' }],
  clockIn: [
    { type: 1, name: '第一周', clockInName: '破冰' },
    { type: 2, name: '反馈', clockInName: '演练' },
  ],
}

test.each<[string, ConfigItem, RegExp]>([
  [
    'open courses',
    { defineType: 1, customizeContent: 'learn' },
    /2026\/12\/31 18:00, learn. 2 courses.*有效反馈，一对一面谈$/,
  ],
  ['no assignment left to name', { defineType: 3 }, /^Complete and share your assignment/],
  ['calls to answer', { defineType: 2, countNum: '3', userFinshNum: 1 }, /there are 2 RazuVidas/],
  ['nobody called', { defineType: 23, countNum: 0 }, /^You have not been cold-called/],
  [
    'group discussions',
    { defineType: 5 },
    /2 unfinished.*Module .第一周.: group discussion .破冰.Course .反馈.: group discussion .演练.$/,
  ],
  ['no event left', { defineType: 18, defineName: '<b>talk</b>' }, /each talk within.* 0 unfinished/],
  ['an unknown kind', { defineType: 99 }, /^$/],
])('the hint for %s', (_, criterion, hint) => {
  // Kind 2 requires '3' and has 1 answered, so the hint says 2; kind 99 has no entry and gives an
  // empty text.
  expect(hintFor(path, criterion)).toMatch(hint)
})

test('a criterion that requires nothing is never met, and some show no count', () => {
  expect(isMet({ defineType: 2, finishStatus: 1, countNum: '0' })).toBe(false)
  expect([6, 2].map((defineType) => isDash({ defineType, countNum: 0 }))).toEqual([true, false])
})

test('calls count towards the badge only for those who were called', () => {
  // The call with `countNum` 0 is dropped before counting, which leaves 2 met of 2.
  const configItems = [
    { defineType: 1, finishStatus: 1 },
    { defineType: 23, countNum: 0, finishStatus: 1 },
    { defineType: 23, countNum: 2, finishStatus: 1, userFinshNum: 2 },
  ]
  expect(metPercentage([{ configItems }])).toBe(100)
  // The unmet criterion of the second path joins the same total: 2 of 3 is 66.7, rounded to 67.
  expect(metPercentage([{ configItems }, { configItems: [{ defineType: 4, finishStatus: 2 }] }])).toBe(67)
  expect(metPercentage([])).toBe(0)
})
