/*
 * Tests the rich text field of the `/editor` screen, from typing and pasting through attachments
 * to the request that posts them. The first two tests follow one rule from both sides: the field
 * empties once the post is out, and keeps its text through every refusal before that. The last
 * test turns to a field bound to a value, where text loaded by the screen and text typed by the
 * user meet in one undo history.
 */
import { readFileSync } from 'node:fs'
import type { Locator } from '@playwright/test'
import { test } from './support/componentPage'
import { expect, lin } from './support/fixtures'

const API = '/v2/operation/communityFuture/themeCommentSave'

const file = (path: string, name: string, mimeType: string) => ({
  name,
  mimeType,
  buffer: readFileSync(new URL(`../${path}`, import.meta.url)),
})

/** Pastes as from another page: words with their looks. */
const paste = (field: Locator, text: string) =>
  field.evaluate((element, text) => {
    const clipboardData = new DataTransfer()
    clipboardData.setData('text/plain', text)
    clipboardData.setData('text/html', `<h2 style="color: red">${text}</h2>`)
    // A script's paste event inserts nothing by itself, so whatever appears in the field was put
    // there by the editor. It must be cancelable for the editor to be able to claim it.
    const event = new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true })
    element.dispatchEvent(event)
  }, text)

test('a learner writes, attaches and posts', async ({ app, page, service }) => {
  await app.open('/editor', { signedInAs: lin })
  const field = page.getByRole('textbox', { name: '分享你的想法' }).first()
  const post = page.getByRole('button', { name: '发布' })
  await field.tap()
  await expect(post).toBeDisabled()
  await page.getByRole('button', { name: '标题' }).first().tap()
  await page.keyboard.type('Facts')
  await page.keyboard.press('Enter')
  await paste(field, '*first*')

  const pictures = page.getByLabel('图片')
  // Six pictures are the limit. Each is awaited before the next, since the input takes one file at
  // a time here.
  for (let count = 1; count <= 6; count++) {
    await pictures.setInputFiles(file('public/static/images/user_default.png', 'me.png', 'image/png'))
    await expect(page.getByRole('button', { name: '删除' })).toHaveCount(count)
  }
  await expect(pictures).toBeDisabled()
  await page.getByRole('button', { name: '删除' }).first().tap()
  await expect(pictures).toBeEnabled()
  await page
    .getByLabel('视频', { exact: true })
    .setInputFiles(file('sample-service/media/talk.mp4', 'talk.mp4', 'video/mp4'))
  // Five pictures are left after the deletion, and the video makes six.
  await expect(page.getByRole('button', { name: '删除' })).toHaveCount(6)

  const release = service.hold(API)
  await post.tap()
  // The field empties when the post is out, so it takes nothing more until then.
  const text = page.locator('.tiptap').first()
  // `force` skips Playwright's checks, which would otherwise wait for a field that is locked while
  // sending.
  await text.tap({ force: true })
  await page.keyboard.type('more')
  await expect(text).toHaveText('Facts*first*')
  release()
  await expect(page.getByText('posted', { exact: true })).toBeVisible()
  const { body } = service.requestsTo(API)[0]!
  // The pasted heading and colour are gone, and the asterisks stay as plain characters.
  expect(body).toMatchObject({
    themeId: 'theme-praise',
    sourceType: '1401',
    comment: '<h1>Facts</h1><p>*first*</p>',
    ossVideo: expect.stringMatching(/\.mp4$/),
    ossVideoUrl: expect.stringMatching(/^http/),
  })
  expect(body.sharePictures).toHaveLength(5)
  await expect(field).toHaveText('')
  await expect(post).toBeDisabled()
  await expect(page.getByRole('button', { name: '删除' })).toHaveCount(0)
})

test('too long, too thin, refused: the text stays until it is out', async ({ app, page, service }) => {
  await app.open('/editor', { signedInAs: lin })
  const field = page.getByRole('textbox', { name: '分享你的想法' }).first()
  const post = page.getByRole('button', { name: '发布' })
  // With its markup one more than fits
  await paste(field, 'x'.repeat(4994))
  await post.tap()
  await expect(page.getByText('最多发布5000字')).toBeVisible()
  await field.press('Backspace')

  service.reply(API, { code: 10002, message: '暂时不能发言' })
  await post.tap()
  await expect(page.getByText('暂时不能发言')).toBeVisible()

  // This refusal can be overruled: its `paramKey` goes back with the second request, which stands
  // in for posting the text again.
  service.reply(API, { code: 10061, message: '内容太少', data: { paramKey: 'key-1' } })
  service.reply('/v2/operation/communityFuture/themeAddWater', { data: null })
  await post.tap()
  await expect(page.getByText('内容太少')).toBeVisible()
  await expect(field).toHaveText('x'.repeat(4993))
  await page.getByRole('button', { name: '继续发布' }).tap()
  await expect(page.getByText('posted anyway')).toBeVisible()
  await expect(field).toHaveText('')
  expect(service.requestsTo('/v2/operation/communityFuture/themeAddWater')[0]?.query).toEqual({
    paramKey: 'key-1',
    sourceType: '1401',
  })
})

test('a bound field shows what its screen holds, and only what was typed can be undone', async ({
  app,
  page,
}) => {
  await app.open('/editor', { signedInAs: lin })
  const field = page.locator('#answer')
  const shown = page.locator('.rich-text')
  await expect(field).toBeEditable()
  await page.getByRole('button', { name: 'Load', exact: true }).tap()
  await expect(field).toContainText('谢谢 @陈也 的提醒。')
  await page.getByRole('button', { name: 'Load late' }).tap()
  await expect(field).toHaveText('Late')
  await field.press('End')
  await page.keyboard.type('r')
  await expect(shown).toHaveText('Later')
  // More undos than there were letters typed: the first takes back the "r", and the others must
  // not reach the texts that the screen has loaded.
  for (let times = 0; times < 3; times++) await field.press('ControlOrMeta+z')
  await expect(shown).toHaveText('Late')
  await expect(field).toHaveText('Late')
})
