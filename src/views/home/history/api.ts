/*
 * Fetches one page of the learning history, grouped by day, and passes it through `dropNulls`
 * before the caller gets it.
 */
import { dropNulls } from '@/core/service/nulls'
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
  items?: LearnHistoryEntry[]
}

/**
 * Entries sit two levels deep: a page holds days, and a day may lack `items`.
 */
export interface LearnHistoryPage {
  items: LearnHistoryDay[]
  isNext: boolean
  page: number
}

export const learnHistory = async (query: { userId?: string; page: number }) =>
  dropNulls(await xapiGet<LearnHistoryPage>('/v1/front/learnHistory', query))
