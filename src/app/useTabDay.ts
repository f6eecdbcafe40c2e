import { readonly, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { keepWritings } from '@/core/session/writing'
import { screenAt } from './routes'

/** Who comes back sooner goes on with what they were reading. */
const LONG_SLEEP_MS = 3_600_000

/** Sheets in which somebody may be writing stay open. */
const FORM = '.van-popup :is(textarea, input, [contenteditable])'

const today = () => new Date().toDateString()

/**
 * The day that the tabs show: who opens one on another day, or wakes the phone with one, finds it new. What was being
 * written waits there.
 */
export function useTabDay() {
  const route = useRoute()
  const day = ref(today())
  let usedAt = Date.now()

  function begin(): void {
    // Without a network, yesterday's is better than nothing.
    if (day.value === today() || !screenAt(route.path)?.isTab || !navigator.onLine) return
    keepWritings()
    day.value = today()
  }

  watch(
    () => route.fullPath,
    () => {
      usedAt = Date.now()
      begin()
    },
  )

  function wake(): void {
    if (document.hidden) usedAt = Date.now()
    else if (Date.now() - usedAt > LONG_SLEEP_MS && !document.querySelector(FORM)) begin()
  }
  document.addEventListener('visibilitychange', wake)
  window.addEventListener('online', wake)

  return readonly(day)
}
