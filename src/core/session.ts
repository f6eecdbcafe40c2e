// The signed-in user: the record, where it is kept, how it ends and where a guest goes to sign in.
import { shallowRef } from 'vue'
import { useChatStore } from '@/store/chat'
import { callShell, inMiniProgram, isFeishu, isWeChat, relaunchMiniProgram, shellHost } from './host'
import { appRouter, isSignInScreen, screenAddress } from './navigation'
import { takeOutsideSession } from './outsideSession'
import { FeishuApp, Login } from './paths'
import { settings } from './settings'
import { storage } from './storage'
import { decodeSafely, parseJson } from './utils'

/** The user as every sign-in returns it. The service may send more; it is kept and passed on whole. */
export interface LoginUserInfo {
  token: string
  /** Credential for the learning-record service. */
  lrsEnterpriseId: string
  userId: string
  /** The current tenant. */
  enterpriseId: string
  /** The user's identity inside the tenant: profile pages, share links, mentions. */
  enterpriseUserId: string
  enterpriseClassName?: string
  /** Whose posts, replies and plans are the user's own. */
  studentId: string
  realname?: string
  userName?: string
  displayName?: string
  display?: string
  phone?: string
  email?: string
  avatar?: string
  /** 2: an account of the system's own; others came through single sign-on. */
  sso?: number
  /** 1: a password is set; 2: none yet. */
  passWord?: number
  /** `roleType` 2 manages the home community. */
  munityRole?: { munityId?: string; roleType?: number }
  init?: unknown

  // What users write about themselves
  signature?: string
  introduce?: string
  birthday?: string
  education?: number | ''
  industry?: string
  company?: string
  companyId?: string
  department?: string
  position?: string
  /** "1": male; "2": female. */
  sex?: string
}

export type UserRecord = Partial<LoginUserInfo>

export const getStoredToken = () => storage.get<string>('token')
export const setStoredToken = (token: string | undefined) => storage.set('token', token)
export const removeStoredToken = () => storage.remove('token')

/** The record for what is on show; the user store hands it to the screens. */
export const shownRecord = shallowRef<UserRecord>({})

let sessionEnd = new AbortController()
/** Aborts when the session ends or becomes somebody else's: its calls end with it. */
export const sessionSignal = () => sessionEnd.signal

function endCalls(): void {
  sessionEnd.abort()
  sessionEnd = new AbortController()
}

/** Whose session it is: a user in a tenant; empty for guests. */
export const ownerOf = ({ userId, enterpriseId }: UserRecord) => (userId ? `${userId} ${enterpriseId}` : '')

function saveRecord(record: UserRecord): void {
  const owner = ownerOf(storage.get<UserRecord>('userInfo') ?? {})
  if (owner !== ownerOf(record)) {
    storage.remove('munityId', 'menu')
    if (owner) endCalls()
  }
  storage.set('userInfo', record)
  shownRecord.value = record
}

// With each look at the cookies a browser halts the page, and notes all functions that led there: one look for each
// task will do.
let hasLooked = false

function takeOver(): void {
  if (hasLooked) return
  hasLooked = true
  setTimeout(() => (hasLooked = false))
  takeOutsideSession(({ token, userInfo }) => {
    if (token === getStoredToken()) return
    setStoredToken(token)
    if (!userInfo) return
    const record = parseJson<UserRecord>(decodeSafely(userInfo)) || {}
    storage.set('lrstoken', record.lrsEnterpriseId)
    saveRecord(record)
  })
}

/** The token of the current session, after taking over one that came from outside. */
export function currentToken(): string | undefined {
  takeOver()
  return getStoredToken()
}

/** The current user; empty for guests. Screens read the user store, which follows every change. */
export function readUserInfo(): UserRecord {
  takeOver()
  return storage.get<UserRecord>('userInfo') ?? {}
}

/** Does the user's company sign in by SAML? Its people learn without discussions. */
export const isOfSamlTenant = () => settings.SAML_TENANT_IDS.includes(readUserInfo().enterpriseId ?? '')

/** Stores a session. */
export function saveLoginInfo(record: UserRecord): void {
  // What a cookie or the page's address still brings is an earlier one.
  takeOutsideSession(() => undefined)
  setStoredToken(record.token)
  storage.set('lrstoken', record.lrsEnterpriseId)
  saveRecord(record)
}

/** Changes fields of the user's record everywhere: in storage, on the screens and in the native shell. */
export function patchUserInfo(fields: UserRecord): void {
  const record = { ...readUserInfo(), ...fields }
  saveRecord(record)
  tellShellUser(record)
}

/** Another tab may sign somebody in or out: this one doesn't go on as the former user. */
export function followOtherTabs(): void {
  window.addEventListener('storage', ({ key }) => {
    // Without a key everything was removed.
    if (key && key !== 'userInfo') return
    const owner = ownerOf(shownRecord.value)
    shownRecord.value = readUserInfo()
    if (ownerOf(shownRecord.value) === owner) return
    endCalls()
    // The shells load their pages again themselves.
    if (!shellHost()) location.reload()
  })
}

type Named = Pick<LoginUserInfo, 'displayName' | 'display' | 'realname' | 'userName'>

export function displayNameOf(user: Named | null | undefined): string {
  return user?.displayName || user?.display || user?.realname || user?.userName || ''
}

// The last two are a new phone and e-mail address on their way to being checked.
const SESSION_KEYS = ['token', 'lrstoken', 'userInfo', 'menu', '_phone', '_email']

/** Forgets the session; `keys` names what goes beside it. */
export function clearSession(keys: string[] = [], { chat = true } = {}): void {
  if (getStoredToken()) endCalls()
  storage.remove(...SESSION_KEYS, ...keys)
  shownRecord.value = {}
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
  if (callShell('gotoLogin')) return
  const redirect = returnAddress()
  const openPage = (path: string) => void appRouter().replace({ path, query: { redirect } })

  if (feishu && isFeishu()) openPage(FeishuApp)
  else if (wechat && isWeChat()) {
    setTimeout(async () => {
      if (await inMiniProgram()) relaunchMiniProgram(redirect)
      else openPage(Login)
    }, delayMs)
  } else openPage(Login)
}

/** Login-required check: false when the user was sent to sign in and the action must not go on. */
export function handleOnVerifyUserLogin(): boolean {
  if (currentToken()) return true
  clearSession()
  goSignIn()
  return false
}

/** Personal accounts without a phone may not post. */
export function lacksPhone(user: UserRecord): boolean {
  return user.sso === 2 && !user.phone && user.enterpriseId === settings.PERSONAL_TENANT_ID
}
