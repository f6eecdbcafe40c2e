import { httpGet, httpPost, type PageQuery, type PageResult } from '@/core/service/http'
import type { UgcRecord } from './types'

const base = '/v2/operation/communityFuture'

/** Unlimited, when `total` is the largest 32-bit number. */
export interface AhaAllowance {
  total: number
  /** How many are left this month. */
  reTimes: number
  /** Goes back with the Aha. */
  secret: string
}

export const ahaPreCheck = () => httpGet<AhaAllowance>(`${base}/ahaPreCheck`)
export const saveAhaPro = (ugcsetId: string, secret: string) =>
  httpPost(`${base}/saveAhaPro`, { ugcsetId, secret })

export interface PinPlace {
  munityId?: string
  groupId?: string
}

/** Pins a post in its community or group for some days; without `days` it unpins. */
export const ugcTop = (ugcId: string, { munityId, groupId }: PinPlace, days?: number) =>
  httpPost(`${base}/ugcTop`, {
    ugcId,
    oneMagId: munityId || groupId,
    targetType: munityId ? 1 : 3,
    isTop: days ? 1 : 2,
    days,
  })

/** The same for the answers to a course theme. */
export const themeCommentTop = (ugcId: string, days?: number) =>
  httpPost(`${base}/themeCommentTop`, { ugcId, isTop: days ? 1 : 2, days })

export const ugcEssence = (ugcId: string, isEssence: number) =>
  httpPost(`${base}/ugcEssence`, { ugcId, isEssence })
/** Follows the user, or stops following. */
export const attention = (toUserId?: string) => httpPost('/v2/c/homepage/attention', { toUserId })
export const ugcEdit = (ugcId: string, content: string) => httpPost(`${base}/ugcEdit`, { ugcId, content })
export const ugcsetDel = (ugcId: string) => httpPost(`${base}/ugcsetDel`, { ugcId })

export interface PosterContext {
  type?: number
  sourceType?: number | string
  planPathId?: string
}

/** What the service says of a post that is out. */
export interface CreatedPost {
  ugcId?: string
  type?: number
  sideType?: number
}
export const themeAddWater = (paramKey: string | undefined, context: PosterContext) =>
  httpGet<CreatedPost | null>(`${base}/themeAddWater`, { paramKey, ...context })

/** The themes of the viewer's community. */
export const munityThemes = () => httpGet<{ themeId: string }[]>('/v2/operation/community/munityThemes')
/** 1 when the viewer may open the theme. */
export const munityThemeAccess = (themeId: string) =>
  httpGet<number>('/v2/operation/community/munityThemeAccess', { themeId })

interface ThemeUgcQuery extends PageQuery {
  /** A course theme's `themeId`, a debate's `oneId` or a video's `videoExtId` */
  oneId?: string
  selectType: number
  sideType?: number
  activityId?: string
  activityType?: number
  onlyCurrent?: number
}
/** The answers to a course theme or a debate, or what is said about a video. */
export const themeUgcList = (query: ThemeUgcQuery) =>
  httpGet<PageResult<UgcRecord>>(`${base}/themeUgcList`, { ...query, sort: 1 })
