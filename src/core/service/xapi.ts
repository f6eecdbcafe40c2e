// Learning records. Reporting never blocks or fails what the learner does.
import { readUserInfo } from '@/core/session/session'
import { buildQueryString, cleanParams, type QueryValue } from '@/core/texts/query'
import { currentCode } from '@/i18n'
import { phoneSystem } from '@/platform/host'
import { settings } from '@/platform/settings'
import { storage } from '@/platform/storage'
import { request } from './request'
import type { ApiEnvelope } from './results'

const ADL_VERBS = 'http://adlnet.gov/expapi/verbs/'
const ADL_ACTIVITIES = 'http://adlnet.gov/expapi/activities/'
const ACTIVITY_STREAMS = 'http://activitystrea.ms/schema/1.0/'
const W3ID = 'https://w3id.org/xapi/'
const TINCAN = 'http://id.tincanapi.com/'
/**
 * Names are appended to these prefixes with nothing between, so this setting must bring its own
 * separator at the end, as the fixed ones above do.
 */
const OWN_VERBS = settings.XAPI_VERB_NAMESPACE

/** The service compares these as exact texts, misspelt ones included. */
export const VERBS = {
  accessed: `${ACTIVITY_STREAMS}accessed`,
  registered: `${ADL_VERBS}registered`,
  loggedIn: `${W3ID}adl/verbs/logged-in`,
  experienced: `${ADL_VERBS}experienced`,
  commented: `${ADL_VERBS}commented`,
  replied: `${TINCAN}verb/replied`,
  delete: `${ACTIVITY_STREAMS}delete`,
  favorite: `${ACTIVITY_STREAMS}favorite`,
  unfavorite: `${ACTIVITY_STREAMS}unfavorite`,
  forwarded: `${W3ID}dod-isd/verbs/forwarded`,
  participate: `${OWN_VERBS}participate`,
  download: `${OWN_VERBS}download`,
  click: `${OWN_VERBS}click`,
  play: `${OWN_VERBS}play`,
  pause: `${OWN_VERBS}pause`,
  finishVideo: `${OWN_VERBS}finsh-video`,
  jumpVideo: `${OWN_VERBS}jump-video`,
} as const

/**
 * The values are sent as they stand, so a spelling such as `comunityTheme` is part of the data and
 * not just of the code.
 */
export const TYPES = {
  page: `${W3ID}rizovor/activities/page`,
  learningPlan: `${W3ID}rizovor/activities/learning-plan`,
  application: `${ACTIVITY_STREAMS}application`,
  lesson: `${ADL_ACTIVITIES}lesson`,
  theme: `${ADL_ACTIVITIES}theme`,
  communityTheme: `${ADL_ACTIVITIES}comunityTheme`,
  tips: `${ADL_ACTIVITIES}tips`,
  tools: `${ADL_ACTIVITIES}tools`,
  toolTask: `${ADL_ACTIVITIES}toolTask`,
  ugc: `${ADL_ACTIVITIES}ugc`,
  video: `${ADL_ACTIVITIES}video`,
  themeVideo: `${ADL_ACTIVITIES}uthemevideo`,
  seminar: `${ADL_ACTIVITIES}seminar`,
  catalog: `${ADL_ACTIVITIES}catalog`,
  certificate: `${ADL_ACTIVITIES}certificate`,
  activity: `${ADL_ACTIVITIES}activity`,
  extend: `${ADL_ACTIVITIES}extend`,
  category: `${TINCAN}activitytype/category`,
  discussion: `${TINCAN}activitytype/discussion`,
} as const

export interface XapiActor {
  realname?: string
  userId?: string
  enterpriseId?: string
  bind?: string
  enterpriseClassName?: string
  platform: string
  language: 'zh-CN' | 'en-US'
  userAgent: string
  version: string
}

/**
 * A flat record: `object`, `parent` and `grouping` have their type, name and description as fields
 * beside them. Only `verb` is required. No name here occurs in `XapiActor`; a shared one would
 * overwrite the actor's value in `sendStatement`.
 */
export interface XapiStatement {
  verb: string
  object?: string
  objectType?: string
  objectNameCN?: string
  objectDescriptionsCN?: string
  response?: string
  parent?: string
  parentType?: string
  parentNameCN?: string
  parentDescriptionsCN?: string
  grouping?: string
  groupingType?: string
  groupingNameCN?: string
  groupingDescriptionsCN?: string
  commentId?: string
  /** Seconds of learning time. */
  duration?: number
}

export function getXapiActor(): XapiActor {
  const user = readUserInfo()
  // `||` lets an empty name fall through to the next one. Every language code but `en` is reported
  // as `zh-CN`, and where no phone system is found the platform reads `test`.
  return {
    realname: user.realname || user.userName || user.studentId,
    userId: user.userId,
    enterpriseId: user.enterpriseId,
    bind: user.studentId,
    enterpriseClassName: user.enterpriseClassName,
    platform: phoneSystem() ?? 'test',
    language: currentCode === 'en' ? 'en-US' : 'zh-CN',
    userAgent: navigator.userAgent,
    version: settings.APP_VERSION,
  }
}

/** The address at which a screen can be opened: what a statement is about. */
export function pageObject(path: string, query: Record<string, QueryValue> = {}): string {
  return settings.H5_BASE_URL + path + buildQueryString(query)
}

/** Says that the learner shared something. */
export const forwarded = (object: string, objectType: string, name?: string, description?: string) => ({
  verb: VERBS.forwarded,
  object,
  objectType,
  objectNameCN: name,
  objectDescriptionsCN: description,
})

// The setting ends with a slash, the paths begin with one.
const BASE_URL = settings.XAPI_BASE_URL.replace(/\/$/, '')

/**
 * Resolves with the `data` inside the envelope and rejects with the envelope itself, not an Error,
 * so a catcher finds `code` and `message` on it. What `request` throws passes through unchanged.
 * The headers in `own` are spread last and replace a default of the same spelling.
 */
async function send<T>(method: 'get' | 'post', path: string, params: object = {}, own?: object): Promise<T> {
  const cleaned = cleanParams(params)
  // The credential is read from storage for each call, so one stored by a later sign-in serves the
  // next request.
  const envelope = await request<ApiEnvelope<T> | undefined>({
    method,
    url: BASE_URL + path,
    timeoutMs: 10_000,
    ...(method === 'get' ? { params: cleaned } : { data: cleaned }),
    headers: {
      Authorization: `Basic ${storage.get('lrstoken') ?? ''}`,
      'X-Experience-API-Version': '1.0.3',
      'Content-Type': 'application/json; charset=utf-8',
      ...own,
    },
  })
  // Success is the number 10001 alone; the text "10001" would be thrown too. A reply without an
  // envelope throws undefined, which is why `sendStatement` reads its error with `?.`.
  if (envelope?.code !== 10001) throw envelope
  return envelope.data as T
}

export const xapiGet = <T>(path: string, params?: object, headers?: object) =>
  send<T>('get', path, params, headers)
export const xapiPost = <T>(path: string, params?: object, headers?: object) =>
  send<T>('post', path, params, headers)

/** Reports a statement; nobody waits for it and a failure is only noted. */
export function sendStatement(statement: XapiStatement): void {
  const record = { ...getXapiActor(), ...statement }
  // These two verbs go to v1 as one JSON text in the field `xapi`; the others go to v2 with the
  // record's fields as the body. On the v1 way `cleanParams` gets just that one text, and it is
  // `JSON.stringify` that leaves out undefined fields, such as a missing `userId`.
  const isWhole = statement.verb === VERBS.registered || statement.verb === VERBS.accessed
  const sent = isWhole
    ? xapiPost('/v1/xapi/statement', { xapi: JSON.stringify(record) })
    : xapiPost('/v2/xapi/statement', record)
  // Without this catch a failed report would surface as an unhandled rejection, as the caller gets
  // no promise.
  sent.catch((error: Partial<ApiEnvelope> | undefined) =>
    console.warn('Learning record not sent', error?.code, error?.message),
  )
}
