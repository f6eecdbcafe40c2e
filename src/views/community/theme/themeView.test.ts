/*
 * Checks which wall tabs a topic gets and in what order, and whether a refusal code yields the
 * topic, an error or another page.
 */
import { expect, test } from 'vitest'
import { themeInReview } from '@/components/community/review'
import { refusalPage, wallTabs } from './themeView'

test.each([
  ['named, with calls', { hasCd: 1, isAnonymous: 2 }, [1, 5, 6, 3, 2]],
  ['named, without calls', { hasCd: 2, isAnonymous: 2 }, [1, 5, 3, 2]],
  ['anonymous', { hasCd: 1, isAnonymous: 1 }, [1, 5, 2]],
])('the tabs of a topic: %s', (_, theme, ids) => expect(wallTabs(theme).map(({ id }) => id)).toEqual(ids))

test('only a review hands over the topic that was refused', () => {
  const data = { theme: { status: 2 } }
  // The topic comes through only with code 10087; 10016 throws although it carries the same data.
  expect(themeInReview({ code: 10087, data })).toMatchObject(data)
  expect(() => themeInReview({ code: 10016, data })).toThrow()
  expect(() => themeInReview({ code: 10088 })).toThrow()
  expect([refusalPage(10079), refusalPage(10016)]).toEqual([5, 1])
})
