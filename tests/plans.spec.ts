// Learning plans that people build: joining, putting in order, settings, discussion.
import type { Page } from '@playwright/test'
import { now } from '../sample-service/values'
import { ResultCode } from '../src/core/service/resultCodes'
import { expect, lin, test } from './support/fixtures'

const PLANS = '/v2/selfBuild'
const SAVE = `${PLANS}/saveSelfPlanResources`
/**
 * For example, planOf('coaches') gives /myLearningPlan?planExtId=plan-coaches.
 */
const planOf = (key: string) => `/myLearningPlan?planExtId=plan-${key}`

/**
 * Asks only for getByRole, so a dialog can be passed as well as the page. Strings match exactly,
 * which keeps 加入 from finding 已加入; a regular expression may match a part.
 */
const button = (page: Pick<Page, 'getByRole'>, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' })
/**
 * The live region directly below the body, where messages are put for screen readers. Regions
 * deeper in the page don't count.
 */
const heard = (page: Page) => page.locator('body > [aria-live]')

test('a learner looks into a recommended plan, joins it and leaves it', async ({ app, page, service }) => {
  await app.open('/myLearningPlanList?activeId=2', { signedInAs: lin })
  await button(page, /上任第一季/).click()
  await expect(page).toHaveURL(/myLearningPlan\?planExtId=plan-first-quarter$/)

  // The first content asks to join first, and opens whatever the answer; the next one doesn't ask.
  const question = page.getByRole('dialog', { name: '加入学习计划' })
  await button(page, '带好第一支团队').click()
  // Declining still opens the lesson, and no request to join may result from it, as is checked
  // further down.
  await button(question, '暂不').click()
  await expect(page).toHaveURL(/lesson\?code=lesson-first-team&versionId=1$/)
  await page.goBack()
  await button(page, '带新团队的第一步').click()
  // A second question would hold up the navigation, so arriving here shows that none was asked.
  await expect(page).toHaveURL(/lesson\?code=leading-a-new-team-1/)
  await page.goBack()
  expect(service.requestsTo(`${PLANS}/joinSelfPlan`)).toHaveLength(0)

  await expect(page.getByText('加入学习计划后可查看同学们的讨论')).toBeVisible()
  await button(page, '加入').first().click()
  await button(page.getByRole('dialog', { name: '欢迎加入学习计划！' }), '开启学习').click()
  await expect(page.getByRole('tab', { name: '我的关注' })).toBeVisible()

  await button(page, '已加入').click()
  const farewell = page.getByRole('dialog', { name: '是否要退出学习计划？' })
  // Leaving goes through the same path as joining. This refusal serves once.
  service.reply(`${PLANS}/joinSelfPlan`, { code: ResultCode.INPUT_MISSING, message: '请稍后再试' })
  await button(farewell, '退出').click()
  await expect(heard(page)).toHaveText('请稍后再试')
  // The dialog isn't opened again in between: after a refusal it must still be there to be
  // answered.
  await button(farewell, '退出').click()
  await expect(heard(page)).toHaveText('退出成功')
  await expect(button(page, '已加入')).toBeHidden()
})

test('a plan that was left is gone from Today, which led to it', async ({ app, page }) => {
  await app.open('/today', { signedInAs: lin })
  const entry = button(page, /一对一面谈 21 天/)
  // Today has to be left by its own entry, so that going back returns to that very page and not to
  // a fresh one.
  await entry.click()
  await button(page, '已加入').click()
  await button(page.getByRole('dialog'), '退出').click()
  await expect(heard(page)).toHaveText('退出成功')
  await page.goBack()
  // Shows that Today is drawn again. Without this wait the count of 0 below would also pass on a
  // page that is still empty.
  await expect(page.getByText('每日思辨')).toBeVisible()
  await expect(entry).toHaveCount(0)
})

test('who confirms the offer opens the lesson as a member; a full plan says so', async ({ app, page }) => {
  await app.open(planOf('coaches'), { signedInAs: lin })
  const question = page.getByRole('dialog', { name: '加入学习计划' })
  await button(page, '如何给出建设性反馈').click()
  await button(question, '加入').click()
  await expect(heard(page)).toHaveText('计划人数已满')
  // A refused join leaves the question open and the lesson unopened.
  await expect(question).toBeVisible()
  // Going back answers nothing and opens nothing.
  await page.keyboard.press('Escape')
  await expect(question).toBeHidden()

  await app.open(planOf('customers'))
  await button(page, '化解冲突').click()
  await button(question, '加入').click()
  await expect(page).toHaveURL(/topic\?id=topic-conflict$/)
  await page.goBack()
  // Joining happened by way of the question, so the plan must know of it when the learner comes
  // back.
  await expect(button(page, '已加入')).toBeVisible()
})

test('the creator puts the lessons in order, by finger and by keys', async ({ app, page, service }) => {
  await app.open(planOf('thirty-days'), { signedInAs: lin })
  await button(page, '编辑').click()
  const names = page.locator('main h3')
  const handles = button(page, '拖动调整顺序')
  await expect(names.first()).toHaveText('带好第一支团队')

  // Brings the first three handles into view before they are measured. Bounding boxes are relative
  // to the window, so scrolling afterwards would make the coordinates wrong.
  await handles.nth(1).evaluate((handle) => handle.scrollIntoView({ block: 'center' }))
  const from = (await handles.nth(0).boundingBox())!
  const to = (await handles.nth(2).boundingBox())!
  await page.mouse.move(from.x + 10, from.y + 10)
  await page.mouse.down()
  // Moves in ten steps, because a drag lives on the moves in between; a single jump would give the
  // page one event only. The end lies 20 pixels below the top of the third handle, 10 more than
  // where the first was gripped.
  await page.mouse.move(to.x + 10, to.y + 20, { steps: 10 })
  // Gives the page a moment to take in the last move before the release.
  await page.waitForTimeout(100)
  await page.mouse.up()
  // The first has gone to third place and the two after it have moved up. With an array,
  // toContainText accepts further headings, so the rest of the plan needn't be named.
  await expect(names).toContainText(['如何给出', '先听完', '带好第一支', '开好每一次'])
  await handles.nth(2).press('ArrowUp')
  // The key moves the third lesson to second place, and the focus goes with it, so that another
  // press would move the same lesson on.
  await expect(handles.nth(1)).toBeFocused()
  await button(page, '删除').last().click()
  await expect(heard(page)).toHaveText('已删除')

  // Refused: the creator goes on where they were.
  service.reply(SAVE, { code: ResultCode.INPUT_MISSING, message: '计划已结束' })
  await button(page, '完成').click()
  await expect(heard(page)).toHaveText('计划已结束')
  // Works only if editing goes on after the refusal with the new order kept.
  await button(page, '完成').click()
  await expect(heard(page)).toHaveText('操作成功')
  await expect(handles.first()).toBeHidden()
  await expect(page.getByRole('tab', { name: '学习内容' })).toHaveAttribute('aria-selected', 'true')
  // The result of both moves: first-team went from first to third by finger, then up to second by
  // key, between feedback and listening.
  const order = ['lesson-feedback', 'lesson-first-team', 'article-listening', 'lesson-one-on-one']
  expect(service.data.selfPlans[0]!.contents[0]).toEqual([...order, 'delegation-1', 'lesson-succession'])
})

test('a plan that is open on two phones keeps what is done on each', async ({ app, page, service }) => {
  app.expectError(/502/)
  const plan = service.data.selfPlans.find(({ planExtId }) => planExtId === 'plan-half-meetings')!
  const names = page.locator('main h3')
  await app.open(planOf('half-meetings'), { signedInAs: lin })
  await expect(page.getByText('开好每一次')).toBeVisible()
  // Stands for another phone adding a lesson after this page was loaded. The page can't know of it
  // until it asks again.
  plan.contents[0]!.push('meetings-1')
  await button(page, '编辑').click()
  // Starting to edit fetches the plan anew, so the fourth lesson is there to be put in order.
  await expect(names).toContainText(['如何给出', '开好每一次', '先听完', '会议的第一步'])

  await button(page, '拖动调整顺序').last().press('ArrowUp')
  // Meanwhile the other phone removes lesson-one-on-one and adds lesson-review, after this page
  // has moved meetings-1 above article-listening.
  plan.contents[0] = ['lesson-feedback', 'article-listening', 'meetings-1', 'lesson-review']
  // The plan is asked for again before saving. If that fails, nothing may be saved over the other
  // phone's work, and editing goes on.
  service.reply(`${PLANS}/getSelfPlanMain`, { status: 502 })
  await button(page, '完成').click()
  await expect(heard(page)).toHaveText(/无法连接/)
  await button(page, '完成').click()
  await expect(heard(page)).toHaveText('操作成功')
  // Both sides are kept: meetings-1 stands above article-listening as moved here, while
  // lesson-one-on-one stays removed and lesson-review stays added as done there.
  const merged = ['lesson-feedback', 'meetings-1', 'article-listening', 'lesson-review']
  expect(plan.contents[0]).toEqual(merged)
  await expect(page.getByText('绩效')).toBeVisible()

  // Who gets no answer puts in order what is on show.
  service.reply(`${PLANS}/getSelfPlanMain`, { status: 502 })
  await button(page, '编辑').click()
  await button(page, '删除').first().click()
  await button(page, '完成').click()
  // Only the first lesson goes, which leaves meetings-1, article-listening and lesson-review.
  // Polled, because the save ends some time after the tap.
  await expect.poll(() => plan.contents[0]).toEqual(merged.slice(1))

  await button(page, '添加内容').click()
  await page.getByRole('searchbox').fill('会议')
  plan.contents[0]!.push('lesson-succession')
  await button(page, '添加内容 会议的三个关键时刻').click()
  await button(page, '完成').click()
  // The lesson picked here follows the ones the picker knew; the one added elsewhere in the
  // meantime isn't lost and comes after it.
  await expect.poll(() => plan.contents[0]).toEqual([...merged.slice(1), 'meetings-2', 'lesson-succession'])
})

test('who has joined or left on another phone isn’t turned round by the old page', async ({
  app,
  page,
  service,
}) => {
  // Takes the service's own array, not a copy, so push and pop below change who has joined as
  // another phone would.
  const { learners } = service.data.selfPlans.find(({ planExtId }) => planExtId === 'plan-first-quarter')!
  await app.open(planOf('first-quarter'), { signedInAs: lin })
  await expect(page.getByText('加入学习计划后可查看同学们的讨论')).toBeVisible()
  learners.push(lin.userId)
  await button(page, '加入').first().click()
  await button(page, '开启学习').click()
  await expect(page.getByRole('tab', { name: '我的关注' })).toBeVisible()
  // Removes the learner again, who was pushed last.
  learners.pop()
  await button(page, '已加入').click()
  await button(page.getByRole('dialog'), '退出').click()
  await expect(heard(page)).toHaveText('退出成功')
  await expect(button(page, '已加入')).toBeHidden()
  // Joining and leaving share one path, so a request from an outdated page could undo what was
  // done elsewhere. The page has to find out first and then send nothing.
  expect(service.requestsTo(`${PLANS}/joinSelfPlan`)).toHaveLength(0)
})

test('a switch shows what the service holds', async ({ app, page, service }) => {
  // Holds back the answer until release is called, which leaves time to look at the switch while
  // its state is unknown.
  const release = service.hold('/v2/operation/communityFuture/munityDetail')
  await app.open(planOf('thirty-days'), { signedInAs: lin })
  await button(page, '设置').click()
  const isPublic = page.getByRole('switch', { name: '公开' })
  const hasTopics = page.getByRole('switch', { name: '允许自建话题' })
  // A switch whose state isn't known yet mustn't be usable, or a tap would set it from a guess.
  await expect(isPublic).toBeDisabled()
  release()
  await expect(isPublic).toBeChecked()
  service.reply(`${PLANS}/setSelfPlanConfig`, { code: ResultCode.NO_ACCESS, message: '没有权限' })
  await isPublic.click()
  // The message is awaited before the switch is looked at. The switch was on before the tap too,
  // so an earlier look could pass without the refusal having arrived.
  await expect(heard(page)).toHaveText('没有权限')
  await expect(isPublic).toBeChecked()

  // What was set on another phone stays so.
  service.data.selfPlans[0]!.publicType = 2
  await button(page, '取消').click()
  await button(page, '设置').click()
  // The value 2 means off. Opening the settings again has to fetch it, since the page last saw the
  // switch on.
  await expect(isPublic).not.toBeChecked()
  await hasTopics.click()
  await expect(hasTopics).not.toBeChecked()
  // Setting one switch must not carry an old value of the other along: publicType stays 2, as set
  // elsewhere.
  await expect.poll(() => service.data.selfPlans[0]).toMatchObject({ publicType: 2, twCreater: 2 })
  await page.getByRole('dialog').getByText('编辑信息').click()
  await expect(page.getByRole('textbox', { name: /标题/ })).toHaveValue('新人带教三十天')
})

test('a plan without a community can be set', async ({ app, page, service }) => {
  const plan = service.data.selfPlans[0]!
  // Both settings start as 2, which is off, so each tap below has to turn its own to 1.
  Object.assign(plan, { munityId: '', publicType: 2, twCreater: 2 })
  await app.open(planOf('thirty-days'), { signedInAs: lin })
  await button(page, '设置').click()
  const [isPublic, hasTopics] = [page.getByRole('switch', { name: '公开' }), page.getByRole('switch').last()]
  await isPublic.click()
  await expect(isPublic).toBeChecked()
  await hasTopics.click()
  // Both values are checked together, so the second save must not have undone the first.
  await expect.poll(() => plan).toMatchObject({ publicType: 1, twCreater: 1 })
  await expect(isPublic).toBeChecked()
  await expect(hasTopics).toBeChecked()
})

test('a plan that comes without its path is not for the viewer', async ({ app, page, service }) => {
  service.reply(`${PLANS}/getSelfPlanMain`, { data: { name: '新人带教三十天', selfType: 1, planPaths: [] } })
  await app.open(planOf('thirty-days'), { signedInAs: lin })
  // The answer isn't a refusal and even has a name; the empty list of paths alone leads to this
  // page.
  await expect(page.getByRole('heading', { name: '暂无权限' })).toBeVisible()
})

test('the discussion asks for each tab as the service knows it', async ({ app, page, service }) => {
  await app.open(planOf('thirty-days'), { signedInAs: lin })
  // Waits for the first tab's posts before switching, so that the two requests are made in a known
  // order.
  await expect(page.getByText('把入职清单删到只剩五条')).toBeVisible()
  await page.getByRole('tab', { name: '推荐' }).click()
  const path = '/v2/operation/communityFuture/ugcList'
  await expect.poll(() => service.requestsTo(path)).toHaveLength(2)
  const place = { type: '1', oneMagId: 'munity-plan-thirty-days', sort: '1', page: '1', limit: '20' }
  // What differs is the selection: the first tab sends a ugcType with it, 推荐 sends none. toEqual
  // would fail on any parameter beyond these.
  expect(service.requestsTo(path).map(({ query }) => query)).toEqual([
    { ...place, selectType: '1', ugcType: '1' },
    { ...place, selectType: '5' },
  ])
})

const pickerOf = (key: string, selfType: number) =>
  `/learningPlanResource?planExtId=plan-${key}&selfType=${selfType}`
const lists = (page: Page) => page.getByRole('list')

test('the creator fills a plan from recent lessons, saves and the search', async ({ app, page, service }) => {
  // Opened just now, so it counts as recent. It is also in the plan already, which is why it can
  // turn up in two lists.
  const opened = { userId: lin.userId, lessonCode: 'lesson-one-on-one', addTime: now() }
  service.data.openedLessons.push(opened)
  await app.open(planOf('half-meetings'), { signedInAs: lin })
  await button(page, '添加内容').click()
  await expect(page).toHaveURL(/learningPlanResource\?selfType=1&planExtId=plan-half-meetings$/)
  await expect(page.getByText('已选: 3个')).toBeVisible()

  // One lesson in two lists; what was taken out and in again comes last.
  const lesson = '开好每一次一对一'
  // The same lesson is shown twice, and removing it in one list has to change the button in the
  // other as well.
  await expect(button(page, `移除 ${lesson}`)).toHaveCount(2)
  await button(page, `移除 ${lesson}`).first().click()
  await expect(button(page, `添加内容 ${lesson}`)).toHaveCount(2)
  await button(page, `添加内容 ${lesson}`).last().click()

  await page.getByRole('searchbox').fill('会议')
  // Lessons have the searched part of their name marked.
  await expect(page.locator('em').first()).toHaveText('会议')
  await button(page, '添加内容 会议的第一步').click()
  await page.getByRole('searchbox').fill('没有这样的课')
  await expect(page.getByText('暂未找到相关资源')).toBeVisible()
  // Emptying the search brings back the tabs and lists to choose from.
  await page.getByRole('searchbox').fill('')
  await page.getByRole('tab', { name: '文章' }).click()
  await expect(lists(page).getByRole('listitem')).toHaveCount(10)
  await button(page, /^文章/).click()
  await expect(page.getByText('最近学习')).toBeVisible()

  await button(page, /^已选/).click()
  const sheet = page.getByRole('dialog')
  // The plan began with lesson-one-on-one in second place. Taken out and in again, it follows
  // article-listening, and the newly found lesson comes last.
  await expect(sheet.getByRole('heading')).toContainText(['如何给出', '先听完', lesson, '会议的第一步'])
  service.reply(SAVE, { code: ResultCode.INPUT_MISSING, message: '计划已结束' })
  await button(sheet, '完成').click()
  await expect(heard(page)).toHaveText('计划已结束')
  // Who turns back while it is being saved finds the plan with it.
  const release = service.hold(SAVE)
  // The sheet is still open after the refusal, so saving is tried from the same place.
  await button(sheet, '完成').click()
  await page.goBack()
  // Going back closes the sheet first and leaves the picker only the second time. Waiting in
  // between keeps the two from running together.
  await expect(sheet).toBeHidden()
  await page.goBack()
  await expect(page).toHaveURL(/myLearningPlan\?planExtId=plan-half-meetings$/)
  release()
  // The save was answered after the return, so the plan on show must still take up the new lesson.
  await expect(page.getByText('会议的第一步')).toBeVisible()
  const ids = ['lesson-feedback', 'article-listening', 'lesson-one-on-one', 'meetings-1']
  // Index 1, since the refused attempt was the first. Places count from 1: lesson-feedback has
  // sort 1 and article-listening 2, the latter with the code for articles because of how its id
  // begins.
  expect(service.requestsTo(SAVE)[1]!.body).toEqual({
    planExtId: 'plan-half-meetings',
    planPaths: [
      {
        items: [
          {
            resources: ids.map((oneExtId, i) => ({
              sort: i + 1,
              toolbarCode: oneExtId.startsWith('article') ? '1402' : '1401',
              oneExtId,
            })),
          },
        ],
      },
    ],
  })
})

test('topics are found by name in whatever case', async ({ app, page, service }) => {
  await app.open(pickerOf('skills', 2), { signedInAs: lin, lang: 1 })
  const voxen = page.getByRole('heading', { name: 'Voxen' })
  await expect(voxen).toBeVisible()
  await page.getByRole('searchbox').fill('MAKING')
  // Typed in capitals, the search finds Making decisions all the same.
  await button(page, 'Add content Making decisions').click()
  // Unlike lessons, topics found by a search have no marked part.
  await expect(page.locator('em')).toHaveCount(0)
  await expect(voxen).toBeHidden()
  await expect(page.getByRole('tab')).toHaveCount(0)
  await button(page, 'Complete').click()
  await expect(page).toHaveURL(/myLearningPlan\?/)
  // Topics are kept in the second list of contents, and the new one goes to its end.
  expect(service.data.selfPlans.find(({ planExtId }) => planExtId === 'plan-skills')!.contents[1]).toEqual([
    ...['topic-feedback', 'topic-goals', 'topic-delegation', 'topic-decisions'],
  ])
})

test('the creator invites colleagues, by name, picture and link', async ({ app, page, service }) => {
  // Needed for reading the clipboard back from within the page below.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open(planOf('thirty-days'), { signedInAs: lin })
  // The invitation is opened anew for each way.
  const share = async (way: string) => {
    await button(page, '邀请同学').click()
    await button(page, way).click()
  }
  await share('复制链接')
  await expect(heard(page)).toContainText('链接已复制')
  // The link carries origin=share in addition to the plan's id. The host isn't checked.
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(
    /\/myLearningPlan\?planExtId=plan-thirty-days&origin=share$/,
  )

  await share('选择同学')
  const picker = page.getByRole('dialog', { name: '邀请同学' })
  // 周晓 is listed but can't be picked, so only the one chosen next is in the request.
  await expect(picker.getByRole('checkbox', { name: /周晓/ })).toBeDisabled()
  await picker.getByRole('checkbox', { name: /许嘉/ }).check()
  await button(picker, '发出邀请').click()
  await expect(heard(page)).toHaveText('已发送邀请')
  expect(service.requestsTo('/v2/operation/communityAnnounce/inviteUserToPlanSave')[0]!.body).toEqual({
    userListId: ['user-xujia'],
    planExtId: 'plan-thirty-days',
  })

  const path = `${PLANS}/getSelfPlanInvitePic`
  // Taken before the taps, to measure how long the page waits until it asks for the picture.
  const tapped = Date.now()
  await share('生成图片')
  await expect(page.getByRole('dialog').locator('img')).toHaveAttribute('src', /storage\/drawn\/card/)
  // More than three seconds have to lie between the tap and the first request for the picture.
  expect(Number(service.requestsTo(path)[0]!.time) - tapped).toBeGreaterThan(3000)
})

test('the phone app shares the picture itself', async ({ app, page }) => {
  await app.open(planOf('thirty-days'), { signedInAs: lin, shell: 'android' })
  await button(page, '邀请同学').click()
  await expect(button(page, '复制链接')).toBeHidden()
  await button(page, '生成图片').click()
  // Until the shell has been called, find gives undefined and the poll goes on. Only a part of the
  // picture's address is checked.
  await expect
    .poll(() => app.shellCalls.find(({ method }) => method === 'share')?.data)
    .toMatchObject({ title: '', desc: '', link: '', imgUrl: expect.stringContaining('/storage/drawn/card') })
  await expect(page.getByRole('dialog')).toBeHidden()
})
