// What a long answer costs while it is typed, and what the moving portrait of the mentor costs.
import type { Browser } from '@playwright/test'
import { subjects } from '../../sample-service/data/mentorAnswers'
import type { SampleService } from '../../sample-service/service'
import { measureFrames, newPhone } from './measure'

const CHARACTERS = 5000
const LOOK_MS = 5000
/** From one character to the next */
const TYPING_MS = 20

const paragraph = '先说**你看到的**，再说它的影响，然后停下来，请对方先说说当时发生了什么。\n\n'

/** Milliseconds that the page's animations take of each frame while nothing else happens. */
async function measurePortrait(browser: Browser, address: string, session: Record<string, unknown>) {
  const page = await newPhone(browser, session)
  await page.goto(`${address}/#/aiMentor`)
  await page.locator('canvas').first().waitFor()
  const cost = await page.evaluate(async (time) => {
    const costs: number[] = []
    const next = window.requestAnimationFrame.bind(window)
    window.requestAnimationFrame = (callback) =>
      next((now) => {
        const start = performance.now()
        callback(now)
        costs.push(performance.now() - start)
      })
    await new Promise((resolve) => setTimeout(resolve, time))
    return costs.reduce((sum, each) => sum + each, 0) / costs.length
  }, LOOK_MS)
  await page.context().close()
  return cost
}

export async function printMentor(
  browser: Browser,
  service: SampleService,
  session: Record<string, unknown>,
): Promise<void> {
  const [subject] = subjects
  subject!.answers[0].zh = paragraph.repeat(CHARACTERS / paragraph.length)
  const page = await newPhone(browser, session)
  // The portrait has a line of its own below.
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await page.goto(`${service.address}/#/aiMentor`)
  await page.getByRole('textbox').fill('下属总是拖延，我该怎么开口？')
  await page.getByRole('button', { name: '发送', exact: true }).click()
  await page.getByText('你看到的').first().waitFor()
  const frames = await measureFrames(page, () => page.waitForTimeout(0.95 * CHARACTERS * TYPING_MS))
  await page.context().close()
  const portrait = await measurePortrait(browser, service.address, session)

  console.log(`\nAn answer of ${CHARACTERS} characters from the mentor`)
  console.log(`Typing it: longest frame ${frames.longest.toFixed(0)} ms`)
  console.log(`The moving portrait: ${portrait.toFixed(1)} ms of each frame`)
}
