// By what a community's list of topics can be narrowed; the service knows the numbers.
import { t } from '@/i18n'

export const TEAM_THEMES = 4
export const ThemeOrder = { Recent: 1, Popular: 2 } as const

export const themeOwners = [
  { id: 1, label: t('app.all') },
  { id: 2, label: t('app.createdbyme') },
  { id: 3, label: t('app.participatedbyme') },
]

const EVERY_KIND = 3
export const themeKinds = [
  { id: EVERY_KIND, label: t('app.allType') },
  { id: 6, label: t('app.hashtag') },
  { id: 2, label: t('app.seekHelp') },
  { id: 5, label: t('app.debate') },
]

/** Links to the teams of a place start with them, though they have no tab. */
export const startingKind = (showType: string | undefined) => (showType === '3' ? TEAM_THEMES : EVERY_KIND)
