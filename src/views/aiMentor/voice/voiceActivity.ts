// Tells speech from other sound, and where an utterance ends, by one look at the microphone every 40 ms.

/** The lowest level (RMS) of speech; loud surroundings raise it a little. */
const THRESHOLD = 0.025
const LOUDEST_NOISE = 0.03
/** The longest silence within a run of voiced frames. */
const CANDIDATE_GAP_MS = 240
/** Voiced time before a run counts as speech: clicks and coughs are shorter. */
const SPEECH_START_MS = 240
const SPEECH_RELEASE_MS = 500
/** Speech that makes an utterance worth sending. */
const MINIMUM_SPEECH_MS = 400
const PAUSE_MS = 1800
/** A late frame counts no more than this. */
const LONGEST_FRAME_MS = 200

/** The lowest bar of the wave. */
export const QUIET = 0.125

const VOICE_BAND_HZ = { from: 180, to: 3500 }
const LEAST_POWER = 1e-12

interface VoiceFeatures {
  voiceLike: boolean
}

/** Does one frame sound like a voice? Voices have a few strong partials; noise is flat, a beep has one peak. */
export function getVoiceInputFeatures(
  samples: Float32Array,
  levelsDb: Float32Array,
  sampleRate: number,
): VoiceFeatures {
  const binHz = sampleRate / (2 * levelsDb.length)
  const band = levelsDb.subarray(Math.ceil(VOICE_BAND_HZ.from / binHz), Math.ceil(VOICE_BAND_HZ.to / binHz))
  // Silence reads as minus infinity.
  const powers = Array.from(band, (level) =>
    Math.max(LEAST_POWER, Number.isFinite(level) ? 10 ** (level / 10) : 0),
  )
  const sum = powers.reduce((total, power) => total + power)
  const logSum = powers.reduce((total, power) => total + Math.log(power), 0)
  const peak = Math.max(...powers)

  const flatness = Math.exp(logSum / powers.length) / (sum / powers.length)
  const peakShare = peak / sum
  const strongBins = powers.filter((power) => power > 0.01 * peak).length
  let crossings = 0
  for (let i = 1; i < samples.length; i++) if (samples[i]! >= 0 !== samples[i - 1]! >= 0) crossings++
  const crossingRate = crossings / Math.max(1, samples.length - 1)

  return {
    voiceLike:
      flatness < 0.4 && peakShare < 0.65 && strongBins >= 5 && crossingRate > 0.006 && crossingRate < 0.42,
  }
}

export const volumeOf = (samples: Float32Array) =>
  Math.sqrt(samples.reduce((sum, sample) => sum + sample * sample, 0) / samples.length)

/** What has been heard of the present utterance. */
interface VoiceActivity {
  lastVoiceAt: number
  voicedMs: number
  /** Enough for an utterance: it will be sent. */
  hasSpeech: boolean
}

const NEVER = -Infinity
const newActivity = (): VoiceActivity => ({ lastVoiceAt: NEVER, voicedMs: 0, hasSpeech: false })

/** Times are milliseconds of one clock. */
export class VoiceDetector {
  noiseFloor = 0.001
  effectiveThreshold = THRESHOLD
  volume = 0
  /** Speech within the last half second. */
  speaking = false
  activity = newActivity()

  #lastAnalysisAt: number
  #speechFeatureAt = NEVER
  #speechCandidateMs = 0

  constructor(startedAt: number) {
    this.#lastAnalysisAt = startedAt
  }

  /** Takes one frame; returns true when the pause after the utterance is long enough to end it. */
  handleOnVoiceInputActivity(volume: number, time: number, { voiceLike }: VoiceFeatures): boolean {
    const elapsedMs = Math.min(LONGEST_FRAME_MS, Math.max(0, time - this.#lastAnalysisAt))
    this.#lastAnalysisAt = time
    this.volume = volume
    this.#followNoise(volume, voiceLike)

    const isVoiced = voiceLike && volume >= this.effectiveThreshold
    if (isVoiced) this.#hearVoice(time, elapsedMs)
    const { activity } = this
    this.speaking = time - activity.lastVoiceAt <= SPEECH_RELEASE_MS
    if (isVoiced || this.speaking) return false
    if (activity.hasSpeech) return time - activity.lastVoiceAt >= PAUSE_MS
    // A burst that stayed too short is forgotten.
    if (time - this.#speechFeatureAt > CANDIDATE_GAP_MS) activity.voicedMs = 0
    return false
  }

  /** How high the wave stands: from `QUIET` to 1 while somebody speaks. */
  get loudness(): number {
    if (!this.speaking) return QUIET
    return QUIET + (1 - QUIET) * Math.sqrt(Math.min(1, this.volume / Math.max(0.1, 5 * this.noiseFloor)))
  }

  /** The next frames belong to a new utterance; the surroundings stay as loud as they were. */
  startUtterance(): void {
    this.activity = newActivity()
    this.speaking = false
    this.#speechFeatureAt = NEVER
  }

  #followNoise(volume: number, voiceLike: boolean): void {
    if (!voiceLike || volume < 1.3 * this.noiseFloor) {
      this.noiseFloor += 0.04 * (Math.min(LOUDEST_NOISE, volume) - this.noiseFloor)
    }
    this.effectiveThreshold = Math.max(THRESHOLD, Math.min(1.5 * THRESHOLD, 2.2 * this.noiseFloor + 0.001))
  }

  #hearVoice(time: number, elapsedMs: number): void {
    if (time - this.#speechFeatureAt > CANDIDATE_GAP_MS) this.#speechCandidateMs = 0
    this.#speechFeatureAt = time
    this.#speechCandidateMs += elapsedMs
    if (!this.speaking && this.#speechCandidateMs < SPEECH_START_MS) return

    const { activity } = this
    activity.voicedMs += this.speaking ? elapsedMs : this.#speechCandidateMs
    activity.lastVoiceAt = time
    if (activity.voicedMs >= MINIMUM_SPEECH_MS) activity.hasSpeech = true
  }
}
