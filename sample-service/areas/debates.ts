// The debates of the campus: their pages and what their founders change. Votes are in `today.ts`, answers in
// `posts.ts` and `courseThemes.ts`.
import type { CampusDebate } from '../../src/views/debate/types'
import { type Call, defineArea, found, inLang, ResultCode } from '../area'
import { standOf, votesLeft } from '../debates'

export default defineArea((service) => {
  const { calls, debates, debateStories, posts, tenants, themeLessons, themes } = service.data
  calls.push(...service.data.debateCalls)
  debates.push(...service.data.campusDebates)
  themes.push(...service.data.debateThemes)
  posts.push(...service.data.debateAnswers)
  themeLessons['debate-review'] = themeLessons['theme-meetings']!

  const findDebate = (key: 'oneId' | 'themeId', id: string) =>
    found(
      debates.find((debate) => debate[key] === id),
      ResultCode.TOPIC_DELETED,
      inLang({ zh: '辩论已被删除', en: 'This debate was deleted' }),
    )

  service.get('/v2/operation/campus/getThemeDetail', (call: Call): CampusDebate => {
    const debate = findDebate('oneId', call.text('themeId'))
    const { by, ...story } = debateStories[debate.debateId]!
    const answers = posts.filter(
      ({ places, rootUgcId }) =>
        !rootUgcId && [debate.debateId, debate.themeId].some((id) => places.includes(id)),
    )
    const own = call.own(answers)
    const stand = standOf(service, call, debate)
    const { studentId, enterpriseUserId, avatar: avatarUrl, displayName } = by
    const { enterpriseId } = tenants[0]!
    return {
      type: 6,
      userFunAuth: 1,
      userId: by.userId,
      // The names of those who ask without theirs stay in the service.
      userInfo:
        story.isAnonymous === 1
          ? { displayName: inLang({ zh: '某同学', en: 'Anonym' }) }
          : { studentId, enterpriseUserId, avatarUrl, displayName },
      onCd: by.userId === call.user.userId ? 1 : 2,
      isVisible: 1,
      enterpriseId,
      theme: { enterpriseId },
      ugcId: `ugc-${debate.debateId}`,
      myPositions: [],
      themeId: debate.themeId,
      oneId: debate.oneId,
      title: debate.title,
      redSide: debate.redSide,
      blueSide: debate.blueSide,
      debateRevote: debate.debateRevote,
      debateSpeck: 2,
      ...story,
      ...stand,
      sideType: stand.mySide,
      isVote: stand.mySide ? 1 : 2,
      times: votesLeft(service, call, debate),
      ahaNum: answers.reduce((sum, { ahaUsers = [] }) => sum + ahaUsers.length, 0),
      commentNum: answers.length,
      isComment: own.length ? 1 : 2,
      isReply: own.length ? 1 : 2,
    }
  })
  service.post('/v2/operation/communityFuture/editDebateTheme', (call) => {
    const debate = findDebate('themeId', call.text('themeId'))
    const [title, redSide, blueSide] = ['title', 'redSide', 'blueSide'].map((field) => call.text(field))
    Object.assign(debate, { title, redSide, blueSide })
    debateStories[debate.debateId]!.content = call.text('content')
  })
})
