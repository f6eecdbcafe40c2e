import { reactive, ref, toRefs, type Ref } from 'vue'
import { showFailure } from '@/core/service/results'
import { useLatest } from './useLatest'
import type { LoadingOptions } from './useLoading'
import { useSection, type Section } from './useSection'

export interface ChosenList<Choice, Row> extends Section<Row[] | undefined> {
  chosen: Choice
  choose: (choice: Choice) => Promise<void>
}

/**
 * A list by what the user chooses: a tab, a type, a year. The one on show stays until the next has come; when that
 * doesn't come, its own choice is the chosen one again.
 */
export function useChosenList<Choice, Row>(
  first: Choice,
  load: (choice: Choice) => Promise<Row[] | null>,
  options?: LoadingOptions,
): ChosenList<Choice, Row> {
  const chosen = ref(first) as Ref<Choice>
  let shown = first
  const list = useSection(
    async () => (await load(chosen.value)) ?? [],
    (rows) => {
      shown = chosen.value
      return rows as Row[]
    },
    undefined as Row[] | undefined,
    options,
  )
  const begin = useLatest()
  async function choose(choice: Choice) {
    const isNewest = begin()
    chosen.value = choice
    await list.reload()
    if (!isNewest() || !list.error || !list.hasReply) return
    chosen.value = shown
    showFailure(list.error)
  }
  return reactive({ ...toRefs(list), chosen, choose }) as ChosenList<Choice, Row>
}
