import { nextTick, readonly, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { keepWritings } from '@/core/session/writing'
import { isPageInReach } from '@/platform/reload'
import { screenAt } from './routes'

/** Who comes back sooner goes on with what they were reading. */
const LONG_SLEEP_MS = 3_600_000

/** Sheets in which somebody may be writing stay open. */
const FORM = '.van-popup :is(textarea, input, [contenteditable])'

/** The names of the tabs that the view cache keeps */
const KEPT_TABS = ['Today', 'Campus', 'CampusLive']

const today = () => new Date().toDateString()

/**
 * The day that the tabs show: who opens one on another day, or wakes the phone with one, finds it new. What was being
 * written waits there.
 */
export function useTabDay() {
  const route = useRoute()
  const day = ref(today())
  const staleTabs = ref<string[]>([])
  let usedAt = Date.now()

  const isDue = () => day.value !== today() && !!screenAt(route.path)?.isTab && !document.querySelector(FORM)

  async function begin(): Promise<void> {
    // Out of reach of the service, yesterday's is better than nothing.
    if (!isDue() || !(await isPageInReach()) || !isDue()) return
    keepWritings()
    // The cache lets go of the old tabs, and of nothing else.
    staleTabs.value = KEPT_TABS
    await nextTick()
    staleTabs.value = []
    day.value = today()
  }

  watch(
    () => route.fullPath,
    () => {
      usedAt = Date.now()
      void begin()
    },
  )

  function wake(): void {
    if (document.hidden) usedAt = Date.now()
    else if (Date.now() - usedAt > LONG_SLEEP_MS) void begin()
  }
  document.addEventListener('visibilitychange', wake)
  window.addEventListener('online', wake)

  return { day: readonly(day), staleTabs: readonly(staleTabs) }
}
