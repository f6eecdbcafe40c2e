import type { LessonItem } from '@/components/lesson/types'

/** A picture of a lesson, also as part of a case or tip. */
export interface PictureRecord {
  ossImage?: string
  /** The name of its file. */
  name?: string
  /** The line below it. */
  note?: string
  /** 2: a knowledge card, folded until the reader opens it. */
  style?: number
}

export type ImageItem = LessonItem & PictureRecord
