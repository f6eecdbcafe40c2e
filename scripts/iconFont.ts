// Makes a font from line drawings: a text costs the browser much less to draw than a masked picture.
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import svg2ttf from 'svg2ttf'

/** Drawings are made on a grid of 24 by 24. */
export const GRID = 24
/**
 * Each step of the grid becomes 40 font units, so an em is 960 of them and the rounding in `point`
 * shifts a coordinate by at most 1/80 of a step.
 */
const SCALE = 40
const EM = GRID * SCALE

type Command = [verb: number, ...coordinates: number[]]
interface Path {
  stroke(options: { width: number; cap: unknown; join: unknown; miter_limit: number }): Path
  op(other: Path, operation: unknown): Path
  toCmds(): Command[]
}
interface PathKit {
  FromSVGString(data: string): Path
  StrokeCap: { ROUND: unknown }
  StrokeJoin: { ROUND: unknown }
  PathOp: { UNION: unknown }
}

const require = createRequire(import.meta.url)
/**
 * Holds the promise, not its result, so that overlapping calls wait for the same kit and the
 * program is read from disk once.
 */
let pathKit: Promise<PathKit> | undefined
function loadPathKit(): Promise<PathKit> {
  const load = require('pathkit-wasm/bin/pathkit.js') as (options: object) => PromiseLike<PathKit>
  const getProgram = () => readFileSync(require.resolve('pathkit-wasm/bin/pathkit.wasm'))
  return (pathKit ??= Promise.resolve(load({ wasmBinary: getProgram() })))
}

/**
 * Two half arcs, because SVG drops an arc that ends where it starts. A circle at 12 12 with radius
 * 9 gives `M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0z`.
 */
const circle = (x: number, y: number, rx: number, ry: number) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`

/**
 * Runs clockwise from the end of the top left corner. Nothing limits `r`: above half the shorter
 * side, `across` or `down` turns negative and that side runs backwards.
 */
function box(x: number, y: number, width: number, height: number, r: number): string {
  const corner = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`
  const [across, down] = [width - 2 * r, height - 2 * r]
  return `M${x + r} ${y}h${across}${corner(r, r)}v${down}${corner(-r, r)}h${-across}${corner(-r, -r)}v${-down}${corner(r, -r)}z`
}

/** The path of an SVG shape. */
function pathOf(shape: string, attributes: Record<string, string>): string {
  const at = (name: string) => Number(attributes[name] ?? 0)
  switch (shape) {
    case 'path':
      return attributes.d!
    case 'circle':
      return circle(at('cx'), at('cy'), at('r'), at('r'))
    case 'ellipse':
      return circle(at('cx'), at('cy'), at('rx'), at('ry'))
    case 'rect':
      // One radius serves both directions; `ry` counts only where `rx` is absent or 0.
      return box(at('x'), at('y'), at('width'), at('height'), at('rx') || at('ry'))
    case 'line':
      return `M${at('x1')} ${at('y1')}L${at('x2')} ${at('y2')}`
    case 'polyline':
    case 'polygon':
      // SVG reads further pairs after an `M` as lines, so the list of points needs no more
      // letters.
      return `M${attributes.points}${shape === 'polygon' ? 'z' : ''}`
    default:
      throw new Error(`A glyph can't have the shape ${shape}`)
  }
}

interface GlyphDrawing {
  /** SVG shapes. Those without a line of their own are areas. */
  shapes: string
  stroke: number
  /** Fills the lines too. */
  isFilled: boolean
}

/**
 * Glyphs are areas, so each line becomes the area that it covers. Every opening tag counts as a
 * shape: a group would reach `pathOf` and throw there, so only flat drawings can pass.
 */
function outline(kit: PathKit, { shapes, stroke, isFilled }: GlyphDrawing): Command[] {
  return Array.from(shapes.matchAll(/<(\w+)([^>]*)>/g)).flatMap(([, shape = '', list = '']) => {
    const attributes = Object.fromEntries(
      Array.from(list.matchAll(/([\w-]+)="([^"]*)"/g), ([, name, value]) => [name!, value!]),
    )
    const data = pathOf(shape, attributes)
    const area = kit.FromSVGString(data)
    if (attributes.stroke === 'none') return area.toCmds()
    // `stroke` changes the path itself, so the data is read again and `area` stays bare for the
    // union. A circle of radius 9 with a stroke of 1.75 becomes a ring from 8.125 to 9.875, and
    // the union fills it to a disc.
    const line = kit.FromSVGString(data)
    line.stroke({ width: stroke, cap: kit.StrokeCap.ROUND, join: kit.StrokeJoin.ROUND, miter_limit: 4 })
    return (isFilled ? line.op(area, kit.PathOp.UNION) : line).toCmds()
  })
}

type Point = [x: number, y: number]
/**
 * SVG counts y downwards and fonts count it upwards, hence the flip: 12 3 becomes 480 840. Apply
 * it once, at the output; all sums before it use grid coordinates.
 */
const point = ([x, y]: Point) => `${Math.round(x * SCALE)} ${Math.round(EM - y * SCALE)}`

/** Fonts have no arcs: two curves stand for each. */
function arc(from: Point, control: Point, to: Point, weight: number): string {
  const mix = (a: Point, b: Point, c: Point, parts: [number, number, number], sum: number): Point => [
    (a[0] * parts[0] + b[0] * parts[1] + c[0] * parts[2]) / sum,
    (a[1] * parts[0] + b[1] * parts[1] + c[1] * parts[2]) / sum,
  ]
  // Splits the arc at its middle. For a quarter circle from 1 0 over 1 1 to 0 1 the weight is
  // about 0.707: `first` is 1 0.414, `middle` 0.707 0.707, which lies on the true arc, and
  // `second` 0.414 1.
  const first = mix(from, control, to, [1, weight, 0], 1 + weight)
  const middle = mix(from, control, to, [1, 2 * weight, 1], 2 + 2 * weight)
  const second = mix(from, control, to, [0, weight, 1], 1 + weight)
  return `Q${point(first)} ${point(middle)}Q${point(second)} ${point(to)}`
}

/** The commands as an SVG path; each is a number of the kit's and its points. */
function pathData(commands: Command[]): string {
  let last: Point = [0, 0]
  const draw = ([verb, x1 = 0, y1 = 0, x2 = 0, y2 = 0, weight = 0]: Command): string => {
    const from = last
    const [first, second]: Point[] = [
      [x1, y1],
      [x2, y2],
    ]
    // Only an arc reads the previous end, since its curves are worked out from there; the other
    // commands continue from the path's own current point. The commands must therefore be drawn in
    // order.
    last = verb < 2 ? first! : second!
    if (verb === 0) return `M${point(first!)}`
    if (verb === 1) return `L${point(first!)}`
    if (verb === 2) return `Q${point(first!)} ${point(second!)}`
    if (verb === 3) return arc(from, first!, second!, weight)
    if (verb === 5) return 'Z'
    throw new Error(`A glyph can't have the command ${verb}`)
  }
  return commands.map(draw).join('')
}

/** A TrueType font whose glyphs are the drawings, each as wide and high as the text, from `firstCode` on. */
export async function makeIconFont(
  name: string,
  drawings: GlyphDrawing[],
  firstCode: number,
): Promise<Uint8Array> {
  const kit = await loadPathKit()
  const glyphs = drawings.map(
    (drawing, i) => `<glyph unicode="&#${firstCode + i};" d="${pathData(outline(kit, drawing))}"/>`,
  )
  // With the whole em as ascent and no descent, the grid's lower edge, y 24, lies on the baseline.
  const font =
    `<svg xmlns="http://www.w3.org/2000/svg"><defs><font horiz-adv-x="${EM}">` +
    `<font-face font-family="${name}" units-per-em="${EM}" ascent="${EM}" descent="0"/>` +
    `<missing-glyph/>${glyphs.join('')}</font></defs></svg>`
  // A fixed time stamp keeps the font's bytes the same for the same drawings.
  return svg2ttf(font, { ts: 0 }).buffer
}
