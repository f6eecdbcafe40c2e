// The mentor's ears and voice. They understand nothing: whoever speaks is heard to say one of the sentences
// below between two pauses, and what is read aloud is a hum.
import { type Call, defineArea, fail, inLang, type Lang, ResultCode, textIn } from '../area'

/**
 * The English sentences end in a space because finish joins them with nothing in between.
 */
const SENTENCES = [
  { zh: '下属最近总是拖延，我该怎么开口？', en: 'Someone on my team keeps missing deadlines. ' },
  { zh: '上周的方案又晚了两天。', en: "Last week's proposal was two days late again. " },
  { zh: '我不想一开口就像在指责他。', en: "I don't want to sound as if I were blaming him. " },
].map(inLang)
/**
 * After this many seconds of speech a partial result shows the whole sentence.
 */
const SENTENCE_SECONDS = 3
/**
 * On a scale where 1 is the loudest a 16 bit sample can be. A chunk below this counts as a pause.
 */
const SPEECH_VOLUME = 0.02

const SAMPLE_RATE = 16000
/**
 * One second of sound: 16000 samples of two bytes each.
 */
const MOST_CHUNK_BYTES = 32000
const COMMENT_INTERVAL_MS = 10_000

/**
 * One dictation. Chunks come in through hear, which turns them into events. Each event is stored
 * and also passed to the open streams, so a stream opened late or again can catch up.
 */
class SpeechSession {
  /** As the stream sends them; an event's id is its position, counted from 1. */
  readonly #events: string[] = []
  readonly #listeners = new Set<(event: string) => void>()
  /**
   * Its length does double duty: it is the id of the sentence now being spoken and picks that
   * sentence's words.
   */
  readonly #sentences: string[] = []
  /** Of the sentence that has begun. */
  #spokenSeconds = 0
  /**
   * How many chunks were heard, and so the sequence expected next, as chunks are counted from 0.
   */
  nextSequence = 0
  #isFinished = false

  constructor(
    readonly owner: string,
    readonly lang: Lang,
  ) {
    this.#tell({ type: 'ready' })
  }

  /**
   * Takes a chunk that is not empty and has an even number of bytes, which the chunks route checks
   * first. A silent chunk also moves the sequence on.
   */
  hear(audio: Uint8Array): void {
    this.nextSequence++
    const samples = new Int16Array(audio.buffer, audio.byteOffset, audio.length / 2)
    // The root of the summed squares over the root of their count is the mean loudness. Samples
    // that are all 3277 give 3277 / 32768, about 0.1, which is speech.
    const volume = Math.hypot(...samples) / Math.sqrt(samples.length) / 0x8000
    if (volume < SPEECH_VOLUME) return this.#endSentence()
    this.#spokenSeconds += samples.length / SAMPLE_RATE
    const sentence = this.#nextSentence
    // The sentence grows with the time spoken: of 16 characters, one second shows ceil(16 * 1 / 3)
    // = 6. Past three seconds slice stops at the sentence's end.
    const length = Math.ceil((sentence.length * this.#spokenSeconds) / SENTENCE_SECONDS)
    this.#tellSentence(sentence.slice(0, length), false)
  }

  /**
   * A second call changes nothing, so "completed" is told once. A sentence still running is closed
   * first, or its words would be absent from the full text.
   */
  finish(): void {
    if (this.#isFinished) return
    this.#isFinished = true
    this.#endSentence()
    this.#tell({ type: 'completed', text: this.#sentences.join('') })
  }

  /** The events behind this one, and then those to come. */
  follow(afterEventId: number): ReadableStream<Uint8Array> {
    const encoder = new TextEncoder()
    // Replaced as soon as the stream is built, since start runs at once; cancel then finds the
    // real one.
    let stop = () => {}
    return new ReadableStream({
      start: (stream) => {
        const send = (text: string) => stream.enqueue(encoder.encode(text))
        // Ids count from 1 and indexes from 0, so after event 2 the slice begins at index 2, which
        // is event 3. Nothing can be told between this replay and the subscription below, so no
        // event is lost or doubled.
        this.#events.slice(afterEventId).forEach(send)
        this.#listeners.add(send)
        const timer = setInterval(() => send(': still here\n\n'), COMMENT_INTERVAL_MS)
        // Without this the timer would go on writing to a cancelled stream, which throws.
        stop = () => {
          clearInterval(timer)
          this.#listeners.delete(send)
        }
      },
      cancel: () => stop(),
    })
  }

  /**
   * Stays the same until a sentence is pushed, so partial and final results agree. After the third
   * the list starts over: 3 % 3 is 0.
   */
  get #nextSentence(): string {
    return textIn(this.lang, SENTENCES[this.#sentences.length % SENTENCES.length]!)
  }

  /**
   * Does nothing when no speech came since the last pause. The result has to be told before the
   * push, because the push changes both the id and the next sentence.
   */
  #endSentence(): void {
    if (!this.#spokenSeconds) return
    this.#spokenSeconds = 0
    this.#tellSentence(this.#nextSentence, true)
    this.#sentences.push(this.#nextSentence)
  }

  #tellSentence(text: string, isFinal: boolean): void {
    this.#tell({ type: 'result', sentenceId: this.#sentences.length, text, isFinal })
  }

  /**
   * A blank line ends an event in the stream. JSON escapes line breaks, so the data always fits on
   * its one line.
   */
  #tell(data: object): void {
    const event = `id: ${this.#events.length + 1}\ndata: ${JSON.stringify(data)}\n\n`
    this.#events.push(event)
    this.#listeners.forEach((send) => send(event))
  }
}

// A voice: 25 partials over a wavering tone, shaped by three formants.
const FORMANTS = [
  { centre: 600, width: 180, gain: 1 },
  { centre: 1300, width: 250, gain: 0.6 },
  { centre: 2500, width: 350, gain: 0.35 },
]
const TONE_HZ = 140
/**
 * How strong each multiple of the tone is. A formant gives its full gain at its centre and half of
 * it one width away: the fourth partial, at 560 Hz, gets 1 / (1 + (40 / 180) ** 2), about 0.95,
 * from the first.
 */
const partials = Array.from({ length: 25 }, (_, index) =>
  FORMANTS.reduce(
    (sum, { centre, width, gain }) => sum + gain / (1 + ((TONE_HZ * (index + 1) - centre) / width) ** 2),
    0,
  ),
)

/** Something that sounds like speech, as loud as a person at the phone. */
export function speak(seconds: number, sampleRate: number): Float32Array {
  // Added up sample by sample, because the pitch keeps changing; working it out from the index
  // alone would not follow those changes.
  let phase = 0
  const samples = Float32Array.from({ length: seconds * sampleRate }, (_, index) => {
    const swing = (hz: number) => Math.sin((2 * Math.PI * hz * index) / sampleRate)
    // The pitch wavers between 128 and 152 Hz.
    phase += (2 * Math.PI * (TONE_HZ + 12 * swing(0.7))) / sampleRate
    const tone = partials.reduce(
      (sum, strength, partial) => sum + strength * Math.sin((partial + 1) * phase),
      0,
    )
    // The loudness swings between 0.2 and 1, much as syllables do.
    return tone * (0.6 + 0.4 * swing(3.5))
  })
  // Dividing by the measured loudness brings any length of sound to 0.12, well above
  // SPEECH_VOLUME.
  const volume = Math.sqrt(samples.reduce((sum, sample) => sum + sample ** 2, 0) / samples.length)
  return samples.map((sample) => (0.12 * sample) / volume)
}

/** A sound file: mono, 16 bit. */
export function toWav(samples: Float32Array, sampleRate: number): Buffer<ArrayBuffer> {
  const header = Buffer.alloc(44)
  header.write('RIFF', 0)
  // The size leaves out the first eight bytes: a second at 16000 Hz has 32000 bytes of samples and
  // writes 32036 here.
  header.writeUInt32LE(36 + 2 * samples.length, 4)
  header.write('WAVEfmt ', 8)
  header.writeUInt32LE(16, 16)
  header.writeUInt16LE(1, 20)
  header.writeUInt16LE(1, 22)
  header.writeUInt32LE(sampleRate, 24)
  header.writeUInt32LE(2 * sampleRate, 28)
  header.writeUInt16LE(2, 32)
  header.writeUInt16LE(16, 34)
  header.write('data', 36)
  header.writeUInt32LE(2 * samples.length, 40)
  // Clamped first, since a 16 bit array wraps what is too large: 1.2 would become 39320 and be
  // stored as -26216.
  const levels = Int16Array.from(samples, (sample) => Math.max(-1, Math.min(1, sample)) * 0x7fff)
  return Buffer.concat([header, Buffer.from(levels.buffer)])
}

const MOST_CHARACTERS = 2000
const SECONDS_PER_CHARACTER = 0.15
const LONGEST_SECONDS = 8
const AUDIO_LIFETIME_SECONDS = 600

export default defineArea((service) => {
  /** By their ids: "speech-1" is the first. */
  const sessions = new Map<string, SpeechSession>()

  function sessionOf(call: Call): SpeechSession {
    // The path begins with a slash, so part 0 is empty and the id is part 4. Someone else's
    // session fails just like an unknown one.
    const session = sessions.get(call.path.split('/')[4]!)
    if (session?.owner === call.user.userId) return session
    throw fail(10004, inLang({ zh: '语音会话不存在', en: 'No such speech session' }))
  }

  /** Calls of the speech service don't tell the language; the app's other calls do. */
  const langInUse = (): Lang =>
    service.requests.findLast(({ headers }) => headers.lang)?.headers.lang === '1' ? 1 : 2

  service.post('/v2/ai-mentor/speech/session', (call) => {
    // Sessions are never removed from the map, so its size gives no id twice.
    const sessionId = `speech-${sessions.size + 1}`
    sessions.set(sessionId, new SpeechSession(call.user.userId, langInUse()))
    return {
      sessionId,
      format: 'pcm',
      sampleRate: SAMPLE_RATE,
      sampleBits: 16,
      channels: 1,
      maxChunkBytes: MOST_CHUNK_BYTES,
      maxDurationSeconds: 300,
    }
  })

  service.get('/v2/ai-mentor/speech/:id/events', (call) => {
    const events = sessionOf(call).follow(call.number('afterEventId'))
    return new Response(events, {
      headers: { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store' },
    })
  })

  service.post('/v2/ai-mentor/speech/:id/chunks', (call) => {
    const session = sessionOf(call)
    const sequence = call.number('sequence')
    const audio = call.params.bytes as Uint8Array
    if (!audio.length || audio.length % 2 || audio.length > MOST_CHUNK_BYTES)
      throw fail(ResultCode.INPUT_MISSING, 'Not a chunk of PCM')
    // A chunk from ahead is refused, and the failure tells where to go on from.
    if (sequence > session.nextSequence)
      throw fail(10003, 'A chunk is missing', { nextSequence: session.nextSequence })
    // A chunk may come again when its confirmation was lost.
    if (sequence === session.nextSequence) session.hear(audio)
    // Counted from the chunk sent, not from the session: when 5 is expected and 3 comes again, the
    // answer is 4.
    return { nextSequence: sequence + 1 }
  })

  service.post('/v2/ai-mentor/speech/:id/finish', (call) => {
    const session = sessionOf(call)
    const { nextSequence } = session
    // The final sequence is that of the last chunk, so after five chunks 4 passes and 5 does not.
    if (call.number('finalSequence') >= nextSequence)
      throw fail(10003, 'A chunk is missing', { nextSequence })
    session.finish()
  })

  service.post('/v2/ai-mentor/speech/synthesize', (call) => {
    const { length } = call.text('text')
    if (!length || length > MOST_CHARACTERS) {
      throw fail(0, inLang({ zh: '这段文字无法朗读', en: "This text can't be read aloud" }))
    }
    // The file's name carries its length and nothing is stored: ten characters make 1.5 seconds,
    // rounded up to "2.wav", and the storage route below makes the sound when asked.
    return {
      audioUrl: `/storage/speech/${Math.min(LONGEST_SECONDS, Math.ceil(length * SECONDS_PER_CHARACTER))}.wav`,
      expiresAt: Math.floor(Date.now() / 1000) + AUDIO_LIFETIME_SECONDS,
    }
  })

  service.storage.get('/speech/:file', (call) => {
    // Reads the digits the name starts with, so "2.wav" gives 2. A name without any, or with 0,
    // gives one second.
    const seconds = Math.min(LONGEST_SECONDS, parseInt(call.path.split('/').at(-1)!) || 1)
    return new Response(toWav(speak(seconds, SAMPLE_RATE), SAMPLE_RATE), {
      headers: { 'Content-Type': 'audio/wav' },
    })
  })
})
