import type { AnswerState, TaskAnswerFile } from '@/components/task/types'
import type { ToolLesson, ToolRecord } from '../tool/types'

export interface ToolTaskQuestion {
  title: string
  explainText?: string
  /** The fewest characters of an answer */
  minWN?: number
  /** Markup */
  answer?: string
}

/** A task that a camp sets on a tool. */
export interface ToolTask {
  ttId: string
  title: string
  intro?: string
  icon?: string
  iconName?: string
  /** `GradingMode` */
  isCheck: number
  /** 1: an answer needs a file. */
  mustFile?: number
  tool?: Partial<ToolRecord> | null
  sourceDatas?: ToolLesson[] | null
  questions?: ToolTaskQuestion[] | null
  userData?: AnswerState & {
    /** How often the answer has been graded */
    checkNum?: number
    fileUrls?: (string | TaskAnswerFile)[] | null
  }
}

export interface DiyTaskQuestion {
  dtqId: string
  /** Its label among the others */
  name?: string
  title: string
  videoUrl?: string
  coverImg?: string
  tool?: { name?: string; description?: string; address?: string }
  /** An empty record without an answer */
  answer?: {
    /** Markup */
    answer?: string
    images?: string[]
    videos?: string[]
    files?: string[]
    upTime?: string
  }
}

/** An assignment of a camp's plan; one of its questions is answered. */
export interface DiyTask {
  title: string
  intro?: string
  teaching?: { cname?: string; icon?: string } | null
  tool?: {
    toolExtId?: string
    category?: number
    lang?: number
    avatar?: string
    name?: string
    address?: string
  }
  deadline: string
  /** 1: the deadline has passed. */
  isExpire?: number
  /** The kind of answer */
  toolbarCode: number
  minWN?: number
  /** `NO_LIMIT` for none */
  maxWn?: number
  /** 1: an answer needs a file. */
  mustFile?: number
  /** `GradingMode` */
  isCheck: number
  questions?: DiyTaskQuestion[] | null
  userData?: AnswerState & { dtqId?: string }
}
