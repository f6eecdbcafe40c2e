import { httpGet, httpPost, type PageQuery, type PageResult } from '@/core/http'
import type { InviteMember, RazuVidaCandidate, ThemeRazuVidaInfo } from './types'

const LEARNING = '/v2/user/learning'
const ANNOUNCE = '/v2/operation/communityAnnounce'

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

/** Who can be invited to a theme, a team or a debate. */
export const inviteUserListPro = (query: PageQuery, themeId: string, key: string) =>
  httpGet<PageResult<InviteMember>>(`${ANNOUNCE}/inviteUserListPro`, { ...query, themeId, key })
export const inviteUserThemeSave = (themeId: string, members: InviteMember[]) =>
  httpPost(`${ANNOUNCE}/inviteUserThemeSave`, { userListId: members.map(({ userId }) => userId), themeId })

/** Refused while the theme holds posts. */
export const delTheme = (themeId: string) => httpPost('/v2/operation/communityFuture/delTheme', { themeId })
