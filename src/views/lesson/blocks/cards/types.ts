import type { LessonItem } from '@/components/lesson/types'

export interface DoneItem extends LessonItem {
  buttonId: string
  title: string
  isButtonFinish?: number
  buttonFinishCount?: number
}
