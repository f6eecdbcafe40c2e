// What the service sends for the learner's day.
import type { Count } from '@/core/texts/figures'

export interface LessonRecord {
  lessonCode?: string
  versionId?: string
  lessonExtId?: string
  name?: string
  ossImage?: string
  ossImagePc?: string
  lessonType?: number | string
  /** Minutes */
  adviceTime?: number | string
  commentNum?: number
  topic?: { name?: string; topicExtId?: string; type?: number } | null
}

export interface DebateRecord {
  debateId?: string
  title?: string
  redSide?: string
  blueSide?: string
  redSideNum?: Count
  blueSideNum?: Count
  /** The viewer's side; 0 for none. */
  sideType?: Count
  userNum?: Count
  avatarList?: ({ avatarUrl?: string } | null)[] | null
  themeId?: string
  oneId?: string
  theme?: { themeId?: string } | null
  /** 1: `times` says how many votes are left. 2: one vote, and `isVote` 1 when it is spent. */
  debateRevote?: number
  times?: number
  isVote?: number
  /** 1: a side is taken together with a reason. */
  debateSpeck?: number | string
}

export interface PlanName {
  /** 3 camp, 4 learning plan */
  planType?: number | string
  typeName?: string
  planTypeName?: string
  name?: string
  planExtId?: string
  activityId?: string
}

export interface CampRecord {
  activityId?: string
  name?: string
  synopsis?: string
  avatar?: string
  avatarPc?: string
  typeName?: string
  activityTypeName?: string
  /** 1 in progress, 2 upcoming, 3 completed, 4 recruiting */
  statement?: number
  /** 1: the learner has joined. */
  isSignUp?: number
  /** 2: the learner has signed up. */
  hasSign?: number
}

/** What the learner gained in the last seven days. */
export interface SevenDayGains {
  abilityTagCount?: Count
  leadershipScore?: Count
  ahaCount?: Count
  ahaSpeechCount?: Count
  newFollowerCount?: Count
  speechExposureCount?: Count
  ugcReplyCount?: Count
}
