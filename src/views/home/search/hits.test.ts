import { expect, test } from 'vitest'
import { ToolbarCode } from '@/core/kinds'
import { markHit, pickHottest, readHotRows } from './hits'

test.each([
  ['the first hit only', 'a plan is a plan', 'plan', 'a <em>plan</em> is a plan'],
  ['no hit that was cut away', 'abcdefghijklmnopqrstuvwxy', 'vwx', 'abcdefghijklmnopqrst...'],
  ['signs as they are typed', '5 % (net) & more', '% (', '5 <em>% (</em>net) &amp; more'],
  ['no tags', '<b>bold</b> b', 'b', '<b><em>b</em>old</b> b'],
  ['an angle bracket', 'if a &lt; b', '<', 'if a <em>&lt;</em> b'],
  [
    'whole tags where it cuts',
    '<b>abcdefghijklmnopqrstuvw</b><i>xyz</i>',
    '',
    '<b>abcdefghijklmnopqrst...</b><i></i>',
  ],
])('marks %s', (_, html, key, marked) => {
  expect(markHit(html, key, 20)).toBe(marked)
})

test('the most popular rows are those that can be opened, of both kinds', () => {
  const lessons = [50, 40, 30, 20].map((totalTimes) => ({
    resourceInfo: { name: ' Lesson ' },
    code: 'code',
    versionId: '1',
    totalTimes,
  }))
  const topic = { resourceInfo: { name: 'Topic' }, topicExtId: 'topic', type: '2', totalTimes: '45' }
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
