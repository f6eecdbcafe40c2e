/*
 * Gives mentor 01 its measures and its loop of listen, smile and slow, with still stretches
 * between them.
 */
import type { RigMotion } from '../rig'

/**
 * The primary behaviour comes last here, so a chosen mentor enters the loop late, at 21.98.
 */
export default {
  id: '01',
  name: 'B · 憨厚教授',
  detail: '耐心倾听 · 缓缓点头',
  neck: [167.507, 276.638],
  face: [167.507, 164.493],
  headScale: 0.993,
  eyeRect: [121, 147, 97, 35],
  eyes: [148.649, 162.507, 188.351, 164.493],
  mouth: [167.507, 226.032, 26.8],
  split: 273.674,
  breaths: [5.8, 5.4, 5.5, 5.1, 5.4, 4.8],
  bodyLift: 3.2,
  neckLift: 2.2,
  blinks: [1.25, 6.87, 12.91, 16.28, 23.52, 28.6],
  blinkTiming: [0.1, 0.045, 0.205],
  slowBlinks: [14.91],
  behaviors: [
    { at: 2.1, type: 'listen' },
    { at: 11.2, type: 'smile' },
    { at: 22.1, type: 'slow' },
  ],
  primary: 'slow',
} satisfies RigMotion
