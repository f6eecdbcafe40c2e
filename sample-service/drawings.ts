// Soft drawn pictures, so that the sample data needs no picture files.

const TONES = [
  ['#cfdae0', '#7f9ba9'],
  ['#ecd9cc', '#cfa287'],
  ['#dbe3d6', '#96ad8c'],
  ['#e6dce6', '#a994b3'],
  ['#e9e2cd', '#c3ad78'],
  ['#d3dfe3', '#5f7f86'],
] as const

/** The same name always gets the same colours. */
function tonesOf(name: string) {
  const sum = Array.from(name).reduce((total, sign) => (total * 31 + sign.codePointAt(0)!) % 9973, 7)
  return TONES[sum % TONES.length]!
}

const gradient = ([light, dark]: readonly [string, string]) =>
  `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>`

export function drawCover(name: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 450" width="800" height="450">${gradient(tonesOf(name))}<rect width="800" height="450" fill="url(#g)"/><circle cx="640" cy="110" r="190" fill="#fff" opacity=".12"/><circle cx="130" cy="430" r="240" fill="#fff" opacity=".1"/></svg>`
}

/** A tall card with these lines, divided by "|". */
export function drawCard(name: string): string {
  const lines = name.replace(/\.jpg$/, '').split('|')
  const line = (text: string, i: number) =>
    `<text x="60" y="${150 + 130 * i}" font-size="${i ? 38 : 52}" fill="#263238">${text.replace(/[<&]/g, '')}</text>`
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 900" width="800" height="900" font-family="sans-serif">${gradient(tonesOf(name))}<rect width="800" height="900" fill="url(#g)"/><rect x="30" y="30" width="740" height="840" rx="24" fill="#fff" opacity=".7"/>${lines.map(line).join('')}</svg>`
}

export function drawAvatar(name: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="200" height="200">${gradient(tonesOf(name))}<rect width="200" height="200" fill="url(#g)"/><g fill="#fff" opacity=".55"><circle cx="100" cy="80" r="34"/><path d="M36 200c0-46 28-72 64-72s64 26 64 72z"/></g></svg>`
}

/** A medal on its ribbon. */
export function drawBadge(name: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 220" width="400" height="440">${gradient(tonesOf(name))}<path d="M62 120 44 212l56-26 56 26-18-92z" fill="#a41034" opacity=".85"/><path d="m100 6 24 16 29 1 9 28 23 18-9 28 9 28-23 18-9 28-29 1-24 16-24-16-29-1-9-28-23-18 9-28-9-28 23-18 9-28 29-1z" transform="matrix(.82 0 0 .82 18 10)" fill="url(#g)"/><circle cx="100" cy="90" r="48" fill="#fff" opacity=".35"/><path d="m100 58 10 21 23 3-17 16 4 23-20-11-20 11 4-23-17-16 23-3z" fill="#fff"/></svg>`
}

const SIGNS = [
  '<circle cx="40" cy="48" r="17"/><circle cx="58" cy="48" r="17" opacity=".6"/>',
  '<path d="M48 26 72 66H24z"/><circle cx="48" cy="54" r="7" opacity=".5"/>',
  '<rect x="26" y="50" width="12" height="18" rx="3"/><rect x="42" y="38" width="12" height="30" rx="3"/><rect x="58" y="28" width="12" height="40" rx="3"/>',
  '<path d="M26 34h44a4 4 0 0 1 4 4v20a4 4 0 0 1-4 4H46L34 72V62h-8a4 4 0 0 1-4-4V38a4 4 0 0 1 4-4z"/>',
]

/** The icon of a topic. */
export function drawIcon(name: string): string {
  const sign = SIGNS[name.length % SIGNS.length]
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" width="96" height="96">${gradient(tonesOf(name))}<rect width="96" height="96" rx="24" fill="url(#g)"/><g fill="#fff">${sign}</g></svg>`
}

/** Two wings; a badge stands between them. */
export function drawWings(): string {
  const feathers = [0, 1, 2, 3, 4]
    .map(
      (i) =>
        `<path d="M${118 - 4 * i} ${70 + 26 * i}q-70 ${-26 + 8 * i} ${-96 + 13 * i} ${-44 + 6 * i}q20 50 ${92 - 13 * i} 62z"/>`,
    )
    .join('')
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 240" width="800" height="480"><g fill="#e9ecee"><g>${feathers}</g><g transform="matrix(-1 0 0 1 400 0)">${feathers}</g></g></svg>`
}
