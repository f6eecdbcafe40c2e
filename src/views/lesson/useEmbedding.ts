import { useKeptView } from '@/composables/useKeptView'
import { lessonRules } from './tenant'

const SETTLED_MS = 1000

/** Tells the window around the page, for tenants whose product shows lessons in one of its own. */
export function useEmbedding(getPage: () => HTMLElement | null) {
  const { isEmbedded } = lessonRules()
  let timer: ReturnType<typeof setTimeout> | undefined
  let isDue = false

  function post(action: string, height: number | '') {
    const params = { articleID: '', courseID: '', height }
    window.parent.postMessage({ action, vendor: 'veltran', params }, '*')
  }

  /** The page fills its window at least; without that it is as high as what it shows. */
  function measure(page: HTMLElement): number {
    page.style.minHeight = '0'
    const { offsetHeight } = page
    page.style.minHeight = ''
    return offsetHeight
  }

  /** The lesson is drawn; a moment later its height is known. */
  function announce() {
    if (!isEmbedded) return
    isDue = true
    clearTimeout(timer)
    timer = setTimeout(() => {
      isDue = false
      post('article:mounted', '')
      post('article:loaded', measure(getPage()!))
    }, SETTLED_MS)
  }
  useKeptView({
    onShow: () => isDue && announce(),
    onHide: () => clearTimeout(timer),
  })

  return { announce }
}
