// Learning plans that people build: joining, putting in order, settings, discussion.
import type { Page } from '@playwright/test'
import { ResultCode } from '../src/core/resultCodes'
import { expect, lin, test } from './support/fixtures'

const PLANS = '/v2/selfBuild'
const SAVE = `${PLANS}/saveSelfPlanResources`
const planOf = (key: string) => `/myLearningPlan?planExtId=plan-${key}`

const button = (page: Pick<Page, 'getByRole'>, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' })
const heard = (page: Page) => page.locator('body > [aria-live]')

test('a learner looks into a recommended plan, joins it and leaves it', async ({ app, page, service }) => {
  await app.open('/myLearningPlanList?activeId=2', { signedInAs: lin })
  await button(page, /上任第一季/).click()
  await expect(page).toHaveURL(/myLearningPlan\?planExtId=plan-first-quarter$/)

  // The first content asks to join first, and opens whatever the answer; the next one doesn't ask.
  const question = page.getByRole('dialog', { name: '加入学习计划' })
  await button(page, '带好第一支团队').click()
  await button(question, '暂不').click()
  await expect(page).toHaveURL(/lesson\?code=lesson-first-team&versionId=1$/)
  await page.goBack()
  await button(page, '带新团队的第一步').click()
  await expect(page).toHaveURL(/lesson\?code=lesson-first-team/)
  await page.goBack()
  expect(service.requestsTo(`${PLANS}/joinSelfPlan`)).toHaveLength(0)

  await expect(page.getByText('加入学习计划后可查看同学们的讨论')).toBeVisible()
  await button(page, '加入').first().click()
  await button(page.getByRole('dialog', { name: '欢迎加入学习计划！' }), '开启学习').click()
  await expect(page.getByRole('tab', { name: '我的关注' })).toBeVisible()

  await button(page, '已加入').click()
  const farewell = page.getByRole('dialog', { name: '是否要退出学习计划？' })
  service.reply(`${PLANS}/joinSelfPlan`, { code: ResultCode.INPUT_MISSING, message: '请稍后再试' })
  await button(farewell, '退出').click()
  await expect(heard(page)).toHaveText('请稍后再试')
  await button(farewell, '退出').click()
  await expect(heard(page)).toHaveText('退出成功')
  await expect(button(page, '已加入')).toBeHidden()
})

test('who confirms the offer opens the lesson as a member; a full plan says so', async ({ app, page }) => {
  await app.open(planOf('coaches'), { signedInAs: lin })
  const question = page.getByRole('dialog', { name: '加入学习计划' })
  await button(page, '如何给出建设性反馈').click()
  await button(question, '加入').click()
  await expect(heard(page)).toHaveText('计划人数已满')
  await expect(question).toBeVisible()
  // Going back answers nothing and opens nothing.
  await page.keyboard.press('Escape')
  await expect(question).toBeHidden()

  await app.open(planOf('customers'))
  await button(page, '化解冲突').click()
  await button(question, '加入').click()
  await expect(page).toHaveURL(/topic\?id=topic-conflict$/)
  await page.goBack()
  await expect(button(page, '已加入')).toBeVisible()
})

test('the creator puts the lessons in order, by finger and by keys', async ({ app, page, service }) => {
  await app.open(planOf('thirty-days'), { signedInAs: lin })
  await button(page, '编辑').click()
  const names = page.locator('main h3')
  const handles = button(page, '拖动调整顺序')
  await expect(names.first()).toHaveText('带好第一支团队')

  await handles.nth(1).evaluate((handle) => handle.scrollIntoView({ block: 'center' }))
  const from = (await handles.nth(0).boundingBox())!
  const to = (await handles.nth(2).boundingBox())!
  await page.mouse.move(from.x + 10, from.y + 10)
  await page.mouse.down()
  await page.mouse.move(to.x + 10, to.y + 20, { steps: 10 })
  await page.waitForTimeout(100)
  await page.mouse.up()
  await expect(names).toContainText(['如何给出', '先听完', '带好第一支', '开好每一次'])
  await handles.nth(2).press('ArrowUp')
  await expect(handles.nth(1)).toBeFocused()
  await button(page, '删除').last().click()
  await expect(heard(page)).toHaveText('已删除')

  // Refused: the creator goes on where they were.
  service.reply(SAVE, { code: ResultCode.INPUT_MISSING, message: '计划已结束' })
  await button(page, '完成').click()
  await expect(heard(page)).toHaveText('计划已结束')
  await button(page, '完成').click()
  await expect(heard(page)).toHaveText('操作成功')
  await expect(handles.first()).toBeHidden()
  const order = ['lesson-feedback', 'lesson-first-team', 'article-listening', 'lesson-one-on-one']
  expect(service.data.selfPlans[0]!.contents[0]).toEqual([...order, 'delegation-1', 'lesson-succession'])
})

test('a switch shows what the service holds', async ({ app, page, service }) => {
  const release = service.hold('/v2/operation/communityFuture/munityDetail')
  await app.open(planOf('thirty-days'), { signedInAs: lin })
  await button(page, '设置').click()
  const isPublic = page.getByRole('switch', { name: '公开' })
  const hasTopics = page.getByRole('switch', { name: '允许自建话题' })
  await expect(isPublic).toBeDisabled()
  release()
  await expect(isPublic).toBeChecked()
  service.reply(`${PLANS}/setSelfPlanConfig`, { code: ResultCode.NO_ACCESS, message: '没有权限' })
  await isPublic.click()
  await expect(heard(page)).toHaveText('没有权限')
  await expect(isPublic).toBeChecked()

  await hasTopics.click()
  await expect(hasTopics).not.toBeChecked()
  await expect.poll(() => service.data.selfPlans[0]).toMatchObject({ publicType: 1, twCreater: 2 })
  await page.getByRole('dialog').getByText('编辑信息').click()
  await expect(page.getByRole('textbox', { name: /标题/ })).toHaveValue('新人带教三十天')
})

test('the discussion asks for each tab as the service knows it', async ({ app, page, service }) => {
  await app.open(planOf('thirty-days'), { signedInAs: lin })
  await expect(page.getByText('把入职清单删到只剩五条')).toBeVisible()
  await page.getByRole('tab', { name: '推荐' }).click()
  const path = '/v2/operation/communityFuture/ugcList'
  await expect.poll(() => service.requestsTo(path)).toHaveLength(2)
  const place = { type: '1', oneMagId: 'munity-plan-thirty-days', sort: '1', page: '1', limit: '20' }
  expect(service.requestsTo(path).map(({ query }) => query)).toEqual([
    { ...place, selectType: '1', ugcType: '1' },
    { ...place, selectType: '5' },
  ])
})
