/*
 * Drives a tracker on fake timers, so that each simulated second is one tick and minutes pass at
 * once. `beforeEach` starts a tracker whose callback fills `reported`; the tests let time pass and
 * send page events. The lengths and the order in `reported` then tell what was counted.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { PageStayTime } from './pageStay'

const reported: number[] = []
let tracker: PageStayTime
const startTracker = () => new PageStayTime({ callBack: ({ duration }) => reported.push(duration) })
const wait = (seconds: number) => vi.advanceTimersByTime(seconds * 1000)

beforeEach(() => {
  vi.useFakeTimers()
  reported.length = 0
  tracker = startTracker()
})
afterEach(() => {
  // Comes before the real timers return, because the tracker's interval belongs to the fake clock.
  tracker.destroyed()
  window.videoIsPlaying = undefined
  vi.useRealTimers()
})

test('a report on the way takes more than ten seconds and starts the count again', () => {
  wait(10)
  tracker.sendPageStayTime()
  wait(1)
  tracker.sendPageStayTime()
  wait(20)
  tracker.sendPageStayTime()
  expect(reported).toEqual([11, 20])
})

test('the count ends after five minutes, whatever the learner did, and begins again with the next sign of life', () => {
  wait(299)
  document.dispatchEvent(new Event('keyup'))
  wait(1000)
  expect(reported).toEqual([300])
  document.body.dispatchEvent(new Event('mousemove'))
  wait(300)
  expect(reported).toEqual([300, 300])
})

test('a playing video keeps the count going', () => {
  wait(100)
  window.videoIsPlaying = true
  wait(350)
  window.videoIsPlaying = false
  wait(100)
  // At 450 seconds the count is past its limit of 300 but held by the video; the first tick
  // without it, 451, reports.
  expect(reported).toEqual([451])
})

test('signs of life reach the newest tracker only, and none that was ended', () => {
  wait(300)
  const newer = startTracker()
  tracker.destroyed()
  document.dispatchEvent(new Event('keyup'))
  wait(300)
  document.dispatchEvent(new Event('keyup'))
  wait(100)
  newer.destroyed()
  document.dispatchEvent(new Event('keyup'))
  wait(1000)
  newer.sendPageStayTime()
  expect(reported).toEqual([300, 300])
})
