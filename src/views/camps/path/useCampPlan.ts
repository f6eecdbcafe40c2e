import { reactive, ref, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { useSection } from '@/composables/useSection'
import * as paths from '@/core/navigation/paths'
import { onThisScreen } from '@/core/navigation/presence'
import { storage } from '@/platform/storage'
import { getPlanBase } from '../api'
import type { CampRecord, PlanBase } from '../types'
import { useReturn } from '../useReturn'
import { pathToOpen } from './plan'

const NOT_SIGNED_UP = 2

/**
 * A camp's learning plan, and which path of it is on show. Whoever hasn't signed up is sent to do so, but not while they
 * fill in the form behind the camp's letter.
 */
export function useCampPlan(camp: CampRecord, isReading: () => boolean) {
  const route = useRoute()
  const router = useRouter()
  const planPathId = ref<string>()

  /** Of the newest request */
  let isHere = onThisScreen()
  const base = useSection<PlanBase, PlanBase | undefined>(
    async () => {
      isHere = onThisScreen()
      return camp.plan ? getPlanBase(camp) : null
    },
    (plan) => plan,
    undefined,
  )
  watch(
    () => [base.content, isReading()] as const,
    ([plan, isBusy]) => {
      camp.asksForSignUp = plan?.signedUp === NOT_SIGNED_UP
      if (camp.asksForSignUp) {
        if (isHere() && !isBusy)
          void router.replace({ path: paths.SignUp, query: { activityId: camp.activityId } })
        return
      }
      // A notice names the path of what it is about.
      const asked = route.query.planPathId?.toString()
      if (plan) planPathId.value ??= pathToOpen(plan, { asked, last: storage.get('planPathId') })
    },
  )
  useReturn(() => base.reload())

  /** Each loads the path anew, also the one on show. */
  const openings = ref(0)
  /** Shows a path; what all of them tell of the learner's progress is renewed as well. */
  function openPath(id: string) {
    openings.value++
    planPathId.value = id
    void base.reload()
  }

  return reactive({ base, planPathId, openings, openPath })
}

export type CampPlan = ReturnType<typeof useCampPlan>
