import { ref } from 'vue'
import { useKeptView } from './useKeptView'

/**
 * Tabs that lead to parts of a long screen and follow it as it is scrolled; their ids count from 1. A part is the
 * one being read while its beginning is within `nearTopPx` of the top.
 */
export function useSectionTabs(getSections: () => (HTMLElement | null | undefined)[], nearTopPx = 320) {
  const activeId = ref(1)
  let isJumping = false

  function followScroll() {
    // The tab that was tapped stays chosen, wherever the page ends.
    if (isJumping) return void (isJumping = false)
    getSections().forEach((section, i) => {
      const top = section?.getBoundingClientRect().top ?? -1
      if (top >= 0 && top <= nearTopPx) activeId.value = i + 1
    })
  }
  useKeptView({
    onShow: () => window.addEventListener('scroll', followScroll, { passive: true }),
    onHide: () => window.removeEventListener('scroll', followScroll),
  })

  function skipModule({ id }: { id: number }) {
    activeId.value = id
    const start = window.scrollY
    getSections()[id - 1]?.scrollIntoView()
    isJumping = window.scrollY !== start
  }

  return { activeId, skipModule }
}
