/*
 * Requests for the search page: popular resources of one kind, and suggestions for a typed key,
 * grouped by kind.
 */
import type { CatalogueRow } from '@/components/cards/catalogue'
import { httpGet } from '@/core/service/http'

const SQUARES = '/v2/c/squares'

/**
 * Lessons and topics share this shape, so which ids are filled depends on the kind that was asked
 * for.
 */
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

/**
 * A list may be absent or null; `groupSuggestions` treats both as empty.
 */
export interface Suggestions {
  topicList?: CatalogueRow[] | null
  lessonList?: CatalogueRow[] | null
  articleList?: CatalogueRow[] | null
  videoList?: CatalogueRow[] | null
  toolList?: CatalogueRow[] | null
}

export const hotResourceList = (toolbarCode: number) =>
  httpGet<HotEntry[]>(`${SQUARES}/hotResourceList`, { toolbarCode })
export const searchPre = (key: string) => httpGet<Suggestions>(`${SQUARES}/searchPre`, { key })
