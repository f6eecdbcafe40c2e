// What the service doesn't have it sends as null. Each screen opens here with replies that lack much: it still
// has something to say and a way back, and causes no error.
//
// `npx playwright test nulls.spec -g camps` tries one area. With pages from `npm run dev` (see support/fixtures.ts)
// the errors name the source files.
import { expect, lin, test } from './support/fixtures'
import { followRequests, GREY } from './support/rest'
import { SCREENS_BY_AREA } from './support/screens'

type Check = (value: unknown, name: string) => boolean

const isList: Check = (value) => Array.isArray(value)
const isRecord: Check = (value) => value instanceof Object && !Array.isArray(value)
/** Its records always have their ids and kinds. */
const isText: Check = (value, name) => typeof value === 'string' && !/(id|code|type)$/i.test(name)

/** A copy with null for the parts that `isGone` names, and with these rows before those of each list. */
function without(data: unknown, isGone: Check, rows: null[] = []): unknown {
  if (Array.isArray(data)) return [...rows, ...data.map((row) => without(row, isGone, rows))]
  if (!(data instanceof Object)) return data
  const parts = Object.entries(data)
  return Object.fromEntries(
    parts.map(([name, part]) => [name, isGone(part, name) ? null : without(part, isGone, rows)]),
  )
}

// One kind at a time: a null record would hide what the nulls in it do.
const REPLIES: Record<string, (data: unknown) => unknown> = {
  'no data': () => null,
  'no lists': (data) => without(data, isList),
  'rows without lists': (data) => without(data, (value, name) => isList(value, name) && name !== 'items'),
  'no records': (data) => without(data, isRecord),
  'no texts': (data) => without(data, isText),
  'null rows': (data) => without(data, () => false, [null]),
}

/** Without its entries the bottom menu leads nowhere. */
const ALWAYS_WHOLE = '/api/v2/c/system/getMenuList'

/** What else leads on where there is neither an arrow nor the bottom menu. */
const OTHER_WAYS: [screen: RegExp, selector: string][] = [
  // The shell has a bar of its own around it.
  [/^\/nativeVideoInfo/, '#app'],
  // The first screens, and those to which a link from outside leads.
  [/^\/(login|register|feedback|audioDetail|teamBuildingInvitation|shareTransfer)\b/, '#app :is(a, button)'],
]

/** Asks for nothing itself. */
const QUIET_SCREEN = '/setting/language'

/** What is wrong with the screen on show; runs in the browser. */
function findFaults({ grey, otherWay }: { grey: string; otherWay?: string }): string[] {
  const shown = (selector: string) =>
    [...document.querySelectorAll<HTMLElement>(selector)].filter((element) => element.checkVisibility())
  const hasText = ({ childNodes }: Element) =>
    [...childNodes].some((node) => node instanceof Text && node.data.trim())
  const isContent = (element: Element) =>
    !element.closest('header.bar, nav') &&
    (element.matches('img, input, textarea, video') || hasText(element))
  const leadsBack = ({ ariaLabel, innerText }: HTMLElement) => /^返回/.test(ariaLabel ?? innerText)

  const wrongText = /.{0,9}(undefined|null|NaN|Invalid Date).{0,9}/.exec(document.body.innerText)?.[0]
  const hasWayBack =
    shown('button').some(leadsBack) ||
    shown('nav [aria-current=page]').length > 0 ||
    (!!otherWay && shown(otherWay).length > 0)
  return [
    shown('#app *').some(isContent) ? '' : 'blank page',
    // The service has answered everything.
    shown('.try-again').length ? 'failed to load' : shown(grey).length ? 'grey for good' : '',
    hasWayBack ? '' : 'no way back',
    wrongText ? `shows "${wrongText}"` : '',
  ].filter(Boolean)
}

/** The message of an error and where it arose. */
function summary(error: string): string {
  const places = error.match(/\b(src|assets)\/[^\s)]+/g) ?? []
  return [error.split('\n')[0], ...places.slice(0, 3)].join('\n    ')
}

// What lies further down is in sight, too.
test.use({ viewport: { width: 375, height: 2500 } })

for (const [area, screens] of Object.entries(SCREENS_BY_AREA)) {
  test(`${area}: ${screens.map((route) => route.split('?')[0]).join(' ')}`, async ({ app, page }) => {
    const settle = followRequests(page)
    let replyWith = (data: unknown) => data
    await page.route(
      ({ pathname }) => pathname.startsWith('/api/') && pathname !== ALWAYS_WHOLE,
      async (call) => {
        const response = await call.fetch()
        const isJson = response.headers()['content-type']?.includes('json')
        if (!isJson) return call.fulfill({ response })
        const { data, ...envelope } = await response.json()
        await call.fulfill({ response, json: { ...envelope, data: replyWith(data) } })
      },
    )
    const start = async () => {
      await app.open(QUIET_SCREEN, { signedInAs: area === 'signin' ? undefined : lin })
      await settle(QUIET_SCREEN)
    }

    const faults: string[] = []
    await start()
    for (const route of screens) {
      for (const [variant, change] of Object.entries(REPLIES)) {
        const screen = `${route}, ${variant}`
        replyWith = change
        // With an address of its own the screen doesn't come from the view cache.
        await page.goto(`/#${route}${route.includes('?') ? '&' : '?'}try=${encodeURIComponent(variant)}`)
        await settle(screen)
        const otherWay = OTHER_WAYS.find(([pattern]) => pattern.test(route))?.[1]
        const found = await page.evaluate(findFaults, { grey: GREY, otherWay })
        // Leaving it may fail as well.
        await page.goto(`/#${QUIET_SCREEN}`)
        await settle(screen)
        const errors = app.unexpectedErrors().map(summary)
        app.errors.length = 0
        faults.push(...[...new Set([...errors, ...found])].map((fault) => `${screen}: ${fault}`))
        // An error may have left the app in pieces.
        if (errors.length) await start()
      }
    }
    expect(faults).toEqual([])
  })
}
