import { watch } from 'vue'
import { setPageTitle } from '@/platform/host'
import { useKeptView } from './useKeptView'

/** Names the page by what the screen shows, also when the view cache brings it back. */
export function usePageTitle(getTitle: () => string | undefined): void {
  const { isShown } = useKeptView()
  watch([isShown, getTitle], () => {
    if (isShown.value && getTitle()) setPageTitle(getTitle())
  })
}
