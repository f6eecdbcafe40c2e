import { createRouter, createWebHashHistory, type Router } from 'vue-router'
import { FIRST_TAPS_MS, whenIdle } from '@/core/idle'
import { pageAddress } from '@/core/navigation'
import * as paths from '@/core/paths'
import { installGuards } from './guards'
import { hasScreen, routes } from './routes'

/**
 * Public addresses name a screen by their path; the router's own place is the fragment. Hosts may leave a
 * mark of their own there, such as "#wechat_redirect".
 */
export function openPublicAddress(): void {
  if (location.hash.startsWith('#/') || !hasScreen(location.pathname)) return
  history.replaceState(history.state, '', `#${pageAddress()}`)
}

/** Where most visits begin: Today, and the sign-in with what it leads to. */
const STARTS: string[] = [
  paths.Today,
  paths.Login,
  paths.Register,
  paths.Forgotpassword,
  paths.ServiceAgreement,
  paths.PrivacyStatement,
]

/**
 * Making all routes takes a slow phone as long as drawing a screen. Those of the other screens are made when one of
 * them is first meant, or soon.
 */
function createQuickRouter(): Router {
  const later = routes.filter(({ path, name }) => name && name !== '404' && !STARTS.includes(path))
  /** True when this has changed what the router knows. */
  const addAll = () => later.splice(0).map((route) => router.addRoute(route)).length > 0
  // Hears a step back before the router does.
  window.addEventListener('popstate', addAll, { once: true })

  const router = createRouter({
    history: createWebHashHistory(),
    routes: routes.filter((route) => !later.includes(route)),
    scrollBehavior: () => ({ left: 0, top: 0 }),
  })
  const { hasRoute, resolve } = router
  router.hasRoute = (name) => hasRoute(name) || (addAll() && hasRoute(name))
  router.resolve = (...place: Parameters<typeof resolve>) => {
    const found = resolve(...place)
    return found.name === '404' && addAll() ? resolve(...place) : found
  }
  router.beforeEach(({ name, fullPath }) => name !== '404' || !addAll() || fullPath)
  whenIdle(addAll, FIRST_TAPS_MS)
  return router
}

export function createAppRouter(): Router {
  const router = createQuickRouter()
  installGuards(router)

  // Until its first navigation has ended the router doesn't hear that the address changes. It would put the first
  // address back before "hashchange" comes, but "popstate" may wait until the page has loaded.
  const follow = () => void router.replace(location.hash.slice(1))
  const signs = ['popstate', 'hashchange']
  signs.forEach((sign) => window.addEventListener(sign, follow))
  void router.isReady().finally(() => signs.forEach((sign) => window.removeEventListener(sign, follow)))
  return router
}
