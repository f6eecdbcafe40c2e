/*
 * Plays page loads with different storage, cookies and addresses to settle which session counts: a
 * cookie goes before the address, a sign-in before both, and a session once taken over doesn't
 * come back after it was cleared.
 */
import { beforeEach, expect, test, vi } from 'vitest'

const record = (name: string) => encodeURIComponent(JSON.stringify({ realname: name, lrsEnterpriseId: name }))

/** The session module as a fresh page has it. */
async function startPage(address: string) {
  // Drops the module's own variables, such as `hasLooked`, while storage and cookies stay: that is
  // what a reload does.
  vi.resetModules()
  history.replaceState(null, '', address)
  return import('./session')
}

beforeEach(() => {
  localStorage.clear()
  document.cookie = 'token=; max-age=0'
  document.cookie = 'userInfo=; max-age=0'
})

// The columns are the title, the address, the cookie's token, and the token and user fields
// expected.
test.each([
  ['nothing', '/', '', undefined, {}],
  ['the address', `/?token=q&userInfo=${record('query')}#/today`, '', 'q', { realname: 'query' }],
  ['a cookie before the address', `/?token=q&userInfo=${record('query')}`, 'c', 'c', { realname: 'cookie' }],
  ['an unreadable record', '/?token=q&userInfo=%E0%A4%A', '', 'q', {}],
  ['the fragment, which is no place for it', '/#/today?token=q', '', undefined, {}],
  ['a token of another system', '/sso?token=foreign', '', undefined, {}],
])('a session from %s', async (_, address, cookie, token, user) => {
  if (cookie) {
    document.cookie = `token=${cookie}`
    document.cookie = `userInfo=${record('cookie')}`
  }
  const session = await startPage(address)
  expect(session.currentToken()).toBe(token)
  expect(session.readUserInfo()).toMatchObject(user)
})

test('a session from outside is taken over once', async () => {
  const address = `/?token=q&userInfo=${record('query')}`
  const session = await startPage(address)
  expect(session.readUserInfo().realname).toBe('query')
  session.currentToken()
  // The address still carries `q` here, yet the next look must not sign the user in again.
  session.clearSession([], { chat: false })
  expect([session.currentToken(), session.readUserInfo()]).toEqual([undefined, {}])

  session.saveLoginInfo({ token: 'mine', realname: 'me' })
  expect((await startPage(address)).currentToken()).toBe('mine')
  // A new token without a record replaces just the token, so `me` stays.
  const next = await startPage('/?token=q2')
  expect([next.currentToken(), next.readUserInfo().realname]).toEqual(['q2', 'me'])

  // Nobody asked for the session before the user signed in.
  document.cookie = 'token=stale'
  const landing = await startPage('/workWechat?code=1')
  // Signing in has to use up the cookie first, or the next `currentToken` would put `stale` over
  // `fresh`.
  landing.saveLoginInfo({ token: 'fresh' })
  expect(landing.currentToken()).toBe('fresh')
})
