import type { MunityTheme } from '@/components/cards/types'
import type { Positions } from '@/core/service/positions'
import type { UserRecord } from '@/platform/userRecord'

/** A community as the viewer gets it: a campus, a class or group, or that of a camp or a plan. */
export interface MunityDetail {
  munityId?: string
  /** 1: the viewer may start topics in it. */
  twCreater?: number
  /** 1: everybody may find the plan that it belongs to. */
  publicType?: number
  myPositions?: Positions | null
  /** The viewer's own record, as the service knows it now. */
  user?: UserRecord | null

  // Rankings by posts, by Aha and by score; 2: off
  speckTop?: number
  ahaTop?: number
  scoreTop?: number

  // Of classes and groups
  groupId?: string
  name?: string
  intro?: string
  /** The picture: its file and its address. */
  avatar?: string
  avatarUrl?: string
  memberAvatar?: { avatar?: string }[]
  memberNum?: number
  /** 4: the viewer leads the group. */
  selfRoleType?: number
}

/** A community's topic or team as its own page reads it. */
export interface MunityThemeRecord extends MunityTheme {
  themeId: string
  /** Under which its calls are kept. */
  oneId: string
  munityId: string
  /** 7: the community of a camp of type 3 */
  munityLabel?: number
  enterpriseId?: string
  /** Who started it. */
  userId?: string
  describes?: string
  /** 1: published; nothing else is shown. */
  status?: number
  /** 1: classmates can be called to answer it; 1: by the viewer */
  hasCd?: number
  onCd?: number
}

export interface MunityThemeDetail {
  theme: MunityThemeRecord
  /** Who started it. */
  user: { name?: string; avatar?: string; studentId?: string; enterpriseUserId?: string }
  myPositions?: Positions
  ahaNum?: number
  commentNum?: number
}

/** How the viewer stands to the calls of a theme; empty when there is nothing to tell. */
export interface ThemeRazuVidaInfo {
  /** 1: called */
  isCalled?: number
  /** 1: answered, 2: not yet */
  isReply?: number
  /** 1: the deadline has passed */
  isRelyExpire?: number
  endTime?: string
  replyTime?: string
  avatar?: string
  /** The viewer */
  displayName?: string
  /** Who called */
  mentorDisplayName?: string
  /** 1: a mentor called, else a classmate */
  isMentor?: number
  /** How many are called, and the pictures of some. */
  razuvidaNum?: number
  userAvatars?: string[]
}

/** A classmate who can be called. */
export interface RazuVidaCandidate {
  userId: string
  avatar?: string
  displayName?: string
  /** 1: called already */
  isCalled?: number
}

/** A colleague who can be invited. */
export interface InviteMember {
  userId: string
  enterpriseUserId?: string
  userAvatarUrl?: string
  realname?: string
  userName?: string
  /** The badge of the member's level */
  vipAvatar?: string
  company?: string
  department?: string
  position?: string
  /** 1: invited already */
  isInvite?: number
}

/** One of the learner's own company, whom a reply may mention. */
export interface Colleague extends InviteMember {
  enterpriseUserId: string
}

/** How lively a community is. */
export interface GroupCounts {
  ahaNum?: number
  speakNum?: number
  createDays?: number
  userCount?: number
  themeCount?: number
}
