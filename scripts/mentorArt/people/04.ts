/*
 * Stacks dark back hair, neck, jumper, face and two long locks. Both locks come from one
 * description that is mirrored, apart from the points at the parting.
 */
import rig from '../../../src/views/aiMentor/portrait/rigs/04'
import { jumper } from '../clothes'
import { lock, type Lock } from '../hair'
import { face, neck } from '../head'
import { SIDES } from '../measures'
import { fringeOf, mentor } from '../mentor'
import { outline } from '../shapes'
import { fill } from '../svg'
import { chestnut, warm } from '../tones'

const look = {
  skin: warm,
  brow: '#4d3226',
  iris: '#6d4a30',
  cheek: 53,
  jaw: 0.76,
  chin: 0.36,
  length: 88,
  neck: 21,
  age: 0.2,
  makeup: 0.6,
  lift: 0.6,
  openness: 7.2,
  lips: 1.1,
  teeth: true,
}

/** Long chestnut waves and a soft green jumper. */
export default mentor(rig, look, ({ head, at, low }) => {
  // The parting stays at x 10 for both sides because those points are placed without a side. The
  // second inner point differs: 6 + 16 * side gives -10 on the left and 22 on the right. SIDES
  // starts with -1, hence left before right.
  const [left, right] = SIDES.map((side): Lock => ({
    outer: [
      ...at('10 -103'),
      ...at('36 -106, 66 -80, 78 -36, 76 6, 88 46, 83 84, 86 112, 76 134, 62 142', side),
    ],
    inner: [
      ...at(`10 -90, ${6 + 16 * side} -62`),
      ...at('42 -42, 53 -10, 50 28, 58 60, 47 90, 46 114, 50 130, 60 142', side),
    ],
    shine: 0.32,
    strands: 30,
  })) as [Lock, Lock]
  const back = outline(at('0 -100, 56 -80, 70 0, 72 130'), at('-72 130, -70 0, -56 -80, 0 -100'))
  return {
    portrait: [
      fill(back, chestnut.dark),
      neck(head),
      jumper(low, 24, '#7f9c8c', '#557062'),
      face(head, { fringe: fringeOf(left, right) }),
      lock(chestnut, right),
      lock(chestnut, left),
    ].join(''),
  }
})
