/*
 * Runs the transport against a fake speech service and a fake clock. Its requests land in `serve`,
 * which logs them and gives either an answer queued by the test or the usual one; events travel
 * the other way, through `tell` into the open stream. The tests then compare the logged calls and
 * the callbacks. The shared variables are set anew before each test, and a stream must have been
 * opened before `tell` can reach the transport.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { VoiceInputTransport } from './VoiceInputTransport'

/**
 * The slash in the id must arrive encoded, since `serve` strips only the form s%2F1 from the
 * address.
 */
const SESSION = {
  sessionId: 's/1',
  format: 'pcm',
  sampleRate: 16000,
  sampleBits: 16,
  channels: 1,
  maxChunkBytes: 32000,
  maxDurationSeconds: 300,
}

/**
 * With a code other than 10001 the reply carries a message, which the failure tests look for in
 * the reason.
 */
const reply = (data?: unknown, code = 10001, status = 200) =>
  new Response(JSON.stringify({ code, data, message: code === 10001 ? '' : '服务忙' }), { status })
const broken = () => Promise.reject(new TypeError('Failed to fetch'))

/** The service: answers as it should, unless `answers` holds something else for a call. */
let answers: Record<string, (() => Response | Promise<Response>)[]>
let session: object
let calls: string[]
let stream: ReadableStreamDefaultController<Uint8Array> | undefined

/**
 * `start` runs inside the constructor, so `stream` is set before the next line reads it. The copy
 * in `mine` is needed because a later stream replaces the shared variable, and an abort must break
 * its own stream only.
 */
function openStream(signal: AbortSignal): Response {
  const body = new ReadableStream<Uint8Array>({ start: (controller) => void (stream = controller) })
  const mine = stream!
  signal.addEventListener('abort', () => mine.error(signal.reason))
  return new Response(body, { headers: { 'Content-Type': 'text/event-stream; charset=utf-8' } })
}

async function serve(address: string, { body, signal }: RequestInit): Promise<Response> {
  // Like the real fetch, this rejects when the signal has been aborted already; such a call isn't
  // logged.
  signal!.throwIfAborted()
  const call = address.split('/speech/')[1]!.replace('s%2F1/', '')
  calls.push(body ? `${call} ${(body as Uint8Array).length}` : call)
  // Answers are found by the call without its byte count, and each serves once. When the queue is
  // empty, the usual answer follows, which is how a retry succeeds.
  const other = answers[call]?.shift()
  if (other) return other()
  if (call === 'session') return reply(session)
  if (call.startsWith('events')) return openStream(signal!)
  // Chunk 0 gives the string '0', which is truthy, so it is confirmed with nextSequence 1. Other
  // calls don't match and get a reply without data.
  const [, sequence] = /^chunks.*=(\d+)/.exec(call) ?? []
  return reply(sequence && { nextSequence: Number(sequence) + 1 })
}

const on = { onResult: vi.fn(), onCompleted: vi.fn(), onFailed: vi.fn() }
let transport: VoiceInputTransport

/**
 * Even 0 ms lets waiting promise callbacks run, so calls and events get through without time
 * passing.
 */
const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms)
async function tell(...events: [id: number | '', data: object | string][]) {
  for (const [id, data] of events) {
    // A string goes out as it is, so that a test can send something that isn't JSON.
    const text = typeof data === 'string' ? data : JSON.stringify(data)
    stream?.enqueue(new TextEncoder().encode(`id: ${id}\ndata: ${text}\n\n`))
  }
  await pass()
}
/**
 * The pause after `open` lets the stream come into being; without it `tell` would find none and
 * drop the ready event.
 */
async function start() {
  transport.open()
  await pass()
  await tell([1, { type: 'ready' }])
}
const audio = (bytes: number) => new Uint8Array(bytes)
const uploads = () => calls.filter((call) => /^(chunks|finish)/.test(call))

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  vi.stubGlobal('fetch', serve)
  answers = {}
  session = SESSION
  calls = []
  stream = undefined
  transport = new VoiceInputTransport('token', on)
})
afterEach(() => {
  transport.closeVoiceInputTransport()
  vi.useRealTimers()
})

it('sends what was said before the service was ready, in pieces that it takes, and then the finish', async () => {
  // A sample has two bytes, so of the odd limit only 4096 can be used: 5000 bytes become 4096 and
  // 904. The 100 bytes added later stay a chunk of their own.
  session = { ...SESSION, maxChunkBytes: 4097 }
  transport.add(audio(5000))
  transport.add(audio(100))
  transport.finish()
  await start()
  expect(uploads()).toEqual([
    'chunks?sequence=0 4096',
    'chunks?sequence=1 904',
    'chunks?sequence=2 100',
    'finish?finalSequence=2',
  ])
})

it('holds the finish back until the last utterance is there', async () => {
  await start()
  transport.add(audio(2))
  await pass()
  transport.add(audio(4))
  transport.finish()
  await pass()
  expect(uploads()).toEqual(['chunks?sequence=0 2', 'chunks?sequence=1 4', 'finish?finalSequence=1'])
})

it('sends a chunk again under its number when the connection or the service breaks down', async () => {
  // The lost connection and the 502 use up both queued answers, so the third try is confirmed. All
  // three carry the number 0, and 900 ms are enough for the pauses between them.
  answers['chunks?sequence=0'] = [broken, () => new Response('<h1>Bad Gateway</h1>', { status: 502 })]
  await start()
  transport.add(audio(2))
  await pass(900)
  transport.finish()
  await pass()
  expect(uploads()).toEqual([...Array(3).fill('chunks?sequence=0 2'), 'finish?finalSequence=0'])
  expect(on.onFailed).not.toHaveBeenCalled()
})

it('sends missing chunks again when the service refuses the finish for them', async () => {
  // The refusal names 1 as the next number, so chunks 1 and 2 go out again although they had been
  // confirmed, and then the same finish. Sent audio must therefore stay at hand until the finish
  // is accepted.
  answers['finish?finalSequence=2'] = [() => reply({ nextSequence: 1 }, 10003)]
  await start()
  for (const bytes of [2, 4, 6]) transport.add(audio(bytes))
  transport.finish()
  await pass()
  expect(uploads().slice(3)).toEqual([
    'finish?finalSequence=2',
    'chunks?sequence=1 4',
    'chunks?sequence=2 6',
    'finish?finalSequence=2',
  ])
})

// The cases change the service before the session is asked for. After chunk 0 only nextSequence 1
// is right, so 2 is an error; a 7 in reply to finish 0 asks for chunks that never existed; and one
// byte can't hold a 16-bit sample.
it.each<[string, () => void, string]>([
  ['a wrong confirmation', () => (answers['chunks?sequence=0'] = [() => reply({ nextSequence: 2 })]), '序号'],
  ['a refused chunk', () => (answers['chunks?sequence=0'] = [() => reply(undefined, 401)]), '服务忙'],
  [
    'a finish that lacks what we never had',
    () => (answers['finish?finalSequence=0'] = [() => reply({ nextSequence: 7 }, 10003)]),
    '服务忙',
  ],
  ['a session of another format', () => (session = { ...SESSION, sampleRate: '16000' }), 'PCM'],
  ['a session for chunks of one byte', () => (session = { ...SESSION, maxChunkBytes: 1 }), 'PCM'],
  ['a service without JSON', () => (answers.session = [() => new Response('hello')]), '异常'],
])('fails once after %s', async (_, arrange, reason) => {
  arrange()
  await start()
  transport.add(audio(2))
  transport.finish()
  // The long wait shows that neither retries nor the later finish report the failure a second
  // time.
  await pass(5000)
  expect(on.onFailed).toHaveBeenCalledExactlyOnceWith(expect.stringContaining(reason))
})

it.each<[string, () => unknown, number]>([
  ['gets ready', () => transport.open(), 20_000],
  ['sends the final text', () => start().then(() => transport.finish()), 60_000],
])('fails when the service never %s', async (_, arrange, timeoutMs) => {
  await arrange()
  await pass()
  // One millisecond before the limit nothing may have been reported; the next one must bring the
  // failure.
  await pass(timeoutMs - 1)
  expect(on.onFailed).not.toHaveBeenCalled()
  await pass(1)
  expect(on.onFailed).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('超时'))
})

it('closes a session that it gives up, unless something is still on its way', async () => {
  await start()
  transport.add(audio(2))
  await pass()
  transport.abandon()
  await pass()
  expect(uploads().at(-1)).toBe('finish?finalSequence=0')

  calls = []
  transport = new VoiceInputTransport('token', on)
  await start()
  // This reply never comes, so the chunk stays on its way. The abandoned transport then sends no
  // finish and reports no failure either.
  answers['chunks?sequence=0'] = [() => new Promise(() => {})]
  transport.add(audio(2))
  transport.abandon()
  await pass(5000)
  expect(uploads()).toEqual(['chunks?sequence=0 2'])
  expect(on.onFailed).not.toHaveBeenCalled()
})

const sentence = (sentenceId: number, text: string, isFinal = false) => ({
  type: 'result',
  sentenceId,
  text,
  isFinal,
})

it('puts the sentences in order and takes the final text over them', async () => {
  transport.open()
  await pass()
  // Sentence 0 goes before 2 although it came later. Its final text isn't replaced by the
  // unfinished one, the second event numbered 4 is passed over as a repeat, and nothing counts
  // after the completed text.
  await tell(
    [2, sentence(2, '丙')],
    [3, sentence(0, '甲甲', true)],
    [4, sentence(0, '甲')],
    [4, sentence(2, '丁')],
    [5, { type: 'completed', text: '甲，丙。' }],
    [6, sentence(3, '戊')],
  )
  expect(on.onResult.mock.calls.flat()).toEqual(['丙', '甲甲丙'])
  expect(on.onCompleted).toHaveBeenCalledExactlyOnceWith('甲，丙。')
})

it('takes a broken stream up again behind the last event, up to four failures in a row', async () => {
  await start()
  await tell([7, sentence(0, '甲')])
  stream!.close()
  await pass(500)
  expect(calls.at(-1)).toBe('events?afterEventId=7')
  // The repeated 7 is ignored. The unreadable 8 breaks the stream without counting as received, so
  // the valid 8 is accepted afterwards.
  await tell([7, sentence(0, '乙')], [8, 'no JSON'])
  await pass(1000)
  await tell([8, sentence(0, '丙')])
  expect(on.onResult.mock.calls.flat()).toEqual(['甲', '丙'])

  answers['events?afterEventId=8'] = [broken, () => reply(undefined, 500, 503), broken]
  stream!.error(new TypeError('network error'))
  // The broken stream is the first failure, and the three queued answers are the others, after
  // pauses of 500, 1000 and 1500 ms. The fourth in a row ends it.
  await pass(500 + 1000 + 1500 - 1)
  expect(on.onFailed).not.toHaveBeenCalled()
  await pass(1)
  expect(on.onFailed).toHaveBeenCalledTimes(1)
})

it('takes up a stream that has gone silent', async () => {
  await start()
  // After 25 seconds without an event the stream counts as broken, and the usual first pause of
  // 500 ms precedes the second request.
  await pass(25_000 + 500)
  expect(calls.filter((call) => call.startsWith('events'))).toHaveLength(2)
})

it.each<[string, [number | '', object]]>([
  ['a result without a number', ['', sentence(0, '甲')]],
  ['a numbered error', [2, { type: 'error', code: 'E1' }]],
  ['a lost session', ['', { type: 'error', message: 'Session not found' }]],
])('fails at once after %s', async (_, event) => {
  transport.open()
  await pass()
  // `tell` moves the clock by 0 ms, so these failures can't come from a timeout or after a retry
  // pause.
  await tell(event)
  expect(on.onFailed).toHaveBeenCalledTimes(1)
})
