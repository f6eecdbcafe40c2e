// Markdown as the mentor writes it. Import this only in screens that are loaded on demand: the parser is heavy.
import MarkdownIt, { type Token } from 'markdown-it'
import { h, type VNodeArrayChildren } from 'vue'
import { isStoredFile } from '@/core/navigation/addresses'

const markdown = new MarkdownIt({ html: false, breaks: true, linkify: false })

const CHINESE_SIGN = /\p{Script=Han}/u

/** Chinese has no spaces: "**重点：**正文" and "正文**“重点”**" are bold all the same. */
markdown.inline.State = class extends markdown.inline.State {
  override scanDelims(start: number, canSplitWord: boolean) {
    const marks = super.scanDelims(start, canSplitWord)
    const [before, after] = [this.src[start - 1] ?? ' ', this.src[start + marks.length] ?? ' ']
    marks.can_open ||= CHINESE_SIGN.test(before) && after.trim() !== ''
    marks.can_close ||= CHINESE_SIGN.test(after) && before.trim() !== ''
    return marks
  }
}

/** What is no text counts as empty. */
const parse = (text: unknown) => (typeof text === 'string' ? markdown.parse(text, {}) : [])

/**
 * A text as nodes for a render function: while it grows, only what has changed is drawn anew. Nothing in it
 * is taken for markup, and links with a script scheme stay text.
 */
export const toNodes = (text: unknown) => nodesOf(parse(text))

/** Fetching a picture tells its site what stands in the address: only those of the service show by themselves. */
function pictureOf(token: Token) {
  const src = String(token.attrGet('src') ?? '')
  const title = token.attrGet('title') ?? undefined
  const alt = token.content
  return isStoredFile(src) ? h('img', { src, alt, title }) : h('a', { href: src }, alt || src)
}

function nodesOf(tokens: Token[]): VNodeArrayChildren {
  const levels: VNodeArrayChildren[] = [[]]
  const openings: Token[] = []
  for (const token of tokens) {
    const { type, tag, nesting, content, hidden } = token
    // Paragraphs of a tight list have no element of their own.
    if (hidden) continue
    if (nesting === 1) {
      openings.push(token)
      levels.push([])
      continue
    }
    const nodes = nesting === -1 ? levels.pop()! : undefined
    const attributes = Object.fromEntries((nesting === -1 ? openings.pop()! : token).attrs ?? [])
    const siblings = levels[levels.length - 1]!
    if (nodes) siblings.push(h(tag, attributes, nodes))
    else if (type === 'inline') siblings.push(...nodesOf(token.children!))
    else if (type === 'text') siblings.push(content)
    else if (type === 'image') siblings.push(pictureOf(token))
    else if (type === 'fence' || type === 'code_block') siblings.push(h('pre', h('code', content)))
    else siblings.push(h(type === 'softbreak' ? 'br' : tag, attributes, content))
  }
  return levels[0]!
}

const TEXTS = new Set(['text', 'code_inline', 'code_block', 'fence'])
const BREAKS = new Set(['softbreak', 'hardbreak', 'paragraph_close', 'heading_close', 'list_item_close'])

const wordsOf = (tokens: Token[]): string =>
  tokens
    .map((token) => {
      if (token.children) return wordsOf(token.children)
      if (TEXTS.has(token.type)) return token.content
      return BREAKS.has(token.type) ? '\n' : ''
    })
    .join('')

/** What is left to say of a text without its marks and addresses. */
export const toPlain = (text: unknown) => wordsOf(parse(text)).trim()
