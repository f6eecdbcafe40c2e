/*
 * Checks the choice of the report being read with plain top and bottom numbers in place of
 * measured elements, including which one wins when two cross the line and when -1 comes back.
 */
import { expect, it } from 'vitest'
import { findCurrentReport } from './currentReport'

const boxes = (...edges: [top: number, bottom: number][]) => edges.map(([top, bottom]) => ({ top, bottom }))

// The list reaches from 100 to 500, the line stands at 160.
it.each([
  ['without reports', boxes(), -1],
  ['the one across the line, not the larger', boxes([-900, 170], [180, 900]), 0],
  ['the last of two across the line', boxes([0, 170], [150, 900]), 1],
  ['the larger when none crosses', boxes([100, 150], [200, 300], [310, 410]), 1],
  ['none that is out of sight', boxes([-500, 90], [510, 900]), -1],
])('%s', (_, reports, index) => {
  expect(findCurrentReport({ top: 100, bottom: 500 }, reports, 60)).toBe(index)
})
