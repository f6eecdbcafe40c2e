// What time does to a page that nobody can reload: releases, sessions that end, others who write meanwhile.
import { expect, lin, test, zhou } from './support/fixtures'
import type { Page } from '@playwright/test'

/**
 * Both a typed text and an expected value: the tests type it into a field and later compare the
 * whole field with it, so a draft that comes back shortened or changed fails.
 */
const TEXT = '试着先讲事实，再讲感受'

/**
 * Goes through two dialogs, first the menu behind 发布, then the composer itself. It returns a
 * locator, not an element, but a reload or a step back closes the composer, so the tests call this
 * again before they look for a draft.
 */
async function openComposer(page: Page) {
  await page.getByRole('button', { name: '发布' }).first().click()
  await page.getByRole('dialog').getByRole('button', { name: '发言' }).click()
  return page.getByRole('dialog').getByRole('textbox')
}

test('files that are missing cost one reload, and none where the start page is out of reach', async ({
  app,
  page,
}) => {
  app.expectError(/Failed to load|preload|Loading chunk|ERR_FAILED|could not be loaded/)
  // With `times: 1` only the first matching request gets the 404. The request after the reload is
  // served normally, which lets the screen recover.
  const lose = (files: RegExp) => page.route(files, (route) => route.fulfill({ status: 404 }), { times: 1 })
  const menu = page.getByRole('navigation')
  await app.open('/campus', { signedInAs: lin })

  // Inside a screen: what is being written comes back with it.
  await (await openComposer(page)).fill(TEXT)
  await lose(/assets\/images-.*\.js/)
  // The wait is set up before the action that causes the reload and awaited only afterwards.
  // Awaited here it would block, and set up after the action it could miss the event.
  let loaded = page.waitForEvent('load')
  await page
    .getByRole('dialog')
    .getByLabel('图片')
    .setInputFiles({ name: 'a.png', mimeType: 'image/png', buffer: Buffer.from('x') })
  await loaded
  await expect(await openComposer(page)).toHaveValue(TEXT)
  await page.goBack()
  await page.getByRole('button', { name: '不保留' }).click()

  // Another screen, of which only the styles are missing.
  await page.evaluate(() => localStorage.removeItem('tryReload'))
  // Only the stylesheet is lost, and the script still arrives, so the reload that follows is owed
  // to the styles alone.
  await lose(/assets\/Today-.*\.css/)
  loaded = page.waitForEvent('load')
  await menu.getByText('今日').click()
  await loaded
  // The reload has to end on the screen that was tapped, not on /campus, where the tap was made.
  await expect(page).toHaveURL(/#\/today$/)

  // A phone that calls itself online may reach nothing.
  await page.route(/assets\/|\/$/, (route) => route.abort())
  await menu.getByText('特训营').click()
  await expect(page.getByText('无法连接')).toBeVisible()
  // The abort above has no limit and covers the start page too, so a reload now would leave
  // nothing on show. That the address and the heading are still those of /today proves that none
  // was tried.
  await expect(page).toHaveURL(/#\/today$/)
  await expect(page.getByRole('heading', { name: '为你推荐' })).toBeVisible()
})

test('a file that is missing for good costs one reload, however late that turns out', async ({
  app,
  page,
}) => {
  app.expectError(/ERR_FAILED/)
  let loads = 0
  page.on('load', () => loads++)
  // The clock has to be in place before the app opens, so that the app's timers run on it and
  // `runFor` can move them.
  await page.clock.install()
  await page.route(/assets\/LivePosts-.*\.js/, async (route) => {
    // Lets 70 seconds pass on the page's clock while the request is pending, and only then fails
    // it. The test itself doesn't wait that long.
    await page.clock.runFor(70_000)
    await route.abort()
  })
  await app.open('/today', { signedInAs: lin })
  await expect(page.getByText('无法连接')).toBeVisible()
  // The listener was attached before `app.open`, so the loads made there are in this number as
  // well as the reload.
  expect(loads).toBe(3)
})

test('the notices, whose file is missing for good, cost one reload on all tabs together', async ({
  app,
  page,
}) => {
  app.expectError(/ERR_FAILED/)
  let loads = 0
  page.on('load', () => loads++)
  await page.route(/assets\/NoticePopup-.*\.js/, (route) => route.abort())
  await app.open('/today', { signedInAs: lin, prompts: true })
  await expect(page.getByText('无法连接')).toBeVisible()
  // The first message must be gone before the tab changes. Otherwise the check after the tap could
  // be met by the old one.
  await expect(page.getByText('无法连接')).toBeHidden()
  // Taken only now, so that the comparison below is about the second tab alone, however many loads
  // the opening took.
  const reloaded = loads
  await page.getByRole('navigation').getByText('校园').click()
  await expect(page.getByText('无法连接')).toBeVisible()
  expect(loads).toBe(reloaded)
})

test('what is written when the session ends stands there again for its writer, and for nobody else', async ({
  app,
  page,
  service,
}) => {
  await app.open('/campus', { signedInAs: lin })
  const text = await openComposer(page)
  await text.fill(TEXT)
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).click()
  // Names match as substrings, and 不保留 contains 保留: without `exact` both buttons would match and
  // the click would fail.
  await page.getByRole('button', { name: '保留', exact: true }).click()
  await expect(await openComposer(page)).toHaveValue(TEXT)
  service.reply('/v2/operation/communityFuture/addDynamic', { code: 401 })
  await page.getByRole('dialog').getByRole('button', { name: '发布' }).click()
  await expect(page).toHaveURL(/#\/login/)

  // A stranger's session with the writer's name on it. A draft that was kept stays out of it, too.
  const owner = `${lin.userId} ${lin.enterpriseId}`
  // The draft is a JSON string that is stringified once more when it is stored. Its text, 草稿,
  // differs from TEXT, so a wrong draft in the composer shows which of the two came through.
  const draft = JSON.stringify({ releaseDynamicFormData: { content: '草稿' }, owner })
  await page.evaluate((text) => localStorage.setItem('releaseDynamic', JSON.stringify(text)), draft)
  const stranger = service.signIn(service.data.people.find(({ userId }) => userId === zhou.userId)!)
  // The token is the stranger's while the userId is the writer's. A check of the userId alone
  // would take this session for the writer's and hand over the text.
  const userInfo = encodeURIComponent(JSON.stringify({ ...stranger, userId: lin.userId }))
  service.reply('/v2/operation/communityFuture/munityDetail', { data: {} })
  await page.goto(`/?token=${stranger.token}&userInfo=${userInfo}#/campus`)
  await expect(await openComposer(page)).toHaveValue('')

  await app.open('/login?clear_flag=1')
  await app.signIn()
  await page.getByRole('navigation').getByText('校园').click()
  // The text sent when the session ended has outlived the stranger's visit and comes back, not the
  // 草稿 stored in between.
  await expect(await openComposer(page)).toHaveValue(TEXT)
})

test('the tabs begin anew on another day, and take nothing from who reads or writes', async ({
  app,
  page,
  service,
}) => {
  service.data.messages.length = 0
  const goTo = (tab: string) => page.getByRole('navigation').getByText(tab).click()
  // `setSystemTime` moves the date without firing timers, so the event is what tells the page that
  // it is in sight again.
  const wakeAt = async (time: string) => {
    await page.clock.setSystemTime(time)
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  }
  const greeting = (words: string) => page.getByRole('heading', { name: words })
  await page.clock.setSystemTime('2026-03-08T23:50:00')
  await app.open('/today', { signedInAs: lin })
  await expect(greeting('晚上好')).toBeVisible()
  // Twenty minutes after 23:50 the date is another one, yet the greeting stays: midnight alone
  // doesn't make a tab begin anew.
  await wakeAt('2026-03-09T00:10:00')
  await expect(greeting('晚上好')).toBeVisible()
  service.reply('/v2/operation/communityFuture/campMunityByEnUser', { code: 401 })
  await wakeAt('2026-03-09T07:00:00')
  // Lets the requests caused by waking finish. Without this the next check could pass before the
  // 401 had any effect.
  await page.waitForLoadState('networkidle')
  await expect(greeting('晚上好')).toBeVisible()
  await page.goto('/#/aiMentor')
  const mentor = page.getByText('有什么可以帮你的？')
  // A handle is bound to this one DOM node, whereas a locator would also find a new node with the
  // same text. `isConnected` below therefore proves that the screen was kept, not rebuilt.
  const greeted = await mentor.elementHandle()
  await page.goBack()
  await expect(greeting('上午好')).toBeVisible()
  // Other screens stay as they were left.
  await page.goForward()
  await expect(mentor).toBeVisible()
  expect(await greeted!.evaluate((element) => element.isConnected)).toBe(true)
  await page.goBack()
  await goTo('校园')
  const text = await openComposer(page)
  await text.fill(TEXT)
  await wakeAt('2026-03-10T08:00:00')
  await expect(text).toHaveValue(TEXT)
  await page.goBack()
  await page.getByRole('button', { name: '不保留' }).click()
  // No visibility event this time: the tap on the tab alone has to bring the new greeting.
  await page.clock.setSystemTime('2026-03-10T15:00:00')
  await goTo('今日')
  await expect(greeting('下午好')).toBeVisible()

  // In the page itself
  await app.open('/activity?activityId=camp-managers')
  // Button and textbox share this name. The button opens the field, so the textbox is there only
  // while somebody writes.
  const write = page.getByRole('textbox', { name: '快来分享你的想法' })
  await page.getByRole('tab', { name: '社群' }).click()
  await page.getByRole('button', { name: '快来分享你的想法' }).click()
  await write.fill(TEXT)
  await wakeAt('2026-03-11T08:00:00')
  // The page has begun anew and the field is closed, but the text must be back once the tab is
  // chosen again.
  await expect(write).toBeHidden()
  await page.getByRole('tab', { name: '社群' }).click()
  await expect(write).toHaveValue(TEXT)
  await page.clock.setSystemTime('2026-03-12T00:10:00')
  // Changing the hash leaves the page within the app, without a load.
  await page.evaluate(() => (location.hash = '#/message'))
  await expect(write).toBeHidden()
  await page.goBack()
  await page.getByRole('tab', { name: '社群' }).click()
  await expect(write).toHaveValue(TEXT)
})
