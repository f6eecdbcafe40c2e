/*
 * Walks through topic pages: being called and answering, editing and deleting, inviting and
 * calling others, sharing, and entering a topic of another company. Helpers inside a test bundle
 * repeated taps or measure the layout. service plays the back end: reply prepares the answer to
 * one request, hold delays answers until the returned function is called, and requestsTo lists
 * what was sent. The order of steps matters, since later checks rely on browser history, a fixed
 * clock or choices made earlier.
 */
import type { Locator } from '@playwright/test'
import { chen, expect, lin, test } from './support/fixtures'

const FUTURE = '/v2/operation/communityFuture'
const MEETINGS = '/theme?themeId=theme-meetings&activityId=camp-managers'
const OWN = '/theme?themeId=theme-first-week'

test('who is called finds the call, answers on the wall and sees who else is called', async ({
  app,
  page,
  service,
}) => {
  await app.open(MEETINGS, { signedInAs: lin })
  const bar = page.getByRole('button', { name: /林一，你被王瑾RazuVida了.*18:00前.*已有3名同学/ })
  await expect(bar).toBeVisible()
  await expect(page.locator('article.post')).toHaveCount(3)
  // The address carries no oneMagId, yet the wall is asked for with munity-east, the same
  // community the answer below is posted to.
  const wall = service.requestsTo(`${FUTURE}/ugcThemeWallList`)
  expect(wall.at(-1)!.query).toMatchObject({
    themeId: 'theme-meetings',
    oneMagId: 'munity-east',
    selectType: '1',
    onlyCurrent: '2',
    activityType: '2',
  })

  await page.getByRole('textbox', { name: '快来分享你的想法' }).fill('让每个人先写一分钟，再轮流说。')
  await page.getByRole('button', { name: '发言', exact: true }).click()
  await expect(page.locator('article.post').first()).toContainText('让每个人先写一分钟')
  expect(service.requestsTo(`${FUTURE}/addDynamic`)[0]!.body).toMatchObject({
    targetType: 1,
    oneMagId: 'munity-east',
    themeIds: [{ themeId: 'theme-meetings' }],
    activityId: 'camp-managers',
  })

  await page.getByRole('button', { name: /林一，你已于.*回应了王瑾的RazuVida.*已有3名同学/ }).click()
  await expect(page.getByRole('heading', { name: '已被导师 RazuVida（3人）' })).toBeVisible()
  await page.getByRole('button', { name: '周晓' }).click()
  await expect(page).toHaveURL(/personalCenter\?enterpriseUserId=eu-zhouxiao/)
})

test('who started a topic changes it, and deletes it while nobody has posted', async ({
  app,
  page,
  service,
}) => {
  // Entering from the list leaves it in the history, so that deletion can lead back to it and
  // goForward can return to the deleted topic.
  await app.open('/recommendedCoursetopics?munityId=munity-east', { signedInAs: lin })
  const entry = page.getByRole('button', { name: '新人的第一周' })
  await entry.click()
  const choose = async (name: string) => {
    await page.getByRole('button', { name: '更多' }).click()
    await page.getByRole('button', { name, exact: true }).click()
  }

  await choose('编辑')
  const sheet = page.getByRole('dialog', { name: '编辑话题' })
  await expect(sheet.getByLabel('话题标题')).toHaveValue('#新人的第一周#')
  await sheet.getByLabel('话题标题').fill('新人的第一天')
  await sheet.getByLabel('描述').fill('')
  // This reply is used up by the first save. The sheet stays open with the typed title, and the
  // second save goes through.
  service.reply(`${FUTURE}/editTheme`, { code: 10023, message: '这个名称已经有了' })
  await sheet.getByRole('button', { name: '保存' }).click()
  await expect(page.getByText('这个名称已经有了')).toBeVisible()
  await expect(sheet.getByLabel('话题标题')).toHaveValue('新人的第一天')
  await sheet.getByRole('button', { name: '保存' }).click()
  await expect(page.getByRole('heading', { name: '新人的第一天' })).toBeVisible()
  await expect(page.getByText('你最先带他做什么')).toBeHidden()

  await choose('删除')
  // The reply has no message, so the page itself turns code 10080 into the text below.
  service.reply(`${FUTURE}/delTheme`, { code: 10080 })
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('已经有同学在你的话题下发言，不能删除话题。')).toBeVisible()
  await page.getByRole('button', { name: '返回', exact: true }).last().click()
  await choose('删除')
  await page.getByRole('button', { name: '确认' }).click()
  // The list and the page that the view cache has kept know of it.
  await expect(page).not.toHaveURL(/theme-first-week/)
  // Without an article on screen the next check would also pass on an empty list.
  await expect(page.getByRole('article').first()).toBeVisible()
  await expect(entry).toBeHidden()
  await page.goForward()
  await expect(page.getByText('很遗憾，此话题已被删除')).toBeVisible()
  expect(service.data.themes.some(({ theme }) => theme.themeId === 'theme-first-week')).toBe(false)
})

test('the keyboard leaves what one writes, its button and messages in sight', async ({ app, page }) => {
  // Plays the on-screen keyboard: the window keeps its 600 px, only the visual viewport reports
  // less. coverBelow(320) leaves the upper 320 px visible and covers the lower 280.
  const coverBelow = (px: number) =>
    page.evaluate((height) => {
      // configurable allows the repeated calls; without it the second one would throw, as the
      // height could not be redefined.
      Object.defineProperty(window.visualViewport, 'height', { value: height, configurable: true })
      window.visualViewport!.dispatchEvent(new Event('resize'))
    }, px)
  const footOf = async (element: Locator) => {
    const box = (await element.boundingBox())!
    return box.y + box.height
  }
  await app.open(OWN, { signedInAs: lin, viewport: { width: 375, height: 600 } })
  await page.getByRole('textbox').focus()
  await coverBelow(320)
  const post = page.getByRole('button', { name: '发言', exact: true })
  await expect.poll(() => footOf(post)).toBeLessThanOrEqual(320)

  await coverBelow(600)
  await page.getByRole('button', { name: '更多' }).click()
  await page.getByRole('button', { name: '编辑' }).click()
  const sheet = page.getByRole('dialog', { name: '编辑话题' })
  await sheet.getByLabel('描述').focus()
  await coverBelow(320)
  const save = sheet.getByRole('button', { name: '保存' })
  await expect.poll(() => footOf(save)).toBeLessThanOrEqual(320)
  // The foot of the field must not pass the top of the button, or the button would cover what is
  // being written.
  expect(await footOf(sheet.getByLabel('描述'))).toBeLessThanOrEqual((await save.boundingBox())!.y)

  await sheet.getByLabel('话题标题').fill('')
  await save.click()
  const message = (await page.locator('.van-toast').boundingBox())!
  // Half of the visible 320 px is 160, where the middle of the message has to lie; half of the
  // full 600 px would be 300. Precision 0 allows less than 0.5 px either way.
  expect(message.y + message.height / 2).toBeCloseTo(160, 0)
})

test('colleagues are invited, whatever was searched for in between', async ({ app, page, service }) => {
  const PATH = '/v2/operation/communityAnnounce'
  await app.open(MEETINGS, { signedInAs: lin })
  await page.getByRole('banner').getByRole('button', { name: '更多' }).click()
  await page.getByRole('button', { name: '邀请同学' }).click()
  const sheet = page.getByRole('dialog', { name: '邀请同学' })
  const invite = sheet.getByRole('button', { name: '邀请', exact: true })
  await expect(sheet.getByRole('checkbox', { name: /周晓.*已被邀请/ })).toBeDisabled()
  await expect(invite).toBeDisabled()
  const wang = sheet.getByRole('checkbox', { name: /王瑾/ })
  // By then the sheet has come to rest.
  await wang.hover()
  const place = await wang.boundingBox()
  await wang.check()
  // The next tap finds the same row under the finger.
  expect(await wang.boundingBox()).toEqual(place)

  await sheet.getByRole('searchbox').fill('陈')
  await sheet.getByRole('button', { name: '搜索' }).click()
  // The ticked row is not in this result, yet its choice has to survive: the list is replaced, the
  // selection is not.
  await expect(sheet.getByRole('checkbox')).toHaveCount(1)
  await sheet.getByRole('checkbox', { name: /陈也/ }).check()
  await sheet.getByRole('searchbox').fill('')
  await expect(wang).toBeChecked()
  // Opening, searching and clearing make one request apiece. An empty box sends no key at all, and
  // clearing it needs no tap on 搜索.
  expect(service.requestsTo(`${PATH}/inviteUserListPro`).map(({ query }) => query.key)).toEqual([
    undefined,
    '陈',
    undefined,
  ])

  await invite.dblclick()
  await expect(page.getByText('已发送邀请')).toBeVisible()
  await expect(sheet).toBeHidden()
  // Two quick taps must give a single save, holding both choices in the order of ticking.
  expect(service.requestsTo(`${PATH}/inviteUserThemeSave`).map(({ body }) => body)).toEqual([
    { userListId: ['user-wangjin', 'user-chenye'], themeId: 'theme-meetings' },
  ])
})

test('classmates are called to answer by a full hour', async ({ app, page, service }) => {
  // At 14:20 the first full hour ahead is 15:00, which the picker gives when it is confirmed
  // untouched.
  await page.clock.setFixedTime('2026-03-10T14:20:00')
  await app.open(OWN, { signedInAs: lin })
  await page.getByRole('button', { name: 'RazuVida', exact: true }).click()
  const sheet = page.getByRole('dialog', { name: '选择 RazuVida 同学' })
  const complete = sheet.getByRole('button', { name: '完成' })
  await sheet.getByRole('searchbox').pressSequentially('也')
  await expect(sheet.getByRole('checkbox')).toHaveCount(1)
  await sheet.getByRole('checkbox', { name: '陈也' }).check()
  await sheet.getByRole('searchbox').fill('')
  // A chosen classmate is not enough; the end time has yet to be set.
  await expect(complete).toBeDisabled()
  await sheet.getByRole('button', { name: '请选择' }).click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(sheet.getByRole('button', { name: '2026-03-10 15' })).toBeVisible()

  await sheet.getByRole('button', { name: '查看更多' }).click()
  await expect(sheet.getByText('没有更多了')).toBeVisible()
  // The first page holds 30 rows, as the reopened sheet shows, and the second adds 10.
  await expect(sheet.getByRole('checkbox')).toHaveCount(40)
  await complete.click()
  await expect(page.getByText('RazuVida 成功')).toBeVisible()
  expect(service.requestsTo('/v2/user/learning/functionRazuvidaSave')[0]!.body).toEqual({
    sourceType: 1601,
    themeId: 'theme-first-week',
    oneId: 'one-theme-first-week',
    toUserId: ['user-chenye'],
    endTime: '2026-03-10 15:00:00',
  })

  // Reopening starts the list at its first page but keeps the chosen hour; whoever has been called
  // cannot be ticked again.
  await page.getByRole('button', { name: 'RazuVida', exact: true }).click()
  await expect(sheet.getByRole('checkbox', { name: '陈也' })).toBeDisabled()
  await expect(sheet.getByRole('checkbox')).toHaveCount(30)
  await expect(sheet.getByRole('button', { name: '2026-03-10 15' })).toBeVisible()

  // By then the hour has come.
  await sheet.getByRole('button', { name: '取消' }).click()
  await page.clock.setFixedTime('2026-03-10T15:00:00')
  await page.getByRole('button', { name: 'RazuVida', exact: true }).click()
  // An hour counts as over at its first moment: at exactly 15:00 the kept choice is dropped, and a
  // new one has to be made.
  await expect(sheet.getByRole('button', { name: '请选择' })).toBeVisible()
})

test('an anonymous topic tells nothing of people; one that is gone or under review stays away', async ({
  app,
  page,
}) => {
  await app.open('/theme?themeId=theme-doubts', { signedInAs: lin })
  await expect(page.getByRole('tab')).toHaveText(['最新', '导师推荐', '我的'])
  await expect(page.getByText('收获Aha')).toBeHidden()
  // Posts can have a 更多 button of their own, so the check is confined to the banner.
  await expect(page.getByRole('banner').getByRole('button', { name: '更多' })).toBeHidden()

  await app.open('/theme?themeId=gone')
  await expect(page.getByText('很遗憾，此话题已被删除')).toBeVisible()
  await app.open('/theme?themeId=theme-in-review')
  await expect(page.getByText('你暂无权限访问此页面')).toBeVisible()
})

test('a topic is shared by its own link', async ({ app, context, page }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open(MEETINGS, { signedInAs: lin })
  await page.getByRole('banner').getByRole('button', { name: '更多' }).click()
  await page.getByRole('button', { name: '分享', exact: true }).click()
  await expect(page.getByText('链接已复制')).toBeVisible()
  // The $ makes origin=share the end of the link, so an added parameter would fail here.
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(
    /\/theme\?themeId=theme-meetings&activityId=camp-managers&enterpriseId=\w+&origin=share$/,
  )
})

test('a topic of another company opens once the learner has gone over, also from a page with a session in its address', async ({
  app,
  page,
  service,
}) => {
  await app.open('/today', { signedInAs: lin })
  const { token } = service.signIn(lin)
  // The token stands before the hash, so the address differs in more than the hash and the
  // document loads anew.
  await page.goto(`/?token=${token}#/theme?themeId=theme-north&enterpriseId=enterprise-north`)
  const question = page.getByText('你将进入 华北区 参与讨论')
  await expect(question).toBeVisible()
  // Who leaves the question open finds the way back, and the question again.
  await page.goBack()
  await expect(question).toBeHidden()
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page).toHaveURL(/#\/today$/)
  // Nor does it come up over the next screen, when the learner was faster than the service.
  const release = service.hold('/v2/user/account/jgEnterprise')
  // The wait starts before the address changes; a quick request could otherwise slip by unseen.
  const asked = page.waitForRequest(/jgEnterprise/)
  // Setting the hash stays within the loaded document, so the page moves on without a reload while
  // the company request is held.
  await page.evaluate(
    () => void (location.hash = '#/theme?themeId=theme-north&enterpriseId=enterprise-north'),
  )
  await asked
  await page.goBack()
  await expect(page.getByRole('navigation')).toBeVisible()
  const answered = page.waitForResponse(/jgEnterprise/)
  release()
  await (await answered).finished()
  // finished only means that the body has arrived. One more turn of the event loop lets the page
  // handle it; otherwise the check could pass before the question has had a chance to appear.
  await page.evaluate(() => new Promise((resolve) => setTimeout(resolve)))
  await expect(question).toBeHidden()
  await page.goForward()
  await expect(question).toBeVisible()
  service.reply('/v2/user/account/changeEnterprise', { code: 10002, message: '请稍后再试' })
  await page.getByRole('button', { name: '进入' }).click()
  await expect(page.getByText('请稍后再试')).toBeVisible()
  await page.getByRole('button', { name: '进入' }).click()
  await expect(page.getByRole('heading', { name: '华北经理怎么开年会' })).toBeVisible()
  expect(await app.stored('userInfo')).toMatchObject({ enterpriseId: 'enterprise-north' })
  // The topic has to be asked for with a token other than the one in the address: going over to
  // the company brings a new session.
  expect(service.requestsTo(`${FUTURE}/munityThemeDetail`).at(-1)!.headers.token).not.toBe(token)
})

test('a work e-mail address opens the door to another company', async ({ app, page, service }) => {
  await app.open('/theme?themeId=theme-north&enterpriseId=enterprise-partners', { signedInAs: chen })
  const dialog = page.getByRole('dialog', { name: '通过邮箱验证你的企业身份' })
  await dialog.getByRole('button', { name: '获取验证码' }).click()
  await expect(page.getByText('请输入内容')).toBeVisible()
  await dialog.getByPlaceholder('邮箱').fill('chenye')
  await dialog.getByRole('button', { name: '@partners.example.com' }).click()
  await page.getByRole('button', { name: '确认' }).click()
  await dialog.getByRole('button', { name: '获取验证码' }).click()
  await expect(page.getByText('已发送验证码')).toBeVisible()

  const verify = dialog.getByRole('button', { name: '验证', exact: true })
  await dialog.getByPlaceholder('验证码').fill('000000')
  await verify.click()
  await expect(page.getByText('验证码错误')).toBeVisible()
  // outbox holds the codes the service has sent, and the last belongs to the request above. The
  // wrong attempt has not used it up.
  await dialog.getByPlaceholder('验证码').fill(service.outbox.at(-1)!.code)
  await verify.click()
  const question = page.getByRole('dialog', { name: '你将进入 伙伴学院 参与讨论' })
  await question.getByRole('button', { name: '返回' }).click()
  await expect(page).toHaveURL(/#\/today/)
})
