/*
 * Covers a learner's dealings with camps: choosing one, following its path, using its community,
 * reading announcements, sharing, signing up and withdrawing. Each test signs someone in through
 * app.open, works the page, and compares it with the requests and records of the sample service. A
 * planned reply serves one request unless it is marked to stay, so a failure followed by a retry
 * needs no cleaning up. A held endpoint answers only once its release function is called, which
 * lets the tests fix the order in which late replies and the learner's steps meet.
 */
import { now } from '../sample-service/values'
import { settings } from '../src/platform/settings'
import { expect, lin, newcomer, test, wang } from './support/fixtures'

const JOINED = '/v2/operation/campus/joinActivity'
const DETAIL = '/v2/operation/community/activityDetail'
const PATH = '/v2/user/learning/getPlanMain'
const PLAN = '/v2/user/learning/getPlanBase'
const SHARE = '/v2/operation/campus/share'

test('a learner goes through the camps, by state and one by one', async ({ app, page, service }) => {
  // The address names no camp, so the stored id decides which one opens.
  await app.open('/activity', { signedInAs: lin, stored: { activityId: 'camp-interviews' } })
  const title = page.getByRole('heading', { level: 1 })
  await expect(title).toHaveText(/面试官认证营/)
  await expect(page).toHaveTitle('面试官认证营')

  // What is still on its way for one camp doesn't reach the next.
  const release = service.hold(DETAIL)
  // Both switches happen while the camp details are held. The path of the second camp shows
  // without them, and after the release the title must belong to that camp, not to the one passed
  // on the way.
  await page.getByRole('tab', { name: '高效对话营' }).click()
  await page.getByRole('tab', { name: '新任经理特训营' }).click()
  await expect(page.getByRole('heading', { name: '认识新角色' })).toBeVisible()
  release()
  await expect(page).toHaveTitle('新任经理特训营')
  expect(await app.stored('activityId')).toBe('camp-managers')

  // The button carries the name of the filter in force, so from has to be the current choice;
  // otherwise there is nothing to click.
  const filter = async (from: string, to: string) => {
    await page.getByRole('main').getByRole('button', { name: from }).click()
    await page.getByRole('dialog').getByRole('button', { name: to }).click()
  }
  await filter('全部', '已结营')
  await expect(title).toHaveText(/面试官认证营/)
  await expect(page.getByRole('tab', { name: '新任经理特训营' })).toBeHidden()

  // An empty list for this one request brings up the empty state, whatever camps the learner has
  // in the records.
  service.reply(JOINED, { data: { activityList: [], statement: 2, activityProgressNum: 4 } })
  await filter('已结营', '进行中')
  await expect(page.getByText('暂无特训营')).toBeVisible()
  await expect(title).toBeHidden()

  // Coming back shows them all.
  const openToday = async () => {
    // The address is awaited so that the next tap on the navigation really comes from another
    // screen.
    await page.getByRole('navigation').getByText('今日').click()
    await expect(page).toHaveURL(/#\/today$/)
  }
  await openToday()
  await page.getByRole('navigation').getByText('特训营').click()
  await expect(page.getByRole('button', { name: '全部' })).toBeVisible()
  await expect(title).toHaveText(/新任经理特训营/)

  // A link decides until another camp is chosen there, also when the view cache has dropped the screen.
  const link = '/activity?activityId=camp-interviews'
  await app.open(link)
  await expect(title).toHaveText(/面试官认证营/)
  await page.getByRole('tab', { name: '新任经理特训营' }).click()
  for (const [other, heading] of [
    ['/campLiveSignUp', '招募中'],
    ['/setting', '设置'],
  ]) {
    // Only the hash differs, so the app keeps running and the history grows by one entry. The two
    // goBack calls below take back these two entries.
    await page.goto(`/#${other}`)
    await expect(title).toHaveText(heading!)
  }
  await page.goBack()
  await expect(title).toHaveText('招募中')
  await page.goBack()
  // The address in the history still names camp-interviews, yet the camp chosen there afterwards
  // has to show.
  await expect(page).toHaveTitle('新任经理特训营')
  await expect(title).toHaveText(/新任经理特训营/)
  await openToday()
  // Following the link anew makes it count again, over the camp that was chosen last.
  await page.goto(`/#${link}`)
  await expect(title).toHaveText(/面试官认证营/)
})

test('without a camp, the open ones are there to join', async ({ app, page, service }) => {
  // lang: 1 gives the English interface, which is why the names in this test are English.
  await app.open('/activity', { signedInAs: newcomer, lang: 1 })
  await expect(page.getByRole('article').filter({ hasText: 'Coaching Workshop' })).toContainText(
    '7 signed up',
  )
  await page.getByRole('button', { name: 'Speaking Up' }).click()
  await expect(page).toHaveURL(/#\/signUp\?activityId=camp-speaking$/)

  service.reply('/v2/operation/campus/suActivity', { data: [] })
  await app.open('/activity')
  // Waiting for this text first gives the next check its meaning, as a button is also hidden while
  // nothing has loaded.
  await expect(page.getByText('No camp yet')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Recruit' })).toBeHidden()
})

test('a camp is shared the way of the host', async ({ app, page, service }) => {
  const share = async () => {
    await page.getByRole('button', { name: '更多', exact: true }).last().click()
    await page.getByRole('button', { name: '分享' }).click()
  }
  // options come last in the spread, so a call can replace or add to the defaults, for instance
  // with another stored user or a host shell.
  const open = (options = {}) =>
    app.open('/activity?activityId=camp-interviews', { signedInAs: lin, ...options })
  const link = `${service.address}/activity?activityId=camp-interviews&from=activity`

  await open()
  // Reading the clipboard from the page is refused without this permission, and the checks below
  // rely on readText.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await share()
  await expect(page.getByText('链接已复制至剪贴板')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(link)

  service.reply(SHARE, { data: 'https://short.example/camp' })
  // The stored user gets the enterprise id from the settings. For that enterprise the link
  // returned by the share endpoint is copied, in place of the one built from the camp's address.
  await open({ stored: { userInfo: { ...lin, enterpriseId: settings.DEMORA_ENTERPRISE_ID } } })
  await share()
  await expect(page.getByText('链接已复制至剪贴板')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('https://short.example/camp')

  await open({ shell: 'android' })
  await share()
  // Inside the shell the link goes to the host and not to the clipboard. The call is looked for
  // among any others, and its data may hold more fields than those named here.
  await expect
    .poll(() => app.shellCalls)
    .toContainEqual({
      method: 'share',
      data: expect.objectContaining({ title: '面试官认证营', link, desc: '' }),
    })
})

test('a registration is taken back while the camp takes people in', async ({ app, page, service }) => {
  await app.open('/activity?activityId=camp-dialogue', { signedInAs: lin })
  // The camp opens this dialog by itself, and it has to be out of the way before the menu can be
  // used.
  await page.getByRole('dialog').getByRole('button', { name: '关闭' }).click()
  const cancel = async () => {
    await page.getByRole('button', { name: '更多', exact: true }).last().click()
    await page.getByRole('button', { name: '取消报名' }).click()
  }
  // The first attempt is refused. The service's message must show, and the registration must
  // remain, as the second attempt starts from the same menu.
  service.reply('/v2/operation/community/cancelCommunity', { code: 10002, message: '名单已锁定' })
  await cancel()
  await expect(page.getByText('名单已锁定')).toBeVisible()

  // The wait has to start before the withdrawal, which loads the page anew; begun later it could
  // miss the event.
  const reload = page.waitForEvent('load')
  await cancel()
  await expect(page.getByText('取消报名成功')).toBeVisible()
  // Awaited only after the message has been seen, because a page load clears what was on the
  // screen.
  await reload
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(/新任经理特训营/)
  await expect(page.getByRole('tab', { name: '高效对话营' })).toBeHidden()
})

test('a registration that is taken back late loads no page anew that the learner has opened since', async ({
  app,
  page,
  service,
}) => {
  await app.open('/activity?activityId=camp-dialogue', { signedInAs: lin })
  await page.getByRole('dialog').getByRole('button', { name: '关闭' }).click()
  // With the answer held, the withdrawal is still open while the learner goes to the recruitment
  // screen and comes back.
  const answer = service.hold('/v2/operation/community/cancelCommunity')
  await page.getByRole('button', { name: '更多', exact: true }).last().click()
  await page.getByRole('button', { name: '取消报名' }).click()
  await page.getByRole('button', { name: '招募' }).click()
  await expect(page).toHaveURL(/campLiveSignUp/)
  // Counting starts after the first load is over, so any load counted from here on was caused by
  // what follows.
  let reloads = 0
  page.on('load', () => reloads++)
  const list = page.waitForResponse(/joinActivity/)
  await page.goBack()
  await list
  // The answer is let go only when the learner is back and the list of camps has come in. At that
  // point a reload would hit a screen opened after the withdrawal was sent.
  answer()
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(/新任经理特训营/)
  // Read after the heading has changed to the remaining camp. By then the late answer has had its
  // effect, so a count of 0 says something.
  expect(reloads).toBe(0)
})

test('the path follows what the learner does', async ({ app, page, service }) => {
  await app.open('/activity?activityId=camp-managers', { signedInAs: lin })
  const week = (name: string) => page.getByRole('listitem').filter({ hasText: name }).first()
  await expect(week('第二周')).toContainText('25%')
  await week('第二周').getByRole('button').click()
  const item = page.getByRole('article').filter({ hasText: '一对一，怎么开才不像汇报？' })
  await expect(item).toContainText('0%')
  // The chosen path is stored along with its camp, under a key of its own.
  expect(await app.stored('planPathId')).toBe('path-week-2')

  await item.getByRole('button').click()
  await expect(page).toHaveURL(
    /#\/groupTeamActionDiscussDetail\?seminarId=seminar-one-on-one&activityId=camp-managers/,
  )
  // Recording the item directly stands in for taking part in the discussion. Coming back must
  // fetch both figures again: the item turns to done and its week goes from 25% to 27%.
  service.data.done.push({ userId: lin.userId, id: 'seminar-one-on-one', addTime: now() })
  await page.goBack()
  await expect(item).toContainText('已完成')
  await expect(week('第二周')).toContainText('27%')

  // Locked: a path, an item, a debate. What is under the lock can't be tapped.
  await week('第四周').getByRole('button').click()
  await expect(page.getByText('当前模块解锁日期为')).toBeVisible()
  await week('第三周').getByRole('button').click()
  await expect(page.getByText('前三周完成 80% 后开放').first()).toBeVisible()
  await expect(page.locator('[inert]').getByRole('button', { name: '预演一次面谈' })).toHaveCount(1)

  // Without an answer another try is offered, and one path's late reply doesn't show on the other.
  app.expectError(/502/)
  // Only the first request fails. Choosing the week meets the 502, and the retry gets the real
  // path.
  service.reply(PATH, { status: 502 })
  await week('第一周').getByRole('button').click()
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByText('本次辩论开始时间为')).toBeVisible()
  await expect(page.getByRole('button', { name: '林一，你被王瑾RazuVida了' })).toBeVisible()

  // Whoever comes back from answering isn't called any more.
  await page.getByRole('button', { name: '交代任务时' }).click()
  await expect(page).toHaveURL(/#\/campusCoursetopics/)
  const answered = { isCalled: 1, isReply: 1, displayName: '林一', mentorDisplayName: '王瑾' }
  // Unlike the replies planned above, this one stays for all later requests, so it doesn't matter
  // how often the screen asks on the way back.
  service.reply('/v2/user/learning/themeColacallInfo', { data: answered }, { always: true })
  await page.goBack()
  // What stands between the two fixed parts is left open by the pattern, as the test doesn't
  // settle it.
  await expect(page.getByRole('button', { name: /林一，你已于.*回应了王瑾/ })).toBeVisible()
})

test('a path keeps its length when the camp is left from another tab', async ({ app, page }) => {
  // Its last item is far off.
  const viewport = { width: 375, height: 240 }
  // The low window puts the last item well below the visible part, which is the situation under
  // test.
  await app.open('/activity?activityId=camp-managers&planPathId=path-week-1', { signedInAs: lin, viewport })
  const last = page.locator('.path-item').last()
  // Measured before another tab hides the path; the same item must have exactly this height at the
  // end.
  const { height } = (await last.boundingBox())!
  await page.getByRole('tab', { name: '社群' }).click()
  await expect(last).toBeHidden()
  // Setting the hash leaves the camp while the community tab is open and the path is hidden,
  // without loading the page anew.
  await page.evaluate(() => (location.hash = '#/helpSupport'))
  await expect(page.getByRole('button', { name: '去复盘' })).toBeVisible()
  await page.goBack()
  await page.getByRole('tab', { name: '旅程' }).click()
  // boundingBox gives null for an element that isn't visible, so the item has to be back before it
  // is measured.
  await expect(last).toBeVisible()
  expect((await last.boundingBox())!.height).toBe(height)
})

test('the camp’s community: topics, teams, people and what one writes', async ({ app, page, service }) => {
  const FEED = '/v2/operation/communityFuture/ugcPartList'
  await app.open('/activity?activityId=camp-managers', { signedInAs: lin })
  await page.getByRole('tab', { name: '社群' }).click()
  await expect(page.getByRole('article').filter({ hasText: '一页纸写作小队' })).toContainText('发起人：林一')
  await expect(page.getByText('灯塔小组')).toBeVisible()

  const first = page.getByRole('listitem').filter({ hasText: /^01/ })
  // The text is kept before switching, so the other ranking can be told apart by its first row and
  // no names need to be written here.
  const most = (await first.textContent())!
  await page.getByRole('tab', { name: '收获Aha榜' }).click()
  await expect(first).not.toHaveText(most)

  await page.getByText('快来分享你的想法').click()
  await page.getByRole('textbox').fill('今天把一件事交了出去')
  await page.getByRole('button', { name: '发言', exact: true }).click()
  const post = page.getByRole('article').filter({ hasText: '今天把一件事交了出去' })
  await expect(post).toBeVisible()
  // The post has to be sent for the community of this camp, which has an id of its own beside that
  // of the camp.
  expect(service.requestsTo('/v1/operation/communityFuture/addDynamic')[0]!.body).toMatchObject({
    targetType: 1,
    oneMagId: 'munity-camp-managers',
  })
  // Index 0 is the request made when the tab opened, before anything was posted. Query values
  // arrive as strings, unlike the numbers in the body above.
  expect(service.requestsTo(FEED)[0]!.query).toMatchObject({ selectType: '1', sort: '1', onlyCurrent: '2' })

  await page.getByRole('tab', { name: '推荐' }).click()
  await expect(post).toBeHidden()

  await page.getByRole('button', { name: '晨间十分钟' }).click()
  await expect(page).toHaveURL(/#\/themeTeam\?themeId=[^&]+&activityId=camp-managers/)
})

test('a notice leads to the theme that waits for an answer', async ({ app, page }) => {
  // The theme comes with the address, and the stored mark has to be there as well before the page
  // starts.
  await app.open('/activity?activityId=camp-managers&planPathId=path-week-1&themeId=debate-delegate', {
    signedInAs: lin,
    stored: { themeIdRazuvida: 1, planPathId: 'path-week-1' },
  })
  await expect(page.getByRole('button', { name: '交代任务时' })).toBeInViewport()
  // The mark serves once. It is polled because it may be removed a moment after the theme has come
  // into view.
  await expect.poll(() => app.stored('themeIdRazuvida')).toBeNull()
})

test('learners read the letter and confirm who they are before they begin', async ({
  app,
  page,
  service,
}) => {
  // Holding the profile gives the learner time to type a name before it arrives.
  const release = service.hold('/v2/c/myInfo/getMyInfo')
  await app.open('/activity?activityId=camp-dialogue', { signedInAs: lin })
  await expect(page.getByText('请带上真实的例子')).toBeVisible()
  await page.getByRole('button', { name: '去报到' }).click()
  // Pressed with the fields still empty, this must only ask for the missing details and keep the
  // dialog open.
  await page.getByRole('button', { name: '开启学习' }).click()
  await expect(page.getByText('请填写姓名、公司等信息')).toBeVisible()

  // The profile fills in only what is empty.
  const name = page.getByRole('textbox', { name: '姓名' })
  await name.fill('林一一')
  release()
  // The department was left empty, so a value in it proves that the profile has arrived. Only then
  // does the next check show that the typed name was kept.
  await expect(page.getByRole('textbox', { name: '部门' })).not.toHaveValue('')
  await expect(name).toHaveValue('林一一')
  await page.getByRole('button', { name: '公司/机构' }).click()
  await page.getByRole('button', { name: '澜屿杭州' }).click()
  await page.getByRole('button', { name: '开启学习' }).click()
  await expect(page.getByRole('dialog')).toBeHidden()
  expect(service.requestsTo('/v2/c/myInfo/updateMyInfo')[0]!.body).toMatchObject({
    realname: '林一一',
    companyId: 'company-hangzhou',
  })
  // The new name also has to reach the stored user, not just the service.
  expect(await app.stored('userInfo')).toMatchObject({ realname: '林一一' })
  await app.open('/activity?activityId=camp-dialogue')
  // The tab shows that the camp has loaded; checking for the missing dialog any earlier would pass
  // on an empty page.
  await expect(page.getByRole('tab', { name: '旅程' })).toBeVisible()
  await expect(page.getByRole('dialog')).toBeHidden()
})

test('a camp that is closed, refused or unanswered says so', async ({ app, page, service }) => {
  const closed = '/activity?activityId=camp-writing'
  // A path id left from before is stored on purpose: leaving the closed camp has to clear it.
  await app.open(closed, { signedInAs: lin, stored: { planPathId: 'old' } })
  const leave = page.getByRole('button', { name: '我已知晓' })
  await leave.click()
  await expect(page).toHaveURL(/#\/today$/)
  expect(await app.stored('planPathId')).toBeNull()
  // The closed camp is visited again in the running app, where the notice has to come up and lead
  // away a second time.
  await page.goto(`/#${closed}`)
  await leave.click()
  await expect(page).toHaveURL(/#\/today$/)
  // The learner's other camps stay within reach.
  await page.getByRole('navigation').getByText('特训营').click()
  await expect(page).toHaveTitle('新任经理特训营')
  await expect(leave).toBeHidden()
  // One reply says that the learner isn't signed up for the camp that would open. The app then
  // leads to its sign-up screen.
  service.reply(PLAN, { data: { signedUp: 2 } })
  await app.open('/activity')
  await expect(page).toHaveURL(/signUp\?activityId=camp-managers$/)
  await page.goto('/#/today')
  await page.getByRole('navigation').getByText('特训营').click()
  // The camp that turned out not to be the learner's is passed over, and another of their camps
  // opens in its place.
  await expect(page).toHaveTitle('反馈七日营')

  // What a camp opens by itself doesn't come up over another screen.
  const release = service.hold(DETAIL)
  // While the details are held, the camp already shows its heading but can't yet open its letter.
  // That leaves room to go elsewhere first.
  await app.open('/activity?activityId=camp-dialogue')
  await expect(page.getByRole('heading', { name: '高效对话营' })).toBeVisible()
  await page.goto('/#/today')
  await expect(page.getByRole('heading', { name: '高效对话营' })).toBeHidden()
  const reply = page.waitForResponse((response) => response.url().includes(DETAIL))
  release()
  // waitForResponse resolves before the body is complete, so finished is awaited too. Otherwise
  // the missing dialog could be checked before the app has the data that would open it.
  await (await reply).finished()
  await expect(page).toHaveTitle('今日')
  await expect(page.getByRole('dialog')).toBeHidden()
  await page.goBack()
  // The letter isn't lost by having stayed away: it comes up once the learner is back in the camp.
  await expect(page.getByRole('dialog')).toContainText('致学员的一封信')

  // A refusal that carries this code gets a screen of its own, while the 502 below offers another
  // try.
  service.reply(DETAIL, { code: 10016, message: '无权限' })
  await app.open('/activity?activityId=camp-managers')
  await expect(page.getByText('暂无权限学习')).toBeVisible()

  app.expectError(/502/)
  service.reply(DETAIL, { status: 502 })
  await app.open('/activity?activityId=camp-managers')
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByRole('heading', { name: '认识新角色' })).toBeVisible()

  // A refused list isn't an empty one.
  service.reply('/v2/operation/campus/suActivity', { code: 10002, message: '请稍后再试' })
  await app.open('/campLiveSignUp')
  // Had the refusal been read as an empty list, there would be no retry here. The second request
  // brings the five camps.
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByRole('article')).toHaveCount(5)

  // Not a member after all
  service.reply(PLAN, { data: { signedUp: 2, path: [] } })
  await app.open('/activity?activityId=camp-managers')
  await expect(page).toHaveURL(/#\/signUp\?activityId=camp-managers$/)
})

test('what the learner has not read comes up once, wherever it stands in the list', async ({
  app,
  page,
  service,
}) => {
  const READ = '/v2/operation/communityAnnounce/announceRead'
  // The learner's membership has to be past its review before the camp opens to them, so the
  // record is changed before app.open.
  service.data.memberships.find(({ activityId }) => activityId === 'camp-reading')!.isUnderReview = false
  await app.open('/activity?activityId=camp-reading', { signedInAs: lin })
  const viewer = page.getByRole('dialog')
  await expect(viewer.getByRole('heading')).toHaveText('第一本书已经寄出')
  await expect(viewer).toContainText('1 / 2')
  await expect(viewer.getByRole('button', { name: '上一条' })).toBeHidden()
  await viewer.getByRole('button', { name: '下一条' }).click()
  await expect(viewer.getByRole('heading')).toHaveText('热身阅读 第 1 天')

  // The first confirmation is refused. The viewer must stay open, so that the same button can send
  // it again.
  service.reply(READ, { code: 10002, message: '请稍后再试' })
  await viewer.getByRole('button', { name: '我知道了' }).click()
  await expect(page.getByText('请稍后再试')).toBeVisible()
  await viewer.getByRole('button', { name: '我知道了' }).click()
  await expect(viewer).toBeHidden()
  // Index 1 is the repeated request. Both announcements are confirmed in one go, and toEqual
  // allows no further ids or fields.
  expect(service.requestsTo(READ)[1]!.body).toEqual({
    activityId: 'camp-reading',
    announceIds: ['announcement-14', 'announcement-35'],
  })

  // On this second visit no viewer has to be closed before the tab is used, and the announcement
  // that was read can still be reached from the path.
  await app.open('/activity?activityId=camp-reading')
  await page.getByRole('tab', { name: '旅程' }).click()
  await page.getByRole('button', { name: '第一本书已经寄出' }).click()
  await expect(page).toHaveURL(
    /announcementList\?munityId=munity-camp-reading&disabled=false&communityType=1$/,
  )
})

test('a new announcement stands in the bar when its writer comes back', async ({ app, page }) => {
  await app.open('/activity?activityId=camp-managers', { signedInAs: wang })
  // Found by its icon, because the text of the bar is what changes in this test.
  const bar = page.locator('button', { has: page.locator('.iconxiaoxi') })
  await page.getByRole('button', { name: '我知道了' }).click()
  await bar.click()
  await page.getByRole('button', { name: '发布新公告' }).click()
  await page.getByPlaceholder('请输入公告标题').fill('周五见')
  await page.getByPlaceholder(/^发布新公告/).fill('老地方，九点。')
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page).toHaveURL(/announcementList/)
  await page.goBack()
  await expect(bar).toContainText('周五见')
})

test('who signs up is reminded, tells who they are, and gets into the camp', async ({
  app,
  page,
  service,
}) => {
  const JOIN = '/v2/operation/community/joinCommunity'
  const SAVE = '/v2/c/myInfo/updateMyInfo'
  const join = page.getByRole('button', { name: '报名加入' })
  const send = page.getByRole('button', { name: '保存并报名' })

  // This camp takes only people put forward by their companies, so joining ends at a message and
  // no form follows.
  await app.open('/signUp?activityId=camp-talents', { signedInAs: lin })
  await join.click()
  await expect(page.getByRole('dialog')).toContainText('本营由各公司推荐')

  await app.open('/signUp?activityId=camp-coaching')
  await expect(page).toHaveTitle('教练式辅导工作坊')
  await join.click()
  await expect(page.getByRole('dialog')).toContainText('周四晚上')
  await page.getByRole('button', { name: '继续报名' }).click()
  // The form is sent only after the profile has filled in the name.
  await expect(page.getByRole('textbox', { name: '姓名' })).toHaveValue('林一')

  // Half-way: what has arrived isn't sent again.
  service.reply(JOIN, { code: 10002, message: '名额正在确认' })
  await send.click()
  await expect(page.getByText('名额正在确认')).toBeVisible()
  await expect(page.getByText('身份信息已保存，但报名还没有成功')).toBeVisible()
  await send.click()
  await expect(page.getByText('报名成功')).toBeVisible()
  // The camp is about to open.
  await join.dispatchEvent('click')
  // One request belongs to each of the two camps tried above; a third would come from the late
  // click.
  expect(service.requestsTo('/v2/operation/community/joinCommunityLimit')).toHaveLength(2)
  // Although the form was sent twice, the details went out once, while joining was asked for twice
  // and the second body is compared below.
  expect(service.requestsTo(SAVE)).toHaveLength(1)
  expect(service.requestsTo(JOIN)[1]!.body).toEqual({ communityOneId: 'camp-coaching', type: 2, isLeader: 2 })
  await expect(page).toHaveURL(/#\/activity\?activityId=camp-coaching$/)
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(/教练式辅导工作坊/)
})

test('a sign-up that is looked at can be taken back', async ({ app, page }) => {
  await app.open('/signUp?activityId=camp-speaking', { signedInAs: lin })
  await page.getByRole('button', { name: '报名加入' }).click()
  await page.getByRole('button', { name: '保存并报名' }).click()
  // While the sign-up is under review the button shows that state, and pressing it withdraws the
  // request and brings the first label back.
  await page.getByRole('button', { name: '报名审核中' }).click()
  await expect(page.getByRole('button', { name: '报名加入' })).toBeVisible()
})

test('the calendar opens where there are camps, and follows the year', async ({ app, page, service }) => {
  // Fixes today in March 2026, the month that is left empty below.
  await page.clock.setFixedTime(new Date('2026-03-10T09:00:00'))
  const camp = (activityId: string, more: object) => ({
    ...{ activityId, name: activityId, startTime: '2026-12-20', endTime: '2027-01-10' },
    ...more,
  })
  // March is the current month but has no camps, so the calendar must open on April and keep March
  // disabled. The camps in April and December differ in their sign-up fields, which decide the
  // route checked at the end.
  const months = [
    { month: 3, abilityItems: [] },
    { month: 4, abilityItems: [camp('member', { isSignUp: 1 }), camp('guest', { hasSign: 2 })] },
    { month: 12, abilityItems: [camp('other', { isSignUp: 2, abilityStatus: 6 })] },
  ]
  // The day has to match the clock set above, so that the notice counts as already seen today.
  const stored = { lastNoticeVisit: new Date('2026-03-10T09:00:00').toDateString() }
  service.reply('/v2/user/lessonPage/getYearList', { data: [2024, 2025] })
  service.reply('/v2/user/lessonPage/calendarActivityList', { data: months })
  await app.open('/recommendedSignUp', { signedInAs: lin, stored })
  await expect(page.getByRole('tab', { selected: true })).toHaveText('4月')
  await expect(page.getByRole('tab', { name: '3月' })).toBeDisabled()
  // The camp runs past the end of the year, so both years have to appear: 2026-12-20 to 2027-01-10
  // becomes 2026/12/20-2027/01/10.
  await expect(page.getByRole('article').last()).toContainText('2026/12/20-2027/01/10')
  await page.getByRole('tab', { name: '12月' }).click()
  await expect(page.getByRole('article').last()).toBeInViewport()

  await page.getByRole('button', { name: '2025' }).click()
  // slice keeps only the empty month of March, so the other year has to clear the list and not
  // keep the camps shown before.
  service.reply('/v2/user/lessonPage/calendarActivityList', { data: months.slice(0, 1) })
  await page.getByRole('button', { name: '2024' }).click()
  await expect(page.getByRole('article')).toHaveCount(0)
  // Two requests in all. The first load asks for 2025, the later of the years on offer although
  // the clock says 2026, and choosing 2024 asks once more.
  expect(
    service.requestsTo('/v2/user/lessonPage/calendarActivityList').map(({ query }) => query.year),
  ).toEqual(['2025', '2024'])

  // isSignUp: 1 and hasSign: 2 each lead into the camp, while isSignUp: 2 leads to the sign-up
  // screen.
  for (const [name, path] of Object.entries({ member: 'activity', guest: 'activity', other: 'signUp' })) {
    // Planned again in each round, because the reply is used up by the page opened right after it.
    service.reply('/v2/operation/campus/calendarAbilityList', { data: months })
    await app.open('/campList')
    await page.getByRole('button', { name }).click()
    await expect(page).toHaveURL(new RegExp(`#/${path}\\?activityId=${name}$`))
  }
})
