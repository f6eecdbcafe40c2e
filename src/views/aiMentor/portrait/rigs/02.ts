/*
 * Gives mentor 02 its measures and its loop of smile, think and ack, with still stretches between
 * them.
 */
import type { RigMotion } from '../rig'

/**
 * The even id makes `think` look to the left, towards smaller x.
 */
export default {
  id: '02',
  name: '干练知性',
  detail: '微笑鼓励 · 侧目思考',
  neck: [163.837, 259.859],
  face: [163.837, 162.464],
  headScale: 1.036,
  eyeRect: [101, 135, 134, 59],
  eyes: [143.114, 164.536, 193.886, 162.464],
  mouth: [163.837, 211.164, 23.832],
  split: 259.859,
  breaths: [5.4, 5, 5.7, 5.3, 5.5, 5.1],
  bodyLift: 3,
  neckLift: 2.25,
  blinks: [2.17, 5.46, 11.67, 18.1, 24.7, 29.3],
  blinkTiming: [0.1, 0.045, 0.205],
  slowBlinks: [15.12],
  behaviors: [
    { at: 2, type: 'smile' },
    { at: 11, type: 'think' },
    { at: 22, type: 'ack' },
  ],
  primary: 'smile',
} satisfies RigMotion
