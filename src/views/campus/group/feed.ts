// The feeds of a class or a group, by the numbers that the service knows.
import { t } from '@/i18n'

export const GroupTab = { All: 1, Own: 2, Follows: 3, Popular: 4 } as const

/** A group is too small to follow people in it. */
export const groupTabs = (isClass: boolean) => [
  { id: GroupTab.All, label: t('app.all') },
  { id: GroupTab.Popular, label: t('app.most_popular') },
  ...(isClass ? [{ id: GroupTab.Follows, label: t('app.following_1') }] : []),
  { id: GroupTab.Own, label: t('app.me') },
]

/** The most popular posts are all of them in another order. */
export const feedOf = (tab: number) => ({
  selectType: tab === GroupTab.Popular ? GroupTab.All : tab,
  sort: tab === GroupTab.Popular ? 2 : 1,
  ugcType: 1,
})
