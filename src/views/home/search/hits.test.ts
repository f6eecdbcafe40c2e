/*
 * Runs lessons and topics through reading and ranking together, to show that unusable entries
 * vanish and the two kinds compete in one order.
 */
import { expect, test } from 'vitest'
import { ToolbarCode } from '@/core/service/kinds'
import { pickHottest, readHotRows } from './hits'

test('the most popular rows are those that can be opened, of both kinds', () => {
  const lessons = [50, 40, 30, 20].map((totalTimes) => ({
    resourceInfo: { name: ' Lesson ' },
    code: 'code',
    versionId: '1',
    totalTimes,
  }))
  const topic = { resourceInfo: { name: 'Topic' }, topicExtId: 'topic', type: '2', totalTimes: '45' }
  // Dropped here are the lesson without a version, the topic of type 3, the topic without a name,
  // and a reply that is no list.
  const rows = [
    ...readHotRows(ToolbarCode.Lesson, [...lessons, { ...lessons[0], versionId: '' }]),
    ...readHotRows(ToolbarCode.Topic, [topic, { ...topic, type: 3 }, { ...topic, resourceInfo: null }]),
    ...readHotRows(ToolbarCode.Topic, {}),
  ]
  expect(pickHottest(rows).map(({ name, totalTimes }) => [name, totalTimes])).toEqual([
    ['Lesson', 50],
    ['Topic', 45],
    ['Lesson', 40],
    ['Lesson', 30],
  ])
})
