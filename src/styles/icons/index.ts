// The icons in three parts, so that the start loads only what it shows.
import { FIRST_TAPS_MS, whenIdle } from '@/core/page/idle'
import { settleMissingFile } from '@/platform/ownFiles'
import './icons.css'
import 'virtual:icons/core.css'

async function load() {
  const icons = await import('./more')
  // The UI kit's own icons, such as the check of a message, have to be there when the network is gone.
  whenIdle(() => document.fonts.load('1em vant-icon').catch(() => undefined), FIRST_TAPS_MS)
  return icons
}

let more: ReturnType<typeof load> | undefined

/** Loads all other icons, once; after a failure the next screen tries again. */
export function loadMoreIcons() {
  more ??= load()
  more.catch((error) => {
    settleMissingFile(error)
    more = undefined
  })
  return more
}

let hasSymbols = false

/** Puts the symbols into the page, when the first of them is drawn. */
export function needSymbols(): void {
  if (hasSymbols) return
  hasSymbols = true
  loadMoreIcons().then(
    ({ addSymbols }) => whenIdle(addSymbols),
    () => (hasSymbols = false),
  )
}
