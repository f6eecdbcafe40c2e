/*
 * Drives a router over an in-memory history to check when a remembered screen still counts as the
 * one on show.
 */
import { expect, test } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { followScreens, onThisScreen } from './presence'

test('who comes to the same address is still there, who has left it and comes back is not', async () => {
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/:screen', component: {} }],
  })
  followScreens(router)
  await router.push('/a?id=1')
  const isHere = onThisScreen()
  // Without `force` the router would drop this push as a duplicate before its guards ran.
  await router.push({ path: '/a', query: { id: '1' }, force: true })
  expect(isHere()).toBe(true)
  await router.push('/a?id=2')
  expect(isHere()).toBe(false)
  // The address is equal, but `opened` is a new object.
  await router.push('/a?id=1')
  expect(isHere()).toBe(false)
})
