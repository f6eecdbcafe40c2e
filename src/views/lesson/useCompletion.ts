import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { useKeptView } from '@/composables/useKeptView'
import { useLatest } from '@/composables/useLatest'
import { dropNulls } from '@/core/service/nulls'
import { keepQuiet } from '@/core/service/results'
import { lessonUnitView, userFinishLessonRead, type LessonUnitView } from './api'
import { isFrameComplete } from './completion'
import type { LessonRecord } from './lessonRecord'

const UNREAD = 2
/** The service needs a moment to count what has just been completed. */
const COUNTING_MS = 1500

/** Congratulates on a completed frame, and follows the progress of lessons with a single one. */
export function useCompletion(getRecord: () => LessonRecord) {
  const isPopupOpen = ref(false)
  const progress = shallowRef<LessonUnitView>({ rate: 0, items: [] })
  const begin = useLatest()
  const timers = new Set<ReturnType<typeof setTimeout>>()
  onScopeDispose(() => {
    begin()
    timers.forEach(clearTimeout)
  })

  const hasProgress = () => {
    const { frames, lessonDetail } = getRecord()
    return frames.length === 1 && lessonDetail?.showRate === 1
  }

  async function getLessonUnitView() {
    const isNewest = begin()
    const { lessonExtId } = getRecord().lessonDetail!
    const reply = dropNulls(await lessonUnitView(lessonExtId).catch(keepQuiet))
    if (reply && isNewest()) progress.value = { rate: reply.rate ?? 0, items: reply.items ?? [] }
  }

  function checkFinish() {
    const { frames, currentLessonFrameId, lessonDetail } = getRecord()
    const frame = frames.find(({ lessonFrameId }) => lessonFrameId === currentLessonFrameId)
    if (isFrameComplete(frame) && lessonDetail?.isRead === UNREAD) isPopupOpen.value = true
    const timer = setTimeout(() => {
      timers.delete(timer)
      if (hasProgress()) void getLessonUnitView()
    }, COUNTING_MS)
    timers.add(timer)
  }

  function lessonCompleteDialog_notsure() {
    isPopupOpen.value = false
    userFinishLessonRead(getRecord().lessonDetail!.lessonExtId).catch(keepQuiet)
  }
  // An answer may be saved only after the learner has left the lesson; the popup waits there.
  const { isShown } = useKeptView()
  /** The service hears of it when the learner closes the popup. */
  const isCongratulating = computed({
    get: () => isShown.value && isPopupOpen.value,
    set: lessonCompleteDialog_notsure,
  })

  return { isCongratulating, progress, hasProgress, getLessonUnitView, checkFinish }
}
