// The icons in two parts, so that the sign-in loads only what it shows.
import './icons.css'
import coreIcons from 'virtual:icons/core'

/** Puts symbols into the page, which <qvxIcon> draws by their ids, and the glyphs of the same names. */
function addIcons({ symbols, styles }: typeof coreIcons): void {
  const markup = `<svg xmlns="http://www.w3.org/2000/svg" width="0" height="0" style="position:absolute" aria-hidden="true">${symbols}</svg>`
  const sprite = new DOMParser().parseFromString(markup, 'image/svg+xml').documentElement
  document.body.prepend(document.importNode(sprite, true))
  const style = document.createElement('style')
  style.textContent = styles
  document.head.append(style)
}

addIcons(coreIcons)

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
