// Pages for the tests of the video player, the editor, the dialogs and the mentor's canvas, which need more
// than their screens show.
import { createPinia } from 'pinia'
import { createApp, defineComponent, h, KeepAlive } from 'vue'
import { createRouter, createWebHashHistory, RouterView } from 'vue-router'
import '@/styles/index.css'
import { i18n } from '@/i18n'
import { loadMoreIcons } from '@/styles/icons'
import DialogsPage from './DialogsPage.vue'
import EditorPage from './EditorPage.vue'
import PlayerPage from './PlayerPage.vue'
import PortraitPage from './PortraitPage.vue'

const Elsewhere = defineComponent(() => () => h('h1', 'Elsewhere'))
const Root = defineComponent(
  () => () =>
    h(RouterView, null, { default: ({ Component }: never) => Component && h(KeepAlive, () => h(Component)) }),
)

const router = createRouter({
  history: createWebHashHistory(),
  routes: [
    { path: '/editor', component: EditorPage },
    { path: '/player', component: PlayerPage },
    { path: '/dialogs', component: DialogsPage },
    { path: '/portrait', component: PortraitPage },
    { path: '/:path(.*)', component: Elsewhere },
  ],
})

void loadMoreIcons()
window.vm = createApp(Root).use(createPinia()).use(i18n).use(router).mount('#app')
