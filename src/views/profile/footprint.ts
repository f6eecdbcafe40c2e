// What the learner has left in the app, by kind, and the lists that hold it.
import * as paths from '@/core/navigation/paths'
import type { CatalogKey } from '@/i18n'

/**
 * `as const` keeps each `count` as a literal, from which `FootprintCounts` takes its keys. A new
 * entry here thus extends that type as well, and shows up in this order.
 */
const ENTRIES = [
  { label: 'app.post1', count: 'commentCount', icon: 'icontaolun', path: paths.MyComment },
  { label: 'app.bookmark', count: 'collectCount', icon: 'iconshoucang', path: paths.MyFavorite },
  {
    label: 'app.your_recent_activity_2',
    count: 'studyHistoryCount',
    icon: 'iconxuexilishi',
    path: paths.LearningHistory,
  },
  { label: 'app.actionPlan', count: 'actionCount', icon: 'iconxingdongjihua2', path: paths.ActionPlan },
  { label: 'app.topic2', count: 'themeCount', icon: 'iconhuati', path: paths.MyCoursetopics },
  {
    label: 'app.cases',
    count: 'caseCount',
    icon: 'iconxuexijindu',
    path: paths.CaseList,
    query: { activeId: 2 },
  },
  {
    label: 'app.learningPlan',
    count: 'selfPlanCount',
    icon: 'iconxuexijihua',
    path: paths.MyLearningPlanList,
  },
  { label: 'app.camps', count: 'activityCount', icon: 'icontexunying', path: paths.Activity },
] as const

export type FootprintCounts = Partial<Record<(typeof ENTRIES)[number]['count'], unknown>>

export interface FootprintEntry {
  label: CatalogKey
  icon: string
  count: number
  path: string
  query?: { activeId: number }
}

export const footprintEntries = (counts: FootprintCounts): FootprintEntry[] =>
  ENTRIES.map((entry) => {
    // Here `entry.count` is still the name of a field, such as 'caseCount'.
    const count = counts[entry.count]
    // `count` must come after the spread, to replace the field name with the number.
    // `Number.isFinite` converts nothing, so 4 stays 4, while a missing value, null, NaN or the
    // string '4' gives 0.
    return { ...entry, count: Number.isFinite(count) ? (count as number) : 0 }
  })
