// What a learner can do with the answer to a tool task.
import { canGoOn } from '@/components/task/grading'
import { SubmitState, type AnswerState } from '@/components/task/types'
import type { ToolTask } from './types'

interface Buttons {
  canSaveDraft: boolean
  canEdit: boolean
  canSubmit: boolean
}

/** Which buttons there are. An answer that was submitted is never a draft again. */
export function buttonsOf(state: AnswerState, isCheck: number, isEdit: boolean): Buttons {
  const isSubmitted = state.isTemp === SubmitState.Submitted
  const isOpen = isEdit || canGoOn(state, isCheck)
  return {
    canSaveDraft: isOpen && !isSubmitted,
    canEdit: isOpen && isSubmitted && !isEdit,
    canSubmit: isOpen && (!isSubmitted || isEdit),
  }
}

/** The markup counts, as the service counts it. */
const isLongEnough = (answer: string, minWN = 0) => answer.length >= minWN

/** Which of the buttons can be pressed. */
export function readyOf({ questions, mustFile }: ToolTask, answers: string[], fileCount: number) {
  const all = questions ?? []
  const hasAnswer = all.some(({ minWN }, i) => !!answers[i] && isLongEnough(answers[i], minWN))
  return {
    isDraftReady: hasAnswer,
    isSubmitReady:
      all.length > 0 &&
      all.every(({ minWN }, i) => isLongEnough(answers[i] ?? '', minWN)) &&
      (mustFile !== 1 || fileCount > 0),
  }
}
