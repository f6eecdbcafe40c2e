// Sharing: links into the application, the card of Feishu, the share sheet of the shells, the clipboard.
import * as paths from '@/core/navigation/paths'
import { showLoading, toast } from '@/core/page/feedback'
import { httpGet, httpPost } from '@/core/service/http'
import type { FeishuCardType, ToolbarCode } from '@/core/service/kinds'
import { showFailure } from '@/core/service/results'
import type { XapiActor, XapiStatement } from '@/core/service/xapi'
import { readUserInfo } from '@/core/session/session'
import { timestampId } from '@/core/texts/ids'
import { buildQueryString } from '@/core/texts/query'
import { t } from '@/i18n'
import { callShell, isFeishu, loadScript, withinTime } from '@/platform/host'
import { SHARE_REWRITE_TENANT_IDS, settings } from '@/platform/settings'
import { storage } from '@/platform/storage'

/** What the share sheet of a native shell takes. */
export interface SharePayload {
  title: string
  desc: string
  /** A picture is shared without one. */
  link?: string
  imgUrl: string
  miniImageUrl?: string
  /** 1 post, 2 topic, 3 picture or feedback request */
  sharetype?: number
  xapi?: XapiActor & XapiStatement
  lesson?: unknown
}

interface FeishuSdk {
  config(options: object): void
}

interface FeishuClient {
  requestAuthCode(options: object): void
  sendMessageCard(options: object): void
}

declare global {
  interface Window {
    h5sdk?: FeishuSdk
    tt?: FeishuClient
  }
}

const FEISHU_PICK_LIMIT_MS = 2000

/** Configures the Feishu page SDK; screens call it before they share. */
export async function feishuJsAuth(): Promise<void> {
  if (!isFeishu()) return
  try {
    const [auth] = await Promise.all([
      httpGet<{ appId: string; timestamp: string; noncestr: string; signature: string }>('/v2/feishuAuth', {
        tenantKey: storage.get('tenantKey'),
        url: location.href,
        target: 2,
      }),
      withinTime(loadScript(settings.FEISHU_H5_SDK_URL), FEISHU_PICK_LIMIT_MS),
    ])
    if (!auth) return
    window.h5sdk?.config({
      appId: auth.appId,
      timestamp: auth.timestamp,
      nonceStr: auth.noncestr,
      signature: auth.signature,
      jsApiList: [],
    })
  } catch {
    console.warn('Feishu did not accept the page')
  }
}

/** What a card in Feishu chats is about, with the keys that name it. */
export type FeishuCard = { type: FeishuCardType } & Record<string, unknown>

/** Lets the user send a card about something into Feishu chats. */
export async function shareCardToFeishu(card: FeishuCard): Promise<void> {
  const closeLoading = showLoading('加载中...')
  try {
    const reply = await httpPost<{ content: unknown }>(
      `/v2/user/learning/shareCardData?type=${card.type}`,
      card,
    )
    if (!window.tt) throw new Error('No Feishu client')
    window.tt.sendMessageCard({
      shouldChooseChat: true,
      chooseChatParams: { allowCreateGroup: true, multiSelect: true },
      cardContent: { msg_type: 'interactive', update_multi: true, card: reply?.content },
      withAdditionalMessage: true,
      success: closeLoading,
      fail: closeLoading,
    })
  } catch (error) {
    closeLoading()
    showFailure(error, '分享失败')
  }
}

/**
 * The address of a shared screen: it passes through the landing page, which records whose link was
 * opened. `innerRoute` is the path and query of the screen.
 */
export function buildShareLink(innerRoute: string, clickId = timestampId()): string {
  const query = buildQueryString({
    redirect: encodeURIComponent(innerRoute),
    enterpriseUserId: readUserInfo().enterpriseUserId,
    shareClickId: clickId,
  })
  return settings.H5_BASE_URL + paths.ShareTransfer + query
}

/** A link that leads through a client firm's portal, which signs its people in. */
export function portalLink(link: string): string {
  const portal = settings.CLIENT_PORTAL_BASE_URL
  return portal ? `${portal}/vexaSso?redirectUrl=${encodeURIComponent(link)}` : link
}

/** One client firm's people open links of ours through their own portal. */
export const throughPortal = (link: string) =>
  readUserInfo().enterpriseId === settings.LORVEX_ENTERPRISE_ID ? portalLink(link) : link

export const hasOwnShareLinks = () => SHARE_REWRITE_TENANT_IDS.includes(readUserInfo().enterpriseId ?? '')

/**
 * Some tenants share a link that the service builds, or `standIn` when it doesn't; everybody else the given one.
 */
export async function linkForTenant(link: string, standIn = link): Promise<string> {
  if (!hasOwnShareLinks()) return link
  const built = httpGet<string>('/v2/operation/campus/share', { shareLink: encodeURIComponent(link) })
  return (await built.catch(() => undefined)) || standIn
}

/**
 * Copies a text and says so; an empty one does nothing. True when it is on the clipboard. Browsers allow it
 * shortly after a tap only: a text that is still on its way goes in as a promise.
 */
export async function copyText(
  text: string | Promise<string> | undefined,
  message = t('app.the_link_is_copied'),
): Promise<boolean> {
  if (!text) return false
  const isCopied = await writeClipboard(text)
  if (isCopied) toast(message, 'success')
  return isCopied
}

async function writeClipboard(text: string | Promise<string>): Promise<boolean> {
  try {
    if (typeof text === 'string') await navigator.clipboard.writeText(text)
    else {
      const later = text.then((content) => new Blob([content], { type: 'text/plain' }))
      // The clipboard may refuse without having waited for it.
      later.catch(() => undefined)
      await navigator.clipboard.write([new ClipboardItem({ 'text/plain': later })])
    }
    return true
  } catch {
    return copySelection(await text)
  }
}

/** The only way of older web views and of pages without a secure origin. */
function copySelection(text: string): boolean {
  const focused = document.activeElement as HTMLElement | null
  const field = document.createElement('textarea')
  field.value = text
  field.style.cssText = 'position:fixed;opacity:0'
  document.body.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  focused?.focus({ preventScroll: true })
  return isCopied
}

/** Copies what is to be shared, and says whether that worked. */
async function copyToShare(text: string | Promise<string>): Promise<boolean> {
  const isCopied = await copyText(text)
  if (!isCopied) toast(t('app.failed_6'))
  return isCopied
}

export const copyLink = (link: string) => copyToShare(linkForTenant(link))

interface HostShare {
  feishuCard?: FeishuCard
  payload?: SharePayload
  /** The method of the shell that takes the payload. */
  method?: 'share' | 'shareTips'
  /** By default Feishu's card comes first where a page in Feishu runs in a shell too. */
  isShellFirst?: boolean
}

/** Shares the way of the host and tells which it was; nothing where no host shares. */
export function shareThroughHost({ feishuCard, payload, method = 'share', isShellFirst }: HostShare) {
  const shareInFeishu = () => {
    if (!feishuCard || !isFeishu()) return undefined
    void shareCardToFeishu(feishuCard)
    return 'feishu'
  }
  const shareInShell = () => (payload && callShell(method, payload) ? 'shell' : undefined)
  return isShellFirst ? (shareInShell() ?? shareInFeishu()) : (shareInFeishu() ?? shareInShell())
}

interface Share extends HostShare {
  /** Copied where no host shares; some tenants get the one that the service builds for it. */
  link: string
  /** Copied in place of the link, as it stands: an invitation that ends in it. It may still be on its way. */
  text?: string | Promise<string>
}

/** Shares the way of the host, and in browsers by a copied link. Tells which way it was, if any worked. */
export async function shareByHost({ link, text, ...share }: Share) {
  const way = shareThroughHost(share)
  if (way) return way
  return (await (text ? copyToShare(text) : copyLink(link))) ? 'copy' : undefined
}

/**
 * Reports that the user shared something. `clickId` is also in the link (see `buildShareLink`), so that the
 * service knows whose link was opened.
 */
export function recordShare(toolbarCode: ToolbarCode, oneExtId: string, shareClickId: string): void {
  httpPost('/v2/shareFoothold/clickRecord', { toolbarCode, oneExtId, shareClickId }).catch(() => undefined)
}
