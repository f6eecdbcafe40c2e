/*
 * Checks the form's rules on plain records: how wide a name may get, which names are refused, and
 * how full an address is.
 */
import { expect, test } from 'vitest'
import { addressState, fillForm, lengthVerification, nameRefusal } from './form'

// Nineteen letters and a wide character stay whole at width 21, since the cut comes behind the
// character that passes 19. The emoji is two code units, and the cut leaves no half of it.
test.each([
  ['a'.repeat(20), 20],
  ['a'.repeat(21), 20],
  ['林'.repeat(11), 10],
  ['a'.repeat(19) + '林', 20],
  ['^'.repeat(11), 10],
  ['林'.repeat(9) + '🙂', 9],
])('of the name "%s" %i characters stay', (name, length) => {
  expect(lengthVerification(name)).toBe(name.slice(0, length))
})

// `fillForm` cuts names too, yet width 21 survives that and is refused here.
test.each([
  [{ username: ' ', realname: '林一' }, /./],
  [{ username: 'a'.repeat(19) + '林' }, '昵称超长'],
  [{ username: 'lin', realname: 'a'.repeat(19) + '林' }, '真实姓名超长'],
  [{ username: '林'.repeat(10), realname: 'a'.repeat(20) }, undefined],
])('the names %o are refused: %s', (names, refusal) => {
  const found = nameRefusal(fillForm(names))
  if (refusal) expect(found).toMatch(refusal)
  else expect(found).toBeUndefined()
})

test('an address is there whole, in part or not at all', () => {
  const whole = { name: '林一', phone: '138', cityDetail: '上海市', addressDetail: '滨江路' }
  expect(addressState(fillForm())).toBe('empty')
  expect(addressState(fillForm({}, { ...whole, phone: ' ' }))).toBe('partial')
  expect(addressState(fillForm({}, whole))).toBe('complete')
})
