/*
 * Sends real requests to a small local server that echoes method, address, content type and body,
 * so that the tests see what went over the wire. Three addresses stand apart: `/502` answers with
 * that status, `/page` with text that isn't JSON, and `/late` never. `beforeAll` has to finish
 * first, since it fills `service` with the base address.
 */
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { text } from 'node:stream/consumers'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { request } from './request'

/** Repeats what it was sent. */
const server = createServer(async (message, reply) => {
  const { method, url, headers } = message
  if (url === '/late') return
  const status = url === '/502' ? 502 : 200
  // The server has an origin of its own: without these headers XMLHttpRequest would keep its
  // replies back and refuse the JSON content type.
  reply.writeHead(status, { 'Access-Control-Allow-Origin': '*', 'Access-Control-Allow-Headers': '*' })
  if (url === '/page') return reply.end('<html>')
  reply.end(JSON.stringify([method, url, headers['content-type'], await text(message)]))
})
let service: string

beforeAll(async () => {
  // Port 0 lets the system pick a free one, known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, 'localhost', resolve))
  service = `http://localhost:${(server.address() as AddressInfo).port}`
})
afterAll(() => server.closeAllConnections())

test.each([
  [
    { url: '/a', params: { q: '林 一', ids: [1, 2], none: undefined } },
    '/a?q=%E6%9E%97+%E4%B8%80&ids%5B%5D=1&ids%5B%5D=2',
  ],
  [{ url: '/a?x=1', params: { page: 2 } }, '/a?x=1&page=2'],
  [{ url: '/a', params: {} }, '/a'],
])('the address of %j', async ({ url, params }, asked) => {
  // Without a body no content type is sent, and `JSON.stringify` turns the undefined header into
  // null.
  expect(await request({ url: service + url, params })).toEqual(['GET', asked, null, ''])
})

test('objects go out as JSON, texts as they are, and a reply may be one', async () => {
  const post = (data: unknown, headers?: Record<string, string>) =>
    request({ method: 'post', url: `${service}/a`, data, headers })
  expect(await post({ a: 1 })).toEqual(['POST', '/a', 'application/json', '{"a":1}'])
  const form = 'application/x-www-form-urlencoded'
  expect(await post('a=1', { 'Content-Type': form })).toEqual(['POST', '/a', form, 'a=1'])
  expect(await request({ url: `${service}/page` })).toBe('<html>')
})

test('a failure tells whether an answer came', async () => {
  await expect(request({ url: `${service}/502` })).rejects.toMatchObject({ status: 502 })
  await expect(request({ url: `${service}/late`, timeoutMs: 50 })).rejects.toMatchObject({
    status: undefined,
  })
  const controller = new AbortController()
  setTimeout(() => controller.abort('gone'), 50)
  const { signal } = controller
  await expect(request({ url: `${service}/late`, signal })).rejects.toBe('gone')
  // The signal is aborted already, so `request` rejects before it opens a call.
  await expect(request({ url: `${service}/a`, signal })).rejects.toBe('gone')
})
