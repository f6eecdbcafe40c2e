import type { ActionItem } from '@/components/actionPlan/types'
import type { AbilityAction } from '@/components/create/types'
import { httpGet, type PageResult } from '@/core/service/http'

const LEARNING = '/v2/user/learning'

/** An action as the list of all has it. */
export interface AbilityActionRecord extends AbilityAction {
  topicName?: string
  coverUrl?: string
}

export const abilityActionList = (page: number) =>
  httpGet<PageResult<AbilityActionRecord>>(`${LEARNING}/abilityActionList`, { page, limit: 20 })

/** What a learner plans to do after one lesson. */
interface UnitPlan {
  planId: string
  title: string
  /** What the lesson asks for, as markup. */
  content: string
  options?: ActionItem[]
}

export const unitPlanDetail = (planId: string) => httpGet<UnitPlan>(`${LEARNING}/unitPlanDetail`, { planId })

export interface PlanFeedback {
  avatar?: string
  toName: string
  /** `relations` (components/actionPlan/invitation) has them. */
  relation: number
  toPosition: string
  stars: number
  addTime: string
  comment: string
}

export const shareAakCommentList = (planId: string, page: number) =>
  httpGet<PageResult<PlanFeedback>>(`${LEARNING}/shareAakCommentList`, { planId, page, limit: 10 })
