// Heads: what all mentors share, set by a few measures. Units are those of the portrait frame.
import { brows, eyes, lids, mouth, nose } from './features'
import { anchors, SIDES, type Head } from './measures'
import { around, blob, mix, outline, type Point } from './shapes'
import { blurred, fill, gradient, inside, oval, shadow, stroke } from './svg'

/** The colours that the head's parts refer to; each mentor is drawn on a page of its own. */
export function definitions({ look }: Head): string {
  // Each part picks a colour up by its id here, as ears do with url(#face), so renaming an id
  // means changing those references too. The "shaded" gradient runs downwards from shade to base,
  // which leaves the neck darkest near the chin.
  const { skin, iris } = look
  return [
    gradient(
      'linear',
      'face',
      `0 ${skin.light}, 0.45 ${skin.base}, 1 ${skin.shade}`,
      'x1=".1" y1=".1" x2="1" y2=".75"',
    ),
    gradient('linear', 'shaded', `0 ${skin.shade}, 1 ${skin.base}`, 'x2="0" y2="1"'),
    gradient('linear', 'lip', `0 ${skin.lip}, 1 ${skin.line}`, 'x2="0" y2="1"'),
    gradient('radial', 'iris', `0 #1b120f, 0.55 ${iris}, 1 #2a1a14`, 'cx=".5" cy=".62" r=".6"'),
    gradient('radial', 'blush', `0 ${skin.blush} 0.34, 1 ${skin.blush} 0`),
  ].join('')
}

/**
 * Works in face units: x counts in cheek widths and y in eye-to-chin lengths, so 0 is eye level
 * and "0 1" is the chin. Jaw and chin are blended to keep the curve even: with jaw 0.8 and chin
 * 0.42, the point at 0.46 is 0.90 wide and the one at 0.85 is 0.57.
 */
function faceOutline(head: Head): string {
  const { cheek, jaw, chin, length } = head.look
  const { eyeY, middle } = anchors(head)
  // In parts of the face's width and length.
  const edge = around(
    0,
    0,
  )(
    `0 -0.95, 0.62 -0.84, 0.93 -0.45, 1 -0.05, 0.985 0.2, ${mix(0.97, jaw, 0.42)} 0.46, ${jaw} 0.68, ${mix(jaw, chin, 0.6)} 0.85, ${chin * 0.62} 0.975, 0 1`,
  )
  // The centre line slides from the eyes towards the mouth with height, which turns the head. The
  // slide stops 50 units below the eyes, so the jaw and chin don't drift further sideways.
  const half = (side: number) =>
    edge.map(([x, y]): Point => [
      middle(eyeY + Math.min(y * length, 50)) + side * x * cheek,
      eyeY + y * length,
    ])
  // Goes down the right half and back up the left. The slice drops the left copies of the chin and
  // forehead points, which lie on the centre line and would otherwise appear twice running.
  return blob([...half(1), ...half(-1).reverse().slice(1, -1)])
}

export function ears(head: Head): string {
  const { skin, cheek } = head.look
  const { eyeY, middle } = anchors(head)
  return SIDES.map((side) => {
    // The origin is the edge of the cheek and positive x points outwards on both sides. The ear
    // also reaches 5 units inwards, so it has to be drawn before the face, which covers that root.
    const at = around(middle(eyeY) + side * cheek, eyeY)
    return [
      fill(blob(at('-4 -12, 4 -15, 9.5 -9, 8 4, 4.5 16, -1 23, -5 18', side)), 'url(#face)'),
      stroke(at('0 -8, 5.6 -9.5, 6 0, 2.4 9', side), '0.4 1.3 1.3 0.3', skin.line, 0.45),
      stroke(at('0.5 0, 3 3, 0.6 9', side), '0.4 2 0.4', skin.shade, 0.9),
    ].join('')
  }).join('')
}

/**
 * Starts 0.4 of the face length above the chin, 36 units for a length of 90, so that no gap shows
 * under the jaw. Draw it before the face, which hides the top.
 */
export function neck(head: Head): string {
  const { skin, neck: width, length } = head.look
  const { chinY, mouthX } = anchors(head)
  const half = (side: number) =>
    around(mouthX + side * width, chinY)(`1 ${-0.4 * length}, 0 2, 4 18, 30 36, 34 80`, side)
  const d = outline(half(-1), half(1).reverse())
  const underChin = blurred(4, oval(mouthX + 5, chinY - 6, width * 1.35, 24, skin.line, 0.5))
  return fill(d, 'url(#shaded)') + inside(d, underChin)
}

interface Extras {
  /** Outline of what hangs over the forehead and throws a shadow on it. */
  fringe?: string
  /** On the skin, under the lips. */
  beard?: string
  /** Over the lips. */
  moustache?: string
}

export function face(head: Head, { fringe = '', beard = '', moustache = '' }: Extras = {}): string {
  const { skin, cheek, length } = head.look
  const { eyeY, mouthY, middle } = anchors(head)
  const cheekY = mix(eyeY, mouthY, 0.5)
  const x = middle(cheekY)
  const turnedAway = around(
    x,
    eyeY,
  )(`${cheek + 3} -40, ${cheek + 3} 20, ${cheek * 0.74} ${length * 0.8}, 6 ${length + 5}`)
  // The order is the stacking: a beard lies on the skin but under the lips, a moustache over them.
  // Lids at closure 0 match the first frame that drawLids makes.
  return [
    inside(
      faceOutline(head),
      fill(faceOutline(head), 'url(#face)'),
      blurred(7, stroke(turnedAway, '10 18 18 9', skin.shade, 0.9)),
      ...SIDES.map((side) => oval(x + side * cheek * 0.62, cheekY + 4, 19, 14, 'url(#blush)')),
      shadow(fringe, 5, 2.6, skin.line, 0.45),
    ),
    beard,
    eyes(head),
    lids(head, 0),
    nose(head),
    mouth(head),
    moustache,
    brows(head),
  ].join('')
}
