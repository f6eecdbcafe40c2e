import { nextTick, watch, type Ref } from 'vue'
import { useRoute } from 'vue-router'

const TEXT_FIELDS = 'input, textarea, [contenteditable]'

/** Who comes back to a screen that the cache has kept goes on with the keyboard from what led away. */
export function useKeptFocus(frame: Readonly<Ref<HTMLElement | null>>): void {
  /** By the screens' first elements, which the cache keeps or drops with them. */
  const left = new WeakMap<Element, HTMLElement>()
  const route = useRoute()
  const screen = () => frame.value?.firstElementChild

  watch(
    () => route.fullPath,
    async () => {
      const last = screen()
      const focused = document.activeElement
      // A text field would bring the phone's keyboard up.
      if (last && focused instanceof HTMLElement && !focused.matches(TEXT_FIELDS)) left.set(last, focused)
      await nextTick()
      const shown = screen()
      if (shown && document.activeElement === document.body) left.get(shown)?.focus({ preventScroll: true })
    },
  )
}
