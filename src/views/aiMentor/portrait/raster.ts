// The software painter's way from a pose to pixels. What the rig and the size alone decide is worked out once.
import { clamp, ease, smoothstep } from './curves'
import { blend, over, premultiply, scale, unpremultiply, weight256 } from './pixels'
import { surfaceDepth, type MentorAvatarPose } from './pose'
import { FRAME_WIDTH, LID_COLUMNS, LID_FRAMES, type RigMotion } from './rig'

/** Plain pixels of a picture, as a canvas gives them. */
export interface Pixels {
  width: number
  height: number
  words: Int32Array
}

/**
 * Tables run by row * width + column, except `anchor`, which has a value for each row, and
 * `shoulder`, one for each column. buildRaster fills them once for a rig and a size; painting
 * rewrites only `sourceRow` and `out`, so a pose stays in `out` just until the next one is
 * painted.
 */
export interface Raster {
  width: number
  height: number
  /** Raster pixels to a unit of the frame. */
  scale: number
  body: Int32Array
  head: Int32Array
  depth: Float32Array
  /** How far each place moves with a full raise of the brows, a full smile and a glance. */
  brow: Float32Array
  smileX: Float32Array
  smileY: Float32Array
  eyeWeight: Float32Array
  /** How much of a breath reaches each row and each column. */
  anchor: Float32Array
  shoulder: Float32Array
  lids: Pixels
  /** Where each pixel of the head came from, for the eyelids to follow. */
  sourceRow: Float32Array
  /** Box that the head can reach. */
  bounds: { left: number; top: number; right: number; bottom: number }
  out: Int32Array
}

const LEAST = 0.001
const LEAST_CLOSURE = 0.00001
/** How far the head moves up or down at most, in units of the frame. */
const HEAD_REACH = 12
/**
 * Larger than HEAD_REACH, because the lids ride up and down with the head.
 */
const LID_REACH = 14

const bell = (x: number, y: number, width: number, height: number) =>
  Math.exp(-((x / width) ** 2) - (y / height) ** 2)
/**
 * Ends the long tails of the bells in a true zero, so that places far from the mouth take the
 * shorter way through paintHead.
 */
const orNothing = (value: number) => (Math.abs(value) < LEAST ? 0 : value)

export function buildRaster(rig: RigMotion, skin: Pixels, lids: Pixels): Raster {
  const { width, height } = skin
  const size = width * height
  const [leftX, leftY, rightX, rightY] = rig.eyes
  const [mouthX, mouthY, halfWidth] = rig.mouth
  const unit = width / FRAME_WIDTH
  const at = (index: number) => (index + 0.5) / unit

  // Colours are multiplied by their alpha before any scaling or blending, so that clear pixels
  // lend no colour to their neighbours at the edges. paintRaster turns the result back at its end.
  const words = premultiply(skin.words)
  const raster: Raster = {
    width,
    height,
    scale: unit,
    body: new Int32Array(size),
    head: new Int32Array(size),
    depth: new Float32Array(size),
    brow: new Float32Array(size),
    smileX: new Float32Array(size),
    smileY: new Float32Array(size),
    eyeWeight: new Float32Array(size),
    anchor: Float32Array.from(
      { length: height },
      (_, row) => 1 - smoothstep(rig.split + 2, rig.split + 94, at(row)),
    ),
    shoulder: Float32Array.from(
      { length: width },
      (_, column) => 0.72 + 0.28 * bell(at(column) - 160, 0, 95, 1),
    ),
    lids: { ...lids, words: premultiply(lids.words) },
    sourceRow: new Float32Array(size),
    bounds: { left: width, top: height, right: 0, bottom: 0 },
    out: new Int32Array(size),
  }

  const { bounds } = raster
  for (let row = 0, i = 0; row < height; row++) {
    const y = at(row)
    // The two parts overlap: with a split of 250 the body fades in from 244 to 252 and the head
    // fades out from 254 to 276. Between 252 and 254 both are full, so at rest no row of the seam
    // lets the background through.
    const bodyPart = weight256(smoothstep(rig.split - 6, rig.split + 2, y))
    const headPart = weight256(1 - smoothstep(rig.split + 4, rig.split + 26, y))
    for (let column = 0; column < width; column++, i++) {
      const x = at(column)
      raster.body[i] = scale(words[i]!, bodyPart)
      raster.head[i] = scale(words[i]!, headPart)
      // The unsigned shift leaves the alpha byte. A picture without a visible head leaves the box
      // inside out, and paintHead's loops then do not run.
      if (raster.head[i]! >>> 24) {
        bounds.left = Math.min(bounds.left, column)
        bounds.right = Math.max(bounds.right, column)
        bounds.top = Math.min(bounds.top, row)
        bounds.bottom = Math.max(bounds.bottom, row)
      }

      const left = bell(x - mouthX + halfWidth, y - mouthY, 11, 8)
      const right = bell(x - mouthX - halfWidth, y - mouthY, 11, 8)
      const cheeks =
        bell(x - mouthX + 28, y - mouthY + 18, 19, 13) + bell(x - mouthX - 28, y - mouthY + 18, 19, 13)
      const eyeDistance = Math.min(
        Math.hypot((x - leftX) / 18, (y - leftY) / 14),
        Math.hypot((x - rightX) / 18, (y - rightY) / 14),
      )
      raster.depth[i] = surfaceDepth(rig, x, y)
      raster.brow[i] = orNothing(
        bell(x - leftX, y - leftY + 19, 18, 7) + bell(x - rightX, y - rightY + 19, 18, 7),
      )
      // Positive at the right corner and negative at the left. paintHead subtracts it from the
      // place it reads, which draws both corners outwards.
      raster.smileX[i] = orNothing(0.8 * (right - left))
      raster.smileY[i] = orNothing(2.35 * (left + right) + 0.6 * cheeks)
      raster.eyeWeight[i] = 1 - smoothstep(0.7, 1, eyeDistance)
    }
  }

  // At a width of 160 this is 12 * 0.5 + 2 = 8 rows. `right` and `bottom` are exclusive from here
  // on, hence the 3 on the right against the 2 on the left.
  const reach = Math.ceil(HEAD_REACH * unit) + 2
  bounds.left = Math.max(0, bounds.left - 2)
  bounds.right = Math.min(width, bounds.right + 3)
  bounds.top = Math.max(0, bounds.top - reach)
  bounds.bottom = Math.min(height, bounds.bottom + reach)
  return raster
}

/** Draws the pose into `raster.out`. Every pixel looks up where in the picture it comes from. */
export function paintRaster(raster: Raster, rig: RigMotion, pose: MentorAvatarPose): void {
  // The order counts: body and head leave empty places untouched, so the last pose must be wiped
  // first; the head goes over the body; the lids need the `sourceRow` that paintHead writes.
  raster.out.fill(0)
  paintBody(raster, rig, pose)
  paintHead(raster, rig, pose)
  if (pose.closure > LEAST_CLOSURE) paintLids(raster, rig, pose.closure)
  unpremultiply(raster.out)
}

function paintBody(
  { width, height, scale: unit, body, anchor, shoulder, out }: Raster,
  rig: RigMotion,
  pose: MentorAvatarPose,
) {
  // The body begins to show at split - 6; the 6 units above that are room for it to rise into.
  for (let row = Math.floor((rig.split - 12) * unit); row < height; row++) {
    const start = row * width
    const lift = pose.body * unit * anchor[row]!
    // True for a body at rest, and for rows from split + 94 down, which stay fixed while the
    // shoulders rise.
    if (lift === 0) {
      out.set(body.subarray(start, start + width), start)
      continue
    }
    for (let column = 0; column < width; column++) {
      const shift = lift * shoulder[column]!
      const whole = Math.floor(shift)
      // A rising body is read from further down: a shift of 1.55 mixes the rows 1 and 2 below, the
      // second with 0.55. The limit keeps `i + width` inside the picture.
      const i = Math.min(row + whole, height - 2) * width + column
      out[start + column] = blend(body[i]!, body[i + width]!, weight256(shift - whole))
    }
  }
}

/**
 * Runs the vertex shader's nod backwards, from a place on the screen to its source, then adds the
 * shifts of the face.
 */
function paintHead(raster: Raster, rig: RigMotion, pose: MentorAvatarPose) {
  const { width, height, scale: unit, head, depth, brow, smileX, smileY, eyeWeight, sourceRow, out } = raster
  const { left, top, right, bottom } = raster.bounds
  const { smile, gazeX, gazeY, neck } = pose
  const pivot = rig.neck[1]
  const cos = Math.cos(pose.pitch)
  const tan = Math.tan(pose.pitch)
  const raise = 0.85 * pose.brow

  for (let row = top; row < bottom; row++) {
    // The source height of a point without depth. With the pivot at 255, no pitch and a neck of 2,
    // row 79 at scale 0.5 lies at 159 and comes from 157.
    const turned = pivot + ((row + 0.5) / unit - pivot - neck) / cos
    for (let column = left; column < right; column++) {
      const i = row * width + column
      // The depth that counts is that of the source, which is known only roughly before.
      const sourceGuess = clamp(Math.floor((turned - depth[i]! * tan) * unit), 0, height - 1)
      let y = (turned - depth[sourceGuess * width + column]! * tan) * unit - 0.5
      // Kept before brows, smile and gaze are added, so the lids follow the nod alone, and before
      // the `continue`, so that skipped pixels have a value too.
      sourceRow[i] = y
      y += (raise * brow[i]! + smile * smileY[i]! - gazeY * eyeWeight[i]!) * unit
      const sourceY = Math.floor(y)
      if (sourceY < 0 || sourceY > height - 2) continue

      const down = weight256(y - sourceY)
      const shift = -smile * smileX[i]! - gazeX * eyeWeight[i]!
      let pixel: number
      // Most simply a glance or a smile nearby; without a sideways shift two reads do instead of
      // four.
      if (shift > 0.002 || shift < -0.002) {
        const x = column + shift * unit
        // Stops one short of the last column, as `source + 1` is read too; `across` then reaches 1
        // to give the last column itself.
        const sourceX = clamp(Math.floor(x), 0, width - 2)
        const source = sourceY * width + sourceX
        const across = weight256(clamp(x - sourceX, 0, 1))
        pixel = blend(
          blend(head[source]!, head[source + 1]!, across),
          blend(head[source + width]!, head[source + width + 1]!, across),
          down,
        )
      } else {
        const source = sourceY * width + column
        pixel = blend(head[source]!, head[source + width]!, down)
      }
      if (pixel !== 0) out[i] = over(pixel, out[i]!)
    }
  }
}

function paintLids(raster: Raster, rig: RigMotion, closure: number) {
  const { width, height, scale: unit, lids, sourceRow, out } = raster
  const [left, top, lidWidth, lidHeight] = rig.eyeRect
  // A closure of 0.06 gives 1.2: stage 1 with a fifth of stage 2. Fully closed gives 20, where
  // `next` stays at 20 as well.
  const position = (LID_FRAMES - 1) * closure
  const frame = Math.floor(position)
  const next = Math.min(LID_FRAMES - 1, frame + 1)
  const part = weight256(position - frame)
  const fade = weight256(ease(closure / 0.12))

  const sample = (cell: number, u: number, v: number) => {
    const x = Math.floor(u)
    const y = Math.floor(v)
    const i =
      (Math.floor(cell / LID_COLUMNS) * lidHeight + y) * lids.width + (cell % LID_COLUMNS) * lidWidth + x
    const across = weight256(u - x)
    return blend(
      blend(lids.words[i]!, lids.words[i + 1]!, across),
      blend(lids.words[i + lids.width]!, lids.words[i + lids.width + 1]!, across),
      weight256(v - y),
    )
  }

  const lastRow = Math.min(height, Math.ceil((top + lidHeight + LID_REACH) * unit))
  const lastColumn = Math.min(width, Math.ceil((left + lidWidth) * unit))
  for (let row = Math.max(0, Math.floor((top - LID_REACH) * unit)); row < lastRow; row++) {
    for (let column = Math.max(0, Math.floor(left * unit)); column < lastColumn; column++) {
      const i = row * width + column
      const u = (column + 0.5) / unit - left
      const v = (sourceRow[i]! + 0.5) / unit - top
      // Both reads of a pair must stay inside one stage, or the edge of its neighbour in the sheet
      // would bleed in.
      if (u < 0 || v < 0 || u >= lidWidth - 1 || v >= lidHeight - 1) continue
      const pixel = blend(sample(frame, u, v), sample(next, u, v), part)
      out[i] = over(scale(pixel, fade), out[i]!)
    }
  }
}
