import { useKeptView } from './useKeptView'

const AIR_PX = 8
const HEADER_PX = 52 + AIR_PX

/**
 * Keeps a text box of the page above the on-screen keyboard together with the button that sends it; browsers do
 * that for the field alone. `box` holds both. In a sheet, its frame sees to the field.
 */
export function useSendInSight(box: () => HTMLElement | null | undefined): void {
  const view = window.visualViewport

  function show() {
    const element = box()
    if (!view || !element?.contains(document.activeElement) || element.closest('.van-popup')) return
    const { top, bottom } = element.getBoundingClientRect()
    const hidden = bottom + AIR_PX - view.offsetTop - view.height
    const room = top - view.offsetTop - HEADER_PX
    if (hidden > 0 && room > 0) window.scrollBy(0, Math.min(hidden, room))
  }
  useKeptView({
    onShow: () => view?.addEventListener('resize', show),
    onHide: () => view?.removeEventListener('resize', show),
  })
}
