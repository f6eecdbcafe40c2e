import { httpGet, type PageResult } from '@/core/http'
import type { ResourceRow } from '@/core/open'

const SQUARES = '/v2/c/squares'

/** Its texts may carry markup. */
export interface CatalogueRow extends ResourceRow {
  name?: string
  intro?: string
  description?: string
  oosImage?: string
  /** Minutes */
  adviceTime?: number
  isLock?: number
  /** The type of a tool. */
  category?: number
  /** 1: English */
  lang?: number
}

export interface HotEntry {
  resourceInfo?: { name?: string } | null
  /** Of a lesson */
  code?: string
  versionId?: string
  lessonExtId?: string
  /** Of a topic */
  topicExtId?: string
  type?: number | string
  totalTimes?: number | string
}

export interface Suggestions {
  topicList?: CatalogueRow[]
  lessonList?: CatalogueRow[]
  articleList?: CatalogueRow[]
  videoList?: CatalogueRow[]
  toolList?: CatalogueRow[]
}

interface SearchQuery {
  key: string
  toolbarCode: string
  page: number
  limit: number
}

export const hotResourceList = (toolbarCode: number) =>
  httpGet<HotEntry[]>(`${SQUARES}/hotResourceList`, { toolbarCode })
export const searchPre = (key: string) => httpGet<Suggestions>(`${SQUARES}/searchPre`, { key })
export const search = (query: SearchQuery) => httpGet<PageResult<CatalogueRow>>(`${SQUARES}/search`, query)
