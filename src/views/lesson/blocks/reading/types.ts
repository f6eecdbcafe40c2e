import type { LessonItem } from '@/components/lesson/types'

export interface SummaryItem extends LessonItem {
  title?: string
  /** Markup */
  content?: string
}

export interface StatisticsItem extends LessonItem {
  /** 2: `rate` as a figure with a bar; 3: `textBold` in large type */
  showStyle?: number
  /** Percent */
  rate?: number
  textBold?: string
  /** Markup */
  content?: string
}

export interface DigestItem extends LessonItem {
  /** Markup */
  content?: string
}

/** A titled part of an item; its `id` counts from 1. */
interface ItemPart {
  id?: number
  title?: string
  /** Markup */
  content?: string
}

export interface BriefIdeaItem extends LessonItem {
  /** Markup */
  content?: string
  exts?: ItemPart[]
}

export interface KeyExtractItem extends LessonItem {
  /** 1: with a bar beside it, else under a quotation mark */
  focusType?: number
  /** Markup */
  content?: string
  authorName?: string
}

export interface SkillGuideItem extends LessonItem {
  /** Plain text */
  content?: string
}

export interface ReferenceItem extends LessonItem {
  title?: string
  /** Markup */
  content?: string
}

export interface DropdownItem extends LessonItem {
  /** Their titles are markup, too. */
  exts?: ItemPart[]
}
