// Calls of the speech service. They go past the app's HTTP client: bytes out, a stream in, the session's
// token as the only common header, and 10001 as the only code of success.
import { settings } from '@/platform/settings'

const REQUEST_TIMEOUT_MS = 20_000
const RETRY_DELAYS_MS = [300, 600]
const LONGEST_OFFLINE_MS = 20_000

export class SpeechError extends Error {
  constructor(
    message: string,
    readonly details: {
      /** The connection, not the service, refused: the same call may pass a moment later. */
      isBroken?: boolean
      /** HTTP status. */
      status?: number
      data?: unknown
      /** Another attempt can't help. */
      isFatal?: boolean
    } = {},
  ) {
    super(message)
  }
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

/** Waits before another attempt: for a while, and without a network for that as well. */
export async function waitToRetry(delayMs: number): Promise<void> {
  await wait(delayMs)
  if (navigator.onLine) return
  const isOnline = new Promise((resolve) => window.addEventListener('online', resolve, { once: true }))
  await Promise.race([isOnline, wait(LONGEST_OFFLINE_MS)])
}

/** Who speaks, and whether anybody still waits for an answer. */
export interface Speaker {
  token: string
  /** Aborted when the recording has ended, in whatever way. */
  ended: AbortSignal
}

/** A call that ends with the recording or when nothing arrives in time. */
export class TimedCall {
  readonly #controller = new AbortController()
  readonly #ended: AbortSignal
  readonly #abort = () => this.#controller.abort()
  #timer?: ReturnType<typeof setTimeout>
  isTimedOut = false

  constructor({ ended }: Speaker, timeoutMs: number) {
    this.#ended = ended
    if (ended.aborted) this.#abort()
    ended.addEventListener('abort', this.#abort)
    this.allow(timeoutMs)
  }

  /** Gives it so much time from now. */
  allow(timeoutMs: number): void {
    clearTimeout(this.#timer)
    this.#timer = setTimeout(() => {
      this.isTimedOut = true
      this.#abort()
    }, timeoutMs)
  }

  fetch({ token }: Speaker, path: string, options: RequestInit): Promise<Response> {
    const address = `${settings.API_BASE_URL.replace(/\/+$/, '')}/v2/ai-mentor/speech${path}`
    const headers = { token, ...options.headers }
    return fetch(address, { ...options, headers, redirect: 'error', signal: this.#controller.signal })
  }

  end(): void {
    clearTimeout(this.#timer)
    this.#ended.removeEventListener('abort', this.#abort)
    this.#abort()
  }
}

async function readReply(response: Response): Promise<unknown> {
  const { status } = response
  const reply = await response.json().catch((error: unknown) => {
    if (error instanceof SyntaxError) throw new SpeechError(`语音服务返回异常（${status}）`, { status })
    throw error
  })
  if (response.ok && Number(reply?.code) === 10001) return reply.data
  throw new SpeechError(reply?.message || `语音服务返回异常（${status}）`, { status, data: reply?.data })
}

/** One call; resolves with the reply's `data`. */
export async function requestVoiceInputJSON<T>(
  speaker: Speaker,
  path: string,
  options: RequestInit,
): Promise<T> {
  const call = new TimedCall(speaker, REQUEST_TIMEOUT_MS)
  try {
    return (await readReply(await call.fetch(speaker, path, options))) as T
  } catch (error) {
    if (error instanceof SpeechError) throw error
    throw new SpeechError(call.isTimedOut ? '语音请求超时' : '语音服务连接失败', { isBroken: true })
  } finally {
    call.end()
  }
}

/** The same, tried up to three times while the connection or the service is down. */
export async function requestVoiceInputWithRetry<T>(
  speaker: Speaker,
  path: string,
  options: RequestInit,
): Promise<T> {
  for (let attempt = 0; ; attempt++) {
    try {
      return await requestVoiceInputJSON<T>(speaker, path, options)
    } catch (error) {
      const { isBroken, status = 0 } = (error as SpeechError).details
      const delayMs = RETRY_DELAYS_MS[attempt]
      if (speaker.ended.aborted || delayMs === undefined || !(isBroken || status >= 500)) throw error
      await waitToRetry(delayMs)
    }
  }
}
