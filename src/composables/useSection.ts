import { reactive } from 'vue'
import { isCancelled } from '@/core/results'
import { useKeptView } from './useKeptView'
import { useLatest } from './useLatest'

/** A part of a screen that comes with a request of its own. */
export interface Section<Content> {
  /** The fallback until a reply has come that makes sense. */
  content: Content
  /** The request has settled, well or badly: the placeholder goes. */
  isLoaded: boolean
  /** Asks again; what is there stays until the new reply has come, and when none comes. */
  reload: () => Promise<void>
}

/**
 * Loads a part of the screen once, when the screen is first on show. `shape` makes of the reply what the
 * templates draw; a reply that it can't read counts as none.
 */
export function useSection<Reply, Content>(
  load: () => Promise<Reply>,
  shape: (reply: Reply) => Content,
  fallback: Content,
): Section<Content> {
  const begin = useLatest()
  let isLoading = false

  async function reload() {
    const isNewest = begin()
    isLoading = true
    try {
      const content = shape(await load())
      if (isNewest()) section.content = content
    } catch (error) {
      // Another screen has replaced the call with its own: this one asks again when it is next on show.
      if (isCancelled(error)) {
        if (isNewest()) isLoading = false
        return
      }
    }
    if (!isNewest()) return
    isLoading = false
    section.isLoaded = true
  }

  const section = reactive({ content: fallback, isLoaded: false, reload }) as Section<Content>
  useKeptView({
    onShow() {
      if (!section.isLoaded && !isLoading) void reload()
    },
  })
  return section
}
