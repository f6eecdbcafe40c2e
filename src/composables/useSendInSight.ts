import { onScopeDispose } from 'vue'

const AIR_PX = 8
const HEADER_PX = 52 + AIR_PX

/**
 * Keeps a text box of the page with the button that sends it above the on-screen keyboard, which browsers do for
 * the field alone. In a sheet, its frame sees to the field.
 */
export function useSendInSight(box: () => HTMLElement | null | undefined, belowPx = AIR_PX) {
  const view = window.visualViewport

  function show() {
    const element = box()
    if (!view || !element || element.closest('.van-popup')) return
    const { top, bottom } = element.getBoundingClientRect()
    const hidden = bottom + belowPx - view.offsetTop - view.height
    const room = top - view.offsetTop - HEADER_PX
    if (hidden > 0 && room > 0) window.scrollBy(0, Math.min(hidden, room))
  }
  const stop = () => view?.removeEventListener('resize', show)
  onScopeDispose(stop)
  return { follow: () => view?.addEventListener('resize', show), stop }
}
