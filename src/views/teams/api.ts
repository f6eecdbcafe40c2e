import type { MunityThemeDetail, MunityThemeRecord } from '@/components/community/types'
import { httpGet, httpPost, type PageResult } from '@/core/service/http'

const FUTURE = '/v2/operation/communityFuture'
const ANNOUNCE = '/v2/operation/communityAnnounce'
const SEMINAR = '/v2/operation/seminar'

/** What the owner asks the members to do. */
export interface TeamActionRecord {
  themeId: string
  userId: string
  ctaId: string
  intro: string
  endTime?: string
}

export interface TeamDetail extends MunityThemeDetail {
  /** Empty until the owner posts one. */
  action?: Partial<TeamActionRecord>
  /** 1: the viewer has joined. */
  isJoin?: number
  activeNum?: number
  /** Why the team isn't on show yet. */
  reason?: string
}

/** A team under review comes with the refusal, as its `data`. */
export const munityTeamDetail = (themeId: string) =>
  httpGet<Partial<TeamDetail>>(`${FUTURE}/munityTeamDetail`, { themeId })
export const joinTeam = (themeId: string) => httpGet(`${FUTURE}/joinTeam`, { themeId })
export const editTeam = (changes: Pick<MunityThemeRecord, 'themeId' | 'themename' | 'describes'>) =>
  httpPost(`${FUTURE}/editTeam`, changes)
export const publishTeamAction = (action: { themeId: string; endTime: string; intro: string }) =>
  httpPost(`${FUTURE}/publishTeamAction`, action)

/** Tells the campus about the team. */
export const themeUgcSave = (themeId: string) => httpPost(`${FUTURE}/themeUgcSave`, { themeId })
/** The address of a picture that recruits members. */
export const getTeamInvitePic = (themeId: string) =>
  httpGet<string>(`${FUTURE}/getTeamInvitePic`, { themeId })

export interface TeamAnnouncement {
  announceId: string
  title?: string | null
  content?: string | null
  addTime?: string
}
/** The `communityType` of teams, in calls and addresses about announcements. */
export const TEAM_ANNOUNCEMENTS = 4
export const announceList = (themeId: string) =>
  httpGet<PageResult<TeamAnnouncement>>(`${ANNOUNCE}/announceList`, {
    oneMagId: themeId,
    communityType: TEAM_ANNOUNCEMENTS,
  })

/** What a member did in answer to the team's action. */
export interface TeamActionAnswer {
  name: string
  job: string
  contentHow: string
  contentUtilize: string
  contentResult: string
  contentAdvice: string
}

interface ActionIds {
  themeId: string
  ctaId: string
}
/** Members are missing until they are written; `utaId` until the answer is saved. */
export const userActionTaskDetail = (ids: ActionIds) =>
  httpGet<Partial<TeamActionAnswer> & { utaId?: string }>(`${SEMINAR}/userActionTaskDetail`, ids)
export const themeActionSave = (
  answer: TeamActionAnswer & ActionIds & { isEdit: boolean; isTemp: number; utaId?: string },
) => httpPost<{ utaId?: string }>(`${SEMINAR}/themeActionSave`, answer)
