/*
 * Checks, for videos of lessons, topics and camps, where a comment is sent and which resource it
 * counts towards.
 */
import { expect, test } from 'vitest'
import { commentConfig, commentedResource } from './commentContext'

test.each([
  ['a lesson', { code: 'l' }, 'ext', 'unitCommentSave', 1401, { sourceType: 1401, resourcesExtId: 'ext' }],
  [
    'a lesson in a camp',
    { code: 'l', activityId: 'a' },
    'ext',
    'unitCommentSave',
    1401,
    { sourceType: 1401, resourcesExtId: 'ext', activityId: 'a' },
  ],
  ['a topic', { topicExtId: 't' }, undefined, 'topicVideoCommentSave', 1501, { resourcesExtId: 't' }],
  ['a topic in a camp', { topicExtId: 't', activityId: 'a' }, undefined, 'unitCommentSave', 1501, {}],
  [
    'a camp',
    { activityId: 'a', planExtId: 'p' },
    undefined,
    'unitCommentSave',
    1601,
    { sourceType: 1601, resourcesExtId: 'p', activityId: 'a' },
  ],
])('comments on a video of %s', (_, query, lessonExtId, api, sourceType, resource) => {
  // A topic in a camp shows that the two choices are separate: activityId picks unitCommentSave,
  // while topicExtId still makes the sourceType 1501.
  const config = commentConfig({ videoExtId: 'v', ...query }, lessonExtId)
  expect(config.api.split('/').at(-1)).toBe(api)
  // toMatchObject passes over further keys, so the ids that are undefined in a case needn't be
  // listed.
  expect(config.apiParams).toMatchObject({ videoExtId: 'v', sourceType, targetType: 1, isAsk: 2 })
  expect(commentedResource(query, lessonExtId)).toMatchObject(resource)
})
