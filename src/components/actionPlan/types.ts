/** Something that a learner plans to do after a lesson. */
export interface ActionItem {
  /** Empty until it is saved. */
  userLessonActionId: string
  content: string
  /** `ItemState` */
  state: number
  /** Both empty or missing when it has no dates. */
  startTime?: string
  endTime?: string
}

export const ItemState = { Open: 1, Done: 2 } as const

/** With all its parts, as it is written and saved. */
export type ActionForm = Required<ActionItem>

/** Where a plan stands. The two places word a few messages in their own way. */
export type PlanPlace = 'lesson' | 'page'

export interface FeedbackForm {
  /** How the invited person relates to the learner: a place in the list of relations, counted from 1. */
  relation?: number
  toName: string
  toPosition: string
}
