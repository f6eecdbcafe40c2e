// The learner's answer to a task: what is written and not saved survives, a draft can be saved, and what was
// handed in is locked until it is opened again.
import { computed, nextTick, ref, watch, type Ref } from 'vue'
import { useBusy } from '@/composables/useBusy'
import { showFailure } from '@/core/service/results'
import { unsent } from '@/core/session/unsent'
import { tellSaved } from './answers'
import { savedState } from './grading'
import { SubmitState, type AnswerState } from './types'

interface TaskAnswerOptions<Form> {
  /** Tells the task from all others. */
  name: string
  getTask: () => { isCheck: number; userData?: AnswerState }
  /** What the service has of the answer's texts. */
  getSavedTexts: () => string[]
  getSavedForm: () => Form
  /** Gets the task as the service has it after a save. */
  reload: () => Promise<void>
  /** What to say of a saved draft, where the task has words of its own. */
  savedText?: string
}

/** `isEdit`: the learner is writing, also where something was handed in before. */
export function useTaskAnswer<Form extends { isEdit: boolean }>(options: TaskAnswerOptions<Form>) {
  const { name, getTask, getSavedTexts, getSavedForm, reload, savedText } = options

  const kept = computed(() => unsent<Form>(name, [getTask().userData?.isTemp, getSavedTexts()]))
  const form = ref(kept.value.read() ?? getSavedForm()) as Ref<Form>

  const state = ref<AnswerState>({})
  watch(getTask, ({ userData }) => (state.value = userData ?? {}), { immediate: true })
  const isSubmitted = computed(() => state.value.isTemp === SubmitState.Submitted)
  const isLocked = computed(() => isSubmitted.value && !form.value.isEdit)

  watch(form, (value) => !isLocked.value && kept.value.keep(value), { deep: true })

  const { isBusy, run } = useBusy()
  /** `send` hands the answer to the service, as a draft or for good. */
  const save = (isTemp: number, send: () => Promise<unknown>) =>
    run(async () => {
      await send()
      const { isCheck } = getTask()
      if (isTemp === SubmitState.Submitted) form.value.isEdit = false
      state.value = savedState(isTemp, isCheck)
      tellSaved(isTemp, isCheck, savedText)
      await nextTick()
      kept.value.forget()
      await reload()
    }).catch((error) => showFailure(error))

  return { form, state, isSubmitted, isLocked, isBusy, save }
}
