// Yes/no members hold 1 for yes and 2 for no.
import type { AttachedFile } from '@/components/post/types'
import type { SeminarHead, SeminarLesson } from '@/components/seminar/types'

export const YES = 1
export const NO = 2

export interface SeminarRecord extends SeminarHead {
  /** The cover */
  avatar?: string
  /** The picture of the card that the mini program shares. */
  miniImageUrl?: string
  /** Until when it has to be held. */
  endTime?: string
  /** Markup: what is expected. */
  demand?: string
  lesson?: SeminarLesson[]
  /** Markup: what completes it. */
  finishIntro?: string
  seminarFileList?: AttachedFile[]

  // Of a group seminar, about the viewer's group
  groupId?: string
  groupLeader?: number
  /** The viewer has started the group's sub-discussion. */
  isCreat?: number
}

/** A row of the sub-discussions that concern the viewer. */
export interface UserSeminarListItem {
  usId: string
  title?: string
  intro?: string
  /** Who started it. */
  avatar?: string
  name?: string
  isCreater: number
  /** Pictures of its members */
  avatarList?: string[]
  usIdCount?: number
  startTime?: string
  /** 0: no mark; 1: completed; 2: not yet */
  pathFinsh?: number
}

/** Somebody who takes part in a sub-discussion. */
export interface UserSeminarMember {
  userId: string
  avatar?: string
  realname?: string
  isCreater: number
  /** Marked as present */
  isAttend: number
  isLeave: number
  /** Has given feedback */
  isfaback?: number
}

/** A sub-discussion: one meeting of a seminar. */
export interface UserSeminarRecord extends SeminarHead {
  seminarId?: string
  /** The one who started it. */
  avatar?: string
  realname?: string
  /** That one leads the group. */
  groupLeader?: number
  userSeminarMembers?: UserSeminarMember[]
  /** The viewer's own part */
  user?: Pick<UserSeminarMember, 'isCreater' | 'isAttend' | 'isLeave'>
  /** So many members, before minutes and attendance count. */
  minUserCount?: number
  maxUserCount?: number
  userCount?: number

  startTime?: string
  endTime?: string
  address?: string
  /** Markup */
  demand?: string
  lesson?: SeminarLesson[]
  seminarFileList?: AttachedFile[]

  /** The minutes: their text, their pictures, and whether there are any. */
  summary?: string
  seminarAvatarList?: AttachedFile[]
  summaryStatus?: number

  /** The seminar's deadline; the status is 2 once it has passed. */
  seminarEndTime?: string
  seminarEndTimeStatus?: number
  /** 2: the viewer hasn't finished yet. */
  isFinish?: number
  /** Members may take leave. */
  hasleave?: number
  /** 1: the viewer is a member; 2: may not see it. */
  userJoinStatus?: number
  isDel?: number
  /** The company that it belongs to */
  enterpriseId?: string
  /** The viewer's group in a camp */
  groupInfo?: { groupId: string; name?: string; avatar?: string }
}

export const QuestionType = { Rating: 1, Text: 2 } as const

export interface SeminarFeedbackQuestion {
  /** Also shown as its number */
  id: number | string
  title?: string
  /** `QuestionType` */
  type: number
}

export interface SeminarFeedbackAnswer extends SeminarFeedbackQuestion {
  /** The number of stars, which comes back as a text, or a text */
  answer: number | string
}

/** What one member says about a sub-discussion. */
export interface SeminarFeedbackEntry {
  userId: string
  avatar?: string
  realname?: string
  department?: string
  position?: string
  scoreAvg?: number
  attendTime?: string
  feedbackList?: SeminarFeedbackAnswer[]
}

export interface SeminarFeedback {
  item?: SeminarFeedbackEntry[]
  /** How many of the members have given feedback, in percent */
  feedback?: number
  /** Out of 5 */
  totalScore?: number
}

/** A discussion that belongs to a learning topic, as its invitation tells of it. */
export interface TopicDiscussionRecord {
  discussionsId?: string
  topicExtId?: string
  /** The company that it belongs to */
  enterpriseId?: string
  /** Who invites */
  createUserData?: { avatarUrl?: string; displayName?: string; userId?: string; enterpriseUserId?: string }
  title?: string
  /** Its theme */
  argumentTitle?: string
  startTime?: string
  intro?: string
  /** How many of the invited are registered */
  inviteNum?: number
}
