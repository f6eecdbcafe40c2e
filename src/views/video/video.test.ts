/*
 * Checks how the address of a video's page is read and what is passed on when the video is shared.
 */
import { expect, test } from 'vitest'
import { buildQueryString } from '@/core/texts/query'
import { isDiscussed, kindOf } from './videoKind'
import { forwardedStatement, linkQuery } from './videoSharing'

/**
 * Code and versionId make a lesson only together; that is why a code alone ends up as a camp
 * below.
 */
const lesson = { code: 'c', versionId: '1' }

test.each([
  [{ ...lesson, utvId: 'u' }, 'theme', 'theme', true],
  [{ ...lesson, topicExtId: 't' }, 'lesson', 'lesson', true],
  [{ utvId: 'u', topicExtId: 't' }, 'theme', 'topic', true],
  [{ code: 'c', topicExtId: 't' }, 'topic', 'topic', true],
  [{ activityId: 'a' }, 'camp', 'camp', true],
  [{ code: 'c' }, 'camp', 'camp', false],
] as const)(
  'the address %o means a %s video, to the native page a %s video',
  (query, web, native, discussed) => {
    // Browsers come first, then the native page, where utvId counts only within a lesson: utvId
    // with topicExtId gives theme, then topic.
    expect([kindOf(query, false), kindOf(query, true)]).toEqual([web, native])
    expect(isDiscussed(query, web)).toBe(discussed)
  },
)

/**
 * Has the ids of every kind at once, so a link that took too many of them would show.
 */
const query = {
  ...lesson,
  videoExtId: 'asked',
  lessonExtId: 'l',
  utvId: 'u',
  topicExtId: 't',
  activityId: 'a',
}
const detail = { videoExtId: 'v', videoBaseId: 'b' }

test.each([
  ['theme', 'code=c&versionId=1&lessonExtId=l&utvId=u&origin=share'],
  ['lesson', 'code=c&versionId=1&origin=share'],
  ['topic', 'topicExtId=t&origin=share'],
  ['camp', ''],
] as const)('the link to a %s video names what it belongs to', (kind, place) => {
  // A camp adds nothing, and the filter then keeps a stray "&" from the end.
  const named = ['?videoExtId=v&videoBaseId=b', place].filter(Boolean).join('&')
  expect(buildQueryString(linkQuery({ detail, kind, query }))).toBe(named)
})

test('the record of a share names the video of the page', () => {
  const { object, objectType } = forwardedStatement(query)
  // The statement takes "asked" from the address, whereas the link above takes "v" from the
  // detail.
  expect(object).toMatch(/\/videoDetail\?id=asked&code=c&versionId=1&topicExtId=t&activityId=a&utvId=u$/)
  expect([objectType, forwardedStatement(lesson).objectType].map((type) => type?.split('/').pop())).toEqual([
    'uthemevideo',
    'video',
  ])
})
