import type { LessonItem } from '@/components/lesson/types'
import type { PictureRecord } from '../pictures/types'

export interface TableRecord {
  /** The rows; their cells hold markup. What is missing is null: the others keep their places. */
  froms?: ({ content?: ({ content?: string | null } | null)[] | null } | null)[]
  /** Markup */
  heading?: string
  /** Added here: the reader hasn't touched the table yet. */
  micr?: boolean
}

export type TableItem = LessonItem & TableRecord

export interface TablePlusItem extends LessonItem {
  title?: string
  intro?: string
  /** Markup with a table */
  content?: string
}

export const MaterialType = { Table: 1, Picture: 2, Case: 3, Text: 4 } as const

export type Material =
  | { type: typeof MaterialType.Table; content?: TableRecord }
  | { type: typeof MaterialType.Picture; content?: PictureRecord }
  | { type: typeof MaterialType.Case; content?: CaseRecord }
  /** Markup */
  | { type: typeof MaterialType.Text; content?: string }

export interface CaseRecord {
  material?: Material[]
}

export type CaseItem = LessonItem & CaseRecord

export interface TipsRecord {
  /** 2: open from the start; 3: while it is folded, its pictures come first. */
  showStyle?: number
  customName?: string
  /** Markup */
  name?: string
  /** A case only as part of a tip */
  material?: Material[]
}

export type TipsItem = LessonItem & TipsRecord
