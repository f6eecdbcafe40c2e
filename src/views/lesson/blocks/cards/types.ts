/*
 * Describes the items of a lesson that are drawn as cards: buttons to mark something done, tools
 * with files, recommended lessons and seminars. Each extends the common lesson item with its own
 * fields.
 */
import type { LessonItem } from '@/components/lesson/types'

export interface DoneItem extends LessonItem {
  buttonId: string
  title?: string
  isButtonFinish?: number
  buttonFinishCount?: number
}

/**
 * The address is required but the name isn't, so a file may have nothing to be called by.
 */
export interface ToolFile {
  fileName?: string
  addressUrl: string
}

export interface ToolItem extends LessonItem {
  toolExtId: string
  /** The caption of the card. */
  iconName?: string
  /** The kind of tool, 1 to 7 */
  category?: number
  /** 1 English */
  lang?: number
  /** Markup */
  name?: string
  /** Markup */
  description?: string
  files?: ToolFile[]
}

export interface RecommendedLessonItem extends LessonItem {
  lessonCode: string
  versionId: string
  name?: string
  topic?: { topicName?: string } | null
  ossImagePc?: string
  /** 2: an article */
  lessonType?: number
}

export interface SeminarItem extends LessonItem {
  seminarId: string
  title?: string
  topic?: { topicName?: string; topicExtId?: string } | null
  avatar?: string
}
