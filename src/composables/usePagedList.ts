import { onScopeDispose, ref, shallowRef, type Ref } from 'vue'
import { type PageResult } from '@/core/http'
import { isCancelled } from '@/core/results'
import { useLatest } from './useLatest'

interface PagedListOptions<Raw, Row> {
  /** Fetches a page, counted from 1; `last` is the last row shown, for lists with a cursor. */
  fetchPage: (page: number, last: Row | undefined) => Promise<PageResult<Raw>>
  /** Makes of a record what the list shows. */
  shapeRow?: (record: Raw) => Row
  /** Lists that know their end otherwise than by `count`. */
  isEnd?: (result: PageResult<Raw>, rows: Row[]) => boolean
  /** After a failure: end the list (so that nothing retries by itself) or offer another try. */
  onFail?: 'finish' | 'retry'
}

/**
 * A list that loads page by page. `reset` starts again from page 1 and keeps the old rows until the new
 * ones are there; a reply to an older request is dropped.
 */
export function usePagedList<Raw, Row = Raw>(options: PagedListOptions<Raw, Row>) {
  const { fetchPage, shapeRow = (record: Raw) => record as unknown as Row, onFail = 'finish' } = options
  const isEnd = options.isEnd ?? ((result, rows) => rows.length >= result.count)

  const rows = ref([]) as Ref<Row[]>
  const total = ref(0)
  /** A request runs. */
  const loading = ref(false)
  /** Nothing more will come. */
  const finished = ref(false)
  /** At least one page has come: an empty list is really empty. */
  const loaded = ref(false)
  const error = shallowRef<unknown>()
  const begin = useLatest()
  let page = 1

  async function load() {
    const isNewest = begin()
    loading.value = true
    error.value = undefined
    try {
      const result = await fetchPage(page, page === 1 ? undefined : rows.value.at(-1))
      if (!isNewest()) return
      // The service may put a null into a list.
      const fresh = (result.items ?? []).filter(Boolean).map(shapeRow)
      rows.value = page === 1 ? fresh : [...rows.value, ...fresh]
      total.value = result.count ?? rows.value.length
      loaded.value = true
      finished.value = !fresh.length || isEnd(result, rows.value)
      page += 1
    } catch (reason) {
      if (!isNewest() || isCancelled(reason)) return
      error.value = reason ?? true
      finished.value = onFail === 'finish'
    } finally {
      if (isNewest()) loading.value = false
    }
  }

  /** Loads the next page, unless one is on its way or the list has ended. */
  async function loadMore() {
    if (!loading.value && !finished.value) await load()
  }

  /** Starts again from the first page. */
  async function reset() {
    page = 1
    finished.value = false
    await load()
  }

  // Replies that come after the view has gone change nothing.
  onScopeDispose(begin)

  return { rows, total, loading, finished, loaded, error, loadMore, reset }
}
