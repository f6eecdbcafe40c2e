import type { LessonItem } from '@/components/lesson/types'

export interface HandedInFile {
  /** Nothing until the lesson has come again after the upload */
  uufctId?: string
  fileName?: string
  addTime?: string
  fileThumpUrlAddr?: string
  fileUrlAddr?: string
}

export interface MaterialsItem extends LessonItem {
  ufcId: string
  title?: string
  intro?: string
  avatarUrl?: string
  /** Templates to fill in */
  temps?: { fileName?: string; fileUrl?: string }[]
  userFileCollects?: HandedInFile[]
}
