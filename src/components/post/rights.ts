// What a viewer may do with a post.
import { t, type CatalogKey } from '@/i18n'
import { settings } from '@/platform/settings'
import type { UserRecord } from '@/platform/userRecord'
import { CourseThemeType, UgcPostType } from './postKinds'
import type { UgcRecord } from './types'

/** Records without a member number are nobody's own. */
export const isOwnPost = (post: UgcRecord, user: UserRecord) =>
  !!user.studentId && post.studentId === user.studentId

/** The author can be visited: neither one without a name nor one whose account is closed. */
export const hasPerson = ({ isAnonymous, enterpriseUserId }: UgcRecord) =>
  isAnonymous !== 1 && !!enterpriseUserId

const holdsOne = (positions: readonly string[], ids: readonly string[]) =>
  positions.some((id) => ids.includes(id))

/** Who may delete posts of others in a feed. */
export interface DeleteRule {
  /** Holders of one of these positions. */
  positions?: readonly string[]
  /** The one who started what the feed is about, by member number. */
  owner?: string
  /** Managers of the home community. */
  communityManagers?: boolean
  /** The viewer's own role in the camp or group says so. */
  byRole?: boolean
  /** How the feed asks before it deletes, where it has words of its own. */
  texts?: DeleteTexts
}

export interface DeleteTexts {
  title: CatalogKey
  confirm: CatalogKey
  cancel: CatalogKey
  done: CatalogKey
}
const CAMPUS_TEXTS: DeleteTexts = {
  title: 'app.delete_3',
  confirm: 'app.ok',
  cancel: 'app.cancel',
  done: 'app.succeeded',
}

const CAMP_LEADER = 3
const GROUP_LEADER = 4
const COMMUNITY_MANAGER = 2

/** The rules of the feeds. Everywhere, people may delete what they wrote themselves. */
export const deleteRules = {
  own: {},
  campus: {
    positions: settings.COMMUNITY_MODERATOR_POSITION_IDS,
    communityManagers: true,
    texts: CAMPUS_TEXTS,
  },
  /** Lessons, videos, tools and tool tasks */
  resource: { positions: settings.RESOURCE_MODERATOR_POSITION_IDS },
  /** Course themes and seminars */
  discussion: { positions: settings.DISCUSSION_MODERATOR_POSITION_IDS },
  topic: { positions: [settings.TOPIC_MODERATOR_POSITION_ID] },
  classCommunity: { communityManagers: true },
  group: (selfRoleType?: number) => ({ byRole: selfRoleType === GROUP_LEADER }),
  camp: (selfRoleType?: number) => ({
    positions: settings.CAMP_MANAGER_POSITION_IDS,
    byRole: selfRoleType === CAMP_LEADER,
  }),
  /** Theme and team walls */
  theme: (owner?: string) => ({ positions: settings.THEME_MODERATOR_POSITION_IDS, owner }),
  debate: (owner?: string) => ({ positions: settings.DEBATE_MODERATOR_POSITION_IDS, owner }),
}

export function canDeletePost(
  post: UgcRecord,
  user: UserRecord,
  positions: readonly string[],
  rule: DeleteRule,
): boolean {
  return (
    isOwnPost(post, user) ||
    holdsOne(positions, rule.positions ?? []) ||
    (!!rule.owner && rule.owner === user.studentId) ||
    (!!rule.communityManagers && user.munityRole?.roleType === COMMUNITY_MANAGER) ||
    !!rule.byRole
  )
}

/** Authors may edit their answers to a lesson's reflection. */
const canEdit = (post: UgcRecord, user: UserRecord) =>
  isOwnPost(post, user) &&
  post.type === UgcPostType.ThemeAnswer &&
  post.finalResourcesInfo?.theme?.type === CourseThemeType.Reflection

/** The viewer follows the author. */
export const isFollowed = (eachOther: number | undefined) => eachOther !== 1 && eachOther !== 4

export type PostAction = 'share' | 'edit' | 'pin' | 'feature' | 'follow' | 'comment' | 'report' | 'delete'

export interface MenuViewer {
  user: UserRecord
  positions: readonly string[]
  /** Pinned posts are marked in this feed, and may be pinned here. */
  isTop: boolean
  /** May pin, or feature, without a position. */
  isTopFun: boolean
  isEssenceFun: boolean
  canDelete: boolean
}

/** The entries of a post's menu, in their order. */
export function postMenu(post: UgcRecord, viewer: MenuViewer): { id: PostAction; text: string }[] {
  const { user, positions } = viewer
  const isOwn = isOwnPost(post, user)
  const canPin = viewer.isTopFun || holdsOne(positions, settings.UGC_PIN_POSITION_IDS)
  const canFeature = viewer.isEssenceFun || holdsOne(positions, settings.UGC_FEATURE_POSITION_IDS)

  const entries: [PostAction, boolean, string][] = [
    ['share', post.type !== UgcPostType.TeamInvitation, t('app.share')],
    ['edit', canEdit(post, user), t('app.edit')],
    ['pin', canPin && viewer.isTop, post.isTop === 1 ? t('app.untop') : t('app.stick_on_top')],
    ['feature', canFeature, post.isEssence === 1 ? t('app.unFeatured') : t('app.featured')],
    [
      'follow',
      !isOwn && post.isAnonymous !== 1 && !!post.userId,
      isFollowed(post.eachOther) ? t('app.unfollow') : t('app.follow'),
    ],
    ['comment', true, t('app.comment')],
    ['report', !isOwn, t('app.report')],
    ['delete', viewer.canDelete, t('app.delete')],
  ]
  return entries.filter(([, isOffered]) => isOffered).map(([id, , text]) => ({ id, text }))
}

const FOLLOW_TOGGLE: Partial<Record<number, number>> = { 1: 2, 2: 1, 3: 4, 4: 3 }

/** The relation once the viewer follows the author, or doesn't any more. */
export const followed = (eachOther: number | undefined, follows: boolean) =>
  isFollowed(eachOther) === follows ? eachOther : FOLLOW_TOGGLE[eachOther ?? 0]
