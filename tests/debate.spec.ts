/*
 * Follows a debate through voting, answering, changing, sharing and being closed to some. screen
 * builds most addresses, and service.hold or service.reply delays or replaces an answer where a
 * test needs it. A side reaches the service in two ways, alone through VOTE or inside an answer
 * through SAVE, and where speaking comes first no vote may go out as well. A vote made on one page
 * is also expected on pages visited before.
 */
import { chen, expect, lin, test } from './support/fixtures'

const FUTURE = '/v2/operation/communityFuture'
const VOTE = '/v2/operation/community/debateVote'
const SAVE = `${FUTURE}/themeCommentSave`
/**
 * screen('camera', '&planPathId=path-1') gives
 * /campusCoursetopics?themeId=debate-camera&oneId=debate-camera-1&planPathId=path-1. What is
 * passed as more has to begin with &, because it is appended as it is.
 */
const screen = (name: string, more = '') =>
  `/campusCoursetopics?themeId=debate-${name}&oneId=debate-${name}-1${more}`

test('a vote shows at once, counts once and can be changed', async ({ app, page, service }) => {
  await app.open(screen('camera', '&planPathId=path-1'), { signedInAs: chen })
  const blue = page.getByRole('button', { name: '都开，看得见才聊得开' })
  const red = page.getByRole('button', { name: '自愿，别让人演一场会' })
  // While the answer is held, a pressed button can only come from the page itself, not from the
  // service.
  const release = service.hold(VOTE)
  await blue.click()
  await expect(blue).toHaveAttribute('aria-pressed', 'true')
  // force skips the wait for a usable button, so the tap is tried even while voting is blocked. No
  // second request may follow.
  await red.click({ force: true })
  release()
  await expect(page.getByText('投票成功')).toBeVisible()
  await expect(blue).toContainText('1人')
  expect(service.requestsTo(VOTE).map(({ body }) => body)).toEqual([
    { type: 19, sourceType: 1601, planPathId: 'path-1', debateId: 'debate-camera-1', sideType: 1 },
  ])

  await page.getByRole('button', { name: '重新选择' }).click()
  service.reply(VOTE, { status: 502 })
  // The error is announced before the tap that causes it. The failed change leaves the choice
  // open, so red can be tapped again at once.
  app.expectError(/502/)
  await red.click()
  await expect(page.getByText('无法连接，请稍后再试')).toBeVisible()
  await red.click()
  await expect(red).toContainText('1人')
  await expect(blue).toContainText('0人')

  service.reply(VOTE, { code: 10018 })
  await page.getByRole('button', { name: '重新选择' }).click()
  await blue.click()
  await expect(page.getByText('很遗憾，此辩论内容已被删除')).toBeVisible()
})

test('a vote shows wherever the debate stood before', async ({ app, page, service }) => {
  const mine = page.getByRole('button', { name: /^先谈分数/ })
  const entry = page.getByRole('button', { name: '谈谈你的看法' })
  // The same button is found on /today and in the debate, so the heading is awaited to be sure
  // which page mine refers to.
  const openDebate = async () => {
    await entry.click()
    await expect(page.getByRole('heading', { name: '选择立场' })).toBeVisible()
  }
  await app.open('/today', { signedInAs: lin })
  await openDebate()
  await expect(mine).toHaveAttribute('aria-pressed', 'false')
  // The debate has been seen without a vote before one is cast on /today; opening it again must
  // not show the earlier state.
  await page.goBack()
  await expect(entry).toBeVisible()
  await mine.click()
  await expect(mine).toContainText('17人')
  await openDebate()
  await expect(mine).toHaveAttribute('aria-pressed', 'true')
  await expect(mine).toContainText('17人')

  // Emptying the array in place removes the votes from the very list that service.data holds, so
  // lin can vote anew, this time inside the debate and with an answer.
  service.data.debateVotes.length = 0
  await app.open('/today')
  await openDebate()
  await mine.click()
  const sheet = page.getByRole('dialog', { name: '发言' })
  await sheet.getByRole('textbox').fill('先说分数，心里踏实。')
  await sheet.getByRole('button', { name: '发布' }).click()
  await expect(mine).toHaveAttribute('aria-pressed', 'true')
  await page.goBack()
  await expect(page.getByText('4 人已参与')).toBeVisible()
  await expect(mine).toHaveAttribute('aria-pressed', 'true')
})

test('who is called speaks before voting, and finds the answer among the others', async ({
  app,
  page,
  service,
}) => {
  await app.open(screen('review', '&activityId=camp-managers'), { signedInAs: lin })
  await expect(page.getByRole('button', { name: /林一，你被王瑾RazuVida了.*已有2名同学/ })).toBeVisible()
  await expect(page.getByRole('heading', { name: '相关学习' })).toBeVisible()
  // Red is tapped first and switched to blue in the sheet, so a stale side would show as sideType
  // 2 below.
  await page.getByRole('button', { name: '先谈成长' }).click()
  await expect(page.getByText('请先发言')).toBeVisible()
  const sheet = page.getByRole('dialog', { name: '发言' })
  await expect(sheet).toContainText('支持红方')
  await sheet.getByRole('button', { name: '切换' }).click()
  await expect(sheet).toContainText('先谈分数')
  await sheet.getByRole('textbox').fill('先说分数，心里踏实。')
  // The session has ended meanwhile.
  service.reply(SAVE, { code: 401 })
  await sheet.getByRole('button', { name: '发布' }).click()
  await app.signIn()
  // The refused answer is kept through signing in: tapping the side reopens the sheet with the
  // text still there.
  await page.getByRole('button', { name: '先谈分数' }).click()
  await expect(sheet.getByRole('textbox')).toHaveValue('先说分数，心里踏实。')
  await sheet.getByRole('button', { name: '发布' }).click()
  await expect(sheet).toBeHidden()
  expect(service.requestsTo(VOTE)).toEqual([])
  const theme = { themeId: 'debate-review', themename: '绩效面谈，应该先谈分数还是先谈成长？' }
  // Index 1 is the second attempt, after the one refused with 401. The theme travels under the key
  // 0 beside the named fields, and sideType carries the vote.
  expect(service.requestsTo(SAVE)[1]!.body).toEqual({
    0: theme,
    comment: '先说分数，心里踏实。',
    sideType: 1,
    sourceType: '1601',
    themeId: 'debate-review',
    toThemeCommentId: 'ugc-debate-review-1',
  })
  await expect(page.getByRole('button', { name: /林一，你已于.*回应了王瑾/ })).toBeVisible()

  await page.getByRole('textbox', { name: '快来分享你的想法' }).fill('补充一句：分数之后，多问少说。')
  await page.getByRole('button', { name: '发言', exact: true }).click()
  await expect(page.locator('article.post').first()).toContainText('补充一句')
  // Written under the debate, this answer goes to the oneId debate-review-1; the answer to the
  // call above used the themeId debate-review.
  expect(service.requestsTo(SAVE)[2]!.body).toMatchObject({ themeId: 'debate-review-1', sourceType: '1601' })
  await page.getByRole('tab', { name: '蓝方' }).click()
  await expect(page.locator('article.post')).toHaveCount(3)
  expect(service.requestsTo(`${FUTURE}/themeUgcList`).at(-1)!.query).toEqual({
    page: '1',
    limit: '20',
    oneId: 'debate-review-1',
    selectType: '1',
    sideType: '1',
    sort: '1',
    activityId: 'camp-managers',
  })
})

test('who started a debate changes it, and deletes it while nobody has answered', async ({
  app,
  page,
  service,
}) => {
  await app.open('/campus', { signedInAs: lin })
  await page.goto(`/#${screen('camera')}`)
  const choose = async (name: string) => {
    await page.getByRole('banner').getByRole('button', { name: '更多' }).click()
    await page.getByRole('button', { name, exact: true }).click()
  }
  await choose('编辑')
  const sheet = page.getByRole('dialog', { name: '编辑辩论' })
  await sheet.getByLabel('蓝方').fill('')
  await sheet.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('辩论必填项不能为空')).toBeVisible()
  await sheet.getByLabel('蓝方').fill('都开')
  await sheet.getByRole('button', { name: '提交' }).click()
  await expect(page.getByText('辩论编辑成功')).toBeVisible()
  await expect(page.getByRole('button', { name: '都开' })).toBeVisible()
  // The names cross over in the request: text typed under 蓝方 travels as redSide, and the untouched
  // other side as blueSide.
  expect(service.requestsTo(`${FUTURE}/editDebateTheme`)[0]!.body).toMatchObject({
    themeId: 'debate-camera',
    redSide: '都开',
    blueSide: '自愿，别让人演一场会',
  })

  await choose('删除')
  service.reply(`${FUTURE}/delTheme`, { code: 10080 })
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page.getByText('已经有同学在你的辩论下发言')).toBeVisible()
  await page.getByRole('button', { name: '返回', exact: true }).last().click()
  await choose('删除')
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page).toHaveURL(/#\/campus$/)
  await app.open(screen('camera'))
  await expect(page.getByText('很遗憾，此辩论内容已被删除')).toBeVisible()
})

test('a debate is shared by its own link, unless it is anonymous', async ({ app, context, page }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open(screen('weekend'), { signedInAs: lin })
  await expect(page.getByText('发言后可查看其他同学发言')).toBeVisible()
  const menu = page.getByRole('banner').getByRole('button', { name: '更多' })
  await menu.click()
  await page.getByRole('button', { name: '分享', exact: true }).click()
  await expect(page.getByText('链接已复制')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(
    /\/campusCoursetopics\?themeId=debate-weekend&oneId=debate-weekend-1&origin=share&enterpriseId=\w+$/,
  )
  await app.open(screen('weekend'), { signedInAs: lin, shell: 'harmony' })
  await menu.click()
  await page.getByRole('button', { name: '分享', exact: true }).click()
  // Inside the shell the link has no origin after oneId and goes to the share call; the browser
  // link above carries origin=share before enterpriseId.
  const link = expect.stringMatching(/oneId=debate-weekend-1&enterpriseId=\w+$/)
  await expect
    .poll(() => app.shellCalls.find(({ method }) => method === 'share')?.data)
    .toMatchObject({ sharetype: 2, link, xapi: { object: link } })

  await app.open(screen('raise'))
  await expect(page.getByRole('heading', { name: /谁拿多少/ })).toBeVisible()
  await expect(page.getByRole('tab')).toHaveText(['最新', '导师推荐', '我的', '全部', '蓝方', '红方'])
  // The debate has loaded by now, as heading and tabs show, so a hidden menu means that an
  // anonymous debate offers no sharing.
  await expect(menu).toBeHidden()
})

test('a debate stays closed to those without the right, and to other companies', async ({
  app,
  page,
  service,
}) => {
  const DETAIL = '/v2/operation/campus/getThemeDetail'
  service.reply(DETAIL, { data: { themeId: 'debate-review', type: 6, userFunAuth: 2 } })
  await app.open(screen('review'), { signedInAs: lin })
  await expect(page.getByText('你暂未开通学习权限，请联系管理员')).toBeVisible()

  await app.open(screen('review', '&enterpriseId=enterprise-north'))
  await expect(page.getByText('你将进入 华北区 参与讨论')).toBeVisible()
  await expect(page.getByText('你暂无权限访问此页面')).toBeAttached()
  // The one request stems from the first opening: a debate of another company is not asked for
  // before the learner has gone over.
  expect(service.requestsTo(DETAIL)).toHaveLength(1)
  await page.getByRole('button', { name: '返回', exact: true }).last().click()
  await expect(page).toHaveURL(/#\/today/)
})
