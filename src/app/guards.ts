// Rules of every navigation: the page statement, the title, three redirects, and the recovery from a
// screen bundle that doesn't arrive.
import { START_LOCATION, type RouteLocationNormalized, type Router } from 'vue-router'
import * as paths from '@/core/navigation/paths'
import { firstScreen, isSignInScreen } from '@/core/navigation/router'
import { allowSignIn } from '@/core/service/http'
import { pageObject, sendStatement, TYPES, VERBS } from '@/core/service/xapi'
import { getStoredToken } from '@/core/session/session'
import { setPageTitle } from '@/platform/host'
import { rawStorage } from '@/platform/storage'
import { endStart, loadAnew, tryFirstAgain } from './recovery'
import { screenAt, ScreenLoadError } from './routes'

function reportPage(to: RouteLocationNormalized): void {
  if (screenAt(to.path)?.reportsItself) return
  sendStatement({
    verb: VERBS.accessed,
    object: pageObject(to.fullPath),
    objectType: TYPES.page,
    objectNameCN: '',
    objectDescriptionsCN: '',
  })
}

function redirectFor(to: RouteLocationNormalized, hasToken: boolean) {
  if (to.path === '/insight') return { path: '/article', query: to.query }
  if (to.path === '/home') return { path: paths.Today }
  const isFeishuGuest = to.query.client === 'FEISHUH5' && !hasToken
  if (isFeishuGuest && to.path !== paths.FeishuApp && to.path !== paths.Feishu) {
    return { path: paths.FeishuApp, query: { redirect: encodeURIComponent(to.fullPath) } }
  }
  return undefined
}

export function installGuards(router: Router): void {
  // Who comes with a session from outside only goes through Feishu's entry all the same.
  const hadToken = !!getStoredToken()

  router.beforeEach((to, from) => {
    const isStart = from === START_LOCATION
    // The screen on which the page starts isn't reported, nor one that is on show already.
    if (!isStart && to.fullPath !== from.fullPath) reportPage(to)
    setPageTitle(to.meta.title as string | undefined)
    return redirectFor(to, isStart ? hadToken : !!getStoredToken())
  })

  // A guest who turns back from the sign-in may be asked again.
  router.afterEach(() => {
    if (!isSignInScreen(router.currentRoute.value)) allowSignIn()
  })

  let latest: RouteLocationNormalized | undefined
  let isWriting = false
  window.addEventListener('input', () => (isWriting = true), true)
  router.beforeEach((to) => {
    latest = to
    isWriting = false
  })
  router.onError((error: Error, to, from) => {
    // Who has opened another screen or writes on doesn't wait for this one any more.
    if (!(error instanceof ScreenLoadError) || to !== latest || isWriting) return
    if (from === START_LOCATION) void tryFirstAgain(to.fullPath)
    else void loadAnew(to.fullPath)
  })

  void firstScreen(router).then(() => {
    endStart()
    const target = rawStorage.get('targetPath')
    if (!target) return
    rawStorage.remove('targetPath')
    if (rawStorage.get('tryReload')) return rawStorage.remove('tryReload')
    rawStorage.set('tryReload', 'true')
    void router.replace(target)
  })
}
