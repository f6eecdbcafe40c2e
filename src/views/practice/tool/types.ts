import type { CourseTheme } from '@/components/debate/types'

export interface ToolFile {
  fileName: string
  addressUrl: string
}

/** A management tool: a checklist, a worksheet, a card. */
export interface ToolRecord {
  toolExtId: string
  name?: string
  description?: string
  /** The cover */
  avatar?: string
  miniImageUrl?: string
  /** The kind of tool, 1 to 7 */
  category?: number
  /** 1 English */
  lang?: number
  /** Markup under its own heading */
  intro?: string
  introLabel?: string
  files?: ToolFile[] | null
  /** 1: it comes with a question. */
  enableUt?: number
}

/** A lesson that the tool belongs to. */
export interface ToolLesson {
  lessonCode: string
  versionId: string
  name: string
  ossImageUrl?: string
}

/** The question that comes with a tool. */
export interface ToolTheme extends Partial<CourseTheme> {
  /** Pictures of some who have answered, and how many there are. */
  users?: string[]
  joinNum?: number
  /** Pictures of some who are called to answer. */
  avatars?: string[]
}

export interface ToolDetailData {
  toolExtModel: ToolRecord
  sourceDatas?: ToolLesson[] | null
  /** How many have downloaded it, and the pictures of some. */
  userNum?: number
  user?: string[] | null
  /** 1: the viewer has saved it. */
  isCollected?: number
  unitTheme?: ToolTheme | null
}

/** Where the tool was opened from. */
export type ToolQuery = Partial<
  Record<'toolExtId' | 'lessonExtId' | 'activityId' | 'planExtId' | 'code' | 'versionId', string>
>
