import { useKeptView } from './useKeptView'

/** Shows a view that the cache has kept where it was scrolled to. */
export function useKeptScroll(): void {
  let position = 0
  const follow = () => (position = window.scrollY)

  const { isShown } = useKeptView({
    onShow() {
      // The router sends every screen to its top first.
      requestAnimationFrame(() => {
        if (!isShown.value) return
        if (position) window.scrollTo(0, position)
        window.addEventListener('scroll', follow, { passive: true })
      })
    },
    onHide: () => window.removeEventListener('scroll', follow),
  })
}
