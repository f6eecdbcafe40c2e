import { onBeforeUnmount, onMounted, readonly, ref } from 'vue'
import { storage } from '@/platform/storage'
import type { CountdownKey } from '@/platform/stored'

const FULL_COUNT = 60

const writingTimeOf = (key: CountdownKey) => `${key}_at` as const

/** What is left by now of a count that a reload interrupted or a closed page left behind. */
export function storedCount(key: CountdownKey): number {
  const count = Number(storage.get(key)) || 0
  const writtenAt = Number(storage.get(writingTimeOf(key))) || Date.now()
  const passed = Math.max(Math.round((Date.now() - writtenAt) / 1000), 0)
  return Math.min(Math.max(count - passed, 0), FULL_COUNT)
}

function storeCount(key: CountdownKey, count: number): void {
  storage.set(key, count)
  storage.set(writingTimeOf(key), Date.now())
}

interface CountdownOptions {
  /** Keeps the count in storage, so that it goes on after a reload. */
  key?: CountdownKey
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

  function start() {
    if (isCounting.value) return
    const first = (key && storedCount(key)) || FULL_COUNT
    let passedMs = 0
    let lastTick = Date.now()
    count.value = first
    isCounting.value = true

    // Phones stop timers while another app, such as the one with the code, is in front: the clock counts,
    // unless somebody sets it back.
    const tick = () => {
      passedMs += Math.max(Date.now() - lastTick, 0)
      lastTick = Date.now()
      const left = first - Math.round(passedMs / 1000)
      count.value = Math.max(left, 0)
      // A stored count trails by one second, so the last tick stores 0 and gives the button back.
      if (key) storeCount(key, Math.max(left + 1, 0))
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
    if (resume && key && storedCount(key)) start()
  })
  onBeforeUnmount(() => {
    stop()
    if (key) storage.remove(key, writingTimeOf(key))
  })

  return { count: readonly(count), isCounting: readonly(isCounting), start }
}
