const LATEST_MS = 2000

/** So long a new screen is left to its first taps. */
export const FIRST_TAPS_MS = 500

/** For what the picture on show doesn't need: runs when the page has nothing else to do, or soon. */
export function whenIdle(task: () => void, restMs = 0): void {
  if (restMs) setTimeout(whenIdle, restMs, task)
  else if ('requestIdleCallback' in window) requestIdleCallback(task, { timeout: LATEST_MS })
  else setTimeout(task, LATEST_MS / 4)
}
