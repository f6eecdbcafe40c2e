/*
 * Scatters curls over a grid and keeps those on the hair, then stacks them over the face and a
 * plain shape that fills the gaps between them.
 */
import rig from '../../../src/views/aiMentor/portrait/rigs/06'
import { jacket, top } from '../clothes'
import { curls } from '../hair'
import { ears, face, neck } from '../head'
import { mentor } from '../mentor'
import { blob, dice, type Place, type Point } from '../shapes'
import { fill } from '../svg'
import { deep, raven } from '../tones'

const look = {
  skin: deep,
  brow: '#2a1a15',
  iris: '#3d2418',
  cheek: 55,
  length: 92,
  neck: 25,
  age: 0.15,
  makeup: 1,
  browWidth: 4.4,
  lift: 1.6,
  openness: 7.4,
  nose: 11.5,
  lips: 1.35,
}

/** A place for every curl: close together around the face. */
function curlPlaces(at: Place): Point[] {
  // Two numbers are drawn for each cell before it is tested, so changing the ellipses below leaves
  // the remaining curls where they were.
  const random = dice(5)
  const places: Point[] = []
  for (let row = -112; row < 10; row += 7.2) {
    for (let column = -84; column < 84; column += 7.2) {
      const [x, y] = [column + random() * 5, row + random() * 5]
      // Kept places lie inside the hair ellipse but outside the face ellipse. On the middle line,
      // y -60 stays (18/70 and 66/62), while y -40 is dropped because 46/62 is below 1.
      const isHair = Math.hypot(x / 78, (y + 42) / 70) < 1
      const isFace = Math.hypot(x / 57, (y - 6) / 62) < 1
      if (isHair && !isFace) places.push(...at(`${x} ${y}`))
    }
  }
  return places
}

const hoop = ([[x, y] = [0, 0]]: ReturnType<Place>) =>
  `<circle cx="${x}" cy="${y}" r="7" fill="none" stroke="#d9a441" stroke-width="2.2"/>`

/** Natural curls, golden hoops and a crimson jacket. */
export default mentor(rig, look, ({ head, at, low }) => {
  const cloud = at('0 -108, 46 -98, 74 -62, 74 -20, 56 10, 0 0, -56 10, -74 -20, -74 -62, -46 -98')
  // A band along the hairline stands in for locks, as separate curls give no outline to cast the
  // shadow.
  const fringe = at('-54 -15, -48 -45, -24 -58, 0 -61, 24 -58, 48 -45, 54 -15, 60 -75, 0 -105, -60 -75')
  return {
    portrait: [
      fill(blob(cloud), raven.base),
      neck(head),
      top(low, 25, '#f7efe6', '#cdbfae', 60),
      jacket(low, 25, { colour: '#a41034', dark: '#7c1432', light: '#b52a4b' }),
      ears(head),
      hoop(at('60 33', -1)),
      hoop(at('60 33')),
      face(head, { fringe: blob(fringe) }),
      curls(raven, curlPlaces(at), 6),
    ].join(''),
  }
})
