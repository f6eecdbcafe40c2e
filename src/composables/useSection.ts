import { reactive, ref, type Ref } from 'vue'
import { isThere, withoutNulls, type Filled } from '@/core/service/nulls'
import { keepQuiet } from '@/core/service/results'
import { useLatest } from './useLatest'
import { useLoading, type Loading, type LoadingOptions } from './useLoading'

/** A part of a screen that comes with a request of its own. */
export interface Section<Content> extends Loading {
  /** The fallback until a reply has come, and when the service has nothing. */
  content: Content
  /** Asks again; what is there stays until the new reply has come, and when none comes. */
  reload: () => Promise<void>
  /** Brings the record on show up to date in its place: for the screen nothing begins anew. */
  refresh: () => Promise<void>
  /** Shows at once what the service has accepted, and asks for the rest as it is now. */
  accept(accepted: Partial<Content>): Promise<void>
  /** The same for what brings nothing else along. Only a reply on its way is asked for again: it doesn't know of it. */
  change(accepted: Partial<Content>): void
}

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Changes a record in place, with those in it. What a whole new one lacks is gone. */
function update(record: object, changes: object, isWhole = false): void {
  const parts = record as Record<string, unknown>
  if (isWhole)
    for (const name of Object.keys(parts)) if (!(name in changes)) Reflect.deleteProperty(parts, name)
  for (const [name, part] of Object.entries(changes)) {
    if (isRecord(parts[name]) && isRecord(part)) update(parts[name], part, isWhole)
    else parts[name] = part
  }
}

/**
 * Loads a part of the screen, or all of it, when it is first on show. `shape` makes of the reply what the
 * templates draw; nulls in lists are left out before.
 *
 *   const camps = useSection(api.getCamps, (records) => records.map(shapeCamp), [])
 *
 * `<SectionFrame>` draws it. A screen whose record can be refused shows `<NoAccess :code="record.refusal">` while
 * there is a `refusal`.
 */
export function useSection<Reply extends NonNullable<unknown>, Content>(
  load: () => Promise<Reply | null | undefined>,
  shape: (reply: Filled<Reply>) => Content,
  fallback: Content,
  options?: LoadingOptions,
): Section<Content> {
  const content = ref(fallback) as Ref<Content>
  const { load: reload, ...loading } = useLoading(
    load,
    (reply) => (content.value = isThere(reply) ? shape(withoutNulls(reply)) : fallback),
    options,
  )
  const begin = useLatest()
  async function refresh() {
    // What is on its way may be older.
    if (loading.isLoading.value) return reload()
    const shown = content.value
    if (!shown) return
    const isNewest = begin()
    const reply = await load().catch(keepQuiet)
    const newest = isThere(reply) && shape(withoutNulls(reply))
    if (newest && isNewest() && content.value === shown) update(shown, newest, true)
  }
  function show(accepted: Partial<Content>) {
    begin()
    if (content.value) update(content.value, accepted)
  }
  function accept(accepted: Partial<Content>) {
    show(accepted)
    return reload()
  }
  function change(accepted: Partial<Content>) {
    show(accepted)
    if (loading.isLoading.value) void reload()
  }
  return reactive({ ...loading, content, reload, refresh, accept, change }) as Section<Content>
}
