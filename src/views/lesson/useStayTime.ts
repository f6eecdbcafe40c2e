import { onBeforeUnmount } from 'vue'
import { useKeptView } from '@/composables/useKeptView'
import { endPageStay, PageStayTime } from '@/core/page/pageStay'

/** Where the screen stands in the history; screens opened from it come after it. */
const historyPosition = (): number => history.state?.position ?? 0

/**
 * The learning time of a lesson, counted anew with every call of `start`. Screens that the learner opens
 * from the lesson, such as its videos, count as well; going back out of the lesson ends the count.
 */
export function useStayTime(report: (duration: number) => void) {
  let tracker: PageStayTime | undefined
  let position = 0

  function start() {
    // What another lesson has counted is reported; of this one's last frame it isn't.
    if (tracker === window.PageStayTime) tracker?.destroyed()
    else endPageStay()
    tracker = window.PageStayTime = new PageStayTime({ callBack: ({ duration }) => report(duration) })
  }

  /** Another lesson may have taken the count over since. */
  const isCounting = () => tracker !== undefined && tracker === window.PageStayTime && !!tracker.timer

  useKeptView({
    onShow() {
      position = historyPosition()
      // It ended when the learner went back, or another screen has ended it.
      if (tracker && !tracker.timer) start()
    },
    onHide() {
      if (isCounting() && historyPosition() <= position) endPageStay()
    },
  })
  onBeforeUnmount(() => {
    if (isCounting()) endPageStay()
  })

  return { start }
}
