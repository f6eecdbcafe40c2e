import { reactive, ref, shallowRef, type Ref } from 'vue'
import { withoutNulls } from '@/core/service/nulls'
import { useLoading, type Loading, type LoadingOptions } from './useLoading'

/** A page as the service sends it; some say more beside the rows. */
export interface ListReply {
  items?: unknown[] | null
  /** How many rows the whole list has; without it, the page is the whole list. */
  count?: number | null
}
type RecordOf<Reply extends ListReply> = NonNullable<Reply['items']>[number]

interface PagedListOptions<Reply extends ListReply, Row> extends LoadingOptions {
  /** Fetches a page, counted from 1; `last` is the last row shown, for lists with a cursor. */
  fetchPage: (page: number, last: Row | undefined) => Promise<Reply | null | undefined>
  /** Makes of a record what the list shows. */
  shapeRow?: (record: RecordOf<Reply>) => Row
  /**
   * Puts a row that the screen has added since the first page was asked for among the rows that have come,
   * unless they hold it. By default it goes.
   */
  putBack?: (rows: Row[], added: Row) => void
  /**
   * Which page comes next, or none after the last, where the reply itself says so. By default a list ends
   * with an empty page, or when `count` rows have come.
   */
  nextPage?: (reply: Reply, page: number) => number | undefined
}

export interface PagedList<Row, Reply = unknown> extends Loading {
  /** Screens may put rows in and take some out. */
  rows: Row[]
  total: number
  /** The newest reply, for what it says beside its rows. */
  reply: Reply | undefined
  /** Nothing more will come. */
  isFinished: boolean
  /** Loads the next page, unless a request runs, the list has ended or the last try failed: then `retry` does. */
  loadMore: () => Promise<void>
  /**
   * Starts again from the first page. The old rows stay until the new ones are there; with `clears` they go at
   * once, for another tab or search.
   */
  reset: (options?: { clears?: boolean }) => Promise<void>
}

/** A service that promises more and sends nothing is believed so many times in a row. */
const MOST_EMPTY_PAGES = 5

/**
 * A list that loads page by page, the first one when it is first on show. `<PagedList>` draws it.
 *
 *   const members = usePagedList({
 *     fetchPage: (page) => api.getMembers({ page, limit: 20, name: name.value }),
 *     shapeRow: shapeMember,
 *   })
 *   const search = () => members.reset({ clears: true })
 */
export function usePagedList<Reply extends ListReply, Row = RecordOf<Reply>>({
  fetchPage,
  shapeRow = (record) => record as Row,
  putBack,
  nextPage,
  ...options
}: PagedListOptions<Reply, Row>): PagedList<Row, Reply> {
  const rows = ref([]) as Ref<Row[]>
  const total = ref(0)
  const reply = shallowRef<Reply>()
  const isFinished = ref(false)
  let page = 1
  let received = 0
  let emptyPages = 0
  /** What was on show when the page was asked for. */
  let known: Row[] = []

  function takePage(result: Reply | null | undefined) {
    const records = result?.items ?? []
    const fresh = withoutNulls(records).map(shapeRow)
    const isFirst = page === 1
    if (isFirst && putBack) {
      const added = rows.value.filter((row) => !known.includes(row)).reverse()
      for (const row of added) putBack(fresh, row)
    }
    rows.value = isFirst ? fresh : [...rows.value, ...fresh]
    received = records.length + (isFirst ? 0 : received)
    emptyPages = records.length ? 0 : emptyPages + 1
    total.value = Number(result?.count ?? received) || 0
    reply.value = result ?? undefined

    const hasMore = records.length > 0 && received < total.value
    const next = nextPage && result ? nextPage(result, page) : hasMore ? page + 1 : undefined
    isFinished.value = !next || next <= page || emptyPages >= MOST_EMPTY_PAGES
    if (!isFinished.value) page = next!
  }
  const { load, ...loading } = useLoading(
    () => {
      known = [...rows.value]
      return fetchPage(page, page === 1 ? undefined : known[known.length - 1])
    },
    takePage,
    { ...options, isSame: () => page === 1 },
  )

  async function loadMore() {
    if (!loading.isLoading.value && !isFinished.value && !loading.error.value) await load()
  }

  async function reset({ clears = false } = {}) {
    page = 1
    emptyPages = 0
    if (clears) {
      rows.value = []
      isFinished.value = false
      total.value = 0
      reply.value = undefined
      loading.isLoaded.value = false
    }
    await load()
  }

  return reactive({ ...loading, rows, total, reply, isFinished, loadMore, reset }) as PagedList<Row, Reply>
}
