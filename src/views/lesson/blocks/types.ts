import type { Component } from 'vue'
import type { LessonItem } from '@/components/lesson/types'

/**
 * The block that draws the items of one kind.
 *
 * A block takes its item, the record itself, through the prop that `itemProp` names, and keeps its own
 * state in it. Everything else it asks of the lesson around it, by `useLesson()`: the lesson and its
 * frames, `completeItem(item)` when the learner has done what the item wants, `reportStay()` before it
 * opens another screen and after a post, `reload()` when the service has changed the frame.
 */
export interface LessonBlock {
  component: Component
  itemProp: string
  /** Further props that tell apart kinds with the same block. */
  props?: Record<string, unknown>
  /** Set in full lines in Chinese lessons. */
  isJustified?: boolean
}

export interface TextItem extends LessonItem {
  /** Markup */
  content?: string
}

export interface TitleItem extends LessonItem {
  /** Markup */
  title?: string
}

export interface DoneItem extends LessonItem {
  buttonId: string
  title: string
  isButtonFinish?: number
  buttonFinishCount?: number
}
