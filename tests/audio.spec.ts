/*
 * Plays, drags, rewinds and mutes a recording on the audio screen in one test; in the other, makes
 * the sound and the captions fail and then retries. The page is read through roles, visible text
 * and `aria-current`, which marks the current caption. Each step starts from the state that the
 * one before it left, so the order within a test matters.
 */
import { expect, lin, test } from './support/fixtures'

const SOUND = '**/media/breathe.m4a'
const CAPTIONS = '**/media/breathe.vtt'

test('the captions follow the sound, and both go where the learner wants', async ({ app, page }) => {
  await app.open('/audioDetail', { signedInAs: lin })
  const play = page.getByRole('button', { name: '播放', exact: true })
  const pause = page.getByRole('button', { name: '暂停' })
  const position = page.getByRole('slider', { name: '播放进度' })
  const active = page.locator('[aria-current]')
  await expect(page.getByText('01:00')).toBeVisible()

  await page.getByRole('button', { name: '呼气，不着急。' }).tap()
  await expect(pause).toBeVisible()
  await expect(active).toHaveText('呼气，不着急。')
  await expect(active).toBeInViewport({ ratio: 1 })

  // Dragged while it plays, it goes on from there.
  const handle = (await position.boundingBox())!
  await page.mouse.move(handle.x + 20, handle.y + 20)
  await page.mouse.down()
  // Holding the slider pauses the sound, so the button offers 播放 until the release below sets it
  // playing again without a tap.
  await expect(play).toBeVisible()
  await page.mouse.move(100, handle.y)
  await expect(active).toHaveText('呼气，肩膀跟着放下来。')
  await page.mouse.up()
  await expect(pause).toBeVisible()
  await pause.tap()
  await position.press('Home')
  await expect(position).toHaveAttribute('aria-valuetext', '00:00')
  await expect(play).toBeVisible()

  await page.getByRole('button', { name: '静音', exact: true }).tap()
  await page.getByRole('button', { name: '音量' }).tap()
  // The sound is muted by now. Moving the slider has to unmute it, so the button offers 静音 again,
  // and 0.05 reads as 5%.
  await page.getByRole('slider', { name: '音量' }).fill('0.05')
  await expect(page.getByText('5%')).toBeVisible()
  await expect(page.getByRole('button', { name: '静音', exact: true })).toBeVisible()
})

test('without sound or captions the page says so, and tries again', async ({ app, page }) => {
  app.expectError(/Failed to load resource/)
  await page.route(SOUND, (route) => route.abort())
  await page.route(CAPTIONS, (route) => route.fulfill({ status: 403 }))
  await app.open('/audioDetail', { signedInAs: lin })
  await expect(page.getByText('音频加载失败，请检查网络连接')).toBeVisible()
  await expect(page.getByText('字幕加载失败')).toBeVisible()
  // Both routes must be gone before the retry, or it would meet the same failures.
  await page.unrouteAll()
  await page.getByRole('button', { name: '重试' }).tap()
  await expect(page.getByText('坐直，双脚放平。')).toBeVisible()
  await page.getByRole('button', { name: '播放', exact: true }).tap()
  await expect(page.getByRole('button', { name: '暂停' })).toBeVisible()
})
