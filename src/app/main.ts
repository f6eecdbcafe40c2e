import { createPinia } from 'pinia'
import { createApp } from 'vue'
import '@/styles/index.css'
import { httpGet, httpPost } from '@/core/service/http'
import { loadMoreIcons } from '@/styles/icons'
import './onLine'
import qvxIcon from '@/components/page/qvx_icon.vue'
import qvxTab from '@/components/page/qvx_tab_wrapper.vue'
import * as paths from '@/core/navigation/paths'
import { prepareQuestions } from '@/core/page/feedback'
import { xapiGet, xapiPost } from '@/core/service/xapi'
import { takeOverSession } from '@/core/session/session'
import { i18n } from '@/i18n'
import { fetchMenu, hasMenu } from './menuEntries'
import RootView from './RootView.vue'
import { createAppRouter, openPublicAddress } from './router'
import { screenAt } from './routes'

function start(): void {
  openPublicAddress()
  window.web = {}

  const app = createApp(RootView)
  app.use(createPinia())
  const router = createAppRouter()
  takeOverSession()
  // The menu's entries come while the first tab is drawn.
  router.beforeEach(({ path }) => {
    if (screenAt(path)?.isTab && !hasMenu()) fetchMenu().catch(() => undefined)
  })
  router.afterEach((to) => {
    if (to.path === paths.Login || to.path === paths.Register) return
    void loadMoreIcons()
    prepareQuestions()
  })
  app.config.globalProperties.$http = { get: httpGet, post: httpPost }
  app.config.globalProperties.$xapi = { get: xapiGet, post: xapiPost }
  app.component('qvxIcon', qvxIcon)
  app.component('qvxTab', qvxTab)
  app.use(i18n)
  app.use(router)
  app.mount('#app')
  // The root instance shows the outside only what it exposes itself.
  window.vm = app.config.globalProperties
}

// For a read cookie or a requested file the browser notes the lines that asked. With the module itself among
// them it would parse this whole script a second time.
queueMicrotask(start)
