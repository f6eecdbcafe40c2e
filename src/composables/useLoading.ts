import { onScopeDispose, ref, shallowRef } from 'vue'
import {
  isCancelled,
  isRefusal,
  keepQuiet,
  needsNoWord,
  noteOwnFault,
  resultCode,
} from '@/core/service/results'
import { useKeptView } from './useKeptView'
import { useLatest } from './useLatest'
import { tryAgain, useNetworkReturn } from './useNetworkReturn'

/** How far something from the service has come. Sections and lists say it in the same words. */
export interface Loading {
  /** A request runs. */
  isLoading: boolean
  /** The service has answered, if only with a refusal: what isn't there now doesn't exist. */
  isLoaded: boolean
  /** A reply has come that could be read; a refusal has none. */
  hasReply: boolean
  /** Why the last request failed: a refusal, or no answer. */
  error: unknown
  /** The service's code, when the last request was refused. */
  refusal: number | undefined
  /** Another try for what failed, here and elsewhere on the screen. */
  retry: () => void
}

export interface LoadingOptions {
  /** Nothing is asked for before the screen calls `reload` or `reset`. */
  loadsWhenAsked?: boolean
  /** Is what is asked for now on show already? */
  isSame?: () => boolean
}

/**
 * The way of everything that loads: first when the view is first on show; the newest reply counts; what got no
 * answer is asked for again when the network is back or the view is shown again. Screens use `useSection` and
 * `usePagedList`.
 */
export function useLoading<Reply>(
  ask: () => Promise<Reply>,
  take: (reply: Reply) => void,
  { loadsWhenAsked = false, isSame = () => true }: LoadingOptions = {},
) {
  const isLoading = ref(false)
  const isLoaded = ref(false)
  const hasReply = ref(false)
  const error = shallowRef<unknown>()
  const refusal = ref<number>()
  const begin = useLatest()
  /** To be asked for as soon as that may succeed. */
  let isDue = !loadsWhenAsked

  /** Who asks hears when no answer comes; of what the app only renews, nobody does. */
  async function get(isRenewal: boolean): Promise<void> {
    const isNewest = begin()
    let hasAnswer = false
    isDue = false
    isLoading.value = true
    try {
      const reply = await ask()
      if (!isNewest()) return
      // One that can't be read is an answer, too.
      hasAnswer = true
      take(reply)
      hasReply.value = true
      error.value = refusal.value = undefined
    } catch (reason) {
      noteOwnFault(reason)
      if (isRenewal) keepQuiet(reason)
      if (!isNewest()) return
      // After another sign-in the answer may be a different one.
      hasAnswer ||= isRefusal(reason) && !needsNoWord(reason)
      if (!isCancelled(reason)) {
        error.value = reason ?? true
        refusal.value = hasAnswer ? resultCode(reason) : undefined
      }
    }
    isLoading.value = false
    isLoaded.value ||= hasAnswer
    isDue = !hasAnswer
  }

  const load = () => get(isLoaded.value && hasReply.value && isSame())

  function loadWhatIsDue(): void {
    if (isDue) void load()
  }
  function retry(): void {
    void get(false)
    tryAgain()
  }

  useKeptView({ onShow: loadWhatIsDue })
  useNetworkReturn(loadWhatIsDue)
  // Replies that come after the view has gone change nothing.
  onScopeDispose(begin)

  return { isLoading, isLoaded, hasReply, error, refusal, retry, load }
}
