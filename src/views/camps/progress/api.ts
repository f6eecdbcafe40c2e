/*
 * Talks to the service about what learners and groups have reached in a camp. Calls that need
 * nothing but the camp's id are made by ofCamp from the end of their path; the others build their
 * own parameters. Replies come through getShown, except for the objective, which is posted. The
 * two lists of points are paged and share one page size.
 */
import { httpPost } from '@/core/service/http'
import { getShown } from '@/core/service/shown'
import type {
  ActivityFinishDetail,
  AhaStat,
  BadgeConfig,
  ExcellentConfigInfo,
  FinishEntry,
  FinishLessonList,
  GroupPathDetailRow,
  GroupRankInfo,
  PathFinishInfo,
  PointPage,
  UltraFinishInfo,
} from './types'

const COMMUNITY = '/v2/operation/community'
const ACCOUNT = '/v2/user/account'
const LIMIT = 20

/**
 * Works in two steps: the first call fixes the reply's type and the path when the module loads,
 * the second takes the camp. ofCamp('ultraUserKanban')('a') asks for
 * /v2/operation/community/ultraUserKanban with activityId 'a'.
 */
const ofCamp =
  <Reply>(path: string) =>
  (activityId: string) =>
    getShown<Reply>(`${COMMUNITY}/${path}`, { activityId })

// Camps with criteria
export const activityPathFinishInfo = ofCamp<PathFinishInfo[]>('activityPathFinishInfo')
export const activityPathFinishAhaStat = ofCamp<AhaStat>('activityPathFinishAhaStat')
export const activityFinishScoreStat = ofCamp<{ score?: number }>('activityFinishScoreStat')
/** The criteria of the third badge, which one client's camps have. */
export const getLumarExcellentInfo = ofCamp<PathFinishInfo>('getLumarExcellentInfo')
export const getActivityBadgeConfig = ofCamp<BadgeConfig>('getActivityBadgeConfig')
export const activityExcellentConfigInfo = ofCamp<ExcellentConfigInfo>('activityExcellentConfigInfo')
export const activityPathFinishGroupRank = ofCamp<GroupRankInfo>('activityPathFinishGroupRank')

/**
 * Its path lies outside COMMUNITY, and it is asked by path rather than by camp. Just the two ids
 * are taken from the record, so its other members don't reach the request.
 */
export const finishLessonList = ({ planPathId, planExtId }: PathFinishInfo, defineType: number) =>
  getShown<FinishLessonList>('/v2/operation/communityFuture/finishLessonList', {
    planPathId,
    planExtId,
    defineType,
  })
/**
 * The group is passed on as it is, so the caller decides which ids narrow the reply.
 */
export const groupPathInfoDetail = (group: { activityId?: string; planPathId?: string; groupId?: string }) =>
  getShown<GroupPathDetailRow[]>(`${COMMUNITY}/groupPathInfoDetail`, group)

export const scoreList = (planExtId: string | undefined, page: number) =>
  getShown<PointPage>(`${ACCOUNT}/scoreList`, { page, limit: LIMIT, planExtId })

/** From whom an Aha came; each is 1 yes, 2 no, or not asked for. */
interface AhaSender {
  isMentorAha?: number
  isTeacherAha?: number
}
/**
 * The sender's flags are spread in beside the paging: page 2 with { isMentorAha: 1 } sends limit
 * 20 and that one flag, and no isTeacherAha.
 */
export const usersAhaScoreList = (planExtId: string | undefined, page: number, sender: AhaSender) =>
  getShown<PointPage>(`${ACCOUNT}/usersAhaScoreList`, { planExtId, page, limit: LIMIT, ...sender })

// Camps with certificates
export const getActivityFinishDetail = ofCamp<ActivityFinishDetail>('getActivityFinishDetail')
/**
 * Picked from FinishEntry, so that the reply's members keep the types they have in an entry.
 */
type Issued = Pick<FinishEntry, 'imageZsUrl' | 'zsRequestTime'>
export const zsRequestSave = ofCamp<Issued>('zsRequestSave')
export const zsYRequestSave = ofCamp<Issued>('zsYRequestSave')

// Camps with three levels
export const getUltraFinishInfo = ofCamp<UltraFinishInfo>('getUltraFinishInfo')
export const ultraUserKanban = ofCamp<{ ahaNum?: number; commentNum?: number }>('ultraUserKanban')
export const ultraObjectiveSave = (activityId: string, objective: string) =>
  httpPost(`${COMMUNITY}/ultraObjectiveSave`, { activityId, objective })
