/*
 * Draws rich text inside a clickable card and checks who handles a tap: the text's own marks or
 * the card around them. Each case clicks the first element of the text, then presses Enter on it.
 * The router, the annex handler and the in-app link opener are mocks shared by all cases, so they
 * are cleared at the start of each.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { createApp, h, type App } from 'vue'
import RichText from './RichText.vue'

vi.mock('@/i18n', () => ({ t: (key: string) => key }))
/**
 * `vi.mock` is moved above the imports, so a mock its factory uses has to be created through
 * `vi.hoisted`.
 */
const openInAppLink = vi.hoisted(() => vi.fn())
vi.mock('@/core/links/links', () => ({ openInAppLink }))

let app: App
afterEach(() => app.unmount())
// Only the date is faked; real timers keep running.
vi.useFakeTimers({ toFake: ['Date'] })

const push = vi.fn()
const annex = vi.fn()

test.each([
  ['a link', '<a href="https://a.example/x">x</a>', false],
  ['a link into the app', '<a href="/lesson">x</a>', true],
  ["a link to the product's other site", '<a href="https://web.example.com/x">x</a>', false],
  ['a link that the screen takes over', '<a href="https://a.example/copy">x</a>', false],
  ['a person', '<i class="qvx_mention_user" euid="eu-1">x</i>', false],
  ['a theme that is closed', '<i class="qvx_mention_theme close_qvx_mention_theme" themeid="t">x</i>', true],
  ['an annex', '<i class="annexCode" attr-annexextid="a">x</i>', false],
  ['other words', '<b>x</b>', true],
])('a tap on %s reaches the card around the text or not', (_, html, goesOn) => {
  vi.clearAllMocks()
  window.vm = { $router: { push } as never }
  const onCard = vi.fn((event: Event) => event.preventDefault())
  const onLink = vi.fn((address: string, event: Event) => {
    if (address.endsWith('copy')) event.preventDefault()
  })
  const page = document.body.appendChild(document.createElement('div'))
  app = createApp(() => h('div', { onClick: onCard }, h(RichText, { html, annex, onLink })))
  app.mount(page)
  // A listener doesn't hear what happens in the millisecond in which it was added.
  vi.setSystemTime(Date.now() + 1)

  const mark = page.querySelector<HTMLElement>('.rich-text > *')!
  mark.click()
  expect(onCard).toHaveBeenCalledTimes(goesOn ? 1 : 0)
  // Every link is reported with its full address, so `/lesson` is expected resolved against the
  // page's location; text without a link reports nothing.
  expect(onLink.mock.calls.map(([address]) => address)).toEqual(
    (html.match(/(?<=href=")[^"]+/g) ?? []).map((href) => new URL(href, location.href).href),
  )
  // Other sites stand beside the app, not in its place.
  expect(openInAppLink).toHaveBeenCalledTimes(html.includes('/x"') ? 1 : 0)

  // The marks open by keyboard as by a tap.
  mark.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
  // Two calls mean one from the click and one from Enter.
  expect(push).toHaveBeenCalledTimes(html.includes('euid') ? 2 : 0)
  expect(annex).toHaveBeenCalledTimes(html.includes('annexCode') ? 2 : 0)
})
