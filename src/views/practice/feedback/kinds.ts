// What somebody can be asked for feedback on, by the key in the link's query.
import { httpGet, httpPost } from '@/core/service/http'
import { settings } from '@/platform/settings'
import type { FormReview, PlanReview, ReviewInvitation, TaskReview } from './types'

const LEARNING = '/v2/user/learning'
const IWILL = '/v2/user/iwill'

/** Who is asked may be anybody. */
const AS_GUEST = { needsNoSession: true }

type Query = Partial<Record<string, string>>

interface Feedback {
  stars: number
  comment: string
}

/**
 * How one kind of request is read and answered. Both functions pick the id they need out of the
 * link's query, and a detail may be null.
 */
interface Kind<Review extends ReviewInvitation> {
  getDetail: (query: Query) => Promise<Review | null>
  save: (query: Query, feedback: Feedback) => Promise<unknown>
}

/**
 * `fetch` resolves on an HTTP error too, hence the look at `ok`. Only the status counts, the body
 * is not read; when it is a failure, the service isn't asked for the detail.
 */
async function iwillAskDetail({ uiaId }: Query): Promise<ReviewInvitation | null> {
  const evaluation = await fetch(settings.IWILL_EVALUATION_URL)
  if (!evaluation.ok) throw new Error('The evaluation is missing')
  return httpGet(`${IWILL}/iwillAskDetail`, { uiaId }, AS_GUEST)
}

/**
 * Shared by reading and saving, so that both name the same form: `formId` goes out as `usaId`,
 * with `planWorkshopId` beside it.
 */
const ofForm = ({ formId, planWorkshopId }: Query) => ({ usaId: formId, planWorkshopId })

const plan: Kind<PlanReview> = {
  // The service knows these requests by the other name.
  getDetail: ({ uaaId }) => httpGet(`${LEARNING}/unitPlanDetailToOther`, { usaId: uaaId }, AS_GUEST),
  save: ({ uaaId }, feedback) =>
    httpPost(`${LEARNING}/unitPlanCommentSave`, { usaId: uaaId, ...feedback }, AS_GUEST),
}
const iWill: Kind<ReviewInvitation> = {
  getDetail: iwillAskDetail,
  save: ({ uiaId }, feedback) => httpPost(`${IWILL}/iwillAskCommentSave`, { uiaId, ...feedback }, AS_GUEST),
}
const task: Kind<TaskReview> = {
  getDetail: ({ usaId }) => httpGet(`${LEARNING}/taskDetailToOther`, { usaId }, AS_GUEST),
  save: ({ usaId }, feedback) => httpPost(`${LEARNING}/taskCommentSave`, { usaId, ...feedback }, AS_GUEST),
}
/**
 * Details come from an endpoint of their own, but the feedback is saved through the one for tasks.
 */
const form: Kind<FormReview> = {
  getDetail: (query) => httpGet(`${LEARNING}/formDetailToOther`, ofForm(query), AS_GUEST),
  save: (query, feedback) =>
    httpPost(`${LEARNING}/taskCommentSave`, { ...ofForm(query), ...feedback }, AS_GUEST),
}

/**
 * The keys are names of query parameters, and each kind reads the parameter of its own key;
 * renaming one here needs the same change in its kind and in the links.
 */
export const feedbackKinds = { uaaId: plan, uiaId: iWill, usaId: task, formId: form }
export type FeedbackKey = keyof typeof feedbackKinds
