/*
 * Gives mentor 05 its measures and its loop of slow, listen and think, with still stretches
 * between them.
 */
import type { RigMotion } from '../rig'

/**
 * The blinks at 8.46 and 8.81 make a double one: each lasts 0.35 seconds, so the second starts as
 * the first ends.
 */
export default {
  id: '05',
  name: '人文智者',
  detail: '缓缓点头 · 凝神思考',
  neck: [165.643, 263.973],
  face: [165.643, 163.76],
  headScale: 1.039,
  eyeRect: [117, 145, 105, 41],
  eyes: [144.866, 162.721, 192.134, 164.279],
  mouth: [165.643, 209.989, 23.894],
  split: 263.973,
  breaths: [5.9, 5.3, 5.4, 5, 5.7, 4.7],
  bodyLift: 3.1,
  neckLift: 2.2,
  blinks: [1.5, 8.46, 8.81, 15.6, 22.7, 29.1],
  blinkTiming: [0.1, 0.045, 0.205],
  slowBlinks: [15.75],
  behaviors: [
    { at: 2.3, type: 'slow' },
    { at: 12, type: 'listen' },
    { at: 22.2, type: 'think' },
  ],
  primary: 'slow',
} satisfies RigMotion
