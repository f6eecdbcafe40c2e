// One recording's speech session: uploads the speech as numbered chunks and hands on the results.
// Speech may be added before the service is ready; it waits. What was sent is kept until the end, so
// that the service can ask for it again.
import { readVoiceInputEvents, type SpeechResults } from './speechEvents'
import {
  requestVoiceInputJSON,
  requestVoiceInputWithRetry,
  SpeechError,
  type Speaker,
} from './speechRequests'

const READY_TIMEOUT_MS = 20_000
const TEXT_TIMEOUT_MS = 60_000
const CLOSING_TIMEOUT_MS = 5_000
const MOST_CHUNK_BYTES = 32_000

export type Pcm = Uint8Array<ArrayBuffer>

interface SpeechSession {
  sessionId: string
  format: string
  sampleRate: number
  sampleBits: number
  channels: number
  maxChunkBytes: number
  maxDurationSeconds: number
}

const takesOurPcm = (session: SpeechSession | undefined): session is SpeechSession =>
  !!session?.sessionId &&
  session.format === 'pcm' &&
  session.sampleRate === 16000 &&
  session.sampleBits === 16 &&
  session.channels === 1 &&
  Number.isInteger(session.maxChunkBytes) &&
  session.maxChunkBytes >= 2 &&
  Number.isFinite(session.maxDurationSeconds) &&
  session.maxDurationSeconds > 0

/** Pieces of at most this size, which is even: no sample is cut. */
function cut(audio: Pcm, maxBytes: number): Pcm[] {
  const pieces = []
  for (let start = 0; start < audio.length; start += maxBytes)
    pieces.push(audio.subarray(start, start + maxBytes))
  return pieces
}

interface TransportEvents extends Omit<SpeechResults, 'onReady'> {
  onFailed: (reason: string) => void
}

export class VoiceInputTransport {
  maxDurationSeconds = 300

  readonly #life = new AbortController()
  readonly #speaker: Speaker
  readonly #on: TransportEvents
  #id = ''
  #maxChunkBytes = MOST_CHUNK_BYTES
  #isReady = false
  #queue: Pcm[] = []
  /** Every chunk sent, at its sequence number. */
  #history: Pcm[] = []
  #pump?: Promise<void>
  /** The last utterance is in the queue: a finish may follow the last chunk. */
  #isLastAdded = false
  #isFinishing = false
  #deadline?: ReturnType<typeof setTimeout>

  constructor(token: string, on: TransportEvents) {
    this.#speaker = { token, ended: this.#life.signal }
    this.#on = on
  }

  /** Bytes that the service has not confirmed yet. */
  get queuedBytes(): number {
    return this.#queue.reduce((sum, chunk) => sum + chunk.length, 0)
  }

  open(): void {
    void this.#orFail(async () => {
      await this.#createSession()
      this.#expect('等待语音识别服务就绪超时', READY_TIMEOUT_MS)
      const onReady = () => {
        clearTimeout(this.#deadline)
        this.#isReady = true
        this.#send()
      }
      const onResult = (transcript: string) => {
        if (this.#isFinishing) this.#expectText()
        this.#on.onResult(transcript)
      }
      const onCompleted = (transcript: string) => {
        this.closeVoiceInputTransport()
        this.#on.onCompleted(transcript)
      }
      await readVoiceInputEvents(this.#speaker, this.#id, { onReady, onResult, onCompleted })
    })
  }

  add(audio: Pcm): void {
    this.#queue.push(...cut(audio, this.#maxChunkBytes))
    this.#send()
  }

  /** No utterance follows: the service may complete the text once it has them all. */
  finish(): void {
    this.#isLastAdded = true
    this.#send()
  }

  /** Ends everything under way. */
  closeVoiceInputTransport(): void {
    this.#life.abort()
    clearTimeout(this.#deadline)
    this.#queue = []
    this.#history = []
  }

  /** Gives the session up; a service that waits for nothing else is told so. */
  abandon(): void {
    const { ended, token } = this.#speaker
    const isWaiting = this.#isReady && !ended.aborted && !this.#queue.length && !this.#isFinishing
    if (isWaiting) {
      const limit = new AbortController()
      setTimeout(() => limit.abort(), CLOSING_TIMEOUT_MS)
      const speaker = { token, ended: limit.signal }
      const options = { method: 'POST', keepalive: true }
      requestVoiceInputJSON(speaker, this.#finishPath(), options).catch(() => undefined)
    }
    this.closeVoiceInputTransport()
  }

  async #createSession(): Promise<void> {
    const session = await requestVoiceInputJSON<SpeechSession>(this.#speaker, '/session', { method: 'POST' })
    if (!takesOurPcm(session)) throw new SpeechError('语音服务的 PCM 参数与接口不一致')
    this.#id = String(session.sessionId)
    this.#maxChunkBytes = Math.min(MOST_CHUNK_BYTES, session.maxChunkBytes - (session.maxChunkBytes % 2))
    this.maxDurationSeconds = session.maxDurationSeconds
    this.#queue = this.#queue.flatMap((chunk) => cut(chunk, this.#maxChunkBytes))
  }

  /** Sends what is there, and the finish behind the last of it. */
  #send(): void {
    void this.#orFail(async () => {
      if (!this.#isReady || this.#speaker.ended.aborted) return
      await this.#pumpVoiceInputQueue()
      if (this.#isLastAdded && !this.#queue.length && !this.#isFinishing) await this.#submitVoiceInputFinish()
    })
  }

  /** One chunk at a time; there is one pump, which takes what is added while it runs. */
  #pumpVoiceInputQueue(): Promise<void> {
    if (!this.#pump && this.#queue.length) this.#pump = this.#uploadQueue()
    return this.#pump ?? Promise.resolve()
  }

  async #uploadQueue(): Promise<void> {
    try {
      while (this.#queue[0]) {
        this.#history.push(this.#queue[0])
        await this.#uploadChunk(this.#history.length - 1)
        this.#queue.shift()
      }
    } finally {
      this.#pump = undefined
    }
  }

  async #uploadChunk(sequence: number): Promise<void> {
    const reply = await requestVoiceInputWithRetry<{ nextSequence?: number } | undefined>(
      this.#speaker,
      this.#path(`/chunks?sequence=${sequence}`),
      {
        method: 'POST',
        headers: { 'Content-Type': 'application/octet-stream' },
        body: this.#history[sequence],
      },
    )
    if (reply?.nextSequence !== sequence + 1) throw new SpeechError('音频分片的确认序号不正确')
  }

  async #submitVoiceInputFinish(): Promise<void> {
    this.#isFinishing = true
    const submit = () => requestVoiceInputWithRetry(this.#speaker, this.#finishPath(), { method: 'POST' })
    try {
      await submit()
    } catch (error) {
      const missing = this.#firstMissing(error)
      if (missing === undefined) throw error
      for (let sequence = missing; sequence < this.#history.length; sequence++)
        await this.#uploadChunk(sequence)
      await submit()
    }
    this.#expectText()
  }

  /** Fails unless the service takes its next step in time. */
  #expect(reason: string, timeoutMs: number): void {
    clearTimeout(this.#deadline)
    this.#deadline = setTimeout(() => this.#fail(new SpeechError(reason)), timeoutMs)
  }

  /** The rest of the text is due. Until it comes, nobody can type. */
  #expectText(): void {
    this.#expect('等待最终识别结果超时', TEXT_TIMEOUT_MS)
  }

  /** The first chunk that the service lacks, when that is why it refused the finish. */
  #firstMissing(error: unknown): number | undefined {
    const { nextSequence } = ((error as SpeechError).details.data ?? {}) as { nextSequence?: unknown }
    const isOurs = Number.isInteger(nextSequence) && this.#history[nextSequence as number]
    return isOurs ? (nextSequence as number) : undefined
  }

  #path(rest: string): string {
    return `/${encodeURIComponent(this.#id)}${rest}`
  }

  #finishPath(): string {
    return this.#path(`/finish?finalSequence=${this.#history.length - 1}`)
  }

  async #orFail(work: () => Promise<void>): Promise<void> {
    try {
      await work()
    } catch (error) {
      this.#fail(error)
    }
  }

  #fail(error: unknown): void {
    if (this.#speaker.ended.aborted) return
    this.closeVoiceInputTransport()
    // Only our own texts and the service's have a meaning for the user.
    this.#on.onFailed(error instanceof SpeechError ? error.message : '语音会话失败')
  }
}
