import { between, brush, dice, mix, outline, sample, type Point } from './shapes'
import { blurred, dot, fill, inside, stroke } from './svg'
import type { HairTones } from './tones'

/** A lock of hair lies between two lines that both run from the roots to the tips. */
export interface Lock {
  outer: Point[]
  inner: Point[]
  /** Where along the lock the light falls. */
  shine?: number
  strands?: number
  /** The lines that the strands follow, side by side, when they don't run along the edges. */
  flow?: Point[][]
  /** How far single hairs reach beyond the hairline. */
  loose?: number
}

export const lockOutline = ({ outer, inner }: Lock) => outline(outer, [...inner].reverse())

export function lock(tones: HairTones, shaped: Lock): string {
  const { outer, inner, shine = 0.3, strands = 26, flow = [outer, inner], loose = 0 } = shaped
  const random = dice(strands * 97 + Math.round(Math.abs(outer[1]![0])))
  const along = (part: number) => {
    const place = part * (flow.length - 1)
    const i = Math.min(flow.length - 2, Math.floor(place))
    return between(flow[i]!, flow[i + 1]!, place - i)
  }

  const threads = Array.from({ length: strands }, (_, i) => {
    const width = 0.8 + 2.2 * random()
    const colour = random() < 0.5 ? tones.dark : tones.light
    const thread = along((i + 0.2 + 0.6 * random()) / strands)
    return stroke(thread, `${width * 0.5} ${width} ${width} 0.3`, colour, 0.16 + 0.3 * random())
  })
  // A band of light across the strands, as uneven as they are.
  const lights = Array.from({ length: Math.round(strands * 0.8) }, () => {
    const thread = sample(along(0.08 + 0.84 * random()), 40)
    const middle = Math.round(40 * (shine + 0.06 * (random() - 0.5)))
    const reach = 3 + Math.round(4 * random())
    return stroke(thread.slice(Math.max(0, middle - reach), middle + reach), '0.2 2.4 0.2', tones.light, 0.5)
  })
  const hairline = Array.from({ length: loose ? strands * 2 : 0 }, (_, i) => {
    const [root, next] = sample(along((i + random()) / (strands * 2)), 8) as [Point, Point]
    const reach = (loose * random()) / Math.hypot(next[0] - root[0], next[1] - root[1])
    const tip: Point = [root[0] - (next[0] - root[0]) * reach, root[1] - (next[1] - root[1]) * reach]
    return stroke([tip, root, next], '0.2 1.6 1.8', tones.base, 0.4 + 0.5 * random())
  })

  const d = lockOutline(shaped)
  const innerShade = blurred(3, stroke(inner, '3 7 7 4', tones.dark, 0.55))
  return inside(d, fill(d, tones.base), innerShade, ...threads, blurred(0.7, ...lights)) + hairline.join('')
}

/** Short hairs over the whole area of a beard. They hang down, and outwards at its sides. */
export function beard(tones: HairTones, edge: Point[][], count: number): string {
  const random = dice(count)
  const area = outline(...edge)
  const xs = edge.flat().map(([x]) => x)
  const ys = edge.flat().map(([, y]) => y)
  const [left, right, top, bottom] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)]
  const hairs = Array.from({ length: count }, () => {
    const x = mix(left, right, random())
    const y = mix(top, bottom, random())
    const outwards = (x - (left + right) / 2) * 0.1
    const colour = random() < 0.45 ? tones.dark : tones.light
    const hair: Point[] = [
      [x, y],
      [x + outwards * 0.5 + random() - 0.5, y + 3],
      [x + outwards + random() * 2 - 1, y + 6],
    ]
    return stroke(hair, '0.3 1.3 0.2', colour, 0.3 + 0.4 * random())
  })
  return inside(area, fill(area, tones.base), ...hairs)
}

/** Tight curls: little coils side by side. */
export function curls(tones: HairTones, places: Point[], size: number): string {
  const random = dice(size * 53)
  const coils = places.map(([x, y]) => {
    const radius = size * (0.75 + 0.5 * random())
    const turn = random() * 2 * Math.PI
    const coil = (shift: number) =>
      Array.from({ length: 9 }, (_, i): Point => {
        const reach = radius * (1 - i * 0.085)
        return [x + shift + reach * Math.cos(turn + i * 0.72), y + shift + reach * Math.sin(turn + i * 0.72)]
      })
    return [
      dot(x, y, radius * 1.12, tones.base),
      fill(brush(coil(0.9), [0.6, 1.8, 0.6]), tones.dark, 0.7),
      fill(brush(coil(0), [0.4, 1.5, 0.4]), tones.light, 0.18 + 0.45 * random()),
    ].join('')
  })
  return coils.join('')
}
