import type { UgcRecord } from '@/components/post/types'
import { httpGet, httpPost, type PageQuery, type PageResult } from '@/core/service/http'
import type { RankingReply } from './ranking'
import type {
  Colleague,
  GroupCounts,
  InviteMember,
  MunityDetail,
  MunityThemeDetail,
  RazuVidaCandidate,
  ThemeRazuVidaInfo,
} from './types'

const FUTURE = '/v2/operation/communityFuture'
const LEARNING = '/v2/user/learning'
const ANNOUNCE = '/v2/operation/communityAnnounce'

/** A class is a community of its own, a group belongs to one. */
export interface GroupIds {
  munityId?: string
  groupId?: string
}
export const munityDetail = (ids: GroupIds) => httpGet<MunityDetail>(`${FUTURE}/munityDetail`, ids)

/** A topic or a team. Under review and refused by it, the refusal holds the record as `data`. */
export const munityThemeDetail = (themeId: string) =>
  httpGet<Partial<MunityThemeDetail>>(`${FUTURE}/munityThemeDetail`, { themeId })

interface Wall {
  themeId: string
  /** The community's `munityId` */
  oneMagId: string
  activityType?: number
  type?: number
  sort?: number
}
/** The posts of a topic or a team. */
export const ugcThemeWallList = (query: PageQuery, selectType: number, wall: Wall) =>
  httpGet<PageResult<UgcRecord>>(`${FUTURE}/ugcThemeWallList`, {
    ...query,
    ...wall,
    selectType,
    onlyCurrent: 2,
  })

/** A community's theme keeps its calls under its `oneId`, a course theme under its `themeId`. */
export const themeColacallInfo = (themeId: string) =>
  httpGet<ThemeRazuVidaInfo>(`${LEARNING}/themeColacallInfo`, { themeId })

export const functionRazuvidaUserList = (query: PageQuery, themeId: string, name: string) =>
  httpGet<PageResult<RazuVidaCandidate>>(`${LEARNING}/functionRazuvidaUserList`, { ...query, themeId, name })

export interface RazuVidaIds {
  themeId: string
  oneId: string
}
export const functionRazuvidaSave = (ids: RazuVidaIds, toUserId: string[], endTime: string) =>
  httpPost(`${LEARNING}/functionRazuvidaSave`, { sourceType: 1601, ...ids, toUserId, endTime })

/** The learner's colleagues, by name. */
export const enterpriseUserList = (query: PageQuery, name: string) =>
  httpGet<PageResult<Colleague>>('/v2/operation/enterpriseUser/enterpriseUserList', { ...query, name })

/** Who can be invited to a theme, a team or a debate. */
export const inviteUserListPro = (query: PageQuery, themeId: string, key: string) =>
  httpGet<PageResult<InviteMember>>(`${ANNOUNCE}/inviteUserListPro`, { ...query, themeId, key })
export const inviteUserThemeSave = (themeId: string, members: InviteMember[]) =>
  httpPost(`${ANNOUNCE}/inviteUserThemeSave`, { userListId: members.map(({ userId }) => userId), themeId })

/** Refused while the theme holds posts. */
export const delTheme = (themeId: string) => httpPost(`${FUTURE}/delTheme`, { themeId })

/** A lesson or a video that belongs to a topic. */
export interface ThemeLesson {
  toolbarCode?: number
  tlId?: string
  lessonExtId?: string
  lessonCode?: string
  versionId?: string
  lessonType?: number
  name?: string
  ossImage?: string
  ossImagePc?: string
  /** The icon is the name of a file. */
  topic?: { name?: string; topicExtId?: string; icon?: string } | null
  /** The camp that it belongs to. */
  activityId?: string
  video?: { videoExtId?: string; title?: string; coverImg?: string } | null
}
export const themeLessonList = (themeId: string) =>
  httpGet<ThemeLesson[]>(`${FUTURE}/themeLessonList`, { themeId })

/** The posts of a class, or of the community of something to learn. */
export const ugcList = (
  query: PageQuery,
  filter: { oneMagId?: string; selectType: number; ugcType?: number; sort?: number },
) => httpGet<PageResult<UgcRecord>>(`${FUTURE}/ugcList`, { ...query, sort: 1, ...filter, type: 1 })
export const getMunityCount = (munityId: string | undefined) =>
  httpGet<GroupCounts>(`${FUTURE}/getMunityCount`, { munityId })
/** The members of a community by the Aha that they got (1), or by their posts (2). */
export const munityUserDayTopPro = (query: PageQuery, munityId: string | undefined, sortType: number) =>
  httpGet<RankingReply>(`${FUTURE}/munityUserDayTopPro`, { munityId, sortType, ...query })
