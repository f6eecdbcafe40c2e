// Soft drawn pictures, so that the sample data needs no picture files.

const TONES = [
  ['#cfdae0', '#7f9ba9'],
  ['#ecd9cc', '#cfa287'],
  ['#dbe3d6', '#96ad8c'],
  ['#e6dce6', '#a994b3'],
  ['#e9e2cd', '#c3ad78'],
  ['#d3dfe3', '#5f7f86'],
  ['#efd5d3', '#bd7f7c'],
  ['#d6dcea', '#7c8cb4'],
] as const

/**
 * A small rolling hash. It starts at 7 and for each sign multiplies by 31 and adds the code point:
 * "a" gives 7 * 31 + 97 = 314, and "ab" gives 314 * 31 + 98 = 9832. The remainder at each step
 * keeps the number small however long the name is. `Array.from` splits by code point, so a sign
 * outside the basic plane counts once.
 */
const sumOf = (name: string) =>
  Array.from(name).reduce((total, sign) => (total * 31 + sign.codePointAt(0)!) % 9973, 7)

/** The same name always gets the same one. */
const pick = <T>(all: readonly T[], name: string): T => all[sumOf(name) % all.length]!
/**
 * "a", with the sum 314, gets pair 2 of the eight. Adding or removing a pair changes the
 * remainder, and so the colours of most names.
 */
const tonesOf = (name: string) => pick(TONES, name)

/**
 * Runs from the light tone at the top left to the dark one at the bottom right. The id is always
 * `g`, and the drawings fill with `url(#g)`, so two of them in one document need different ids;
 * `drawMedalCard` sees to that.
 */
const gradient = ([light, dark]: readonly [string, string]) =>
  `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>`

/** What covers show, in white on their colours. */
const SCENES = [
  // Hills under the sun
  '<circle cx="590" cy="130" r="62" opacity=".55"/><path d="M0 340Q190 170 400 320T800 250v200H0z" opacity=".35"/><path d="M0 400Q250 270 480 380t320-30v100H0z" opacity=".45"/>',
  // Two who talk
  '<path d="M190 90h250a30 30 0 0 1 30 30v110a30 30 0 0 1-30 30H280l-60 50v-50h-30a30 30 0 0 1-30-30V120a30 30 0 0 1 30-30z" opacity=".6"/><path d="M400 190h210a30 30 0 0 1 30 30v90a30 30 0 0 1-30 30h-20v45l-55-45H400a30 30 0 0 1-30-30v-90a30 30 0 0 1 30-30z" opacity=".4"/>',
  // Steps
  '<path d="M120 450V350h140v100zm140 0V280h140v170zm140 0V200h140v250zm140 0V120h140v330z" opacity=".35"/><circle cx="610" cy="78" r="28" opacity=".75"/><path d="m140 310 130-70 140-78 130-74" fill="none" stroke="#fff" stroke-width="6" stroke-dasharray="2 18" stroke-linecap="round" opacity=".8"/>',
  // A round table
  '<circle cx="400" cy="225" r="92" opacity=".5"/><g opacity=".7"><circle cx="400" cy="80" r="32"/><circle cx="538" cy="180" r="32"/><circle cx="486" cy="345" r="32"/><circle cx="314" cy="345" r="32"/><circle cx="262" cy="180" r="32"/></g>',
  // A way to the top
  '<path d="M150 450 420 110l270 340z" opacity=".4"/><path d="m420 110 70 88-42-8-30 26-30-28-38 10z" opacity=".7"/><path d="M420 110V50l56 20-56 20" opacity=".8"/><path d="M0 450q180-120 330-60t470-40v100z" opacity=".35"/>',
  // Books
  '<g opacity=".55"><rect x="230" y="130" width="54" height="220" rx="6"/><rect x="296" y="160" width="44" height="190" rx="6" opacity=".7"/><rect x="352" y="110" width="62" height="240" rx="6"/><rect x="426" y="150" width="48" height="200" rx="6" opacity=".7"/><rect x="500" y="136" width="52" height="216" rx="6" transform="rotate(-12 526 350)"/></g><path d="M160 350h480v12H160z" opacity=".7"/>',
  // What belongs together
  '<g fill="none" stroke="#fff" stroke-width="7" opacity=".5"><path d="m220 150 170 90 180-120M390 240l-70 120M390 240l190 90"/></g><g opacity=".75"><circle cx="220" cy="150" r="36"/><circle cx="390" cy="240" r="54"/><circle cx="570" cy="120" r="30"/><circle cx="320" cy="360" r="28"/><circle cx="580" cy="330" r="40"/></g>',
  // A window with a plant
  '<rect x="240" y="70" width="230" height="270" rx="12" opacity=".4"/><path d="M350 70h10v270h-10zM240 200h230v10H240z" opacity=".5"/><path d="M540 390h90l-14-70h-62zM585 320q-70-30-50-120 50 30 50 120zm0 0q-4-90 66-120 16 80-66 120z" opacity=".7"/><path d="M140 390h520v10H140z" opacity=".7"/>',
]

export function drawCover(name: string): string {
  // The added word gives the scene a sum of its own. There are eight scenes and eight pairs of
  // tones, so with the bare name for both, each scene would always come in the same colours.
  const scene = pick(SCENES, `${name} scene`)
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 450" width="800" height="450">${gradient(tonesOf(name))}<rect width="800" height="450" fill="url(#g)"/><g fill="#fff">${scene}</g></svg>`
}

/**
 * The texts start at x 60 and the white panel ends at 770, so this leaves 40 free on the right.
 * Widths are estimates, and the rest takes up their error.
 */
const CARD_TEXT_WIDTH = 670

/** Breaks a text between words, and between any two Chinese characters. */
function breakLines(text: string, size: number): string[] {
  const rows: string[] = []
  let room = 0
  // The pieces are one Chinese character, a run of up to 20 other signs, or a stretch of blanks.
  // The limit of 20 splits overlong words so that they fit a row: at size 52 such a piece is 20 *
  // 0.6 * 52 = 624 wide. An empty text has no match and gives no rows.
  for (const word of text.match(/[\u2e80-\uffef]|[^\s\u2e80-\uffef]{1,20}|\s+/g) ?? []) {
    // A Chinese character is taken to be as wide as the font size, any other sign 0.6 of it. At
    // size 52 a row thus holds 12 Chinese characters, at 38 it holds 17.
    const width = size * (word > '\u2e80' ? 1 : 0.6 * word.length)
    // `room` starts at 0, so the first piece always opens a row. That is why `rows.pop()` below
    // never gives undefined.
    if (width > room) {
      rows.push('')
      room = CARD_TEXT_WIDTH
    }
    rows.push(rows.pop() + word)
    room -= width
  }
  return rows
}

/** A tall card with these texts, divided by "|"; with a picture, they begin at `y`. */
export function drawCard(name: string, picture = '', y = 20): string {
  // Changes `y`, the parameter of `drawCard`, as it goes, so the texts have to be drawn once each
  // and from top to bottom.
  const line = (text: string, i: number) => {
    const size = i ? 38 : 52
    y += 130
    // `<` and `&` are dropped because the text goes straight into the markup, where they would
    // begin a tag or an entity. For the first row `j &&` adds 0; later ones add 1.4 times the
    // size. A title in two rows stands at 150 and 222.8, and the next text begins at 352.8.
    // Trimming removes blanks left at a break.
    const rows = breakLines(text.replace(/[<&]/g, ''), size).map(
      (row, j) => `<tspan x="60" y="${(y += j && size * 1.4)}">${row.trim()}</tspan>`,
    )
    return `<text font-size="${size}" fill="#263238">${rows.join('')}</text>`
  }
  // The ending goes, so that a card can be named like a picture file; the colours still come from
  // the full name.
  const lines = name.replace(/\.jpg$/, '').split('|')
  // Nothing stops the texts at the panel's lower edge, 870. From the usual start six texts of one
  // row fit, the last at 800. `picture` is inserted as it is and has to be finished markup.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 900" width="800" height="900" font-family="sans-serif">${gradient(tonesOf(name))}<rect width="800" height="900" fill="url(#g)"/><rect x="30" y="30" width="740" height="840" rx="24" fill="#fff" opacity=".7"/>${picture}${lines.map(line).join('')}</svg>`
}

const SKINS = ['#f3d3bd', '#e8bfa0', '#f0cbb0']
const HAIR = ['#2f2a2a', '#4a3a33', '#3a3f4a']
const CLOTHES = ['#a41034', '#37535e', '#6d7f5f', '#8a6f9a', '#b98a4a', '#445a86']
/** Behind the head, and over the forehead */
const HAIRCUTS = [
  ['', 'M62 84q-4-46 38-46t38 46q-8-22-30-26-26 10-46 26z'],
  ['M56 92q-6-60 44-60t44 60v52H56z', 'M64 86q2-40 36-42 34 2 36 42-14-24-40-28-14 18-32 28z'],
  ['', 'M62 88q-8-52 40-52 40 2 36 52-4-20-14-28-30 6-50-2-8 10-12 30z'],
  [
    'M58 90q-4-56 42-56t42 56v22q-6 12-14 12H72q-10 0-14-12z',
    'M64 84q4-38 36-40 32 2 36 40-36-2-46-22-6 16-26 22z',
  ],
] as const

export function drawAvatar(name: string): string {
  const [behind, front] = pick(HAIRCUTS, name)
  // Skins and hair colours are three each and clothes six, so the bare name would tie the three
  // choices together. The added words separate them.
  const [skin, hair, clothes] = [
    pick(SKINS, name),
    pick(HAIR, `${name} hair`),
    pick(CLOTHES, `${name} clothes`),
  ]
  // SVG paints in the order of the markup: the hair behind first, then clothes, neck and head, and
  // the front hair over the forehead. Moving a path changes what covers what.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="200" height="200">${gradient(tonesOf(name))}<rect width="200" height="200" fill="url(#g)"/><path d="${behind}" fill="${hair}"/><path d="M30 200c2-40 28-56 70-56s68 16 70 56z" fill="${clothes}"/><path d="M84 118h32v28q-16 18-32 0z" fill="${skin}"/><ellipse cx="100" cy="88" rx="34" ry="40" fill="${skin}"/><path d="${front}" fill="${hair}"/><g fill="#3a2f2f"><circle cx="87" cy="92" r="3.4"/><circle cx="113" cy="92" r="3.4"/></g><path d="M89 109q11 9 22 0" fill="none" stroke="#a9544a" stroke-width="3" stroke-linecap="round"/></svg>`
}

/** A medal on its ribbon. */
export function drawBadge(name: string): string {
  // The ribbon comes first so that the medal covers its upper end. The matrix shrinks the jagged
  // rim to 82 percent and brings its middle to about (100, 90), the centre of the pale circle.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 220" width="400" height="440">${gradient(tonesOf(name))}<path d="M62 120 44 212l56-26 56 26-18-92z" fill="#a41034" opacity=".85"/><path d="m100 6 24 16 29 1 9 28 23 18-9 28 9 28-23 18-9 28-29 1-24 16-24-16-29-1-9-28-23-18 9-28-9-28 23-18 9-28 29-1z" transform="matrix(.82 0 0 .82 18 10)" fill="url(#g)"/><circle cx="100" cy="90" r="48" fill="#fff" opacity=".35"/><path d="m100 58 10 21 23 3-17 16 4 23-20-11-20 11 4-23-17-16 23-3z" fill="#fff"/></svg>`
}

/** A card with a badge, named before the first "|". */
export function drawMedalCard(name: string): string {
  // The badge takes its colours from its own name, the card from the remaining texts, so one badge
  // looks the same on different cards.
  const [badge = '', ...lines] = name.split('|')
  // Nested in the card, the badge needs a position: 400 wide at x 200, it is centred on 800. Its
  // gradient is renamed because ids hold for the whole document; otherwise `#g` would find the
  // card's gradient first. No hex colour begins with g, so replacing `#g` touches nothing else.
  const picture = drawBadge(badge)
    .replace('<svg', '<svg x="200" y="50"')
    .replaceAll('"g"', '"badge"')
    .replaceAll('#g', '#badge')
  // The badge ends at 50 + 440 = 490, and the first text stands at 430 + 130 = 560. Three texts of
  // one row fit below it.
  return drawCard(lines.join('|'), picture, 430)
}

const SIGNS = [
  '<circle cx="40" cy="48" r="17"/><circle cx="58" cy="48" r="17" opacity=".6"/>',
  '<path d="M48 26 72 66H24z"/><circle cx="48" cy="54" r="7" opacity=".5"/>',
  '<rect x="26" y="50" width="12" height="18" rx="3"/><rect x="42" y="38" width="12" height="30" rx="3"/><rect x="58" y="28" width="12" height="40" rx="3"/>',
  '<path d="M26 34h44a4 4 0 0 1 4 4v20a4 4 0 0 1-4 4H46L34 72V62h-8a4 4 0 0 1-4-4V38a4 4 0 0 1 4-4z"/>',
]

/** The icon of a topic. */
export function drawIcon(name: string): string {
  // Sign and tones come from the same sum, so the sign follows from the tones: "a", with 314, gets
  // number 2 of both lists. That makes eight different icons.
  const sign = pick(SIGNS, name)
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" width="96" height="96">${gradient(tonesOf(name))}<rect width="96" height="96" rx="24" fill="url(#g)"/><g fill="#fff">${sign}</g></svg>`
}

/** Two wings; a badge stands between them. */
export function drawWings(): string {
  // Five feathers from top to bottom, each starting 26 lower and reaching less far out: the first
  // runs from x 118 to 22, the last from 102 to 58.
  const feathers = [0, 1, 2, 3, 4]
    .map(
      (i) =>
        `<path d="M${118 - 4 * i} ${70 + 26 * i}q-70 ${-26 + 8 * i} ${-96 + 13 * i} ${-44 + 6 * i}q20 50 ${92 - 13 * i} 62z"/>`,
    )
    .join('')
  // The second wing is the first one mirrored, x becoming 400 - x. The wings begin at 118 and 282,
  // which leaves the middle free for the badge.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 240" width="800" height="480"><g fill="#e9ecee"><g>${feathers}</g><g transform="matrix(-1 0 0 1 400 0)">${feathers}</g></g></svg>`
}
