/*
 * Layers neck, clothes, face and hair into the portrait, and hands the glasses over separately so
 * that they can also cover the lids.
 */
import rig from '../../../src/views/aiMentor/portrait/rigs/03'
import { pullover, shirt } from '../clothes'
import { lock, type Lock } from '../hair'
import { ears, face, neck } from '../head'
import { fringeOf, mentor, spectacles } from '../mentor'
import { black, warm } from '../tones'

const look = {
  skin: warm,
  brow: '#2e2828',
  iris: '#4b3123',
  jaw: 0.86,
  chin: 0.48,
  length: 92,
  neck: 31,
  age: 0.35,
  browWidth: 5,
  lift: 0.4,
  eye: 13,
  openness: 6.6,
  nose: 11,
  lips: 0.85,
}

/** Parted black hair, greying at the temple, thin glasses and a blue jumper. */
export default mentor(rig, look, ({ head, at, low }) => {
  const crown: Lock = {
    outer: at('-36 -72, -28 -98, 6 -109, 40 -100, 59 -74, 63 -38, 58 -2'),
    inner: at('-35 -58, -20 -56, 6 -61, 32 -58, 46 -46, 52 -26, 54 -2'),
    shine: 0.34,
  }
  // Only the light tone is replaced when this lock is drawn, which greys it while its base stays
  // that of the crown.
  const temple: Lock = {
    outer: at('-33 -82, -47 -82, -60 -58, -62 -30, -58 -2'),
    inner: at('-35 -58, -43 -52, -49 -40, -52 -24, -54 -2'),
    strands: 14,
  }
  // A squareness of 0.3 leaves 0.7 of each lens half-size as corner radius: 12.95 by 10.5.
  return {
    portrait: [
      ears(head),
      neck(head),
      shirt(low, 31, '#ffffff', '#b9c4cc'),
      pullover(low, 31, '#3f5f73', '#28404f'),
      face(head, { fringe: fringeOf(crown, temple) }),
      lock({ ...black, light: '#a09a9d' }, temple),
      lock(black, crown),
    ].join(''),
    glasses: spectacles(head, { colour: '#4b4f55', width: 1.5, lens: [18.5, 15], squareness: 0.3 }),
  }
})
