/*
 * Runs `share` and the link helpers against a faked host: stubs take the place of the clipboard,
 * the user agent, the shell's bridge and the HTTP calls. Each test sets up a host or a tenant,
 * shares, and then reads what reached the clipboard, the shell or the service. Stored user data
 * and stubs are global, so they are cleared after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { FeishuCardType, ToolbarCode } from '@/core/service/kinds'
import { settings, SHARE_REWRITE_TENANT_IDS } from '@/platform/settings'
import { storage } from '@/platform/storage'
import { linkOrPortal, share, throughPortal, type Shared } from './share'

/**
 * `vi.mock` is lifted above the imports, so what its factory returns has to be hoisted too.
 */
const feedback = vi.hoisted(() => ({ toast: vi.fn(), showLoading: () => () => {} }))
vi.mock('@/core/page/feedback', () => feedback)
const http = vi.hoisted(() => ({ httpGet: vi.fn(), httpPost: vi.fn() }))
vi.mock('@/core/service/http', () => http)

let clipboard = ''
const shared = vi.fn()

beforeEach(() => {
  clipboard = ''
  // Keeps the promised parts, so that the fake `write` can wait for the text as a clipboard would.
  vi.stubGlobal(
    'ClipboardItem',
    class {
      constructor(readonly parts: Record<string, Promise<Blob>>) {}
    },
  )
  const write = async ([item]: { parts: Record<string, Promise<Blob>> }[]) => {
    clipboard = await (await item!.parts['text/plain']!).text()
  }
  // Plain strings arrive here, promised texts in `write`; both end in the same variable.
  const writeText = async (text: string) => void (clipboard = text)
  vi.stubGlobal('navigator', { userAgent: '', clipboard: { write, writeText } })
  // `recordShare` chains `catch` to the result, so the mock has to return a promise.
  http.httpPost.mockResolvedValue({ content: {} })
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.clearAllMocks()
  vi.spyOn(navigator, 'userAgent', 'get').mockRestore()
  localStorage.clear()
  delete window.qvx2cNative
})

const SHELL = () => (window.qvx2cNative = { share: shared, setUserInfo() {} })
/**
 * The two queries differ, so a test can tell the link in the card from the copied one.
 */
const topic: Shared = {
  path: '/topic',
  query: { id: 'topic-1' },
  copiedQuery: { id: 'topic-1', origin: 'share' },
  card: { title: 'Topic', imgUrl: 'picture' },
  feishuCard: { type: FeishuCardType.Topic, id: 'topic-1' },
}
const page = `${location.origin}/topic?id=topic-1`
const copiedLink = `${page}&origin=share`

// Feishu's card is tried before the shell. Where `alsoCopiedIn` equals the way taken, `share` goes
// on to copy but still returns that way.
test.each<{ host: string; inFeishu?: true; inShell?: true; way: string; copied?: string } & Partial<Shared>>([
  { host: 'Feishu', inFeishu: true, way: 'feishu' },
  { host: 'a shell', inShell: true, way: 'shell' },
  { host: 'Feishu in a shell', inFeishu: true, inShell: true, way: 'feishu' },
  { host: 'a shell that copies too', inShell: true, alsoCopiedIn: 'shell', way: 'shell', copied: copiedLink },
  {
    host: 'a shell, without a card for it,',
    inShell: true,
    card: undefined,
    way: 'copy',
    copied: copiedLink,
  },
  { host: 'a browser', way: 'copy', copied: copiedLink },
  {
    host: 'a browser, with an invitation,',
    copiedQuery: undefined,
    toCopy: (link) => `Join us: ${link}`,
    way: 'copy',
    copied: `Join us: ${page}`,
  },
])('$host shares', async ({ host, inFeishu, inShell, way, copied = '', ...options }) => {
  // Feishu's site leaves its name in any browser.
  storage.set('client', 'FEISHUH5')
  if (inFeishu) vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Lark/7.1')
  if (inShell) SHELL()
  // An explicit `undefined` in the options overrides the topic's value: without `card` the shell
  // is passed over, and without `copiedQuery` the plain query is used.
  expect(await share({ ...topic, ...options }), host).toBe(way)
  expect(clipboard).toBe(copied)
  expect(shared).toHaveBeenCalledTimes(way === 'shell' ? 1 : 0)
})

test('shells get what is shared, with the record of it', async () => {
  SHELL()
  await share(topic)
  // The shell gets its payload as JSON text. The missing description becomes an empty string, and
  // the link comes from `query`, without `origin`.
  expect(JSON.parse(shared.mock.lastCall![0])).toMatchObject({
    ...{ title: 'Topic', desc: '', link: page, imgUrl: 'picture' },
    xapi: { verb: expect.stringMatching(/forwarded$/), object: page, objectNameCN: 'Topic' },
  })
})

test('the link of a counted share leads through the landing page', async () => {
  storage.set('userInfo', { enterpriseUserId: 'me' })
  await share({ ...topic, counted: { toolbarCode: ToolbarCode.Topic, id: 'topic-1', clickId: 'click-1' } })
  // Encoded, the inner `?` and `&` stay part of `redirect` and don't split the landing page's own
  // query.
  const redirect = encodeURIComponent('/topic?id=topic-1&origin=share')
  expect(clipboard).toBe(
    `${location.origin}/shareTransfer?redirect=${redirect}&enterpriseUserId=me&shareClickId=click-1`,
  )
  expect(http.httpPost.mock.calls).toEqual([
    [expect.any(String), { toolbarCode: ToolbarCode.Topic, oneExtId: 'topic-1', shareClickId: 'click-1' }],
  ])
})

// A failed request ends in the ordinary link, so the user still has something to copy.
test.each([
  { reply: async () => 'short', copied: 'short' },
  { reply: () => Promise.reject(new Error('No answer')), copied: copiedLink },
])('a tenant with links of its own copies $copied', async ({ reply, copied }) => {
  storage.set('userInfo', { enterpriseId: SHARE_REWRITE_TENANT_IDS[0] })
  http.httpGet.mockImplementation(reply)
  await share(topic)
  expect(clipboard).toBe(copied)
})

test('"copied" is said only of what is on the clipboard', async () => {
  // Without `navigator.clipboard` the write throws, which leads to the textarea and `execCommand`;
  // that refuses as well, so only the failure is told.
  vi.stubGlobal('navigator', { userAgent: '' })
  document.execCommand = () => false
  expect(await share(topic)).toBeUndefined()
  expect(feedback.toast.mock.calls).toEqual([['Failed']])
})

test('one firm opens links through its portal; others only until the service builds them', async () => {
  http.httpGet.mockRejectedValue(new Error('No answer'))
  const throughBoth = async (enterpriseId: string) => {
    storage.set('userInfo', { enterpriseId })
    return [throughPortal(page), await linkOrPortal(page)]
  }
  const { LORVEX_ENTERPRISE_ID, DEMORA_ENTERPRISE_ID } = settings
  // No portal address is set yet, so `portalLink` gives the link back unchanged; this has to be
  // checked before the next line sets one.
  expect(await throughBoth(LORVEX_ENTERPRISE_ID)).toEqual([page, page])
  Object.assign(settings, { CLIENT_PORTAL_BASE_URL: 'https://portal.example.com' })
  const led = `https://portal.example.com/vexaSso?redirectUrl=${encodeURIComponent(page)}`
  expect(await throughBoth(LORVEX_ENTERPRISE_ID)).toEqual([led, led])
  // `throughPortal` knows one firm only, so this tenant gets the portal just from `linkOrPortal`.
  expect(await throughBoth(DEMORA_ENTERPRISE_ID)).toEqual([page, led])
  expect(await throughBoth('another')).toEqual([page, page])
})
