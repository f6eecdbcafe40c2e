import { computed, ref, watchEffect, type ComputedRef } from 'vue'

/** The rows of a list, a few more with each frame: a page of heavy ones at once would hold up the scrolling. */
export function useGradualRows<Row>(getRows: () => Row[], step = 1): ComputedRef<Row[]> {
  const count = ref(step)
  watchEffect(() => {
    const { length } = getRows()
    if (count.value < length) requestAnimationFrame(() => (count.value += step))
    else count.value = Math.max(length, step)
  })
  return computed(() => getRows().slice(0, count.value))
}
