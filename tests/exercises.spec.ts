/*
 * Works through the exercises of one lesson as a learner: choices, quizzes, sorting, votes,
 * written answers and files. `card` finds an exercise by a text in it, and the tests then compare
 * what the card says with the requests that `service` has recorded. Much turns on the time between
 * a tap and the service's answer: `service.hold` stretches it, and `service.reply` makes a single
 * request fail, so that retries and the change from 待完成 to 已完成 can be seen. Several tests reload
 * at the end to tell what the service has kept from what only the page knew.
 */
import type { Page } from '@playwright/test'
import { chen, expect, lin, test } from './support/fixtures'

const QUESTIONS = '/lesson?code=lesson-blocks&versionId=1&lFId=items-questions'
const WRITING = '/lesson?code=lesson-blocks&versionId=1&lFId=items-writing'
const SAVE = '/v1/user/learning/questionGroupSave'

/** The card of a block, by a text in it. */
const card = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text })

test('choices are saved and come back, and say whether they are good', async ({ app, page, service }) => {
  await app.open(QUESTIONS, { signedInAs: lin })
  const fact = card(page, '下面哪一句是事实？')
  // A single choice is saved by the tap itself and can be changed afterwards; both taps appear
  // among the requests below.
  await fact.getByText('你对周报不上心。').tap()
  await expect(fact.getByText('非最佳选项')).toBeVisible()
  await expect(page.getByText('提交成功')).toBeVisible()
  await fact.getByText('周报应该星期五交').tap()
  await expect(fact.getByText('正确选项')).toBeVisible()

  const preparation = card(page, '谈话之前，你会准备什么？')
  const submit = preparation.getByRole('button', { name: '提交' })
  // Nothing is chosen yet, so the page itself refuses, and no request for it turns up in the list
  // below.
  await submit.tap()
  await expect(page.getByText('提交内容不能为空，请选择选项！')).toBeVisible()
  await preparation.getByText('一个想问对方的问题').tap()
  await preparation.getByText('两三个具体的例子').tap()
  await expect(preparation.getByText('参考答案')).toBeVisible()
  await submit.tap()
  const saves = () => service.requestsTo('/v2/c/study/userSingleAnswerSave').map(({ body }) => body)
  const answer = { lessonExtId: 'lesson-blocks' }
  // Several choices wait for 提交 and go out as one text. '4,1' is not sorted by number.
  await expect.poll(saves).toEqual([
    { ...answer, type: 1704, oneQuestionId: 'choice-fact', sequence: 2 },
    { ...answer, type: 1704, oneQuestionId: 'choice-fact', sequence: 1 },
    { ...answer, type: 1705, oneQuestionId: 'choices-preparation', sequence: '4,1' },
  ])

  // This question sends no answer to the same address: the count is still three after the reload.
  await card(page, '你习惯怎么开场？').getByText('请对方先说').tap()
  await page.reload()
  await expect(fact.getByText('正确选项')).toBeVisible()
  await expect(preparation.getByRole('checkbox', { checked: true })).toHaveCount(2)
  expect(saves()).toHaveLength(3)
})

test('questions one by one: only the right answer leads on, and the last one completes once it is saved', async ({
  app,
  page,
  service,
}) => {
  await app.open(QUESTIONS, { signedInAs: lin })
  const quiz = card(page, '一题一题来。')
  const next = quiz.getByRole('button', { name: '下一题' })
  await quiz.getByText('对方的性格').tap()
  await expect(quiz.getByText('性格改不了，也没法谈。')).toBeVisible()
  // A wrong choice is explained but blocks the way on. It isn't sent either: the requests below
  // hold only `sequence` 1 for this question.
  await expect(next).toBeDisabled()
  await quiz.getByText('这件事造成的影响').tap()
  // Hits the save that 下一题 sends, yet the learner gets to the next question all the same.
  service.reply(SAVE, { code: 500 })
  await next.tap()
  await quiz.getByText('再等五秒').tap()
  await next.tap()
  // Both earlier saves must have reached the service before the hold begins, or it could catch one
  // of them instead of the last answer.
  await expect.poll(() => service.requestsTo(SAVE)).toHaveLength(2)
  const release = service.hold(SAVE)
  await quiz.getByText('请对方说出下一步').tap()
  // The first answer didn't arrive at first; the last one takes it along.
  await expect
    .poll(() => service.requestsTo(SAVE).map(({ body }) => body))
    .toEqual([
      { type: 1711, oneQuestionId: 'quiz-step-by-step-effect', sequence: 1 },
      { type: 1711, oneQuestionId: 'quiz-step-by-step-silence', sequence: 2 },
      { type: 1711, oneQuestionId: 'quiz-step-by-step-end', sequence: 2 },
      { type: 1711, oneQuestionId: 'quiz-step-by-step-effect', sequence: 1 },
    ])
  // All questions are answered, but the card isn't complete while the last saves are still
  // unanswered.
  await expect(quiz.getByText('待完成')).toBeVisible()
  release()
  await expect(page.getByText('干得好！继续加油')).toBeVisible()
  await expect(quiz.getByText('已完成')).toBeVisible()
  await quiz.getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('恭喜你已完成本次练习所有题目~')).toBeVisible()
  await page.reload()
  await expect(quiz.getByText('已完成')).toBeVisible()
  await expect(quiz.getByText('说完事实，接下来说什么？')).toBeVisible()
})

// This learner comes with a wrong answer already stored, and so starts at the question after it.
// Going back and on again sends the old choice, `sequence` 2, as it was; it is neither blocked nor
// corrected.
test('a wrong answer from earlier leads on, and stays the learner’s own', async ({ app, page, service }) => {
  await app.open(QUESTIONS, { signedInAs: chen })
  const quiz = card(page, '一题一题来。')
  await expect(quiz.getByText('对方沉默了，你会怎么做？')).toBeVisible()
  await quiz.getByRole('button', { name: '上一题' }).tap()
  await expect(quiz.getByText('性格改不了，也没法谈。')).toBeVisible()
  await quiz.getByRole('button', { name: '下一题' }).tap()
  await expect
    .poll(() => service.requestsTo(SAVE).map(({ body }) => body))
    .toEqual([{ type: 1711, oneQuestionId: 'quiz-step-by-step-effect', sequence: 2 }])
})

test('an answer counts when the service has it, and can be sent again', async ({ app, page, service }) => {
  await app.open(QUESTIONS, { signedInAs: lin })
  const sorting = card(page, '事实还是评价？')
  // One failed save is enough to keep the card open, even with every row answered, until the retry
  // has gone through.
  service.reply(SAVE, { code: 500 })
  for (const [row, option] of [
    ['晚到了三次', '事实'],
    ['态度有问题', '评价'],
    ['少了一个零', '事实'],
  ] as const)
    await sorting.getByRole('radio', { name: new RegExp(`${row}.*${option}`) }).tap()
  const retry = sorting.getByRole('button', { name: /重试/ })
  await expect(retry).toBeVisible()
  await expect(sorting.getByText('待完成')).toBeVisible()
  await retry.tap()
  await expect(sorting.getByText('已完成')).toBeVisible()
  await expect(retry).toBeHidden()

  // The table tells this card from any other that has the same words in it.
  const channels = card(page, '联系实际').filter({ has: page.getByRole('table') })
  service.reply(SAVE, { code: 500 })
  await channels.getByRole('checkbox', { name: /做得好的细节.*当面/ }).tap()
  const retryChannels = channels.getByRole('button', { name: /重试/ })
  await expect(retryChannels).toBeVisible()
  const byPhone = channels.getByRole('checkbox', { name: /重复出现的错误.*电话/ })
  await byPhone.tap()
  await channels.getByRole('checkbox', { name: /重复出现的错误.*当面/ }).tap()
  await byPhone.tap()
  // Each tap sends the whole state of its row: by phone alone is '2', in person added makes '1,2',
  // and by phone taken away leaves '1'. Order and further requests don't matter to this check.
  await expect
    .poll(() => service.requestsTo(SAVE).map(({ body }) => (body as { sequences?: string }).sequences))
    .toEqual(expect.arrayContaining(['2', '1,2', '1']))
  // Later saves have succeeded, but the first row's has not, and that alone keeps the card open.
  await expect(channels.getByText('待完成')).toBeVisible()
  await retryChannels.tap()
  await expect(channels.getByText('已完成')).toBeVisible()
})

test('several choices with an opinion: quick taps all count, and a refused one changes nothing', async ({
  app,
  page,
  service,
}) => {
  const SAVE_OPINIONS = '/v2/user/learning/questionGroupSave'
  const sent = () =>
    service.requestsTo(SAVE_OPINIONS).map(({ body }) => {
      const { sequences, answer } = body as { sequences?: string; answer?: string }
      return [sequences, answer]
    })
  await app.open(QUESTIONS, { signedInAs: lin })
  const effects = card(page, '哪些是影响？')
  const release = service.hold(SAVE_OPINIONS)
  for (const text of ['客户多等了十分钟', '你不尊重大家', '报价没有谈到']) await effects.getByText(text).tap()
  // A box shows what the service has accepted, not what was tapped, so none is checked while the
  // first save is held.
  await expect(effects.getByRole('checkbox', { checked: true })).toHaveCount(0)
  release()
  await expect(effects.getByRole('checkbox', { checked: true })).toHaveCount(3)
  await expect(effects.getByText('待完成')).toBeVisible()
  // Three are checked, one of them wrong, so the card was still open; taking the wrong one away
  // completes it.
  await effects.getByText('你不尊重大家').tap()
  await expect(effects.getByText('已完成')).toBeVisible()
  // Each request builds on the taps before it, though none of them was shown yet. Built on the
  // visible boxes, the three would have been '1', '2' and '3', each overwriting the last.
  expect(sent().map(([sequences]) => sequences)).toEqual(['1', '1,2', '1,2,3', '1,3'])

  const obstacles = card(page, '是什么让你没有说出口？')
  const noTime = obstacles.getByRole('checkbox', { name: '没有时间' })
  service.reply(SAVE_OPINIONS, { code: 10052, message: '题目正在更新' })
  await noTime.tap()
  await expect(page.getByText('题目正在更新')).toBeVisible()
  await expect(noTime).not.toBeChecked()

  await obstacles.getByRole('button', { name: '还有别的原因吗？' }).tap()
  const dialog = page.getByRole('dialog', { name: '还有别的原因吗？' })
  await dialog.getByRole('textbox').fill('我也没想清楚')
  // 200 characters are allowed, and these are 6.
  await expect(dialog.getByText('剩余：194 字')).toBeVisible()
  await dialog.getByRole('button', { name: '确定' }).tap()
  await noTime.tap()
  await expect(obstacles.getByText('已完成')).toBeVisible()
  await obstacles.getByRole('button', { name: '删除' }).tap()
  await expect(obstacles.getByText('我也没想清楚')).toBeHidden()
  await noTime.tap()
  await expect(noTime).not.toBeChecked()
  // The first five are the four saves of the other card and the refused one. The opinion goes out
  // alone, then along with the choice. Deleting it adds no entry here, and unticking the last
  // choice sends neither field.
  expect(sent().slice(5)).toEqual([
    [undefined, '我也没想清楚'],
    ['2', '我也没想清楚'],
    [undefined, undefined],
  ])
})

test('a vote shows how others have voted, and can’t be changed', async ({ app, page, service }) => {
  await app.open(QUESTIONS, { signedInAs: lin })
  const survey = card(page, '大家怎么做？')
  const weekly = survey.getByRole('button', { name: '每周' })
  // A refused vote isn't used up: the same button is still there for a second try.
  service.reply('/v2/user/learning/commitQuestionnaireAnswer', { code: 10052, message: '投票还没有开始' })
  await weekly.tap()
  await expect(page.getByText('投票还没有开始')).toBeVisible()
  await weekly.tap()
  await expect(survey.getByText('4人已反馈')).toBeVisible()
  // Two of four people make 50%. The learner's own choice is marked as current, and the options
  // are no longer buttons.
  await expect(survey.locator('[aria-current]')).toHaveText(/每周\s*50%\s*2人/)
  await expect(weekly).toBeHidden()
})

test('written answers are saved whole, and a group when something is written', async ({
  app,
  page,
  service,
}) => {
  await app.open(WRITING, { signedInAs: lin })
  const reflections = card(page, '想一想上个星期的一次谈话。')
  const submit = reflections.getByRole('button', { name: '提交' })
  await reflections.getByRole('textbox', { name: '你说了哪个事实？' }).fill('周报晚了两天')
  // Spaces alone count as empty. One such field holds back the whole form, and nothing is sent.
  await reflections.getByRole('textbox', { name: '对方怎么回答？' }).fill('  ')
  await submit.tap()
  await expect(page.getByText('提交内容不能为空，请输入你的思考！')).toBeVisible()
  expect(service.requestsTo('/v2/user/learning/answerReflect')).toEqual([])
  await reflections.getByRole('textbox', { name: '对方怎么回答？' }).fill('他在等数据')
  await submit.tap()
  await expect(page.getByText('提交成功')).toBeVisible()

  const plan = card(page, '为下一次谈话打个草稿。')
  const editors = plan.getByRole('textbox')
  await editors.first().fill('和周晓谈周报')
  // Unlike the form above, this group can be handed in with one text written, but it stays open
  // until the others follow.
  await plan.getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('你已提交成功')).toBeVisible()
  await expect(plan.getByText('待完成')).toBeVisible()
  await editors.last().fill('客户没有收到报价')
  const release = service.hold('/v1/user/learning/questionGroupSaveAll')
  await plan.getByRole('button', { name: '提交' }).tap()
  // Typing goes on while the save is under way; this must neither be blocked nor keep the card
  // from being completed.
  await editors.last().fill('客户没有收到报价，也没有问')
  release()
  await expect(plan.getByText('已完成')).toBeVisible()

  await page.reload()
  await expect(reflections.getByRole('textbox', { name: '对方怎么回答？' })).toHaveValue('他在等数据')
  await expect(editors.first()).toHaveText('和周晓谈周报')
})

test('written one by one, a group is complete when what has failed is sent again', async ({
  app,
  page,
  service,
}) => {
  await app.open(`${WRITING}&lWsId=plan-step-by-step`, { signedInAs: lin })
  const plan = card(page, '规划一下')
  // One question is on show at a time, so the same locator finds the field of whichever is
  // current.
  const text = plan.getByRole('textbox')
  const retry = plan.getByRole('button', { name: /重试/ })
  await text.fill('和周晓谈周报')
  await plan.getByRole('button', { name: '下一题' }).tap()
  await expect(page.getByText('你已提交成功')).toBeVisible()
  await text.fill('客户没有收到报价')
  // Who looks back sends nothing, and what isn't sent doesn't count.
  await plan.getByRole('button', { name: '上一题' }).tap()
  await plan.getByRole('button', { name: '下一题' }).tap()
  // One request for each tap on 下一题. The second text, written before the look back, is still
  // unsent.
  await expect.poll(() => service.requestsTo(SAVE)).toHaveLength(2)
  service.reply(SAVE, { code: 500 })
  await plan.getByRole('button', { name: '提交' }).tap()
  await expect(retry).toBeVisible()
  await expect(plan.getByText('待完成')).toBeVisible()
  await retry.tap()
  await expect(plan.getByText('已完成')).toBeVisible()
  await expect(page.getByText('干得好！继续加油')).toBeVisible()
})

test('what is being written outlives a look at another frame, and the session', async ({
  app,
  page,
  service,
}) => {
  await app.open(WRITING, { signedInAs: lin })
  const frame = (name: string) => page.getByRole('tab', { name })
  const fact = page.getByRole('textbox', { name: '你说了哪个事实？' })
  const editor = card(page, '为下一次谈话打个草稿。').getByRole('textbox').first()
  const reflection = card(page, '最近一次没说出口的反馈是什么？').getByRole('textbox')
  await fact.fill('周报晚了两天')
  await editor.fill('和周晓谈周报')
  await frame('思考与辩论').tap()
  await reflection.fill('他迟到了三次')
  await frame('写与交').tap()
  await expect(fact).toHaveValue('周报晚了两天')
  await expect(editor).toHaveText('和周晓谈周报')
  // The session ends just as the other frame is being fetched. Signing in again leads back to the
  // frame that was open, with its drafts.
  service.reply('/v2/user/learning/getLessonMain', { code: 401 })
  await frame('思考与辩论').tap()
  await app.signIn()
  await expect(fact).toHaveValue('周报晚了两天')
  await expect(editor).toHaveText('和周晓谈周报')
  await frame('思考与辩论').tap()
  await expect(reflection).toHaveValue('他迟到了三次')
  await page.reload()
  // Drafts live only as long as the page: a reload drops what was never sent.
  await expect(fact).toHaveValue('')
})

test('an answer that is on its way stays so when its frame is left and comes again', async ({
  app,
  page,
  service,
}) => {
  // Hides the constant of the same name above: this kind of answer is posted as a comment, to
  // another address.
  const SAVE = '/v2/operation/communityFuture/themeCommentSave'
  await app.open(WRITING, { signedInAs: lin })
  const frame = (name: string) => page.getByRole('tab', { name })
  const reflection = card(page, '最近一次没说出口的反馈是什么？')
  await frame('思考与辩论').tap()
  await reflection.getByRole('textbox').fill('他迟到了三次')
  const letThrough = service.hold(SAVE)
  await reflection.getByRole('button', { name: '发言' }).tap()
  await frame('写与交').tap()
  // Makes sure that the frame is really gone before it is opened again.
  await expect(reflection).toBeHidden()
  await frame('思考与辩论').tap()
  // The new drawing of the card knows of the request begun by the old one. If it were enabled
  // here, the answer could be sent twice; the count at the end rules that out.
  await expect(reflection.getByRole('textbox')).toBeDisabled()
  letThrough()
  await expect(reflection.getByRole('textbox')).toBeEnabled()
  await expect(reflection.getByRole('textbox')).toHaveValue('')
  expect(service.requestsTo(SAVE)).toHaveLength(1)
})

test('files are handed in and taken back', async ({ app, page }) => {
  await app.open(WRITING, { signedInAs: lin })
  const materials = card(page, '交一份谈话准备表')
  // With no MIME type, only the ending of the name tells what kind of file it is.
  const file = { name: '准备表.docx', mimeType: '', buffer: Buffer.alloc(1000) }
  await materials.getByLabel('上传文件').setInputFiles(file)
  await expect(page.getByText('上传成功')).toBeVisible()
  await expect(materials.getByText(/^林一在.+上传$/)).toBeVisible()
  await materials.getByRole('button', { name: '删除' }).tap()
  // The question has a button of the same name as the card, so the dialog is searched, not the
  // page.
  await page.getByRole('dialog', { name: '确认删除' }).getByRole('button', { name: '删除' }).tap()
  await expect(materials.getByText('准备表.docx')).toBeHidden()
})
