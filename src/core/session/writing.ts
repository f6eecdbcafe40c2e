// Whose work it is that is being written and not sent, and where it waits. Components call `useWriting`.
import { screenAddress } from '@/core/navigation/router'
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

/** What a screen has itself taken away from its writer, by name: it waits for the form that comes in its place. */
const takenAway = new Map<string, { screen: string; work: KeptWork }>()
export const waitOnScreen = (screen: string, work: KeptWork) =>
  void takenAway.set(work.name, { screen, work })
export const isWaiting = (name: string) => takenAway.get(name)?.screen === screenAddress()

const forgetters = new Set<(screen: string) => void>()
/** Calls `forget` when a screen with its forms is gone for good. */
export const whenForgotten = (forget: (screen: string) => void) => void forgetters.add(forget)

/** Its writer has left the screen, and what waited there goes with it. */
export function forgetScreen(left: string): void {
  for (const forget of forgetters) forget(left)
  for (const { screen, work } of takenAway.values()) if (screen === left) work.keep({})
}

/** Which form of this page has read a place last. Another tab reads it, too, and takes nothing away here. */
const readers = new Map<Key, object>()

/** The place in which the work on one thing waits for its writer. */
export function keptWork(name: string) {
  const writer = currentWriter()
  const key = keyOf(name, writer)
  /** What this page has read here or kept itself. Another tab may have its own. */
  let known: Changes = {}
  /** Who had read it when it was kept last */
  let reader: object | undefined
  const work = {
    name,
    writer,
    read(): Changes {
      readers.set(key, work)
      return (known = changesAt(key))
    },
    /** No other form of this page has taken up what was kept. */
    isHeld: () => readers.get(key) === reader,
    keep(changes: Changes): void {
      reader = readers.get(key)
      const ofOthers = Object.entries(changesAt(key)).filter(([field, { at }]) => known[field]?.at !== at)
      store(key, { ...Object.fromEntries(ofOthers), ...changes })
      known = changes
      if (!writer) guestKeys.add(key)
      if (!Object.keys(changes).length) takenAway.delete(name)
    },
  }
  return work
}
export type KeptWork = ReturnType<typeof keptWork>

/** A form on the page, and by whom it is written. */
interface OpenWriting {
  /** The address of the screen on which it stands */
  screen: string
  getWriter: () => string | undefined
  /** Keeps it, before the app itself leads away. */
  keep: () => void
  /** Nothing is kept of it yet, and nothing would be. */
  isAtRisk: () => boolean
  /** Its writer is back, and finds it here: what was kept of it goes. */
  resume: () => void
  /** It belongs to the current writer now, who may have written here before. */
  handOver: () => void
  /** The service has got what was sent from another form for the same work. */
  takeSent: (work: KeptWork, sent: object, after: object) => void
}
const open = new Set<OpenWriting>()

export function trackWriting(writing: OpenWriting): () => void {
  open.add(writing)
  return () => void open.delete(writing)
}

/** The form from which it was sent may be gone, and another one have taken up its text meanwhile. */
export function tellSent(work: KeptWork, sent: object, after: object): void {
  for (const { takeSent } of open) takeSent(work, sent, after)
}

/**
 * Keeps what is being written, before the app itself leads away from it: to a sign-in, by loading the page anew, or by a
 * way that leads on from one `screen` and back.
 */
export function keepWritings(screen?: string): void {
  const isLeft = (one: { screen: string }) => !screen || one.screen === screen
  for (const writing of open) if (isLeft(writing)) writing.keep()
  // From now on it waits wherever its writer goes.
  for (const [name, work] of takenAway) if (isLeft(work)) takenAway.delete(name)
}
beforeReload(keepWritings)

/** For a way that leads on from the screen on show, and back. */
export const keepScreen = () => keepWritings(screenAddress())

/** The screen is on show, maybe again: the view cache has kept it with its forms. */
export function resumeScreen(shown: string): void {
  for (const { screen, resume } of open) if (screen === shown) resume()
}

/**
 * Phones end apps in the background without a word: until the page is in sight again, what is being written on the
 * screen on show is kept. Who leaves the page by hand gives it up.
 */
export function keepOutOfSight(): void {
  let isLeft = false
  let kept: OpenWriting[] = []
  // It comes before the page goes out of sight.
  window.addEventListener('pagehide', () => (isLeft = true))
  window.addEventListener('pageshow', () => (isLeft = false))
  document.addEventListener('visibilitychange', () => {
    // Meanwhile the app may have led elsewhere, such as after a sign-in in the shell.
    const isHere = (one: OpenWriting) => open.has(one) && one.screen === screenAddress()
    if (document.hidden) {
      if (isLeft) return
      kept = [...open].filter((one) => isHere(one) && one.isAtRisk())
      for (const writing of kept) writing.keep()
    } else for (const writing of kept.splice(0)) if (isHere(writing)) writing.resume()
  })
}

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
