/*
 * Feeds the detector rows of made-up sounds on a simulated clock and checks when it ends an
 * utterance. No microphone or real waiting is involved: `hear` steps through the frames and starts
 * a new utterance whenever one ends. Further tests look at the threshold, at the time a late frame
 * adds, and at samples and levels built by hand for the voice check.
 */
import { expect, it } from 'vitest'
import { getVoiceInputFeatures, VoiceDetector } from './voiceActivity'

const FRAME_MS = 40
type Sound = 'voice' | 'noise' | 'murmur' | 'silence'
/**
 * Volume and voice-likeness of a frame. Noise is loud enough but not voice-like; a murmur is
 * voice-like but stays under the threshold of 0.025.
 */
const SOUNDS = {
  voice: [0.1, true],
  noise: [0.1, false],
  murmur: [0.02, true],
  silence: [0, false],
} as const

/** Lets the detector hear a row of sounds; tells when it ends an utterance and how it stands at the end. */
function hear(...sounds: [Sound, ms: number][]) {
  const detector = new VoiceDetector(0)
  const ends: number[] = []
  let time = 0
  for (const [sound, ms] of sounds) {
    const [volume, voiceLike] = SOUNDS[sound]
    for (const until = time + ms; time < until;) {
      time += FRAME_MS
      if (!detector.handleOnVoiceInputActivity(volume, time, { voiceLike })) continue
      ends.push(time)
      // Without this the detector would keep returning true for each further silent frame, and
      // `ends` would fill up.
      detector.startUtterance()
    }
  }
  return { detector, ends }
}

// Worked for the short gaps: the second burst is first heard at 440, just 240 ms after the first,
// so the run holds. Voiced time reaches 400 ms at 600, and the end follows at 2400.
it.each<[string, [Sound, number][], number[]]>([
  [
    'a sentence ends 1800 ms behind its last sound',
    [
      ['voice', 800],
      ['silence', 4000],
    ],
    [2600],
  ],
  [
    'short gaps do not interrupt it',
    [
      ['voice', 200],
      ['silence', 200],
      ['voice', 200],
      ['silence', 2400],
    ],
    [2400],
  ],
  [
    'a murmur does not keep it open',
    [
      ['voice', 800],
      ['murmur', 4000],
    ],
    [2600],
  ],
  [
    'speech within the pause goes on with it',
    [
      ['voice', 800],
      ['silence', 1600],
      ['voice', 400],
      ['silence', 2400],
    ],
    [4600],
  ],
  [
    'a cough is none',
    [
      ['voice', 300],
      ['silence', 4000],
    ],
    [],
  ],
  [
    'separate clicks are none',
    [
      ['voice', 200],
      ['silence', 320],
      ['voice', 200],
      ['silence', 4000],
    ],
    [],
  ],
  ['noise is none', [['noise', 5000]], []],
])('%s', (_, sounds, expected) => {
  expect(hear(...sounds).ends).toEqual(expected)
})

it('raises its threshold in loud surroundings, up to a limit', () => {
  expect(hear(['silence', 1000]).detector.effectiveThreshold).toBe(0.025)
  // The noise floor nears 0.03, which alone would give 0.067; the cap is 1.5 * 0.025.
  expect(hear(['noise', 20_000]).detector.effectiveThreshold).toBeCloseTo(0.0375)
})

it('counts no more than 200 ms for a late frame', () => {
  const detector = new VoiceDetector(0)
  detector.handleOnVoiceInputActivity(0.1, 1000, { voiceLike: true })
  expect(detector.speaking).toBe(false)
  detector.handleOnVoiceInputActivity(0.1, 1040, { voiceLike: true })
  // The first frame came 1000 ms after the start but added 200; with 40 more the run reaches the
  // 240 ms that count as speaking, still short of the 400 for `hasSpeech`.
  expect(detector.activity).toMatchObject({ voicedMs: 240, hasSpeech: false })
})

it.each<[string, number[], number, boolean]>([
  ['a voice: partials over a low tone', [140, 280, 420, 560, 700, 840, 980], 0, true],
  ['a beep', [440], 0, false],
  ['hiss', [], -40, false],
  ['silence', [], -Infinity, false],
])('tells %s', (_, tones, floorDb, voiceLike) => {
  const rate = 48000
  const samples = Float32Array.from({ length: 2048 }, (_, i) =>
    tones.reduce((sum, hz) => sum + Math.sin((2 * Math.PI * hz * i) / rate), 0),
  )
  const levels = new Float32Array(1024).fill(floorDb || -90)
  // A bin is about 23.4 Hz wide, so 140 Hz falls into bin 6, below the band's first bin 8. The six
  // partials above it still satisfy the minimum of five strong bins.
  for (const hz of tones) levels[Math.round((hz * 2048) / rate)] = -20
  expect(getVoiceInputFeatures(samples, levels, rate).voiceLike).toBe(voiceLike)
})
