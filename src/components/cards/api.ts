import { httpGet, type PageResult } from '@/core/service/http'
import type { ThemeListItem } from './types'

interface ThemeQuery {
  munityId?: string
  /** The kind of place: 1 campus, 2 camp or learning plan, 3 learning topic, 4 lesson */
  area?: number | string
  page?: number
  limit: number
  /** 2 seek help, 3 all kinds, 4 team, 5 debate, 6 topic */
  themeType?: number
  /** 1 all of them, 2 the user's own, 3 those in which the user takes part */
  type?: number
  /** 1 the newest first, 2 the most popular */
  sort?: number
  /** What the titles hold. */
  themeTitle?: string
  lessonExtId?: string
}

/** The topics of a community. */
export const campThemes = (query: ThemeQuery) =>
  httpGet<PageResult<ThemeListItem>>('/v2/operation/communityFuture/campThemes', { page: 1, ...query })
