// The files that the app loads while it runs. A release may take them away under an open page, and a weak network
// may lose some.

const missing = new WeakSet<object>()
const settled = new WeakSet<object>()

/** Is this the failure of such a file? The app sees to it and tells the user; nobody else has to. */
export const isMissingFile = (error: unknown) => error instanceof Object && missing.has(error)

/** Whoever asked for the file sees to its failure alone: nobody waits for it, or there is another try. */
export function settleMissingFile(error: unknown): void {
  if (error instanceof Object) settled.add(error)
}

/** Calls `act` for each file that doesn't come, after whoever has asked for it. */
export function hearMissingFiles(act: (error: unknown) => void): void {
  window.addEventListener('vite:preloadError', ({ payload }) => {
    missing.add(payload)
    setTimeout(() => settled.has(payload) || act(payload))
  })
}
