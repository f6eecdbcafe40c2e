/*
 * Follows the comments under a video: reading them by tabs, adding one, opening a mentioned topic,
 * and writing inside the iOS shell. Posts, people and replies are changed in the sample service
 * before the page opens, so that the page meets them on its first load. Checks look both at the
 * screen and at what was sent to the service or the shell.
 */
import { chen, expect, lin, test } from './support/fixtures'

const TALK = 'videoExtId=video-talk&code=lesson-feedback&versionId=1'

test('learners talk about a video by tabs, and add to it', async ({ app, page, service }) => {
  await app.open(`/videoDetail?${TALK}`, { signedInAs: lin })
  const newest = page.getByText('第二次停顿的时候，我差点替他说出来。')
  const own = page.getByText('只有两分钟，可是一个“你总是”都没有。')
  await expect(own).toBeVisible()
  await page.getByRole('tab', { name: '推荐' }).tap()
  await expect(own).toBeHidden()
  await expect(newest).toBeVisible()
  await page.getByRole('tab', { name: '我的' }).tap()
  await expect(own).toBeVisible()
  // Index 1 is the second request for the list. toEqual allows no further parameters, and the
  // numbers are strings because they come from a query.
  expect(service.requestsTo('/v2/operation/communityFuture/themeUgcList')[1]?.query).toEqual({
    oneId: 'video-talk',
    sort: '1',
    onlyCurrent: '2',
    selectType: '6',
    page: '1',
    limit: '20',
  })

  await page.getByRole('button', { name: '快来分享你的想法' }).tap()
  const sheet = page.getByRole('dialog', { name: '发言' })
  await sheet.getByRole('textbox').fill('明天就约一次')
  await sheet.getByRole('button', { name: '发布' }).tap()
  await expect(page.getByText('明天就约一次')).toBeVisible()
  // Here `oneId` is the lesson and the video has a field of its own, whereas the list above is
  // asked for with the video as `oneId`.
  expect(service.requestsTo('/v2/operation/communityFuture/unitCommentSave')[0]?.body).toMatchObject({
    comment: '明天就约一次',
    sourceType: 1401,
    oneId: 'lesson-feedback',
    videoExtId: 'video-talk',
  })
})

test('a mentioned topic of another community says why it stays closed', async ({ app, page, service }) => {
  const post = service.data.posts.find(({ places }) => places.includes('video-talk'))!
  // The mention is stored as a span with a `themeid`; the page has to turn it into a link for the
  // tap below to find it.
  post.shareContent = '看看<span class="qvx_mention_theme" themeid="theme-meetings">会议</span>'
  service.reply('/v2/operation/community/munityThemeAccess', { data: 2 })
  await app.open(`/videoDetail?${TALK}`, { signedInAs: lin })
  await page.getByRole('link', { name: '会议' }).tap()
  await expect(page.getByText('你不在该话题所属的社群，无权查看该话题')).toBeVisible()
})

test('the iOS shell makes room for the keyboard while a comment is written, under its player', async ({
  app,
  page,
}) => {
  await app.open(`/nativeVideoInfo?${TALK}`, { signedInAs: lin, shell: 'ios' })
  const calls = () => app.shellCalls.filter(({ method }) => method === 'setKeyboard').map(({ data }) => data)
  await page.getByRole('button', { name: '快来分享你的想法' }).tap()
  await expect.poll(calls).toEqual([{ isNeedUpdate: true }])
  const top = async () => (await page.getByRole('dialog', { name: '发言' }).boundingBox())!.y
  // The player is 16:9 across a width of 375, so it ends at 375 × 9 / 16 = 210.9, and the sheet
  // must begin within half a pixel of that. Polling gives it time to settle.
  await expect.poll(top).toBeCloseTo((375 * 9) / 16, 0)
  await page.getByRole('dialog', { name: '发言' }).getByRole('button', { name: '取消' }).tap()
  // The whole list is compared, so closing must add exactly one call that takes the first one
  // back.
  await expect.poll(calls).toEqual([{ isNeedUpdate: true }, { isNeedUpdate: false }])
})

test('a company without discussions reads, but doesn’t write', async ({ app, page, service }) => {
  const person = service.data.people.find(({ userId }) => userId === chen.userId)!
  person.enterpriseId = '00000000000000000000000000000031'
  await app.open(`/nativeVideoInfo?${TALK}`, { signedInAs: chen })
  // Waiting for a comment first gives the count of 0 below its meaning: on a page not yet loaded,
  // the button would be absent too.
  await expect(page.getByText('第二次停顿的时候，我差点替他说出来。')).toBeVisible()
  await expect(page.getByRole('button', { name: '快来分享你的想法' })).toHaveCount(0)
})
