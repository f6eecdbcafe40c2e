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
    whenIdle(addSymbols)
  } catch {
    // The next screen tries again.
    isLoading = false
  }
}
