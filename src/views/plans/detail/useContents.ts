import { ref, shallowRef, watch } from 'vue'
import { useBusy } from '@/composables/useBusy'
import { useLatest } from '@/composables/useLatest'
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
  /** The creator's contents with what has come and gone elsewhere; untouched ones are as they are there. */
  const merge = (plan: SelfPlan): Contents =>
    contentsOf(plan).map((newest, part) =>
      isUpdate ? withNews(contents.value[part] ?? [], known[part] ?? [], newest, idOf) : newest,
    )
  async function save(): Promise<void> {
    const planPaths = await saveSelfPlanResources(getPlan().planExtId, async () => {
      const plan = await getNewest()
      return pathsWith(plan, merge(plan))
    })
    isUpdate = false
    show({ planPaths })
    take(getPlan())
  }

  const { isBusy, run } = useBusy()
  const begin = useLatest()
  /** It begins at once, and goes on with the newest contents as soon as they have come. */
  async function onEdit() {
    if (isBusy.value) return
    isEdit.value = true
    const isNewest = begin()
    const plan = await getNewest().catch(keepQuiet)
    if (!plan || !isNewest()) return
    contents.value = merge(plan)
    known = contentsOf(plan)
  }
  const onSubmit = () =>
    run(async () => {
      begin()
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
