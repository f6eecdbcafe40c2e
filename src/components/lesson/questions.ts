// The questions of lessons as the service sends them, and the calls that save what learners answer.
import { httpGet, httpPost } from '@/core/service/http'

/** Yes/no members hold 1 for yes and 2 for no; some groups bring them as texts. */
type Flag = number | string

export interface QuestionOption {
  /** Its number within the question: what answers hold. */
  sequence: number
  content?: string
  isAnswer?: Flag
  /** What the learner reads once the option is chosen. */
  feedback?: string
}

/** A question of a group. Without an answer `userAnswer` is an empty record. */
export interface GroupQuestion {
  topic?: string
  summary?: string
}

/** One option is chosen. */
export interface RadioQuestion extends GroupQuestion {
  radioId: string
  options: QuestionOption[]
  userAnswer?: { sequence?: number }
}

/** Several options may be chosen. */
export interface CheckboxQuestion extends GroupQuestion {
  checkboxId: string
  options: QuestionOption[]
  userAnswer?: {
    /** Joined by commas; older answers are lists or single numbers. */
    sequences?: string | number | (string | number)[]
    sequence?: number | string | null
    /** The learner's own opinion. */
    answer?: string
  }
}

/** The answer is written; it is markup. */
export interface TextQuestion extends GroupQuestion {
  textId: string
  userAnswer?: { answer?: string }
}

/** The answer to one question of a group. */
export interface GroupAnswer {
  /** The group's kind; some kinds send it as text. */
  type: Flag
  /** The question's `radioId`, `checkboxId` or `textId`. */
  oneQuestionId: string
  sequence?: number
  /** Joined by commas */
  sequences?: string
  answer?: string
}

/** How everybody has voted, as soon as the learner has. */
export interface SurveyResult {
  sequences: { sequence: number; percentage: number; count: number }[]
  /** The learner's own vote. */
  userChoose: number | string
  count: number
}

const LEARNING = '/user/learning'

/** Saves the answer to a question that stands alone. */
export const userSingleAnswerSave = (answer: {
  lessonExtId: string
  type: number
  oneQuestionId: string
  /** Written */
  answer?: string
  /** Chosen; several joined by commas */
  sequence?: number | string
}) => httpPost('/v2/c/study/userSingleAnswerSave', answer)

/** Saves a set of reflections. */
export const answerReflect = (
  arr: { lessonExtId: string; rqmId: string; answer: string; reflectExtId: string }[],
) => httpPost(`/v2${LEARNING}/answerReflect`, { arr })

export const commitQuestionnaireAnswer = (vote: {
  lessonExtId: string
  questionnaireExtId: string
  qqmId: string
  sequence: number
}) => httpPost<SurveyResult>(`/v2${LEARNING}/commitQuestionnaireAnswer`, vote)

/** Saves the answer to one question of a group; `version` is that of the service's path for the group's kind. */
export const saveGroupAnswer = (version: 'v1' | 'v2', qgId: string, answer: GroupAnswer) =>
  httpPost(`/${version}${LEARNING}/questionGroupSave?qgId=${encodeURIComponent(qgId)}`, answer)

export const questionGroupSaveAll = (answers: { us: GroupAnswer[]; qgId: string }) =>
  httpPost(`/v1${LEARNING}/questionGroupSaveAll`, answers)

/** Takes back the learner's own opinion on a question. */
export const lessonQgadAnswerDel = (question: { qgId: string; oneQuestionId: string }) =>
  httpGet(`/v2${LEARNING}/lessonQgadAnswerDel`, question)
