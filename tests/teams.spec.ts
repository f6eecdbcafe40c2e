/*
 * Takes a community's page through the roles of owner, member and visitor: recruiting, publishing
 * an action, answering it, joining, posting and announcing. The tests act through the page and
 * then look at the requests and the data the service holds, so a step counts only when both sides
 * agree. Replies set for a path are used up by the next request to it, which is why a second try
 * succeeds without any cleaning up.
 */
import { chen, expect, lin, test, wang, zhou } from './support/fixtures'

const SAVE = '/v2/operation/seminar/themeActionSave'

test('an owner recruits, says what to do and can’t be told twice', async ({ app, page, service }) => {
  await app.open('/themeTeam?themeId=team-one-on-ones', { signedInAs: lin })
  const recruit = page.getByRole('button', { name: '招募成员' })
  await recruit.click()
  await page.getByRole('button', { name: '生成图片' }).click()
  await expect(page.getByText('长按保存后分享给好友')).toBeVisible()
  await page.getByRole('button', { name: '关闭' }).click()
  await recruit.click()
  await page.getByRole('button', { name: '选择同学' }).click()
  await page.getByRole('checkbox').nth(1).click()
  await page.getByRole('button', { name: '发出邀请' }).click()
  await expect(page.getByText('已发送邀请')).toBeVisible()

  await page.getByRole('button', { name: '发布社群行动' }).click()
  await page.getByRole('textbox').fill('每周一次，只谈一件事')
  // The second click must find nothing left to send: exactly one request is expected below.
  await page.getByRole('button', { name: '发布', exact: true }).dblclick()
  await expect(page.getByRole('heading', { name: '社群行动' })).toBeVisible()
  await expect(page.getByRole('tab', { name: '行动作业' })).toBeVisible()
  expect(service.requestsTo('/v2/operation/communityFuture/publishTeamAction')).toHaveLength(1)
})

test('a member answers: drafts go into one answer, and a lost one is offered again', async ({
  app,
  page,
  service,
}) => {
  await app.open('/themeTeam?themeId=team-fewer-meetings', { signedInAs: lin })
  // Only the first request for the form fails. The retry gets the usual reply, and the form opens.
  service.reply('/v2/operation/seminar/userActionTaskDetail', { status: 500 })
  app.expectError(/500/)
  await page.getByRole('button', { name: '提交行动作业' }).click()
  await page.getByRole('button', { name: '重试' }).click()
  const name = page.getByLabel('名称')
  const draft = page.getByRole('button', { name: '保存草稿' })
  // With no name there is nothing to keep, so the draft button stays off until the field is
  // filled.
  await expect(draft).toBeDisabled()
  // The blanks around the name are deliberate input: the field gives them back unchanged after a
  // reload and after a refusal, while the service ends up with the trimmed name.
  await name.fill(' 林一 ')
  await page.reload()
  await expect(name).toHaveValue(' 林一 ')
  await draft.click()
  await expect(page.getByText('保存草稿成功')).toBeVisible()
  // Set after the draft is saved, because both buttons send to the same path and the draft would
  // otherwise take this refusal.
  service.reply(SAVE, { code: 10002, message: '请稍后再试' })
  await page.getByRole('button', { name: '提交', exact: true }).click()
  await expect(page.getByText('请稍后再试')).toBeVisible()
  await expect(name).toHaveValue(' 林一 ')
  await page.getByRole('button', { name: '提交', exact: true }).click()
  await expect(page).toHaveURL(/#\/themeTeam/)
  // An array must match in length too, so this also proves that the draft and the submission
  // became one answer and not two.
  expect(service.data.teamAnswers).toMatchObject([{ name: '林一' }])
})

test('an answer that is changed later stays one answer', async ({ app, context, page, service }) => {
  await app.open('/themeTeam?themeId=team-fewer-meetings', { signedInAs: wang })
  let address = ''
  // The second round opens the form again and changes the name. The one answer expected afterwards
  // carries the later name, so it was replaced and not added to.
  for (const name of ['王瑾', '王瑾和陈也']) {
    await page.getByRole('button', { name: '提交行动作业' }).click()
    await page.getByLabel('名称').fill(name)
    // Read before the submission, because that leads back to the community and the form's address
    // would be gone.
    address = page.url()
    await page.getByRole('button', { name: '提交', exact: true }).click()
    await expect(page).toHaveURL(/#\/themeTeam/)
  }
  expect(service.data.teamAnswers).toMatchObject([{ name: '王瑾和陈也' }])

  // Where nothing comes before the page, it leads on to Today.
  const opened = context.waitForEvent('page')
  // The listener for the new page is set up first, or its event could be missed. With void,
  // evaluate returns nothing instead of the opened window.
  await page.evaluate((link) => void open(link), address)
  const window = await opened
  await expect(window.getByRole('button', { name: '返回' })).toBeVisible()
  await window.getByRole('button', { name: '提交', exact: true }).click()
  await expect(window).toHaveURL(/#\/today$/)
})

test('a visitor joins, and what isn’t on show says why', async ({ app, page, service }) => {
  await app.open('/themeTeam?themeId=team-early-birds', { signedInAs: lin })
  const join = page.getByRole('button', { name: '加入社群', exact: true })
  await join.click()
  // Joining succeeded once the button is gone; opening the next community earlier could cut the
  // request off.
  await expect(join).toBeHidden()
  await app.open('/themeTeam?themeId=team-refused')
  await expect(page.getByText('请写清楚你们要一起解决什么问题。')).toBeVisible()
  // Who only looks at the form finds the reason again.
  await page.getByRole('button', { name: '去修改' }).click()
  await page.getByRole('dialog', { name: '社群编辑' }).getByRole('button', { name: '关闭' }).click()
  await expect(page.getByLabel('社群主题')).toBeHidden()
  await page.getByRole('button', { name: '去修改' }).click()
  await page.getByLabel('社群主题').fill('把周会开短')
  await page.getByRole('button', { name: '完成编辑' }).click()
  await expect(page.getByRole('heading', { name: '把周会开短' })).toBeVisible()
  await expect(page.getByText('你的社群正在审核中,请耐心等待')).toBeVisible()
  await app.open('/themeTeam?themeId=none')
  await expect(page.getByText('很遗憾，此话题已被删除')).toBeVisible()

  const foreign = '/themeTeam?themeId=team-early-birds&enterpriseId=enterprise-north'
  // A refused question about the enterprise must not keep the page from showing, nor take away the
  // way back.
  service.reply('/v2/user/account/jgEnterprise', { code: 10002 })
  await app.open(foreign)
  await expect(page.getByRole('heading', { name: '社群详情' })).toBeVisible()
  await expect(page.getByRole('button', { name: '返回' })).toBeVisible()

  const relation = { isType: 1, enterpriseName: '华北区' }
  // With a relation in the reply, the same address asks before it leads into the other enterprise,
  // and the page still shows behind the dialog.
  service.reply('/v2/user/account/jgEnterprise', { data: relation })
  await app.open(foreign, { signedInAs: lin, lang: 1 })
  await expect(page.getByRole('dialog', { name: '你将进入 华北区 参与讨论' })).toBeVisible()
  await expect(page.getByText('社群详情')).toBeVisible()
})

test('members and posts are counted as they are', async ({ app, page, service }) => {
  await app.open('/themeTeam?themeId=team-early-birds', { signedInAs: lin })
  // Finds a figure by its label. The locator is looked up anew at each use, so it follows the page
  // as the numbers change.
  const figure = (name: string) => page.getByRole('listitem').filter({ hasText: name }).first()
  const { members } = service.data.teamStories['team-early-birds']!
  // The array belongs to the service and grows below, so its length is noted as a number now.
  const before = members.length
  await expect(figure('成员')).toHaveText(`成员${before}`)
  // Somebody else joins without the page being told. If there were 5 members, the page must show 7
  // after the visitor joins; adding one to its own number would give 6.
  members.push(chen.userId)
  await page.getByRole('button', { name: '加入社群', exact: true }).click()
  await expect(figure('成员')).toHaveText(`成员${before + 2}`)

  // The text is the label followed by the number, so taking the label away leaves the count:
  // "发言12" becomes 12.
  const posts = Number((await figure('发言').textContent())!.replace('发言', ''))
  await page.getByRole('tab', { name: '推荐' }).click()
  await page.getByRole('button', { name: '快来分享你的想法' }).click()
  await page.getByRole('dialog').getByRole('textbox').fill('明天七点见')
  await page.getByRole('button', { name: '发布', exact: true }).click()
  await expect(figure('发言')).toHaveText(`发言${posts + 1}`)
  const post = page.locator('article.post').filter({ hasText: '明天七点见' })
  // Nobody has recommended it yet.
  await expect(post).toHaveCount(0)
  await page.getByRole('tab', { name: '全部' }).click()
  await post.getByRole('button', { name: '更多' }).click()
  await page.getByRole('button', { name: '删除' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  // Deleting the post brings the figure back to where it began.
  await expect(figure('发言')).toHaveText(`发言${posts}`)
})

test('an owner writes announcements, and the members read them', async ({ app, page }) => {
  await app.open('/themeTeam?themeId=team-one-on-ones', { signedInAs: lin })
  await page.getByRole('button', { name: '发布新公告' }).click()
  await page.getByPlaceholder('请输入公告标题').fill('周五见')
  await page.getByPlaceholder(/^发布新公告/).fill('老地方，九点。')
  await page.getByRole('button', { name: '确认' }).click()
  const announcement = page.getByRole('button', { name: /周五见/ })
  await expect(announcement).toBeVisible()
  // The section is picked by its heading, so that a button of the same name elsewhere on the page
  // can't be hit.
  await page
    .locator('section', { has: page.getByRole('heading', { name: '公告' }) })
    .getByRole('button', { name: '全部' })
    .click()
  await expect(page).toHaveURL(/announcementList\?themeId=team-one-on-ones&disabled=true&communityType=4$/)

  // The locator for the announcement stays valid here, as it is looked up again on the page the
  // other user sees.
  await app.open('/themeTeam?themeId=team-one-on-ones', { signedInAs: zhou })
  await announcement.click()
  await expect(page.getByText('老地方，九点。')).toBeVisible()
  // A member can read the announcement but gets no menu for it.
  await expect(page.getByRole('button', { name: '更多' })).toBeHidden()
})
