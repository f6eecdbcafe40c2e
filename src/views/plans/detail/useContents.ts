import { ref, shallowRef, watch } from 'vue'
import { useBusy } from '@/composables/useBusy'
import { SHORT_WAIT_MS } from '@/composables/useShortWait'
import { toast } from '@/core/page/feedback'
import { EmptyReplyError, keepQuiet, showFailure } from '@/core/service/results'
import { t } from '@/i18n'
import { getSelfPlanMain, saveSelfPlanResources } from '../api'
import { contentsOf, idOf, pathsWith, withNews, type Contents } from '../plan'
import type { SelfPlan, SelfPlanResource } from '../types'

/**
 * What a plan holds, as its creator puts it in order. The service gets it when the editing ends. Meanwhile the plan may
 * be open on another phone: what is added or taken out there stays so.
 */
export function useContents(getPlan: () => SelfPlan, show: (saved: Partial<SelfPlan>) => void) {
  const contents = shallowRef<Contents>([])
  const isEdit = ref(false)
  /** What the creator began with. */
  let known: Contents = []
  /** The service doesn't know the order yet. */
  let isUpdate = false

  function take(plan: SelfPlan) {
    contents.value = known = contentsOf(plan)
  }
  watch(getPlan, (plan) => !isEdit.value && !isUpdate && take(plan), { immediate: true })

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

  async function getNewest(): Promise<SelfPlan> {
    const plan = await getSelfPlanMain(getPlan().planExtId)
    if (!plan?.planPaths?.[0]) throw new EmptyReplyError('The plan has no path')
    return plan
  }
  async function save(): Promise<void> {
    const planPaths = await saveSelfPlanResources(getPlan().planExtId, async () => {
      const plan = await getNewest()
      const merged = contentsOf(plan).map((newest, part) =>
        withNews(contents.value[part] ?? [], known[part] ?? [], newest, idOf),
      )
      return pathsWith(plan, merged)
    })
    isUpdate = false
    show({ planPaths })
    take(getPlan())
  }

  const { run } = useBusy()
  const onEdit = () =>
    run(async () => {
      // Who gets no answer goes on with what is on show.
      const answer = getNewest().catch(keepQuiet)
      const wait = new Promise<undefined>((resolve) => setTimeout(resolve, SHORT_WAIT_MS))
      const newest = await Promise.race([answer, wait])
      if (newest) take(newest)
      isEdit.value = contents.value.some(({ length }) => length)
    })
  const onSubmit = () =>
    run(async () => {
      isEdit.value = false
      if (!isUpdate) return
      try {
        await save()
        toast(t('app.succeeded'), 'success')
      } catch (error) {
        // What is on show isn't what the service holds: the creator goes on where they were.
        isEdit.value = true
        showFailure(error)
      }
    })

  return { contents, isEdit, move, delResource, onEdit, onSubmit }
}
