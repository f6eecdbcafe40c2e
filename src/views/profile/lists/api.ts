import type { ThemeListItem } from '@/components/cards/types'
import type { Follow } from '@/components/people/api'
import type { UgcRecord } from '@/components/post/types'
import { httpGet, type PageResult } from '@/core/service/http'
import { getShown } from '@/core/service/shown'

const HOMEPAGE = '/v2/c/homepage'
const FUTURE = '/v2/c/homepageFuture'
const ANNOUNCE = '/v2/operation/communityAnnounce'
const ACCOUNT = '/v2/user/account'

interface Page {
  page: number
  limit: number
}

/** Whose lists they are: one of the two. */
export interface Owner {
  userId?: string
  enterpriseUserId?: string
}

type PostQuery = Page & Owner

export const getMyDynamic = (query: PostQuery) =>
  httpGet<PageResult<UgcRecord>>(`${FUTURE}/getMyDynamic`, { ...query, sortType: 1 })
export const getMyEssenceUgc = (query: PostQuery) =>
  httpGet<PageResult<UgcRecord>>(`${FUTURE}/getMyEssenceUgc`, { ...query, sortType: 1 })
/** Posts of the people whom somebody follows. */
export const getMyAttentionDynamic = (query: PostQuery) =>
  httpGet<PageResult<UgcRecord>>(`${FUTURE}/getMyAttentionDynamic`, query)
/** Posts to which somebody gave an Aha. */
export const getMyAhaMoment = (query: PostQuery) =>
  httpGet<PageResult<UgcRecord>>(`${FUTURE}/getMyAhaMoment`, { ...query, isAsk: 2, sortType: 1 })

export interface Member {
  userId?: string
  enterpriseUserId?: string
  userAvatarUrl?: string
  realname?: string
  userName?: string
  studentId?: string
  positions?: { positionName?: string }[]
  department?: string
  position?: string
  /** 1: the learner doesn't follow this member. */
  attention?: number
}

interface MemberQuery extends Page {
  /** Of what they are members, and its id. */
  type?: string
  oneMagId?: string
  name: string
}

/** Members of camp and plan communities and of branded-column topics come from a path of their own. */
const MERGED_TYPES = ['1', '6']

export const getMembers = (query: MemberQuery) =>
  getShown<PageResult<Member>>(
    `${ANNOUNCE}/${MERGED_TYPES.includes(query.type ?? '') ? 'userListMerge' : 'userListPro'}`,
    query,
  )

export const getAttentionList = (query: Page & { userId?: string }) =>
  getShown<{ attentions?: Follow[]; count?: number }>(`${HOMEPAGE}/getAttentionList`, query)

export interface BlockedUser {
  avatar?: string
  name?: string
  enterpriseUserId?: string
  userInfo?: { department?: string; position?: string }
}

/** All at once. */
export const blockList = () => getShown<BlockedUser[]>(`${HOMEPAGE}/blockList`)

export interface CollectedItem {
  /** Its `ToolbarCode` */
  type?: number
  addTime?: string
  // Where a tool was collected
  activityId?: string
  planExtId?: string
  lessonExtId?: string
  sourceData?: {
    lessonCode?: string
    versionId?: string
    lessonExtId?: string
    title?: string
    name?: string
    introduction?: string
    description?: string
    cover?: string
    ossImagePcUrl?: string
    topicName?: string
    topicExtId?: string
    lessonCount?: number
    toolExtId?: string
    tipsId?: string
    /** A tip's picture that is ready to be shared */
    ossImageUrl?: string
  }
}

/** All at once; without a type, those of every kind. */
export const getMyCollected = (type: string) =>
  getShown<PageResult<CollectedItem>>(`${ACCOUNT}/getMyCollected`, { type, page: 1, limit: 999 })

interface ThemePage extends PageResult<ThemeListItem> {
  myCreateThemeCount?: number
  myJoinThemeCount?: number
}

export const getThemeList = (query: Page & { type: number; enterpriseUserId?: string }) =>
  httpGet<ThemePage>(`${HOMEPAGE}/getThemeList`, query)

export interface FinishedLesson {
  lessonCode?: string
  versionId?: string
  ossImage?: string
  name?: string
  /** 1: it has the tag `deepName`. */
  isDeep?: number
  deepName?: string
  /** `type` 1 is a learning topic, anything else one of the branded column; `icon` is a file name. */
  topicSource?: { type?: number; topicExtId?: string; icon?: string; name?: string }
}

export interface FinishedDay {
  dateString?: string
  items?: FinishedLesson[]
}

/** Days with their lessons; `count` counts days. */
export const userFinishLessonList = (query: Page) =>
  getShown<PageResult<FinishedDay>>(`${ACCOUNT}/userFinishLessonList`, query)
