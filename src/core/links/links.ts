// Addresses that come from data, from files and from the query of a landing page: they open a screen, the
// native shell or a window, and only when they are web addresses.
import type { RouteLocationRaw } from 'vue-router'
import { isOwnAddress, isWebAddress, originOf } from '@/core/navigation/addresses'
import * as paths from '@/core/navigation/paths'
import { appRouter, isSignInScreen, pageAddress } from '@/core/navigation/router'
import { toast } from '@/core/page/feedback'
import { sendStatement, TYPES, VERBS, type XapiActor, type XapiStatement } from '@/core/service/xapi'
import { plainFileName } from '@/core/texts/fileName'
import { decodeSafely, parseQueryString } from '@/core/texts/query'
import { t } from '@/i18n'
import { callShell } from '@/platform/host'
import { settings } from '@/platform/settings'

/** Names that begin with "_" mean windows that are there, this one among them. */
function openWindow(address: string, windowName = ''): void {
  window.open(address, windowName.replace(/^_+/, '') || '_blank', 'noopener')
}

/** An address names a screen by its last segment; the query is taken as it stands. */
function namedScreen(address: string) {
  const [name = '', query = ''] = address.slice(address.lastIndexOf('/') + 1).split('?')
  return { name, query: parseQueryString(`?${query}`) }
}

interface LinkOptions {
  /** The daily tip that the link belongs to; its lesson is told which tip it was opened from. */
  tip?: { tipsId?: string }
  windowName?: string
  /** Opens outside addresses in a window inside the native shells too. */
  staysOutOfShell?: boolean
  /** The click isn't reported. */
  isSilent?: boolean
}

function reportLink(address: string, tip: LinkOptions['tip']): void {
  const names = { objectNameCN: '', objectDescriptionsCN: '' }
  if (!tip) sendStatement({ verb: VERBS.click, object: address, objectType: TYPES.extend, ...names })
  else if (tip.tipsId) {
    const object = `${TYPES.tips}?id=${tip.tipsId}`
    sendStatement({ verb: VERBS.click, object, objectType: TYPES.tips, ...names, response: address })
  }
}

/** The screen that an address of ours names; some go by their path. */
function screenOf(address: string, tip: LinkOptions['tip']): RouteLocationRaw | undefined {
  const router = appRouter()
  const { name, query } = namedScreen(address)
  if (tip && name === 'lesson') {
    const { code, versionId, lFId, lsId } = query
    return { path: paths.Lesson, query: { code, versionId, lFId, lsId, tipsId: tip.tipsId } }
  }
  if (router.hasRoute(name)) return { name, query }
  return router.resolve(`/${name}`).name === '404' ? undefined : { path: `/${name}`, query }
}

/** Opens a link that the service gave: a screen of the application in its place, everything else outside. */
export function openInAppLink(
  address = '',
  { tip, windowName, staysOutOfShell, isSilent }: LinkOptions = {},
): void {
  if (!isSilent) reportLink(address, tip)
  if (!isWebAddress(address)) return

  const isOurs = [settings.H5_BASE_URL, settings.WEB_BASE_URL].some((base) => address.includes(base))
  // Our sites have pages that are no screens, too.
  const screen = isOurs ? screenOf(address, tip) : undefined
  if (screen) void appRouter().push(screen)
  else if (staysOutOfShell || !callShell('sendLinkToNative', { link: address }))
    openWindow(address, windowName)
}

interface FileToOpen {
  title: string
  link: string | undefined
  windowName?: string
  /** What the page reports about the download; `downloadStatement` makes it. */
  statement?: XapiStatement
  /** What the native shell reports about it. */
  xapi?: XapiActor & XapiStatement
  /** Said when the file has no web address. */
  missingText?: string
}

/** The report of a download; by default its object is the page itself. */
export function downloadStatement(
  objectType: string,
  object = settings.H5_BASE_URL + pageAddress(),
): XapiStatement {
  return { verb: VERBS.download, object, objectType, objectNameCN: '', objectDescriptionsCN: '' }
}

/** Hands a file to the native shell, else opens it in a window. */
export function openFile({
  title,
  link,
  windowName = title,
  statement,
  xapi,
  missingText = t('app.cantpreviewfile'),
}: FileToOpen): void {
  if (!link || !isWebAddress(link)) return toast(missingText)
  if (statement) sendStatement(statement)
  if (!callShell('downloadFile', { title: plainFileName(title), link, xapi })) openWindow(link, windowName)
}

/** Does a user who has just signed in find a screen there? */
function isReturnable(screen: RouteLocationRaw): boolean {
  const route = appRouter().resolve(screen)
  return route.name !== '404' && !isSignInScreen(route)
}

/** Does an address lead back to the sign-in of this application? */
function leadsToSignIn(address: string): boolean {
  const { origin, pathname, hash } = new URL(address, location.href)
  if (![location.origin, originOf(settings.H5_BASE_URL)].includes(origin)) return false
  return isSignInScreen(appRouter().resolve(hash.startsWith('#/') ? hash.slice(1) : pathname))
}

/** After a sign-in: loads an encoded address if it is one of ours, else opens Today. */
export async function leaveTo(address: string | undefined): Promise<void> {
  // The router has decoded some already; once more would spoil an address within the address.
  const url = address && isWebAddress(address) ? address : decodeSafely(address)
  if (url && isOwnAddress(url) && !leadsToSignIn(url)) location.replace(url)
  else await appRouter().replace(paths.Today)
}

/** How an address says which screen it means. */
const RETURN_RULES = {
  /** It is a path of the application with its query. */
  path: (address: string) => (address.startsWith('/') ? address : undefined),
  /** Its last segment is the name of a route. */
  name(address: string) {
    const screen = namedScreen(address)
    return appRouter().hasRoute(screen.name) ? screen : undefined
  },
  /** The first segment after its host is a path. */
  segment(address: string) {
    const [place = '', query = ''] = address.split('?')
    const [, segment = ''] = place.replace(/^https?:\/\//, '').split('/')
    return { path: `/${segment}`, query: parseQueryString(`?${query}`) }
  },
}

/**
 * After a sign-in: opens the screen that an encoded address means, or Today when there is none to return to.
 * A path of ours is taken as it stands, others by the rule.
 */
export async function returnTo(
  address: string | undefined,
  rule: keyof typeof RETURN_RULES = 'path',
): Promise<void> {
  const router = appRouter()
  const decoded = decodeSafely(address)
  const target = [RETURN_RULES.path, RETURN_RULES[rule]]
    .map((read): RouteLocationRaw | undefined => (decoded ? read(decoded) : undefined))
    .find((screen) => screen && isReturnable(screen))
  // The address of a segment is a step of its own in the history.
  if (target && rule === 'segment') await router.push(target)
  else await router.replace(target ?? paths.Today)
}
