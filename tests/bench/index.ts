// `npm run bench`: what the app costs on a slow phone, beside an empty page of the same framework in the
// same run. A report, not a test.
import { mkdtempSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Browser } from '@playwright/test'
import { build } from 'vite'
import { compression } from 'vite-plugin-compression2'
import { lin } from '../../sample-service/data/people'
import { createSampleService } from '../../sample-service/index'
import { printFeed } from './feed'
import { printLesson } from './lesson'
import { printLongLists } from './longLists'
import { measureLoad, middleOf, newPhone, openBrowser, SLOWDOWN, type LoadCost } from './measure'
import { printMentor } from './mentor'
import { printVideo } from './video'
import { printWalk } from './walk'

/**
 * Builds the yardstick page into a fresh temporary folder and returns that folder, which a service
 * of its own then hands out.
 */
async function buildEmptyPage(): Promise<string> {
  const outDir = mkdtempSync(join(tmpdir(), 'empty-page-'))
  const root = join(import.meta.dirname, 'empty')
  await build({
    root,
    logLevel: 'error',
    plugins: [compression({ logLevel: 'silent' })],
    build: { outDir, emptyOutDir: true },
  })
  return outDir
}

/**
 * Every run gets a new phone, so nothing is cached from the run before. `stored` goes into
 * localStorage before the page's scripts run; without it the app starts signed out.
 */
function measureStart(browser: Browser, address: string, ready: string, stored?: Record<string, unknown>) {
  const measure = async () => {
    const page = await newPhone(browser, stored)
    const cost = await measureLoad(page, address, ready)
    await page.context().close()
    return cost
  }
  // The run with the middle time is taken whole, so its kilobytes belong to the same run as its
  // milliseconds.
  return middleOf(measure, ({ milliseconds }) => milliseconds)
}

/**
 * The last column is the time as a multiple of the empty page's: 3000 ms beside 1200 ms prints 2.5
 * x. The empty page measured against itself prints 1.0 x.
 */
function printStart(name: string, cost: LoadCost, empty: LoadCost): void {
  const ratio = (cost.milliseconds / empty.milliseconds).toFixed(1)
  console.log(
    `${name.padEnd(20)}${cost.kilobytes.toFixed(0).padStart(6)} KB${cost.milliseconds.toFixed(0).padStart(8)} ms${ratio.padStart(7)} x`,
  )
}

// The service below hands out `dist`, so the build has to finish before anything is measured.
await build({ logLevel: 'error' })
const emptyService = createSampleService({ pages: await buildEmptyPage() })
const service = createSampleService({ pages: 'dist' })
const [emptyAddress, address] = await Promise.all([emptyService.listen(), service.listen()])
const browser = await openBrowser()

const record = service.signIn(service.data.people.find(({ userId }) => userId === lin.userId)!)
/**
 * The keys are localStorage keys: each phone writes these values as JSON before the app starts,
 * which is what signs it in.
 */
const session = {
  lang: 2,
  token: record.token,
  lrstoken: record.lrsEnterpriseId,
  userInfo: record,
  lastNoticeVisit: new Date().toDateString(),
}

console.log(
  `Until a screen can be used, processor slowed ${SLOWDOWN} times (scripts and styles over the wire)`,
)
/**
 * Comes first because each row that follows is divided by it.
 */
const empty = await measureStart(browser, emptyAddress, 'main')
printStart('Empty page', empty, empty)
printStart('Sign-in', await measureStart(browser, `${address}/#/login`, 'button[type=submit]'), empty)
printStart(
  'Today',
  await measureStart(browser, `${address}/#/today`, '#app nav a, #app nav button', session),
  empty,
)
await printLesson(browser, service, session)
// Takes no service: it starts and fills one of its own, and replaces the session's token with one
// from there.
await printFeed(browser, session)
await printMentor(browser, service, session)
await printVideo(browser, service, session)
await printWalk(browser, service, session)
// It fills the sample data with rows that only it needs.
await printLongLists(browser, service, session)

// The pages go before the services that they talk to.
await browser.close()
await Promise.all([emptyService.close(), service.close()])
