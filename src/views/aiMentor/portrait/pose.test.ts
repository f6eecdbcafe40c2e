/*
 * Checks the portrait's movement as numbers, without drawing anything. Poses are computed from the
 * real rigs at chosen seconds and compared with expected measures, so a change to a rig's data can
 * fail these tests just as a change to the calculation can. Further tests cover the entry into the
 * default action, the seam between loops and the depth of the face.
 */
import { describe, expect, test } from 'vitest'
import { defaultEntry, gestureAt, poseAt, selectionPoseAt, surfaceDepth } from './pose'
import type { RigMotion } from './rig'

/**
 * Loaded eagerly, so the rigs are there when the tables below are set up. A rig file added to the
 * folder joins the loop test by itself.
 */
const rigs = import.meta.glob<RigMotion>('./rigs/*.ts', { import: 'default', eager: true })
const rigOf = (id: string) => rigs[`./rigs/${id}.ts`]!

/** The pose with its angle in degrees. */
function readable(id: string, time: number) {
  const pose = poseAt(rigOf(id), time)
  // The spread comes first, so that the degrees replace the pose's own pitch in radians.
  return { ...pose, pitch: (pose.pitch * 180) / Math.PI }
}

// A loop lasts 32 s, so 40 and -24 both fall on second 8 and expect the same pose. Only the
// measures named in a row are compared.
test.each([
  ['at rest', '00', 0, { pitch: 0, body: 0, neck: 0, smile: 0, brow: 0, gazeX: 0, gazeY: 0, closure: 0 }],
  ['on top of a breath', '00', 8, { body: 3.1, neck: -2.2, pitch: -0.32 }],
  ['in the next loop', '00', 40, { body: 3.1, neck: -2.2, pitch: -0.32 }],
  ['before the first loop', '00', -24, { body: 3.1, neck: -2.2, pitch: -0.32 }],
  ['nodding', '00', 3, { pitch: 6.4829, smile: 0.85, brow: 0.4675 }],
  ['thinking, to the left', '02', 11.6, { gazeX: -2, gazeY: -1.15, closure: 0 }],
  ['thinking, to the right', '03', 2.8, { gazeX: 2 }],
  ['blinking while thinking', '02', 11.75, { gazeX: 0, gazeY: 0, closure: 0.9421 }],
  ['in the first of two blinks', '05', 8.56, { closure: 1 }],
  ['between them', '05', 8.81, { closure: 0 }],
  ['in the second', '05', 8.9, { closure: 0.9914 }],
  ['with a quick blink in a slow nod', '05', 2.59, { closure: 1 }],
])('the pose %s', (_, id, time, expected) => {
  const pose = readable(id, time)
  for (const [measure, value] of Object.entries(expected)) {
    expect(pose[measure as keyof typeof expected], measure).toBeCloseTo(value, 4)
  }
})

test('names the behaviour that shows most', () => {
  expect(poseAt(rigOf('00'), 0)).toMatchObject({ action: 'breathing' })
  expect(poseAt(rigOf('00'), 3)).toMatchObject({ action: 'ack' })
})

test('moves for an unknown behaviour like a nod, but for longer', () => {
  // The cast gets a name past the compiler that the type doesn't know.
  const wave = 'wave' as 'ack'
  expect(gestureAt(rigOf('00'), wave, 1)).toMatchObject({ pitch: gestureAt(rigOf('00'), 'ack', 1).pitch })
  expect(gestureAt(rigOf('00'), wave, 3.5).weight).toBeGreaterThan(0)
})

describe('a chosen mentor', () => {
  test.each([
    ['00', 'ack', 1.98],
    ['01', 'slow', 21.98],
    ['04', 'confirm', 10.88],
  ])('%s begins with "%s" at %f s', (id, type, start) => {
    expect(defaultEntry(rigOf(id))).toEqual({ type, start: expect.closeTo(start, 5) })
  })

  test('is led over from the pose before', () => {
    const rig = rigOf('00')
    const from = poseAt(rig, 8)
    // At 1.9 s the action's start at 1.98 is still ahead, so body and neck stay as they were; at
    // 2.34, 0.36 s after it, nothing of the old pose may be left.
    expect(selectionPoseAt(rig, 1.9, 1.98, from)).toMatchObject({ body: from.body, neck: from.neck })
    expect(selectionPoseAt(rig, 2.34, 1.98, from)).toEqual(poseAt(rig, 2.34))
  })
})

test('every loop of every mentor ends where the next begins', () => {
  for (const rig of Object.values(rigs)) {
    expect(rig.breaths.reduce((sum, breath) => sum + breath)).toBeCloseTo(32, 9)
    // Allows 0.35 s for a blink and 4.8 s for a behaviour: one starting at 27.2 s or later would
    // run over the seam and fail.
    const ends = [...rig.blinks.map((at) => at + 0.35), ...rig.behaviors.map(({ at }) => at + 4.8)]
    expect(Math.max(...ends)).toBeLessThan(32)
  }
})

test('the head stands out most at the nose, the shoulders not at all', () => {
  const depthAt = (x: number, y: number) => surfaceDepth(rigOf('00'), x, y)
  expect(depthAt(166, 159)).toBeCloseTo(24.8821, 4)
  expect(depthAt(167, 187)).toBeCloseTo(32.4966, 4)
  // Exactly 0, not merely close to it.
  expect(depthAt(166, 266)).toBe(0)
})
