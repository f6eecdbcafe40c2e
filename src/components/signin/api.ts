import type { CodeType, Contact } from '@/composables/useSendCode'
import { httpGet, httpPost } from '@/core/service/http'

/** Proves that the user holds a contact; a code to a new one makes it the account's. */
export const checkCode = (contact: Contact, code: string, type: CodeType) =>
  httpGet('/v2/user/account/checkCode', { ...contact, code, type })

export const changePassword = (contact: Contact, passWord: string) =>
  httpPost('/v2/user/account/changePassword', { ...contact, passWord })

/** What the company's e-mail addresses end in, with the "@". */
export const getEmailSuffixsV1 = (enterpriseId?: string) =>
  httpGet<string[]>('/v1/operation/community/getEmailSuffixs', { enterpriseId })
