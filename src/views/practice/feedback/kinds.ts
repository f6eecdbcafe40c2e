// What somebody can be asked for feedback on, by the key in the link's query.
import { httpGet, httpPost } from '@/core/service/http'
import { settings } from '@/platform/settings'
import type { FormReview, PlanReview, ReviewInvitation, TaskReview } from './types'

const LEARNING = '/v2/user/learning'
const IWILL = '/v2/user/iwill'

type Query = Partial<Record<string, string>>

export interface Feedback {
  stars: number
  comment: string
}

interface Kind<Review extends ReviewInvitation> {
  getDetail: (query: Query) => Promise<Review | null>
  save: (query: Query, feedback: Feedback) => Promise<unknown>
}

async function iwillAskDetail({ uiaId }: Query): Promise<ReviewInvitation | null> {
  const evaluation = await fetch(settings.IWILL_EVALUATION_URL)
  if (!evaluation.ok) throw new Error('The evaluation is missing')
  return httpGet(`${IWILL}/iwillAskDetail`, { uiaId })
}

const ofForm = ({ formId, planWorkshopId }: Query) => ({ usaId: formId, planWorkshopId })

const plan: Kind<PlanReview> = {
  // The service knows these requests by the other name.
  getDetail: ({ uaaId }) => httpGet(`${LEARNING}/unitPlanDetailToOther`, { usaId: uaaId }),
  save: ({ uaaId }, feedback) => httpPost(`${LEARNING}/unitPlanCommentSave`, { usaId: uaaId, ...feedback }),
}
const iWill: Kind<ReviewInvitation> = {
  getDetail: iwillAskDetail,
  save: ({ uiaId }, feedback) => httpPost(`${IWILL}/iwillAskCommentSave`, { uiaId, ...feedback }),
}
const task: Kind<TaskReview> = {
  getDetail: ({ usaId }) => httpGet(`${LEARNING}/taskDetailToOther`, { usaId }),
  save: ({ usaId }, feedback) => httpPost(`${LEARNING}/taskCommentSave`, { usaId, ...feedback }),
}
const form: Kind<FormReview> = {
  getDetail: (query) => httpGet(`${LEARNING}/formDetailToOther`, ofForm(query)),
  save: (query, feedback) => httpPost(`${LEARNING}/taskCommentSave`, { ...ofForm(query), ...feedback }),
}

export const feedbackKinds = { uaaId: plan, uiaId: iWill, usaId: task, formId: form }
export type FeedbackKey = keyof typeof feedbackKinds
