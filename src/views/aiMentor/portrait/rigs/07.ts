/*
 * Gives mentor 07 its measures and its loop of confirm, think and smile, with still stretches
 * between them.
 */
import type { RigMotion } from '../rig'

/**
 * The neck lies a little left of the face; the nod uses only its height, so the head does not
 * swing sideways.
 */
export default {
  id: '07',
  name: '方案3 · 沉稳教授',
  detail: '点头肯定 · 抬眼思考',
  neck: [165.768, 266.179],
  face: [169.046, 164.593],
  headScale: 1.093,
  eyeRect: [111, 146, 112, 44],
  eyes: [143.916, 164.593, 193.084, 162.407],
  mouth: [167.954, 214.854, 27.316],
  split: 264.015,
  breaths: [5.5, 5.3, 5.6, 5, 5.4, 5.2],
  bodyLift: 3.3,
  neckLift: 2.3,
  blinks: [1.25, 6.87, 12.91, 16.28, 23.52, 28.6],
  blinkTiming: [0.1, 0.045, 0.205],
  slowBlinks: [14.91],
  behaviors: [
    { at: 1.9, type: 'confirm' },
    { at: 11.2, type: 'think' },
    { at: 23.3, type: 'smile' },
  ],
  primary: 'confirm',
} satisfies RigMotion
