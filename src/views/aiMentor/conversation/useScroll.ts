// Where the message list stands: at its end while messages arrive, at a turn that a link names, or where the
// reader has scrolled it. All that a frame asks for is done in one step.
import { nextTick, onBeforeUnmount, onMounted, ref, shallowRef, watch } from 'vue'
import { useSkippedRows } from '@/components/lists/useSkippedRows'
import { useGradualRows } from '@/composables/useGradualRows'
import { useKeptView } from '@/composables/useKeptView'
import { findCurrentReport } from './currentReport'
import type { MentorMessage } from '../types'
import type { MentorState } from './state'

/** Between the list's top and a turn that is shown there. */
const LOCATION_GAP = 32
const LOCATION_MS = 2200
/** Enough for a screen, however short they are */
const FIRST_MESSAGES = 10

export function useScroll(state: MentorState) {
  /** The scrolling element and, inside it, the messages. */
  const list = shallowRef<HTMLElement>()
  const content = shallowRef<HTMLElement>()

  const { rows: drawnMessages, drawFirst } = useGradualRows(() => state.msglist, 5)
  // A conversation opens at its end.
  watch(
    () => state.msglist,
    ({ length }) => drawFirst(length - FIRST_MESSAGES, length),
    { flush: 'sync' },
  )
  /** Less than a pixel, by which the list can't be scrolled */
  let rest = 0
  // What comes in above leaves everything on show where it is.
  watch(
    () => drawnMessages.value[0],
    async () => {
      const first = content.value?.firstElementChild
      if (!isShown.value || !first) return
      const place = first.getBoundingClientRect().top - rest
      await nextTick()
      if (!first.isConnected) return
      // Some browsers have seen to it themselves.
      const shiftOf = () => first.getBoundingClientRect().top - place
      scrollTo(list.value!.scrollTop + shiftOf())
      rest = shiftOf() % 1
    },
  )

  useSkippedRows(() => content.value?.children as Iterable<HTMLElement> | undefined)

  const messageScrollTopShadow = ref(false)
  const messageScrollBottomShadow = ref(false)
  const assessmentReportBackTopVisible = ref(false)
  /** The turn that stands out. */
  const messageLocationTurnId = ref('')
  /** Kept free below the last message, so that it can stand at the top. */
  const messageLocationBottomSpace = ref(0)

  let currentAssessmentReportElement: Element | undefined
  /** Keeps its place until the reader scrolls. */
  let locatedTurn: Element | undefined
  let messageLocationTimer: ReturnType<typeof setTimeout> | undefined
  let messageScrollFrame: number | undefined
  let isEndWanted = false
  /** Where the list was last. */
  let offset = 0
  /** The list keeps to its end: while an answer is typed, … */
  let isFollowing = true
  /** … and while cards and pictures come in, until the reader opens something there. */
  let isTouched = false

  function plan(): void {
    messageScrollFrame ??= requestAnimationFrame(() => {
      messageScrollFrame = undefined
      // In the view cache the list has no size.
      if (!isShown.value) return
      noteOffset()
      if (isEndWanted) scrollTo(list.value!.scrollHeight)
      isEndWanted = false
      updateMessageScrollShadow()
    })
  }

  function scrollTo(top: number): void {
    list.value!.scrollTop = top
    offset = list.value!.scrollTop
  }

  function scrollMessageListToBottom(): void {
    clearLocation()
    isEndWanted = isFollowing = true
    isTouched = false
    plan()
  }

  /** For text that is being typed: who has scrolled up to read isn't torn away. */
  function followTyping(): void {
    if (isFollowing) scrollMessageListToBottom()
  }

  function clearLocation(): void {
    clearTimeout(messageLocationTimer)
    messageLocationTurnId.value = ''
    messageLocationBottomSpace.value = 0
    locatedTurn = undefined
  }

  /** Where the list stands when the turn is at its top. */
  function offsetOf(turn: Element): number {
    const distance = turn.getBoundingClientRect().top - list.value!.getBoundingClientRect().top
    return Math.max(0, list.value!.scrollTop + distance - LOCATION_GAP)
  }

  async function handleOnLocateConversationTurn(turnId: string): Promise<void> {
    clearLocation()
    isEndWanted = isFollowing = false
    const isNamed = (message: MentorMessage) => message.turnId === turnId
    const index = state.msglist.findIndex(isNamed)
    // The end of the one before it shows above.
    if (index >= 0) drawFirst(index - 1, index + FIRST_MESSAGES)
    await nextTick()
    const turn = content.value?.children[drawnMessages.value.findIndex(isNamed)]
    if (!isShown.value || !turn) return
    const { scrollTop, clientHeight } = list.value!
    const top = offsetOf(turn)
    const end =
      scrollTop + content.value!.getBoundingClientRect().bottom - list.value!.getBoundingClientRect().top
    messageLocationBottomSpace.value = Math.max(0, top + clientHeight - end)
    await nextTick()
    if (!isShown.value) return
    scrollTo(top)
    locatedTurn = turn
    messageLocationTurnId.value = turnId
    messageLocationTimer = setTimeout(() => (messageLocationTurnId.value = ''), LOCATION_MS)
    plan()
  }

  function handleOnMessageListTouch(): void {
    isTouched = true
  }

  /** The list moves up only by the reader's hand. */
  function noteOffset(): void {
    const { scrollTop, scrollHeight, clientHeight } = list.value!
    const isAtEnd = scrollHeight - clientHeight - scrollTop <= 1
    if (scrollTop !== offset) locatedTurn = undefined
    // With room kept free below, the end is where a turn was looked for.
    if (isAtEnd && !messageLocationBottomSpace.value) isFollowing = true
    else if (scrollTop < offset) isEndWanted = isFollowing = false
    offset = scrollTop
  }

  function handleOnMessageListScroll(): void {
    // The last move may be told when the list has left the page.
    if (!isShown.value) return
    noteOffset()
    plan()
  }

  function updateMessageScrollShadow(): void {
    const { scrollTop, scrollHeight, clientHeight } = list.value!
    const overflow = scrollHeight - clientHeight
    messageScrollTopShadow.value = overflow > 1 && scrollTop > 1
    messageScrollBottomShadow.value = overflow > 1 && scrollTop < overflow - 1
    updateAssessmentReportBackTop()
  }

  /** The screen's layout is 750 units wide. */
  const units = (count: number) => (count * list.value!.clientWidth) / 750

  function updateAssessmentReportBackTop(): void {
    const box = list.value!.getBoundingClientRect()
    const reports = Array.from(list.value!.querySelectorAll('.assessmentReport'))
    const boxes = reports.map((report) => report.getBoundingClientRect())
    const index = findCurrentReport(box, boxes, Math.min(units(120), box.height / 4))
    currentAssessmentReportElement = reports[index]
    assessmentReportBackTopVisible.value = index >= 0 && box.top - boxes[index]!.top > units(120)
  }

  function handleOnAssessmentReportBackTop(): void {
    updateAssessmentReportBackTop()
    if (!currentAssessmentReportElement) return
    const listTop = list.value!.getBoundingClientRect().top
    const reportTop = currentAssessmentReportElement.getBoundingClientRect().top
    list.value!.scrollTo({
      top: Math.max(0, list.value!.scrollTop + reportTop - listTop - units(80)),
      behavior: matchMedia('(prefers-reduced-motion: reduce)').matches ? 'instant' : 'smooth',
    })
  }

  const sizeObserver = new ResizeObserver(() => {
    isEndWanted ||= isFollowing && !isTouched
    // Cards come in above the turn, and not every browser leaves alone what is on show.
    if (locatedTurn && isShown.value) scrollTo(offsetOf(locatedTurn))
    plan()
  })
  onMounted(() => {
    sizeObserver.observe(list.value!)
    sizeObserver.observe(content.value!)
  })
  const { isShown } = useKeptView({
    // The view cache takes the list out of the page, which forgets where it stood.
    onShow: () => scrollTo(isFollowing ? list.value!.scrollHeight : offset),
  })
  onBeforeUnmount(() => {
    sizeObserver.disconnect()
    clearTimeout(messageLocationTimer)
    if (messageScrollFrame) cancelAnimationFrame(messageScrollFrame)
  })

  return {
    list,
    content,
    drawnMessages,
    messageScrollTopShadow,
    messageScrollBottomShadow,
    assessmentReportBackTopVisible,
    messageLocationTurnId,
    messageLocationBottomSpace,
    scrollMessageListToBottom,
    followTyping,
    handleOnLocateConversationTurn,
    handleOnMessageListTouch,
    handleOnMessageListScroll,
    handleOnAssessmentReportBackTop,
  }
}
