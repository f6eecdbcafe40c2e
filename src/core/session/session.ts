// The signed-in user: the record, where it is kept, how it ends and where a guest goes to sign in.
import * as paths from '@/core/navigation/paths'
import { appRouter, isSignInScreen, screenAddress } from '@/core/navigation/router'
import { decodeSafely, parseJson } from '@/core/texts/query'
import { callShell, inMiniProgram, isFeishu, isWeChat, relaunchMiniProgram, shellHost } from '@/platform/host'
import { settings } from '@/platform/settings'
import { reloadPage } from '@/platform/reload'
import { storage } from '@/platform/storage'
import type { Stored } from '@/platform/stored'
import type { LoginUserInfo, UserRecord } from '@/platform/userRecord'
import { useChatStore } from '@/store/chat'
import { useUserStore } from '@/store/user'
import { takeOutsideSession } from './outsideSession'
import { dropOldWork, isUnsure, keepWritings, ownerOf, takeEarlierWork } from './writing'

export const getStoredToken = () => storage.get('token')
const setStoredToken = (token: string | undefined) => storage.set('token', token)

let sessionEnd = new AbortController()
/** Aborts when the session ends or becomes somebody else's: its calls end with it. */
export const sessionSignal = () => sessionEnd.signal

let sessionCount = 0
/** Tells the session on this page from those before it; its name and its token may change. */
export const sessionNumber = () => sessionCount

function endCalls(): void {
  sessionEnd.abort()
  sessionEnd = new AbortController()
}

function endSession(): void {
  sessionCount++
  endCalls()
}

/** The current user; empty for guests. Screens follow them through the user store or `useViewer`. */
export const readUserInfo = (): UserRecord => storage.get('userInfo') ?? {}

/** Who was signed in on this page before a cookie has put another session in place of theirs */
let formerOwner = ''

function saveRecord(record: UserRecord, isNamed = false): void {
  const owner = ownerOf(readUserInfo())
  // With its name a session stays the same. It may have come under that of a former user, whose screens are still there.
  const isSameSession = isNamed && (!owner || owner !== formerOwner)
  if (owner !== ownerOf(record) && !isSameSession) {
    storage.remove('munityId', 'menu')
    sessionCount++
    if (owner && !isNamed) {
      // It was written for the colleagues of the company that is left.
      storage.remove('releaseDynamic')
      endCalls()
    }
  }
  storage.set('userInfo', record)
  useUserStore().SET_LOGIN_INFO(record)
}

/**
 * Takes over a session that a cookie or the page's address has brought: at the start of the page and before each
 * request. Returns whether somebody else was signed in until now.
 */
export function takeOverSession(): boolean {
  let hasChanged = false
  takeOutsideSession(({ token, userInfo }) => {
    if (token === getStoredToken()) return
    const owner = ownerOf(readUserInfo())
    setStoredToken(token)
    // Without a record nobody knows whose session it is: not the former user's, as far as the app can tell.
    const record = parseJson<UserRecord>(decodeSafely(userInfo)) || {}
    storage.set('lrstoken', record.lrsEnterpriseId)
    storage.set('isUserUnsure', true)
    saveRecord(record)
    // Two without a name may be two people's.
    if (!ownerOf(record)) sessionCount++
    dropOldWork()
    hasChanged = !!owner && owner !== ownerOf(record)
  })
  return hasChanged
}

/** Does the user's company sign in by SAML? Its people learn without discussions. */
export const isOfSamlTenant = () => settings.SAML_TENANT_IDS.includes(readUserInfo().enterpriseId ?? '')

/** Stores a session as the service has it; `token` is the one that it had until now. */
export function saveLoginInfo(record: UserRecord, token = record.token): void {
  // What a cookie or the page's address still brings is an earlier one.
  takeOutsideSession(() => undefined)
  // The service may have named its user only now.
  const isNamed = isUnsure() && token === getStoredToken()
  setStoredToken(record.token)
  storage.set('lrstoken', record.lrsEnterpriseId)
  saveRecord(record, isNamed)
  // Last: as soon as other tabs hear of it, they hand over the session's work to its user.
  storage.remove('isUserUnsure')
  takeEarlierWork(token)
}

/** Changes fields of the user's record everywhere: in storage, on the screens and in the native shell. */
export function patchUserInfo(fields: UserRecord): void {
  const record = { ...readUserInfo(), ...fields }
  saveRecord(record)
  tellShellUser(record)
}

const SHELL_RELOAD_MS = 5000

let isOutdated = false

/**
 * Has the session become somebody else's, by a cookie or in another tab? What is on show belongs to the former user,
 * and so do its calls until the page has loaded again.
 */
export function isOfFormerUser(): boolean {
  const user = useUserStore()
  const [token, owner] = [getStoredToken(), ownerOf(user.loginInfo)]
  const isTakenOver = takeOverSession()
  if (token !== getStoredToken()) formerOwner = owner
  const record = readUserInfo()
  const isReplaced = isTakenOver || ownerOf(user.loginInfo) !== ownerOf(record)
  if (isReplaced) {
    endSession()
    user.SET_LOGIN_INFO(record)
  }
  if (!isReplaced) return isOutdated
  const rebuild = () => {
    // Where nothing can be stored, the cookie or the address brings the session once more.
    if (!reloadPage()) location.reload()
  }
  if (isTakenOver || !shellHost()) rebuild()
  else {
    keepWritings()
    // After a sign-in elsewhere the shells load their pages again themselves. Who has signed out stays.
    if (!record.userId) return true
    setTimeout(rebuild, SHELL_RELOAD_MS)
  }
  return (isOutdated = true)
}

/** Hears of it at once, also when this page comes back from the browser's cache. */
export function followOtherTabs(): void {
  // Where another tab has heard whose session it is, this page has loaded anew, with what was being written.
  takeEarlierWork()
  window.addEventListener('pageshow', isOfFormerUser)
  window.addEventListener('storage', ({ key }) => {
    // Without a key everything was removed.
    if ((!key || key === 'userInfo') && !isOfFormerUser()) useUserStore().SET_LOGIN_INFO(readUserInfo())
    if (key === 'isUserUnsure' && !isOutdated) takeEarlierWork()
  })
}

type Named = Pick<LoginUserInfo, 'displayName' | 'display' | 'realname' | 'userName'>

export function displayNameOf(user: Named | null | undefined): string {
  return user?.displayName || user?.display || user?.realname || user?.userName || ''
}

// The last two are a new phone and e-mail address on their way to being checked.
const SESSION_KEYS: (keyof Stored)[] = [
  'token',
  'lrstoken',
  'userInfo',
  'isUserUnsure',
  'menu',
  '_phone',
  '_email',
]

/** Forgets the session; `keys` names what goes beside it. */
export function clearSession(keys: (keyof Stored)[] = [], { chat = true } = {}): void {
  if (getStoredToken()) endSession()
  storage.remove(...SESSION_KEYS, ...keys)
  useUserStore().SET_LOGIN_INFO({})
  if (chat) useChatStore().logout()
}

/** Tells the native shell who is signed in; without a record, that nobody is. */
export function tellShellUser(record?: UserRecord): boolean {
  return callShell('setUserInfo', record ?? (shellHost() === 'ios' ? {} : ''))
}

interface SignInWay {
  /** Feishu users go to the entry of their client. */
  feishu?: boolean
  /** WeChat users are asked for by the mini program, if the page runs in it. */
  wechat?: boolean
  delayMs?: number
}

/** Where a sign-in returns to, encoded: the screen on show, unless that is a sign-in with its own answer. */
function returnAddress(): string | undefined {
  const route = appRouter().currentRoute.value
  if (isSignInScreen(route)) return route.query.redirect?.toString()
  return encodeURIComponent(screenAddress())
}

/** Sends a guest to sign in, the way that the host has for it. */
export function goSignIn({ feishu, wechat, delayMs = 0 }: SignInWay = {}): void {
  keepWritings()
  if (callShell('gotoLogin')) return
  const redirect = returnAddress()
  const openPage = (path: string) => void appRouter().replace({ path, query: { redirect } })

  if (feishu && isFeishu()) openPage(paths.FeishuApp)
  else if (wechat && isWeChat()) {
    setTimeout(async () => {
      if (await inMiniProgram()) relaunchMiniProgram(redirect)
      else openPage(paths.Login)
    }, delayMs)
  } else openPage(paths.Login)
}

/** Login-required check: false when the user was sent to sign in and the action must not go on. */
export function handleOnVerifyUserLogin(): boolean {
  if (getStoredToken()) return true
  clearSession()
  goSignIn()
  return false
}

/** Personal accounts without a phone may not post. */
export function lacksPhone(user: UserRecord): boolean {
  return user.sso === 2 && !user.phone && user.enterpriseId === settings.PERSONAL_TENANT_ID
}
