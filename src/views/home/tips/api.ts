/*
 * Fetches the list of daily tips page by page, twenty to a page.
 */
import type { DailyTip } from '@/components/tips/tips'
import { httpGet, type PageResult } from '@/core/service/http'

export const getEverydayTipList = (page: number) =>
  httpGet<PageResult<DailyTip>>('/v2/c/squares/getEverydayTipList', { page, limit: 20 })
