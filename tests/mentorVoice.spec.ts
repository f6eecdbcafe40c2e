/*
 * Checks speaking to the mentor with a browser whose microphone plays a generated sound file. The
 * file is written once for each worker, before its browser starts, and removed after the browser
 * is done with it. The tests then follow a recording from the numbered uploads to the text in the
 * box or the sent message, through broken connections, a change of screen and a refused
 * permission.
 */
import { mkdtemp, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page } from '@playwright/test'
import config from '../playwright.config'
import { speak, toWav } from '../sample-service/areas/mentorSpeech'
import { expect, lin, test as base } from './support/fixtures'

const SAMPLE_RATE = 48000

/** What the browser's microphone hears, over and over: a second of silence, two of speech, three of silence. */
function soundOfMicrophone(): Buffer {
  // Six seconds at 48000 samples make 288000, all zero and so silent. The speech is written from
  // sample 48000 up to 144000, and the 144000 zeros behind it are the pause of three seconds.
  const samples = new Float32Array(6 * SAMPLE_RATE)
  samples.set(speak(2, SAMPLE_RATE), SAMPLE_RATE)
  return toWav(samples, SAMPLE_RATE)
}

const test = base.extend<object, { launchOptions: object }>({
  launchOptions: [
    async ({}, use) => {
      // The browser reads the sound from a path, so it has to be a real file. Each worker has a
      // folder of its own and can't overwrite another's.
      const folder = await mkdtemp(join(tmpdir(), 'microphone-'))
      const file = join(folder, 'voice.wav')
      await writeFile(file, soundOfMicrophone())
      // This fixture replaces the usual launch options, so they are fetched from the configuration
      // and the new arguments are added behind them.
      const usual = config.use!.launchOptions!
      const args = [
        ...usual.args!,
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
        `--use-file-for-fake-audio-capture=${file}`,
        '--autoplay-policy=no-user-gesture-required',
      ]
      await use({ ...usual, args })
      // The code after `use` runs when the worker has finished, so the browser has the file for as
      // long as it can record.
      await rm(folder, { recursive: true })
    },
    { scope: 'worker' },
  ],
})

const SENTENCE = '下属最近总是拖延，我该怎么开口？'

const microphone = (page: Page) => page.getByRole('button', { name: '开始语音输入' })
/**
 * More than one button can carry this name, and a click on several matches would fail, so the last
 * one is taken.
 */
const stop = (page: Page) => page.getByRole('button', { name: '停止录音并保留文字' }).last()

test('what is said follows what was typed, and stays to be edited', async ({ app, page, service }) => {
  await app.open('/aiMentor', { signedInAs: lin })
  const box = page.getByRole('textbox')
  await box.fill('你好')
  await microphone(page).click()
  // The spoken words go on a new line below the typed ones. While they can still change the box is
  // locked, and stopping opens it again.
  await expect(box).toHaveValue(`你好\n${SENTENCE}`)
  await expect(box).not.toBeEditable()
  await stop(page).click()
  await expect(microphone(page)).toBeVisible()
  await box.press('End')
  await box.pressSequentially('！')
  await expect(box).toHaveValue(`你好\n${SENTENCE}！`)

  const uploads = service.requests.filter(({ path }) => path.endsWith('/chunks'))
  // The keys of the array are 0, 1, 2 and so on, so each piece has to arrive once and in its
  // order. The last number is then sent as the end: five pieces finish with '4'.
  expect(uploads.map(({ query }) => Number(query.sequence))).toEqual([...uploads.keys()])
  // Speech is sent while it is spoken; only a tail waits for the pause behind it.
  expect(uploads.at(-1)!.time.getTime() - uploads[0]!.time.getTime()).toBeGreaterThan(1000)
  expect(service.requestsTo('/v2/ai-mentor/speech/speech-1/finish')[0]!.query).toEqual({
    finalSequence: String(uploads.length - 1),
  })
})

test('a message is sent by itself, over connections that break', async ({ app, page, context, service }) => {
  app.expectError(/ERR_INTERNET_DISCONNECTED|ERR_EMPTY_RESPONSE/)
  // The first connection for the recognised words is closed by the service. A second request to
  // the same path shows that the page connects again by itself.
  service.reply('/v2/ai-mentor/speech/speech-1/events', { closed: true })
  await app.open('/aiMentor', { signedInAs: lin })
  await microphone(page).click()
  await expect.poll(() => service.requestsTo('/v2/ai-mentor/speech/speech-1/events')).toHaveLength(2)
  await context.setOffline(true)
  // The wait begins before the tap so that the failure can't be missed. The network returns only
  // after a request has really failed, so the message has to come from another try.
  const failure = page.waitForEvent('requestfailed')
  await page.getByRole('button', { name: '结束录音并发送识别文字' }).click()
  await failure
  await context.setOffline(false)
  await expect(page.getByText(SENTENCE).first()).toBeVisible()
  await expect(page.getByRole('textbox')).toHaveValue('')
})

test('the microphone is off behind another screen', async ({ app, page }) => {
  await app.open('/aiMentor', { signedInAs: lin })
  const tracks = await page.evaluateHandle(() => {
    const opened: MediaStreamTrack[] = []
    const { mediaDevices } = navigator
    // The method needs its own object as `this`, so it is bound before it is called through a
    // plain variable.
    const open = mediaDevices.getUserMedia.bind(mediaDevices)
    mediaDevices.getUserMedia = async (wish) => {
      const stream = await open(wish)
      opened.push(...stream.getTracks())
      return stream
    }
    return opened
  })
  // The state is read from the tracks at each call, so the same list tells first 'live' and later
  // 'ended'. A track that has ended no longer takes sound from the microphone.
  const states = () => tracks.evaluate((opened) => opened.map(({ readyState }) => readyState))

  await microphone(page).click()
  await expect(stop(page)).toBeEnabled()
  expect(await states()).toEqual(['live'])
  await page.evaluate(() => (location.hash = '#/today'))
  await expect.poll(states).toEqual(['ended'])
  await page.goBack()
  await expect(microphone(page)).toBeEnabled()
})

test('a refused microphone leads to the guide, and from there to a recording', async ({
  app,
  page,
  context,
}) => {
  await context.grantPermissions(['microphone'])
  await app.open('/aiMentor', { signedInAs: lin })
  await page.evaluate(() => {
    const { mediaDevices } = navigator
    const open = mediaDevices.getUserMedia
    mediaDevices.getUserMedia = async () => {
      // The real method is put back before the error is thrown, so just one attempt is refused.
      // The permission itself was granted all along, which is why the guide finds it allowed and
      // can start a recording.
      mediaDevices.getUserMedia = open
      throw new DOMException('', 'NotAllowedError')
    }
  })
  await microphone(page).click()
  await expect(page.getByText('麦克风权限未开启')).toBeVisible()
  await page.getByRole('button', { name: '查看开启指引', exact: true }).click()
  await expect(page.getByText('当前状态：已允许使用麦克风。')).toBeVisible()
  await page.getByRole('button', { name: '重新检测并录音' }).click()
  await expect(stop(page)).toBeEnabled()
})
