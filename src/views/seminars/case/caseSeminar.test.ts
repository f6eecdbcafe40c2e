/*
 * Checks how a group's case seminar looks to one viewer: the leave on offer, the order and notes
 * of members, and the merging of two drafts of the minutes.
 */
import { expect, it } from 'vitest'
import { leadersFirst, leaveOf, noteOn, withTheirs } from './caseSeminar'

const NO = 2

it.each([
  ['a member who is still expected', 1, { isFinish: NO }, 'offered'],
  ['a member who was there', 1, { isFinish: 1, isLeave: NO }, undefined],
  ['a member on leave', 1, { isFinish: 1, isLeave: 1 }, 'taken'],
  ['a seminar without leave', NO, { isFinish: NO }, undefined],
  ['somebody of another group', 1, { userId: 'other' }, undefined],
])('leave for %s', (_, hasleave, own, leave) => {
  // `own` is spread last, so the row with the id 'other' replaces the default one and leaves the
  // viewer out of the group.
  expect(leaveOf({ hasleave, seminarGroup: [{ userId: 'own', ...own }] }, 'own')).toBe(leave)
})

it('lists leaders first and says who is excused', () => {
  const members = [{ userId: 'a' }, { userId: 'b', isLeave: 1 }, { userId: 'c', isLeader: 1, isLeave: 1 }]
  const listed = leadersFirst(members).map((member) => [member.userId, noteOn(member)])
  expect(listed).toEqual([
    ['c', '组长 · 请假'],
    ['a', ''],
    ['b', '请假'],
  ])
})

it('puts what a colleague has handed in before one’s own, unless it is there already', () => {
  // Each call signs the addresses anew, so the second theirs.png is dropped only if the comparison
  // looks past the signature.
  const minutes = (summary: string, ...files: string[]) => ({
    summary,
    files: files.map((name) => ({
      fileName: name,
      uploadUrl: `https://files/${name}?sign=${Math.random()}`,
    })),
  })
  const joined = withTheirs(minutes('<p>mine</p>', 'mine.png'), minutes('<p>theirs</p>', 'theirs.png'))
  const again = withTheirs(joined, minutes('<p>theirs</p>', 'theirs.png'))
  for (const { summary, files } of [joined, again]) {
    expect(summary).toBe('<p>theirs</p><p>mine</p>')
    expect(files.map(({ fileName }) => fileName)).toEqual(['theirs.png', 'mine.png'])
  }
})
