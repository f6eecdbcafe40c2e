// The skill passport: which topics somebody is certified in.
import { computed, reactive, ref, watch } from 'vue'
import type { TabItem } from '@/components/page/qvx_tab_wrapper.vue'
import {
  topicAssessLightList,
  topicTypeList,
  type PassportTopic,
  type TopicType,
} from '@/components/people/api'
import { useSection, type Section } from '@/composables/useSection'
import { t, type CatalogKey } from '@/i18n'
import { settings } from '@/platform/settings'
import { storage } from '@/platform/storage'

const ALL = '-1'

interface PassportTab extends TabItem {
  typeId: string
}

const passportTabs = (types: TopicType[]): PassportTab[] =>
  [{ typeId: ALL, name: t('app.all') }, ...types].map(({ typeId, name }, id) => ({ id, typeId, label: name }))

export const levelName = (level = 0) => (level > 0 ? `L${level}` : t('app.uncertified'))

const SKILL_LEVELS: (CatalogKey | undefined)[] = [
  'app.notassessed',
  'app.unrated',
  'app.unrated',
  'app.proficient',
  'app.advanced',
]

export function skillLevelName(level: number | undefined): string {
  const key = SKILL_LEVELS[Math.max(level || 0, 0)]
  return key ? t(key) : ''
}

/** A type in which nothing is certified shows none of its topics. */
export function topicsOfType(topics: PassportTopic[], typeId: string): PassportTopic[] {
  const ofType = topics.filter((topic) => typeId === ALL || topic.typeId === typeId)
  return ofType.some(({ aiMentorLevel }) => aiMentorLevel) ? ofType : []
}

/** The passport of the learner, or of the given person. The screen calls `load` once it knows whose home it is. */
export function useSkillPassport(enterpriseUserId?: string) {
  const menu = storage.get('menu') ?? []
  const hasMentor = menu.some(({ menuId }) => menuId === settings.MENU_ID_AI_MENTOR)

  const tabs = useSection(async () => (await topicTypeList()) ?? [], passportTabs, [], {
    loadsWhenAsked: true,
  })
  const activeId = ref(0)
  const typeId = computed(() => tabs.content[activeId.value]?.typeId ?? ALL)

  const topics: Section<PassportTopic[]> = useSection(
    async () => {
      const type = typeId.value
      const fresh = (await topicAssessLightList({ typeId: type, enterpriseUserId })) ?? []
      if (type === ALL) return fresh
      // Topics of other types stay, for the other tabs.
      return topics.content.map((old) => fresh.find((one) => one.topicExtId === old.topicExtId) ?? old)
    },
    (records) => records,
    [],
    { loadsWhenAsked: true },
  )
  watch(() => tabs.content, topics.reload)

  /** Before a tab is chosen all topics show, certified or not. */
  const isChosen = ref(false)
  watch(
    () => topics.content,
    () => (isChosen.value = false),
  )
  const shown = computed(() => {
    if (isChosen.value) return topicsOfType(topics.content, typeId.value)
    return topics.content.filter((topic) => typeId.value === ALL || topic.typeId === typeId.value)
  })
  function handOnChangeTopicTab({ id }: PassportTab) {
    activeId.value = id
    isChosen.value = true
  }

  return reactive({
    enterpriseUserId,
    hasMentor,
    tabs,
    activeId,
    topics,
    shown,
    handOnChangeTopicTab,
    load: tabs.reload,
  })
}

export type SkillPassport = ReturnType<typeof useSkillPassport>
