// Browser tests: each has a sample service of its own, which serves the built app and its data.
//
//   import { test, expect, lin } from './support/fixtures'
//
//   test('a learner saves a note', async ({ app, page, service }) => {
//     await app.open('/notes', { signedInAs: lin })
//     await page.getByRole('button', { name: '保存' }).click()
//     await expect(page.getByText('已保存')).toBeVisible()
//     expect(service.data.notes[0]).toMatchObject({ title: '第一条' })
//   })
//
// Steering the service: `service.reply('/v2/notes/save', { code: 10023, message: '…' })` answers the next
// call so, `service.hold(path)` keeps it waiting until the returned function is called, and
// `service.requestsTo(path)` tells what the app sent. An error in the browser's console fails the test
// unless `app.expectError(…)` names it.
//
// The app must be built (`npm run build`). While you work, `PAGES=ADDRESS npx playwright test NAME` takes
// the pages of a running `npm run dev` instead.
import { fileURLToPath } from 'node:url'
import { test as base, expect, type Page } from '@playwright/test'
import { lin, PASSWORD, type Person } from '../../sample-service/data/people'
import { createSampleService } from '../../sample-service/index'
import type { SampleService } from '../../sample-service/service'
import { toJson, type Lang } from '../../sample-service/values'

export { expect }
export { chen, lin, newcomer, wang, zhou } from '../../sample-service/data/people'

const PAGES = process.env.PAGES ?? fileURLToPath(new URL('../../dist', import.meta.url))
const IPHONE = 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148'

interface Opening {
  signedInAs?: Person
  lang?: Lang
  viewport?: { width: number; height: number }
  /** The native shell around the page; `app.shellCalls` tells what it was asked. */
  shell?: 'android' | 'harmony' | 'ios'
  userAgent?: string
  /** More of what the browser has stored, by key. */
  stored?: Record<string, unknown>
  /** Lets the day's notices and the request to complete one's name come up. */
  prompts?: boolean
}

interface ShellCall {
  method: string
  data: unknown
}

/** Puts a stand-in for the native shell into the page; runs in the browser. */
function installShell({ shell, lang }: { shell: Opening['shell']; lang: Lang }): void {
  const record = (method: string, text?: string) =>
    void (window as unknown as { recordShellCall(...call: unknown[]): void }).recordShellCall(method, text)
  if (shell === 'ios') {
    const postMessage = (text: string) => {
      const { method, data } = JSON.parse(text)
      record(method, JSON.stringify(data))
    }
    Object.assign(window, { webkit: { messageHandlers: { qvx2cNative: { postMessage } } } })
    return
  }
  const bridge = new Proxy(
    {},
    {
      get: (_, method: string) => (text?: string) => {
        record(method, text)
        return method === 'getLang' ? lang : undefined
      },
    },
  )
  Object.assign(window, { [shell === 'android' ? 'qvx2cNative' : 'qvx2cHarmony']: bridge })
}

/** A tap on a sheet that still comes up can hit what lies below its aim: it waits. Runs in the browser. */
function holdTaps(): void {
  const sheet = new CSSStyleSheet()
  sheet.replaceSync("[class*='van-popup-slide'][class*='-enter-active'] { pointer-events: none }")
  document.adoptedStyleSheets.push(sheet)
}

export class App {
  readonly shellCalls: ShellCall[] = []
  readonly errors: string[] = []
  /** Pages from `npm run dev` miss its socket here, and it may still be preparing libraries. */
  readonly #expected: RegExp[] = process.env.PAGES ? [/websocket|504/i] : []

  constructor(
    readonly page: Page,
    readonly service: SampleService,
  ) {
    page.on('pageerror', (error) => this.errors.push(error.stack || String(error)))
    page.on('console', (message) => {
      if (message.type() === 'error') this.errors.push(message.text())
    })
  }

  /** Loads the page afresh on a screen: `open('/lesson?code=1')`. Without options the browser keeps what it has. */
  async open(route: string, options?: Opening): Promise<void> {
    await this.page.goto('about:blank')
    if (options) await this.#prepare(options)
    await this.page.goto(`/#${route}`)
  }

  /** Fills in the sign-in screen. */
  async signIn(person: Person = lin): Promise<void> {
    const { page } = this
    await page.getByPlaceholder('手机号 / 邮箱 / 学号').fill(person.email!)
    await page.getByPlaceholder('你的密码').fill(PASSWORD)
    await page.getByRole('checkbox').click()
    await page.getByRole('button', { name: '登录', exact: true }).click()
  }

  /** What the app has stored in the browser. */
  async stored<T = unknown>(key: string): Promise<T> {
    // The context knows it even while a page loads.
    const { origins } = await this.page.context().storageState()
    const items = origins.find(({ origin }) => origin === this.service.address)?.localStorage ?? []
    return JSON.parse(items.find(({ name }) => name === key)?.value ?? 'null')
  }

  /** Lets errors of the console pass that match. */
  expectError(text: RegExp): void {
    this.#expected.push(text)
  }

  unexpectedErrors(): string[] {
    return this.errors.filter((error) => !this.#expected.some((text) => text.test(error)))
  }

  async #prepare({
    signedInAs,
    lang = 2,
    viewport,
    shell,
    userAgent,
    stored,
    prompts,
  }: Opening): Promise<void> {
    const { page, service } = this
    if (viewport) await page.setViewportSize(viewport)
    const agent = userAgent ?? (shell === 'ios' ? IPHONE : undefined)
    if (agent)
      await page.addInitScript((value) => Object.defineProperty(navigator, 'userAgent', { value }), agent)
    if (shell) await page.addInitScript(installShell, { shell, lang })

    const person = service.data.people.find(({ userId }) => userId === signedInAs?.userId)
    const record = person && service.signIn(person)
    const values = {
      lang,
      ...(record && { token: record.token, lrstoken: record.lrsEnterpriseId, userInfo: record }),
      ...(!prompts && { lastNoticeVisit: new Date().toDateString(), isNotRemindAgain: true }),
      ...stored,
    }
    const localStorage = Object.entries(values).map(([name, value]) => ({ name, value: toJson(lang, value) }))
    await page
      .context()
      .setStorageState({ cookies: [], origins: [{ origin: service.address, localStorage }] })
  }
}

export const test = base.extend<{ pages: string; service: SampleService; app: App }>({
  pages: PAGES,
  service: async ({ pages }, use) => {
    const service = createSampleService({ pages })
    await service.listen()
    await use(service)
    await service.close()
  },
  baseURL: ({ service }, use) => use(service.address),
  page: async ({ page }, use) => {
    await page.addInitScript(holdTaps)
    await use(page)
  },
  app: async ({ page, service }, use) => {
    const app = new App(page, service)
    await page.exposeFunction('recordShellCall', (method: string, text?: string) => {
      app.shellCalls.push({ method, data: text ? JSON.parse(text) : text })
    })
    await use(app)
    expect(app.unexpectedErrors(), 'errors in the browser').toEqual([])
  },
})
