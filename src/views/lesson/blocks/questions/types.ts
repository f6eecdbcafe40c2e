import type {
  CheckboxQuestion,
  GroupQuestion,
  QuestionOption,
  RadioQuestion,
  SurveyResult,
  TextQuestion,
} from '@/components/lesson/questions'
import type { LessonItem } from '@/components/lesson/types'

/** A question that stands alone. */
interface SingleItem extends LessonItem {
  summary?: string
  topic?: string
  options: QuestionOption[]
  userAnswer?: { sequence: number; answer?: number | string }[]
}

/** The options say whether they are right. */
export interface RadioChoiceFeedbackItem extends SingleItem {
  radioId: string
}

export interface MultipleChoiceItem extends SingleItem {
  checkboxId: string
  /** The answer key */
  feedback?: string
  /** 2: the answer key isn't shown. */
  turnOn?: number
}

/** Nobody saves the answer. */
export type RadioChoiceItem = SingleItem

export interface QuestionGroupItem<Question extends GroupQuestion = GroupQuestion> extends LessonItem {
  /** It also decides the icon. */
  name?: string
  intro?: string
  qgId: string
  questionList: Question[]
}

export const GroupLayout = { AllAtOnce: 1, OneByOne: 2 } as const

export const PublicType = {
  /** The options say whether they are right. */
  RightAnswers: 1,
  /** Every option counts. */
  Opinions: 2,
} as const

export interface RadioChoiceGroupItem extends QuestionGroupItem<RadioQuestion> {
  /** `GroupLayout` */
  type: number
  /** `PublicType` */
  publicType: number
}

export const OptionsStyle = { Grid: 1, List: 2 } as const

export interface TrueOrFalseGroupItem extends QuestionGroupItem<RadioQuestion> {
  /** `OptionsStyle` */
  styleH5: number
}

export interface ContextMultipleChoiceGroupItem extends QuestionGroupItem<CheckboxQuestion> {
  /** `OptionsStyle` */
  styleH5: number
}

export interface ReflectionItem extends LessonItem {
  summary?: string
  reflectExtId: string
  questions: { rqmId: string; topic?: string; userAnswer?: string }[]
}

export interface ShortAnswerItem extends LessonItem {
  summary?: string
  topic?: string
  textId: string
  userAnswer?: { answer?: string }[]
}

export interface ShortGroupItem extends QuestionGroupItem<TextQuestion> {
  /** `GroupLayout` */
  type: number
}

export interface SurveyQuestion {
  topic?: string
  qqmId: string
  options: QuestionOption[]
  /** Empty until the learner has voted */
  extension?: SurveyResult | { sequences?: undefined }
}

export interface SurveyItem extends LessonItem {
  name?: string
  questionnaireExtId: string
  questions: SurveyQuestion[]
}

/** Takes the learner's own opinion too. */
export interface OpinionQuestion extends CheckboxQuestion {
  isHint?: number
  /** What the opinion is about */
  hint?: string
  /** The opinion on show */
  suggest?: string
}

export interface MultipleChoiceGroupItem extends QuestionGroupItem<OpinionQuestion> {
  /** `PublicType` */
  publicType: number
}
