// The second part of the icons, with the symbols of both.
import 'virtual:icons/more.css'
import symbols from 'virtual:icons/symbols'

/** Puts the symbols into the page, from which <qvxIcon> draws them by their ids. */
export function addSymbols(): void {
  document.body.insertAdjacentHTML(
    'afterbegin',
    `<svg style="display:none" aria-hidden="true">${symbols}</svg>`,
  )
}
