// The actions that the learner has made of an answer.
import { abilityActionList } from '@/components/create/api'
import type { AbilityAction } from '@/components/create/types'
import { useSection, type Section } from '@/composables/useSection'
import type { PageResult } from '@/core/service/http'

interface PlanHistory {
  rows: AbilityAction[]
  count: number
}

/** The loaded actions, and behind them those made here of which the service doesn't know yet. */
export function mergeHistory(
  reply: Partial<PageResult<AbilityAction>> | AbilityAction[],
  held: AbilityAction[],
): PlanHistory {
  const { items, count }: Partial<PageResult<AbilityAction>> = Array.isArray(reply) ? { items: reply } : reply
  const rows = items ?? []
  const ids = new Set(rows.map(({ userLessonActionId }) => userLessonActionId))
  const own = held.filter(({ userLessonActionId: id }) => !id || !ids.has(id))
  return { rows: [...rows, ...own], count: Number(count ?? rows.length) + own.length }
}

export function usePlanHistory(query: { topicExtId: string; lessonExtId?: string; oneId: string }) {
  const history: Section<PlanHistory> = useSection(
    // No list is an empty one: what was made here stays.
    async () => (await abilityActionList({ ...query, page: 1, limit: 99 })) ?? [],
    (reply) => mergeHistory(reply, history.content.rows),
    { rows: [], count: 0 } as PlanHistory,
  )

  function add(action: AbilityAction) {
    const { rows, count } = history.content
    const { userLessonActionId: id } = action
    if (id && rows.some(({ userLessonActionId }) => userLessonActionId === id)) return
    history.content = { rows: [action, ...rows], count: count + 1 }
    void history.reload()
  }

  return { history, add }
}
