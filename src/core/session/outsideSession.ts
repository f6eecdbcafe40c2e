// A session that a cookie or the page's address brings. Each counts once, ever: otherwise it would undo a
// sign-out or a later sign-in as somebody else.
import * as paths from '@/core/navigation/paths'
import { pageAddress, screenAddress } from '@/core/navigation/router'
import { parseQueryString } from '@/core/texts/query'
import { hasUnsaved, readCookie, storage } from '@/platform/storage'

interface OutsideSession {
  token: string
  /** The user's record as encoded JSON; an address may come without. */
  userInfo: string | undefined
}

const MOST_TAKEN = 100
const takenMarks = () => storage.get('takenTokens') ?? []

/** Tells a token from others without giving it away. */
export function markOf(token: string): string {
  let mark = 7n
  for (const sign of token) mark = (mark * 1_000_003n + BigInt(sign.codePointAt(0)!)) % (2n ** 61n - 1n)
  return mark.toString(36)
}

const addMarks = (marks: string[]) =>
  storage.set('takenTokens', [...takenMarks(), ...marks].slice(-MOST_TAKEN))

// On these screens the page's address holds a token of another system, which they need until they have a session
// for it, also after a reload. It is none of ours, so it counts as taken from the start.
const isForeign = [location.pathname, screenAddress().split('?')[0]!].some((path) =>
  [paths.Sso, paths.Agent].includes(path),
)
const { token: firstToken } = parseQueryString(location.search)
if (isForeign && firstToken) addMarks([markOf(firstToken)])

function outsideSessions(): OutsideSession[] {
  const cookie = readCookie('token')
  const { token, userInfo } = parseQueryString(location.search)
  return [
    ...(cookie ? [{ token: cookie, userInfo: readCookie('userInfo') ?? '{}' }] : []),
    ...(token ? [{ token, userInfo }] : []),
  ]
}

/** What has signed the user in leaves the address: it could be handed in again. */
export const dropTicket = () => history.replaceState(history.state, '', pageAddress() + location.hash)

/** A copied address hands over no session. It stays where a reload would lose what the browser didn't store. */
function cleanAddress(): void {
  const { token, userInfo } = parseQueryString(location.search)
  if ((token || userInfo) && !isForeign && !hasUnsaved()) dropTicket()
}

/** Hands a session that has just come from outside to `keep`; a cookie's goes before the address's. */
export function takeOutsideSession(keep: (session: OutsideSession) => void): void {
  const sessions = outsideSessions()
  const taken = takenMarks()
  const fresh = sessions.filter(({ token }) => !taken.includes(markOf(token)))
  if (fresh[0]) {
    addMarks(fresh.map(({ token }) => markOf(token)))
    keep(fresh[0])
  }
  cleanAddress()
}

/** Is it what somebody has written and not sent yet? The writer stands at the key's end, or in the draft of a post. */
const isOwnedWork = (key: string) => /^(?:writing .*\|.+|releaseDynamic)$/.test(key)

/** Empties the browser's storage for another user. A session that has ended stays so, and nobody's work is lost. */
export function clearStorage(): void {
  const marks = takenMarks()
  storage.clear(isOwnedWork)
  addMarks(marks)
}
