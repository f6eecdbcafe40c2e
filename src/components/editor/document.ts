// What a text of the editor can hold, and how it comes in and goes out as markup.
import { Image } from '@tiptap/extension-image'
import { TextAlign } from '@tiptap/extension-text-align'
import { Placeholder } from '@tiptap/extensions'
import { StarterKit } from '@tiptap/starter-kit'
import { isNodeEmpty, Node, type Editor } from '@tiptap/vue-3'
import { cleanHtml } from '@/core/texts/html'

/** The mark of a person or a theme: goes as a whole, so that no half name leads to somebody. */
const Mention = Node.create({
  name: 'mention',
  group: 'inline',
  inline: true,
  atom: true,
  addAttributes: () => ({
    class: {},
    euid: {},
    themeid: {},
    text: { parseHTML: (element) => element.textContent, rendered: false },
  }),
  parseHTML: () => [{ tag: 'span.qvx_mention_user' }, { tag: 'span.qvx_mention_theme' }],
  renderHTML: ({ node, HTMLAttributes }) => ['span', HTMLAttributes, node.attrs.text],
  renderText: ({ node }) => node.attrs.text,
})

export const extensionsWith = (placeholder: string) => [
  StarterKit.configure({
    trailingNode: false,
    link: { openOnClick: false, autolink: false, linkOnPaste: false },
  }),
  Image.configure({ inline: true }),
  TextAlign.configure({ types: ['heading', 'paragraph'] }),
  Mention,
  Placeholder.configure({ placeholder }),
]

// An empty paragraph has no height where the text is read, so it goes out with a break in it.
const EMPTY_LINE = /(<(p|h[1-6])[^>]*>)(<\/\2>)/g
const BROKEN_LINE = /(<(p|h[1-6])[^>]*>)<br[^>]*>(<\/\2>)/g

export const toContent = (html: string) => cleanHtml(html).replace(BROKEN_LINE, '$1$3')

/** The text as markup; one that shows nothing is empty. */
export const toHtml = (editor: Editor) =>
  isNodeEmpty(editor.state.doc, { ignoreWhitespace: true })
    ? ''
    : editor.getHTML().replace(EMPTY_LINE, '$1<br>$3')
