/*
 * Drives the real guards over the app's route table, with screens replaced by empty components,
 * and reads back the address, the title and the statements sent. Each test gets a fresh router
 * that has already made its first navigation, because the guards treat that one differently from
 * later ones.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createMemoryHistory, createRouter, type Router } from 'vue-router'
import { sendStatement } from '@/core/service/xapi'
import { installGuards } from './guards'
import { routes } from './routes'

vi.mock('@/core/service/xapi', async (load) => ({ ...(await load<object>()), sendStatement: vi.fn() }))

let router: Router
const reported = () =>
  vi.mocked(sendStatement).mock.calls.map(([{ object }]) => object!.slice(location.origin.length))

function startRouter(): Router {
  const started = createRouter({
    history: createMemoryHistory(),
    routes: routes.map((route) => ({ ...route, component: {}, beforeEnter: undefined }) as never),
  })
  installGuards(started)
  return started
}

beforeEach(async () => {
  // Storage must be empty before the router starts, since `installGuards` reads the token once for
  // the first navigation.
  vi.clearAllMocks()
  localStorage.clear()
  router = startRouter()
  await router.push('/message')
})

test.each([
  { opened: '/campus?x=1', shown: '/campus?x=1', title: '校园', reports: ['/campus?x=1'] },
  { opened: '/lesson?code=A', shown: '/lesson?code=A', title: '澜屿知行', reports: [] },
  { opened: '/home?x=1', shown: '/today', title: '今日', reports: ['/home?x=1', '/today'] },
  {
    opened: '/insight?x=1',
    shown: '/article?x=1',
    title: '澜屿知行',
    reports: ['/insight?x=1', '/article?x=1'],
  },
  {
    opened: '/lesson?code=A&client=FEISHUH5',
    shown: '/feishu-app?redirect=%252Flesson%253Fcode%253DA%2526client%253DFEISHUH5',
    title: '登录中',
    reports: [],
  },
])('$opened', async ({ opened, shown, title, reports }) => {
  // The screen on which the page started isn't reported, nor when the router comes to it again.
  await router.push({ path: '/message', force: true })
  expect(reported()).toEqual([])
  await router.push(opened)
  expect(router.currentRoute.value.fullPath).toBe(shown)
  expect(document.title).toBe(title)
  // A redirect runs the guards again, so `/home?x=1` is reported first and then `/today`. The
  // guard encodes Feishu's `redirect` and the router does so again: `/` becomes `%2F`, then
  // `%252F`.
  expect(reported()).toEqual(reports)
})

test('a Feishu user with a session goes on', async () => {
  localStorage.setItem('token', '"t"')
  await router.push('/lesson?client=FEISHUH5')
  expect(router.currentRoute.value.path).toBe('/lesson')

  localStorage.clear()
  // This router starts without a token and keeps that answer for its first navigation, so the
  // token set next doesn't count.
  router = startRouter()
  // A cookie has brought it to this very page.
  localStorage.setItem('token', '"t"')
  await router.push('/lesson?client=FEISHUH5')
  expect(router.currentRoute.value.path).toBe('/feishu-app')
})
