// The tabs of the application: their screens and the entries of the bottom menu that open them.
import { getStoredToken } from '@/core/session'
import { settings } from '@/core/settings'
import { storage } from '@/core/storage'
import { Activity, AiMentor, Campus, Class, Today, User } from '@/core/paths'

const TAB_ROOTS = [Today, Campus, Class, Activity, User]

/** The screens that show the bottom menu. */
export const isTabRoot = (path: string) => TAB_ROOTS.includes(path)

interface MenuTarget {
  path: string
  /** The screen comes on top of the tab, and its back button returns there. */
  isPushed?: boolean
  /** The screen colours the native shell's bars itself. */
  hasOwnBars?: boolean
}

const TARGETS: Record<string, MenuTarget | undefined> = {
  [settings.MENU_ID_TODAY]: { path: Today },
  [settings.MENU_ID_CAMPUS]: { path: Campus },
  [settings.MENU_ID_CLASS]: { path: Class },
  [settings.MENU_ID_AI_MENTOR]: { path: AiMentor, isPushed: true },
  [settings.MENU_ID_ACTIVITY]: { path: Activity },
  [settings.MENU_ID_USER]: { path: User, hasOwnBars: true },
}

/** What a tap on a menu entry opens; nothing for an entry that the app doesn't know. */
export const menuTarget = (menuId: string) => TARGETS[menuId]

/** The menu entry of a screen. */
export const menuIdOf = (path: string) =>
  Object.keys(TARGETS).find((menuId) => TARGETS[menuId]?.path === path)

const LAST_VISIT = 'lastNoticeVisit'

/** May the day's notices come up on this screen? Once closed they stay away until tomorrow. */
export function isNoticeDue(path: string): boolean {
  return isTabRoot(path) && !!getStoredToken() && storage.get(LAST_VISIT) !== new Date().toDateString()
}

export const closeNoticesForToday = () => storage.set(LAST_VISIT, new Date().toDateString())
