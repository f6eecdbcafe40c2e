/*
 * Follows `useAnswers` through failed saves, a later success and a retry.
 */
import { expect, test, vi } from 'vitest'
import { useAnswers } from './useAnswers'

vi.mock('@/core/page/feedback', () => ({ toast: vi.fn() }))

test('answers to one question go out in order, and what failed can be sent again', async () => {
  const whenAllSaved = vi.fn()
  const { save, retry, unsaved } = useAnswers(whenAllSaved)
  const sent: string[] = []
  let isOffline = true
  const send = (answer: string) => async () => {
    // The first answer to a is the slowest: without the queue, a2 would overtake it.
    await new Promise((resolve) => setTimeout(resolve, answer === 'a1' ? 20 : 0))
    sent.push(answer)
    if (isOffline) throw new Error('No network')
  }

  await Promise.all([save('a', send('a1')), save('a', send('a2')), save('b', send('b1'))])
  expect(sent).toEqual(['b1', 'a1', 'a2'])
  expect([...unsaved.keys()].sort()).toEqual(['a', 'b'])

  isOffline = false
  await save('c', send('c1'))
  // c went through, but a and b are still unsaved.
  expect(whenAllSaved).not.toHaveBeenCalled()
  const last = retry()
  // What is on its way hasn't failed.
  expect(unsaved.size).toBe(0)
  await last
  // Four sends came before. For a only a2 goes out again, as a1 was no longer the last answer when
  // it failed.
  expect(sent.slice(4).sort()).toEqual(['a2', 'b1'])
  expect(unsaved.size).toBe(0)
  expect(whenAllSaved).toHaveBeenCalledOnce()
})
