// How smoothly a long feed scrolls, with all its pages loading on the way, and what it keeps in memory.
import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as sleep } from 'node:timers/promises'
import type { Browser } from '@playwright/test'
import { build } from 'vite'
import { HOME_COMMUNITY } from '../../sample-service/data/posts'
import { createSampleService } from '../../sample-service/index'
import type { SampleService } from '../../sample-service/service'
import { measureFrames, newPhone, pageMemory } from './measure'

const POSTS = 500
/** Older than the samples, so that their kinds alternate. */
const LONG_AGO = '2026-01-01 08:00:00'

function addPosts({ data }: SampleService): void {
  const samples = data.posts.filter(({ places }) => places.includes(HOME_COMMUNITY))
  for (let i = samples.length; i < POSTS; i++) {
    // Each address is a picture of its own to the browser.
    const pictures = [1, 2, 3].map((picture) => ({
      fileUrl: `static/images/ai-mentor-avatar/0${picture}-skin.webp?${i}`,
    }))
    data.posts.push({
      ...samples[i % samples.length]!,
      ugcId: `long-${i}`,
      incId: POSTS - i,
      addTime: LONG_AGO,
      pinnedIn: [],
      finalSharePictures: pictures,
    })
  }
}

/** Runs in the page: scrolls to the end of the feed by itself, cleans up and says so. */
function scrollAlone(stored: Record<string, unknown>, posts: number): void {
  for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, JSON.stringify(value))
  const timer = setInterval(() => {
    scrollBy(0, 100)
    const { scrollHeight } = document.documentElement
    if (document.getElementsByTagName('article').length < posts || scrollY + innerHeight < scrollHeight - 1)
      return
    clearInterval(timer)
    setTimeout(() => {
      ;(globalThis as unknown as { gc: () => void }).gc()
      void fetch('api/scrolled')
    }, 3000)
  }, 20)
}

export async function printFeed(browser: Browser, session: Record<string, unknown>): Promise<void> {
  const outDir = mkdtempSync(join(tmpdir(), 'feed-'))
  await build({
    configFile: 'vite.config.ts',
    root: join(import.meta.dirname, '../pages'),
    publicDir: join(import.meta.dirname, '../../public'),
    logLevel: 'error',
    build: { outDir, emptyOutDir: true },
  })
  const service = createSampleService({ pages: outDir })
  addPosts(service)
  await service.listen()
  const { token } = service.signIn(service.data.people[0]!)

  const page = await newPhone(browser, { ...session, token })
  await page.goto(service.address)
  await page.getByRole('article').first().waitFor()
  // As fast as a thumb flings it; the question for the end is a cheap one, since it stops the page too.
  const count = () => page.evaluate(() => document.getElementsByTagName('article').length)
  const fling = async () => {
    for (let step = 0; step < 40; step++) {
      await page.mouse.wheel(0, 100)
      await page.waitForTimeout(20)
    }
  }
  // The first question loads what asks it.
  await count()
  const frames = await measureFrames(page, async () => {
    while ((await count()) < POSTS) await fling()
    await fling()
  })
  await page.context().close()

  const start = readFileSync(join(outDir, 'index.html'), 'utf8')
  const script = `<script>(${scrollAlone})(${JSON.stringify({ ...session, token })}, ${POSTS})</script>`
  writeFileSync(join(outDir, 'alone.html'), start.replace('<head>', `<head>${script}`))
  service.reply('/scrolled', { data: true })
  const hasScrolled = async () => {
    while (!service.requestsTo('/scrolled').length) await sleep(500)
  }
  const megabytes = await pageMemory(`${service.address}/alone.html`, hasScrolled())
  await service.close()

  console.log(`\nA feed of ${POSTS} posts with pictures`)
  console.log(`Scrolling it: longest frame ${frames.longest.toFixed(0)} ms, ${frames.slow} over 50 ms`)
  console.log(`The browser's own clean-ups of its memory: at most ${frames.longestCleanUp.toFixed(0)} ms`)
  console.log(`Memory at its end: ${megabytes.toFixed(0)} MB`)
}
