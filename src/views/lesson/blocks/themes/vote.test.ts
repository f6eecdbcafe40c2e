/*
 * Runs the debate rules on small literal records, then merges plans held on the page with a loaded
 * history, given as a bare array or with a count.
 */
import { expect, test } from 'vitest'
import { mergeHistory } from './planHistory'
import { canRevote, mustSpeakFirst, showsSplit } from './vote'

// The columns after the name are item, debate, call and result. In the third row the item still
// says 2, and the debate's own `isComment: 1` is what lifts the demand.
test.each([
  ['who has to speak first', { debateSpeck: 1, isComment: 2 }, {}, {}, true],
  ['who has answered before', { debateSpeck: 1, isComment: 1 }, {}, {}, false],
  ['who has just answered', { debateSpeck: 1, isComment: 2 }, { isComment: 1 }, {}, false],
  ['who may speak later', { debateSpeck: 2, isComment: 2 }, {}, {}, false],
  ['who is called', { debateSpeck: 2, isComment: 2 }, {}, { isCalled: 1, isReply: 2 }, true],
  ['who was called and has replied', { debateSpeck: 2 }, {}, { isCalled: 1, isReply: 1 }, false],
])('%s', (_, item, debate, call, expected) => expect(mustSpeakFirst(item, debate, call)).toBe(expected))

test('a vote can be changed while the service lets it, and the split may show before it', () => {
  const voted = { debateRevote: 1, times: 2, isVote: 1, mySide: 2, debatePermission: 1 }
  expect([canRevote(voted), showsSplit(voted)]).toEqual([true, false])
  // Side 0 flips both answers: there is no vote to change, and permission 1 now lets the split
  // show.
  expect([canRevote({ ...voted, mySide: 0 }), showsSplit({ ...voted, mySide: 0 })]).toEqual([false, true])
  expect([canRevote({ ...voted, times: 0 }), canRevote({ ...voted, debateRevote: 2 })]).toEqual([
    false,
    false,
  ])
})

test('plans made here stay behind the loaded ones until the service knows them', () => {
  const plan = (id?: string) => ({ userLessonActionId: id })
  // 'old' is held and loaded, so it counts once: 1 loaded and 2 held make 3. The plan without an
  // id stays, too.
  const held = [plan('new'), plan('old'), plan()]
  const merged = { rows: [plan('old'), plan('new'), plan()], count: 3 }
  expect(mergeHistory([plan('old')], held)).toEqual(merged)
  expect(mergeHistory({ items: [plan('old')], count: 1 }, held)).toEqual(merged)
  expect(mergeHistory([], held)).toEqual({ rows: held, count: 3 })
})
