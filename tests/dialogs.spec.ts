/*
 * Drives the dialogs of the `/dialogs` screen as a signed-in person: topics, teams, learning
 * plans, actions and share pictures. Each test opens the screen anew, finds a sheet by its role
 * and title, and works it through the names that `button` and `field` look up. The outcome is read
 * from the screen or the URL, and often also from the request bodies that `service` has recorded.
 * Refusals, delays and stored content are set up on `service` before the step that meets them.
 */
import type { Locator, Page } from '@playwright/test'
import { test } from './support/componentPage'
import { expect, lin } from './support/fixtures'

const FUTURE = '/v2/operation/communityFuture'
/**
 * Playwright ignores `exact` for a regular expression, so a pattern like /很长/ finds a button by
 * part of its name, while a string has to match whole.
 */
const button = (place: Page | Locator, name: string | RegExp) =>
  place.getByRole('button', { name, exact: true })
const field = (place: Page | Locator, name: string) => place.getByRole('textbox', { name, exact: true })

test('a topic that is taken is changed, then it stands in the list', async ({ app, page, service }) => {
  await app.open('/dialogs', { signedInAs: lin })
  // A locator is looked up anew at each use, so it can be made before the sheet is open.
  const sheet = page.getByRole('dialog', { name: '创建话题' })
  await button(page, 'Publish').tap()
  await button(page, '话题').tap()
  const post = button(sheet, '发布')
  await expect(post).toBeDisabled()
  await field(sheet, '话题').fill('直播回顾')
  await button(sheet, '求助').tap()
  await button(sheet, '求助').tap()
  await post.tap()
  await expect(page.getByText('本话题已经被创建，请修改')).toBeVisible()

  // The refusal leaves the sheet open, and the same form is sent again with another name.
  await field(sheet, '话题').fill('远程还是到场？')
  await button(sheet, '辩论').tap()
  await field(sheet, '红方理由').fill('到场更快')
  // A debate needs a reason for both sides; with the blue one empty it can't be posted.
  await expect(post).toBeDisabled()
  await field(sheet, '蓝方理由').fill('远程更静')
  // Held before the tap, so that the second click, the way back and the close button all fall into
  // the time of sending.
  const release = service.hold(`${FUTURE}/createDebateTheme`)
  await post.dblclick()
  // What is being sent stays on show.
  await page.goBack()
  await button(sheet, '关闭').tap()
  await expect(field(sheet, '话题')).toHaveValue('远程还是到场？')
  release()
  await expect(page).toHaveURL(/campusCoursetopics\?themeId=\w+&oneId=\w+/)
  expect(service.requestsTo(`${FUTURE}/creatTheme`)[0]!.body).toEqual({
    themename: '直播回顾',
    munityId: 'munity-east',
    type: 5,
  })
  // The whole list is compared, not just its first entry: a second request from the double click
  // would fail here.
  expect(service.requestsTo(`${FUTURE}/createDebateTheme`).map(({ body }) => body)).toEqual([
    {
      themename: '远程还是到场？',
      title: '远程还是到场？',
      // What the service calls red is shown in blue.
      redSide: '远程更静',
      blueSide: '到场更快',
      munityId: 'munity-east',
    },
  ])

  await page.goBack()
  await expect(sheet).toBeHidden()
  await button(page, /远程还是到场/).tap()
  await expect(page).toHaveURL(/campusCoursetopics/)
})

test('a team is founded; the form starts empty each time', async ({ app, page }) => {
  await app.open('/dialogs', { signedInAs: lin })
  const sheet = page.getByRole('dialog', { name: '新建社群' })
  const open = async () => {
    await button(page, 'Publish').tap()
    await button(page, '社群').tap()
  }
  await open()
  await button(sheet, '发布').tap()
  await expect(page.getByText('创建名称不能为空')).toBeVisible()
  // Sixteen characters go in and fifteen stay.
  await field(sheet, '名称').fill('一二三四五六七八九十一二三四五六')
  await expect(field(sheet, '名称')).toHaveValue('一二三四五六七八九十一二三四五')
  // Going back closes the sheet instead of leaving the screen, and the focus returns to the button
  // that began it.
  await page.goBack()
  await expect(sheet).toBeHidden()
  await expect(button(page, 'Publish')).toBeFocused()
  await open()
  await expect(field(sheet, '名称')).toHaveValue('')
  await field(sheet, '名称').fill('午间散步')
  await button(sheet, '发布').tap()
  await expect(page).toHaveURL(/themeTeam\?themeId=\w+&activityId=camp-managers/)
  // The sheet has left nothing in the history.
  await page.goBack()
  await expect(page).toHaveURL(/dialogs$/)
})

test.describe('where the clock changes', () => {
  test.use({ timezoneId: 'Europe/Berlin' })

  test('a plan is due when the user says', async ({ app, page, service }) => {
    // Both parts of this moment matter later: February has no 31st, and 02:30 is skipped in Berlin
    // on 29 March 2026.
    await page.clock.setFixedTime(new Date('2026-01-31T02:30:00+01:00'))
    await app.open('/dialogs', { signedInAs: lin })
    const sheet = page.getByRole('dialog', { name: '创建学习计划' })
    const picker = page.getByRole('dialog', { name: '截止时间' })
    await button(page, 'New plan').tap()
    await button(sheet, '添加专题').tap()
    await button(sheet, '完成创建').tap()
    await expect(page.getByText('创建标题不能为空')).toBeVisible()
    await field(sheet, '标题').fill('读完一本书')

    await button(sheet, '请选择时间').tap()
    await button(picker, '2月').tap()
    await button(picker, '确认').tap()
    // The 31st is cut to the last day of February rather than running over into March. The button
    // now has the date as its name, and gets the focus back.
    await expect(button(sheet, '2026/02/28')).toBeFocused()
    await button(sheet, '2026/02/28').tap()
    // Going back closes the picker alone; the sheet under it is still there to be tapped.
    await page.goBack()
    await expect(picker).toBeHidden()
    await button(sheet, '2026/02/28').tap()
    // That night has no half past two.
    await button(picker, '3月').tap()
    await button(picker, '29日').tap()
    await button(picker, '确认').tap()
    await button(sheet, '完成创建').tap()
    await expect(page).toHaveURL(/myLearningPlan\?planExtId=\w+/)
    // The time of day comes from the clock set above. Passed through a local `Date`, 02:30 on this
    // day would turn into 03:30, so the wanted text shows that the user's own figures are sent.
    expect(service.requestsTo('/v2/selfBuild/editSelfPlan')[0]!.body).toEqual({
      name: '读完一本书',
      selfType: 2,
      endTime: '2026-03-29 02:30:00',
      ossImagePc: 'lessonManage/learnPlan/pc/20250925-180337.png',
    })
  })
})

test('a plan keeps its cover until it gets a new one', async ({ app, page, service }) => {
  const path = '/v2/selfBuild/editSelfPlan'
  await app.open('/dialogs', { signedInAs: lin })
  const sheet = page.getByRole('dialog', { name: '创建学习计划' })
  await button(page, '一对一面谈 21 天').tap()
  await field(sheet, '标题').fill('一对一面谈 30 天')
  // This answers one request only: the same tap further down goes through.
  service.reply(path, { code: 10002, message: '计划已结束' })
  await button(sheet, '完成创建').tap()
  await expect(page.locator('body > [aria-live]')).toHaveText('计划已结束')
  await button(sheet, '完成创建').tap()
  await expect(page).toHaveURL(/myLearningPlan\?planExtId=plan-one-on-one/)

  await page.goBack()
  await button(page, '一对一面谈 30 天').tap()
  // A screenshot of the old cover serves as the new picture, so the upload gets a real PNG.
  const buffer = await sheet.getByRole('group', { name: '封面图' }).screenshot()
  await sheet.getByLabel('更换图片').setInputFiles({ name: 'cover.png', mimeType: 'image/png', buffer })
  // Waits for the uploaded picture before saving; an earlier save could still carry the old cover.
  await expect(sheet.locator('img')).toHaveAttribute('src', /storage\/user/)
  await button(sheet, '完成创建').tap()
  await expect(page).toHaveURL(/myLearningPlan/)
  // The refused save counts too: it and its repetition send the old cover unchanged, and the third
  // sends the new one.
  expect(service.requestsTo(path).map(({ body }) => body.ossImagePc)).toEqual([
    'storage/drawn/cover/plan-one-on-one.jpg',
    'storage/drawn/cover/plan-one-on-one.jpg',
    expect.stringMatching(/^user\/.+\.png$/),
  ])
})

test('a sheet keeps the keyboard until Escape closes it', async ({ app, page }) => {
  await app.open('/dialogs', { signedInAs: lin })
  await button(page, 'New action').press('Enter')
  const sheet = page.getByRole('dialog', { name: '创建行动计划' })
  const picker = page.getByRole('dialog', { name: '计划完成时间 · 可选' })
  await expect(sheet).toBeFocused()
  // A focus inside `#app` would have slipped to the screen behind the sheet, so it is looked for
  // after each Tab.
  for (let i = 0; i < 12; i++) {
    await page.keyboard.press('Tab')
    // From the last field the focus leaves for the browser itself.
    await expect(page.locator('#app :focus')).toHaveCount(0)
  }
  await button(sheet, '年 / 月 / 日').press('Enter')
  await expect(picker).toBeFocused()
  // Escape closes one layer at a time: first the picker, then the sheet, each handing the focus
  // back to its opener.
  await page.keyboard.press('Escape')
  await expect(button(sheet, '年 / 月 / 日')).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(sheet).toBeHidden()
  await expect(button(page, 'New action')).toBeFocused()
})

test('an action is written, read and changed by its owner only', async ({ app, page, service }) => {
  const path = '/v2/user/learning/abilityActionSave'
  await page.clock.setFixedTime(new Date('2025-03-05T10:00:00'))
  // 502 characters, two more than an action may have. Put into the data before the app opens, so
  // that it is loaded like this.
  service.data.actions[0]!.content = '很长'.repeat(251)
  await app.open('/dialogs', { signedInAs: lin })
  await button(page, 'New action').tap()
  const creating = page.getByRole('dialog', { name: '创建行动计划' })
  await field(creating, '你打算做什么').fill('每周一次一对一')
  await button(creating, '如何给出建设性反馈').tap()
  await button(creating, '年 / 月 / 日').tap()
  await button(page, '确认').tap()
  await button(creating, '创建').tap()
  await expect(creating).toBeHidden()
  // Confirming the picker untouched takes the current day, and the plan runs to the last second of
  // it.
  expect(service.requestsTo(path)[0]!.body).toEqual({
    topicExtId: 'topic-feedback',
    content: '每周一次一对一',
    lessonExtId: 'lesson-feedback',
    endTime: '2025-03-05 23:59:59',
  })

  await button(page, /很长/).tap()
  // Without `exact` this title would also match the dialogs for creating and editing, whose names
  // contain it.
  await button(page.getByRole('dialog', { name: '行动计划', exact: true }), '编辑计划').tap()
  const editing = page.getByRole('dialog', { name: '编辑行动计划' })
  await expect(button(editing, '如何给出建设性反馈')).toBeDisabled()
  await button(editing, '保存').tap()
  await expect(page.getByText('行动内容最多500字')).toBeVisible()
  await field(editing, '你打算做什么').fill('每两周一次一对一')
  await button(editing, '删除').tap()
  service.reply(path, { status: 502 })
  app.expectError(/502/)
  await button(editing, '保存').tap()
  // One request from creating and one that got the 502: the text that was too long has sent
  // nothing. Waiting here also keeps the next tap apart from the failed save.
  await expect.poll(() => service.requestsTo(path)).toHaveLength(2)
  await button(editing, '保存').tap()
  await expect(editing).toBeHidden()
  // The new action stands before the older one, which has moved from index 0 to 1. Deleting its
  // date sends an empty text.
  expect(service.data.actions[1]).toMatchObject({ content: '每两周一次一对一', endTime: '' })

  const foreign = { useActionId: 'other', userId: 'other', content: '别人的行动' }
  service.reply('/v2/user/learning/abilityActionList', { data: { items: [foreign], count: 1 } })
  await page.reload()
  await button(page, '别人的行动').tap()
  const reading = page.getByRole('dialog', { name: '行动计划', exact: true })
  await expect(reading.getByText('别人的行动')).toBeVisible()
  // A missing button counts as hidden as well, so the text above is awaited first to be sure that
  // the dialog is drawn.
  await expect(button(reading, '编辑计划')).toBeHidden()
})

test('taps on cards, tools and share pictures reach what they are on', async ({ app, page }) => {
  await app.open('/dialogs', { signedInAs: lin })
  const tapped = page.getByRole('status')
  await page.getByText('目录').tap()
  // The caption isn't part of this tool, so a tap on it reports nothing; the button of the same
  // name does.
  await expect(tapped).toBeEmpty()
  await button(page, '目录').tap()
  await expect(tapped).toHaveText('contents')
  await page.getByText('收藏').tap()
  await expect(tapped).toHaveText('bookmark')
  await button(page, '如何给出建设性反馈').tap()
  await expect(tapped).toHaveText('如何给出建设性反馈')

  await button(page, 'Share').tap()
  const overlay = page.getByRole('dialog')
  // A tap near the corner of the window leaves the overlay open, as the next steps still work in
  // it.
  await page.touchscreen.tap(20, 20)
  await button(overlay, '2 / 2').tap()
  await expect(button(overlay, '2 / 2')).toHaveAttribute('aria-current', 'true')
  await expect(overlay.locator('img').last()).toBeInViewport({ ratio: 1 })
  await button(overlay, '关闭').tap()
  await expect(overlay).toBeHidden()

  await button(page, '反馈与辅导').tap()
  await expect(page).toHaveURL(/topic\?id=topic-feedback/)
})
