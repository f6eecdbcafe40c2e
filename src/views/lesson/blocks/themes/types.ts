import type { CourseTheme, ThemeHolder } from '@/components/debate/types'
import type { LessonItem } from '@/components/lesson/types'
import type { VideoItem } from '../videos/types'

/** Who has answered already. */
interface Answerers {
  users?: { avatarUrl?: string }[]
  joinNum?: number
}

type Theme = Pick<
  CourseTheme,
  'themeId' | 'oneId' | 'type' | 'name' | 'title' | 'content' | 'isComment' | 'debateSpeck' | 'draft'
>

/** A reflection or a debate that is answered in the lesson itself. */
export interface TopicConversationItem extends LessonItem, Theme, ThemeHolder, Answerers {
  toolbarCode: number
}

export interface TopicConversationGroupItem extends LessonItem {
  items: TopicConversationItem[]
}

/** A video that may ask its viewers a question. */
export type VideoThemeItem = VideoItem &
  ThemeHolder &
  Answerers & {
    /** Empty without a question */
    uTheme?: Partial<Pick<CourseTheme, 'themeId' | 'title' | 'content'>>
    isComment?: number
  }
