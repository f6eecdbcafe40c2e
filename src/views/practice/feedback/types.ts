import type { ActionItem } from '@/components/actionPlan/types'

/** What every request for feedback says about the two people. */
export interface ReviewInvitation {
  /** The invited person, as the learner wrote the name. */
  toName: string
  /** What the learner is to that person; "其他" is not worth a word. */
  relation: string
  avatarUrl?: string
  userName: string
}

export interface PlanReview extends ReviewInvitation {
  title: string
  /** Markup */
  content: string
  options?: ActionItem[]
}

export interface TaskReview extends ReviewInvitation {
  title: string
  intro?: string
  deadline: string
  texts?: {
    topic: string
    /** Markup */
    answer: string
    userAnswerFiles?: { fileName: string; fileUrl: string }[]
  }[]
}

export interface FormReview extends ReviewInvitation {
  title: string
  intro?: string
  deadLine: string
  content?: { items?: (FormStep | null)[] | null } | null
}

// What is missing in a form is null: the others keep their places.

/** The first step has a table, the others have subitems. */
interface FormStep {
  title: string
  intro?: string
  table?: FormTable | null
  subitems?: (FormSubitem | null)[] | null
}

export interface FormSubitem {
  title: string
  /** 1: the last two cells stand side by side. */
  sort: number
  table?: FormTable | null
}

export interface FormTable {
  /** Of the columns */
  title?: (string | null)[] | null
  form?: ((FormCell | null)[] | null)[] | null
}

export interface FormCell {
  /** "text", "date" or another kind */
  type: string
  /** 1 in the first step: a title */
  sort?: number
  content: string
}
