// What the tests of the sample service share: each has a service of its own and calls it as somebody.
import { afterEach, beforeEach, vi } from 'vitest'
import type { Person } from './data/people'
import { createSampleService } from './index'
import type { SampleService } from './service'

export let service: SampleService
beforeEach(async () => {
  service = createSampleService()
  await service.listen()
})
afterEach(() => {
  vi.useRealTimers()
  return service.close()
})

/** Calls with a session or as a guest; resolves with the whole reply. */
export async function ask(path: string, token = '', body?: object, more: Record<string, string> = {}) {
  const request = body && { method: 'POST', body: JSON.stringify(body) }
  const headers = { 'Content-Type': 'application/json', ...(token && { token }), ...more }
  return (await fetch(`${service.address}/api${path}`, { ...request, headers })).json()
}

/** Calls as this person; resolves with the reply's data. */
export const as = (person: Person, headers?: Record<string, string>) => async (path: string, body?: object) =>
  (await ask(path, service.signIn(person).token, body, headers)).data
