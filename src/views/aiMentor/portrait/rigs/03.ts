/*
 * Gives mentor 03 its measures and its loop of think, slow and smile, with still stretches between
 * them.
 */
import type { RigMotion } from '../rig'

/**
 * The odd id makes `think` look to the right; chosen, the mentor starts at 2.08, just before it.
 */
export default {
  id: '03',
  name: '儒雅睿智',
  detail: '抬眼思考 · 会心微笑',
  neck: [169.008, 265.019],
  face: [169.008, 166.546],
  headScale: 1.015,
  eyeRect: [105, 146, 130, 58],
  eyes: [146.673, 164.515, 190.327, 162.485],
  mouth: [169.008, 213.244, 23.349],
  split: 268.064,
  breaths: [5.8, 5.1, 5.4, 5.7, 4.8, 5.2],
  bodyLift: 3.2,
  neckLift: 2.3,
  blinks: [1.74, 7.4, 12.1, 17.96, 25.3, 29.1],
  blinkTiming: [0.1, 0.045, 0.205],
  slowBlinks: [15.33],
  behaviors: [
    { at: 2.2, type: 'think' },
    { at: 12, type: 'slow' },
    { at: 23, type: 'smile' },
  ],
  primary: 'think',
} satisfies RigMotion
