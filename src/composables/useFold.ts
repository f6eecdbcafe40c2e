import { onBeforeUnmount, onMounted, readonly, ref, type Ref } from 'vue'

/**
 * Folds a long text. The style clamps it while `isFolded`; `isLong` says whether that hides anything, so
 * that a toggle is needed. Texts that fold together share one `isFolded`.
 */
export function useFold(
  getElement: () => HTMLElement | null | undefined,
  isFolded: Ref<boolean> = ref(true),
) {
  const isLong = ref(false)

  function measure() {
    const element = getElement()
    if (element && isFolded.value) isLong.value = element.scrollHeight > element.clientHeight + 1
  }
  function toggle() {
    isFolded.value = !isFolded.value
  }

  // Reports once the text is laid out, which a text far off the screen never is.
  let observer: ResizeObserver | undefined
  onMounted(() => {
    const element = getElement()
    if (!element) return
    observer = new ResizeObserver(measure)
    observer.observe(element)
  })
  onBeforeUnmount(() => observer?.disconnect())

  return { isFolded, isLong: readonly(isLong), toggle, measure }
}
