// What the entries of the bottom menu open, and the notices that come up over its tabs.
import * as paths from '@/core/navigation/paths'
import { getStoredToken } from '@/core/session/session'
import { settings } from '@/platform/settings'
import { storage } from '@/platform/storage'
import { screenAt } from './routes'

interface MenuTarget {
  path: string
  /** The screen comes on top of the tab, and its back button returns there. */
  isPushed?: boolean
  /** The screen colours the native shell's bars itself. */
  hasOwnBars?: boolean
}

const TARGETS: Record<string, MenuTarget | undefined> = {
  [settings.MENU_ID_TODAY]: { path: paths.Today },
  [settings.MENU_ID_CAMPUS]: { path: paths.Campus },
  [settings.MENU_ID_CLASS]: { path: paths.Class },
  [settings.MENU_ID_AI_MENTOR]: { path: paths.AiMentor, isPushed: true },
  [settings.MENU_ID_ACTIVITY]: { path: paths.Activity },
  [settings.MENU_ID_USER]: { path: paths.User, hasOwnBars: true },
}

/** What a tap on a menu entry opens; nothing for an entry that the app doesn't know. */
export const menuTarget = (menuId: string) => TARGETS[menuId]

/** The menu entry of a screen. */
export const menuIdOf = (path: string) =>
  Object.keys(TARGETS).find((menuId) => TARGETS[menuId]?.path === path)

/** May the day's notices come up on this screen? Once closed they stay away until tomorrow. */
export function isNoticeDue(path: string): boolean {
  return (
    !!screenAt(path)?.isTab &&
    !!getStoredToken() &&
    storage.get('lastNoticeVisit') !== new Date().toDateString()
  )
}

export const closeNoticesForToday = () => storage.set('lastNoticeVisit', new Date().toDateString())
