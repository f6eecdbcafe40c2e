// When one of the app's own files is missing, the page loads once more with the screen that was wanted, and shows
// what was being written. Where the start page can't be had, the screen on show stays.
import { onThisScreen } from '@/core/navigation/presence'
import { appRouter, firstScreen } from '@/core/navigation/router'
import { showLoading, toast } from '@/core/page/feedback'
import { t } from '@/i18n'
import { hearMissingFiles } from '@/platform/ownFiles'
import { isPageInReach, reloadPage } from '@/platform/reload'
import { rawStorage } from '@/platform/storage'

/** How long the first screen of all is waited for before the next try */
const FIRST_PAUSE_MS = 1000
const LONGEST_PAUSE_MS = 16_000
/** A file that is missing again so soon after a reload isn't there at all: another one would not help. */
const SAME_LOSS_MS = 600_000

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

/** The pause before the next try to get the first screen: it outlives the page, which may load anew for each. */
const START_PAUSE = 'startPause'
export const endStart = () => rawStorage.remove(START_PAUSE)

/** Nothing stands in for the first screen of all: the app goes on trying until it has come. */
export async function tryFirstAgain(path: string): Promise<void> {
  const isHere = onThisScreen()
  void firstScreen(appRouter()).then(showLoading(t('app.no_connection')))
  const pauseMs = Number(rawStorage.get(START_PAUSE)) || FIRST_PAUSE_MS
  rawStorage.set(START_PAUSE, String(Math.min(pauseMs * 2, LONGEST_PAUSE_MS)))
  await new Promise((resolve) => setTimeout(resolve, pauseMs))
  // A release may have taken its file away, and some browsers don't ask again for one that has failed.
  if ((await isPageInReach()) && isHere() && reloadPage()) return
  if (isHere())
    appRouter()
      .replace(path)
      .catch(() => undefined)
}

/** Has the page loaded anew for this before? If not, it does now. */
function isSecondTry(reason: string): boolean {
  const mark = `reloaded for ${reason}`
  try {
    if (Date.now() - Number(sessionStorage.getItem(mark)) < SAME_LOSS_MS) return true
    sessionStorage.setItem(mark, String(Date.now()))
    return false
  } catch {
    return true
  }
}

/** For what loads late inside a screen. Screens themselves are the router's. */
export function recoverParts(): void {
  hearMissingFiles(async (error) => {
    const isHere = onThisScreen()
    const isInReach = await isPageInReach()
    if (!isHere()) return
    // Some browsers don't say which file it was: the screen stands for it.
    const [file] = /\S+\.(?:js|css)\b/.exec(String(error)) ?? []
    const reason = file ?? appRouter().currentRoute.value.path
    if (!isInReach || isSecondTry(reason) || !reloadPage()) toast(t('app.no_connection'))
  })
}
