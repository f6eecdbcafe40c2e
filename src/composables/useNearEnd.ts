import { useKeptView } from './useKeptView'

/** Calls `reach` while the page is scrolled to within `distance` px of its end and the view is on show. */
export function useNearEnd(reach: () => void, distance = 1000): void {
  let isPlanned = false

  function check() {
    isPlanned = false
    const { scrollHeight } = document.documentElement
    if (scrollHeight - window.scrollY - window.innerHeight <= distance) reach()
  }
  function plan() {
    if (isPlanned) return
    isPlanned = true
    requestAnimationFrame(check)
  }

  useKeptView({
    onShow: () => window.addEventListener('scroll', plan, { passive: true }),
    onHide: () => window.removeEventListener('scroll', plan),
  })
}
