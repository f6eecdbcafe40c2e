import { httpGet, httpPost } from '@/core/service/http'

/** How the user stands to another company. */
export const TenantRelation = {
  /** Has an identity there, but is signed in elsewhere. */
  HasIdentity: 1,
  /** May join with a work e-mail address. */
  MayJoin: 2,
  /** Sees its content as things stand. */
  IsInside: 3,
} as const

export interface TenantNames {
  enterpriseName?: string | null
  /** The community to which the user would return. */
  munityName?: string | null
}

export const jgEnterprise = (userId: string | undefined, enterpriseId: string | undefined) =>
  httpGet<TenantNames & { isType: number }>('/v2/user/account/jgEnterprise', { userId, enterpriseId })
export const getEmailSuffixs = (enterpriseId: string | undefined) =>
  httpGet<string[]>('/v2/operation/community/getEmailSuffixs', { enterpriseId })
export const joinToBEnterprise = (email: string, code: string, enterpriseId: string | undefined) =>
  httpPost<TenantNames>('/v2/user/account/joinToBEnterprise', { number: email, code, enterpriseId })
