import { ref } from 'vue'
import { useBusy } from '@/composables/useBusy'
import { tellChange } from '@/composables/useChange'
import type { Section } from '@/composables/useSection'
import { onThisScreen } from '@/core/navigation/presence'
import { toast } from '@/core/page/feedback'
import { keepQuiet, showFailure } from '@/core/service/results'
import { t } from '@/i18n'
import { storageById } from '@/platform/storage'
import { getSelfPlanMain, joinSelfPlan } from '../api'
import { isJoined } from '../plan'
import type { SelfPlan } from '../types'

const JOINED = 1
const NOT_JOINED = 2
/** What was tapped opens when the question is out of sight. */
const CLOSING_MS = 300

/** Joining a plan and leaving it. Who hasn't joined is asked to once, before the first content opens. */
export function useMembership(getPlan: () => SelfPlan, accept: Section<SelfPlan>['accept']) {
  const isAsking = ref(false)
  /** The question is whether to leave. */
  const isLeaving = ref(false)
  const isWelcomed = ref(false)

  let pending: (() => void) | undefined

  function ask(open?: () => void) {
    pending = open
    isLeaving.value = isJoined(getPlan())
    isAsking.value = true
  }
  /** Neither yes nor no. */
  function dismiss() {
    isAsking.value = false
    pending = undefined
  }
  function decline() {
    isAsking.value = false
    setTimeout(() => {
      pending?.()
      pending = undefined
    }, CLOSING_MS)
  }

  const { isBusy, run } = useBusy()
  const toggle = () =>
    run(async () => {
      const { planExtId } = getPlan()
      const wasJoined = isJoined(getPlan())
      const isHere = onThisScreen()
      try {
        // The service turns membership round, and another phone may have done so since the page was opened.
        const newest = await getSelfPlanMain(planExtId).catch(keepQuiet)
        if (!newest || isJoined(newest) === wasJoined) await joinSelfPlan(planExtId)
      } catch (error) {
        return showFailure(error)
      }
      void accept({ isJoin: wasJoined ? NOT_JOINED : JOINED })
      tellChange('membership', { id: planExtId })
      if (wasJoined) toast(t('app.successfullyExited'), 'success')
      else if (!pending) isWelcomed.value = isHere()
      decline()
    })

  /** The button that says how things stand. */
  function change() {
    if (isJoined(getPlan())) return ask()
    pending = undefined
    return toggle()
  }

  /** Opens one of the plan's contents. */
  function visit(open: () => void) {
    const { planExtId, isJoin } = getPlan()
    if (isJoin !== NOT_JOINED || storageById.get(planExtId)) return open()
    storageById.set(planExtId, planExtId)
    const isHere = onThisScreen()
    ask(() => isHere() && open())
  }

  return { isAsking, isLeaving, isWelcomed, isBusy, toggle, change, dismiss, decline, visit }
}
