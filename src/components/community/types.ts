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
