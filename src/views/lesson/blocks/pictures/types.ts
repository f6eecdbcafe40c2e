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

export interface FlashCardItem extends LessonItem {
  /** Front and back, both markup */
  flashCardGroup?: { content?: string; contentBack?: string }[]
}

export interface LessonPage {
  /** Added here: counts from 1. */
  id?: number
  ossImage?: string
  /** The line below the picture. */
  note?: string
  video?: { video?: { videoExtId?: string; coverImg?: string } } | null
  /** Markup */
  title?: string
  /** Markup */
  content?: string
}

export interface PagesItem extends LessonItem {
  title?: string
  exts?: LessonPage[]
}
