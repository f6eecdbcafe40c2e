// The questions, reflections and debates of lessons and camps as their viewer gets them.
import type { LessonItem } from '../src/components/lesson/types'
import type { CourseTheme, VideoTheme } from '../src/components/debate/types'
import { ToolbarCode } from '../src/core/service/kinds'
import { ResultCode } from '../src/core/service/resultCodes'
import type { VideoThemeItem } from '../src/views/lesson/blocks/themes/types'
import { found, type Call } from './call'
import { campusData, companyWith } from './data/campus'
import type { StoredTheme } from './data/create'
import { tenant, wang } from './data/people'
import { sidesOf, standOf, votesLeft } from './debates'
import { everyoneIn, personOf } from './everyone'
import { positionsOf } from './positions'
import type { SampleService } from './service'
import { inLang } from './values'

export const answersTo = ({ data }: SampleService, themeId: string) =>
  data.posts.filter(({ places, rootUgcId }) => !rootUgcId && places.includes(themeId))

/** Who has answered or taken a side. */
export function participantsIn(service: SampleService, themeId: string): Set<string> {
  const debate = service.data.debates.find((one) => one.themeId === themeId)
  const voters = debate ? sidesOf(service, debate).keys() : []
  return new Set([...answersTo(service, themeId).map(({ userId }) => userId), ...voters])
}

/** The lesson that asks its readers about a theme, and where in it. */
export function placeInLesson({ data }: SampleService, themeId: string) {
  const asks = (part: object) => JSON.stringify(part).includes(`"${themeId}"`)
  for (const lesson of data.lessons) {
    const frame = lesson.frames[1].find(asks)
    const item = frame?.sections.flatMap(({ content }) => content).find(asks)
    if (frame && item)
      return { lesson, lessonFrameId: frame.lessonFrameId, lessonWorkshopId: item.lessonWorkshopId }
  }
  return undefined
}

/** The campuses of the company in which somebody is now, the main one first */
export const campusesOf = ({ home }: Call) =>
  campusData.campuses.filter(({ enterpriseId }) => enterpriseId === home)
/** The company to which a topic belongs, by its id */
export const companyOf = ({ munityId }: StoredTheme) => companyWith(munityId) ?? tenant.enterpriseId
const TOPICS = [1, 5]
/** Topics are for their own company, debates and teams for all. */
export const opensTo = ({ home }: Call, row: StoredTheme) =>
  !TOPICS.includes(Number(row.theme.type)) || companyOf(row) === home

/** How the row of a team says that the organisers look at it, or have refused it. */
const CHECKS = { pending: 1, failed: 2 }

/** A row of a list of topics, with who started it and how much was said there; of a team also its members and review. */
export function countRow(service: SampleService, row: StoredTheme): StoredTheme {
  const { themeId, oneId = themeId } = row.theme
  const { members, review } = service.data.teamStories[themeId] ?? {}
  const theme = { ...row.theme, checkStatus: review && CHECKS[review] }
  const { avatar: avatarUrl, displayName: userName } = personOf(service, row.userId)
  const starter = row.theme.isAnonymous === 1 ? { userId: '' } : { themeUser: { avatarUrl, userName } }
  return { ...row, ...starter, theme, ugcNum: answersTo(service, oneId).length, activeNum: members?.length }
}

/** Who has written there or is in the team. */
export const takesPart = (service: SampleService, person: string, { theme }: StoredTheme) =>
  !!service.data.teamStories[theme.themeId]?.members.includes(person) ||
  answersTo(service, theme.oneId ?? theme.themeId).some(({ userId }) => userId === person)

function debateOf(service: SampleService, call: Call, themeId: string): Partial<CourseTheme> {
  const debate = service.data.debates.find((one) => one.themeId === themeId)
  if (!debate) return {}
  const stand = standOf(service, call, debate)
  return {
    redSide: debate.redSide,
    blueSide: debate.blueSide,
    ...stand,
    sideType: stand.mySide,
    isVote: stand.mySide ? 1 : 2,
    times: votesLeft(service, call, debate),
  }
}

export function showTheme(service: SampleService, call: Call, id: string): CourseTheme {
  const { courseThemes, themeDrafts, themeFollows } = service.data
  const theme = found(
    courseThemes.find(({ themeId }) => themeId === id),
    ResultCode.TOPIC_DELETED,
    inLang({ zh: '话题已被删除', en: 'This topic was deleted' }),
  )
  const { themeId } = theme
  const answers = answersTo(service, themeId)
  const own = call.own(answers)
  const draft = call.own(themeDrafts).findLast((one) => one.themeId === themeId && one.answers === own.length)
  const { avatar: avatarUrl, ...by } = personOf(service, wang.userId)
  const { enterpriseUserId, displayName, department, position } = by
  return {
    oneId: `one-${themeId}`,
    userFunAuth: 1,
    userInfo: { enterpriseUserId, avatarUrl, displayName, department, position },
    isVisible: 1,
    ...theme,
    ahaNum: answers.reduce((sum, { ahaUsers = [] }) => sum + ahaUsers.length, 0),
    commentNum: answers.length,
    isComment: own.length ? 1 : 2,
    isReply: own.length ? 1 : 2,
    isAttentionTheme: call.own(themeFollows).some((one) => one.themeId === themeId) ? 1 : 2,
    hasDraft: draft ? 1 : 2,
    draft: draft && { draftId: `draft-${themeId}`, content: { comment: draft.comment } },
    myPositions: positionsOf(call),
    ...debateOf(service, call, themeId),
    userNum: participantsIn(service, themeId).size,
  }
}

/** Who has answered: how many they are, and the pictures of those who have given their names. */
function answerersOf(service: SampleService, themeId: string) {
  const answers = answersTo(service, themeId)
  const named = answers.filter(({ isAnonymous }) => isAnonymous !== 1)
  return {
    joinNum: new Set(answers.map(({ userId }) => userId)).size,
    pictures: [...new Set(named.map(({ userId }) => personOf(service, userId).avatar))],
  }
}

/** What a video or a tool asks its users, on its own page. */
export function showVideoTheme(service: SampleService, call: Call, id: string): VideoTheme {
  const { themeId, title, content, hasCd, isComment } = showTheme(service, call, id)
  const { joinNum, pictures: users } = answerersOf(service, id)
  const { calls } = service.data
  const called = calls.filter((one) => one.id === id).map(({ userId }) => userId)
  return {
    themeId,
    title,
    content,
    hasCd,
    isComment,
    joinNum,
    users,
    userNum: called.length,
    avatars: everyoneIn(service)
      .filter(({ userId }) => called.includes(userId))
      .map(({ avatar }) => avatar),
    isUnitFinish: isComment,
    toolbarCode: ToolbarCode.VideoTheme,
  }
}

/** An item of a lesson, with the theme that it asks its readers about. */
export function withTheme<Item extends LessonItem>(service: SampleService, call: Call, item: Item): Item {
  const { toolbarCode, isUnitFinish, themeId, uTheme, items } = item as VideoThemeItem & {
    themeId?: string
    items?: LessonItem[]
  }
  if (toolbarCode === ToolbarCode.TopicConversationGroup) {
    const parts = items!.map((one) => withTheme(service, call, one))
    return { ...item, items: parts, isUnitFinish: parts.every((one) => one.isUnitFinish === 1) ? 1 : 2 }
  }
  const id = themeId ?? uTheme?.themeId
  if (!id) return item
  const theme = showTheme(service, call, id)
  const { isComment, title, content } = theme
  const { joinNum, pictures } = answerersOf(service, id)
  const state = {
    isComment,
    joinNum,
    users: pictures.map((avatarUrl) => ({ avatarUrl })),
    // What the lesson doesn't ask for is no job, whether it is done or not.
    isUnitFinish: isUnitFinish && isComment === 1 ? 1 : isUnitFinish,
  }
  if (uTheme) return { ...item, ...state, uTheme: { themeId: id, title, content } }
  return { ...theme, ...item, ...state, debate: theme.redSide ? theme : undefined }
}
