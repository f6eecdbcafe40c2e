/*
 * Lays this mentor's measures over the usual ones and joins the SVG parts into one string, where
 * later parts cover earlier ones. The hair behind the neck comes first, and the locks that frame
 * the face come last.
 */
import rig from '../../../src/views/aiMentor/portrait/rigs/00'
import { jacket, top } from '../clothes'
import { lock, type Lock } from '../hair'
import { ears, face, neck } from '../head'
import { fringeOf, mentor, pearl } from '../mentor'
import { porcelain, silver } from '../tones'

const look = {
  skin: porcelain,
  brow: '#8d8a89',
  iris: '#5a4637',
  jaw: 0.79,
  length: 82,
  neck: 23,
  age: 0.55,
  makeup: 0.75,
  browWidth: 3.8,
  lift: 1.2,
  openness: 6.8,
  teeth: true,
}

/** Short silver hair, swept to the side, pearls and a navy jacket. */
export default mentor(rig, look, ({ head, at, low }) => {
  const crown: Lock = {
    outer: at('-30 -88, -12 -108, 28 -110, 60 -86, 73 -46, 71 -8, 58 18'),
    inner: at('-31 -82, -22 -62, 4 -48, 34 -42, 49 -24, 54 -2, 53 18'),
    shine: 0.36,
  }
  // Drawn before the crown, which then covers the seam where both start at the parting. Both also
  // go to fringeOf, so a changed edge moves its shadow too.
  const side: Lock = {
    outer: at('-26 -92, -50 -92, -69 -64, -74 -26, -70 0, -58 20'),
    inner: at('-30 -82, -40 -60, -50 -36, -55 -8, -55 19'),
    strands: 18,
  }
  // Takes the tones one step darker, so it recedes behind the front locks.
  const back: Lock = {
    outer: at('-30 -90, -60 -40, -50 10, -49 42, -36 70, -27 84'),
    inner: at('30 -90, 60 -40, 54 10, 52 42, 36 70, 25 84'),
  }
  return {
    portrait: [
      lock({ ...silver, base: silver.dark, light: silver.base }, back),
      neck(head),
      top(low, 23, '#f6f1ea', '#cfc3b5', 62),
      jacket(low, 23, { colour: '#2c4257', dark: '#22344a', light: '#38526b' }),
      ears(head),
      pearl(at('-59 28')),
      pearl(at('60 27')),
      face(head, { fringe: fringeOf(crown, side) }),
      lock(silver, side),
      lock(silver, crown),
    ].join(''),
  }
})
