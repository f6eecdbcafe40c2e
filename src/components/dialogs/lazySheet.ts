import { defineAsyncComponent, ref, type Component } from 'vue'
import { showFailure } from '@/core/service/results'

/**
 * A sheet whose code comes when it is first asked for. Should that fail, the user hears of it, and `giveUp`
 * takes the sheet out of the page: the next tap asks for it again.
 */
export function lazySheet<Sheet extends Component>(
  loader: () => Promise<{ default: Sheet }>,
  giveUp: () => void,
): Sheet {
  return defineAsyncComponent({
    loader,
    onError(error, _, fail) {
      giveUp()
      showFailure(error)
      fail()
    },
  })
}

/**
 * Such a sheet with all that its place needs: `<Sheet v-if="opening" v-model:show="isOpen" />`. With
 * `:key="opening"` each opening makes a new one, which loads its list again.
 */
export function useLazySheet<Sheet extends Component>(loader: () => Promise<{ default: Sheet }>) {
  const opening = ref(0)
  const isOpen = ref(false)
  const sheet = lazySheet(loader, () => {
    opening.value = 0
    isOpen.value = false
  })
  function open() {
    opening.value++
    isOpen.value = true
  }
  return { Sheet: sheet, opening, isOpen, open }
}
