// While something stands over the screen, the rest of the page rests: neither taps, nor the keyboard, nor a
// screen reader reach it. The focus moves in, and afterwards back to where it was.
import { nextTick } from 'vue'

interface Hold {
  element: () => HTMLElement | null | undefined
  opener: Element | null
}

/** The dimmed ground takes taps too, and messages are heard everywhere. */
const NEVER_RESTS = '.van-overlay, [aria-live]'

/** The topmost stands last. */
const holds: Hold[] = []
const topmost = () => holds[holds.length - 1]
let resting: HTMLElement[] = []

/** Lets everything rest that doesn't contain the topmost. */
function restOthers(): void {
  for (const element of resting) element.inert = false
  resting = []
  let inside = topmost()?.element()
  while (inside?.parentElement && inside !== document.body) {
    for (const sibling of inside.parentElement.children)
      if (
        sibling !== inside &&
        sibling instanceof HTMLElement &&
        !sibling.matches(NEVER_RESTS) &&
        !sibling.inert
      )
        resting.push(sibling)
    inside = inside.parentElement
  }
  for (const element of resting) element.inert = true
}

const focus = (element: Element | null | undefined) => {
  if (element instanceof HTMLElement) element.focus({ preventScroll: true })
}

/** Holds the focus in something that opens now; the returned function gives it back. */
export function holdFocus(element: Hold['element']): () => void {
  const hold: Hold = { element, opener: document.activeElement }
  holds.push(hold)
  // It has yet to be drawn.
  void nextTick(() => {
    if (hold !== topmost()) return
    restOthers()
    const shown = element()
    if (!shown?.contains(document.activeElement)) focus(shown)
  })
  return () => {
    const index = holds.indexOf(hold)
    if (index < 0) return
    holds.splice(index, 1)
    restOthers()
    const above = holds[index]
    if (above) above.opener = hold.opener
    else focus(hold.opener)
  }
}
