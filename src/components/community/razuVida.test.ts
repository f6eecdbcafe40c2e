/*
 * Runs each state of a call through all three places of the bar, since the same info can read
 * differently in each.
 */
import { expect, test } from 'vitest'
import { razuVidaState } from './razuVida'

test.each([
  ['nothing known', {}, undefined, undefined, undefined],
  ['not called', { isCalled: 2 }, undefined, 'free', undefined],
  ['an answer is due', { isCalled: 1, isReply: 2 }, 'due', 'due', 'due'],
  ['the deadline has passed', { isCalled: 1, isReply: 2, isRelyExpire: 1 }, 'missed', 'due', 'missed'],
  ['answered, if late', { isCalled: 1, isReply: 1, isRelyExpire: 1 }, 'answered', 'answered', 'answered'],
  ['called, the answer unknown', { isCalled: 1 }, undefined, undefined, undefined],
])('%s', (_, info, topic, question, path) => {
  expect(razuVidaState(info, 'topic')).toBe(topic)
  // A question never reports a missed deadline: with `isRelyExpire` 1 and no answer yet it stays
  // 'due'.
  expect(razuVidaState(info, 'question')).toBe(question)
  expect(razuVidaState(info, 'path')).toBe(path)
})
