import { onBeforeUnmount, watch, type Ref } from 'vue'
import { addBackStep } from '@/core/backSteps'

/** Lets the phone's back gesture close a sheet, or do what `goBack` does. */
export function useBackStep(isOpen: Ref<boolean>, goBack?: () => void): void {
  let giveUpStep = () => {}

  function followSheet(isShown: boolean): void {
    giveUpStep()
    if (isShown) giveUpStep = addBackStep({ close: () => (isOpen.value = false), goBack })
  }
  watch(isOpen, followSheet, { immediate: true })
  onBeforeUnmount(() => giveUpStep())
}
