import { reactive, ref, type Ref } from 'vue'
import { isThere, withoutNulls, type Filled } from '@/core/service/nulls'
import { useLoading, type Loading, type LoadingOptions } from './useLoading'

/** A part of a screen that comes with a request of its own. */
export interface Section<Content> extends Loading {
  /** The fallback until a reply has come, and when the service has nothing. */
  content: Content
  /** Asks again; what is there stays until the new reply has come, and when none comes. */
  reload: () => Promise<void>
  /** Shows at once what the service has accepted. A reply on its way doesn't know of it: it is asked for again. */
  change(accepted: Partial<Content>): void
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
  function change(accepted: Partial<Content>) {
    if (content.value) Object.assign(content.value, accepted)
    if (loading.isLoading.value) void reload()
  }
  return reactive({ ...loading, content, reload, change }) as Section<Content>
}
