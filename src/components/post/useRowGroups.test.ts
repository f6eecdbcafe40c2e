/*
 * Checks that `useRowGroups` drops its count when the list empties during growth.
 */
import { effectScope, nextTick, shallowRef } from 'vue'
import { expect, test } from 'vitest'
import { useRowGroups } from './useRowGroups'

test('a list that starts anew while it grows comes row by row again', async () => {
  const rows = shallowRef<number[]>([])
  const page = (length: number) => Array.from({ length }, (_, i) => i)
  const scope = effectScope()
  const { groups, isWhole } = scope.run(() => useRowGroups(rows))!
  rows.value = page(20)
  await expect.poll(() => isWhole.value, { timeout: 5000 }).toBe(true)
  rows.value = page(40)
  await nextTick()
  rows.value = []
  await nextTick()
  // The empty list took the count from 20 to 0 while a frame was pending; a kept count would show
  // all 20 rows at once.
  rows.value = page(20)
  await nextTick()
  expect(groups.value.flat().length).toBeLessThan(20)
  scope.stop()
})
