import { toValue, type MaybeRefOrGetter, type Ref } from 'vue'
import { useUnsent } from './useUnsent'

/**
 * For a form of several fields, of which nothing outlives its closing: what its writer has changed in it when the app
 * itself leads away stands there again, when it begins the next time for the same thing.
 *
 *   const begin = useUnsentForm(form, () => `team ${munityId}`, isOpen)
 *   function open() {
 *     begin(emptyForm())
 *     isOpen.value = true
 *   }
 */
export function useUnsentForm<Form extends object>(
  form: Ref<Form>,
  getName: () => string,
  isOpen: MaybeRefOrGetter<boolean> = true,
) {
  let untouched = ''
  const unsent = useUnsent(getName, () =>
    toValue(isOpen) && JSON.stringify(form.value) !== untouched ? form.value : undefined,
  )
  return function begin(start: Form) {
    untouched = JSON.stringify(start)
    form.value = start
    Object.assign(form.value, unsent.take())
  }
}
