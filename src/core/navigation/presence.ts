// Late replies: what follows a request, such as a step back, a question or a reload, happens only while the screen
// that sent it is still there.
import { isNavigationFailure, NavigationFailureType, START_LOCATION, type Router } from 'vue-router'

/** The screen on show, or the one that has been asked for and is still loading. */
let opened: object = {}
const leavers = new Set<() => void>()

/**
 * Says later whether the user is still on the screen that is on show now:
 *
 *   const isHere = onThisScreen()
 *   await save()
 *   if (isHere()) backOrToday()
 */
export function onThisScreen(): () => boolean {
  const mine = opened
  return () => mine === opened
}

/** Calls `leave` each time a screen is left, or when the next one is asked for. */
export const whenScreenIsLeft = (leave: () => void) => void leavers.add(leave)

export function followScreens(router: Router): void {
  let shown = opened
  router.beforeEach((to, from) => {
    // The same address is the same screen, whichever entry of the history leads to it.
    if (to.fullPath === from.fullPath) {
      opened = shown
      return
    }
    opened = to
    if (from !== START_LOCATION) leavers.forEach((leave) => leave())
  })
  router.afterEach((_to, _from, failure) => {
    // Another step has taken its place.
    if (isNavigationFailure(failure, NavigationFailureType.cancelled)) return
    if (failure) opened = shown
    else shown = opened
  })
  router.onError((_error, to) => {
    if (opened === to) opened = shown
  })
}
