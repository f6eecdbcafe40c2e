// The counters of a home, and what a tap on them opens.
import type { RouteLocationRaw } from 'vue-router'
import * as paths from '@/core/navigation/paths'
import { formatCountW, toNumber, type Count } from '@/core/texts/figures'
import type { CatalogKey } from '@/i18n'

export interface AchieveData {
  leadershipScore?: Count
  ahaNum?: Count
  funsCount?: Count
  attentionCount?: Count
  /** How often the posts were seen. */
  speechExposureCount?: Count
  badges?: Count
  certificates?: Count
  /** Posts; of others only. */
  speakNum?: Count
}

export interface Achievement {
  label: CatalogKey
  icon: string
  count: number | string
  opens?: 'points' | RouteLocationRaw
}

/**
 * The list of followers and followed people is opened by `userId`, the other lists by
 * `enterpriseUserId`, so a caller has to pass both.
 */
interface Owner {
  userId?: string
  enterpriseUserId?: string
}

const FOLLOWED = 1
const FOLLOWERS = 2

/**
 * Lets callers write `condition && target`: a condition that fails gives `false`, which becomes
 * `undefined`, so nothing opens. A missing count shows as 0.
 */
const counter = (
  label: CatalogKey,
  icon: string,
  count: Count,
  opens?: Achievement['opens'] | false,
): Achievement => ({ label, icon, count: count ?? 0, opens: opens || undefined })

/**
 * The order here is the order of the result, and the tests compare by position. An own home has
 * seven counters. Points open on others' homes whatever the score, but on the own home from above
 * 0: with `leadershipScore` 0 and `isOwn` true, `!isOwn` and `0 > 0` both fail.
 */
export function achievementsOf(data: AchieveData, owner: Owner, isOwn: boolean): Achievement[] {
  const { leadershipScore, ahaNum, funsCount, attentionCount, speechExposureCount, speakNum } = data
  const { userId, enterpriseUserId } = owner
  const people = (activeId: number) => ({ path: paths.FansList, query: { userId, activeId } })
  const listOf = (path: string) => ({ path, query: { enterpriseUserId } })

  const counters = [
    counter(
      'app.points',
      'iconlingdaolijifen',
      leadershipScore,
      (!isOwn || toNumber(leadershipScore) > 0) && 'points',
    ),
    counter('app.aha3', 'iconaha', ahaNum, isOwn && { path: paths.MyAhaComment }),
    counter('app.followers', 'iconwodefensi', funsCount, toNumber(funsCount) > 0 && people(FOLLOWERS)),
    counter('app.follow', 'iconwodeguanzhu', attentionCount, isOwn && people(FOLLOWED)),
    counter('app.posts2', 'iconeye', formatCountW(toNumber(speechExposureCount))),
    counter('app.badge', 'iconhuizhang', data.badges, listOf(paths.MedalList)),
    counter('app.certificates', 'iconzhengshu', data.certificates, listOf(paths.CertificateList)),
  ]
  // Others' homes get an eighth counter for posts, which opens the list if there is at least one.
  if (isOwn) return counters
  const posts = counter(
    'app.post1',
    'icontaolun',
    speakNum,
    toNumber(speakNum) > 0 && listOf(paths.MyComment),
  )
  return [...counters, posts]
}
