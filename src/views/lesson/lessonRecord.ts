// The open lesson: one reactive record that the page provides to its parts and blocks.
import { inject, provide, type InjectionKey } from 'vue'
import type { LessonQuery } from '@/components/lesson/lessonStatement'
import type { LessonDetail, LessonFrame, LessonItem, ResourceCommunity } from '@/components/lesson/types'
import type { Writing } from '@/composables/useWriting'
import { tIn, type CatalogKey } from '@/i18n'
import { languageOf } from './language'

/** What the address of a lesson says. */
export interface LessonPageQuery extends LessonQuery {
  /** Frame, section and item to start with. */
  lFId?: string
  lsId?: string
  lWsId?: string
  activityId?: string
  planExtId?: string
  isDiscuss?: string
}

/**
 * Blocks take their own item through a prop and everything else from here. They write into the item and
 * the frames as they stand: there are no copies.
 */
export interface LessonRecord {
  readonly query: LessonPageQuery
  /** A lesson that isn't published yet: nothing is reported, and nobody discusses it. */
  readonly isPreview: boolean
  frames: LessonFrame[]
  /** The open frame: its `id` and its `lessonFrameId`. */
  activeId: number
  currentLessonFrameId: string
  /** When the service was asked for it. */
  askedAt: number
  /** The lesson with the sections of the open frame. */
  lessonDetail?: LessonDetail
  /** How many frames have been shown so far. With each, all blocks are made afresh. */
  shownFrames: number
  /** The content is on its way. */
  isLoading: boolean
  /** There is nothing to show, as no answer has come. */
  hasNoAnswer: boolean
  /** How many of the items are drawn so far; `Infinity` when the frame has settled. */
  readonly drawnItems: number
  /** The next items wait for their blocks' code. */
  readonly isWaitingForCode: boolean
  /** All items are drawn: what stands below them may come. */
  readonly isWhole: boolean
  /** Draws the rest at once, for who wants to go there. */
  readonly drawAll: () => Promise<void>
  /** Why the service refuses the lesson; 0 without a reason. */
  vacancyCode?: number
  community: ResourceCommunity
  /** What the learner is writing into an item; blocks call `useItemWriting`. */
  readonly writingOf: <Form extends object>(id: string, emptyForm: Form) => Writing<Form>

  /**
   * Marks an item as completed, here and in the frames, and looks whether that completes the frame. A save
   * may end when another frame is open, or the same one again: items are known by their ids.
   */
  completeItem: (item: LessonItem) => void
  /** Looks whether the open frame is complete, and congratulates. */
  checkFinish: () => void
  /** Reports the learning time so far: before another screen opens, and after the learner has posted. */
  reportStay: () => void
  /**
   * Asks the service for the item as it is now and puts that into its record. The other blocks, and what the
   * learner has typed there, stay as they are. `isVisit`: it is reported as another visit to the lesson.
   */
  reload: (item: LessonItem, options?: { isVisit?: boolean }) => Promise<void>
}

const lessonKey: InjectionKey<LessonRecord> = Symbol('lesson')

export const provideRecord = (lesson: LessonRecord) => provide(lessonKey, lesson)

/** The lesson around a part or block. */
export function useLesson(): LessonRecord {
  const lesson = inject(lessonKey)
  if (!lesson) throw new Error('Parts of a lesson need the lesson around them')
  return lesson
}

/** Catalog texts in the language of the lesson: an English one speaks English in a Chinese app, too. */
export function useLessonText(): (key: CatalogKey) => string {
  const lesson = useLesson()
  return (key) => tIn(languageOf(lesson.lessonDetail), key)
}
