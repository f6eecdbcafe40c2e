/*
 * Runs `markHit` with room for 20 signs over plain text and markup.
 */
import { expect, test } from 'vitest'
import { markHit } from './catalogue'

test.each([
  ['the first hit only', 'a plan is a plan', 'plan', 'a <em>plan</em> is a plan'],
  ['no hit that was cut away', 'abcdefghijklmnopqrstuvwxy', 'vwx', 'abcdefghijklmnopqrst...'],
  ['signs as they are typed', '5 % (net) & more', '% (', '5 <em>% (</em>net) &amp; more'],
  ['no tags', '<b>bold</b> b', 'b', '<b><em>b</em>old</b> b'],
  ['an angle bracket', 'if a &lt; b', '<', 'if a <em>&lt;</em> b'],
  [
    'whole tags where it cuts',
    '<b>abcdefghijklmnopqrstuvw</b><i>xyz</i>',
    '',
    '<b>abcdefghijklmnopqrst...</b><i></i>',
  ],
])('marks %s', (_, html, key, marked) => {
  // Cutting comes before searching, so "vwx" is gone when it is looked for. In the last case 23
  // letters leave room at -3, which empties "xyz" but keeps its tag.
  expect(markHit(html, key, 20)).toBe(marked)
})
