/** Moves a strip that scrolls sideways so that one of its parts begins `insetPx` from its left edge. */
export function scrollStripTo(part: HTMLElement | null | undefined, insetPx: number): void {
  const strip = part?.parentElement
  if (!strip?.clientWidth) return
  const offset = part!.getBoundingClientRect().left - strip.getBoundingClientRect().left
  strip.scrollTo({ left: Math.max(0, strip.scrollLeft + offset - insetPx), behavior: 'smooth' })
}
