/*
 * Checks kindTag and hasAuthor together, row by row, since both depend on the theme's type and on
 * the lesson code and version. An empty versionId counts as no lesson for the author, while a
 * missing one does not.
 */
import { expect, test } from 'vitest'
import { hasAuthor, kindTag } from './courseTheme'

const teaching = { icon: 'case.png', cname: 'Case' }

test.each([
  ['a debate in a lesson', { type: 5, teaching }, { code: 'c' }, 'iconguandianbianlun', false],
  ['a debate in a camp', { type: 5, teaching }, {}, 'case.png', true],
  ['a reflection in a camp', { type: 3 }, {}, undefined, true],
  ['a reflection in a lesson', { type: 3 }, { code: 'c', versionId: '1' }, 'iconsikao', false],
  ['a reflection on a video', { type: 8 }, {}, 'iconsikao', false],
  ['a question in a lesson without a version', { type: 2 }, { code: 'c', versionId: '' }, undefined, true],
])('tag and author of %s', (_, theme, place, mark, isNamed) => {
  // A tag carries a glyph or a picture, so one expected mark covers both.
  const tag = kindTag({ themeId: 't', ...theme }, place)
  expect(tag?.icon ?? tag?.picture).toBe(mark)
  expect(hasAuthor(theme, place)).toBe(isNamed)
})
