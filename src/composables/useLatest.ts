/**
 * Tells late replies from current ones. `begin()` starts a new step and returns the question whether
 * that step is still the newest.
 */
export function useLatest() {
  let newest = 0
  return function begin() {
    const mine = ++newest
    return () => mine === newest
  }
}
