/*
 * Draws the chip of a post as one line of text, so that a row checks its look, its title and the
 * page it opens at once. Each post goes through resourceChip first and through communityChip when
 * that yields nothing. The addresses list their parameters in the order in which resourcePage
 * writes them, so reordering a query there changes the expected strings.
 */
import { expect, test } from 'vitest'
import type { PostResources, UgcRecord } from '@/components/post/types'
import { communityChip, resourceChip } from './resource'
import { postWords } from './words'

const lesson = { lessonCode: 'L', versionId: '2', lessonExtId: 'le', lessonType: 1, title: 'Lesson' }
/**
 * Holds more ids than one page needs: planPathId shows up in the invitation's address but not in
 * those of debates, videos or tools.
 */
const learningPlan = { activityId: 'camp', planExtId: 'plan', planPathId: 'path', name: 'Plan' }
const video = { videoExtId: 'v', utvId: 'u', title: 'Video' }
const topic = { topicExtId: 'topic' }
const unitTool = { toolExtId: 'tool', name: 'Tool' }
const team = { themeId: 'm', type: 3, themename: 'Team' }
/**
 * themeId and oneId differ so that a mix-up of the two shows in the address.
 */
const theme = (type: number) => ({ type, themeId: 't', oneId: 'o', title: 'Theme', lessonFrameId: 'f' })

/** The chip as "look title path?query". */
function drawn(type: number, finalResourcesInfo: PostResources, more?: Partial<UgcRecord>) {
  // `more` sets fields of the post itself, such as sourceType; resourceType belongs to the
  // resources instead.
  const post: UgcRecord = { ugcId: 'p', type, finalResourcesInfo, ...more }
  // A team case matches no row of the resource chips and so reaches communityChip.
  const chip = resourceChip(post, postWords()) ?? communityChip(post)
  // Ids that are undefined would otherwise be written as the text "undefined".
  const query = Object.entries(chip?.to?.query ?? {}).filter(([, value]) => value)
  // A chip without a page leaves this undefined, and the filter below drops it: a video without a
  // sourceType is drawn as "resource Video".
  const page = chip?.to && `${chip.to.path}?${new URLSearchParams(query as [string, string][])}`
  // Community chips have no look, so the word "community" stands in for it.
  return chip && [('look' in chip && chip.look) || 'community', chip.title, page].filter(Boolean).join(' ')
}

// After the name and the expected line, a row holds the arguments of `drawn`. The source is given
// as '1601' in one row and 1601 in another, since both must find the same page.
test.each<[string, string | undefined, ...Parameters<typeof drawn>]>([
  ['a lesson', 'resource Lesson /lesson?code=L&versionId=2', 2, { lesson }],
  [
    'a campus debate on a lesson opens the lesson at its place',
    'resource Lesson /lesson?code=L&versionId=2&lFId=f&themeId=t',
    17,
    { theme: theme(6), lesson },
  ],
  [
    'a campus debate',
    'debate Theme /campusCoursetopics?themeId=t&oneId=o&planExtId=plan&activityId=camp',
    19,
    { theme: theme(6), learningPlan },
  ],
  [
    'a reflection on a video in a plan opens the video',
    'reflection Theme /videoDetail?videoExtId=v&activityId=camp&planExtId=plan',
    19,
    { theme: theme(8), learningPlan, video },
    { sourceType: '1601' },
  ],
  [
    'a discussion on a tool in a plan opens the tool',
    'reflection Theme /toolDetail?activityId=camp&planExtId=plan&toolExtId=tool',
    19,
    { theme: theme(9), learningPlan, tool: { toolExtModel: unitTool } },
    { sourceType: 1601 },
  ],
  ['the same without a lesson', 'reflection Theme /coursetopics?themeId=t&oneId=o', 17, { theme: theme(9) }],
  [
    'a video of a learning topic',
    'resource Video /videoDetail?videoExtId=v&topicExtId=topic',
    21,
    { video, topic, lesson },
    { sourceType: 1501 },
  ],
  ['a video from nowhere opens nothing', 'resource Video', 21, { video }],
  [
    'a tool of a lesson',
    'resource Tool /toolDetail?lessonExtId=le&toolExtId=tool&lessonCode=L&versionId=2',
    25,
    { unitTool, lesson, resourceType: 1401 },
  ],
  ['a seminar post without its seminar', undefined, 22, {}],
  [
    'a group seminar',
    'resource Seminar /groupTeamActionDiscussDetail?seminarId=s&activityId=camp',
    23,
    { unitSeminarGroup: { seminarId: 's', title: 'Seminar' }, sourceData: { activityId: 'camp' } },
  ],
  [
    'an invitation',
    'invitation Team /themeTeam?themeId=m&activityId=camp&planPathId=path',
    29,
    { munityTheme: team, learningPlan },
  ],
  [
    'a team case',
    'community Team /themeTeam?themeId=m&activityId=a&planPathId=b',
    31,
    { munityTheme: team, userOnecase: { activityId: 'a', planPathId: 'b' } },
  ],
])('%s', (_, expected, ...post) => {
  expect(drawn(...post)).toBe(expected)
})
