/*
 * Checks the rules that decide who may start, delete, leave or attend a sub-discussion, and which
 * times can be picked. The cases on rights and presence share one record, `planned`, and override
 * just the fields that their rule turns on.
 */
import { expect, test } from 'vitest'
import { canDelete, progressOf, startObstacle } from './seminar'
import { isCheckLocked, isRemovable, rightsIn, timeObstacle } from './subDiscussion'
import type { UserSeminarMember, UserSeminarRecord } from './types'

const YES = 1
const NO = 2

// Leadership is tested before an earlier start, so a member whose group has already started is
// still told that only leaders may. A missing flag counts as no.
test.each([
  ['plain', {}, undefined],
  ['group', { groupLeader: YES, isCreat: NO }, undefined],
  ['group', { groupLeader: YES, isCreat: YES }, '你已发起研讨'],
  ['group', { groupLeader: NO, isCreat: YES }, '仅组长可发起研讨'],
  ['group', {}, '仅组长可发起研讨'],
] as const)('%s seminar, %o: the start is held up by %s', (variant, record, obstacle) => {
  expect(startObstacle(variant, record)).toBe(obstacle)
})

test('a row marks the progress of its viewer, and goes while nobody has joined', () => {
  // One picture is the initiator's own, so the row can go; a second means company and blocks it.
  const row = { usId: 's', title: '', isCreater: YES, pathFinsh: 1, avatarList: ['me'] }
  const joined = { ...row, isCreater: NO }
  expect([progressOf('plain', row), progressOf('plain', joined), progressOf('group', joined)]).toEqual([
    'done',
    undefined,
    'done',
  ])
  expect([canDelete(row), canDelete(joined), canDelete({ ...row, avatarList: ['me', 'you'] })]).toEqual([
    true,
    false,
    false,
  ])
})

const member = (userId: string, part: Partial<UserSeminarMember> = {}): UserSeminarMember => ({
  userId,
  realname: userId,
  isCreater: NO,
  isAttend: NO,
  isLeave: NO,
  ...part,
})
/**
 * Three members meet the minimum of 3 and stay one below the maximum of 4, so a maximum of 3 makes
 * it full and a minimum of 4 leaves it short. `user` is lin's own part; cases with another viewer
 * clear it, because removing members goes by `user` and not by the member list.
 */
const planned: UserSeminarRecord = {
  userSeminarMembers: [member('lin', { isCreater: YES }), member('chen'), member('zhou', { isLeave: YES })],
  user: { isCreater: YES, isAttend: NO, isLeave: NO },
  minUserCount: 3,
  maxUserCount: 4,
  summaryStatus: NO,
  seminarEndTimeStatus: 1,
  isFinish: NO,
  hasleave: YES,
}
const present = planned.userSeminarMembers!.map((one) => ({ ...one, isAttend: YES }))

// What of "invite, remove, minutes, leave, feedback" a viewer is offered.
test.each<[string, string, Partial<UserSeminarRecord>, 'plain' | 'group', string]>([
  ['the initiator', 'lin', {}, 'plain', 'invite remove minutes'],
  ['the initiator of a full one', 'lin', { maxUserCount: 3 }, 'plain', 'remove minutes'],
  ['a group leader', 'lin', {}, 'group', 'minutes'],
  ['the initiator, once the minutes are there', 'lin', { summaryStatus: YES }, 'plain', 'minutes'],
  ['the initiator, after the deadline', 'lin', { seminarEndTimeStatus: 2 }, 'plain', ''],
  ['a member', 'chen', { user: undefined }, 'plain', 'leave:offered'],
  ['a member without leave', 'chen', { user: undefined, hasleave: NO }, 'plain', ''],
  [
    'a member after the deadline',
    'chen',
    { user: undefined, seminarEndTimeStatus: 2 },
    'group',
    'leave:offered',
  ],
  ['a member on leave', 'zhou', { user: undefined }, 'plain', 'leave:taken'],
  ['who was there', 'chen', { user: undefined, userSeminarMembers: present }, 'plain', 'feedback'],
  ['an outsider', 'wang', { user: undefined }, 'plain', ''],
])('%s may', (_, viewer, changes, variant, offered) => {
  // Leave ignores the deadline: chen is still offered it at status 2, where lin loses every right
  // of an initiator.
  const rights = rightsIn({ ...planned, ...changes }, viewer, variant)
  const all = [
    rights.canInvite && 'invite',
    rights.canRemoveMembers && 'remove',
    rights.canWriteMinutes && 'minutes',
    rights.leave && `leave:${rights.leave}`,
    rights.canGiveFeedback && 'feedback',
  ]
  expect(all.filter(Boolean).join(' ')).toBe(offered)
})

test('presence is marked once, by the initiator, of those who could come', () => {
  const ended = { ...planned, summaryStatus: YES }
  const [lin, chen, zhou] = planned.userSeminarMembers as [
    UserSeminarMember,
    UserSeminarMember,
    UserSeminarMember,
  ]
  // Chen meets every condition here, and each of the six cases below breaks exactly one of them.
  expect(isCheckLocked(ended, chen)).toBe(false)
  expect([
    isCheckLocked(planned, chen),
    isCheckLocked(ended, zhou),
    isCheckLocked(ended, present[1]!),
    isCheckLocked({ ...ended, minUserCount: 4 }, chen),
    isCheckLocked({ ...ended, seminarEndTimeStatus: 2 }, chen),
    isCheckLocked({ ...ended, user: { isCreater: NO, isAttend: NO, isLeave: NO } }, chen),
  ]).toEqual(Array(6).fill(true))
  expect([lin, chen, zhou, present[1]!].map(isRemovable)).toEqual([false, true, false, false])
})

const times = { startTime: '2026-03-05 19:00:00', endTime: '2026-03-05 20:00:00' }
const seminarEndTime = '2026-03-06 18:00:00'
// An equal time passes: a start at 20:00 fits an end at 20:00, 20:01 doesn't. A start at 18:01 the
// next day is past both limits, and the deadline is reported first. An end is held against the
// start alone, so one days after the deadline passes.
test.each([
  ['startTime', '2026-03-05 20:00', { ...times, seminarEndTime }, undefined],
  ['startTime', '2026-03-05 20:01', { ...times, seminarEndTime }, '开始时间不可以大于结束时间'],
  ['startTime', '2026-03-06 18:01', { ...times, seminarEndTime }, /2026-03-06 18:00$/],
  ['startTime', '2030-01-01 00:00', {}, undefined],
  ['endTime', '2026-03-05 18:59', times, '开始时间不可以大于结束时间'],
  ['endTime', '2026-03-09 09:00', { ...times, seminarEndTime }, undefined],
] as const)('%s at %s', (field, picked, record, obstacle) => {
  const said = timeObstacle(field, picked, record)
  if (obstacle) expect(said).toMatch(obstacle)
  else expect(said).toBeUndefined()
})
