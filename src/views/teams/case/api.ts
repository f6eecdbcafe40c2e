import type { AttachedFile } from '@/components/post/types'
import type { AnswerState, TaskAnswerFile } from '@/components/task/types'
import { httpGet, httpPost } from '@/core/service/http'

const SEMINAR = '/v2/operation/seminar'

/** A case that a camp sets for its teams. */
export interface TeamCaseRecord {
  title?: string
  intro?: string
  avatar?: string
  miniImageUrl?: string
  /** Markup */
  demand?: string
  onecaseFileList?: AttachedFile[] | null
  /** 0: the viewer can't hand in a report. */
  isSelected?: number
  /** The team whose report the viewer writes, where the service knows it. */
  themeId?: string
}

/** A team's report, in the list of them. */
export interface TeamCaseEntry {
  themeId: string
  oneName?: string
  /** Markup */
  taskContent?: string
  /** The one who leads the team */
  avatarUrl?: string
  userName?: string
  /** Who has signed it */
  userList?: string[] | null
  checkStatus?: number
}

export interface CaseTeamChoice {
  themeId: string
  themeName?: string
}

export const oneCaseDetail = (onecaseId: string, activityId?: string) =>
  httpGet<TeamCaseRecord>(`${SEMINAR}/oneCaseDetail`, { onecaseId, activityId })
export const oneCaseList = (onecaseId: string) =>
  httpGet<TeamCaseEntry[]>(`${SEMINAR}/oneCaseList`, { onecaseId })
/** The teams for which the viewer can write the report. */
export const teamOneCaseList = (onecaseId: string, munityId?: string) =>
  httpGet<CaseTeamChoice[]>(`${SEMINAR}/teamOneCaseList`, { onecaseId, munityId })

export interface TeamCaseMember {
  userId: string
  userName?: string
  avatarUrl?: string
  /** 1: signs the report */
  status?: number
  /** 1: founded the team */
  isCreater?: number
}

export interface TeamCaseReport extends AnswerState {
  uoId?: string
  themeName?: string
  endTime?: string
  /** 1: the viewer leads the team. */
  isLeader?: number
  /** Markup */
  taskContent?: string
  files?: (string | TaskAnswerFile | null)[] | null
  lastSubTime?: string
  userList?: (TeamCaseMember | null)[] | null
}

export interface ReportIds {
  onecaseId: string
  themeId: string
}
export const oneCaseUserDetail = (ids: ReportIds, activityId?: string) =>
  httpGet<TeamCaseReport>(`${SEMINAR}/oneCaseUserDetail`, { ...ids, activityId })

interface SentReport extends ReportIds {
  uoId?: string
  isTemp: number
  taskContent: string
  /** Their keys in the storage */
  files: string[]
  userMembers: TeamCaseMember[]
}
export const caseTaskSave = (report: SentReport) => httpPost(`${SEMINAR}/caseTaskSave`, report)
/** Sends all that the team has handed in as a table. */
export const actionSendEmail = (email: string, themeId: string) =>
  httpGet(`${SEMINAR}/actionSendEmail`, { email, themeId })
