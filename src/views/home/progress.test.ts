/*
 * Checks the text and tap target of the progress tiles for signs, digit groups, large counts and
 * zero.
 */
import { expect, test } from 'vitest'
import { progressTiles } from './progress'

test.each([
  [2, { leadershipScore: 1234 }, '+1,234', 'points'],
  [2, { leadershipScore: -1234567.25 }, '-1,234,567.25', 'points'],
  [2, { leadershipScore: '-5' }, '-5', 'points'],
  [2, { leadershipScore: null }, '0', undefined],
  [1, { abilityTagCount: 1234 }, '1,234', 'user'],
  [4, { newFollowerCount: 3 }, '+3', 'followers'],
  [5, { speechExposureCount: 9999 }, '9999', 'campus'],
  [5, { speechExposureCount: 20_000 }, '2.0w', 'campus'],
  [6, { ugcReplyCount: 7 }, '7', undefined],
])('tile %i with %o shows %s', (id, gains, value, target) => {
  // Tiles are found by position, so this relies on ids running from 1 in the order of the array.
  expect(progressTiles(gains)[id - 1]).toMatchObject({ id, value, target })
})
