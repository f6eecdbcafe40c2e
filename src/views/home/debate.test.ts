/*
 * Pins down when a viewer has no vote left, and how a raw debate record becomes numbers, at most
 * three faces and a result flag.
 */
import { expect, test } from 'vitest'
import { isVoteSpent, readDebate } from './debate'

test.each([
  [{ debateRevote: 1, times: 0 }, true],
  [{ debateRevote: 1, times: 1 }, false],
  [{ debateRevote: 2, isVote: 1 }, true],
  [{ debateRevote: 2, isVote: 0 }, false],
  [{ debateRevote: 0, times: 0, isVote: 1 }, false],
])('with %o: no vote left is %s', (debate, isSpent) => {
  expect(isVoteSpent(debate)).toBe(isSpent)
})

test('counts are numbers, and three faces stand for everybody', () => {
  // The first face has no address and drops out; of the four others, 'd' exceeds the limit of
  // three.
  const avatarList = [{}, ...[...'abcd'].map((avatarUrl) => ({ avatarUrl }))]
  expect(readDebate({ title: 'Q', sideType: '2', redSideNum: '7', avatarList })).toMatchObject({
    sideType: 2,
    showVoteResult: true,
    redSideNum: 7,
    blueSideNum: 0,
    userNum: 0,
    avatarList: [{ avatarUrl: 'a' }, { avatarUrl: 'b' }, { avatarUrl: 'c' }],
  })
  expect(readDebate({})).toBeUndefined()
})
