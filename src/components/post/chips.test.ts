/*
 * Checks which chip a post gets and where it leads, on whole records put together by small
 * builders. `drawn` passes a record through `resourceChip` and flattens the result to one line, so
 * a row of the table compares look, title and address at once. The flags are all on except those
 * that a row turns off. `themeChip` is compared by its destination objects instead.
 */
import { expect, test } from 'vitest'
import { resourceChip, themeChip, type ChipFlags } from './chips'
import type { PostResources, UgcRecord } from './types'

const everything: ChipFlags = {
  isResource: true,
  isTheme: true,
  isVideo: true,
  isSeminar: true,
  isTool: true,
  isCase: true,
}
const lesson = { lessonCode: 'L', versionId: '2', resourceType: 1401, title: 'Lesson', name: 'Lesson' }
/**
 * The empty `lessonCode` makes the link fall back to `articleCode`, and the kind is a string here
 * to show that strings are matched like numbers.
 */
const article = { ...lesson, lessonCode: '', articleCode: 'A', resourceType: '1402', lessonType: 2 }
const learningPlan = { activityId: 'camp', planExtId: 'plan', resourceType: 1601 }
const video = { videoExtId: 'v', utvId: 'u', title: 'Video' }
/**
 * Carries the ids of both ways to open a theme: frame and workshop for the lesson page, `oneId`
 * for the theme's own page.
 */
const theme = (type: number) => ({
  type,
  themeId: 't',
  oneId: 'o',
  title: 'Theme',
  lessonFrameId: 'f',
  lessonWorkshopId: 'w',
})
const post = (type: number, finalResourcesInfo: PostResources, more?: Partial<UgcRecord>): UgcRecord => ({
  ugcId: 'p',
  type,
  finalResourcesInfo,
  ...more,
})
/** The chip as "look title path?query". */
function drawn(record: UgcRecord, hidden: Partial<ChipFlags> = {}): string | undefined {
  const chip = resourceChip(record, { ...everything, ...hidden })
  if (!chip) return undefined
  // Absent values are dropped here, as the address drops them; otherwise they would read
  // "undefined" in the expected line.
  const query = Object.entries(chip.to?.query ?? {}).filter(([, value]) => value)
  return [
    chip.look,
    chip.title,
    chip.to && `${chip.to.path}?${new URLSearchParams(query as [string, string][])}`,
  ]
    .filter(Boolean)
    .join(' ')
}

// Each row has a name, the record, the expected line and the flags to turn off. Several rows
// differ from another only in a flag or in one resource, which pins down the order of the rows in
// `CHIPS`.
test.each<[string, UgcRecord, string | undefined, Partial<ChipFlags>?]>([
  [
    'a reflection opens its lesson at the theme',
    post(17, { theme: theme(3), lesson }),
    'reflection Theme /lesson?code=L&versionId=2&lFId=f&lWsId=w&themeId=t',
  ],
  ['without lesson chips it shows none', post(17, { theme: theme(3) }), undefined, { isResource: false }],
  [
    'a reflection in a camp opens the theme itself',
    post(19, { theme: theme(3), learningPlan }),
    'reflection Theme /coursetopics?themeId=t&oneId=o&planExtId=plan&activityId=camp',
  ],
  [
    'a video theme in a camp opens the video',
    post(19, { theme: theme(8), learningPlan, video, activityId: 'camp' }),
    'reflection Theme /videoDetail?videoExtId=v&activityId=camp&planExtId=plan',
  ],
  [
    'a video theme without lesson chips shows the video',
    post(17, { theme: theme(8), lesson, video }),
    'resource Video /videoDetail?videoExtId=v&code=L&versionId=2&utvId=u',
    { isResource: false },
  ],
  [
    'a debate in a lesson shows the lesson',
    post(17, { theme: theme(6), lesson }),
    'resource Lesson /lesson?code=L&versionId=2',
  ],
  [
    'a campus debate shows the debate',
    post(17, { theme: theme(6) }),
    'debate Theme /campusCoursetopics?themeId=t&oneId=o',
  ],
  ['an article has its own code', post(2, { lesson: article }), 'resource Lesson /lesson?code=A&versionId=2'],
  ['homework opens nothing', post(20, { diytask: { title: '<p>Task</p>' } }), 'homework Task'],
  [
    'a video of a topic',
    post(21, { topic: { topicExtId: 'x', resourceType: 1501 }, video }),
    'resource Video /videoDetail?videoExtId=v&topicExtId=x',
  ],
  [
    'a group seminar has a page of its own',
    post(22, { unitSeminarGroup: { seminarId: 's', title: 'Group' }, sourceData: { topicExtId: 'x' } }),
    'resource Group /groupTeamActionDiscussDetail?seminarId=s&topicExtId=x',
  ],
  [
    'a tool in a plan',
    post(25, { unitTool: { toolExtId: 'tool', name: 'Tool' }, learningPlan }),
    'resource Tool /toolDetail?toolExtId=tool&activityId=camp&planExtId=plan',
  ],
  [
    'a case without an id of its own',
    post(32, { tramxCase: { casename: 'Case' } }, { oneId: 'c' }),
    'resource Case /caseDetail?lcaseId=c',
  ],
  ['a record without its resource', post(21, {}), undefined],
])('%s', (_, record, expected, hidden) => {
  expect(drawn(record, hidden)).toBe(expected)
})

test('a team opens its page, other community themes their wall', () => {
  // The post and its plan have different activity ids, so the tests show which one a link takes.
  const inTheme = (type: number) =>
    post(1, { munityTheme: { themeId: 't', type }, learningPlan }, { activityId: 'own' })
  expect(themeChip(inTheme(3))?.to).toEqual({
    path: '/themeTeam',
    query: { themeId: 't', activityId: 'own' },
  })
  // Only the listed keys are compared; the query also has a `planPathId`, undefined here.
  expect(themeChip(inTheme(5))?.to).toMatchObject({
    path: '/theme',
    query: { themeId: 't', activityId: 'camp' },
  })
  // Type 2 isn't a community post, so the theme in its record is ignored.
  expect(themeChip({ ...inTheme(5), type: 2 })).toBeUndefined()
})
