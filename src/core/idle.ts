const LATEST_MS = 2000

/** For what the picture on show doesn't need: runs when the page has nothing else to do, or soon. */
export function whenIdle(task: () => void): void {
  if ('requestIdleCallback' in window) requestIdleCallback(task, { timeout: LATEST_MS })
  else setTimeout(task, LATEST_MS / 4)
}
