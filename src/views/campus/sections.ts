// What a tenant's menu switches on, and what follows from it.
import type { PublishChoice, ThemeListItem } from '@/components/cards/types'
import { t } from '@/i18n'
import { settings } from '@/platform/settings'
import type { MenuItem } from '@/platform/stored'
import type { Community, HotTopic } from './types'

interface CampusSections {
  hasCampusActivityPermission: boolean
  hasUgcPermission: boolean
  hasTopicPermission: boolean
}

/** The sections that are on; what the menu doesn't name is off. */
export function readSections(menu: MenuItem[] | undefined): CampusSections {
  // Stays undefined without a menu or without an entry of this id, and then every section below
  // reads as off.
  const modules = menu?.find(({ menuId }) => menuId === settings.MENU_ID_CAMPUS)?.menuModule
  // The array check covers an entry whose modules are missing. `turnOn` has to be the number 1: a
  // module with 2 is off, like one that isn't listed.
  const isOn = (id: string) =>
    Array.isArray(modules) && modules.some(({ moduleId, turnOn }) => moduleId === id && turnOn === 1)
  return {
    hasCampusActivityPermission: isOn(settings.MODULE_CAMPUS_ACTIVITY),
    hasUgcPermission: isOn(settings.MODULE_CAMPUS_UGC),
    hasTopicPermission: isOn(settings.MODULE_CAMPUS_TOPICS),
  }
}

export const CampusTab = { Discussion: 1, Topics: 2, Cases: 3 } as const

/**
 * Topics depend on the menu alone here, so a viewer who may not start a topic can still open the
 * tab.
 */
export const campusTabs = ({ hasTopicPermission }: CampusSections) => [
  { id: CampusTab.Discussion, label: t('app.discussion') },
  ...(hasTopicPermission ? [{ id: CampusTab.Topics, label: t('app.topic2') }] : []),
  { id: CampusTab.Cases, label: t('app.cases') },
]

/**
 * Cases can be published whatever the menu says. A theme needs both the topics module and
 * `twCreater` 1.
 */
export function publishChoices(
  { hasUgcPermission, hasTopicPermission }: CampusSections,
  { twCreater }: Community,
): PublishChoice[] {
  // A condition that fails leaves `false` in its place. With topics on, posts off and `twCreater`
  // 2 the list is false, false, case, and only the case is returned.
  const choices: (PublishChoice | false)[] = [
    hasUgcPermission && { id: 1, type: 'comment', name: t('app.post1'), icon: 'icontaolun' },
    hasTopicPermission &&
      twCreater === 1 && { id: 2, type: 'theme', name: t('app.discussion4'), icon: 'iconhuati' },
    { id: 4, type: 'case', name: t('app.cases'), icon: 'iconxuexijindu' },
  ]
  return choices.filter((choice) => choice !== false)
}

/** A hot topic as the theme cards draw it. */
export const shapeTopic = (topic: HotTopic): ThemeListItem => ({
  ...topic,
  type: topic.theme?.type ?? '',
  themeUser: { avatarUrl: topic.avatarUrl, userName: topic.userName },
})
