// The topics of a community: their pages, walls and lessons, the calls to answer them and the invitations.
import type { ThemeRazuVidaInfo } from '../../src/components/community/types'
import { UgcPostType } from '../../src/components/post/postKinds'
import {
  type Call,
  defineArea,
  fail,
  found,
  NAMELESS,
  notify,
  now,
  personOf,
  positionsOf,
  ResultCode,
  searchOthers,
  showFeed,
  Tab,
} from '../area'
import { pathWith } from '../camps/paths'
import type { StoredTheme } from '../data/create'
import { companyOf, opensTo, placeInLesson } from '../themes'

/**
 * Serves the pages and walls of topics, their editing and deletion, the calls that ask people to
 * answer, and invitations. A call is a row in `calls`, written by functionRazuvidaSave and read by
 * the wall, the call info and the lists of called people. Writer and readers meet only through the
 * row's id, which comes from callIdOf for a community's topic and from keyOf otherwise. callTo
 * works out where the message about a call leads, trying the kinds of theme in a fixed order.
 */
const FUTURE = '/v2/operation/communityFuture'
const LEARNING = '/v2/user/learning'
const ANNOUNCE = '/v2/operation/communityAnnounce'

const MINE = 2
const FOLLOWS = 3
const MENTOR_AHA = 4
const FEATURED = 5
const CALLED = 6
const ACTION_ANSWERS = 9
const TEAM = 3
/** Whoever calls is the mentor there. */
const BY_MENTOR = 1
/** The kind of the message about a call in a lesson, by the kind of its theme. */
const LESSON_CALLS: Record<number, number | undefined> = { 2: 112, 3: 113, 5: 115 }

export default defineArea((service) => {
  const {
    calls,
    camps,
    campuses,
    classes,
    communityThemes,
    courseThemes,
    debates,
    follows,
    hiddenThemes,
    invitations,
    lessons,
    posts,
    selfPlans,
    teamStories,
    themeLessons,
    themes,
    themeStories,
    themeTalk,
    tools,
  } = service.data
  // Appended in place because other areas hold the same arrays; assigning new ones would leave
  // them without these rows.
  themes.push(...communityThemes)
  posts.push(...themeTalk)

  // Hidden themes are searched after the listed ones, so they too can be opened by id.
  const findTheme = (call: Call): StoredTheme =>
    found(
      [...themes, ...hiddenThemes].find(({ theme }) => theme.themeId === call.text('themeId')),
      ResultCode.TOPIC_DELETED,
    )
  // Posts with a rootUgcId are left out, so commentNum and the check before deleting count
  // first-level posts only.
  const postsIn = (themeId: string) =>
    posts.filter(({ places, rootUgcId }) => !rootUgcId && places.includes(themeId))

  /** Calls of a community's topic are kept under a second id. */
  const callIdOf = (themeId: string) => `one-${themeId}`

  service.get(`${FUTURE}/munityThemeDetail`, (call) => {
    const row = findTheme(call)
    const { themeId, type, isAnonymous } = row.theme
    if (!opensTo(call, row)) throw fail(ResultCode.NO_ACCESS)
    const by = personOf(service, row.userId)
    const wall = postsIn(themeId)
    const isOwner = row.userId === call.user.userId
    // Later spreads win: the fields above are defaults, row.theme may replace them, and the story
    // may replace both. Status is therefore 1 unless one of the two brings its own, and the check
    // further down reads this merged value.
    const theme = {
      oneId: callIdOf(themeId),
      munityId: row.munityId,
      enterpriseId: companyOf(row),
      userId: isAnonymous === 1 && !isOwner ? '' : row.userId,
      status: 1,
      hasCd: 2,
      onCd: isOwner || call.user.munityRole?.roleType === 2 ? 1 : 2,
      ...row.theme,
      ...themeStories[themeId],
    }
    const { displayName: name, avatar, studentId, enterpriseUserId } = by
    const detail = {
      theme,
      // The names of those who ask without theirs stay in the service.
      user:
        isAnonymous === 1
          ? { name: NAMELESS, studentId: isOwner ? by.studentId : '' }
          : { name, avatar, studentId, enterpriseUserId },
      myPositions: positionsOf(call),
      ahaNum: wall.reduce((sum, { ahaUsers = [] }) => sum + ahaUsers.length, 0),
      commentNum: wall.length,
    }
    // The detail is built first because it goes out with the refusal as well. Teams open whatever
    // their status.
    if (theme.status !== 1 && type !== TEAM) throw fail(ResultCode.UNDER_REVIEW, '', detail)
    return detail
  })

  service.get(`${FUTURE}/ugcThemeWallList`, (call) => {
    const themeId = call.text('themeId')
    const tab = call.number('selectType')
    const viewer = call.user.userId
    // Gathered once for the whole feed. Calls on a topic lie under `one-` and its id, not under
    // the bare themeId by which its posts are found.
    const called = calls.filter(({ id }) => id === callIdOf(themeId)).map(({ userId }) => userId)
    return showFeed(
      service,
      call,
      ({ places, userId = '', isEssence, ahaUsers = [], type }) =>
        places.includes(themeId) &&
        (tab !== MINE || userId === viewer) &&
        (tab !== FOLLOWS || follows.some(({ from, to }) => from === viewer && to === userId)) &&
        (tab !== FEATURED || isEssence === 1) &&
        (tab !== MENTOR_AHA || ahaUsers.some(({ isMentor }) => isMentor === 1)) &&
        (tab !== ACTION_ANSWERS || type === UgcPostType.TeamActionAnswer) &&
        (tab !== CALLED || called.includes(userId)),
    )
  })
  service.get(`${FUTURE}/themeLessonList`, (call) => themeLessons[call.text('themeId')] ?? [])

  service.post(`${FUTURE}/editTheme`, (call) => {
    const { theme } = findTheme(call)
    const story = themeStories[theme.themeId]
    theme.themename = call.edited('themename', theme.themename)
    // Spreading a missing story adds nothing, so a theme without one gets its first here. Where
    // there is one, its other fields are kept.
    themeStories[theme.themeId] = { ...story, describes: call.edited('describes', story?.describes) }
  })
  service.post(`${FUTURE}/delTheme`, (call) => {
    const row = findTheme(call)
    // A topic that has posts can't be deleted. They are looked up under the theme's oneId if it
    // has one, else under its themeId.
    if (postsIn(row.theme.oneId ?? row.theme.themeId).length) throw fail(ResultCode.TOPIC_IN_USE)
    themes.splice(themes.indexOf(row), 1)
    // A debate has a row here besides the one in `themes`, and both have to go. For a plain topic
    // findIndex gives -1, and splice would take that as the last debate, hence the check.
    const debate = debates.findIndex(({ themeId }) => themeId === row.theme.themeId)
    if (debate >= 0) debates.splice(debate, 1)
  })

  // Calls to answer: of topics, course themes and debates.
  /** Debates keep theirs under their second id, too. */
  const keyOf = (id: string) => debates.find(({ themeId }) => themeId === id)?.oneId ?? id
  // The id of a debate's theme is turned into its oneId; other ids pass unchanged, so the key of a
  // call can be given directly too.
  const calledOn = (id: string) => calls.filter((one) => one.id === keyOf(id))
  /** The first post there since the call. */
  const answerTo = ({ id, userId, addTime }: (typeof calls)[number]) =>
    posts.findLast(
      (post) =>
        post.userId === userId &&
        post.addTime! > addTime &&
        post.places.some((place) => place === id || callIdOf(place) === id),
    )

  service.get(`${LEARNING}/themeColacallInfo`, (call): ThemeRazuVidaInfo => {
    const all = calledOn(call.text('themeId'))
    const mine = all.find(({ userId }) => userId === call.user.userId)
    // Nobody has been called there, so there is nothing to tell.
    if (!all.length) return {}
    // A call under `one-t7` is answered by a post placed in `t7`, as answerTo tries each place
    // both bare and through callIdOf. It takes the last match in the list, which is the earliest
    // answer as long as newer posts stand before older ones.
    const answer = mine && answerTo(mine)
    // In these flags 1 is yes and 2 is no. Somebody not called gets 2 for isCalled, isReply and
    // isRelyExpire and no times, but still sees how many others were called and their pictures.
    return {
      isCalled: mine ? 1 : 2,
      isReply: answer ? 1 : 2,
      isRelyExpire: mine && mine.endTime < now() ? 1 : 2,
      endTime: mine?.endTime,
      replyTime: answer && String(answer.addTime),
      avatar: call.user.avatar,
      displayName: call.user.displayName,
      mentorDisplayName: mine?.by.displayName,
      isMentor: 1,
      razuvidaNum: all.length,
      userAvatars: all.map(({ userId }) => personOf(service, userId).avatar),
    }
  })
  service.get(`${LEARNING}/functionRazuvidaUserList`, (call) => {
    // People already called stay in the list and are only marked with isCalled 1.
    const called = calledOn(call.text('themeId')).map(({ userId }) => userId)
    return call.page(searchOthers(service, call, call.text('name')), ({ userId, avatar, displayName }) => ({
      userId,
      avatar,
      displayName,
      isCalled: called.includes(userId) ? 1 : 2,
    }))
  })
  /** Of the campus, class, camp, plan or lesson to which a topic belongs. */
  const nameOf = ({ munityId, lessonExtId }: StoredTheme) =>
    campuses.find((one) => one.munityId === munityId)?.showName ??
    [...classes, ...camps, ...selfPlans].find((one) => one.munityId === munityId)?.name ??
    lessons.find(({ lessonCode }) => lessonCode === lessonExtId)?.name
  /** What the message about a call leads to: a lesson's theme, a debate, or a theme of a community or camp. */
  function callTo(themeId: string) {
    // The id may be known in several tables. The name comes from the topic if there is one, then
    // from the debate, then from the course theme.
    const row = themes.find((one) => one.theme.themeId === themeId)
    const theme = row?.theme
    const debate = debates.find((one) => one.themeId === themeId)
    const course = courseThemes.find((one) => one.themeId === themeId)
    const name = theme?.themename ?? debate?.title ?? course?.title
    const activityName = row && nameOf(row)
    // Has to come before the plain topic: a debate with a row in `themes` would match that case
    // too and get type 117 with the wrong oneId. A debate without such a row goes on to the camp
    // and lesson cases.
    if (debate && theme) return { type: 116, themeId, oneId: debate.oneId, name, activityName }
    if (theme) return { type: 117, themeId, oneId: callIdOf(themeId), name, activityName }
    const path = pathWith(service, themeId)
    // The theme stands on a path of a camp, so the message names the camp and the step. Without a
    // course theme the themeId serves as oneId.
    if (path) {
      const { activityId, planPathId } = path
      const camp = camps.find((one) => one.activityId === activityId)
      const oneId = course?.oneId ?? themeId
      return { type: 116, activityId, activityName: camp?.name, planPathId, oneId, name }
    }
    // The question of a tool has no place in a lesson; the lesson to which the tool belongs leads there.
    const [source] = tools.flatMap(({ sourceDatas }) => sourceDatas ?? [])
    const lessonOfTool = lessons.find(({ lessonCode }) => lessonCode === source?.lessonCode)!
    // If placeInLesson finds nothing, the empty object makes `lesson` fall back to the tool's
    // lesson and leaves `place` without fields.
    const { lesson = lessonOfTool, ...place } = placeInLesson(service, themeId) ?? {}
    const { lessonCode, name: title } = lesson
    // A course theme of type 2 gives 112. One whose type isn't in the table, or an id without a
    // course theme, gives 111.
    const type = LESSON_CALLS[course?.type ?? 0] ?? 111
    // `place` is spread after lessonCode and versionId and may replace them, while the titles,
    // oneId and name after it stand firm.
    return { type, lessonCode, versionId: '1', ...place, title, lessonName: title, oneId: themeId, name }
  }
  service.post(`${LEARNING}/functionRazuvidaSave`, (call) => {
    const isTopic = themes.some(({ theme }) => theme.themeId === call.text('themeId'))
    // For a topic the key is taken from the request. The wall's tab of called people finds the
    // call only if this oneId equals what callIdOf gives for the topic.
    const id = isTopic ? call.text('oneId') : keyOf(call.text('themeId'))
    const endTime = call.text('endTime')
    // The same for all who are called, so it is worked out once, before any call is stored.
    const request = { ...callTo(call.text('themeId')), endTime }
    for (const userId of call.list('toUserId')) {
      // Somebody else has called them meanwhile.
      if (calls.some((one) => one.id === id && one.userId === userId)) continue
      // Stored at once, so an id that appears twice in toUserId is skipped the second time and
      // gets one message. `by` is kept for the mentor's name in the call info.
      calls.push({ id, userId, by: call.user, addTime: now(), endTime })
      notify(service, userId, Tab.Learning, call.user, request)
    }
  })
  // Three lists with one answer; they differ only in the path and in the field that carries the
  // id.
  for (const [path, key] of [
    ['/v2/operation/community/functionCalledUserList', 'themeId'],
    ['/v2/operation/community/debateRazuvidaUserList', 'debateId'],
    [`${LEARNING}/beRazuvidaUserList`, 'themeId'],
  ] as const) {
    service.get(path, (call) => {
      // Unless the request has isMentor 1, the page is empty.
      const called = call.number('isMentor') === BY_MENTOR ? calledOn(call.text(key)) : []
      return call.page(called, ({ userId }) => {
        const { enterpriseUserId, displayName, avatar } = personOf(service, userId)
        return { enterpriseUserId, displayName, userAvatarUrl: avatar }
      })
    })
  }

  // Members of the team are left out, while people already invited stay and get isInvite 1. A
  // topic without a team story excludes nobody.
  service.get(`${ANNOUNCE}/inviteUserListPro`, (call) =>
    call.page(
      searchOthers(service, call, call.text('key')).filter(
        ({ userId }) => !teamStories[call.text('themeId')]?.members.includes(userId),
      ),
      ({ userId, displayName, avatar, department, position }) => ({
        userId,
        realname: displayName,
        userAvatarUrl: avatar,
        department,
        position,
        isInvite: invitations.some((one) => one.id === call.text('themeId') && one.userId === userId) ? 1 : 2,
      }),
    ),
  )
  service.post(`${ANNOUNCE}/inviteUserThemeSave`, (call) => {
    const themeId = call.text('themeId')
    // May be undefined for an id not in `themes`; the message then gets type 271, like that of any
    // topic that isn't a team.
    const theme = themes.find((one) => one.theme.themeId === themeId)?.theme
    for (const userId of call.list('userListId')) {
      invitations.push({ id: themeId, userId })
      notify(service, userId, Tab.Others, call.user, { type: theme?.type === TEAM ? 273 : 271, theme })
    }
  })
})
