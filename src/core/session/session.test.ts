/*
 * Puts cookies, page addresses and localStorage in front of the session module and checks what
 * comes of them: the stored token, the record, the user store, the session number and the abort
 * signal. Pages are loaded through startPage, which resets the modules but leaves localStorage
 * alone, so several loads within a test act like one browser over time. Storage and cookies are
 * emptied between tests, or the marks of taken tokens would make a reused token such as q count
 * for nothing.
 */
import { beforeEach, expect, test, vi } from 'vitest'
// Prepared before the first test's time runs.
import './session'

const record = (name: string) => encodeURIComponent(JSON.stringify({ realname: name, lrsEnterpriseId: name }))

/** The session module as a fresh page has it. */
async function startPage(address: string) {
  vi.resetModules()
  // The address has to stand before the import: outsideSession compares the path once, while it
  // loads, and marks a foreign token as taken there and then.
  history.replaceState(null, '', address)
  const { createPinia, setActivePinia } = await import('pinia')
  setActivePinia(createPinia())
  const session = await import('./session')
  session.takeOverSession()
  return { ...session, shown: (await import('@/store/user')).useUserStore() }
}

beforeEach(() => {
  localStorage.clear()
  document.cookie = 'token=; max-age=0'
  document.cookie = 'userInfo=; max-age=0'
})

// Where a cookie and an address both bring a session, c and q are both marked as taken but only c
// is kept. A broken percent sequence costs the record, not the token.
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
  expect(session.getStoredToken()).toBe(token)
  expect(session.readUserInfo()).toMatchObject(user)
})

test('each session from outside counts once, ever', async () => {
  const address = `/?token=q&client=H5&userInfo=${record('query')}#/today`
  const session = await startPage(address)
  expect([session.readUserInfo().realname, session.getStoredToken()]).toEqual(['query', 'q'])
  // A copied address hands nothing over.
  expect(location.search + location.hash).toBe('?client=H5#/today')
  // The marks in takenTokens are not among the keys that this removes, so q stays spent after the
  // sign-out.
  session.clearSession([], { chat: false })
  expect([session.getStoredToken(), session.readUserInfo()]).toEqual([undefined, {}])

  // Whose session the next one is, nobody says: what is there of the former user goes.
  session.saveLoginInfo({ token: 'mine', userId: 'me', lrsEnterpriseId: 'mine' })
  localStorage.setItem('menu', '[]')
  const next = await startPage('/?token=q2')
  expect([next.getStoredToken(), next.readUserInfo(), next.shown.loginInfo]).toEqual(['q2', {}, {}])
  // The owner goes from "me undefined" to empty, which removes menu; lrstoken is gone because the
  // empty record has no value for it.
  expect(Object.keys(localStorage).sort()).toEqual(['isUserUnsure', 'takenTokens', 'token', 'userInfo'])
  next.clearSession([], { chat: false })
  for (const earlier of [address, '/?token=q2']) {
    expect((await startPage(earlier)).getStoredToken()).toBeUndefined()
    expect(location.search).not.toContain('token')
  }
  // Marks are stored, not tokens: q gives 7 * 1000003 + 113 = 7000134, which is 461c6 in base 36.
  expect(localStorage.takenTokens).not.toMatch(/"q2?"/)

  // Nobody asked for the session before the user signed in.
  document.cookie = 'token=stale'
  const landing = await startPage('/workWechat?code=1')
  landing.saveLoginInfo({ token: 'fresh' })
  expect(landing.getStoredToken()).toBe('fresh')
})

test('a token of another system stays in the address until it has led to a session, and is none itself', async () => {
  const landing = await startPage('/sso?token=foreign&ts=1#/sso')
  landing.saveLoginInfo({ token: 'mine' })
  expect(location.search).toBe('?token=foreign&ts=1')
  const { dropTicket } = await import('./outsideSession')
  dropTicket()
  expect(location.search).toBe('?ts=1')
  landing.clearSession([], { chat: false })
  // The second address is not on a foreign screen: there only the mark from the earlier landing
  // keeps the token out.
  for (const address of ['/sso?token=foreign#/today', '/?token=foreign#/today'])
    expect((await startPage(address)).getStoredToken()).toBeUndefined()
})

test('the calls of a session end with it, not with a change of its record', async () => {
  const session = await startPage('/')
  const user = { token: 't', userId: 'u1', enterpriseId: 'e1' }
  // Holds on to the present signal, since ending the calls puts a new controller in place and
  // sessionSignal() would then give one that isn't aborted.
  const ended = () => {
    const signal = session.sessionSignal()
    return () => signal.aborted
  }
  session.saveLoginInfo(user)
  let isEnded = ended()
  session.patchUserInfo({ realname: '林一' })
  session.saveLoginInfo({ ...session.readUserInfo(), token: 'renewed' })
  expect([isEnded(), session.shown.loginInfo.realname]).toEqual([false, '林一'])
  localStorage.setItem('releaseDynamic', '"written for the colleagues in e1"')
  session.saveLoginInfo({ ...user, enterpriseId: 'e2' })
  expect([isEnded(), localStorage.getItem('releaseDynamic')]).toEqual([true, null])
  isEnded = ended()
  session.clearSession([], { chat: false })
  expect([isEnded(), session.shown.loginInfo]).toEqual([true, {}])
})

test('a session that gets its name and another token stays the same', async () => {
  const session = await startPage(`/?token=q`)
  localStorage.setItem('menu', '[]')
  const number = session.sessionNumber()
  const signal = session.sessionSignal()
  const user = { token: 'renewed', userId: 'u1', enterpriseId: 'e1' }
  // The session is still unsure and q is the stored token, so this only names it: number, signal
  // and menu stay.
  session.saveLoginInfo(user, 'q')
  expect([session.sessionNumber(), signal.aborted, localStorage.getItem('menu')]).toEqual([
    number,
    false,
    '[]',
  ])
  // Now it is known whose it was.
  session.saveLoginInfo({ ...user, userId: 'u2' }, 'renewed')
  expect([session.sessionNumber(), signal.aborted]).toEqual([number + 1, true])

  // A cookie has put somebody else's session in its place, under the same name.
  document.cookie = 'token=c'
  document.cookie = `userInfo=${encodeURIComponent(JSON.stringify({ ...user, userId: 'u2' }))}`
  expect([session.isOfFormerUser(), session.sessionNumber()]).toEqual([false, number + 1])
  const newSignal = session.sessionSignal()
  // This names an unsure session too, but the owner on record, "u2 e1", is the former user whom
  // isOfFormerUser has noted. So the number rises, while the signal holds, as naming a session
  // never ends its calls.
  session.saveLoginInfo({ ...user, token: 'c' })
  expect([session.sessionNumber(), newSignal.aborted]).toEqual([number + 2, false])
})

test('another user of the browser finds it empty, but for work that is not sent yet', async () => {
  await startPage('/')
  const { clearStorage } = await import('./outsideSession')
  // Only the first key has a writer after the bar, so the second is removed.
  const work = ['writing task 17|u1 e1', 'writing task 17|']
  for (const key of ['token', 'lang', 'releaseDynamic', ...work]) localStorage.setItem(key, '1')
  clearStorage()
  // takenTokens is there although nothing was taken: clearStorage writes the list back even when
  // it is empty.
  expect(Object.keys(localStorage).sort()).toEqual(['releaseDynamic', 'takenTokens', 'writing task 17|u1 e1'])
})
