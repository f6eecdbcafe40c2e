/*
 * Opens lessons in a browser and checks both what the reader sees and what the page reports:
 * accesses, learning time, comments and congratulations. The tests act through taps, the address
 * and scrolling, and steer the service by changing `service.data` or by holding and queueing
 * replies. What the page sent is read back from `service.data` or `service.requestsTo`, often by
 * polling, since reports arrive some time after the step that causes them. Where time matters, the
 * page's clock is installed before the lesson opens and then run by hand.
 */
import type { Page } from '@playwright/test'
import type { SampleService } from '../sample-service/service'
import { settings } from '../src/platform/settings'
import { expect, lin, test } from './support/fixtures'

const LESSON = '/lesson?code=lesson-feedback&versionId=1'
const MAIN = '/v2/user/learning/getLessonMain'
const SHARING = '/v2/user/learning/checkUserShared'

// Far down the page, the header above it says it as well.
const title = (page: Page) => page.getByRole('heading', { level: 1 }).last()
/**
 * A name given as a string matches part of a tab's name and ignores case, so a tab may carry more
 * text than is asked for.
 */
const frame = (page: Page, name: string) => page.getByRole('tab', { name })
/** Scrolls far enough for the tools at the bottom. */
const showTools = (page: Page) => page.evaluate(() => window.scrollTo(0, 400))
/** The learning time reported so far, to ten seconds: the page's clock goes on between the steps. */
const stretchesOf = (service: SampleService) =>
  service.data.statements
    .filter(({ verb }) => verb.endsWith('experienced'))
    .map(({ duration, object }) => [Math.round(duration! / 10) * 10, /code=([\w-]+)/.exec(object!)?.[1]])

test('a lesson opens, folds its sections and leads to each of them', async ({ app, page, service }) => {
  await app.open(LESSON, { signedInAs: lin })
  await expect(title(page)).toHaveText('如何给出建设性反馈')
  await expect(page).toHaveTitle('如何给出建设性反馈')
  await expect
    .poll(() => service.data.statements.map(({ verb, object }) => [verb, object]))
    .toContainEqual([
      'http://activitystrea.ms/schema/1.0/accessed',
      `${service.address}/lesson?code=lesson-feedback&versionId=1&munityId=munity-east`,
    ])

  await frame(page, '应对').tap()
  const fold = page.getByRole('button', { name: '如果对方马上解释' }).first()
  await expect(fold).toHaveAttribute('aria-expanded', 'false')
  await fold.tap()
  await expect(fold).toHaveAttribute('aria-expanded', 'true')

  await showTools(page)
  await page.getByRole('button', { name: '目录', exact: true }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '选对时间和地点' }).tap()
  await expect(page.getByText('越快越好，但别在气头上。')).toBeInViewport()
  await expect(page.getByRole('heading', { name: '选对时间和地点' })).toBeInViewport()
  // The jump must move the keyboard's place too, not just scroll: from there, one Tab reaches the
  // button of that section instead of starting over at the top of the page.
  await page.keyboard.press('Tab')
  await expect(page.getByRole('button', { name: '选对时间和地点' }).first()).toBeFocused()

  await frame(page, '学习').tap()
  await page.getByRole('button', { name: '事实、影响、办法' }).tap()
  await expect(page.getByRole('dialog', { name: '三步说清一件事' })).toContainText('摄像机能拍下来的')
})

test('of many frames tapped quickly the last one is shown, also when its reply comes first', async ({
  app,
  page,
  service,
}) => {
  await app.open(LESSON, { signedInAs: lin })
  await expect(title(page)).toBeVisible()
  const names = ['应对', '练习', '延伸阅读', '学习', '应对', '练习', '学习', '延伸阅读', '应对', '练习']
  // The first reply takes 400 ms and the tenth 40 ms, so the answer for the last frame can
  // overtake those asked for before it.
  names.forEach((_, i) => service.reply(MAIN, { delay: 400 - 40 * i }))
  // A dispatched click skips the checks and the scrolling that come with a tap, so the ten follow
  // each other closely enough for their replies to overlap.
  for (const name of names) await frame(page, name).dispatchEvent('click')
  await expect(page.getByText('挑一件真实的事')).toBeVisible()
  // The right text can be there before the slow replies are in. After they have arrived, the same
  // checks are made again to see that none of them took its place.
  await page.waitForLoadState('networkidle')
  await expect(frame(page, '练习')).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByText('挑一件真实的事')).toBeVisible()
  await expect.poll(() => app.stored('currentLessonFrameId')).toBe('frame-3')
  // Ten frames were asked for after the lesson had opened, yet there are two accesses in all:
  // frames that were passed over are not reported.
  expect(service.data.statements.filter(({ verb }) => verb.endsWith('accessed'))).toHaveLength(2)
})

test('the progress of a lesson leads to its tasks, and once complete it congratulates', async ({
  app,
  page,
  service,
}) => {
  await app.open('/lesson?code=lesson-one-on-one&versionId=1', { signedInAs: lin })
  await page.getByRole('button', { name: '我发出了三个问题' }).tap()
  await expect(page.getByText('操作成功')).toBeVisible()
  await showTools(page)
  // The pattern takes whatever percentage the button shows; the name of the dialog then fixes it
  // at 50%, one of the two tasks being done.
  await page.getByRole('button', { name: /^\d+%$/ }).tap()
  const progress = page.getByRole('dialog', { name: '学习进度 50%' })
  // The entry for what is still open closes the dialog and scrolls to the task, which makes the
  // next tap possible without searching.
  await progress.getByRole('button', { name: '待完成' }).tap()
  await expect(progress).toBeHidden()
  const lastTask = page.getByRole('button', { name: '我定好了下个月的时间' })
  await expect(lastTask).toBeInViewport()

  const popup = page.getByRole('dialog').filter({ hasText: '已点亮《开好每一次一对一》' })
  await expect(popup).toBeHidden()
  await lastTask.tap()
  await expect(page.getByText('操作成功')).toBeVisible()
  // The congratulation is expected on the next load of the page, not straight after the last task.
  await page.reload()
  await expect(popup).toContainText('林一')
  // A phone on its side leaves just 375 pixels of height. A ratio of 1 asks for the whole heading
  // and the whole button, since a button cut off at the edge could not be relied on to close the
  // popup.
  await page.setViewportSize({ width: 812, height: 375 })
  for (const part of [popup.getByRole('heading'), popup.getByRole('button')])
    await expect(part).toBeInViewport({ ratio: 1 })
  await popup.getByRole('button').tap()
  await expect(popup).toBeHidden()
  const seen = { userId: lin.userId, id: 'lesson-one-on-one' }
  // Closing the popup tells the service that this learner has seen it, which is polled for because
  // the popup is gone before the report is in.
  await expect.poll(() => service.data.congratulated).toContainEqual(seen)
})

test('learning time is reported in stretches, and when another lesson opens', async ({
  app,
  page,
  service,
}) => {
  await page.clock.install()
  await app.open(LESSON, { signedInAs: lin })
  await expect(title(page)).toBeVisible()
  const stretches = () => stretchesOf(service)

  await page.clock.runFor(300_000)
  await expect.poll(stretches).toEqual([[300, 'lesson-feedback']])
  // These 100 seconds go by untouched after the first report and are not counted; the tap ends the
  // pause. The second stretch therefore holds the 60 seconds after it plus about one more, and 61
  // is rounded to 60 by `stretchesOf`, not the 160 that would include the pause.
  await page.clock.runFor(100_000)
  await title(page).tap()
  await page.clock.runFor(60_000)
  await page.getByRole('button', { name: '反馈与辅导' }).first().tap()
  await page.clock.runFor(1000)
  await page.getByRole('dialog').getByRole('button', { name: '开好每一次一对一' }).tap()
  await page.clock.runFor(2000)
  await expect(title(page)).toHaveText('开好每一次一对一')
  await expect.poll(stretches).toHaveLength(2)
  expect(stretches()[1]).toEqual([60, 'lesson-feedback'])
})

test('a lesson that another one leads back to starts anew, with its learning time', async ({
  app,
  page,
  service,
}) => {
  await page.clock.install()
  await app.open(LESSON, { signedInAs: lin })
  // From the first lesson to the next and back again, with half a minute spent in each after it
  // has opened. The first lesson had only about a second before it was left.
  for (const [way, name] of [
    ['下一个技能', '绩效面谈怎么开场'],
    ['上一个技能', '如何给出建设性反馈'],
  ] as const) {
    await page.clock.runFor(1000)
    await page.getByRole('button', { name: way }).tap()
    await page.clock.runFor(1000)
    await expect(title(page)).toHaveText(name)
    await page.clock.runFor(30_000)
  }
  // The taps may have scrolled down to the buttons, so this shows that a lesson reached from
  // another begins at its top.
  expect(await page.evaluate(() => window.scrollY)).toBe(0)
  // Leaving once more closes the second stay in the first lesson. A stay lasts 30 seconds plus one
  // or two around the taps, say 32, which is rounded to 30. The short first stay must leave no
  // entry, not even one of 0.
  await page.getByRole('button', { name: '下一个技能' }).tap()
  await expect
    .poll(() => stretchesOf(service))
    .toEqual([
      [30, 'lesson-review'],
      [30, 'lesson-feedback'],
    ])
})

test('who goes back out of a lesson ends its learning time, who opens a screen from it does not', async ({
  app,
  page,
  service,
}) => {
  await page.clock.install()
  await app.open('/today', { signedInAs: lin })
  await expect(page.getByRole('navigation')).toBeVisible()
  // The function runs in the browser and cannot see `LESSON`, so the route is handed over as an
  // argument. Starting from another screen gives the lesson something to go back to.
  await page.evaluate((route) => (location.hash = route), LESSON)
  await expect(title(page)).toHaveText('如何给出建设性反馈')
  const stretches = () => stretchesOf(service).map(([duration]) => duration)

  await page.clock.runFor(30_000)
  // The search is opened from the lesson and does not end the stretch: 30 seconds before it, 30 in
  // it and 30 after it are reported together as 90, and only on going back to the first screen.
  await page.getByRole('button', { name: '搜索' }).tap()
  await expect(page).toHaveURL(/search/)
  await page.clock.runFor(30_000)
  await page.goBack()
  await page.clock.runFor(30_000)
  await page.goBack()
  await expect(page).toHaveURL(/today/)
  await expect.poll(stretches).toEqual([90])
  // Time on the other screen belongs to no lesson. Coming forward again starts a new stretch, so
  // the list ends in 20 and not in 420.
  await page.clock.runFor(400_000)
  await page.goForward()
  await page.clock.runFor(20_000)
  await page.goBack()
  await expect.poll(stretches).toEqual([90, 20])
})

test('learners discuss below the lesson, and find their way back to where they read', async ({
  app,
  page,
  service,
}) => {
  await app.open(LESSON, { signedInAs: lin })
  await expect(title(page)).toBeVisible()
  await showTools(page)
  await page.getByRole('button', { name: '快来分享你的想法' }).tap()
  await page.getByRole('textbox', { name: '快来分享你的想法' }).fill('今天就试。')
  await page.getByRole('button', { name: '发布', exact: true }).last().tap()
  // The comment need only be in the document; it may lie outside the part of the page in view.
  await expect(page.getByText('今天就试。')).toBeAttached()
  expect(service.requestsTo('/v2/operation/communityFuture/rootComments')[0]!.body).toMatchObject({
    comment: '今天就试。',
    oneId: 'lesson-feedback',
    type: 1401,
    isAsk: 2,
  })

  await page.getByRole('button', { name: '讨论', exact: true }).tap()
  await expect(page.getByRole('heading', { name: '现场' })).toBeInViewport()
  await page.getByRole('tab', { name: '导师Aha' }).tap()
  await expect
    .poll(() => service.requestsTo('/v2/operation/communityFuture/lessonUgcList').at(-1)!.query)
    .toMatchObject({
      selectType: '4',
      activityType: '1',
      sourceExtId: 'lesson-feedback',
    })

  // Scrolls to 400 again, because the steps above have moved the page. This is the place that must
  // be restored on coming back from the search.
  await showTools(page)
  await page.getByRole('button', { name: '搜索' }).tap()
  await expect(page).toHaveURL(/#\/search$/)
  await page.goBack()
  await expect(title(page).first()).toHaveText('如何给出建设性反馈')
  await expect.poll(() => page.evaluate(() => window.scrollY)).toBe(400)
})

test('the catalogue marks the section that it led to, also in a wide window', async ({ app, page }) => {
  await app.open('/lesson?code=lesson-one-on-one&versionId=1', {
    signedInAs: lin,
    viewport: { width: 800, height: 700 },
  })
  await expect(title(page)).toBeVisible()
  await showTools(page)
  const openCatalogue = () => page.getByRole('button', { name: '目录', exact: true }).last().tap()
  await openCatalogue()
  const entry = page.getByRole('dialog').getByRole('button', { name: '会中：从人开始，到事结束' })
  await entry.tap()
  await expect(page.getByRole('dialog')).toBeHidden()
  // The choice closes the catalogue, so it has to be opened a second time to see which entry is
  // marked as the current one.
  await openCatalogue()
  await expect(entry).toHaveAttribute('aria-current', 'true')
})

test('the other language opens in its place and says so once', async ({ app, page }) => {
  await app.open(LESSON, { signedInAs: lin })
  await page.getByRole('button', { name: '查看英文版' }).tap()
  await expect(page.getByText('当前内容已切换为英文版')).toBeVisible()
  await expect(title(page)).toHaveText('How to give constructive feedback')
  await expect(page.getByRole('heading', { name: 'Start with facts' })).toBeVisible()
  await expect(page).toHaveURL(/versionId=2$/)
  // Nothing may be left in storage under this key once the message has been shown.
  expect(await app.stored('changeLang')).toBeNull()
})

test('without an answer a lesson keeps what it shows, and loads by itself once the network is back', async ({
  app,
  context,
  page,
  service,
}) => {
  // There is nothing to share without a lesson.
  await app.open('/lesson', { signedInAs: lin })
  await expect(page.getByRole('button', { name: '搜索' })).toBeVisible()

  app.expectError(/net::/)
  // Both requests are cut off before they reach the service, so they do not appear in
  // `requestsTo`. That is why exactly one request for sharing is expected later, although the
  // lesson was tried twice.
  const START = /lessonFrameList|checkUserShared/
  await page.route(START, (route) => route.abort())
  await app.open(LESSON)
  await expect(page.getByRole('button', { name: /重试/ })).toBeVisible()
  // The way must be free before the network returns, or the attempt made at that moment would fail
  // as well.
  await page.unroute(START)
  // Going offline and back makes the browser fire its `online` event. Nobody taps the button to
  // try again, so the lesson can only have loaded in response to that.
  await context.setOffline(true)
  await context.setOffline(false)
  await expect(page.getByRole('heading', { name: '从事实开始' })).toBeVisible()
  await expect.poll(() => service.requestsTo(SHARING)).toHaveLength(1)

  await context.setOffline(true)
  await frame(page, '应对').tap()
  await expect(page.locator('.van-toast')).toHaveText('无法连接，请稍后再试')
  // The tapped frame never came, so the mark stays with the one whose text is still shown.
  await expect(frame(page, '学习')).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByRole('heading', { name: '从事实开始' })).toBeVisible()
})

test('what is recommended goes by its own name and picture, also a video', async ({ app, page, service }) => {
  const own = { name: '绩效面谈的开场', ossImagePc: '/static/images/cover.svg?own' }
  // The item carries two names and two pictures. Its own must win over the title and cover of the
  // video inside it.
  service.reply('/v2/user/learning/lessonRecommendList', {
    data: { items: [{ ...own, toolbarCode: 1102, video: { title: '片段', coverImg: '/none' } }], count: 1 },
  })
  await app.open(LESSON, { signedInAs: lin })
  // Sections can contain one another, and an outer one would match by the same heading; the last
  // match is the innermost of them.
  const card = page.locator('section', { has: page.getByRole('heading', { name: '前沿更新' }) }).last()
  await expect(card).toContainText(own.name)
  await expect(card.locator('img')).toHaveAttribute('src', own.ossImagePc)
})

test('text stays where it is while a lesson opens and its blocks come', async ({ app, page, service }) => {
  await page.addInitScript(() => {
    const jumps: string[] = []
    Object.assign(window, { jumps })
    // Remembers where each text was last seen. The weak map does not keep elements alive that the
    // page has removed.
    const places = new WeakMap<Element, number>()
    // After each picture: what it showed
    const look = () => {
      for (const text of document.querySelectorAll('main :is(h1, h2, p, li, figcaption)')) {
        const { top, height } = text.getBoundingClientRect()
        const last = places.get(text)
        // A move counts only if the text was seen before, stood above the lower edge of the window
        // and shifted by more than 2 pixels. From 100 to 103 is a jump, from 100 to 102 is not,
        // and text first seen below the window may move freely.
        if (last !== undefined && last < innerHeight && Math.abs(last - top) > 2)
          jumps.push(`${Math.round(top - last)} ${text.textContent}`)
        // Text without height is not laid out visibly, so its place is not recorded and its first
        // appearance cannot count as a jump.
        if (height) places.set(text, top)
      }
      // The timeout set inside the frame callback lets the browser finish that frame first, so
      // positions are measured once per picture and after it.
      requestAnimationFrame(() => setTimeout(look))
    }
    look()
  })
  const release = service.hold('/v2/user/learning/getTopicDirectory')
  let letCodeCome = () => {}
  const code = new Promise<void>((resolve) => (letCodeCome = resolve))
  // The scripts for these blocks wait on one promise. Once it is resolved, requests that come
  // later pass straight through.
  await page.route(/(Image|Summary)-.*\.js/, (route) => code.then(() => route.continue()))

  await app.open('/lesson?code=lesson-blocks&versionId=1&lFId=items-pictures', { signedInAs: lin })
  await expect(title(page)).toBeVisible()
  release()
  letCodeCome()
  await expect(page.getByText('面谈时坐成直角，比面对面轻松。')).toBeVisible()
  await page.waitForLoadState('networkidle')
  expect(await page.evaluate(() => (window as unknown as { jumps: string[] }).jumps)).toEqual([])
})

test('the chosen frame is in view, and its pictures open and can be downloaded', async ({ app, page }) => {
  await app.open(`${LESSON}&lFId=frame-4`, {
    signedInAs: lin,
    shell: 'android',
    viewport: { width: 320, height: 640 },
  })
  // The fourth tab starts out beyond the edge of a window only 320 pixels wide, unless the row
  // scrolls to it; a tab that is partly visible is not enough.
  await expect(frame(page, '延伸阅读')).toBeInViewport({ ratio: 1 })

  // A group draws its questions when the reader is near.
  await app.open('/lesson?code=lesson-blocks&versionId=1&lFId=items-themes&lWsId=theme-unit-end')
  await expect(page.locator('[attr=attr-lessonWorkshopId-theme-unit-end]')).toBeInViewport()

  await app.open('/lesson?code=lesson-blocks&versionId=1&lFId=items-pictures&lWsId=card-questions')
  const card = page.getByRole('figure').filter({ hasText: '知识卡片' })
  await card.getByRole('button', { name: '下载' }).tap()
  // Inside the shell the download is handed to the app, which needs a full address: the link has
  // to start with `http` and may not be relative to the page.
  expect(app.shellCalls).toContainEqual({
    method: 'downloadFile',
    data: { title: 'questions.jpg', link: expect.stringMatching(/^http.*drawn\/card/) },
  })
  await card.getByRole('button', { name: '展开' }).tap()
  await expect(card.getByRole('button', { name: '收起' })).toBeVisible()
  // Unfolding the card must not open the large view, which belongs to a tap on the picture itself.
  await expect(page.locator('.van-image-preview')).toHaveCount(0)
  await card.getByRole('button', { name: 'questions.jpg' }).tap()
  await expect(page.locator('.van-image-preview')).toBeVisible()
})

test('who leaves while the lesson loads finds it loading when coming back', async ({
  app,
  page,
  service,
}) => {
  await app.open('/today', { signedInAs: lin })
  await expect(page.getByRole('navigation')).toBeVisible()
  const release = service.hold(MAIN)
  await page.evaluate((route) => (location.hash = route), LESSON)
  // Makes sure that the request is out before the lesson is left, so its answer really arrives on
  // another screen.
  await expect.poll(() => service.requestsTo(MAIN)).toHaveLength(1)
  await page.goBack()
  await expect(page.getByRole('navigation')).toBeVisible()
  release()
  await page.waitForLoadState('networkidle')
  await expect(page).toHaveTitle('今日')
  // The answer that came too late may change neither the title nor the record: a lesson that was
  // never seen counts as not opened.
  expect(service.data.statements.filter(({ objectType }) => objectType?.endsWith('/lesson'))).toEqual([])
  await page.goForward()
  await expect(title(page)).toHaveText('如何给出建设性反馈')
})

test('a reply that comes after the lesson was left opens nothing', async ({ app, page, service }) => {
  await app.open('/today', { signedInAs: lin })
  await expect(page.getByRole('navigation')).toBeVisible()
  await page.evaluate((route) => (location.hash = route), LESSON)
  const release = service.hold('/v2/user/learning/annexDetail')
  await page.getByRole('button', { name: '事实、影响、办法' }).tap()
  await expect.poll(() => service.requestsTo('/v2/user/learning/annexDetail')).toHaveLength(1)
  await page.goBack()
  await expect(page.getByRole('navigation')).toBeVisible()
  release()
  // Gives the released answer time to be handled; without this wait, the check for no dialog would
  // pass before one could appear.
  await page.waitForLoadState('networkidle')
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('the mini program gets the card of the lesson', async ({ app, page }) => {
  // This small script takes the place of the real SDK. It reports at once that the page is in a
  // mini program and collects the posted cards in `window.cards`, where the test can read them.
  const sdk = `window.cards = []; window.wx = { miniProgram: { getEnv: (tell) => tell({ miniprogram: true }), postMessage: (card) => cards.push(card) } }`
  await page.route('**/config.js', (route) =>
    route.fulfill({ body: `window.APP_SETTINGS = { WECHAT_SDK_URL: '/sdk.js' }` }),
  )
  await page.route('**/sdk.js', (route) => route.fulfill({ body: sdk }))
  await app.open(LESSON, { signedInAs: lin, userAgent: 'MicroMessenger' })
  await expect
    .poll(() => page.evaluate(() => (window as unknown as { cards: unknown[] }).cards?.[0]))
    .toMatchObject({ data: { title: '如何给出建设性反馈', imageUrl: expect.any(String) } })
})

for (const [what, code, text] of [
  ['refused', 'lesson-succession', '你暂无权限访问此页面'],
  ['being renewed', 'lesson-delegation', '非常抱歉，当前内容正在升级中，暂时无法访问，请稍后再试！'],
] as const) {
  test(`a lesson that is ${what} says so, and opens once it may`, async ({ app, page, service }) => {
    await app.open(`/lesson?code=${code}&versionId=1`, { signedInAs: lin })
    await expect(page.getByText(text)).toBeVisible()
    // The lesson is opened up while the page still shows the refusal. Going to the search and back
    // does not reload the document, so the screen itself has to ask again.
    service.data.lessons.find(({ lessonCode }) => lessonCode === code)!.closed = undefined
    await page.getByRole('button', { name: '搜索' }).tap()
    await expect(page).toHaveURL(/search/)
    await page.goBack()
    await expect(page.getByRole('heading', { name: '从“我来做”到“我们做”' })).toBeVisible()
  })
}

test('a lesson inside another product has no bars, and tells its height', async ({ app, page, service }) => {
  const person = service.data.people.find(({ userId }) => userId === lin.userId)!
  person.enterpriseId = settings.EMBED_TENANT_IDS[0]!
  await page.addInitScript(() => {
    const told: unknown[] = []
    Object.assign(window, { told })
    // A page that is in no frame is its own parent, so messages meant for the window around it
    // arrive here. Those without a `vendor` are left out.
    window.addEventListener(
      'message',
      ({ data }) => data?.vendor && told.push([data.action, data.params.height]),
    )
  })
  // Far taller than the lesson, so a height below this must come from the content; one taken from
  // the window would be 20,000.
  const height = 20_000
  await app.open(LESSON, { signedInAs: lin, viewport: { width: 375, height } })
  const told = () => page.evaluate(() => (window as unknown as { told: [string, unknown][] }).told)
  await expect.poll(told).toEqual([
    ['article:mounted', ''],
    ['article:loaded', expect.any(Number)],
  ])
  // The window around it has made room for more.
  expect((await told())[1]![1]).toBeLessThan(height)

  person.enterpriseId = settings.BARE_LESSON_TENANT_ID
  await app.open(LESSON, { signedInAs: lin })
  await expect(title(page)).toBeVisible()
  await expect(page.getByRole('button', { name: '搜索' })).toBeHidden()
  await expect(page.getByRole('heading', { name: '话题' })).toBeAttached()
  await expect(page.getByRole('heading', { name: '现场' })).toHaveCount(0)
})

test('a preview reports nothing and shows no discussion', async ({ app, page, service }) => {
  await app.open('/lpreview?code=lesson-feedback&versionId=1&lFId=frame-3', { signedInAs: lin })
  await expect(page.getByRole('heading', { name: '挑一件真实的事' })).toBeVisible()
  await expect(page.getByRole('heading', { name: '话题' })).toHaveCount(0)
  await app.open('/lpreview?code=lesson-feedback&versionId=1&lFId=none', { signedInAs: lin })
  const refused = page.getByText('你暂无权限访问此页面')
  await expect(refused).toBeVisible()
  expect(service.data.statements).toEqual([])

  await page.getByRole('button', { name: '搜索' }).tap()
  await expect(page).toHaveURL(/search/)
  await page.goBack()
  // Two openings and one return make three, which shows that the refused preview is asked for
  // again on coming back and not merely redrawn.
  await expect.poll(() => service.requestsTo('/v2/c/study/lessonFrameView')).toHaveLength(3)
  expect(service.requestsTo(SHARING)).toEqual([])
})
