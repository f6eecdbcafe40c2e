/*
 * Drives a lesson's content blocks, its saving and sharing, a guide and a theme's lessons through
 * the browser with Playwright. Tests open a route through `app` signed in as lin, act on `page` by
 * accessible names, and then check the screen, the address, or what the sample `service` and the
 * native shell were asked to do. Permissions, canned replies and changes to the sample data come
 * before the step that depends on them. Results that arrive on their own time are polled, while
 * plain reads follow a step that has already settled them.
 */
import type { Page } from '@playwright/test'
import { expect, lin, test } from './support/fixtures'

/**
 * The family picks the block list within one lesson: 'reading' gives lFId=items-reading, and code
 * and version stay the same.
 */
const itemsOf = (family: string) => `/lesson?code=lesson-blocks&versionId=1&lFId=items-${family}`
const LESSON = '/lesson?code=lesson-feedback&versionId=1&abilityPathId=path-1'

/**
 * With a string the whole name must match, so '下载' does not find '下载 检查表.jpg'. Playwright ignores
 * `exact` for a regular expression, which may match any part of the name.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
/**
 * Reading needs the clipboard permission, so a test that calls this grants it to the context
 * first.
 */
const clipboard = (page: Page) => page.evaluate(() => navigator.clipboard.readText())

test('reading blocks open what they hide', async ({ app, page }) => {
  await app.open(itemsOf('reading'), { signedInAs: lin })
  const idea = page.getByRole('article').filter({ hasText: '核心观点' })
  const toggle = idea.getByRole('button')
  await expect(toggle).toHaveAttribute('aria-expanded', 'false')
  // The folded height has to be taken before the tap, as it is the measure for the comparison
  // below. An element that isn't drawn has no box, and the test would then stop here.
  const folded = (await idea.boundingBox())!.height
  await toggle.tap()
  expect((await idea.boundingBox())!.height).toBeGreaterThan(folded)

  await button(page, '“你怎么不早说？”').tap()
  await expect(page.getByText('“你说得对，我应该当天就说。以后我会。”')).toBeVisible()
  // Opening one question must leave the answer to the other one closed.
  await expect(page.getByText('“可能是。今天我们只谈你这一次。”')).toBeHidden()

  await button(page, '参考资料：反馈与投入度').tap()
  await expect(page.getByRole('dialog', { name: '参考资料' })).toContainText('王瑾：《四支团队，九年笔记》')
})

test('tables and tips', async ({ app, page }) => {
  await app.open(itemsOf('material'), { signedInAs: lin })
  const table = page.getByRole('table').first()
  await expect(page.getByAltText('slide')).toBeVisible()
  // The image is visible before this tap and hidden after it, so a tap on a cell's text is enough
  // to put it away. The table's width is measured after that.
  await table.getByText('场合').tap()
  await expect(page.getByAltText('slide')).toBeHidden()
  expect((await table.boundingBox())!.width).toBe(720)

  // These tables have a look of their own, whatever their markup says.
  const plan = page.getByRole('article').filter({ hasText: '四周练习表' })
  expect((await plan.getByRole('table').boundingBox())!.width).toBeGreaterThan(300)
  await expect(plan.getByRole('columnheader').first()).toHaveCSS('text-align', 'center')

  const tips = page.getByRole('article').filter({ hasText: '异地的同事怎么谈？' })
  // Gives the tag of the first image or paragraph in document order, not a list. It is a function
  // because the order is read twice: the image comes first while the tip is folded, and a
  // paragraph comes first once it is open.
  const parts = () => tips.locator('img, p').evaluateAll((all) => all.map(({ tagName }) => tagName)[0])
  expect(await parts()).toBe('IMG')
  // A count of zero asks for more than being hidden: while folded, the example must not be in the
  // document at all.
  await expect(tips.getByText('示例')).toHaveCount(0)
  await tips.getByRole('button', { name: '展开' }).tap()
  expect(await parts()).toBe('P')
  await expect(tips.getByText('示例')).toBeVisible()
})

test('cards turn over, but not for a citation; pages turn one by one', async ({ app, page }) => {
  await app.open(itemsOf('pictures'), { signedInAs: lin })
  const card = page.getByRole('listitem').filter({ hasText: '你总是不守时。' })
  // The locator is looked up anew at each use, so it follows whichever side is inert at that
  // moment. Before the tap that is the side with '三次', and after it the side with '是事实吗？'.
  const hiddenSide = card.locator('[inert]')
  await expect(hiddenSide).toContainText('三次')
  await card.getByText('是事实吗？').tap()
  await expect(hiddenSide).toContainText('是事实吗？')
  await card.getByRole('button', { name: '详情' }).tap()
  await expect(page.getByRole('tooltip')).toHaveText('三次都有会议记录')
  // The same check as before the citation was tapped: its tooltip opens, and the card must still
  // lie on the side it was turned to.
  await expect(hiddenSide).toContainText('是事实吗？')

  const next = button(page, '下一条')
  await next.tap()
  await expect(page.getByRole('img', { name: '2 / 3' })).toBeVisible()
  await expect(page.getByText('影响', { exact: true })).toBeInViewport()
})

test('a video plays in its place when it is asked for, and in another sound track', async ({
  app,
  page,
  service,
}) => {
  // Reads the service's log afresh at each call, which lets `expect.poll` wait for a video's id to
  // turn up in it.
  const asked = () => service.requestsTo('/v2/user/learning/getPlayUrl').map(({ query }) => query.videoBaseId)
  await app.open(itemsOf('videos'), { signedInAs: lin })
  // The player gets ready; the film waits for the tap.
  await expect.poll(asked).toContain('talk')
  // Checked once the play address has been asked for, so an empty list means that getting ready
  // did not fetch the film's playlist.
  expect(service.requestsTo('/media/talk.m3u8')).toEqual([])
  await button(page, '一次反馈谈话').press('Enter')
  await expect.poll(() => page.evaluate(() => window.videoIsPlaying)).toBe(true)
  // The video must sit inside the focused element, so that someone who started it with Enter goes
  // on from the player.
  await expect(page.locator(':focus').locator('video')).toBeVisible()
  // Another sound track is a video with an id of its own, so choosing it has to ask for a second
  // play address.
  await button(page, /中文配音/).tap()
  await expect.poll(asked).toContain('talk-dubbed')

  await page.getByRole('tab', { name: '文字记录' }).tap()
  await expect(page.getByText('“当时是什么情况？”')).toBeVisible()
})

const inLesson = 'code=lesson-blocks&versionId=1&lessonExtId=lesson-blocks'
// Each row is a button, the shell it is tapped in and the full address expected. The same video
// leads to /nativeVideoInfo in the ios shell and to /videoDetail in the harmony one; a row without
// a shell runs as a plain browser.
for (const [name, shell, address] of [
  ['一次反馈谈话', 'ios', `/nativeVideoInfo?videoBaseId=talk&videoExtId=video-talk&${inLesson}`],
  ['一次反馈谈话', 'harmony', `/videoDetail?videoExtId=video-talk&${inLesson}`],
  [
    '教练怎么看',
    undefined,
    `/videoDetail?videoExtId=video-meeting&videoGroupExtId=videos-meeting&videoBaseId=meeting-advice&${inLesson}`,
  ],
] as const)
  test(`the video "${name}" opens its page (${shell ?? 'browser'})`, async ({ app, page }) => {
    await app.open(itemsOf('videos'), { signedInAs: lin, shell })
    await button(page, name).first().tap()
    // The whole hash is compared, so a parameter that is missing, added or in another order fails
    // the test.
    await expect(page).toHaveURL((url) => url.hash === `#${address}`)
  })

test('a tool’s files open, or go to the native shell', async ({ app, page, context, service }) => {
  await app.open(itemsOf('cards'), { signedInAs: lin })
  await button(page, '下载').tap()
  const files = page.getByRole('dialog', { name: '工具下载' })
  // The wait starts before the tap and is awaited after it. Begun later, it could miss a tab that
  // opens at once.
  const opened = context.waitForEvent('page')
  await files.getByRole('button', { name: '下载 检查表.jpg' }).tap()
  expect((await opened).url()).toContain('/storage/drawn/card/')
  // The statement reaches the service apart from the new tab, hence the poll. Its object must name
  // the tool whose file was opened.
  await expect
    .poll(() => service.data.statements.map(({ object }) => object))
    .toContain(`${service.address}/&toolExtId=tool-one-on-one`)
  // A file that can't be viewed gets a message in place of a new tab.
  await files.getByRole('button', { name: '下载 还没有上传的文件.pdf' }).tap()
  await expect(page.getByText('该文件无法查看')).toBeVisible()

  await app.open(itemsOf('cards'), { signedInAs: lin, shell: 'android' })
  await button(page, '下载').tap()
  // `files` still works after the second opening because a locator holds a query, not an element.
  // Here the same tap has to end in a call to the shell.
  await files.getByRole('button', { name: '下载 检查表.jpg' }).tap()
  await expect.poll(() => app.shellCalls.map(({ method }) => method)).toContain('downloadFile')
})

test('a lesson is saved and taken off the saved ones', async ({ app, page, service }) => {
  await app.open(LESSON, { signedInAs: lin })
  await expect(page.getByRole('heading', { level: 1 })).toBeVisible()
  await page.evaluate(() => window.scrollTo(0, 400))
  const bookmark = button(page, '收藏')
  // The order matters, as both rounds tap the same button: the first saves the lesson and the
  // second takes it off, so aria-pressed goes to 'true' and then to 'false'.
  for (const [message, isSaved] of [
    ['收藏成功，可前往【我的收藏】查看', true],
    ['已取消收藏', false],
  ] as const) {
    await bookmark.tap()
    await expect(page.getByText(message)).toBeVisible()
    await expect(bookmark).toHaveAttribute('aria-pressed', String(isSaved))
  }
  // The last part of each verb's address is compared, and other statements may stand among the
  // two.
  await expect
    .poll(() => service.data.statements.map(({ verb }) => verb.split('/').pop()))
    .toEqual(expect.arrayContaining(['favorite', 'unfavorite']))
})

test('a lesson is shared as a link, or as an invitation that costs a point once', async ({
  app,
  page,
  context,
  service,
}) => {
  // Granted before the first share, since the test reads back what the page copied.
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open(LESSON, { signedInAs: lin })
  const sheet = page.getByRole('dialog', { name: '选择你的分享方式' })
  const copied = page.getByText('链接已复制至剪贴板，可以直接粘贴')

  await button(page, '分享').tap()
  await expect(sheet).toContainText('剩余点数：2')
  await sheet.getByRole('button', { name: '常规分享' }).tap()
  await expect(copied).toBeVisible()
  // The message above is awaited first, so the link is on the clipboard by the time it is read.
  const link = await clipboard(page)
  expect(link).toContain(`${service.address}/shareTransfer?redirect=`)
  // The lesson's address travels encoded inside the redirect parameter and is only readable after
  // decoding. The mark origin=share follows the lesson's own parameters.
  expect(decodeURIComponent(link)).toContain(
    '/lesson?code=lesson-feedback&versionId=1&abilityPathId=path-1&origin=share',
  )
  await expect.poll(() => service.data.shares).toHaveLength(1)
  // The id in the link must be the one that the service recorded, which ties the copied link to
  // its share.
  expect(link).toContain(`shareClickId=${service.data.shares[0]!.shareClickId}`)

  const invite = sheet.getByRole('button', { name: '共同成长计划' })
  await button(page, '分享').tap()
  await invite.tap()
  await page.getByRole('dialog', { name: '确认分享' }).getByRole('button', { name: '确认' }).tap()
  // Polled because the clipboard still holds the plain link until the invitation replaces it.
  await expect
    .poll(() => clipboard(page))
    .toMatch(/^来自.+的林一分享给你《如何给出建设性反馈》并邀请你一起学习！http/)
  await expect.poll(() => service.data.shares).toHaveLength(2)

  // The sheet may not know yet that the point was spent, so it is asked for again until it says
  // that sharing is free. The short inner timeout keeps one stale sheet from using up the whole
  // wait.
  await expect(async () => {
    await button(page, '分享').tap()
    await expect(sheet).toContainText('本次分享不消耗点数', { timeout: 500 })
  }).toPass()
  // No confirmation follows this time, as there is nothing left to pay.
  await invite.tap()
  await expect.poll(() => service.data.shares).toHaveLength(3)
  // The balance began at 2. One plain link and two invitations make three shares, but just the
  // first invitation cost a point, which leaves 1.
  expect(service.data.sharePoints[lin.userId]).toBe(1)
})

test('an invitation that was paid for costs nothing more, also when it couldn’t be copied', async ({
  app,
  page,
}) => {
  await app.open(LESSON, { signedInAs: lin })
  // Both ways of copying are made to fail in the loaded document. This has to come after the
  // opening, because a page load would bring the browser's own functions back.
  await page.evaluate(() => {
    navigator.clipboard.write = () => Promise.reject(new DOMException('', 'NotAllowedError'))
    document.execCommand = () => false
  })
  const sheet = page.getByRole('dialog', { name: '选择你的分享方式' })
  await button(page, '分享').tap()
  await sheet.getByRole('button', { name: '共同成长计划' }).tap()
  await page.getByRole('dialog', { name: '确认分享' }).getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('分享失败')).toBeVisible()
  // The copy failed after the point had been spent, so the next sheet must already offer the
  // invitation for nothing.
  await expect(async () => {
    await button(page, '分享').tap()
    await expect(sheet).toContainText('本次分享不消耗点数', { timeout: 500 })
  }).toPass()
})

test('an invitation whose point can’t be spent is not copied', async ({ app, page, context, service }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  app.expectError(/Failed to load resource/)
  await app.open(LESSON, { signedInAs: lin, lang: 1 })
  // A known text on the clipboard makes it possible to tell later that nothing was written over
  // it.
  await page.evaluate(() => navigator.clipboard.writeText('before'))
  // Set before the confirmation, so that the request which spends the point is the one refused.
  service.reply('/v2/user/learning/resourcesShare', { code: 10023, message: '点数不足' })
  await button(page, 'Share').tap()
  await button(page, /Co-Learning Plan/).tap()
  const question = page.getByRole('dialog', { name: 'Confirm Share' })
  await expect(question).toContainText('costs 1 point')
  await question.getByRole('button', { name: 'Confirm' }).tap()
  // Waiting for the message first means that the refusal has been dealt with when the clipboard
  // and the shares are read once below.
  await expect(page.getByText('Failed')).toBeVisible()
  expect(await clipboard(page)).toBe('before')
  expect(service.data.shares).toEqual([])
})

test('the native shell shares the lesson', async ({ app, page, service }) => {
  // Removes lin's entry altogether instead of setting it to 0, and does so before the lesson
  // loads.
  delete service.data.sharePoints[lin.userId]
  await app.open(LESSON, { signedInAs: lin, shell: 'ios' })
  await button(page, '分享').tap()
  // Gives undefined until the shell has been asked to share, which keeps the poll going. Fields
  // beyond the listed ones are allowed, but the link must not contain 'origin', unlike the one
  // copied in the browser.
  await expect
    .poll(() => app.shellCalls.find(({ method }) => method === 'share')?.data)
    .toMatchObject({
      title: '如何给出建设性反馈',
      link: expect.not.stringContaining('origin'),
      xapi: { verb: expect.stringContaining('forwarded') },
      lesson: { lessonCode: 'lesson-feedback', extension: { topic: { topicExtId: 'topic-feedback' } } },
    })
})

test('a guide leads to its sections and keeps what was confirmed', async ({ app, page }) => {
  await app.open('/guide?code=guide-first-week', { signedInAs: lin })
  await button(page, '目录').tap()
  const catalogue = page.getByRole('dialog', { name: '第一周怎么学' })
  // A list of texts checks the number and the order of the entries as well as their words.
  await expect(catalogue.getByRole('listitem')).toHaveText(['开始之前', '看一段，做一件'])
  await catalogue.getByRole('button', { name: '看一段，做一件' }).tap()
  // The button belongs to the chosen section, so seeing it in the viewport shows that the
  // catalogue scrolled there.
  await expect(button(page, '一次反馈谈话')).toBeInViewport()
  await button(page, '我约好了第一次谈话').tap()
  await expect(page.getByText('操作成功')).toBeVisible()
})

test('the lessons and videos of a theme', async ({ app, page }) => {
  await app.open('/relatedLessons?themeId=theme-meetings', { signedInAs: lin })
  await expect(page.getByText('暂无更多')).toBeVisible()
  await button(page, '如何给出建设性反馈').tap()
  // The end of the address is pinned: nothing may follow the version, such as the abilityPathId
  // that other tests here open this lesson with.
  await expect(page).toHaveURL(/lesson\?code=lesson-feedback&versionId=1$/)
})
