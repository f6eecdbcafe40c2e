// What holds for every screen: people who don't see well can use it, and nothing runs off its side, however
// long names and titles are. A screen is a row of `support/screens.ts`.
import AxeBuilder from '@axe-core/playwright'
import { textIn } from '../sample-service/values'
import { expect, lin, test } from './support/fixtures'
import { followRequests } from './support/rest'
import { SCREENS_BY_AREA } from './support/screens'

const PHONE = { width: 375, height: 812 }
const WCAG = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa']
const LONG_NAME = 'maximiliane.von-hohenstein-oberhausen@example-company.com'
/** A very long word, and a text without a space */
const LONG_END =
  ' Arbeitnehmerueberlassungsrahmenvereinbarungsverhandlung 在跨部门周会上先讲事实再讲影响最后约定下一步'

/** Marks behind a title, and rows of people */
const SHORT = new Set(['tags', 'ahaUsers'])

// What people read differs in the two languages.
const isTitle = (key: string, value: unknown) =>
  /(name|title)$/i.test(key) && typeof value === 'string' && textIn(1, value) !== textIn(2, value)

/** Lengthens the titles of all that the data holds: lessons, camps, plans, blocks of a lesson. */
function lengthenTitles(data: object, seen = new Set<object>()): void {
  if (seen.has(data)) return
  seen.add(data)
  for (const [key, value] of Object.entries(data)) {
    if (SHORT.has(key)) continue
    if (value instanceof Object) lengthenTitles(value, seen)
    else if (isTitle(key, value)) Object.assign(data, { [key]: value + LONG_END })
  }
}

/** Settles when half a second has changed nothing: long lists come bit by bit. Runs in the browser. */
function waitUntilDrawn(): Promise<void> {
  return new Promise((resolve) => {
    const finish = () => {
      observer.disconnect()
      resolve()
    }
    let timer = setTimeout(finish, 500)
    const observer = new MutationObserver(() => {
      clearTimeout(timer)
      timer = setTimeout(finish, 500)
    })
    observer.observe(document.body, { childList: true, subtree: true })
  })
}

// A message that is fading has less contrast than it has to be read with.
test.use({ contextOptions: { reducedMotion: 'reduce' } })

for (const [area, screens] of Object.entries(SCREENS_BY_AREA)) {
  test(`${area}: ${screens.map((route) => route.split('?')[0]).join(' ')}`, async ({
    app,
    page,
    service,
  }) => {
    const settle = followRequests(page)
    const person = service.data.people.find(({ userId }) => userId === lin.userId)!
    Object.assign(person, { realname: LONG_NAME, displayName: LONG_NAME })
    lengthenTitles(service.data)
    // English texts are the longer ones.
    await app.open(screens[0]!, { lang: 1, signedInAs: area === 'signin' ? undefined : lin })

    const faults: string[] = []
    for (const route of screens) {
      await page.setViewportSize(PHONE)
      await page.goto(`/#${route}`)
      await settle(route)
      await page.evaluate(waitUntilDrawn)
      const { violations } = await new AxeBuilder({ page })
        .withTags(WCAG)
        .disableRules('meta-viewport')
        .analyze()
      for (const { id, nodes } of violations)
        for (const { html, any } of nodes)
          faults.push(`${route}: ${id}: ${html.slice(0, 200)} ${any[0]?.message ?? ''}`)

      // The app's size follows the width of the window.
      for (const width of [320, 414, 812]) {
        await page.setViewportSize({ width, height: 375 })
        const pageWidth = await page.evaluate(() => document.documentElement.scrollWidth)
        if (pageWidth > width) faults.push(`${route}: ${pageWidth} px wide in a window of ${width} px`)
      }
    }
    expect(faults).toEqual([])
  })
}
