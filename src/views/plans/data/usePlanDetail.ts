/*
 * Loads the detail of a learner or of a content, turns it into the common Detail shape and then
 * opens the popup; both ways share one busy state and one pair of refs.
 */
import { ref, shallowRef } from 'vue'
import { useBusy } from '@/composables/useBusy'
import { onThisScreen } from '@/core/navigation/presence'
import { showFailure } from '@/core/service/results'
import { selfPlanFinishStatDetail, selfPlanUserStatDetail } from './api'
import { contentDetail, learnerDetail, type Detail } from './figures'

/** Opens what stands behind a row; `<PlanDetailPopup>` shows it. */
export function usePlanDetail(planExtId: string) {
  const isOpen = ref(false)
  const detail = shallowRef<Detail>()

  const { run } = useBusy()
  const open = (load: () => Promise<Detail>) =>
    run(async () => {
      // Taken before the wait, so that a late reply doesn't open the popup on another screen.
      const isHere = onThisScreen()
      try {
        // If the load fails, the previous detail and isOpen stay as they were.
        detail.value = await load()
        isOpen.value = isHere()
      } catch (error) {
        showFailure(error)
      }
    })

  return {
    isOpen,
    detail,
    openLearner: ({ userId }: { userId: string }) =>
      open(async () => learnerDetail(await selfPlanUserStatDetail(planExtId, userId))),
    openContent: ({ oneExtId }: { oneExtId: string }) =>
      open(async () => contentDetail(await selfPlanFinishStatDetail(planExtId, oneExtId))),
  }
}
