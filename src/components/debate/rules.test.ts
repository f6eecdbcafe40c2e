/*
 * Checks both grounds on which a vote needs an answer: an open call, or a debate where one speaks
 * first.
 */
import { expect, test } from 'vitest'
import { votesByAnswer } from './rules'

// `isReply` 2 counts only together with `isCalled` 1.
test.each([
  ['speaks first', { debateSpeck: 1, isComment: 2 }, {}, true],
  ['has spoken', { debateSpeck: 1, isComment: 1 }, {}, false],
  ['is called', { isReply: 2 }, { isCalled: 1 }, true],
  ['has answered the call', { isReply: 1 }, { isCalled: 1 }, false],
  ['is not called', { isReply: 2 }, { isCalled: 2 }, false],
])('who %s votes by an answer or not', (_, theme, call, isNeeded) =>
  expect(votesByAnswer({ themeId: 't', type: 5, ...theme }, call)).toBe(isNeeded),
)
