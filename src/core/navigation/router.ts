import type { RouteLocation, Router } from 'vue-router'
import * as paths from './paths'

declare global {
  interface Window {
    /** The root instance, through which hosts and plain modules reach the application. */
    vm?: { $router: Router }
  }
}

/** The router, for modules that are no views. */
export function appRouter(): Router {
  if (!window.vm) throw new Error('The application has not started yet')
  return window.vm.$router
}

/** Settles when the first screen has come, however many tries that takes. */
export function firstScreen(router: Router): Promise<void> {
  return new Promise((resolve) => {
    const stop = router.afterEach((_to, _from, failure) => {
      if (failure) return
      stop()
      resolve()
    })
  })
}

/** Back to the screen before; people who came straight to this one go to `elsewhere`. */
export function backInApp(elsewhere: string): void {
  if (history.state?.back) appRouter().back()
  else void appRouter().replace(elsewhere)
}

/** Back to the page before, of whatever site; where there is none, to Today. */
export function backOrToday(): void {
  // The length of the history counts the steps of sheets, too; the router's numbers begin with 0 in a new window.
  if (history.state?.position > 0) appRouter().back()
  else void appRouter().replace(paths.Today)
}

let signInPaths: string[] = []

/** The table of screens says which of them are doors into a session, or belong to one. */
export const setSignInPaths = (known: string[]) => (signInPaths = known)

export const isSignInScreen = ({ matched }: Pick<RouteLocation, 'matched'>) =>
  signInPaths.includes(matched[0]?.path ?? '')

/**
 * The page's own path and query, before the fragment. A session that came with it is left out: reports,
 * links and the route are made of this.
 */
export function pageAddress(): string {
  const query = location.search
    .slice(1)
    .split('&')
    .filter((pair) => !/^(token|x-token|userInfo)=/.test(pair))
    .join('&')
  return location.pathname + (query && `?${query}`)
}

/** The screen on show as path and query: where a sign-in returns to. */
export function screenAddress(): string {
  return location.hash.startsWith('#/') ? location.hash.slice(1) : pageAddress()
}

let takeStep: (event: PopStateEvent) => boolean = () => false

/** Says of the browser's new entry, which a link in a text has made, that it comes after the last one. */
function numberEntry(): PopStateEvent {
  const { state: last, location: back } = appRouter().options.history
  const state = { back, current: location.hash.slice(1), forward: null, position: Number(last.position) + 1 }
  history.replaceState(state, '')
  return new PopStateEvent('popstate', { state })
}

// Listeners of the window hear in the order in which they came, and this module is there before the router.
window.addEventListener('popstate', (event) => {
  const isTaken = takeStep(event)
  // The router would give it the number of the entry before, and the way back would lead past that.
  const isUnknown = !isTaken && !event.state && !!window.vm && location.hash.startsWith('#/')
  if (isTaken || isUnknown) event.stopImmediatePropagation()
  if (isUnknown) window.dispatchEvent(numberEntry())
})

/** Hears of every step back or forward before the router does, and keeps it from the router by "true". */
export function interceptSteps(take: typeof takeStep): void {
  takeStep = take
}
