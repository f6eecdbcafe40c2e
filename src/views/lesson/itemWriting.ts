import { effectScope } from 'vue'
import type { LessonItem } from '@/components/lesson/types'
import { useWriting, type Writing } from '@/composables/useWriting'
import { useLesson } from './lessonRecord'

/** What the learner writes into a lesson lasts as long as its page, while an item's block goes with its frame. */
export function provideWritings(lessonCode: string | undefined) {
  const page = effectScope()
  const writings = new Map<string, unknown>()
  return function writingOf<Form extends object>(id: string, emptyForm: Form): Writing<Form> {
    if (!writings.has(id)) {
      const writing = page.run(() => useWriting({ name: `lesson ${lessonCode} ${id}`, form: emptyForm }))
      writing?.show(emptyForm)
      writings.set(id, writing)
    }
    return writings.get(id) as Writing<Form>
  }
}

/** What the learner is writing into an item. `place` tells several texts of it apart. */
export const useItemWriting = <Form extends object>(
  { lessonWorkshopId }: LessonItem,
  emptyForm: Form,
  place = '',
) => useLesson().writingOf(`${lessonWorkshopId} ${place}`.trim(), emptyForm)
