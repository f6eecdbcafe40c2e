// What holds for every screen: people who don't see well can use it, and nothing runs off its side, however
// long the names are. A screen is a row of `support/screens.ts`.
import AxeBuilder from '@axe-core/playwright'
import { expect, lin, test } from './support/fixtures'
import { SCREENS } from './support/screens'

const WCAG = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa']
const LONG_NAME = 'maximiliane.von-hohenstein-oberhausen@example-company.com'

// A message that is fading has less contrast than it has to be read with.
test.use({ contextOptions: { reducedMotion: 'reduce' } })

for (const route of SCREENS) {
  test(route, async ({ app, page, service }) => {
    const person = service.data.people.find(({ userId }) => userId === lin.userId)!
    Object.assign(person, { realname: LONG_NAME, displayName: LONG_NAME })
    const isGuest = /login|register|password|shareTransfer/.test(route)
    // English texts are the longer ones.
    await app.open(route, { lang: 1, signedInAs: isGuest ? undefined : lin })
    await page.waitForLoadState('networkidle')
    // The app's size follows the width of the window.
    const { violations } = await new AxeBuilder({ page })
      .withTags(WCAG)
      .disableRules('meta-viewport')
      .analyze()
    const faults = violations.flatMap(({ id, nodes }) =>
      nodes.map(({ html, any }) => `${id}: ${html.slice(0, 200)} ${any[0]?.message ?? ''}`),
    )
    expect(faults).toEqual([])

    for (const width of [320, 414, 812]) {
      await page.setViewportSize({ width, height: 375 })
      const pageWidth = await page.evaluate(() => document.documentElement.scrollWidth)
      expect(pageWidth, `in a window ${width} px wide`).toBeLessThanOrEqual(width)
    }
  })
}
