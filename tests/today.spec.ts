/*
 * Checks the Today screen as a set of parts that load, fail and recover independently of each
 * other, then its votes, figures, tip and place in the navigation. Replies are held, refused or
 * broken per path before the screen opens, and one set by reply serves a single request, so a
 * later try gets the usual data. Requests are counted to show what was repeated and what was kept.
 * Tests that change the service's data do so before opening the page, which reads it while
 * loading.
 */
import type { Page } from '@playwright/test'
import { settings } from '../src/platform/settings'
import { expect, lin, newcomer, test, zhou } from './support/fixtures'

const DEBATE = '/v2/c/squares/getEverydayDebate'
const VOTE = '/v2/operation/community/debateVote'

const tile = (page: Page, label: string) => page.getByRole('button', { name: label })

test('each part shows with its own reply, and nothing else moves', async ({ app, page, service }) => {
  // A browser keeps no more calls waiting than six.
  const parts = {
    '/v2/c/squares/getEverydayTip': '好的反馈，',
    '/v2/c/squares/recommendLesson': '带好第一支团队',
    [DEBATE]: '先谈成长',
    '/v2/selfBuild/getMinePlanNameList': '一对一面谈 21 天',
    '/v2/c/squares/getEnrollingCamps': '带好异地团队',
  }
  // The releases stand in the order of the paths. As pop takes them from the end, the texts are
  // walked in reverse: the first release is that of the camps, and the first text awaited is
  // theirs.
  const releases = Object.keys(parts).map((path) => service.hold(path))
  await app.open('/today', { signedInAs: lin })
  // The figures and the live posts aren't held, so they show while the five parts are still
  // waiting.
  await expect(tile(page, '积分')).toContainText('+300')
  await expect(page.getByText('很多人把反馈当成评价')).toBeVisible()

  const headings = ['林一，', '为你推荐', '今天与你有关', '校园活动', '现场速递'].map((name) =>
    page.getByRole('heading', { name }),
  )
  // The headings serve as marks. Their heights are rounded, so that fractions of a pixel don't
  // count as movement.
  const places = () =>
    Promise.all(headings.map(async (heading) => Math.round((await heading.boundingBox())!.y)))
  // Measured while all five parts are still waiting; each reply that arrives later must leave
  // these places alone.
  const before = await places()
  for (const text of Object.values(parts).reverse()) {
    releases.pop()!()
    await expect(page.getByText(text).last()).toBeVisible()
    expect(await places()).toEqual(before)
  }
})

test('a refused or unreadable reply empties its own part only', async ({ app, page, service }) => {
  // The replies differ in kind: text in place of an object, an empty list, a refusal by code, a
  // list holding null. Each must empty its own part and leave the rest standing.
  service.reply('/v2/c/squares/getEverydayTip', { data: 'none' })
  service.reply('/v2/c/squares/recommendLesson', { data: { items: [] } })
  service.reply(DEBATE, { code: 10002 })
  service.reply('/v2/selfBuild/getMinePlanNameList', { code: 10002 })
  service.reply('/v2/c/homepage/getSevenDayGains', { code: 10002 })
  service.reply('/v2/c/squares/getEnrollingCamps', { data: [null] })
  service.reply('/v2/operation/communityFuture/ugcDayTopList', { code: 10002 })
  await app.open('/today', { signedInAs: lin })
  await expect(page.getByText('今日暂无思辨')).toBeVisible()
  // The list must match as a whole, in number and order, so this also proves that the emptied
  // parts have no heading left.
  await expect(page.getByRole('heading')).toHaveText([/^林一，/, '今天与你有关', '每日思辨'])
  await expect(page.getByText('每日管理贴士')).toBeHidden()
  await expect(page.getByRole('listitem').filter({ hasText: '积分' })).toContainText('0')
  await page.getByRole('button', { name: '开启新的学习' }).click()
  await expect(page).toHaveURL(/#\/class$/)
})

test('parts without an answer wait for another try, or for the network', async ({ app, page, service }) => {
  app.expectError(/Failed to load resource/)
  const unanswered = [DEBATE, '/v2/c/squares/recommendLesson', '/v2/c/homepage/getSevenDayGains']
  // Each of these replies fails one request. They are set again further down, so the second round
  // fails as well and the third gets through.
  for (const path of unanswered) service.reply(path, { status: 502 })
  await app.open('/today', { signedInAs: lin })
  const retry = page.getByRole('button', { name: '重试' })
  await expect(retry).toHaveCount(3)
  // No answer is something else than an empty one: the words for a day without a debate must not
  // appear.
  await expect(page.getByText('今日暂无思辨')).toBeHidden()

  for (const path of unanswered) service.reply(path, { status: 502 })
  await retry.first().click()
  // A single click on one button asks for all three parts again, so each path goes from one
  // request to two.
  await expect.poll(() => unanswered.map((path) => service.requestsTo(path).length)).toEqual([2, 2, 2])
  await expect(retry).toHaveCount(3)
  // Nobody clicks this time. The event alone has to set off the third try, for which no failure is
  // set any more.
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await expect(page.getByRole('heading', { name: '绩效面谈' })).toBeVisible()
  await expect(tile(page, '积分')).toContainText('+300')
  await expect(retry).toHaveCount(0)
})

test('the code and the icons that load late wait for the network, too', async ({ app, page }) => {
  app.expectError(/ERR_FAILED/)
  // Matches two parts of the code by name and whatever address ends in a slash. The page's own
  // address can do so too, hence the exception for navigation: without it nothing would open.
  const late = /assets\/(LivePosts|more)-|\/$/
  await page.route(late, (route, request) =>
    request.isNavigationRequest() ? route.continue() : route.abort(),
  )
  await app.open('/today', { signedInAs: lin })
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  const icon = page.getByRole('navigation').locator('svg, i').first()
  await expect(icon).toBeHidden()

  // The block has to go before the event, or the new tries would be stopped as well.
  await page.unroute(late)
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await expect(page.getByText('很多人把反馈当成评价')).toBeVisible()
  await expect(icon).toBeVisible()
})

test('a newcomer finds first steps', async ({ app, page }) => {
  await app.open('/today', { signedInAs: newcomer, lang: 1 })
  // The whole list is compared, so a newcomer sees these three headings and no others.
  await expect(page.getByRole('heading')).toHaveText([/^Xu Jia，Good /, 'For You', 'Daily Debate'])
  await page.getByRole('button', { name: "Classmates' ideas" }).click()
  await expect(page).toHaveURL(/#\/campus$/)
})

test('the screen is kept as it was left', async ({ app, page, service }) => {
  await app.open('/today', { signedInAs: lin })
  const card = page.getByRole('article').filter({ hasText: '开好每一次一对一' })
  // Moves the row sideways as well as the page downwards. The box is measured against the window,
  // so it is the same later only if both positions come back.
  await card.evaluate((element) => element.scrollIntoView({ block: 'end', inline: 'start' }))
  await page.evaluate(() => window.scrollBy(0, 50))
  const place = await card.boundingBox()
  const menu = page.getByRole('navigation')
  await menu.getByText('能力').click()
  await expect(page).toHaveURL(/#\/class$/)
  await menu.getByText('今日').click()
  await expect.poll(() => card.boundingBox()).toEqual(place)

  // A tap on the entry of the screen one is already on leads to its top.
  await menu.getByText('今日').click()
  await expect.poll(() => page.evaluate(() => window.scrollY)).toBe(0)
  // Leaving and coming back didn't ask for the debate again: the screen was kept, not rebuilt.
  expect(service.requestsTo(DEBATE)).toHaveLength(1)
})

test('after a sign-in the screen starts afresh', async ({ app, page }) => {
  // The service doesn't accept this token, so the screen gives way to the sign-in. Another user
  // signs in then, and must see their own name and parts.
  await app.open('/today', { signedInAs: lin, stored: { token: 'ended' } })
  await expect(page).toHaveURL(/#\/login/)
  await app.signIn(zhou)
  await expect(page.getByRole('heading', { name: '周晓，' })).toBeVisible()
  await expect(page.getByRole('heading', { name: '绩效面谈' })).toBeVisible()
})

test('a vote shows how the sides stand', async ({ app, page, service }) => {
  await app.open('/today', { signedInAs: lin })
  const sides = page.locator('.debate_vote button')
  // The first vote is refused. The side must not stay pressed, and the total must still be 39.
  service.reply(VOTE, { code: 10002, message: '投票已结束' })
  await sides.first().click()
  await expect(page.getByText('投票已结束')).toBeVisible()
  await expect(page.getByText('39 人已参与')).toBeVisible()
  await expect(sides.first()).toHaveAttribute('aria-pressed', 'false')

  await sides.first().click()
  // The sides now add up to 40, one more than the 39 before: the refused vote left no trace.
  await expect(sides).toHaveText([/先谈分数\s*17人/, /先谈成长\s*23人/])
  await expect(sides.first()).toHaveAttribute('aria-pressed', 'true')
  // The redrawn button keeps the focus, so somebody using a keyboard doesn't lose their place.
  await expect(sides.first()).toBeFocused()
  await sides.last().click()
  await expect(page.getByText('您的提交次数已经上限')).toBeVisible()
  // The refused vote and the accepted one make two. The click on the other side is turned down by
  // the page itself and sends nothing.
  expect(service.requestsTo(VOTE)).toHaveLength(2)
  expect(service.data.statements).toContainEqual(
    expect.objectContaining({
      verb: expect.stringMatching(/participate$/),
      object: `${service.address}/campusCoursetopics?themeId=debate-review&id=debate-review`,
    }),
  )
})

test('where a side needs a reason, both go together', async ({ app, page, service }) => {
  // Changes the debate before the page reads it: a side now asks for a text first.
  Object.assign(service.data.debates[0]!, { debateSpeck: '1', debateRevote: 0 })
  await app.open('/today', { signedInAs: lin })
  const sides = page.locator('.debate_vote button')
  await sides.last().click()
  const field = page.getByPlaceholder('分享你的想法')
  await expect(field).toBeFocused()
  await field.fill(' 人先于分数 ')
  await page.getByRole('button', { name: '发言', exact: true }).click()
  // This side stands at 23 without the vote, as the test above shows, and at 24 with it.
  await expect(sides.last()).toContainText('24人')
  await expect(field).toBeHidden()
  await expect(sides.last()).toBeFocused()
  expect(service.requestsTo(VOTE)).toEqual([])
  // Side and text go out in one request, the text without the blanks around it. As toEqual is
  // used, no further field may be in the body.
  expect(service.requestsTo('/v2/operation/communityFuture/themeCommentSave')[0]!.body).toEqual({
    themeId: 'debate-review',
    comment: '人先于分数',
    sideType: 2,
    onlyCurrent: 2,
    sourceType: '1601',
  })

  // Who has a side already gives no second answer.
  await sides.first().click()
  await expect(sides.first()).toHaveAttribute('aria-pressed', 'true')
  await expect(field).toBeHidden()
})

test('the figures open what is behind them', async ({ app, page, service }) => {
  // The time has no zone and so is local. At half past eleven at night, a day reckoned in UTC
  // could differ from the local one, and the range below would show it.
  const now = new Date('2026-03-10T23:30:00')
  await page.clock.setFixedTime(now)
  await app.open('/today', { signedInAs: lin, stored: { lastNoticeVisit: now.toDateString() } })
  const sheet = page.getByRole('dialog')

  await tile(page, '积分').click()
  await expect(sheet.getByRole('listitem').filter({ hasText: '完成课程' }).first()).toContainText('+20')
  const [log] = service.requestsTo('/v2/c/homepage/leadershipScoreLogDetailList')
  // The query holds milliseconds as text. Turned back into local dates, they span the seven full
  // days before 10 March: from the start of the 3rd to the last second of the 9th, without today.
  const range = [log!.query.startTime, log!.query.endTime].map((time) => new Date(Number(time)).toString())
  expect(range).toEqual([
    expect.stringContaining('Mar 03 2026 00:00:00'),
    expect.stringContaining('Mar 09 2026 23:59:59'),
  ])
  // The way back closes the sheet and stays on the screen, where the next figure is clicked.
  await page.goBack()
  await expect(sheet).toBeHidden()

  await tile(page, '新增关注者').click()
  const follower = sheet.getByRole('listitem').filter({ hasText: '周晓' })
  await follower.getByRole('button', { name: '关注' }).click()
  // This person follows the user already, so following back makes it mutual at once.
  await expect(follower.getByRole('button', { name: '互关' })).toBeVisible()
  await follower.getByRole('button', { name: '周晓' }).click()
  await expect(page).toHaveURL(/#\/personalCenter\?enterpriseUserId=eu-zhouxiao$/)
})

test('the tip opens its lesson', async ({ app, page }) => {
  await app.open('/today', { signedInAs: lin })
  await page.getByRole('button', { name: '好的反馈，' }).click()
  await expect(page).toHaveURL(/#\/lesson\?code=lesson-feedback&versionId=1&tipsId=tip-facts-first$/)
})

test('the tip is shared the way of the host', async ({ app, page, service }) => {
  const share = () => page.getByRole('button', { name: '分享' }).first().click()
  const pictures = page.getByRole('dialog').getByRole('listitem')

  await app.open('/today', { signedInAs: lin })
  // A reply without pictures ends in a message and opens no dialog. The next try gets the usual
  // reply and two pictures.
  service.reply('/v2/c/squares/getEveryTipsShare', { data: {} })
  await share()
  await expect(page.getByText('分享失败')).toBeVisible()
  await expect(page.getByRole('dialog')).toBeHidden()
  await share()
  await expect(pictures).toHaveCount(2)

  // The service builds the links of some tenants.
  service.reply('/v2/operation/campus/share', { data: 'https://short.example/tip' })
  // The same user under another enterprise, handed over as the stored user, so the page takes the
  // way of a link and not of pictures.
  const tenant = { ...lin, enterpriseId: settings.DEMORA_ENTERPRISE_ID }
  await app.open('/today', { signedInAs: lin, stored: { userInfo: tenant } })
  // Needed for the page to write the link and for the test to read it back from the clipboard.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await share()
  await expect(page.getByText('链接已复制至剪贴板')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('https://short.example/tip')

  await app.open('/today', { signedInAs: lin, shell: 'android' })
  await share()
  // The call to the shell comes some time after the click, so the list is asked until it holds it.
  await expect
    .poll(() => app.shellCalls)
    .toContainEqual({
      method: 'shareTips',
      data: expect.objectContaining({ title: '今日贴士', link: 'tip-facts-first', color: '#a41034' }),
    })
})
