import { CodeType, type Contact } from '@/composables/useSendCode'
import { httpGet, httpPost } from '@/core/service/http'
import { cleanParams } from '@/core/texts/query'
import type { LoginUserInfo } from '@/platform/userRecord'
import type { FeishuSignature } from './hosts'

/** For a proven phone number of nobody: lets it be bound to an account or registered. */
export interface BindingOffer {
  phone?: string
  secretKey?: string
}

export const login = (username: string, password: string) =>
  httpPost<LoginUserInfo>('/v1/login', { username, password })

export const loginByCode = (contact: Contact, code: string) =>
  httpGet<LoginUserInfo>('/v2/captchaLoginWithCheck', { ...contact, code, type: CodeType.SignIn })

export const bindPhone = (username: string, password: string, { phone, secretKey }: BindingOffer) =>
  httpPost<LoginUserInfo>('/v2/loginBandPhone', { username, password, phone, secretKey })

export const registerPhone = (offer: BindingOffer) => httpGet<LoginUserInfo>('/v2/secretKeyRegister', offer)

export interface FeishuSession {
  /** The user's tenant at Feishu. */
  tenantKey?: string
  user?: LoginUserInfo | null
}

/** Signs a new Feishu user in: with the account whose contact is proven, else as a new learner. */
export function joinFromFeishu(returnData: object, proof?: Contact & { verifyCode: string }) {
  const query = proof ? `?${new URLSearchParams(cleanParams({ ...proof }) as Record<string, string>)}` : ''
  return httpPost<FeishuSession & FeishuSignature>(`/v2/feishuAuth2${query}`, returnData)
}

export interface Student {
  /** 1: already bound. */
  status?: number
  avatar?: string | null
  name?: string | null
  studentId?: string | null
  enterpriseName?: string | null
}

/** How a learner shows which record is theirs. */
type StudentProof = { phone: string; code: string } | { studentId: string; userCode: string }

const FEATURES = '/v2/user/accountFeature'

export const checkWeChatBinding = (weChatCode: string) =>
  httpGet(`${FEATURES}/studentBindCheck`, { weChatCode })

export const findStudent = (proof: StudentProof) => httpGet<Student>(`${FEATURES}/getStudentInfo`, proof)

export const bindStudent = (proof: StudentProof, weChatCode: string) =>
  httpPost(`${FEATURES}/${'phone' in proof ? 'studentBindByPhone' : 'studentBind'}`, { ...proof, weChatCode })

/** A lesson that a learner shared with colleagues. */
export interface SharedResource {
  enterpriseId?: string
  lessonCode?: string
  versionId?: string
  articleCode?: string
}

interface ResourceAccess {
  /** 1: the visitor may open it, as `user`. */
  iaAllow?: number
  user?: LoginUserInfo | null
  /** 1: the visitor belongs to another client's tenant. */
  anotherB?: number
}

export const checkResource = (resource: SharedResource & { userId?: string }) =>
  httpGet<ResourceAccess>('/v2/user/learning/resourcesShareCheck', resource)

export const grantResource = (resource: SharedResource, enterpriseEmail: string, code: string) =>
  httpGet<{ user?: LoginUserInfo | null }>('/v2/grantResourcesByEmail', {
    ...resource,
    enterpriseEmail,
    code,
  })
