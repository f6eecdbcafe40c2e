// What the browser keeps between visits, a line for each key.
import type { UserRecord } from './userRecord'

/** An entry of the bottom menu, as the service sends it. */
export interface MenuItem {
  menuId: string
  name: string
  /** Glyph classes of the normal and the active entry. */
  icon: string
  iconSelected: string
  /** The sections of the tab's screen; `turnOn` 1 means shown. */
  menuModule?: { moduleId: string; turnOn: number }[]
  /** The section that the screen shows first. */
  config?: { showPageJd?: number }
  /** Position in the menu, from 1. */
  key?: number
}

/** Seconds until another code may be asked for, with the time at which they were written. */
export type CountdownKey = '_time' | '_count' | '_code_time'

type Countdowns = Record<CountdownKey | `${CountdownKey}_at`, number>

/** What somebody is writing and hasn't sent. */
type Unsent = Record<`writing ${string}`, unknown>

export interface Stored extends Countdowns, Unsent {
  // The session
  token: string
  /** Credential for the learning-record service. */
  lrstoken: string
  userInfo: UserRecord
  /** A link or a cookie has brought the session, and the service hasn't said yet whose it is. */
  isUserUnsure: true
  /** Marks of the sessions that came from outside and have been taken over. */
  takenTokens: string[]
  /** The host: "APP", "WECHAT", "FEISHUH5", … */
  client: string
  /** The company as Feishu names it. */
  tenantKey: string
  /** 1 English, 2 Chinese. The iOS shell writes it as a text. */
  lang: number | string
  /** A new phone and e-mail address on their way to being checked. */
  _phone: string
  _email: string

  // The bottom menu and the tabs
  menu: MenuItem[]
  menuId: string
  /** The next bottom menu asks the service for its entries. */
  isGetMenuList: boolean
  /** The tab of the message centre that was open last. */
  variety_cut_active: number
  /** The tab of a camp that was open last. */
  menuActiveId: number
  moduleActiveId: string
  munityId: string

  // What was shown, asked or chosen
  /** The day on which the notices were closed. */
  lastNoticeVisit: string
  /** Nobody asks for a better name again. */
  isNotRemindAgain: boolean
  everydayTip_show: 1
  personalization: boolean
  /** The draft of a post, as a text of its own. */
  releaseDynamic: string

  // What one screen leaves for the next
  /** The camp that was chosen, and the way through it. */
  activityId: string
  planPathId: string
  /** A theme that the camp's path is to show, and whether it is to. */
  themeId: string
  themeIdRazuvida: 1
  /** The frame of the lesson that was open last, and the item that is to be shown in it. */
  currentLessonFrameId: string
  lWsId: string
  /** A lesson's discussion is to be opened. */
  skip_discuss: 1
  /** The language of the lesson that was left for its translation. */
  changeLang: number
  skipTopicVxListTab: number
}
