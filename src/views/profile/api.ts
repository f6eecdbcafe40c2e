import type { PlanCardItem } from '@/components/cards/types'
import { httpPost, type PageResult } from '@/core/service/http'
import { getShown } from '@/core/service/shown'
import type { AchieveData } from './achievements'
import type { FootprintCounts } from './footprint'

const HOMEPAGE = '/v2/c/homepage'

/** Somebody as the signed-in user sees them. */
export interface HomeRecord {
  userId?: string
  studentId?: string
  avatar?: string
  displayName?: string
  realname?: string
  userName?: string
  department?: string
  position?: string
  /** 1: the user may follow them. */
  showAttention?: number
  /** 1 neither follows, 2 the user follows, 3 both, 4 they follow the user */
  attention?: number
  /** 0: the user hasn't blocked them. */
  isBlock?: number
}

export interface OwnPlan extends PlanCardItem {
  planExtId?: string
}

export const getUserInfo = (enterpriseUserId?: string) =>
  getShown<HomeRecord>(`${HOMEPAGE}/getUserInfo`, { enterpriseUserId })
/** By default the signed-in user's own. */
export const getAchieveData = (enterpriseUserId?: string) =>
  getShown<AchieveData>(`${HOMEPAGE}/getAchieveData`, { enterpriseUserId })
export const getFootprint = () => getShown<FootprintCounts>(`${HOMEPAGE}/footprint`)
/** The learning plans that the signed-in user has built, all at once. */
export const getMineSelfPlan = () =>
  getShown<PageResult<OwnPlan>>('/v2/selfBuild/getMineSelfPlan', { page: 1, limit: 9999 })
/** Blocks somebody, or ends that. */
export const blockUser = (userId?: string, blockedUserId?: string) =>
  httpPost(`${HOMEPAGE}/blockUser`, { userId, blockedUserId })
