// The learner's answer to a task: what is written and not saved survives, a draft can be saved, and what was
// handed in is locked until it is opened again, for good once it has its last grade.
import { computed, nextTick, ref, watch, type Ref } from 'vue'
import { useBusy } from '@/composables/useBusy'
import { showFailure } from '@/core/service/results'
import { unsentAnswers, type AnswerForm, type FollowQuestions } from '@/core/session/unsent'
import { tellSaved } from './answers'
import { canGoOn, savedState } from './grading'
import { SubmitState, type AnswerState } from './types'

interface TaskForm<Answer> extends AnswerForm<Answer> {
  /** The learner is writing, also where something was handed in before. */
  isEdit: boolean
}

interface TaskAnswerOptions<Answer, Form> {
  /** Tells the task from all others. */
  name: string
  getTask: () => { isCheck: number; userData?: AnswerState | null }
  getSavedForm: () => Form
  textOf: (answer: Answer) => string
  /** For tasks whose questions are known by their words. */
  follow?: FollowQuestions
  /** Gets the task as the service has it after a save. */
  reload: () => Promise<void>
  /** What to say of a saved draft, where the task has words of its own. */
  savedText?: string
}

export function useTaskAnswer<Answer, Form extends TaskForm<Answer>>(
  options: TaskAnswerOptions<Answer, Form>,
) {
  const { name, getTask, getSavedForm, textOf, follow, reload, savedText } = options

  const state = ref<AnswerState>(getTask().userData ?? {})
  const isSubmitted = computed(() => state.value.isTemp === SubmitState.Submitted)
  const isOpen = computed(() => canGoOn(state.value, getTask().isCheck))

  const saved = getSavedForm()
  const unsent = unsentAnswers<Answer, Form>(name, saved, textOf, follow)
  const form = ref(isSubmitted.value ? saved : { ...unsent.addTo(saved), isEdit: saved.isEdit }) as Ref<Form>
  const isLocked = computed(() => isSubmitted.value && !form.value.isEdit)

  const edit = () => (form.value = { ...unsent.addTo(form.value), isEdit: true })

  /** Without the way in which it is shown. */
  const contentOf = (shown: Form) => JSON.stringify({ ...shown, isEdit: false })
  let known = contentOf(saved)
  // Others may have changed it meanwhile: graders, colleagues, or the learner on another phone.
  watch(getTask, ({ userData }) => {
    const hasUnsent = !isLocked.value && contentOf(form.value) !== known
    const newest = getSavedForm()
    const isChanged = contentOf(newest) !== known
    known = contentOf(newest)
    state.value = userData ?? {}
    unsent.settle(newest)
    if (!hasUnsent) form.value = { ...newest, isEdit: form.value.isEdit && !isChanged }
    else {
      form.value.isEdit ||= isSubmitted.value
      unsent.keep(form.value)
    }
  })
  watch(
    isOpen,
    (mayChange) => {
      if (mayChange) return
      form.value = { ...getSavedForm(), isEdit: false }
      unsent.forget()
    },
    { immediate: true },
  )
  watch(form, (value) => !isLocked.value && unsent.keep(value), { deep: true })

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
      unsent.settle(form.value)
      await reload()
    }).catch((error) => showFailure(error))

  return { form, state, isOpen, isSubmitted, isLocked, isBusy, edit, save }
}
