// Learning plans that people build: their lists, contents, learners and settings.
import { isThere } from '../../src/core/service/nulls'
import type { SelfPlanListItem } from '../../src/views/plans/api'
import type { LearntLesson } from '../../src/views/plans/picker/candidates'
import type { PlanPath, SelfPlan, SelfPlanResource } from '../../src/views/plans/types'
import { ToolbarCode } from '../../src/core/service/kinds'
import {
  type Call,
  card,
  defineArea,
  fail,
  found,
  inLang,
  newId,
  notify,
  personOf,
  ResultCode,
  Tab,
  textIn,
} from '../area'
import type { StoredPlan } from '../data/plans'
import { studiedDays, unlessNew } from '../learning'
import { refuseTaken } from '../names'
import { rateOf } from '../planProgress'

const PLANS = '/v2/selfBuild'
const PUBLIC = 1
/** So many lessons count as studied of late. */
const RECENT = 6

export default defineArea((service) => {
  const { selfPlans, planLessons, planTopics, planThemes, planPosts, planInvitations } = service.data
  const { posts, themes } = service.data
  // Adds to the lists that the whole service shares. This has to run once for the same data, or
  // the plans' themes and posts would appear twice.
  themes.push(...planThemes)
  posts.push(...planPosts)

  const findPlan = (call: Call) =>
    found(
      selfPlans.find(({ planExtId }) => planExtId === call.text('planExtId')),
      ResultCode.NO_ACCESS,
    )

  // The index is the place within one part, so sort starts at 1 again in the next part.
  function showResource(call: Call, plan: StoredPlan, oneExtId: string, index: number): SelfPlanResource {
    const lesson = planLessons[oneExtId]
    const topic = planTopics[oneExtId]
    const { userId } = call.user
    // Progress is shown only to learners; anyone else sees 0, even if they studied the lesson
    // elsewhere.
    const rate = plan.learners.includes(userId) ? rateOf(service, call, oneExtId, userId) : 0
    // A topic is recognised first. Of the rest, lesson type 2 is an article and everything else
    // passes for a lesson, an unknown id included.
    const kind = topic
      ? ToolbarCode.Topic
      : lesson?.lessonType === 2
        ? ToolbarCode.Article
        : ToolbarCode.Lesson
    return {
      sort: index + 1,
      toolbarCode: String(kind),
      lesson: lesson ? { ...lesson, rate, isFinish: rate === 100 ? 1 : 2 } : {},
      topic: topic ?? {},
    }
  }

  // Both versions answer alike, so they share one set of handlers.
  for (const version of ['v1', 'v2']) {
    service.get(`/${version}/selfBuild/getSelfPlanMain`, (call): SelfPlan => {
      const plan = findPlan(call)
      // These three are taken out to be sent in another form. All other stored fields go to the
      // app as they are, so a field added to StoredPlan shows up there by itself.
      const { userId, learners, contents, ...details } = plan
      const creator = personOf(service, userId)
      const viewer = call.user.userId
      return {
        ...details,
        ...{ createUserId: userId, createUserName: creator.displayName, createUserAvatar: creator.avatar },
        learnNum: learners.length,
        isJoin: learners.includes(viewer) ? 1 : 2,
        planPaths: [
          {
            items: contents.map((part) => ({
              resources: part.map((id, index) => showResource(call, plan, id, index)),
            })),
          },
        ],
      }
    })
    service.get(`/${version}/selfBuild/getMineSelfPlan`, (call) => {
      const { userId } = call.user
      return call.page(
        selfPlans.filter((plan) => plan.userId === userId || plan.learners.includes(userId)),
        toRow,
      )
    })
  }
  // At most three learners give their pictures, while learnNum counts them all.
  function toRow({ planExtId, name, ossImagePcUrl, userId, learners }: StoredPlan): SelfPlanListItem {
    const { displayName, avatar: avatarUrl } = personOf(service, userId)
    return {
      ...{ planExtId, name, ossImagePcUrl, displayName, avatarUrl, learnNum: learners.length },
      userInfoList: learners.slice(0, 3).map((id) => ({ avatarUrl: personOf(service, id).avatar })),
    }
  }
  service.get('/v1/selfBuild/getRecommendSelfPlan', (call) => {
    const { userId } = call.user
    const others = selfPlans.filter(
      (plan) => plan.publicType === PUBLIC && plan.userId !== userId && !plan.learners.includes(userId),
    )
    return call.page(unlessNew(service, call, others), toRow)
  })
  // Differs from the route above: plans the caller joined stay in, and their own are listed even
  // when not public. Filtering the full list keeps its order and shows a plan once, even if both
  // conditions hold.
  service.get(`${PLANS}/getRecommendSelfPlanHasMine`, (call) => {
    const recommended = unlessNew(
      service,
      call,
      selfPlans.filter(({ publicType }) => publicType === PUBLIC),
    )
    const { userId } = call.user
    return call.page(
      selfPlans.filter((plan) => plan.userId === userId || recommended.includes(plan)),
      toRow,
    )
  })
  service.get(`${PLANS}/getUserCreateAuth`, () => ({ creatPlan: 1 }))

  service.post(`${PLANS}/editSelfPlan`, (call) => {
    const { userId } = call.user
    const [name, key] = [call.text('name'), call.text('ossImagePc')]
    // A known id means an edit; otherwise a new plan is made below.
    const known = selfPlans.find(({ planExtId }) => planExtId === call.text('planExtId'))
    // The plan's own name is left out of the comparison, or saving it without renaming would be
    // refused.
    refuseTaken(
      name,
      selfPlans.filter((plan) => plan !== known).map((plan) => plan.name),
    )
    const selfType = call.number('selfType')
    const changes = {
      name: call.edited('name', known?.name),
      introduction: call.edited('introduction', known?.introduction),
      endTime: call.text('endTime'),
      // Uploaded pictures lie in the storage, the app's own beside its pages.
      ossImagePcUrl: key.startsWith('user/') ? `/storage/${key}` : `/${key}`,
    }
    // An edit ends here, so selfType matters only when a plan is made.
    if (known) return Object.assign(known, changes).planExtId
    const planExtId = newId()
    // Put at the front, so the newest plan leads the lists. The maker is its first learner, and
    // type 2 starts with two empty parts instead of one.
    selfPlans.unshift({
      ...{ planExtId, userId, selfType, ...changes, munityId: `munity-${planExtId}` },
      ...{ publicType: 2, twCreater: 2, learners: [userId] },
      contents: selfType === 2 ? [[], []] : [[]],
    })
    return planExtId
  })

  service.post(`${PLANS}/joinSelfPlan`, (call) => {
    // The learners are the plan's own array, so changing them here changes the plan. A plan
    // without seats has no limit.
    const { planExtId, learners, seats = Infinity } = findPlan(call)
    const { userId } = call.user
    const place = learners.indexOf(userId)
    // The same call joins and leaves. Leaving comes before the check of the seats, or nobody could
    // leave a full plan.
    if (place >= 0) {
      learners.splice(place, 1)
      // They can be invited again.
      const known = planInvitations.findIndex((one) => one.planExtId === planExtId && one.userId === userId)
      if (known >= 0) planInvitations.splice(known, 1)
      return
    }
    if (learners.length >= seats)
      throw fail(ResultCode.INPUT_MISSING, inLang({ zh: '计划人数已满', en: 'This plan is full' }))
    learners.push(userId)
  })

  // What plans can be filled with: lessons studied of late, and topics.
  service.xapi.get('/v1/front/learnHistoryLesson', (call) => {
    // The six are taken before the lessons are looked up, so codes without a stored lesson make
    // the list shorter instead of letting older ones in.
    const studied = studiedDays(service, call.text('userId'))
      .flatMap(({ lessons }) => lessons)
      .slice(0, RECENT)
      .flatMap((code) => planLessons[code] ?? [])
    return call.page(studied, (lesson): LearntLesson => ({
      resourcesExtId: lesson.lessonExtId!,
      ...{ name: lesson.name, introduction: lesson.introduction, adviceTime: lesson.adviceTime },
      ...{ isLock: lesson.isLock, lesson_type: lesson.lessonType },
      ...{ oss_image: lesson.ossImage, oss_image_pc: lesson.ossImagePc },
    }))
  })
  service.get(`${PLANS}/getSelfPlanInvitePic`, (call) => {
    const { name, userId } = findPlan(call)
    const lines = [name, personOf(service, userId).displayName].map((text) => textIn(call.lang, text))
    return call.origin + card(...lines)
  })
  service.post('/v2/operation/communityAnnounce/inviteUserToPlanSave', (call) => {
    const { planExtId, name } = findPlan(call)
    for (const userId of call.list('userListId')) {
      // Someone invited before gets neither a second invitation nor a second notice, so the whole
      // list can be sent again.
      if (planInvitations.some((one) => one.planExtId === planExtId && one.userId === userId)) continue
      planInvitations.push({ planExtId, userId })
      notify(service, userId, Tab.Learning, call.user, { type: 291, planExt: { planExtId, name } })
    }
  })

  // For changes to a plan. One that belongs to someone else fails with the same code as one that
  // doesn't exist.
  const findOwn = (call: Call) => {
    const plan = findPlan(call)
    if (plan.userId !== call.user.userId) throw fail(ResultCode.NO_ACCESS)
    return plan
  }
  service.post(`${PLANS}/saveSelfPlanResources`, (call) => {
    const plan = findOwn(call)
    // Only the first path is read, matching the single path that getSelfPlanMain sends.
    const [path] = call.list<PlanPath>('planPaths')
    const items = (found(path).items ?? []).filter(isThere)
    // Resources are put in order by their sort within each part: 3, 1, 2 is stored as 1, 2, 3, and
    // only the ids are kept. Each id has to be a stored lesson or topic. The new contents are
    // assigned once all are checked, so a failure leaves the old ones whole.
    plan.contents = items.map(({ resources }) =>
      (resources ?? [])
        .filter(isThere)
        .sort((a, b) => a.sort! - b.sort!)
        .map(({ oneExtId }) =>
          found(oneExtId && (planLessons[oneExtId] ?? planTopics[oneExtId]) ? oneExtId : undefined),
        ),
    )
  })
  service.post(`${PLANS}/setSelfPlanConfig`, (call) => {
    Object.assign(findOwn(call), {
      publicType: call.number('publicType'),
      twCreater: call.number('twCreater'),
    })
  })
})
