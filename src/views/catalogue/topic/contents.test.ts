/*
 * Covers the pure functions that turn a topic's records into what its page shows: parts sorted by
 * kind, cards, numbers, dates, actions and the right to discuss. Plain records go in, so no
 * request is made.
 */
import { expect, test } from 'vitest'
import {
  formatTopicActionPlanDate,
  formatTopicSkillIndex,
  guideCards,
  hasDiscussion,
  readActions,
  readContents,
} from './contents'

test('the first list of a part says its kind; of tools and skills the first part counts, of guides for talks all', () => {
  const entry = (name: string) => [{ lesson: { name } }]
  // The first part has `guideLessons`, so its `lessons` are ignored. The third counts as skills,
  // which drops its tools and its null lesson. An empty `toolList` is still a tools part, so
  // 'late' is never reached.
  const contents = readContents([
    { guideLessons: entry('guide'), lessons: entry('no skill') },
    { seminars: [{ seminarId: 'a' }] },
    { lessons: [...entry('skill'), { lesson: null }], toolList: [{ name: 'no tool' }] },
    {},
    { toolList: [] },
    { toolList: [{ name: 'late' }] },
    { seminars: [] },
  ])
  expect(contents).toEqual({
    guides: [{ name: 'guide' }],
    skills: [{ name: 'skill' }],
    tools: [],
    seminars: [[{ seminarId: 'a' }], []],
  })
  // Undefined means that there is no part for tools, unlike the empty list above.
  expect(readContents([]).tools).toBeUndefined()
})

test('the video comes before the lessons, if there is one', () => {
  // The title is there in both cases; only the missing `videoExtId` keeps the card out.
  const titles = (videoExtId?: string) =>
    guideCards({ video: { videoExtId, title: 'Film' } }, [{ name: 'Lesson' }]).map(
      (card) => card.resourceTitle,
    )
  expect([titles('v'), titles()]).toEqual([['Film', 'Lesson'], ['Lesson']])
})

test('skills are numbered by their last two digits', () => {
  // Index 99 gives '0100', of which '00' is left, so numbers are unique only up to 99 skills.
  expect([0, 11, 99].map(formatTopicSkillIndex)).toEqual(['01', '12', '00'])
})

// An empty `createTime` passes on to `addTime`, and an `endTime` that is no date drops its half
// together with the dot.
test.each([
  [{}, ''],
  [{ endTime: '2026-03-05 23:59:59' }, 'To be completed by 3/5'],
  [{ createTime: '', addTime: '2026-12-01 09:00:00', endTime: 'soon' }, '12/1 by'],
  [{ createdAt: '2026-12-01', endTime: '2026-12-24' }, '12/1 by · To be completed by 12/24'],
])('the dates of the action %j: %j', (action, text) => expect(formatTopicActionPlanDate(action)).toBe(text))

test('actions come as a list or a page, named by what they are tied to', () => {
  const rows = [{ lesson: { name: 'Lesson' } }, { skill: 'Skill' }, {}]
  const names = ['Lesson', 'Skill', '']
  for (const reply of [rows, { items: rows }])
    expect(readActions(reply).map(({ lessonName }) => lessonName)).toEqual(names)
  expect(readActions({})).toEqual([])
})

test.each([
  ['a member', {}, '', true],
  ['within a plan', {}, 'learningPlan#p', false],
  ['no member', { joinStatus: 2 }, '', false],
  ['switched off', { topicMunitySwitch: 2 }, '', false],
  ['no community', { topicMunityId: '' }, '', false],
])('%s', (_, more, from, isShown) => {
  // `more` comes last, so a row breaks one condition at a time. Of 'learningPlan#p' only the text
  // before the # is compared.
  const base = { topicMunitySwitch: 1, topicMunityId: 'm', joinStatus: 1, ...more }
  expect(hasDiscussion(base, from)).toBe(isShown)
})
