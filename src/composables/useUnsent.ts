import { onScopeDispose } from 'vue'
import { trackWriting } from '@/core/session/unsent'

/**
 * For a field whose text goes with it: only when the app itself leads away, to a sign-in or by loading the page anew,
 * is it kept for its writer. `getName` says what is written and for what; `getWriting` gives it, or nothing while the
 * field is empty or closed. `take` hands over what was kept, once, when the field opens again:
 *
 *   const unsent = useUnsent(() => `reply ${post.ugcId}`, () => text.value || undefined)
 *   text.value = unsent.take() ?? ''
 */
export function useUnsent<Writing>(getName: () => string, getWriting: () => Writing | undefined) {
  const { take, stop } = trackWriting(getName, getWriting)
  onScopeDispose(stop)
  return { take }
}
