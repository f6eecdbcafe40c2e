/*
 * Runs Markdown samples through both converters and compares whole strings, so escaping, line
 * breaks and trimming are all pinned.
 */
import { expect, it } from 'vitest'
import { toHtml, toPlain } from './markdown'

it.each([
  ['a\nb', '<p>a<br>\nb</p>\n'],
  ['<img src=x onerror=alert(1)>', '<p>&lt;img src=x onerror=alert(1)&gt;</p>\n'],
  ['https://a.example [x](javascript:alert(1))', '<p>https://a.example [x](javascript:alert(1))</p>\n'],
  ['~~a~~ **b', '<p><s>a</s> **b</p>\n'],
  [undefined, ''],
])('toHtml(%j)', (text, html) => {
  expect(toHtml(text)).toBe(html)
})

// A list item ends with paragraph_close and list_item_close, a newline each: hence the blank line
// between 一 and 二.
it.each([
  ['# 标题\n正文 **重点** 和 [链接](https://a.example) \\*', '标题\n正文 重点 和 链接 *'],
  ['![图片](a.png)`code`\n```js\nlet a\n```', '图片code\nlet a'],
  ['第一行\n第二行  \n第三行\n\n第二段', '第一行\n第二行\n第三行\n第二段'],
  ['1. 一\n2. 二', '一\n\n二'],
  [{ text: 1 }, ''],
])('toPlain(%j)', (text, plain) => {
  expect(toPlain(text)).toBe(plain)
})
