import { ref, shallowRef, watch } from 'vue'
import { useBusy } from '@/composables/useBusy'
import { toast } from '@/core/page/feedback'
import { showFailure } from '@/core/service/results'
import { t } from '@/i18n'
import { saveSelfPlanResources } from '../api'
import { contentsOf, pathsWith, type Contents } from '../plan'
import type { SelfPlan, SelfPlanResource } from '../types'

/** What a plan holds, as its creator puts it in order. The service gets it when the editing ends. */
export function useContents(getPlan: () => SelfPlan, show: (saved: Partial<SelfPlan>) => void) {
  const contents = shallowRef<Contents>([])
  const isEdit = ref(false)
  /** The service doesn't know the order yet. */
  let isUpdate = false

  watch(
    getPlan,
    (plan) => {
      if (!isUpdate) contents.value = contentsOf(plan)
    },
    { immediate: true },
  )

  function change(part: number, resources: SelfPlanResource[]) {
    contents.value = contents.value.map((other, i) => (i === part ? resources : other))
    isUpdate = true
  }
  function move(part: number, from: number, to: number) {
    const resources = [...contents.value[part]!]
    resources.splice(to, 0, ...resources.splice(from, 1))
    change(part, resources)
  }
  function delResource(part: number, resource: SelfPlanResource) {
    change(
      part,
      contents.value[part]!.filter((one) => one !== resource),
    )
    toast('已删除', 'success')
  }

  const { run } = useBusy()
  const onEdit = () => run(async () => void (isEdit.value = true))
  const onSubmit = () =>
    run(async () => {
      isEdit.value = false
      if (!isUpdate) return
      const plan = getPlan()
      try {
        const planPaths = pathsWith(plan, contents.value)
        await saveSelfPlanResources(plan.planExtId, planPaths)
        isUpdate = false
        show({ planPaths })
        toast(t('app.succeeded'), 'success')
      } catch (error) {
        // What is on show isn't what the service holds: the creator goes on where they were.
        isEdit.value = true
        showFailure(error)
      }
    })

  return { contents, isEdit, move, delResource, onEdit, onSubmit }
}
