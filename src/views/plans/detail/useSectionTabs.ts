import { ref } from 'vue'
import { useKeptView } from '@/composables/useKeptView'

/** A part of the screen is the one being read while its beginning is so near the top. */
const NEAR_TOP_PX = 320

/** Tabs that lead to parts of a long screen and follow it as it is scrolled; their ids count from 1. */
export function useSectionTabs(getSections: () => (HTMLElement | null)[]) {
  const activeId = ref(1)
  let isJumping = false

  function followScroll() {
    // The tab that was tapped stays chosen, wherever the page ends.
    if (isJumping) return void (isJumping = false)
    getSections().forEach((section, i) => {
      const top = section?.getBoundingClientRect().top ?? -1
      if (top >= 0 && top <= NEAR_TOP_PX) activeId.value = i + 1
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
