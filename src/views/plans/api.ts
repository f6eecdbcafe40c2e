import type { PlanCardItem, TopicCardItem } from '@/components/cards/types'
import type { InviteMember } from '@/components/community/types'
import { httpGet, httpPost, type PageResult } from '@/core/service/http'
import { xapiGet } from '@/core/service/xapi'
import { readUserInfo } from '@/core/session/session'
import type { LearntLesson, SavedLesson } from './picker/candidates'
import type { PlanCommunity, PlanPath, PlanTopic, SelfPlan } from './types'

const PLANS = '/v2/selfBuild'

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

type PlanPaths = (PlanPath | null)[]

/** What is on its way into a plan. */
let saving: Promise<unknown> | undefined
/** Who turns back while something is being saved finds the plan with it. */
export async function getSelfPlanMain(planExtId: string) {
  await saving
  return httpGet<SelfPlan>(`${PLANS}/getSelfPlanMain`, { planExtId })
}
/** Joins the plan, or leaves it. */
export const joinSelfPlan = (planExtId: string) => httpPost(`${PLANS}/joinSelfPlan`, { planExtId })
/** `getPaths` may ask for the newest plan first. */
export async function saveSelfPlanResources(planExtId: string, getPaths: () => Promise<PlanPaths>) {
  const request = getPaths().then(async (planPaths) => {
    await httpPost(`${PLANS}/saveSelfPlanResources`, { planExtId, planPaths })
    return planPaths
  })
  saving = request.catch(() => undefined)
  return request
}
export const setSelfPlanConfig = (planExtId: string, { publicType, twCreater }: PlanCommunity) =>
  httpPost(`${PLANS}/setSelfPlanConfig`, { publicType, twCreater, planExtId })

/** The colleagues whom one can invite. */
export const inviteUserToPlanSave = (planExtId: string, members: InviteMember[]) =>
  httpPost('/v2/operation/communityAnnounce/inviteUserToPlanSave', {
    userListId: members.map(({ userId }) => userId),
    planExtId,
  })
/** The address of a picture that invites to the plan. */
export const getSelfPlanInvitePic = (planExtId: string) =>
  httpGet<string>(`${PLANS}/getSelfPlanInvitePic`, { planExtId })

/** The plan for the choice of its contents. */
export const getPlanToFill = (planExtId: string) =>
  httpGet<SelfPlan>('/v1/selfBuild/getSelfPlanMain', { planExtId })
export function getLearnHistoryLesson() {
  const { userId, enterpriseId } = readUserInfo()
  return xapiGet<{ items: LearntLesson[] }>('/v1/front/learnHistoryLesson', { userId, enterpriseId })
}
export const getMyCollected = () =>
  httpGet<{ items: SavedLesson[] }>('/v2/user/account/getMyCollected', { isAllLesson: 1 })

const ALL_TYPES = { typeId: '-1' }
type Topics = (PlanTopic & TopicCardItem)[]
export const voxenList = () => httpGet<Topics>('/v2/c/study/voxenList', ALL_TYPES)
export const topicCoreList = () => httpGet<Topics>('/v2/c/study/topicCoreList', ALL_TYPES)
