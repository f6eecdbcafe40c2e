/*
 * Works a feed and its composers on a bare page of their own: the feed is at /, and any other
 * address shows only its path, so a tap is judged by the address it leads to. The page comes with
 * the test of componentPage, while expect and the people come from the shared fixtures. Tests
 * write, send, refuse or hold posts at the sample service, then compare the feed, the box and the
 * recorded requests. A scripted answer has to be in place before the tap that sends, and a held
 * one must be released before its result can show.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { test } from './support/componentPage'
import { chen, expect, lin, zhou } from './support/fixtures'

const FUTURE = '/v2/operation/communityFuture'
const POST = `${FUTURE}/addDynamic`

/**
 * With a string the whole name must fit, so 发言 doesn't also find a longer label that contains it;
 * for a regular expression exact has no effect.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const card = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text })
/**
 * A HEIC file, read once when the tests are loaded; the request further down must name it
 * IMG_1.jpg.
 */
const photo = {
  name: 'IMG_1.HEIC',
  mimeType: 'image/heic',
  buffer: readFileSync(new URL('pages/photo.heic', import.meta.url)),
}
const broken = { name: 'broken.png', mimeType: 'image/png', buffer: Buffer.from('no picture') }
const clip = {
  name: 'talk.mp4',
  mimeType: 'video/mp4',
  buffer: readFileSync(new URL('../sample-service/media/talk.mp4', import.meta.url)),
}

test('twenty quick taps make one post, below the pinned one', async ({ app, page, service }) => {
  await app.open('/', { signedInAs: lin })
  await button(page, '快来分享你的想法').tap()
  await page.getByRole('textbox').fill('  今天学到了很多  ')
  const release = service.hold(POST)
  // All twenty clicks run in one go inside the page, before it can draw the button as disabled.
  // Taps from outside would wait for the button to be enabled, and so would not show whether
  // repeats are turned away.
  await button(page, '发言').evaluate((post: HTMLElement) => {
    for (let tap = 0; tap < 20; tap++) post.click()
  })
  // Whatever was typed now would be gone with the rest.
  await expect(page.getByRole('textbox')).toBeDisabled()
  release()
  await expect(page.getByRole('article').nth(1)).toContainText('今天学到了很多')
  await expect(page.getByRole('textbox')).toHaveValue('')
  expect(service.requestsTo(POST).map(({ body }) => body)).toEqual([
    { targetType: 1, oneMagId: 'munity-east', content: '今天学到了很多' },
  ])
})

test('a post that fails keeps its text and its pictures; a thin one can go out all the same', async ({
  app,
  page,
  service,
}) => {
  await app.open('/', { signedInAs: lin })
  await button(page, '快来分享你的想法').tap()
  await page.getByRole('textbox').fill('好')
  const picture = page.getByLabel('图片')
  await picture.setInputFiles(broken)
  await expect(page.getByText('上传失败')).toBeVisible()
  // Going back ends an upload that takes too long, and nothing else.
  const release = service.hold('/upload')
  await picture.setInputFiles(photo)
  // Waits until the upload is really under way; going back earlier would not interrupt anything.
  await expect.poll(() => service.requestsTo('/upload').length).toBe(1)
  await page.goBack()
  await expect(page.getByText('提交中')).toBeHidden()
  release()
  await picture.setInputFiles(photo)
  // One button to delete means one picture: neither the broken file nor the interrupted upload,
  // whose answer has been released by now, has left a picture behind.
  await expect(button(page, '删除')).toHaveCount(1)

  service.reply(POST, { code: 10023, message: '已经发过了' })
  await button(page, '发言').tap()
  await expect(page.getByText('已经发过了')).toBeVisible()
  // The refused post went out without a question; this tap brings one up, as the text is a single
  // character. 再想想 must leave it in the box, 继续发布 sends it with its picture.
  await button(page, '发言').tap()
  await button(page, '再想想').tap()
  await expect(page.getByRole('textbox')).toHaveValue('好')
  await button(page, '发言').tap()
  await button(page, '继续发布').tap()
  await expect(page.getByText('评论成功')).toBeVisible()
  await expect(button(page, '删除')).toHaveCount(0)

  const { body } = service.requestsTo(POST).at(-1)!
  expect(body.sharePictures).toEqual([
    { fileName: 'IMG_1.jpg', fileUrl: expect.stringMatching(/^http.*\.jpg$/) },
  ])
})

test('the sheet keeps a draft until the screen is left', async ({ app, page, service }) => {
  // A draft in the same store, but with another person and enterprise as its owner. The sheet must
  // open empty for whoever is signed in now.
  const foreign = { releaseDynamicFormData: { content: '别人的草稿' }, owner: 'user-chenye enterprise-east' }
  await app.open('/', { signedInAs: lin, stored: { releaseDynamic: JSON.stringify(foreign) } })
  const sheet = page.getByRole('dialog').filter({ has: page.getByRole('textbox') })
  // Waits for the sheet to go first: it has a button 发布 too, so with both on show the name would
  // fit two buttons and the tap would fail.
  const open = async () => {
    await expect(sheet).toBeHidden()
    await button(page, '发布').tap()
    await button(page, '发言').tap()
  }
  await open()
  await expect(sheet.getByRole('textbox')).toHaveValue('')
  await sheet.getByRole('textbox').fill('写到一半')
  await sheet.getByLabel('视频').setInputFiles(clip)
  await expect(sheet.getByLabel('图片')).toBeDisabled()
  await sheet.getByRole('button', { name: '取消' }).tap()
  await button(page, '保留').tap()
  await expect(sheet).toBeHidden()

  await open()
  await expect(sheet.getByRole('textbox')).toHaveValue('写到一半')
  service.reply(POST, { status: 502, body: 'Bad gateway' })
  app.expectError(/502/)
  await sheet.getByRole('button', { name: '发布' }).tap()
  await expect(page.getByText('无法连接，请稍后再试')).toBeVisible()
  const release = service.hold(POST)
  await sheet.getByRole('button', { name: '发布' }).tap()
  // What is being sent stays on show.
  await page.goBack()
  await expect(sheet.getByRole('textbox')).toHaveValue('写到一半')
  release()
  await expect(card(page, '写到一半')).toBeVisible()
  // The clip was chosen before the draft was kept and the sheet closed, so a video in this request
  // shows that the draft held more than its text.
  expect(service.requestsTo(POST).at(-1)!.body).toMatchObject({
    content: '写到一半',
    uploaderType: 2,
    video: expect.stringMatching(/\.mp4$/),
  })

  await open()
  await expect(sheet.getByRole('textbox')).toHaveValue('')
  await sheet.getByRole('textbox').fill('又一半')
  await sheet.getByRole('button', { name: '取消' }).tap()
  await button(page, '保留').tap()
  await card(page, '写到一半').getByText('写到一半').tap()
  await expect(page).toHaveURL(/commentDetail\?ugcId=\w+/)
  expect(await app.stored('releaseDynamic')).toBeNull()
})

test('nothing that people write can run, wherever a post shows it', async ({ app, page, service }) => {
  const evil = '<img src=x onerror="window.hacked = true"><a href="javascript:window.hacked = true">go</a>'
  const post = service.data.posts.find(({ type, rootUgcId }) => type === 17 && !rootUgcId)!
  // Walks a value and adds the markup to each string in it, however deep; numbers, booleans and
  // null come back as they are. { a: 'x', b: [1, 'y'], c: null } becomes { a: 'x' + evil, b: [1,
  // 'y' + evil], c: null }.
  const inEveryText = (value: unknown): unknown =>
    typeof value === 'string'
      ? value + evil
      : Array.isArray(value)
        ? value.map(inEveryText)
        : value && typeof value === 'object'
          ? Object.fromEntries(Object.entries(value).map(([key, part]) => [key, inEveryText(part)]))
          : value
  const { places, ugcId, userId, ahaUsers } = post
  // The sign would turn round what comes after it.
  const files = [{ fileName: 'na\u202Eme', fileUrl: 'javascript:window.hacked = true' }]
  const texts = inEveryText({ ...post, finalShareFiles: files, activityName: 'camp' }) as typeof post
  const people = { userId, ahaUsers, featuredBy: userId }
  const child = { ...texts, ...people, ugcId: 'child', rootUgcId: ugcId, parentUgcId: 'other' }
  // The order matters: the altered texts go in first, then the identifiers and places are put
  // back. With markup in them, the post could no longer be matched to its feed or its writer. The
  // object is changed in place because the service holds it.
  Object.assign(post, texts, { ...people, places, ugcId, isEssence: 1 })
  service.data.posts.push(child)
  const writer = service.data.people.find((person) => person.userId === userId)!
  for (const field of ['displayName', 'department', 'position'] as const) writer[field] += evil

  app.expectError(/Failed to load resource/)
  await app.open('/', { signedInAs: lin })
  const target = card(page, 'name<img')
  await target.scrollIntoViewIfNeeded()
  // The text of the added link must be there before the absence of links says anything; a card not
  // yet drawn has none either.
  await expect(target.getByText('go', { exact: true })).not.toHaveCount(0)
  await expect(target.locator('a[href]')).toHaveCount(0)
  await target.getByRole('button', { name: /^name/ }).tap()
  await target.getByRole('button', { name: '送出Aha' }).tap()
  await expect(page.getByRole('dialog').filter({ hasText: '送出 Aha' })).toBeVisible()
  expect(await page.evaluate(() => 'hacked' in window)).toBe(false)
})

test('the menu pins, features, follows and deletes', async ({ app, page, service }) => {
  await app.open('/', { signedInAs: lin })
  const post = card(page, '先谈成长，分数自然有解释')
  const choose = async (entry: string) => {
    await post.getByRole('button', { name: '更多' }).tap()
    await button(page, entry).tap()
  }
  await choose('置顶')
  await page.getByRole('spinbutton').fill('10')
  await button(page, '保存').tap()
  await expect(post.getByText('置顶')).toBeVisible()
  await choose('推荐')
  await expect(post.getByText('推荐')).toBeVisible()
  await choose('关注')
  await expect(page.getByText('操作成功')).toBeVisible()
  expect(service.requestsTo(`${FUTURE}/ugcTop`)[0]!.body).toEqual({
    ugcId: 'post-2',
    oneMagId: 'munity-east',
    targetType: 1,
    isTop: 1,
    days: 10,
  })
  expect(service.data.follows).toContainEqual(expect.objectContaining({ from: lin.userId, to: zhou.userId }))

  await choose('删除')
  await button(page, '确认').tap()
  await expect(post).toHaveCount(0)
})

test('authors edit their answer; a refused edit stays in the box', async ({ app, page, service }) => {
  await app.open('/', { signedInAs: lin })
  // Found by the question, which stays while its answer turns into a text box and changes.
  const post = page.getByRole('article').filter({ hasText: '你最近一次给出的反馈是什么' })
  await post.getByRole('button', { name: '更多' }).tap()
  await button(page, '编辑').tap()
  await post.getByRole('textbox').fill('改过的回答')
  service.reply(`${FUTURE}/ugcEdit`, { code: 10079, message: '话题已被删除' })
  await button(page, '保存提交').tap()
  await expect(page.getByText('话题已被删除')).toBeVisible()
  await expect(post.getByRole('textbox')).toHaveValue('改过的回答')
  // It is still there when the feed has come anew.
  for (const tab of ['推荐', '最新']) await page.getByRole('tab', { name: tab, exact: true }).tap()
  await expect(post.getByRole('textbox')).toHaveValue('改过的回答')
  await button(page, '保存提交').tap()
  await expect(post.getByText('改过的回答(已编辑)')).toBeVisible()
})

test('an Aha is asked for once and shows at once', async ({ app, page }) => {
  await app.open('/', { signedInAs: lin })
  const post = card(page, '做了经理之后')
  await post.getByRole('button', { name: '送出Aha' }).tap()
  await expect(page.getByText(/^本月你已送出 \d+ 个 Aha，还可以送 4 个$/)).toBeVisible()
  await button(page, '确认').tap()
  await expect(post.getByText('林一 送出了Aha')).toBeVisible()
})

test('taps lead to people, camps and themes; a failed page is asked for again', async ({
  app,
  page,
  service,
}) => {
  service.reply(`${FUTURE}/ugcList`, { code: 10002 })
  await app.open('/', { signedInAs: lin })
  await button(page, '重试').tap()
  await expect(page.getByRole('article').first()).toBeVisible()
  // Each round scrolls to the end and waits 200 ms at most for the closing line, so the next round
  // soon scrolls again when further posts have made the page longer.
  await expect(async () => {
    await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
    await expect(page.getByText('暂无更多')).toBeVisible({ timeout: 200 })
  }).toPass()

  // The card, what to tap in it, and the address it must lead to. After each the test goes back to
  // the feed, which the page keeps alive, so the posts loaded by scrolling are still there for the
  // next.
  for (const [text, name, address] of [
    ['上次推荐的书读完了', /@王瑾/, /personalCenter\?enterpriseUserId=eu-wangjin/],
    ['做了经理之后', /^新任经理特训营$/, /activity\?activityId=camp-managers/],
    [
      '先谈成长，分数自然有解释',
      /绩效面谈/,
      /campusCoursetopics\?themeId=debate-review&oneId=debate-review-1/,
    ],
  ] as const) {
    await card(page, text).getByText(name).first().tap()
    await expect(page).toHaveURL(address)
    await page.goBack()
  }
})

test('a browser copies the link of a post, a shell shares it itself', async ({ app, page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  const share = async () => {
    await card(page, '先谈成长').getByRole('button', { name: '更多' }).tap()
    await button(page, '分享').tap()
  }
  await app.open('/', { signedInAs: chen })
  await share()
  await button(page, '复制链接').tap()
  await expect(page.getByText('链接已复制至剪贴板')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(
    /\/commentDetail\?ugcId=post-2&enterpriseId=\w+&type=17&origin=share$/,
  )

  // The same feed inside a shell: sharing becomes a call to the shell, which the test can read
  // back, and the button that copies the link isn't offered.
  await app.open('/', { signedInAs: chen, shell: 'android' })
  await share()
  // Whatever shows the shared picture isn't this page.
  await expect
    .poll(() => app.shellCalls.find(({ method }) => method === 'share')?.data)
    .toMatchObject({ imgUrl: expect.stringMatching(/^http/) })
  await expect(button(page, '复制链接')).toBeHidden()
})
