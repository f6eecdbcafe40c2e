import type { MunityTheme, ThemeListItem } from '@/components/cards/types'
import type { MunityDetail } from '@/components/community/types'

/** One of the user's campuses. */
export interface CampusName {
  munityId: string
  showName: string
}

export type Community = MunityDetail & { munityId: string }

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
