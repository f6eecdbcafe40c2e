/*
 * Runs the watcher on a fake clock with a faked `navigator.onLine`, and counts the calls of both
 * callbacks after each stretch of time.
 */
import { expect, test, vi } from 'vitest'
import { QVXOnLine } from './onLine'

test('an outage counts after a second, a start without a connection after half of one', () => {
  vi.useFakeTimers()
  const connection = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  const [online, offline] = [vi.fn(), vi.fn()]
  QVXOnLine().success(online).error(offline)
  vi.advanceTimersByTime(500)
  expect([online, offline].map((callback) => callback.mock.calls.length)).toEqual([0, 1])

  connection.mockReturnValue(true)
  window.dispatchEvent(new Event('offline'))
  // The outage ends 100 ms before its timer fires, so the timer finds the connection back and only
  // `online` is called.
  vi.advanceTimersByTime(900)
  window.dispatchEvent(new Event('online'))
  vi.advanceTimersByTime(1000)
  expect([online, offline].map((callback) => callback.mock.calls.length)).toEqual([1, 1])

  window.dispatchEvent(new Event('offline'))
  vi.advanceTimersByTime(1000)
  expect(offline).toHaveBeenCalledTimes(2)
})
