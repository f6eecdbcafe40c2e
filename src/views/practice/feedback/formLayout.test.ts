/*
 * Checks how the rows of a form become cards and intro lines, also where titles, rows or cells are
 * missing.
 */
import { expect, test } from 'vitest'
import { introLines, subitemCards, type FormCard } from './formLayout'

const text = (content: string, sort = 2) => ({ type: 'text', sort, content })
const date = { type: 'date', content: '2026-03-05 18:30:00' }
const title = ['目标', '做法', '开始', '结束']
const row = [text('少打断'), text('数到五'), date, text('三月底')]

/**
 * A missing caption or label is drawn as nothing, so these strings don't tell undefined from an
 * empty text.
 */
const draw = ({ caption = '', lines, pair }: FormCard) =>
  [caption, ...[...lines, ...pair].map((line) => `${line.label ?? ''}>${line.text}`)].join('|')

/**
 * A date is reformatted only inside the pair; in `plain` it keeps the text it came with.
 */
const pair = '开始>2026/03/05 18:30|结束>三月底'
const plain = `>少打断|做法>数到五|开始>${date.content}|结束>三月底`

// Sort 1 splits the last two of the four cells off as the pair; step 3 without a pair leaves only
// the caption when there are several rows.
test.each([
  ['cards with a pair', 2, 1, title, 2, `目标1/2|>少打断|做法>数到五|${pair}`],
  ['stages with a pair', 3, 1, title, 2, `第1阶段1/2|>少打断|做法>数到五|${pair}`],
  ['cards', 2, 2, title, 2, `目标1/2|${plain}`],
  ['stages', 3, 2, title, 2, '第1阶段1/2'],
  ['one row with a pair', 2, 1, title, 1, `|>少打断|做法>数到五|${pair}`],
  ['one row', 2, 2, title, 1, `|目标${plain}`],
  ['one row without columns', 3, 2, [], 1, `|>少打断|>数到五|>${date.content}|>三月底`],
] as const)('%s', (_, step, sort, titles, rows, expected) => {
  const form = Array.from({ length: rows }, () => row)
  const cards = subitemCards({ title: '', sort, table: { title: [...titles], form } }, step)
  expect(cards).toHaveLength(rows)
  expect(draw(cards[0]!)).toBe(expected)
})

test('the first step shows texts only, some as titles', () => {
  expect(introLines({ title, form: [[text('我的团队', 1), text('六个人'), date]] })).toEqual([
    { text: '我的团队', isTitle: true },
    { label: '做法', text: '六个人' },
  ])
})

test('what is missing leaves the others in their places', () => {
  const table = { title: [null, '做法'], form: [null, [null, text('数到五')]] }
  // The null row is dropped, but the null cell keeps its place as an empty one, so the text at
  // index 1 still finds the second title.
  expect(introLines(table)).toEqual([{ label: '做法', text: '数到五' }])
  // The empty cell isn't skipped here: it is drawn as a bare ">".
  expect(subitemCards({ title: '', sort: 2, table }, 2).map(draw)).toEqual(['|>|做法>数到五'])
})
