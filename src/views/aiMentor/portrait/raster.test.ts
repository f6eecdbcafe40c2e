/*
 * Paints a mentor of one plain colour, with eyelids of another, into a raster at half the frame's
 * scale, so that a colour read back shows whether the picture, the lids or nothing covers that
 * place. The seam, the lids and an empty picture are checked this way; the last test only compares
 * the widths that rasterWidth picks.
 */
import { expect, test } from 'vitest'
import { poseAt } from './pose'
import { buildRaster, paintRaster, type Pixels } from './raster'
import rig from './rigs/00'
import { rasterWidth } from './softwarePainter'

/**
 * Alpha is the top byte and red the lowest; `| 0` makes the word signed, as an Int32Array holds
 * it.
 */
const RED = 0xff0000ff | 0
const GREEN = 0xff00ff00 | 0
const [eyeX, eyeY] = rig.eyes

const filled = (width: number, height: number, colour: number): Pixels => ({
  width,
  height,
  words: new Int32Array(width * height).fill(colour),
})

/** A red mentor with green eyelids, in some pose; tells the colour at places of the frame. */
function paint(closure: number, colour = RED) {
  const raster = buildRaster(rig, filled(160, 180, colour), filled(7 * 112, 3 * 44, GREEN))
  paintRaster(raster, rig, { ...poseAt(rig, 0), closure })
  return (x: number, y: number) =>
    (raster.out[Math.floor(y / 2) * 160 + Math.floor(x / 2)]! >>> 0).toString(16)
}

test('paints head and body without a seam, and lids over closing eyes only', () => {
  const open = paint(0)
  for (const y of [20, eyeY, rig.split - 2, rig.split + 10, rig.split + 30, 358])
    expect(open(160, y)).toBe('ff0000ff')
  // A closure of 0.06 is half of the 0.12 over which the lids fade in, so green and red mix by
  // halves.
  expect(paint(0.06)(eyeX, eyeY)).toBe('ff007f80')
  const closed = paint(1)
  expect(closed(eyeX, eyeY)).toBe('ff00ff00')
  expect(closed(eyeX, 100)).toBe('ff0000ff')
})

test('leaves empty what is empty in the picture', () => {
  expect(paint(0, 0)(160, 100)).toBe('0')
})

test.each([
  ['sharp screens count as twofold', 112, 3, 320, 224],
  ['coarse ones still get a small margin, and none too few', 112, 1, 320, 144],
  ['large portraits', 400, 2, 320, 320],
  ['large portraits among several', 400, 2, 216, 216],
  ['portraits without a place yet', 0, 2, 320, 224],
])('the width to paint at: %s', (_, pageWidth, pixelRatio, limit, width) => {
  expect(rasterWidth(pageWidth, pixelRatio, limit)).toBe(width)
})
