/*
 * Feeds small pieces of markup through the cleaning, reading and linking functions and compares
 * the exact result. The cases come in two kinds: what must be dropped or limited, and what must
 * come through unchanged, such as mention marks and typed "<" signs. Results are compared as
 * serialised text, so the order of attributes and the form of empty ones count too.
 */
import { expect, test } from 'vitest'
import { changeMarkup, cleanHtml, keepLines, linkify, plainText } from './html'

/**
 * Serves as input and as expected output: these classes and id attributes have to survive the
 * cleaning together.
 */
const MARKS =
  '<span class="qvx_mention_user" euid="eu-1">@Lin</span><span class="qvx_mention_theme" themeid="t">#Q</span>' +
  '<i class="annexCode" attr-annexextid="a">x</i><i class="citation">y</i>'

// Each row holds a name, the input and the expected markup. The first row has only plain
// formatting tags, so `cleanHtml` returns it before the purifier runs; the script and handler rows
// go through it.
test.each([
  ['formatting as it stands', '<p>One <b>two</b><br>three</p>', '<p>One <b>two</b><br>three</p>'],
  ['scripts', '<p>One</p><script>run()</script>', '<p>One</p>'],
  ['handlers', '<p onclick="run()">One</p>', '<p>One</p>'],
  ['a tag that only begins like a harmless one', '<b/onclick=run()>One</b>', '<b>One</b>'],
  ['script links', '<a href="javascript:run()">One</a>', '<a>One</a>'],
  ['links to other pages of data', '<a href="data:image/svg+xml,x">One</a>', '<a>One</a>'],
  [
    'fields and drawings',
    '<p>One<input></p><svg><style>*{}</style></svg><label for="a">Two</label>',
    '<p>One</p>Two',
  ],
  ['marks that the application reads', MARKS, MARKS],
  ['names that it reads elsewhere', '<b id="qvx2cNative" name="a" class="van-overlay">One</b>', '<b>One</b>'],
  [
    'what steers the page',
    '<p contenteditable tabindex="1" data-v-1 role="alert" aria-hidden="true" accesskey="s">One</p>',
    '<p>One</p>',
  ],
  [
    'windows of the application',
    '<a href="https://a.example" target="_top">One</a>',
    '<a href="https://a.example" target="_blank" rel="noopener noreferrer">One</a>',
  ],
  [
    'pictures with other sources',
    '<img src="https://a.example/a.png" srcset="https://b.example/b.png" usemap="#m" width="100">',
    '<img src="https://a.example/a.png" width="100">',
  ],
  [
    'players that start by themselves',
    '<video src="https://a.example/a.mp4" autoplay loop></video>',
    '<video src="https://a.example/a.mp4" controls="" playsinline=""></video>',
  ],
])('cleans %s', (_, html, clean) => {
  expect(cleanHtml(html)).toBe(clean)
})

// Sizes are wrapped rather than replaced: 400px becomes `clamp(0px, 400px, 0.8rem)`, which leaves
// the limit to the browser. A line height without a unit is held between the factors 1 and 3.
// Shorthands are judged by their single parts, so `background` keeps its colour and loses its
// picture.
test.each([
  ['transform: scale(400); position: fixed; z-index: 9; inset: 0; opacity: 0; float: left; height: 9px', ''],
  ['display: flex; animation: a 1s; cursor: none; color: var(--brand)', ''],
  ['color: var(--x, "', ''],
  ["font-weight: bold; width: 900px; background-color: env(a, '", 'font-weight: bold'],
  ['background: red url(https://a.example)', 'background-color: red'],
  ['font-weight: bold; color: red; text-align: center', 'font-weight: bold; color: red; text-align: center'],
  ['font-size: 400px', 'font-size: clamp(0px, 400px, 0.8rem)'],
  ['vertical-align: 9000px', 'vertical-align: clamp(-1em, 9000px, 1em)'],
  ['text-indent: -9em', 'text-indent: clamp(0px, -9em, 25%)'],
  ['font-size: x-large; text-indent: 2em', 'font-size: x-large; text-indent: clamp(0px, 2em, 25%)'],
  ['margin-left: auto; margin-right: auto', 'margin-left: auto; margin-right: auto'],
  ['line-height: 0.1', 'line-height: clamp(1, 0.1, 3)'],
  [
    'letter-spacing: 9em; padding-top: 90px',
    'letter-spacing: clamp(0px, 9em, 0.5em); padding-top: clamp(0px, 90px, 1.2rem)',
  ],
  [
    'border-top-color: red; border-top-width: 90px',
    'border-top-color: red; border-top-width: clamp(0px, 90px, 0.2rem)',
  ],
])('of the styles "%s" keeps "%s"', (styles, kept) => {
  document.body.innerHTML = cleanHtml(`<p style="${styles}">One</p>`)
  // When no format survives, the whole attribute is removed, and the fallback turns that into ''.
  expect(document.querySelector('p')!.getAttribute('style') ?? '').toBe(kept)
})

test('tables keep their sizes, as far as a phone has room for them', () => {
  const table = (height: string) =>
    `<table width="600"><tbody><tr><td bgcolor="#eeeeee" style="width: 40%"${height}>1</td></tr></tbody></table>`
  expect(cleanHtml(table(' height="40"'))).toBe(table(' height="40"'))
  // A height above 600 or a line size above 7 is removed, not lowered to the limit.
  expect(cleanHtml(table(' height="9000"') + '<hr size="9000">')).toBe(table('') + '<hr>')
})

/**
 * Only addresses of the application lose their session parameters, in the query and in the
 * fragment's query alike; the foreign address keeps its `token`. In the third row a line break
 * splits the name, and it has to be taken out before the name can be recognised.
 */
const OWN = location.origin
test.each([
  [`${OWN}/?token=A&x=1&userInfo=B#/lesson?code=C&token=D`, `${OWN}/?x=1#/lesson?code=C`],
  ['/mqy?x-token=A', '/mqy'],
  ['/?to&#10;ken=A', '/'],
  ['https://docs.example.com/a?token=A', 'https://docs.example.com/a?token=A'],
])('the link %s hands no session over', (href, shown) => {
  expect(cleanHtml(`<a href="${href}">One</a>`)).toBe(`<a href="${shown.replace('&', '&amp;')}">One</a>`)
})

// In "a<b and c>d" the part `<b and c>` looks like a tag, but a one-letter name followed by words
// without "=" is taken as a formula, and its "<" is escaped.
test.each([
  '林一 <lin@example.com> 谢谢',
  '如果 a<b 那么 c',
  'if a<b and c>d, a <= c & 1<2',
  '<https://a.example/x> </3 <名字> <name>',
  'cut in <img src="https://a.example',
])('keeps the typed text %s', (text) => {
  expect(plainText(cleanHtml(text))).toBe(text)
  // The "<" inside the quoted title belongs to the paragraph's tag and must not upset the text
  // after it.
  expect(plainText(`<p title="a<b">${text}</p>`)).toBe(text)
  expect(plainText(changeMarkup(text, () => {}))).toBe(text)
})

test("drops Word's own tags and comments", () => {
  // `o:p` has to count as a tag here; otherwise it would be escaped and appear as text.
  expect(cleanHtml('<!--[if mso]><x>a</x><![endif]--><p class="MsoNormal">One<o:p></o:p></p>')).toBe(
    '<p>One</p>',
  )
})

// `<b>` makes no line of its own, so the first text still gets its `<br>`; a single `<p>` is
// enough to leave the second untouched.
test.each([
  ['One\nTwo <b>2</b>', 'One<br>Two <b>2</b>'],
  ['<p>One</p>\n<p>Two</p>', '<p>One</p>\n<p>Two</p>'],
])('typed lines are kept, those between paragraphs are none', (text, html) => {
  expect(keepLines(text)).toBe(html)
})

const link = (address: string) => `<a href="${address}">${address}</a>`
// A full stop inside an address stays, one at its end falls outside the link. Only text nodes are
// searched, so the picture's source is left alone, and text already within a link is skipped.
test.each([
  ['见https://a.example/x?a=1.', `见${link('https://a.example/x?a=1')}.`],
  ['<p>http://a.example/x，谢谢</p>', `<p>${link('http://a.example/x')}，谢谢</p>`],
  ['<img src="https://a.example/a.png">', '<img src="https://a.example/a.png">'],
  [
    `${link('https://a.example')} https://b.example`,
    `${link('https://a.example')} ${link('https://b.example')}`,
  ],
  ['ftp://a.example https://', 'ftp://a.example https://'],
])('makes links in %s', (html, linked) => {
  expect(linkify(html)).toBe(linked)
})
