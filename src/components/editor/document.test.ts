/*
 * Sends markup through a real editor and back: `toContent` cleans it on the way in, `toHtml`
 * writes it out again.
 */
import { Editor } from '@tiptap/vue-3'
import { expect, test } from 'vitest'
import { extensionsWith, toContent, toHtml } from './document'

const passThrough = (html: string) =>
  toHtml(new Editor({ extensions: extensionsWith(''), content: toContent(html) }))

// The blank paragraph loses its break on the way in and gets it back on the way out, so even that
// text returns unchanged.
test.each([
  '<p>Hi <span class="qvx_mention_user" euid="eu-7">@林一 </span>and <span class="qvx_mention_theme" themeid="t-1">#会议 </span></p>',
  '<h1>Title</h1><p><strong>bold</strong> <em>slanted</em> <u>underlined</u></p><p><br></p><p>After a gap</p>',
  '<ul><li><p>one</p></li></ul><ol><li><p>two</p></li></ol>',
  '<p style="text-align: center;"><img src="https://files.example.com/a.png" alt="A"></p>',
])('keeps %s', (html) => {
  expect(passThrough(html)).toBe(html)
})

// Paragraphs with only whitespace or a break count as empty.
test.each([
  ['<p onclick="alert(1)">a<script>alert(1)</script></p>', '<p>a</p>'],
  ['<p><a href="javascript:alert(1)">a</a></p>', '<p>a</p>'],
  ['plain', '<p>plain</p>'],
  ['<p> </p><p><br></p>', ''],
  ['', ''],
])('makes of %s', (html, result) => {
  expect(passThrough(html)).toBe(result)
})
