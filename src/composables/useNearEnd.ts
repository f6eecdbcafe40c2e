import { useKeptView } from './useKeptView'

/**
 * Calls `reach` while the page is scrolled to within `distance` px of its end and the view is on show. The
 * function that it returns looks again without a scroll: the end may still be near when a list has grown.
 */
export function useNearEnd(reach: () => void, distance = 1000): () => void {
  let isPlanned = false

  function check() {
    isPlanned = false
    if (!isShown.value) return
    const { scrollHeight } = document.documentElement
    if (scrollHeight - window.scrollY - window.innerHeight <= distance) reach()
  }
  function plan() {
    if (isPlanned) return
    isPlanned = true
    requestAnimationFrame(check)
  }

  const { isShown } = useKeptView({
    onShow: () => window.addEventListener('scroll', plan, { passive: true }),
    onHide: () => window.removeEventListener('scroll', plan),
  })
  return plan
}
