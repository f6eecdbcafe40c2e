import { onBeforeUnmount, onMounted, watch, type Ref } from 'vue'
import { onBeforeRouteLeave } from 'vue-router'

/** The part of the screen that scrolls with the element; null for the page. */
function scrollerOf(element: HTMLElement | null): HTMLElement | null {
  const parent = element?.parentElement
  if (!parent || parent === document.body) return null
  return /auto|scroll/.test(getComputedStyle(parent).overflowY) ? parent : scrollerOf(parent)
}

/**
 * Makes what is far off the screen cost a long feed next to nothing. Its `.card`s lie in `.group`s, and the
 * browser skips both while they are far; `noteCard` hears of it from each group.
 */
export function useFarPosts(root: Readonly<Ref<HTMLElement | null>>, groups: Ref<unknown[]>) {
  // What the browser keeps of the layout of skipped cards is most of a long feed's memory, and its clean-ups
  // would hold up the scrolling. Off the page and back, a box drops all that but its height; no frame shows it.
  const whenIdle = window.requestIdleCallback ?? setTimeout
  const drawn = new WeakSet<HTMLElement>()
  function dropLayout(box: HTMLElement) {
    if (!drawn.delete(box) || box.contains(document.activeElement)) return
    whenIdle(() => {
      if (drawn.has(box)) return
      box.style.display = 'none'
      void getComputedStyle(box).display
      box.style.display = ''
    })
  }
  function noteCard({ target, currentTarget, skipped }: ContentVisibilityAutoStateChangeEvent) {
    if (target === currentTarget) return
    const card = target as HTMLElement
    if (skipped) dropLayout(card)
    else drawn.add(card)
  }

  // The browser skips groups that are far off the screen. One that comes close is opened here: the edge of a
  // skipped one would hide its cards until it is on the screen, and they would all be drawn at once.
  let observer: IntersectionObserver | undefined
  function followGroups(entries: IntersectionObserverEntry[]) {
    for (const { target, isIntersecting } of entries) {
      const group = target as HTMLElement
      group.classList.toggle('is-open', isIntersecting)
      if (isIntersecting) drawn.add(group)
      else dropLayout(group)
    }
  }
  const observeGroups = () =>
    root.value?.querySelectorAll('.group').forEach((group) => observer?.observe(group))
  onMounted(() => {
    // The margin counts from what the feed scrolls in.
    observer = new IntersectionObserver(followGroups, { root: scrollerOf(root.value), rootMargin: '160%' })
    observeGroups()
  })
  watch(() => groups.value.length, observeGroups, { flush: 'post' })
  onBeforeUnmount(() => observer?.disconnect())

  // The browser forgets the heights of skipped cards when the view cache takes the feed off the page. Kept in
  // their styles, they let a screen that comes back scroll to where it was.
  function contentHeight(box: HTMLElement): number {
    const { paddingTop, paddingBottom } = getComputedStyle(box)
    return box.clientHeight - parseFloat(paddingTop) - parseFloat(paddingBottom)
  }
  onBeforeRouteLeave(() => {
    const isDrawn = (box: Element) => box.checkVisibility?.({ contentVisibilityAuto: true })
    const boxes = [...root.value!.querySelectorAll<HTMLElement>('.group, .card')].filter(isDrawn)
    const heights = boxes.map(contentHeight)
    boxes.forEach((box, i) => (box.style.containIntrinsicHeight = `auto ${heights[i]}px`))
  })

  return { noteCard }
}
