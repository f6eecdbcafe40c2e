/*
 * Checks which rights a viewer gets from a team's detail and the viewer's own number, and that the
 * wall gains a tab once the team's action has an id.
 */
import { expect, test } from 'vitest'
import type { TeamDetail } from './api'
import { teamRights, wallTabs } from './teamView'

const action = { ctaId: 'a1', intro: '每周一次复盘' }
/**
 * By default the team belongs to s1 and the viewer hasn't joined, as only an isJoin of 1 makes a
 * member.
 */
const team = (more: Partial<TeamDetail>) =>
  ({ theme: {}, user: { studentId: 's1' }, isJoin: 2, action: {}, ...more }) as TeamDetail
const owner = { studentId: 's1' }
const other = { studentId: 's2' }

test.each([
  ['a visitor', team({ action }), other, ['canJoin']],
  ['a member without an action', team({ isJoin: 1 }), other, []],
  ['a member', team({ isJoin: 1, action }), other, ['action', 'canAnswer']],
  ['the owner', team({ isJoin: 1, action }), owner, ['isOwner', 'action']],
  ['an owner who hasn’t joined', team({ action }), owner, ['isOwner', 'canPostAction']],
  ['somebody without a number', team({ user: {} }), {}, ['canJoin']],
])('%s', (_, detail, user, rights) => {
  // Keeps the truthy rights in the order in which teamRights returns them, so the expected names
  // must follow that order.
  const given = Object.entries(teamRights(detail, user)).filter(([, value]) => value)
  expect(given.map(([name]) => name)).toEqual(rights)
})

test('a team with an action has a tab for the answers', () => {
  expect([wallTabs({}), wallTabs({ action })].map((tabs) => tabs.length)).toEqual([5, 6])
})
