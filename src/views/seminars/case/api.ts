// The seminar in which the groups of a camp discuss a case. Yes/no members hold 1 for yes.
import type { AttachedFile } from '@/components/post/types'
import type { SeminarHead } from '@/components/seminar/types'
import { httpGet, httpPost } from '@/core/service/http'

const SEMINAR = '/v2/operation/seminar'
const USER_SEMINAR = '/v2/operation/userSeminar'

export interface CaseSeminarMember {
  userId: string
  userName?: string
  avatar?: string
  isLeader?: number
  /** Was there, or is excused. */
  isFinish?: number
  isLeave?: number
}

/** What the group has handed in: markup and files. */
export interface GroupMinutes {
  seminarSummary?: string
  seminarSummaryFile?: AttachedFile[] | null
}

export interface CaseSeminarRecord extends SeminarHead, GroupMinutes {
  seminarId?: string
  /** The viewer's group */
  groupId?: string
  /** The cover */
  avatar?: string
  /** The picture of the card that the mini program shares. */
  miniImageUrl?: string
  endTime?: string
  /** Markup: what is expected. */
  demand?: string
  seminarGroup?: CaseSeminarMember[] | null
  /** Members may take leave. */
  hasleave?: number
}

export interface CaseSeminarIds {
  seminarId: string
  /** The camp */
  activityId: string
}

export const oneCaseSeminarDetail = (ids: CaseSeminarIds) =>
  httpGet<CaseSeminarRecord>(`${SEMINAR}/oneCaseSeminarDetail`, ids)
export const oneCaseSeminarSummarySave = (minutes: {
  seminarId?: string
  groupId?: string
  summary: string
  fileList: AttachedFile[]
}) => httpPost(`${SEMINAR}/oneCaseSeminarSummarySave`, minutes)

/** Marks a member as present. */
export const oneCaseAttendSave = ({ seminarId, activityId }: CaseSeminarIds, userId: string) =>
  httpPost(`${USER_SEMINAR}/oneCaseAttendSave?${new URLSearchParams({ seminarId, userId, activityId })}`)
export const oneCaseLeaveSave = ({ seminarId, activityId }: CaseSeminarIds) =>
  httpPost(`${USER_SEMINAR}/oneCaseLeaveSave?${new URLSearchParams({ seminarId, activityId })}`)
