/*
 * Checks that text at the limit gives nothing and longer text is cut.
 */
import { expect, test } from 'vitest'
import { introStart } from './introStart'

test('a long introduction begins with 120 English or 80 Chinese characters', () => {
  expect(introStart('a'.repeat(120), 1)).toBeUndefined()
  expect(introStart('a'.repeat(121), 1)).toBe(`${'a'.repeat(120)}...`)
  expect(introStart('字'.repeat(80), 2)).toBeUndefined()
  expect(introStart('字'.repeat(81), 2)).toBe(`${'字'.repeat(80)}...`)
  // The emoji fills units 80 and 81, so it is dropped whole.
  expect(introStart(`${'字'.repeat(79)}🙂。`, 2)).toBe(`${'字'.repeat(79)}...`)
})
