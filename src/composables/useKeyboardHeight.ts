import { ref, watch } from 'vue'

/** Browsers' own bars are lower. */
const LEAST_PX = 100

/** How much of the window an on-screen keyboard covers; 0 where it makes the window smaller, or while it isn't `isNeeded`. */
export function useKeyboardHeight(isNeeded: () => boolean) {
  const height = ref(0)
  const view = window.visualViewport

  function measure() {
    const covered = view && view.scale < 1.01 ? window.innerHeight - view.height - view.offsetTop : 0
    height.value = covered < LEAST_PX ? 0 : Math.round(covered)
  }
  watch(
    isNeeded,
    (isOn, _, onCleanup) => {
      height.value = 0
      if (!isOn || !view) return
      measure()
      view.addEventListener('resize', measure)
      view.addEventListener('scroll', measure)
      onCleanup(() => {
        view.removeEventListener('resize', measure)
        view.removeEventListener('scroll', measure)
      })
    },
    { immediate: true },
  )
  return height
}
