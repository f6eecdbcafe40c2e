/*
 * Draws a list of four rows inside a `KeepAlive`, frame by frame, and hides it halfway to see that
 * its growth pauses and then goes on.
 */
import { expect, test, vi } from 'vitest'
import { createApp, h, KeepAlive, nextTick, ref } from 'vue'
import { useGradualRows } from './useGradualRows'

test('a list grows with each frame, but not while its screen is left', async () => {
  vi.useFakeTimers()
  const isShown = ref(true)
  let drawn = 0
  const List = {
    setup() {
      const { rows } = useGradualRows(() => ['a', 'b', 'c', 'd'])
      return () => h('p', (drawn = rows.value.length))
    },
  }
  createApp(() => h(KeepAlive, () => (isShown.value ? h(List) : h('p')))).mount(document.createElement('div'))
  async function drawFrame() {
    // The first tick lets the mounted or returning view request its frame, the second draws the
    // row it added.
    await nextTick()
    vi.advanceTimersToNextFrame()
    await nextTick()
  }

  await drawFrame()
  expect(drawn).toBe(2)
  isShown.value = false
  await drawFrame()
  expect(drawn).toBe(2)
  isShown.value = true
  await drawFrame()
  expect(drawn).toBe(3)
})
