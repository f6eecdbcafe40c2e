/*
 * Checks the mentor's portrait, from the moving canvas to the dialog that changes it. The canvas
 * reports its renderer, action, phase and mentor in `data-` attributes, which `state` reads, since
 * its pixels can't be searched like text. WebGL is taken away, lost and restored, and pictures or
 * the dialog's code are blocked, to see what stands in for them. The later tests choose or upload
 * a picture, then compare the requests with what the greeting shows.
 */
import type { Page } from '@playwright/test'
import { settings } from '../src/platform/settings'
import { test, expect, lin } from './support/fixtures'

const PICTURES = 'public/static/images/ai-mentor-avatar'

const greeting = (page: Page) => page.getByRole('button', { name: '切换AI导师' })
const dialog = (page: Page) => page.getByRole('dialog', { name: /头像/ })
const state = (page: Page, name: string) => greeting(page).locator('canvas').getAttribute(`data-${name}`)

/**
 * This function is carried over into the page as text, so it can't use anything from outside its
 * own body.
 */
function withoutWebgl() {
  // The original is kept before it is replaced; the new method passes every type except 'webgl' on
  // to it, with the canvas as `this`. The software drawing can therefore still get its context.
  const getContext = HTMLCanvasElement.prototype.getContext as (...args: unknown[]) => unknown
  Object.assign(HTMLCanvasElement.prototype, {
    getContext(this: HTMLCanvasElement, type: string, ...more: unknown[]) {
      return type === 'webgl' ? null : getContext.call(this, type, ...more)
    },
  })
}

test.use({
  launchOptions: async ({ launchOptions }, use) => {
    // The flag lets Chromium draw WebGL on the processor, for machines without a usable graphics
    // card. The arguments already set are carried over, because a new list would replace them.
    await use({ ...launchOptions, args: [...(launchOptions.args ?? []), '--enable-unsafe-swiftshader'] })
  },
})

test.describe('the portrait', () => {
  for (const mode of ['webgl', 'software']) {
    test(`moves, but not for those who ask for less motion (${mode})`, async ({ app, page }) => {
      // The script has to be registered before the page opens, so that it runs ahead of the app's
      // own code.
      if (mode === 'software') await page.addInitScript(withoutWebgl)
      await app.open('/aiMentor', { signedInAs: lin })
      await expect(greeting(page).locator('canvas')).toBeVisible()
      expect(await state(page, 'render-mode')).toBe(`rigid-depth-${mode}`)
      await expect.poll(() => state(page, 'action')).toBe('ack')

      await page.emulateMedia({ reducedMotion: 'reduce' })
      await greeting(page).click()
      // At rest the phase is written with four decimals. It is polled because the drawing takes up
      // the changed preference a moment later.
      await expect.poll(() => state(page, 'phase')).toBe('0.0000')
    })
  }

  test('gives way to the still picture while the graphics card is away', async ({ app, page }) => {
    await app.open('/aiMentor', { signedInAs: lin })
    const canvas = greeting(page).locator('canvas')
    const poster = greeting(page).locator('img')
    await expect(canvas).toBeVisible()
    // Asking a canvas again for the same type gives the context already in use, so this reaches
    // the one the portrait draws with. The handle is kept because the same extension has to bring
    // back what it took away.
    const extension = await canvas.evaluateHandle((element: HTMLCanvasElement) =>
      element.getContext('webgl')!.getExtension('WEBGL_lose_context'),
    )
    await extension.evaluate((card) => card!.loseContext())
    await expect(poster).toBeVisible()
    await extension.evaluate((card) => card!.restoreContext())
    await expect(canvas).toBeVisible()
    await expect(poster).toBeHidden()
  })
})

test('a mentor whose pictures are missing stays a still picture', async ({ app, page }) => {
  app.expectError(/Failed to load resource/)
  await page.route('**/00-skin.webp', (route) => route.abort())
  await app.open('/aiMentor', { signedInAs: lin })
  await expect(greeting(page).locator('canvas')).toHaveCount(0)
  await expect(greeting(page).locator('img')).toBeVisible()
})

test('a learner chooses another mentor', async ({ app, page, service }) => {
  await app.open('/aiMentor', { signedInAs: lin })
  await greeting(page).click()
  // Code 0 makes the first attempt to save fail. The dialog stays open with the choice in it, and
  // the second attempt goes through.
  service.reply('/v2/ai-mentor/saveMentorAvatar', { code: 0 })
  // What is tapped counts at once, while the row still passes the others.
  await dialog(page).getByRole('button', { name: '方案3 · 沉稳教授' }).click()
  await dialog(page).getByRole('button', { name: '上一位导师' }).click()
  await dialog(page).getByRole('button', { name: '使用此形象' }).click()
  await expect(page.getByText('导师头像保存失败，请重试')).toBeVisible()

  await dialog(page).getByRole('button', { name: '使用此形象' }).click()
  await expect(dialog(page)).toBeHidden()
  // The failed request and the repeated one must carry the same mentor: the one before 方案3, not
  // the one before whatever stood in the middle while the row was moving.
  for (const { body } of service.requestsTo('/v2/ai-mentor/saveMentorAvatar')) {
    expect(body).toEqual({ avatarId: settings.MENTOR_AVATAR_IDS['01'] })
  }
  await expect.poll(() => state(page, 'mentor-id')).toBe('01')

  await greeting(page).click()
  const chosen = dialog(page).getByRole('option', { name: 'B · 憨厚教授' })
  await expect(chosen).toHaveAttribute('aria-selected', 'true')
})

test('a choice of mentors that does not load leaves the learner free to write', async ({ app, page }) => {
  app.expectError(/Failed to (load|fetch)/)
  await page.route('**/ChangeMentorDialog*', (route) => route.abort())
  await app.open('/aiMentor', { signedInAs: lin })
  // A first failure loads the page anew, a second one soon after doesn't.
  const loaded = page.waitForEvent('load')
  // The wait for the load event is set up before the tap, as the page may load anew before the
  // click has returned.
  await greeting(page).click()
  await loaded
  await greeting(page).click()
  await expect(page.getByText('无法连接')).toBeVisible()
  await expect(page.getByRole('textbox')).toBeEnabled()
  // With the block lifted, a third tap has to fetch the dialog again: the failed attempts must not
  // be remembered.
  await page.unroute('**/ChangeMentorDialog*')
  await greeting(page).click()
  await expect(dialog(page)).toBeVisible()
})

test('a learner gives the mentor a picture of their own', async ({ app, page, service }) => {
  await app.open('/aiMentor', { signedInAs: lin })
  await greeting(page).click()
  await dialog(page).getByRole('button', { name: '上传头像' }).click()
  const field = dialog(page).locator('input[type=file]')
  // The file is refused for its type before there is anything to save, so the button for it
  // doesn't appear.
  await field.setInputFiles({ name: 'wave.gif', mimeType: 'image/gif', buffer: Buffer.from('GIF89a') })
  await expect(page.getByText('请上传 JPG、PNG、WEBP 格式的图片')).toBeVisible()
  await expect(dialog(page).getByRole('button', { name: '保存头像' })).toHaveCount(0)

  await field.setInputFiles(`${PICTURES}/05.png`)
  await dialog(page).getByRole('button', { name: '保存头像' }).click()
  await expect(dialog(page)).toBeHidden()
  const [saved] = service.requestsTo('/v2/ai-mentor/saveMentorAvatar')
  // The body holds the address of the uploaded picture and nothing else, so no id of a ready-made
  // mentor goes with it. The greeting then has to show exactly that address.
  expect(saved!.body).toEqual({ url: expect.stringMatching(/^http.*\.png$/) })
  await expect(greeting(page).locator('img')).toHaveAttribute('src', saved!.body.url as string)
})
