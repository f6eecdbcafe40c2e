// How long a camp's path and a talk with the mentor halt the phone when there is much on them: when they open, and
// when the view cache brings them back.
import type { Browser } from '@playwright/test'
import { ToolbarCode } from '../../src/core/service/kinds'
import type { SampleService } from '../../sample-service/service'
import { measureFrames, newPhone } from './measure'

const ROWS = 300
const MODULES = 10
const STAY_MS = 4000

/**
 * Goes round the given rows until there are `length` of them. Each is a shallow copy with its
 * position in `row`: three rows repeated to five give the originals 0, 1, 2, 0, 1 with `row` 0 to
 * 4.
 */
const repeat = <Row extends object>(rows: Row[], length: number) =>
  Array.from({ length }, (_, i) => ({ ...rows[i % rows.length]!, row: i }))

/**
 * Changes the sample path in place and returns the route that opens it.
 */
function fillPath({ data }: SampleService): string {
  const items = data.campPaths
    .flatMap(({ modules }) => modules.flatMap((module) => module.items))
    .filter(({ toolbarCode }) => toolbarCode !== ToolbarCode.Video)
  const path = data.campPaths.find(({ planPathId }) => planPathId === 'path-feedback')!
  const many = repeat(items, ROWS)
  // Copies the first module ten times and deals the items out by remainder: module 3 gets rows 3,
  // 13, 23 up to 293, so each module holds 30.
  path.modules = repeat(path.modules.slice(0, 1), MODULES).map((module) => ({
    ...module,
    items: many.filter(({ row }) => row % MODULES === module.row),
  }))
  return `/activity?activityId=${path.activityId}`
}

/**
 * The turns need ids of their own, since the copies would otherwise share those of the originals.
 */
function fillTalk({ data }: SampleService): string {
  const talk = data.mentorConversations[0]!
  talk.turns = repeat(talk.turns, ROWS).map((turn) => ({ ...turn, turnId: `long-${turn.row}` }))
  return `/aiMentor?conversationId=${talk.conversationId}`
}

export async function printLongLists(
  browser: Browser,
  service: SampleService,
  session: Record<string, unknown>,
): Promise<void> {
  console.log(`\nA list of ${ROWS} rows, longest frame when it opens and when it comes back`)
  for (const [name, route] of [
    ['A camp’s path', fillPath(service)],
    ['A talk', fillTalk(service)],
  ] as const) {
    const page = await newPhone(browser, session)
    const open = async (to: string) => {
      // Changing only the hash keeps the document alive, and with it whatever the app has cached.
      await page.evaluate((path) => void (location.hash = path), to)
      await page.waitForTimeout(STAY_MS)
    }
    // The code is there already.
    await page.goto(`${service.address}/#${route.replace(/\?.*/, '')}`)
    await page.waitForTimeout(STAY_MS)
    // Leaves the screen first, so that the measured step is a real change of route. The first
    // opening has to draw the rows; the second comes after the same detour and shows what the
    // return costs.
    await open('/setting')
    const first = await measureFrames(page, () => open(route))
    await open('/setting')
    const back = await measureFrames(page, () => open(route))
    await page.context().close()
    console.log(
      `${name.padEnd(20)}${first.longest.toFixed(0).padStart(5)} ms${back.longest.toFixed(0).padStart(8)} ms`,
    )
  }
}
