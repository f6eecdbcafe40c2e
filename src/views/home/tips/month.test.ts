/*
 * Checks month names in both languages, and that a missing day gives an empty name.
 */
import { expect, test } from 'vitest'
import { monthName } from './month'

test.each([
  ['03/05/2026', 'en', 'Mar'],
  ['03/05/2026', 'zh', '3月'],
  ['12/31/2025', 'zh', '12月'],
  [undefined, 'en', ''],
] as const)('%s in %s is "%s"', (day, language, name) => {
  expect(monthName(day, language)).toBe(name)
})
