// Camps as the service sends them. Yes/no members hold 1 for yes and 2 for no.
import type { CampEntry } from '@/components/camps/campScreen'
import type { Positions } from '@/core/service/positions'

/** Where a camp stands, in the lists of camps. */
export const CampState = {
  /** Registration is closed. */
  Running: 1,
  NotStarted: 2,
  Ended: 3,
  Enrolling: 4,
} as const

/** Where its registration stands, in a camp's own record. */
export const RegistrationStatus = {
  Open: 1,
  NotStarted: 2,
  Closed: 3,
  UnderReview: 4,
  Full: 5,
  /** Its members are told so; for everybody else it is open. */
  ClosedToMembers: 6,
} as const

/** A camp of which the learner is a member, in the list of them. */
export interface JoinedCamp {
  activityId: string
  name?: string
  synopsis?: string
  avatar?: string
  startTime?: string
  endTime?: string
  statement?: number
  activityModel?: { munityId?: string } | null
}

/** A camp that can be joined, or will be. */
export interface OpenCamp {
  activityId: string
  name?: string
  /** A word above the name. */
  aliasName?: string
  avatar?: string
  startTime?: string
  endTime?: string
  statement?: number
  joinUserNum?: number
  /** Pictures of some who have signed up. */
  joinUserMember?: string[] | null
}

/** A camp's own record: its page, the tabs in it and the sign-up read it. */
export interface CampRecord {
  activityId: string
  /** The camp's community */
  munityId: string
  name?: string
  avatar?: string
  /** The camp's accent, always a colour that styles take. */
  color: string
  /** 3: posts of its community carry this type. */
  type?: number
  /** The camp's learning plan */
  plan?: { planCode?: string; version?: string } | null
  /** What opens first: 1 the path, 2 the progress, else the community. */
  tabSort?: number
  /** 1: it shows progress, the way that `finishType` says; 3: an overview. */
  showPageJd?: number
  /** How it is completed: 1 to 5. */
  finishType?: number
  registrationStatus?: number
  /** 1: learners confirm who they are before they begin; `isUserConvention` 2: this one hasn't yet. */
  isConvention?: number
  isUserConvention?: number
  letterContent?: string
  /** 1: the paths tell how far the learner is. */
  pathRate?: number
  /** The viewer's positions in the camp */
  myPositions?: Positions | null
  /** 3: the viewer leads the camp. */
  selfRoleType?: number
  groupEnable?: number
  /** 1: the viewer may start topics and teams. */
  twCreater?: number
  /** What the viewer wants to reach in the camp. */
  objective?: string
  /** The page's own: the plan still asks the viewer to sign up. */
  asksForSignUp?: boolean

  // For those who aren't members yet
  /** The registration's period */
  startTimeB?: string
  endTimeB?: string
  memberNum?: number
  introTitle?: string
  intro?: string
  achievementsTitle?: string
  achievements?: string
  milepostTitle?: string
  milepost?: string
  isJoin?: number
  /** 1: the organisers look at every registration. */
  isSign?: number
}

/** The camp's learning plan: the ways through it. */
export interface PlanBase {
  /** 2: the viewer isn't a member. */
  signedUp?: number
  /** 2: the registration waits for its review. */
  status?: number
  name?: string
  planCode?: string
  versionId?: string
  planExtId?: string
  /** Where the learner is. */
  currentPathId?: string
  path?: PlanPath[]
}

export interface PlanPath {
  planPathId: string
  name?: string
  /** To be done by then. */
  endTime?: string
  unitCount?: number
  userFinishCount?: number
  isLock?: number
}

export interface PlanMain {
  pathInfo?: {
    planPathId: string
    planExtId?: string
    /** 1: closed until `unlockTime` */
    isLock?: number
    unlockTime?: string
    content?: PlanModule[]
  }
}

export interface PlanModule {
  /** The module's own id */
  planPathId: string
  name?: string
  intro?: string
  /** Entries without it, or with 0, aren't shown. */
  isHide?: number | string
  /** 2 open, 1 folded */
  isFold?: number
  /** Set: the learner may begin. */
  isPass?: number
  /** Why not, if not. */
  customNote?: string
  toolbarCode?: number
  content?: PathItem[] | null
}

/** Something to do in a module; `toolbarCode` says what, and which of the ids it has. */
export interface PathItem {
  toolbarCode: number
  isPass?: number
  customNote?: string
  name?: string
  title?: string
  themename?: string
  ossImagePc?: string
  coverImg?: string
  avatar?: string
  teaching?: { cname?: string; icon?: string; isShow?: number; showTime?: string } | null
  tags?: { teachingTagId: string; name: string }[] | null
  /** 1: the viewer has done it, else how much of it, in percent. */
  ultraFinish?: number
  ultraRate?: number
  /** How many people have done it. */
  ultraFinishCount?: number
  guide?: { guideCode?: string } | null
  /** The viewer's group, for a case that groups discuss. */
  seminarGroup?: GroupMember[] | null

  // Topics and debates
  /** 2: it isn't open before `startTime`. */
  themeStatus?: number
  startTime?: string
  /** 1: people are called to answer it. */
  hasCd?: number
  themeId?: string
  oneId?: string

  lessonCode?: string
  versionId?: string
  guideCode?: string
  /** Where a link leads. */
  content?: string
  seminarId?: string
  ttId?: string
  onecaseId?: string
  shortAnswerId?: string
  dtId?: string
  videoBaseId?: string
  videoExtId?: string
}

export interface GroupMember {
  userName?: string
  isLeader?: number
  /** 1: on leave */
  isLeave?: number
  /** 1: was there */
  isFinish?: number
}

export interface CampGroup {
  groupId?: string
  avatar?: string
  name?: string
  intro?: string
}

export interface CampNews {
  announceId: string
  title?: string
  content?: string
  picture?: string
  displayName?: string
  addTime?: string
  /** 2: not yet */
  isRead?: number
}

export interface CampMonth {
  /** 1 to 12 */
  month: number
  abilityItems?: CalendarCamp[] | null
}

/** A camp in the calendar */
export interface CalendarCamp extends CampEntry {
  activityId: string
  name?: string
  aliasName?: string
  avatar?: string
  startTime?: string
  endTime?: string
  maxMemberNum?: number
  joinUserNum?: number
  abilityStatus?: number
}

export interface MyGroup extends CampGroup {
  munityId?: string
  memberNum?: number
}
