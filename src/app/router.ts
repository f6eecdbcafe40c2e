import { createRouter, createWebHashHistory, type Router } from 'vue-router'
import { installGuards } from './guards'
import { hasScreen, routes } from './routes'

/**
 * Public addresses name a screen by their path; the router's own place is the fragment. Hosts may leave a
 * mark of their own there, such as "#wechat_redirect".
 */
export function openPublicAddress(): void {
  const { hash, pathname, search } = location
  if (hash.startsWith('#/') || !hasScreen(pathname)) return
  // A session in the address stays out of the route, of which reports and links are made.
  const query = search
    .slice(1)
    .split('&')
    .filter((pair) => !/^(token|userInfo)=/.test(pair))
    .join('&')
  history.replaceState(history.state, '', `#${pathname}${query && `?${query}`}`)
}

export function createAppRouter(): Router {
  const router = createRouter({
    history: createWebHashHistory(),
    routes,
    scrollBehavior: () => ({ left: 0, top: 0 }),
  })
  installGuards(router)
  return router
}
