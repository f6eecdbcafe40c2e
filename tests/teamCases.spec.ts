/*
 * Follows a team's report on a case from a refused short text through draft, reload and submission
 * to the mailed summary, and then from the side of a member who may only read it. Each test drives
 * the page by its visible texts and compares the outcome with the service's own data, which some
 * tests also change behind the page's back. Steps build on each other, so their order counts.
 */
import { expect, lin, test } from './support/fixtures'

const SAVE = '/v2/operation/seminar/caseTaskSave'
/**
 * One sentence has 34 characters, so 16 of them make 544, or 512 without the punctuation: past the
 * 500 either way.
 */
const TEXT = '我们先把客户名单从一个人的脑子里搬到表格里，再请两位同事一起见客户。'.repeat(16)

test('a team’s leader writes its report on a case: kept, refused while too short, handed in once', async ({
  app,
  page,
  service,
}) => {
  // Only a 0 closes it.
  delete service.data.teamCases[0]!.isSelected
  await app.open('/teamCase?onecaseId=case-handover&activityId=camp-managers&munityId=munity-east', {
    signedInAs: lin,
  })
  await expect(page.getByText('待改进')).toBeVisible()
  await page.getByRole('button', { name: '提交战队案例' }).click()
  await page
    .getByRole('dialog', { name: '选择你要提交案例的战队' })
    .getByRole('button', { name: '一对一不尬聊' })
    .click()
  await expect(page).toHaveURL(/#\/teamCaseTaskDetail\?themeId=team-one-on-ones/)

  const report = page.locator('[contenteditable]')
  await report.fill('太短了')
  await page.getByRole('button', { name: '提交', exact: true }).click()
  await expect(page.getByText('要求500字以上', { exact: true })).toBeVisible()
  await page.getByRole('button', { name: '保存草稿' }).click()
  await expect(page.getByText('保存成功')).toBeVisible()

  await report.fill(TEXT)
  await page.getByRole('checkbox', { name: '周晓' }).check()
  // The draft button wasn't pressed after this text was filled in, so the reload shows that it is
  // kept without it.
  await page.reload()
  await expect(report).toHaveText(TEXT)
  await page.getByRole('button', { name: '提交', exact: true }).dblclick()
  await expect(page.getByText('提交成功，评估通过后计入完成')).toBeVisible()
  await expect(page.getByText('待批改')).toBeVisible()
  // One request is the draft and one the submission. Neither the refused short text nor the second
  // click of the double click adds another.
  expect(service.requestsTo(SAVE)).toHaveLength(2)
  expect(service.data.caseReports.at(-1)).toMatchObject({
    isTemp: 2,
    signers: ['user-linyi', 'user-zhouxiao'],
  })

  await page.getByRole('button', { name: '作业汇总' }).click()
  await page.getByPlaceholder('正确输入你的邮箱地址').fill('lin')
  await page.getByRole('button', { name: '发送' }).click()
  await expect(page.getByText('请正确输入你的邮箱地址')).toBeVisible()
  await page.getByPlaceholder('正确输入你的邮箱地址').fill('lin@example.com')
  await page.getByRole('button', { name: '发送' }).click()
  await expect(page.getByText('发送成功')).toBeVisible()
})

test('members read the report and what the mentor says', async ({ app, page, service }) => {
  await app.open('/teamCaseTaskDetail?onecaseId=case-handover&themeId=team-fewer-meetings', {
    signedInAs: lin,
  })
  await page.getByRole('button', { name: /待改进/ }).click()
  await expect(page.getByRole('dialog', { name: '作业不合格' })).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('checkbox', { name: '王瑾' })).toBeDisabled()
  await expect(page.getByRole('button', { name: '编辑' })).toBeHidden()

  // The page learns of the new status only by the reload; the same report then counts as passed.
  service.data.caseReports[0]!.checkStatus = 4
  await page.reload()
  await page.getByRole('button', { name: /^通过/ }).click()
  await expect(page.getByRole('dialog', { name: '作业优秀' })).toBeVisible()
})

test('a report that was begun on another phone can be saved from the old page', async ({
  app,
  page,
  service,
}) => {
  await app.open('/teamCaseTaskDetail?onecaseId=case-handover&themeId=team-one-on-ones', { signedInAs: lin })
  const report = page.locator('[contenteditable]')
  await report.fill('在这台手机上写的')
  const { caseReports } = service.data
  // The page is open already and can't know of this newer draft. Its first save fails; the second
  // must go into the draft with the id "newer".
  caseReports.push({
    ...caseReports[0]!,
    uoId: 'newer',
    themeId: 'team-one-on-ones',
    isTemp: 1,
    checkStatus: 0,
  })
  const save = page.getByRole('button', { name: '保存草稿' })
  await save.click()
  await expect(page.getByText(/失败|已存在/)).toBeVisible()
  await save.click()
  await expect(page.getByText('保存成功')).toBeVisible()
  expect(caseReports.at(-1)).toMatchObject({
    uoId: 'newer',
    taskContent: expect.stringContaining('在这台手机上写的'),
  })
})
