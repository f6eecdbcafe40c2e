/*
 * Checks that the sample data hangs together: ids lead to existing records, posts don't share an
 * id, and messages refer to something present. Each test builds a sample service of its own and
 * reads its `data` without sending a request. `JSON.stringify` serves as a walk through nested
 * records, with the replacer looking at each value and the resulting text thrown away. The
 * replacers must return the value they get, or the walk would not go deeper.
 */
import { expect, test } from 'vitest'
import { createSampleService } from './index'

test('every id in the sample data points to something', () => {
  const { data } = createSampleService()
  const idsOf = (rows: object[], field: string) => rows.map((row) => (row as Record<string, unknown>)[field])
  const everyone = [...data.people, ...data.classmates]
  const themes = [...data.themes, ...data.hiddenThemes].map(({ theme }) => theme)
  const lessons = Object.keys(data.planLessons)
  // Maps a field name to the ids it may hold. A field that isn't a key here goes unchecked, so a
  // new kind of reference needs its own entry.
  const known: Record<string, unknown[]> = {
    userId: idsOf(everyone, 'userId'),
    enterpriseUserId: idsOf(everyone, 'enterpriseUserId'),
    activityId: idsOf(data.camps, 'activityId'),
    planPathId: idsOf([...data.campPaths, ...data.abilityPlans.flatMap(({ path }) => path!)], 'planPathId'),
    groupId: idsOf([...data.campGroups, ...data.classes], 'groupId'),
    lessonCode: lessons,
    lessonExtId: lessons,
    topicExtId: [...data.lessons.map(({ topic }) => topic.topicExtId), ...Object.keys(data.planTopics)],
    themeId: idsOf([...themes, ...data.courseThemes, ...data.debates], 'themeId'),
    toolExtId: data.tools.map(({ toolExtModel }) => toolExtModel.toolExtId),
    seminarId: idsOf([...data.seminars, ...data.caseSeminars], 'seminarId'),
    lcaseId: idsOf(data.cases, 'lcaseId'),
    onecaseId: idsOf(data.teamCases, 'onecaseId'),
    planExtId: [
      ...idsOf([...data.selfPlans], 'planExtId'),
      ...idsOf([...data.camps.map(({ plan }) => plan!), ...data.abilityPlans], 'planCode'),
    ],
    rootUgcId: idsOf(data.posts, 'ugcId'),
    companyId: idsOf(data.companies, 'companyId'),
  }
  const lost = new Set<string>()
  JSON.stringify(data, (key, value: unknown) => {
    // Empty values count as "no reference" and pass. The set keeps the field with the id, so an id
    // lost in ten places is reported once.
    if (value && known[key] && !known[key].includes(value)) lost.add(`${key} ${String(value)}`)
    return value
  })
  expect([...lost]).toEqual([])
})

test('every post has an id of its own', () => {
  const ids = createSampleService().data.posts.map(({ ugcId }) => ugcId)
  // Keeps the later repeats: a, b, a gives a.
  expect(ids.filter((id, i) => ids.indexOf(id) !== i)).toEqual([])
})

test('every message is about something that is there', () => {
  // Messages are taken out first, or each `oneId` would be found in its own message.
  const { messages, ...others } = createSampleService().data
  const known = new Set<unknown>()
  // Collects values under any field, but not the keys of objects.
  JSON.stringify(others, (_, value: unknown) => {
    known.add(value)
    return value
  })
  expect(messages.map(({ oneId }) => oneId).filter((id) => id && !known.has(id))).toEqual([])
})
