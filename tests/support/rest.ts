// Tells when a screen has come to rest, for walks through many of them.
import { expect, type Page, type Request } from '@playwright/test'

/** The shapes of what is on its way. */
export const GREY = '.skeleton, .tiles'

/** Sections that begin with a pause of their own are grey for less. */
const GREY_MS = 1500

/** Returns a function that waits until the page has nothing more to ask for or to draw. */
export function followRequests(page: Page) {
  const open = new Set<Request>()
  let lastReply = 0
  const close = (request: Request) => {
    open.delete(request)
    lastReply = Date.now()
  }
  page.on('request', (request) => request.resourceType() !== 'media' && open.add(request))
  page.on('requestfinished', close)
  page.on('requestfailed', close)

  return async (screen: string) => {
    let idleTimes = 0
    const rest = async () => {
      const isGrey = await page.evaluate(async (grey) => {
        // Some parts come when somebody scrolls.
        window.dispatchEvent(new Event('scroll'))
        await new Promise((resolve) => requestIdleCallback(resolve, { timeout: 500 }))
        return [...document.querySelectorAll(grey)].some((element) => element.checkVisibility())
      }, GREY)
      const isWaiting = open.size > 0 || (isGrey && Date.now() - lastReply < GREY_MS)
      return (idleTimes = isWaiting ? 0 : idleTimes + 1)
    }
    await expect.poll(rest, { message: `${screen}: comes to rest`, intervals: [0] }).toBeGreaterThan(2)
  }
}
