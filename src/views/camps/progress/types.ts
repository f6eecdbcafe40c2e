// How far a learner of a camp is, as the service sends it. Yes/no members hold 1 for yes and 2 for no.
import type { PageResult } from '@/core/service/http'

/** The learner's state on a path or in a camp; 1, 2 and 5: no badge is earned. */
export const PathFinishStatus = {
  Graduated: 3,
  /** With honours */
  Honoured: 4,
  /** The deadline has passed; until `delayTime` the learner can still graduate. */
  MakingUp: 6,
  /** Graduated and certified, in camps with three badges. */
  Certified: 7,
} as const

/** What has to be done to graduate. */
export interface ConfigItem {
  /** criteria.ts knows the kinds. */
  defineType: number
  /** Markup */
  defineName?: string
  customizeContent?: string
  /** In place of `customizeContent` among the criteria of excellence. */
  demandContent?: string
  finishStatus?: number
  userFinshNum?: number
  countNum?: number | string
}

interface Named {
  name?: string
}
interface Titled {
  title?: string
}

/** The things of each kind that the learner hasn't done yet. */
export interface Unfinished {
  lessonInfo?: Named[] | null
  task?: Titled[] | null
  /** Group discussions of a module (`type` 1) or a course (2) */
  clockIn?: { type?: number; name?: string; clockInName?: string }[] | null
  diytask?: Titled[] | null
  topicInfo?: Named[] | null
  seminarInfo18?: Named[] | null
  seminarInfo19?: Named[] | null
  seminarInfo20?: Named[] | null
  seminarInfo21?: Named[] | null
  toolInfo?: Named[] | null
  toolTaskInfo1?: Named[] | null
  toolTaskInfo2?: Named[] | null
}

/** A path of the camp with its criteria. */
export interface PathFinishInfo extends Unfinished {
  activityId?: string
  planPathId?: string
  planExtId?: string
  planPathName?: string
  pathFinishStatus?: number
  pathFinishTime?: string
  configStartTime?: string
  configEndTime?: string
  delayTime?: string
  /** 1: says what is missing, not only how much. */
  detailedIsOpen?: number
  /** What rewards are counted in. */
  scoreTitle?: string
  configItems?: ConfigItem[] | null
}

/** The badges of the camp: pictures of each, earned and not. */
export interface BadgeConfig {
  medalJUrl?: string
  medalJdUrl?: string
  medalYUrl?: string
  medalYdUrl?: string
  finishStatus?: number
  /** 3: badges can still be earned; 1 and 2: the path is closed. */
  pathStatement?: number
}

/** The lessons or topics that a criterion counts. */
export interface FinishLessonList {
  title?: string
  items?: FinishLesson[] | null
}

export interface FinishLesson {
  name?: string
  lessonCode?: string
  versionId?: string
  isFinish?: number
  /** So many of the `extensions` have to be done. */
  remainingNum?: number
  extensions?: Named[] | null
  tags?: Named[] | null
}

export interface ExcellentConfigInfo {
  myScore?: number
  /** With so many points a graduate is honoured. */
  limitScoreY?: number
  yConfigs?: ExcellentTaskGroup[] | null
}

/** What earns points for the honours. */
export interface ExcellentTaskGroup {
  title?: string
  /** 2: without explanation; 4: counts the Aha received */
  rootType?: number
  /** Markup */
  illustration?: string
  configs?: { intro?: string; score?: number }[] | null
}

export interface AhaStat {
  ahaNum?: number
  /** The learner's place, such as "12%" */
  userRankingPercentage?: string
}

/** What earned points, or an Aha. */
export interface PointRecord {
  numValue?: number | string
  userPointInfo?: string
  /** Markup */
  userResourceInfo?: string
  /** What the learner wrote; markup */
  extention?: string
  addTime?: string
}

export type PointPage = PageResult<PointRecord> & { userAccessTime?: string }

/** How the learner's group does. */
export interface GroupRankInfo {
  groupId?: string
  groupName?: string
  groupAvatar?: string
  /** 1 outstanding, 2 not yet, else not any more */
  isY?: number
  /** So many percent of the groups can be outstanding. */
  groupNumY?: number
  /** Aha received, in all and for each member */
  scoreTotal?: number
  scoreAve?: number
  /** Its place among `sortRanking` groups */
  sort?: number
  sortRanking?: number
  /** 0: never */
  upTime?: string | number
}

/** A criterion with the figures of each member, always in the same order. */
export interface GroupPathDetailRow {
  defineName?: string
  defineType: number
  items?: { displayName?: string; userFinshNum?: number; countNum?: number | string }[] | null
}

/** A certificate of the camp: 1 for graduates, 2 with honours. */
export interface FinishEntry {
  type: number
  /** Percent */
  finishRate?: number
  /** 1: the rate is shown. */
  rateVisible?: number
  config?: { name?: string; num?: number; userNum?: number }[] | null
  upTime?: string
  /** 1: the certificate is issued. */
  isFinish?: number
  imageZsUrl?: string
  /** The certificate before it is issued */
  templateImageD?: string
  zsRequestTime?: string
}

export interface ActivityFinishDetail {
  items?: FinishEntry[] | null
  showZsJ?: number
  userZsJ?: Partial<FinishEntry> | null
  showZsY?: number
  userZsY?: Partial<FinishEntry> | null
}

/** A level of a camp with three of them. */
export interface UltraLevel {
  cName?: string
  medalUrl?: string
  medalDUrl?: string
  /** Percent */
  rate?: number
  /** Without any, the camp doesn't have the level. */
  items?: { title?: string; isFinish?: number }[] | null
}

/** Graduation, certification, excellence */
export interface UltraFinishInfo {
  jy?: UltraLevel | null
  rz?: UltraLevel | null
  yx?: UltraLevel | null
}
