import { nextTick, readonly, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { httpGet } from '@/core/service/http'
import { keepWritings } from '@/core/session/writing'
import { screenAt } from './routes'

/** Who comes back sooner goes on with what they were reading. */
const LONG_SLEEP_MS = 3_600_000

/** Sheets in which somebody may be writing stay open. */
const FORM = '.van-popup :is(textarea, input, [contenteditable])'

const today = () => new Date().toDateString()

/** Does the service answer, and know the session? Parameters of its own keep this call apart from those of the campus. */
const hasAnswer = () =>
  httpGet('/v2/operation/communityFuture/campMunityByEnUser', {}, { isSilent: true }).then(
    () => true,
    () => false,
  )

/**
 * Who opens a tab that stands there since another day, or wakes the phone with one, finds it new: `renew` is called
 * with its address. What was being written waits there.
 */
export function useTabDay(renew: (address: string) => void) {
  const route = useRoute()
  /** When each screen was drawn, by its address */
  const days = new Map<string, string>()
  /** The names of the views that the cache is to let go */
  const stale = ref<string[]>([])
  let usedAt = Date.now()

  const isOld = () =>
    !!screenAt(route.path)?.isTab && days.get(route.fullPath) !== today() && !document.querySelector(FORM)

  async function begin(): Promise<void> {
    const askedAt = usedAt
    // Without an answer, yesterday's is better than nothing; and it stays for who has gone on with it meanwhile.
    if (!isOld() || !(await hasAnswer()) || askedAt !== usedAt || !isOld()) return
    // Visits to other camps go with the one on show.
    for (const address of days.keys()) if (address.split('?')[0] === route.path) keepWritings(address)
    stale.value = [String(route.matched[0]?.components?.default?.name)]
    await nextTick()
    stale.value = []
    renew(route.fullPath)
    window.scrollTo(0, 0)
  }

  const noteUse = () => void (usedAt = Date.now())
  for (const type of ['pointerdown', 'keydown', 'wheel'])
    window.addEventListener(type, noteUse, { capture: true, passive: true })
  function wake(): void {
    if (!document.hidden && Date.now() - usedAt > LONG_SLEEP_MS) void begin()
  }
  document.addEventListener('visibilitychange', wake)
  window.addEventListener('online', wake)
  watch(
    () => route.fullPath,
    () => {
      noteUse()
      void begin()
    },
    { flush: 'post' },
  )

  return { stale: readonly(stale), noteDay: (address: string) => void days.set(address, today()) }
}
