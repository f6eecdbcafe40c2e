// Roads that lead through several areas, as learners go them.
import type { Locator, Page } from '@playwright/test'
import { PASSWORD } from '../sample-service/data/people'
import { chen, expect, lin, newcomer, test } from './support/fixtures'

const FEEDBACK = '如何给出建设性反馈'

// Where something is shared, what is tapped for that, and what the colleague must find behind the link.
const SHARED: [route: string, taps: string[], found: string][] = [
  ['/lesson?code=lesson-feedback&versionId=1', ['分享', '常规分享'], FEEDBACK],
  ['/topic?id=topic-feedback', ['分享'], FEEDBACK],
  ['/topicVx?id=voxen-remote', ['分享'], '远程团队的信任从哪里来'],
  ['/videoDetail?videoExtId=video-pause&code=lesson-blocks&versionId=1', ['分享'], '五秒钟的停顿'],
  ['/toolDetail?toolExtId=tool-one-on-one', ['分享'], '一对一面谈检查表'],
  [
    '/teamActionDiscussDetail?seminarId=seminar-newcomers&topicExtId=topic-feedback',
    ['分享'],
    '带新人的难处',
  ],
  ['/theme?themeId=theme-meetings', ['更多', '分享'], '怎样开一个有人说话的会'],
  ['/campusCoursetopics?themeId=debate-review&oneId=debate-review-1', ['更多', '分享'], '先谈分数'],
  ['/myLearningPlan?planExtId=plan-thirty-days', ['邀请同学', '复制链接'], '新人带教三十天'],
  ['/announcementDetail?announceId=announcement-1&type=1', ['分享'], '管理者开放日'],
  ['/commentDetail?ugcId=post-1', ['分享', '复制链接'], '这周试着先讲事实'],
]

for (const [route, taps, found] of SHARED) {
  // Only the path goes into the title and the address check, since a shared link may carry other
  // parameters. Two rows with the same path would give two tests one title, which Playwright
  // refuses.
  const [screen] = route.split('?')
  test(`a shared link leads a colleague to the same thing: ${screen}`, async ({ app, page }) => {
    // Without this permission the browser may refuse readText below.
    await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
    await app.open(route, { signedInAs: lin })
    // Names are matched exactly, or 分享 would also find 常规分享. Order counts: a later name may only
    // appear once the earlier one has been tapped, as 分享 does behind 更多.
    for (const name of taps) await page.getByRole('button', { name, exact: true }).first().tap()
    await expect(page.getByText('链接已复制').first()).toBeVisible()
    const text = await page.evaluate(() => navigator.clipboard.readText())

    await app.open('/login', { lang: 2 })
    // The copied text may have words around the link, so the first address is cut out, up to the
    // next white space.
    await page.goto(/https?:\/\/\S+/.exec(text)![0])
    // Guests see first what it is about.
    const start = page.getByText('开始学习')
    // Either the introduction or the login form with its checkbox may come up. isVisible answers
    // at once without waiting, so one of the two must be there before it is asked.
    await start.or(page.getByRole('checkbox')).first().waitFor()
    if (await start.isVisible()) await start.tap()
    await app.signIn(chen)
    // The path must follow the # directly, so a login address that merely carries it as a
    // parameter doesn't pass. The question mark demands that parameters came along too.
    await expect(page).toHaveURL(new RegExp(`#${screen}\\?`))
    await expect(page.getByText(found).first()).toBeVisible()
  })
}

/**
 * A string must match the whole name, a pattern any part of it. Taking the first match avoids
 * Playwright's error for several, but it also means that document order decides; pass a dialog as
 * scope when the page behind has a button of the same name.
 */
const button = (scope: Page | Locator, name: string | RegExp) =>
  scope.getByRole('button', { name, exact: typeof name === 'string' }).first()

test('a newcomer signs in, finishes a first lesson and finds it everywhere again', async ({ app, page }) => {
  await app.open('/login', { lang: 2 })
  await app.signIn(newcomer)
  await button(page, '能力').tap()
  await button(page, '反馈与辅导').tap()
  await expect(page.getByText('已点亮 0/4')).toBeVisible()
  await button(page, /^技能 01 如何给出建设性反馈/).tap()
  await page.getByRole('tab', { name: '练习' }).tap()
  await page.getByText('周报应该星期五交，我星期天收到。').tap()
  // Group 0 is the question answered just above, so the three statements are in groups 1 to 3: i =
  // 0 puts 事实 in group 1, i = 1 puts 评价 in group 2.
  for (const [i, side] of ['事实', '评价', '事实'].entries())
    await page
      .getByRole('radiogroup')
      .nth(i + 1)
      .getByText(side, { exact: true })
      .tap()
  const popup = page.getByRole('dialog').filter({ hasText: '已点亮《如何给出建设性反馈》' })
  // The pattern accepts a button with any name. The popup has to go before the page behind it can
  // be tapped.
  await button(popup, /./).tap()
  await button(page, '收藏').tap()
  await expect(page.getByText('收藏成功')).toBeVisible()

  await page.goBack()
  await expect(page.getByText('已点亮 1/4')).toBeVisible()
  // The numbers belong to the button names, so finding the button already checks the count. The
  // badge list shows the badge's own name, not the lesson's title.
  for (const list of ['收藏 1', '学习历史 1', '1 徽章']) {
    await app.open('/user')
    await button(page, list).tap()
    await expect(page.getByText(list === '1 徽章' ? '第一步' : FEEDBACK)).toBeVisible()
  }
  await app.open('/message')
  await button(page, /恭喜你完成了【如何给出建设性反馈】/).tap()
  await expect(page).toHaveURL(/#\/medalDetail\?/)
})

test('who signs up for a camp is told so, and what is answered counts on its path', async ({ app, page }) => {
  await app.open('/signUp?activityId=camp-coaching', { signedInAs: lin })
  await button(page, '报名加入').tap()
  await button(page, '继续报名').tap()
  await button(page, '保存并报名').tap()
  await expect(page).toHaveURL(/#\/activity\?activityId=camp-coaching/)
  await app.open('/message')
  await page.getByRole('tab', { name: /^互动/ }).tap()
  await expect(page.getByText('报名项目【教练式辅导工作坊】成功')).toBeVisible()

  await app.open('/activity?activityId=camp-managers')
  await expect(button(page, /^第一周/)).toContainText('29%')
  await button(page, '怎样开一个有人说话的会').tap()
  await page.getByPlaceholder('快来分享你的想法').fill('我会先请最安静的人说第一句。')
  await button(page, '发言').tap()
  // Looking for an article tells the posted answer from the text still in the input field. It also
  // makes sure the answer has arrived before the share is read again.
  await expect(page.getByRole('article').filter({ hasText: '我会先请最安静的人说第一句。' })).toBeVisible()
  await page.goBack()
  // One more answer moves the week from 29% to 43%, which is what 2 of 7 and 3 of 7 round to.
  await expect(button(page, /^第一周/)).toContainText('43%')
})

test('by keyboard: back leads to where one was, and arrows answer nothing on their way', async ({
  app,
  page,
  service,
}) => {
  const { keyboard } = page
  await app.open('/topic?id=topic-feedback', { signedInAs: newcomer })
  const lesson = button(page, /^技能 01/)
  await lesson.press('Enter')
  const practice = page.getByRole('tab', { name: '练习' })
  await expect(practice).toBeVisible()
  // The first Tab must land on the back button, which shows that focus starts at the top of the
  // new page.
  await keyboard.press('Tab')
  await expect(button(page, '返回')).toBeFocused()
  await practice.press('Enter')
  const options = page.getByRole('radiogroup').first().getByRole('radio')
  await options.first().focus()
  // In many radio groups an arrow key also chooses. Here two arrows go from the first option to
  // the third, and Space alone answers; if arrows answered too, more than one request would be
  // counted below.
  await keyboard.press('ArrowDown')
  await keyboard.press('ArrowDown')
  await keyboard.press('Space')
  await expect(options.nth(2)).toBeChecked()
  await expect(page.getByText('提交成功')).toBeVisible()
  expect(service.requestsTo('/v2/c/study/userSingleAnswerSave')).toHaveLength(1)
  await page.goBack()
  // The same locator finds the button again on the page returned to, and focus must be where it
  // was on leaving.
  await expect(lesson).toBeFocused()
})

test('who is called and invited finds it among the messages', async ({ app, page }) => {
  const colleague = page.getByRole('checkbox', { name: /许嘉/ })
  await app.open('/theme?themeId=theme-meetings', { signedInAs: chen })
  await button(page, 'RazuVida').tap()
  await colleague.check()
  await button(page, '请选择').tap()
  await button(page, '确认').tap()
  await button(page, '完成').tap()
  await expect(page.getByText('RazuVida 成功')).toBeVisible()
  await app.open('/teamActionDiscussDetail?seminarId=seminar-newcomers&topicExtId=topic-feedback')
  await button(page, '发起研讨').tap()
  await button(page, '邀请成员').tap()
  await button(page, '邀请同学').tap()
  await colleague.check()
  await button(page, '确定').tap()
  await expect(page.getByText('已成功向被邀请同学发送邀请通知')).toBeVisible()

  // Opening the app as newcomer changes the person, so what follows must have come through the
  // service.
  await app.open('/message', { signedInAs: newcomer })
  await button(page, /^你被陈也RazuVida了/).tap()
  await expect(page).toHaveURL(/#\/theme\?themeId=theme-meetings/)
  await expect(page.getByText('许嘉，你被陈也RazuVida了！请于')).toBeVisible()
  await page.goBack()
  await button(page, /^陈也邀请你参与研讨/).tap()
  await button(page, '接受邀请').tap()
  // Two of eight: chen, who started the discussion, and newcomer, who has just accepted. The
  // closing bracket is a full-width one and has to stay so to match.
  await expect(page.getByText('已加入成员(2/8）')).toBeVisible()
})

/**
 * Call it from /class, where the create button is. It confirms the time the picker offers and
 * leaves the page on the new plan, where both callers go on.
 */
async function createPlan(page: Page, title: string): Promise<void> {
  await button(page, '+ 创建').tap()
  await button(page, '添加资源').tap()
  await page.getByPlaceholder('请输入标题').fill(title)
  await button(page, '请选择时间').tap()
  await button(page, '确认').tap()
  await button(page, '完成创建').tap()
}

test('a new plan reaches those invited, and counts who joins', async ({ app, page }) => {
  await app.open('/class', { signedInAs: lin })
  await createPlan(page, '周五读书')
  await button(page, '添加内容').tap()
  await button(page, /^添加内容 如何给出建设性反馈/).tap()
  await button(page, '完成').tap()
  await button(page, '邀请同学').tap()
  await button(page, '选择同学').tap()
  await page.getByRole('checkbox', { name: /许嘉/ }).check()
  await button(page, '发出邀请').tap()
  await expect(page.getByText('已发送邀请')).toBeVisible()
  await button(page, '发布').tap()
  await page.getByPlaceholder('快来分享你的想法').fill('这周先读第一篇。')
  // The button on the page that opened this dialog has the same name and would be found first
  // without the narrower scope.
  await button(page.getByRole('dialog'), '发布').tap()
  await expect(page.getByRole('article').filter({ hasText: '这周先读第一篇。' })).toBeVisible()
  // The plan's address is known only once it exists, so it is read before leaving. Cutting off the
  // # leaves the kind of route app.open takes, such as /class.
  const plan = new URL(page.url()).hash.slice(1)

  await app.open('/message', { signedInAs: newcomer })
  await button(page, /^林一邀请你加入学习计划/).tap()
  await button(page, '加入').tap()
  await expect(page.getByText('2人在学')).toBeVisible()
  await app.open(plan, { signedInAs: lin })
  await button(page, '学习数据').tap()
  await expect(page.getByText('许嘉')).toBeVisible()
})

test('another company, another language, another person: each time all of the app follows', async ({
  app,
  page,
}) => {
  await app.open('/setting', { signedInAs: lin })
  for (const company of ['华北区', '华东区']) {
    await button(page, /^切换身份/).tap()
    await button(page.getByRole('dialog'), company).tap()
    // The stored profile changes some time after the tap, so it is read again until it matches.
    // The dialog must also be gone before the next round taps the page.
    await expect.poll(() => app.stored('userInfo')).toMatchObject({ enterpriseName: company })
    await expect(page.getByRole('dialog')).toBeHidden()
  }
  await button(page, '多语言/Language').tap()
  await page.getByText('English').tap()
  await button(page, '完成').tap()
  await button(page.getByRole('dialog'), '确定').tap()
  // Opening the app before the language is stored could bring the old one back, and the English
  // names below wouldn't be found.
  await expect.poll(() => app.stored('lang')).toBe(1)
  await app.open('/setting')
  await button(page, 'Log Out').tap()
  await page.getByPlaceholder('Mobile / Email / Student ID').fill(chen.email!)
  await page.getByPlaceholder('Your Password').fill(PASSWORD)
  await page.getByRole('checkbox').click()
  await button(page, 'Login').tap()
  await expect(page.getByRole('heading', { name: /^Chen Ye/ })).toBeVisible()
})

test('who goes by keyboard is never sent back to the top', async ({ app, page }) => {
  await app.open('/today', { signedInAs: lin })
  const card = button(page, /^我的特训营/)
  await card.press('Enter')
  await expect(page).toHaveURL(/#\/activity\?/)
  await page.goBack()
  await expect(card).toBeFocused()
  await app.open('/myLearningPlan?planExtId=plan-thirty-days')
  await button(page, '编辑').press('Enter')
  // Pressing 编辑 puts 完成 in its place. Focus has to move to the new button, or the next Tab would
  // start from the top.
  await expect(button(page, '完成')).toBeFocused()
})

test('who has just registered joins a camp and plans, and others see them', async ({
  app,
  page,
  service,
}) => {
  await app.open('/register', { lang: 2 })
  await page.getByPlaceholder('手机号 / 邮箱').fill('newcomer@example.org')
  await page.getByText('获取验证码').click()
  // The code is in the outbox only after it was sent; reading outbox[0] earlier could find nothing
  // there.
  await expect(page.getByText('已发送验证码')).toBeVisible()
  await page.getByPlaceholder('验证码').fill(service.outbox[0]!.code)
  await page.getByRole('checkbox').check()
  await button(page, '登录/注册').tap()
  await expect(page).toHaveURL(/#\/today$/)

  await app.open('/signUp?activityId=camp-coaching')
  await button(page, '报名加入').tap()
  // Someone just registered has to give a company and a name here, which lin wasn't asked for.
  // This name is the one the plan lists and the classmates show later.
  await page.getByPlaceholder('请填写你的企业').fill('青禾科技')
  await page.getByRole('textbox', { name: '姓名' }).fill('苏可')
  await button(page, '保存并报名').tap()
  await expect(page).toHaveURL(/#\/activity\?activityId=camp-coaching/)

  await app.open('/class')
  await createPlan(page, '第一个月')
  await button(page, '学习数据').tap()
  await expect(page.getByText('苏可')).toBeVisible()
  for (const list of ['/class', '/myLearningPlanList']) {
    await app.open(list)
    await expect(page.getByRole('article').filter({ hasText: '第一个月' })).toContainText('苏可 创建')
  }

  // Seen from chen's account, the name can't come from anything kept for the new user's own
  // session.
  await app.open('/myClassmate?oneMagId=camp-coaching&type=2', { signedInAs: chen })
  await expect(page.getByText('苏可')).toBeVisible()
})
