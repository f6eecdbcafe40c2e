import { createRouter, createWebHashHistory, type Router } from 'vue-router'
import { pageAddress } from '@/core/navigation'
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

export function createAppRouter(): Router {
  const router = createRouter({
    history: createWebHashHistory(),
    routes,
    scrollBehavior: () => ({ left: 0, top: 0 }),
  })
  installGuards(router)

  // Until its first navigation has ended the router doesn't hear that the address changes.
  const follow = () => void router.replace(location.hash.slice(1))
  window.addEventListener('hashchange', follow)
  void router.isReady().finally(() => window.removeEventListener('hashchange', follow))
  return router
}
