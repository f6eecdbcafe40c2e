/*
 * Drives the app in a browser and checks what lies around the single screens: the tab bar, the
 * dialogs over a screen, the history steps that close them, reloads, and the calls exchanged with
 * a host shell. A test opens an address through `app`, prepares answers on `service`, acts, and
 * then reads the address, the visible text, the storage or the logged requests. Prepared answers,
 * held files and a replaced clock have to be in place before the action that meets them. Steps
 * back are checked by their effect: one step should close one layer, and leave the screen when no
 * layer is open.
 */
import { expect, lin, test } from './support/fixtures'

test('the tabs change in place, the mentor comes on top', async ({ app, page, service }) => {
  await app.open('/today', { signedInAs: lin })
  const menu = page.getByRole('navigation')
  await menu.getByText('校园').click()
  await expect(page).toHaveURL(/#\/campus$/)
  await expect(menu.locator('[aria-current]')).toHaveText('校园')
  await menu.getByText('小岚导师').click()
  await expect(page).toHaveURL(/#\/aiMentor$/)
  // The mentor has an address like a tab but covers the bar. The step back has to bring the bar
  // with the former tab marked, not the mentor.
  await expect(menu).toBeHidden()
  await page.goBack()
  await expect(page).toHaveURL(/#\/campus$/)
  await expect(menu.locator('[aria-current]')).toHaveText('校园')
  // The bar has gone and come back by now, yet the list was asked for once, so it has to outlive
  // the bar's disappearance.
  expect(service.requestsTo('/v2/c/system/getMenuList')).toHaveLength(1)
})

test('tabs that the service refuses at first come by themselves', async ({ app, page, service }) => {
  // The start may ask before the bar does.
  for (let i = 0; i < 2; i++) service.reply('/v2/c/system/getMenuList', { code: 0 })
  // The clock has to be replaced before the page loads, so that the timer for the next attempt is
  // one that `runFor` can move.
  await page.clock.install()
  await app.open('/today', { signedInAs: lin })
  await expect(async () => {
    // Each round moves the page's clock by five seconds and then looks for half a second of real
    // time. The test thus holds whatever the exact pause between attempts is.
    await page.clock.runFor(5000)
    await expect(page.getByRole('navigation').getByText('校园')).toBeVisible({ timeout: 500 })
  }).toPass()
})

test('a guest who changes the tab signs in first and comes back', async ({ app, page }) => {
  await app.open('/class', { signedInAs: lin })
  await expect(page.getByRole('tab', { name: '带团队' })).toBeVisible()
  // Storage events reach other tabs only, so this tab isn't told that its token is gone. The next
  // change of tab has to find out by itself.
  await page.evaluate(() => localStorage.removeItem('token'))
  await page.getByRole('navigation').getByText('我的').click()
  await expect(page).toHaveURL(/#\/login\?redirect=/)
  await app.signIn()
  // The user lands on the screen that was left, not on the tab that was tapped.
  await expect(page).toHaveURL(/#\/class$/)
})

test('the notices of the day come up until they are dismissed', async ({ app, page, service }) => {
  await app.open('/today', { signedInAs: lin, prompts: true })
  const popup = page.getByRole('dialog', { name: '林一，欢迎回来！' })
  await popup.getByText('如何给出建设性反馈').first().click()
  await expect(page).toHaveURL(
    /#\/lesson\?code=lesson-feedback&versionId=1&lFId=frame-1&lWsId=theme-theme-feedback&themeId=theme-feedback$/,
  )
  await expect(popup).toBeHidden()
  // Opening a lesson from the popup counts as having read it: the browser remembers that, and the
  // service is told once.
  expect(await app.stored('themeIdRazuvida')).toBe(1)
  expect(service.requestsTo('/v2/operation/communityFuture/allReadMsg')).toHaveLength(1)

  await page.goBack()
  // Nothing opens the popup again here. It was hidden only by the lesson, so the step back must
  // show it.
  await popup.getByText('恭喜你完成了').first().click()
  await expect(page).toHaveURL(/#\/medalDetail\?ubadgeId=/)
  await page.goBack()
  // The prepared refusal answers one request. The first tap must therefore leave the popup open,
  // since the service hasn't taken note, and the second tap gets the normal answer and closes it.
  service.reply('/v2/operation/communityFuture/allReadMsgPro', { code: 10002 })
  await popup.getByRole('button', { name: '不再提醒' }).click()
  await expect(popup).toBeVisible()
  await popup.getByRole('button', { name: '不再提醒' }).click()
  await expect(popup).toBeHidden()

  // The count is taken before the tab changes and compared afterwards: a further screen asks for
  // no notices once they are dismissed.
  const asked = service.requestsTo('/v2/operation/communityFuture/notifyMsg').length
  await page.getByRole('navigation').getByText('校园').click()
  await expect(page).toHaveURL(/#\/campus$/)
  expect(service.requestsTo('/v2/operation/communityFuture/notifyMsg')).toHaveLength(asked)
})

test('what opens last takes the taps, and another screen closes no notices', async ({
  app,
  page,
  service,
}) => {
  const NOTICES = '/v2/operation/communityFuture/notifyMsg'
  const NAME = '/v2/operation/campus/checkRecommendRename'
  const notices = page.getByRole('dialog', { name: '林一，欢迎回来！' })
  const question = page.getByRole('dialog', { name: '同学你好，' })
  const close = { name: '关闭' }
  // Keeps matching files back until the returned function is called. A promise runs its executor
  // at once, so `release` is already the resolver when it is returned; the empty function before
  // it only gives the variable a first value. Callers must await this before they tap, or the file
  // could slip through.
  const holdFile = async (file: RegExp) => {
    let release = () => {}
    const held = new Promise<void>((resolve) => (release = resolve))
    await page.route(file, (route) => held.then(() => route.continue()))
    return release
  }
  service.data.renamePrompts[lin.userId] = ''

  // Holding the answer about the name fixes the order: the notices open first and the question
  // comes to lie over them.
  let answer = service.hold(NAME)
  await app.open('/campus', { signedInAs: lin, prompts: true })
  await expect(notices).toBeVisible()
  answer()
  // Playwright taps only what really receives the pointer, so this fails if the notices lie over
  // the question.
  await question.getByRole('button', { name: '去完善' }).click()
  await expect(page).toHaveURL(/#\/setting$/)
  // The notices belong to the campus screen: they disappear with it, without being dismissed, and
  // return with it.
  await expect(notices).toBeHidden()
  await page.goBack()
  await expect(notices).toBeVisible()

  // The same two dialogs in the opposite order: now the notices come last and have to take the
  // first tap.
  answer = service.hold(NOTICES)
  await app.open('/campus')
  await expect(question).toBeVisible()
  answer()
  await notices.getByRole('button', close).click()
  await question.getByRole('button', close).click()
  await expect(question).toBeHidden()

  // Tapped twice before the viewer's file has come
  const viewer = page.locator('.van-image-preview')
  let release = await holdFile(/assets\/image-preview-/)
  await page.getByRole('button', { name: '1 / 3' }).first().click()
  await page.getByRole('button', { name: '2 / 3' }).first().click()
  release()
  // The later tap decides, although both were waiting for the same file.
  await expect(viewer).toContainText('2 / 3')
  // Two taps may leave only one viewer, so a single step back has to be enough to close it.
  await page.goBack()
  await expect(viewer).toBeHidden()

  // What comes up while the next screen is loading has its step back there.
  await page.evaluate(() => localStorage.removeItem('lastNoticeVisit'))
  answer = service.hold(NOTICES)
  const asked = service.requestsTo(NOTICES).length
  await page.getByRole('navigation').getByText('今日').click()
  // The request must be on its way before the next tab is tapped; otherwise the answer couldn't
  // arrive while that tab's screen is loading.
  await expect.poll(() => service.requestsTo(NOTICES).length).toBe(asked + 1)
  // With this file held, the change to the next screen stays unfinished until `release` is called.
  release = await holdFile(/assets\/Learning-/)
  await page.getByRole('navigation').getByText('能力').click()
  answer()
  await expect(notices).toBeVisible()
  release()
  await expect(page.getByRole('tab', { name: '带团队' })).toBeVisible()
  // The step back has to close the notices and stay on /class. If their step had been left with
  // the former screen, going back would leave /class instead.
  await page.goBack()
  await expect(notices).toBeHidden()
  await expect(page).toHaveURL(/#\/class$/)
})

test('an ended session leads to the sign-in and back', async ({ app, page }) => {
  await app.open('/campus', { signedInAs: lin, prompts: true, stored: { token: 'ended' } })
  await expect(page.getByText('登录已过期，请重新登录')).toBeVisible()
  // The address is encoded twice: /campus becomes %2Fcampus, and its percent sign then becomes
  // %25, which gives %252Fcampus.
  await expect(page).toHaveURL(/#\/login\?redirect=%252Fcampus$/)
  await app.signIn()
  await expect(page).toHaveURL(/#\/campus$/)
})

for (const shell of ['android', 'ios', 'harmony'] as const) {
  test(`${shell}: the shell changes the role, the user and the language`, async ({ app, page, service }) => {
    const called = (method: string) => app.shellCalls.filter((call) => call.method === method)
    // Replaced before the page opens, so that the delayed reload waits until the test moves the
    // clock.
    await page.clock.install()
    await app.open('/message', { signedInAs: lin, shell })
    // The functions that a shell calls are put on `window.web` while the app starts. Calling them
    // earlier would throw.
    await expect.poll(() => page.evaluate(() => 'sendUserLang' in window.web!)).toBe(true)

    const coach = { ...lin, realname: '林教练' }
    service.reply('/v2/exchangeRole', { data: coach })
    await page.evaluate(() => window.web!.updateUserInfo!(2))
    // `toMatchObject` also compares the length of arrays, so a second `setUserInfo` call would
    // fail here.
    await expect.poll(() => called('setUserInfo')).toMatchObject([{ data: { realname: '林教练' } }])
    expect(await app.stored('userInfo')).toMatchObject({ realname: '林教练' })

    const record = service.signIn(lin)
    // Harmony's page loads itself again; on a busy machine before the clock is set forward.
    const reloaded = shell === 'harmony' ? page.waitForEvent('load') : undefined
    // The first text is no JSON and has to be passed over without spoiling the two messages after
    // it. The language comes as the text '1' and is stored as the number 1.
    await page.evaluate((text) => {
      window.web!.sendUserInfo!('no user')
      window.web!.sendUserInfo!(text)
      window.web!.sendUserLang!('1')
    }, JSON.stringify(record))
    await expect(page).toHaveURL(/#\/today$/)
    expect(await app.stored('token')).toBe(record.token)
    expect(await app.stored('lang')).toBe(1)

    await page.clock.runFor(1500)
    await reloaded
    // On Harmony the page itself loads again; the other two shells are asked to do it through
    // `webReload`. The count covers the whole test so far.
    if (!reloaded) await expect.poll(() => called('webReload').length).toBe(2)
  })
}

test('a screen that does not load is tried again once after a reload', async ({ app, page }) => {
  app.expectError(/ERR_FAILED|Loading chunk/)
  const script = /assets\/passwordSteps-.*\.js/
  // With a number, only so many requests fail; without one, the file stays out of reach for as
  // long as the page lives.
  const fail = (times?: number) => page.route(script, (route) => route.abort(), { times })
  const open = () => page.getByRole('link', { name: '找回密码' }).or(page.getByText('找回密码')).click()

  await app.open('/login', { lang: 2 })
  // One failure must go unnoticed by the user: the second request for the file gets through and
  // the screen opens.
  await fail(1)
  await open()
  await expect(page).toHaveURL(/#\/forgotpassword/)

  // The stored flag says that a reload has been tried before. As the file now fails each time, the
  // page must load once more and then rest on the sign-in instead of reloading without end.
  await app.open('/login', { lang: 2, stored: { tryReload: true } })
  await fail()
  const reloaded = page.waitForEvent('load')
  await open()
  await reloaded
  await expect(page.getByPlaceholder('你的密码')).toBeVisible()
  // A target left in storage would show that the app still means to go to the screen it couldn't
  // load.
  expect(await page.evaluate(() => Object.keys(localStorage))).not.toContain('targetPath')
})

test('the last two screens are kept as they were left', async ({ app, page }) => {
  // A locator is looked up anew at each use, so this one serves both the kept field and the one
  // built afresh.
  const field = page.getByRole('textbox').first()
  const go = (path: string) => page.evaluate((hash) => void (location.hash = hash), path)
  await app.open('/forgotpassword', { lang: 2 })
  await field.fill('123')
  await go('/test')
  await page.goBack()
  await expect(field).toHaveValue('123')
  // Two screens now follow the form, one more than before, and that pushes it out of what is kept.
  // The field is therefore empty after two steps back.
  await go('/test')
  await go('/404')
  // The screen has to be shown before the steps back begin, or it might never take its place among
  // the kept ones.
  await expect(page.getByText('404')).toBeVisible()
  await page.goBack()
  await page.goBack()
  await expect(field).toHaveValue('')
})

test('going back answers to what is on top, and loses no text', async ({ app, page }) => {
  await app.open('/campus', { signedInAs: lin })
  await page.getByRole('button', { name: '发布' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '发言' }).click()
  const text = page.getByRole('dialog').getByRole('textbox')
  await text.fill('试着先讲事实')
  const question = page.getByRole('dialog').filter({ hasText: '是否存为草稿' })
  // With text in the sheet, a step back opens the question instead of closing the sheet.
  await page.goBack()
  await expect(question).toBeFocused()
  // Now the question is on top, so this step takes away the question alone and the text stays.
  await page.goBack()
  await expect(question).toBeHidden()
  await expect(text).toHaveValue('试着先讲事实')
  await page.goBack()
  await question.getByRole('button', { name: '不保留' }).click()
  await expect(text).toBeHidden()
  // Three steps back were taken, and none of them may have left the screen.
  await expect(page).toHaveURL(/#\/campus$/)

  // Another address leaves nobody to ask.
  await page.getByRole('button', { name: '发布' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '发言' }).click()
  await text.fill('试着先讲事实')
  await page.evaluate(() => void (location.hash = '#/today'))
  // Waiting for the new screen first keeps the count of dialogs below from being taken too early.
  await expect(page.getByRole('heading', { name: '为你推荐' })).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('the small pages of the shell', async ({ app, page }) => {
  // The entry joins its two parameters: `url` decodes to /lesson and `data` to {"code":"A"}, whose
  // keys become the query, hence /lesson?code=A.
  await app.open('/middle?url=%2Flesson&data=%7B%22code%22%3A%22A%22%7D', { signedInAs: lin, lang: 1 })
  await expect(page).toHaveURL(/#\/lesson\?code=A$/)
  await app.open('/themeMiddle?themeId=t1')
  await expect(page).toHaveURL(/#\/theme\?themeId=t1$/)
  await app.open('/accountCannotAccess')
  await expect(page.getByRole('img')).toHaveJSProperty('complete', true)
  await app.open('/no/where')
  await expect(page.getByText('Sorry, Page can not be found or page is missing/')).toBeVisible()
  await page.getByRole('button', { name: 'Back Homepage' }).click()
  await expect(page).toHaveURL(/#\/today$/)
})

test('the personal centre signs out, also after a first refusal', async ({ app, page, service }) => {
  await app.open('/aiMentor', { signedInAs: lin })
  await page.getByRole('button', { name: '历史对话' }).click()
  await page.getByRole('button', { name: '林一' }).click()
  service.reply('/v1/logout', { code: 10002 })
  await page.getByRole('button', { name: '退出登录' }).click()
  await expect(page.getByText('操作失败')).toBeVisible()
  // The session stays until the service has agreed to end it, so that the user can simply tap
  // again.
  expect(await app.stored('token')).toBeTruthy()
  await page.getByRole('button', { name: '退出登录' }).click()
  await expect(page).toHaveURL(/#\/login/)
  // Token and menu belong to the session and go with it, while the chosen language stays.
  expect([await app.stored('token'), await app.stored('menu'), await app.stored('lang')]).toEqual([
    null,
    null,
    2,
  ])
})

test('the way back leads on where sheets have left their steps', async ({ app, page, context }) => {
  await app.open('/today', { signedInAs: lin })
  await page.evaluate(() => void (location.hash = '#/campus'))
  await page.getByRole('button', { name: '发布' }).click()
  // Reads how many sheets the current history entry counts; an entry without such a state counts
  // as none.
  const layers = () => page.evaluate(() => history.state?.layers ?? 0)
  await expect.poll(layers).toBe(1)
  await page.reload()
  // The browser keeps the state of a history entry over a reload, but the sheet is gone. The count
  // has to be put right, or the next step back would be spent on a sheet that isn't there.
  await expect.poll(layers).toBe(0)
  await page.goBack()
  await expect(page).toHaveURL(/#\/today$/)

  // A link has opened a window of its own; nothing comes before its page.
  const opened = context.waitForEvent('page')
  await page.evaluate(() => void open('/#/theme?themeId=theme-first-week'))
  // This `window` is a Playwright page, the second one. Only inside `evaluate` do such names mean
  // those of the browser.
  const window = await opened
  const more = window.getByRole('banner').getByRole('button', { name: '更多' })
  await more.click()
  await window.goBack()
  await expect(window.getByRole('dialog')).toBeHidden()
  // A link in a text leads back to the text.
  await window.evaluate(() => void (location.hash = '#/setting'))
  await window.getByRole('button', { name: '返回' }).click()
  await expect(window).toHaveURL(/theme-first-week$/)
  await more.click()
  await window.getByRole('button', { name: '删除', exact: true }).click()
  await window.getByRole('button', { name: '确认' }).click()
  // The deleted theme was the first screen of this window, so there is nothing to step back to and
  // the app goes to /today.
  await expect(window).toHaveURL(/#\/today$/)
})

test('the title bar of DingTalk follows from the first screen on', async ({ app, page }) => {
  const sdk = `
    const setTitle = ({ title }) => (window.titles ??= []).push(title)
    window.dd = { ready: (call) => call(), biz: { navigation: { setTitle } } }`
  // The app learns the address of the SDK from its settings. Both files are answered by the routes
  // below, which must stand before the page opens.
  const settings = 'APP_SETTINGS = { DINGTALK_SDK_URL: "/dingtalk.js" }'
  for (const [file, body] of [
    ['config', settings],
    ['dingtalk', sdk],
  ])
    await page.route(`**/${file}.js`, (route) => route.fulfill({ contentType: 'text/javascript', body }))
  await app.open('/campus', { signedInAs: lin, userAgent: 'DingTalk/7.0' })
  // The whole list is compared: the first screen sets its title, and does so once.
  await expect.poll(() => page.evaluate(() => (window as { titles?: string[] }).titles)).toEqual(['校园'])
})
