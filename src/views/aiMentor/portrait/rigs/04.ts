/*
 * Gives mentor 04 its measures and its loop of listen, confirm and smile, with still stretches
 * between them.
 */
import type { RigMotion } from '../rig'

/**
 * The primary `confirm` is the second behaviour, so a chosen mentor skips `listen` and enters at
 * 10.88.
 */
export default {
  id: '04',
  name: '从容亲和',
  detail: '专注倾听 · 连连点头',
  neck: [167.464, 258.825],
  face: [167.464, 162.464],
  headScale: 1.036,
  eyeRect: [100, 136, 133, 59],
  eyes: [143.632, 165.572, 193.368, 161.428],
  mouth: [167.464, 213.236, 23.832],
  split: 260.891,
  breaths: [5, 5.6, 5.1, 5.4, 5.6, 5.3],
  bodyLift: 3.3,
  neckLift: 2.4,
  blinks: [0.92, 7.8, 13.67, 18.4, 24.2, 28.93],
  blinkTiming: [0.1, 0.045, 0.205],
  slowBlinks: [15.54],
  behaviors: [
    { at: 1.8, type: 'listen' },
    { at: 11, type: 'confirm' },
    { at: 22.8, type: 'smile' },
  ],
  primary: 'confirm',
} satisfies RigMotion
