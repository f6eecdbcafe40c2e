// What a mentor says of an answer.
import type { CatalogKey } from '@/i18n'
import { CheckStatus, GradingMode, SubmitState, type AnswerState } from './types'

interface Grading {
  label: CatalogKey
  isGood?: boolean
}

const GRADINGS: Record<number, Grading | undefined> = {
  [CheckStatus.Ungraded]: { label: 'app.ungraded' },
  [CheckStatus.NotPassed]: { label: 'app.notPassed' },
  [CheckStatus.Passed]: { label: 'app.pass', isGood: true },
  [CheckStatus.Excellent]: { label: 'app.excellent', isGood: true },
}

/** Nothing for drafts and before the first answer. */
export function gradingOf({ isTemp, checkStatus }: AnswerState, isCheck: number): Grading | undefined {
  if (isTemp === SubmitState.Draft) return undefined
  const isCompletion = isCheck === GradingMode.Completion
  if (checkStatus === CheckStatus.Passed && isCompletion) return { label: 'app.completed', isGood: true }
  return GRADINGS[checkStatus || 0]
}

/** The answer may still change: it is not handed in, waits for its grading, has to be better, or is never graded. */
export function canGoOn({ isTemp, checkStatus }: AnswerState, isCheck: number): boolean {
  if (isTemp !== SubmitState.Submitted) return true
  const isPassed = checkStatus === CheckStatus.Passed && isCheck === GradingMode.Mentor
  return !isPassed && checkStatus !== CheckStatus.Excellent
}

/** How an answer stands that was just saved, until the service is asked again. */
export const savedState = (isTemp: number, isCheck: number): AnswerState => ({
  isTemp,
  checkStatus: isCheck === GradingMode.Completion ? CheckStatus.Passed : CheckStatus.Ungraded,
})
