import { expect, test, vi } from 'vitest'
import { useAnswers } from './useAnswers'

vi.mock('@/core/page/feedback', () => ({ toast: vi.fn() }))

test('answers to one question go out in order, and what failed can be sent again', async () => {
  const { save, saveWithOthers, unsaved } = useAnswers()
  const sent: string[] = []
  let isOffline = true
  const send = (answer: string) => async () => {
    await new Promise((resolve) => setTimeout(resolve, answer === 'a1' ? 20 : 0))
    sent.push(answer)
    if (isOffline) throw new Error('No network')
  }

  const saves = Promise.all([save('a', send('a1')), save('a', send('a2')), save('b', send('b1'))])
  expect(await saves).toEqual([false, false, false])
  expect(sent).toEqual(['b1', 'a1', 'a2'])
  expect([...unsaved.keys()].sort()).toEqual(['a', 'b'])

  isOffline = false
  const last = saveWithOthers('c', send('c1'))
  // What is on its way hasn't failed.
  expect(unsaved.size).toBe(0)
  expect(await last).toBe(true)
  expect(sent.slice(3).sort()).toEqual(['a2', 'b1', 'c1'])
  expect(unsaved.size).toBe(0)
})
