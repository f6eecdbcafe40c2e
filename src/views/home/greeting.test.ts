/*
 * Tests the hours on both sides of each change of greeting: 5, 12 and 19.
 */
import { expect, test } from 'vitest'
import { greetingKey } from './greeting'

test.each([
  [0, 'evening'],
  [4, 'evening'],
  [5, 'morning'],
  [11, 'morning'],
  [12, 'afternoon'],
  [18, 'afternoon'],
  [19, 'evening'],
])('at %i o’clock: good %s', (hour, part) => {
  expect(greetingKey(hour)).toBe(`app.good${part}`)
})
