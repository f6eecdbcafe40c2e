// The learner's answer to a task: a draft can be saved, and what was handed in is locked until it is opened again,
// for good once it has its last grade.
import { computed, ref, watch } from 'vue'
import { useBusy } from '@/composables/useBusy'
import { useWriting } from '@/composables/useWriting'
import { isRefusal, showFailure } from '@/core/service/results'
import { isSame, type Changes } from '@/core/session/changes'
import { tellSaved } from './answers'
import { canGoOn, savedState } from './grading'
import { SubmitState, type AnswerState } from './types'

interface TaskAnswerOptions<Form> {
  /** Tells the task from all others. */
  name: string
  getTask: () => { isCheck: number; userData?: AnswerState | null }
  getSavedForm: () => Form
  /** Nothing stands there at first: it is open for writing also where something was handed in. */
  isBlank?: boolean
  /** The field that only says which question is answered */
  choice?: keyof Form & string
  /** For tasks whose questions have no ids. */
  follow?: (changes: Changes, record: object, before?: object) => Changes
  /** Gets the task as the service has it after a save, or when it refuses one. */
  reload: () => Promise<void>
  /** What to say of a saved draft, where the task has words of its own. */
  savedText?: string
}

export function useTaskAnswer<Form extends object>({
  name,
  getTask,
  getSavedForm,
  isBlank = false,
  reload,
  savedText,
  ...options
}: TaskAnswerOptions<Form>) {
  const state = ref<AnswerState>(getTask().userData ?? {})
  const isSubmitted = computed(() => state.value.isTemp === SubmitState.Submitted)
  const isOpen = computed(() => canGoOn(state.value, getTask().isCheck))
  /** The learner is writing, also where something was handed in before. */
  const isEdit = ref(isBlank)
  const isLocked = computed(() => !isOpen.value || (isSubmitted.value && !isEdit.value))

  let saved = getSavedForm()
  const writing = useWriting({ ...options, name, form: saved, isLasting: true, isLocked })
  writing.show(saved)
  const edit = () => (isEdit.value = true)

  // Others may have changed it meanwhile: graders, colleagues, or the learner on another phone.
  watch(getTask, ({ userData }) => {
    const newest = getSavedForm()
    // What somebody is writing stays open, whatever the others do.
    isEdit.value = writing.isChanged() || (isEdit.value && isSame(newest, saved))
    saved = newest
    state.value = userData ?? {}
    writing.show(newest)
  })
  watch(isOpen, (mayChange) => mayChange || writing.giveUp(), { immediate: true })

  const { isBusy, run } = useBusy()
  /** What a refusal asks for anew. One writes on meanwhile; only the next save waits for it. */
  let renewal = Promise.resolve()
  /** `send` hands the answer to the service, as a draft or for good; `sent` are its fields, `after` what it has then. */
  const save = (isTemp: number, sent: object, send: () => Promise<unknown>, after = sent) =>
    run(async () => {
      await renewal
      try {
        await send()
      } catch (error) {
        showFailure(error)
        // Such as when it was saved on another phone. What is typed stays, and can be saved over that.
        if (isRefusal(error)) renewal = reload()
        return
      }
      writing.settle(sent, after)
      const { isCheck } = getTask()
      if (isTemp === SubmitState.Submitted) isEdit.value = false
      state.value = savedState(isTemp, isCheck)
      tellSaved(isTemp, isCheck, savedText)
      await reload()
    })

  return { form: writing.form, state, isEdit, isOpen, isSubmitted, isLocked, isBusy, edit, save }
}
