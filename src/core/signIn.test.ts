import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { routes } from '@/app/routes'
import { httpPost } from './http'
import { saveLoginInfo } from './session'
import { completeSignIn, signOut } from './signIn'
import { storage } from './storage'

vi.mock('./http', () => ({ httpPost: vi.fn() }))

const user = { token: 'token-1', lrsEnterpriseId: 'records-1', userId: 'u1' }
const replace = vi.fn()
const shellCalls: [string, string | undefined][] = []

beforeEach(() => {
  setActivePinia(createPinia())
  const router = createRouter({ history: createMemoryHistory(), routes })
  window.vm = { $router: Object.assign(router, { replace }) }
  storage.clear()
  replace.mockClear()
  shellCalls.length = 0
})
afterEach(() => {
  delete window.qvx2cHarmony
})

test('signing out forgets the session only, and only when the service agrees', async () => {
  saveLoginInfo(user)
  for (const key of ['lang', 'client', 'munityId', 'lastNoticeVisit']) storage.set(key, 1)

  vi.mocked(httpPost).mockRejectedValueOnce({ code: 500 })
  await expect(signOut()).rejects.toMatchObject({ code: 500 })
  expect(storage.get('token')).toBe('token-1')

  vi.mocked(httpPost).mockResolvedValueOnce(undefined)
  await signOut()
  expect(Object.keys(localStorage).sort()).toEqual(['client', 'lang'])
  expect(replace).toHaveBeenCalledWith('/login')
})

test("Harmony's shell goes on by itself after a binding", async () => {
  window.qvx2cHarmony = { setUserInfo: (text) => shellCalls.push(['setUserInfo', text]) }
  await completeSignIn(user, { store: true, shell: true, endsOnHarmony: true, statement: 'registered' })
  expect(shellCalls).toEqual([['setUserInfo', JSON.stringify(user)]])
  expect(replace).not.toHaveBeenCalled()
})

test('a reply without a session stores nothing', async () => {
  for (const record of [undefined, {}, { userId: 'u1' }])
    await expect(completeSignIn(record)).rejects.toThrow()
  expect(localStorage).toHaveLength(0)
})
