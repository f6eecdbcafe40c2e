/*
 * Exercises the campus screen: its feeds and filters, the ranking, and the posts, cases and topics
 * that learners write there. Replies of the sample service are held, replaced or refused to show
 * that late or missing data neither moves posts nor loses text. Where the screen waits for a
 * limited time, the browser clock is installed before the page opens and stopped later, so the
 * order of replies alone decides what shows. The requests the service received tell which campus,
 * feed or company was asked for.
 */
import { Buffer } from 'node:buffer'
import { expect, lin, test, zhou } from './support/fixtures'

/**
 * Built in memory, so that the upload needs no file on disk.
 */
const PICTURE = {
  name: 'board.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
}

test('posts by feed, campus and company', async ({ app, page, service }) => {
  await app.open('/campus', { signedInAs: lin })
  await expect(page.getByRole('heading', { name: 'Aha 榜' })).toBeVisible()
  // Gives the query of the latest request, or undefined before there is one, so that polling can
  // go on until it arrives.
  const feed = (path: string) => service.requestsTo(`/v2/operation/communityFuture/${path}`).at(-1)?.query
  await expect
    .poll(() => feed('ugcCampPartList'))
    .toMatchObject({ selectType: '1', ugcType: '1', limit: '20' })

  await page.getByRole('tab', { name: '推荐' }).click()
  await expect(page.getByRole('heading', { name: 'Aha 榜' })).toBeHidden()
  await expect.poll(() => feed('campUgcList')).toMatchObject({ selectType: '5', oneMagId: 'munity-east' })
  // The recommended feed has its own endpoint and leaves the type out. This is read after the poll
  // above, when the request is known to exist.
  expect(feed('campUgcList')).not.toHaveProperty('ugcType')

  await page.getByRole('button', { name: '华东校园' }).click()
  await page.getByRole('button', { name: '华南校园' }).click()
  await expect.poll(() => feed('ugcCampPartList')?.oneMagId).toBe('munity-south')

  await page.getByRole('button', { name: '全部公司/机构' }).click()
  // The spaces around the word are deliberate: the search has to find the company all the same.
  await page.getByPlaceholder('输入关键词搜索公司/机构').fill(' 杭州 ')
  await page.getByRole('button', { name: '澜屿杭州' }).click()
  await expect.poll(() => feed('ugcCampPartList')?.companyId).toBe('company-hangzhou')
})

test('what comes late moves no post', async ({ app, page, service }) => {
  // Held until the end of the test, so that the company filter appears after the posts have taken
  // their place.
  const releaseCompanies = service.hold('/v2/c/homepage/getEnterpriseCompanyList')
  await page.clock.install()
  await app.open('/campus', { signedInAs: lin })
  const pinned = page.locator('article.post').first()
  await expect(pinned).toBeVisible()
  await page.getByRole('tab', { name: '推荐' }).click()
  await expect(pinned).toBeVisible()
  // Posts don't wait for long.
  await page.clock.pauseAt(Date.now() + 2000)
  // The clock now stands still, so no timeout can end the wait for the ranking. The posts can only
  // show because its reply has come.
  const releaseRanking = service.hold('/v2/operation/campus/ugcByAhaRankNew')
  await page.getByRole('tab', { name: '最新' }).click()
  // The text check passes for a hidden element too. It shows that the post is already in the page,
  // and the next check that it is being kept back.
  await expect(pinned).toContainText('置顶')
  // How high the ranking is shows only when it is there.
  await expect(pinned).toBeHidden()
  releaseRanking()
  await expect(pinned).toBeVisible()
  // Measured when the ranking is in place and the company filter is still to come.
  const place = await pinned.boundingBox()
  releaseCompanies()
  await expect(page.getByRole('button', { name: '全部公司/机构' })).toBeVisible()
  // With a precision of 0 the two positions may differ by less than half a pixel, which allows for
  // rounding but not for a shift.
  expect((await pinned.boundingBox())?.y).toBeCloseTo(place!.y, 0)
})

test('the ranking holds long names, and people without their picture', async ({ app, page, service }) => {
  app.expectError(/404/)
  const post = { ugcId: 'post-1', type: 1, shareContent: '短', displayName: '林一', ahaNum: 2580 }
  // The name is doubled to be far wider than the row, and the picture's address leads nowhere,
  // which causes the 404 declared above.
  const from = {
    activityName: '新任经理特训营 2026 春季班（华东与华南）'.repeat(2),
    userAvatarUrl: '/gone.png',
  }
  service.reply('/v2/operation/campus/ugcByAhaRankNew', { data: { items: [{ ...post, ...from }], count: 1 } })
  await app.open('/campus', { signedInAs: lin, viewport: { width: 320, height: 640 } })
  const row = page.getByRole('button', { name: 'Aha 2580' })
  await expect(row.locator('img')).toHaveAttribute('src', /user_default/)
  // A difference of 0 means that the long name is cut or wrapped inside the row and doesn't widen
  // it.
  expect(await row.evaluate((element) => element.scrollWidth - element.clientWidth)).toBe(0)
  expect((await row.boundingBox())!.width).toBeLessThan(300)
})

test('posts wait for the topics above them', async ({ app, page, service }) => {
  const release = service.hold('/v2/operation/campus/activityList')
  // Installed before the page opens, so that the timers of the page run on the clock that is
  // paused further down.
  await page.clock.install()
  await app.open('/campus', { signedInAs: lin })
  const post = page.locator('article.post').first()
  await expect(post).toBeVisible()
  // Paused once the first feed is there. The topics tab then can't run out of patience and show
  // its posts before the held list arrives.
  await page.clock.pauseAt(Date.now() + 2000)
  await page.getByRole('tab', { name: '话题' }).click()
  // Attached but hidden: the posts have loaded and wait only for the topics.
  await expect(post).toBeAttached()
  await expect(post).toBeHidden()
  release()
  await expect(post).toBeVisible()
})

test('a post with a picture comes below the pinned one', async ({ app, page }) => {
  await app.open('/campus', { signedInAs: lin })
  await expect(page.getByText('置顶')).toBeVisible()
  await page.getByRole('button', { name: '发布' }).click()
  await page.getByRole('button', { name: '发言' }).click()
  await page.getByRole('textbox').fill('今天的周会只开了二十分钟。')
  await page.locator('input[type=file]').first().setInputFiles(PICTURE)
  // The screen has a button of the same name that opens the choice, so the last match, in the
  // form, is taken.
  await page.getByRole('button', { name: '发布', exact: true }).last().click()
  // Index 0 is the pinned post, so a new one belongs at index 1. That the pinned post is there was
  // checked at the start.
  await expect(page.locator('article.post').nth(1)).toContainText('今天的周会只开了二十分钟。')
})

test('a case that fails keeps what was written', async ({ app, page, service }) => {
  app.expectError(/500/)
  await app.open('/campus', { signedInAs: lin })
  await page.getByRole('tab', { name: '案例' }).click()
  await expect(page.getByText('骨干提离职').first()).toBeVisible()
  await page.getByRole('button', { name: '发布' }).click()
  await page.getByRole('button', { name: '案例', exact: true }).click()

  const sheet = page.getByRole('dialog', { name: '发布案例' })
  await sheet.getByLabel('标题').fill('第一次带新人')
  // Only the title is filled in, so the form names the first field that is missing and stays open.
  await sheet.getByRole('button', { name: '发布' }).click()
  await expect(page.getByText('请输入背景')).toBeVisible()
  for (const name of ['背景', '过程', '思考']) await sheet.getByLabel(name, { exact: true }).fill(`${name}……`)
  await sheet.getByRole('button', { name: '添加思考题' }).click()

  // Fails one request only. The form keeps its text, and pressing the same button again saves the
  // case.
  service.reply('/v2/c/study/caseSave', { code: 500 })
  await sheet.getByRole('button', { name: '发布' }).click()
  await expect(page.getByText('抱歉，检测到网络异常')).toBeVisible()
  await expect(sheet.getByLabel('标题')).toHaveValue('第一次带新人')
  await sheet.getByRole('button', { name: '发布' }).click()
  await expect(page).toHaveURL(/caseDetail\?lcaseId=/)
  // The added question was left blank but still counts as one entry. The new case stands first in
  // the records.
  expect(service.data.cases[0]).toMatchObject({ casename: '第一次带新人', topicList: [{}] })
})

test('topics open and can be started; a campus may have none', async ({ app, page, service }) => {
  await app.open('/campus', { signedInAs: lin })
  await page.getByRole('tab', { name: '话题' }).click()
  await expect(page.getByRole('heading', { name: '相关话题讨论' })).toBeVisible()
  await page.getByRole('button', { name: '怎样开一个有人说话的会' }).first().click()
  await expect(page).toHaveURL(/theme\?themeId=theme-meetings/)

  await app.open('/campus')
  await page.getByRole('button', { name: '发布' }).click()
  await page.getByRole('button', { name: '话题', exact: true }).click()
  const sheet = page.getByRole('dialog', { name: '创建话题' })
  await sheet.getByRole('textbox').first().fill('新人第一周该做什么')
  await sheet.getByRole('button', { name: '发布' }).click()
  await expect(page).toHaveURL(/theme\?themeId=/)
  // The topic's request is found by its name field, whatever the endpoint, and has to carry the
  // community of the learner's campus.
  expect(service.requests.find(({ body }) => body.themename)?.body).toMatchObject({ munityId: 'munity-east' })

  // Both sources have to be empty for the message to show: the topics, which come here as JSON
  // text, and the discussions planned next.
  service.reply('/v2/operation/campus/activityList', { data: '{}' })
  service.reply('/v2/operation/communityFuture/ugcThemeDiscussionList', { data: { items: [], count: 0 } })
  await app.open('/campus')
  await page.getByRole('tab', { name: '话题' }).click()
  await expect(page.getByText('这里还没有话题')).toBeVisible()
})

test('the campus asks some to complete their name', async ({ app, page, service }) => {
  // The notice is marked as seen today, and prompts are switched on for this test, which is about
  // one of them.
  await app.open('/campus', {
    signedInAs: zhou,
    prompts: true,
    stored: { lastNoticeVisit: new Date().toDateString() },
  })
  await page.getByRole('checkbox', { name: '不再提醒' }).click()
  await page.getByRole('button', { name: '去完善' }).click()
  await expect(page).toHaveURL(/setting/)
  // Ticking the box has to reach the service, and just once, although the learner goes on to the
  // settings.
  expect(service.requestsTo('/v2/operation/campus/ignoreRename')).toHaveLength(1)
})

test('without its community the campus still has its posts and cases', async ({ app, page, service }) => {
  // Only the community's details are refused. The topics and cases are checked one after the
  // other, as each must load without them.
  service.reply('/v2/operation/communityFuture/munityDetail', { code: 10002 })
  await app.open('/campus', { signedInAs: lin })
  await expect(page.getByText('获取详情失败')).toBeVisible()
  await page.getByRole('tab', { name: '话题' }).click()
  await expect(page.getByRole('heading', { name: '相关话题讨论' })).toBeVisible()
  await page.getByRole('tab', { name: '案例' }).click()
  await expect(page.getByText('昨天的同事，今天的下属')).toBeVisible()

  // Refused at first, the campus is found when the posts need it.
  service.reply('/v2/operation/communityFuture/campMunityByEnUser', { code: 10002 })
  await app.open('/campus')
  await expect(page.getByRole('button', { name: '华东校园' })).toBeVisible()
  await expect(page.locator('article.post').first()).toBeVisible()
})

test('a sign-out before the community has answered stays one', async ({ app, page, service }) => {
  const path = '/v2/operation/communityFuture/munityDetail'
  const release = service.hold(path)
  await app.open('/campus', { signedInAs: lin })
  // The request has to be on its way before the token is removed; otherwise the answer wouldn't
  // come after the sign-out.
  await expect.poll(() => service.requestsTo(path)).toHaveLength(1)
  await page.evaluate(() => localStorage.removeItem('token'))
  release()
  await expect(page).toHaveURL(/#\/login/)
  // Checked after the login screen has appeared, when the late answer has been dealt with: it must
  // not have put the token back.
  expect(await app.stored('token')).toBeNull()
})

test('a post waits for its campus; where there is none, the text stays', async ({ app, page, service }) => {
  const POST = '/v2/operation/communityFuture/addDynamic'
  const SEARCH = '/v2/operation/communityFuture/campMunityByEnUser'
  const sheet = page.getByRole('dialog')
  const text = sheet.getByRole('textbox')
  const post = sheet.getByRole('button', { name: '发布' })
  // Used twice, once while the campus is still being looked up and once where none is found. It
  // ends with the press, so each case checks the outcome itself.
  async function write() {
    await page.getByRole('button', { name: '发布' }).click()
    await sheet.getByRole('button', { name: '发言' }).click()
    await text.fill('第一次一对一，我只提问')
    await post.click()
  }

  const release = service.hold(SEARCH)
  await app.open('/campus', { signedInAs: lin })
  await write()
  // The disabled field shows that the post is waiting for its campus, so the empty list of
  // requests below isn't just a matter of being early.
  await expect(text).toBeDisabled()
  expect(service.requestsTo(POST)).toEqual([])
  release()
  await expect(page.locator('article.post').filter({ hasText: '我只提问' })).toBeVisible()
  // Matching against an array of one also fixes the number: the wait must end in a single post,
  // sent to the campus that was found.
  expect(service.requestsTo(POST).map(({ body }) => body)).toMatchObject([{ oneMagId: 'munity-east' }])

  service.reply(SEARCH, { data: [] })
  await app.open('/campus')
  await write()
  await expect(page.getByText('操作失败')).toBeVisible()
  await expect(text).toHaveValue('第一次一对一，我只提问')
  // The one request is the post from the first half. Without a campus nothing may be sent, and the
  // text stays for another try.
  expect(service.requestsTo(POST)).toHaveLength(1)
})
