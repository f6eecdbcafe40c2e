// What a theme card shows and opens.
import * as paths from '@/core/navigation/paths'
import { CHINESE, t } from '@/i18n'
import type { ThemeListItem } from './types'

const TEAM = 3

// The marks follow the stored language, which may be neither of the two.
const inLanguage = (icon: string, lang: number) => (lang === CHINESE ? icon : `${icon}-en`)

const MARKS: Record<number, (lang: number) => string> = {
  1: (lang) => inLanguage('iconqiuzhu', lang),
  2: (lang) => inLanguage('iconbianlun', lang),
  4: (lang) => inLanguage('iconbianlun', lang),
  5: () => 'iconhuati',
}
const NEW_MARKS: Record<number, string | undefined> = { 1: 'iconNEW-web', 2: 'iconxin' }
const REVIEWS: Record<number, string | undefined> = { 1: 'iconshenhezhong', 2: 'iconweitongguo' }

/** The symbols before and after the title. Rows of unknown kinds look like teams. */
export function themeMarks({ type, theme, isNew }: ThemeListItem, lang: number) {
  const mark = MARKS[type || TEAM]?.(lang)
  if (mark) return { before: mark, after: isNew === 1 ? NEW_MARKS[lang] : undefined }
  const review = REVIEWS[theme?.checkStatus ?? 0]
  return { isTeam: true, after: review && inLanguage(review, lang) }
}

/** Names of open topics come between "#" signs. */
export const plainName = (theme?: { themename?: string | null } | null) =>
  theme?.themename?.replaceAll('#', '') ?? ''

/** How many take part, '' for nobody. */
export function themeCount({ type, activeNum, ugcNum }: ThemeListItem): string {
  if (type === TEAM) return activeNum ? activeNum + t('app.signedup') : ''
  return ugcNum ? ugcNum + t('app.comments2') : ''
}

/** The theme's screen. */
export function themeScreen({ type, theme, learningPlan, topicExtId }: ThemeListItem) {
  const { themeId, oneId, activityId } = theme ?? {}
  const planPathId = learningPlan?.planPathId ?? ''
  switch (type) {
    case 1:
    case 5:
      return { path: paths.Theme, query: { themeId, activityId, planPathId, topicExtId } }
    case 2:
    case 4:
      return { path: paths.CampusCoursetopics, query: { themeId, oneId, activityId, planPathId, topicExtId } }
    case TEAM:
      return { path: paths.ThemeTeam, query: { themeId, activityId, planPathId } }
  }
  return undefined
}
