import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { FeishuCardType } from '@/core/service/kinds'
import { settings, SHARE_REWRITE_TENANT_IDS } from '@/platform/settings'
import { storage } from '@/platform/storage'
import { shareByHost, throughPortal } from './share'

const feedback = vi.hoisted(() => ({ toast: vi.fn(), showLoading: () => () => {} }))
vi.mock('@/core/page/feedback', () => feedback)
const http = vi.hoisted(() => ({ httpGet: vi.fn(), httpPost: vi.fn() }))
vi.mock('@/core/service/http', () => http)

let clipboard = ''
const shared = vi.fn()

beforeEach(() => {
  clipboard = ''
  vi.stubGlobal(
    'ClipboardItem',
    class {
      constructor(readonly parts: Record<string, Promise<Blob>>) {}
    },
  )
  const write = async ([item]: { parts: Record<string, Promise<Blob>> }[]) => {
    clipboard = await (await item!.parts['text/plain']!).text()
  }
  const writeText = async (text: string) => void (clipboard = text)
  vi.stubGlobal('navigator', { userAgent: '', clipboard: { write, writeText } })
  http.httpPost.mockResolvedValue({ content: {} })
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.clearAllMocks()
  localStorage.clear()
  delete window.qvx2cNative
})

const share = (options?: Partial<Parameters<typeof shareByHost>[0]>) =>
  shareByHost({
    feishuCard: { type: FeishuCardType.Topic, id: 'topic' },
    payload: { title: 'Topic', desc: '', link: 'plain', imgUrl: '' },
    link: 'page',
    ...options,
  })

test.each([
  { host: 'Feishu', inFeishu: true, way: 'feishu' },
  { host: 'a shell', inShell: true, way: 'shell' },
  { host: 'Feishu in a shell', inFeishu: true, inShell: true, way: 'feishu' },
  {
    host: 'a shell with Feishu, which comes second',
    inFeishu: true,
    inShell: true,
    isShellFirst: true,
    way: 'shell',
  },
  { host: 'a browser', way: 'copy', copied: 'page' },
  { host: 'a browser, with an invitation', text: 'Join us: page', way: 'copy', copied: 'Join us: page' },
])('$host shares', async ({ inFeishu, inShell, way, copied = '', ...options }) => {
  if (inFeishu) storage.set('client', 'FEISHUH5')
  if (inShell) window.qvx2cNative = { share: shared, setUserInfo() {} }
  expect(await share(options)).toBe(way)
  expect(clipboard).toBe(copied)
  expect(shared).toHaveBeenCalledTimes(way === 'shell' ? 1 : 0)
})

test.each([
  { reply: async () => 'short', copied: 'short' },
  { reply: () => Promise.reject(new Error('No answer')), copied: 'page' },
])('a tenant with links of its own copies $copied', async ({ reply, copied }) => {
  storage.set('userInfo', { enterpriseId: SHARE_REWRITE_TENANT_IDS[0] })
  http.httpGet.mockImplementation(reply)
  await share()
  expect(clipboard).toBe(copied)
})

test('"copied" is said only of what is on the clipboard', async () => {
  vi.stubGlobal('navigator', { userAgent: '' })
  document.execCommand = () => false
  expect(await share()).toBeUndefined()
  expect(feedback.toast.mock.calls).toEqual([['Failed']])
})

test('one firm opens links through its portal', () => {
  const link = 'https://app.example.com/lesson?code=1'
  storage.set('userInfo', { enterpriseId: settings.LORVEX_ENTERPRISE_ID })
  expect(throughPortal(link)).toBe(link)
  Object.assign(settings, { CLIENT_PORTAL_BASE_URL: 'https://portal.example.com' })
  expect(throughPortal(link)).toBe(
    'https://portal.example.com/vexaSso?redirectUrl=https%3A%2F%2Fapp.example.com%2Flesson%3Fcode%3D1',
  )
  storage.set('userInfo', { enterpriseId: 'another' })
  expect(throughPortal(link)).toBe(link)
})
