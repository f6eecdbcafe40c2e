/*
 * Pins down what the mentor's Markdown becomes, as drawn HTML and as plain text. The first table
 * renders the nodes through Vue and compares the markup, so escaping is covered too; the second
 * compares strings. Both include a value that is no string and must come out empty.
 */
import { h, render } from 'vue'
import { expect, it } from 'vitest'
import { toNodes, toPlain } from './markdown'

it.each([
  ['a\nb', '<p>a<br>b</p>'],
  ['<img src=x onerror=alert(1)>', '<p>&lt;img src=x onerror=alert(1)&gt;</p>'],
  ['https://a.example [x](javascript:alert(1))', '<p>https://a.example [x](javascript:alert(1))</p>'],
  ['~~a~~ **b', '<p><s>a</s> **b</p>'],
  ['**重点：**正文**“引用”**', '<p><strong>重点：</strong>正文<strong>“引用”</strong></p>'],
  [
    '3. *a*\n   - `<b>`\n4. c',
    '<ol start="3"><li><em>a</em><ul><li><code>&lt;b&gt;</code></li></ul></li><li>c</li></ol>',
  ],
  [
    '[a](https://b.example "c") ![d](/storage/e.png) ![f](https://b.example/f.png?secret)',
    '<p><a href="https://b.example" title="c">a</a> <img src="/storage/e.png" alt="d"> <a href="https://b.example/f.png?secret">f</a></p>',
  ],
  ['![a](http://[b)', `<p><a href="http://%5Bb">a</a></p>`],
  ['```js\n<b>\n```\n***', '<pre><code>&lt;b&gt;\n</code></pre><hr>'],
  [
    '|a|\n|:-:|\n|b|',
    '<table><thead><tr><th style="text-align: center;">a</th></tr></thead><tbody><tr><td style="text-align: center;">b</td></tr></tbody></table>',
  ],
  [undefined, ''],
])('toNodes(%j)', (text, html) => {
  const page = document.createElement('div')
  // `toNodes` returns a list of children, which needs an element around it; reading that element's
  // innerHTML leaves the wrapper out of the comparison.
  render(h('main', toNodes(text)), page)
  expect(page.firstElementChild!.innerHTML).toBe(html)
})

// List items are two breaks apart, because the hidden paragraph inside an item and the item itself
// each add one.
it.each([
  ['# 标题\n正文 **重点** 和 [链接](https://a.example) \\*', '标题\n正文 重点 和 链接 *'],
  ['![图片](a.png)`code`\n```js\nlet a\n```', '图片code\nlet a'],
  ['第一行\n第二行  \n第三行\n\n第二段', '第一行\n第二行\n第三行\n第二段'],
  ['1. 一\n2. 二', '一\n\n二'],
  [{ text: 1 }, ''],
])('toPlain(%j)', (text, plain) => {
  expect(toPlain(text)).toBe(plain)
})
