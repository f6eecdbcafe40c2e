// Smooth outlines and brush strokes for SVG drawings.

export type Point = readonly [x: number, y: number]

/** Places points, written "x y, x y", around an origin; a `side` of -1 mirrors them. */
export type Place = (points: string, side?: number) => Point[]

export const around =
  (originX: number, originY: number): Place =>
  (points, side = 1) =>
    points.split(',').map((point) => {
      const [x, y] = point.trim().split(' ').map(Number) as [number, number]
      return [originX + side * x, originY + y]
    })

const number = (value: number) => String(Math.round(value * 100) / 100)
const pair = ([x, y]: Point) => `${number(x)} ${number(y)}`

/** The points before and behind point `i`. */
function neighbours(points: readonly Point[], i: number, closed: boolean) {
  const at = (index: number) =>
    closed
      ? points[(index + points.length) % points.length]!
      : points[Math.min(points.length - 1, Math.max(0, index))]!
  return [at(i - 1), at(i), at(i + 1), at(i + 2)] as const
}

function segments(points: readonly Point[], closed: boolean): string {
  let path = ''
  for (let i = 0; i < points.length - (closed ? 0 : 1); i++) {
    const [before, from, to, behind] = neighbours(points, i, closed)
    const first: Point = [from[0] + (to[0] - before[0]) / 6, from[1] + (to[1] - before[1]) / 6]
    const second: Point = [to[0] - (behind[0] - from[0]) / 6, to[1] - (behind[1] - from[1]) / 6]
    path += `C${pair(first)} ${pair(second)} ${pair(to)}`
  }
  return path
}

/** A smooth closed outline through the points. */
export const blob = (points: readonly Point[]) => `M${pair(points[0]!)}${segments(points, true)}Z`

/** A closed outline of smooth lines that meet in corners. */
export const outline = (...sides: readonly (readonly Point[])[]) =>
  sides.map((side, i) => `${i ? 'L' : 'M'}${pair(side[0]!)}${segments(side, false)}`).join('') + 'Z'

/** Points along the smooth line through `points`. */
export function sample(points: readonly Point[], count = 24): Point[] {
  return Array.from({ length: count }, (_, step) => {
    const place = (step / (count - 1)) * (points.length - 1)
    const i = Math.min(points.length - 2, Math.floor(place))
    const t = place - i
    const [before, from, to, behind] = neighbours(points, i, false)
    const along = (axis: 0 | 1) =>
      from[axis] +
      0.5 *
        t *
        (to[axis] -
          before[axis] +
          t *
            (2 * before[axis] -
              5 * from[axis] +
              4 * to[axis] -
              behind[axis] +
              t * (3 * (from[axis] - to[axis]) + behind[axis] - before[axis])))
    return [along(0), along(1)]
  })
}

/** A stroke as a brush draws it: as wide as `widths` say at equal distances along the line. */
export function brush(points: readonly Point[], widths: readonly number[]): string {
  const middle = sample(points)
  const sides = middle.map(([x, y], i) => {
    const [fromX, fromY] = middle[Math.max(0, i - 1)]!
    const [toX, toY] = middle[Math.min(middle.length - 1, i + 1)]!
    const length = Math.hypot(toX - fromX, toY - fromY) || 1
    const place = (i / (middle.length - 1)) * (widths.length - 1)
    const step = Math.min(widths.length - 2, Math.floor(place))
    const half = (widths[step]! + (widths[step + 1]! - widths[step]!) * (place - step)) / 2
    const across: Point = [(-(toY - fromY) / length) * half, ((toX - fromX) / length) * half]
    return [
      [x + across[0], y + across[1]],
      [x - across[0], y - across[1]],
    ] as const
  })
  const there = sides.map(([side]) => side)
  const back = sides.map(([, side]) => side).reverse()
  return `M${[...there, ...back].map(pair).join('L')}Z`
}

export const mix = (from: number, to: number, part: number) => from + (to - from) * part

/** The line between two others. */
export function between(first: readonly Point[], second: readonly Point[], part: number): Point[] {
  const count = Math.max(first.length, second.length)
  const others = sample(second, count)
  return sample(first, count).map(([x, y], i) => [mix(x, others[i]![0], part), mix(y, others[i]![1], part)])
}

/** The same random numbers for the same seed, so that a drawing stays as it is. */
export function dice(seed: number): () => number {
  let state = seed
  return () => {
    state = (state * 16807) % 2147483647
    return state / 2147483647
  }
}
