import type { LessonItem } from '@/components/lesson/types'

export interface SummaryItem extends LessonItem {
  title?: string
  /** Markup */
  content?: string
}
