// What the service's replies say: the envelope, its codes, and the one voice in which failures speak.
import { toast } from '@/core/page/feedback'
import { t } from '@/i18n'
import { isMissingFile } from '@/platform/ownFiles'
import { RequestError } from './request'
import { ResultCode } from './resultCodes'

export { ResultCode }

export interface ApiEnvelope<T = unknown> {
  code: number | string
  message?: string
  data?: T
}

export const resultCode = (error: unknown) => Number((error as ApiEnvelope | undefined)?.code) || undefined

export const resultMessage = (error: unknown) =>
  resultCode(error) === undefined ? undefined : (error as ApiEnvelope).message

/** A call that was not sent. */
export class CancelledError extends Error {}

/** The service has agreed and left out what it was asked for. */
export class EmptyReplyError extends Error {}

/** Replaced by a newer call of the same kind, or never sent: no failure to show. */
export const isCancelled = (error: unknown) => error === 'cancel' || error instanceof CancelledError

const isServerFailure = (code: number) => code >= 500 && code <= 599

/**
 * The service said no. Without an answer, or when the server itself failed, nothing is known: what is on show
 * stays, and the user may try again.
 */
export function isRefusal(error: unknown): boolean {
  const code = resultCode(error)
  return code !== undefined && !isServerFailure(code)
}

/** A slip of the app itself, which only a developer can mend. */
const isOwnFault = (error: unknown) =>
  error instanceof Error &&
  !isMissingFile(error) &&
  ![RequestError, CancelledError, EmptyReplyError].some((kind) => error instanceof kind)

/** Shows such slips where developers and tests look for them. */
export function noteOwnFault(error: unknown): void {
  if (isOwnFault(error)) console.error(error)
}

/** Nothing to tell the user, who hears of it elsewhere or hasn't lost anything. */
export const needsNoWord = (error: unknown) =>
  isCancelled(error) || isMissingFile(error) || resultCode(error) === ResultCode.SESSION_EXPIRED

/** No answer came: the network is away, or what stands between it and the service. */
const isUnreached = (error: unknown) =>
  error instanceof RequestError && (!error.status || isServerFailure(error.status))

/** Failures that the client doesn't tell */
const quiet = new WeakSet<object>()
const tellServerFailure = () => toast('抱歉，检测到网络异常，请再次尝试，谢谢！')

/**
 * For who catches a failure that takes nothing from the user, or has a word of its own for it: the client says
 * nothing. `showFailure` still does.
 */
export function keepQuiet(error: unknown): undefined {
  if (error instanceof Object) quiet.add(error)
}

/** The client says that the server has failed, a moment later: whoever catches it may keep it quiet. */
export function noteServerFailure(error: ApiEnvelope): void {
  if (!isServerFailure(resultCode(error) ?? 0)) return
  setTimeout(() => {
    if (!quiet.has(error)) tellServerFailure()
  })
}

/**
 * Says why something went wrong, unless the user has been told already. `text` is the screen's own word for
 * a refusal; by default the service's message speaks.
 */
export function showFailure(error: unknown, text?: string): void {
  noteOwnFault(error)
  if (needsNoWord(error)) return
  if (isServerFailure(resultCode(error) ?? 0)) {
    if (quiet.has(error as object)) tellServerFailure()
    return
  }
  if (isUnreached(error)) toast(t('app.no_connection'))
  else toast(text ?? (resultMessage(error) || t('app.failed_4')))
}
