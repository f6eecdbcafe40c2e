/*
 * Follows cases from the paged list through publishing, editing and answering, and ends with
 * addresses that lead to no case. Each test performs the steps as a signed-in user, then compares
 * the recorded requests with what the page showed. The first two change the service's data as they
 * go, so their later expectations rest on the earlier steps.
 */
import { expect, lin, test } from './support/fixtures'

const LIST = '/v2/operation/campus/casePageList'

test('cases are listed, read and written', async ({ app, page, service }) => {
  await app.open('/caseList', { signedInAs: lin })
  const cards = page.getByRole('article')
  await expect(cards.first()).toContainText('骨干提离职')
  // The fifth card is the last of a page of five; bringing it into view loads page 2, which adds
  // the sixth.
  await cards.nth(4).scrollIntoViewIfNeeded()
  await expect(cards).toHaveCount(6)
  await expect(page.getByText('暂无更多')).toBeVisible()
  await page.getByRole('tab', { name: '我的' }).click()
  await expect(cards).toHaveCount(1)
  // The exact list shows that nothing is asked twice and that another tab starts again at page 1.
  expect(service.requestsTo(LIST).map(({ query }) => query)).toEqual([
    { page: '1', limit: '5', filterType: '1' },
    { page: '2', limit: '5', filterType: '1' },
    { page: '1', limit: '5', filterType: '2' },
  ])

  await page.getByRole('button', { name: '发布' }).click()
  const sheet = page.getByRole('dialog', { name: '发布案例' })
  await sheet.getByLabel('标题').fill('第一次说不')
  // Without `exact`, a label that merely contains one of these words would match as well.
  for (const name of ['背景', '过程', '思考']) await sheet.getByLabel(name, { exact: true }).fill(`${name}……`)
  await sheet.getByRole('button', { name: '发布' }).click()
  await expect(page.getByRole('heading', { name: '第一次说不' })).toBeVisible()
  await expect(page).toHaveTitle('第一次说不')
  await expect(page.getByRole('article')).toContainText('背景……')

  // What is listed now starts where the list was opened.
  await page.goBack()
  // “我的” was selected when the case was published, yet the list returns on “全部”, with the new case
  // on top.
  await expect(page.getByRole('tab', { name: '全部' })).toHaveAttribute('aria-selected', 'true')
  await expect(cards.first()).toContainText('第一次说不')
})

test('an author changes a case until somebody has answered its questions', async ({ app, page, service }) => {
  await app.open('/caseDetail?lcaseId=case-remote', { signedInAs: lin })
  const menu = page.getByRole('button', { name: '案例操作' })
  await menu.click()
  await page.getByRole('button', { name: '编辑' }).click()
  const sheet = page.getByRole('dialog', { name: '编辑案例' })
  await expect(sheet.getByLabel('背景')).toHaveValue('杭州的同事总是最后一个知道。')
  await sheet.getByLabel('标题').fill('三个城市，一个团队')
  await sheet.getByRole('button', { name: '保存' }).click()
  await expect(page.getByRole('heading', { name: '三个城市，一个团队' })).toBeVisible()
  await expect(sheet).toBeHidden()
  // Only the title was changed, but the save carries the questions too. `toMatchObject` compares
  // array lengths, so exactly one question may be sent.
  expect(service.requestsTo('/v2/c/study/caseSave')[0]!.body).toMatchObject({
    lcaseId: 'case-remote',
    topicList: [{ content: '你的团队里，谁总是最后一个知道？' }],
  })

  await page.getByRole('textbox', { name: '写下你的判断……' }).fill('新来的同事，他还没进群。')
  await page.getByRole('button', { name: '提交' }).click()
  await expect(page.locator('article.post')).toContainText('他还没进群')
  // One answer is enough to end editing, even when it comes from the user who has just edited the
  // case.
  await expect(menu).toBeHidden()
  expect(service.requestsTo('/v2/c/study/caseTopicCommentSave')[0]!.body).toEqual({
    lcaseId: 'case-remote',
    lctId: service.data.cases.find(({ lcaseId }) => lcaseId === 'case-remote')!.topicList![0]!.lctId,
    comment: '<p>新来的同事，他还没进群。</p>',
  })
})

test('a case that is not there says so', async ({ app, page, service }) => {
  await app.open('/caseDetail', { signedInAs: lin })
  await expect(page.getByText('暂无案例详情')).toBeVisible()
  await expect(page.getByText('暂无讨论')).toBeVisible()
  // Without an id the page must not ask for a case at all, whereas an unknown id below is asked
  // for and reported as failed.
  expect(service.requests.filter(({ path }) => /case/.test(path))).toEqual([])
  await app.open('/caseDetail?lcaseId=gone')
  await expect(page.getByText('获取案例详情失败')).toBeVisible()
  await expect(page.getByText('暂无案例详情')).toBeVisible()
})
