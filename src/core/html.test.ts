/*
 * Feeds small samples of markup to `cleanHtml` and `keepLines` and compares the returned strings
 * exactly. The rows take both ways through `cleanHtml`: text with nothing but bare formatting tags
 * comes back untouched, anything else is parsed and written anew by the sanitizer. That is why a
 * lone `<` returns escaped and `euId` returns in lower case.
 */
import { expect, test } from 'vitest'
import { cleanHtml, keepLines } from './html'

test.each([
  ['formatting as it stands', '<p>One <b>two</b><br>three</p>', '<p>One <b>two</b><br>three</p>'],
  ['signs that are no tags', 'a < b & c', 'a &lt; b &amp; c'],
  ['scripts', '<p>One</p><script>run()</script>', '<p>One</p>'],
  ['handlers', '<p onclick="run()">One</p>', '<p>One</p>'],
  ['a tag that only begins like a harmless one', '<b/onclick=run()>One</b>', '<b>One</b>'],
  ['script links', '<a href="javascript:run()">One</a>', '<a>One</a>'],
  ['fields', '<p>One<input></p>', '<p>One</p>'],
  [
    'what would lie over the screen',
    '<p style="color: red; position: fixed">One</p>',
    '<p style="color: red;">One</p>',
  ],
  [
    'the marks of people and annexes',
    '<span class="qvx_mention_user" euId="eu-1">@Lin</span><i class="annexCode" attr-annexextid="a">x</i>',
    '<span class="qvx_mention_user" euid="eu-1">@Lin</span><i class="annexCode" attr-annexextid="a">x</i>',
  ],
])('cleans %s', (_, html, clean) => {
  expect(cleanHtml(html)).toBe(clean)
})

test.each([
  ['One\nTwo <b>2</b>', 'One<br>Two <b>2</b>'],
  ['<p>One</p>\n<p>Two</p>', '<p>One</p>\n<p>Two</p>'],
])('typed lines are kept, those between paragraphs are none', (text, html) => {
  // `<b>` sets no lines, so the first newline becomes a `<br>`; `<p>` does, so the second text
  // stays whole.
  expect(keepLines(text)).toBe(html)
})
