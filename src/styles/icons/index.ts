// The icons in two parts, so that the sign-in loads only what it shows.
import './icons.css'
import coreSymbols from 'virtual:icons/core'

/** The style of an `iconfont` glyph, which has the drawing of its symbol. */
function glyphRule(symbol: Element): string {
  const [, , width, height] = symbol.getAttribute('viewBox')!.split(' ').map(Number)
  const drawing = new XMLSerializer()
    .serializeToString(symbol)
    .replace(/^<symbol|symbol>$/g, (tag) => tag.replace('symbol', 'svg'))
  const address = `data:image/svg+xml,${encodeURIComponent(drawing)}`
  return `.${symbol.id}{--icon-width:${width! / height!}em;--icon:url("${address}")}`
}

/** Puts symbols into the page, which <qvxIcon> draws by their ids, and the glyphs of the same names. */
function addIcons(symbols: string): void {
  const markup = `<svg xmlns="http://www.w3.org/2000/svg" width="0" height="0" style="position:absolute" aria-hidden="true">${symbols}</svg>`
  const sprite = new DOMParser().parseFromString(markup, 'image/svg+xml').documentElement
  document.body.prepend(document.importNode(sprite, true))
  const style = document.createElement('style')
  style.textContent = Array.from(sprite.children, glyphRule).join('')
  document.head.append(style)
}

addIcons(coreSymbols)

let isLoading = false

/** Loads all other icons, once. */
export async function loadMoreIcons(): Promise<void> {
  if (isLoading) return
  isLoading = true
  try {
    addIcons((await import('virtual:icons/more')).default)
  } catch {
    // The next screen tries again.
    isLoading = false
  }
}
