/*
 * Places a tooltip below its anchor, or above when there is no room, and removes it at the next
 * input, scroll, resize or history step.
 */
import './bubble.css'

const GAP_PX = 8

/** Shows a few words beside what they explain, until the user does something else. */
export function showBubble(anchor: HTMLElement, text: string): void {
  const bubble = document.createElement('div')
  bubble.className = 'text-bubble'
  bubble.setAttribute('role', 'tooltip')
  bubble.textContent = text
  document.body.append(bubble)

  const { left, width, top, bottom } = anchor.getBoundingClientRect()
  // The bubble must already be in the page to be measured. With a 360 px page and a 100 px bubble,
  // `left` stays between 8 and 252.
  const room = document.documentElement.clientWidth - bubble.offsetWidth - GAP_PX
  const centred = left + width / 2 - bubble.offsetWidth / 2
  bubble.style.left = `${Math.max(GAP_PX, Math.min(centred, room))}px`
  const fits = bottom + 2 * GAP_PX + bubble.offsetHeight <= window.innerHeight
  bubble.style.top = `${fits ? bottom + GAP_PX : Math.max(GAP_PX, top - GAP_PX - bubble.offsetHeight)}px`

  const listening = new AbortController()
  function hide() {
    listening.abort()
    bubble.remove()
  }
  // Scroll events of inner elements don't bubble, so only capturing hears them.
  const options = { signal: listening.signal, capture: true }
  for (const type of ['pointerdown', 'keydown', 'scroll', 'resize', 'popstate'])
    window.addEventListener(type, hide, options)
}
