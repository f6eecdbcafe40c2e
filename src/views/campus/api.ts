/*
 * Gathers the campus requests, each a thin function that names an endpoint, fixes some of its
 * parameters and hands back the promise of the HTTP helper. Nothing is cached or caught here, so
 * callers deal with failures and paging themselves. Several lists share an endpoint or a parameter
 * name and differ only in the fixed numbers sent along.
 */
import type { PersonalCase } from '@/components/cases/types'
import type { GroupIds } from '@/components/community/api'
import type { ScoreRankingReply } from '@/components/community/ranking'
import type { MunityDetail } from '@/components/community/types'
import type { UgcRecord } from '@/components/post/types'
import { httpGet, httpPost, type PageQuery, type PageResult } from '@/core/service/http'
import type { CampusBanner, CampusName, HotTopic } from './types'

const FUTURE = '/v2/operation/communityFuture'
const CAMPUS = '/v2/operation/campus'

export const rootMunityTab = () => httpGet<{ munityId: string }[]>(`${FUTURE}/rootMunityTab`)
export const campMunityByEnUser = () => httpGet<CampusName[]>(`${FUTURE}/campMunityByEnUser`)
export const campusBannerList = () => httpGet<CampusBanner[]>(`${CAMPUS}/campusBannerList`)

/** The feeds of the discussion tab. */
export const FeedTab = { Latest: 1, Recommended: 5, Follows: 3 } as const

interface FeedFilter {
  campusId: string
  companyId: string
}

/**
 * The feed decides both the endpoint and the filter: Latest (1) reads `ugcCampPartList`, while
 * Recommended (5) and Follows (3) read `campUgcList` and are told apart by `selectType` and
 * `ugcType`. The campus id travels as `oneMagId`.
 */
export function discussionPosts(query: PageQuery, feedTab: number, { campusId, companyId }: FeedFilter) {
  const path = feedTab === FeedTab.Latest ? 'ugcCampPartList' : 'campUgcList'
  return httpGet<PageResult<UgcRecord>>(`${FUTURE}/${path}`, {
    ...query,
    type: 1,
    oneMagId: campusId,
    selectType: feedTab,
    sort: 1,
    ugcType: feedTab === FeedTab.Recommended ? '' : 1,
    companyId,
  })
}

/** The posts with the most Aha: the first three on the campus, and all of them. */
export const topThreeByAha = () =>
  httpGet<PageResult<UgcRecord>>(`${CAMPUS}/ugcByAhaRankNew`, { type: 1, page: 1, limit: 3 })
/**
 * Same endpoint as the first three, but `type` 2 and the caller's own page and limit.
 */
export const postsByAha = ({ page, limit }: PageQuery) =>
  httpGet<PageResult<UgcRecord>>(`${CAMPUS}/ugcByAhaRankNew`, { type: 2, page, limit })

/** The text "{}" when there are none. */
export const activityList = () =>
  httpGet<PageResult<HotTopic> | string>(`${CAMPUS}/activityList`, { page: 1, limit: 5 })
/**
 * Here `oneMagId` carries a community's id. Only `page` and `limit` are taken from the query, so
 * other members of it aren't sent.
 */
export const topicPosts = ({ page, limit }: PageQuery, munityId: string) =>
  httpGet<PageResult<UgcRecord>>(`${FUTURE}/ugcThemeDiscussionList`, {
    oneMagId: munityId,
    sort: 1,
    page,
    limit,
  })

export const caseList = () => httpGet<PersonalCase[]>(`${CAMPUS}/caseList`)
export const casePosts = ({ page, limit }: PageQuery) =>
  httpGet<PageResult<UgcRecord>>(`${CAMPUS}/caseTopicCommentList`, { page, limit })

export const getGroup = (ids: GroupIds) => httpGet<MunityDetail>('/v2/operation/community/groupDetail', ids)

/**
 * Later spreads win: a member of `filter` replaces one of the same name in `query`, and `type`
 * stays 3 whatever either holds.
 */
export const groupUgcList = (query: PageQuery, filter: { oneMagId?: string; selectType: number }) =>
  httpGet<PageResult<UgcRecord>>(`${FUTURE}/groupUgcList`, { ...query, ...filter, type: 3 })

/**
 * The type names four members but strips nothing at run time: a larger object held in a variable
 * is passed on whole.
 */
export const groupSave = (group: Pick<MunityDetail, 'groupId' | 'name' | 'intro' | 'avatar'>) =>
  httpPost(`${FUTURE}/groupSave`, group)

/** The learners of a camp by their score. */
export const ultraUserScoreRank = (activityId: string | undefined) =>
  httpGet<ScoreRankingReply>('/v2/operation/community/ultraUserScoreRank', { activityId })
