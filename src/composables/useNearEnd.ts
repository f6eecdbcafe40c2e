import { useKeptView } from './useKeptView'

/**
 * Calls `reach` while the end of a list is within `distance` px below the window and the view is on show,
 * whatever it scrolls in: the page, a sheet, a part of the screen. The function that it returns looks again
 * without a scroll: the end may still be near when the list has grown.
 */
export function useNearEnd(
  getEnd: () => HTMLElement | null,
  reach: () => void,
  getDistance: () => number,
): () => void {
  let isPlanned = false

  function check() {
    isPlanned = false
    const end = getEnd()
    // One that isn't drawn, such as in a closed sheet, has no place.
    if (!isShown.value || !end?.getClientRects().length) return
    if (end.getBoundingClientRect().top - window.innerHeight <= getDistance()) reach()
  }
  function plan() {
    if (isPlanned) return
    isPlanned = true
    requestAnimationFrame(check)
  }

  // Scrolling doesn't bubble; the window hears of it on the way down.
  const LISTENING = { capture: true, passive: true }
  // The end also comes into sight without a scroll: in a sheet that slides up, or when the window grows.
  const sight = new IntersectionObserver(plan)
  const { isShown } = useKeptView({
    onShow() {
      window.addEventListener('scroll', plan, LISTENING)
      const end = getEnd()
      if (end) sight.observe(end)
      plan()
    },
    onHide() {
      window.removeEventListener('scroll', plan, LISTENING)
      sight.disconnect()
    },
  })
  return plan
}
