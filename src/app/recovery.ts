// When one of the app's own files is missing, the page loads once more with the screen that was wanted, and shows
// what was being written. Where the start page can't be had, the screen on show stays.
import { onThisScreen } from '@/core/navigation/presence'
import { appRouter, firstScreen } from '@/core/navigation/router'
import { showLoading, toast } from '@/core/page/feedback'
import { t } from '@/i18n'
import { hearMissingFiles } from '@/platform/ownFiles'
import { findRelease, isPageInReach, reloadPage } from '@/platform/reload'
import { rawStorage } from '@/platform/storage'

/** How long the first screen of all is waited for before the next try */
const FIRST_PAUSE_MS = 1000
const LONGEST_PAUSE_MS = 16_000

let wanted: string | undefined

/** Loads the page anew with the screen at `path`, unless the user has opened another one until that is possible. */
export async function loadAnew(path: string): Promise<void> {
  const isRunning = !!wanted
  wanted = path
  if (isRunning) return
  const isHere = onThisScreen()
  const isInReach = await isPageInReach()
  const target = wanted
  wanted = undefined
  if (!isHere()) return
  if (isInReach) {
    rawStorage.set('targetPath', target)
    if (reloadPage()) return
    rawStorage.remove('targetPath')
  }
  toast(t('app.no_connection'))
}

/**
 * Loads the page anew because of a missing file, which a release may have taken away. Where that doesn't help, the
 * file isn't there at all: each `reason` has one reload in a release.
 */
async function loadAnewFor(reason: string, isHere: () => boolean): Promise<boolean> {
  const release = await findRelease()
  if (!release || !isHere()) return false
  const mark = `reloaded for ${reason} in ${release}`
  try {
    if (sessionStorage.getItem(mark)) return false
    sessionStorage.setItem(mark, 'true')
  } catch {
    return false
  }
  return reloadPage()
}

let pauseMs = FIRST_PAUSE_MS

/** Nothing stands in for the first screen of all: the app goes on trying until it has come. */
export async function tryFirstAgain(path: string, reason: string): Promise<void> {
  const isHere = onThisScreen()
  void firstScreen(appRouter()).then(showLoading(t('app.no_connection')))
  await new Promise((resolve) => setTimeout(resolve, pauseMs))
  // Some browsers don't ask again for a file that has failed before the page loads anew.
  if (await loadAnewFor(`${reason} after ${pauseMs}`, isHere)) return
  pauseMs = Math.min(pauseMs * 2, LONGEST_PAUSE_MS)
  if (isHere())
    appRouter()
      .replace(path)
      .catch(() => undefined)
}

/** For what loads late inside a screen. Screens themselves are the router's. */
export function recoverParts(): void {
  hearMissingFiles(async (error) => {
    const isHere = onThisScreen()
    // Some browsers don't say which file it was.
    const reason = `${String(error)} on ${appRouter().currentRoute.value.path}`
    const isLoading = await loadAnewFor(reason, isHere)
    if (!isLoading && isHere()) toast(t('app.no_connection'))
  })
}
