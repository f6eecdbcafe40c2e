/*
 * Checks how a tip's record is prepared for display and how its link gets the mark of a shared
 * one.
 */
import { expect, test } from 'vitest'
import { linkToShare, readTip } from './tip'

test('a tip is one line, with colour and icons as the shells take them', () => {
  // The line break goes without a space in its place, which joins the words into "factsfirst".
  const tip = { name: ' facts\r\nfirst ', color: 'a41034', originIcon: 'x.svg', topic: { icon: 'y.svg' } }
  expect(readTip(tip)).toEqual({
    name: 'factsfirst',
    color: '#a41034',
    originIcon: './static/images/svg/x.svg',
    topic: { icon: './static/images/svg/y.svg' },
  })
  expect(readTip({})).toBeUndefined()
})

test('a shared link stays readable with and without a query', () => {
  expect(['/lesson?code=1', '/tipsPast'].map(linkToShare)).toEqual([
    '/lesson?code=1&origin=share',
    '/tipsPast?origin=share',
  ])
})
