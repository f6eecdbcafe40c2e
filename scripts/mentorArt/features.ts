/*
 * Draws the parts of a face as SVG markup: eyes with their lids, brows, nose and mouth. Each
 * exported function takes a `Head`, asks `anchors` where its part sits and shapes it by the
 * measures in `head.look`, so nothing is kept between calls. Lines are written for the right side
 * and mirrored by `side`, and y grows downwards. `eyes` and `lids` get their edges from the same
 * `lidEdges`, so that lids laid over the eyes fit at any closure. The gradients `iris`, `shaded`
 * and `lip` are only named here and must exist in the picture that takes the markup.
 */
import { anchors, SIDES, type Head, type Look } from './measures'
import { around, mix, outline, type Point } from './shapes'
import { blurred, dot, fill, inside, oval, stroke } from './svg'

const INK = '#2a1c19'

/** Edges of the lids of one eye from the inner to the outer corner, closed by `closure`. */
function lidEdges([x, y]: Point, side: number, { eye, openness: open, lift }: Look, closure: number) {
  // Across is a share of the eye's half width, down is in plain units: with `eye` at 12, 0.58 lies
  // 6.96 from the centre, and a wider eye gets no taller.
  const edge = (points: string) =>
    around(0, 0)(points).map(([across, down]): Point => [x + side * across * eye, y + down])
  // Pairs the points by index, so both lines need the same number of them.
  const part = (from: Point[], to: Point[], weight: number) =>
    from.map(([fromX, fromY], i): Point => [mix(fromX, to[i]![0], weight), mix(fromY, to[i]![1], weight)])

  // A higher `lift` raises the outer corner: at 1 it lies at -0.1, while the inner one stays at
  // 2.6.
  const corner = 0.9 - lift
  const upper = edge(
    `-1 2.6, -0.55 ${-open * 0.72}, 0.02 ${-open}, 0.58 ${-open * 0.74 - lift * 0.3}, 1 ${corner}`,
  )
  const lower = edge(`-1 2.6, -0.4 5.4, 0.15 6, 0.65 ${4.8 - lift * 0.4}, 1 ${corner}`)
  const closed = edge(`-1 2.6, -0.45 5.6, 0.1 6.6, 0.62 ${5.4 - lift * 0.4}, 1 ${corner + 0.3}`)
  const crease = edge(
    `-1.02 0.2, -0.55 ${-open - 2.2}, 0.02 ${-open - 4.2}, 0.6 ${-open * 0.8 - 3.6 - lift * 0.4}, 1.14 ${-0.9 - lift}`,
  )
  // The upper lid does most of the way and the lower one about a third. At closure 1 their middles
  // are at 6.6 and 6.21, so the upper lid ends just below the lower and leaves no slit. The crease
  // stays put, and the skin beneath it grows as the eye closes.
  return { upper: part(upper, closed, closure), lower: part(lower, closed, closure * 0.35), crease }
}

/** The lids over the eyes; at 0 as the portrait shows them. */
export function lids(head: Head, closure: number): string {
  const { skin, makeup } = head.look
  return SIDES.map((side) => {
    const { upper, lower, crease } = lidEdges(anchors(head).eyeOn(side), side, head.look, closure)
    // From 1.3 without makeup to 2.4 at 1.
    const lash = 1.3 + makeup * 1.1
    const [outerX, outerY] = upper.at(-1)!
    // Continues the lashes past the outer corner; the tip sinks by up to 2 with the closing lid.
    const wing: Point = [outerX + side * (1 + makeup * 1.8), outerY - 0.6 - makeup * 1.5 + closure * 2]
    // The skin from the crease to the lashes hides the eye below. `upper` is copied before it is
    // reversed, because `reverse` works in place and the lashes still need the old order.
    return [
      fill(outline(crease, [...upper].reverse()), 'url(#shaded)'),
      stroke(lower, '0.2 0.5 0.7 0.8 0.5', skin.line, 0.55),
      stroke([...upper, wing], `0.5 ${lash} ${lash * 1.15} ${lash * 1.25} ${lash * 1.1} 0.2`, INK),
    ].join('')
  }).join('')
}

export function eyes(head: Head): string {
  const { skin, eye, age } = head.look
  return SIDES.map((side) => {
    const [x, y] = anchors(head).eyeOn(side)
    const at = around(x, y)
    // Always the open shape; closing is left to `lids`, which also bring the lashes.
    const { upper, lower, crease } = lidEdges([x, y], side, head.look, 0)
    // Their opacity grows with `age`, so at 0 they can't be seen.
    const crowsFeet = ['17.5 1, 21.1 -0.4, 24.1 -1.6', '17.5 4, 21.1 3.8, 24.1 4', '17.5 7, 21.1 8, 24.1 9.6']
    const opening = outline(upper, [...lower].reverse())
    const centre = y - 0.9
    // What `inside` holds is cut at the lids, so the iris may be larger than the opening. With
    // `eye` at 12 the dark ring has a radius of 6.45, the iris 5.7 and the pupil 2.76. The two
    // white lights sit at the same offset in both eyes, as from one lamp, while the spot in the
    // inner corner is mirrored.
    return [
      blurred(2.6, oval(x + side, y - 5, 15, 8, skin.shade, 0.42)),
      stroke(at('-10 7.5, 0 10.5, 9 8.5', side), '0.1 0.9 0.1', skin.line, 0.12 + 0.3 * age),
      ...crowsFeet.map((line) => stroke(at(line, side), '0.3 0.7 0.1', skin.line, 0.35 * age)),
      inside(
        opening,
        fill(opening, '#fbf8f5'),
        dot(x, centre, eye * 0.5 + 0.45, '#1d1512', 0.6),
        dot(x, centre, eye * 0.5 - 0.3, 'url(#iris)'),
        dot(x, centre, eye * 0.23, '#120d0c'),
        // The upper lid's shadow
        blurred(0.9, stroke(upper, '3 5.2 5.6 5 3', '#4a3531', 0.42)),
        dot(x - 2.1, centre - 2.2, 1.8, '#fff'),
        dot(x + 2.2, centre + 2.3, 1, '#fff', 0.5),
        dot(x - side * (eye - 1), y + 2.9, 1.5, skin.blush, 0.7),
      ),
      stroke(crease, '0.2 0.8 0.9 0.9 0.3', skin.line, 0.6),
    ].join('')
  }).join('')
}

export function brows(head: Head): string {
  const { brow, browWidth: width, lift } = head.look
  return SIDES.map((side) => {
    // `lift` acts on the outer half alone, and a little more at the tip.
    const line = `-13.5 -17.2, -4 -20, 8 ${-20.6 - lift * 0.4}, 18.5 ${-14.6 - lift * 0.5}`
    const widths = `${width * 0.5} ${width} ${width * 0.85} 0.3`
    return stroke(around(...anchors(head).eyeOn(side))(line, side), widths, brow, 0.88)
  }).join('')
}

export function nose(head: Head): string {
  const { skin, age, nose: wing } = head.look
  const { eyeY, mouthY, middle } = anchors(head)
  // With the eyes at 100 and the mouth at 150 the tip lies at 130, and `bridge` is -30: the way
  // from the tip back up to the eyes.
  const tipY = mix(eyeY, mouthY, 0.6)
  const x = middle(tipY)
  const tip = around(x, tipY)
  const bridge = eyeY - tipY
  // Shade on the right of the bridge and light on the left are not mirrored, unlike the nostrils.
  // The folds beside the nose appear only above an `age` of 0.3.
  return [
    blurred(2.4, stroke(tip(`6 ${bridge - 8}, 5.2 ${bridge + 8}, 7.6 -2`), '2 4 6', skin.shade, 0.5)),
    blurred(1.6, stroke(tip(`-1.4 ${bridge - 2}, -1.2 -8, -1 -1`), '2 2.6 5', skin.light, 0.75)),
    blurred(1.3, oval(x, tipY + 6.6, 10.5, 3, skin.shade, 0.75)),
    ...SIDES.flatMap((side) => [
      stroke(tip(`${wing} -2, ${wing + 1.1} 2.4, ${wing - 2.4} 4.9`, side), '0.2 1.1 0.6', skin.line, 0.68),
      stroke(tip('6.3 4.6, 4 3.9, 2.3 5.2', side), '0.4 1.9 0.4', skin.line, 0.85),
      age > 0.3 ? stroke(tip('13.5 4, 22 13, 29 27', side), '0.2 1.3 0.1', skin.line, 0.42 * age) : '',
    ]),
    stroke(tip('-2.3 5.2, 0 6.2, 2.3 5.2'), '0.3 0.8 0.3', skin.line, 0.4),
  ].join('')
}

export function mouth(head: Head): string {
  const { skin, lips, teeth, makeup, underLip } = head.look
  const { mouthX: x, mouthY: y, mouthHalf: half } = anchors(head)
  /** Across in parts of the mouth's width; the same on both sides. */
  const curve = (points: string) => {
    const right = around(0, 0)(points)
    // The first point is the middle one and is left out here, or it would come twice. Four points
    // give a line of seven.
    const left = right.slice(1).map(([across, down]): Point => [-across, down])
    return [...left.reverse(), ...right].map(([across, down]): Point => [x + across * half, y + down])
  }
  const gap = teeth ? 5 : 0
  // Lower edge of the lower lip: with `lips` at 1 it is 9.3 for a closed mouth and 14.3 with
  // teeth.
  const lowest = 2.9 + gap + 6.4 * lips
  const upperLip = curve(`0 ${-2.7 * lips}, 0.2 ${-3.8 * lips}, 0.6 ${-1.2 * lips}, 1 -1.8`)
  // Every line of the lips ends at 1 -1.8, so all shapes meet in the corners of the mouth. A new
  // one must end there too.
  const seam = curve('0 2.9, 0.5 1.9, 1 -1.8')
  // Without teeth both seams are the same line, and the lower lip starts right at the upper one.
  const lowerSeam = teeth ? curve(`0 ${2.9 + gap}, 0.55 4.8, 1 -1.8`) : seam
  const lowerLip = curve(`0 ${lowest}, 0.25 ${lowest - 0.7}, 0.6 ${2.4 + gap * 0.7 + 2.2 * lips}, 1 -1.8`)
  const opening = outline(seam, [...lowerSeam].reverse())
  // Taller than the gap in places, since the opening cuts it.
  const row = outline(curve('0 0, 0.9 -2'), curve('0 6.2, 0.5 4.4, 0.82 1.4').reverse())
  return [
    blurred(2, oval(x, y + lowest + 3.4, half * 0.5, 2.4, underLip ?? skin.shade, 0.75)),
    fill(outline(upperLip, [...seam].reverse()), 'url(#lip)'),
    fill(outline(lowerSeam, [...lowerLip].reverse()), skin.lip),
    teeth ? fill(opening, '#6a3434') + inside(opening, fill(row, '#fdfaf6')) : '',
    blurred(
      0.9,
      oval(x - half * 0.12, y + lowest - 3.2 * lips, half * 0.3, 1.1, '#fff', 0.2 + makeup * 0.25),
    ),
    stroke(seam, '0.6 1 0.9 1 0.6', skin.line, 0.9),
    ...SIDES.map((side) =>
      stroke(around(x + side * half, y)('-0.4 -3, 1.6 -1.9, 1.4 0.4', side), '0.2 1 0.2', skin.line, 0.5),
    ),
  ].join('')
}
