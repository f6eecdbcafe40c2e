// How soon a film shows its first picture after the tap that starts it, beside a bare player with the same film.
import type { Browser, Page } from '@playwright/test'
import type { SampleService } from '../../sample-service/service'
import { middleOf, newPhone } from './measure'

/** A good network for phones */
const NETWORK = { offline: false, latency: 40, downloadThroughput: -1, uploadThroughput: -1 }

/** Milliseconds from the next tap to the first new picture of any film; runs in the page. */
function watchTap(): void {
  // Looks the films up anew on each call, so a player that is added only after the tap is counted
  // too.
  const countPictures = () =>
    Array.from(document.querySelectorAll('video')).reduce(
      (sum, video) => sum + video.getVideoPlaybackQuality().totalVideoFrames,
      0,
    )
  // The promise has to be waiting before the tap. It starts the clock on the pointer's way down,
  // and the capture phase puts it ahead of handlers on the elements below.
  const tapped = new Promise<number>((resolve) => {
    addEventListener(
      'pointerdown',
      () => {
        // Pictures decoded before the tap are taken as the base. With 1 already there, the second
        // one ends the measurement.
        const [start, before] = [performance.now(), countPictures()]
        const look = () => {
          if (countPictures() > before) resolve(performance.now() - start)
          else requestAnimationFrame(look)
        }
        look()
      },
      { capture: true, once: true },
    )
  })
  // Kept on the window so that a later `evaluate` can wait for it, even if it has resolved by
  // then.
  Object.assign(window, { tapped })
}

/**
 * Closes the page's context when it is done, so each page can be timed only once.
 */
async function timeTap(page: Page, player: string): Promise<number> {
  await page.locator(player).first().scrollIntoViewIfNeeded()
  // Whoever taps has seen the player for a moment.
  await page.waitForTimeout(2500)
  await page.evaluate(watchTap)
  await page.locator(player).first().tap()
  const milliseconds = await page.evaluate(() => (window as unknown as { tapped: Promise<number> }).tapped)
  await page.context().close()
  return milliseconds
}

export async function printVideo(
  browser: Browser,
  { address }: SampleService,
  session: Record<string, unknown>,
): Promise<void> {
  // The network is slowed before `open` runs, so the page's own loading meets it too. Each run
  // gets a new phone, which `timeTap` closes.
  const measure = (open: (page: Page) => Promise<unknown>, player: string) =>
    middleOf(
      async () => {
        const page = await newPhone(browser, session)
        const devtools = await page.context().newCDPSession(page)
        await devtools.send('Network.enable')
        await devtools.send('Network.emulateNetworkConditions', NETWORK)
        await open(page)
        return timeTap(page, player)
      },
      (milliseconds) => milliseconds,
    )
  const bare = await measure(async (page) => {
    // Any address of the service would do: it gives the page an origin, against which the film's
    // relative path is resolved once the content is replaced.
    await page.goto(`${address}/config.js`)
    const film = `<video src="/storage/media/talk.m3u8" preload="none" style="width: 300px; height: 200px" onclick="this.play()">`
    await page.setContent(film)
  }, 'video')
  // Takes the route now and the page later, since each run brings a new page.
  const open = (route: string) => (page: Page) => page.goto(`${address}/#${route}`)
  const button = '.vjs-big-play-button'
  const own = await measure(open('/videoDetail?videoExtId=video-feedback&topicExtId=topic-feedback'), button)
  const inLesson = await measure(
    open('/lesson?code=lesson-blocks&versionId=1&lFId=items-videos'),
    'button[aria-label="一次反馈谈话"]',
  )

  console.log('\nA film, from the tap to its first picture')
  for (const [name, milliseconds] of [
    ['Bare player', bare],
    ['On its page', own],
    ['In a lesson', inLesson],
  ] as const)
    console.log(
      `${name.padEnd(20)}${milliseconds.toFixed(0).padStart(5)} ms${(milliseconds / bare).toFixed(1).padStart(7)} x`,
    )
}
