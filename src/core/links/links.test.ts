/*
 * Checks where links, files and return addresses end up. The application's routes run in a router
 * with in-memory history, with empty components and no `beforeEnter` guards. Results are read from
 * the router's address, the spied `window.open` and a fake shell on `window.qvx2cNative`. The
 * tests share all three, so `beforeEach` resets them and returns to `/campus`, which in the first
 * table stands for "nothing moved".
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { routes, signInPaths } from '@/app/routes'
import { setSignInPaths } from '@/core/navigation/router'
import { toast } from '@/core/page/feedback'
import { sendStatement } from '@/core/service/xapi'
import { settings } from '@/platform/settings'
import { leaveTo, openFile, openInAppLink, returnTo } from './links'

vi.mock('@/core/page/feedback', () => ({ toast: vi.fn() }))
// Only the sending is replaced; the verbs and types from which the reports are built stay real.
vi.mock('@/core/service/xapi', async (load) => ({ ...(await load<object>()), sendStatement: vi.fn() }))

const OURS = settings.WEB_BASE_URL
const router = createRouter({
  history: createMemoryHistory(),
  routes: routes.map((route) => ({ ...route, component: {}, beforeEnter: undefined }) as never),
})
setSignInPaths(signInPaths)
const openWindow = vi.spyOn(window, 'open').mockReturnValue(null)
const shellCall = vi.fn()

beforeEach(async () => {
  vi.clearAllMocks()
  window.vm = { $router: router }
  // A shell left from an earlier test would take links before a window is tried.
  delete window.qvx2cNative
  await router.replace('/campus')
})

const shown = () => router.currentRoute.value.fullPath

// A tip's lesson keeps four named parameters and gains `tipsId`, so `from=x` is lost; other
// screens keep their whole query.
test.each([
  [
    'a lesson of a tip',
    `${OURS}/lesson?code=A&versionId=B&from=x`,
    { tip: { tipsId: 't' } },
    '/lesson?code=A&versionId=B&tipsId=t',
  ],
  ['a topic of a tip', `${OURS}/topic?id=7`, { tip: { tipsId: 't' } }, '/topic?id=7'],
  ['a lesson of a camp', `${OURS}/lesson?code=A&from=x`, {}, '/lesson?code=A&from=x'],
  ['no address', undefined, {}, '/campus'],
  ['a script', `javascript:alert('${OURS}')`, {}, '/campus'],
])('a link inside: %s', async (_, address, options, expected) => {
  openInAppLink(address, options)
  // `openInAppLink` doesn't return the promise of its push, so the address is polled.
  await vi.waitFor(() => expect(shown()).toBe(expected))
  expect(openWindow).not.toHaveBeenCalled()
})

test('a link outside goes to the shell, else to a window without an opener', () => {
  openInAppLink('https://a.example.com/x', { tip: {}, windowName: 'A' })
  expect(openWindow).toHaveBeenCalledExactlyOnceWith('https://a.example.com/x', 'A', 'noopener')
  window.qvx2cNative = { sendLinkToNative: shellCall }
  openInAppLink('https://a.example.com/x', { tip: {} })
  expect(shellCall).toHaveBeenCalledExactlyOnceWith('{"link":"https://a.example.com/x"}')
  openInAppLink('https://a.example.com/x', { isSilent: true, staysOutOfShell: true })
  openInAppLink(`${OURS}/no-screen`, { isSilent: true, staysOutOfShell: true })
  // The first call had no shell; the last two stay out of it, one of them with an address of ours
  // that names no screen.
  expect(openWindow).toHaveBeenCalledTimes(3)
  // A tip without `tipsId` reports nothing, and the silent links skip the report.
  expect(sendStatement).not.toHaveBeenCalled()
})

test('no file takes the end of its name for another one', () => {
  window.qvx2cNative = { setUserInfo: vi.fn(), downloadFile: shellCall }
  // U+202E reverses what follows it, so this name would be displayed as `plankpa.pdf`.
  openFile({ title: 'plan\u202Efdp.apk', link: 'https://store/a.apk' })
  expect(JSON.parse(shellCall.mock.calls[0]![0])).toMatchObject({ title: 'planfdp.apk' })
})

test.each([undefined, 'javascript:alert(1)', 'a.pdf'])('a file at %s is missing', (link) => {
  openFile({ title: 'a.pdf', link, missingText: 'missing' })
  expect(toast).toHaveBeenCalledExactlyOnceWith('missing')
  expect(openWindow).not.toHaveBeenCalled()
})

test.each([
  ['a.pdf', 'a.pdf'],
  ['_self', 'self'],
  ['__', '_blank'],
])('the file %s opens in a window of its own', (title, name) => {
  openFile({ title, link: 'https://store/a.pdf' })
  expect(openWindow).toHaveBeenCalledExactlyOnceWith('https://store/a.pdf', name, 'noopener')
})

// A path of ours is tried before the named rule, which is why `/search` passes under `name`.
// `about` is the name of a route whose path is `/setting/about`.
test.each([
  ['path', '/lesson?code=A%26B&x=1', '/lesson?code=A%26B&x=1'],
  ['path', 'https://evil.example.net/', '/today'],
  ['path', '/nowhere', '/today'],
  ['path', '/Login/?clear_flag=1', '/today'],
  ['name', 'https://any.example.com/vennor?type=2', '/today'],
  ['path', undefined, '/today'],
  ['name', 'https://any.example.com/x/about?a=1', '/setting/about?a=1'],
  ['name', 'https://any.example.com/', '/today'],
  ['name', '/search?keyword=A%26B&from=/lesson', '/search?keyword=A%26B&from=/lesson'],
  ['segment', 'https://any.example.com/lesson/x?code=A', '/lesson?code=A'],
] as const)('after a sign-in, by %s: %s', async (rule, address, expected) => {
  await returnTo(address && encodeURIComponent(address), rule)
  expect(shown()).toBe(expected)
})

test('after a sign-in only our own pages load', async () => {
  const load = vi.fn()
  vi.stubGlobal('location', {
    origin: 'https://h5.example.com',
    href: 'https://h5.example.com/x',
    replace: load,
  })
  for (const address of [
    `${OURS}.evil.example.net/`,
    '//evil.example.net',
    'javascript:alert(1)',
    '%',
    'https://h5.example.com/vennor?type=2',
    'https://h5.example.com/#/login?clear_flag=1',
    undefined,
  ]) {
    await leaveTo(address)
    expect(shown()).toBe('/today')
  }
  expect(load).not.toHaveBeenCalled()
  // The inner `%26` must survive: decoding the plain form once more would turn it into a bare `&`.
  const own = `${OURS}/x?redirect=%2Flesson%3Fa%26b`
  for (const address of [encodeURIComponent(own), own]) await leaveTo(address)
  expect(load.mock.calls).toEqual([[own], [own]])
  vi.unstubAllGlobals()
})
