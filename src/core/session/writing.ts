// Whose work it is that is being written and not sent, and where it waits. Components call `useWriting`.
import { beforeReload } from '@/platform/reload'
import { storage } from '@/platform/storage'
import type { UserRecord } from '@/platform/userRecord'
import { newestOf, type Changes } from './changes'
import { markOf } from './outsideSession'

/** Whose session it is: a user in a tenant; empty for guests. */
export const ownerOf = ({ userId, enterpriseId }: UserRecord) => (userId ? `${userId} ${enterpriseId}` : '')

/** Has the service not said yet whose session it is that a link or a cookie has brought? */
export const isUnsure = () => !!storage.get('isUserUnsure')

const sessionMark = (token = '') => `session ${markOf(token)}`

/**
 * To whom what is written now belongs: to a user in a tenant, or to a guest. Who comes by a link may be somebody else
 * than it says: until that is sure, their session stands with the name.
 */
export function currentWriter(): string {
  const owner = ownerOf(storage.get('userInfo') ?? {})
  return isUnsure() ? `${owner} ${sessionMark(storage.get('token'))}`.trim() : owner
}

type Key = `writing ${string}`
const keyOf = (name: string, writer: string): Key => `writing ${name}|${writer}`
const changesAt = (key: Key) => (storage.get(key) ?? {}) as Changes

function store(key: Key, changes: Changes): void {
  if (Object.keys(changes).length) storage.set(key, changes)
  else storage.remove(key)
}
const add = (key: Key, changes: Changes) => store(key, newestOf(changesAt(key), changes))

/** What guests have written on this page: it is theirs who sign in next. */
const guestKeys = new Set<string>()

/** The place in which the work on one thing waits for its writer. */
export function keptWork(name: string) {
  const writer = currentWriter()
  const key = keyOf(name, writer)
  /** What this page has read here or kept itself. Another tab may have its own. */
  let known: Changes = {}
  return {
    name,
    writer,
    read: () => (known = changesAt(key)),
    keep(changes: Changes): void {
      const ofOthers = Object.entries(changesAt(key)).filter(([field, { at }]) => known[field]?.at !== at)
      store(key, { ...Object.fromEntries(ofOthers), ...changes })
      known = changes
      if (!writer) guestKeys.add(key)
    },
  }
}

/** A form on the page, and by whom it is written. */
interface OpenWriting {
  getWriter: () => string | undefined
  /** Keeps it, before the app itself leads away. */
  keep: () => void
  /** It belongs to the current writer now, who may have written here before. */
  handOver: () => void
}
const open = new Set<OpenWriting>()

export function trackWriting(writing: OpenWriting): () => void {
  open.add(writing)
  return () => void open.delete(writing)
}

/** Keeps what is being written, before the app itself leads away from it: to a sign-in, or by loading the page anew. */
export const keepWritings = () => open.forEach(({ keep }) => keep())
beforeReload(keepWritings)

/**
 * Who is surely signed in goes on with what is theirs: what they have written in this session before it had its name,
 * in others that have come with their name and never got a sure one, and as a guest on this page.
 */
export function takeEarlierWork(token = storage.get('token')): void {
  const writer = currentWriter()
  if (!writer || isUnsure()) return
  const mark = sessionMark(token)
  const isTheirs = (from = '') => from.endsWith(mark) || from.startsWith(`${writer} session `)

  const forms = [...open].filter(({ getWriter }) => getWriter() === '' || isTheirs(getWriter()))
  forms.forEach(({ keep }) => keep())
  for (const key of storage.keys()) {
    const [, name = '', from] = /^writing (.*)\|(.*)$/.exec(key) ?? []
    if (!isTheirs(from) && !guestKeys.has(key)) continue
    add(keyOf(name, writer), changesAt(key as Key))
    storage.remove(key as Key)
  }
  guestKeys.clear()
  const draft = storage.get('releaseDynamic')
  const [, owner] = /"owner":"(.*?)"/.exec(draft ?? '') ?? []
  if (isTheirs(owner))
    storage.set('releaseDynamic', draft?.replace(`"owner":"${owner}"`, `"owner":"${writer}"`))
  forms.forEach((form) => form.handOver())
}

const LONGEST_WAIT_MS = 30 * 24 * 3_600_000

/** What has no name and nobody has claimed for a month goes. */
export function dropOldWork(): void {
  for (const key of storage.keys()) {
    if (!/^writing .*\|(session \S+)?$/.test(key)) continue
    const newest = Math.max(...Object.values(changesAt(key as Key)).map(({ at }) => at))
    if (newest < Date.now() - LONGEST_WAIT_MS) storage.remove(key as Key)
  }
}
