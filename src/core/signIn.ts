// Taking over a session, the same way from every door, and leaving it.
import type { RouteLocation } from 'vue-router'
import { Login, Today } from './paths'
import { useUserStore } from '@/store/user'
import { showLoading } from './feedback'
import { inMiniProgram, isWeChat, relaunchMiniProgram, shellHost } from './host'
import { httpPost } from './http'
import { returnTo } from './links'
import { appRouter } from './navigation'
import { clearSession, getStoredToken, saveLoginInfo, tellShellUser, type UserRecord } from './session'
import { settings } from './settings'
import { hasUnsaved, storage } from './storage'
import { decodeSafely, parseQueryString } from './utils'
import { pageObject, sendStatement, TYPES, VERBS } from './xapi'

/** Name and description of the application in every sign-in statement. */
export function appObjectNames() {
  return { objectNameCN: settings.BRAND_WORD, objectDescriptionsCN: settings.BRAND_DESCRIPTION }
}

const SIGN_IN_STATEMENTS = {
  'logged-in': { verb: VERBS.loggedIn, object: pageObject('/login') },
  registered: { verb: VERBS.registered, object: pageObject('/register') },
}

export interface SignInSteps {
  /** Hands the record to the store. */
  store?: boolean
  /** Tells the native shell. */
  shell?: boolean
  /** Harmony's shell goes on by itself once it knows the user. */
  endsOnHarmony?: boolean
  statement?: keyof typeof SIGN_IN_STATEMENTS
  /** Attaches the visit of a shared link that `redirect` names to the user. */
  mergeVisit?: boolean
  /** Where to go; by default `redirect` or Today. */
  leave?: () => unknown
  delayMs?: number
  reload?: boolean
}

/** The encoded address to return to, from the query of the screen on show. */
function redirectQuery(): string | undefined {
  const { redirect } = appRouter().currentRoute.value.query
  return typeof redirect === 'string' ? redirect : undefined
}

/** The visit of a shared link, if the user came from one, becomes the user's. */
function mergeSharedVisit(): void {
  const [, query] = decodeSafely(redirectQuery())?.split('?') ?? []
  const { shareVisitId } = parseQueryString(`?${query ?? ''}`)
  if (shareVisitId) httpPost('/v2/shareFoothold/visitRecord/merge', { shareVisitId }).catch(() => undefined)
}

/** Replaces the route with the address to return to, or Today when there is none that a screen serves. */
export const returnAfterSignIn = () => returnTo(redirectQuery())

/** Installs a new session and leaves the sign-in. Rejects, with nothing stored, when the reply holds none. */
export async function completeSignIn(record: UserRecord | undefined, steps: SignInSteps = {}): Promise<void> {
  if (!record?.token) throw new Error('The reply holds no session')
  saveLoginInfo(record)
  if (steps.store) {
    useUserStore().login()
    useUserStore().GET_LOGIN_INFO(record)
  }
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
  if (steps.mergeVisit) mergeSharedVisit()
  await new Promise((resolve) => setTimeout(resolve, steps.delayMs ?? 1000))
  closeLoading()
  try {
    await (steps.leave ?? returnAfterSignIn)()
  } catch {
    // The user is signed in; a screen that doesn't load is the router's to mend.
  }
  if (steps.reload && !hasUnsaved()) location.reload()
}

/** Entry rule of the sign-in screens: who is signed in already goes on to Today. */
export function passSignedIn(): string | true {
  const record = storage.get<UserRecord>('userInfo')
  if (!record || !getStoredToken() || !storage.get('lrstoken')) return true
  tellShellUser(record)
  useUserStore().GET_LOGIN_INFO(record)
  return Today
}

/** Entry rule of the password sign-in: links from outside may end the session first. */
export function enterLogin(to: RouteLocation): string | true {
  if (to.query.clear_flag !== '1') return passSignedIn()
  clearSession(['moduleActiveId', 'munityId'])
  return true
}

/** Signs the user out; rejects and keeps the session when the service refuses. */
export async function signOut(): Promise<void> {
  await httpPost('/v1/logout')
  clearSession(['moduleActiveId', 'munityId', 'lastNoticeVisit'])
  useUserStore().logout()
  if (tellShellUser()) await appRouter().replace(Today)
  else if (isWeChat() && (await inMiniProgram())) relaunchMiniProgram()
  else await appRouter().replace(Login)
}
