// What the service's replies say: the envelope, its codes, and the one voice in which failures speak.
import { isAxiosError, isCancel } from 'axios'
import { t } from '@/i18n'
import { toast } from './feedback'

export interface ApiEnvelope<T = unknown> {
  code: number | string
  message?: string
  data?: T
}

/** The codes that a screen answers in a way of its own. */
export const ResultCode = {
  /** A password sign-in was refused in a way that needs a fresh page. */
  START_OVER: 304,
  SESSION_EXPIRED: 401,
  INPUT_MISSING: 10002,
  ADDRESS_TAKEN: 10003,
  TOO_MANY_CODES: 10010,
  UNKNOWN_USER: 10012,
  WRONG_CODE: 10013,
  CODE_EXPIRED: 10014,
  /** Removed from the community or the group, or not on the tenant's list. */
  NO_ACCESS: 10016,
  DEBATE_DELETED: 10018,
  ALREADY_EXISTS: 10023,
  NOT_A_MEMBER: 10030,
  NO_COMPANY_ACCOUNT: 10045,
  HAS_PHONE: 10046,
  UPGRADING: 10052,
  /** A post of little value; it may be published all the same. */
  THIN_POST: 10061,
  NO_AHA_LEFT: 10062,
  /** Not a refusal: the Aha was sent from the month's extra allowance. */
  EXTRA_AHA: 10063,
  SEMINAR_FULL: 10065,
  SEMINAR_OVER: 10066,
  INVITATIONS_USED_UP: 10067,
  FEISHU_TASK_DELETED: 10073,
  FEISHU_FIRST_SIGN_IN: 10075,
  TOPIC_DELETED: 10079,
  /** Others have posted in the topic: it stays. */
  TOPIC_IN_USE: 10080,
  UNDER_REVIEW: 10087,
  FAILED_REVIEW: 10088,
} as const

export const resultCode = (error: unknown) => Number((error as ApiEnvelope | undefined)?.code) || undefined

export const resultMessage = (error: unknown) =>
  resultCode(error) === undefined ? undefined : (error as ApiEnvelope).message

/** Replaced by a newer call of the same kind: no failure to show. */
export const isCancelled = (error: unknown) => error === 'cancel' || isCancel(error)

const isServerFailure = (code: number) => code >= 500 && code <= 599

/**
 * The service said no. Without an answer, or when the server itself failed, nothing is known: what is on show
 * stays, and the user may try again.
 */
export function isRefusal(error: unknown): boolean {
  const code = resultCode(error)
  return code !== undefined && !isServerFailure(code)
}

/** Nothing to tell the user, who has just been told to sign in again or hasn't lost anything. */
export const needsNoWord = (error: unknown) =>
  isCancelled(error) || resultCode(error) === ResultCode.SESSION_EXPIRED

/** No answer came: the network is away, or what stands between it and the service. */
const isUnreached = (error: unknown) =>
  isAxiosError(error) && (!error.response || isServerFailure(error.response.status))

/**
 * Says why something went wrong, unless the user has been told already. `text` is the screen's own word for
 * a refusal; by default the service's message speaks.
 */
export function showFailure(error: unknown, text?: string): void {
  if (needsNoWord(error) || isServerFailure(resultCode(error) ?? 0)) return
  if (isUnreached(error)) toast(t('app.no_connection'))
  else toast(text ?? (resultMessage(error) || t('app.failed_4')))
}
