// Rules of every navigation: the page statement, the title, three redirects, and the recovery from a
// screen bundle that doesn't arrive.
import { START_LOCATION, type RouteLocationNormalized, type Router } from 'vue-router'
import * as paths from '@/core/navigation/paths'
import { isSignInScreen } from '@/core/navigation/router'
import { toast } from '@/core/page/feedback'
import { allowSignIn } from '@/core/service/http'
import { pageObject, sendStatement, TYPES, VERBS } from '@/core/service/xapi'
import { getStoredToken } from '@/core/session/session'
import { t } from '@/i18n'
import { setPageTitle } from '@/platform/host'
import { rawStorage } from '@/platform/storage'
import { screenAt } from './routes'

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

const BUNDLE = /Loading (CSS )?chunk \S+ failed/
const FAILED_BUNDLE = /Loading chunk \S+ failed/

export function installGuards(router: Router): void {
  // Who comes with a session from outside only goes through Feishu's entry all the same.
  const hadToken = !!getStoredToken()

  router.beforeEach((to, from) => {
    const isStart = from === START_LOCATION
    // The screen on which the page starts isn't reported.
    if (!isStart) reportPage(to)
    setPageTitle(to.meta.title as string | undefined)
    return redirectFor(to, isStart ? hadToken : !!getStoredToken())
  })

  // A guest who turns back from the sign-in may be asked again.
  router.afterEach(() => {
    if (!isSignInScreen(router.currentRoute.value)) allowSignIn()
  })

  router.onError((error: Error, to, from) => {
    // Without a network a reload would lose the page on show; the next tap tries again.
    if (BUNDLE.test(error.message) && !navigator.onLine && from !== START_LOCATION)
      return toast(t('app.no_connection'))
    if (!FAILED_BUNDLE.test(error.message)) return
    // The reload didn't help the first screen: leave the error to the browser.
    if (from === START_LOCATION && rawStorage.get('targetPath')) return rawStorage.remove('targetPath')
    rawStorage.set('targetPath', to.fullPath)
    location.reload()
  })

  void router.isReady().then(() => {
    const target = rawStorage.get('targetPath')
    if (!target) return
    rawStorage.remove('targetPath')
    if (rawStorage.get('tryReload')) return rawStorage.remove('tryReload')
    rawStorage.set('tryReload', 'true')
    void router.replace(target)
  })
}
