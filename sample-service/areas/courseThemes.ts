// The questions, reflections and debates of lessons and camps: their pages, drafts and answers. Votes are in
// `today.ts`, new answers in `posts.ts`, calls in `communityThemes.ts`.
import type { CourseTheme } from '../../src/components/debate/types'
import { type Call, defineArea, found, inLang, ResultCode, showFeed, wang } from '../area'
import { standOf } from '../debates'

const FUTURE = '/v2/operation/communityFuture'

const CALLED = 2
const FOLLOWS = 3
const MINE = 4
const FEATURED = 6
const MENTOR_AHA = 7

export default defineArea((service) => {
  const { calls, courseThemes, debates, debateVotes, follows, posts, themeDrafts, themeFollows } =
    service.data
  calls.push(...service.data.themeCalls)
  debates.push(...service.data.courseDebates)
  posts.push(...service.data.themeAnswers)

  const answersTo = (themeId: string) =>
    posts.filter(({ places, rootUgcId }) => !rootUgcId && places.includes(themeId))

  service.get(`${FUTURE}/getThemeDetail`, (call): CourseTheme => {
    const theme = found(
      courseThemes.find(({ themeId }) => themeId === call.text('themeId')),
      ResultCode.TOPIC_DELETED,
      inLang({ zh: '话题已被删除', en: 'This topic was deleted' }),
    )
    const { themeId } = theme
    const answers = answersTo(themeId)
    const own = call.own(answers)
    const draft = call
      .own(themeDrafts)
      .findLast((one) => one.themeId === themeId && one.answers === own.length)
    const { enterpriseUserId, avatar: avatarUrl, displayName, department, position } = wang
    return {
      oneId: `one-${themeId}`,
      userFunAuth: 1,
      userInfo: { enterpriseUserId, avatarUrl, displayName, department, position },
      isVisible: 1,
      ...theme,
      ahaNum: answers.reduce((sum, { ahaUsers = [] }) => sum + ahaUsers.length, 0),
      commentNum: answers.length,
      userNum: new Set(answers.map(({ userId }) => userId)).size,
      isComment: own.length ? 1 : 2,
      isReply: own.length ? 1 : 2,
      isAttentionTheme: call.own(themeFollows).some((one) => one.themeId === themeId) ? 1 : 2,
      hasDraft: draft ? 1 : 2,
      draft: draft && { draftId: `draft-${themeId}`, content: { comment: draft.comment } },
      myPositions: [],
      ...debateOf(call, themeId),
    }
  })

  function debateOf(call: Call, themeId: string): Partial<CourseTheme> {
    const debate = debates.find((one) => one.themeId === themeId)
    if (!debate) return {}
    const stand = standOf(service, call, debate)
    const votes = call.own(debateVotes).filter(({ debateId }) => debateId === debate.debateId).length
    return {
      redSide: debate.redSide,
      blueSide: debate.blueSide,
      ...stand,
      sideType: stand.mySide,
      isVote: stand.mySide ? 1 : 2,
      times: Math.max(0, (debate.times ?? 0) - Math.max(0, votes - 1)),
    }
  }

  service.get(`${FUTURE}/themeUgcList`, (call) => {
    const themeId = call.text('oneId')
    const tab = call.number('selectType')
    const side = call.number('sideType')
    const viewer = call.user.userId
    const called = calls.filter(({ id }) => id === themeId).map(({ userId }) => userId)
    return showFeed(
      service,
      call,
      ({ places, userId = '', isEssence, sideType, ahaUsers }) =>
        places.includes(themeId) &&
        (!side || sideType === side) &&
        (tab !== MINE || userId === viewer) &&
        (tab !== FOLLOWS || follows.some(({ from, to }) => from === viewer && to === userId)) &&
        (tab !== FEATURED || isEssence === 1) &&
        (tab !== MENTOR_AHA || !!ahaUsers?.some(({ isMentor }) => isMentor === 1)) &&
        (tab !== CALLED || called.includes(userId)),
    )
  })

  service.post(`${FUTURE}/themeCommentDraftSave`, (call) => {
    const themeId = call.text('themeId')
    const answers = call.own(answersTo(themeId)).length
    themeDrafts.push({ userId: call.user.userId, themeId, comment: call.text('comment'), answers })
  })
  service.post('/v2/user/learning/attentionSave', (call) => {
    const { userId } = call.user
    const themeId = call.text('oneId')
    const known = themeFollows.findIndex((one) => one.userId === userId && one.themeId === themeId)
    if (known < 0) themeFollows.push({ userId, themeId })
    else themeFollows.splice(known, 1)
  })
})
