// Draws the sample clip, a talk between two colleagues, as an HLS stream: `npx tsx sample-service/media/draw`
// with ffmpeg on the path. Run it by hand after a change, look at what came out, and check it in.
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { fileURLToPath } from 'node:url'
import sharp from 'sharp'

/**
 * Ends with a slash, which the path of the still picture at the end relies on.
 */
const FOLDER = fileURLToPath(new URL('.', import.meta.url))
/**
 * Size of the output. The drawing itself is laid out on a fixed 640 by 360 view box and is scaled
 * to this.
 */
const WIDTH = 640
const HEIGHT = 360
const FRAMES_PER_SECOND = 15
/**
 * With 15 frames a second this makes 240 pictures; the sound is cut to the same length. The last
 * bubble is gone at 15.7.
 */
const SECONDS = 16

const INK = '#263238'
const BRAND = '#a41034'
const SKIN = '#f4d3bf'
const SKIN_SHADE = '#e5b79e'

/**
 * One bubble and its speaker. `sign` gets the seconds since `from`, not since the start of the
 * clip. The bubble takes 0.3 seconds after `to` to vanish, so the next turn should start later
 * than that.
 */
interface Turn {
  /** Seconds. */
  from: number
  to: number
  speaker: 'left' | 'right'
  /** What the bubble shows, on a square of 64 by 64. */
  sign: (seconds: number) => string
}

const line = (path: string, colour = INK, width = 4) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
/**
 * Points straight up from the middle of the square, then turns clockwise: -90 degrees is nine
 * o'clock.
 */
const hand = (length: number, degrees: number, colour: string) =>
  `<g transform="rotate(${degrees} 32 32)">${line(`M32 32V${32 - length}`, colour)}</g>`
const person = (x: number, colour: string) =>
  `<g fill="${colour}"><circle cx="${x}" cy="24" r="8"/><path d="M${x - 14} 52c0-12 6-17 14-17s14 5 14 17z"/></g>`

const TURNS: Turn[] = [
  // Ten minutes late
  {
    from: 0.4,
    to: 3.8,
    speaker: 'left',
    // The short hand stays at nine while the long one moves from 0 to 60 degrees, ten minutes,
    // between 0.8 and 2.4 seconds.
    sign: (seconds) =>
      `<circle cx="32" cy="32" r="24" fill="#f7ecef" stroke="${INK}" stroke-width="4"/>` +
      hand(11, -90, INK) +
      hand(17, 60 * ease((seconds - 0.8) / 1.6), BRAND),
  },
  // Others had to wait
  {
    from: 4.2,
    to: 7.6,
    speaker: 'left',
    // The figures are grey at first and take on colour one by one, after 0.4, 0.9 and 1.4 seconds.
    sign: (seconds) =>
      [12, 32, 52]
        .map((x, i) =>
          person(x, i < (seconds - 0.4) / 0.5 ? ['#7f9ba9', '#cfa287', '#96ad8c'][i]! : '#e9ecee'),
        )
        .join(''),
  },
  // A message in time
  {
    from: 8,
    to: 11.4,
    speaker: 'right',
    // The two lines of text grow as if being written; the second starts at 1.2 seconds, just
    // before the first is complete at 1.3.
    sign: (seconds) =>
      line('M10 14h44v30H30L18 54V44h-8z') +
      line(`M20 24h${24 * ease((seconds - 0.6) / 0.7)}`, BRAND) +
      line(`M20 34h${14 * ease((seconds - 1.2) / 0.6)}`, '#9e9e9e'),
  },
  // Friday
  {
    from: 11.8,
    to: 15.4,
    speaker: 'left',
    // The tick draws itself: its single dash of 40 is longer than the path, and the offset shrinks
    // from 40, nothing visible, to 0, all of it. A longer tick would need a longer dash.
    sign: (seconds) =>
      line('M10 14h44v40H10zM10 25h44M21 8v10M43 8v10') +
      `<g stroke-dasharray="40" stroke-dashoffset="${40 - 40 * ease((seconds - 0.7) / 0.7)}">` +
      `${line('M22 39l7 7 13-14', '#3c7565', 5)}</g>`,
  },
]

/** From 0 to 1, slowly at both ends. */
function ease(part: number): number {
  // Callers may pass times before the start or after the end of a movement; the clamp holds them
  // at 0 or 1.
  const x = Math.min(Math.max(part, 0), 1)
  return x * x * (3 - 2 * x)
}

function drawBubble({ from, to, speaker, sign }: Turn, time: number): string {
  // Grows for 0.4 seconds from `from` and shrinks for 0.3 after `to`. The first bubble is full
  // from 0.8 to 3.8 and gone at 4.1.
  const size = ease((time - from) / 0.4) * ease((to + 0.3 - time) / 0.3)
  if (!size) return ''
  const isLeft = speaker === 'left'
  const tail = isLeft ? 'M-34 44l-16 20 34-14z' : 'M34 44l16 20-34-14z'
  return (
    `<g transform="translate(${isLeft ? 278 : 362} 92) scale(${size})">` +
    `<g fill="#fff"><rect x="-62" y="-52" width="124" height="104" rx="20"/><path d="${tail}"/></g>` +
    `<g transform="translate(-40 -40) scale(1.25)">${sign(time - from)}</g></g>`
  )
}

function drawFace(time: number, isTalking: boolean): string {
  // The eyes close for 0.14 seconds every 2.9, which is two or three frames.
  const isBlinking = time % 2.9 < 0.14
  const eye = (x: number) =>
    isBlinking ? line(`M${x - 4} -4h8`, INK, 2.5) : `<circle cx="${x}" cy="-4" r="3.4" fill="${INK}"/>`
  // At least 2 while talking, so 0 can stand for a closed mouth below. Two unrelated rhythms keep
  // the movement from looking regular.
  const opening = isTalking ? 2 + 3.5 * Math.abs(Math.sin(time * 9) * Math.cos(time * 3.7)) : 0
  const mouth = opening
    ? `<ellipse cx="2" cy="17" rx="6.5" ry="${opening}" fill="#8d3b46"/>`
    : line('M-5 15q7 6 14 0', '#8d3b46', 2.5)
  return eye(-9) + eye(14) + line('M3 1q4 5-1 7', SKIN_SHADE, 2.5) + mouth
}

/**
 * Both people are drawn facing right; `side` mirrors the whole figure.
 */
interface Look {
  x: number
  /** 1 looks to the right, -1 to the left. */
  side: 1 | -1
  coat: string
  shirt: string
  hairBehind: string
  hair: string
  /** Blinks at other times than the other one. */
  delay: number
}

const LEFT: Look = {
  x: 150,
  side: 1,
  coat: BRAND,
  shirt: '#fff',
  hairBehind: '<path d="M-40 44c-12-30-8-92 40-92s50 60 38 92z" fill="#3b2a29"/>',
  hair: '<path d="M-35 4c-3-34 12-50 36-50s38 16 34 46c-6-16-14-24-24-28-12 14-30 18-46 32z" fill="#4a3533"/>',
  delay: 0,
}
/**
 * With a delay of 1.3 this one blinks at 1.6 and 4.5 seconds, the other at 0, 2.9 and 5.8. The
 * delay shifts the mouth as well.
 */
const RIGHT: Look = {
  x: 490,
  side: -1,
  coat: '#5f7f86',
  shirt: '#dbe3d6',
  hairBehind: '',
  hair: '<path d="M-35 2c-8-34 10-52 34-52 26 0 42 16 34 48-3-12-7-18-12-22-16 4-34 2-46-4-4 8-8 18-10 30z" fill="#2d2a2b"/>',
  delay: 1.3,
}

/**
 * SVG paints in order: the hair behind, coat, shirt and neck come before the head, which covers
 * part of them. Whoever talks nods faster and further.
 */
function drawPerson(look: Look, time: number, isTalking: boolean): string {
  const nod = isTalking ? 2.2 * Math.sin(time * 4.2) : Math.sin(time * 1.4)
  return (
    `<g transform="translate(${look.x} 178) scale(${look.side} 1)">` +
    `<g transform="translate(0 ${nod})">${look.hairBehind}</g>` +
    `<path d="M-78 150c0-62 26-88 78-88s78 26 78 88z" fill="${look.coat}"/>` +
    `<path d="M-22 64L0 104l22-40z" fill="${look.shirt}"/>` +
    `<path d="M-13 28h26v38q-13 16-26 0z" fill="${SKIN_SHADE}"/>` +
    `<g transform="translate(0 ${nod}) rotate(${nod / 2})">` +
    `<rect x="-34" y="-44" width="68" height="84" rx="33" fill="${SKIN}"/>` +
    `${drawFace(time + look.delay, isTalking)}${look.hair}</g></g>`
  )
}

const ROOM =
  '<defs><linearGradient id="wall" x2="1" y2="1"><stop stop-color="#dfe8ec"/><stop offset="1" stop-color="#c3d2d9"/></linearGradient></defs>' +
  '<rect width="640" height="360" fill="url(#wall)"/>' +
  '<circle cx="540" cy="60" r="150" fill="#fff" opacity=".16"/><circle cx="90" cy="330" r="190" fill="#fff" opacity=".14"/>'
/**
 * Painted after the people, because their coats reach down to 328, below the edge of the table at
 * 306.
 */
const TABLE =
  '<rect y="306" width="640" height="54" fill="#ecd9cc"/><rect y="306" width="640" height="5" fill="#cfa287" opacity=".5"/>' +
  // Two cups and a notebook
  '<g fill="#fff"><path d="M232 288h30v20q0 8-8 8h-14q-8 0-8-8z"/><path d="M378 288h30v20q0 8-8 8h-14q-8 0-8-8z"/></g>' +
  '<path d="M290 326h64l8 16h-80z" fill="#f8f8f8"/><path d="M300 331h42M298 336h36" stroke="#9e9e9e" stroke-width="1.5"/>'

/**
 * `turn` decides just who moves their lips. Bubbles are drawn from all turns, since one is still
 * shrinking when its turn is over, as at 4 seconds.
 */
function drawFrame(time: number): string {
  const turn = TURNS.find(({ from, to }) => time >= from && time < to)
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="0 0 640 360">${ROOM}` +
    drawPerson(LEFT, time, turn?.speaker === 'left') +
    drawPerson(RIGHT, time, turn?.speaker === 'right') +
    TABLE +
    TURNS.map((each) => drawBubble(each, time)).join('') +
    '</svg>'
  )
}

/** A soft tone every two seconds, each on another step of the scale. */
const SOUND =
  "aevalsrc='st(0,261.6*pow(2,mod(floor(t/2)*7,12)/12));0.1*exp(-2.2*mod(t,2))*min(1,40*mod(t,2))" +
  `*(sin(2*PI*ld(0)*t)+0.4*sin(4*PI*ld(0)*t))':s=44100:d=${SECONDS}`

/**
 * Takes PNG pictures from standard input and writes the stream into the folder. A key frame every
 * 60 pictures, 4 seconds, matches `-hls_time`, so segments can be cut at that length; change them
 * together.
 */
const encoder = spawn(
  'ffmpeg',
  [
    ['-y', '-loglevel', 'error'],
    ['-f', 'image2pipe', '-c:v', 'png', '-framerate', FRAMES_PER_SECOND, '-i', '-'],
    ['-f', 'lavfi', '-i', SOUND],
    ['-c:v', 'libx264', '-profile:v', 'main', '-preset', 'veryslow', '-crf', 26, '-pix_fmt', 'yuv420p'],
    ['-g', FRAMES_PER_SECOND * 4, '-sc_threshold', 0],
    ['-c:a', 'aac', '-b:a', '40k', '-ac', 1],
    ['-f', 'hls', '-hls_time', 4, '-hls_playlist_type', 'vod', '-hls_segment_type', 'fmp4'],
    ['-hls_fmp4_init_filename', 'talk.mp4', '-hls_segment_filename', 'talk-%d.m4s', 'talk.m3u8'],
  ]
    .flat()
    .map(String),
  { cwd: FOLDER, stdio: ['pipe', 'inherit', 'inherit'] },
)
for (let frame = 0; frame < SECONDS * FRAMES_PER_SECOND; frame++) {
  const picture = await sharp(Buffer.from(drawFrame(frame / FRAMES_PER_SECOND)))
    .png()
    .toBuffer()
  // `write` returns false once its buffer is full. Waiting for `drain` keeps pictures from piling
  // up in memory while the encoder is slower.
  if (!encoder.stdin.write(picture)) await once(encoder.stdin, 'drain')
}
// The end of the input tells ffmpeg to finish the last segment and the playlist.
encoder.stdin.end()
await once(encoder, 'close')

// The still picture shows the first turn, with its bubble at full size.
await sharp(Buffer.from(drawFrame(2.5)))
  .webp({ quality: 80 })
  .toFile(`${FOLDER}talk.webp`)
