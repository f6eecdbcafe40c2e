/*
 * Gives mentor 00 its measures and its loop, in which ack, listen and smile follow one another
 * without overlap.
 */
import type { RigMotion } from '../rig'

/**
 * Entered at 1.98 when chosen, 0.12 seconds before the ack.
 */
export default {
  id: '00',
  name: '银发商务导师',
  detail: '点头回应 · 倾身倾听',
  neck: [166, 255],
  face: [166, 160],
  headScale: 1,
  eyeRect: [112, 143, 112, 44],
  eyes: [141, 165, 196, 162],
  mouth: [168, 207, 25],
  split: 250,
  breaths: [5.4, 5.3, 5.7, 5.1, 5.5, 5],
  bodyLift: 3.1,
  neckLift: 2.2,
  blinks: [1.26, 7.43, 12.71, 18.4, 24.2, 29.8],
  blinkTiming: [0.1, 0.045, 0.205],
  slowBlinks: [14.7],
  behaviors: [
    { at: 2.1, type: 'ack' },
    { at: 10.4, type: 'listen' },
    { at: 22, type: 'smile' },
  ],
  primary: 'ack',
} satisfies RigMotion
