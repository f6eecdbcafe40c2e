// The results of a speech session, read from its event stream. A broken stream is opened again behind the
// last event that was handled.
import { sseReader, type SseEvent } from '../sse'
import { SpeechError, TimedCall, waitToRetry, type Speaker } from './speechRequests'

const CONNECT_TIMEOUT_MS = 15_000
/** The service writes at least a comment every ten seconds. */
const IDLE_TIMEOUT_MS = 25_000
/**
 * Multiplied by the failures in a row: the waits are 500, 1000 and 1500 ms, and the fourth failure
 * is final.
 */
const RECONNECT_DELAY_MS = 500
const MOST_RECONNECTS = 3
const MOST_CHARACTERS = 1_048_576

/** Messages after which the stream can't be taken up again. */
const LOST_SESSION = /游标|缓存|过期|不存在|失效|登录|权限|owner|expired|not found|unauthor/i

export interface SpeechResults {
  onReady: () => void
  /** All that has been recognised so far. */
  onResult: (transcript: string) => void
  /** The final text; no event follows. */
  onCompleted: (transcript: string) => void
}

interface SpeechEventData {
  type?: string
  sentenceId?: number
  text?: string
  isFinal?: boolean
  message?: string
  code?: number | string
}

/**
 * Beyond the safe integers two different numbers can compare as equal, which would spoil the order
 * of events.
 */
const isWhole = (value: unknown): value is number => Number.isSafeInteger(value) && (value as number) >= 0
const fatal = (message: string) => new SpeechError(message, { isFatal: true })

/** Reads until the recording has ended; rejects when the session has failed. */
export async function readVoiceInputEvents(
  speaker: Speaker,
  id: string,
  results: SpeechResults,
): Promise<void> {
  const { ended } = speaker
  // The sentences and the last event number outlive a single connection, so a reopened stream
  // continues the text instead of starting it anew.
  const sentences = new Map<number, { text: string; isFinal: boolean }>()
  let lastEventId = 0
  let failures = 0

  function takeSentence({ sentenceId, text, isFinal }: SpeechEventData): void {
    if (!isWhole(sentenceId) || typeof text !== 'string') throw new SpeechError('识别结果格式不正确')
    // An interim text that arrives late must not replace the final one. A final text may still
    // replace another.
    if (!isFinal && sentences.get(sentenceId)?.isFinal) return
    sentences.set(sentenceId, { text, isFinal: !!isFinal })
    // A Map keeps the order of insertion, so sentence 1 arriving after sentence 2 would otherwise
    // stand behind it.
    const inOrder = [...sentences].sort(([one], [other]) => one - other)
    results.onResult(inOrder.map(([, sentence]) => sentence.text).join(''))
  }

  function handleOnVoiceInputSSEEvent(event: SseEvent): void {
    const data = JSON.parse(event.data) as SpeechEventData
    const kind = data.type || event.name
    const eventId = /^\d+$/.test(event.id) ? Number(event.id) : undefined
    // Skips what was handled before a reconnect: after event 7, another 7 is ignored and 8 is
    // taken. An event without a numeric id passes on to the checks below.
    if (eventId !== undefined && !(isWhole(eventId) && eventId > lastEventId)) return

    if (kind === 'error') {
      const message = data.message || (eventId && data.code ? String(data.code) : '语音识别失败')
      // A numbered error belongs to the session's own sequence and is final. An unnumbered one may
      // be retried, unless its text says that the session is lost.
      throw new SpeechError(message, { isFatal: eventId !== undefined || LOST_SESSION.test(message) })
    }
    if (['ready', 'result', 'completed'].includes(kind) && eventId === undefined)
      throw fatal('识别结果缺少编号')

    if (kind === 'ready') results.onReady()
    else if (kind === 'result') takeSentence(data)
    else if (kind === 'completed') results.onCompleted(data.text || '')
    // Set only after the event was handled. If handling throws and the stream is reopened, the
    // same event is asked for again.
    if (eventId !== undefined) lastEventId = eventId
    // Progress clears the count, so the limit applies to failures in a row and not to the whole
    // recording.
    failures = 0
  }

  async function readStream(call: TimedCall): Promise<void> {
    const response = await call.fetch(
      speaker,
      `/${encodeURIComponent(id)}/events?afterEventId=${lastEventId}`,
      {
        headers: { Accept: 'text/event-stream', 'Last-Event-ID': String(lastEventId) },
      },
    )
    const { status, body } = response
    if (!response.ok || !response.headers.get('Content-Type')?.includes('text/event-stream')) {
      const reply = await response.json().catch(() => undefined)
      // Reopening can't cure a refusal such as 404, nor a 200 with the wrong content type. A 503
      // is tried again.
      throw new SpeechError(reply?.message || `识别结果订阅失败（${status}）`, { isFatal: status < 500 })
    }
    if (!body) throw new SpeechError('当前浏览器不支持流式读取')

    const reader = body.getReader()
    const { push } = sseReader({ joinData: true, loneCr: true, max: MOST_CHARACTERS })
    for (;;) {
      // Replaces the connection's time limit and starts afresh before each read, so a stream may
      // last as long as it keeps delivering.
      call.allow(IDLE_TIMEOUT_MS)
      const { done, value } = await reader.read()
      for (const event of push(value)) {
        handleOnVoiceInputSSEEvent(event)
        // Handling `completed` ends the recording through the transport, so the events behind it
        // are left alone.
        if (ended.aborted) return
      }
      if (done) throw new SpeechError('识别结果流提前结束')
    }
  }

  while (!ended.aborted) {
    if (failures) await waitToRetry(RECONNECT_DELAY_MS * failures)
    // If the recording ended during the wait, the new call is aborted from the start, and the
    // catch below returns quietly.
    const call = new TimedCall(speaker, CONNECT_TIMEOUT_MS)
    try {
      await readStream(call)
    } catch (error) {
      if (ended.aborted) return
      failures++
      if ((error instanceof SpeechError && error.details.isFatal) || failures > MOST_RECONNECTS) {
        // The timer's abort surfaces as a general abort error, so it is replaced by a text that
        // names the timeout.
        throw call.isTimedOut ? new SpeechError('等待识别结果超时') : error
      }
    } finally {
      call.end()
    }
  }
}
