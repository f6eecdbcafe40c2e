import { onBeforeUnmount } from 'vue'
import { lessonRules } from './tenant'

const SETTLED_MS = 1000

/** Tells the window around the page, for tenants whose product shows lessons in one of its own. */
export function useEmbedding(getPage: () => HTMLElement | null) {
  const { isEmbedded } = lessonRules()
  let timer: ReturnType<typeof setTimeout> | undefined
  onBeforeUnmount(() => clearTimeout(timer))

  function post(action: string, height: number | '') {
    const params = { articleID: '', courseID: '', height }
    window.parent.postMessage({ action, vendor: 'veltran', params }, '*')
  }

  /** The lesson is drawn; a moment later its height is known. */
  function announce() {
    if (!isEmbedded) return
    clearTimeout(timer)
    timer = setTimeout(() => {
      post('article:mounted', '')
      post('article:loaded', getPage()?.offsetHeight ?? 0)
    }, SETTLED_MS)
  }

  return { announce }
}
