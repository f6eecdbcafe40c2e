/*
 * Puts the portrait together in layers: the tie goes over the shirt and under the jacket, and the
 * hair goes over the finished face. The beard is passed into face(), which places it between skin
 * and lips.
 */
import rig from '../../../src/views/aiMentor/portrait/rigs/07'
import { jacket, shirt, tie } from '../clothes'
import { beard, lock, type Lock } from '../hair'
import { ears, face, neck } from '../head'
import { fringeOf, mentor } from '../mentor'
import { olive, raven } from '../tones'

const look = {
  skin: olive,
  brow: '#241a18',
  iris: '#3f281c',
  cheek: 57,
  jaw: 0.88,
  chin: 0.5,
  length: 94,
  neck: 33,
  age: 0.4,
  browWidth: 5.8,
  lift: 0.2,
  eye: 13.6,
  openness: 6.6,
  nose: 12,
  lips: 0.9,
  underLip: '#241b19',
}
const beardTones = { base: '#4a3d39', dark: '#2a201e', light: '#7d6c64' }

/** Thick dark hair, a trimmed beard, a suit and a tie. */
export default mentor(rig, look, ({ head, at, lip, low }) => {
  // The flow lines are set by hand, from left to right, because this crown is lopsided and the
  // mirrored lines of sweptBack would not follow its edges.
  const crown: Lock = {
    outer: at('-58 -8, -67 -44, -54 -88, -14 -112, 32 -108, 62 -78, 66 -40, 60 -8'),
    inner: at('-55 -8, -53 -36, -40 -54, -12 -60, 20 -64, 44 -54, 54 -36, 56 -8'),
    flow: [
      at('-56 -8, -66 -44, -54 -88, -14 -112'),
      at('-46 -50, -46 -78, -26 -102, 10 -112'),
      at('-14 -60, -10 -82, 8 -100, 34 -107'),
      at('22 -64, 34 -80, 46 -90, 54 -90'),
      at('50 -46, 58 -58, 64 -66, 66 -70'),
      at('57 -8, 62 -24, 66 -36, 66 -50'),
    ],
    shine: 0.5,
    strands: 48,
  }
  // The two edges run in opposite directions and so circle the beard. The top corners, 57 from the
  // middle, match the cheek width in look; change them together.
  const trimmedBeard = [
    lip('-57 -36, -49 -10, -34 -4, -28 -12, 0 -14, 28 -12, 34 -4, 49 -10, 57 -36'),
    lip('57 -6, 50 18, 28 46, 0 49, -28 46, -50 18, -57 -6'),
  ]
  return {
    portrait: [
      ears(head),
      neck(head),
      shirt(low, 33, '#ffffff', '#b9c4cc'),
      tie(low, '#7c1432', '#4d0b1f'),
      jacket(low, 33, { colour: '#4a5560', dark: '#3a444e', light: '#5a6672' }, 116),
      face(head, { fringe: fringeOf(crown), beard: beard(beardTones, trimmedBeard, 620) }),
      lock(raven, crown),
    ].join(''),
  }
})
