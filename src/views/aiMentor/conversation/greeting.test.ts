/*
 * Pins the hours at which the greeting changes and which of the two names goes before it.
 */
import { expect, it } from 'vitest'
import { greetingOf } from './greeting'

it.each([
  [0, { userName: 'linyi' }, 'linyi，Good morning'],
  [11, { realname: '林一', userName: 'linyi' }, '林一，Good morning'],
  [12, {}, 'Good afternoon'],
  [18, {}, 'Good evening'],
])('at %d', (hour, user, greeting) => {
  expect(greetingOf(user, hour)).toBe(greeting)
})
