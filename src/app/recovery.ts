// When one of the app's own files is missing, the page loads once more with the screen that was wanted, and shows
// what was being written. Where the start page can't be had, the screen on show stays.
import { onThisScreen } from '@/core/navigation/presence'
import { screenAddress } from '@/core/navigation/router'
import { toast } from '@/core/page/feedback'
import { t } from '@/i18n'
import { hearMissingFiles } from '@/platform/ownFiles'
import { isPageInReach, reloadPage } from '@/platform/reload'
import { rawStorage } from '@/platform/storage'

/** What is missing so soon after such a reload isn't there at all: another one would not help. */
const FRESH_MS = 60_000
const NEXT_TRY_MS = 5000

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

/** The same for the first screen of all, which nothing stands in for: it waits until the start page can be had. */
export async function loadFirstAnew(path: string): Promise<void> {
  while (!(await isPageInReach())) {
    toast(t('app.no_connection'))
    await new Promise((resolve) => setTimeout(resolve, NEXT_TRY_MS))
  }
  await loadAnew(path)
}

/** For what loads late inside a screen. Screens themselves are the router's. */
export function recoverParts(): void {
  const isSecondTry = !!rawStorage.get('targetPath')
  hearMissingFiles(() => {
    if (isSecondTry && performance.now() < FRESH_MS) toast(t('app.no_connection'))
    else void loadAnew(screenAddress())
  })
}
