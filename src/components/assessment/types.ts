import type { TextQuestion } from '@/components/lesson/questions'

/** What the service's AI thinks of an attempt. */
export interface Verdict {
  /** 1 to 4: from "can't be told" to "in full" */
  result?: number
  strengths?: string
  nextSuggestion?: string
}

/** What it says to one answer. */
export interface Review {
  comment: string
}

/** How far an attempt is. */
export interface Attempt {
  /** `AttemptStatus`; any other: nothing is submitted. */
  shortAnswerStatus?: number
  shortAnswerCert?: Verdict | null
  /** By the places of the questions; null where one has none. */
  shortAnswer?: (Review | null)[] | null
}

export const AttemptStatus = { Submitted: 1, Assessed: 2 } as const

/** A skill is tried on a business case. */
export interface Assessment extends Attempt {
  shortAnswerId: string
  customName?: string
  /** The case */
  title: string
  /** Markup */
  caseBrief: string
  questionList?: TextQuestion[] | null
}

export interface PastAttempt {
  replyId: string
  addTime: string
  result?: number
}
