import type { LessonItem } from '@/components/lesson/types'
import { useUnsent } from '@/composables/useUnsent'
import { useLesson, type Writing } from './lessonRecord'

type Writings = Map<string, Writing>

/** What the service doesn't have yet. */
function unsentIn(writings: Writings) {
  const texts = [...writings]
    .filter(([, { text, getSaved }]) => JSON.stringify(text) !== JSON.stringify(getSaved?.()))
    .map(([id, { text }]): [string, Writing] => [id, { text }])
  return texts.length ? texts : undefined
}

/** All that the learner is writing into a lesson; what isn't sent when the app itself leads away comes back. */
export function useWritings(lessonCode: string | undefined): Writings {
  const writings: Writings = new Map()
  const unsent = useUnsent(
    () => `lesson ${lessonCode}`,
    () => unsentIn(writings),
  )
  for (const [id, writing] of unsent.take() ?? []) writings.set(id, writing)
  return writings
}

/**
 * What the learner is writing into an item. It stays while they look at another frame, with which the block and its
 * record go. `getSaved` gives what the service has, which stands there at first; `place` tells several texts of an
 * item apart.
 */
export function useWriting<Text extends object>(
  { lessonWorkshopId }: LessonItem,
  getSaved: () => Text,
  place = '',
): Text {
  const { writings } = useLesson()
  const id = `${lessonWorkshopId} ${place}`
  const known = writings.get(id)
  // It stays the same object from the first drawing on: late replies empty the one that they know.
  const text = known?.getSaved ? known.text : Object.assign(getSaved(), known?.text)
  writings.set(id, { text, getSaved })
  return writings.get(id)!.text as Text
}
