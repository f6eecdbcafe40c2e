import { reactive } from 'vue'

/** Of two taps within this time, the second isn't meant to take the first back. */
const MOMENT_MS = 500

/** `useBusy` for a list: another item's tap counts at once, a second one on the same item within a moment doesn't. */
export function useItemBusy() {
  const busy = reactive(new Set<string>())

  async function run(id: string, action: () => Promise<unknown>): Promise<void> {
    if (busy.has(id)) return
    busy.add(id)
    const moment = new Promise((resolve) => setTimeout(resolve, MOMENT_MS))
    try {
      await action()
    } finally {
      void moment.then(() => busy.delete(id))
    }
  }

  return { isBusy: (id: string) => busy.has(id), run }
}
