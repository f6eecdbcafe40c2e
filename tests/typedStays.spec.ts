// What the page itself takes away from its writer stands in the box that comes in its place.
import type { Locator, Page } from '@playwright/test'
import { expect, lin, test } from './support/fixtures'

const LESSON = '/lesson?code=lesson-blocks&versionId=1'
/**
 * The first test holds this request and also counts it, so both must name the same path.
 */
const ADD_POST = '/v1/operation/communityFuture/addDynamic'
const TEXT = '先听完，再说话'

test('a post to a camp stays at a look at another tab or camp, until it is sent', async ({
  app,
  page,
  service,
}) => {
  await app.open('/activity?activityId=camp-managers', { signedInAs: lin })
  const tab = (name: string) => page.getByRole('tab', { name })
  // The role alone is enough only while one textbox is on the page, since Playwright refuses an
  // action that matches several. The lookup runs anew at each use, so it also finds a composer
  // that was rendered again.
  const box = page.getByRole('textbox')
  const lookAway = async () => {
    await tab('旅程').click()
    await tab('面试官认证营').click()
    // The title shows that the other camp has arrived; without this wait the next click could come
    // too early, and the look away would prove nothing.
    await expect(page).toHaveTitle('面试官认证营')
    await tab('新任经理特训营').click()
    await expect(page).toHaveTitle('新任经理特训营')
    await tab('社群').click()
  }
  await tab('社群').click()
  await page.getByText('快来分享你的想法').click()
  await box.fill(TEXT)
  await lookAway()
  await expect(box).toHaveValue(TEXT)
  // The hold has to be in place before the click, or the answer could arrive before the box is
  // seen disabled.
  const release = service.hold(ADD_POST)
  await page.getByRole('button', { name: '发言', exact: true }).click()
  // Back from another screen, the text that is on its way can't go out again.
  await page.goto('/#/campus')
  await expect(page.getByRole('tab', { name: '话题' })).toBeVisible()
  await page.goBack()
  await lookAway()
  await expect(box).toBeDisabled()
  release()
  await expect(box).toHaveValue('')
  // Counted over the whole test: leaving and returning while the post was under way must not have
  // sent it twice.
  expect(service.requestsTo(ADD_POST)).toHaveLength(1)
  // After sending, one more look away has to end at the closed prompt; a text that was still kept
  // would open the box again.
  await lookAway()
  await expect(page.getByText('快来分享你的想法')).toBeVisible()
  await expect(box).toBeHidden()
})

test('a lesson keeps answers and ticks for who looks at another frame or language', async ({ app, page }) => {
  await app.open(`${LESSON}&lFId=items-themes`, { signedInAs: lin })
  const card = (text: string) => page.getByRole('article').filter({ hasText: text })
  const question = card('最近一次没说出口的反馈是什么？')
  const answer = question.getByRole('textbox')
  // Only ticked boxes match, so the single tap below gives a count of 1, and a lost tick would
  // give 0.
  const ticks = card('谈话之前，你会准备什么？').getByRole('checkbox', { checked: true })
  await answer.fill(TEXT)
  await page.getByRole('tab', { name: '选择题' }).tap()
  await page.getByText('一个想问对方的问题').tap()
  await page.getByRole('tab', { name: '思考与辩论' }).tap()
  await expect(answer).toHaveValue(TEXT)
  await page.getByRole('tab', { name: '选择题' }).tap()
  await expect(ticks).toHaveCount(1)

  // Goes to the English version and back, because the locators here look for Chinese text, then
  // opens the frame with the question again.
  const lookAtEnglish = async () => {
    for (const name of ['查看英文版', '查看中文版']) await page.getByRole('button', { name }).tap()
    await page.getByRole('tab', { name: '思考与辩论' }).tap()
  }
  await lookAtEnglish()
  await expect(answer).toHaveValue(TEXT)
  // The view cache still holds the pages on which the first words stand.
  await answer.fill('')
  await lookAtEnglish()
  // An empty answer counts as an answer: code that fell back to the stored text whenever the box
  // is empty would bring TEXT back here.
  await expect(answer).toHaveValue('')
  await answer.fill('换个说法')
  await lookAtEnglish()
  // Differs from the words typed just before, so the check after the reload can tell the saved
  // draft from what the look at the other language had kept.
  await answer.fill('再想一遍')
  await question.getByRole('button', { name: '保存草稿' }).tap()
  // Reloading before this message could cut off the request that saves the draft.
  await expect(page.getByText('保存草稿成功')).toBeVisible()
  await page.reload()
  await page.getByRole('tab', { name: '思考与辩论' }).tap()
  await expect(answer).toHaveValue('再想一遍')
})

/** Answers the question under a video, and comes back from a look at what others have answered. */
async function answerAndLook(page: Page): Promise<Locator> {
  const question = page.getByRole('article').filter({ hasText: '思考题' })
  const answer = question.getByRole('textbox')
  await answer.fill(TEXT)
  await question.getByRole('button', { name: /看大家的想法/ }).tap()
  // Without this wait, going back could run before the other page has opened, and would leave the
  // video instead.
  await expect(page).toHaveURL(/coursetopics/)
  await page.goBack()
  // Read by its text, not its value as in the lesson: toHaveValue works only on input, textarea
  // and select elements.
  await expect(answer).toHaveText(TEXT)
  return answer
}
const VIDEO = 'videoExtId=video-pause&utvId=utv-pause&code=lesson-blocks&versionId=1'

test('an answer under a video in a shell is there again after a look at those of others', async ({
  app,
  page,
}) => {
  await app.open(`/nativeVideoInfo?${VIDEO}`, { signedInAs: lin, shell: 'android' })
  await answerAndLook(page)
})

test('what its writer deletes after such a look stays deleted', async ({ app, page }) => {
  await app.open(`/videoDetail?${VIDEO}`, { signedInAs: lin })
  const answer = await answerAndLook(page)
  await answer.fill('')
  await app.open(`/videoDetail?${VIDEO}`)
  // An empty string matches only a field without text, so the answer typed before the look must
  // not return.
  await expect(answer).toHaveText('')
})

test('an edited post that is saved while its feed comes anew stands there once, with its new text', async ({
  app,
  page,
  service,
}) => {
  await app.open('/campus', { signedInAs: lin })
  const post = page.getByRole('article').filter({ hasText: '我告诉小许' })
  // Limited to articles, as the edited text is typed inside the post itself and not in a box
  // elsewhere on the page.
  const box = page.getByRole('article').getByRole('textbox')
  const openFeed = (name: string) => page.getByRole('tab', { name }).tap()
  await post.getByRole('button', { name: '更多' }).tap()
  await page.getByRole('button', { name: '编辑', exact: true }).tap()
  await box.fill(TEXT)
  const release = service.hold('/v2/operation/communityFuture/ugcEdit')
  await page.getByRole('button', { name: '保存提交' }).tap()
  await openFeed('我的关注')
  // The other feed shows no edit box, so finding it again below means that it was restored with
  // its text while the save was still held.
  await expect(box).toBeHidden()
  await openFeed('最新')
  await expect(box).toHaveValue(TEXT)
  release()
  await expect(box).toBeHidden()
  // This also proves that the post stands there once: two matching articles would fail the check,
  // as the locator must find exactly one element.
  await expect(page.getByRole('article').filter({ hasText: TEXT })).toBeVisible()
})

test('a reason for the debate of the day stays when its writer takes a side on the debate’s page', async ({
  app,
  page,
  service,
}) => {
  // Set before the page opens, so that the debate is already served with it.
  service.data.debates[0]!.debateSpeck = '1'
  await app.open('/today', { signedInAs: lin })
  const side = page.getByRole('button', { name: /^先谈分数/ })
  const reason = page.getByPlaceholder('分享你的想法')
  await side.click()
  await reason.fill(TEXT)
  await page.getByRole('button', { name: '谈谈你的看法' }).click()
  await expect(page.getByRole('heading', { name: '选择立场' })).toBeVisible()
  await side.click()
  const sheet = page.getByRole('dialog', { name: '发言' })
  // Another text than TEXT, so the last check shows that what is published here neither clears nor
  // replaces the reason begun on the first page.
  await sheet.getByRole('textbox').fill('分数先说，心里踏实。')
  await sheet.getByRole('button', { name: '发布' }).click()
  await expect(side).toHaveAttribute('aria-pressed', 'true')
  await page.goBack()
  await expect(reason).toHaveValue(TEXT)
})

test('the title of a new plan of either kind outlasts an expired session', async ({ app, page, service }) => {
  const openForm = async () => {
    await page.getByRole('button', { name: '+ 创建' }).click()
    await page.getByRole('button', { name: '添加专题' }).click()
  }
  const title = page.getByRole('dialog').getByRole('textbox').first()
  await app.open('/class', { signedInAs: lin })
  await openForm()
  await title.fill(TEXT)
  // Only the service ends the session; the browser still has its token, so the app learns of it
  // when the form is sent.
  service.signOut(await app.stored('token'))
  await page.getByRole('button', { name: '完成创建' }).click()
  await expect(page).toHaveURL(/#\/login/)
  await app.signIn()
  await openForm()
  await expect(title).toHaveValue(TEXT)
})

/** The app goes into the background. */
const sleep = (page: Page) =>
  page.evaluate(() => {
    // Shadows the browser's own getter with a fixed value, which lasts until another document is
    // loaded. Only `hidden` changes: `visibilityState` keeps its real value.
    Object.defineProperty(document, 'hidden', { value: true })
    document.dispatchEvent(new Event('visibilitychange'))
  })

test('a phone that ends the app in the background takes no half-written post along', async ({
  app,
  page,
  service,
}) => {
  const BOARD = '/activity?activityId=camp-managers'
  const openBoard = () => page.getByRole('tab', { name: '社群' }).click()
  const prompt = page.getByText('快来分享你的想法')
  const box = page.getByRole('textbox')
  await app.open(BOARD, { signedInAs: lin })
  await openBoard()
  await prompt.click()
  await box.fill(TEXT)
  await sleep(page)

  // It belongs to its writer: who has come by a link gets it as soon as the service has named them.
  const { token } = service.signIn(service.data.people.find(({ userId }) => userId === lin.userId)!)
  // The board and its composer both ask.
  const names = [1, 2].map(() => service.hold('/v2/operation/communityFuture/munityDetail'))
  // Ends the app's document and all it held in memory; what comes back must have been stored by
  // the time the page was hidden.
  await page.goto('about:blank')
  await page.goto(`/?token=${token}#${BOARD}`)
  await openBoard()
  // While both requests are held the writer isn't known yet, so the prompt must show and not the
  // text.
  await expect(prompt).toBeVisible()
  names.forEach((letName) => letName())
  await expect(box).toHaveValue(TEXT)
})

test('who signs in again in the shell finds the announcement that was begun, until it is sent', async ({
  app,
  page,
  service,
}) => {
  const EDITOR = '/sendAnnouncement?munityId=munity-east&type=1'
  const text = page.getByPlaceholder('发布新公告')
  const today = page.getByRole('heading', { name: '为你推荐' })
  // Changes only the hash, so the app moves to the editor without loading anew.
  const openEditor = () => page.evaluate((path) => (location.hash = `#${path}`), EDITOR)
  await app.open(EDITOR, { signedInAs: lin, shell: 'android' })
  await text.fill(TEXT)
  const record = service.signIn(service.data.people.find(({ userId }) => userId === lin.userId)!)
  await page.evaluate((user) => window.web!.sendUserInfo!(user), JSON.stringify(record))
  // The sign-in leads to this page; opening the editor before it shows could be undone by that
  // move.
  await expect(today).toBeVisible()
  await openEditor()
  await expect(text).toHaveValue(TEXT)

  // The phone is put aside while it is sent.
  const release = service.hold('/v2/operation/communityAnnounce/announceSave')
  await page.getByRole('button', { name: '确认' }).click()
  await sleep(page)
  release()
  await expect(today).toBeVisible()
  await openEditor()
  // Going into the background during the sending must not leave a copy behind that fills the next
  // announcement.
  await expect(text).toHaveValue('')
})
