/*
 * Checks that a session changes hands completely or not at all: sign-out, tenant switch and
 * sign-in run for real against a mocked `httpPost`, and the tests then read what is left in
 * `localStorage`. A refused request must leave the old token in place, so two tests queue a
 * rejection first and the accepted reply after it. Calls to a native shell are gathered in
 * `shellCalls` and navigation in `replace`; both are emptied before each test.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { routes } from '@/app/routes'
import { storage } from '@/platform/storage'
import { httpPost } from './service/http'
import { saveLoginInfo } from './session/session'
import { completeSignIn, signOut, switchTenant } from './signIn'

vi.mock('./service/http', () => ({ httpPost: vi.fn() }))

const user = { token: 'token-1', lrsEnterpriseId: 'records-1', userId: 'u1' }
const replace = vi.fn()
const shellCalls: [string, string | undefined][] = []

beforeEach(() => {
  setActivePinia(createPinia())
  const router = createRouter({ history: createMemoryHistory(), routes })
  // `Object.assign` puts the spy over the router's own `replace`, so a test sees the target
  // without a screen being loaded.
  window.vm = { $router: Object.assign(router, { replace }) }
  storage.clear()
  replace.mockClear()
  shellCalls.length = 0
})
afterEach(() => {
  delete window.qvx2cHarmony
  delete window.qvx2cNative
})

test('signing out forgets the session only, and only when the service agrees', async () => {
  saveLoginInfo(user)
  for (const key of ['lang', 'client', 'munityId', 'lastNoticeVisit']) localStorage.setItem(key, '1')

  // `signOut` awaits the service before it forgets anything, so this rejection ends it with the
  // token still stored.
  vi.mocked(httpPost).mockRejectedValueOnce({ code: 500 })
  await expect(signOut()).rejects.toMatchObject({ code: 500 })
  expect(storage.get('token')).toBe('token-1')

  vi.mocked(httpPost).mockResolvedValueOnce(undefined)
  await signOut()
  expect(Object.keys(localStorage).sort()).toEqual(['client', 'lang'])
  expect(replace).toHaveBeenCalledWith('/login')
})

test.each([
  ['qvx2cNative', ['setUserInfo', 'webReload']],
  ['qvx2cHarmony', ['setUserInfo']],
] as const)('another tenant in the shell of %s', async (bridge, calls) => {
  // The proxy answers to any method name, so a call that nobody expected would also land in the
  // list and fail the comparison.
  window[bridge] = new Proxy(
    {},
    { get: (_, name: string) => (text?: string) => shellCalls.push([name, text]) },
  )
  saveLoginInfo(user)
  for (const key of ['menu', 'munityId', 'lang']) localStorage.setItem(key, '1')
  vi.mocked(httpPost).mockRejectedValueOnce({ code: 10002 })
  await expect(switchTenant('e2')).rejects.toMatchObject({ code: 10002 })
  expect(storage.get('token')).toBe('token-1')

  const record = { ...user, token: 'token-2', lrsEnterpriseId: 'records-2', enterpriseId: 'e2' }
  vi.mocked(httpPost).mockResolvedValueOnce(record)
  await switchTenant('e2')
  expect(httpPost).toHaveBeenLastCalledWith('/v2/user/account/changeEnterprise', { enterpriseId: 'e2' })
  // `menu` and `munityId` belong to the tenant that was left and must go, while `lang` stays.
  expect(Object.keys(localStorage).sort()).toEqual(['lang', 'lrstoken', 'token', 'userInfo'])
  expect([storage.get('token'), storage.get('lrstoken'), storage.get('userInfo')]).toEqual([
    'token-2',
    'records-2',
    record,
  ])
  expect(shellCalls.map(([name]) => name)).toEqual(calls)
})

test("Harmony's shell goes on by itself after a binding", async () => {
  window.qvx2cHarmony = { setUserInfo: (text) => shellCalls.push(['setUserInfo', text]) }
  // `endsOnHarmony` returns right after the shell is told, before the statement, the delay and the
  // navigation.
  await completeSignIn(user, { shell: true, endsOnHarmony: true, statement: 'registered' })
  expect(shellCalls).toEqual([['setUserInfo', JSON.stringify(user)]])
  expect(replace).not.toHaveBeenCalled()
})

test('a reply without a session stores nothing', async () => {
  // Each of the three records lacks a token, which is checked before anything is saved.
  for (const record of [undefined, {}, { userId: 'u1' }])
    await expect(completeSignIn(record)).rejects.toThrow()
  expect(localStorage).toHaveLength(0)
})
