/*
 * Opens video pages in a browser and in native shells, against a sample service whose requests and
 * data the tests can read. In the browser the page plays the video itself, which shows in a flag
 * on `window`; in a shell the page hands playback over, which shows in the recorded shell calls.
 * Most results arrive some time after the tap that causes them, so they are polled. Beyond
 * playback, the tests follow sound tracks, sharing, the question under a video, and refused or
 * failed loading.
 */
import { expect, lin, test } from './support/fixtures'

const LESSON = 'code=lesson-blocks&versionId=1&lessonExtId=lesson-blocks'
const TOPIC_VIDEO = 'videoExtId=video-feedback&topicExtId=topic-feedback'
const LEARNING = '/v2/user/learning'

test('a video plays in another sound track, and its link is copied', async ({
  app,
  page,
  context,
  service,
}) => {
  // Granted before the page opens, because the test later reads the copied link from the
  // clipboard.
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await app.open(`/videoDetail?${TOPIC_VIDEO}`, { signedInAs: lin })
  await expect(page.getByRole('heading', { name: '经理的一天' })).toBeVisible()
  await expect(page).toHaveTitle('经理的一天')
  await page.getByRole('button', { name: '播放视频', exact: true }).tap()
  await expect.poll(() => page.evaluate(() => window.videoIsPlaying)).toBe(true)
  await page.getByRole('button', { name: /中文配音/ }).tap()
  // The order matters: the first track's address is fetched on play, the dubbed one's only after
  // the switch.
  await expect
    .poll(() => service.requestsTo(`${LEARNING}/getPlayUrl`).map(({ query }) => query.videoBaseId))
    .toEqual(['day', 'day-dubbed'])
  await expect.poll(() => page.evaluate(() => window.videoIsPlaying)).toBe(true)

  const more = page.getByRole('button', { name: '展开' })
  await more.tap()
  // Asks that the text be really within the screen, which toBeVisible would not check.
  await expect(page.getByText('哪一刻你会做得不一样？')).toBeInViewport()
  await page.getByRole('tab', { name: '导师简介' }).tap()
  await expect(page.getByText('王瑾，负责华东区的新任经理课程。')).toBeVisible()

  await page.getByRole('button', { name: '分享', exact: true }).tap()
  await expect(page.getByText('链接已复制至剪贴板，可以直接粘贴')).toBeVisible()
  const link = new URL(await page.evaluate(() => navigator.clipboard.readText()))
  // The link names the video as `day` although the dubbed track was chosen, and adds
  // `origin=share`.
  expect(link.searchParams.get('redirect')).toBe(
    '/videoDetail?videoExtId=video-feedback&videoBaseId=day&topicExtId=topic-feedback&origin=share',
  )
  // The recorded share must carry the same id as the copied link, or the two couldn't be matched.
  await expect
    .poll(() => service.data.shares)
    .toMatchObject([{ toolbarCode: 1102, shareClickId: link.searchParams.get('shareClickId') }])

  await page.getByRole('button', { name: '反馈与辅导' }).tap()
  await expect(page).toHaveURL(/#\/topic\?id=topic-feedback$/)
})

test('the question under a video is answered there', async ({ app, page, service }) => {
  await app.open(`/videoDetail?videoExtId=video-pause&utvId=utv-pause&${LESSON}`, { signedInAs: lin })
  const question = page.getByRole('article').filter({ hasText: '思考题' })
  await expect(question).toContainText('林一，你被王瑾RazuVida了')
  await question.getByRole('textbox').fill('我会等')
  await question.getByRole('button', { name: '提交' }).tap()
  await expect(page.getByText('评论成功')).toBeVisible()
  // The statement names the question's unit, `unit-video-pause`, which is also the `themeId` in
  // the address opened below.
  await expect
    .poll(() => service.data.statements.map(({ object }) => object))
    .toContain(`${service.address}/coursetopics?id=unit-video-pause`)
  await question.getByRole('button', { name: /看大家的想法/ }).tap()
  await expect(page).toHaveURL(/coursetopics\?themeId=unit-video-pause&code=lesson-blocks&versionId=1/)
})

test('the native shells play the video, in the page made for them', async ({ app, page, service }) => {
  await app.open(`/videoDetail?${TOPIC_VIDEO}&origin=share`, { signedInAs: lin, shell: 'android' })
  const calls = () => app.shellCalls.filter(({ method }) => method.endsWith('NativeVideo'))
  await expect.poll(calls).toHaveLength(1)
  // The closing `$` proves that `origin=share` was dropped on the way to the shell's page.
  expect(page.url()).toMatch(new RegExp(`#/nativeVideoInfo\\?${TOPIC_VIDEO}$`))
  // Changing from one page to the other must not fetch the details a second time.
  expect(service.requestsTo(`${LEARNING}/getOneVideoDetail`)).toHaveLength(1)
  expect(calls()[0]).toMatchObject({
    method: 'initNativeVideo',
    data: { videoBaseId: 'day', title: '经理的一天' },
  })

  await page.getByRole('button', { name: /中文配音/ }).tap()
  // One call from the start and two from the switch: the old player is destroyed before the next
  // is set up.
  await expect.poll(calls).toHaveLength(3)
  expect(calls().slice(1)).toMatchObject([
    { method: 'destroyNativeVideo', data: true },
    { method: 'initNativeVideo', data: { videoBaseId: 'day-dubbed', vType: 3 } },
  ])
  await page.getByRole('button', { name: '反馈与辅导' }).tap()
  await expect.poll(() => calls().at(-1)!.method).toBe('destroyNativeVideo')
})

test('a refused video says so; one that got no answer is asked for again', async ({ app, page, service }) => {
  // Announced beforehand, since the browser logs the 503 below as an error.
  app.expectError(/Failed to load resource/)
  service.reply(`${LEARNING}/getOneVideoDetail`, { status: 503 })
  await app.open(`/videoDetail?${TOPIC_VIDEO}`, { signedInAs: lin, shell: 'harmony' })
  await page.getByRole('button', { name: '重试' }).tap()
  await expect.poll(() => app.shellCalls.map(({ method }) => method)).toContain('initNativeVideo')
  // A count of 0 would also hold on a page still loading, so this comes after the player's call.
  await expect(page.getByRole('button', { name: '分享', exact: true })).toHaveCount(0)

  await app.open('/videoDetail?videoExtId=video-directors')
  await expect(page.getByText('你暂无权限访问此页面')).toBeVisible()
})
