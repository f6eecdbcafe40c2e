/*
 * Clicks the button of the no-permission screen and checks where it leads for each client. The
 * client is stored before the screen is mounted, and both router methods are replaced by spies, so
 * nothing really navigates.
 */
import { expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { createRouter, createWebHashHistory } from 'vue-router'
import { storage } from '@/platform/storage'
import noPermission from './noPermission.vue'

vi.mock('@/i18n', () => ({ t: (key: string) => key }))

test.each([
  { client: 'WECHAT', leadsTo: 'Today' },
  { client: 'FEISHUH5', leadsTo: 'Today' },
  { client: 'H5', leadsTo: 'the screen before' },
])('back in $client leads to $leadsTo', async ({ client, leadsTo }) => {
  vi.useFakeTimers()
  // With a screen to go back to in every case, only the client decides.
  vi.spyOn(history, 'length', 'get').mockReturnValue(2)
  storage.set('client', client)
  const router = createRouter({
    history: createWebHashHistory(),
    routes: [{ path: '/:any*', component: {} }],
  })
  window.vm = { $router: router }
  const back = vi.spyOn(router, 'back').mockReturnValue()
  const replace = vi.spyOn(router, 'replace').mockResolvedValue(undefined)

  const app = createApp(noPermission)
  app.config.globalProperties.$t = ((key: string) => key) as never
  const page = document.createElement('div')
  app.use(router).mount(page)
  page.querySelector('button')?.click()
  // Navigation that is delayed by up to 300 ms still counts.
  vi.advanceTimersByTime(300)

  expect(back).toHaveBeenCalledTimes(leadsTo === 'Today' ? 0 : 1)
  expect(replace.mock.calls).toEqual(leadsTo === 'Today' ? [['/today']] : [])
  app.unmount()
})
