// The two lists of kept answers and where they differ.
import { getAhaAnswers, getFavorites } from '../api'
import type { KeptAnswer } from '../types'

export const KEEP_KINDS = {
  bookmark: {
    title: '我的书签',
    fetchAnswers: getFavorites,
    typeField: 'favoriteType',
    idOf: ({ favoriteId }: KeptAnswer) => favoriteId,
    searchText: '搜索书签内容',
    emptyText: '暂无书签',
  },
  aha: {
    title: '我的 Aha',
    fetchAnswers: getAhaAnswers,
    typeField: 'ahaType',
    idOf: ({ ahaId }: KeptAnswer) => ahaId,
    searchText: '搜索 Aha 内容',
    emptyText: '暂无 Aha',
  },
} as const

/**
 * Partial, so that looking up a type not listed here gives undefined, which the caller has to
 * handle.
 */
export const TYPE_LABELS: Partial<Record<string, string>> = { REPLY: '导师回复', SUMMARY: '总结' }

/** "3月7日" */
export function getSavedDate(addTime: KeptAnswer['addTime']): string {
  // Takes milliseconds, as a number or as digits in a string. A missing time, 0 or a text such as
  // "2026-03-07" becomes NaN and ends as an empty string. Month and day are those of the local
  // time zone.
  const date = new Date(Number(addTime || NaN))
  return Number.isNaN(date.getTime()) ? '' : `${date.getMonth() + 1}月${date.getDate()}日`
}
