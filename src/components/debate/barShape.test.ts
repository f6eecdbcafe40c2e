/*
 * Checks the corners of both bars as plain numbers, without drawing.
 */
import { expect, test } from 'vitest'
import { barCorners } from './barShape'

const box = { height: 42, lineWidth: 1, outerRadius: 10, innerRadius: 0.4 }

test('the ends at the gap lean the same way', () => {
  // Two bars 150 px wide on canvases that reach 16 px further.
  const [, top, bottom] = barCorners(1, { ...box, left: 0, right: 150 })
  // The slant is (21 - 0.5) * tan 12° ≈ 4.36; half the line width, 0.5, moves both corners left,
  // giving 3.86 and -4.86.
  expect([top!.x - 150, bottom!.x - 150].map((x) => x.toFixed(2))).toEqual(['3.86', '-4.86'])
  const [start, , , end] = barCorners(2, { ...box, left: 16, right: 166 })
  expect([start!.x - 16, end!.x - 16].map((x) => x.toFixed(2))).toEqual(['4.86', '-3.86'])
  expect([top!.radius, start!.radius]).toEqual([0, 0])
})
