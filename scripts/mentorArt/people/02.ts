/*
 * Builds the portrait from a dark shape of hair behind the neck, then clothes, face and two front
 * locks. No ears are drawn: they would reach 61.5 units from the middle, where the locks cover
 * roughly 52 to 80.
 */
import rig from '../../../src/views/aiMentor/portrait/rigs/02'
import { jacket, top } from '../clothes'
import { lock, type Lock } from '../hair'
import { face, neck } from '../head'
import { fringeOf, mentor } from '../mentor'
import { blob } from '../shapes'
import { fill } from '../svg'
import { brown } from '../tones'

/**
 * Skin, eye width, nose and age are left out, so mentor() fills in the usual values.
 */
const look = {
  brow: '#4a332b',
  iris: '#6b4431',
  cheek: 52,
  jaw: 0.76,
  chin: 0.36,
  length: 87,
  neck: 21,
  makeup: 0.9,
  browWidth: 3.8,
  lift: 1,
  openness: 7.4,
  lips: 1.1,
}

/** A brown bob and a charcoal jacket. */
export default mentor(rig, look, ({ head, at, low }) => {
  // Starts slightly left of the other lock and is drawn after it, so it overlaps at the parting.
  const right: Lock = {
    outer: at('-16 -104, 22 -111, 58 -94, 77 -52, 82 2, 80 50, 72 86, 56 98'),
    inner: at('-17 -99, -14 -76, 6 -54, 36 -42, 49 -16, 52 26, 52 62, 44 92'),
    shine: 0.42,
  }
  const left: Lock = {
    outer: at('-14 -104, -44 -102, -70 -76, -81 -34, -84 12, -82 54, -74 86, -58 98'),
    inner: at('-16 -99, -22 -74, -40 -50, -51 -18, -54 26, -55 60, -48 92'),
    shine: 0.42,
  }
  const back = at('0 -104, 56 -86, 74 -20, 70 50, 48 84, 0 92, -50 84, -72 50, -76 -20, -56 -86')
  return {
    portrait: [
      fill(blob(back), brown.dark),
      neck(head),
      top(low, 21, '#f8f5f1', '#d3c9bd', 66),
      jacket(low, 21, { colour: '#3d4a53', dark: '#2f3a42', light: '#4b5a64' }),
      face(head, { fringe: fringeOf(left, right) }),
      lock(brown, left),
      lock(brown, right),
    ].join(''),
  }
})
