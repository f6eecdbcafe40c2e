import type { Page } from '@playwright/test'
import type { LoggedRequest } from '../sample-service/service'
import type { Person } from '../sample-service/data/people'
import { chen, expect, lin, newcomer, test } from './support/fixtures'

/**
 * Belongs to nobody in the sample data until a test binds it or registers with it.
 */
const PHONE = '13900000009'
/** Who is signed in, as the browser tells it: the page may be loading. */
async function storedUser(page: Page): Promise<string | undefined> {
  const { origins } = await page.context().storageState()
  // The value is JSON text. Without such a key the function gives undefined, which the tests read
  // as nobody signed in.
  const record = origins.flatMap(({ localStorage }) => localStorage).find(({ name }) => name === 'userInfo')
  return record && JSON.parse(record.value).userId
}
/**
 * Names what was reported, in order. A body either carries its statement as JSON text under `xapi`
 * or is the statement itself. Of each verb the part after the last slash is kept, and opened
 * screens are left out, as they would blur the list.
 */
const verbsOf = (requests: LoggedRequest[]) =>
  requests
    .map(({ body }) => (body.xapi ? JSON.parse(String(body.xapi)) : body).verb as string)
    .map((verb) => verb.split('/').pop())
    .filter((verb) => verb !== 'accessed')

test('password: refused, then signed in and back where the sign-in was asked for', async ({
  app,
  page,
  service,
}) => {
  // Encoded twice, so that the question mark and the equals sign of the inner address aren't read
  // as part of the outer one.
  const redirect = encodeURIComponent(encodeURIComponent('/message?shareVisitId=visit-7'))
  await app.open(`/login?redirect=${redirect}`, { lang: 2, shell: 'android' })
  await page.getByRole('button', { name: '登录' }).click()
  await expect(page.getByText('请阅读并勾选页面协议')).toBeVisible()

  await page.getByRole('checkbox').check()
  await page.getByRole('button', { name: '登录' }).click()
  await expect(page.getByText('账号或密码错误')).toBeVisible()
  await page.getByPlaceholder('手机号 / 邮箱 / 学号').fill(lin.phone!)
  // Goes on by keyboard on purpose: Tab has to lead from the account to the password field, which
  // is checked below by its value.
  await page.keyboard.press('Tab')
  await page.keyboard.type('wrong')
  await page.getByRole('button', { name: '登录' }).click()
  // The button was tapped three times but two requests are expected: the tap without the ticked
  // box sends nothing.
  await expect.poll(() => service.requestsTo('/v1/login').length).toBe(2)
  // A refusal leaves the typed password in its field, so that it can be corrected.
  await expect(page.getByPlaceholder('你的密码')).toHaveValue('wrong')

  await page.getByRole('checkbox').uncheck()
  await app.signIn()
  await expect(page).toHaveURL(/#\/message\?shareVisitId=visit-7$/)
  expect(await storedUser(page)).toBe(lin.userId)
  expect(app.shellCalls.find(({ method }) => method === 'setUserInfo')?.data).toMatchObject({
    userId: lin.userId,
  })
  // The visit id stood only in the address behind the sign-in. It reaches the service together
  // with the user, which shows that the whole query has survived.
  expect(service.data.shareVisits).toEqual([{ shareVisitId: 'visit-7', userId: lin.userId }])
  expect(verbsOf(service.requests.filter(({ path }) => path.includes('/xapi/')))).toContain('logged-in')
})

test('a service that is away, slow or tells nonsense leaves the sign-in usable', async ({
  app,
  page,
  service,
}) => {
  app.expectError(/Failed to load resource/)
  await app.open('/login', { lang: 2 })
  // Signs in, expects the given message and checks that no user was stored. `uncheck` does nothing
  // to an empty box, so this works on a fresh form as well as on a used one.
  async function expectFailure(text: string) {
    await page.getByRole('checkbox').uncheck()
    await app.signIn()
    await expect(page.getByText(text)).toBeVisible()
    // No answer is no refusal.
    await expect(page.getByText('账号或密码错误')).toBeHidden()
    expect(await storedUser(page)).toBeUndefined()
  }
  await page.context().setOffline(true)
  await expectFailure('无法连接')
  await page.context().setOffline(false)
  // A failing gateway reads like a lost connection. An answer that is no JSON, or one without
  // data, did arrive and gets the other message.
  for (const [answer, text] of [
    [{ status: 502 }, '无法连接'],
    [{ body: '<html>' }, '操作失败'],
    [{ data: null }, '操作失败'],
  ] as const) {
    // The reload clears the message of the round before, which could otherwise pass for the new
    // one.
    await page.reload()
    service.reply('/v1/login', answer)
    await expectFailure(text)
  }

  // Holding the answer leaves time for a second attempt, here by Enter, while the first is still
  // open. The form is still filled from the last round.
  const release = service.hold('/v1/login')
  await page.getByRole('button', { name: '登录' }).click()
  await page.getByPlaceholder('你的密码').press('Enter')
  // The listener has to stand before the answer is released, or a quick reload would be missed.
  const reloaded = page.waitForEvent('load')
  release()
  await reloaded
  await expect(page).toHaveURL(/#\/today$/)
  await expect(page.getByRole('heading', { name: '林一' })).toBeVisible()
  // Three spoilt answers and this sign-in make four. The attempt without a network never reached
  // the service, and Enter added none.
  expect(service.requestsTo('/v1/login')).toHaveLength(4)
  // Today has started once.
  expect(service.requestsTo('/v2/c/squares/getEverydayTip')).toHaveLength(1)
})

test('a network lost right after the sign-in takes neither the page nor its screen', async ({
  app,
  page,
}) => {
  app.expectError(/Failed to load resource/)
  await app.open('/topic?id=topic-feedback', { lang: 2 })
  // The order matters: the real answer is fetched while there is a network, then the network goes,
  // and only then does the page get the answer. It is signed in, but whatever it asks next fails.
  await page.route('**/v1/login', async (route) => {
    const response = await route.fetch()
    await page.context().setOffline(true)
    await route.fulfill({ response })
  })
  await app.signIn()
  // The screen that was asked for comes up and offers to try again, instead of falling back to the
  // sign-in.
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await page.context().setOffline(false)
  // Nobody taps the button: the content has to come by itself once the network is back.
  await expect(page.getByText('如何给出建设性反馈').first()).toBeVisible()
})

test('code: one message for two taps, a reload goes on counting, then signed in', async ({
  app,
  page,
  service,
}) => {
  await app.open('/', { lang: 2 })
  await page.getByText('获取验证码').click()
  await expect(page.getByText('请输入手机号或者邮箱')).toBeVisible()

  // The spaces around the address must be dropped, or the service wouldn't know the account.
  await page.getByPlaceholder('手机号 / 邮箱').fill(` ${lin.email} `)
  // With the answer held, both taps fall into the time before the countdown starts.
  const release = service.hold('/v2/user/account/sendCode')
  await page.getByText('获取验证码').dblclick()
  release()
  await expect(page.getByText('已发送验证码')).toBeVisible()
  await expect(page.getByText(/^5\d ?S 后可重新获取/)).toBeVisible()
  await page.reload()
  // The counter goes on after the reload, so the code can't be asked for again just by loading the
  // page anew.
  await expect(page.getByText(/^[56]\d ?S 后可重新获取/)).toBeVisible()
  expect(service.outbox).toHaveLength(1)

  await page.getByPlaceholder('手机号 / 邮箱').fill(lin.email!)
  await page.getByRole('checkbox').check()
  const submit = page.getByRole('button', { name: '登录/注册' })
  const code = page.getByPlaceholder('验证码')
  await submit.click()
  // An empty code gets a message of its own; a wrong one, tried next, is answered like a wrong
  // password.
  await expect(page.getByText('请输入验证码')).toBeVisible()
  await code.fill('000000')
  await submit.click()
  await expect(page.getByText('账号或密码错误')).toBeVisible()

  const [sent] = service.outbox
  await code.fill(sent!.code)
  const { sentAt } = sent!
  // `sent` is the service's own record, so changing it ages the code: with 0 it counts as sent in
  // 1970. The right code is then refused as expired.
  sent!.sentAt = 0
  await submit.click()
  await expect(page.getByText('验证码已过期，请重新获取验证码')).toBeVisible()
  // With the time restored the same code signs in, so the refused attempts haven't used it up.
  sent!.sentAt = sentAt
  await submit.click()
  await expect(page).toHaveURL(/#\/today$/)
  expect(await storedUser(page)).toBe(lin.userId)
  // Who is signed in doesn't see the sign-in again.
  await app.open('/register')
  await expect(page).toHaveURL(/#\/today$/)
})

test('an unknown phone is bound to a company account or registered', async ({ app, page, service }) => {
  async function proveUnknownPhone() {
    await app.open('/register', { lang: 2 })
    await page.getByPlaceholder('手机号 / 邮箱').fill(PHONE)
    await page.getByText('获取验证码').click()
    await expect(page.getByText('已发送验证码')).toBeVisible()
    // The latest message is taken, because this helper runs twice and the outbox keeps the earlier
    // code.
    await page.getByPlaceholder('验证码').fill(service.outbox.at(-1)!.code)
    await page.getByRole('checkbox').check()
    await page.getByRole('button', { name: '登录/注册' }).click()
  }
  const popup = page.getByRole('dialog', { name: '绑定企业账号' })

  await proveUnknownPhone()
  await expect(popup.getByRole('button', { name: '登录' })).toBeDisabled()
  await popup.getByPlaceholder('账号').fill(lin.email!)
  await popup.getByPlaceholder('密码').fill('lanyu2026')
  await popup.getByRole('button', { name: '登录' }).click()
  // This account has a phone already and may not get another. The password typed here stays in the
  // popup for the next account.
  await expect(page.getByText('该账号已绑定手机号')).toBeVisible()
  await popup.getByPlaceholder('账号').fill(newcomer.email!)
  await popup.getByRole('button', { name: '登录' }).click()
  await expect(page.getByText('绑定成功')).toBeVisible()
  await expect(page).toHaveURL(/#\/today$/)
  expect(await storedUser(page)).toBe(newcomer.userId)

  // The binding has put the number on the newcomer's record. Taking it off makes the phone unknown
  // again for the second half.
  service.data.people.find(({ phone }) => phone === PHONE)!.phone = ''
  await proveUnknownPhone()
  await popup.getByRole('button', { name: '我没有企业账号，注册为新用户' }).click()
  await expect(page).toHaveURL(/#\/today$/)
  // A newly registered person is appended to the list, so the last one must be the user.
  expect(await storedUser(page)).toBe(service.data.people.at(-1)!.userId)
})

test('a forgotten password is replaced', async ({ app, page, service }) => {
  await app.open('/login', { lang: 2 })
  await page.getByText('找回密码').click()
  // What was proven first is no longer meant.
  service.reply('/v2/user/account/checkCode', { data: true })
  // The first proof, let through by the prepared answer, is for another person. After the step
  // back a second person is proven, and the new password must go to that one alone.
  await page.getByPlaceholder('你的手机号').fill(chen.phone!)
  // A reload for a missing file would forget what was proven.
  await page.route(/assets\/.*assword.*\.js/, (route) => route.abort())
  await page.getByRole('button', { name: '下一步' }).click()
  await expect(page.getByPlaceholder('修改密码')).toBeVisible()
  await page.goBack()
  await page.getByRole('tab', { name: '邮箱' }).click()
  await page.getByText('获取验证码').click()
  await expect(page.getByText('请输入邮箱')).toBeVisible()
  await page.getByPlaceholder('你的邮箱').fill('nobody@example.com')
  await page.getByText('获取验证码').click()
  // An address without an account gets a message on the screen but no code, so the first entry in
  // the outbox is the one sent next.
  await expect(page.getByText('我们找不到与你输入的手机匹配的账户')).toBeVisible()
  await page.getByPlaceholder('你的邮箱').fill(lin.email!)
  await page.getByText('获取验证码').click()
  await expect(page.getByText('已发送验证码')).toBeVisible()
  await page.getByPlaceholder('验证码').fill('000000')
  await page.getByRole('button', { name: '下一步' }).click()
  await expect(page.getByText('验证码错误')).toBeVisible()
  await page.getByPlaceholder('验证码').fill(service.outbox[0]!.code)
  await page.getByRole('button', { name: '下一步' }).click()

  const save = page.getByRole('button', { name: '完成' })
  const [password, repeated] = [page.getByPlaceholder('修改密码'), page.getByPlaceholder('再次输入')]
  // The first pair has five characters, one below the minimum of six; the second pair differs in
  // its last letter.
  for (const [first, second, text] of [
    ['12345', '12345', '密码需为6-16位字符'],
    ['new-password', 'new-passwort', '前后密码不一致，请重新输入'],
  ] as const) {
    await password.fill(first)
    await repeated.fill(second)
    await save.click()
    await expect(page.getByText(text)).toBeVisible()
  }
  // The first field still holds the value of the last round. Spaces around the repetition are
  // ignored, and the service stores the password without them.
  await repeated.fill(' new-password ')
  await save.click()
  await expect(page.getByText('密码修改成功')).toBeVisible()
  await expect(page).toHaveURL(/#\/login$/)
  expect(service.data.passwords[lin.userId]).toBe('new-password')
})

test('a link may end the session before the sign-in', async ({ app, page }) => {
  await app.open('/login?clear_flag=1', {
    signedInAs: lin,
    stored: { munityId: 'munity-east', client: 'H5' },
  })
  await expect(page.getByRole('button', { name: '登录' })).toBeVisible()
  expect(await page.evaluate(() => Object.keys(localStorage))).not.toContain('userInfo')
  // The entry clears what belongs to the former session, such as `munityId`, but keeps `client`.
  // Stored values are JSON text, hence the quotes within the quotes.
  expect(await page.evaluate(() => [localStorage.munityId, localStorage.client])).toEqual([undefined, '"H5"'])
})

test('a session in the address counts once, and a copied address hands over none', async ({
  app,
  page,
  service,
}) => {
  await app.open('/404', { lang: 2 })
  // Signs a person in at the service and builds an address that carries the session. `ours` is
  // defined further down, which works because this runs only after the whole module has been read.
  const addressOf = (person: Person) => {
    const record = service.signIn(service.data.people.find(({ userId }) => userId === person.userId)!)
    return `/?token=${record.token}&userInfo=${ours(JSON.stringify(record))}`
  }
  const [first, second] = [addressOf(lin), addressOf(chen)]
  // The second address arrives while the first person is signed in and has to replace that
  // session.
  for (const [address, { userId }] of [
    [first, lin],
    [second, chen],
  ] as const) {
    await page.goto(address)
    // Nothing may stand between the slash and the hash: token and record must have left the
    // address, or copying it would hand over the session.
    await expect(page).toHaveURL(/\/#\/today$/)
    expect(await storedUser(page)).toBe(userId)
  }
  await app.open('/userInfo')
  await page.getByRole('button', { name: '退出登录' }).click()
  await expect(page).toHaveURL(/#\/login/)
  // Both addresses have done their work. After signing out, neither may bring its session back.
  for (const address of [first, second]) {
    await page.goto(address)
    await expect(page).toHaveURL(/\/#\/register$/)
  }
})

test('a second tab follows who signs in and out', async ({ app, page, service }) => {
  await app.open('/today', { signedInAs: lin })
  // A page of the same context shares the storage with the first one, as two tabs of a browser do.
  const other = await page.context().newPage()
  await other.goto(page.url())
  const greeting = (name: string) => other.getByRole('heading', { name })
  await expect(greeting('林一')).toBeVisible()

  const renamed = { ...(await app.stored<object>('userInfo')), realname: '林一一' }
  service.reply('/v2/exchangeRole', { data: renamed })
  // The call makes the first tab fetch its user again, which gets the prepared name. The other tab
  // isn't touched and must follow.
  await page.evaluate(() => window.web!.updateUserInfo!(2))
  await expect(page.getByRole('heading', { name: '林一一' })).toBeVisible()
  await expect(greeting('林一一')).toBeVisible()

  await app.open('/userInfo')
  await page.getByRole('button', { name: '退出登录' }).click()
  // The other tab is checked before somebody else signs in, so that signing out is seen to arrive
  // by itself.
  await expect(greeting('林一一')).toBeHidden()
  await app.signIn(chen)
  await expect(greeting('陈也')).toBeVisible()
})

test('a guest who turns back from the sign-in is asked again', async ({ app, page }) => {
  const go = (path: string) => page.evaluate((hash) => void (location.hash = hash), path)
  await app.open('/404', { lang: 2 })
  await expect(page.getByText('页面不存在')).toBeVisible()
  // The same address twice: the second request must not be taken for one already dealt with. The
  // way to the sign-in may add only one history step, since a single step back returns to /404.
  for (const path of ['/campus', '/campus']) {
    await go(path)
    await expect(page).toHaveURL(/#\/login\?redirect=%252Fcampus$/)
    await page.goBack()
    await expect(page).toHaveURL(/#\/404$/)
  }
})

/**
 * The piece of the app's global object that a test uses to send a request the way the app does.
 */
interface AppGlobals {
  $http: { get(path: string): Promise<unknown> }
}

/** Puts stand-ins for the SDKs of the hosts into the page; runs in the browser. */
function installHosts({ code, user }: { code: string; user?: unknown }): void {
  // The hosts name their callbacks differently: some take `success` and `fail`, others `onSuccess`
  // and `onFail`.
  type Ask = Record<'success' | 'fail' | 'onSuccess' | 'onFail', (answer?: unknown) => void>
  // One function serves both kinds and calls whichever callback was passed. Without a code it
  // reports a failure. Playwright sends the text of the function to the browser, so it can use
  // only its argument and nothing else of this module.
  const authorize = ({ success, fail, onSuccess, onFail }: Ask) =>
    code ? (success ?? onSuccess)({ code }) : (fail ?? onFail)()
  Object.assign(window, {
    tt: { requestAuthCode: authorize },
    h5sdk: { config: ({ onSuccess }: Ask) => onSuccess() },
    dd: {
      env: { platform: 'notInDingTalk' },
      ready: (call: () => void) => call(),
      runtime: { permission: { requestAuthCode: authorize } },
    },
    VNBridge: { oldApi: { vnGetLoginInfo: async () => user } },
  })
}

/**
 * What the partner's bridge tells of its user. On the way to the exchange `empId` becomes
 * `userId`, `name` becomes `realName` and `photo` becomes `avatar`. A company named in the address
 * goes before the one given here.
 */
const partnerUser = { empId: 'emp-1', enterpriseId: 'partner-1', name: '林一', photo: 'p.png' }
const ours = (address: string) => encodeURIComponent(address)
/**
 * Callers append their `refreshUrl`. The token has to be passed on as it stands, still as a%2Fb,
 * while the name is decoded to 林一.
 */
const SSO = '/sso?token=a%2Fb&userId=u1&ts=1&appId=app&realName=%E6%9E%97%E4%B8%80'

// Where a user arrives from, what the exchange is told, and where the user ends: signed in, in each case.
for (const { title, address, exchange, sent, client, end = '/today', isReported, agent } of [
  {
    title: 'Feishu in a browser',
    address: '/feishu?enterpriseId=e1&code=c1#/feishu?redirect=%252Fmessage%253Fa%253D1',
    exchange: '/thirdMergerSso',
    sent: { enterpriseId: 'e1', userCode: 'c1', agentId: '' },
    client: 'FEISHUH5',
    end: '/message?a=1',
    isReported: true,
  },
  {
    title: 'the Feishu client',
    address: '/#/feishu-app?redirect=%252Fx%252Flesson%253Fcode%253DA%2526versionId%253DB',
    exchange: '/v2/feishuAuth',
    sent: { code: 'c1' },
    client: 'FEISHUH5',
    end: '/lesson?code=A&versionId=B',
    agent: 'Lark/7.1',
  },
  {
    title: 'an outside system',
    address: `${SSO}&refreshUrl=${ours('https://any.example.com/message?a=1')}`,
    exchange: '/login',
    sent: { token: 'a%2Fb', realName: '林一', company: '' },
    end: '/message?a=1',
  },
  {
    title: 'an outside system with an unknown address',
    address: `${SSO}&refreshUrl=${ours('https://any.example.com/nowhere')}`,
    exchange: '/login',
    sent: { userId: 'u1' },
  },
  {
    title: 'WeCom',
    address: '/workWechat?code=c1&enterpriseId=e1',
    exchange: '/workWechatSso',
    sent: { enterpriseId: 'e1', userCode: 'c1', client: 'WWTH5' },
    client: 'WWTH5',
    end: '/campus',
    isReported: true,
  },
  {
    title: 'WeCom with an address that is not ours',
    address: `/workWechat?code=c1&enterpriseId=e1&refreshUrl=${ours('https://evil.example.net/')}`,
    exchange: '/workWechatSso',
    sent: {},
    client: 'WWTH5',
    isReported: true,
  },
  {
    title: 'DingTalk',
    address: '/dingTalk?corpId=corp&enterpriseId=e1',
    exchange: '/dingTalkInSso',
    sent: { enterpriseId: 'e1', userCode: 'c1', client: 'DTH5' },
    client: 'DTH5',
    isReported: true,
  },
  {
    title: 'the WeChat service account with an unreadable address',
    address: '/weChatServiceNumber?openId=o1&redirect_uri=%25E0%25A4%25A',
    exchange: '/v2/weChatEnterpriseLogin',
    sent: { openId: 'o1' },
    client: 'H5',
    isReported: true,
  },
  {
    title: 'the partner platform',
    address: '/vennor?type=3&enterpriseId=own&client=VN',
    exchange: '/vornLogin',
    sent: { userId: 'emp-1', enterpriseId: 'own', type: 3, realName: '林一', avatar: 'p.png' },
    client: 'VN',
    agent: 'Vennor/1',
  },
  {
    title: 'the gateway of a client firm',
    address: `/mqy?x-token=t1&x-timestamp=5&refresh_url=${ours('javascript:alert(1)')}`,
    exchange: '/mingqiaoMusicToken',
    sent: { token: 't1', timestamp: '5' },
    client: 'H5',
  },
]) {
  test(`signed in on arrival from ${title}`, async ({ app, page, service }) => {
    // A guest can see this screen, so the language is stored without a sign-in coming between.
    // Where a case names no agent, the browser keeps its own.
    await app.open('/404', { lang: 2, userAgent: agent })
    await page.addInitScript(installHosts, { code: 'c1', user: partnerUser })
    // Some entries differ from the open page only behind the hash, and going there wouldn't load
    // anything. Leaving for an empty page forces a real load, in which the init script runs.
    await page.goto('about:blank')
    await page.goto(address)
    // Compares the whole hash. For the first case %252Fmessage%253Fa%253D1 is decoded to
    // %2Fmessage%3Fa%3D1 and then to /message?a=1.
    await expect(page).toHaveURL((url) => url.hash === `#${end}`)
    expect(await storedUser(page)).toBe(lin.userId)
    // Gives undefined where the entry stores no client, which matches the cases that name none.
    expect(await page.evaluate(() => localStorage.client && JSON.parse(localStorage.client))).toBe(client)
    // The session outlives the next call, also where the page address holds a token of somebody else's.
    await page.evaluate(() =>
      (window as unknown as { vm: AppGlobals }).vm.$http.get('/v2/c/system/getMenuList'),
    )
    // The stored token is JSON text, so the one in the user record is taken out and quoted again
    // before the two are compared.
    expect(await page.evaluate(() => localStorage.token)).toBe(
      await page.evaluate(() => JSON.stringify(JSON.parse(localStorage.userInfo!).token)),
    )
    // A copied address can't be handed in again.
    expect(page.url()).not.toMatch(/token=/)
    const [request] = service.requestsTo(exchange)
    // Some entries send their values in the query and others in the body. Both are merged, so that
    // a case needs to list only names and values.
    expect({ ...request!.query, ...request!.body }).toMatchObject(sent)
    const verbs = verbsOf(service.requests.filter(({ path }) => path.includes('/xapi/')))
    // The list is compared whole: a reporting entry does so once, and the others not at all.
    expect(verbs).toEqual(isReported ? ['logged-in'] : [])
  })
}

test('an arrival that is loaded again before the next screen comes goes on', async ({
  app,
  page,
  service,
}) => {
  await app.open('/404', { lang: 2 })
  const next = ours('https://any.example.com/message?a=1')
  for (const [address, exchange] of [
    [`${SSO}&refreshUrl=${next}`, '/login'],
    [`/feishu?enterpriseId=e1&code=c1#/feishu?redirect=%252Fmessage%253Fa%253D1`, '/thirdMergerSso'],
  ] as const) {
    await page.goto('about:blank')
    // A handler that neither answers nor continues leaves the request open, so the next screen
    // can't come.
    await page.route(/assets\/Message-/, () => undefined)
    await page.goto(address)
    // The mark in the history state tells that the exchange is done. Reloading earlier would test
    // something else.
    await expect.poll(() => page.evaluate(() => history.state?.hasLanded)).toBe(true)
    await page.unroute(/assets\/Message-/)
    await page.reload()
    await expect(page).toHaveURL(/#\/message\?a=1$/)
    // The reload goes on from what was stored. Handing in the same code a second time would show
    // up here as another request.
    expect(service.requestsTo(exchange)).toHaveLength(1)
    // Signs out for the next round. It has to happen while the page is still on the app's own
    // origin.
    await page.evaluate(() => localStorage.clear())
  }
})

test('who steps back to an entry goes on from there', async ({ app, page, service }) => {
  await app.open('/404', { lang: 2, signedInAs: lin })
  // The answer names a page of another host. Only its path is used, so the user ends on this app's
  // own /campus.
  service.reply('/workWechatSso', {
    data: { user: service.signIn(lin), refreshUrl: 'https://a.example/campus' },
  })
  await page.goto('/workWechat?code=c1&enterpriseId=e1')
  await expect(page).toHaveURL(/#\/campus$/)
  // The step back lands on the entry, whose code has been used. It must lead on to the start
  // without asking the service again.
  await page.goBack()
  await expect(page).toHaveURL(/#\/today$/)
  expect(service.requestsTo('/workWechatSso')).toHaveLength(1)
})

test('a spoilt arrival says what is missing or wrong, and stores nothing', async ({ app, page, service }) => {
  await app.open('/404', { lang: 2 })
  // Without a code the hosts refuse the authorisation, which is what the DingTalk case with both
  // ids needs.
  await page.addInitScript(installHosts, { code: '' })
  for (const [address, text, end] of [
    ['/feishu', '参数错误', '/feishu'],
    ['/sso?token=1&userId=1&ts=1&appId=1', '参数错误', '/sso'],
    ['/workWechat', '获取code失败', '/workWechat'],
    ['/workWechat?code=1', '获取企业Id失败', '/workWechat'],
    ['/dingTalk?enterpriseId=1', '获取code失败', '/dingTalk'],
    ['/dingTalk?enterpriseId=1&corpId=1', '授权失败', '/dingTalk'],
    ['/weChatServiceNumber', '参数错误', '/weChatServiceNumber'],
    ['/mqy', '未获取refresh_url', '/mqy'],
    ['/mqy?refresh_url=1', '操作失败', '/mqy'],
    ['/trn_sf_learning?refresh_url=1', '操作失败', '/trn_sf_learning'],
    ['/vennor', '不在vennor环境', '/vennor'],
    ['/agent', '操作失败', '/agent'],
    [`${SSO}&refreshUrl=1`, '操作失败', '/login'],
    ['/workWechat?code=1&enterpriseId=1', '获取企业信息失败', '/login'],
  ] as const) {
    // Both answers are set in each round, so it doesn't matter whether an address gets as far as
    // asking.
    service.reply('/login', { data: {} })
    service.reply('/workWechatSso', { code: 10002 })
    await page.goto(address)
    await expect(page.getByText(text)).toBeVisible()
    // An entry stays on its own screen with the message, or falls back to the sign-in, and in both
    // cases the token must have left the hash.
    await expect(page).toHaveURL(({ hash }) => hash.startsWith(`#${end}`) && !hash.includes('token'))
    expect(await storedUser(page)).toBeUndefined()
    // Who comes from Feishu has fewer settings.
    expect(await app.stored('client')).not.toBe('FEISHUH5')
  }
})

test('a refused partner entry ends the former session', async ({ app, page, service }) => {
  await app.open('/404', { signedInAs: chen, userAgent: 'Vennor/1' })
  // This entry asks the bridge for the user and needs no code, so it gets as far as the exchange,
  // which is then refused.
  await page.addInitScript(installHosts, { code: '', user: partnerUser })
  service.reply('/vornLogin', { code: 10002 })
  await page.goto('about:blank')
  await page.goto('/vennor?type=3')
  // The user arriving may be somebody other than the one stored, so a refusal must not go on with
  // the former session. The sign-in form has to appear.
  await expect(page).toHaveURL(/#\/login$/)
  await app.signIn(lin)
  await expect(page).toHaveURL(/#\/today$/)
  expect(await storedUser(page)).toBe(lin.userId)
})

test('arrivals without a session yet are sent to who can tell the user', async ({ app, page }) => {
  await app.open('/404', { lang: 2 })
  // Collects the addresses the browser leaves for. Each round takes its own out again, so an empty
  // list later means that nobody was sent away.
  const left: string[] = []
  await page.route(
    /example\.net|open\.feishu\.cn|open\.weixin\.qq\.com|user_sso_logout_v2|mergerSso/,
    (route) => {
      left.push(route.request().url())
      return route.fulfill({ body: 'outside' })
    },
  )
  // The company t1 has a sign-in service of its own here. The `enterpriseId=t1` inside the
  // addresses below picks it.
  const APP_SETTINGS = {
    SAML_DESTINATION_URLS: { production: { t1: 'https://idp.example.net/sso' } },
    MQY_GATEWAY_BASE_URL: { production: 'https://gateway.example.net' },
  }
  await page.route('**/config.js', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: `APP_SETTINGS = ${JSON.stringify(APP_SETTINGS)}` }),
  )
  const { origin } = new URL(page.url())
  // Two addresses to return to that differ in their host. The gateway entry passes its own on and
  // puts the app's start in place of the foreign one.
  const refresh = ours(`${origin}/mqy?a=1&enterpriseId=t1`)
  const foreign = ours('https://evil.example.com/x?a=1&enterpriseId=t1')
  // Only a part of each address is compared, since the rest may change from run to run. In the
  // last case the `state` isn't one that this browser was given, so the code isn't used and the
  // visitor is sent to ask anew.
  for (const [address, outside] of [
    ['/feishu?enterpriseId=e1', `?redirect_uri=${origin}/feishu?enterpriseId=e1&app_id=feishu-e1`],
    [`/mqy?refresh_url=${refresh}`, `https://gateway.example.net/qvx?from=H5&redirect=${refresh}`],
    [`/mqy?refresh_url=${foreign}`, `https://gateway.example.net/qvx?from=H5&redirect=${ours(`${origin}/`)}`],
    [`/trn_sf_learning?refresh_url=${refresh}`, 'https://idp.example.net/sso?SAMLRequest='],
    ['/agent?id=a1&token=t1', '/api/v1/operation/agent/mergerSso?agentId=a1&uid=user-linyi'],
    [
      '/bindWeChatSN?code=1&state=forged',
      `redirect_uri=${ours(`${origin}/bindWeChatSN`)}&response_type=code`,
    ],
  ] as const) {
    // Going to the entry adds one history step. Leaving it must replace that step and not add a
    // second one, which is why the length is expected to grow by one.
    const steps = await page.evaluate(() => history.length)
    await page.goto(address)
    await expect(page.getByText('outside')).toBeVisible()
    expect(left.pop()).toContain(outside)
    // Who steps back isn't signed in once more.
    expect(await page.evaluate(() => history.length)).toBe(steps + 1)
  }

  // Here a foreign address isn't replaced but refused: a message appears and the browser leaves
  // for nowhere.
  await page.goto(`/trn_sf_learning?refresh_url=${foreign}`)
  await expect(page.getByText('操作失败')).toBeVisible()
  expect(left).toEqual([])

  // A token left in a cookie belongs to an earlier session. The visitor goes through the sign-out
  // first and is given the entry's full address, so that the arrival can start again afterwards.
  await page.context().addCookies([{ name: 'token', value: 'old', url: origin }])
  await page.goto('/sso?token=1')
  await expect(page.getByText('outside')).toBeVisible()
  expect(left.pop()).toContain(`/openapi/user_sso_logout_v2?refreshUrl=${ours(`${origin}/sso?token=1`)}`)
})

test('a new Feishu user binds an account or registers', async ({ app, page, service }) => {
  await app.open('/404', { lang: 2, userAgent: 'Lark/7.1' })
  await page.addInitScript(installHosts, { code: 'new-user' })
  app.expectError(/502/)
  // The first exchange fails at the gateway. Trying again on the same screen must be enough,
  // without arriving anew.
  service.reply('/v2/feishuAuth', { status: 502 })
  await page.goto('/feishu-app')
  await page.getByRole('button', { name: '重试' }).click()
  await page.getByRole('button', { name: '我已有账号，马上绑定' }).click()
  await page.getByPlaceholder('你的手机号').fill(lin.phone!)
  await page.getByText('获取验证码').click()
  await expect(page.getByText('已发送验证码')).toBeVisible()
  const [bind, code] = [page.getByRole('button', { name: '绑定' }), page.getByPlaceholder('验证码')]
  await expect(bind).toBeDisabled()
  await code.fill('000000')
  await bind.click()
  await expect(page.getByText('账号或密码错误')).toBeVisible()
  await code.fill(service.outbox[0]!.code)
  await bind.click()
  await expect(page).toHaveURL(/#\/today$/)
  expect(await storedUser(page)).toBe(lin.userId)
  // The last request is taken because the wrong code made one before it. Phone and code travel in
  // the query, the name in the body.
  expect(service.requestsTo('/v2/feishuAuth2').at(-1)).toMatchObject({
    query: { phone: lin.phone, verifyCode: service.outbox[0]!.code },
    body: { name: '许嘉' },
  })

  // The session from the first half is still stored, yet the arrival asks its question again
  // instead of going on as that user.
  await page.goto('/feishu-app')
  await page.getByRole('button', { name: '我是新用户，马上注册' }).click()
  await expect(page).toHaveURL(/#\/today$/)
  expect(await storedUser(page)).toBe(service.data.people.at(-1)!.userId)
})

test('a learner binds their record to WeChat', async ({ app, page, service }) => {
  app.expectError(/Failed to load resource/)
  await app.open('/404', { lang: 2 })
  // WeChat sends the visitor back at once, as it does without asking anything.
  await page.route(/open\.weixin\.qq\.com/, (route) => {
    // Plays the outside page: it returns the `state` it was given, which the app needs to accept
    // the answer. The number of requests so far makes the code differ from visit to visit.
    const asked = new URL(route.request().url()).searchParams
    const address = `${asked.get('redirect_uri')}?code=wx-${service.requests.length}&state=${asked.get('state')}`
    return route.fulfill({ status: 302, headers: { Location: address } })
  })
  // No answer is no refusal.
  service.reply('/v2/user/accountFeature/studentBindCheck', { status: 502 })
  await page.goto('/bindWeChatSN')
  await expect(page.getByText('无法连接')).toBeVisible()

  await page.getByRole('tab', { name: '邀请码绑定' }).click()
  await page.getByPlaceholder('请输入学号').fill(newcomer.studentId)
  await page.getByPlaceholder('请输入邀请码').fill('wrong')
  await page.getByRole('button', { name: '验证' }).click()
  await expect(page.getByText('邀请码错误')).toBeVisible()
  await page.getByPlaceholder('请输入邀请码').fill('246810')
  await page.getByRole('button', { name: '验证' }).click()
  await expect(page.getByText('许嘉')).toBeVisible()
  // The record found isn't the visitor's, so the screen changes to the other way of binding, by
  // phone, with the cursor already in its first field.
  await page.getByRole('button', { name: '这不是我' }).click()

  await expect(page.getByPlaceholder('请输入手机号')).toBeFocused()
  await page.getByPlaceholder('请输入手机号').fill(lin.phone!)
  await page.getByText('获取验证码').click()
  await expect(page.getByText('已发送验证码')).toBeVisible()
  await page.getByPlaceholder('请输入验证码').fill(service.outbox[0]!.code)
  await page.getByRole('button', { name: '下一步' }).click()
  // Refuses the binding once. Afterwards the visitor goes on from the same form without typing or
  // asking for a code again.
  service.reply('/v2/user/accountFeature/studentBindByPhone', { code: 10003 })
  await page.getByRole('button', { name: '确认绑定' }).click()
  await expect(page.getByText('绑定失败')).toBeVisible()
  await page.getByRole('button', { name: '下一步' }).click()
  await page.getByRole('button', { name: '确认绑定' }).click()
  await expect(page.getByText('恭喜你，已成功绑定学籍')).toBeVisible()
  await expect(page).toHaveTitle('绑定成功')
})

test('a shared lesson opens for the company only', async ({ app, page, service }) => {
  const lesson = 'lessonCode=L1&versionId=V1&userId=u1'
  await app.open(`/accountResourceVerify?enterpriseId=other&${lesson}`, { signedInAs: lin })
  await expect(page.getByText('暂无权限', { exact: true })).toBeVisible()

  await app.open(`/accountResourceVerify?enterpriseId=${lin.enterpriseId}&${lesson}`)
  // The entry translates its parameters: `lessonCode` becomes `code`, while the company and the
  // sharing user are dropped.
  await expect(page).toHaveURL(/#\/lesson\?code=L1&versionId=V1$/)

  const [company] = service.data.tenants
  // Takes the newcomer out of the company, so that the lesson no longer opens at once and an
  // address of the company has to be proven.
  company!.userIds = company!.userIds.filter((userId) => userId !== newcomer.userId)
  app.expectError(/502/)
  const SUFFIXES = '/v1/operation/community/getEmailSuffixs'
  // The answers are used in order. The check fails and is retried; the suffixes then fail and are
  // retried, and the second time they come without data.
  for (const path of ['/v2/user/learning/resourcesShareCheck', SUFFIXES]) service.reply(path, { status: 502 })
  service.reply(SUFFIXES, { data: null })
  await app.open(`/accountResourceVerify?enterpriseId=${lin.enterpriseId}&${lesson}`, {
    signedInAs: newcomer,
  })
  const retry = page.getByRole('button', { name: '重试' })
  await retry.click()
  // Both failures show the same button. Waiting for the request makes sure that the next tap meets
  // the second failure and not the first.
  await expect.poll(() => service.requestsTo(SUFFIXES).length).toBe(1)
  await retry.click()
  // The company names no suffixes: half an address gets no code.
  await page.getByPlaceholder('你的邮箱').fill('xujia')
  await page.getByText('获取验证码').click()
  await expect(page.getByText('请输入邮箱')).toBeVisible()
  // The prepared answers are used up, so the suffixes now come as usual and the form changes to a
  // name with a choice of suffix.
  await page.reload()
  const name = page.getByPlaceholder('请输入')
  // Typed key by key, because the field drops the @ while typing: the suffix is chosen separately
  // and mustn't be entered twice.
  await name.pressSequentially('xu@jia')
  await expect(name).toHaveValue('xujia')
  await page.getByRole('button', { name: '@example.com' }).click()
  await page.getByText('@east.example.com').click()
  await page.getByRole('button', { name: '确认' }).click()
  await page.getByText('获取验证码').click()
  await expect(page.getByText('已发送验证码')).toBeVisible()
  // The name and the chosen suffix are joined. That this is the first message also shows that the
  // incomplete address before was sent none.
  expect(service.outbox[0]).toMatchObject({ contact: 'xujia@east.example.com', type: 6 })
  await page.getByPlaceholder('验证码').fill('000000')
  await page.getByRole('button', { name: '完成' }).click()
  await expect(page.getByText('邮箱验证失败')).toBeVisible()
  await page.getByRole('button', { name: '重新验证' }).click()
  // A wrong code doesn't spoil the right one: the first message still serves after the failure.
  await page.getByPlaceholder('验证码').fill(service.outbox[0]!.code)
  await page.getByRole('button', { name: '完成' }).click()
  await expect(page).toHaveURL(/#\/lesson\?code=L1&versionId=V1$/)
})

test('the language changes after a question, with a reload of the host', async ({ app, page }) => {
  await app.open('/register', { lang: 2 })
  await page.getByRole('button', { name: '切换语言' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByRole('button', { name: 'Login/Sign up' })).toBeVisible()

  await app.open('/register', { lang: 2, shell: 'ios' })
  await page.getByRole('button', { name: '切换语言' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  // The order counts: the shell has to know the new language before it loads the page again. The
  // filter leaves out its other calls, and the whole list is compared, so each call may come only
  // once.
  await expect
    .poll(() => app.shellCalls.filter(({ method }) => /setLang|webReload/.test(method)))
    .toEqual([
      { method: 'setLang', data: { lang: 1 } },
      { method: 'webReload', data: '' },
    ])
})
