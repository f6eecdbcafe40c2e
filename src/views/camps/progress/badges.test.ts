/*
 * Checks which label and sentence a badge gets for pairs of finishStatus and pathStatement, once
 * for camps with two badges and once for those with three. It compares catalogue keys, shortened
 * by words, and not translated texts.
 */
import { expect, test } from 'vitest'
import { threeBadges, twoBadges, type Badge } from './badges'

/**
 * Drops the 'app.' and cuts keys to 32 characters; a missing key stays undefined, which tells a
 * badge without a label apart.
 */
const words = (badges: Badge[]) =>
  badges.map(({ label, sentence }) => [label, sentence].map((key) => key?.replace(/^app\./, '').slice(0, 32)))

// Rows three and four differ only in the path: a graduate can still get honours in state 1, but
// not in state 2.
test.each([
  [
    1,
    2,
    'notyetachieved3',
    'unfortunatelyyoudidnotachieveth',
    'notyetachieved3',
    'unfortunatelyyoudidnotachieveth',
  ],
  [2, 3, 'notyetachieved1', 'completealltherequirements', 'notyetachieved1', 'completeallrequirementsfor'],
  [3, 1, 'achieved', 'youhaveachievedthegraduation', 'notyetachieved1', 'completeallrequirementsfor'],
  [3, 2, 'achieved', 'youhaveachievedthegraduation', 'notyetachieved3', 'unfortunatelyyoudidnotachieveth'],
  [4, 2, undefined, 'congratulations', 'achieved', 'congratulations'],
  [6, 1, 'notyetachieved1', 'completealltherequirementbefore', 'notyetachieved3', 'youwillnotgetthehonor'],
])(
  'two badges in state %i of a path in state %i',
  (finishStatus, pathStatement, label1, sentence1, label2, sentence2) => {
    expect(words(twoBadges({ finishStatus, pathStatement }))).toEqual([
      [label1, expect.stringMatching(`^${sentence1}`)],
      [label2, expect.stringMatching(`^${sentence2}`)],
    ])
  },
)

test('three badges build on each other, and an earned one says so wherever the path is', () => {
  const labels = (finishStatus: number, pathStatement: number) =>
    words(threeBadges({ finishStatus, pathStatement })).map(([label]) => label)
  expect(labels(7, 2)).toEqual(['achieved', 'achieved', 'notyetachieved3'])
  // State 4 is in the earnedBy of all three badges, so a path that is no longer open doesn't
  // matter.
  expect(labels(4, 1)).toEqual(['achieved', 'achieved', 'achieved'])
  expect(labels(3, 3)).toEqual(['achieved', 'notyetachieved1', 'notyetachieved1'])
  // Neither a graduate nor on an open path: the badges show without words.
  expect(labels(1, 1)).toEqual([undefined, undefined, undefined])
})
