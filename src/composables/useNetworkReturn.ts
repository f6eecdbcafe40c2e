import { useKeptView } from './useKeptView'

/** What the screen on show may try again. */
const tries = new Set<() => void>()

/** The network is back, or the user asks for another try: whatever waits for one gets it. */
export const tryAgain = () => tries.forEach((attempt) => attempt())

/** Phones often say so before their connection carries anything. */
const SECOND_TRY_MS = 3000
function followReturn(): void {
  tryAgain()
  setTimeout(tryAgain, SECOND_TRY_MS)
}

/**
 * Calls `attempt` when the network is back, while the view is on show. It decides itself whether anything is
 * left to do. `useSection` and `usePagedList` have this built in.
 */
export function useNetworkReturn(attempt: () => void): void {
  useKeptView({
    onShow() {
      if (!tries.size) window.addEventListener('online', followReturn)
      tries.add(attempt)
    },
    onHide() {
      tries.delete(attempt)
      if (!tries.size) window.removeEventListener('online', followReturn)
    },
  })
}
