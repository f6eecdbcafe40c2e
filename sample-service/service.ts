// The frame: routing, sessions, envelopes, and what tests read and steer. How to add an area: index.ts.
import type { Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { setTimeout as sleep } from 'node:timers/promises'
import { createAdaptorServer, type HttpBindings } from '@hono/node-server'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import { Hono, type Context, type Handler } from 'hono'
import type { LoginUserInfo } from '../src/platform/userRecord'
import { NO_LOGIN_PATHS } from '../src/core/service/publicPaths'
import { accountOf, Call, Failure } from './call'
import type * as sampleData from './data/index'
import type { Company, Person } from './data/people'
import { servePages } from './pages'
import { newId, toJson, type Lang } from './values'

type Env = { Bindings: HttpBindings; Variables: { params: Record<string, unknown>; lang: Lang } }

/** Returns the reply's `data`, or a whole `Response` for streams and files. */
export type Route = (call: Call) => unknown
export type Area = (service: SampleService) => void
export const defineArea = (area: Area) => area

/** One object with all that these objects hold. */
type Joined<Part> = (Part extends unknown ? (part: Part) => void : never) extends (all: infer All) => void
  ? All
  : never
type Data = typeof sampleData
export type SampleData = Joined<Data[keyof Data]>

export interface LoggedRequest {
  method: string
  /** Without the prefix: "/v1/login". */
  path: string
  query: Record<string, string>
  body: Record<string, unknown>
  headers: Record<string, string>
  time: Date
}

export interface SentCode {
  contact: string
  type: number
  code: string
  /** Milliseconds since 1970. */
  sentAt: number
  isUsed: boolean
}

/** What a test has a path answer. With a delay only, the path's own route answers, later. */
export interface Answer {
  code?: number
  message?: string
  data?: unknown
  /** HTTP status. */
  status?: number
  /** The body as it stands, in place of an envelope. */
  body?: string
  /** Ends the connection without a reply. */
  closed?: true
  /** Milliseconds, or something to wait for. */
  delay?: number | Promise<unknown>
}

const SUCCESS = 10001
type Prefix = '/api' | '/openapi' | '/xapi' | '/storage'

interface AddedRoute {
  method: 'get' | 'post'
  path: string
  handler: Handler<Env>
  area: string
}

export class SampleService {
  readonly #app = new Hono<Env>()
  readonly #sessions = new Map<string, { visitor: Person; company: Company }>()
  /** By method and path; what placeholders are called makes no difference. */
  readonly #routes = new Map<string, AddedRoute>()
  readonly #answers: { path: string; answer: Answer; always: boolean }[] = []
  #server?: Server
  /** Of the newest call that named one. The learning-record service isn't told any. */
  #lang: Lang = 2
  /** Whose routes are being added. */
  #area = ''

  readonly data: SampleData
  /** Where the service listens. */
  address = ''
  readonly requests: LoggedRequest[] = []
  /** One-time codes sent, the latest last. */
  readonly outbox: SentCode[] = []
  onCode?: (sent: SentCode) => void

  /** Adds a route of the service's API. */
  readonly get = this.#adder('get', '/api')
  readonly post = this.#adder('post', '/api')
  /** The open API of the single sign-on pages, the record service and the storage host. */
  readonly openapi = { get: this.#adder('get', '/openapi'), post: this.#adder('post', '/openapi') }
  readonly xapi = { get: this.#adder('get', '/xapi'), post: this.#adder('post', '/xapi') }
  readonly storage = { get: this.#adder('get', '/storage'), post: this.#adder('post', '/storage') }

  constructor(data: Data, areas: Record<string, Area>, pages?: string) {
    this.data = structuredClone(join(data))
    for (const prefix of ['/api', '/openapi', '/xapi', '/storage'] satisfies Prefix[]) {
      this.#app.use(`${prefix}/*`, (context, next) => this.#receive(context, prefix, next))
    }
    for (const [name, area] of Object.entries(areas)) {
      this.#area = name
      area(this)
    }
    // Whatever the order of the areas, paths with a placeholder answer for what the others leave.
    const routes = [...this.#routes.values()].sort((a, b) => looseness(a.path) - looseness(b.path))
    for (const { method, path, handler } of routes) this.#app[method](path, handler)
    for (const prefix of ['/api', '/openapi', '/xapi'] satisfies Prefix[]) {
      this.#app.all(`${prefix}/*`, (context) => {
        console.warn(`The sample service has no route for ${context.req.method} ${context.req.path}`)
        return envelope(context, { code: 404, message: 'No such path' })
      })
    }
    if (pages) servePages(this.#app, pages)
    this.#app.onError((error, context) => {
      if (error instanceof Failure) return envelope(context, error)
      // Pages that are left end their calls half-way.
      if (!context.req.raw.signal.aborted) console.error(error)
      return envelope(context, { code: 500, message: String(error) })
    })
  }

  /** Starts on this port, or on any free one; resolves with the address. */
  listen(port = 0): Promise<string> {
    const server = createAdaptorServer({ fetch: this.#app.fetch }) as Server
    this.#server = server
    return new Promise((resolve, reject) => {
      server.once('error', reject)
      server.listen(port, 'localhost', () => {
        this.address = `http://localhost:${(server.address() as AddressInfo).port}`
        resolve(this.address)
      })
    })
  }

  close(): Promise<void> {
    return new Promise((resolve) => {
      if (!this.#server) return resolve()
      this.#server.close(() => resolve())
      this.#server.closeAllConnections()
    })
  }

  /** Opens a session, in one of the person's companies; returns the record that every sign-in answers with. */
  signIn(person: Person, company?: Company): LoginUserInfo {
    const token = newId()
    // Tests name people by the records that every service begins with.
    const own = this.data.people.find(({ userId }) => userId === person.userId) ?? person
    const { enterpriseId, enterpriseName } = company ?? own
    this.#sessions.set(token, { visitor: own, company: { enterpriseId, enterpriseName } })
    return accountOf(own, { enterpriseId, enterpriseName }, token)
  }

  signOut(token: string): void {
    this.#sessions.delete(token)
  }

  signOutEverywhere(person: Person): void {
    for (const [token, { visitor }] of this.#sessions)
      if (visitor.userId === person.userId) this.signOut(token)
  }

  /** Sets what the next call of a path (without its prefix) gets, or with `always` every one from now on. */
  reply(path: string, answer: Answer, { always = false } = {}): void {
    this.#answers.push({ path, answer, always })
  }

  /** Keeps the next call of a path waiting until the returned function is called. */
  hold(path: string): () => void {
    let release = () => {}
    this.reply(path, { delay: new Promise<void>((resolve) => (release = resolve)) })
    return release
  }

  /** The calls of a path so far. */
  requestsTo(path: string): LoggedRequest[] {
    return this.requests.filter((request) => request.path === path)
  }

  #adder(method: 'get' | 'post', prefix: Prefix) {
    const needsSession = (path: string) => prefix === '/api' && !NO_LOGIN_PATHS.has(path)
    return (pattern: string, route: Route, { isPublic = !needsSession(pattern) } = {}) => {
      this.#addRoute(method, prefix + pattern, async (context) => {
        const { headers } = context.req.raw
        const { visitor, company } = this.#sessions.get(headers.get('token') ?? '') ?? {}
        const path = decodeURIComponent(context.req.path.slice(prefix.length))
        const call = new Call(path, headers, context.get('params'), context.get('lang'), visitor, company)
        if (!isPublic) void call.user
        const data = await route(call)
        return data instanceof Response ? data : envelope(context, { code: SUCCESS, data })
      })
    }
  }

  #addRoute(method: 'get' | 'post', path: string, handler: Handler<Env>): void {
    const name = `${method.toUpperCase()} ${path.replace(/:\w+/g, ':')}`
    const other = this.#routes.get(name)
    if (other) throw new Error(`"${other.area}" and "${this.#area}" both answer ${name}`)
    this.#routes.set(name, { method, path, handler, area: this.#area })
  }

  async #receive(context: Context<Env>, prefix: Prefix, next: () => Promise<void>): Promise<Response | void> {
    const { req } = context
    const path = req.path.slice(prefix.length)
    const query = req.query()
    const body = await readBody(context)
    context.set('params', { ...query, ...body })
    const lang = req.header('lang')
    if (lang) this.#lang = lang === '1' ? 1 : 2
    context.set('lang', this.#lang)
    this.requests.push({ method: req.method, path, query, body, headers: req.header(), time: new Date() })

    const index = this.#answers.findIndex((entry) => entry.path === path)
    if (index < 0) return next()
    const { answer, always } = this.#answers[index]!
    if (!always) this.#answers.splice(index, 1)

    await (typeof answer.delay === 'number' ? sleep(answer.delay) : answer.delay)
    if (answer.closed) {
      context.env.incoming.socket.destroy()
      return RESPONSE_ALREADY_SENT
    }
    const { code = SUCCESS, message, data, status = 200, body: text } = answer
    if (text !== undefined) return new Response(text, { status })
    if (answer.code === undefined && data === undefined && status === 200) return next()
    return envelope(context, { code, message, data }, status)
  }
}

/** The records of all files in one object; a name stands in one file only. */
function join(files: Data): SampleData {
  const owners = new Map<string, string>()
  for (const [file, records] of Object.entries(files)) {
    for (const name of Object.keys(records)) {
      if (owners.has(name)) throw new Error(`"${owners.get(name)}" and "${file}" both hold "${name}"`)
      owners.set(name, file)
    }
  }
  return Object.assign({}, ...Object.values(files))
}

const looseness = (path: string) => (path.includes('*') ? 2 : Number(path.includes(':')))

function envelope(
  context: Context<Env>,
  content: { code: number; message?: string; data?: unknown },
  status = 200,
) {
  const { code, message = '', data } = content
  const headers = { 'Content-Type': 'application/json; charset=utf-8' }
  return new Response(toJson(context.get('lang'), { code, message, data }), { status, headers })
}

async function readBody({ req }: Context): Promise<Record<string, unknown>> {
  if (req.method === 'GET') return {}
  const type = req.header('content-type') ?? ''
  if (type.includes('form')) return req.parseBody()
  if (type.includes('octet-stream')) return { bytes: new Uint8Array(await req.arrayBuffer()) }
  const text = await req.text()
  return text ? JSON.parse(text) : {}
}
