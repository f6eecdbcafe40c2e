// The plain seminar and the one for groups: how they differ, and what a viewer may do.
import { shareCard } from '@/components/seminar/shareCard'
import { hasOwnShareLinks, type Shared } from '@/core/links/share'
import * as paths from '@/core/navigation/paths'
import { FeishuCardType, ToolbarCode } from '@/core/service/kinds'
import { readUserInfo } from '@/core/session/session'
import { t } from '@/i18n'
import type { Variant } from './api'
import type { SeminarQuery } from './source'
import { YES, type SeminarRecord, type UserSeminarListItem } from './types'

export const seminarKinds = {
  plain: {
    path: paths.TeamActionDiscussDetail,
    subPath: paths.TeamActionSubDiscussDetail,
    toolbarCode: ToolbarCode.Seminar,
    /** Said when none can be started, whatever the reason. */
    startRefusal: '研讨时间已截止' as string | undefined,
  },
  group: {
    path: paths.GroupTeamActionDiscussDetail,
    subPath: paths.GroupTeamActionSubDiscussDetail,
    toolbarCode: ToolbarCode.GroupSeminar,
    startRefusal: undefined,
  },
}

/** Why the viewer can't start a sub-discussion; nothing when that is possible. */
export function startObstacle(variant: Variant, { groupLeader, isCreat }: SeminarRecord): string | undefined {
  if (variant === 'plain') return undefined
  if (groupLeader !== YES) return '仅组长可发起研讨'
  return isCreat === YES ? '你已发起研讨' : undefined
}

/** Whoever has company already can't take the discussion away from them. */
export const canDelete = ({ isCreater, avatarList = [] }: UserSeminarListItem) =>
  isCreater === YES && avatarList.length <= 1

const FINISHED = 1
const UNFINISHED = 2
/** Whether the viewer has completed a sub-discussion; nothing where that doesn't count. */
export function progressOf(
  variant: Variant,
  { isCreater, pathFinsh }: UserSeminarListItem,
): 'done' | 'pending' | undefined {
  if (variant === 'plain' && isCreater !== YES) return undefined
  return pathFinsh === FINISHED ? 'done' : pathFinsh === UNFINISHED ? 'pending' : undefined
}

/** The sentence that invites others; a link follows it. */
export function invitation(): string {
  const { realname, userName, studentId } = readUserInfo()
  const name = realname || userName || studentId
  return t('app.hi_there_invites_you_to_a_group_discussion_on_quorvix_join_now', { name })
}

const invite = (link: string) => `${invitation()} ${link}`

/** What is shared of a seminar. */
export function sharedSeminar(
  variant: Variant,
  { seminarId, topicExtId, activityId, planExtId }: SeminarQuery,
  record: SeminarRecord,
  clickId: string,
): Shared {
  const { path, toolbarCode } = seminarKinds[variant]
  const query = { seminarId, topicExtId, activityId, planExtId }
  return {
    path,
    query,
    ...(variant === 'plain' && { copiedQuery: { ...query, origin: 'share' } }),
    // Links that the service builds for the plain one stand alone.
    toCopy: variant === 'plain' && hasOwnShareLinks() ? undefined : invite,
    counted: { toolbarCode, id: seminarId ?? '', clickId },
    card: shareCard(record),
    feishuCard: { type: FeishuCardType.Seminar, ...query },
  }
}
