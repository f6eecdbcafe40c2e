/*
 * Opens a full-screen picture viewer that is loaded on demand, and ties its closing to the app's
 * back step and the page's focus.
 */
import { useLatest } from '@/composables/useLatest'
import { addBackStep } from '@/core/navigation/backSteps'
import { onThisScreen } from '@/core/navigation/presence'
import { holdFocus } from '@/core/page/focus'

const begin = useLatest()

/** Shows pictures over the whole screen, starting with one of them. Of several taps the last one counts. */
export async function previewPictures(images: string[], startPosition = 0): Promise<void> {
  // Both checks start before the await, so a tap overtaken by a newer one, or whose screen was
  // left during loading, shows nothing.
  const isHere = onThisScreen()
  const isNewest = begin()
  const [{ showImagePreview }] = await Promise.all([
    import('vant/es/image-preview'),
    import('vant/es/image-preview/style/index'),
  ])
  if (!isHere() || !isNewest()) return
  const preview = showImagePreview({
    images,
    startPosition,
    closeable: true,
    closeOnPopstate: false,
    onClose() {
      giveUpStep()
      giveFocusBack()
    },
  })
  const giveUpStep = addBackStep({ close: () => preview?.close() })
  const giveFocusBack = holdFocus(() => document.querySelector<HTMLElement>('.van-image-preview'))
}
