// One-time codes, for every area that asks for one. `areas/codes.ts` sends them.
import { ResultCode } from '../src/core/service/resultCodes'
import { fail, type Call } from './call'
import type { SampleService, SentCode } from './service'
import { inLang } from './values'

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@.]{2,}$/
/** Numbers from abroad begin with "+". */
const PHONE = /^(1[3-9]\d{9}|\+\d[\d -]{5,18})$/

/** Refuses a call with a phone number or an e-mail address that can't be one. */
export function checkContact(call: Call): void {
  const email = call.text('email')
  if (email ? EMAIL.test(email) : PHONE.test(call.text('phone'))) return
  throw fail(
    ResultCode.INPUT_MISSING,
    email
      ? inLang({ zh: '请输入正确的邮箱', en: 'Enter a valid e-mail address' })
      : inLang({ zh: '请输入正确的手机号', en: 'Enter a valid mobile number' }),
  )
}

const LIFETIME_MS = 5 * 60_000

export const isExpired = ({ sentAt }: SentCode) => Date.now() - sentAt > LIFETIME_MS

/** Finds the code that was sent to a contact; refuses a wrong, used or expired one. */
export function checkCode(service: SampleService, contact: string, type: number, code: string): SentCode {
  const sent = service.outbox.findLast((entry) => entry.contact === contact && entry.type === type)
  if (!sent || sent.isUsed || sent.code !== code)
    throw fail(ResultCode.WRONG_CODE, inLang({ zh: '验证码错误', en: 'Wrong code' }))
  if (isExpired(sent))
    throw fail(ResultCode.CODE_EXPIRED, inLang({ zh: '验证码已过期', en: 'The code has expired' }))
  return sent
}

/** The same, and the code counts no more. */
export function takeCode(service: SampleService, contact: string, type: number, code: string): void {
  checkCode(service, contact, type, code).isUsed = true
}
