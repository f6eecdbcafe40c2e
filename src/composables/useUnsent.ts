import { onScopeDispose, shallowRef, watch } from 'vue'
import { onThisScreen } from '@/core/navigation/presence'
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
  /** Since it was kept: is the screen still there that was to be left? */
  const isHere = shallowRef<() => boolean>()
  const { take, forget, stop } = trackWriting(getName, getWriting, () => (isHere.value = onThisScreen()))
  onScopeDispose(stop)
  // The page has stayed after all: what is sent or given up now doesn't come back.
  watch(
    () => !!isHere.value && getWriting() === undefined,
    (isGone) => isGone && isHere.value?.() && forget(),
  )
  return { take }
}
