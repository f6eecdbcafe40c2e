import { t, type CatalogKey, type LangCode } from '@/i18n'

const ICONS: { icon: string; english: string; key: CatalogKey }[] = [
  { icon: 'iconlianxiyixia', english: 'Try it Out', key: 'app.exercise' },
  { icon: 'iconpanduan', english: 'Make a Connection', key: 'app.applyIt' },
  { icon: 'iconxingdongjihua2', english: 'Make a Plan', key: 'app.planIt' },
  { icon: 'iconsikao', english: 'Take a Moment', key: 'app.reflect3' },
  { icon: 'iconsikao', english: 'Reflect', key: 'app.reflect2' },
]
const ASSIGNMENT = { icon: 'iconpanduan', english: 'Assignment', key: 'app.reflect_2' } as const

/** The icon of a group by its name, which authors choose from a list; other names have none. */
export function groupIcon(name: string | undefined, lessonLanguage: LangCode, canBeAssignment: boolean) {
  const icons = canBeAssignment ? [...ICONS, ASSIGNMENT] : ICONS
  return icons.find(({ english, key }) => name === (lessonLanguage === 'en' ? english : t(key)))?.icon
}
