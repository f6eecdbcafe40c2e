import { computed, ref, watch } from 'vue'

/** So long may what has come wait for something else, so that both show at once. */
export const SHORT_WAIT_MS = 1000

/** Whether to wait on for what is missing: a moment, then whatever has come shows. */
export function useShortWait(isMissing: () => boolean) {
  const isOver = ref(false)
  watch(
    isMissing,
    (isDue, _before, onCleanup) => {
      isOver.value = false
      if (!isDue) return
      const timer = setTimeout(() => (isOver.value = true), SHORT_WAIT_MS)
      onCleanup(() => clearTimeout(timer))
    },
    { immediate: true },
  )
  return computed(() => isMissing() && !isOver.value)
}
