// What the answers to questions mean.
import type {
  CheckboxQuestion,
  QuestionOption,
  RadioQuestion,
  SurveyResult,
} from '@/components/lesson/questions'

const YES = 1

export const isRight = ({ isAnswer }: QuestionOption) => Number(isAnswer) === YES

export const isAnswered = ({ userAnswer }: RadioQuestion) => !!userAnswer?.sequence

/** The numbers of the options that a saved answer names. */
export function chosenSequences({ sequences, sequence }: CheckboxQuestion['userAnswer'] = {}): number[] {
  const parts = Array.isArray(sequences) ? sequences : String(sequences ?? sequence ?? '').split(',')
  return parts.flatMap((part) => (String(part).trim() ? Number(part) : []))
}

/** Exactly the right options are chosen. */
export function isAllRight(chosen: number[], options: QuestionOption[]): boolean {
  const right = options.filter(isRight)
  return chosen.length === right.length && right.every(({ sequence }) => chosen.includes(sequence))
}

/** The question to begin with: the one after the last that has an answer, else the first. */
export function firstStep<Question>(questions: Question[], isAnswered: (question: Question) => boolean) {
  const next = questions.map(isAnswered).lastIndexOf(true) + 1
  return next < questions.length ? next : 0
}

/** The options with their votes. Whoever has any shows at least one per cent. */
export const surveyBars = (options: QuestionOption[], { sequences, userChoose }: SurveyResult) =>
  options.map(({ sequence, content }) => {
    const votes = sequences.find((one) => one.sequence === sequence)
    return {
      sequence,
      content,
      percentage: votes?.percentage ? Math.max(votes.percentage, 1) : 0,
      count: votes?.count ?? 0,
      isOwn: Number(userChoose) === sequence,
    }
  })
