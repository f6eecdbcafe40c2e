import type { UgcRecord } from '@/components/post/types'
import type { DailyTip } from '@/components/tips/tips'
import { httpGet } from '@/core/service/http'
import type { CampRecord, DebateRecord, LessonRecord, PlanName, SevenDayGains } from './types'

const SQUARES = '/v2/c/squares'
const FUTURE = '/v2/operation/communityFuture'

/** A record without fields when there is none. */
export const getEverydayTip = () => httpGet<DailyTip>(`${SQUARES}/getEverydayTip`)
export const getEverydayDebate = () => httpGet<DebateRecord>(`${SQUARES}/getEverydayDebate`)
export const recommendLesson = () => httpGet<LessonRecord[]>(`${SQUARES}/recommendLesson`)
export const getEnrollingCamps = () => httpGet<CampRecord[]>(`${SQUARES}/getEnrollingCamps`)
/** The learner's own camps and learning plans. */
export const getMinePlanNameList = () => httpGet<PlanName[]>('/v2/selfBuild/getMinePlanNameList')
export const ugcDayTopList = () => httpGet<UgcRecord[]>(`${FUTURE}/ugcDayTopList`)

export const getSevenDayGains = () => httpGet<SevenDayGains>('/v2/c/homepage/getSevenDayGains')
