import type { LessonItem } from '@/components/lesson/types'
import { useLesson } from './lessonRecord'

/**
 * What the learner is writing into an item. It stays while they look at another frame, with which the block and
 * its record go; `begin` says what stands there at first, and `place` tells several texts of an item apart.
 */
export function useWriting<Text extends object>(
  { lessonWorkshopId }: LessonItem,
  begin: () => Text,
  place = '',
): Text {
  const { writings } = useLesson()
  const id = `${lessonWorkshopId} ${place}`
  if (!writings.has(id)) writings.set(id, begin())
  return writings.get(id) as Text
}
