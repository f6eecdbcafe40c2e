// Sharing: links into the application, the card of Feishu, the share sheet of the shells, the clipboard.
import { ShareTransfer } from './paths'
import { t } from '@/i18n'
import { showLoading, toast } from './feedback'
import { callShell, isFeishu, loadScript, withinTime } from './host'
import { httpGet, httpPost } from './http'
import type { FeishuCardType } from './kinds'
import { showFailure } from './results'
import { readUserInfo } from './session'
import { SHARE_REWRITE_TENANT_IDS, settings } from './settings'
import { storage } from './storage'
import { buildQueryString, timestampId } from './utils'
import type { XapiActor, XapiStatement } from './xapi'

/** What the share sheet of a native shell takes. */
export interface SharePayload {
  title: string
  desc: string
  link: string
  imgUrl: string
  miniImageUrl?: string
  /** 1 post, 2 topic, 3 feedback request */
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

/** Lets the user send a card about something into Feishu chats. */
export async function shareCardToFeishu(
  card: { type: FeishuCardType } & Record<string, unknown>,
): Promise<void> {
  const closeLoading = showLoading('加载中...')
  try {
    const { content } = await httpPost<{ content: unknown }>(
      `/v2/user/learning/shareCardData?type=${card.type}`,
      card,
    )
    if (!window.tt) throw new Error('No Feishu client')
    window.tt.sendMessageCard({
      shouldChooseChat: true,
      chooseChatParams: { allowCreateGroup: true, multiSelect: true },
      cardContent: { msg_type: 'interactive', update_multi: true, card: content },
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
  return settings.H5_BASE_URL + ShareTransfer + query
}

/** Some tenants share a link that the service builds; everybody else the given one. */
export async function linkForTenant(link: string): Promise<string> {
  if (!hasOwnShareLinks()) return link
  return httpGet<string>('/v2/operation/campus/share', { shareLink: encodeURIComponent(link) }).catch(
    () => link,
  )
}

export const hasOwnShareLinks = () => SHARE_REWRITE_TENANT_IDS.includes(readUserInfo().enterpriseId ?? '')

/** Copies a text and says so; an empty one does nothing. True when it is on the clipboard. */
export async function copyText(
  text: string | undefined,
  message = t('app.the_link_is_copied'),
): Promise<boolean> {
  if (!text) return false
  const isCopied = await writeClipboard(text)
  if (isCopied) toast(message)
  return isCopied
}

async function writeClipboard(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    // Older web views and pages without a secure origin only know the selection's way.
    const field = document.createElement('textarea')
    field.value = text
    field.style.cssText = 'position:fixed;opacity:0'
    document.body.append(field)
    field.select()
    const isCopied = document.execCommand('copy')
    field.remove()
    return isCopied
  }
}

/** Opens the share sheet of the native shell; false where there is none. */
export function shareThroughShell(payload: SharePayload): boolean {
  return callShell('share', payload)
}
