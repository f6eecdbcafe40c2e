import { computed, ref, watchEffect } from 'vue'
import { useKeptView } from './useKeptView'

/**
 * The rows of a list, a few more with each frame: many heavy ones at once would halt a slow phone. The first ones
 * come first, or those that `drawFirst` names, by their places in the list; then the ones below, then those above.
 */
export function useGradualRows<Row>(getRows: () => Row[], step = 1) {
  const start = ref(0)
  const end = ref(step)
  function drawFirst(from: number, to: number) {
    start.value = Math.max(from, 0)
    end.value = to
  }

  const { isShown } = useKeptView()
  watchEffect((onCleanup) => {
    const { length } = getRows()
    const isWhole = end.value >= length && !start.value
    if (isWhole) end.value = Math.max(length, step)
    if (isWhole || !isShown.value) return
    const frame = requestAnimationFrame(end.value < length ? growDown : growUp)
    // What comes in above while the list is off the page would move it unseen.
    onCleanup(() => cancelAnimationFrame(frame))
  })
  const growDown = () => void (end.value += step)
  const growUp = () => void (start.value = Math.max(start.value - step, 0))

  return { rows: computed(() => getRows().slice(start.value, end.value)), drawFirst }
}
