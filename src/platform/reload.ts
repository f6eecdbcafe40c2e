// The app loads its page anew by itself: in another language, for another user, after a release. What would be lost
// is saved before, and where the browser stores nothing, the page stays.
import { callShell, shellHost, type Shell } from './host'
import { hasUnsaved } from './storage'

const ANSWER_LIMIT_MS = 10_000

/** Can the start page be had? A phone that calls itself online may only see some network. */
export async function isPageInReach(): Promise<boolean> {
  const controller = new AbortController()
  const limit = setTimeout(() => controller.abort(), ANSWER_LIMIT_MS)
  try {
    const reply = await fetch(location.pathname, { cache: 'no-store', signal: controller.signal })
    // Some networks answer everything with a sign-in of their own.
    return reply.ok && (await reply.text()).includes('id="app"')
  } catch {
    return false
  } finally {
    clearTimeout(limit)
  }
}

const savers = new Set<() => void>()

/** Calls `save` before each such reload. */
export const beforeReload = (save: () => void) => void savers.add(save)

/** Loads the page anew; false where it stays. */
export function reloadPage(reload = () => location.reload()): boolean {
  savers.forEach((save) => save())
  if (hasUnsaved()) return false
  reload()
  return true
}

/**
 * Loads the page again after a new language or user, through the shell where it does that itself.
 * After a call of the shell's own, Harmony leaves the reload to the page.
 */
export function reloadApp(by: 'user' | 'shell'): void {
  const shells: Shell[] = by === 'user' ? ['android', 'harmony', 'ios'] : ['android', 'ios']
  const shell = shellHost()
  const throughShell = shell !== undefined && shells.includes(shell)
  const reload = () => {
    if (!callShell('webReload', '', shells)) location.reload()
  }
  setTimeout(() => reloadPage(reload), throughShell || by === 'shell' ? 1500 : 500)
}
