// A page for the tests of posts: a feed with its composers, and a blank screen wherever a tap leads.
import { createPinia } from 'pinia'
import { createApp, defineComponent, h, KeepAlive } from 'vue'
import { createRouter, createWebHashHistory, RouterView, useRoute } from 'vue-router'
import '@/styles/index.css'
import { i18n } from '@/i18n'
import { loadMoreIcons } from '@/styles/icons'
import FeedPage from './FeedPage.vue'

const Elsewhere = defineComponent(() => () => h('h1', useRoute().fullPath))
const Root = defineComponent(
  () => () => h(RouterView, null, { default: ({ Component }: never) => h(KeepAlive, () => h(Component)) }),
)

const router = createRouter({
  history: createWebHashHistory(),
  routes: [
    { path: '/', component: FeedPage },
    { path: '/:path(.*)', component: Elsewhere },
  ],
})

void loadMoreIcons()
window.vm = createApp(Root).use(createPinia()).use(i18n).use(router).mount('#app')
