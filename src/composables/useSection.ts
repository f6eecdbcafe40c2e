import { reactive, ref, type Ref } from 'vue'
import { useLoading, withoutNulls, type Loading, type LoadingOptions } from './useLoading'

/** A part of a screen that comes with a request of its own. */
export interface Section<Content> extends Loading {
  /** The fallback until a reply has come that makes sense. */
  content: Content
  /** Asks again; what is there stays until the new reply has come, and when none comes. */
  reload: () => Promise<void>
}

/**
 * Loads a part of the screen, or all of it, when it is first on show. `shape` makes of the reply what the
 * templates draw; nulls in lists are left out before. A reply that it can't read counts as none.
 *
 *   const camps = useSection(api.getCamps, (records) => records.map(shapeCamp), [])
 *
 * `<SectionFrame>` draws it. A screen whose record can be refused shows `<NoAccess :code="record.refusal">` while
 * there is a `refusal`.
 */
export function useSection<Reply, Content>(
  load: () => Promise<Reply>,
  shape: (reply: Reply) => Content,
  fallback: Content,
  options?: LoadingOptions,
): Section<Content> {
  const content = ref(fallback) as Ref<Content>
  const { load: reload, ...loading } = useLoading(
    load,
    (reply) => (content.value = shape(withoutNulls(reply))),
    options,
  )
  return reactive({ ...loading, content, reload }) as Section<Content>
}
