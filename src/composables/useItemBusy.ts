/** Of two taps within this time, the second isn't meant to take the first back. */
const MOMENT_MS = 500

/**
 * `useBusy` for a list of things that a tap turns round: another one's tap counts at once, a second one on the same
 * thing within a moment doesn't.
 */
export function useItemBusy() {
  const busy = new Set<string>()

  return async function run(id: string, action: () => Promise<unknown>): Promise<void> {
    if (busy.has(id)) return
    busy.add(id)
    const moment = new Promise((resolve) => setTimeout(resolve, MOMENT_MS))
    try {
      await action()
    } finally {
      void moment.then(() => busy.delete(id))
    }
  }
}
