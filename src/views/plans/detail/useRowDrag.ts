// Dragging a row of a list to another place, by finger or mouse. Rows only shift over each other until the end:
// measured once and moved by transforms, they follow the finger on slow phones too, also in long lists.
import { onBeforeUnmount } from 'vue'

interface Drag {
  rows: HTMLElement[]
  /** Where each row's middle was at the start. */
  middles: number[]
  height: number
  from: number
  to: number
  /** Where the finger began, in the window and in the page, and where it is now, in the window. */
  beganY: number
  startY: number
  y: number
  frame: number
}

/** So near an edge of the window that the finger moves to, the page scrolls; the faster the nearer. */
const EDGE_PX = 100
const SCROLL_SPEED = 0.15

/**
 * The row has the class `isDragged` meanwhile. Styles are set here, row by row: drawing the list anew, or a class
 * for all of it, would hold up the finger.
 */
export function useRowDrag(getList: () => HTMLElement | null, drop: (from: number, to: number) => void) {
  let drag: Drag | undefined

  /** Makes room at a place for the row that is dragged. */
  function makeRoom({ rows, height, from, to }: Drag, place: number) {
    for (let i = Math.min(to, place); i <= Math.max(to, place); i++) {
      if (i === from) continue
      const shift = i > from && i <= place ? -height : i < from && i >= place ? height : 0
      rows[i]!.style.transition = 'transform 0.2s'
      rows[i]!.style.transform = shift ? `translateY(${shift}px)` : ''
    }
  }

  function follow() {
    if (!drag) return
    const { rows, middles, from, beganY, startY, y } = drag
    const pull =
      y < beganY ? Math.min(y - EDGE_PX, 0) : y > beganY ? Math.max(y - window.innerHeight + EDGE_PX, 0) : 0
    if (pull) window.scrollBy({ top: pull * SCROLL_SPEED, behavior: 'instant' })

    const shift = y + window.scrollY - startY
    const middle = middles[from]! + shift
    rows[from]!.style.transform = `translateY(${shift}px)`
    let place = from
    while (middle > (middles[place + 1] ?? Infinity)) place++
    while (middle < (middles[place - 1] ?? -Infinity)) place--
    if (place !== drag.to) {
      makeRoom(drag, place)
      drag.to = place
    }
    drag.frame = requestAnimationFrame(follow)
  }

  function start(event: PointerEvent, from: number) {
    if (drag || event.button) return
    const handle = event.currentTarget as HTMLElement
    handle.setPointerCapture(event.pointerId)
    const rows = [...getList()!.children] as HTMLElement[]
    const places = rows.map((row) => row.getBoundingClientRect())
    rows[from]!.classList.add('isDragged')
    drag = {
      rows,
      middles: places.map(({ top, height }) => top + height / 2),
      height: places[from]!.height,
      ...{ from, to: from },
      ...{ beganY: event.clientY, startY: event.clientY + window.scrollY, y: event.clientY },
      frame: requestAnimationFrame(follow),
    }
  }
  function move({ clientY }: PointerEvent) {
    if (drag) drag.y = clientY
  }

  function leave() {
    if (!drag) return undefined
    cancelAnimationFrame(drag.frame)
    const { rows, from, to } = drag
    for (const row of rows) row.removeAttribute('style')
    rows[from]!.classList.remove('isDragged')
    drag = undefined
    return { from, to }
  }
  function end() {
    const moved = leave()
    if (moved && moved.from !== moved.to) drop(moved.from, moved.to)
  }
  onBeforeUnmount(leave)

  return { start, move, end, cancel: leave }
}
