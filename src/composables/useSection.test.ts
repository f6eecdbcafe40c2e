/*
 * Checks when `useSection` asks its loader again, and what the section holds meanwhile. The
 * section lives in a screen inside `KeepAlive`, so turning `isShown` off deactivates it instead of
 * unmounting it. The tests take their section from `show` and let pending promises finish with
 * `settle`.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { createApp, h, KeepAlive, nextTick, ref } from 'vue'
import { useSection, type Section } from './useSection'

let leave = () => {}
afterEach(() => leave())

/** Shows a part in a screen that can be left and shown again. */
function show(load: () => Promise<string[]>) {
  let section!: Section<number>
  const isShown = ref(true)
  const Screen = {
    setup() {
      // The content is a count of rows, so the fallback -1 can't be mistaken for an answer: two
      // rows give 2. The reply `{}` has no `map`, so shaping it throws, and that has to end at -1
      // too.
      section = useSection(load, (rows) => rows.map((row) => row.length).length, -1)
      return () => null
    },
  }
  const app = createApp(() => h(KeepAlive, () => (isShown.value ? h(Screen) : h('p'))))
  app.mount(document.createElement('div'))
  leave = () => app.unmount()
  return { section, isShown }
}

const settle = () => new Promise((resolve) => setTimeout(resolve))

test.each([
  ['an answer', () => Promise.resolve(['a', 'b']), 2],
  ['a refusal', () => Promise.reject({ code: 500 }), -1],
  ['nonsense', () => Promise.resolve({} as string[]), -1],
])('%s settles it for good', async (_, answer, content) => {
  const load = vi.fn(answer)
  const { section, isShown } = show(load)
  expect(section).toMatchObject({ content: -1, isLoaded: false })
  await settle()
  expect(section).toMatchObject({ content, isLoaded: true })
  isShown.value = false
  await nextTick()
  isShown.value = true
  await nextTick()
  expect(load).toHaveBeenCalledTimes(1)
})

test('a call that another screen replaced is made up for', async () => {
  // Rejects the first call alone; the second, made when the screen is shown again, gets a row.
  const load = vi.fn(() => Promise.resolve(['a'])).mockRejectedValueOnce('cancel')
  const { section, isShown } = show(load)
  await settle()
  expect(section.isLoaded).toBe(false)
  isShown.value = false
  await nextTick()
  isShown.value = true
  await settle()
  expect(section).toMatchObject({ content: 1, isLoaded: true })
})

test('a failed reload keeps what is there', async () => {
  const load = vi.fn(() => Promise.resolve(['a']))
  const { section } = show(load)
  await settle()
  load.mockRejectedValueOnce({ code: 500 })
  await section.reload()
  expect(section).toMatchObject({ content: 1, isLoaded: true })
})
