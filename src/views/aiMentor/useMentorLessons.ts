import { computed, reactive } from 'vue'
import { toResourceCard } from '@/components/cards/resourceCard'
import { useNetworkReturn } from '@/composables/useNetworkReturn'
import { lessonKind } from '@/core/service/kinds'
import { isRefusal, noteOwnFault } from '@/core/service/results'
import { getMentorLessons } from './api'
import type { MentorLesson } from './types'

/** A lesson that the mentor names, as a card. */
export const mentorLessonCard = (lesson: MentorLesson) =>
  toResourceCard(lesson, { kind: lessonKind({ lessonType: lesson.lessonType ?? lesson.type }) })

export type MentorLessonCard = ReturnType<typeof mentorLessonCard>

/**
 * The lessons that answers and reports name, each asked for once; one that the service doesn't know, or that
 * couldn't be had, stays out. With `batch` those of one call travel together.
 */
export function useMentorLessons({ batch = false } = {}) {
  /** By id: null while it loads, undefined when there is none. */
  const lessons = reactive(new Map<string, MentorLesson | null | undefined>())
  const isLoading = computed(() => [...lessons.values()].includes(null))

  /** Asked for in vain: there may be such lessons. */
  const unanswered: string[] = []
  async function load(ids: string[]): Promise<void> {
    const found = await getMentorLessons(ids).catch((error) => {
      noteOwnFault(error)
      if (!isRefusal(error)) unanswered.push(...ids)
      return []
    })
    for (const id of ids) {
      // Asked for one lesson, the service sends that one, with its id or without.
      const lesson = found.find((one) => !batch || (one.lessonExtId || one.lesson_ext_id) === id)
      lessons.set(id, lesson)
    }
  }

  function loadLessons(lessonExtIds: (string | undefined)[]): void {
    const fresh = [...new Set(lessonExtIds)].filter((id): id is string => !!id && !lessons.has(id))
    if (!fresh.length) return
    for (const id of fresh) lessons.set(id, null)
    for (const ids of batch ? [fresh] : fresh.map((id) => [id])) void load(ids)
  }

  useNetworkReturn(() => {
    unanswered.forEach((id) => lessons.delete(id))
    loadLessons(unanswered.splice(0))
  })

  return { lessons, isLoading, loadLessons }
}
