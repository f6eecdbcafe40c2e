import type { LessonItem } from '@/components/lesson/types'
import type { VideoDetailRecord } from '@/components/player/types'

export type VideoItem = LessonItem &
  VideoDetailRecord & {
    /** Of a video that asks its viewers a question */
    utvId?: string
  }

/** Several videos of one record. */
export interface VideoCombinationItem extends LessonItem {
  title?: string
  name?: string
  videoExtId?: string
  videoGroupExtId?: string
  videos?: { videoBaseId: string; name?: string; coverImg?: string }[]
}

/** Several videos, each with a record of its own. */
export interface VideoCombinationPlusItem extends LessonItem {
  videos?: { videoExtId: string; title?: string; name?: string; coverImg?: string }[]
}
