import type { UgcRecord } from '@/components/post/types'
import type { DailyTip } from '@/components/tips/tips'
import { httpGet } from '@/core/service/http'
import type { CampRecord, DebateRecord, LessonRecord, PlanName, SevenDayGains } from './types'

const SQUARES = '/v2/c/squares'
const FUTURE = '/v2/operation/communityFuture'

/** What isn't a list counts as an empty one. */
async function getList<T>(path: string): Promise<T[]> {
  const reply = await httpGet<T[]>(path)
  return Array.isArray(reply) ? reply : []
}

/** A record without fields when there is none. */
export const getEverydayTip = () => httpGet<DailyTip>(`${SQUARES}/getEverydayTip`)
export const getEverydayDebate = () => httpGet<DebateRecord>(`${SQUARES}/getEverydayDebate`)
export const recommendLesson = () => getList<LessonRecord>(`${SQUARES}/recommendLesson`)
export const getEnrollingCamps = () => getList<CampRecord>(`${SQUARES}/getEnrollingCamps`)
/** The learner's own camps and learning plans. */
export const getMinePlanNameList = () => getList<PlanName>('/v2/selfBuild/getMinePlanNameList')
export const ugcDayTopList = () => getList<UgcRecord>(`${FUTURE}/ugcDayTopList`)

export const getSevenDayGains = () => httpGet<SevenDayGains>('/v2/c/homepage/getSevenDayGains')
