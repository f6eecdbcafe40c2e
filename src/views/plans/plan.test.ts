/*
 * Checks how a plan's path is split into lists and put back together, and how a list changed here
 * is merged with the newest one from elsewhere.
 */
import { expect, test } from 'vitest'
import { contentsOf, pathsWith, withNews } from './plan'
import type { SelfPlan } from './types'

test('an order goes back with all that came, numbered and named', () => {
  const lesson = { lessonExtId: 'l', lessonType: 2, note: 'kept' }
  const topic = { topicExtId: 't' }
  const path = { pathId: 'p', items: [{ itemId: 'i', resources: [{ lesson, topic: {} }] }] }
  const plan = { planExtId: 'x', name: '', selfType: 2, planPaths: [path] } as SelfPlan
  const [first] = contentsOf(plan)
  // The `sort` of 9 gives way to the place in the list, counted from 1.
  expect(pathsWith(plan, [[{ lesson: {}, topic, sort: 9 }, ...first!], []])).toEqual([
    {
      pathId: 'p',
      items: [
        {
          itemId: 'i',
          resources: [
            { lesson: {}, topic, sort: 1, toolbarCode: '1501', oneExtId: 't' },
            { lesson, topic: {}, sort: 2, toolbarCode: '1402', oneExtId: 'l' },
          ],
        },
        { resources: [] },
      ],
    },
  ])
  expect(contentsOf({ ...plan, planPaths: [] })).toEqual([[], []])
})

test('what is done to a plan on two phones comes together', () => {
  // Here "a" was taken out, "c" moved up and "x" added; there "b" was taken out, "x" and "n" added.
  const [own, known, newest] = [[...'cbx'], [...'abc'], [...'acxn']]
  // Here "b" goes, being known but no longer in the newest list; "a" is known and so not brought
  // back; "x", added on both sides, stays once, and "n" joins at the end.
  expect(withNews(own, known, newest, (id) => id)).toEqual([...'cxn'])
})
