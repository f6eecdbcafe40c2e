// The icons in two parts, so that the sign-in loads only what it shows.
import { whenIdle } from '@/core/idle'
import './icons.css'
import 'virtual:icons/core.css'

let isLoading = false

/** Loads all other icons, once. */
export async function loadMoreIcons(): Promise<void> {
  if (isLoading) return
  isLoading = true
  try {
    const { addSymbols } = await import('./more')
    whenIdle(() => {
      addSymbols()
      // The UI kit's own icons, such as the check of a message, have to be there when the network is gone.
      document.fonts.load('1em vant-icon').catch(() => undefined)
    })
  } catch {
    // The next screen tries again.
    isLoading = false
  }
}
