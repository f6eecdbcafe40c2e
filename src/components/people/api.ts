import type { UgcRecord } from '@/components/post/types'
import { httpGet, type PageQuery, type PageResult } from '@/core/service/http'
import { getShown } from '@/core/service/shown'

const HOMEPAGE = '/v2/c/homepage'

/** Epoch milliseconds. */
export interface TimeRange {
  startTime: number
  endTime: number
}

export interface PointsEntry {
  reason?: string
  addTime?: number | string
  sourceName?: string
  numValue?: number
}

/** All at once. */
export const leadershipScoreLogDetailList = (query: Partial<TimeRange> & { userId?: string }) =>
  getShown<PageResult<PointsEntry>>(`${HOMEPAGE}/leadershipScoreLogDetailList`, {
    page: 1,
    limit: 999,
    ...query,
  })

/** Somebody who follows, or is followed. */
export interface Follow {
  userId?: string
  enterpriseUserId?: string
  avatar?: string
  username?: string
  signature?: string
  /** 1 neither follows, 2 the viewer follows, 3 both, 4 they follow the viewer */
  eachOther?: number
}

/** Who follows somebody, by default of all times. */
export const getFunsList = (query: PageQuery & Partial<TimeRange> & { userId?: string }) =>
  getShown<{ funs?: Follow[]; count?: number }>(`${HOMEPAGE}/getFunsList`, query)
/** Posts for which somebody got an Aha. */
export const getMyAhaDynamic = (
  query: PageQuery & Partial<TimeRange> & { userId?: string; enterpriseUserId?: string },
) => httpGet<PageResult<UgcRecord>>('/v2/c/homepageFuture/getMyAhaDynamic', { ...query, sortType: 1 })

export interface TopicType {
  typeId: string
  name: string
}

/** A topic with the level that the learner has reached in it. */
export interface PassportTopic {
  topicExtId: string
  name?: string
  typeId?: string
  /** 0 uncertified, 1 to 5 certified */
  aiMentorLevel?: number
}

export interface SkillRecord {
  name?: string
  /** 0 not assessed, 1 to 4 assessed */
  level?: number
  lessonCode?: string
  versionId?: string
}

export interface TopicDetail {
  name?: string
  aiMentorLevel?: number
  items?: SkillRecord[]
}

export const topicTypeList = () => getShown<TopicType[]>('/v2/c/study/topicTypeList')
/** `typeId` "-1" stands for all; without `enterpriseUserId` it is the learner's own. */
export const topicAssessLightList = (query: { typeId: string; enterpriseUserId?: string }) =>
  getShown<PassportTopic[]>(`${HOMEPAGE}/topicAssessLightList`, query)
export const topicAssessDetail = (query: { topicExtId: string; enterpriseUserId?: string }) =>
  getShown<TopicDetail>(`${HOMEPAGE}/topicAssessDetail`, query)
