import type { MunityTheme, ThemeListItem } from '@/components/cards/types'
import type { Positions } from '@/core/service/positions'
import type { UserRecord } from '@/platform/userRecord'

/** One of the user's campuses. */
export interface CampusName {
  munityId: string
  showName: string
}

export interface Community {
  munityId: string
  /** 1: the viewer may start topics in it. */
  twCreater?: number
  myPositions?: Positions
  /** The viewer's own record, as the service knows it now. */
  user?: UserRecord
}

/** A class or a group as its own page reads it. */
export interface GroupDetail extends Partial<Community> {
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

export interface CampusBanner {
  embId: string
  name?: string
  linkUrl?: string
  imgUrl?: string
  timeText?: string
  tipsId?: string
}

/** A hot topic as the service lists it: the author's name and picture stand on the record itself. */
export interface HotTopic extends Omit<ThemeListItem, 'type' | 'themeUser'> {
  theme?: MunityTheme
  avatarUrl?: string
  userName?: string
}
