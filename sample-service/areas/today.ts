// The Today screen. Somebody who has done nothing yet gets the tip and nothing else.
import type { DailyTip } from '../../src/components/tips/tips'
import type {
  CampRecord,
  DebateRecord,
  LessonRecord,
  PlanName,
  SevenDayGains,
} from '../../src/views/home/types'
import {
  type Call,
  card,
  cover,
  day,
  defineArea,
  found,
  inLang,
  personOf,
  ResultCode,
  showFeed,
  textIn,
} from '../area'
import { sidesOf, standOf, votesLeft } from '../debates'
import { countPosts, findLesson, pointsFor, unlessNew } from '../learning'
import { skillsOf } from '../passport'

/**
 * Answers the Today screen and the figures about a person's week. At setup, finished lessons are
 * turned into points and the points are sorted; the weekly score and the score log later read that
 * shared list. The recommendations, camps, debate and top posts pass through one filter that holds
 * them back from newcomers, while the tip does not. The weekly figures share one date filter, so
 * they cover the same span.
 */
const SQUARES = '/v2/c/squares'
const HOMEPAGE = '/v2/c/homepage'

const ENDED = 3
const CAMP = 3
const PLAN = 4
const LIVE_POSTS = ['post-2', 'post-4', 'post-7']

export default defineArea((service) => {
  const { tip, pastTips, debates, debateVotes, lessons, posts, follows, points, weeklyViews } = service.data
  const { camps, done, enrollingCamps, memberships, selfPlans } = service.data
  // Gives finished lessons their points once, at setup. An id that belongs to no lesson is
  // skipped.
  for (const { id, userId, addTime } of done) {
    const lesson = findLesson(service, id)
    if (lesson) points.push(pointsFor(lesson, userId, addTime))
  }
  // Newest first, with times compared as text. It has to follow the loop above, or the points
  // added there would stand at the end of the log.
  points.sort((a, b) => String(b.addTime).localeCompare(String(a.addTime)))

  service.get(`${SQUARES}/getEverydayTip`, ({ origin }): DailyTip => ({
    ...tip,
    originUrl: origin + tip.originUrl,
  }))
  service.get(`${SQUARES}/getEveryTipsShare`, (call) => {
    const { name = '', originName = '' } = found(
      [tip, ...pastTips].find(({ tipsId }) => tipsId === call.text('tipsId')),
    )
    const lines = [name, originName].map((text) => textIn(call.lang, text))
    // A type other than 0 swaps the two lines: with name A and originName B the card shows B
    // first, then A.
    return { imgUrl: call.origin + card(...(call.number('type') ? lines.toReversed() : lines)) }
  })

  // Closed lessons and those without an adviceTime are left out.
  service.get(`${SQUARES}/recommendLesson`, (call): LessonRecord[] =>
    unlessNew(service, call, lessons)
      .filter(({ closed, adviceTime }) => !closed && adviceTime)
      .map(({ lessonCode, name, topic, lessonType, adviceTime }) => ({
        lessonCode,
        versionId: '1',
        lessonExtId: lessonCode,
        name,
        ossImage: cover(lessonCode),
        lessonType,
        adviceTime,
        commentNum: countPosts(service, lessonCode),
        topic: { name: topic.topicName, topicExtId: topic.topicExtId, type: topic.type },
      })),
  )
  // A membership still under review does not count, so such a camp shows as not signed up and
  // stays out of the plan list.
  const isMember = (call: Call, camp?: string) =>
    call.own(memberships).some(({ activityId, isUnderReview }) => activityId === camp && !isUnderReview)
  service.get(`${SQUARES}/getEnrollingCamps`, (call) =>
    unlessNew(service, call, enrollingCamps).map((camp): CampRecord => ({
      ...camp,
      isSignUp: isMember(call, camp.activityId) ? 1 : 2,
    })),
  )
  // Puts two sources into one list: camps that have not ended and where the caller is a member,
  // then self-made plans with the caller among the learners. The planType tells them apart.
  service.get('/v2/selfBuild/getMinePlanNameList', (call): PlanName[] => [
    ...camps
      .filter(({ activityId, statement }) => statement !== ENDED && isMember(call, activityId))
      .map(({ activityId, name, plan }) => ({
        ...{ planType: CAMP, planExtId: plan?.planCode, activityId, name },
      })),
    ...selfPlans
      .filter(({ learners }) => learners.includes(call.user.userId))
      .map(({ planExtId, name }) => ({ planType: PLAN, planExtId, name })),
  ])
  service.get('/v2/operation/communityFuture/ugcDayTopList', (call) =>
    unlessNew(service, call, showFeed(service, call, ({ ugcId }) => LIVE_POSTS.includes(ugcId)).items ?? []),
  )

  service.get(`${SQUARES}/getEverydayDebate`, (call): DebateRecord => {
    const [debate] = unlessNew(service, call, debates)
    // No debate is left for a newcomer or when the list is empty, and an empty record is the
    // answer.
    if (!debate) return {}
    // The caller's side is taken out of the counts because the app expects it as sideType. Without
    // a side, isVote becomes 2.
    const { mySide, ...counts } = standOf(service, call, debate)
    const avatarList = [...sidesOf(service, debate).keys()].map((id) => ({
      avatarUrl: personOf(service, id).avatar,
    }))
    return { ...debate, ...counts, avatarList, sideType: mySide, isVote: mySide ? 1 : 2 }
  })
  service.post('/v2/operation/community/debateVote', (call) => {
    const debate = found(
      debates.find(({ debateId }) => debateId === call.text('debateId')),
      ResultCode.DEBATE_DELETED,
      inLang({ zh: '辩论已被删除', en: 'This debate was deleted' }),
    )
    const { userId } = call.user
    // Stored before the answer is built, so that the standing and the votes left are worked out
    // with this vote included.
    debateVotes.push({ userId, debateId: debate.debateId, sideType: call.number('sideType') })
    return { ...standOf(service, call, debate), times: votesLeft(service, call, debate) }
  })

  /** The app asks for the last week, or for everything. */
  const inRange = <T extends { addTime?: number | string }>(call: Call, rows: T[]) =>
    call.text('startTime') ? lastWeek(rows) : rows
  // Counts from midnight seven days back. A row without a time is read as '', which sorts before a
  // date text, so it drops out.
  const lastWeek = <T extends { addTime?: number | string }>(rows: T[]) =>
    rows.filter(({ addTime = '' }) => addTime >= day(-7, '00:00'))
  // Replies are left out, and so are posts whose list of ahas is missing or empty.
  const ownWithAha = (call: Call) =>
    call.own(posts).filter((post) => !post.rootUgcId && !!post.ahaUsers?.length)

  service.get(`${HOMEPAGE}/getSevenDayGains`, (call): SevenDayGains => {
    const { userId } = call.user
    // The week goes by the time of the post, not of the aha. Two such posts with 3 and 1 ahas give
    // an ahaCount of 4 and an ahaSpeechCount of 2.
    const withAha = lastWeek(ownWithAha(call))
    // Ids of older posts are kept on purpose of the next step: a reply from this week counts even
    // when the post it answers is older. The caller's own replies are taken off in the result.
    const ownIds = call.own(posts).map(({ ugcId }) => ugcId)
    const replies = lastWeek(posts).filter(({ rootUgcId = '' }) => ownIds.includes(rootUgcId))
    return {
      abilityTagCount: skillsOf(service, userId, day(-7, '00:00')).size,
      speechExposureCount: weeklyViews[userId],
      leadershipScore: lastWeek(call.own(points)).reduce((sum, { numValue = 0 }) => sum + numValue, 0),
      ahaCount: withAha.reduce((sum, { ahaUsers = [] }) => sum + ahaUsers.length, 0),
      ahaSpeechCount: withAha.length,
      newFollowerCount: lastWeek(follows).filter(({ to }) => to === userId).length,
      ugcReplyCount: replies.filter((reply) => reply.userId !== userId).length,
    }
  })
  service.get(`${HOMEPAGE}/leadershipScoreLogDetailList`, (call) => {
    // Without a userId the log is the caller's own.
    const owner = call.text('userId') || call.user.userId
    // Filtered by owner before paging; the other way round, pages would come out short.
    return call.page(inRange(call, points).filter(({ userId }) => userId === owner))
  })
  service.get('/v2/c/homepageFuture/getMyAhaDynamic', (call) => {
    // The range is applied here because the feed picks posts by a test on each post, for which the
    // ids are enough.
    const shown = inRange(call, ownWithAha(call)).map(({ ugcId }) => ugcId)
    return showFeed(service, call, ({ ugcId }) => shown.includes(ugcId))
  })
})
