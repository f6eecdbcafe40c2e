// The icons in three parts, so that the start loads only what it shows.
import { FIRST_TAPS_MS, whenIdle } from '@/core/page/idle'
import { settleMissingFile } from '@/platform/ownFiles'
import './icons.css'
import 'virtual:icons/core.css'

let addSymbols: (() => void) | undefined
let needsSymbols = false

async function load(): Promise<void> {
  ;({ addSymbols } = await import('./more'))
  if (needsSymbols) whenIdle(addSymbols)
  // The UI kit's own icons, such as the check of a message, have to be there when the network is gone.
  whenIdle(() => document.fonts.load('1em vant-icon').catch(() => undefined), FIRST_TAPS_MS)
}

let more: Promise<void> | undefined

/** Loads all other icons, once; after a failure the next screen tries again, and so does the network's return. */
export function loadMoreIcons(): Promise<void> {
  more ??= load().catch((error) => {
    settleMissingFile(error)
    more = undefined
  })
  return more
}

/** Puts the symbols into the page, when the first of them is drawn. */
export function needSymbols(): void {
  if (needsSymbols) return
  needsSymbols = true
  if (addSymbols) whenIdle(addSymbols)
  else void loadMoreIcons()
}
