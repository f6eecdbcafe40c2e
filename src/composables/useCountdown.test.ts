/*
 * Runs the countdown in a mounted component, under fake timers and with storage emptied before
 * each test. Mounting by `show` is what resumes a stored count, and `leave` unmounts, which
 * removes it. To play a reload or a closed page, a test mounts a second component without leaving
 * the first.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { storage } from '@/platform/storage'
import { useCountdown } from './useCountdown'

beforeEach(() => {
  vi.useFakeTimers()
  storage.clear()
})
afterEach(() => vi.useRealTimers())

function show(options?: Parameters<typeof useCountdown>[0]) {
  let countdown!: ReturnType<typeof useCountdown>
  const app = createApp({
    setup() {
      countdown = useCountdown(options)
      return () => null
    },
  })
  app.mount(document.createElement('div'))
  return { ...countdown, leave: () => app.unmount() }
}

const pass = (seconds: number) => vi.advanceTimersByTime(seconds * 1000)

test.each([
  { title: 'in memory', options: {}, seconds: 60 },
  { title: 'kept in storage', options: { key: '_time' as const }, seconds: 61 },
])('counts from 60, $title, for $seconds seconds', ({ options, seconds }) => {
  const { count, isCounting, start } = show(options)
  start()
  expect(count.value).toBe(60)
  // With a key, the tick at 60 seconds shows 0 but stores 1, so counting lasts until the 61st. The
  // `start` in between must not begin anew.
  pass(seconds - 1)
  start()
  expect([count.value, isCounting.value]).toEqual([seconds === 61 ? 0 : 1, true])
  pass(1)
  expect([count.value, isCounting.value]).toEqual([0, false])
  start()
  expect(count.value).toBe(60)
})

test('a reload goes on with the stored count, leaving the screen forgets it', () => {
  const first = show({ key: '_time', resume: true })
  expect(first.isCounting.value).toBe(false)
  first.start()
  pass(20)
  // The page is loaded again: nothing is unmounted.
  const second = show({ key: '_time', resume: true })
  expect([second.count.value, second.isCounting.value]).toEqual([41, true])
  second.leave()
  expect(storage.get('_time')).toBeUndefined()
})

test('a count that a closed page left behind has run out by the clock', () => {
  show({ key: '_time' }).start()
  pass(20)
  vi.clearAllTimers()
  // An hour takes more than the stored 41, so nothing resumes and `start` falls back to 60.
  vi.setSystemTime(Date.now() + 3_600_000)
  const later = show({ key: '_time', resume: true })
  expect(later.isCounting.value).toBe(false)
  later.start()
  expect(later.count.value).toBe(60)
  // Removes the old writing time as well, which would make the 25 below count as run out.
  later.leave()

  // Written without its time
  storage.set('_time', 25)
  expect(show({ key: '_time', resume: true }).count.value).toBe(25)
})

test('counts on while the phone holds the timers, and when its clock is set back', () => {
  const { count, start } = show()
  start()
  vi.setSystemTime(Date.now() + 30_000)
  pass(1)
  expect(count.value).toBe(29)
  // The next tick adds nothing, the other nine a second each: 29 - 9 = 20.
  vi.setSystemTime(Date.now() - 3_600_000)
  pass(10)
  expect(count.value).toBe(20)
})
