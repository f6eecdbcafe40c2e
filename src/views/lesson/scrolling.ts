// Places in a long lesson. Where they end up below the page's bars is said in the styles, as their
// `scroll-margin-top`.
import { nextTick, ref, shallowReactive, watch } from 'vue'
import type { LessonSection } from '@/components/lesson/types'
import { useKeptScroll } from '@/composables/useKeptScroll'
import { useKeptView } from '@/composables/useKeptView'
import { findItem } from './items'
import type { LessonRecord } from './lessonRecord'

// Sections and items carry their names in this attribute.
declare module 'vue' {
  interface HTMLAttributes {
    attr?: string
  }
}

export const sectionAnchor = (lessonSectionId: string) => `attr-sectionId-${lessonSectionId}`
export const itemAnchor = (lessonWorkshopId: string) => `attr-lessonWorkshopId-${lessonWorkshopId}`

const SETTLE_MS = 600

/**
 * Scrolls to an element and stays with it for a moment, in which pictures and blocks above it may still
 * come; whoever scrolls by hand is left alone. `findPart` finds what is meant in it, which may be drawn later.
 */
export function scrollToElement(element: Element, findPart = (): Element | null => element): void {
  let place = element
  let end = performance.now() + SETTLE_MS
  const hands = new AbortController()
  const options = { signal: hands.signal, passive: true }
  for (const type of ['touchstart', 'wheel', 'keydown'])
    window.addEventListener(type, () => hands.abort(), options)

  function align() {
    if (hands.signal.aborted) return
    const part = findPart()
    if (part && part !== place) {
      place = part
      end = performance.now() + SETTLE_MS
    }
    const isSettling = performance.now() < end
    if (part || isSettling) place.scrollIntoView()
    if ((!part || isSettling) && place.isConnected) requestAnimationFrame(align)
    else hands.abort()
  }
  align()
}

/**
 * Those of the elements that lie across a horizontal line of the window. The browser tells when that
 * changes, so that scrolling measures nothing.
 */
export function useAcrossLine(
  getElements: () => (Element | null | undefined)[],
  getLineFromTop: () => number,
) {
  const across = shallowReactive(new Set<Element>())
  let observer: IntersectionObserver | undefined

  function stop() {
    observer?.disconnect()
    across.clear()
  }
  function observe() {
    stop()
    const elements = getElements().filter((element) => !!element)
    if (!elements.length) return
    const line = Math.round(getLineFromTop())
    observer = new IntersectionObserver(
      (entries) => {
        for (const { target, isIntersecting } of entries) {
          if (isIntersecting) across.add(target)
          else across.delete(target)
        }
      },
      // Also inside the frame of another site
      { root: document, rootMargin: `${-line}px 0px ${line + 1 - window.innerHeight}px` },
    )
    for (const element of elements) observer.observe(element)
  }

  const { isShown } = useKeptView({
    onShow() {
      observe()
      window.addEventListener('resize', observe)
    },
    onHide() {
      stop()
      window.removeEventListener('resize', observe)
    },
  })
  watch(getElements, () => isShown.value && observe(), { flush: 'post' })

  return across
}

/** Who has chosen a section by keyboard or by ear goes on in it. */
export async function focusSection(section: HTMLElement | null | undefined): Promise<void> {
  // The sheet in which it was chosen gives the focus back first.
  await nextTick()
  if (!section) return
  section.tabIndex = -1
  section.style.outline = 'none'
  section.focus({ preventScroll: true })
}

const MIN_TITLE_OFFSET = 22
const MIN_FOOTER_OFFSET = 250

/** Header and footer change with how far the page is scrolled. */
export function useScrollState() {
  const hasTitle = ref(false)
  const hasFooter = ref(false)

  function handleScroll() {
    const offset = Math.ceil(window.scrollY)
    hasTitle.value = offset > MIN_TITLE_OFFSET
    hasFooter.value = offset > MIN_FOOTER_OFFSET
  }
  useKeptView({
    onShow: () => window.addEventListener('scroll', handleScroll, { passive: true }),
    onHide: () => window.removeEventListener('scroll', handleScroll),
  })
  useKeptScroll()

  return { hasTitle, hasFooter }
}

/** Scrolls to an item of the open frame, out of a folded section if need be. */
export async function handleOnScrollToLessonWorkshop(
  lesson: LessonRecord,
  lessonWorkshopId: string | number,
): Promise<void> {
  const found = findItem(lesson.lessonDetail?.content.sections, lessonWorkshopId)
  if (!found) return
  const { section, outer, item } = found
  await showAnchor(lesson, section, itemAnchor(outer.lessonWorkshopId), itemAnchor(item.lessonWorkshopId))
}

export const scrollToSection = (lesson: LessonRecord, section: LessonSection) =>
  showAnchor(lesson, section, sectionAnchor(section.lessonSectionId))

// A page that the view cache hides isn't in the document.
const findAnchor = (anchor: string) => document.querySelector<HTMLElement>(`[attr="${CSS.escape(anchor)}"]`)

/** A group draws its items, which have anchors of their own, when it comes near the screen. */
async function showAnchor(lesson: LessonRecord, section: LessonSection, anchor: string, partAnchor = anchor) {
  section.isFoldOpen = true
  await lesson.drawAll()
  await nextTick()
  const element = findAnchor(anchor)
  if (element) scrollToElement(element, () => findAnchor(partAnchor))
  return element
}
