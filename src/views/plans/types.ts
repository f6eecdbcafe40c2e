// Learning plans that learners build themselves. Yes/no members hold 1 for yes.
import type { SelfPlanDetail } from '@/components/create/types'

export interface PlanLesson {
  lessonExtId?: string
  lessonCode?: string
  versionId?: string
  name?: string
  introduction?: string
  /** 1 lesson, 2 article */
  lessonType?: number
  /** For rows; the other one is the cover. */
  ossImage?: string
  ossImagePc?: string
  /** Minutes */
  adviceTime?: number
  isFinish?: number
  isLock?: number
  /** Percent */
  rate?: number
  topic?: { topicName?: string; topicExtId?: string } | null
}

export interface PlanTopic {
  topicExtId?: string
  /** 1 core skill, 2 topic of the branded column */
  type?: number
  name?: string
  intro?: string
  introduction?: string
  ossIconImage?: string
  ossImageSh?: string
  ossImagePc?: string
}

/** One thing to learn: a lesson, an article or a topic. The record that it isn't is empty. */
export interface SelfPlanResource {
  /** As a text */
  toolbarCode?: string
  lesson?: PlanLesson | null
  topic?: PlanTopic | null
  /** From 1 */
  sort?: number
  oneExtId?: string
}

interface PlanItem {
  resources?: (SelfPlanResource | null)[] | null
}

export interface PlanPath {
  /** One with the lessons; or one with the topics of the branded column and one with the core skills. */
  items?: (PlanItem | null)[] | null
}

export interface SelfPlan extends SelfPlanDetail {
  createUserId?: string
  createUserName?: string
  createUserAvatar?: string
  learnNum?: number
  /** 1: the viewer has joined; 2: not yet */
  isJoin?: number
  /** Where those who learn with it talk; empty when there is no such place. */
  munityId?: string
  /** There is one, if only an empty one. */
  planPaths?: (PlanPath | null)[] | null
}

/** What the creator has set for the plan's community. */
export interface PlanCommunity {
  /** 1: everybody may find the plan. */
  publicType?: number
  /** 1: those who learn with it may start topics. */
  twCreater?: number
}
