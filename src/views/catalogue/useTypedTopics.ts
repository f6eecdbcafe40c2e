import { computed, reactive, watch } from 'vue'
import type { TabItem } from '@/components/page/qvx_tab_wrapper.vue'
import type { TopicType } from '@/components/people/api'
import { useChosenList } from '@/composables/useChosenList'
import type { LoadingOptions } from '@/composables/useLoading'
import { useSection } from '@/composables/useSection'
import { settings } from '@/platform/settings'
import { voxenList, voxenTypeList } from './api'

export interface TypeTab extends TabItem {
  typeId: string
}

interface TypedTopicsOptions<Topic> extends LoadingOptions {
  loadTypes: () => Promise<TopicType[] | null>
  loadTopics: (typeId: string) => Promise<Topic[] | null>
  /** The type with which it begins. */
  firstType: (types: TypeTab[]) => string
}

/** Topics by type: tabs with the types, counted from 1, and the topics of the chosen one. */
export function useTypedTopics<Topic>({
  loadTypes,
  loadTopics,
  firstType,
  ...options
}: TypedTopicsOptions<Topic>) {
  const types = useSection(
    async () => (await loadTypes()) ?? [],
    (records) => records.map(({ typeId, name }, i): TypeTab => ({ id: i + 1, typeId, label: name })),
    undefined as TypeTab[] | undefined,
    options,
  )
  const topics = useChosenList<string, Topic>('', loadTopics, { loadsWhenAsked: true })
  watch(
    () => types.content,
    (tabs) => {
      if (tabs?.length) void topics.choose(firstType(tabs))
    },
  )

  return reactive({
    /** None until they have come. */
    types: computed(() => types.content),
    topics,
    /** None when the type isn't among them. */
    activeId: computed(() => types.content?.find((type) => type.typeId === topics.chosen)?.id ?? -1),
    /** What is being waited for: the types, then their topics. */
    loading: computed(() => (types.content?.length ? topics : types)),
    change: (tab: TypeTab) => void topics.choose(tab.typeId),
    load: types.reload,
  })
}

/** The topics of the branded column. */
export const useVoxenTopics = (firstType: (types: TypeTab[]) => string, options?: LoadingOptions) =>
  useTypedTopics({
    loadTypes: voxenTypeList,
    loadTopics: async (typeId) =>
      ((await voxenList(typeId)) ?? []).map((topic) => ({
        ...topic,
        imageUrl: topic.imageUrl || settings.DEFAULT_LESSON_COVER,
      })),
    firstType,
    ...options,
  })
