import type { PageResult } from '../src/core/service/http'
import { ResultCode } from '../src/core/service/resultCodes'
import type { LoginUserInfo } from '../src/platform/userRecord'
import { personalTenant, tenant, type Company, type Person } from './data/people'
import { inLang, textIn, type Lang } from './values'

/** A refusal: `throw fail(ResultCode.WRONG_CODE, 'Wrong code')` answers with that envelope. */
export class Failure extends Error {
  constructor(
    readonly code: number,
    message: string,
    readonly data?: unknown,
  ) {
    super(message)
  }
}

export const fail = (code: number, message = '', data?: unknown) => new Failure(code, message, data)

/** The record that a call names: `found(notes.find(…))`; without one the call is refused. */
export function found<T>(record: T | undefined, code: number = ResultCode.INPUT_MISSING, message = ''): T {
  if (record === undefined) throw fail(code, message)
  return record
}

/** What a sign-in answers with. The app works out the user's name from those that the profile editor changes. */
export const accountOf = (
  person: Person,
  { enterpriseId, enterpriseName }: Company,
  token: string,
): LoginUserInfo & Company =>
  Object.assign({ ...person, token }, { enterpriseId, enterpriseName, displayName: undefined })

/** One call of the app, as a route sees it. */
export class Call {
  constructor(
    /** Decoded and without the prefix: "/v1/login". */
    readonly path: string,
    readonly headers: Headers,
    /** The query and the body's fields. The app leaves empty texts and zeros out. */
    readonly params: Record<string, unknown>,
    readonly lang: Lang,
    /** The signed-in user, if any. */
    readonly visitor: Person | undefined,
    /** In which company this session is: on another phone, the same user may be in another one. */
    readonly company: Company = tenant,
  ) {}

  get token(): string {
    return this.headers.get('token') ?? ''
  }

  /** Where the app has asked: some texts hold full addresses. */
  get origin(): string {
    return `http://${this.headers.get('host')}`
  }

  /** The signed-in user; a guest gets a 401. */
  get user(): Person {
    if (this.visitor) return this.visitor
    throw fail(ResultCode.SESSION_EXPIRED, inLang({ zh: '登录已过期', en: 'Session expired' }))
  }

  /** Whose content is open, by the company's id: people without a company are guests of the first one. */
  get home(): string {
    const { enterpriseId } = this.company
    return enterpriseId === personalTenant.enterpriseId ? tenant.enterpriseId : enterpriseId
  }

  /** The record of this session, as its sign-in answered with it. */
  get account(): LoginUserInfo & Company {
    return accountOf(this.user, this.company, this.token)
  }

  /** The same question, asked for somebody else. */
  as(visitor: Person): Call {
    return new Call(this.path, this.headers, this.params, this.lang, visitor, this.company)
  }

  /** A parameter as text, '' when it was left out. */
  text(name: string): string {
    return String(this.params[name] ?? '')
  }

  /** A text that was edited. What comes back as its caller was shown it stays as it is, in both languages. */
  edited(name: string, known = ''): string {
    const text = this.text(name)
    return text === textIn(this.lang, known) ? known : text
  }

  /** A parameter as number, 0 when it was left out. */
  number(name: string): number {
    return Number(this.params[name]) || 0
  }

  /** A list parameter, empty when it was left out. */
  list<T = string>(name: string): T[] {
    const value = this.params[name]
    return Array.isArray(value) ? (value as T[]) : []
  }

  /** Whether one of these texts, as the caller reads them, holds what is searched for. */
  finds(key: string, ...texts: string[]): boolean {
    return texts.some((text) => textIn(this.lang, text).toLowerCase().includes(key.toLowerCase()))
  }

  /** The rows of the signed-in user. */
  own<T extends { userId?: string }>(rows: T[]): T[] {
    const { userId } = this.user
    return rows.filter((row) => row.userId === userId)
  }

  /**
   * The page of these rows that the call asks for, each as `show` makes it; feeds go on after the post
   * `lastIncId`.
   */
  page<T extends object, Shown = T>(
    rows: T[],
    show = (row: T) => row as unknown as Shown,
  ): PageResult<Shown> {
    const size = this.number('limit') || 20
    const last = this.number('lastIncId')
    const lastRow = last ? rows.findIndex((row) => 'incId' in row && row.incId === last) : -1
    const start = lastRow >= 0 ? lastRow + 1 : (Math.max(this.number('page'), 1) - 1) * size
    return { items: rows.slice(start, start + size).map(show), count: rows.length }
  }
}
