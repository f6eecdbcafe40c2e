import type { PlanCardItem } from '@/components/cards/types'
import { httpGet, httpPost, type PageResult } from '@/core/http'
import type { PlanCommunity, PlanPath, SelfPlan } from './types'

const PLANS = '/v2/selfBuild'
const FUTURE = '/v2/operation/communityFuture'

/** A row of the plan lists. */
export interface SelfPlanListItem extends PlanCardItem {
  planExtId: string
  ossImagePcUrl?: string
}

const ALL = { page: 1, limit: 9999 }
export const getMineSelfPlan = () =>
  httpGet<PageResult<SelfPlanListItem>>('/v1/selfBuild/getMineSelfPlan', ALL)
export const getRecommendSelfPlan = () =>
  httpGet<PageResult<SelfPlanListItem>>('/v1/selfBuild/getRecommendSelfPlan', ALL)

export const getSelfPlanMain = (planExtId: string) =>
  httpGet<SelfPlan>(`${PLANS}/getSelfPlanMain`, { planExtId })
/** Joins the plan, or leaves it. */
export const joinSelfPlan = (planExtId: string) => httpPost(`${PLANS}/joinSelfPlan`, { planExtId })
export const saveSelfPlanResources = (planExtId: string, planPaths: PlanPath[]) =>
  httpPost(`${PLANS}/saveSelfPlanResources`, { planExtId, planPaths })
export const setSelfPlanConfig = (planExtId: string, { publicType, twCreater }: PlanCommunity) =>
  httpPost(`${PLANS}/setSelfPlanConfig`, { publicType, twCreater, planExtId })

export const getMunityDetail = (munityId?: string) =>
  httpGet<PlanCommunity>(`${FUTURE}/munityDetail`, { munityId })
