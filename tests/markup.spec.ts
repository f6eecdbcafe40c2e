// Texts that people and the service wrote, as the browser draws them.
import { expect, lin, test, wang } from './support/fixtures'

test('a text stays in its place, and its names open by keyboard', async ({ app, page, service }) => {
  // Each piece tries to leave its place by class, id, transform, position, size or a quote hidden
  // inside a style. The address in angle brackets is plain text and must survive, as the post is
  // found by it below.
  service.data.posts[0]!.shareContent = `
    <a class="van-overlay" href="https://a.example">Link</a> <b id="qvx2cNative">Shell</b>
    <p style="transform: scale(400); position: fixed; inset: 0; font-size: 9000px">Huge</p>
    <span style="text-decoration: underline 900px">Line</span> <lin@example.com>
    <a href="https://a.example" style='background-color: red; color: var(--x, "); position: fixed; inset: 0; padding: 900px'>Open</a>
    <span class="qvx_mention_user" euId="${wang.enterpriseUserId}">@Wang</span>`
  // Nine rows of 500 pixels would stand about 4500 high; the post must stay under 700 and offer to
  // unfold.
  service.data.posts[1]!.shareContent = `<table>${'<tr><td height="500">Tall</td></tr>'.repeat(9)}</table>`
  await app.open('/campus', { signedInAs: lin, viewport: { width: 320, height: 800 } })
  const post = page.getByRole('article').filter({ hasText: '<lin@example.com>' })
  const { width } = (await post.boundingBox())!
  for (const text of ['Link', 'Shell', 'Huge', 'Line', 'Open']) {
    const box = await post.getByText(text, { exact: true }).boundingBox()
    // The second argument names the text in the failure message, as all five share this check.
    expect(box!.width, text).toBeLessThan(width)
    expect(box!.height, text).toBeLessThan(60)
  }
  // Browsers expose an element's id as a property of `window`, so the id written in the post must
  // not reach the document.
  expect(await page.evaluate(() => 'qvx2cNative' in window)).toBe(false)

  const tall = page.getByRole('article').filter({ hasText: 'Tall' })
  expect((await tall.boundingBox())!.height).toBeLessThan(700)
  await expect(tall.getByRole('button', { name: '展开' })).toBeVisible()

  await post.getByRole('link', { name: '@Wang' }).press('Enter')
  await expect(page).toHaveURL(new RegExp(`/personalCenter\\?enterpriseUserId=${wang.enterpriseUserId}`))
})

test('a wide table scrolls in its own box, with whole words', async ({ app, page, service }) => {
  const { content } = service.data.lessons[0]!.frames[2][0]!.sections[0]!
  const cells = ['Unprofessional', 'Responsibility', 'Straightforward', '很多同事都觉得这样不专业']
  const text = content.find((item) => 'content' in item)!
  // Changes the sample lesson in place, before the page asks for it.
  Object.assign(text, {
    content: `<table><tr>${cells.map((cell) => `<td>${cell}</td>`).join('')}</tr></table>`,
  })
  await app.open('/lesson?code=lesson-feedback&versionId=1', {
    signedInAs: lin,
    viewport: { width: 320, height: 800 },
  })
  const table = page.getByRole('table').first()
  await expect(table).toBeVisible()
  expect(await table.evaluate((box) => box.scrollWidth > box.clientWidth)).toBe(true)
  // The table is wider than its box, yet the document stays as wide as the viewport, so the
  // scrolling is the table's own.
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(320)
  const heights = await table
    .getByRole('cell')
    .evaluateAll((all) => all.map((cell) => cell.getClientRects()[0]!.height))
  // Words broken into single letters would make a cell very tall, which this limit catches.
  expect(Math.max(...heights)).toBeLessThan(120)
})
