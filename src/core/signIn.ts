// Taking over a session, the same way from every door, and leaving it.
import type { RouteLocation } from 'vue-router'
import { decodeSafely, parseQueryString } from '@/core/texts/query'
import { callShell, inMiniProgram, isWeChat, relaunchMiniProgram, shellHost } from '@/platform/host'
import { settings } from '@/platform/settings'
import { isPageInReach, reloadPage } from '@/platform/reload'
import { storage } from '@/platform/storage'
import type { UserRecord } from '@/platform/userRecord'
import { useUserStore } from '@/store/user'
import { returnTo } from './links/links'
import * as paths from './navigation/paths'
import { appRouter } from './navigation/router'
import { showLoading } from './page/feedback'
import { httpPost } from './service/http'
import { EmptyReplyError, keepQuiet } from './service/results'
import { pageObject, sendStatement, TYPES, VERBS } from './service/xapi'
import { clearSession, getStoredToken, saveLoginInfo, tellShellUser } from './session/session'

/** Name and description of the application in every sign-in statement. */
function appObjectNames() {
  return { objectNameCN: settings.BRAND_WORD, objectDescriptionsCN: settings.BRAND_DESCRIPTION }
}

const SIGN_IN_STATEMENTS = {
  'logged-in': { verb: VERBS.loggedIn, object: pageObject('/login') },
  registered: { verb: VERBS.registered, object: pageObject('/register') },
}

export interface SignInSteps {
  /** Tells the native shell. */
  shell?: boolean
  /** Harmony's shell goes on by itself once it knows the user. */
  endsOnHarmony?: boolean
  statement?: keyof typeof SIGN_IN_STATEMENTS
  /** Attaches the visit of a shared link that `redirect` names to the user. */
  mergeVisit?: boolean
  /** Goes on; by default to `redirect` or Today. */
  leave?: (goOn: () => Promise<void>) => unknown
  delayMs?: number
  /** Loads the page anew for the screen that comes next. */
  reload?: boolean
}

/** The encoded address to return to, from the query of the screen on show. */
function redirectQuery(): string | undefined {
  const { redirect } = appRouter().currentRoute.value.query
  return typeof redirect === 'string' ? redirect : undefined
}

/** The visit of a shared link, if the user came from one, becomes the user's. */
function mergeSharedVisit(redirect: string | undefined): void {
  const [, query] = decodeSafely(redirect)?.split('?') ?? []
  const { shareVisitId } = parseQueryString(`?${query ?? ''}`)
  if (shareVisitId) httpPost('/v2/shareFoothold/visitRecord/merge', { shareVisitId }).catch(keepQuiet)
}

/** The screen that is opened next starts in a fresh page, and only there, until the returned function is called. */
function reloadBeforeNextScreen(): () => void {
  const router = appRouter()
  return router.beforeResolve(({ fullPath }) => {
    router.options.history.replace(fullPath)
    return reloadPage() ? new Promise(() => undefined) : undefined
  })
}

/** Installs a new session and leaves the sign-in. Rejects, with nothing stored, when the reply holds none. */
export async function completeSignIn(
  record: UserRecord | null | undefined,
  steps: SignInSteps = {},
): Promise<void> {
  if (!record?.token) throw new EmptyReplyError('The reply holds no session')
  // The user may step back before the next screen comes.
  const redirect = redirectQuery()
  saveLoginInfo(record)
  useUserStore().login()
  if (steps.shell) tellShellUser(record)
  if (steps.endsOnHarmony && shellHost() === 'harmony') return
  if (steps.statement) {
    sendStatement({
      ...SIGN_IN_STATEMENTS[steps.statement],
      objectType: TYPES.application,
      ...appObjectNames(),
    })
  }
  const closeLoading = showLoading()
  if (steps.mergeVisit) mergeSharedVisit(redirect)
  // Without a network there is no fresh page: this one goes on.
  const canReload = steps.reload && isPageInReach()
  await new Promise((resolve) => setTimeout(resolve, steps.delayMs ?? 1000))
  closeLoading()
  const endReload = (await canReload) ? reloadBeforeNextScreen() : undefined
  const goOn = () => returnTo(redirect)
  try {
    await (steps.leave ?? goOn)(goOn)
  } catch {
    // The user is signed in; a screen that doesn't load is the router's to mend.
  }
  endReload?.()
  if (endReload) reloadPage()
}

/** Entry rule of the sign-in screens: who is signed in already goes on to Today. */
export function passSignedIn({ redirectedFrom }: RouteLocation): string | true {
  const token = getStoredToken()
  const record = storage.get('userInfo')
  if (!token || !record || !storage.get('lrstoken')) {
    // A session from outside may be a bare token. It does for an address that names no screen.
    return token && redirectedFrom ? paths.Today : true
  }
  tellShellUser(record)
  return paths.Today
}

/** Entry rule of the password sign-in: links from outside may end the session first. */
export function enterLogin(to: RouteLocation): string | true {
  if (to.query.clear_flag !== '1') return passSignedIn(to)
  clearSession(['moduleActiveId', 'munityId'])
  return true
}

/** Forgets all that belongs to the user, on this page and in the native shell; false where there is none. */
function forgetUser(): boolean {
  clearSession(['moduleActiveId', 'munityId', 'lastNoticeVisit'])
  useUserStore().logout()
  return tellShellUser()
}

/** Signs the user out; rejects and keeps the session when the service refuses. */
export async function signOut(): Promise<void> {
  await httpPost('/v1/logout')
  if (forgetUser()) await appRouter().replace(paths.Today)
  else if (isWeChat() && (await inMiniProgram())) relaunchMiniProgram()
  else await appRouter().replace(paths.Login)
}

/** Gives the account up for good; rejects and keeps the session when the service refuses. */
export async function closeAccount(): Promise<void> {
  await httpPost('/v2/user/account/unRegister')
  if (!forgetUser()) await appRouter().replace(paths.Login)
  // Harmony's shell goes on by itself.
  else if (shellHost() !== 'harmony') await appRouter().replace(paths.Today)
}

const POPUP_CLOSES_MS = 500

/**
 * Goes on as the user's identity in another tenant; rejects and keeps the session when the service refuses.
 * Once it has agreed, `closePopup` is called.
 */
export async function switchTenant(enterpriseId: string, closePopup?: () => void): Promise<void> {
  const record = await httpPost<UserRecord>('/v2/user/account/changeEnterprise', { enterpriseId })
  if (!record?.token) throw new EmptyReplyError('The reply holds no session')
  closePopup?.()
  await new Promise((resolve) => setTimeout(resolve, POPUP_CLOSES_MS))
  saveLoginInfo(record)
  // Harmony's shell goes on by itself.
  if (tellShellUser(record)) callShell('webReload', '', ['android', 'ios'])
  else reloadPage()
}
