/*
 * Mounts the page header with a real router to check when its back button appears, where that
 * button leads and how the bar's look follows the scroll offset. Each test begins at `/a` with a
 * fresh copy of the header's module, because that module keeps state between headers. `showHeader`
 * therefore imports the component only when called, after the reset. Apps it mounts are gathered
 * in `apps` and unmounted after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, nextTick, type App } from 'vue'
import { createRouter, createWebHashHistory, type Router } from 'vue-router'

const apps: App[] = []
let router: Router

beforeEach(async () => {
  vi.resetModules()
  const routes = ['/today', '/a', '/b'].map((path) => ({ path, component: {} }))
  router = createRouter({ history: createWebHashHistory(), routes })
  await router.replace('/a')
})
afterEach(() => {
  // `splice(0)` empties the shared list while handing over its apps, so none is unmounted twice.
  for (const app of apps.splice(0)) app.unmount()
  vi.restoreAllMocks()
})

/** Shows a header; its module remembers the first one until the modules are reset. */
async function showHeader(props: Record<string, unknown> = {}): Promise<HTMLElement> {
  const { default: QvxHeader } = await import('./QvxHeader.vue')
  const app = createApp(QvxHeader, props)
  apps.push(app)
  app.config.globalProperties.$t = ((key: string) => key) as never
  app.use(router)
  const page = document.createElement('div')
  app.mount(page)
  return page
}

const backButton = (page: HTMLElement) => page.querySelector<HTMLElement>('[aria-label="app.back2"]')

test.each([
  { case: 'a screen opened from another', length: 2, isShown: true },
  { case: 'the first page of the window', length: 1, isShown: false },
  { case: 'a shared link', length: 2, origin: 'share', isShown: false },
  { case: 'a tab root', length: 2, props: { isCampus: true }, isShown: false },
  {
    case: 'the mentor on a shared link',
    length: 1,
    origin: 'share',
    props: { isAIMentor: true },
    isShown: true,
  },
])('back button: $case', async ({ length, origin, props, isShown }) => {
  // The history length is faked before the header is mounted, since the test page's real history
  // grows with other tests.
  vi.spyOn(history, 'length', 'get').mockReturnValue(length)
  await router.replace({ path: '/a', query: { origin } })
  expect(!!backButton(await showHeader(props))).toBe(isShown)
})

test('back leads to Today from the first screen and one step back from later ones', async () => {
  const back = vi.spyOn(router, 'back').mockReturnValue()
  const replace = vi.spyOn(router, 'replace')

  // This header is the first since the modules were reset, so its screen `/a` counts as the entry
  // and back replaces it with Today.
  backButton(await showHeader({ isAIMentor: true }))?.click()
  expect(replace).toHaveBeenCalledWith('/today')
  expect(back).not.toHaveBeenCalled()

  // No reset happens in between, so the header on `/b` finds another screen remembered and steps
  // back.
  await router.push('/b')
  backButton(await showHeader({ isAIMentor: true }))?.click()
  expect(back).toHaveBeenCalledOnce()
})

test('the shadow comes at 60 px, the white bar after a cover at its own distance', async () => {
  const page = await showHeader({ isScrollShadow: true, whiteFrom: 88 })
  // The offsets run in order on one header; the final 0 shows that both looks are undone on the
  // way up.
  for (const [offset, looks] of [
    [59, ['lightSigns']],
    [60, ['lightSigns', 'castsShadow']],
    [88, ['darkSigns', 'lightBackground', 'castsShadow']],
    [0, ['lightSigns']],
  ] as const) {
    document.documentElement.scrollTop = offset
    window.dispatchEvent(new Event('scroll'))
    await nextTick()
    const classes = [...page.querySelector('.bar')!.classList]
    expect(classes.filter((name) => /Signs|Background|Shadow/.test(name))).toEqual(looks)
  }
})
