// What sets one head apart from another, and the places that its parts are measured from.
import type { RigMotion } from '../../src/views/aiMentor/portrait/rig'
import { mix, type Point } from './shapes'
import type { SkinTones } from './tones'

export interface Look {
  skin: SkinTones
  brow: string
  iris: string
  /** Half the width of the face at the cheekbones. */
  cheek: number
  /** Widths of jaw and chin, as parts of that. */
  jaw: number
  chin: number
  /** From the eyes down to the chin. */
  length: number
  /** Half the width of the neck. */
  neck: number
  /** Lines of a life, from 0 to 1. */
  age: number
  /** Made-up lips and lashes, from 0 to 1. */
  makeup: number
  browWidth: number
  /** How much higher the outer ends of brows and eyes are. */
  lift: number
  /** Half the width of an eye, and how far its upper lid is raised. */
  eye: number
  openness: number
  /** Half the width of the nose. */
  nose: number
  /** How full the lips are; 1 is usual. */
  lips: number
  /** The smile shows teeth. */
  teeth?: boolean
  /** Colour of the shadow under the lips, where a beard covers the skin. */
  underLip?: string
}

export interface Head {
  rig: RigMotion
  look: Look
}

export const SIDES = [-1, 1]

/** The places that everything else is measured from. */
export function anchors({ rig, look }: Head) {
  const [leftX, leftY, rightX, rightY] = rig.eyes
  const [mouthX, mouthY, mouthHalf] = rig.mouth
  const eyeX = (leftX + rightX) / 2
  const eyeY = (leftY + rightY) / 2
  return {
    eyeX,
    eyeY,
    mouthX,
    mouthY,
    mouthHalf,
    chinY: eyeY + look.length,
    eyeOn: (side: number): Point => (side < 0 ? [leftX, leftY] : [rightX, rightY]),
    /** The middle of the face at a height; the heads are turned a little. */
    middle: (y: number) => mix(eyeX, mouthX, (y - eyeY) / (mouthY - eyeY)),
  }
}
