// How learning plans go: who has come how far, and who says most.
import type {
  PlanContentDetail,
  PlanContentStat,
  PlanFunnel,
  PlanLearnerDetail,
  PlanLearnerStat,
  PlanRankRow,
} from '../../src/views/plans/data/api'
import { type Call, defineArea, found, personOf, ResultCode } from '../area'
import type { StoredPlan } from '../data/plans'
import { doneBy } from '../done'
import { checkContact } from '../oneTimeCodes'
import { lessonsOf, rateOf } from '../planProgress'

const PLANS = '/v2/selfBuild'
/**
 * Rates are percentages, and only a full one counts as finished.
 */
const DONE = 100
/**
 * The type of the overview: anything below this asks for the totals, this one ranks by posts, and
 * anything above ranks by ahas.
 */
const BY_POSTS = 2

export default defineArea((service) => {
  const { selfPlans, planLessons, planTopics, posts } = service.data

  const findPlan = (call: Call) =>
    found(
      selfPlans.find(({ planExtId }) => planExtId === call.text('planExtId')),
      ResultCode.NO_ACCESS,
    )
  // A content's id may be that of a lesson or of a topic. The lesson goes first; its picture
  // defaults to an empty text, which is why || and not ?? passes on to the topic's.
  const contentOf = (id: string) => {
    const { name, ossImage = '' } = planLessons[id] ?? {}
    const topic = planTopics[id]
    return { name: name ?? topic?.name, ossImage: ossImage || topic?.ossImagePc }
  }
  // One rate for each content, in the order of the flattened parts. The learner's detail below
  // relies on that order to match rates with contents by index.
  const ratesOf = (call: Call, plan: StoredPlan, userId: string) =>
    plan.contents.flat().map((id) => rateOf(service, call, id, userId))
  const countDone = (call: Call, plan: StoredPlan, userId: string) =>
    ratesOf(call, plan, userId).filter((rate) => rate === DONE).length
  const nameOf = (userId: string) => {
    const { displayName: realname, avatar: avatarUrl } = personOf(service, userId)
    return { realname, avatarUrl }
  }

  // Those who finished most come first. The sort is stable, so learners with equal counts keep the
  // order they have in the plan.
  const ranked = (call: Call, plan: StoredPlan): PlanLearnerStat[] =>
    plan.learners
      .map((userId) => ({ userId, ...nameOf(userId), finishNum: countDone(call, plan, userId) }))
      .sort((a, b) => b.finishNum - a.finishNum)

  // Starting means any rate above zero, so those who finished are among the starters too. The size
  // is tested first because in an empty plan everyone has done 0 of 0 and would count as finished.
  service.get(`${PLANS}/funnelPlan`, (call): PlanFunnel => {
    const plan = findPlan(call)
    const size = plan.contents.flat().length
    return {
      userCount: plan.learners.length,
      useStartCount: plan.learners.filter((userId) => ratesOf(call, plan, userId).some(Boolean)).length,
      finishCount: plan.learners.filter((userId) => size && countDone(call, plan, userId) === size).length,
    }
  })
  service.get(`${PLANS}/overviewPlan`, (call) => {
    const plan = findPlan(call)
    // Only posts that open a thread in the plan's own community count; replies carry a rootUgcId
    // and are left out.
    const said = posts.filter(({ places, rootUgcId }) => !rootUgcId && places.includes(plan.munityId))
    // Without a user it counts everyone's posts, even those of people who aren't learners of the
    // plan.
    const countOf = (userId?: string) => {
      const own = userId ? said.filter((post) => post.userId === userId) : said
      return {
        ugcCount: own.length,
        ahaCount: own.reduce((sum, post) => sum + (post.ahaUsers?.length ?? 0), 0),
      }
    }
    const kind = call.number('type')
    if (kind < BY_POSTS) return countOf()
    const figure = kind === BY_POSTS ? 'ugcCount' : 'ahaCount'
    // Learners with nothing to show are dropped before places are given: with 0, 3 and 5 posts,
    // the five get place 1, the three place 2 and the zero no row. Equal figures still get places
    // of their own. A caller without a row has no myPlan.
    const rows = plan.learners
      .map((userId) => {
        const { realname: name, avatarUrl: avatar } = nameOf(userId)
        return { userId, name, avatar, ...countOf(userId), finishNum: countDone(call, plan, userId) }
      })
      .filter((row) => row[figure])
      .sort((a, b) => b[figure] - a[figure])
      .map((row, i): PlanRankRow => ({ ...row, sort: i + 1 }))
    return {
      overviewPlan: rows,
      myPlan: rows.find(({ userId }) => userId === call.user.userId),
    }
  })

  service.get(`${PLANS}/selfPlanUserStatList`, (call) => {
    const rows = ranked(call, findPlan(call))
    // Searched in the whole ranking, not the page, so the caller sees their place even when it
    // lies on another page. Places count from 1; someone who isn't a learner gets none.
    const index = rows.findIndex(({ userId }) => userId === call.user.userId)
    return {
      items: call.page(rows).items,
      mineIndex: index < 0 ? undefined : { ...rows[index], index: index + 1 },
    }
  })
  service.get(`${PLANS}/selfPlanFinishStat`, (call): PlanContentStat[] => {
    const plan = findPlan(call)
    return plan.contents.flat().map((oneExtId) => ({
      oneExtId,
      ...contentOf(oneExtId),
      finishNum: plan.learners.filter((userId) => rateOf(service, call, oneExtId, userId) === DONE).length,
    }))
  })

  service.get(`${PLANS}/selfPlanUserStatDetail`, (call): PlanLearnerDetail => {
    const plan = findPlan(call)
    const userId = call.text('userId')
    const contents = plan.contents.flat().map(contentOf)
    // Comes from the same flattened contents as the list above, so one index fits both.
    const rates = ratesOf(call, plan, userId)
    const unFinishList = contents.filter((_, index) => rates[index] !== DONE)
    return {
      ...nameOf(userId),
      unFinishNum: unFinishList.length,
      finishList: contents.filter((_, index) => rates[index] === DONE),
      unFinishList,
    }
  })
  service.get(`${PLANS}/selfPlanFinishStatDetail`, (call): PlanContentDetail => {
    const plan = findPlan(call)
    const oneExtId = call.text('oneExtId')
    // A topic may stand for several lessons, so the finishing time is that of the first entry
    // among the learner's done things that matches one of them.
    const lessons = lessonsOf(service, oneExtId)
    // Worked out once and then split at 100. Below it, a learner with any progress has status 2
    // and one with none has 3; finishNum is the rate itself, out of the unitNum of 100.
    const rates = plan.learners.map((userId) => ({ userId, rate: rateOf(service, call, oneExtId, userId) }))
    return {
      ...contentOf(oneExtId),
      unitNum: DONE,
      finishList: rates
        .filter(({ rate }) => rate === DONE)
        .map(({ userId }) => ({
          ...nameOf(userId),
          finishTime: doneBy(service, userId).find(({ id }) => lessons.includes(id))?.addTime,
        })),
      unFinishList: rates
        .filter(({ rate }) => rate < DONE)
        .map(({ userId, rate }) => ({
          ...nameOf(userId),
          finishStatus: rate ? 2 : 3,
          finishNum: rate,
        })),
    }
  })

  // Both only check that the plan exists and then the contact; nothing is put together or
  // returned.
  for (const name of ['selfPlanUserStatDownload', 'selfPlanFinishStatDownload']) {
    service.post(`${PLANS}/${name}`, (call) => {
      findPlan(call)
      checkContact(call)
    })
  }
})
