// Makes from src/styles/icons/map.ts a style sheet for each of its two parts, whose glyphs are a font, and a
// module with all icons as SVG symbols.
import { existsSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'
import { coreIcons, moreIcons } from '../src/styles/icons/map.ts'
import { GRID, makeIconFont } from './iconFont.ts'

const LUCIDE = fileURLToPath(new URL('../node_modules/lucide-static/icons/', import.meta.url))
/**
 * Sources of our own already begin with `own/`, so that folder is not part of this path.
 */
const OWN = fileURLToPath(new URL('../src/styles/icons/', import.meta.url))
interface Drawing {
  width: number
  stroke: number
  shapes: string
  isFilled: boolean
}

/**
 * Rough widths in units of the grid. They needn't be exact, because `textLength` squeezes or
 * stretches the text to their sum: `AI` counts 22, and its tag is 33 wide.
 */
function signWidth(sign: string): number {
  if (/[a-z]/.test(sign)) return 8
  return /[A-Z]/.test(sign) ? 11 : 15
}

/** A short text on a ground of its own colour, in the accent where the page's colours reach. */
function drawTag(text: string): Drawing {
  // Spreading the text counts a sign outside the basic plane once, not as two halves.
  const textWidth = [...text].reduce((sum, sign) => sum + signWidth(sign), 0)
  const width = textWidth + 11
  const shapes =
    `<g stroke="none" fill="currentColor" style="color:var(--brand)">` +
    `<rect y="2" width="${width}" height="20" rx="4" opacity=".12"/>` +
    `<text x="${width / 2}" y="17.5" text-anchor="middle" textLength="${textWidth}" ` +
    `lengthAdjust="spacingAndGlyphs" font-family="sans-serif" font-size="15">${text}</text></g>`
  return { width, stroke: 0, shapes, isFilled: false }
}

/**
 * A description is a source and, after one space, a style. For `tag` the second word is the text
 * itself, which therefore can't contain a space; `tag` alone is looked up as a file like other
 * sources.
 */
function draw(name: string, description: string): Drawing {
  const [source = '', style] = description.split(' ')
  if (source === 'tag' && style) return drawTag(style)
  const file = source.startsWith('own/') ? `${OWN}${source}.svg` : `${LUCIDE}${source}.svg`
  if (!existsSync(file)) throw new Error(`The icon ${name} has no drawing: there is no ${file}`)
  const markup = readFileSync(file, 'utf8')
  // The search for `>` starts at the `<svg` tag, so a comment before it does no harm. The tag's
  // own attributes are dropped, and `element` writes new ones.
  const inner = markup.slice(markup.indexOf('>', markup.indexOf('<svg')) + 1, markup.lastIndexOf('</svg>'))
  const shapes = inner
    .replace(/\s+/g, ' ')
    .replace(/ ?(\/?>) ?/g, '$1')
    .trim()
  // Any other second word draws the normal line. A filled icon keeps that line too, and `isFilled`
  // adds the area.
  return {
    width: GRID,
    stroke: style === 'bold' ? 2.25 : 1.75,
    shapes,
    isFilled: style === 'filled',
  }
}

/** The drawing as an SVG element of this kind, with attributes of its own. */
function element(tag: string, attributes: string, { width, stroke, shapes, isFilled }: Drawing): string {
  return (
    `<${tag} ${attributes} viewBox="0 0 ${width} ${GRID}" fill="${isFilled ? 'currentColor' : 'none'}" ` +
    `stroke="currentColor" stroke-width="${stroke}" stroke-linecap="round" stroke-linejoin="round">` +
    `${shapes}</${tag}>`
  )
}

interface Part {
  icons: Record<string, string>
  firstCode: number
}
/**
 * Both ranges lie in Unicode's private use area. They stay apart as long as `core` has no more
 * than 256 glyphs.
 */
const PARTS: Record<string, Part> = {
  core: { icons: coreIcons, firstCode: 0xe000 },
  more: { icons: moreIcons, firstCode: 0xe100 },
}

const drawAll = (icons: Record<string, string>) =>
  Object.entries(icons).map(([icon, description]) => [icon, draw(icon, description)] as const)

async function makeStyles(name: string, { icons, firstCode }: Part): Promise<string> {
  const drawings = drawAll(icons)
  // A tag is never taken for a glyph: it would need a text 13 wide, and no sum of 8, 11 and 15
  // gives that. This matters because `makeIconFont` throws at the group in a tag.
  const isGlyph = ({ width }: Drawing) => width === GRID
  // The font and the rules below both count along this one list, so its order ties a class to its
  // glyph. The second glyph of `core` has the code e001 in both.
  const glyphs = drawings.filter(([, drawing]) => isGlyph(drawing))
  const family = `icons-${name}`
  const font = await makeIconFont(
    family,
    glyphs.map(([, drawing]) => drawing),
    firstCode,
  )
  const address = `data:font/ttf;base64,${Buffer.from(font).toString('base64')}`
  // Tags get no glyph here, only their width in em: one 33 wide has 33 / 24 = 1.375em.
  return [
    `@font-face{font-family:${family};src:url(${address})}`,
    ...glyphs.map(([icon], i) => `.${icon}::before{content:"\\${(firstCode + i).toString(16)}"}`),
    ...drawings
      .filter(([, drawing]) => !isGlyph(drawing))
      .map(([icon, { width }]) => `.${icon}{--icon-width:${width / GRID}em}`),
  ].join('\n')
}

/**
 * If both parts have a name, the drawing of `moreIcons` wins, as it does for inlined icons.
 */
const makeSymbols = () =>
  drawAll({ ...coreIcons, ...moreIcons })
    .map(([icon, drawing]) => element('symbol', `id="${icon}"`, drawing))
    .join('')

const isKnown = (name: string) => name in coreIcons || name in moreIcons

/** The icon names that a source file spells out: after the class `iconfont`, or as a text of their own. */
const namesIn = (code: string) =>
  Array.from(
    code.matchAll(/iconfont (icon[\w-]+)|["'](icon(?!font|s\b)[a-z][\w-]*)["']/g),
    ([, glyph, text]) => String(glyph ?? text),
  )

/** `<svg class="iconeye" />` in a template becomes the drawing itself, which is there before any font. */
const INLINE = /<svg ([^>]*class="(icon[\w-]+)"[^>]*)\/>/g

/**
 * Running before the normal plugins lets `transform` see a template as it was written, while its
 * `svg` tags are still text.
 */
export function icons(): Plugin {
  return {
    name: 'icons',
    enforce: 'pre',
    transform(code, id) {
      if (!/\/src\/.*\.(vue|ts)$/.test(id) || id.includes('node_modules')) return
      // Stops the build at the first name without a drawing, which would otherwise show as an
      // empty spot.
      const unknown = namesIn(code).find((name) => !isKnown(name))
      if (unknown) this.error(`The icon ${unknown} has no drawing: add it to src/styles/icons/map.ts`)
      // `search` ignores the position that a global pattern remembers; `test` would carry it over
      // from one file to the next and could miss a match.
      if (code.search(INLINE) < 0) return
      return code.replace(INLINE, (_, attributes: string, name: string) =>
        element('svg', attributes, draw(name, { ...coreIcons, ...moreIcons }[name]!)),
      )
    },
    // Claiming these names keeps them from being looked up as files. Others get undefined and go
    // on to the next plugin.
    resolveId: (id) => (id.startsWith('virtual:icons/') ? id : undefined),
    async load(id) {
      if (id === 'virtual:icons/symbols') return `export default ${JSON.stringify(makeSymbols())}`
      // For other modules the name is empty, no part is found and the result is undefined, which
      // leaves loading to others.
      const [, name = ''] = /^virtual:icons\/(\w+)\.css$/.exec(id) ?? []
      return PARTS[name] && makeStyles(name, PARTS[name])
    },
  }
}
