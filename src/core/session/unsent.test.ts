/*
 * Checks that unsent work finds its way back through localStorage, where each call of open or
 * write stands for one visit to the form.
 */
import { beforeEach, expect, test } from 'vitest'
import { keepWritings, takeGuestWork, trackWriting, unsentAnswers } from './unsent'

interface Form {
  answers: Record<string, string>
  files: string[]
}
const open = (answers: Form['answers']) => {
  const saved: Form = { answers, files: [] }
  const unsent = unsentAnswers<string, Form>('task', saved, (text) => text)
  return { unsent, form: unsent.addTo(saved) }
}

beforeEach(() => localStorage.clear())

test('what is written and not sent stays with its question', () => {
  // In the changed task, one still has the base "" and keeps "new"; two was written over "sent",
  // which the service no longer has, so "newer" wins.
  open({ one: '', two: 'sent' }).unsent.keep({ answers: { one: 'new', two: 'changed' }, files: ['a.pdf'] })
  expect(open({ one: '', two: 'sent' }).form).toEqual({
    answers: { one: 'new', two: 'changed' },
    files: ['a.pdf'],
  })
  // The task has changed, and the second answer on another phone.
  expect(open({ three: '', one: '', two: 'newer' }).form).toEqual({
    answers: { three: '', one: 'new', two: 'newer' },
    files: [],
  })
})

test('after a save, what comes next is compared with what was sent', () => {
  const { unsent } = open({ one: '' })
  // Makes "sent" the base of the next keep; with the old base "" the reopened form would drop the
  // text.
  unsent.settle({ answers: { one: 'sent' }, files: [] })
  unsent.keep({ answers: { one: 'sent, and more' }, files: [] })
  expect(open({ one: 'sent' }).form.answers).toEqual({ one: 'sent, and more' })
})

test('what a guest writes is theirs who sign in next on the same page', () => {
  const write = (text?: string) =>
    trackWriting(
      () => 'post',
      () => text,
    )
  const guest = write('a thought')
  // Has to come before stop, which takes the writing out of the set that this goes through.
  keepWritings()
  guest.stop()
  localStorage.setItem('userInfo', '{"userId":"u1"}')
  takeGuestWork()
  // The first take also removes the entry, so the second finds nothing.
  expect([write().take(), write().take()]).toEqual(['a thought', undefined])
})
