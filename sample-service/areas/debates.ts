// The debates of the campus: their pages and what their founders change. Votes are in `today.ts`, answers in
// `posts.ts` and `courseThemes.ts`.
import type { CampusDebate } from '../../src/views/debate/types'
import { type Call, defineArea, found, inLang, NAMELESS, positionsOf, ResultCode } from '../area'
import { standOf, votesLeft } from '../debates'

/**
 * Shows a campus debate and saves changes to it, after adding the campus debates with their calls,
 * themes and answers to the shared lists. What belongs to one debate is spread out: title and
 * sides in `debates`, text and founder in `debateStories` under its debateId, a row in `themes`
 * and a title in posts. The page gathers these with the caller's vote and answers, and the edit
 * has to change the title in each place that holds it.
 */
export default defineArea((service) => {
  const { calls, debates, debateStories, posts, tenants, themeLessons, themes } = service.data
  calls.push(...service.data.debateCalls)
  debates.push(...service.data.campusDebates)
  themes.push(...service.data.debateThemes)
  posts.push(...service.data.debateAnswers)
  // Both keys hold the same list, so a change made in it shows under either.
  themeLessons['debate-review'] = themeLessons['theme-meetings']!

  const findDebate = (key: 'oneId' | 'themeId', id: string) =>
    found(
      debates.find((debate) => debate[key] === id),
      ResultCode.TOPIC_DELETED,
      inLang({ zh: '辩论已被删除', en: 'This debate was deleted' }),
    )

  service.get('/v2/operation/campus/getThemeDetail', (call: Call): CampusDebate => {
    // The themeId of this request carries the debate's oneId; editDebateTheme below looks up the
    // real themeId.
    const debate = findDebate('oneId', call.text('themeId'))
    // `by` is taken out because the rest of the story is spread into the reply. Left in, it would
    // send the founder's details even for an anonymous debate.
    const { by, ...story } = debateStories[debate.debateId]!
    // Answers may be placed under the debateId or the themeId, and both count. Replies to answers
    // don't.
    const answers = posts.filter(
      ({ places, rootUgcId }) =>
        !rootUgcId && [debate.debateId, debate.themeId].some((id) => places.includes(id)),
    )
    const own = call.own(answers)
    const stand = standOf(service, call, debate)
    const isOwn = by.userId === call.user.userId
    const { studentId, enterpriseUserId, avatar: avatarUrl, displayName } = by
    const { enterpriseId } = tenants[0]!
    // Order matters: the story may replace the fields before it, and the stand those of the story.
    // What follows is set last, so isVote is 1 exactly when mySide holds a side.
    return {
      type: 6,
      userFunAuth: 1,
      userId: story.isAnonymous === 1 && !isOwn ? '' : by.userId,
      // The names of those who ask without theirs stay in the service.
      userInfo:
        story.isAnonymous === 1
          ? { displayName: NAMELESS, studentId: isOwn ? studentId : '' }
          : { studentId, enterpriseUserId, avatarUrl, displayName },
      onCd: isOwn ? 1 : 2,
      isVisible: 1,
      enterpriseId,
      theme: { enterpriseId },
      ugcId: `ugc-${debate.debateId}`,
      myPositions: positionsOf(call),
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
    const title = call.edited('title', debate.title)
    const [redSide, blueSide] = [
      call.edited('redSide', debate.redSide),
      call.edited('blueSide', debate.blueSide),
    ]
    // Changes the stored debate itself, so whatever reads `debates` sees the new title and sides.
    Object.assign(debate, { title, redSide, blueSide })
    const story = debateStories[debate.debateId]!
    story.content = call.edited('content', story.content)
    // Lists of topics, and what was said in it, name it as well.
    const row = themes.find(({ theme }) => theme.themeId === debate.themeId)
    // A debate without a row in `themes` has no name to change there.
    if (row) row.theme.themename = title
    for (const { finalResourcesInfo } of posts)
      if (finalResourcesInfo?.theme?.themeId === debate.themeId) finalResourcesInfo.theme.title = title
  })
})
