import { computed, onScopeDispose, ref, watch, type Ref } from 'vue'

/**
 * The rows of a list, a few more with every frame: drawing a whole page of heavy rows at once would hold up
 * the scrolling.
 */
export function useGradualRows<Row>(rows: Ref<Row[]>, perFrame = 1) {
  const count = ref(0)
  let frame = 0

  function grow() {
    count.value = Math.min(count.value + perFrame, rows.value.length)
    frame = count.value < rows.value.length ? requestAnimationFrame(grow) : 0
  }

  watch(
    () => rows.value.length,
    () => {
      if (!frame) grow()
    },
  )
  onScopeDispose(() => cancelAnimationFrame(frame))

  return {
    shownRows: computed(() => rows.value.slice(0, count.value)),
    isWhole: computed(() => count.value >= rows.value.length),
  }
}
