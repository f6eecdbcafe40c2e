/*
 * Feeds made-up levels to `shapeLevels` and checks which medals light, which levels remain and
 * what their links say.
 */
import { expect, test } from 'vitest'
import { shapeLevels } from './levels'

/**
 * No item is finished, yet medals can light, because they follow `rate` and not the items. A
 * `count` of 0 makes a level that is left out.
 */
const level = (cName: string, rate: number, count = 1) => ({
  cName,
  rate,
  medalUrl: 'lit',
  medalDUrl: 'unlit',
  items: Array.from({ length: count }, () => ({ isFinish: 2 })),
})

test('a medal never lights before those below it', () => {
  const medals = (...rates: [number, number, number]) => {
    const [jy, rz, yx] = rates.map((rate) => level('', rate))
    return shapeLevels({ jy, rz, yx }).map(({ medal }) => medal)
  }
  expect(medals(100, 100, 100)).toEqual(['lit', 'lit', 'lit'])
  expect(medals(90, 100, 100)).toEqual(['unlit', 'unlit', 'unlit'])
  expect(medals(100, 40, 100)).toEqual(['lit', 'unlit', 'unlit'])
})

test('levels without requirements are left out, and the way up names those that are there', () => {
  const shown = shapeLevels({ jy: level('A', 0), rz: level('B', 0, 0), yx: level('C', 0) })
  expect(shown.map(({ cName }) => cName)).toEqual(['A', 'C'])
  // B has no items, so C's link falls back to A.
  expect(shown[1]!.link).toMatch(/^After A, .*C/)
  expect(shapeLevels({ yx: level('C', 0) })[0]!.link).toBeUndefined()
})
