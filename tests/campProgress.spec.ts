/*
 * Takes learners through camps in a browser, against a sample service that keeps its own records.
 * The tests finish cards up to the certificate, read progress and group figures, and check badges,
 * certificate sharing and a learner's goal. Each one opens a route as a signed-in learner, works
 * the screen through roles and visible text, and then looks at the page, the requests that arrived
 * or the service's records. States that tapping would be slow to bring about are set up through
 * service.data or a planned reply, before the step that needs them.
 */
import { itemsOf, pathsOf } from '../sample-service/camps/paths'
import { now } from '../sample-service/values'
import { expect, lin, test, zhou } from './support/fixtures'

const BADGES = '/v2/operation/community/getActivityBadgeConfig'

test('a camp from its first card to the certificate', async ({ app, page, context, service }) => {
  // exact keeps a name from matching longer ones that contain it. It has no effect when a pattern
  // is passed, as for the certificate and the medal.
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
  const card = (name: string) => page.getByRole('article').filter({ hasText: name })
  const field = (name: string) => page.getByRole('textbox', { name, exact: true })
  // Set on the context and not on the page, so that it also covers the new page which a card opens
  // further down.
  await context.route('https://www.example.org/**', (route) => route.fulfill({ body: 'silence' }))
  await app.open('/activity?activityId=camp-feedback', { signedInAs: zhou })

  /** Opens a card, does what it asks for, and finds it done and so many others still closed. */
  const finish = (name: string, closed: number, act: () => Promise<void>) =>
    test.step(name, async () => {
      await card(name).getByRole('button').first().tap()
      await act()
      // act has to end exactly one history entry away from the camp, since this single step must
      // lead back to the cards.
      await page.goBack()
      await expect(card(name)).toContainText('已完成')
      // closed is the total left on the page, not the number just opened. Over the whole test it
      // goes 5, 4, 3, 3, 2, 1, 1, 0, 0, so the steps can't change places.
      await expect(page.locator('[inert]')).toHaveCount(closed)
    })
  await expect(page.locator('[inert]')).toHaveCount(5)
  await finish('七天怎么学', 4, () => button('我约好了第一次谈话').tap())
  await finish('开好每一次一对一', 3, async () => {
    await button('我发出了三个问题').tap()
    await button('我定好了下个月的时间').tap()
  })
  // Opening this one is enough. act only waits for the title, so that goBack doesn't run before
  // the screen is there.
  await finish('先听完，再开口', 3, () => expect(page).toHaveTitle('先听完，再开口'))

  // These two open no screen of ours; whoever comes back finds them done.
  const opened = context.waitForEvent('page')
  // The wait for the new page began before this tap; begun afterwards, it could miss the page.
  await card('一篇关于沉默的文章').getByRole('button').first().tap()
  await (await opened).close()
  await card('一次反馈谈话').getByRole('button', { name: '播放' }).first().tap()
  // Playing leaves nothing on screen to wait for, so the service's records are polled. Without
  // this the next step could leave the camp before the talk is recorded.
  await expect.poll(() => service.data.done.some(({ id }) => id === 'video-talk')).toBe(true)

  await finish('反馈要当天说', 2, async () => {
    await button('当天说，细节还在').tap()
    await field('快来分享你的想法').fill('当天说，但先喝口水。')
    await button('发言').tap()
    await expect(card('当天说，但先喝口水。')).toBeVisible()
  })
  await finish('写下你要说的三句话', 1, async () => {
    await field('学而不思则罔，请输入你的思考～').fill(
      '周报晚了一天，客户的问题我答不上来，下周起我们周一一起看。',
    )
    await button('提交并发表').tap()
    await expect(page.getByText('已完成')).toBeVisible()
  })
  await finish('用检查表准备这次谈话', 1, async () => {
    // This prompt has a half-width comma and a different ending from the one in the step before,
    // and with exact the two don't match each other.
    await field('学而不思则罔,请输入你的思考…').first().fill('只谈周报晚了一天这件事')
    await button('提交').tap()
    await expect(page.getByText('已完成')).toBeVisible()
  })
  await finish('案例研讨', 0, async () => {
    await page.getByRole('checkbox', { name: /周晓/ }).tap()
    // The disabled box shows that the choice has been taken; going back before that could leave
    // the card unfinished.
    await expect(page.getByRole('checkbox', { name: /周晓/ })).toBeDisabled()
  })
  await finish('又晚了一天的周报', 0, async () => {
    await field('分享你的想法').first().fill('周报晚了一天，客户问的两个数字我没答上来。你那边卡在哪里？')
    await button('提交评估').tap()
    await button('刷新评估报告').tap()
    await expect(page.getByText('正在评估，请耐心等待')).toBeVisible()
    // The first refresh finds the evaluation still running. Setting the time of saving to 0 makes
    // the attempt look long past, so the next refresh brings the report without a real wait.
    service.data.attempts[0]!.savedAt = 0
    await button('刷新评估报告').tap()
    await expect(page.getByText(/^你已经捕捉到了一些表面线索/)).toBeVisible()
  })
  // This card was opened and closed outside finish, so its state is still to be checked.
  await expect(card('一篇关于沉默的文章')).toContainText('已完成')
  await page.getByRole('tab', { name: '学习进度' }).tap()
  await button('立即查看').tap()
  await expect(page.getByText('你已获得证书')).toBeVisible()

  // The home and the messages know of both.
  await app.open('/certificateList?enterpriseUserId=eu-zhouxiao')
  await expect(button(/反馈七日营/)).toBeVisible()
  await app.open('/medalList?enterpriseUserId=eu-zhouxiao')
  await expect(button(/反馈七日营/)).toBeVisible()
  await app.open('/message')
  await expect(page.getByText(/恭喜你完成了【反馈七日营】，获得了一张结业证书/)).toBeVisible()
})

test('the progress of a camp says what is done, what is missing and how the group does', async ({
  app,
  page,
  service,
}) => {
  await app.open('/activity?activityId=camp-managers', { signedInAs: lin })
  await page.getByRole('tab', { name: '学习进度' }).click()
  await expect(page.getByText('33%')).toBeVisible()
  const talks = page.getByRole('listitem').filter({ hasText: '话题与辩论' }).first()
  await talks.getByRole('button', { name: '详情' }).click()
  await expect(page.getByRole('tooltip')).toHaveText(
    /当前尚有3次话题与辩论未完成，分别为：怎样开一个有人说话的会/,
  )

  const topics = page.getByRole('listitem').filter({ hasText: '专题学习' })
  await topics.getByRole('button', { name: '详情' }).click()
  // A locator is looked up anew at each use, so this one also stands for the dialogs opened later
  // in the test. Each is closed with Escape before the next is opened.
  const sheet = page.getByRole('dialog')
  await sheet.getByRole('button', { name: '详情' }).click()
  await expect(page.getByRole('tooltip')).toHaveText(/任意1个学习：\s*1.冲突处理\s*2.向上沟通/)
  await page.keyboard.press('Escape')

  await page.getByRole('tab', { name: '优秀结业标准' }).click()
  await expect(page.getByText('45%')).toBeVisible()
  await page.getByRole('button', { name: '得分明细' }).click()
  await expect(
    sheet.getByText('“把周会从一小时改成二十五分钟，第一次，有人说“开完了？”').first(),
  ).toBeVisible()
  // The end of the list is scrolled to before counting, so that entries loaded on the way are
  // among the 21.
  await sheet.getByRole('listitem').last().scrollIntoViewIfNeeded()
  await expect(sheet.getByRole('listitem')).toHaveCount(21)
  await page.keyboard.press('Escape')
  await page.getByRole('heading', { name: '收获 Aha' }).getByRole('button').click()
  await expect(sheet.getByRole('paragraph')).toHaveText('在本营的社群、话题和辩论里收到的 Aha 都算。')
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: '查看详情' }).click()
  await sheet.getByRole('tab', { name: '同学' }).click()
  // The request may not have arrived when the click returns, so the latest one is polled. Until
  // there is one, at(-1) gives undefined and the poll goes on.
  await expect
    .poll(() => service.requestsTo('/v2/user/account/usersAhaScoreList').at(-1)?.query)
    .toMatchObject({
      isMentorAha: '2',
      isTeacherAha: '2',
    })
  await sheet.getByRole('tab', { name: '班主任' }).click()
  await expect(sheet.getByText('你还未收到班主任们的Aha，继续努力吧！')).toBeVisible()
  await page.keyboard.press('Escape')

  const group = page.getByRole('tab', { name: '小组评优' })
  service.reply('/v2/operation/community/activityPathFinishGroupRank', { data: null })
  await group.click()
  await expect(page.getByText('暂无内容')).toBeVisible()
  // A second click on the same tab asks again. The planned reply with null served one request, so
  // now the service's own answer shows.
  await group.click()
  await expect(page.getByText('尚未获得优秀小组')).toBeVisible()
  await page.getByRole('button', { name: '查看详情' }).click()
  await expect(sheet.getByText('前33.33%')).toBeVisible()
  await expect(
    sheet
      .getByRole('row', { name: /班级研讨/ })
      .getByRole('cell')
      .first(),
  ).toHaveText('—')

  // The figures on show are those of the first path.
  service.reply('/v2/operation/community/groupPathInfoDetail', { code: 503 })
  const ways = sheet.getByRole('tab')
  // This switch is refused and the first tab has to stay selected. The same click further down
  // meets no planned reply, and the selection moves.
  await ways.last().click()
  await expect(page.getByText('网络异常')).toBeVisible()
  await expect(ways.first()).toHaveAttribute('aria-selected', 'true')
  await ways.last().click()
  await expect(ways.last()).toHaveAttribute('aria-selected', 'true')
})

test('one client’s camps have three badges', async ({ app, page, service }) => {
  // The three badges depend on the tenant, so the learner's own enterprise id is entered as the
  // production one. The route has to be in place before app.open, because the page reads config.js
  // while it loads.
  const settings = { LUMAR_TENANT_IDS: { production: lin.enterpriseId, testing: '' } }
  await page.route('**/config.js', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: `APP_SETTINGS = ${JSON.stringify(settings)}` }),
  )
  // One reply feeds all three tabs: with these values the first two badges are won and the third
  // is not.
  service.reply(BADGES, { data: { medalYUrl: '/storage/fixed/lit.png', finishStatus: 7, pathStatement: 2 } })
  await app.open('/activity?activityId=camp-managers', { signedInAs: lin })
  await page.getByRole('tab', { name: '学习进度' }).click()
  await expect(page.getByText('你已获得结业徽章。')).toBeVisible()
  await page.getByRole('tab', { name: '认证', exact: true }).click()
  await expect(page.getByText('祝贺你！你已获得认证徽章。')).toBeVisible()
  // Without exact this would also match longer tab names such as 优秀结业标准.
  await page.getByRole('tab', { name: '优秀', exact: true }).click()
  await expect(page.getByText(/^很遗憾，你未获得优秀徽章/)).toBeVisible()
  await expect(page.getByRole('tab', { name: '小组评优' })).toBeHidden()
})

test('a certificate that waits is taken once, and then shared as a picture', async ({
  app,
  page,
  service,
}) => {
  const items = itemsOf(pathsOf(service, 'camp-feedback'))
  // Every item of the camp is recorded as done before the page opens, so the certificate is
  // already waiting at the first load.
  service.data.done.push(...items.map(({ itemId: id }) => ({ userId: lin.userId, id, addTime: now() })))
  await app.open('/activity?activityId=camp-feedback', { signedInAs: lin })
  await page.getByRole('tab', { name: '学习进度' }).click()
  const view = page.getByRole('button', { name: '立即查看' })
  service.reply('/v2/operation/community/zsRequestSave', { code: 10002, message: '请稍后再试' })
  await view.click()
  await expect(page.getByText('请稍后再试')).toBeVisible()
  // The refused try was the first request. A double click may add only one more, which gives the
  // two counted below; a second request from it would make three.
  await view.dblclick()
  await expect(page.getByText('你已获得证书')).toBeVisible()
  expect(service.requestsTo('/v2/operation/community/zsRequestSave')).toHaveLength(2)
  await page.getByRole('button', { name: '分享证书' }).click()
  await expect(page.getByRole('dialog').locator('img')).toBeVisible()
})

test('a learner sets a goal for the camp, which others don’t see', async ({ app, page }) => {
  await app.open('/activity?activityId=camp-interviews', { signedInAs: lin })
  await page.getByRole('tab', { name: '看板' }).click()
  await expect(page.getByText('在认证基础上，达到优秀要求，可获得优秀徽章')).toBeVisible()
  await page.getByRole('button', { name: '编辑' }).click()
  await page.getByRole('textbox').fill('每周面试两位候选人')
  await page.getByRole('button', { name: '保存' }).click()
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(page.getByText('每周面试两位候选人')).toBeVisible()
  // Opened again without signedInAs, the page still belongs to the same learner, and the goal has
  // to survive the new load.
  await app.open('/activity?activityId=camp-interviews')
  await page.getByRole('tab', { name: '看板' }).click()
  await expect(page.getByText('每周面试两位候选人')).toBeVisible()
  await app.open('/activity?activityId=camp-interviews', { signedInAs: zhou })
  await page.getByRole('tab', { name: '看板' }).click()
  await expect(page.getByText('在认证基础上，达到优秀要求，可获得优秀徽章')).toBeVisible()
  // toBeHidden also passes on a page that is still empty, which is why the default text is awaited
  // first.
  await expect(page.getByText('每周面试两位候选人')).toBeHidden()
})
