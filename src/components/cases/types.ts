/** A question that a case asks its readers. */
export interface CaseTopic {
  lctId?: string
  content?: string
  /** Its place, from 1. */
  sort?: number
}

/** A management experience that a learner has written up. */
export interface PersonalCase {
  lcaseId?: string
  casename?: string
  /** The background. */
  intro?: string
  processContent?: string
  reflectionContent?: string
  coverUrl?: string
  topicList?: CaseTopic[]
  /** `userId` of the author. */
  authorId?: string
  authorAvatar?: string
  authorRealname?: string
  /** Posts about the case. */
  UGCNum?: number
}
