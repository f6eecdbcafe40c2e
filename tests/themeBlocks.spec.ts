/*
 * Tries the question, debate and video blocks inside a lesson, where an answer can also complete
 * the block. Each test opens the lesson at one block, finds its card by text and acts on it by
 * touch, then compares what the card shows with the requests and data of the service. Replies can
 * be refused or held back, to see what the page does with a text while its fate is open.
 */
import type { Page } from '@playwright/test'
import { expect, lin, test, zhou } from './support/fixtures'

/**
 * Leads straight to one block: "unit-last-feedback" becomes lWsId=theme-unit-last-feedback. The
 * other parameters stay the same for each test.
 */
const lessonAt = (item: string) =>
  `/lesson?code=lesson-blocks&versionId=1&lFId=items-themes&lWsId=theme-${item}`
const FUTURE = '/v2/operation/communityFuture'
/**
 * A locator and not an element, so a card found once can still be used after a reload, a change of
 * frame or a way back.
 */
const card = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text })

test('a reflection comes back from its draft, and its answer becomes an action', async ({
  app,
  page,
  service,
}) => {
  await app.open(lessonAt('unit-last-feedback'), { signedInAs: lin })
  const question = card(page, '最近一次没说出口的反馈是什么？')
  const text = question.getByRole('textbox')
  await text.fill('他迟到了三次')
  await question.getByRole('button', { name: '保存草稿' }).tap()
  await expect(page.getByText('保存草稿成功')).toBeVisible()

  await page.reload()
  await expect(text).toHaveValue('他迟到了三次')
  const post = question.getByRole('button', { name: '发言' })
  app.expectError(/Failed to load resource/)
  // Only the first attempt fails. The text has to stay in the field, or the second attempt would
  // have nothing to send.
  service.reply(`${FUTURE}/themeCommentSave`, { status: 503 })
  await post.tap()
  await expect(text).toHaveValue('他迟到了三次')
  // Ticked only after the failure, so the request looked at below is the one with the plan.
  await question.getByText('一并生成一条行动计划').tap()
  await post.tap()
  const plan = page.getByRole('dialog', { name: '创建行动计划' })
  await expect(plan.getByRole('textbox').first()).toHaveValue('他迟到了三次')
  await expect(text).toHaveValue('')
  // The failed attempt is in the list as well, so the last request is taken. Its draftId ties the
  // answer to the draft saved before the reload.
  expect(service.requestsTo(`${FUTURE}/themeCommentSave`).at(-1)!.body).toMatchObject({
    themeId: 'unit-last-feedback',
    sourceType: '1401',
    draftId: 'draft-unit-last-feedback',
    isActionPlan: true,
  })

  await plan.getByRole('button', { name: '创建' }).tap()
  await expect(question.getByText('已完成')).toBeVisible()
  await question.getByRole('button', { name: '查看行动计划历史' }).tap()
  await expect(page.getByRole('dialog', { name: '行动计划历史' })).toContainText('他迟到了三次')
})

test('a reflection that is answered on its own page is done in the lesson', async ({ app, page }) => {
  await app.open(lessonAt('unit-last-feedback'), { signedInAs: lin })
  const question = card(page, '最近一次没说出口的反馈是什么？')
  await expect(question.getByText('待完成')).toBeVisible()
  // The button's words depend on whether others have answered yet, so either form will do.
  await question.getByRole('button', { name: /人分享了想法|看看大家想法/ }).tap()
  await expect(page).toHaveURL(/coursetopics/)
  await page.getByRole('textbox').fill('他迟到了三次')
  await page.getByRole('button', { name: '提交' }).tap()
  await expect(page.getByRole('article').filter({ hasText: '他迟到了三次' })).toBeVisible()
  // Going back must bring the new state with it: the lesson was last seen with this question still
  // open.
  await page.goBack()
  await expect(question.getByText('已完成')).toBeVisible()
  await expect(question.getByRole('button', { name: '再次发言' })).toBeVisible()
})

test('without a topic no action is offered', async ({ app, page, service }) => {
  const lesson = service.data.lessons.find(({ lessonCode }) => lessonCode === 'lesson-blocks')!
  // Has to happen before the page opens, as the lesson is read from this data.
  Object.assign(lesson, { topic: {} })
  await app.open(lessonAt('unit-last-feedback'), { signedInAs: lin })
  const question = card(page, '最近一次没说出口的反馈是什么？')
  // Waits for the card to be drawn. Without this, a count of no checkboxes would hold at once on
  // an empty page.
  await expect(question.getByRole('textbox')).toBeVisible()
  await expect(question.getByRole('checkbox')).toHaveCount(0)
})

test('a side is taken by a tap and again, and completes nothing', async ({ app, page, service }) => {
  await app.open(lessonAt('unit-score-first'), { signedInAs: lin })
  const debate = card(page, '反馈该当天说')
  const sides = debate.locator('.debate_vote').getByRole('button')
  await expect(sides).toHaveCount(2)
  // Before a tap the sides stand at 25 to 11, about 2.3 to 1, so the first must be clearly wider.
  // The factor 1.8 leaves room for padding and the like.
  const widths = await sides.evaluateAll((all) => all.map((side) => side.clientWidth))
  expect(widths[0]).toBeGreaterThan(widths[1]! * 1.8)

  await sides.first().tap()
  await expect(sides).toHaveText([/26人/, /11人/])
  await debate.getByRole('button', { name: '重新选择' }).tap()
  await sides.last().tap()
  // The vote moves and isn't added: 26 and 11 become 25 and 12, and the sum stays at 37.
  await expect(sides).toHaveText([/25人/, /12人/])
  await expect(debate.getByText('待完成')).toBeVisible()
  // Choosing again sends nothing by itself; only the two taps on a side make a request.
  expect(service.requestsTo('/v2/operation/community/debateVote').map(({ body }) => body)).toEqual([
    { debateId: 'debate-score-first', sideType: 1, sourceType: '1401' },
    { debateId: 'debate-score-first', sideType: 2, sourceType: '1401' },
  ])
})

test('who is called answers once; then a tap takes the side', async ({ app, page, service }) => {
  const theme = 'unit-score-first'
  // The span is wide enough for the call to be open whatever day the test runs.
  const call = { addTime: '2020-01-01 08:00:00', endTime: '2120-01-01 08:00:00' }
  service.data.calls.push({ id: theme, userId: lin.userId, by: zhou, ...call })
  await app.open(lessonAt(theme), { signedInAs: lin })
  const debate = card(page, '反馈该当天说')
  const side = debate.locator('.debate_vote').getByRole('button').first()
  const sheet = page.getByRole('dialog', { name: '发言' })
  // As long as the call is unanswered, a tap on a side opens the sheet for a text. Cancelling
  // leaves the call open.
  await side.tap()
  await sheet.getByRole('button', { name: '取消' }).tap()
  // The tap needn't wait for the service to tell of the answer.
  const CALL = '/v2/user/learning/themeColacallInfo'
  service.hold(CALL)
  await debate.getByRole('textbox').fill('当天说，还记得清楚')
  await debate.getByRole('button', { name: '发言' }).tap()
  const questions = () => service.requestsTo(CALL)
  // One question came with the page, the second follows the answer and is held. Waiting for it
  // makes sure that the next tap falls while the service is still silent. The filter leaves out
  // other themes.
  await expect.poll(() => questions().filter(({ query }) => query.themeId === theme)).toHaveLength(2)
  await side.tap()
  await expect(side).toHaveAttribute('aria-pressed', 'true')
  await expect(sheet).toBeHidden()
})

test('where a reason is asked for, it goes out with the side and completes the debate', async ({
  app,
  page,
  service,
}) => {
  await app.open(lessonAt('unit-praise-written'), { signedInAs: lin })
  const debate = card(page, '表扬写下来')
  await debate.getByRole('button', { name: '不会，留得住' }).tap()
  const sheet = page.getByRole('dialog', { name: '发言' })
  await sheet.getByRole('textbox').fill('写下来的，我还留着')
  // Who looks at the page again, or at another frame, finds the text where it was.
  await page.touchscreen.tap(100, 40)
  await expect(sheet).toBeHidden()
  await page.getByRole('tab', { name: '写与交' }).tap()
  await expect(debate).toBeHidden()
  await page.getByRole('tab', { name: '思考与辩论' }).tap()
  // It is the other side this time, and the text written for the first one is offered again.
  await debate.getByRole('button', { name: '会，不如当面说' }).tap()
  await expect(sheet.getByRole('textbox')).toHaveValue('写下来的，我还留着')
  await sheet.getByRole('button', { name: '提交' }).tap()
  await expect(debate.getByRole('button', { name: /不如当面说.*10人/ })).toHaveAttribute(
    'aria-pressed',
    'true',
  )
  await expect(debate.getByText('已完成')).toBeVisible()
  // The side travels with the comment, so no vote of its own goes out. The post below carries it
  // as sideType 2.
  expect(service.requestsTo('/v2/operation/community/debateVote')).toEqual([])
  expect(service.data.posts.at(-1)).toMatchObject({
    sideType: 2,
    places: expect.arrayContaining(['unit-praise-written']),
  })
})

test('a video asks its viewers, in a browser under the player', async ({ app, page, service }) => {
  await app.open(lessonAt('video-pause'), { signedInAs: lin })
  const question = card(page, '视频里的那次停顿')
  await question.getByRole('textbox').fill('我会等')
  // The answer is out when its block is gone, or there anew: nobody can send it twice.
  const release = service.hold(`${FUTURE}/themeCommentSave`)
  await question.getByRole('button', { name: '提交' }).tap()
  // Changing the frame takes the block away while its answer is still on the way; coming back
  // draws it anew.
  await page.getByRole('tab', { name: '写与交' }).tap()
  await expect(question).toBeHidden()
  await page.getByRole('tab', { name: '思考与辩论' }).tap()
  await expect(question.getByText('我会等')).toBeVisible()
  // An inert part takes neither touches nor typing, so the text is visible but can't be sent again
  // before the release.
  await expect(question.locator('[inert]')).toBeVisible()
  release()
  await expect(page.getByText('评论成功')).toBeVisible()
  await expect(question.getByText('已完成')).toBeVisible()
  await expect(question.getByRole('textbox')).toHaveText('')
  // The block was drawn twice, yet its theme has been asked for once.
  await expect.poll(() => service.requestsTo(`${FUTURE}/getThemeDetail`)).toHaveLength(1)
  await question.getByRole('button', { name: /人分享了想法/ }).tap()
  // Compares just the beginning of the hash, so further parameters may follow.
  await expect(page).toHaveURL((url) =>
    url.hash.startsWith(
      '#/coursetopics?themeId=unit-video-pause&code=lesson-blocks&versionId=1&lFId=items-themes',
    ),
  )
})
