import { nextTick, watch, type Ref } from 'vue'
import { useRoute } from 'vue-router'

const TEXT_FIELDS = 'input, textarea, [contenteditable]'

/** Of a text field the browser only shows the caret, be it behind a bar. */
function showFocused({ key }: KeyboardEvent): void {
  if (key === 'Tab') document.activeElement?.scrollIntoView({ block: 'nearest' })
}

/**
 * The keyboard begins at the top of a new screen. Who comes back to one that the cache has kept goes on from what
 * led away.
 */
export function useKeptFocus(frame: Readonly<Ref<HTMLElement | null>>): void {
  /** By the screens' first elements, which the cache keeps or drops with them. */
  const left = new WeakMap<Element, HTMLElement>()
  const route = useRoute()
  const screen = () => frame.value?.firstElementChild
  window.addEventListener('keyup', showFocused)
  const isLost = () => [document.body, frame.value].includes(document.activeElement as HTMLElement)

  watch(
    () => route.fullPath,
    async () => {
      const last = screen()
      // The first screen: a new page begins at its top by itself.
      if (!last) return
      const focused = document.activeElement
      // A text field would bring the phone's keyboard up.
      if (!isLost() && focused instanceof HTMLElement && !focused.matches(TEXT_FIELDS))
        left.set(last, focused)
      await nextTick()
      const shown = screen()
      if (shown && isLost()) left.get(shown)?.focus({ preventScroll: true })
      if (!isLost() || !frame.value) return
      frame.value.tabIndex = -1
      frame.value.focus({ preventScroll: true })
    },
  )
}
