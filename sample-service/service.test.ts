// @vitest-environment node
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { lin, PASSWORD } from './data/people'
import { createSampleService } from './index'
import * as data from './data/index'
import { defineArea, SampleService } from './service'

let service: SampleService
let headers: Record<string, string>

beforeEach(async () => {
  service = createSampleService()
  await service.listen()
  headers = { token: service.signIn(lin).token }
})
afterEach(() => {
  vi.useRealTimers()
  return service.close()
})

const get = async (path: string) => (await fetch(`${service.address}/api${path}`, { headers })).json()
const codeOf = async (path: string) => (await get(path)).code

test('signs in by any of the account names, in the language of the caller', async () => {
  const signIn = async (username: string, password: string, lang: string) => {
    const body = new URLSearchParams({ username, password })
    return (
      await fetch(`${service.address}/api/v1/login`, { method: 'POST', body, headers: { lang } })
    ).json()
  }
  for (const name of [lin.phone!, lin.email!, lin.studentId])
    expect(await signIn(name, PASSWORD, '1')).toMatchObject({ code: 10001, data: { realname: 'Lin Yi' } })
  expect(await signIn(lin.phone!, 'wrong', '2')).toMatchObject({ code: 10011, message: '账号或密码错误' })
})

test('one-time codes are good once, for five minutes, and not too many are sent', async () => {
  const send = () => codeOf(`/v2/user/account/sendCode?type=1&phone=${lin.phone}`)
  const check = (code: string) => codeOf(`/v2/user/account/checkCode?type=1&phone=${lin.phone}&code=${code}`)
  const latest = () => service.outbox.at(-1)!

  await send()
  expect(await check('000000')).toBe(10013)
  expect(await check(latest().code)).toBe(10001)
  expect(await check(latest().code)).toBe(10013)

  await send()
  latest().sentAt -= 6 * 60_000
  expect(await check(latest().code)).toBe(10014)

  const answers = [await send(), await send(), await send(), await send(), await send()]
  expect(answers).toEqual([10001, 10001, 10001, 10001, 10010])
})

test('the storage host takes a signed form and gives the file back; it refuses every other', async () => {
  const { data: policy } = await get('/v2/user/helpFeedback/postFile')
  const fields: [string, string | Blob][] = [
    ['name', 'note'],
    ['key', `${policy.dir}note 1.txt`],
    ['policy', policy.policy],
    ['OSSAccessKeyId', policy.accessid],
    ['callback', policy.callback],
    ['success_action_status', '200'],
    ['signature', policy.signature],
    ['file', new File(['hello'], 'note.txt', { type: 'text/plain' })],
  ]
  const upload = (pairs: [string, string | Blob][]) => {
    const body = new FormData()
    pairs.forEach(([name, value]) => body.append(name, value))
    return fetch(policy.host, { method: 'POST', body })
  }
  const withField = (name: string, value: string) =>
    fields.map((field): [string, string | Blob] => (field[0] === name ? [name, value] : field))

  const { code, data } = await (await upload(fields)).json()
  expect(code).toBe(10001)
  expect(data.fileName).toBe(`${policy.dir}note 1.txt`)
  expect(await (await fetch(data.uploadUrl, { headers: { range: 'bytes=1-2' } })).text()).toBe('el')

  expect((await upload(fields.toReversed())).status).toBe(400)
  expect((await upload(withField('key', 'other/note.txt'))).status).toBe(403)
  expect((await upload(withField('signature', 'forged'))).status).toBe(403)
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60 * 60_000 })
  expect((await upload(fields)).status).toBe(403)
})

test('a test steers what a path answers', async () => {
  const path = '/v2/c/system/getMenuList'
  service.reply(path, { code: 10052 })
  service.reply(path, { status: 503, body: '<html>' })
  service.reply(path, { closed: true })
  expect(await codeOf(path)).toBe(10052)
  expect((await fetch(`${service.address}/api${path}`)).status).toBe(503)
  await expect(get(path)).rejects.toThrow()
  expect(await codeOf(path)).toBe(10001)

  const release = service.hold(path)
  const held = codeOf(path)
  await vi.waitFor(() => expect(service.requestsTo(path)).toHaveLength(5))
  release()
  expect(await held).toBe(10001)
})

test('two areas with one path or one name of records are told apart at the start', () => {
  const notes = defineArea(({ get }) => get('/v2/notes/:id', () => undefined))
  const books = defineArea(({ get }) => get('/v2/notes/:name', () => undefined))
  expect(() => new SampleService(data, { notes, books })).toThrow(
    '"notes" and "books" both answer GET /api/v2/notes/:',
  )
  const doubled = Object.assign({ diaryData: { posts: [] } }, data)
  expect(() => new SampleService(doubled, {})).toThrow('"diaryData" and "postsData" both hold "posts"')
})
