// What is chosen for a plan, and what is looked for.
import { computed, ref, watch } from 'vue'
import { useWriting } from '@/composables/useWriting'
import { ToolbarCode } from '@/core/service/kinds'
import { t } from '@/i18n'
import { pathsWith, withNews } from '../plan'
import type { SelfPlan } from '../types'
import { chosenIn, type Candidate } from './candidates'

/** Each search is a record of its own: the same one can be asked for again. */
export interface Asked {
  key: string
  /** The id of one of the `sections`; 0 for all of them */
  section: number
}

/** A part of what there is, with its tab and its tag in the search field */
export interface Section {
  id: number
  label: string
  tag: string
}
export const TopicSection = { Voxen: 1, Core: 2 } as const
export const sections = {
  lessons: [
    { id: 1, label: t('app.lesson_2'), tag: t('app.lesson'), toolbarCode: String(ToolbarCode.Lesson) },
    { id: 2, label: t('app.articles'), tag: t('app.article'), toolbarCode: String(ToolbarCode.Article) },
  ],
  topics: [
    { id: TopicSection.Voxen, label: t('app.voxen'), tag: t('app.voxen') },
    { id: TopicSection.Core, label: t('app.core_skills'), tag: t('app.core_skills') },
  ],
}

/** Of long lists at the beginning */
export const SHOWN_AT_FIRST = 4

/** What the plan holds, in its order, with what was added at the end. */
export function useChoice(planExtId: string, getPlan: () => SelfPlan | undefined) {
  /** By the items of the plan's path */
  const chosen = ref<Candidate[][]>([])
  const { show, settle } = useWriting({ name: `contents of plan ${planExtId}`, form: chosen })
  watch(getPlan, (plan) => plan && show(chosenIn(plan)))

  const count = computed(() => chosen.value.flat().length)
  const ids = computed(() => new Set(chosen.value.flat().map(({ resourcesExtId }) => resourcesExtId)))
  const isChosen = ({ resourcesExtId }: Candidate) => ids.value.has(resourcesExtId)

  function toggle(part: number, candidate: Candidate) {
    const others = chosen.value[part]!.filter(
      ({ resourcesExtId }) => resourcesExtId !== candidate.resourcesExtId,
    )
    // What a search marked means nothing among the chosen ones.
    chosen.value[part] = isChosen(candidate) ? others : [...others, { ...candidate, marked: undefined }]
  }

  /** The newest plan's path with what is chosen; the service needs no more of it than what it is. */
  const planPaths = (plan: SelfPlan) => {
    const known = chosenIn(getPlan() ?? plan)
    const contents = chosenIn(plan).map((newest, part) =>
      withNews(chosen.value[part]!, known[part]!, newest, ({ resourcesExtId }) => resourcesExtId),
    )
    return pathsWith(
      plan,
      contents.map((candidates) =>
        candidates.map(({ toolbarCode, resourcesExtId }) => ({ toolbarCode, oneExtId: resourcesExtId })),
      ),
    )
  }

  return { chosen, count, isChosen, toggle, planPaths, settle }
}
