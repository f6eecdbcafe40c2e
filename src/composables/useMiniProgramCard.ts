import { watch } from 'vue'
import { postToMiniProgram } from '@/platform/host'
import { useKeptView } from './useKeptView'

interface Card {
  title?: string
  miniImageUrl?: string
}

/** The mini program shares pages with a button of its own: tells it what the one on show is about. */
export function useMiniProgramCard(getPage: () => Card | undefined): void {
  const { isShown } = useKeptView()
  watch([isShown, getPage], () => {
    const { title, miniImageUrl: imageUrl } = getPage() ?? {}
    if (isShown.value && title) postToMiniProgram({ title, imageUrl })
  })
}
