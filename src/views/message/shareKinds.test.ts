/*
 * Checks parseShareLink against a table of redirects: the kind that is found, and its query
 * written as key=value pairs with spaces between them.
 */
import { expect, test } from 'vitest'
import { parseShareLink } from './shareKinds'

/**
 * The parser turns the empty topicExtId into undefined, so neither seminar row expects it.
 */
const seminar = 'seminarId=s&topicExtId=&activityId=a&planExtId=p'

test.each([
  ['/lesson?code=c&versionId=1&abilityPathId=x&origin=share', 'lesson', 'code=c versionId=1 origin=share'],
  ['/videoDetail?videoExtId=v&topicExtId=t', 'video', 'videoExtId=v topicExtId=t'],
  ['/toolDetail?lessonExtId=l&toolExtId=t&activityId=a', 'tool', 'toolExtId=t lessonExtId=l'],
  [`/teamActionDiscussDetail?${seminar}`, 'seminar', 'seminarId=s activityId=a planExtId=p'],
  [`/groupTeamActionDiscussDetail?${seminar}`, 'groupSeminar', 'seminarId=s activityId=a planExtId=p'],
  ['/topicVx?id=t', 'voxenTopic', 'id=t'],
  ['/topic?id=t', 'topic', 'id=t'],
  ['/lesson', 'lesson', ''],
  // Encoded by the sender once more than the router has decoded
  [encodeURIComponent('/topic?id=a%20b'), 'topic', 'id=a b'],
  ['/lesson?code=100%&versionId=1', 'lesson', 'code=100% versionId=1'],
  ['https://elsewhere.example/?id=t', undefined, undefined],
  ['', undefined, undefined],
])('%s', (redirect, name, query) => {
  const link = parseShareLink(redirect)
  expect(link?.name).toBe(name)
  // Pairs stand in the order of the kind's keys, not the link's, so the tool row expects toolExtId
  // first.
  const pairs = Object.entries(link?.query ?? {}).filter(([, value]) => value !== undefined)
  // Without a link this is undefined, which keeps it apart from the '' of a bare /lesson.
  expect(link && pairs.map((pair) => pair.join('=')).join(' ')).toBe(query)
})
