// What a tenant's menu says of the Class screen, and what its records become there.
import type { ResourceCardItem } from '@/components/cards/types'
import { t } from '@/i18n'
import { settings } from '@/platform/settings'
import type { MenuItem } from '@/platform/stored'
import type { AbilityGroup, LumarAbilityList, MyAbilityPlan, TopicSuggestion } from '../types'

export interface ClassMenu {
  /** The tab that shows first. */
  firstTab: number
  hasInsightSuggest: boolean
  hasSkillSuggest: boolean
  hasPlans: boolean
  hasAbilityPaths: boolean
  hasVoxenTopics: boolean
  hasTopicTypes: boolean
}

/** Nothing without a whole entry; modules that it doesn't name are off. */
export function readClassMenu(menu: MenuItem[] | null | undefined): ClassMenu | undefined {
  const { config, menuModule } = menu?.find(({ menuId }) => menuId === settings.MENU_ID_CLASS) ?? {}
  if (!config || !menuModule) return undefined
  const isOn = (id: string) => menuModule.some(({ moduleId, turnOn }) => moduleId === id && turnOn === 1)
  return {
    firstTab: Number(config.showPageJd) || 1,
    hasInsightSuggest: isOn(settings.MODULE_INSIGHT_SUGGEST),
    hasSkillSuggest: isOn(settings.MODULE_SKILL_SUGGEST),
    hasPlans: isOn(settings.MODULE_RECOMMENDED_PLANS),
    hasAbilityPaths: isOn(settings.MODULE_ABILITY_PATHS),
    hasVoxenTopics: isOn(settings.MODULE_VOXEN_TOPICS),
    hasTopicTypes: isOn(settings.MODULE_TOPIC_TYPES),
  }
}

const ARTICLE = 2
const LEARNING_TOPIC = 1

export const suggestionCard = (lesson: TopicSuggestion): TopicSuggestion & ResourceCardItem => ({
  ...lesson,
  resourceCover: lesson.ossImagePc,
  resourceTitle: lesson.name,
  resourceTypeLabelCustom: t(lesson.lessonType === ARTICLE ? 'app.article' : 'app.lesson'),
  resourceTypeName: lesson.topicName,
  sourceData: { topicExtId: lesson.topicExtId, topicType: LEARNING_TOPIC },
  resourceDate: lesson.adviceTime ? `${lesson.adviceTime}${t('app.min')}` : '',
})

export interface Ability {
  name: string
  groups: AbilityGroup[]
}

/** The learner's ability in one form, whether its paths come in groups or not; nothing without any. */
export function readAbility(reply: MyAbilityPlan | LumarAbilityList | null | undefined): Ability | undefined {
  if (!reply) return undefined
  if ('items' in reply)
    return reply.items?.length
      ? { name: reply.abilityName ?? '', groups: [{ items: reply.items }] }
      : undefined
  const { title = '', contentList } = reply as LumarAbilityList
  return contentList?.length ? { name: title, groups: contentList } : undefined
}
