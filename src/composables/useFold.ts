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

  /** For a text that has changed; the first one is measured by itself. */
  function measure() {
    const element = getElement()
    if (element && isFolded.value) isLong.value = element.scrollHeight > element.clientHeight + 1
  }
  function toggle() {
    isFolded.value = !isFolded.value
  }

  // Reports when the text is first laid out, which happens near the screen. Watching on would cost every
  // frame a little for each text of a long list.
  let observer: ResizeObserver | undefined
  onMounted(() => {
    const element = getElement()
    if (!element) return
    observer = new ResizeObserver(() => {
      if (!element.clientHeight) return
      observer?.disconnect()
      // Not now: a toggle would have this frame laid out twice.
      setTimeout(measure)
    })
    observer.observe(element)
    // Pictures in the text make it higher once they have come.
    element.addEventListener('load', measure, true)
  })
  onBeforeUnmount(() => observer?.disconnect())

  return { isFolded, isLong: readonly(isLong), toggle, measure }
}
