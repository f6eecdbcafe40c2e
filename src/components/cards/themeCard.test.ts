/*
 * Checks what a theme row turns into on its card: the symbols around the title, the screen it
 * opens and the count below. The row's type decides all three.
 */
import { expect, test } from 'vitest'
import { themeCount, themeMarks, themeScreen } from './themeCard'
import type { ThemeListItem } from './types'

const theme = { themeId: 't', oneId: 'o', activityId: 'camp' }

// Any language but Chinese gets the "-en" icon, while the sign for new exists for languages 1 and
// 2 only, hence undefined for 3. A team shows its review state and ignores `isNew`; the empty type
// is treated as a team without a review.
test.each<[string, ThemeListItem, number, (string | undefined)[]]>([
  ['a call for help, new, in Chinese', { type: 1, isNew: 1 }, 2, ['iconqiuzhu', 'iconxin']],
  ['the same in English', { type: 1, isNew: 1 }, 1, ['iconqiuzhu-en', 'iconNEW-web']],
  ['the same in an unknown language', { type: 1, isNew: 1 }, 3, ['iconqiuzhu-en', undefined]],
  ['a debate', { type: 4 }, 2, ['iconbianlun', undefined]],
  ['a topic', { type: 5 }, 1, ['iconhuati', undefined]],
  [
    'a team under review',
    { type: 3, isNew: 1, theme: { checkStatus: 1 } },
    2,
    [undefined, 'iconshenhezhong'],
  ],
  ['a team that did not pass', { type: 3, theme: { checkStatus: 2 } }, 1, [undefined, 'iconweitongguo-en']],
  ['a row without a theme', { type: '' }, 2, [undefined, undefined]],
])('marks of %s', (_, row, lang, expected) => {
  const { before, after } = themeMarks(row, lang)
  expect([before, after]).toEqual(expected)
})

test.each<[string, ThemeListItem, object | undefined]>([
  [
    'a topic without a plan',
    { type: 5, theme, topicExtId: 'x' },
    { path: '/theme', query: { themeId: 't', activityId: 'camp', planPathId: '', topicExtId: 'x' } },
  ],
  [
    'a debate in a plan',
    { type: 2, theme, learningPlan: { planPathId: 'p' } },
    { path: '/campusCoursetopics', query: { themeId: 't', oneId: 'o', activityId: 'camp', planPathId: 'p' } },
  ],
  [
    'a team',
    { type: 3, theme, topicExtId: 'x' },
    { path: '/themeTeam', query: { themeId: 't', activityId: 'camp', planPathId: '' } },
  ],
  ['a row without a theme', { type: '' }, undefined],
])('%s opens its screen', (_, row, expected) => {
  // `toEqual` passes over undefined members, so the debate's query matches although it also
  // carries an undefined `topicExtId`. A missing plan does show, as an empty string.
  expect(themeScreen(row)).toEqual(expected)
})

// The first row has both numbers and shows 8, the third has the same and shows 2. A zero gives an
// empty text, not "0".
test('teams count members, other themes posts, and nobody is not counted', () => {
  const rows: ThemeListItem[] = [
    { type: 3, activeNum: 8, ugcNum: 2 },
    { type: 3, activeNum: 0, ugcNum: 2 },
    { type: 1, activeNum: 8, ugcNum: 2 },
    { type: 5, ugcNum: 0 },
  ]
  expect(rows.map(themeCount)).toEqual(['8 has joined', '', '2 Comments', ''])
})
