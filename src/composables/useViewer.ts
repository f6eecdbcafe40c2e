import { shallowRef, watch } from 'vue'
import { useUserStore } from '@/store/user'

/**
 * Who looks at a screen. Who comes by a link may get their name only later; and when a session ends, the screen stays
 * as it was, with all that is open on it.
 */
export function useViewer() {
  const user = useUserStore()
  const viewer = shallowRef(user.loginInfo)
  watch(
    () => user.loginInfo,
    (record) => {
      if (record.userId) viewer.value = record
    },
    { flush: 'sync' },
  )
  return viewer
}
