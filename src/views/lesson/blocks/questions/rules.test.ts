/*
 * Checks how saved answers are read, when a choice counts as right, and where a learner resumes.
 */
import { expect, test } from 'vitest'
import { chosenSequences, firstStep, isAllRight } from './rules'

test.each([
  [undefined, []],
  [{}, []],
  [{ sequences: '' }, []],
  [{ sequences: '1, 3,' }, [1, 3]],
  [{ sequences: [1, '3', ''] }, [1, 3]],
  [{ sequences: 2 }, [2]],
  [{ sequence: '2' }, [2]],
  [{ sequence: null }, []],
])('the answer %j names the options %j', (answer, options) => {
  expect(chosenSequences(answer)).toEqual(options)
})

test('only exactly the right options are all right', () => {
  // Options 1 and 3 are right. So [3, 1] passes in spite of its order, [1] lacks one and [1, 2, 3]
  // has one too many.
  const options = [1, 2, 1].map((isAnswer, i) => ({ sequence: i + 1, content: '', isAnswer }))
  expect([[3, 1], [1], [1, 2, 3], []].map((chosen) => isAllRight(chosen, options))).toEqual([
    true,
    false,
    false,
    false,
  ])
})

test.each([
  ['', 0],
  ['y--', 1],
  ['-y-', 2],
  ['yyy', 0],
])('of the questions "%s" (y: answered), the learner begins with number %i', (questions, index) => {
  // In '-y-' the last answer is at index 1, which gives 2; 'yyy' would give 3, past the end, and
  // so starts over at 0.
  expect(firstStep([...questions], (question) => question === 'y')).toBe(index)
})
