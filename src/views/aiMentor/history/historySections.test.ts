/*
 * Checks the grouping of conversations by day with one list that holds a case for each rule. Clock
 * and time zone are fixed first, because the outcome depends on both.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { conversationHistorySections } from './historySections'

beforeAll(() => {
  vi.stubEnv('TZ', 'Asia/Shanghai')
  vi.useFakeTimers({ now: new Date('2026-03-08T10:00:00+08:00') })
})
afterAll(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

it('sorts by local days, and reads times without an offset as UTC', () => {
  const conversation = (topic: string, updatedAt?: string, createdAt?: string) => ({
    conversationId: topic,
    topic,
    updatedAt,
    createdAt,
  })
  const sections = conversationHistorySections([
    conversation('no time'),
    conversation('evening in UTC', '2026-03-07 23:30:00'),
    conversation('yesterday', '2026-03-07T23:30:00+08:00'),
    conversation('created', 'soon', '2026-03-01T08:00:00Z'),
    conversation('now', '2026-03-08T02:00:00Z'),
    conversation('tomorrow', '2026-03-09T02:00:00Z'),
  ])
  // 23:30 in UTC on the 7th is 07:30 on the 8th in Shanghai, hence today. The unreadable 'soon'
  // gives way to the creation time, and a future day lands under the last title.
  expect(sections.map(({ title, items }) => [title, ...items.map(({ topic }) => topic)])).toEqual([
    ['今天', 'now', 'evening in UTC'],
    ['昨天', 'yesterday'],
    ['更早', 'tomorrow', 'created', 'no time'],
  ])
})
