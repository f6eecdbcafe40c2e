// People's homes: who they are, what they have achieved, and who has blocked them.
import type { AchieveData } from '../../src/views/profile/achievements'
import type { HomeRecord } from '../../src/views/profile/api'
import type { FootprintCounts } from '../../src/views/profile/footprint'
import { type Call, defineArea, figuresOf, found, knownIn } from '../area'
import type { StoredPlan } from '../data/plans'
import { studiedDays } from '../learning'
import { passportOf, passportTopicOf } from '../passport'

const HOMEPAGE = '/v2/c/homepage'

export default defineArea((service) => {
  const { posts, follows, blocks, homes } = service.data
  const { passportTypes } = service.data

  /** Whose home it is: by default the caller's own. */
  const ownerOf = (call: Call) => {
    // Without an id in the call, the caller's own is looked up in the same way.
    const id = call.text('enterpriseUserId') || call.user.enterpriseUserId
    return found(knownIn(service).find(({ enterpriseUserId }) => enterpriseUserId === id))
  }

  service.get(`${HOMEPAGE}/getUserInfo`, (call): HomeRecord => {
    const owner = ownerOf(call)
    const [me, them] = [call.user.userId, owner.userId]
    // The two directions together make the attention below: 1 when neither follows, 2 when only
    // the caller does, 4 when only the owner does, 3 when both do.
    const isFollowed = follows.some(({ from, to }) => from === me && to === them)
    const isFollower = follows.some(({ from, to }) => from === them && to === me)
    const isBlocked = blocks.some(({ from, to }) => from === me && to === them)
    // Picked by name, so a field added to the stored person doesn't reach the app unless it is
    // listed here too.
    const { userId, studentId, avatar, displayName, realname, userName, department, position } = owner
    return {
      ...{ userId, studentId, avatar, displayName, realname, userName, department, position },
      showAttention: isBlocked ? 2 : 1,
      attention: isFollowed ? (isFollower ? 3 : 2) : isFollower ? 4 : 1,
      isBlock: Number(isBlocked),
    }
  })
  // The order of the spreads matters. The score summed from points gives way to one in the home's
  // stored achievements, the figures override those in turn, and the counts written after them win
  // over everything before.
  service.get(`${HOMEPAGE}/getAchieveData`, (call): AchieveData => {
    const { userId } = ownerOf(call)
    const { certificates, medals, points } = service.data
    return {
      leadershipScore: points
        .filter((entry) => entry.userId === userId)
        .reduce((sum, { numValue = 0 }) => sum + numValue, 0),
      ...homes[userId]?.achievements,
      ...figuresOf(service, { author: userId, viewer: call.user.userId }),
      badges: medals.filter((medal) => medal.userId === userId).length,
      certificates: certificates.filter((certificate) => certificate.userId === userId).length,
      funsCount: follows.filter(({ to }) => to === userId).length,
      attentionCount: follows.filter(({ from }) => from === userId).length,
    }
  })
  // Unlike the routes above this takes no owner: it counts what the caller has done.
  service.get(`${HOMEPAGE}/footprint`, (call): FootprintCounts => {
    const { userId } = call.user
    const { actions, cases, collected, memberships, selfPlans, themes } = service.data
    // Plans the caller joined count as well as those they made.
    const isOwnPlan = (plan: StoredPlan) => plan.userId === userId || plan.learners.includes(userId)
    // Only posts without a rootUgcId are counted. The study history adds up lessons day by day, so
    // one listed on two days counts twice.
    return {
      commentCount: call.own(posts).filter(({ rootUgcId }) => !rootUgcId).length,
      collectCount: call.own(collected).length,
      studyHistoryCount: studiedDays(service, userId).flatMap(({ lessons }) => lessons).length,
      actionCount: call.own(actions).length,
      themeCount: call.own(themes).length,
      caseCount: cases.filter(({ authorId }) => authorId === userId).length,
      selfPlanCount: selfPlans.filter(isOwnPlan).length,
      activityCount: call.own(memberships).length,
    }
  })

  service.get('/v2/c/study/topicTypeList', () => passportTypes)
  // A typeId of "-1" asks for every type; any other keeps only the topics of that type.
  service.get(`${HOMEPAGE}/topicAssessLightList`, (call) =>
    passportOf(service, ownerOf(call).userId).filter(({ typeId }) =>
      ['-1', typeId].includes(call.text('typeId')),
    ),
  )
  service.get(`${HOMEPAGE}/topicAssessDetail`, (call) =>
    passportTopicOf(service, ownerOf(call).userId, call.text('topicExtId')),
  )

  // A block ends the following on both sides.
  service.post(`${HOMEPAGE}/blockUser`, (call) => {
    const [from, to] = [call.user.userId, call.text('blockedUserId')]
    const known = blocks.findIndex((block) => block.from === from && block.to === to)
    // The same call blocks and unblocks: a second one lifts the block and ends here. The follows
    // that the first one removed don't come back.
    if (known >= 0) return void blocks.splice(known, 1)
    blocks.push({ from, to })
    const ids = [from, to]
    // Drops a follow only if both its ends are among the two, so their follows of other people
    // remain.
    const kept = follows.filter((follow) => !(ids.includes(follow.from) && ids.includes(follow.to)))
    // Emptied and refilled in place, because the routes above hold this very array; a new one
    // would leave them reading the old follows.
    follows.splice(0, follows.length, ...kept)
  })
})
