// Whose work it is that is being written and not sent, and where it waits. Components call `useWriting`.
import { beforeReload } from '@/platform/reload'
import { storage } from '@/platform/storage'
import type { UserRecord } from '@/platform/userRecord'
import { newestOf, type Changes } from './changes'
import { takeFormerWork } from './formerWork'
import { isOwnedWork, markOf } from './outsideSession'

/** Whose session it is: a user in a tenant; empty for guests. */
export const ownerOf = ({ userId, enterpriseId }: UserRecord) => (userId ? `${userId} ${enterpriseId}` : '')

/** Who comes by a link or a cookie may be somebody else than it says. Until the service has named them: their session. */
const sessionWriter = (token: string) => `session ${markOf(token)}`

/** To whom what is written now belongs: to a user in a tenant, to a session, or to a guest. */
export function currentWriter(): string {
  const token = storage.get('token')
  return token && storage.get('isUserUnsure') ? sessionWriter(token) : ownerOf(storage.get('userInfo') ?? {})
}

type Key = `writing ${string}`
const keyOf = (name: string, writer: string): Key => `writing ${name}|${writer}`
const changesAt = (key: Key) => (storage.get(key) ?? {}) as Changes

function store(key: Key, changes: Changes): void {
  if (Object.keys(changes).length) storage.set(key, changes)
  else storage.remove(key)
}
const add = (key: Key, changes: Changes) => store(key, newestOf(changesAt(key), changes))

const keysOf = (writer: string) =>
  storage.keys().filter((key): key is Key => key.startsWith('writing ') && key.endsWith(`|${writer}`))

const hasDraft = (writer: string) => !!storage.get('releaseDynamic')?.includes(`"owner":"${writer}"`)

/** Has the service not said yet whose session it is? */
export const isUnsure = () => !!storage.get('isUserUnsure')

/** May some of the work in this browser be theirs? It waits until the service has named them. */
export const hasHiddenWork = () => isUnsure() && storage.keys().some(isOwnedWork)

/** What guests have written on this page: it is theirs who sign in next. */
const guestKeys = new Set<Key>()
/** The unsure sessions of this page, with the name that has come along with each. */
const sessionNames = new Map<string, string>()

/** The place in which the work on one thing waits for its writer. */
export function keptWork(name: string, writer = currentWriter()) {
  takeFormerWork(writer, (former, changes) => add(keyOf(former, writer), changes))
  const key = keyOf(name, writer)
  if (isUnsure()) sessionNames.set(writer, ownerOf(storage.get('userInfo') ?? {}))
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

/** The current user has turned out to be who has written as `from`. */
function handOver(from: string, getKeys: () => Iterable<Key>): void {
  const writer = currentWriter()
  if (from === writer) return
  const theirs = [...open].filter(({ getWriter }) => getWriter() === from)
  theirs.forEach(({ keep }) => keep())
  for (const key of getKeys()) {
    add(keyOf(key.slice('writing '.length, key.lastIndexOf('|')), writer), changesAt(key))
    storage.remove(key)
  }
  const draft = storage.get('releaseDynamic')
  if (hasDraft(from))
    storage.set('releaseDynamic', draft?.replace(`"owner":"${from}"`, `"owner":"${writer}"`))
  theirs.forEach((writing) => writing.handOver())
}

/** Who has signed in goes on with what they have written on this page before: as a guest, or under their own name. */
export function takeEarlierWork(): void {
  handOver('', () => guestKeys)
  guestKeys.clear()
  for (const [session, name] of sessionNames)
    if (name === currentWriter()) handOver(session, () => keysOf(session))
}

/** The service has named whose session this is. */
export function takeSessionWork(token = ''): void {
  const session = sessionWriter(token)
  handOver(session, () => keysOf(session))
}

const LONGEST_WAIT_MS = 30 * 24 * 3_600_000

/** What nobody has claimed for a month goes. */
export function dropOldWork(): void {
  for (const key of storage.keys()) {
    if (!/^writing .*\|(session \S+)?$/.test(key)) continue
    const newest = Math.max(...Object.values(changesAt(key as Key)).map(({ at }) => at))
    if (newest < Date.now() - LONGEST_WAIT_MS) storage.remove(key as Key)
  }
}
