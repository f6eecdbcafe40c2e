// Rules of every navigation: the page statement, the title, three redirects, and the recovery from a
// screen bundle that doesn't arrive.
import { START_LOCATION, type RouteLocationNormalized, type Router } from 'vue-router'
import { setPageTitle } from '@/core/host'
import { toast } from '@/core/feedback'
import { allowSignIn } from '@/core/http'
import { isSignInScreen } from '@/core/navigation'
import { currentToken } from '@/core/session'
import { rawStorage } from '@/core/storage'
import { pageObject, sendStatement, TYPES, VERBS } from '@/core/xapi'
import { Feishu, FeishuApp, Today } from '@/core/paths'
import { t } from '@/i18n'

// Screens that report their own opening, with what they show.
const REPORTING_SCREENS = new Set([
  'login',
  'register',
  'ability',
  'article',
  'lesson',
  'topic',
  'signUp',
  'activity',
  'debateDetail',
  'learningPlan',
  'home',
  'theme',
  'campusCoursetopics',
  'feishu-app',
  'feishu',
])

function reportPage(to: RouteLocationNormalized): void {
  if (REPORTING_SCREENS.has(String(to.name))) return
  sendStatement({
    verb: VERBS.accessed,
    object: pageObject(to.fullPath),
    objectType: TYPES.page,
    objectNameCN: '',
    objectDescriptionsCN: '',
  })
}

function redirectFor(to: RouteLocationNormalized) {
  if (to.path === '/insight') return { path: '/article', query: to.query }
  if (to.path === '/home') return { path: Today }
  const isFeishuGuest = to.query.client === 'FEISHUH5' && !currentToken()
  if (isFeishuGuest && to.path !== FeishuApp && to.path !== Feishu) {
    return { path: FeishuApp, query: { redirect: encodeURIComponent(to.fullPath) } }
  }
  return undefined
}

const BUNDLE = /Loading (CSS )?chunk \S+ failed/
const FAILED_BUNDLE = /Loading chunk \S+ failed/

export function installGuards(router: Router): void {
  router.beforeEach((to, from) => {
    // The screen on which the page starts isn't reported.
    if (from !== START_LOCATION) reportPage(to)
    setPageTitle(to.meta.title as string | undefined)
    return redirectFor(to)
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
