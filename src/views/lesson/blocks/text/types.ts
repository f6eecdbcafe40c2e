/*
 * Text and title items, each with its markup in an optional field.
 */
import type { LessonItem } from '@/components/lesson/types'

export interface TextItem extends LessonItem {
  /** Markup */
  content?: string
}

export interface TitleItem extends LessonItem {
  /** Markup */
  title?: string
}
