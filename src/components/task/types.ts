// Tasks whose answers learners hand in and mentors grade.

export const SubmitState = { Draft: 1, Submitted: 2 } as const

/** Of an answer */
export const CheckStatus = { Nothing: 0, Ungraded: 1, NotPassed: 2, Passed: 3, Excellent: 4 } as const

/** Of a task: a mentor grades the answer, or it only has to be there. */
export const GradingMode = { Mentor: 1, Completion: 2 } as const

/** A file that a learner hands in. */
export interface TaskAnswerFile {
  /** Its key in the storage */
  fileName: string
  uploadUrl: string
}

/** How the learner's answer stands; an empty record until something is saved. */
export interface AnswerState {
  /** `SubmitState`; any other value: nothing is saved yet. */
  isTemp?: number | '' | null
  /** `CheckStatus`; empty: nothing is graded yet. */
  checkStatus?: number | '' | null
  /** The grader's words */
  reason?: string | null
}
