import type { RigMotion } from '../../src/views/aiMentor/portrait/rig'
import { lockOutline, type Lock } from './hair'
import { anchors, SIDES, type Head, type Look } from './measures'
import { around, type Place } from './shapes'
import { dot, stroke } from './svg'
import { fair } from './tones'

export interface Mentor {
  head: Head
  /** From back to front, without the glasses. */
  portrait: string
  /** Over the eyes, and so over their lids too. */
  glasses?: string
}

/** Where things are placed from. */
export interface Places {
  head: Head
  /** The middle between the eyes: for hair. */
  at: Place
  /** The middle of the mouth: for beards. */
  lip: Place
  /** The chin: for clothes. */
  low: Place
}

const usual: Look = {
  skin: fair,
  brow: '#3a2c28',
  iris: '#5a3b2b',
  cheek: 54,
  jaw: 0.8,
  chin: 0.42,
  length: 90,
  neck: 24,
  age: 0.1,
  makeup: 0,
  browWidth: 4.2,
  lift: 0.8,
  eye: 14,
  openness: 7,
  nose: 9.6,
  lips: 1,
}

export function mentor(
  rig: RigMotion,
  look: Partial<Look>,
  draw: (places: Places) => Omit<Mentor, 'head'>,
): Mentor {
  const head: Head = { rig, look: { ...usual, ...look } }
  const { eyeX, eyeY, mouthX, mouthY, chinY } = anchors(head)
  const places = { at: around(eyeX, eyeY), lip: around(mouthX, mouthY), low: around(mouthX, chinY) }
  return { head, ...draw({ head, ...places }) }
}

/** The lines of hair that is combed from the forehead, whose hairline may lie higher, to the back. */
export const sweptBack = (at: Place, raise = 0) => [
  at('-55 -14, -66 -52, -46 -96, -14 -111'),
  at(`-42 ${-56 - raise}, -44 -78, -30 -100, -10 -111`),
  at(`-14 ${-64 - raise}, -15 -82, -10 -100, -2 -112`),
  at(`14 ${-64 - raise}, 17 -82, 14 -100, 4 -112`),
  at(`42 ${-56 - raise}, 46 -78, 32 -100, 12 -111`),
  at('56 -14, 66 -52, 46 -96, 14 -111'),
]

/** What throws a shadow on the forehead. */
export const fringeOf = (...locks: Lock[]) => locks.map(lockOutline).join('')

/** Both halves of a moustache, given the right one. */
export const halves = (lip: Place, outer: string, inner: string, strands: number) =>
  SIDES.map((side): Lock => ({ outer: lip(outer, side), inner: lip(inner, side), strands }))

interface Frame {
  colour: string
  width: number
  /** Half the size of a lens. */
  lens: [x: number, y: number]
  /** 0 for round lenses, 1 for square ones. */
  squareness?: number
}

export function spectacles(head: Head, { colour, width, lens: [rx, ry], squareness = 0 }: Frame): string {
  const { eyeOn, eyeX, eyeY } = anchors(head)
  const [leftX, leftY] = eyeOn(-1)
  const [rightX, rightY] = eyeOn(1)
  const sides = SIDES.map((side) => {
    const [x, y] = eyeOn(side)
    const round = 1 - squareness
    const lens = `<rect x="${x - rx}" y="${y + 1 - ry}" width="${2 * rx}" height="${2 * ry}" rx="${rx * round}" ry="${ry * round}" stroke-width="${width}"`
    const templeX = side * (head.rig.face[0] - x) + head.look.cheek + 5
    return [
      `${lens} fill="#fff" fill-opacity=".07" stroke="#000" stroke-opacity=".18" transform="translate(.6 1.6)"/>`,
      `${lens} fill="none" stroke="${colour}"/>`,
      stroke(around(x, y)(`${rx} -3, ${rx + 8} -5, ${templeX} -5`, side), `${width} ${width}`, colour),
    ].join('')
  })
  const bridge = [
    [leftX + rx, leftY - 1],
    [eyeX, eyeY - 4],
    [rightX - rx, rightY - 1],
  ] as const
  return sides.join('') + stroke(bridge, `${width} ${width * 0.9} ${width}`, colour)
}

export const pearl = ([[x, y] = [0, 0]]: ReturnType<Place>, radius = 4) =>
  dot(x, y, radius, '#f4efe6') +
  dot(x + radius * 0.2, y + radius * 0.25, radius * 0.8, '#d9cfc2', 0.6) +
  dot(x - radius * 0.3, y - radius * 0.35, radius * 0.35, '#fff')
