// What the mentors wear. `low` places points from the chin; `neck` is half the neck's width.
import { outline, type Place, type Point } from './shapes'
import { blurred, fill, inside, shadow, stroke } from './svg'

/**
 * One shoulder from the neck down to the lower edge of the picture; `low` mirrors it for the left.
 */
const SHOULDER = '62 33, 104 46, 131 70, 142 100, 146 140'
const BLACK = '#000'

/** The same line on both sides, from the left shoulder to the right one. */
const across = (low: Place, points: string): Point[] => [...low(points, -1), ...low(points).reverse()]
/**
 * Goes down the right side, up the left one and back along the neckline, which must therefore run
 * from left to right, as `across` returns it.
 */
const shoulders = (low: Place, neckline: Point[]) =>
  outline(low(SHOULDER), low(SHOULDER, -1).reverse(), neckline)

/**
 * Two folds for each side, so four strokes. They may leave the garment, because callers draw them
 * within its outline.
 */
const folds = (low: Place, colour: string, opacity: number) =>
  blurred(
    4,
    ...['100 61, 95 84, 100 120', '65 51, 72 84, 64 124'].flatMap((fold) =>
      [-1, 1].map((side) => stroke(low(fold, side), '1 8 3', colour, opacity)),
    ),
  )

/** A knitted top with a round neck. */
export function jumper(low: Place, neck: number, colour: string, dark: string): string {
  // Stops 2 short of the middle, so that the mirrored halves join in a flat curve. In `pullover`
  // both halves reach 0 80 and make a point.
  const edge = across(low, `${neck + 4} 20, ${neck - 3} 37, 12 50, 2 53`)
  const d = shoulders(low, edge)
  const band = stroke(edge, '7 7', colour)
  const bandShadow = blurred(2.4, `<g transform="translate(0 4)">${stroke(edge, '7 7', dark, 0.9)}</g>`)
  // The shadow of the band is cut at the garment's edge, but the band itself comes after, uncut,
  // and keeps its full width.
  return (
    inside(d, fill(d, colour), folds(low, dark, 0.35), bandShadow) + band + stroke(edge, '1 1', dark, 0.35)
  )
}

/** A jumper with a pointed neck, for over a shirt. */
export function pullover(low: Place, neck: number, colour: string, dark: string): string {
  const side = `${neck + 7} 16, ${neck - 2} 38, 0 80`
  const d = shoulders(low, across(low, side))
  // Drawn twice: dark and blurred as the shadow on the wool, then in the garment's colour on top.
  const band = (tone: string) => stroke(low(side, -1), '5 5', tone) + stroke(low(side), '5 5', tone)
  return inside(d, fill(d, colour), folds(low, dark, 0.35), blurred(2, band(dark))) + band(colour)
}

/** A high collar that hides the neck. */
export function turtleneck(low: Place, neck: number, colour: string, dark: string): string {
  // Wider than the neck by 5 on each side, so that the tube covers it.
  const w = neck + 5
  const d = shoulders(low, across(low, `${w + 4} 26, ${w} 12`))
  const tube = outline(
    across(low, `${w} 4, ${w - 8} 10, 8 14`),
    across(low, `${w + 4} 34, ${w - 8} 42, 8 46`).reverse(),
  )
  // Thirteen ribs from -0.95 to 0.95 of the half width. `sag` bends their ends like the edges of
  // the tube: 10 in the middle, where a rib starts at 14 as the edge does, and about 1 at the
  // sides. The factors 1.05 and 1.08 spread them towards the shoulders.
  const ribs = Array.from({ length: 13 }, (_, i) => {
    const x = ((i - 6) / 6) * w * 0.95
    const sag = 10 * (1 - (x / w) ** 2)
    return stroke(
      low(`${x} ${4 + sag}, ${x * 1.05} ${20 + sag}, ${x * 1.08} ${34 + sag}`),
      '0.5 1.5 0.6',
      dark,
      0.55,
    )
  })
  const farSide = blurred(5, stroke(low(`${w} 0, ${w + 2} 40`), '14 14', dark, 0.8))
  return (
    inside(d, fill(d, colour), folds(low, dark, 0.35), shadow(tube, 5, 4, dark, 0.9)) +
    inside(tube, fill(tube, colour), ...ribs, farSide)
  )
}

/** A plain top under a jacket; `depth` is where its neckline ends. */
export function top(low: Place, neck: number, colour: string, dark: string, depth: number): string {
  // Written out instead of using `across`, which would put the lowest point in twice. The top has
  // no shoulders, so a jacket has to cover its sides.
  const edge = [
    ...low(`${neck + 6} 30, ${neck - 3} 44`, -1),
    ...low(`0 ${depth}, ${neck - 3} 44, ${neck + 6} 30`),
  ]
  return fill(outline(edge, low('60 140, -60 140')), colour) + stroke(edge, '1 1.6 1.6 1.6 1', dark, 0.5)
}

/** A buttoned shirt, seen between lapels or in the neck of a jumper. */
export function shirt(low: Place, neck: number, colour: string, dark: string): string {
  const front = outline(
    across(low, `${neck + 2} 20, 16 34, 1 41`),
    low(`${neck + 30} 140, ${-neck - 30} 140`),
  )
  // Each wing is closed by its fold, which runs from the middle back up to the neck. The shadow
  // comes before the fill and so lies beneath the wing.
  const wings = [-1, 1].map((side) => {
    const fold = low(`1 40, 14 33, ${neck - 1} 18`, side)
    const wing = outline(low(`${neck} 8, ${neck + 5} 20, ${neck + 4} 36, 19 55`, side), fold)
    return shadow(wing, 4, 2, dark, 0.7) + fill(wing, colour) + stroke(fold, '0.8 1.4 0.8', dark, 0.7)
  })
  // The wings come last, to cover the upper end of the line down the front.
  return fill(front, colour) + stroke(low('0 40, 0.6 140'), '0.8 0.8', dark, 0.8) + wings.join('')
}

export function tie(low: Place, colour: string, dark: string): string {
  const blade = outline(across(low, '6 52, 11 84, 14 140'))
  // At its lower edge the knot is 12.4 wide and the blade 12, so the blade's upper end stays
  // hidden.
  const knot = outline(low('-8.5 38, 0 41, 8.5 38'), low('6.2 52, 0 55, -6.2 52'))
  // Each stripe rises by 12 from left to right, the first from 69 to 57. All are wider than the
  // blade, whose outline cuts them.
  const stripes = [62, 76, 90, 104].map((y) =>
    stroke(low(`-16 ${y + 7}, 16 ${y - 5}`), '2.4 2.4', '#fff', 0.2),
  )
  const underKnot = blurred(2, stroke(low('-9 55, 9 55'), '5 5', dark))
  return (
    inside(blade, fill(blade, colour), ...stripes, underKnot) +
    fill(knot, colour) +
    stroke(low('2 42, 3.4 47, 2 53'), '0.4 1.6 0.4', dark, 0.6)
  )
}

interface Fabric {
  colour: string
  dark: string
  light: string
}

/** A jacket with lapels over whatever was drawn before. `closing` is where its sides meet. */
export function jacket(low: Place, neck: number, { colour, dark, light }: Fabric, closing = 104): string {
  // The left half is the lit one. On both sides the lapel is one tone lighter than the front:
  // `light` on `colour`, or `colour` on `dark`.
  const draw = (side: number) => {
    const isLight = side < 0
    const at = (points: string) => low(points, side)
    // Front and lapel share this edge, so no gap can open between them. It starts 3 beyond the
    // middle, which makes the two halves overlap by 6 where they close.
    const inner = at(`-3 ${closing}, 14 74, ${neck - 2} 42, ${neck + 5} 17`)
    const front = outline(
      at(`${neck + 5} 17, ${neck + 16} 23, ${SHOULDER}`),
      at(`-4 140, -3 ${closing}`),
      inner,
    )
    const lapel = outline(
      at(`${neck + 5} 16, ${neck + 17} 27, ${neck + 27} 47`),
      at(`${neck + 31} 46, ${neck + 36} 58`),
      at(`${neck + 36} 58, 34 84, -3 ${closing}`),
      inner,
    )
    // `folds` draws both sides of the body; the outline of this front keeps only its own. The
    // lapel's shadow is cut the same way and never falls on the shirt.
    return [
      inside(
        front,
        fill(front, isLight ? colour : dark),
        isLight ? folds(low, dark, 0.4) : folds(low, BLACK, 0.14),
        shadow(lapel, 3, 3, BLACK, 0.4),
      ),
      fill(lapel, isLight ? light : colour),
      stroke(at(`${neck + 27} 47, ${neck + 6} 53`), '1.2 0.3', BLACK, 0.35),
      stroke(inner, '0.8 1.2 0.8', BLACK, 0.3),
    ].join('')
  }
  // The right half comes second and so lies over the left one.
  return draw(-1) + draw(1)
}
