/*
 * Gives mentor 06 its measures and its loop of ack, think and smile, with still stretches between
 * them.
 */
import type { RigMotion } from '../rig'

/**
 * The slow blink at 15.96 starts just before `think` ends at 16, when its gaze is already back.
 */
export default {
  id: '06',
  name: '优雅坚定',
  detail: '点头回应 · 从容思考',
  neck: [167.431, 264.481],
  face: [167.431, 162.965],
  headScale: 1.069,
  eyeRect: [98, 138, 138, 61],
  eyes: [142.836, 165.104, 194.164, 161.896],
  mouth: [167.431, 212.155, 24.595],
  split: 266.562,
  breaths: [5.4, 5.4, 5.2, 5.7, 5.1, 5.2],
  bodyLift: 3.2,
  neckLift: 2.3,
  blinks: [1.4, 6.7, 11.8, 17.3, 22.2, 29.7],
  blinkTiming: [0.1, 0.045, 0.205],
  slowBlinks: [15.96],
  behaviors: [
    { at: 1.8, type: 'ack' },
    { at: 11.2, type: 'think' },
    { at: 22.3, type: 'smile' },
  ],
  primary: 'ack',
} satisfies RigMotion
