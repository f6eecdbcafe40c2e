import type { PageResult } from '@/core/service/http'
import { getShown } from '@/core/service/shown'

const HOMEPAGE = '/v2/c/homepage'

/** A badge or a certificate; in lists it says neither whose it is nor where it comes from. */
export interface AwardRecord {
  // A badge, with its picture and its name in two lines
  ubadgeId?: string
  badgeImgT?: string
  badgeName?: string
  badgeName2?: string

  // A certificate; it has the name of its camp
  uafId?: string
  imageZsUrl?: string
  zsStatus?: number

  /** 2: not yet */
  isRead?: number
  addTime?: string

  // The owner
  userId?: string
  displayName?: string
  leaderAvatar?: string

  // The camp, with its picture
  activityId?: string
  activityName?: string
  planPathId?: string
  avatar?: string
}

const listQuery = (enterpriseUserId: string) => ({ page: 1, limit: 20, enterpriseUserId })

export const getMedalList = (enterpriseUserId: string) =>
  getShown<PageResult<AwardRecord>>(`${HOMEPAGE}/getMedalList`, listQuery(enterpriseUserId))
export const getMedalDetail = (ubadgeId: string) =>
  getShown<AwardRecord>(`${HOMEPAGE}/getMedalDetail`, { ubadgeId })
/** The address of a picture of the badge to share. */
export const medalShare = (oneId: string | undefined) =>
  getShown<string>(`${HOMEPAGE}/medalShare`, { type: 1, oneId })

export const getZsList = (enterpriseUserId: string) =>
  getShown<PageResult<AwardRecord>>(`${HOMEPAGE}/getZsList`, listQuery(enterpriseUserId))
export const getZsDetail = (uafId: string) => getShown<AwardRecord>(`${HOMEPAGE}/getZsDetail`, { uafId })
