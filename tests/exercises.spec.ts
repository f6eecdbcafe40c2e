import type { Page } from '@playwright/test'
import { chen, expect, lin, test } from './support/fixtures'

const QUESTIONS = '/lesson?code=lesson-blocks&versionId=1&lFId=items-questions'
const SAVE = '/v1/user/learning/questionGroupSave'

/** The card of a block, by a text in it. */
const card = (page: Page, text: string) => page.getByRole('article').filter({ hasText: text })

test('choices are saved and come back, and say whether they are good', async ({ app, page, service }) => {
  await app.open(QUESTIONS, { signedInAs: lin })
  const fact = card(page, '下面哪一句是事实？')
  await fact.getByText('你对周报不上心。').tap()
  await expect(fact.getByText('非最佳选项')).toBeVisible()
  await expect(page.getByText('提交成功')).toBeVisible()
  await fact.getByText('周报应该星期五交').tap()
  await expect(fact.getByText('正确选项')).toBeVisible()

  const preparation = card(page, '谈话之前，你会准备什么？')
  const submit = preparation.getByRole('button', { name: '提交' })
  await submit.tap()
  await expect(page.getByText('提交内容不能为空，请选择选项！')).toBeVisible()
  await preparation.getByText('一个想问对方的问题').tap()
  await preparation.getByText('两三个具体的例子').tap()
  await expect(preparation.getByText('参考答案')).toBeVisible()
  await submit.tap()
  const saves = () => service.requestsTo('/v2/c/study/userSingleAnswerSave').map(({ body }) => body)
  const answer = { lessonExtId: 'lesson-blocks' }
  await expect.poll(saves).toEqual([
    { ...answer, type: 1704, oneQuestionId: 'choice-fact', sequence: 2 },
    { ...answer, type: 1704, oneQuestionId: 'choice-fact', sequence: 1 },
    { ...answer, type: 1705, oneQuestionId: 'choices-preparation', sequence: '4,1' },
  ])

  await card(page, '你习惯怎么开场？').getByText('请对方先说').tap()
  await page.reload()
  await expect(fact.getByText('正确选项')).toBeVisible()
  await expect(preparation.getByRole('checkbox', { checked: true })).toHaveCount(2)
  expect(saves()).toHaveLength(3)
})

test('questions one by one: only the right answer leads on, and the last one completes', async ({
  app,
  page,
  service,
}) => {
  await app.open(QUESTIONS, { signedInAs: lin })
  const quiz = card(page, '一题一题来。')
  const next = quiz.getByRole('button', { name: '下一题' })
  await quiz.getByText('对方的性格').tap()
  await expect(quiz.getByText('性格改不了，也没法谈。')).toBeVisible()
  await expect(next).toBeDisabled()
  await quiz.getByText('这件事造成的影响').tap()
  service.reply(SAVE, { code: 500 })
  await next.tap()
  await quiz.getByText('再等五秒').tap()
  await next.tap()
  await expect(quiz.getByText('待完成')).toBeVisible()
  await quiz.getByText('请对方说出下一步').tap()
  await expect(page.getByText('干得好！继续加油')).toBeVisible()
  await expect(quiz.getByText('已完成')).toBeVisible()
  await quiz.getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('恭喜你已完成本次练习所有题目~')).toBeVisible()
  // The first answer didn't arrive at first; the last one took it along.
  expect(service.requestsTo(SAVE).map(({ body }) => body)).toEqual(
    expect.arrayContaining([
      { type: 1711, oneQuestionId: 'quiz-step-by-step-effect', sequence: 1 },
      { type: 1711, oneQuestionId: 'quiz-step-by-step-silence', sequence: 2 },
      { type: 1711, oneQuestionId: 'quiz-step-by-step-end', sequence: 2 },
    ]),
  )
  await page.reload()
  await expect(quiz.getByText('已完成')).toBeVisible()
  await expect(quiz.getByText('说完事实，接下来说什么？')).toBeVisible()
})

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

  const channels = card(page, '联系实际').filter({ has: page.getByRole('table') })
  const byPhone = channels.getByRole('checkbox', { name: /重复出现的错误.*电话/ })
  await byPhone.tap()
  await channels.getByRole('checkbox', { name: /重复出现的错误.*当面/ }).tap()
  await byPhone.tap()
  await expect
    .poll(() => service.requestsTo(SAVE).map(({ body }) => (body as { sequences?: string }).sequences))
    .toEqual(expect.arrayContaining(['2', '1,2', '1']))
})
