import { httpGet, httpPost, type PageQuery, type PageResult } from '@/core/http'
import type { UgcRecord } from '@/components/post/types'
import type { CalledClassmate } from './types'

const FUTURE = '/v2/operation/communityFuture'
const COMMUNITY = '/v2/operation/community'

export const editTheme = (body: { themeId: string; themename: string; describes: string }) =>
  httpPost(`${FUTURE}/editTheme`, body)

/** Who is called to answer: a debate, a theme whose calls the banners tell of, or any other theme. */
export function razuvidaUserList(
  query: PageQuery,
  { debateId, themeId, path, type }: Partial<Record<string, string>>,
) {
  const get = (url: string, id: object) =>
    httpGet<PageResult<CalledClassmate>>(url, { ...query, ...id, isMentor: type })
  if (debateId) return get(`${COMMUNITY}/debateRazuvidaUserList`, { debateId })
  if (path) return get(`${COMMUNITY}/functionCalledUserList`, { themeId })
  return get('/v2/user/learning/beRazuvidaUserList', { themeId })
}

interface ThemeAnswersQuery {
  page: number
  limit: number
  /** The theme's `themeId` */
  oneId: string
  selectType: number
  sideType: number
  activityId?: string
  activityType?: number
}
/** The answers to a course theme. */
export const themeUgcList = (query: ThemeAnswersQuery) =>
  httpGet<PageResult<UgcRecord>>(`${FUTURE}/themeUgcList`, { ...query, sort: 1, onlyCurrent: 2 })

/** Follows a course theme, or stops following. */
export const attentionSave = (themeId: string) =>
  httpPost('/v2/user/learning/attentionSave', { toolbarCode: '1216', oneId: themeId })
