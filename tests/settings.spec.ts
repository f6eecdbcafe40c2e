/*
 * Checks the settings in a browser against the sample service: account, company, sign-out,
 * password, phone and e-mail, language, help and the legal texts. Tests open a route through the
 * app fixture, or through an address that brings its own session, and then look at the screen, the
 * browser's storage, the service's data and the calls made to the native shell. Codes are read
 * from the service's outbox, so a test must wait until one has arrived before it takes it from
 * there. Where a countdown or a delayed call matters, the page's clock is installed before the
 * page opens and then moved by hand. Refusals are prepared for one request, so repeating the same
 * click shows that the user can try again.
 */
import type { Page } from '@playwright/test'
import type { SampleService } from '../sample-service/service'
import type { Person } from '../sample-service/data/people'
import { chen, expect, lin, newcomer, test, wang, zhou } from './support/fixtures'

/**
 * The constant assertion keeps the three names as literal types instead of plain strings.
 */
const SHELLS = ['android', 'ios', 'harmony'] as const
const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148'
const CODE_STEP = '/setting/accountSecurit/modificationPhoneCode'

/** Opens a screen with a session that the page's address brings, beside one that is stored. */
async function openFromOutside(page: Page, service: SampleService, person: Person, route: string) {
  // The person is looked up by id in the service's data, because tests may have changed the record
  // there; the imported person only tells who is meant.
  const record = service.signIn(service.data.people.find(({ userId }) => userId === person.userId)!)
  // Token and record stand before the hash and the route behind it. The record is JSON and has to
  // be encoded to survive as one query value.
  await page.goto(`/?token=${record.token}&userInfo=${encodeURIComponent(JSON.stringify(record))}#${route}`)
}
const keysOf = (page: Page) => page.evaluate(() => Object.keys(localStorage))
/** What a session leaves in the browser. */
const OF_A_SESSION = /^(token|lrstoken|userInfo|menu|munityId|moduleActiveId|lastNoticeVisit|_phone|_email)$/
/**
 * Only keys that belong to a session count. The pattern is anchored at both ends, so settings such
 * as the language may stay, and a failure lists the keys left over.
 */
async function expectNothingLeft(page: Page) {
  expect((await keysOf(page)).filter((key) => OF_A_SESSION.test(key))).toEqual([])
}

// Each row names the buttons that must be missing; the other two of the three have to be visible.
// The change is written into the person's record at the service.
for (const { title, person, change, stored, userAgent, hidden } of [
  { title: 'an own account in several companies', person: lin, change: {}, stored: {}, hidden: [] },
  { title: 'one company', person: zhou, change: {}, stored: {}, hidden: ['切换身份'] },
  {
    title: 'Feishu',
    person: lin,
    change: {},
    stored: { client: 'FEISHUH5' },
    userAgent: 'Lark/7.1',
    hidden: ['账号安全'],
  },
  {
    title: 'a single sign-on',
    person: lin,
    change: { sso: 1 },
    stored: {},
    hidden: ['账号安全', '切换身份', '退出当前账号'],
  },
]) {
  test(`the settings offer what there is for ${title}`, async ({ app, page, service }) => {
    // The record has to change before the page opens, since the sign-in takes place with it.
    Object.assign(
      service.data.people.find(({ userId }) => userId === person.userId)!,
      change,
    )
    await app.open('/setting', { signedInAs: person, stored, userAgent })
    await expect(page.getByRole('button', { name: '个人信息' })).toBeVisible()
    // Whether a switch of company is offered depends on the list of companies. Without waiting for
    // the request, a missing button could merely be one that has not appeared yet.
    await expect.poll(() => service.requestsTo('/v2/user/account/enterpriseList').length).toBe(1)
    for (const name of ['账号安全', '切换身份', '退出当前账号'])
      await expect(page.getByRole('button', { name })).toBeVisible({ visible: !hidden.includes(name) })
  })
}

test('recommendations can be switched off, and the learning assistant shows its code', async ({
  app,
  page,
}) => {
  await app.open('/setting', { signedInAs: lin })
  const recommendations = page.getByRole('switch')
  await expect(recommendations).toBeChecked()
  expect(await app.stored('personalization')).toBe(true)
  await recommendations.click()
  // Opening the page again shows that the choice was kept and was not just the state of the
  // switch.
  await app.open('/setting')
  await expect(recommendations).not.toBeChecked()

  await page.getByRole('button', { name: '学习助手' }).click()
  await expect(page.getByRole('dialog').locator('img')).toHaveJSProperty('complete', true)
  // The back button has to close the dialog.
  await page.goBack()
  await expect(page.getByRole('dialog')).toBeHidden()
})

test('another company takes over, and the former session stays away', async ({ app, page, service }) => {
  // A first visit stores the language, so that the next address needs to bring nothing but the
  // session.
  await app.open('/404', { lang: 2 })
  // The loop runs from 1 to 8 and makes the learner a member of eight more companies.
  for (let i = 1; i < 9; i++)
    service.data.tenants.push({
      enterpriseId: `e${i}`,
      enterpriseName: `Branch ${i}`,
      userIds: [lin.userId],
      emailSuffixes: [],
    })
  await openFromOutside(page, service, lin, '/setting')
  await page.getByRole('button', { name: '切换身份' }).click()
  const sheet = page.getByRole('dialog', { name: '切换身份' })
  // The search respects upper and lower case: there are companies from Branch 1 to Branch 8, yet
  // the small letter finds none.
  await sheet.getByPlaceholder('搜索企业').fill('branch')
  await expect(sheet.getByText('暂无数据')).toBeVisible()
  await sheet.getByPlaceholder('搜索企业').fill('华北')
  // The present company is no change.
  await expect(sheet.getByText('华东区')).toBeHidden()

  service.reply('/v2/user/account/changeEnterprise', { code: 10002, message: '暂时无法切换' })
  await sheet.getByText('华北区').click()
  await expect(page.getByText('暂时无法切换')).toBeVisible()
  // A refused switch leaves the sheet open, so the same company can be chosen again.
  await expect(sheet).toBeVisible()

  // The wait begins before the click, otherwise a quick reload could be over before anyone
  // listens.
  const reloaded = page.waitForEvent('load')
  await sheet.getByText('华北区').click()
  await reloaded
  await expect(page.getByRole('button', { name: '切换身份' })).toBeVisible()
  expect(await app.stored('userInfo')).toMatchObject({ enterpriseId: 'enterprise-north' })
  // The token is stored by itself and inside the user's record, and both must be the new one. The
  // page was first opened with the former token in its address, which the reload must not bring
  // back.
  expect(await app.stored('token')).toBe(await app.stored<{ token: string }>('userInfo').then((r) => r.token))
})

test('after a sign-out nothing of the user is left, also behind the back button', async ({
  app,
  page,
  service,
}) => {
  // These two keys stand for leftovers of earlier use; the sign-out has to remove them as well.
  await app.open('/404', { lang: 2, stored: { munityId: 'munity-east', _phone: '13900000009' } })
  await openFromOutside(page, service, lin, '/setting')
  await page.getByRole('button', { name: '账号安全' }).click()
  await expect(page.getByText('138****0001')).toBeVisible()
  await page.goBack()
  // When the service refuses the sign-out, the page says so and the user stays on the settings.
  service.reply('/v1/logout', { code: 10002 })
  const exit = page.getByRole('button', { name: '退出当前账号' })
  await exit.click()
  await expect(page.getByText('操作失败')).toBeVisible()
  await exit.click()
  await expect(page).toHaveURL(/#\/login$/)
  await expectNothingLeft(page)
  // The history still holds pages from before the sign-out, and the first address carried a
  // session. Going back and forth and reloading must not restore any of it.
  await page.goBack()
  await page.goForward()
  await expect(page.getByText('linyi')).toBeHidden()
  await page.reload()
  await expectNothingLeft(page)
})

test('who signs out in the shell stays on Today, and is asked to sign in once', async ({ app, page }) => {
  await app.open('/user', { signedInAs: lin, shell: 'android' })
  // Setting the hash moves on inside the running page without loading it anew. The void keeps the
  // evaluated function from returning the assigned value.
  await page.evaluate(() => void (location.hash = '#/setting'))
  await page.getByRole('button', { name: '退出当前账号' }).click()
  await expect(page.getByRole('button', { name: '重试' }).first()).toBeVisible()
  await expect(page).toHaveURL(/#\/today$/)
  await expect(page.getByText('登录已过期')).toBeHidden()
  // Several parts of Today fail without a session, as their retry buttons show, but the shell may
  // be asked for the sign-in only once.
  expect(app.shellCalls.filter(({ method }) => method === 'gotoLogin')).toHaveLength(1)
})

test('a password changes after a code, which a reload does not send again', async ({
  app,
  page,
  service,
}) => {
  await page.clock.install()
  // A closed page has left a count behind that has long run out.
  const stored = { _code_time: 40, _code_time_at: Date.now() - 3_600_000 }
  // The stored count of 40 seconds dates from 3,600,000 ms ago, a full hour, so it must not hold
  // back the first code.
  await app.open('/setting/accountSecurity', { signedInAs: lin, stored })
  await page.getByRole('button', { name: '修改密码' }).click()
  await expect(page.getByRole('heading', { name: '修改密码' })).toBeVisible()
  await page.getByRole('button', { name: '邮箱' }).click()
  await expect(page.getByText('已发送至邮箱 linyi@example.com')).toBeVisible()
  await expect.poll(() => service.outbox.length).toBe(1)
  await page.clock.runFor(20_000)
  await page.reload()
  // The pattern takes 0 to 49 seconds. After 20 seconds a continued count is within that range,
  // while one started again at about a minute would not be.
  await expect(page.getByText(/^[1-4]?\dS重新发送/)).toBeVisible()
  expect(service.outbox).toHaveLength(1)

  const code = page.getByLabel('请输入验证码')
  const [sent] = service.outbox
  // A complete code is checked without a button, which is why filling the field is enough here.
  await code.fill('000000')
  await expect(page.getByText('验证码错误请重试')).toBeVisible()
  const { sentAt } = sent!
  // Moving the time of sending to zero makes the right code an expired one, without waiting for it
  // to age.
  sent!.sentAt = 0
  // Typing takes the place of the wrong one.
  await code.pressSequentially(sent!.code)
  await expect(page.getByText('验证码已过期，请重新获取验证码')).toBeVisible()
  // Also the same once more
  await page.keyboard.insertText(sent!.code)
  // Three checks: the wrong code, the expired one, and the same expired one entered again. An
  // unchanged value must still be sent.
  await expect.poll(() => service.requestsTo('/v2/user/account/checkCode').length).toBe(3)
  sent!.sentAt = sentAt
  // With the time restored the same code is valid. Removing and retyping its last digit completes
  // the field again and so sets off another check.
  await code.press('Backspace')
  await code.pressSequentially(sent!.code.at(-1)!)

  await page.getByPlaceholder('新密码').fill('new-password')
  await page.getByPlaceholder('再次输入').fill('new-password')
  await page.getByRole('button', { name: '完成' }).click()
  await expect(page.getByText('密码修改成功')).toBeVisible()
  await expect(page).toHaveURL(/#\/setting$/)
  expect(service.data.passwords[lin.userId]).toBe('new-password')
  // The finished change clears the countdown, so that it cannot delay the next code.
  expect(await keysOf(page)).not.toContain('_code_time')
})

test('a phone changes after a code to the old one and one to the new one', async ({ app, page, service }) => {
  await page.clock.install()
  await app.open('/setting/accountSecurity', { signedInAs: lin, shell: 'android' })
  await page.getByRole('button', { name: '更换手机号' }).click()
  await page.getByRole('button', { name: '发送验证' }).click()
  await expect.poll(() => service.outbox.length).toBe(1)
  // Who turns back and comes again gets another code.
  await page.goBack()
  await page.getByRole('button', { name: '更换手机号' }).click()
  await page.getByRole('button', { name: '发送验证' }).click()
  // Unlike a reload, leaving the step and entering it again sends a second code although the first
  // countdown has not run out.
  await expect.poll(() => service.outbox.length).toBe(2)
  const code = page.getByLabel('请输入验证码')
  await code.fill(service.outbox[1]!.code)

  const field = page.getByPlaceholder('请输入手机号')
  // The field must refuse a blank, the present number and one that belongs to somebody else, each
  // with its own words, before any code is sent.
  for (const [phone, text] of [
    [' ', '手机号不可为空'],
    [lin.phone!, '新手机号不可与原手机号相同'],
    [chen.phone!, '该手机号码已被使用，请填写其他手机号码'],
  ] as const) {
    await field.fill(phone)
    await page.getByRole('button', { name: '获取验证码' }).click()
    await expect(page.getByText(text)).toBeVisible()
  }
  await field.fill('13900000009')
  await page.getByRole('button', { name: '获取验证码' }).click()
  await expect(page.getByText('已发送至手机 13900000009')).toBeVisible()
  // 61 seconds take the page past the end of the countdown, and only then can a code be requested
  // again.
  await page.clock.runFor(61_000)
  await page.getByRole('button', { name: '重新发送' }).click()
  // Two codes went to the old number and two to the new one. The three refused entries sent none,
  // so the newest is at index 3.
  await expect.poll(() => service.outbox.length).toBe(4)
  await code.fill(service.outbox[3]!.code)
  await expect(page.getByText('修改手机号成功')).toBeVisible()
  await expect(page).toHaveURL(/#\/setting$/)
  const told = app.shellCalls.filter(({ method }) => method === 'setUserInfo').at(-1)
  // The shell keeps its own copy of the user, so it must be told the new number; its latest call
  // counts.
  expect(told?.data).toMatchObject({ phone: '13900000009' })
  await page.getByRole('button', { name: '账号安全' }).click()
  await expect(page.getByText('139****0009')).toBeVisible()
  await page.getByRole('button', { name: '更换手机号' }).click()
  // The next change must send its code to the new number, which shows that the page no longer uses
  // the old record.
  await expect(page.getByText(/验证码的短信至 139\*{4}0009$/)).toBeVisible()
  const reports = JSON.stringify(service.requests.filter(({ path }) => path.includes('statement')))
  // Usage reports must contain neither the new nor the old phone number in full.
  expect(reports).not.toMatch(/13900000009|13800000001/)
})

test('too many codes and an unreachable service have their own words', async ({ app, page, service }) => {
  app.expectError(/Failed to load resource/)
  service.reply('/v2/user/account/sendCode', { code: 10010 })
  await app.open(CODE_STEP, { signedInAs: lin })
  await expect(page.getByText('操作频繁，稍后重试')).toBeVisible()
  // The page is loaded already, so going offline hits the check that the sixth digit sets off.
  await page.context().setOffline(true)
  await page.getByLabel('请输入验证码').fill('123456')
  await expect(page.getByText('无法连接')).toBeVisible()
})

test('who has no e-mail address yet adds one', async ({ app, page, service }) => {
  // The address is emptied at the service before the sign-in, so the session starts without one.
  service.data.people.find(({ userId }) => userId === newcomer.userId)!.email = ''
  await app.open('/setting/accountSecurity', { signedInAs: newcomer })
  await page.getByRole('button', { name: '更换邮箱' }).click()
  await page.getByPlaceholder('请输入邮箱').fill('xu@example.com')
  await page.getByRole('button', { name: '获取验证码' }).click()
  await expect(page.getByText('已发送至邮箱 xu@example.com')).toBeVisible()
  // The reload comes between sending and checking. The page must still know which new address the
  // code belongs to, and the first code must remain usable.
  await page.reload()
  await page.getByLabel('请输入验证码').fill(service.outbox[0]!.code)
  await expect(page.getByText('修改邮箱成功')).toBeVisible()
  expect(await app.stored('userInfo')).toMatchObject({ email: 'xu@example.com' })
})

test('the service account is unbound, and an account with roles stays', async ({ app, page, service }) => {
  service.data.weChatBindings[wang.userId] = 'wechat-wang'
  await app.open('/setting/accountSecurity?num=1', { signedInAs: wang })
  await page.getByRole('button', { name: '解绑' }).click()
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(page.getByText('微信服务号')).toBeHidden()

  await page.getByRole('button', { name: '注销账户' }).click()
  // Someone who holds roles in the community is told to hand them over first; the dialog just
  // closes and the account stays.
  await page.getByRole('dialog', { name: '请先转让你的社区身份' }).getByText('我知道了').click()
  await expect(page.getByRole('dialog')).toBeHidden()
  await app.open('/setting/accountSecurity?num=2')
  // Another entry is awaited first, so that the missing one is not merely late.
  await expect(page.getByText('更换邮箱')).toBeVisible()
  await expect(page.getByText('注销账户')).toBeHidden()
})

test('a closed account leaves nothing behind', async ({ app, page, service }) => {
  await app.open('/404', { lang: 2, stored: { munityId: 'munity-east' } })
  await openFromOutside(page, service, newcomer, '/setting/accountSecurity')
  await page.getByRole('button', { name: '注销账户' }).click()
  const dialog = page.getByRole('dialog', { name: '用户注销重要提示' })
  service.reply('/v2/user/account/unRegister', { code: 10002, message: '请稍后再试' })
  await dialog.getByText('同意并注销').click()
  // The refusal leaves the dialog open, and the second click goes through.
  await expect(page.getByText('请稍后再试')).toBeVisible()
  await dialog.getByText('同意并注销').click()
  await expect(page).toHaveURL(/#\/login$/)
  await page.reload()
  await expectNothingLeft(page)
  // The person must also be gone from the service, not just signed out in the browser.
  expect(service.data.people.map(({ userId }) => userId)).not.toContain(newcomer.userId)
})

for (const shell of SHELLS) {
  test(`${shell}: language, version and the end of an account`, async ({ app, page }) => {
    // Routine calls about language, loading and the look of the bars are left out, so that the
    // lists below can be compared as a whole.
    const calls = () =>
      app.shellCalls.filter(({ method }) => !/getLang|webLoadFinish|Bar|Background/.test(method))
    await page.clock.install()
    await app.open('/setting/about', { signedInAs: newcomer, shell })
    await page.getByRole('button', { name: '检查更新' }).click()
    await expect.poll(calls).toEqual([{ method: 'checkVersion', data: '' }])

    await app.open('/setting/language')
    await page.getByText('English').click()
    await page.getByRole('button', { name: '完成' }).click()
    await page.getByRole('button', { name: '取消' }).click()
    // Cancelling the question puts the choice back to the language in use.
    await expect(page.getByRole('radio', { name: '简体中文' })).toBeChecked()
    await page.getByText('English').click()
    await page.getByRole('button', { name: '完成' }).click()
    await page.getByRole('button', { name: '确定' }).click()
    await expect(page).toHaveURL(/#\/today$/)
    expect(await app.stored('lang')).toBe(1)
    // The shell is told after a delay, so the clock is moved on. The first call, the version
    // check, is cut off; the language must be set before the reload is asked for.
    await page.clock.runFor(1500)
    await expect
      .poll(() => calls().slice(1))
      .toEqual([
        { method: 'setLang', data: { lang: 1 } },
        { method: 'webReload', data: '' },
      ])

    await page.goto('/#/setting/accountSecurity')
    // The names are given in both languages, because the page may show either after the change.
    await page.getByRole('button', { name: /注销账户|Cancel Account/ }).click()
    await page.getByRole('button', { name: /同意并注销|Agree and Cancel/ }).click()
    // Today may have asked for a sign-in by now.
    await expect.poll(calls).toContainEqual({ method: 'setUserInfo', data: shell === 'ios' ? {} : '' })
    // Harmony's shell leaves the screen itself.
    await expect(page).toHaveURL(shell === 'harmony' ? /accountSecurity$/ : /#\/today$/)
  })
}

test('a browser starts again on Today in the other language', async ({ app, page }) => {
  // The dialog's signs may still be on their way.
  app.expectError(/ERR_INTERNET_DISCONNECTED/)
  // An iPhone's user agent without a shell makes this a plain browser, which has to load the page
  // again by itself.
  await app.open('/setting/language', { signedInAs: lin, userAgent: IPHONE })
  await page.getByText('English').click()
  await page.getByRole('button', { name: '完成' }).click()
  // The page would not come back.
  await page.context().setOffline(true)
  await page.getByRole('button', { name: '确定' }).click()
  // Offline, the page must stay and say so. The dialog remains open, so the same button works once
  // the connection is back.
  await expect(page.getByText('无法连接')).toBeVisible()
  await page.context().setOffline(false)
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.locator('html')).toHaveAttribute('lang', 'en')
  await expect(page.getByRole('navigation').getByText('Today')).toBeVisible()
  await expect(page).toHaveURL(/#\/today$/)
  // An iPhone's browser has no app to update.
  await app.open('/setting/about')
  await expect(page.getByText('Service Call')).toBeVisible()
  await expect(page.getByText('Check version')).toBeHidden()
})

test('help: by category, by search, and back from an answer', async ({ app, page, service }) => {
  await app.open('/helpCenter', { signedInAs: lin })
  await expect(page.getByText('Hi，林一')).toBeVisible()
  await page.getByRole('tab', { name: '特训营' }).click()
  await page.getByText('如何提交特训营作业？').click()
  await page.getByRole('button', { name: '图片 2' }).click()
  await expect(page.locator('.van-image-preview')).toBeVisible()
  // The first step back closes the picture and the second leaves the answer.
  await page.goBack()
  await page.goBack()

  const rows = page.getByRole('main').getByRole('listitem')
  await expect(rows).toHaveCount(2)
  // One request came from opening the page and one from choosing the category. Coming back from
  // the answer must show the list without a third.
  expect(service.requestsTo('/v2/user/qa/questionTitleList')).toHaveLength(2)
  const search = page.getByRole('searchbox')
  await search.pressSequentially('手机号')
  await expect(rows).toHaveText(['换了手机号，怎样登录？'])
  // The typing continues behind the earlier text, so the search is now for both parts together and
  // finds nothing.
  await search.pressSequentially('丢了')
  await expect(page.getByText('暂无内容')).toBeVisible()
  // Choosing a category shows its two questions again although the search text stays in the field.
  await page.getByRole('tab', { name: '特训营' }).click()
  await expect(rows).toHaveCount(2)
  await expect(search).toHaveValue('手机号丢了')
})

test('the legal texts are there for guests, in the app and as pages of their own', async ({ app, page }) => {
  // Each row holds the route in the app, the name of the separate page, its title, and a passage
  // in Chinese and in English.
  for (const [route, name, title, text, english] of [
    [
      '/serviceAgreement',
      'service',
      '澜屿知行服务协议',
      '最近更新：2018年3月1日',
      'Last updated: 1 March 2018',
    ],
    ['/privacyStatement', 'private', '澜屿知行隐私声明', '澜屿知行个人信息保护负责人', 'one-tap sign-in'],
  ] as const) {
    await app.open(route, { lang: 1 })
    await expect(page.getByRole('heading', { level: 1 })).toBeVisible()
    await expect(page.getByText(english).first()).toBeVisible()
    // With this client stored, the text appears without the page's own heading.
    await app.open(route, { lang: 2, stored: { client: 'WECHAT' } })
    await expect(page.getByText(text)).toBeVisible()
    await expect(page.getByRole('heading', { level: 1 })).toBeHidden()

    // This address has no hash: the text is also a page of its own, with its title in the
    // document.
    await page.goto(`/about/${name}`)
    await expect(page).toHaveTitle(title)
    await expect(page.getByText(text)).toBeVisible()
  }
  await app.open('/copyright', { lang: 1 })
  await expect(page.getByText('Copyright Notification')).toBeVisible()
})
