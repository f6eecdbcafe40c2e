import { httpGet, httpPost } from '@/core/http'
import { shapeCamp } from './camp'
import type { IdentityForm } from './identity/identity'
import type { CampRecord, JoinedCamp, OpenCamp, PlanBase, PlanMain } from './types'

const CAMPUS = '/v2/operation/campus'
const COMMUNITY = '/v2/operation/community'
const LEARNING = '/v2/user/learning'

const ALL = { page: 1, limit: 9999 }

export interface JoinedCamps {
  activityList: JoinedCamp[]
  /** The filter answered */
  statement?: number
  activityProgressNum?: number
  finishActivityNum?: number
}
/** The learner's camps: 1 all, 2 running, 3 ended. */
export const joinActivity = (statement: number) =>
  httpGet<JoinedCamps>(`${CAMPUS}/joinActivity`, { statement, ...ALL })
export const suActivity = () => httpGet<OpenCamp[]>(`${CAMPUS}/suActivity`, ALL)

export const activityDetail = async (activityId: string): Promise<CampRecord> =>
  shapeCamp(await httpGet<CampRecord>(`${COMMUNITY}/activityDetail`, { activityId }))
/** A member leaves; who isn't one yet takes the registration back. */
export const cancelCommunity = (activityId: string, munityId?: string) =>
  httpPost(`${COMMUNITY}/cancelCommunity`, { activityId, munityId })
export const activityConvention = (activityId: string) =>
  httpPost(`${COMMUNITY}/activityConvention`, { activityId })

export const getPlanBase = ({ plan }: CampRecord) =>
  httpGet<PlanBase>(`${LEARNING}/getPlanBase`, { planCode: plan?.planCode, versionId: plan?.version })
export const getPlanMain = (planPathId: string, finishType?: number) =>
  // As a text: 0 would be left out.
  httpGet<PlanMain>(`${LEARNING}/getPlanMain`, { planPathId, finishType: finishType || '0' })

export const saveIdentity = (form: IdentityForm) => httpPost('/v2/c/myInfo/updateMyInfo', form)
