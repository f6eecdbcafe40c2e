// What learners plan to do after lessons, and the feedback that others give on it without an account.
import type { ActionPlanItem } from '../../src/views/lesson/blocks/practice/types'
import {
  type Call,
  defineArea,
  fail,
  found,
  inLang,
  itemWith,
  lin,
  newId,
  notify,
  now,
  ownPart,
  personOf,
  ResultCode,
  Tab,
  wang,
  withFullAddresses,
} from '../area'
import { countLessons, findLesson } from '../learning'
import { plannedBy } from '../lessonItems'
import { placeInLesson } from '../themes'

/**
 * Keeps the actions that learners plan, and carries requests for feedback to people without an
 * account and their comments back. The routes share the arrays of `service.data` and change them
 * in place, so each request sees what earlier ones left. A plan comes from the lesson's content,
 * while actions, requests and feedback are rows that carry the learner's `userId`. A request must
 * be saved before its page can be shown or commented on, since both find the learner and the plan
 * by its `usaId`.
 */
const LEARNING = '/v2/user/learning'
/**
 * The longest time that an action may span, 7,776,000,000 ms.
 */
const MOST_MS = 90 * 24 * 60 * 60 * 1000
/** What the learner is to the invited person. */
const ROLES = [
  inLang({ zh: '下属', en: 'direct report' }),
  inLang({ zh: '同事', en: 'colleague' }),
  inLang({ zh: '学员', en: 'learner' }),
  inLang({ zh: '朋友', en: 'friend' }),
  inLang({ zh: 'QVX同学', en: 'QVX classmate' }),
  '其他',
]

export default defineArea((service) => {
  const { actions, moreActions, feedbackRequests, planFeedback, taskReview, formReview } = service.data
  // Done once, while the area is being set up, so the routes find both lists as one.
  actions.push(...moreActions)

  const planOf = (planId: string) => itemWith<ActionPlanItem>(service, { planId })

  // Looks only among the caller's own actions, so the id of somebody else's is refused just like
  // an unknown one.
  const ownAction = (call: Call) =>
    found(
      call
        .own(actions)
        .find(({ userLessonActionId }) => userLessonActionId === call.text('userLessonActionId')),
    )

  service.get(`${LEARNING}/unitPlanDetail`, (call) => {
    const { planId, title, content } = planOf(call.text('planId'))
    return { planId, title, content, options: plannedBy(service, call.user.userId, planId) }
  })
  service.post(`${LEARNING}/actionEdit`, (call) => {
    const [content, startTime, endTime] = ['content', 'startTime', 'endTime'].map((name) => call.text(name))
    if (!content) throw fail(ResultCode.INPUT_MISSING)
    // Exactly 90 days still pass: from 1 January to 1 April 2025 is allowed, to 2 April is not.
    // Without a start there is no limit to check.
    if (startTime && Date.parse(endTime!) - Date.parse(startTime) > MOST_MS)
      throw fail(ResultCode.INPUT_MISSING)
    const values = { content, startTime: startTime!, endTime: endTime! }
    // An id means an edit: the stored action gets the new values and keeps its plan, lesson and
    // state.
    if (call.text('userLessonActionId')) return Object.assign(ownAction(call), values)
    const plan = planOf(call.text('planId'))
    const { userId } = call.user
    const lessonExtId = call.text('lessonExtId')
    // If the lesson is not found, the action is still saved, without the names of lesson and
    // topic.
    const { name: lessonName, topic } = findLesson(service, lessonExtId) ?? {}
    const skill = { lessonExtId, lessonName, topicExtId: topic?.topicExtId }
    const item = { ...values, userLessonActionId: newId(), state: 1 }
    actions.unshift({ ...item, ...skill, useActionId: newId(), planId: plan.planId, userId, addTime: now() })
    // Planning one action completes the exercise for this learner. The mark is set before
    // `countLessons` runs, so that the count can take it in.
    Object.assign(ownPart(service, call, plan), { isUnitFinish: 1 })
    countLessons(service, call)
    return item
  })
  service.post(`${LEARNING}/actionState`, (call) => {
    ownAction(call).state = call.number('state')
  })
  service.post(`${LEARNING}/actionDele`, (call) => {
    // An unknown id is refused before `indexOf` runs; a -1 here would make `splice` remove the
    // last action of the list.
    actions.splice(actions.indexOf(ownAction(call)), 1)
  })
  service.get(`${LEARNING}/userActionSync`, (call) => void ownAction(call))

  service.get(`${LEARNING}/shareAakCommentList`, (call) =>
    call.page(call.own(planFeedback).filter(({ planId }) => planId === call.text('planId'))),
  )
  service.post(`${LEARNING}/unitPlanSave`, (call) => {
    // Going through `planOf` refuses a request for a plan that does not exist.
    const request = {
      usaId: newId(),
      planId: planOf(call.text('oneObjId')).planId,
      userId: call.user.userId,
      relation: call.number('relation'),
      toName: call.text('toName'),
      toPosition: call.text('toPosition'),
    }
    feedbackRequests.push(request)
    return { usaId: request.usaId }
  })

  // The `usaId` is all that the invited person has to show; no user is asked for.
  const requestOf = (call: Call) =>
    found(
      feedbackRequests.find(({ usaId }) => usaId === call.text('usaId')),
      ResultCode.INPUT_MISSING,
      inLang({ zh: '这个邀请已失效', en: 'This invitation is no longer valid' }),
    )
  service.get(`${LEARNING}/unitPlanDetailToOther`, (call) => {
    const { planId, relation, toName, userId } = requestOf(call)
    const { title, content } = planOf(planId)
    const learner = personOf(service, userId)
    // `relation` counts from 1, the list from 0: a 2 gives `ROLES[1]`, the colleague.
    return {
      toName,
      relation: ROLES[relation - 1],
      avatarUrl: learner.avatar,
      userName: learner.displayName,
      title,
      content,
      options: plannedBy(service, userId, planId),
    }
  })
  service.post(`${LEARNING}/unitPlanCommentSave`, (call) => {
    const { planId, userId, relation, toName, toPosition } = requestOf(call)
    const [stars, comment] = [call.number('stars'), call.text('comment')]
    // Zero stars count as no rating, so they are refused like an empty comment.
    if (!stars || !comment) throw fail(ResultCode.INPUT_MISSING)
    // Only stars and comment come from the sender. The rest is copied from the request, and
    // `userId` is the learner's, which is how `shareAakCommentList` finds the row as their own.
    planFeedback.unshift({ planId, userId, relation, toName, toPosition, stars, comment, addTime: now() })
    const message = {
      type: 261,
      title: inLang({ zh: `${toName}点评了你的行动计划`, en: `${toName} commented on your action plan` }),
      shareAskCommentModel: { comment },
      unitPlan: { planId, lessonExtId: placeInLesson(service, planId)?.lesson.lessonCode },
    }
    // The commenter has no account, so their name stands in the title, and the message is filed
    // under wang.
    notify(service, userId, Tab.Learning, wang, message)
  })

  // Requests for feedback on an "I will", a task and a form come from elsewhere.
  service.storage.get('/htmlJson/iwillEvaluation.json', () => Response.json({ questions: [] }))
  // A function, not a constant, so that a changed name or picture shows at the next request.
  const asker = () => {
    const { avatar: avatarUrl, displayName: userName } = personOf(service, lin.userId)
    return { avatarUrl, userName }
  }
  // `texts` comes last and hides what `taskReview` holds under that name; the route for tasks
  // below leaves it in.
  service.get('/v2/user/iwill/iwillAskDetail', () => ({ ...taskReview, ...asker(), texts: undefined }))
  service.post('/v2/user/iwill/iwillAskCommentSave', () => undefined)
  service.get(`${LEARNING}/taskDetailToOther`, (call) =>
    withFullAddresses(call, { ...taskReview, ...asker() }),
  )
  service.get(`${LEARNING}/formDetailToOther`, () => ({ ...formReview, ...asker() }))
  service.post(`${LEARNING}/taskCommentSave`, () => undefined)
})
