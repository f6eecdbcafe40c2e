import type { UgcRecord } from '@/components/post/types'
import { httpGet, httpPost, type PageQuery, type PageResult } from '@/core/service/http'
import { dropNulls } from '@/core/service/nulls'

interface CalledClassmate {
  enterpriseUserId: string
  displayName?: string
  userAvatarUrl?: string
}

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

export interface PostDetail {
  rootUgc?: UgcRecord
  /** The replies to the post; each holds all that was said below it. */
  childUgc?: UgcRecord[]
  allReplyNum?: number
}

/** A post with every reply. */
export const communityUgcDetail = async (ugcId: string) =>
  dropNulls(await httpGet<PostDetail>(`${FUTURE}/communityUgcDetail`, { page: 1, limit: 9999, ugcId }))

/** Likes a post, or takes that back. */
export const saveLike = (oneId: string, type: number) => httpPost(`${FUTURE}/saveLike`, { oneId, type })

/** The address of a picture that shows the post, why it is recommended, and a code that leads to it. */
export const getRecommendUgcSharePic = (body: {
  qrCodeUrl: string
  ugcId: string
  recommendReason: string
}) => httpPost<string>(`${FUTURE}/getRecommendUgcSharePic`, body)

/** Follows a course theme, or stops following. */
export const attentionSave = (themeId: string) =>
  httpPost('/v2/user/learning/attentionSave', { toolbarCode: '1216', oneId: themeId })
