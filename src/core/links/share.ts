// Sharing, the way of each host: the share sheet of the native shells, a card in Feishu, else a copied link.
// A screen tells `share` what is its own: its address, its words and pictures, its card.
import * as paths from '@/core/navigation/paths'
import { onThisScreen } from '@/core/navigation/presence'
import { showLoading, toast } from '@/core/page/feedback'
import { httpGet, httpPost } from '@/core/service/http'
import type { FeishuCardType, ToolbarCode } from '@/core/service/kinds'
import { keepQuiet, showFailure } from '@/core/service/results'
import {
  forwarded,
  getXapiActor,
  pageObject,
  TYPES,
  type XapiActor,
  type XapiStatement,
} from '@/core/service/xapi'
import { readUserInfo } from '@/core/session/session'
import { buildQueryString, type QueryValue } from '@/core/texts/query'
import { t } from '@/i18n'
import { callShell, isFeishu, sharesInFeishu, loadScript, withinTime } from '@/platform/host'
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
  /** What the shell reports of it */
  xapi?: Partial<XapiActor & XapiStatement>
  lesson?: unknown
}

/** What the shells show of a screen. The service may lack any of it. */
type Card = { [Key in keyof Omit<SharePayload, 'link'>]?: SharePayload[Key] | null }

/** A share that the service counts. */
interface Counted {
  toolbarCode: ToolbarCode
  /** Names what is shared. */
  id: string
  /** Stands in the link too: the service learns whose link was opened. One for each visit of a screen. */
  clickId: string
}

/** What a screen shares. */
export interface Shared {
  /** The screen that the link opens. */
  path: string
  query: Record<string, QueryValue>
  /** The query of the copied link, where it differs. */
  copiedQuery?: Record<string, QueryValue>
  /** Its link leads through the landing page, which tells the service who comes. */
  counted?: Counted
  /** For the native shells. Without it they copy the link, as browsers do. */
  card?: Card
  /** What it is in the learning records; by default a category. */
  objectType?: string
  feishuCard?: FeishuCard
  /** Makes the text that is copied. By default some tenants get a link that the service builds. */
  toCopy?: (link: string) => string | Promise<string>
  /** The host that takes the card and copies the link as well. */
  alsoCopiedIn?: 'feishu' | 'shell'
}

/** Shares the way of the host, and in browsers by a copied link. Tells which way it was, if any worked. */
export async function share(shared: Shared): Promise<'feishu' | 'shell' | 'copy' | undefined> {
  const { query, copiedQuery = query, counted, toCopy = linkForTenant, alsoCopiedIn } = shared
  if (counted) recordShare(counted)
  const way = shareInHost(shared)
  if (way && way !== alsoCopiedIn) return way
  const isCopied = await copyText(toCopy(linkTo(shared, copiedQuery)))
  // Where the shell's sheet is open, it has worked.
  if (!isCopied && way !== 'shell') toast(t('app.failed_6'))
  return way ?? (isCopied ? 'copy' : undefined)
}

/** Shares in Feishu or through the native shell. Nothing where there is neither: the screen has a way of its own. */
export function shareInHost(shared: Shared): 'feishu' | 'shell' | undefined {
  const { feishuCard, card } = shared
  if (feishuCard && sharesInFeishu()) {
    void shareCardToFeishu(feishuCard)
    return 'feishu'
  }
  return card && callShell('share', payloadOf(shared, card)) ? 'shell' : undefined
}

function payloadOf({ objectType = TYPES.category, ...shared }: Shared, card: Card) {
  const link = linkTo(shared, shared.query)
  const [title, desc, imgUrl] = [card.title ?? '', card.desc ?? '', card.imgUrl ?? '']
  const xapi = { ...getXapiActor(), ...forwarded(link, objectType, title, desc) }
  return { xapi, ...card, title, desc, imgUrl, link }
}

function linkTo({ path, counted }: Shared, query: Shared['query']): string {
  if (!counted) return pageObject(path, query)
  return pageObject(paths.ShareTransfer, {
    redirect: encodeURIComponent(path + buildQueryString(query)),
    enterpriseUserId: readUserInfo().enterpriseUserId,
    shareClickId: counted.clickId,
  })
}

/** Hands a picture to the share sheet of the native shell. False where there is none: the page shows it. */
export function sharePicture(
  imgUrl: string,
  statement: XapiStatement,
  more?: Partial<SharePayload>,
): boolean {
  const xapi = { ...getXapiActor(), ...statement }
  const payload: SharePayload = { title: '', desc: '', link: '', imgUrl, xapi, ...more }
  return callShell('share', payload)
}

/** Reports that the user shared something. `share` does it by itself; who has to pay first reports after that. */
export function recordShare({ toolbarCode, id, clickId }: Counted): void {
  const click = { toolbarCode, oneExtId: id, shareClickId: clickId }
  httpPost('/v2/shareFoothold/clickRecord', click).catch(keepQuiet)
}

/** Copies a link, or the one that some tenants share in its place. */
export async function copyLink(link: string): Promise<void> {
  if (!(await copyText(linkForTenant(link)))) toast(t('app.failed_6'))
}

/** A link that leads through a client firm's portal, which signs its people in. */
function portalLink(link: string): string {
  const portal = settings.CLIENT_PORTAL_BASE_URL
  return portal ? `${portal}/vexaSso?redirectUrl=${encodeURIComponent(link)}` : link
}

/** One client firm's people open links of ours through their own portal. */
export const throughPortal = (link: string) =>
  readUserInfo().enterpriseId === settings.LORVEX_ENTERPRISE_ID ? portalLink(link) : link

/** Do the viewer's people share links that the service builds? */
export const hasOwnShareLinks = () => SHARE_REWRITE_TENANT_IDS.includes(readUserInfo().enterpriseId ?? '')

/** The link that the service builds for some tenants, or `standIn` when it doesn't; everybody else's stays. */
async function linkForTenant(link: string, standIn = link): Promise<string> {
  if (!hasOwnShareLinks()) return link
  const built = httpGet<string>('/v2/operation/campus/share', { shareLink: encodeURIComponent(link) })
  return (await built.catch(keepQuiet)) || standIn
}

/** The same for links that tenants open through the portal as long as the service builds none. */
export const linkOrPortal = (link: string) => linkForTenant(link, portalLink(link))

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
  const isHere = onThisScreen()
  const closeLoading = showLoading('加载中...')
  const tellFailure = (error?: unknown) => {
    closeLoading()
    showFailure(error, '分享失败')
  }
  try {
    const reply = await httpPost<{ content: unknown }>(
      `/v2/user/learning/shareCardData?type=${card.type}`,
      card,
    )
    if (!isHere()) return
    if (!window.tt) return tellFailure()
    window.tt.sendMessageCard({
      shouldChooseChat: true,
      chooseChatParams: { allowCreateGroup: true, multiSelect: true },
      cardContent: { msg_type: 'interactive', update_multi: true, card: reply?.content },
      withAdditionalMessage: true,
      success: closeLoading,
      fail: closeLoading,
    })
  } catch (error) {
    tellFailure(error)
  }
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
