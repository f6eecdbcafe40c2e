/*
 * Follows learners through their practice work: action plans and the feedback on them,
 * assessments, tools, tool tasks and assignments. Each test opens an address as somebody, works
 * the page by role and label, and compares it with the requests and data of the sample service
 * where needed. Where elapsed time, a grade or a changed task has to come from outside, the test
 * writes it straight into that data, then reloads, refreshes or sends. Opening with a shell, a
 * stored client or another user agent puts the same pages into a native app, Feishu or a mini
 * program.
 */
import type { Locator, Page } from '@playwright/test'
import dayjs from 'dayjs'
import { chen, expect, lin, test } from './support/fixtures'

const LEARNING = '/v2/user/learning'
const PLAN = '/actionPlanDetail?planId=action-one-on-one&lessonExtId=lesson-feedback'

/**
 * Takes the page or a part of it, so that a name can be sought in a sheet alone: 邀请反馈 is a button
 * on the page and again in the sheet it opens.
 */
const button = (place: Page | Locator, name: string | RegExp) =>
  place.getByRole('button', { name, exact: true })
const field = (place: Page | Locator, name: string) => place.getByRole('textbox', { name, exact: true })

test('an action is written, dated, ticked off, changed and deleted', async ({ app, page, service }) => {
  await app.open(PLAN, { signedInAs: lin })
  const sheet = page.getByRole('dialog', { name: '行动计划' })
  const text = field(sheet, '添加行动计划')
  const done = button(sheet, '完成')

  // A tap beside the sheet keeps what was typed for a new action, but no other action's.
  await button(page, '添加你的行动计划').tap()
  await text.fill('先听两分钟')
  await page.mouse.click(100, 20)
  await expect(sheet).toBeHidden()
  await button(page, /^周四下午/).tap()
  await expect(text).toHaveValue(/^周四下午/)
  await page.mouse.click(100, 20)
  await expect(sheet).toBeHidden()
  await button(page, '添加你的行动计划').tap()
  // The other action has been in the sheet since, so a new one starts empty. There is nothing to
  // delete yet either.
  await expect(text).toHaveValue('')
  await expect(button(sheet, '删除')).toBeHidden()

  await done.tap()
  await expect(page.getByText('请输入内容')).toBeVisible()
  await text.fill('先听两分钟')
  await button(sheet, '起止时间').tap()
  const days = page.getByRole('dialog', { name: '日期选择' })
  // Leaves out the days that can't be chosen, so the third and the fifth are counted from the
  // first valid day, whatever today's date is.
  const free = days.locator('.van-calendar__day:not(.van-calendar__day--disabled)')
  await free.nth(2).tap()
  await free.nth(4).tap()
  await button(days, '确认').tap()
  // The code becomes a sentence inside the sheet, which stays open with text and dates for the
  // second attempt.
  service.reply(`${LEARNING}/actionEdit`, { code: 10002 })
  await done.tap()
  await expect(sheet.getByRole('alert')).toHaveText('请将起止时间设置在90天之内')
  const release = service.hold(`${LEARNING}/actionEdit`)
  await done.dblclick()
  release()
  await expect(page.getByText('添加成功')).toBeVisible()
  // Two in all: the refused one and the accepted one. The tap with an empty box sent nothing, and
  // the double click while the answer was held sent once.
  expect(service.requestsTo(`${LEARNING}/actionEdit`)).toHaveLength(2)
  // The days chosen become a span from the first minute of the one to the last minute of the
  // other. The body is compared whole, so no id may be sent for a new action.
  expect(service.requestsTo(`${LEARNING}/actionEdit`)[1]!.body).toEqual({
    lessonExtId: 'lesson-feedback',
    planId: 'action-one-on-one',
    content: '先听两分钟',
    startTime: expect.stringMatching(/^\d{4}-\d\d-\d\d 00:00$/),
    endTime: expect.stringMatching(/^\d{4}-\d\d-\d\d 23:59$/),
    lang: 2,
  })

  const own = page.getByRole('listitem').filter({ hasText: '先听两分钟' })
  await expect(own).toContainText(/\d{4}\/\d\d\/\d\d - \d{4}\/\d\d\/\d\d/)
  await own.getByRole('checkbox').tap()
  await expect(own.getByRole('checkbox')).toBeChecked()
  // Ticking the box must not count as a tap on the action around it, which would open the sheet.
  await expect(sheet).toBeHidden()

  await button(own, /先听两分钟/).tap()
  await text.fill('先听三分钟')
  await button(sheet, '取消').tap()
  // The item is found by its old text, so it shows only if cancelling has dropped the change.
  await expect(own).toBeVisible()
  await button(own, /先听两分钟/).tap()
  await button(sheet, '删除').tap()
  await expect(page.getByText('删除成功')).toBeVisible()
  await expect(own).toBeHidden()
})

test('an action without dates can be changed', async ({ app, page, service }) => {
  const action = {
    userLessonActionId: 'dateless',
    content: '每天一次',
    state: 1,
    startTime: null,
    endTime: null,
  }
  const plan = { planId: 'action-one-on-one', title: '一对一', content: null, options: [action] }
  service.reply(`${LEARNING}/unitPlanDetail`, { data: plan })
  // Both answers are scripted and the service stores nothing, so the new text can come only from
  // what was typed. The null dates have to get through opening and saving.
  service.reply(`${LEARNING}/actionEdit`, { data: null })
  await app.open(PLAN, { signedInAs: lin })
  await button(page, '每天一次').tap()
  const sheet = page.getByRole('dialog', { name: '行动计划' })
  await field(sheet, '添加行动计划').fill('每周一次')
  await button(sheet, '完成').tap()
  await expect(button(page, '每周一次')).toBeVisible()
})

test('by keyboard: the days of an action are chosen with arrows', async ({ app, page }) => {
  await app.open(PLAN, { signedInAs: lin })
  await button(page, '添加你的行动计划').press('Enter')
  const sheet = page.getByRole('dialog', { name: '行动计划' })
  await button(sheet, '起止时间').press('Enter')
  const days = page.getByRole('dialog', { name: '日期选择' })
  // Keys go to whatever has the focus, so the calendar has to be there before the first one is
  // pressed.
  await expect(days.getByRole('gridcell').first()).toBeVisible()
  // The sheet's cross comes first.
  for (const key of ['Tab', 'Tab', 'ArrowRight', 'Enter', 'ArrowDown', 'Enter', 'Tab', 'Enter'])
    await page.keyboard.press(key)
  await expect(days).toBeHidden()
  // From today, ArrowRight leads to tomorrow and ArrowDown a week further, 1 + 7 = 8. The last Tab
  // and Enter reach the button that confirms.
  for (const later of [1, 8]) await expect(sheet).toContainText(dayjs().add(later, 'day').format('M月D日'))
})

test('on a phone held sideways, the first and the last day can be read', async ({ app, page }) => {
  await app.open(PLAN, { signedInAs: lin, viewport: { width: 812, height: 375 } })
  await button(page, '添加你的行动计划').tap()
  await button(page.getByRole('dialog', { name: '行动计划' }), '起止时间').tap()
  const days = page.getByRole('dialog', { name: '日期选择' })
  const today = days.locator('.van-calendar__day:not(.van-calendar__day--disabled)').first()
  await today.tap()
  // The day's number is bare text before its caption, so a range from the start of the cell to the
  // caption is needed to measure it. The gap is negative where the two overlap: with a number
  // ending at 120, a caption from 117 gives -3, which passes, and one from 110 gives -10, which
  // fails.
  const gap = await today.getByText('开始').evaluate((caption) => {
    const number = document.createRange()
    number.selectNodeContents(caption.parentElement!)
    number.setEndBefore(caption)
    return caption.getBoundingClientRect().top - number.getBoundingClientRect().bottom
  })
  // Digits end above the foot of their line.
  expect(gap).toBeGreaterThan(-5)
})

test('a colleague is asked for feedback and answers without an account', async ({
  app,
  page,
  context,
  service,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open(PLAN, { signedInAs: lin })
  await button(page, '邀请反馈').tap()
  const sheet = page.getByRole('dialog', { name: '邀请反馈' })
  await button(sheet, '导师').tap()
  await field(sheet, '被邀请人姓名').fill('周老师')
  await expect(button(sheet, '邀请反馈')).toBeDisabled()
  await field(sheet, '被邀请人职位').fill('教练')
  await button(sheet, '邀请反馈').tap()
  await expect(page.getByText('链接已复制至剪贴板，可以直接粘贴')).toBeVisible()
  await expect(sheet).toBeHidden()
  // The newest request is the one the sheet has just made. Its id must be in the copied link and
  // is what the colleague opens below.
  const { usaId } = service.data.feedbackRequests.at(-1)!
  // Each further line of the copied text begins with twelve spaces, which go with the line break;
  // the optional \r allows for clipboards that change line ends.
  const lines = (await page.evaluate(() => navigator.clipboard.readText())).split(/\r?\n {12}/)
  expect(lines).toEqual([
    '周老师，',
    '你好！你的',
    '学员',
    '林一',
    '诚挚邀请你对他/她的行动计划进行反馈，请点此链接进入：',
    `${service.address}/feedback?uaaId=${usaId}`,
  ])

  // Whoever has come by another link before, and whose session has ended since, needs no account either.
  await app.open(`/feedback?uaaId=${usaId}`, { stored: { token: 'ended', isUserUnsure: true } })
  await expect(page.getByRole('heading', { name: '周老师，你好！' })).toBeVisible()
  await expect
    .poll(() => service.requestsTo('/v2/operation/communityFuture/campMunityByEnUser'))
    .toHaveLength(1)
  await expect(page.getByText('你的学员')).toBeVisible()
  const send = button(page, '提交反馈')
  await page.getByRole('radio', { name: '4' }).check()
  await expect(send).toBeDisabled()
  await page.getByRole('textbox').fill('第一句话很清楚。')
  // One refusal: the second tap sends without anything entered again, so the score and the text
  // must have stayed.
  service.reply(`${LEARNING}/unitPlanCommentSave`, { code: 10087, message: '请稍后再试' })
  await send.tap()
  await expect(page.getByText('请稍后再试')).toBeVisible()
  await send.tap()
  await expect(page.getByRole('heading', { name: '提交反馈成功' })).toBeVisible()
  await expect(button(page, '返回首页')).toBeVisible()

  await app.open(PLAN, { signedInAs: lin })
  await expect(page.getByRole('listitem').filter({ hasText: '第一句话很清楚。' })).toContainText(
    '导师 · 教练',
  )
})

test('the native shell takes the request, and the next one can follow', async ({ app, page }) => {
  await app.open(PLAN, { signedInAs: lin, shell: 'harmony' })
  await button(page, '邀请反馈').tap()
  const sheet = page.getByRole('dialog', { name: '邀请反馈' })
  await button(sheet, '同事').tap()
  await field(sheet, '被邀请人姓名').fill('陈也')
  await field(sheet, '被邀请人职位').fill('经理')
  await button(sheet, '邀请反馈').tap()
  await expect
    .poll(() => app.shellCalls.find(({ method }) => method === 'share')?.data)
    .toMatchObject({
      title: expect.stringContaining('陈也，你好！'),
      link: expect.stringContaining('uaaId='),
    })
  // The sheet stays open with its fields after the shell has been called, whereas it closed once
  // the link was copied above. Cancelling and opening it anew gives empty fields.
  await expect(field(sheet, '被邀请人姓名')).toHaveValue('陈也')
  await button(sheet, '取消').tap()
  await expect(sheet).toBeHidden()
  await button(page, '邀请反馈').tap()
  await expect(field(sheet, '被邀请人姓名')).toHaveValue('')
})

test('the first action saved in a lesson completes its item; Feishu gets it as a task', async ({
  app,
  page,
  service,
}) => {
  await app.open('/lesson?code=lesson-blocks&versionId=1&lFId=items-practice', {
    signedInAs: chen,
    stored: { client: 'FEISHUH5' },
    userAgent: 'Lark/7.1',
  })
  const block = page.getByRole('article').filter({ hasText: '下一次例会，改一件事' })
  await button(block, '待完成').tap()
  await expect(page.getByText('具体的计划仍需执行并更新')).toBeVisible()
  // Before there is an action, the button asks for a plan first instead of opening the invitation.
  await button(block, '邀请反馈').tap()
  await expect(page.getByText('请先设定行动计划后再邀请反馈')).toBeVisible()

  await button(block, '添加你的行动计划').tap()
  const sheet = page.getByRole('dialog', { name: '行动计划' })
  await field(sheet, '添加行动计划').fill('议程提前一天发')
  await button(sheet, '完成').tap()
  // The task fails after the action has been saved: the message appears, yet the item counts as
  // done and the action stays in the list.
  service.reply(`${LEARNING}/userActionSync`, { code: 10073 })
  await page
    .getByRole('dialog', { name: '同步飞书任务' })
    .getByRole('button', { name: '同步', exact: true })
    .tap()
  await expect(page.getByText('飞书任务已删除，请在5分钟后重试')).toBeVisible()
  await expect(block.getByText('已完成')).toBeVisible()
  await expect(block.getByRole('listitem')).toHaveText('议程提前一天发')
})

test('what is ticked off on the plan’s page is ticked off in the lesson, without another visit', async ({
  app,
  page,
  service,
}) => {
  await app.open('/lesson?code=lesson-blocks&versionId=1&lFId=items-practice', { signedInAs: lin })
  // One locator for two pages: it finds the action's box in the lesson, then on the plan's page,
  // then in the lesson again.
  const action = page.getByRole('checkbox', { name: /^周四下午/ })
  await expect(action).not.toBeChecked()
  await button(page, '查看反馈').tap()
  await expect(page).toHaveURL(/actionPlanDetail\?planId=action-one-on-one&lessonExtId=lesson-blocks$/)
  await action.tap()
  await expect(action).toBeChecked()
  await page.goBack()
  // Shows that the lesson is back; without this wait, the next check could still read the ticked
  // box on the plan's page.
  await expect(button(page, '查看反馈')).toBeVisible()
  await expect(action).toBeChecked()
  // The visit recorded when the lesson was first opened is the one expected; coming back must not
  // add a second.
  const visits = service.data.statements.filter(
    ({ verb, object }) => verb.endsWith('accessed') && object?.includes('lesson-blocks&versionId'),
  )
  expect(visits).toHaveLength(1)
})

test('an action in the list of all is changed by its owner', async ({ app, page }) => {
  await app.open('/actionPlan', { signedInAs: lin })
  await page.getByRole('button', { name: '查看行动计划详情' }).first().tap()
  const sheet = page.getByRole('dialog')
  await expect(button(sheet, '如何给出建设性反馈')).toHaveAttribute('aria-pressed', 'true')
  await button(sheet, '编辑计划').tap()
  await sheet.getByRole('textbox').fill('周五前和小许谈两次')
  await button(sheet, '保存').tap()
  await expect(page.getByText('周五前和小许谈两次')).toBeVisible()
})

test('an assessment in a lesson: written, left, sent, judged and tried again', async ({
  app,
  page,
  service,
}) => {
  const blocks = '/lesson?code=lesson-blocks&versionId=1&lFId=items-practice'
  await app.open(blocks, { signedInAs: chen })
  const block = page.getByRole('article').filter({ hasText: '技能评估：给出反馈' })
  const answers = field(block, '分享你的想法')
  await button(block, '开启').tap()
  // Answers the second question and leaves the first blank. The request below must then carry that
  // one answer alone, with no empty entry for the other.
  await answers.nth(1).fill('先问数据组，再找小许谈，约定每周一下班前一起看一眼数字。')
  await page.reload()
  await button(block, '开启').tap()
  await expect(answers.nth(1)).toHaveText(/^先问数据组/)
  await button(block, '提交评估').tap()
  const refresh = button(block, '刷新评估报告')
  await expect(refresh).toBeVisible()
  expect(service.requestsTo(`${LEARNING}/questionSaveAll`)[0]!.body).toEqual({
    qgId: 'assessment-feedback',
    us: [
      { type: 1717, oneQuestionId: 'assessment-new-facts', answer: expect.stringContaining('先问数据组') },
    ],
  })

  await refresh.tap()
  await expect(page.getByText('正在评估，请耐心等待')).toBeVisible()
  // The service is still judging at this point. Moving the time of saving far back lets the next
  // refresh bring the report; until that refresh, the block stays at 待完成.
  service.data.attempts[0]!.savedAt = 0
  await expect(block.getByText('待完成')).toBeVisible()
  await refresh.tap()
  await expect(block.getByText(/^你已经捕捉到了一些表面线索/)).toBeVisible()
  await expect(block.getByText('已完成')).toBeVisible()

  await button(block, '再次评估').tap()
  await expect(answers.nth(1)).toHaveText(/^先问数据组/)
})

test('an assessment in a camp leads to its earlier attempts', async ({ app, page, service }) => {
  await app.open('/skillAssessmentDetail?shortAnswerId=assessment-feedback', { signedInAs: lin })
  await button(page, '再次评估').tap()
  await button(page, '提交评估').dblclick()
  await button(page, '刷新评估报告').tap()
  await expect(page.getByText('正在评估，请耐心等待')).toBeVisible()
  service.data.attempts[0]!.savedAt = 0
  await button(page, '刷新评估报告').tap()
  // The double click sends once, and answers left as they were are not sent again: the body has
  // the group's id alone.
  expect(service.requestsTo(`${LEARNING}/questionSaveAll`).map(({ body }) => body)).toEqual([
    { qgId: 'assessment-feedback' },
  ])
  await button(page, '查看评估历史').tap()
  await page.getByRole('dialog', { name: '评估历史' }).getByRole('button', { name: /20:15/ }).first().tap()
  await expect(page).toHaveURL(/skillAssessmentHistoryDetail\?replyId=attempt-3$/)
  await expect(page.getByRole('heading', { name: '思考题2评估结果：' })).toBeVisible()

  // An attempt opened under the address of the assessment is passed on to the page of the history.
  await app.open('/skillAssessmentDetail?replyId=attempt-20')
  await expect(page).toHaveURL(/skillAssessmentHistoryDetail\?replyId=attempt-20$/)

  // A link within the app leaves the page before it where it was.
  await page.evaluate(() => void window.vm!.$router.push('/skillAssessmentDetail?replyId=attempt-3'))
  await expect(page).toHaveURL(/skillAssessmentHistoryDetail\?replyId=attempt-3$/)
  // Back from attempt-3 must lead to attempt-20. Had the address that redirects kept an entry of
  // its own, going back would land on it and be sent forward again.
  await page.goBack()
  await expect(page).toHaveURL(/skillAssessmentHistoryDetail\?replyId=attempt-20$/)

  // An address that is typed has its place in the history already, also over an assessment.
  for (const query of ['shortAnswerId=assessment-feedback', 'replyId=attempt-3']) {
    await page.goto(`/#/skillAssessmentDetail?${query}`)
    await expect(page.getByRole('heading', { level: 1, name: /^技能评估/ })).toBeVisible()
    await expect(page).toHaveURL(new RegExp(`${query}$`))
  }
  await expect(page).toHaveURL(/skillAssessmentHistoryDetail/)
  // The second address was typed over the first and then redirected. The redirect must take over
  // its entry in the history, so that a single step back reaches the first.
  await page.goBack()
  await expect(page).toHaveURL(/skillAssessmentDetail\?shortAnswerId=assessment-feedback$/)
})

test('a tool is saved, downloaded, shared and talked about', async ({ app, page, context, service }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open('/toolDetail?toolExtId=tool-one-on-one&lessonExtId=lesson-one-on-one', { signedInAs: chen })
  await expect(page).toHaveTitle('一对一面谈检查表')
  // The wait begins before the tap and is awaited after it; begun later, it could miss a page that
  // opens at once.
  const opened = context.waitForEvent('page')
  await button(page, '下载 一对一面谈检查表.jpg').tap()
  expect((await opened).url()).toContain('/storage/drawn/card/')

  await button(page, '分享').tap()
  await expect(page.getByText('链接已复制至剪贴板，可以直接粘贴')).toBeVisible()
  const link = await page.evaluate(() => navigator.clipboard.readText())
  expect(decodeURIComponent(link)).toContain(
    '/toolDetail?lessonExtId=lesson-one-on-one&toolExtId=tool-one-on-one&origin=share',
  )
  await expect
    .poll(() => service.data.shares)
    .toMatchObject([{ toolbarCode: 1104, oneExtId: 'tool-one-on-one' }])

  const bookmark = button(page, '收藏')
  await bookmark.tap()
  await expect(page.getByText('收藏成功，可前往【我的收藏】查看')).toBeVisible()
  await expect(bookmark).toHaveAttribute('aria-pressed', 'true')

  await button(page, '快来分享你的想法').tap()
  await page.getByRole('dialog').getByRole('textbox').fill('谈之前看一眼，就不会跑题。')
  await button(page, '发布').tap()
  await expect(page.getByRole('article').first()).toContainText('谈之前看一眼，就不会跑题。')
  // The source is the lessonExtId of the address, so the comment stays tied to the lesson from
  // which the tool was opened.
  expect(service.requestsTo('/v2/operation/communityFuture/toolRootSave')[0]!.body).toMatchObject({
    targetType: 1,
    oneId: 'tool-one-on-one',
    sourceType: 1401,
    sourceExtId: 'lesson-one-on-one',
    comment: '谈之前看一眼，就不会跑题。',
  })

  await app.open('/toolDetail?toolExtId=gone')
  await expect(page.getByText('你暂无权限访问此页面')).toBeVisible()
})

test('the native shell shares a tool, and its link is copied all the same', async ({
  app,
  page,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open('/toolDetail?toolExtId=tool-one-on-one', { signedInAs: lin, shell: 'harmony' })
  await button(page, '分享').tap()
  await expect(page.getByText('链接已复制至剪贴板，可以直接粘贴')).toBeVisible()
  expect(app.shellCalls.find(({ method }) => method === 'share')?.data).toMatchObject({
    title: '一对一面谈检查表',
    link: expect.stringContaining('/shareTransfer?redirect='),
  })
})

test('the mini program copies a tool’s files, and shares by itself', async ({ app, page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  // Runs before the page's own scripts, so the app finds a wx that reports a mini program at its
  // first look. Added after opening, it would come too late.
  await page.addInitScript(() => {
    const getEnv = (callback: (env: object) => void) => callback({ miniprogram: true })
    Object.assign(window, { wx: { miniProgram: { getEnv, postMessage() {} } } })
  })
  await app.open('/toolDetail?toolExtId=tool-one-on-one', {
    signedInAs: lin,
    userAgent: 'Mozilla/5.0 (iPhone) MicroMessenger/8.0',
  })
  await expect(button(page, '分享')).toBeHidden()
  // No page opens here as it does in the browser: the link goes to the clipboard, and the message
  // tells where to paste it.
  await button(page, '下载 填好的例子.jpg').tap()
  await expect(page.getByText('下载链接已复制，请前往其他浏览器粘贴进入后，即可下载文件')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain('/storage/drawn/card/')
})

test('the answer to a tool task survives a reload and a refusal, and is graded', async ({
  app,
  page,
  service,
}) => {
  app.expectError(/Failed to load resource/)
  const route = '/toolTaskDetail?ttId=tool-task-one-on-one'
  await app.open(route, { signedInAs: lin })
  const answers = field(page, '学而不思则罔,请输入你的思考…')
  const submit = button(page, '提交')
  await expect(submit).toBeDisabled()
  // Nine characters against a minimum of ten, hence 当前9字.
  await answers.first().fill('周一的报表少了两列')
  await expect(page.getByText('不少于10字,当前9字')).toBeVisible()
  await page.getByLabel('上传附件').setInputFiles({
    name: '提纲.final.txt',
    mimeType: 'text/plain',
    buffer: Buffer.from('1'),
  })
  // The digits are put before the first dot, not the last: 提纲.final.txt becomes 提纲, digits, then
  // .final.txt.
  const file = page.getByRole('button', { name: /^提纲\d+\.final\.txt$/ })
  await expect(file).toBeVisible()

  await page.reload()
  await expect(answers.first()).toHaveText('周一的报表少了两列')
  await expect(file).toBeVisible()
  // The question changes at the service while a draft exists. Saving has to bring in the new title
  // without touching the answer typed under the old one.
  service.data.toolTasks[0]!.questions![0]!.title = '只谈哪件事？'
  await button(page, '保存草稿').tap()
  await expect(page.getByText('保存草稿成功')).toBeVisible()
  await expect(page.getByRole('heading', { name: '只谈哪件事？' })).toBeVisible()
  await expect(answers.first()).toHaveText('周一的报表少了两列')

  await page.reload()
  service.reply(`${LEARNING}/userToolTaskSave`, { code: 10002, message: '请稍后再试' })
  await submit.tap()
  await expect(page.getByText('请稍后再试')).toBeVisible()
  await submit.tap()
  await expect(page.getByText('提交成功，评估通过后计入完成')).toBeVisible()
  await expect(page.getByText('待批改')).toBeVisible()
  // The answer goes out as a paragraph of HTML though it was typed as plain text. The empty object
  // matches the second question whatever it holds, but there must be two.
  expect(service.requestsTo(`${LEARNING}/userToolTaskSave`).at(-1)!.body).toMatchObject({
    isTemp: 2,
    files: [expect.stringMatching(/^diytaskAnswer\/提纲\d+\.final\.txt$/)],
    questions: [{ answer: '<p>周一的报表少了两列</p>' }, {}],
  })
  await expect(answers).toHaveCount(0)

  // The grade is written into the data and shows after the reload. With checkStatus 2 the reason
  // can be read and the answer edited; with 4, further down, editing ends.
  Object.assign(service.data.taskAnswers.at(-1)!, { checkStatus: 2, reason: '写出你的原话。', checkNum: 1 })
  await page.reload()
  await button(page, /^待改进/).tap()
  await expect(page.getByRole('dialog', { name: '待改进' })).toContainText('写出你的原话。')
  await button(page, '关闭').tap()
  await button(page, '编辑').tap()
  await expect(button(page, '保存草稿')).toHaveCount(0)
  await expect(submit).toBeEnabled()

  // Each visit begins with what was handed in, and the last grade ends what was begun since.
  const handedIn = page.getByText('周一的报表少了两列').first()
  await answers.first().fill('改了一半')
  await page.reload()
  await expect(handedIn).toBeVisible()
  await button(page, '编辑').tap()
  await expect(answers.first()).toHaveText('改了一半')
  Object.assign(service.data.taskAnswers.at(-1)!, { checkStatus: 4 })
  await page.reload()
  await expect(handedIn).toBeVisible()
  await expect(button(page, '编辑')).toHaveCount(0)
})

test('a tool task can be handed in with only a file, once', async ({ app, page, service }) => {
  // Without a minimum of words the file alone is enough. This has to be set before the page is
  // opened and reads the task.
  for (const question of service.data.toolTasks[0]!.questions!) question!.minWN = 0
  await app.open('/toolTaskDetail?ttId=tool-task-one-on-one', { signedInAs: lin })
  const file = { name: '提纲.txt', mimeType: 'text/plain', buffer: Buffer.from('1') }
  await page.getByLabel('上传附件').setInputFiles(file)
  await expect(page.getByRole('button', { name: /^提纲\d+/ })).toBeVisible()
  await button(page, '提交').tap()
  await expect(button(page, '编辑')).toBeVisible()
  await expect(button(page, '提交')).toHaveCount(0)
})

test('one question of an assignment is answered, then another one instead', async ({
  app,
  page,
  service,
}) => {
  await app.open('/diyTaskDetail?dtId=task-hand-over', {
    signedInAs: lin,
    stored: { client: 'FEISHUH5' },
    userAgent: 'Lark/7.1',
  })
  await expect(page.getByText('二选一，请选择以下题目中的其中一个作答')).toBeVisible()
  await button(page, '创建飞书任务').tap()
  await expect(page.getByText('正在创建飞书任务，可稍后前往飞书查看')).toBeVisible()

  const answer = field(page, '学而不思则罔，请输入你的思考～')
  const submit = button(page, '提交并发表')
  await answer.fill('周报交给了小许。'.repeat(8))
  // Each question keeps its own answer: at the other one, still blank, nothing can be submitted,
  // and back at the first the 64 characters (8 times 8) are still there, so the button works
  // again.
  await page.getByText('交出决定').tap()
  await expect(submit).toBeDisabled()
  await page.getByText('交出任务').tap()
  await submit.tap()
  await expect(page.getByText('待批改')).toBeVisible()
  await expect(page.getByRole('radio', { name: '交出决定' })).toBeDisabled()

  // Once an answer is handed in, the other question is locked. Editing unlocks it, and handing in
  // the other answer locks the first instead.
  await button(page, '编辑').tap()
  await page.getByText('交出决定').tap()
  await answer.fill('客户的折扣由她定。'.repeat(8))
  await submit.tap()
  await expect(page.getByRole('radio', { name: '交出任务' })).toBeDisabled()
  expect(
    service.requestsTo(`${LEARNING}/userDiytaskSave`).map(({ body }) => [body.dtqId, body.isTemp]),
  ).toEqual([
    ['hand-over-task', 2],
    ['hand-over-decision', 2],
  ])

  // The assignment changes while somebody writes.
  await button(page, '编辑').tap()
  const assignment = service.data.diyTasks['task-hand-over']!
  // The question comes back under another dtqId, so the answer being written belongs to one the
  // assignment no longer has. Submitting must lead to the changed assignment, with its single
  // question as a heading.
  assignment.questions = [{ ...assignment.questions![0]!, dtqId: 'new' }]
  await submit.tap()
  await expect(page.getByRole('heading', { name: '你把哪项任务交给了谁？' })).toBeVisible()
})
