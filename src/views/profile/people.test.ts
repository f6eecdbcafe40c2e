/*
 * Checks which counters of a home open something, and which topics a passport type shows. Both
 * tests call plain functions with small records, so they need neither a component nor the service.
 */
import { expect, test } from 'vitest'
import { achievementsOf } from './achievements'
import { topicsOfType } from './passport'

const owner = { userId: 'u', enterpriseUserId: 'e' }

// Each expected list has one place per counter, in the order of `achievementsOf`; `undefined`
// marks one that opens nothing. The string '2' checks that counts may come as text.
test.each([
  [
    'own',
    true,
    {},
    [undefined, '/myAhaComment', undefined, '/fansList', undefined, '/medalList', '/certificateList'],
  ],
  [
    'own',
    true,
    { leadershipScore: 5, funsCount: '2' },
    ['points', '/myAhaComment', '/fansList', '/fansList', undefined, '/medalList', '/certificateList'],
  ],
  [
    'others’',
    false,
    {},
    ['points', undefined, undefined, undefined, undefined, '/medalList', '/certificateList', undefined],
  ],
  [
    'others’',
    false,
    { funsCount: 1, speakNum: 1 },
    ['points', undefined, '/fansList', undefined, undefined, '/medalList', '/certificateList', '/myComment'],
  ],
])('%s counters of %o open what is there', (_, isOwn, data, paths) => {
  // Reduces a route to its path; 'points' and `undefined` stay as they are.
  const opened = achievementsOf(data, owner, isOwn).map(({ opens }) =>
    typeof opens === 'object' && 'path' in opens ? opens.path : opens,
  )
  expect(opened).toEqual(paths)
})

test('a type shows all its topics once one is certified', () => {
  // Type a has one certified topic, so its uncertified one shows too; b has none and comes out
  // empty. '-1' stands for all types.
  const topics = [
    { topicExtId: '1', typeId: 'a', aiMentorLevel: 2 },
    { topicExtId: '2', typeId: 'a', aiMentorLevel: 0 },
    { topicExtId: '3', typeId: 'b', aiMentorLevel: 0 },
  ]
  const idsOf = (typeId: string) => topicsOfType(topics, typeId).map(({ topicExtId }) => topicExtId)
  expect([idsOf('-1'), idsOf('a'), idsOf('b')]).toEqual([['1', '2', '3'], ['1', '2'], []])
})
