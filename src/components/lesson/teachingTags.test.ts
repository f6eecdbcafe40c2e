/*
 * Checks that tags are dropped without a known look, and altogether unless `isShow` is 1.
 */
import { expect, test } from 'vitest'
import { teachingTags } from './teachingTags'

test('known tags of an item show where it says so', () => {
  // Each id doubles as the name, since nameless tags are dropped.
  const tags = ['tag-elective', 'tag-unknown', 'tag-extended'].map((teachingTagId) => ({
    teachingTagId,
    name: teachingTagId,
  }))
  const looks = (isShow: number) => teachingTags({ teaching: { isShow }, tags }).map(({ look }) => look)
  expect(looks(1)).toEqual(['elective', 'extended'])
  expect(looks(2)).toEqual([])
})
