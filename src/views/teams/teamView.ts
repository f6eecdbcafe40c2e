// What a viewer sees of a team and may do with it.
import { dropNulls } from '@/core/service/nulls'
import { t } from '@/i18n'
import type { UserRecord } from '@/platform/userRecord'
import type { TeamActionRecord, TeamDetail } from './api'

const YES = 1
const PUBLISHED = 1

/** A team as its page has it; the code says that it is under review, or has failed it. */
export type Team = TeamDetail & { reviewCode?: number }

/** The team, if it is there and on show. */
export function shownTeam(reply: Partial<Team>): Team | undefined {
  const { theme, user = {}, ...rest } = dropNulls(reply)
  return theme?.status === PUBLISHED ? { ...rest, theme, user } : undefined
}

export interface TeamRights {
  isOwner: boolean
  canJoin: boolean
  /** What the owner asks the members to do, for those who take part. */
  action: Partial<TeamActionRecord> | undefined
  canAnswer: boolean
  canPostAction: boolean
}

const hasAction = ({ action }: Pick<TeamDetail, 'action'>) => !!action?.ctaId

export function teamRights(team: TeamDetail, user: UserRecord): TeamRights {
  const isOwner = !!user.studentId && team.user.studentId === user.studentId
  const isMember = team.isJoin === YES
  // One that was just published has no id yet.
  const action = isMember && (hasAction(team) || team.action?.intro) ? team.action! : undefined
  return {
    isOwner,
    canJoin: !isOwner && !isMember,
    action,
    canAnswer: !!action?.ctaId && !isOwner,
    canPostAction: isOwner && !action,
  }
}

/** The wall's tabs, by the `selectType` that the service knows. */
export const WallTab = { All: 1, My: 2, Follow: 3, MentorAha: 4, Featured: 5, Action: 9 } as const

export const wallTabs = (team: Pick<TeamDetail, 'action'>) => [
  { id: WallTab.All, label: t('app.all') },
  { id: WallTab.Featured, label: t('app.featured_1') },
  { id: WallTab.MentorAha, label: t('app.mentorAha') },
  { id: WallTab.Follow, label: t('app.follow') },
  { id: WallTab.My, label: t('app.my') },
  ...(hasAction(team) ? [{ id: WallTab.Action, label: t('app.actionTasks') }] : []),
]
