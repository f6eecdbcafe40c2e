import { watch } from 'vue'
import { useKeptView } from '@/composables/useKeptView'
import { postToMiniProgram } from '@/platform/host'

/** The mini program shares pages with a button of its own: tells it what the one on show is about. */
export function useMiniProgramCard(getPage: () => { title?: string; miniImageUrl?: string }): void {
  const { isShown } = useKeptView()
  watch([isShown, getPage], () => {
    const { title, miniImageUrl: imageUrl } = getPage()
    if (isShown.value && title) postToMiniProgram({ title, imageUrl })
  })
}
