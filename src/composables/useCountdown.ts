import { onBeforeUnmount, onMounted, readonly, ref } from 'vue'
import { storage } from '@/core/storage'

const FULL_COUNT = 60

interface CountdownOptions {
  /** Keeps the count in storage, so that it goes on after a reload. */
  key?: string
  /** Goes on by itself with a count that a reload interrupted. */
  resume?: boolean
}

/**
 * The seconds until another code may be asked for. It goes on while the view cache hides its view and
 * ends with the view.
 */
export function useCountdown({ key, resume }: CountdownOptions = {}) {
  const count = ref(0)
  const isCounting = ref(false)
  let timer: ReturnType<typeof setInterval> | undefined

  const storedCount = () => (key && Number(storage.get(key))) || 0

  function start() {
    if (isCounting.value) return
    const first = storedCount() || FULL_COUNT
    const startedAt = Date.now()
    count.value = first
    isCounting.value = true

    // Phones stop timers while another app, such as the one with the code, is in front: the clock counts.
    const tick = () => {
      const left = first - Math.round((Date.now() - startedAt) / 1000)
      count.value = Math.max(left, 0)
      // A stored count trails by one second, so the last tick stores 0 and gives the button back.
      if (key) storage.set(key, Math.max(left + 1, 0))
      if (key ? left < 0 : left <= 0) stop()
    }
    clearInterval(timer)
    timer = setInterval(tick, 1000)
  }

  function stop() {
    clearInterval(timer)
    isCounting.value = false
  }

  onMounted(() => {
    if (resume && storedCount()) start()
  })
  onBeforeUnmount(() => {
    stop()
    if (key) storage.remove(key)
  })

  return { count: readonly(count), isCounting: readonly(isCounting), start }
}
