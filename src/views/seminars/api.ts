import type { InviteMember } from '@/components/community/types'
import type { AttachedFile, UgcRecord } from '@/components/post/types'
import { httpGet, httpPost, type PageQuery, type PageResult } from '@/core/service/http'
import { buildQueryString } from '@/core/texts/query'
import type { SeminarQuery } from './source'
import type {
  SeminarFeedback,
  SeminarFeedbackAnswer,
  SeminarFeedbackQuestion,
  SeminarRecord,
  UserSeminarListItem,
  UserSeminarRecord,
} from './types'

const SEMINAR = '/v2/operation/seminar'
const USER_SEMINAR = '/v2/operation/userSeminar'

/** Which twin a call is for: a plain seminar, or one whose learners are divided into groups. */
export type Variant = 'plain' | 'group'

const nameOf = (variant: Variant, plain: string, group: string) => (variant === 'plain' ? plain : group)
/** How requests that serve both say which one they mean. */
const typeOf = (variant: Variant) => (variant === 'plain' ? 1 : 2)

export const seminarDetail = (variant: Variant, { seminarId, activityId, topicExtId }: SeminarQuery) =>
  httpGet<SeminarRecord>(`${SEMINAR}/${nameOf(variant, 'seminarDetail', 'seminarGroupDetail')}`, {
    seminarId,
    activityId,
    topicExtId,
  })

/** `isCreater` 1: those that the viewer started; 2: those that the viewer joined. */
export const getMySeminar = (variant: Variant, seminarId?: string, isCreater?: number) =>
  httpGet<UserSeminarListItem[]>(`${SEMINAR}/${nameOf(variant, 'getMySeminar', 'getMySeminarGroup')}`, {
    seminarId,
    isCreater,
  })

interface SubDiscussionEdit {
  seminarId?: string
  /** Without it, a new one is started. */
  usId?: string
  /** The group that starts one. */
  groupId?: string
  startTime?: string
  endTime?: string
  address?: string
}
/** Starts a sub-discussion and resolves with its `usId`, or changes one. */
export const userSeminarSave = (variant: Variant, edit: SubDiscussionEdit) =>
  httpPost<string>(`${USER_SEMINAR}/${nameOf(variant, 'userSeminarSave', 'userSeminarGroupSave')}`, edit)
export const userSeminarDel = (usId: string) => httpPost(`${USER_SEMINAR}/userSeminarDel`, { usId })

interface WallQuery {
  /** The seminar */
  oneId?: string
  selectType: number
  /** Of the camp to which it belongs */
  activityType?: number
}
export const seminarUgcList = ({ page, limit }: PageQuery, wall: WallQuery) =>
  httpGet<PageResult<UgcRecord>>(`${SEMINAR}/seminarUgcList`, {
    page,
    limit,
    sort: 1,
    onlyCurrent: 2,
    ...wall,
  })

/** Of a sub-discussion */
export const userSeminarDetail = (variant: Variant, usId?: string) =>
  httpGet<UserSeminarRecord>(
    `${USER_SEMINAR}/${nameOf(variant, 'userSeminarDetail', 'userSeminarGroupDetail')}`,
    { usId },
  )
export const userSeminarUgcList = ({ page, limit }: PageQuery, usId?: string) =>
  httpGet<PageResult<UgcRecord>>(`${SEMINAR}/userSeminarUgcList`, { page, limit, oneId: usId, sort: 1 })

export const memberDel = (usId: string | undefined, userId: string) =>
  httpPost(`${USER_SEMINAR}/memberDel`, { usId, userId })

/** The minutes, with the members that every form of this kind sends. */
export const seminarSummarySave = (
  variant: Variant,
  minutes: {
    /** The sub-discussion */
    oneId?: string
    comment: string
    fileList: AttachedFile[]
    /** 1 once pictures were looked for */
    uploaderType: number
    sourceType?: number
    sourceExtId?: string
  },
) =>
  httpPost(`${SEMINAR}/seminarSummarySave`, {
    targetType: 1,
    isAsk: false,
    onlyCurrent: 2,
    seminarType: typeOf(variant),
    ...minutes,
  })

/** Marks a member as present. */
export function attendSave(usId: string | undefined, userId: string, activityId: string | undefined) {
  const place = { usId, userId, activityId }
  return httpPost(`${USER_SEMINAR}/attendSave${buildQueryString(place)}`, place)
}
export function leaveSave(variant: Variant, usId: string | undefined, activityId: string | undefined) {
  const query = variant === 'plain' ? { usId } : { usId, activityId }
  return httpPost(`${USER_SEMINAR}/leaveSave${buildQueryString(query)}`, { usId, activityId })
}

export const feedbackDetail = () => httpGet<SeminarFeedbackQuestion[]>(`${USER_SEMINAR}/feedbackDetail`)
export const feedbackList = (usId?: string) =>
  httpGet<SeminarFeedback>(`${USER_SEMINAR}/feedbackList`, { usId })
export const feedbackSave = (
  variant: Variant,
  feedback: { data: SeminarFeedbackAnswer[]; usId?: string; activityId?: string },
) => httpPost(`${USER_SEMINAR}/feedbackSave`, { ...feedback, type: typeOf(variant) })

export const getInviteUserListBySeminar = (query: PageQuery, usId: string | undefined, key: string) =>
  httpGet<PageResult<InviteMember>>(`${SEMINAR}/getInviteUserListBySeminar`, { ...query, usId, key })
/** Invites these people, and a whole group if one is named. */
export const sendSeminarInvite = (usId: string | undefined, members: InviteMember[], groupId?: string) =>
  httpPost(`${SEMINAR}/sendSeminarInvite`, {
    userList: members.map(({ enterpriseUserId, userId }) => ({ enterpriseUserId, userId })),
    usId,
    groupId,
  })
/** The address of a picture with a code that leads to the invitation. */
export const getMySeminarInvitePic = (
  seminarId: string | undefined,
  usId: string | undefined,
  path: string,
) => httpGet<string>(`${SEMINAR}/getMySeminarInvitePic`, { seminarId, param: encodeURIComponent(path), usId })
