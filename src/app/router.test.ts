import { expect, test, vi } from 'vitest'
import type { Router } from 'vue-router'

// What the router leaves for later would run when the test's page is gone.
vi.useFakeTimers({ toFake: ['setTimeout'] })

/** A router as a page has it that has just started. */
async function startRouter(): Promise<Router> {
  vi.resetModules()
  return (await import('./router')).createAppRouter()
}

test('every screen can be meant from the start', async () => {
  const router = await startRouter()
  expect(router.resolve('/today').name).toBe('today')
  expect(router.resolve('/lesson?code=A')).toMatchObject({ name: 'lesson', query: { code: 'A' } })
  expect(router.resolve('/nowhere').name).toBe('404')
  expect((await startRouter()).hasRoute('lesson')).toBe(true)

  const late = await startRouter()
  await late.replace('/setting/language?from=setting')
  expect(late.currentRoute.value).toMatchObject({ name: 'language', query: { from: 'setting' } })
})
