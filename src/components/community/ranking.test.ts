/*
 * Checks that the ranking's kind picks which number counts, and that a count of zero hides the
 * place even when `sort` is 7.
 */
import { expect, test } from 'vitest'
import { RankingKind, toRankRow } from './ranking'

test.each([
  ['by Aha', { sort: 7, ahaNum: 3, speckNum: 0 }, RankingKind.Aha, '07', 3],
  ['by posts, without any', { sort: 7, ahaNum: 3, speckNum: 0 }, RankingKind.Posts, '-', 0],
  ['by score', { rank: 12, numValue: 86 }, RankingKind.Score, '12', 86],
])('a place %s', (_, row, kind, placeText, count) =>
  expect(toRankRow(row, kind)).toMatchObject({ placeText, count }),
)
