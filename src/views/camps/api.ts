/*
 * Turns what the camp pages need into requests to the service, one function for each endpoint.
 * Reading goes through `getShown`, while joining, leaving, saving and marking as read are posts.
 * The functions keep no state and return the promise as it comes, so order, caching and reloading
 * are up to the caller. Ids of different kinds are all plain strings here, so the compiler won't
 * notice when one is passed for another.
 */
import { httpPost, type PageQuery, type PageResult } from '@/core/service/http'
import { getShown } from '@/core/service/shown'
import type { IdentityForm } from './identity/identity'
import type {
  CampGroup,
  CampMonth,
  CampNews,
  CampRecord,
  JoinedCamp,
  MyGroup,
  OpenCamp,
  PlanBase,
  PlanMain,
} from './types'

const CAMPUS = '/v2/operation/campus'
const COMMUNITY = '/v2/operation/community'
const LEARNING = '/v2/user/learning'
const ANNOUNCE = '/v2/operation/communityAnnounce'

/**
 * Asks for a whole list as a single page; more than 9999 entries would be cut off.
 */
const ALL = { page: 1, limit: 9999 }

/**
 * Each field may be missing from the answer, so callers need a fallback for the list as well as
 * for the counts.
 */
export interface JoinedCamps {
  activityList?: JoinedCamp[]
  /** The filter answered */
  statement?: number
  activityProgressNum?: number
  finishActivityNum?: number
}
/** The learner's camps: 1 all, 2 running, 3 ended. */
export const joinActivity = (statement: number) =>
  getShown<JoinedCamps>(`${CAMPUS}/joinActivity`, { statement, ...ALL })
export const suActivity = () => getShown<OpenCamp[]>(`${CAMPUS}/suActivity`, ALL)

export const activityDetail = (activityId: string) =>
  getShown<CampRecord>(`${COMMUNITY}/activityDetail`, { activityId })
/** Some of a camp's members */
export const userListYoung = (oneMagId: string) =>
  getShown<PageResult<{ userAvatarUrl?: string }>>(`${ANNOUNCE}/userListYoung`, {
    oneMagId,
    type: 2,
    page: 1,
    limit: 24,
  })
export const activityGroup = (activityId: string) =>
  getShown<CampGroup[]>(`${COMMUNITY}/activityGroup`, { activityId })

/** May the learner sign up? Type 2 has something to say before. Some refusals hold `whiteListIntro`. */
export const joinCommunityLimit = (activityId: string) =>
  getShown<{ type?: number; tipMsg?: string }>(`${COMMUNITY}/joinCommunityLimit`, { activityId })
export const joinCommunity = (communityOneId: string) =>
  httpPost(`${COMMUNITY}/joinCommunity`, { communityOneId, type: 2, isLeader: 2 })
/** A member leaves; who isn't one yet takes the registration back. */
export const cancelCommunity = (activityId: string, munityId?: string) =>
  httpPost(`${COMMUNITY}/cancelCommunity`, { activityId, munityId })
export const activityConvention = (activityId: string) =>
  httpPost(`${COMMUNITY}/activityConvention`, { activityId })

/**
 * Takes the plan's code and version from the camp's record. For a camp without a plan both are
 * undefined, and the request is made all the same.
 */
export const getPlanBase = ({ plan }: CampRecord) =>
  getShown<PlanBase>(`${LEARNING}/getPlanBase`, { planCode: plan?.planCode, versionId: plan?.version })
/**
 * Leaving `finishType` out asks for the same as 0: both are sent as the text '0'.
 */
export const getPlanMain = (planPathId: string, finishType?: number) =>
  // As a text: 0 would be left out.
  getShown<PlanMain>(`${LEARNING}/getPlanMain`, { planPathId, finishType: finishType || '0' })

export const saveIdentity = (form: IdentityForm) => httpPost('/v2/c/myInfo/updateMyInfo', form)

/** The camp's announcements */
export const announceList = (query: PageQuery, oneMagId: string) =>
  getShown<PageResult<CampNews>>(`${ANNOUNCE}/announceList`, { ...query, oneMagId, communityType: 1 })
/**
 * Marks several announcements of one camp in a single request.
 */
export const announceRead = (activityId: string, announceIds: string[]) =>
  httpPost(`${ANNOUNCE}/announceRead`, { activityId, announceIds })

// Camps by month: those that certify core skills, and those of a year.
export const calendarAbilityList = () => getShown<CampMonth[]>(`${CAMPUS}/calendarAbilityList`)
export const activityIntroDetail = () => getShown<{ activityIntro?: string }>(`${CAMPUS}/activityIntroDetail`)
/**
 * The years are plain numbers, in the form `calendarActivityList` takes one.
 */
export const getYearList = () => getShown<number[]>('/v2/user/lessonPage/getYearList')
export const calendarActivityList = (year: number | undefined) =>
  getShown<CampMonth[]>('/v2/user/lessonPage/calendarActivityList', { year })

// The camp's community
const FUTURE = '/v2/operation/communityFuture'
/**
 * Wants the `munityId` of the camp's record, not the `activityId` that most calls above take.
 */
export const getMyGroup = (munityId: string) => getShown<MyGroup[]>(`${FUTURE}/getMyGroup`, { munityId })
