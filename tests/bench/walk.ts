// What stays behind when somebody moves through all screens again and again: memory, listeners, timers.
import type { Browser } from '@playwright/test'
import type { SampleService } from '../../sample-service/service'
import { SCREENS } from '../support/screens'

const ROUNDS = 4
const STAY_MS = 400

/** Counts the timers that are running; runs in the page. */
function countTimers(): void {
  // A set of ids rather than a number, so clearing an interval twice, or one that never ran,
  // doesn't push the count down.
  const running = new Set<number>()
  Object.assign(window, { running })
  // The originals are kept under other names, because the replacements below call them. This has
  // to run before the app's scripts, or the intervals they start would be missed.
  const { setInterval: start, clearInterval: stop } = window
  window.setInterval = ((...args: Parameters<typeof start>) => {
    const id = start(...args)
    running.add(id)
    return id
  }) as typeof start
  window.clearInterval = (id) => {
    running.delete(Number(id))
    stop(id)
  }
}

interface Traces {
  megabytes: number
  listeners: number
  nodes: number
  timers: number
}

/**
 * Loads the document once and then moves by hash alone, so whatever a screen leaves behind adds up
 * from round to round. Figures that keep growing are the sign to look for; a single high one says
 * little.
 */
export async function printWalk(
  browser: Browser,
  service: SampleService,
  session: Record<string, unknown>,
): Promise<void> {
  // A plain context without the slowed processor, since no times are measured here.
  const context = await browser.newContext({ viewport: { width: 375, height: 812 }, isMobile: true })
  const page = await context.newPage()
  await page.addInitScript(countTimers)
  await page.addInitScript((values) => {
    for (const [key, value] of Object.entries(values)) localStorage.setItem(key, JSON.stringify(value))
  }, session)
  const cdp = await context.newCDPSession(page)
  await cdp.send('Performance.enable')
  const open = async (route: string) => {
    await page.evaluate((path) => void (location.hash = path), route)
    await page.waitForTimeout(STAY_MS)
  }

  // Ends each round on the same screen by the same way, so the rounds can be compared. The detour
  // through `/setting` makes the last step a fresh arrival on Today.
  async function measure(): Promise<Traces> {
    await open('/today')
    await open('/setting')
    await open('/today')
    // Garbage is collected before the figures are read, so that they show what is still held and
    // not what merely awaits a clean-up.
    for (let i = 0; i < 3; i++) await cdp.send('HeapProfiler.collectGarbage')
    const { metrics } = await cdp.send('Performance.getMetrics')
    const read = (name: string) => metrics.find((metric) => metric.name === name)!.value
    const timers = await page.evaluate(() => (window as unknown as { running: Set<number> }).running.size)
    return {
      megabytes: read('JSHeapUsedSize') / 1e6,
      listeners: read('JSEventListeners'),
      nodes: read('Nodes'),
      timers,
    }
  }

  await page.goto(`${service.address}/#/today`)
  await page.waitForTimeout(2000)
  console.log(`\nAll ${SCREENS.length} screens, again and again: what is there on Today after each round`)
  for (let round = 1; round <= ROUNDS; round++) {
    // Each screen stays for 400 ms before the next one replaces it, so ten screens would take
    // about four seconds.
    for (const route of SCREENS) await open(route)
    const { megabytes, listeners, nodes, timers } = await measure()
    console.log(
      `Round ${round}${megabytes.toFixed(1).padStart(8)} MB${String(listeners).padStart(7)} listeners${String(nodes).padStart(7)} nodes${String(timers).padStart(4)} timers`,
    )
  }
  await context.close()
}
