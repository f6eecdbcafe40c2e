import { createRouter, createWebHashHistory, type Router } from 'vue-router'
import { whenIdle } from '@/core/idle'
import { pageAddress } from '@/core/navigation'
import { Login, Register, Today } from '@/core/paths'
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

/** Most visits begin on one of these, by one of the first two. */
const FIRST_SCREENS = ['/', Register, Login, Today]

/**
 * The table of all screens costs a slow phone time that its first picture needs. A visit that begins as most do
 * knows the first screens alone; the others follow when it stands, or when something leads there before.
 */
export function createAppRouter(): Router {
  const first = routes.filter(({ path }) => FIRST_SCREENS.includes(path))
  const isUsual = first.some(({ path }) => path === (location.hash.slice(1).split('?')[0] || '/'))
  const later = { path: '/:path(.*)*', name: 'later', component: {} }
  const router = createRouter({
    history: createWebHashHistory(),
    routes: isUsual ? [...first, later] : routes,
    scrollBehavior: () => ({ left: 0, top: 0 }),
  })
  if (isUsual) {
    const addOthers = () => {
      if (!router.hasRoute(later.name)) return
      router.removeRoute(later.name)
      for (const route of routes) if (!first.includes(route)) router.addRoute(route)
    }
    router.beforeEach((to) => {
      if (to.name !== later.name) return true
      addOthers()
      return to.fullPath
    })
    void router.isReady().then(() => whenIdle(addOthers))
  }
  installGuards(router)

  // Until its first navigation has ended the router doesn't hear that the address changes.
  const follow = () => void router.replace(location.hash.slice(1))
  window.addEventListener('hashchange', follow)
  void router.isReady().finally(() => window.removeEventListener('hashchange', follow))
  return router
}
