// What a learner can do with the answer to a tool task.
import { canGoOn } from '@/components/task/grading'
import { SubmitState, type AnswerState } from '@/components/task/types'
import { isThere } from '@/core/service/nulls'
import type { Changes } from '@/core/session/changes'
import type { ToolTask } from './types'

interface Buttons {
  canSaveDraft: boolean
  canEdit: boolean
  canSubmit: boolean
}

/** The questions with keys of their own, as they have no ids: their words, then their place. */
export const questionsOf = ({ questions }: Pick<ToolTask, 'questions'>) =>
  (questions ?? []).filter(isThere).map((question, i) => ({ key: `${question.title}\n${i + 1}`, question }))

const wordsOf = (name: string) => name.replace(/%0A\d+$/, '')
const placeIn = (name: string) => /%0A(\d+)$/.exec(name)?.[1]

/**
 * Changes by the names that their questions have now. Where no question has an answer's wording any more, its place
 * decides: the question was reworded. `before` are the fields as they were until now, where that is known.
 */
export function followWording(changes: Changes, record: object, before: object = {}): Changes {
  const known = Object.keys(before).map(wordsOf)
  const free = Object.keys(record).filter((name) => !(name in changes))
  const nameNow = (name: string) =>
    name in record || !name.startsWith('answers/')
      ? name
      : (free.find((one) => wordsOf(one) === wordsOf(name)) ??
        free.find((one) => placeIn(one) === placeIn(name) && !known.includes(wordsOf(one))) ??
        name)
  return Object.fromEntries(Object.entries(changes).map(([name, change]) => [nameNow(name), change]))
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
