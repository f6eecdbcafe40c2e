import { xapiGet } from '@/core/service/xapi'

export interface LearnHistoryEntry {
  /** What was studied, as `ToolbarCode` numbers it. */
  type?: number | string
  code?: string
  versionId?: string
  ossImage?: string
  name?: string
}

interface LearnHistoryDay {
  date: string | number
  items?: LearnHistoryEntry[] | null
}

export interface LearnHistoryPage {
  items: LearnHistoryDay[] | null
  isNext: boolean
  page: number
}

export const learnHistory = (query: { userId?: string; page: number }) =>
  xapiGet<LearnHistoryPage>('/v1/front/learnHistory', query)
