// The one way to the service's JSON API. A call resolves with the envelope's `data` or rejects with the
// whole envelope (or with the transport error); callers test its `code`.
import * as paths from '@/core/navigation/paths'
import { appRouter, isSignInScreen, pageAddress } from '@/core/navigation/router'
import { toast } from '@/core/page/feedback'
import {
  clearSession,
  getStoredToken,
  goSignIn,
  isOfFormerUser,
  sessionSignal,
  tellShellUser,
} from '@/core/session/session'
import { keepWritings } from '@/core/session/writing'
import { makeRandomId } from '@/core/texts/ids'
import { cleanParams, parseQueryString } from '@/core/texts/query'
import { currentLang, t } from '@/i18n'
import { callShell, isFeishu, isWeChat, readHost, shellHost } from '@/platform/host'
import { settings } from '@/platform/settings'
import { storage } from '@/platform/storage'
import { NO_LOGIN_PATHS } from './publicPaths'
import { abortFor, request, type RequestOptions } from './request'
import { CancelledError, keepQuiet, noteServerFailure, ResultCode, type ApiEnvelope } from './results'

/** What a list asks for; post feeds add the `incId` of the last post shown. */
export interface PageQuery {
  page: number
  limit: number
  lastIncId?: string
}

export interface PageResult<T> {
  items: T[] | null
  count?: number | null
}

interface CallConfig {
  headers?: Record<string, string>
  /** Guests may call this: where a session has expired, it goes out again without one. */
  needsNoSession?: boolean
  /** The app asks by itself: the user hears nothing of a failure, and no session ends with it. */
  isSilent?: boolean
}

const TIMEOUT_MS = 60_000
const FORM_PATHS = /\/login|\/xqbLogin/

// A sign-in is under way: further refusals don't start another one.
let loginRedirecting = false
/** For whoever leaves the sign-in as a guest: the next call may ask again. */
export const allowSignIn = () => (loginRedirecting = false)

// The calls of one screen are refused together, and what a refusal loads anew has no session either: the shell asks
// once, and one screen is left at most.
let shellIsAsking = false
function noteShellAsks(): void {
  shellIsAsking = true
  setTimeout(() => (shellIsAsking = false), 1000)
}

interface PendingCall {
  data: unknown
  controller: AbortController
}
const pendingRequests = new Map<string, PendingCall>()

const publicPart = (path: string) => path.split('?')[0]!

/** Sends a guest to sign in. True when the shell shows its own and the call still goes out, bare. */
function askForSession(): boolean {
  if (shellHost()) {
    if (shellIsAsking) return true
    noteShellAsks()
    goSignIn()
    // Who has just signed out stays where that leads.
    if (appRouter().currentRoute.value.path !== paths.Today) appRouter().back()
    return true
  }
  if (isFeishu() || isWeChat()) goSignIn({ feishu: true, wechat: true, delayMs: 300 })
  else if (!loginRedirecting) {
    loginRedirecting = true
    goSignIn()
  }
  return false
}

function appHeaders(token: string | undefined, own: Record<string, string> = {}): Record<string, string> {
  return {
    ...own,
    ...(token ? { token } : {}),
    lang: String(storage.get('lang') ?? currentLang),
    client: own.client ?? storage.get('client') ?? settings.DEFAULT_CLIENT,
    version: settings.APP_VERSION,
    location: location.href,
    index: makeRandomId(32),
  }
}

/** Sends a call, unless a second one of the same path and content replaces it, or its session ends. */
async function send<T>(path: string, options: RequestOptions): Promise<ApiEnvelope<T> | undefined> {
  const data = options.data ?? options.params
  const earlier = pendingRequests.get(path)
  if (earlier && earlier.data === data) abortFor('cancel', earlier.controller)
  const controller = new AbortController()
  pendingRequests.set(path, { data, controller })

  const session = sessionSignal()
  const endWithSession = () => abortFor({ code: ResultCode.SESSION_EXPIRED }, controller)
  session.addEventListener('abort', endWithSession)
  try {
    return await request({ ...options, signal: controller.signal })
  } finally {
    session.removeEventListener('abort', endWithSession)
  }
}

function endExpiredSession(): void {
  if (loginRedirecting || isSignInScreen(appRouter().currentRoute.value)) return
  toast(t('app.sign_in_has_expired'))
  keepWritings()
  clearSession([], { chat: false })
  const shell = shellHost()
  // Who came by a registration link stays; the next call that needs a session asks for one.
  if (!shell && pageAddress().includes('register')) return
  loginRedirecting = true
  if (!shell) return goSignIn({ feishu: true, wechat: true, delayMs: 300 })
  noteShellAsks()
  tellShellUser()
  if (shell !== 'harmony') callShell('gotoLogin')
}

function openEnvelope<T>(envelope: ApiEnvelope<T> | undefined, isSilent = false): T | null {
  const code = Number(envelope?.code)
  if (code === 200 || code === 10001) return envelope?.data ?? null
  if (isSilent) keepQuiet(envelope)
  if (envelope) noteServerFailure(envelope)
  throw envelope
}

async function call<T>(
  method: 'get' | 'post',
  path: string,
  params?: object,
  config: CallConfig = {},
): Promise<T | null> {
  if (isOfFormerUser()) throw new CancelledError('Somebody else is signed in now')
  const token = getStoredToken()
  if (token) loginRedirecting = false
  const host = readHost(parseQueryString(location.search).client)
  if (host && !storage.get('client')) storage.set('client', host)

  const cleaned = cleanParams(params)
  const options: RequestOptions = {
    method,
    url: settings.API_BASE_URL + path,
    timeoutMs: TIMEOUT_MS,
    headers: config.headers,
    ...(method === 'get' ? { params: cleaned } : { data: cleaned }),
  }

  const isPublic = NO_LOGIN_PATHS.has(publicPart(path))
  if (!token && !isPublic) {
    if (config.isSilent || !askForSession()) throw new CancelledError('No token, request canceled')
    return openEnvelope<T>(await request(options), config.isSilent)
  }
  if (!token && isFeishu() && publicPart(path) === '/v2/operation/userSeminar/userSeminarDetail') {
    goSignIn({ feishu: true })
    throw new CancelledError('No token, request canceled')
  }

  if (method === 'post' && FORM_PATHS.test(publicPart(path))) {
    const fields = Object.entries(cleaned ?? {}).filter(([, value]) => value !== undefined)
    options.data = new URLSearchParams(fields).toString()
    options.headers = {
      ...options.headers,
      'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8',
    }
  }
  options.headers = appHeaders(token, options.headers)
  const envelope = await send<T>(path, options)
  // A late refusal of an earlier session doesn't end the new one.
  const isExpired = Number(envelope?.code) === ResultCode.SESSION_EXPIRED && token === getStoredToken()
  if (isExpired && config.needsNoSession) {
    clearSession([], { chat: false })
    return call(method, path, params, config)
  }
  if (isExpired && !config.isSilent) endExpiredSession()
  return openEnvelope(envelope, config.isSilent)
}

/** Resolves with what the service has, or with null where it has nothing. */
export function httpGet<T = unknown>(path: string, params?: object, config?: CallConfig): Promise<T | null> {
  return call<T>('get', path, params, config)
}

/** Resolves as `httpGet` does. */
export function httpPost<T = unknown>(path: string, params?: object, config?: CallConfig): Promise<T | null> {
  return call<T>('post', path, params, config)
}
