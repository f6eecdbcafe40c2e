/*
 * Runs small tables, written as arrays of strings, through `shapeTable` and compares the result as
 * short text.
 */
import { expect, test } from 'vitest'
import { shapeTable } from './tableShape'

/**
 * A null here stands for a cell that is missing altogether, unlike '', which is a cell with empty
 * content.
 */
const table = (...rows: (string | null)[][]) => ({
  froms: rows.map((cells) => ({ content: cells.map((content) => (content === null ? null : { content })) })),
})
/**
 * Cells are joined by | and a heading gets # in front, so an empty first cell still shows: '|c'.
 */
const drawn = (...rows: (string | null)[][]) =>
  shapeTable(table(...rows)).map(({ isHeading, cells }) => `${isHeading ? '# ' : ''}${cells.join('|')}`)

test.each([
  [
    'empty cells keep their place',
    [
      ['a', 'b'],
      [null, 'c'],
    ],
    ['# a|b', '|c'],
  ],
  [
    'empty rows are left out',
    [
      ['a', 'b'],
      ['', ''],
      ['c', ''],
    ],
    ['# a|b', 'c|'],
  ],
  [
    'without a first row there is no heading',
    [
      ['', ''],
      ['a', 'b'],
    ],
    ['a|b'],
  ],
  [
    'without a first column no empty cell is drawn',
    [
      ['', 'a', ''],
      ['', 'b', 'c'],
    ],
    ['# a', 'b|c'],
  ],
  ['nothing', [], []],
])('%s', (_, rows, expected) => {
  expect(drawn(...rows)).toEqual(expected)
})
