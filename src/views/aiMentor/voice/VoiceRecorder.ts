// Listens to the microphone and cuts what it hears into utterances of 16 kHz PCM. Sound without speech
// never leaves this file: until somebody speaks, only the latest chunk is held.
import { relativeAssetPath } from '@/core/navigation/addresses'
import { SpeechError } from './speechRequests'
import { getVoiceInputFeatures, VoiceDetector, volumeOf } from './voiceActivity'
import type { Pcm } from './VoiceInputTransport'

const LOWEST_SAMPLE_RATE = 16000
/**
 * 6400 samples last 0.4 s at 16 kHz. At two bytes a sample that makes 12 800 bytes, the value of
 * CHUNK_BYTES.
 */
const CHUNK_SAMPLES = 6400
const CHUNK_BYTES = 2 * CHUNK_SAMPLES
const MOST_CHUNK_BYTES = 32_000
const ANALYSIS_INTERVAL_MS = 40
const START_TIMEOUT_MS = 20_000
const ANSWER_TIMEOUT_MS = 3000

export interface Microphone {
  context: AudioContext
  stream: MediaStream
}

/** Call it within the user's tap: only there may sound start in every browser. */
export async function openMicrophone(): Promise<Microphone> {
  const context = new AudioContext()
  // The promise is not awaited, and a refusal here is ignored: #startCapture resumes the context
  // again and waits for that before it starts the processor.
  context.resume().catch(() => undefined)
  try {
    const audio = { channelCount: 1, echoCancellation: true, noiseSuppression: true }
    return { context, stream: await navigator.mediaDevices.getUserMedia({ audio, video: false }) }
  } catch (error) {
    // Without a stream nobody receives the context, so it is closed here. The error goes on
    // unchanged, because the caller reads its name.
    void context.close()
    throw error
  }
}

function stopTracks({ stream }: Microphone): void {
  for (const track of stream.getTracks()) {
    track.onended = null
    track.stop()
  }
}

export function closeMicrophone(microphone: Microphone): void {
  stopTracks(microphone)
  const { context } = microphone
  // Closing a closed context rejects. The check lets this be called again for the same microphone,
  // as happens when a stopped recorder is stopped once more.
  if (context.state !== 'closed') context.close().catch(() => undefined)
}

interface RecorderEvents {
  /** Speech was heard that is worth sending. */
  onSpeech: () => void
  /** The next piece of speech; an utterance comes as one piece or more. */
  onAudio: (audio: Pcm) => void
  /** The next bar of the wave, from 0.125 to 1. */
  onWave: (amplitude: number) => void
  onFailed: (reason: string) => void
}

/**
 * A `pcm` message carries `data`, a `boundary` answer repeats the `id` it was asked with, and
 * `flushed` is recognised by its type alone.
 */
interface ProcessorMessage {
  type: 'pcm' | 'boundary' | 'flushed'
  id?: number
  data?: ArrayBuffer
}

const sizeOf = (chunks: Pcm[]) => chunks.reduce((sum, chunk) => sum + chunk.length, 0)

function join(chunks: Pcm[]): Pcm {
  const audio = new Uint8Array(sizeOf(chunks))
  let position = 0
  for (const chunk of chunks) {
    audio.set(chunk, position)
    position += chunk.length
  }
  return audio
}

/**
 * Owns the microphone it is given: every way of ending closes it. The processor delivers PCM into
 * #localChunks while a timer lets the detector judge the same sound, and the detector's state
 * decides whether a chunk is kept, dropped or handed on. Since a stop can come during any wait,
 * the methods look at #isStopped again after each await.
 */
export class VoiceRecorder {
  readonly #microphone: Microphone
  readonly #on: RecorderEvents
  #isStopped = false
  /**
   * Stands in until monitoring starts, so that the detector's state can be read before then.
   */
  #detector = new VoiceDetector(0)
  #tick?: ReturnType<typeof setInterval>

  /** What was heard since the last utterance. */
  #localChunks: Pcm[] = []
  #processor?: AudioWorkletNode
  #boundaryId = 0
  /** Pending while the processor cuts an utterance off. */
  #boundary?: Promise<void>
  /** Settles what the processor was asked and has yet to answer. */
  #onAnswer?: () => void

  constructor(microphone: Microphone, on: RecorderEvents) {
    this.#microphone = microphone
    this.#on = on
  }

  get localBytes(): number {
    return sizeOf(this.#localChunks)
  }

  /** Resolves with whether it is recording. */
  async start(): Promise<boolean> {
    // Covers loading the script and resuming the context. When it fires, #fail stops the recorder,
    // #startCapture leaves at its next check, and start() resolves with false.
    const timer = setTimeout(() => this.#fail('麦克风启动超时'), START_TIMEOUT_MS)
    try {
      await this.#startCapture()
    } catch (error) {
      this.#fail(error instanceof SpeechError ? error.message : '音频采集启动失败')
    }
    clearTimeout(timer)
    return !this.#isStopped
  }

  async #startCapture(): Promise<void> {
    const { context, stream } = this.#microphone
    if (!context.audioWorklet || context.sampleRate < LOWEST_SAMPLE_RATE) {
      throw new SpeechError('当前浏览器无法采集 PCM 音频')
    }
    const script = new URL(relativeAssetPath('/static/js/voiceInputProcessor.js'), document.baseURI)
    await context.audioWorklet.addModule(script, { credentials: 'omit' })
    // The context may have been closed while the script was loading; no nodes are built on it
    // then.
    if (this.#isStopped) return

    const source = context.createMediaStreamSource(stream)
    const analyser = new AnalyserNode(context, { fftSize: 2048, smoothingTimeConstant: 0.2 })
    // The filters serve the analyser alone, which thus judges mainly the range from 150 to 4000
    // Hz. The processor is connected to the source directly and records the unfiltered sound.
    source
      .connect(new BiquadFilterNode(context, { type: 'highpass', frequency: 150 }))
      .connect(new BiquadFilterNode(context, { type: 'lowpass', frequency: 4000 }))
      .connect(analyser)
    const processor = new AudioWorkletNode(context, 'voice-input-pcm', {
      channelCount: 1,
      channelCountMode: 'explicit',
      outputChannelCount: [1],
      processorOptions: { chunkSamples: CHUNK_SAMPLES },
    })
    // Its output is silence; the connection keeps it running.
    source.connect(processor).connect(context.destination)
    processor.port.onmessage = ({ data }: MessageEvent<ProcessorMessage>) => this.#take(data)
    processor.onprocessorerror = () => this.#fail('PCM 音频处理失败')
    this.#processor = processor
    await context.resume()
    if (this.#isStopped) return

    for (const track of stream.getTracks()) track.onended = () => this.#fail('麦克风采集已中断')
    processor.port.postMessage({ type: 'start' })
    this.#monitorVoiceInputActivity(analyser)
  }

  /** Ends the recording; the last utterance is handed on before this resolves. */
  async finish(): Promise<void> {
    // The order matters. No new boundary may begin, and a pending one must have committed its
    // utterance, because #onAnswer has room for one question only. After that, hasSpeech speaks of
    // the tail alone, and a tail without speech is dropped.
    clearInterval(this.#tick)
    await this.#boundary
    if (this.#isStopped) return
    const { hasSpeech } = this.#detector.activity
    const isFlushed = this.#ask({ type: 'flush' }, '采集 PCM 尾段超时')
    stopTracks(this.#microphone)
    await isFlushed
    if (this.#isStopped) return
    if (hasSpeech) this.#commitVoiceInputUtterance()
    this.stopVoiceInputCapture()
  }

  stopVoiceInputCapture(): void {
    this.#isStopped = true
    clearInterval(this.#tick)
    // Messages that are still on their way from the processor find no handler any more.
    if (this.#processor) this.#processor.port.onmessage = this.#processor.onprocessorerror = null
    // Releases whoever waits in #ask and clears its timer; they go on, see #isStopped and leave.
    this.#onAnswer?.()
    this.#localChunks = []
    closeMicrophone(this.#microphone)
  }

  #fail(reason: string): void {
    // Only the first failure is reported, and none after a deliberate stop.
    if (this.#isStopped) return
    this.stopVoiceInputCapture()
    this.#on.onFailed(reason)
  }

  #monitorVoiceInputActivity(analyser: AnalyserNode): void {
    const samples = new Float32Array(analyser.fftSize)
    const levelsDb = new Float32Array(analyser.frequencyBinCount)
    const { sampleRate } = this.#microphone.context
    const hasReducedMotion = matchMedia('(prefers-reduced-motion: reduce)').matches
    const waveIntervalMs = hasReducedMotion ? 240 : 80
    let waveSampleAt = 0

    const detector = new VoiceDetector(performance.now())
    this.#detector = detector
    this.#tick = setInterval(() => {
      analyser.getFloatTimeDomainData(samples)
      analyser.getFloatFrequencyData(levelsDb)
      const features = getVoiceInputFeatures(samples, levelsDb, sampleRate)
      const now = performance.now()
      const isOver = detector.handleOnVoiceInputActivity(volumeOf(samples), now, features)
      // This is called on every tick while the detector reports speech, not once per utterance, so
      // the receiver must bear repetition.
      if (detector.activity.hasSpeech) this.#on.onSpeech()
      if (isOver) this.#flushVoiceInputUtterance()
      // Analysis runs every 40 ms, but a bar is due only after 80 ms, or 240 ms with reduced
      // motion. Leaving here skips the bar and nothing else.
      if (now - waveSampleAt < waveIntervalMs) return
      waveSampleAt = now
      this.#on.onWave(detector.loudness)
    }, ANALYSIS_INTERVAL_MS)
  }

  #take({ type, id, data }: ProcessorMessage): void {
    // A boundary answer counts only with the latest number: while 3 is awaited, an answer to 2
    // settles nothing.
    if (type === 'pcm') this.#enqueueVoiceInputPCM(data)
    else if (type === 'flushed' || id === this.#boundaryId) this.#onAnswer?.()
  }

  #enqueueVoiceInputPCM(data: ArrayBuffer | undefined): void {
    const bytes = data?.byteLength ?? 0
    // An odd length would contain half a sample. A missing, empty, odd or oversized piece ends the
    // recording instead of being skipped.
    if (!data || !bytes || bytes % 2 || bytes > MOST_CHUNK_BYTES)
      return this.#fail('采集的音频不符合 PCM 分片规则')
    this.#localChunks.push(new Uint8Array(data))
    const { speaking, activity } = this.#detector
    if (activity.hasSpeech) return this.#handOnAhead()
    if (speaking || this.#boundary) return
    // Reached only in silence with no boundary pending. Two chunks of 12 800 bytes exceed the
    // limit, so the older one goes; the newest stays whatever its size, to keep the sound just
    // before somebody speaks.
    while (this.#localChunks.length > 1 && this.localBytes > CHUNK_BYTES) this.#localChunks.shift()
  }

  /** What is speech for certain goes ahead: when the speaker pauses, only the tail is left to be sent. */
  #handOnAhead(): void {
    // Three chunks of 12 800 bytes make 38 400: 32 000 are handed on and 6400 stay. One piece goes
    // per call, even if more has gathered; the rest follows with later chunks or with the commit.
    if (this.localBytes < MOST_CHUNK_BYTES) return
    const audio = join(this.#localChunks)
    this.#localChunks = [audio.subarray(MOST_CHUNK_BYTES)]
    this.#on.onAudio(audio.subarray(0, MOST_CHUNK_BYTES))
  }

  #flushVoiceInputUtterance(): void {
    // While a boundary is pending, further calls do nothing and use up no number. The commit
    // follows the answer before the next message from the port is handled, so later audio falls to
    // the next utterance.
    this.#boundary ??= this.#ask({ type: 'boundary', id: ++this.#boundaryId }, '本地语音分段超时').then(
      () => {
        this.#boundary = undefined
        if (!this.#isStopped) this.#commitVoiceInputUtterance()
      },
    )
  }

  #commitVoiceInputUtterance(): void {
    // Nothing may be left if all the speech went ahead; then no piece is handed on. A piece may
    // also be longer than 32 000 bytes, as the transport cuts it to size.
    const audio = join(this.#localChunks)
    this.#localChunks = []
    this.#detector.startUtterance()
    if (audio.length) this.#on.onAudio(audio)
  }

  /** The processor answers behind the last audio that it held. */
  #ask(message: { type: string; id?: number }, timeoutReason: string): Promise<void> {
    // This never rejects. After 3 s without an answer #fail stops the recorder, which settles the
    // promise too, so callers must check #isStopped before they use the result.
    return new Promise((resolve) => {
      const timer = setTimeout(() => this.#fail(timeoutReason), ANSWER_TIMEOUT_MS)
      this.#onAnswer = () => {
        clearTimeout(timer)
        this.#onAnswer = undefined
        resolve()
      }
      this.#processor?.port.postMessage(message)
    })
  }
}
