import { computed, ref, shallowRef, watch, type Ref } from 'vue'
import { usePagedList } from '@/composables/usePagedList'
import type { PageQuery, PageResult } from '@/core/service/http'

/** The people of a sheet to pick from. Each opening starts afresh; a search keeps who is chosen. */
export function usePeoplePicker<Person extends { userId: string }>(
  isOpen: Ref<boolean>,
  load: (query: PageQuery, key: string) => Promise<PageResult<Person> | null>,
  limit = 20,
) {
  const key = ref('')
  /** What the list belongs to; the field may say more by now. */
  let searched = ''
  const people = usePagedList({
    fetchPage: (page) => load({ page, limit }, searched),
    loadsWhenAsked: true,
  })
  function search() {
    searched = key.value.trim()
    void people.reset({ clears: true })
  }

  /** In the order in which they were chosen. */
  const chosen = shallowRef<Person[]>([])
  const chosenIds = computed(() => new Set(chosen.value.map(({ userId }) => userId)))
  function choose(person: Person, isChosen: boolean) {
    const others = chosen.value.filter(({ userId }) => userId !== person.userId)
    chosen.value = isChosen ? [...others, person] : others
  }

  watch(isOpen, (isShown) => {
    if (!isShown) return
    key.value = ''
    chosen.value = []
    search()
  })
  return { key, people, search, chosen, chosenIds, choose }
}
