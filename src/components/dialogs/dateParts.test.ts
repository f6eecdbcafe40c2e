/*
 * Checks that a picked date is fitted part by part, each range depending on the parts already
 * fitted before it.
 */
import { expect, test } from 'vitest'
import { fitDate, partsOf, rangeAfter } from './dateParts'

const EARLIEST = partsOf('2026-03-15 10')
/**
 * Without an hour here, the last day's hours run up to the general limit, 23.
 */
const LATEST = partsOf('2050-12-31')

test.each([
  ['a day that the month lacks', [2028, 2, 31, 5], [2028, 2, 29, 5]],
  ['before the first hour', [2026, 1, 1, 2], [2026, 3, 15, 10]],
  ['early on a later day', [2026, 3, 16, 2], [2026, 3, 16, 2]],
  ['past the last year', [2060, 5, 5, 23], [2050, 5, 5, 23]],
])('%s', (_, picked, fitted) => expect(fitDate(picked, EARLIEST, LATEST)).toEqual(fitted))

test('the first and the last day offer what is left of them', () => {
  expect(rangeAfter([2026, 3, 15], EARLIEST, LATEST)).toEqual([10, 23])
  expect(rangeAfter([2050, 12, 31], EARLIEST, LATEST)).toEqual([0, 23])
})
