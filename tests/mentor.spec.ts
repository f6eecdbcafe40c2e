/*
 * Drives the mentor's chat in a browser against a sample service and checks both the screen and
 * the requests that arrive. Each test opens an address through `app`, acts by role and text, and
 * steers the service by changing its data, queuing a reply for a path or holding one back. Such
 * changes come before the request they are meant for. The page clock is installed ahead of each
 * test, so that typing, polling and greetings can be moved on with `runFor` or `setSystemTime`;
 * `say` sends a message and `typeOut` runs the clock until its answer is complete.
 */
import type { Page } from '@playwright/test'
import { subjects } from '../sample-service/data/mentorAnswers'
import { expect, lin, newcomer, test } from './support/fixtures'

const QUESTION = '下属最近总是拖延，我该怎么开口？'
const ANSWER_START = '先约一个不被打扰的时间'
const ANSWER_END = '当时的时间和标准，有写下来吗？'
const FAILED = '抱歉，消息发送失败，请稍后重试'

const box = (page: Page) => page.getByRole('textbox')
/**
 * The whole name has to match: '收藏' is also part of '取消收藏', so a looser search couldn't tell a
 * kept answer from one that isn't.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function say(page: Page, text: string) {
  await box(page).fill(text)
  await button(page, '发送').click()
}

/** Lets the mentor type to the end: until so many answers can be copied. */
async function typeOut(page: Page, answers = 1) {
  // The copy button is missing while an answer is being typed, so its count tells how many are
  // complete. `answers` counts those that stood there before as well: one old answer and one new
  // make 2.
  await expect(async () => {
    await page.clock.runFor(10_000)
    // The short timeout ends a failed look after 100 ms, and `toPass` then moves the clock on by
    // another ten seconds instead of waiting in real time.
    await expect(button(page, '复制')).toHaveCount(answers, { timeout: 100 })
  }).toPass()
}

test.beforeEach(async ({ page, service }) => {
  // The clock has to be in place before a page is opened, or the page would start its timers on
  // the real one.
  await page.clock.install()
  // With no delay between the pieces of the stream, the pace of an answer on the screen is left to
  // the page's own timers. A test that needs another stream changes these settings before it
  // sends.
  service.data.mentorStream.pieceDelayMs = 0
})

test('an answer is typed out, kept, and found again', async ({ app, page, service }) => {
  await app.open('/aiMentor', { signedInAs: newcomer })
  await expect(page.getByText('有什么可以帮你的？')).toBeVisible()
  // What a screen reader is told while the answer is typed
  const heard = await page.evaluateHandle(() => {
    // The observer fills this array for as long as the page lives, and the handle returned refers
    // to the same array, so reading it at the end also gives what was added after this call.
    const texts: string[] = []
    const listener = new MutationObserver((changes) => {
      // Only elements put directly into a live region count. Their words are read from the
      // `::before` style, because text generated by CSS isn't in the DOM and no text search would
      // find it.
      for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes]))
        if (node instanceof HTMLElement && node.parentElement?.ariaLive)
          texts.push(getComputedStyle(node, '::before').content)
    })
    listener.observe(document.body, { childList: true, subtree: true })
    return texts
  })
  await say(page, QUESTION)
  await expect(page.getByText(ANSWER_START)).toBeVisible()
  // While it grows, what stands is left alone.
  const firstWords = await page.getByText(ANSWER_START).elementHandle()
  // This has to be checked before the clock is run: it shows that the answer is still growing,
  // which gives the comparison of the elements below its meaning.
  await expect(button(page, '复制')).toHaveCount(0)
  await typeOut(page)
  // The handle stays with the element it was taken from. Had the page drawn the first words anew,
  // the text would still be found, but this element would be detached and `isConnected` false.
  expect(await firstWords!.evaluate((element) => element.isConnected)).toBe(true)
  await expect(page.getByText(ANSWER_END)).toBeInViewport()
  // One entry in the array means one announcement with the whole answer, not one for each piece.
  // `[^]*` also matches the line breaks between its start and its end.
  expect(await heard.jsonValue()).toEqual([expect.stringMatching(`${ANSWER_START}[^]*${ANSWER_END}`)])

  await button(page, '播放语音').click()
  await expect(button(page, '停止播放')).toBeVisible()
  await button(page, '收藏').click()
  await expect(button(page, '取消收藏')).toBeVisible()
  // The queued reply is used for one request. Code 0 is a refusal to the page, and the message
  // that comes with it is shown word for word.
  service.reply('/v2/ai-mentor/addAha', { code: 0, message: '今天的 Aha 已用完' })
  await button(page, '送出Aha').click()
  await expect(page.getByText('今天的 Aha 已用完')).toBeVisible()

  await button(page, '历史对话').click()
  // The text of the heading and of the entry run together without a space, so this passes only if
  // the new conversation stands directly below '今天'.
  await expect(page.getByRole('navigation')).toContainText(`今天${subjects[0]!.name.zh}`)

  await app.open('/myBookmarks')
  await button(page, '回到对话').first().click()
  await expect(page.getByText(ANSWER_START)).toBeInViewport()
  await expect(button(page, '取消收藏')).toBeVisible()
  // One step back has to reach the bookmarks. An extra entry in the browser's history, left on the
  // way to the answer, would end this on the conversation instead.
  await page.goBack()
  await expect(page).toHaveURL(/myBookmarks/)
})

test('the lesson of an answer opens, and the conversation stands where it was', async ({ app, page }) => {
  // In so small a window the conversation is taller than the screen, so the place where it stands
  // after the return makes a difference.
  await app.open('/aiMentor?conversationId=talk-deadline', {
    signedInAs: lin,
    viewport: { width: 320, height: 480 },
  })
  await expect(page.getByText(ANSWER_END)).toBeVisible()
  await page.getByRole('button', { name: '如何给出建设性反馈' }).click()
  await expect(page).toHaveURL(/lesson\?code=lesson-feedback&versionId=1/)
  await page.goBack()
  await expect(button(page, '复制')).toBeInViewport()
})

test('an answer arrives whole, however it is cut', async ({ app, page, service }) => {
  // A Chinese character takes three bytes in UTF-8, so a piece of 7 bytes can hold two characters
  // and the first byte of a third. The page has to keep such a rest until the next piece comes,
  // and a cut may also part '\r' from '\n'.
  Object.assign(service.data.mentorStream, { pieceBytes: 7, lineEnd: '\r\n', isOpenEnded: true })
  await app.open('/aiMentor', { signedInAs: lin })
  await say(page, QUESTION)
  await typeOut(page)
  await app.open('/aiMentor?conversationId=talk-deadline')
  await expect(page.getByText(ANSWER_END)).toBeVisible()
})

test('after a broken answer the question can be asked again', async ({ app, page, service }) => {
  app.expectError(/ERR_INCOMPLETE_CHUNKED_ENCODING|503/)
  // The stream breaks off after it has begun, so the page meets a failure with part of an answer
  // already received, not a plain refusal.
  service.data.mentorStream.breakAfter = 5
  await app.open('/aiMentor', { signedInAs: lin })
  await say(page, QUESTION)
  await expect(page.getByText(FAILED)).toBeVisible()
  // This holds whether the first words were removed or not shown at all; beside the failure no
  // half answer may stand.
  await expect(page.getByText(ANSWER_START)).toBeHidden()

  service.data.mentorStream.breakAfter = undefined
  // The stream is whole again, but the next request is refused with 401. That covers a second way
  // to fail, and the page has to offer another try rather than go to the sign-in. The reply is
  // then used up, so the third try gets its answer.
  service.reply('/v2/ai-mentor/chat', { code: 401 })
  await button(page, '重试').click()
  await expect(page.getByText(FAILED)).toBeVisible()
  await button(page, '重试').click()
  await typeOut(page)
  await expect(page.getByText(FAILED)).toBeHidden()
  // Three requests were made for one question. If each try added its own bubble, there would be
  // three here.
  await expect(page.getByText(QUESTION, { exact: true })).toHaveCount(1)
})

test('a message that has no conversation yet stays in the box', async ({ app, page, service }) => {
  // The conversation is created when the first message is sent. The refusal hits that step, before
  // there is anything the message could belong to.
  service.reply('/v2/ai-mentor/create', { code: 10002 })
  await app.open('/aiMentor', { signedInAs: lin })
  await say(page, QUESTION)
  await expect(page.getByText('创建会话失败，请稍后重试')).toBeVisible()
  await expect(box(page)).toHaveValue(QUESTION)
  // The text isn't typed again: what stayed in the box is sent as it is, and this time the
  // conversation can be created.
  await button(page, '发送').click()
  await expect(page.getByText(ANSWER_START)).toBeVisible()
})

test('what is written and its button stand above the keyboard', async ({ app, page }) => {
  await app.open('/aiMentor', { signedInAs: lin })
  await box(page).fill(QUESTION)
  await page.evaluate(() => {
    // The height is a read-only getter on the prototype, so an assignment would do nothing. An own
    // property hides it, and the event is sent by hand because redefining a property raises none.
    Object.defineProperty(window.visualViewport, 'height', { value: 512 })
    window.visualViewport!.dispatchEvent(new Event('resize'))
  })
  await expect
    .poll(async () => {
      // The lower edge is the top plus the height: a button at 460 that is 40 high ends at 500 and
      // passes. The position is polled because the layout follows the event a little later.
      const { y, height } = (await button(page, '发送').boundingBox())!
      return y + height
    })
    .toBeLessThanOrEqual(512)
})

test('a review ends in a report, over failures and another visit', async ({ app, page, service }) => {
  await app.open('/aiMentor?conversationId=talk-deadline', { signedInAs: lin })
  await say(page, '帮我整理一份小结')
  await expect(page.getByText('正在把你说的这件事从头捋一遍')).toBeVisible()
  await expect(button(page, '开始语音输入')).toBeDisabled()

  // The service gives the turn its id when the message arrives, so it can be read only after the
  // page has shown the report's first words.
  const turnId = service.data.mentorConversations[0]!.turns.at(-1)!.turnId
  service.reply(`/v2/ai-mentor/turns/${turnId}`, { code: 10004 })
  // The refusal is queued first; then the clock brings the page to its next question about the
  // progress. The steps already shown have to stay beside the error.
  await page.clock.runFor(1500)
  await expect(page.getByText('报告进度获取失败，请重试')).toBeVisible()
  await expect(page.getByText('回顾经历')).toBeVisible()
  await button(page, '重试').click()
  await expect(page.getByText('稍等我一下')).toBeVisible()

  // Opened anew, the page has only the address to go by. It has to find the unfinished report in
  // the conversation and go on asking for it by itself.
  await app.open('/aiMentor?conversationId=talk-deadline')
  await expect(async () => {
    await page.clock.runFor(1000)
    await expect(page.getByText('先说你这次最亮的地方——')).toBeVisible({ timeout: 100 })
  }).toPass()
  await expect(page.getByText(`“${QUESTION}”`)).toBeVisible()
  await expect(page.getByRole('button', { name: '一对一面谈检查表' })).toBeVisible()
  await page.getByRole('button', { name: '辅导他人' }).click()
  // A list of texts is compared by number and order, so a third skill or a different order would
  // fail.
  await expect(page.getByText('技能：')).toHaveText(['技能：给出建设性反馈', '技能：积极倾听'])
  await expect(button(page, '播放语音')).toHaveCount(2)
})

test('conversations are listed, renamed, reopened and begun', async ({ app, page, service }) => {
  await app.open('/aiMentor', { signedInAs: lin })
  await button(page, '历史对话').click()
  const history = page.getByRole('navigation')
  await expect(history.getByRole('heading')).toHaveText(['今天', '昨天', '更早'])

  // The list is loaded anew while the dialog is open.
  await page.goBack()
  // The hold keeps the new list back while the earlier entries can still be used. It is released
  // in the middle of the renaming, so its arrival must neither close the dialog nor lose the name
  // typed there.
  const release = service.hold('/v2/ai-mentor/history')
  await button(page, '历史对话').click()
  await button(page, '重命名对话').nth(1).click()
  const name = page.getByPlaceholder('请输入对话名称')
  // Spaces alone count as no name. The space inside the next one belongs to it and has to survive,
  // as the button with the exact name shows.
  await name.fill('  ')
  await button(page, '确定').click()
  await expect(page.locator('.van-toast')).toHaveText('请输入对话名称')
  await name.fill('周会 前的一对一')
  release()
  await button(page, '确定').click()
  await button(page, '周会 前的一对一').click()
  await expect(page.getByText('一对一是对方的时间')).toBeVisible()
  await expect(history).toBeHidden()

  await button(page, '开启新对话').click()
  await expect(page.getByText('有什么可以帮你的？')).toBeVisible()
  await button(page, '开启新对话').click()
  // The first tap made a conversation and nothing was written in it, so the second tap has to stay
  // with it: one request for two taps.
  expect(service.requestsTo('/v2/ai-mentor/create')).toHaveLength(1)

  await button(page, '历史对话').click()
  await page.getByRole('button', { name: '个人中心' }).click()
  await expect(page).toHaveURL(/userInfo\?conversationId=/)
})

test('what is written stays in its conversation when the session ends, and takes no link’s place', async ({
  app,
  page,
  service,
}) => {
  await app.open('/aiMentor', { signedInAs: lin })
  await button(page, '历史对话').click()
  await button(page, '开好一对一').click()
  const question = page.getByText('一对一是对方的时间')
  await expect(question).toBeVisible()
  // This hides the helper of the same name for the rest of the test. The placeholder ties the
  // search to the mentor's page, as the sign-in has text fields of its own.
  const box = page.getByPlaceholder('回复导师')
  await box.fill('他从不准备怎么办？')
  // A 401 for the list ends the session in the middle of the draft. After signing in, both the
  // conversation and the unsent words have to be back.
  service.reply('/v2/ai-mentor/history', { code: 401 })
  await button(page, '历史对话').click()
  await app.signIn()
  await expect(question).toBeVisible()
  await expect(box).toHaveValue('他从不准备怎么办？')

  await box.fill('还有一件事')
  service.reply('/v2/ai-mentor/history', { code: 401 })
  await button(page, '历史对话').click()
  // Setting the hash changes the address without loading the page, so what the app remembers of
  // the draft is still there. The address named in the link has to win over it all the same.
  await page.evaluate(() => (location.hash = '#/login?redirect=%2FhelpSupport'))
  await app.signIn()
  await button(page, '去复盘').click()
  // No conversation was created before this tap, so a count of 1 proves that the review began in a
  // new one and wasn't led back to the draft.
  await expect.poll(() => service.requestsTo('/v2/ai-mentor/create').length).toBe(1)
})

test('the greeting follows the day whenever the page is shown', async ({ app, page }) => {
  await page.clock.setSystemTime('2026-03-08T09:00:00')
  await app.open('/aiMentor', { signedInAs: lin })
  await expect(page.getByText('早上好')).toBeVisible()
  await button(page, '历史对话').click()
  await page.getByRole('button', { name: '个人中心' }).click()
  await expect(page).toHaveURL(/userInfo/)
  // This changes what the date says without firing any timers. The new greeting therefore has to
  // come from the page looking at the time when it is shown again.
  await page.clock.setSystemTime('2026-03-08T15:00:00')
  await page.goBack()
  await expect(page.getByText('下午好')).toBeVisible()
  await page.clock.setSystemTime('2026-03-08T19:00:00')
  // The tab isn't really hidden during the test, so the event that a browser sends on a return to
  // it is raised by hand.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(page.getByText('晚上好')).toBeVisible()
})

test('nothing takes an answer away while it is typed, nor the reader from another', async ({
  app,
  page,
  service,
}) => {
  let goOn = () => {}
  // A promise runs its function at once, so `goOn` is already the real one when this line ends.
  // Until it is called the answer stays unfinished, however far the clock runs.
  service.data.mentorStream.pause = new Promise<void>((resolve) => (goOn = resolve))
  await app.open('/aiMentor?conversationId=talk-deadline&turnId=talk-deadline-2', { signedInAs: lin })
  await expect(page.getByText(ANSWER_START)).toBeVisible()
  await say(page, '是上周三的方案')
  await expect(page.getByText('明白了。')).toBeInViewport()
  // The reader scrolls back to the earlier answer while the new one grows. A page that follows the
  // typing regardless would pull them down again within the next second.
  await page.getByText(ANSWER_START).scrollIntoViewIfNeeded()
  await page.clock.runFor(1000)
  await expect(page.getByText(ANSWER_START)).toBeInViewport()

  await page.evaluate(() => (location.hash = '#/helpSupport'))
  await expect(button(page, '去复盘')).toBeVisible()
  await page.goBack()
  // The tap comes in the middle of an answer and must not replace the conversation; the rest of
  // the answer still has to arrive after the visit to another page.
  await button(page, '开启新对话').click()
  goOn()
  await typeOut(page, 2)
  await expect(page.getByText('你希望下一次谈话怎么开始？')).toBeVisible()
  await expect(page.getByText(ANSWER_START)).toBeInViewport()
})

test('the answer that a link names keeps its place while messages and cards come in above it', async ({
  app,
  page,
  service,
}) => {
  const { turns } = service.data.mentorConversations.find((one) => one.conversationId === 'talk-review')!
  // The sixty messages run from 0 to 59 and are put in front in this order, so number 0 is the
  // oldest. Seeing it in the page means that everything above the answer has been loaded.
  const older = Array.from({ length: 60 }, (_, i) => ({
    turnId: `older-${i}`,
    role: 'user',
    content: `更早的第 ${i} 句`,
  }))
  turns.unshift(...older)
  const release = service.hold('/v2/ai-mentor/lessons')
  await app.open('/aiMentor?conversationId=talk-review&turnId=talk-review-4', { signedInAs: lin })
  // Some browsers do nothing for it.
  await page.addStyleTag({ content: '* { overflow-anchor: none }' })
  const start = page.getByText('好，那我帮你把这一单完整地收一收。')
  await expect(start).toBeInViewport()
  // The place is measured while the lesson cards are held back and again once cards and old
  // messages are in. With the browser's own scroll anchoring turned off above, the page itself has
  // to make up for the added height.
  const placeOf = async () => (await start.boundingBox())!.y
  const place = await placeOf()
  release()
  await expect(page.getByRole('button', { name: '如何给出建设性反馈' })).toHaveCount(2)
  await expect(page.getByText('更早的第 0 句')).toBeAttached()
  // Less than one pixel allows for rounding: from 200.4 to 200.9 is a shift of 0.5 and passes,
  // while a single added line would not.
  expect(Math.abs((await placeOf()) - place)).toBeLessThan(1)
})

test('a link to an answer that is gone leaves the way open', async ({ app, page, service }) => {
  await app.open('/aiMentor?conversationId=talk-deadline&turnId=gone', { signedInAs: lin })
  await expect(page.getByText('未找到这条对话内容，可能已被删除')).toBeVisible()
  await say(page, '是上周三的方案')
  await expect(page.getByText(ANSWER_START)).toBeVisible()
  // The missing answer doesn't cost the conversation: the message goes to the one named in the
  // link, not to a new one.
  expect(service.requestsTo('/v2/ai-mentor/chat')[0]!.body.conversationId).toBe('talk-deadline')
})

test('a link that fails shows nothing of another conversation', async ({ app, page, service }) => {
  await app.open('/aiMentor?conversationId=talk-deadline&turnId=talk-deadline-2', { signedInAs: lin })
  await expect(page.getByText(ANSWER_START)).toBeVisible()
  await button(page, '历史对话').click()
  await button(page, subjects[2]!.name.zh).click()
  await expect(page.getByText('一对一是对方的时间')).toBeVisible()
  await page.evaluate(() => (location.hash = '#/helpSupport'))
  await expect(button(page, '去复盘')).toBeVisible()
  // The refusal is queued while the page is left, so it meets the request made on the return. The
  // conversation read before must not stand under the error; the empty greeting takes its place.
  service.reply('/v2/ai-mentor/detail', { code: 10002 })
  await page.goBack()
  await expect(page.getByText('会话详情加载失败，请重新选择该会话重试')).toBeVisible()
  await expect(page.getByText('有什么可以帮你的？')).toBeVisible()
})

test('the help page begins a review, once for each tap', async ({ app, page, service }) => {
  await app.open('/helpSupport', { signedInAs: lin })
  // The listener has to be there before the tap, since an animation that has ended can't be asked
  // for later. Moving to the mentor's page changes only the hash, so document and array live on.
  const pulses = await page.evaluateHandle(() => {
    const seconds: number[] = []
    document.addEventListener('animationend', ({ target, elapsedTime }) => {
      if ((target as Element).closest('footer')) seconds.push(elapsedTime)
    })
    return seconds
  })
  await button(page, '去复盘').click()
  await expect(page.getByText('有什么可以帮你的？')).toBeVisible()
  await expect.poll(() => service.requestsTo('/v2/ai-mentor/create')).toHaveLength(1)
  // The frame of the box draws the eye to it.
  await expect.poll(() => pulses.evaluate((seconds) => Math.max(0, ...seconds))).toBeGreaterThan(0.9)
  await page.goBack()
  await page.goForward()
  // Waiting for the box gives the page time to settle after the way back and forward. The count
  // then shows that the same address, visited again, began no second review.
  await expect(box(page)).toBeEnabled()
  expect(service.requestsTo('/v2/ai-mentor/create')).toHaveLength(1)
})

test('kept answers are searched, filtered and loaded page by page', async ({ app, page, service }) => {
  const { mentorMarks } = service.data
  const [reply] = mentorMarks
  // The 43 copies get ids of their own and join the 2 answers already there. That makes 45: pages
  // of 20, 20 and 5, so the counts to expect are 20, 40 and 45.
  mentorMarks.unshift(...Array.from({ length: 43 }, (_, index) => ({ ...reply!, id: `more-${index}` })))
  const path = '/v2/ai-mentor/favoriteList'
  const cards = page.getByRole('article')

  service.reply(path, { code: 0, message: '服务繁忙' })
  await app.open('/myBookmarks', { signedInAs: lin })
  await expect(page.locator('.van-toast')).toHaveText('服务繁忙')
  await page.getByText('请求失败，点击重新加载').click()
  await expect(cards).toHaveCount(20)
  for (const count of [40, 45]) {
    await cards.last().scrollIntoViewIfNeeded()
    await expect(cards).toHaveCount(count)
  }
  await cards.last().scrollIntoViewIfNeeded()

  // The first filter's request is held and the second one's answered. When the late list is
  // released it belongs to a tab no longer chosen and must not take the place of the single
  // summary.
  const release = service.hold(path)
  await page.getByRole('tab', { name: '导师回复' }).click()
  await page.getByRole('tab', { name: '总结' }).click()
  await expect(cards).toHaveCount(1)
  release()
  const calls = service.requestsTo(path).length
  await page.getByRole('searchbox').pressSequentially('加薪')
  // The search waits for a pause in the typing. Two characters therefore give one request, with
  // the full word and the filter still set; a request for the first character alone would make the
  // list too long.
  await page.clock.runFor(300)
  await expect(page.getByText('未找到相关内容')).toBeVisible()
  expect(service.requestsTo(path).slice(calls)).toMatchObject([
    { body: { keyword: '加薪', favoriteType: 'SUMMARY' } },
  ])
  await page.getByRole('searchbox').fill('')
  await expect(cards).toHaveCount(1)
})
