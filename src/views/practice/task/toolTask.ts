// What a learner can do with the answer to a tool task.
import { canGoOn } from '@/components/task/grading'
import { SubmitState, type AnswerState } from '@/components/task/types'
import { isThere } from '@/core/service/nulls'
import type { ToolTask } from './types'

interface Buttons {
  canSaveDraft: boolean
  canEdit: boolean
  canSubmit: boolean
}

/** The questions with keys of their own: they have no ids, and other ones may come between them. */
export function questionsOf({ questions }: Pick<ToolTask, 'questions'>) {
  const counts: Record<string, number> = {}
  return (questions ?? []).filter(isThere).map((question) => {
    const count = (counts[question.title] = (counts[question.title] ?? 0) + 1)
    return { key: count > 1 ? `${question.title} ${count}` : question.title, question }
  })
}

/**
 * Answers by the keys that their questions have now. Where no question has an answer's wording any more, its place
 * decides: the question was reworded.
 */
export function followWording<Answer>(
  answers: Record<string, Answer>,
  keys: string[],
): Record<string, Answer> {
  const earlier = Object.keys(answers)
  const keyNow = (key: string, place: number) => {
    const inPlace = keys[place]
    return keys.includes(key) || !inPlace || earlier.includes(inPlace) ? key : inPlace
  }
  return Object.fromEntries(earlier.map((key, i) => [keyNow(key, i), answers[key]!]))
}

/** Which buttons there are. An answer that was submitted is never a draft again. */
export function buttonsOf(state: AnswerState, isCheck: number, isEdit: boolean): Buttons {
  const isSubmitted = state.isTemp === SubmitState.Submitted
  const isOpen = canGoOn(state, isCheck)
  return {
    canSaveDraft: isOpen && !isSubmitted,
    canEdit: isOpen && isSubmitted && !isEdit,
    canSubmit: isOpen && (!isSubmitted || isEdit),
  }
}

/** The markup counts, as the service counts it. */
const isLongEnough = (answer: string, minWN = 0) => answer.length >= minWN

/** Which of the buttons can be pressed. */
export function readyOf(task: ToolTask, answers: string[], fileCount: number) {
  const all = questionsOf(task).map(({ question }) => question)
  const hasAnswer = all.some(({ minWN }, i) => !!answers[i] && isLongEnough(answers[i], minWN))
  return {
    isDraftReady: hasAnswer,
    isSubmitReady:
      all.length > 0 &&
      all.every(({ minWN }, i) => isLongEnough(answers[i] ?? '', minWN)) &&
      (task.mustFile !== 1 || fileCount > 0),
  }
}
