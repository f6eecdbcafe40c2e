import type { Assessment } from '@/components/assessment/types'
import type { ActionItem } from '@/components/actionPlan/types'
import type { LessonItem } from '@/components/lesson/types'

export interface ActionPlanItem extends LessonItem {
  planId: string
  title?: string
  /** What the lesson asks for, as markup. */
  content?: string
  /** 1: somebody has given feedback. */
  isFeedback?: number
  /** What the learner plans to do, the newest first. */
  options?: ActionItem[]
}

export interface AssessmentItem extends LessonItem, Assessment {
  /** Markup; empty for the usual introduction */
  brief?: string
}
