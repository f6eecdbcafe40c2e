import { createRouter, createWebHashHistory, type Router } from 'vue-router'
import { dropLeftSteps } from '@/core/navigation/backSteps'
import { followScreens } from '@/core/navigation/presence'
import { firstScreen, pageAddress, setSignInPaths } from '@/core/navigation/router'
import { installGuards } from './guards'
import { recoverParts } from './recovery'
import { routes, screenAt, signInPaths } from './routes'

/**
 * Public addresses name a screen by their path; the router's own place is the fragment. Hosts may leave a
 * mark of their own there, such as "#wechat_redirect".
 */
export function openPublicAddress(): void {
  if (location.hash.startsWith('#/') || !screenAt(location.pathname)) return
  history.replaceState(history.state, '', `#${pageAddress()}`)
}

export function createAppRouter(): Router {
  const router = createRouter({
    history: createWebHashHistory(),
    routes,
    scrollBehavior: () => ({ left: 0, top: 0 }),
  })
  followScreens(router)
  installGuards(router)
  recoverParts()
  setSignInPaths(signInPaths)

  // Until its first navigation has ended the router doesn't hear that the address changes. It would put the first
  // address back before "hashchange" comes, but "popstate" may wait until the page has loaded.
  const follow = () => void router.replace(location.hash.slice(1))
  const signs = ['popstate', 'hashchange']
  signs.forEach((sign) => window.addEventListener(sign, follow))
  const rest = () => signs.forEach((sign) => window.removeEventListener(sign, follow))
  router.isReady().then(rest, rest)
  void firstScreen(router).then(dropLeftSteps)
  return router
}
