// The icons in two parts, so that the sign-in loads only what it shows.
import './icons.css'
import 'virtual:icons/core.css'
import coreSymbols from 'virtual:icons/core.js'

/** Puts symbols into the page; <qvxIcon> draws them by their ids. */
function addSymbols(symbols: string): void {
  const markup = `<svg xmlns="http://www.w3.org/2000/svg" width="0" height="0" style="position:absolute" aria-hidden="true">${symbols}</svg>`
  const sprite = new DOMParser().parseFromString(markup, 'image/svg+xml').documentElement
  document.body.prepend(document.importNode(sprite, true))
}

addSymbols(coreSymbols)

let isLoading = false

/** Loads all other icons, once. */
export async function loadMoreIcons(): Promise<void> {
  if (isLoading) return
  isLoading = true
  try {
    const [{ default: symbols }] = await Promise.all([
      import('virtual:icons/more.js'),
      import('virtual:icons/more.css'),
    ])
    addSymbols(symbols)
  } catch {
    // The next screen tries again.
    isLoading = false
  }
}
