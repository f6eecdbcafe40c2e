import { nextTick, watch, type Ref } from 'vue'

/** Gives the focus back to where a sheet was opened from. */
export function useOpener(isOpen: Ref<boolean>): void {
  let opener: Element | null = null

  async function keepOpener(isShown: boolean) {
    if (!isShown) {
      if (opener instanceof HTMLElement) opener.focus({ preventScroll: true })
      return
    }
    // The sheet that led here may be closing and gives the focus back first.
    await nextTick()
    opener = document.activeElement
  }
  // A sheet that loads when it is first asked for is open from the start.
  watch(isOpen, keepOpener, { immediate: true })
}
