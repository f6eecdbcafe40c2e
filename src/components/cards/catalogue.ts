// The search in the catalogue, with the hits marked in the texts.
import type { ResourceRow } from '@/core/links/open'
import { httpGet, type PageResult } from '@/core/service/http'
import { cutText } from '@/core/texts/cut'
import { changeMarkup } from '@/core/texts/html'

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

interface SearchQuery {
  key: string
  /** Of all kinds, when it is empty. */
  toolbarCode: string
  page: number
  limit: number
  /** 1: for a learning plan */
  type?: number
}

export const search = (query: SearchQuery) => httpGet<PageResult<CatalogueRow>>('/v2/c/squares/search', query)

function textsOf(body: HTMLElement): Text[] {
  const walker = document.createTreeWalker(body, NodeFilter.SHOW_TEXT)
  const texts: Text[] = []
  while (walker.nextNode()) texts.push(walker.currentNode as Text)
  return texts
}

/** The text, cut to so many signs, with the first place that holds the key marked. */
export function markHit(html: string | undefined, key: string, most = Infinity): string {
  if (!html) return ''
  return changeMarkup(html, (body) => {
    let room = most
    for (const text of textsOf(body)) {
      const { length } = text.data
      if (length > room) text.data = room < 0 ? '' : `${cutText(text.data, room)}...`
      room -= length
    }

    const hit = key && textsOf(body).find(({ data }) => data.includes(key))
    if (!hit) return
    const found = hit.splitText(hit.data.indexOf(key))
    found.splitText(key.length)
    const mark = document.createElement('em')
    found.replaceWith(mark)
    mark.append(found)
  })
}

const MOST_IN_NAME = 20
const MOST_IN_INTRO = 40

export const markRow = (row: CatalogueRow, key: string): CatalogueRow => ({
  ...row,
  name: markHit(row.name, key, MOST_IN_NAME),
  intro: markHit(row.intro, key, MOST_IN_INTRO),
  description: markHit(row.description, key),
})
