import { openLesson } from '@/core/links/open'
import type { TopicLesson } from './types'

/** Opens a lesson where the topic points to: a frame, an item in it. */
export const openTopicLesson = (lesson: TopicLesson) =>
  openLesson(lesson, { lFId: lesson.lessonFrameId, lWsId: lesson.lessonWorkshopId })
