import type { CodeType, Contact } from '@/composables/useSendCode'
import { httpGet, httpPost } from '@/core/http'

/** Proves that the user holds a contact; a code to a new one makes it the account's. */
export const checkCode = (contact: Contact, code: string, type: CodeType) =>
  httpGet('/v2/user/account/checkCode', { ...contact, code, type })

export const changePassword = (contact: Contact, passWord: string) =>
  httpPost('/v2/user/account/changePassword', { ...contact, passWord })
