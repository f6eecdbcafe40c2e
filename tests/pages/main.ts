// Pages for the tests of components that need more than their screens show; a blank screen wherever a tap leads.
import { createPinia } from 'pinia'
import { createApp, defineComponent, h, KeepAlive } from 'vue'
import { createRouter, createWebHashHistory, RouterView, useRoute } from 'vue-router'
import '@/styles/index.css'
// Before the router, as in the app: sheets hear of a step back first.
import '@/core/navigation/router'
import { i18n } from '@/i18n'
import { loadMoreIcons } from '@/styles/icons'
import DialogsPage from './DialogsPage.vue'
import EditorPage from './EditorPage.vue'
import FeedPage from './FeedPage.vue'
import PlayerPage from './PlayerPage.vue'

const Elsewhere = defineComponent(() => () => h('h1', useRoute().fullPath))
const Root = defineComponent(
  () => () =>
    h(RouterView, null, { default: ({ Component }: never) => Component && h(KeepAlive, () => h(Component)) }),
)

const router = createRouter({
  history: createWebHashHistory(),
  routes: [
    { path: '/', component: FeedPage },
    { path: '/editor', component: EditorPage },
    { path: '/player', component: PlayerPage },
    { path: '/dialogs', component: DialogsPage },
    { path: '/:path(.*)', component: Elsewhere },
  ],
})

void loadMoreIcons()
window.vm = createApp(Root).use(createPinia()).use(i18n).use(router).mount('#app')
