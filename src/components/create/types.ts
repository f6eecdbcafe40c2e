/** A learning plan that users build themselves, as its page has it. */
export interface SelfPlanDetail {
  planExtId: string
  name?: string | null
  introduction?: string | null
  /** Address of the cover. */
  ossImagePcUrl?: string
  /** 1 resources, 2 topics */
  selfType: number
  /** The due date, empty when there is none. */
  endTime?: string
}

/** Something concrete that a user plans to do about a learning topic. */
export interface AbilityAction {
  useActionId?: string
  userLessonActionId?: string
  topicExtId?: string
  content?: string
  lessonExtId?: string
  lessonName?: string
  /** The last second of the target day, or empty. */
  endTime?: string
  addTime?: string
  /** What lists may say in place of `addTime`. */
  createTime?: string
  createdAt?: string
  /** The owner. */
  userId?: string
}
