import { expect, lin, test } from './support/fixtures'

const BADGES = '/v2/operation/community/getActivityBadgeConfig'

test('the progress of a camp says what is done, what is missing and how the group does', async ({
  app,
  page,
  service,
}) => {
  await app.open('/activity?activityId=camp-managers', { signedInAs: lin })
  await page.getByRole('tab', { name: '学习进度' }).click()
  await expect(page.getByText('13%')).toBeVisible()
  const lessons = page.getByRole('listitem').filter({ hasText: '线上必修课' })
  await lessons.getByRole('button', { name: '详情' }).click()
  await expect(page.getByRole('tooltip')).toHaveText(/当前尚有2门课程未完成，分别为：绩效面谈怎么开场/)

  const topics = page.getByRole('listitem').filter({ hasText: '专题学习' })
  await topics.getByRole('button', { name: '详情' }).click()
  const sheet = page.getByRole('dialog')
  await sheet.getByRole('button', { name: '详情' }).click()
  await expect(page.getByRole('tooltip')).toHaveText(/任意1个学习：\s*1.会议\s*2.写作/)
  await page.keyboard.press('Escape')

  await page.getByRole('tab', { name: '优秀结业标准' }).click()
  await expect(page.getByText('75%')).toBeVisible()
  await page.getByRole('button', { name: '得分明细' }).click()
  await expect(sheet.getByText('“先问清楚，再给建议。”').first()).toBeVisible()
  await sheet.getByRole('listitem').last().scrollIntoViewIfNeeded()
  await expect(sheet.getByRole('listitem')).toHaveCount(40)
  await page.keyboard.press('Escape')
  await page.getByRole('heading', { name: '收获 Aha' }).getByRole('button').click()
  await expect(sheet.getByRole('paragraph')).toHaveText([
    '同学、导师和班主任送出的 Aha 都算。',
    '每天最多计 10 个。',
  ])
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: '查看详情' }).click()
  await sheet.getByRole('tab', { name: '同学' }).click()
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
  await group.click()
  await expect(page.getByText('尚未获得优秀小组')).toBeVisible()
  await page.getByRole('button', { name: '查看详情' }).click()
  await expect(sheet.getByText('前66.67%')).toBeVisible()
  await expect(
    sheet
      .getByRole('row', { name: /直播课/ })
      .getByRole('cell')
      .first(),
  ).toHaveText('—')
})

test('one client’s camps have three badges', async ({ app, page, service }) => {
  const settings = { LUMAR_TENANT_IDS: { production: lin.enterpriseId, testing: '' } }
  await page.route('**/config.js', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: `APP_SETTINGS = ${JSON.stringify(settings)}` }),
  )
  service.reply(BADGES, { data: { medalYUrl: '/storage/fixed/lit.png', finishStatus: 7, pathStatement: 2 } })
  await app.open('/activity?activityId=camp-managers', { signedInAs: lin })
  await page.getByRole('tab', { name: '学习进度' }).click()
  await expect(page.getByText('你已获得结业徽章。')).toBeVisible()
  await page.getByRole('tab', { name: '认证', exact: true }).click()
  await expect(page.getByText('祝贺你！你已获得认证徽章。')).toBeVisible()
  await page.getByRole('tab', { name: '优秀', exact: true }).click()
  await expect(page.getByText(/^很遗憾，你未获得优秀徽章/)).toBeVisible()
  await expect(page.getByRole('tab', { name: '小组评优' })).toBeHidden()
})

test('a certificate that waits is taken once, and then shared as a picture', async ({
  app,
  page,
  service,
}) => {
  service.data.camps.find(({ activityId }) => activityId === 'camp-interviews')!.finishType = 1
  await app.open('/activity?activityId=camp-interviews', { signedInAs: lin })
  const view = page.getByRole('button', { name: '立即查看' })
  service.reply('/v2/operation/community/zsRequestSave', { code: 10002, message: '请稍后再试' })
  await view.click()
  await expect(page.getByText('请稍后再试')).toBeVisible()
  await view.dblclick()
  await expect(page.getByText('你已获得证书')).toBeVisible()
  expect(service.requestsTo('/v2/operation/community/zsRequestSave')).toHaveLength(2)
  await page.getByRole('button', { name: '分享证书' }).click()
  await expect(page.getByRole('dialog').locator('img')).toBeVisible()
})

test('a learner sets a goal for the camp', async ({ app, page, service }) => {
  await app.open('/activity?activityId=camp-interviews', { signedInAs: lin })
  await page.getByRole('tab', { name: '看板' }).click()
  await expect(page.getByText('在认证基础上，达到优秀要求，可获得优秀徽章')).toBeVisible()
  await page.getByRole('button', { name: '编辑' }).click()
  await page.getByRole('textbox').fill('每周面试两位候选人')
  await page.getByRole('button', { name: '保存' }).click()
  await expect(page.getByText('操作成功')).toBeVisible()
  await expect(page.getByText('每周面试两位候选人')).toBeVisible()
  expect(service.data.camps.find(({ activityId }) => activityId === 'camp-interviews')?.objective).toBe(
    '每周面试两位候选人',
  )
})
