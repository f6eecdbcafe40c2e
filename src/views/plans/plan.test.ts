import { expect, test } from 'vitest'
import { contentsOf, introStart, pathsWith } from './plan'
import type { SelfPlan } from './types'

test('a long introduction begins with 120 English or 80 Chinese characters', () => {
  expect(introStart('a'.repeat(120), 1)).toBeUndefined()
  expect(introStart('a'.repeat(121), 1)).toBe(`${'a'.repeat(120)}...`)
  expect(introStart('字'.repeat(80), 2)).toBeUndefined()
  expect(introStart('字'.repeat(81), 2)).toBe(`${'字'.repeat(80)}...`)
  expect(introStart(`${'字'.repeat(79)}🙂。`, 2)).toBe(`${'字'.repeat(79)}...`)
})

test('an order goes back with all that came, numbered and named', () => {
  const lesson = { lessonExtId: 'l', lessonType: 2, note: 'kept' }
  const topic = { topicExtId: 't' }
  const path = { pathId: 'p', items: [{ itemId: 'i', resources: [{ lesson, topic: {} }] }] }
  const plan = { planExtId: 'x', name: '', selfType: 2, planPaths: [path] } as SelfPlan
  const [first] = contentsOf(plan)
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
  expect(() => contentsOf({ ...plan, planPaths: [] })).toThrow()
})
