// Tools of the measurements: a browser with a slowed processor, and what a page costs until it can be used.
import { spawn, spawnSync } from 'node:child_process'
import { mkdtempSync, readFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium, type Browser, type Page } from '@playwright/test'
import { chromiumPath } from '../../scripts/chromium'

export const SLOWDOWN = 4

export const openBrowser = (): Promise<Browser> =>
  chromium.launch({
    executablePath: chromiumPath(),
    args: ['--disable-gpu', '--disable-background-networking'],
  })

/** A new phone with an empty cache and a processor slowed four times. */
export async function newPhone(browser: Browser, stored: Record<string, unknown> = {}): Promise<Page> {
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
  })
  const page = await context.newPage()
  // The compiler marks the functions that are sent to the page with this one.
  await page.addInitScript('window.__name = (marked) => marked')
  await page.addInitScript((values) => {
    for (const [key, value] of Object.entries(values)) localStorage.setItem(key, JSON.stringify(value))
  }, stored)
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  return page
}

export interface LoadCost {
  /** Kilobytes of scripts and styles over the wire. */
  kilobytes: number
  /** From the start of the navigation until `ready` is there. */
  milliseconds: number
}

/** Opens an address and waits until `ready` (a selector) can be seen. */
export async function measureLoad(page: Page, address: string, ready: string): Promise<LoadCost> {
  const session = await page.context().newCDPSession(page)
  await session.send('Network.enable')
  const isCounted = new Set<string>()
  let bytes = 0
  session.on('Network.responseReceived', ({ requestId, type }) => {
    if (type === 'Script' || type === 'Stylesheet') isCounted.add(requestId)
  })
  session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (isCounted.has(requestId)) bytes += encodedDataLength
  })
  await page.goto(address, { waitUntil: 'commit' })
  const seen = await page.waitForSelector(ready)
  const milliseconds = await seen.evaluate(
    () => new Promise<number>((resolve) => requestAnimationFrame(() => resolve(performance.now()))),
  )
  return { kilobytes: bytes / 1000, milliseconds }
}

/** Runs a measurement a few times; the middle one counts. */
export async function middleOf<T>(
  measure: () => Promise<T>,
  figure: (value: T) => number,
  times = 5,
): Promise<T> {
  const values: T[] = []
  for (let i = 0; i < times; i++) values.push(await measure())
  return values.sort((a, b) => figure(a) - figure(b))[Math.floor(times / 2)]!
}

/**
 * Megabytes that a page has for itself at the moment that it chooses, in a browser that nothing watches: tools
 * make it keep a copy of every file. Decoded pictures don't count: they lie in shared memory, and the browser
 * gives them up when the phone needs it.
 */
export async function pageMemory(address: string, moment: Promise<unknown>): Promise<number> {
  const profile = mkdtempSync(join(tmpdir(), 'profile-'))
  const options = ['--headless', '--no-sandbox', '--disable-gpu', '--window-size=375,812']
  const browser = spawn(
    chromiumPath() ?? chromium.executablePath(),
    [...options, '--js-flags=--expose-gc', `--user-data-dir=${profile}`, address],
    { detached: true, stdio: 'ignore' },
  )
  await moment
  const renderers = spawnSync('pgrep', ['--session', String(browser.pid), '--full', 'type=renderer'])
  const sizes = String(renderers.stdout)
    .trim()
    .split('\n')
    .map((id) => Number(/^RssAnon:\s+(\d+)/m.exec(readFileSync(`/proc/${id}/status`, 'utf8'))?.[1]))
  // What was started may be a script around the browser.
  process.kill(-browser.pid!)
  return Math.max(...sizes) / 1000
}

interface FrameCost {
  /** The longest frame in milliseconds. */
  longest: number
  /** Frames over 50 ms. */
  slow: number
  /** The longest halt in which the browser cleaned its memory up; frames don't count it. */
  longestCleanUp: number
}

interface TraceEvent {
  name: string
  /** Microseconds */
  ts: number
  dur?: number
}

/** The times at which the page's frames began, and the clean-ups of its memory. */
async function traceFrames(page: Page, action: () => Promise<unknown>): Promise<TraceEvent[]> {
  const session = await page.context().newCDPSession(page)
  const events: TraceEvent[] = []
  session.on('Tracing.dataCollected', ({ value }) => events.push(...(value as unknown as TraceEvent[])))
  const end = new Promise((resolve) => session.once('Tracing.tracingComplete', resolve))
  await session.send('Tracing.start', {
    transferMode: 'ReportEvents',
    traceConfig: { includedCategories: ['blink.user_timing', 'v8'] },
  })
  await page.evaluate(() => {
    const watch = (startTime: number) => {
      performance.mark('frame', { startTime })
      requestAnimationFrame(watch)
    }
    requestAnimationFrame(watch)
  })
  await action()
  await session.send('Tracing.end')
  await end
  return events.sort((a, b) => a.ts - b.ts)
}

/** Watches the frames while `action` runs. */
export async function measureFrames(page: Page, action: () => Promise<unknown>): Promise<FrameCost> {
  const events = await traceFrames(page, action)
  const starts = events.filter(({ name }) => name === 'frame').map(({ ts }) => ts)
  const cleanUps = events.filter(({ name }) => name === 'MajorGC')
  const frames = starts.slice(1).map((end, i) => {
    const start = starts[i]!
    const halts = cleanUps.map(({ ts, dur = 0 }) => Math.min(ts + dur, end) - Math.max(ts, start))
    return (end - start - halts.reduce((sum, halt) => sum + Math.max(halt, 0), 0)) / 1000
  })
  return {
    longest: Math.max(...frames),
    slow: frames.filter((length) => Math.round(length) > 50).length,
    longestCleanUp: Math.max(0, ...cleanUps.map(({ dur = 0 }) => dur / 1000)),
  }
}
