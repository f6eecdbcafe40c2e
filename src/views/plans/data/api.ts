// What the service counts for a learning plan.
import { httpGet, httpPost } from '@/core/service/http'

const PLANS = '/v2/selfBuild'

/** How many have joined, begun, and finished all. */
export interface PlanFunnel {
  userCount?: number
  useStartCount?: number
  finishCount?: number
}
export interface PlanOverview {
  ugcCount?: number
  ahaCount?: number
}
export interface PlanLearnerStat {
  userId: string
  avatarUrl?: string
  realname?: string
  /** Of the plan's contents */
  finishNum?: number
  /** The place, where it isn't that of the row */
  index?: number
}
export interface PlanContentStat {
  oneExtId: string
  ossImage?: string
  name?: string
  /** Learners */
  finishNum?: number
}
/** By posts or by Aha in the plan's discussion */
export interface PlanRankRow {
  userId: string
  sort: number
  avatar?: string
  name?: string
  ugcCount?: number
  ahaCount?: number
  finishNum?: number
}

interface Content {
  ossImage?: string
  name?: string
}
export interface PlanLearnerDetail {
  avatarUrl?: string
  realname?: string
  unFinishNum?: number
  finishList?: Content[]
  unFinishList?: Content[]
}
interface Learner {
  avatarUrl?: string
  realname?: string
}
export interface PlanContentDetail extends Content {
  /** Of which the content consists */
  unitNum?: number
  finishList?: (Learner & { finishTime?: string })[]
  /** `finishStatus` 2: under way; `finishNum` units are done. */
  unFinishList?: (Learner & { finishStatus?: number; finishNum?: number })[]
}

export const RankKind = { Posts: 2, Aha: 3 } as const

export const funnelPlan = (planExtId: string) => httpGet<PlanFunnel>(`${PLANS}/funnelPlan`, { planExtId })
export const overviewPlan = (planExtId: string) =>
  httpGet<PlanOverview>(`${PLANS}/overviewPlan`, { planExtId, type: 1 })
export const rankPlan = (planExtId: string, type: number) =>
  httpGet<{ overviewPlan?: PlanRankRow[]; myPlan?: PlanRankRow }>(`${PLANS}/overviewPlan`, {
    planExtId,
    type,
  })

/** In the order of the ranking */
export const selfPlanUserStatList = (planExtId: string, page: number, limit: number) =>
  httpGet<{ items?: PlanLearnerStat[]; mineIndex?: PlanLearnerStat }>(`${PLANS}/selfPlanUserStatList`, {
    planExtId,
    page,
    limit,
  })
export const selfPlanFinishStat = (planExtId: string) =>
  httpGet<PlanContentStat[]>(`${PLANS}/selfPlanFinishStat`, { planExtId })

export const selfPlanUserStatDetail = (planExtId: string, userId: string) =>
  httpGet<PlanLearnerDetail>(`${PLANS}/selfPlanUserStatDetail`, { planExtId, userId })
export const selfPlanFinishStatDetail = (planExtId: string, oneExtId: string) =>
  httpGet<PlanContentDetail>(`${PLANS}/selfPlanFinishStatDetail`, { planExtId, oneExtId })

/** The service mails a table. */
export const selfPlanUserStatDownload = (planExtId: string, email: string) =>
  httpPost(`${PLANS}/selfPlanUserStatDownload`, { planExtId, email })
export const selfPlanFinishStatDownload = (planExtId: string, email: string) =>
  httpPost(`${PLANS}/selfPlanFinishStatDownload`, { planExtId, email })
