import type qvxIcon from './qvx_icon.vue'
import type qvxTab from './qvx_tab_wrapper.vue'

// Registered for the whole app by its entry.
declare module 'vue' {
  interface GlobalComponents {
    qvxIcon: typeof qvxIcon
    qvxTab: typeof qvxTab
  }
}
