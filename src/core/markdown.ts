// Markdown as the mentor writes it. Import this only in screens that are loaded on demand: the parser is heavy.
import MarkdownIt, { type Token } from 'markdown-it'

const markdown = new MarkdownIt({ html: false, breaks: true, linkify: false })

/** The markup of a text, to be drawn by <RichText>. What is no text counts as empty. */
export function toHtml(text: unknown): string {
  return typeof text === 'string' ? markdown.render(text) : ''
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
export function toPlain(text: unknown): string {
  return typeof text === 'string' ? wordsOf(markdown.parse(text, {})).trim() : ''
}
