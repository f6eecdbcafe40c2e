/*
 * Opens the pages of posts in a browser and works them by role and label, against a sample service
 * the test can reach into. A test prepares that service's data or answers before the step that
 * needs them, then checks what the page shows and, where it matters, what the service was sent. An
 * answer given with reply serves one request unless marked as lasting; hold keeps a request
 * waiting until the function it returns is called. Locators are looked up afresh at each use, so
 * one made on the first page also finds its post on the next.
 */
import { chen, expect, lin, test, wang } from './support/fixtures'

const FUTURE = '/v2/operation/communityFuture'
const DETAIL = `${FUTURE}/communityUgcDetail`

test('replies stand at their depth, and a refused one keeps its text', async ({ app, page, service }) => {
  await app.open('/commentDetail?ugcId=post-1&type=1', { signedInAs: lin })
  await expect(page.getByRole('heading', { name: '共 4 条评论' })).toBeVisible()
  // An article around this reply holds its text too, so the filter can match several. The last
  // match in document order is the innermost one, the reply itself.
  const reply = page.getByRole('article').filter({ hasText: '我明天就试。' }).last()
  await expect(page.getByText('回复 周晓')).toBeVisible()

  await reply.getByRole('button', { name: '回复' }).click()
  const sheet = page.getByRole('dialog', { name: '回复' })
  await sheet.getByRole('textbox').fill('x'.repeat(5001))
  await expect(sheet.getByText('5000/5000')).toBeVisible()
  await sheet.getByRole('textbox').fill('结果怎么样？')
  service.reply(`${FUTURE}/replayDynamic`, { code: 10023, message: '请稍后再发' })
  await sheet.getByRole('button', { name: '发布' }).click()
  await expect(page.getByText('请稍后再发')).toBeVisible()
  await expect(sheet.getByRole('textbox')).toHaveValue('结果怎么样？')

  // While the answer is held, both clicks of the double click fall into one open send. An answer
  // at once could close the sheet between them and hide a second request.
  const release = service.hold(`${FUTURE}/replayDynamic`)
  await sheet.getByRole('button', { name: '发布' }).dblclick()
  // A reload that gets no answer leaves the post on show, and the reply with it.
  service.reply(DETAIL, { code: 500 })
  release()
  await expect(sheet).toBeHidden()
  await expect(page.getByRole('heading', { name: '共 5 条评论' })).toBeVisible()
  // The first request is the refused one and is left out. Exactly one more must follow, and its
  // target is the nested reply, not post-1.
  expect(
    service
      .requestsTo(`${FUTURE}/replayDynamic`)
      .slice(1)
      .map(({ body }) => body),
  ).toEqual([{ content: '结果怎么样？', toDynamicId: 'post-1-reply-3' }])
})

test('a mention leads to the colleague, and a cancelled reply forgets it', async ({ app, page, service }) => {
  await app.open('/commentDetail?ugcId=post-4&type=2', { signedInAs: lin })
  const sheet = page.getByRole('dialog', { name: '回复' })
  const text = sheet.getByRole('textbox')
  // The picker opens on the typed @, so the key is pressed and not filled in. The value is
  // compared whole: had the cancelled draft survived, the second call would find both names in the
  // box.
  const mention = async (name: string) => {
    await page.getByRole('button', { name: '快来分享你的想法' }).click()
    await text.pressSequentially('@')
    const picker = page.getByRole('dialog', { name: '选择提醒的人' })
    await picker.getByRole('button', { name }).click()
    await expect(text).toHaveValue(`@${name} `)
  }
  await mention('陈也')
  await sheet.getByRole('button', { name: '取消' }).click()
  await mention('王瑾')
  // The session has ended: the reply waits for its writer.
  service.reply(`${FUTURE}/leafComments`, { code: 401 })
  await sheet.getByRole('button', { name: '发布' }).click()
  await expect(page).toHaveURL(/#\/login/)
  await app.signIn()
  await page.getByRole('button', { name: '快来分享你的想法' }).click()
  await expect(text).toHaveValue('@王瑾 ')
  await sheet.getByRole('button', { name: '发布' }).click()
  await expect(page.getByText('共 1 条评论')).toBeVisible()
  // The last request, because the one answered with 401 is recorded too. Arrays are matched by
  // length as well, so a mention left from the cancelled reply would fail as a second user.
  const { body } = service.requestsTo(`${FUTURE}/leafComments`).at(-1)!
  expect(body).toMatchObject({ commentId: 'post-4', toUserList: [{ userId: wang.userId }] })
  await page.getByRole('link', { name: '@王瑾' }).click()
  await expect(page).toHaveURL(/personalCenter\?enterpriseUserId=eu-wangjin/)
})

test('an Aha and a like show after the reload; a refusal takes the post away', async ({
  app,
  page,
  service,
}) => {
  await app.open('/commentDetail?ugcId=post-1', { signedInAs: lin })
  const nested = page.getByRole('article').filter({ hasText: '我明天就试。' }).last()
  await nested.getByRole('button', { name: '赞' }).click()
  await expect(nested.getByRole('button', { name: '赞' })).toHaveAttribute('aria-pressed', 'true')
  // Scripted once the like shows as pressed, so that the load after the Aha gets it. A 10079 there
  // replaces the post by the heading 暂无权限, while the 500 in the first test left the post standing.
  service.reply(DETAIL, { code: 10079 })
  await nested.getByRole('button', { name: '送出Aha' }).click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByRole('heading', { name: '暂无权限' })).toBeVisible()
})

test('a browser copies the link or makes a picture of the post', async ({ app, page, context, service }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open('/commentDetail?ugcId=post-3&type=17', { signedInAs: chen })
  const share = page.getByRole('button', { name: '分享', exact: true })
  await share.click()
  await page.getByRole('button', { name: '复制链接' }).click()
  await expect(page.getByText('链接已复制至剪贴板')).toBeVisible()
  const copied = await page.evaluate(() => navigator.clipboard.readText())
  expect(copied).toMatch(/\/commentDetail\?ugcId=post-3&type=17&origin=share$/)

  await share.click()
  await page.getByRole('button', { name: '生成图片' }).click()
  await page.getByRole('textbox', { name: '推荐理由' }).fill('值得一读')
  const PICTURE = `${FUTURE}/getRecommendUgcSharePic`
  service.reply(PICTURE, { code: 10023, message: '稍后再试' })
  await page.getByRole('button', { name: '生成分享图片' }).click()
  await expect(page.getByText('稍后再试')).toBeVisible()
  const release = service.hold(PICTURE)
  await page.getByRole('button', { name: '生成分享图片' }).click()
  await expect(page.getByRole('dialog').getByText('生成中')).toBeVisible()
  release()
  await expect(page.getByRole('dialog').locator('img')).toHaveAttribute('src', /drawn\/card/)
  const { body } = service.requestsTo(PICTURE).at(-1)!
  expect(body).toMatchObject({ ugcId: 'post-3', recommendReason: '值得一读' })
  // The address for the code in the picture arrives encoded and is decoded before it is compared.
  // It carries enterpriseId right after ugcId, unlike the copied link above, which goes on with
  // type and origin.
  expect(decodeURIComponent(body.qrCodeUrl as string)).toMatch(/\/commentDetail\?ugcId=post-3&enterpriseId=/)
})

/**
 * The number in people is used twice: a named writer gives one button in the new reply and no
 * default picture (1 - 1 = 0), an anonymous one no button and one default picture (1 - 0 = 1).
 */
const threads = [
  { name: 'an anonymous thread names nobody', isAnonymous: 1, writer: '某同学', people: 0 },
  { name: 'a named thread names who answers an anonymous reply', isAnonymous: 2, writer: '林一', people: 1 },
]
for (const { name, isAnonymous, writer, people } of threads) {
  test(name, async ({ app, page, service }) => {
    const answered = service.data.posts.find(({ ugcId }) => ugcId === 'post-1-reply-3')!
    // Takes post-1 itself and the replies whose root it is. They are the service's own objects, so
    // isAnonymous has to be set before the page is opened. The answered reply stays anonymous in
    // both rows; only the posts around it differ.
    const thread = service.data.posts.filter((post) => [post.ugcId, post.rootUgcId].includes('post-1'))
    for (const post of thread) post.isAnonymous = post === answered ? 1 : isAnonymous
    await app.open('/commentDetail?ugcId=post-1&type=1', { signedInAs: lin })
    const rows = page.getByRole('article')
    const anonymous = rows.filter({ hasText: '我明天就试。' }).last()
    await expect(anonymous).toBeVisible()
    // What the app shows by itself stays.
    service.reply(DETAIL, { code: 503 }, { always: true })

    await anonymous.getByRole('button', { name: '送出Aha' }).click()
    await page.getByRole('button', { name: '确认' }).click()
    // Asks the service's own object, since the page can't load the post again from here on. Once
    // the Aha is there, what the page shows next is its own doing.
    await expect.poll(() => answered.ahaUsers?.length).toBe(1)
    await expect(page.getByText('成功送出一个Aha')).toBeVisible()
    await expect(anonymous).not.toContainText('林一')

    await anonymous.getByRole('button', { name: '回复' }).click()
    await page.getByRole('dialog').getByRole('textbox').fill('结果怎么样？')
    await page.getByRole('button', { name: '发布' }).click()
    const own = rows.filter({ hasText: '结果怎么样？' }).last()
    await expect(own.getByText(writer, { exact: true }).first()).toBeVisible()
    await expect(own.getByRole('button')).toHaveCount(people)
    await expect(own.locator('img[src*=user_default]')).toHaveCount(1 - people)
  })
}

test('a post that its author deletes elsewhere leaves the feed behind', async ({ app, page, service }) => {
  await app.open('/campus', { signedInAs: lin })
  const post = page.getByRole('article').filter({ hasText: '他当场就提出以后提前出发' })
  await expect(post).toBeVisible()
  const { length } = service.requestsTo(`${FUTURE}/ugcCampPartList`)
  // Only the part after the # changes, so the document stays, and with it the feed in memory. The
  // count taken before must still hold at the end: a feed that drops the post by asking for the
  // list again would fail.
  await page.goto('/#/myComment')
  await expect(page.getByText('我的发言')).toBeVisible()
  await post.getByRole('button', { name: '更多' }).click()
  await page.getByRole('button', { name: '删除', exact: true }).click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('操作成功')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('article').first()).toBeVisible()
  await expect(post).toHaveCount(0)
  expect(service.requestsTo(`${FUTURE}/ugcCampPartList`)).toHaveLength(length)
})

test('an Aha and a reply given on the page of a post show in the feed behind it', async ({
  app,
  page,
  service,
}) => {
  await app.open('/campus', { signedInAs: lin })
  const post = page.getByRole('article').filter({ hasText: '先谈成长，分数自然有解释' })
  const replies = post.getByRole('button', { name: '回复' })
  const known = Number(await replies.textContent())
  await replies.click()
  await page.getByRole('button', { name: '送出Aha' }).first().click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText(/林一.*送出了Aha/)).toBeVisible()
  await page.getByRole('button', { name: '快来分享你的想法' }).click()
  await page.getByRole('dialog').getByRole('textbox').fill('今天就试')
  await page.getByRole('button', { name: '发布' }).click()
  await expect(page.getByRole('article').filter({ hasText: '今天就试' })).toBeVisible()
  const { length } = service.requestsTo(`${FUTURE}/ugcCampPartList`)
  await page.goBack()
  await expect(post.getByText(/林一.*送出了Aha/)).toBeVisible()
  await expect(replies).toHaveText(String(known + 1))
  expect(service.requestsTo(`${FUTURE}/ugcCampPartList`)).toHaveLength(length)
})

test('going back to a long feed shows the same post at the same place', async ({ app, page, service }) => {
  const samples = service.data.posts.filter(({ places }) => places.includes('munity-east'))
  // Copies go round the samples: with 4 of them, number 5 is made from the second. Each needs an
  // ugcId of its own, and the empty pinnedIn keeps copies of a pinned post from being pinned too.
  for (let i = 0; i < 60; i++)
    service.data.posts.push({ ...samples[i % samples.length]!, ugcId: `more-${i}`, incId: -i, pinnedIn: [] })
  await app.open('/campus', { signedInAs: lin })
  const posts = page.getByRole('article')
  // Each round brings the last card into view and counts again, since further cards come as the
  // end is reached. With more than 50, the 46th, nth(45), still has cards below it.
  await expect(async () => {
    await posts.last().scrollIntoViewIfNeeded()
    expect(await posts.count()).toBeGreaterThan(50)
  }).toPass()
  const post = posts.nth(45)
  await post.scrollIntoViewIfNeeded()
  const place = async () => (await post.boundingBox())!.y
  const before = await place()
  await post.getByRole('button', { name: '回复' }).click()
  await expect(page).toHaveURL(/commentDetail/)
  await page.goBack()
  // A card whose picture comes again may move it by a few pixels.
  await expect.poll(async () => Math.abs((await place()) - before)).toBeLessThan(30)
})

test('themes are narrowed by owner, kind, order and title', async ({ app, page, service }) => {
  const LIST = `${FUTURE}/campThemes`
  const last = () => service.requestsTo(LIST).at(-1)!.query
  await app.open('/recommendedCoursetopics?munityId=munity-east&area=2', { signedInAs: lin })
  await expect(page.getByText('暂无更多')).toBeVisible()
  // Compared whole: type and themeTitle must not be sent before somebody chooses them.
  expect(last()).toEqual({
    page: '1',
    limit: '20',
    munityId: 'munity-east',
    area: '2',
    themeType: '3',
    sort: '1',
  })
  await page.getByRole('button', { name: '最新' }).click()
  await expect.poll(last).toMatchObject({ sort: '2' })
  // A change of tab takes the order back: sort was 2 after 最新 and is 1 again beside the type.
  await page.getByRole('tab', { name: '我创建的' }).click()
  await expect.poll(last).toMatchObject({ sort: '1', type: '2' })
  await page.getByRole('tab', { name: '辩论' }).click()
  await expect.poll(last).toMatchObject({ themeType: '5' })
  await page.getByRole('searchbox').fill('周会')
  await expect.poll(last).toMatchObject({ themeTitle: '周会' })

  await app.open('/teamCoursetopics?munityId=munity-east&area=2')
  await expect(page.getByText('暂无更多')).toBeVisible()
  expect(last()).toEqual({ page: '1', limit: '20', munityId: 'munity-east', area: '2', themeType: '4' })
})

test('who would report a post learns whom to tell', async ({ app, page }) => {
  await app.open('/report', { signedInAs: lin })
  await page.getByRole('button', { name: '冒充他人' }).click()
  await expect(page.getByRole('dialog')).toContainText('service@example.com')
})
