/*
 * Checks which frame a lesson opens on and how a service reply turns into what the page draws.
 * `reply` builds one folded section with several kinds of item, so a single call to
 * `prepareLesson` shows the changes made by kind. The last test takes the same reply apart and
 * puts nulls at each level.
 */
import { expect, test } from 'vitest'
import type { LessonFrame } from '@/components/lesson/types'
import type { LessonReply } from './api'
import { chooseFrame, prepareLesson } from './prepare'

const frames = ['a', 'b', 'c'].map((lessonFrameId, i): LessonFrame => ({
  lessonFrameId,
  name: '',
  sections: [],
  id: i + 1,
}))

// `chooseFrame` settles on one id, `named || openedLast`, before it searches. So 'x' with 'c'
// looks only for 'x', finds nothing and falls to the first frame, 'a'; 'c' isn't tried.
test.each([
  ['the address', 'b', 'c', 'b'],
  ['the frame opened last', undefined, 'c', 'c'],
  ['the first, when the address names none of them', 'x', 'c', 'a'],
  ['the first, when another lesson was opened last', undefined, 'x', 'a'],
])('starts with %s', (_, named, openedLast, expected) => {
  expect(chooseFrame(frames, named, openedLast)?.lessonFrameId).toBe(expected)
})

const reply = (lang: number): LessonReply => ({
  lessonExtId: 'lesson',
  lessonCode: 'lesson',
  versionId: '1',
  name: 'Lesson',
  lang,
  lessonType: 1,
  abilityPath: {} as never,
  extension: { topic: {} as never, lastLesson: {} as never },
  content: {
    lessonFrameId: 'a',
    sections: [
      {
        lessonSectionId: 'section',
        name: '',
        isFold: 1,
        isHide: 2,
        content: [
          { lessonWorkshopId: '1', toolbarCode: 1102 },
          { lessonWorkshopId: '2', toolbarCode: 1121, videos: [{}, {}] },
          { lessonWorkshopId: '3', toolbarCode: 1231, content: '<p class="x">First.</p><p>Second.</p>' },
          { lessonWorkshopId: '4', toolbarCode: 1233, exts: [{}, {}] },
        ] as never,
      },
    ],
  },
})

test.each([
  [1, 'en'],
  [2, 'zh'],
])('prepares the items of a lesson in language %i', (lang, subtitle) => {
  const { content, extension, abilityPath } = prepareLesson(reply(lang))
  const [section] = content.sections
  expect(section!.isFoldOpen).toBe(false)
  // The label lands in the first paragraph only, and that paragraph loses its class. "Summary" is
  // expected for both languages: the second takes its label from the app's current language, which
  // must be English here.
  expect(section!.content).toMatchObject([
    { defaultSubtitle: subtitle },
    { videos: [{ defaultSubtitle: subtitle }, { defaultSubtitle: subtitle }] },
    { content: '<p><span class="digest">Summary: </span>First.</p><p>Second.</p>' },
    { exts: [{ id: 1 }, { id: 2 }] },
  ])
  // Empty records stand for what a lesson doesn't have.
  expect([abilityPath, extension.topic, extension.lastLesson]).toEqual([undefined, undefined, undefined])
})

test('what the service has null for isn’t there, and an item without its questions leaves a gap', () => {
  const item = (lessonWorkshopId: string, toolbarCode: number, more: object) => ({
    lessonWorkshopId,
    toolbarCode,
    ...more,
  })
  const { content, ...rest } = reply(1)
  const items = [
    null,
    item('group', 1711, { questionList: null }),
    item('choice', 1711, { questionList: [null, { radioId: 'a', options: null, userAnswer: null }] }),
    item('text', 1101, { content: null }),
  ]
  // The null section must be gone before the sections are mapped, since the mapping reads `isFold`
  // of each.
  const sections = [null, { ...content!.sections![0]!, content: items }] as never
  const [section] = prepareLesson({ ...rest, content: { ...content!, sections } }).content.sections
  // 'group' drops out because its main list isn't an array once the null is removed. 'choice'
  // keeps its list without the null entry, and its missing options become an empty list.
  expect(section!.content).toEqual([
    item('choice', 1711, { questionList: [{ radioId: 'a', options: [] }] }),
    item('text', 1101, {}),
  ])
  expect(prepareLesson({ ...rest, content: null as never }).content.sections).toEqual([])
})
