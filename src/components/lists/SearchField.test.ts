/*
 * Types into a mounted search field under fake timers and checks which keys reach `onSearch`, and
 * when. The parent holds the text in a ref, so each input event makes a round trip through
 * `setText` before the next step. `searched` empties the mock's record as it reads, so every
 * expectation covers just the calls since the one before.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import SearchField from './SearchField.vue'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

test('searches once the typing pauses, and at once when submitted or cleared', async () => {
  const search = vi.fn()
  const text = ref('')
  const setText = (value: string) => (text.value = value)
  const page = document.createElement('div')
  const app = createApp(() =>
    h(SearchField, {
      modelValue: text.value,
      'onUpdate:modelValue': setText,
      placeholder: '',
      onSearch: search,
    }),
  )
  app.mount(page)
  const input = page.querySelector('input')!
  const type = async (value: string) => {
    input.value = value
    input.dispatchEvent(new Event('input', { bubbles: true }))
    await nextTick()
  }
  const searched = () => search.mock.calls.splice(0).map(([key]) => key)

  await type('a')
  vi.advanceTimersByTime(400)
  // This second input restarts the wait: 400 ms and 499 ms together exceed 500, yet nothing has
  // been searched.
  await type(' ab')
  vi.advanceTimersByTime(499)
  expect(searched()).toEqual([])
  vi.advanceTimersByTime(1)
  expect([searched(), text.value]).toEqual([['ab'], ' ab'])

  // Trimmed, this is still "ab", the key searched last, so no second search follows.
  await type('ab ')
  vi.advanceTimersByTime(500)
  expect(searched()).toEqual([])
  await type('abc')
  page.querySelector('form')!.dispatchEvent(new Event('submit'))
  vi.advanceTimersByTime(500)
  expect(searched()).toEqual(['abc'])
  await type('')
  vi.advanceTimersByTime(0)
  expect(searched()).toEqual([''])

  // The screen puts in a suggestion, and searches for it itself.
  text.value = 'hot'
  await nextTick()
  await type('hot ')
  vi.advanceTimersByTime(500)
  expect(searched()).toEqual([])
  // A screen that is left searches for nothing more.
  await type('late')
  app.unmount()
  vi.advanceTimersByTime(500)
  expect(searched()).toEqual([])
})
