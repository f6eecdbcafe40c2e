/*
 * Writes answers to a homework task or a course topic in a browser and checks what survives
 * reloads, changed data, refused saves, ended sessions and sessions brought by a link. The tests
 * steer the page through `page` and `app`, while `service` is both the data the page is answered
 * from and the record of what it sent. Replies are queued or held before the step that asks for
 * them, since a later call would miss the request.
 */
import type { Page } from '@playwright/test'
import { expect, lin, test } from './support/fixtures'

const TASK = '/diyTaskDetail?dtId=task-hand-over'
const SAVE = '/v2/user/learning/userDiytaskSave'

/**
 * Only the event is sent: `document.visibilityState` does not change, so the page still counts as
 * visible, as it does on coming back.
 */
const lookAtAnotherApp = (page: Page) =>
  page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))

test('homework stays its writer’s from the first word to the last', async ({ app, page, service }) => {
  const answer = page.getByRole('textbox', { name: '学而不思则罔，请输入你的思考～' })
  const handedIn = page.locator('main').getByText(/^我把/)
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  /** The same learner writes on the laptop. */
  const continueElsewhere = (text: string, files: string[] = []) =>
    Object.assign(
      service.data.taskAnswers.find(({ taskId }) => taskId === 'task-hand-over')!,
      {
        texts: [`<p>${text}</p>`],
        files: { images: files, videos: [], files: [] },
      },
    )
  // Versions differ only in their ending, so comparing the whole text tells which one is shown.
  // With '第一稿' it comes to 10 + 6 × 9 + 3 = 67 characters.
  const text = (ending: string) => `我把周报交给了小许，${'也说了为什么是他，'.repeat(6)}${ending}`

  // A draft is continued on the laptop, twice, and goes on from there.
  await app.open(TASK, { signedInAs: lin })
  await answer.fill(text('第一稿'))
  await button('保存草稿').click()
  await expect(page.getByText('保存草稿成功')).toBeVisible()
  // The first round replaces a draft that was typed and saved here, the second one that was itself
  // taken over from the service.
  for (const draft of ['第二稿', '第三稿']) {
    continueElsewhere(text(draft), ['diytaskAnswer/周报.pdf'])
    await lookAtAnotherApp(page)
    await expect(answer).toHaveText(text(draft))
  }
  await expect(page.getByText('周报.pdf')).toBeVisible()
  await page.reload()
  await button('提交并发表').click()
  await expect(page.getByText('待批改')).toBeVisible()
  // Drafts go to the same path, so the last request is the one to check. It carries a file that
  // was never attached on this page.
  expect(service.requestsTo(SAVE).at(-1)!.body).toMatchObject({
    answer: `<p>${text('第三稿')}</p>`,
    images: ['diytaskAnswer/周报.pdf'],
  })

  // What was handed in is written anew, left, and waits behind its lock.
  await button('编辑').click()
  await answer.fill(text('改过'))
  // A new hash leaves the screen but keeps the document. Only the reload further down empties the
  // page's memory, so the unsaved words must have been stored elsewhere by then.
  await page.evaluate(() => (location.hash = '#/today'))
  await expect(page.getByRole('heading', { name: '为你推荐' })).toBeVisible()
  await page.goBack()
  await page.reload()
  await expect(handedIn).toHaveText(text('第三稿'))
  await lookAtAnotherApp(page)
  await button('编辑').click()
  await expect(answer).toHaveText(text('改过'))

  // The session ends while it is sent.
  service.reply(SAVE, { code: 401 })
  await button('提交并发表').click()
  await app.signIn()
  await button('编辑').click()
  await expect(answer).toHaveText(text('改过'))

  // A session that a link has brought shows no work, and takes none, until the service has named its user.
  const session = service.signIn(service.data.people.find(({ userId }) => userId === lin.userId)!)
  const name = encodeURIComponent(JSON.stringify(session))
  const letName = service.hold('/v2/operation/communityFuture/munityDetail')
  await page.goto('about:blank')
  await page.goto(`/?token=${session.token}&userInfo=${name}#${TASK}`)
  await button('编辑').click()
  // With the name still held back, editing starts from the version the service has, not from the
  // words kept for this learner. They replace it in the open editor after `letName()`.
  await expect(answer).toHaveText(text('第三稿'))
  letName()
  await expect(answer).toHaveText(text('改过'))
  await button('提交并发表').click()
  await expect(handedIn).toHaveText(text('改过'))
})

test('who is refused a save goes on writing, though the task comes late or not at all', async ({
  app,
  page,
  service,
}) => {
  const GET = '/v2/user/learning/getDiytaskDetail'
  await app.open(TASK, { signedInAs: lin })
  const answer = page.getByRole('textbox', { name: '学而不思则罔，请输入你的思考～' })
  const save = page.getByRole('button', { name: '保存草稿' })
  await answer.fill('我把周报交给了小许。'.repeat(6))
  service.reply(SAVE, { code: 10002, message: '请稍后再试' })
  let refuseTask = () => {}
  // A promise runs its function at once, so `refuseTask` is already the real one here and the
  // empty function is never called.
  service.reply(GET, { code: 10002, delay: new Promise<void>((resolve) => (refuseTask = resolve)) })
  await save.click()
  await expect(page.getByText('请稍后再试')).toBeVisible()
  await answer.click()
  // Typing at the end adds to the answer, where `fill` would replace all of it.
  await page.keyboard.press('Control+End')
  await page.keyboard.type('他很高兴。')
  // The next save goes by what the service has now.
  await save.click()
  // Still one: the second save waits for the task, whose reply is being delayed. That reply then
  // fails, and the save must go out all the same.
  expect(service.requestsTo(SAVE)).toHaveLength(1)
  refuseTask()
  await expect(answer).toHaveText(/他很高兴。$/)
  await expect(page.getByText('保存草稿成功')).toBeVisible()
})

test('who gives up the shell’s sign-in is not asked again at once', async ({ app, page, service }) => {
  const GET = '/v2/user/learning/getDiytaskDetail'
  await app.open(TASK, { signedInAs: lin, shell: 'android' })
  await page.getByRole('button', { name: '保存草稿' }).waitFor()
  service.reply(GET, { code: 401 })
  await lookAtAnotherApp(page)
  const signIns = () => app.shellCalls.filter(({ method }) => method === 'gotoLogin').length
  await expect.poll(signIns).toBe(1)
  // Counted after the first request to sign in, so that the second look must add neither a request
  // for the task nor another call to the shell.
  const { length } = service.requestsTo(GET)
  await lookAtAnotherApp(page)
  await page.waitForLoadState('networkidle')
  expect([signIns(), service.requestsTo(GET).length]).toEqual([1, length])
})

test('what is written in a session from a link is there after the next sign-in', async ({
  app,
  page,
  service,
}) => {
  // Only the token goes into the link, so unlike `userInfo` above it does not say whose session it
  // is.
  const { token } = service.signIn(service.data.people.find(({ userId }) => userId === lin.userId)!)
  await page.goto(`/?token=${token}#${TASK}`)
  const answer = page.getByRole('textbox', { name: '学而不思则罔，请输入你的思考～' })
  await answer.fill('我把周报交给了小许。'.repeat(6))
  // The save may end the session only after this mark is gone from storage; the text was written
  // before that.
  await expect.poll(() => app.stored('isUserUnsure')).toBeNull()
  service.reply(SAVE, { code: 401 })
  await page.getByRole('button', { name: '保存草稿' }).click()
  await app.signIn()
  await expect(answer).toHaveText('我把周报交给了小许。'.repeat(6))
})

test('what is written in a session from a link is there after a look at another screen', async ({
  app,
  page,
  service,
}) => {
  const { token } = service.signIn(service.data.people.find(({ userId }) => userId === lin.userId)!)
  await page.goto(`/?token=${token}#/coursetopics?themeId=theme-role&planPathId=path-1`)
  const answer = page.getByRole('main').getByRole('textbox')
  await answer.fill('先问一句，再给办法')
  await expect.poll(() => app.stored('isUserUnsure')).toBeNull()
  await page.evaluate(() => (location.hash = '#/today'))
  await expect(page.getByRole('heading', { name: '为你推荐' })).toBeVisible()
  await page.goBack()
  await expect(answer).toHaveValue('先问一句，再给办法')
  // Today's notices greet them, too.
  await expect(page.getByRole('main').getByText(/^林一，/)).toBeVisible()
})

test('what is written stays when another tab hears whose session it is', async ({ app, page, service }) => {
  app.expectError(/ERR_FAILED/)
  const { token } = service.signIn(service.data.people.find(({ userId }) => userId === lin.userId)!)
  // Set on this page and not on the context, so the other tab still gets its answer and can learn
  // who the user is.
  await page.route(/campMunityByEnUser/, (route) => route.abort())
  await page.goto(`/?token=${token}#/coursetopics?themeId=theme-role&planPathId=path-1`)
  const answer = page.getByRole('main').getByRole('textbox')
  await answer.fill('先问一句，再给办法')
  // The first tab loads again by itself. Waiting has to begin before the other tab opens, or that
  // load could be missed.
  const loaded = page.waitForEvent('load')
  const other = await page.context().newPage()
  await other.goto('/#/campus')
  await loaded
  await expect(page.getByText(/^林一，/)).toBeVisible()
  await expect(answer).toHaveValue('先问一句，再给办法')
})
