// The hosts in which the page runs: the native shells, browsers, WeChat, Feishu and DingTalk.
// Nothing here throws when a host's SDK is missing.
import { settings } from './settings'
import { storage } from './storage'

type Platform = 'android' | 'harmony' | 'ios' | 'pc' | 'h5'
export type Shell = 'android' | 'harmony' | 'ios'

type Bridge = Record<string, ((text?: string) => unknown) | undefined>

interface WeChatSdk {
  miniProgram?: {
    getEnv(callback: (result: { miniprogram?: boolean }) => void): void
    reLaunch(options: { url: string }): void
    postMessage(message: { data: unknown }): void
  }
}

interface DingTalkSdk {
  env?: { platform?: string }
  ready?(callback: () => void): void
  runtime?: { permission?: { requestAuthCode(options: object): void } }
  biz?: { navigation?: { setTitle?(options: { title: string; onFail?(error: unknown): void }): void } }
}

declare global {
  interface Window {
    qvx2cNative?: Bridge
    qvx2cHarmony?: Bridge
    webkit?: { messageHandlers?: { qvx2cNative?: { postMessage(text: string): void } } }
    ios?: unknown
    wx?: WeChatSdk
    dd?: DingTalkSdk
  }
}

/** The phone's system with its version, "iOS 17.5" or "AndroidOS 14"; nothing on other devices. */
export function phoneSystem(): string | undefined {
  const { userAgent } = navigator
  if (/iPhone|iPad|iPod/.test(userAgent)) {
    const [, version = ''] = / OS ([\d_]+)/.exec(userAgent) ?? []
    return `iOS ${version.replaceAll('_', '.')}`
  }
  const android = /Android ?([\d.]*)/.exec(userAgent)
  return android ? `AndroidOS ${android[1]}` : undefined
}

// An element can stand under any name in `window`; a shell is known by what it can do. Any of these will do.
const SHELL_METHODS = ['setUserInfo', 'getLang', 'sendLinkToNative', 'webReload']

const isShell = (bridge: Bridge | undefined) =>
  SHELL_METHODS.some((method) => typeof bridge?.[method] === 'function')

export function getPlatform(): Platform | undefined {
  if (isShell(window.qvx2cNative)) return 'android'
  if (isShell(window.qvx2cHarmony)) return 'harmony'
  if (phoneSystem()?.startsWith('iOS')) return 'ios'
  if (window.ios) return undefined
  return window.innerWidth >= 1024 ? 'pc' : 'h5'
}

/** The native shell around the page, if there really is one: an iPhone's browser has none. */
export function shellHost(): Shell | undefined {
  if (isShell(window.qvx2cNative)) return 'android'
  if (isShell(window.qvx2cHarmony)) return 'harmony'
  return typeof window.webkit?.messageHandlers?.qvx2cNative?.postMessage === 'function' ? 'ios' : undefined
}

/** The shells of Android and iOS do some things by themselves that the one of Harmony doesn't. */
export const inPhoneShell = () => ['android', 'ios'].includes(shellHost() ?? '')

/** Some phones leave the page where their keyboard has pushed it, until it moves. */
export const settlePage = () => window.scrollTo(0, Math.max(window.scrollY - 1, 0))

/**
 * Calls a method of the native shell. Returns false where there is no shell, or where `hosts` leaves
 * it out: the caller then goes the browser's way.
 */
export function callShell(method: string, data?: unknown, hosts?: Shell[]): boolean {
  const shell = shellHost()
  if (!shell || (hosts && !hosts.includes(shell))) return false
  try {
    if (shell === 'ios') {
      window.webkit?.messageHandlers?.qvx2cNative?.postMessage(JSON.stringify({ method, data: data ?? '' }))
      return true
    }
    const bridge = shell === 'android' ? window.qvx2cNative : window.qvx2cHarmony
    if (method === 'gotoLogin') bridge?.[method]?.()
    else bridge?.[method]?.(data === undefined || data === '' ? '' : JSON.stringify(data))
  } catch (error) {
    console.warn(`The shell refused ${method}`, error)
  }
  return true
}

/** The language that the Android shell shows: 1 English, 2 Chinese. */
export function shellLanguage(): number {
  return Number(window.qvx2cNative?.getLang?.())
}

const FEISHU = 'FEISHUH5'

export const isWeChat = () => /MicroMessenger/i.test(navigator.userAgent)
export const isFeishuBrowser = () => navigator.userAgent.includes('Lark')
/** Does the user come from Feishu, be it by its client or by its site? */
export const isFeishu = () => storage.get('client') === FEISHU
/** Only Feishu's client can share in its chats; its site leaves the user in a browser like any other. */
export const sharesInFeishu = () => isFeishu() && isFeishuBrowser()
export const isDingTalk = () => /DingTalk/i.test(navigator.userAgent)

/** The host that an address names. Anybody can write one: only the browser itself says that it is Feishu's. */
export const readHost = (name: string | undefined) =>
  name === FEISHU && !isFeishuBrowser() ? undefined : name

const scripts = new Map<string, Promise<void>>()

/** Loads a host's script once it can be had. Settles always: a missing SDK shows when it is asked for. */
export function loadScript(address: string): Promise<void> {
  if (!address) return Promise.resolve()
  const known = scripts.get(address)
  if (known) return known
  const loading = new Promise<void>((resolve) => {
    const script = document.createElement('script')
    script.src = address
    script.async = true
    script.onload = () => resolve()
    script.onerror = () => {
      scripts.delete(address)
      resolve()
    }
    document.head.append(script)
  })
  scripts.set(address, loading)
  return loading
}

const SDK_TIMEOUT_MS = 3000

/** The result of `ask`, or undefined when the host doesn't answer in time. */
export function withinTime<T>(ask: Promise<T>, timeoutMs = SDK_TIMEOUT_MS): Promise<T | undefined> {
  return Promise.race([ask, new Promise<undefined>((resolve) => setTimeout(resolve, timeoutMs))])
}

async function weChatSdk(): Promise<WeChatSdk | undefined> {
  if (!window.wx) await withinTime(loadScript(settings.WECHAT_SDK_URL))
  return window.wx
}

/** Does the page run inside the WeChat mini program? */
export async function inMiniProgram(): Promise<boolean> {
  if (!isWeChat()) return false
  const miniProgram = (await weChatSdk())?.miniProgram
  if (!miniProgram) return false
  const isInside = await withinTime(
    new Promise<boolean>((resolve) => miniProgram.getEnv((result) => resolve(!!result.miniprogram))),
  )
  return isInside ?? false
}

/** Opens the mini program's own sign-in; `redirect` is an encoded path and query to return to. */
export function relaunchMiniProgram(redirect?: string): void {
  const query = redirect === undefined ? '' : `?redirect=${redirect}`
  window.wx?.miniProgram?.reLaunch({ url: `/pages/LoginQuickPage/index${query}` })
}

/** Hands a message to the mini program, such as the card of its next share. */
export function postToMiniProgram(data: unknown): void {
  if (isWeChat()) void weChatSdk().then((sdk) => sdk?.miniProgram?.postMessage({ data }))
}

/** Sets the title of the document and, inside DingTalk, of its navigation bar. */
export function setPageTitle(title: string | undefined): void {
  const text = title || '澜屿知行'
  document.title = text
  const dingTalk = window.dd
  if (!dingTalk?.ready || dingTalk.env?.platform === 'notInDingTalk') return
  try {
    dingTalk.ready(() => {
      try {
        dingTalk.biz?.navigation?.setTitle?.({
          title: text,
          onFail: (error) => console.warn('钉钉导航栏标题设置失败', error),
        })
      } catch (error) {
        console.warn('钉钉导航栏标题设置异常', error)
      }
    })
  } catch (error) {
    console.warn('钉钉标题桥接初始化异常', error)
  }
}
