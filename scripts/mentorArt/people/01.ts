/*
 * Combines the measures, hair and clothes into one portrait string, ordered from back to front.
 * The glasses are returned apart from it, because the lid pictures need them again on top of the
 * closing lids.
 */
import rig from '../../../src/views/aiMentor/portrait/rigs/01'
import { jacket, pullover, shirt } from '../clothes'
import { lock, type Lock } from '../hair'
import { ears, face, neck } from '../head'
import { SIDES } from '../measures'
import { halves, mentor, spectacles, sweptBack } from '../mentor'
import { grey, rosy } from '../tones'

const look = {
  skin: rosy,
  brow: '#77706b',
  iris: '#5b7385',
  cheek: 58,
  jaw: 0.92,
  chin: 0.56,
  length: 98,
  neck: 35,
  age: 0.6,
  browWidth: 6,
  lift: 0.4,
  eye: 11.8,
  openness: 6,
  nose: 13.5,
  lips: 0.9,
  teeth: true,
}

/** A hearty moustache, round glasses, tweed over a jumper. */
export default mentor(rig, look, ({ head, at, lip, low }) => {
  // The raise of 9 fits the flow lines to this higher hairline: the middle ones start at -64 - 9 =
  // -73, close to the inner edge at -74. Move both together.
  const crown: Lock = {
    outer: at('-59 -44, -58 -78, -32 -102, 4 -107, 38 -99, 58 -74, 62 -42'),
    inner: at('-55 -40, -47 -62, -32 -70, 2 -74, 32 -70, 48 -60, 57 -38'),
    flow: sweptBack(at, 9),
    loose: 3,
    strands: 40,
  }
  const temples = SIDES.map((side): Lock => ({
    outer: at('50 -66, 66 -54, 72 -28, 67 -4, 59 10', side),
    inner: at('48 -56, 53 -40, 55 -20, 56 -4, 55 10', side),
    strands: 14,
  }))
  // Both edges start at x 0, so the mirrored halves meet in the middle of the lip.
  const moustache = halves(lip, '0 -17, 13 -18, 26 -10, 35 3', '0 -1, 10 2.5, 21 0.5, 34 4', 26)
  return {
    portrait: [
      ears(head),
      neck(head),
      shirt(low, 35, '#f5f1e8', '#c9bda9'),
      pullover(low, 35, '#b06a3c', '#7a4220'),
      jacket(low, 35, { colour: '#6b5442', dark: '#574335', light: '#7d6450' }, 110),
      face(head, { moustache: moustache.map((half) => lock(grey, half)).join('') }),
      ...[crown, ...temples].map((part) => lock(grey, part)),
    ].join(''),
    glasses: spectacles(head, { colour: '#6a3f24', width: 2.6, lens: [17.5, 17] }),
  }
})
