import { t } from '@/i18n'

/** The views of a seminar's wall, by the `selectType` that the service knows. */
export const WallTab = { All: 1, Following: 3, Mine: 4, Featured: 6, MentorAha: 7 } as const

export const wallTabs = [
  { id: WallTab.All, label: t('app.all') },
  { id: WallTab.Featured, label: t('app.featured_1') },
  { id: WallTab.MentorAha, label: t('app.mentorAha') },
  { id: WallTab.Following, label: t('app.following') },
  { id: WallTab.Mine, label: t('app.mymoments') },
]
