// What the search shows of the catalogue: kinds, popular resources and suggestions.
import { markHit, type CatalogueRow } from '@/components/cards/catalogue'
import { ToolbarCode } from '@/core/service/kinds'
import { withoutNulls } from '@/core/service/nulls'
import { t } from '@/i18n'
import type { HotEntry, Suggestions } from './api'

const SKILL = '技能'

/**
 * The labels are looked up at each call. The ids return in `groupSuggestions`, which uses them to
 * point at a tab.
 */
export const listKinds = () => [
  { id: 1, label: t('app.all'), toolbarCode: '' },
  { id: 2, label: t('app.topic3'), toolbarCode: '1501' },
  { id: 3, label: SKILL, toolbarCode: '1401' },
  { id: 4, label: t('app.articles'), toolbarCode: '1402' },
  { id: 5, label: t('app.videos'), toolbarCode: '1102' },
  { id: 6, label: t('app.tools2'), toolbarCode: '1104' },
]

/** What the cover of a row says; tools have a tag of their own. */
export function kindLabel(toolbarCode: CatalogueRow['toolbarCode']): string {
  // Codes may come as text or number, so '1401' and 1401 have to meet the same case.
  switch (Number(toolbarCode)) {
    case ToolbarCode.Lesson:
      return SKILL
    case ToolbarCode.Article:
      return t('app.article')
    case ToolbarCode.Topic:
      return t('app.topics_2')
    case ToolbarCode.Video:
    case ToolbarCode.VideoTheme:
      return t('app.video')
    default:
      return ''
  }
}

interface HotRow extends CatalogueRow {
  totalTimes: number
}

/** The entries that have a name and can be opened. */
export function readHotRows(kind: number, entries: unknown): HotRow[] {
  // The reply is taken as unknown: whatever isn't an array gives no rows instead of an error.
  if (!Array.isArray(entries)) return []
  return (entries as HotEntry[]).flatMap((entry) => {
    const { resourceInfo, code, versionId, lessonExtId, topicExtId, type, totalTimes } = entry
    const name = typeof resourceInfo?.name === 'string' ? resourceInfo.name.trim() : ''
    const isLesson = kind === ToolbarCode.Lesson
    // A lesson needs both its code and its version, a topic its id and type 1 or 2. Type '2'
    // passes; 3 or a missing type doesn't.
    const opens = isLesson ? code && versionId : topicExtId && [1, 2].includes(Number(type))
    // For `flatMap` an empty array removes the entry, while the single object below counts as one
    // row.
    if (!name || !opens) return []
    // The text '45' becomes 45, and a count that can't be read becomes 0, since NaN would upset
    // the sorting in `pickHottest`.
    return {
      name,
      toolbarCode: kind,
      resourcesType: kind,
      resourcesCode: code,
      versionId,
      resourcesExtId: isLesson ? lessonExtId : topicExtId,
      topicType: isLesson ? 0 : Number(type),
      totalTimes: Number(totalTimes) || 0,
    }
  })
}

const MOST_HOT_ROWS = 4

/**
 * Sorts a copy, because `sort` would reorder the caller's array. Counts of 50, 40, 30, 20 and 45
 * give 50, 45, 40, 30; equal counts keep their incoming order.
 */
export const pickHottest = (rows: HotRow[]) =>
  [...rows].sort((a, b) => b.totalTimes - a.totalTimes).slice(0, MOST_HOT_ROWS)

export interface SuggestionGroup {
  /** The kind's tab */
  id: number
  label: string
  rows: CatalogueRow[]
}

/** By kind, without the kinds that have none. */
export function groupSuggestions(reply: Suggestions, key: string): SuggestionGroup[] {
  const groups = [
    { id: 2, label: t('app.topics_2'), rows: reply.topicList },
    { id: 3, label: SKILL, rows: reply.lessonList },
    { id: 4, label: t('app.articles'), rows: reply.articleList },
    { id: 5, label: t('app.videos'), rows: reply.videoList },
    { id: 6, label: t('app.tool'), rows: reply.toolList },
  ]
  // Nulls go before the names are marked, as reading `row.name` of one would throw. Groups are
  // filtered last, so one that held nothing but nulls disappears too.
  return groups
    .map(({ rows, ...group }) => ({
      ...group,
      rows: withoutNulls(rows ?? []).map((row) => ({ ...row, name: markHit(row.name, key) })),
    }))
    .filter(({ rows }) => rows.length)
}
