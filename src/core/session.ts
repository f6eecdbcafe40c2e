// The signed-in user: the record, where it is kept, how it ends and where a guest goes to sign in.
import { FeishuApp, Login, Register } from './paths'
import { useChatStore } from '@/store/chat'
import { callShell, inMiniProgram, isFeishu, isWeChat, relaunchMiniProgram, shellHost } from './host'
import { appRouter, screenAddress } from './navigation'
import { settings } from './settings'
import { readCookie, storage } from './storage'
import { decodeSafely, parseJson, parseQueryString } from './utils'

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
}

export type UserRecord = Partial<LoginUserInfo>

export const getStoredToken = () => storage.get<string>('token')
export const setStoredToken = (token: string | undefined) => storage.set('token', token)
export const removeStoredToken = () => storage.remove('token')

const readRecord = (text: string | undefined) => parseJson<UserRecord>(decodeSafely(text)) || undefined

/** The current user: from storage, else as a cookie or the page address brings it, else empty. */
export function readUserInfo(): UserRecord {
  const stored = storage.get<UserRecord>('userInfo')
  // Whoever came from outside and isn't stored any more has signed out.
  if (stored || isTaken(outsideSession())) return stored ?? {}
  return readRecord(readCookie('userInfo')) || readRecord(parseQueryString(location.search).userInfo) || {}
}

export function saveLoginInfo(record: UserRecord): void {
  // A session that the page address or a cookie still brings is an earlier one.
  const outside = outsideSession()
  if (outside) storage.set(TAKEN_TOKEN, outside.token)
  setStoredToken(record.token)
  storage.set('lrstoken', record.lrsEnterpriseId)
  storage.set('userInfo', record)
}

type Named = Pick<LoginUserInfo, 'displayName' | 'display' | 'realname' | 'userName'>

export function displayNameOf(user: Named | null | undefined): string {
  return user?.displayName || user?.display || user?.realname || user?.userName || ''
}

// A session that the page address or a cookie brings is taken over once. Otherwise it would undo a
// sign-out or a later sign-in as somebody else with the next call.
const TAKEN_TOKEN = 'takenToken'

// On these screens the page address holds a token of another system. It stays in the address when the
// user moves on, so it counts as taken from the start.
const { token: foreignToken } = parseQueryString(location.search)
if (foreignToken && ['/sso', '/agent'].includes(screenAddress().split('?')[0]!)) {
  storage.set(TAKEN_TOKEN, foreignToken)
}

interface OutsideSession {
  token: string
  record: UserRecord | undefined
}

const isTaken = (outside: OutsideSession | undefined) =>
  outside !== undefined && storage.get(TAKEN_TOKEN) === outside.token

function outsideSession(): OutsideSession | undefined {
  const cookie = readCookie('token')
  if (cookie) return { token: cookie, record: readRecord(readCookie('userInfo')) ?? {} }
  const query = parseQueryString(location.search)
  if (!query.token) return undefined
  return { token: query.token, record: query.userInfo ? (readRecord(query.userInfo) ?? {}) : undefined }
}

/** The token of the current session, after taking over one that came from outside. */
export function currentToken(): string | undefined {
  const outside = outsideSession()
  if (outside && !isTaken(outside)) {
    storage.set(TAKEN_TOKEN, outside.token)
    if (outside.token === getStoredToken()) return outside.token
    setStoredToken(outside.token)
    if (outside.record) {
      storage.set('lrstoken', outside.record.lrsEnterpriseId)
      storage.set('userInfo', outside.record)
    }
  }
  return getStoredToken()
}

const SESSION_KEYS = ['token', 'lrstoken', 'userInfo', 'menu']

/** Forgets the session; `keys` names what goes beside it. */
export function clearSession(keys: string[] = [], { chat = true } = {}): void {
  storage.remove(...SESSION_KEYS, ...keys)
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
  const { path, query } = appRouter().currentRoute.value
  if ([Login, Register, FeishuApp].includes(path)) return query.redirect?.toString()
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
  if (getStoredToken()) return true
  clearSession()
  goSignIn()
  return false
}

/** Personal accounts without a phone may not post. */
export function lacksPhone(user: UserRecord): boolean {
  return user.sso === 2 && !user.phone && user.enterpriseId === settings.PERSONAL_TENANT_ID
}
