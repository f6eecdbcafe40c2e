/*
 * Assembles the portrait from back to front, with the beard and moustache handed to face() so that
 * they land under and over the lips. The same crown shape serves as the hair and as the source of
 * the shadow on the forehead.
 */
import rig from '../../../src/views/aiMentor/portrait/rigs/05'
import { jacket, turtleneck } from '../clothes'
import { beard, lock, type Lock } from '../hair'
import { ears, face, neck } from '../head'
import { fringeOf, halves, mentor, sweptBack } from '../mentor'
import { porcelain, white } from '../tones'

/**
 * The negative lift lowers the outer ends of brows and eyes.
 */
const look = {
  skin: porcelain,
  brow: '#c3c3c0',
  iris: '#55616b',
  jaw: 0.84,
  chin: 0.46,
  length: 92,
  neck: 30,
  age: 1,
  browWidth: 5.6,
  lift: -0.8,
  eye: 13,
  openness: 6.2,
  nose: 11.5,
  lips: 0.7,
  underLip: '#a9abab',
}

/** White hair and a full white beard over a dark turtleneck. */
export default mentor(rig, look, ({ head, at, lip, low }) => {
  const crown: Lock = {
    outer: at('-58 -16, -66 -56, -44 -98, 0 -112, 44 -98, 66 -56, 59 -16'),
    inner: at('-53 -16, -51 -40, -44 -58, -24 -65, 0 -66, 24 -65, 44 -58, 51 -40, 54 -16'),
    flow: sweptBack(at),
    loose: 6,
    strands: 44,
  }
  // The upper edge runs left to right and the lower one right to left, so together they go once
  // round the beard. Its top corners lie 54 from the middle, the usual cheek width.
  const fullBeard = [
    lip('-54 -34, -45 -14, -30 -11, 0 -13, 30 -11, 45 -14, 54 -34'),
    lip('55 -6, 47 24, 26 58, 0 65, -26 58, -47 24, -55 -6'),
  ]
  const moustache = halves(lip, '0 -12, 12 -12, 25 -4, 32 6', '0 -3, 12 -1, 22 0, 30 7', 12)
  return {
    portrait: [
      ears(head),
      neck(head),
      turtleneck(low, 32, '#4a4e57', '#2f323a'),
      jacket(low, 38, { colour: '#8a6f55', dark: '#755c46', light: '#9c8065' }, 120),
      face(head, {
        fringe: fringeOf(crown),
        beard: beard(white, fullBeard, 420),
        moustache: moustache.map((half) => lock(white, half)).join(''),
      }),
      lock(white, crown),
    ].join(''),
  }
})
