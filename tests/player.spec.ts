/*
 * Tries out the video player on a small page that holds two videos, with buttons to remove one or
 * change its track. Playing is followed in three places: the buttons and captions on the page, a
 * flag on the window, and the statements that reach the sample service. Forced replies show how
 * the player recovers when an address or a stream can't be had. In the android and ios shells the
 * page hands the video over instead of playing it, while harmony plays it in the page.
 */
import type { Page } from '@playwright/test'
import type { SampleService } from '../sample-service/service'
import { test } from './support/componentPage'
import { expect, lin } from './support/fixtures'

const playButton = (page: Page, name = '播放视频') => page.getByRole('button', { name, exact: true })
async function playFirst(page: Page) {
  // Either of the two may be there sooner.
  await expect(playButton(page)).toHaveCount(2)
  await playButton(page).first().tap()
}
/**
 * A flag for the page as a whole, not for one video: it stays true when one video takes over from
 * another.
 */
const isPlaying = (page: Page) => page.evaluate(() => window.videoIsPlaying)
/** What was reported, as "verb ?query". */
const reports = (service: SampleService) =>
  service.data.statements.map(
    ({ verb, object }) => `${verb.split('/').pop()} ${object?.split('/videoDetail')[1]}`,
  )

test('one video plays at a time, with captions, and what the learner does is reported', async ({
  app,
  page,
  service,
}) => {
  await app.open('/player', { signedInAs: lin })
  const first = page.locator('.video').first()
  await playFirst(page)
  await expect(first.getByText('周一的会，你晚到了十分钟。')).toBeVisible()
  await expect(page.getByText('First plays: 1')).toBeVisible()
  expect(await isPlaying(page)).toBe(true)

  await playButton(page).last().tap()
  await expect(page.getByText('You came ten minutes late on Monday.')).toBeVisible()
  // Starting the second has to pause the first by itself; nobody tapped it.
  await expect(first.locator('video')).toHaveJSProperty('paused', true)
  // The order doesn't matter and other reports may be among them. The plan's path id belongs to
  // the first play only.
  await expect
    .poll(() => reports(service))
    .toEqual(
      expect.arrayContaining([
        'play ?videoBaseId=video-1&videoExtId=ext-1&planPathId=path-1',
        'pause ?videoBaseId=video-1',
        'play ?videoBaseId=video-2',
      ]),
    )
  expect(await isPlaying(page)).toBe(true)

  await page.getByRole('button', { name: 'Remove the second' }).tap()
  // A video that is removed while it plays must not leave the flag set.
  await expect.poll(() => isPlaying(page)).toBe(false)
})

test('a video goes on where it was left, and starts anew after its end', async ({ app, page, service }) => {
  // The place is stored under the video's id. Starting at 14.5 seconds, close to the end, lets the
  // video finish within the test.
  await app.open('/player', { signedInAs: lin, stored: { 'video-1': 14.5 } })
  await playFirst(page)
  await expect.poll(() => reports(service).at(-1)).toBe('finsh-video ?videoBaseId=video-1')
  expect(reports(service)).toContain('jump-video ?videoBaseId=video-1')
  // The stored place is gone after the end, so the next play starts from the beginning.
  expect(await app.stored('video-1')).toBeNull()
  expect(await isPlaying(page)).toBe(false)
})

test('a video pauses when its screen is left, and another one takes its place', async ({ app, page }) => {
  await app.open('/player', { signedInAs: lin })
  await playFirst(page)
  await expect.poll(() => isPlaying(page)).toBe(true)
  // Changing the hash leaves the screen without loading the page anew, so the player has to notice
  // it and pause.
  await page.evaluate(() => (location.hash = '/elsewhere'))
  await expect.poll(() => isPlaying(page)).toBe(false)
  await page.goBack()

  await page.getByRole('button', { name: 'Other track' }).tap()
  // The new track waits with a play button of its own and doesn't start by itself.
  await expect(playButton(page)).toHaveCount(2)
})

test('the screen can be read without its video, and the user may try again', async ({
  app,
  page,
  service,
}) => {
  app.expectError(/Failed to load resource|VIDEOJS/)
  const retry = page.getByRole('button', { name: '重试' })
  const text = page.getByRole('heading')
  service.reply('/v2/user/learning/getPlayUrl', { status: 502 })
  await app.open('/player', { signedInAs: lin })
  await expect(retry).toBeVisible()
  // Measured while the video is missing and compared once it is there: the text below must not
  // jump.
  const place = await text.boundingBox()
  await retry.tap()
  await expect(playButton(page)).toHaveCount(2)
  expect(await text.boundingBox()).toEqual(place)

  // Here the address is obtained and the stream itself is refused, which shows only after the tap
  // on play.
  service.reply('/media/talk.m3u8', { status: 403 })
  await playFirst(page)
  await retry.tap()
  await expect(playButton(page)).toHaveCount(2)
  // Trying again brings back the button, but playing is left to the user.
  expect(await isPlaying(page)).toBe(false)

  // The former video doesn't stand in for one that can't be had.
  service.reply('/v2/user/learning/getPlayUrl', { status: 502 })
  await page.getByRole('button', { name: 'Other track' }).tap()
  await expect(retry).toBeVisible()
  // The one button left belongs to the other video, which isn't touched by the failure.
  await expect(playButton(page)).toHaveCount(1)
})

for (const shell of ['android', 'ios'] as const) {
  test(`the ${shell} shell plays videos itself`, async ({ app, page }) => {
    await app.open('/player', { signedInAs: lin, shell })
    await page.getByRole('button', { name: '一次反馈谈话' }).tap()
    // One tap may hand over the video once only.
    await expect
      .poll(() => app.shellCalls.filter(({ method }) => method === 'initNativeVideo'))
      .toHaveLength(1)
    expect(app.shellCalls.at(-1)?.data).toMatchObject({
      videoBaseId: 'video-1',
      poster: '/storage/media/talk.webp',
      sources: [{ type: 'application/x-mpegURL', src: '/storage/media/talk.m3u8' }],
      subtitles: [{ language: 'en' }, { language: 'zh' }],
    })
    // With the shell playing, the page holds no video element that could play beside it.
    await expect(page.locator('video')).toHaveCount(0)
  })
}

test('Harmony plays in the page', async ({ app, page }) => {
  await app.open('/player', { signedInAs: lin, shell: 'harmony' })
  await expect(playButton(page)).toHaveCount(2)
})
