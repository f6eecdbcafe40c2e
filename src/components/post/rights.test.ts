/*
 * Checks who may delete a post and which entries its menu offers, with one table for
 * `canDeletePost` and one for `postMenu`. The rows share a few small records and change only what
 * their case is about.
 */
import { expect, test } from 'vitest'
import { settings } from '@/platform/settings'
import type { UserRecord } from '@/platform/userRecord'
import { canDeletePost, deleteRules, postMenu, type DeleteRule, type MenuViewer } from './rights'
import type { UgcRecord } from './types'

const me: UserRecord = { studentId: 'me' }
/**
 * Role 2 counts only where a rule sets `communityManagers`, so this user passes under `campus` and
 * fails under `resource`.
 */
const manager: UserRecord = { studentId: 'me', munityRole: { roleType: 2 } }
const mine: UgcRecord = { ugcId: '1', type: 1, studentId: 'me' }
/**
 * Deleting looks at `studentId` alone; `userId` is here because the menu offers to follow only
 * authors who have one.
 */
const other: UgcRecord = { ugcId: '2', type: 1, studentId: 'other', userId: 'other' }
const [moderator] = settings.COMMUNITY_MODERATOR_POSITION_IDS

// The guest row has no number on either side: two absent ids must not match as an own post, nor an
// absent theme owner as the viewer. For groups and camps the argument is the viewer's own role, so
// 4 leads a group and 3 a camp.
test.each<[string, UgcRecord, UserRecord, string[], DeleteRule, boolean]>([
  ['an own post', mine, me, [], deleteRules.own, true],
  ['a post of somebody else', other, me, [], deleteRules.campus, false],
  ['a record without a number, for a guest', { ugcId: '3', type: 1 }, {}, [], deleteRules.theme(), false],
  ['a moderator', other, me, [moderator!], deleteRules.campus, true],
  ['a moderator, where only own posts count', other, me, [moderator!], deleteRules.own, false],
  ['a community manager on the campus', other, manager, [], deleteRules.campus, true],
  ['a community manager under a lesson', other, manager, [], deleteRules.resource, false],
  ['the owner of a theme', other, me, [], deleteRules.theme('me'), true],
  ['the leader of a group', other, me, [], deleteRules.group(4), true],
  ['a member of a group', other, me, [], deleteRules.group(1), false],
  ['the leader of a camp', other, me, [], deleteRules.camp(3), true],
])('%s', (_, post, user, positions, rule, expected) => {
  expect(canDeletePost(post, user, positions, rule)).toBe(expected)
})

const viewer: MenuViewer = {
  user: me,
  positions: [],
  isTop: true,
  isTopFun: false,
  isEssenceFun: false,
  canDelete: false,
}
/**
 * Editing needs an own post of type 17 whose theme has type 3. Being the viewer's own, it also
 * loses the follow and report entries.
 */
const answer: UgcRecord = { ...mine, type: 17, finalResourcesInfo: { theme: { type: 3 } } }

test.each<[string, UgcRecord, Partial<MenuViewer>, string]>([
  ['a post of somebody else', other, {}, 'share follow comment report'],
  ['an anonymous post', { ...other, isAnonymous: 1 }, {}, 'share comment report'],
  ['a post of a closed account', { ...other, userId: '' }, {}, 'share comment report'],
  ['an invitation to a team', { ...other, type: 29 }, {}, 'follow comment report'],
  ['an own answer to a reflection', answer, { canDelete: true }, 'share edit comment delete'],
  [
    'a group leader may pin but not feature',
    other,
    { positions: [settings.GROUP_LEADER_POSITION_ID] },
    'share pin follow comment report',
  ],
  [
    'nothing is pinned outside the latest tab',
    other,
    { isTop: false, isTopFun: true, isEssenceFun: true },
    'share feature follow comment report',
  ],
])('the menu of %s', (_, post, more, expected) => {
  // `postMenu` takes `canDelete` as given and applies no delete rule, so a row has to set it
  // itself.
  const entries = postMenu(post, { ...viewer, ...more })
  // Joined ids check the order of the entries as well as their presence.
  expect(entries.map(({ id }) => id).join(' ')).toBe(expected)
})
