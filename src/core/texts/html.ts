// Markup written by users and by the service. Whatever is drawn as markup passes `cleanHtml` first.
import createDOMPurify from 'dompurify'
import { withoutSession } from '@/core/navigation/addresses'

const purifier = createDOMPurify(window)

// Set once: reading it anew with each text takes longer than cleaning most of them.
purifier.setConfig({
  ALLOWED_TAGS: [
    ...['p', 'div', 'br', 'hr', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'blockquote', 'pre', 'center', 'address'],
    ...['article', 'section', 'header', 'footer', 'figure', 'figcaption', 'details', 'summary'],
    ...['ul', 'ol', 'li', 'dl', 'dt', 'dd', 'table', 'caption', 'colgroup', 'col'],
    ...['thead', 'tbody', 'tfoot', 'tr', 'th', 'td', 'a', 'img', 'video', 'audio', 'source'],
    ...['span', 'font', 'b', 'strong', 'i', 'em', 'u', 's', 'del', 'ins', 'strike', 'mark', 'small', 'sub'],
    ...['sup', 'code', 'kbd', 'samp', 'var', 'q', 'cite', 'abbr', 'bdi', 'bdo', 'wbr', 'ruby', 'rt', 'rp'],
  ],
  // Nothing that names, places or starts an element
  ALLOWED_ATTR: [
    ...['href', 'target', 'src', 'poster', 'alt', 'title', 'class', 'style', 'lang', 'dir'],
    ...['color', 'bgcolor', 'size', 'width', 'height', 'align', 'valign', 'colspan', 'rowspan', 'span'],
    ...['start', 'reversed', 'type'],
    // The ids of mentions and annexes
    ...['euid', 'themeid', 'attr-annexextid'],
  ],
  ALLOW_DATA_ATTR: false,
  ALLOW_ARIA_ATTR: false,
  ALLOWED_URI_REGEXP: /^(?:https?:|mailto:|tel:|blob:|[^a-z]|[a-z+.-]+(?:[^a-z+.\-:]|$))/i,
})

// The classes that the application looks for, and those of its icons. Any other would take on its styles.
const CLASSES =
  /^(?:(?:close_)?qvx_mention_theme|qvx_mention_user|annexCode|citation2?|item_detail_comment_ask|digest|icon\w+)$/

/** Formats that pass as they stand. */
const FORMATS =
  /^(?:(?:background-)?color|font-(?:weight|style)|text-(?:align|decoration-line)|list-style-type|border-(?:collapse|(?:top|right|bottom|left)-(?:style|color)))$/

/** Formats with a size, and the least and the most that a phone has room for. */
const SIZES: [name: RegExp, least: string, most: string][] = [
  [/^font-size$/, '0px', '0.8rem'],
  [/^line-height$/, '1em', '3em'],
  [/^letter-spacing$/, '0px', '0.5em'],
  [/^vertical-align$/, '-1em', '1em'],
  [/^(?:text-indent|(?:margin|padding)-(?:left|right))$/, '0px', '25%'],
  [/^(?:margin|padding)-(?:top|bottom)$/, '0px', '1.2rem'],
  [/^border-(?:top|right|bottom|left)-width$/, '0px', '0.2rem'],
  [/^border-(?:top|bottom)-(?:left|right)-radius$/, '0px', '50%'],
]
const HAS_WIDTH = /^(?:IMG|VIDEO|TABLE|COL|T[DH])$/
const HAS_HEIGHT = /^(?:IMG|T[DHR])$/
const MOST_HEIGHT = '16rem'
/** The same for what stands in attributes of their own: the height of a cell, the size of letters or of a line. */
const MOST_IN_ATTRIBUTE = { height: 600, size: 7 }

// Words, numbers with their units, colours, and sizes that were held before: nothing that is unfinished, loads, or
// reads the page's own styles
const PLAIN_VALUE =
  /^(?:(?:[a-z-]+|[+-]?[\d.]+(?:[a-z]+|%)?|#[\da-f]{3,8}|(?:rgba?|hsla?|clamp)\([\da-z.,%/\s-]+\))(?:\s+|$))+$/i
/** They would add up from one element to the next. */
const RELATIVE_SIZE = /^(?:larger|smaller)$/

const held = (value: string, least: string, most: string) =>
  /\d/.test(value) ? `clamp(${least}, ${value}, ${most})` : value

/** A format as a text may have it, or nothing: it can't place its element, nor lay it over the screen. */
function formatOf({ style, tagName }: HTMLElement, name: string): string | undefined {
  const value = style.getPropertyValue(name)
  if (!PLAIN_VALUE.test(value) || RELATIVE_SIZE.test(value)) return undefined
  // A factor, which larger words in the text multiply with their own size
  if (name === 'line-height' && Number(value)) return held(value, '1', '3')
  if (FORMATS.test(name) || (name === 'width' && HAS_WIDTH.test(tagName))) return value
  // A picture with both would lose its shape on a narrow screen.
  if (name === 'height' && HAS_HEIGHT.test(tagName) && !(tagName === 'IMG' && style.width))
    return held(value, '0px', MOST_HEIGHT)
  const [, least, most] = SIZES.find(([known]) => known.test(name)) ?? []
  return least && most && held(value, least, most)
}

function formatsOf(element: HTMLElement): string {
  return Array.from(element.style, (name) => [name, formatOf(element, name)])
    .flatMap(([name, value]) => (value ? `${name}: ${value}` : []))
    .join('; ')
}

function setOrRemove(element: Element, name: string, value: string): void {
  if (value) element.setAttribute(name, value)
  else element.removeAttribute(name)
}

purifier.addHook('afterSanitizeAttributes', (element) => {
  if (element.hasAttribute('class')) {
    const known = [...element.classList].filter((name) => CLASSES.test(name))
    setOrRemove(element, 'class', known.join(' '))
  }
  if (element.hasAttribute('style')) setOrRemove(element, 'style', formatsOf(element as HTMLElement))
  for (const [name, most] of Object.entries(MOST_IN_ATTRIBUTE))
    if (parseFloat(element.getAttribute(name) ?? '') > most) element.removeAttribute(name)

  // The fragment of our pages names a screen; a text has no places of its own.
  // Browsers read over tabs and new lines in an address.
  const href = element.getAttribute('href')?.replace(/[\t\n\r]/g, '')
  if (href) setOrRemove(element, 'href', /^#(?!\/)/.test(href) ? '' : withoutSession(href))
  // Any other name could mean the application's own window.
  if (element.hasAttribute('target')) {
    element.setAttribute('target', '_blank')
    element.setAttribute('rel', 'noopener noreferrer')
  }

  // Without its own buttons a player could only start by itself.
  if (element.matches('video, audio')) {
    element.setAttribute('controls', '')
    element.setAttribute('playsinline', '')
  }
})

// A comment, a tag with its name and attributes, or the sign alone
const TAG =
  /<!--[^]*?(?:-->|$)|<[!?][a-z[][^<>]*>|<\/?([a-z][a-z\d:]*)((?:[\s/](?:"[^"]*"|'[^']*'|[^"'<>])*)?)>|</gi

// Word's own tags come with what is pasted from there.
const isTagName = (name: string) =>
  /^(?:svg|math|(?:o|v|w|m|st1):\w+)$/i.test(name) ||
  !(document.createElement(name) instanceof HTMLUnknownElement)

/**
 * People type "<" too: "Lin <lin@example.com>", "if a<b and c>d". Where it begins no complete tag with a
 * name that browsers know, it is made to stand for itself; they would leave out what follows.
 */
function keepTyped(html: string): string {
  return html.replace(TAG, (found, name?: string, attributes = '') => {
    const isComment = !name && found !== '<'
    const isFormula = name?.length === 1 && !attributes.includes('=') && /[^\s/]/.test(attributes)
    return isComment || (name && !isFormula && isTagName(name)) ? found : found.replaceAll('<', '&lt;')
  })
}

// Tags without attributes that only format. A text with no others is clean as it stands.
const MORE_THAN_FORMAT =
  /<(?!\/?(?:p|br|b|strong|i|em|u|s|span|h[1-6]|ul|ol|li|blockquote|table|thead|tbody|tr|th|td)>)/i

/** Keeps formatting, pictures, web links and mention marks; drops whatever could run or steer the page. */
export function cleanHtml(html: string | null | undefined): string {
  if (!html) return ''
  if (!MORE_THAN_FORMAT.test(html)) return html
  return purifier.sanitize(keepTyped(html))
}

const HAS_LINES = /<(?:br|p|div|h[1-6]|ul|ol|table|blockquote|pre)\b[^<]*>/i

/** Texts that people typed into a plain field bring their lines without markup. */
export const keepLines = (html: string) => (HAS_LINES.test(html) ? html : html.replace(/\r?\n/g, '<br>'))

const parse = (html: string) => new DOMParser().parseFromString(keepTyped(html), 'text/html').body

/** The markup after `change` has worked on its elements. Nothing in it loads or runs meanwhile. */
export function changeMarkup(html: string, change: (body: HTMLElement) => void): string {
  const body = parse(html)
  change(body)
  return body.innerHTML
}

/** The text of a piece of markup, without its tags. */
export function plainText(html: string | null | undefined): string {
  return html ? (parse(html).textContent ?? '') : ''
}

// Signs that end a sentence stand outside, and so do those of Chinese texts, which have no spaces.
const WEB_ADDRESS =
  /(https?:\/\/(?![.,?!])(?:[.,?!]*[^\s<>"'.,?!\u2018-\u201d\u3000-\u303f\uff00-\uff1f]){2,})/

/** Makes links of the web addresses in a text, except where there are links already. */
export function linkify(html: string): string {
  if (!WEB_ADDRESS.test(html)) return html
  return changeMarkup(html, (body) => {
    const walker = document.createTreeWalker(body, NodeFilter.SHOW_TEXT)
    const texts: Text[] = []
    while (walker.nextNode()) texts.push(walker.currentNode as Text)
    for (const text of texts) {
      if (text.parentElement?.closest('a')) continue
      const pieces = text.data.split(WEB_ADDRESS).map((piece, i) => {
        if (i % 2 === 0) return piece
        const link = document.createElement('a')
        link.href = link.textContent = piece
        return link
      })
      if (pieces.length > 1) text.replaceWith(...pieces)
    }
  })
}
