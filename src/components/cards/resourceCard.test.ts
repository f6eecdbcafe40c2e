/*
 * Checks a resource card from both ends: the label, meta line and source screen read from a
 * finished card, and the card built from a lesson or video row.
 */
import { expect, test } from 'vitest'
import { resourceLabel, resourceMeta, sourceScreen, toResourceCard } from './resourceCard'
import type { ResourceCardItem, ResourceSource } from './types'

// The label turns the type into a number, but the meta line compares it strictly: '1715' as text
// gets "Videos" and no posts. An empty custom label still replaces the kind's own.
test.each<[string, ResourceCardItem, string, string | undefined]>([
  ['a lesson', { type: 1401, resourceCommentNum: 3, resourceReadTime: 8 }, 'Skills', '8 min'],
  ['an article', { type: 1402, resourceCommentNum: 3, resourceDate: '12/22' }, 'Article', '3 posts'],
  [
    'an article without posts',
    { type: 1402, resourceCommentNum: 0, resourceDate: '12/22' },
    'Article',
    '12/22',
  ],
  ['a kind written as text', { type: '1715', resourceCommentNum: 3 }, 'Videos', undefined],
  ['a label of its own', { type: 1104, resourceTypeLabelCustom: '' }, '', undefined],
])('%s', (_, record, label, meta) => {
  expect([resourceLabel(record), resourceMeta(record)?.text]).toEqual([label, meta])
})

// A tool wins over a topic when a source names both. A topic type without a screen of its own
// opens nothing.
test.each<[ResourceSource | undefined, string | undefined]>([
  [{ toolExtId: 'tool', topicExtId: 'x', topicType: 1 }, '/toolDetail'],
  [{ topicExtId: 'x', topicType: 1 }, '/topic'],
  [{ topicExtId: 'x', topicType: 2 }, '/topicVx'],
  [{ topicExtId: 'x', topicType: 3 }, undefined],
  [undefined, undefined],
])('the tag of %o opens %s', (source, path) => {
  expect(sourceScreen(source)?.path).toBe(path)
})

test('a lesson becomes a card and keeps what its tap needs', () => {
  const topic = { name: 'Feedback', topicExtId: 'x', type: 2 }
  const lesson = {
    lessonCode: 'L',
    name: 'Lesson',
    ossImagePc: 'pc.png',
    adviceTime: '8',
    lessonType: 2,
    topic,
  }
  expect(toResourceCard(lesson)).toMatchObject({
    lessonCode: 'L',
    type: 1402,
    resourceCover: 'pc.png',
    resourceTypeName: 'Feedback',
    resourceReadTime: 8,
    sourceData: { topicExtId: 'x', topicType: 2 },
  })
  // Defaults stand in only for undefined, so the empty cover and the null topic are kept. "soon"
  // is not a number and becomes 0 minutes.
  const guide = toResourceCard(
    { ...lesson, adviceTime: 'soon' },
    { cover: '', kind: 1401, label: 'Guide', topic: null },
  )
  expect(guide).toMatchObject({ type: 1401, resourceCover: '', resourceReadTime: 0 })
  expect([resourceLabel(guide), guide.resourceTypeName]).toEqual(['Guide', undefined])
})

test('a video among lessons shows its own title and cover', () => {
  const row = { toolbarCode: 1102, name: 'Row', ossImagePc: 'pc.png' }
  const video = { videoExtId: 'v', title: 'Film', coverImg: 'film.png', commentCount: 3 }
  // The cover option applies to lessons only; a video keeps its own.
  const card = toResourceCard({ ...row, video }, { cover: 'large.png' })
  expect(card).toMatchObject({ type: 1715, resourceTitle: 'Film', resourceCover: 'film.png', video })
  expect(resourceMeta(card)?.text).toBe('3 posts')
  // The row's code alone makes it a video, so without a video record the title stays undefined and
  // does not fall back to "Row".
  expect(toResourceCard({ ...row, video: null }).resourceTitle).toBeUndefined()
})
