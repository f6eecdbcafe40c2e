/*
 * Drives the built app in a browser through its start: addresses with and without a hash, stored
 * sessions, refused storage, files that fail to load and a reload under an open dialog. Most tests
 * enter through `app.open`, which leaves for a blank page, fills the browser's storage and then
 * loads the hash route. Init scripts, routes and the clock must be in place before the load they
 * are to affect. Once a test ends, the `app` fixture fails it for console errors it has not
 * announced.
 */
import { expect, lin, test } from './support/fixtures'

test('a public address opens its screen and stays as it is', async ({ app, page }) => {
  const response = await page.goto('/login?redirect=%2Fsetting')
  expect(response!.headers()['content-security-policy']).toBe("frame-ancestors 'self'")
  // The path and query stay, and the route is added as a hash; after sign-in, `%2Fsetting` decodes
  // to the route `/setting`.
  await expect(page).toHaveURL('/login?redirect=%2Fsetting#/login?redirect=%2Fsetting')
  await app.signIn()
  await expect(page).toHaveURL(/#\/setting$/)
})

for (const shell of ['android', 'harmony', 'ios'] as const) {
  test(`${shell}: a stored session passes the sign-in, and the shell hears whose it is`, async ({
    app,
    page,
  }) => {
    await app.open('/login', { signedInAs: lin, shell })
    await expect(page).toHaveURL(/#\/today$/)
    const data = expect.objectContaining({ userId: lin.userId, realname: '林一' })
    // Shell calls reach the test asynchronously, hence the poll; other calls and further fields
    // may be present.
    await expect.poll(() => app.shellCalls).toContainEqual({ method: 'setUserInfo', data })
  })
}

test('a browser that refuses to store anything signs in all the same', async ({ app, page }) => {
  await page.addInitScript(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('Full', 'QuotaExceededError')
    }
  })
  await app.open('/login', { lang: 2 })
  await app.signIn()
  await page.getByRole('navigation').getByText('校园').click()
  await expect(page).toHaveURL(/#\/campus$/)
})

test('the app follows an address that changes while its first screen loads', async ({ app, page }) => {
  // A handler that neither continues nor aborts leaves the request pending, so this screen never
  // finishes loading.
  await page.route('**/Campus-*.js', () => undefined)
  await app.open('/setting', { signedInAs: lin })
  // Without this, going to `/#/campus` would merely change the hash of the loaded page.
  await page.goto('about:blank')
  await page.goto('/#/campus', { waitUntil: 'commit' })
  await page.waitForFunction(() => 'vm' in window)
  await page.evaluate(() => (location.hash = '#/setting'))
  await expect(page.getByText('账号安全')).toBeVisible()
})

test('the app asks for its first screen until that comes, and goes on to the one that was wanted', async ({
  app,
  page,
}) => {
  app.expectError(/ERR_FAILED|Loading chunk/)
  await page.clock.install()
  await app.open('/campus', { signedInAs: lin })
  const today = page.getByRole('navigation').getByText('今日')
  await today.waitFor()

  // A release has taken the next screen away, and then the network loses the one to start with.
  await page.route(/assets\/Today-.*\.css/, (route) => route.abort(), { times: 1 })
  await page.route(/assets\/Campus-.*\.js/, (route) => route.abort())
  await today.click()
  await expect(page.getByText('无法连接')).toBeVisible()
  // Listening starts before the clock moves, or the load could be missed.
  const reloaded = page.waitForEvent('load')
  await page.clock.runFor(1000)
  await reloaded
  await expect(page.getByText('无法连接')).toBeVisible()

  await page.unroute(/assets\/Campus-.*\.js/)
  await page.clock.runFor(2000)
  await expect(page.getByRole('heading', { name: '为你推荐' })).toBeVisible()
  await expect(page.getByText('无法连接')).toBeHidden()
})

test('a question that stood open when the page was loaded anew comes again', async ({ app, page }) => {
  await app.open('/themeTeam?themeId=team-early-birds&enterpriseId=enterprise-north', { signedInAs: lin })
  const question = page.getByRole('dialog', { name: /^你将进入/ })
  const hasStep = () => page.evaluate(() => !!history.state?.layers)
  // The reload must find the dialog's history entry already written.
  await expect.poll(hasStep).toBe(true)
  await page.reload()
  await expect(question).toBeVisible()
  // It has its own step again.
  await expect.poll(hasStep).toBe(true)
  await page.goBack()
  await expect(question).toBeHidden()
  await expect(page).toHaveURL(/team-early-birds/)
})
