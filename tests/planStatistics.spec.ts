/*
 * Walks through the statistics screens of a learning plan as a signed-in learner, against the
 * sample service. It goes from the summary to the people, the contents and the ranking, and opens
 * the sheets that show who has finished what. Service replies are forced once to see a failed load
 * recover, and recorded requests show how long lists are paged. The last test carries state across
 * pages: steps done in a lesson must turn up in the plan's figures.
 */
import { expect, lin, test, wang } from './support/fixtures'

test('who learns by a plan sees how far everybody is, and has the list mailed', async ({
  app,
  page,
  service,
}) => {
  await app.open('/myLearningPlan?planExtId=plan-thirty-days', { signedInAs: lin })
  await page.getByRole('button', { name: '学习数据' }).click()
  await expect(page.getByText('全部完成')).toBeVisible()
  await page.getByRole('button', { name: /陈也/ }).click()
  await expect(page.getByRole('dialog').getByText('授权的第一步')).toBeVisible()

  await app.open('/myLearningPlanDataUser?planExtId=plan-thirty-days')
  await page.getByRole('button', { name: '导出' }).click()
  const sheet = page.getByRole('dialog')
  await sheet.getByRole('textbox').fill('lin')
  await sheet.getByRole('button', { name: '发送' }).click()
  // The sheet stays open after a wrong address, so the same field can be filled again.
  await expect(page.getByText('请输入正确的邮箱地址')).toBeVisible()
  await sheet.getByRole('textbox').fill('lin@example.com')
  await sheet.getByRole('button', { name: '发送' }).click()
  await expect(page.getByText('发送成功')).toBeVisible()

  service.reply('/v2/selfBuild/selfPlanFinishStat', { code: 10016 })
  await app.open('/myLearningPlanDataContent?planExtId=plan-thirty-days')
  // The refusal set above meets the first load only, so the retry finds the normal answer.
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByRole('button', { name: '开好每一次一对一' })).toBeVisible()
})

test('the lists of a large plan come page by page, with the own place below', async ({
  app,
  page,
  service,
}) => {
  await app.open('/myLearningPlanDataUser?planExtId=plan-hundred', { signedInAs: lin })
  await expect(page.locator('footer')).toContainText(/20.*林一/)
  await expect(page.getByRole('listitem')).toHaveCount(20)
  await page.getByRole('listitem').last().scrollIntoViewIfNeeded()
  // The second page is added below the first: 20 and 20 make 40. Had it replaced the first, the
  // count would still be 20.
  await expect(page.getByRole('listitem')).toHaveCount(40)
  // Index 1 is the second request, the one set off by scrolling. The size stays 20 and only the
  // page number moves.
  const { query } = service.requestsTo('/v2/selfBuild/selfPlanUserStatList')[1]!
  expect(query).toEqual({ planExtId: 'plan-hundred', page: '2', limit: '20' })

  // By posts and by Aha; who is tapped shows what they have finished.
  await app.open('/myLearningPlanDataRank?planExtId=plan-thirty-days&type=3')
  // The order counts here: whoever has 2 stands before whoever has 1.
  await expect(page.getByRole('listitem')).toHaveText([/陈也.*2 个/, /林一.*1 个/])
  await page.getByRole('tab', { name: '发言' }).click()
  await expect(page.getByRole('listitem')).toHaveCount(4)
  await page.locator('footer').getByRole('button', { name: /林一/ }).click()
  const sheet = page.getByRole('dialog', { name: '林一内容完成情况' })
  await expect(sheet.getByRole('listitem')).toHaveCount(3)
  await sheet.getByRole('tab', { name: '未完成' }).click()
  await expect(sheet.getByRole('listitem')).toHaveCount(4)
})

test('what a learner does in a lesson is in the statistics of the plan', async ({ app, page }) => {
  // Waits for 操作成功 before leaving the lesson, so the step is saved before the statistics are asked
  // for. Ends with the sheet of that lesson open.
  const doStep = async (name: string) => {
    await app.open('/lesson?code=lesson-one-on-one&versionId=1')
    await page.getByRole('button', { name }).tap()
    await expect(page.getByText('操作成功')).toBeVisible()
    await app.open('/myLearningPlanDataContent?planExtId=plan-thirty-days')
    await page.getByRole('button', { name: '开好每一次一对一' }).click()
  }
  const sheet = page.getByRole('dialog')
  // 王瑾 only opens the lesson and does no step, which is what sets her 5% below apart from 周晓, who
  // hasn't started.
  await app.open('/lesson?code=lesson-one-on-one&versionId=1', { signedInAs: wang })
  await expect(page.getByRole('button', { name: '我发出了三个问题' })).toBeVisible()
  // Makes 林一 the user again, since doStep opens its pages without naming one.
  await app.open('/today', { signedInAs: lin })
  await doStep('我发出了三个问题')
  await sheet.getByRole('tab', { name: '未完成' }).click()
  // One of the two steps done here puts 林一 at 50%. The pattern also fixes the order of the three
  // people.
  await expect(sheet).toContainText(/林一.*完成进度: 50%.*周晓.*未开始.*王瑾.*完成进度: 5%/)
  await doStep('我定好了下个月的时间')
  // No tab is tapped this time: with both steps done, 林一 is in the list the sheet opens with.
  await expect(sheet).toContainText(/林一/)
})
