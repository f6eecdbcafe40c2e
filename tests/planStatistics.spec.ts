import { expect, lin, test } from './support/fixtures'

test('who learns by a plan sees how far everybody is, and has the list mailed', async ({ app, page }) => {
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
  await expect(page.getByText('请输入正确的邮箱地址')).toBeVisible()
  await sheet.getByRole('textbox').fill('lin@example.com')
  await sheet.getByRole('button', { name: '发送' }).click()
  await expect(page.getByText('发送成功')).toBeVisible()
})
