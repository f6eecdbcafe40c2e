/*
 * Runs the client against a mocked `request` that records the options in `sent` and replies with
 * whatever `answer` returns. A test calls `startPage`, which sets address and storage and loads
 * the client anew, then shapes `answer` or the shell and makes its calls. The outcome is read from
 * `sent`, from the mocks `toast`, `replace` and `back`, and from `shellCalls`. `beforeEach`
 * empties these, takes the shells off `window` and puts the route on `/lesson`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { RequestOptions } from './request'

/** What the service was sent, and what it answers. */
const sent: RequestOptions[] = []
let answer: () => unknown
vi.mock('./request', async (load) => ({
  ...(await load<object>()),
  RequestError: Error,
  async request(options: RequestOptions) {
    sent.push(options)
    const reply = await answer()
    // Checked only after the answer is in, so that a call that was replaced or lost its session
    // meanwhile rejects with the reason of its signal. Calls that go out bare carry no signal.
    options.signal?.throwIfAborted()
    return reply
  },
}))

const toast = vi.fn()
vi.mock('@/core/page/feedback', () => ({ toast }))

const replace = vi.fn()
const back = vi.fn()
const route = { path: '', query: {}, matched: [] }
const shellCalls: string[] = []
/**
 * Has a method for whatever name is asked of it and notes that name, so `shellCalls` keeps the
 * calls in order.
 */
const shell = new Proxy({}, { get: (_, method: string) => () => shellCalls.push(method) })

/** The client as a fresh page has it. */
async function startPage({
  address = '/#/today',
  ...stored
}: { address?: string } & Record<string, unknown> = {}) {
  // The client keeps `loginRedirecting`, `shellIsAsking` and the pending calls in module
  // variables; without the reset they would carry over from one test to the next.
  vi.resetModules()
  history.replaceState(null, '', address)
  localStorage.clear()
  for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, JSON.stringify(value))
  const { createPinia, setActivePinia } = await import('pinia')
  setActivePinia(createPinia())
  return import('./http')
}

beforeEach(() => {
  vi.clearAllMocks()
  route.path = '/lesson'
  sent.length = shellCalls.length = 0
  delete window.qvx2cNative
  delete window.qvx2cHarmony
  answer = () => ({ code: 200, data: 'fine' })
  window.vm = { $router: { replace, back, currentRoute: { value: route } } as never }
})

test.each([
  [{ code: '10001', data: 5 }, 5, undefined],
  [{ code: 10002, message: 'no' }, { code: 10002, message: 'no' }, undefined],
  [{ code: 503 }, { code: 503 }, '抱歉，检测到网络异常，请再次尝试，谢谢！'],
  ['<html>', '<html>', undefined],
])('the reply %j', async (reply, result, message) => {
  const { httpGet } = await startPage({ token: 't' })
  answer = () => reply
  expect(await httpGet('/v2/x').catch((error: unknown) => error)).toEqual(result)
  // Whoever has asked may keep a failure quiet.
  await new Promise((resolve) => setTimeout(resolve))
  expect(toast.mock.calls).toEqual(message ? [[message]] : [])
})

test('a call carries the session and the host, and no empty parameters', async () => {
  const { httpPost } = await startPage({ address: '/?client=WWTH5#/today', token: 't', lang: 1 })
  await httpPost('/v2/x', { page: 1, type: 0, q: ' hi ' }, { headers: { token: 'own', extra: 'e' } })
  // `appHeaders` spreads the caller's headers first, so the session's token wins over `own` while
  // `extra` gets through.
  expect(sent[0]!.headers).toMatchObject({
    token: 't',
    lang: '1',
    client: 'WWTH5',
    version: '3.08.0',
    extra: 'e',
  })
  expect(sent[0]!.data).toEqual({ page: 1, q: 'hi' })
})

test('a sign-in goes out as a form', async () => {
  const { httpPost } = await startPage()
  await httpPost('/v2/loginBandPhone', { phone: '1', code: undefined, name: '林 一' })
  expect(sent[0]!.data).toBe('phone=1&name=%E6%9E%97+%E4%B8%80')
})

test('of two equal calls the second counts', async () => {
  const { httpGet } = await startPage({ token: 't' })
  // Each call runs up to its request before the next one starts. The second finds the first
  // pending with the same path and, like it, no parameters, and aborts it with 'cancel'; the third
  // differs in its data and aborts nothing.
  const [first, , other] = [httpGet('/v2/x'), httpGet('/v2/x'), httpGet('/v2/x', { page: 1 })]
  await expect(first).rejects.toBe('cancel')
  expect(await other).toBe('fine')
})

test('without a session public paths are called, others lead to the sign-in once', async () => {
  const { httpGet } = await startPage({ address: '/#/lesson?code=A' })
  expect(await httpGet('/v2/c/system/getMenuList?x=1')).toBe('fine')
  await expect(httpGet('/v2/a')).rejects.toMatchObject({ message: 'No token, request canceled' })
  await expect(httpGet('/v2/b')).rejects.toThrow()
  expect(sent).toHaveLength(1)
  expect(replace).toHaveBeenCalledExactlyOnceWith({
    path: '/login',
    query: { redirect: '%2Flesson%3Fcode%3DA' },
  })
})

test('a guest who turned back from the sign-in is asked again', async () => {
  const { allowSignIn, httpGet } = await startPage()
  await expect(httpGet('/v2/a')).rejects.toThrow()
  allowSignIn()
  await expect(httpGet('/v2/a')).rejects.toThrow()
  expect(replace).toHaveBeenCalledTimes(2)
})

test('a call ends with its session', async () => {
  const { httpGet } = await startPage({ token: 'old' })
  // Imported after `startPage`, so that it is the same fresh module that the client uses.
  const { clearSession } = await import('@/core/session/session')
  answer = () => {
    clearSession([], { chat: false })
    return { code: 200, data: 'of the former user' }
  }
  await expect(httpGet('/v2/a')).rejects.toEqual({ code: 401 })
})

test('without a session the shell shows its sign-in once, and the calls go out bare', async () => {
  const { httpGet } = await startPage({ lang: 2 })
  window.qvx2cNative = shell
  await Promise.all([httpGet('/v2/a'), httpGet('/v2/b')])
  expect([shellCalls, back.mock.calls.length]).toEqual([['gotoLogin'], 1])
  // These calls go straight to `request`, past `appHeaders`.
  expect(sent[0]!.headers?.version).toBeUndefined()
})

test('who has signed out in the shell stays on Today, and hears of no expired session', async () => {
  const { httpGet } = await startPage()
  window.qvx2cNative = shell
  route.path = '/today'
  answer = () => ({ code: 401 })
  await expect(httpGet('/v2/a')).rejects.toEqual({ code: 401 })
  // The 401 of a bare call goes to `openEnvelope`, past `endExpiredSession`, hence no toast; on
  // Today `askForSession` doesn't go back.
  expect([shellCalls, back.mock.calls, toast.mock.calls]).toEqual([['gotoLogin'], [], []])
})

test('what one user did on the page is not sent in a session that a cookie brings meanwhile', async () => {
  const { httpGet } = await startPage({ token: 'old', userInfo: { userId: 'u1' } })
  document.cookie = 'token=of somebody else'
  for (const path of ['/v2/a', '/v2/b']) await expect(httpGet(path)).rejects.toThrow('Somebody else')
  expect(sent).toEqual([])
  // `startPage` clears the local storage but no cookies, so this one would last into the tests
  // that follow.
  document.cookie = 'token=; max-age=0'
})

test.each([
  ['FEISHUH5', 'Mozilla/5.0', 'APP'],
  ['FEISHUH5', 'Mozilla/5.0 Lark/7.1', 'FEISHUH5'],
])('an address that names %s as the host, in %s', async (client, userAgent, believed) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(userAgent)
  const { httpGet } = await startPage({ address: `/?client=${client}#/today`, token: 't' })
  await httpGet('/v2/a')
  expect(sent[0]!.headers!.client).toBe(believed)
})

test('an expired session ends once, and only the one that the call was made in', async () => {
  const { httpGet } = await startPage({ token: 'old', menu: [], lang: 2 })
  answer = () => ({ code: 401 })
  // The first refusal removes the stored token, so the second no longer meets the token it was
  // sent with and ends nothing.
  await Promise.allSettled([httpGet('/v2/a'), httpGet('/v2/b')])
  expect(toast).toHaveBeenCalledExactlyOnceWith('登录已过期，请重新登录')
  expect(replace).toHaveBeenCalledOnce()
  expect(Object.keys(localStorage)).toEqual(['lang'])

  localStorage.setItem('token', '"old"')
  // A new sign-in lands while the call is out: the 401 belongs to `old`, the stored token is
  // `new`, and so `isExpired` is false.
  answer = () => {
    localStorage.setItem('token', '"new"')
    return { code: 401 }
  }
  await httpGet('/v2/late').catch(() => undefined)
  expect(localStorage.getItem('token')).toBe('"new"')
})

test('where guests may call, an expired session sends nobody to sign in', async () => {
  const { httpGet } = await startPage({ token: 'old' })
  answer = () => (sent[sent.length - 1]!.headers!.token ? { code: 401 } : { code: 200, data: 'as a guest' })
  // Has to be a public path: the repeat has no token, and for others `call` would ask for a
  // sign-in instead.
  const path = '/v2/user/learning/taskDetailToOther'
  expect(await httpGet(path, {}, { needsNoSession: true })).toBe('as a guest')
  expect([toast, replace].map(({ mock }) => mock.calls)).toEqual([[], []])
})

test('what the app asks by itself ends no session and asks nobody to sign in', async () => {
  const { httpGet } = await startPage({ token: 'old' })
  answer = () => ({ code: 401 })
  await expect(httpGet('/v2/a', {}, { isSilent: true })).rejects.toEqual({ code: 401 })
  expect(localStorage.getItem('token')).toBe('"old"')
  // Now there is no token: `isSilent` is tested before `askForSession`, so the call ends with no
  // sign-in started.
  localStorage.clear()
  await expect(httpGet('/v2/a', {}, { isSilent: true })).rejects.toThrow()
  expect([toast, replace].map(({ mock }) => mock.calls)).toEqual([[], []])
})

test.each([
  ['qvx2cNative', ['setUserInfo', 'gotoLogin']],
  ['qvx2cHarmony', ['setUserInfo']],
] as const)('an expired session in the shell of %s', async (bridge, calls) => {
  const { httpGet } = await startPage({ token: 'old' })
  window[bridge] = shell
  answer = () => ({ code: 401 })
  // What was refused is loaded again.
  for (const path of ['/v2/a', '/v2/b']) await httpGet(path).catch(() => undefined)
  // The first 401 makes `noteShellAsks` hold `shellIsAsking` for a second. The call to `/v2/b` has
  // no token left and goes out bare, and `askForSession` returns early, with no further
  // `gotoLogin` and no step back.
  expect(shellCalls).toEqual(calls)
  expect([replace, back].map(({ mock }) => mock.calls)).toEqual([[], []])
})
