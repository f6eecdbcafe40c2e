// The tabs of a camp's page, in their order.
//
// To fill one: write its component into a file of its own in this folder and name it here. It gets the camp's
// record as `activityDetail` (`CampRecord`, types.ts), is made when its tab is opened and ends when another is.
// Inside the page `var(--brand)` is the camp's colour.
import type { Component } from 'vue'
import { t, type CatalogKey } from '@/i18n'
import type { CampRecord, PlanBase } from '../types'
import ActivityLearningRateCCCPage from './ActivityLearningRateCCCPage.vue'
import ActivityLearningRatePage from './ActivityLearningRatePage.vue'
import ActivityLearningRateUltraPage from './ActivityLearningRateUltraPage.vue'
import DiscussPage from './DiscussPage.vue'

/** As stored and counted elsewhere */
export const CampTab = {
  Path: 2,
  Certificates: 3,
  ProgressOfType2: 4,
  ProgressOfType3: 5,
  Overview: 6,
  Criteria: 7,
  Goals: 8,
  Community: 9,
} as const

interface TabEntry {
  id: number
  label: CatalogKey
  isIn: (camp: CampRecord, plan: PlanBase | undefined) => boolean
  isProgress?: true
  /** Without one the tab says that it is empty. The path's own stands in the page and stays there. */
  content?: Component
}

const PROGRESS = 1
const OVERVIEW = 3
const UNDER_REVIEW = 2

const progress = (id: number, finishType: number, more: Partial<TabEntry> = {}): TabEntry => ({
  id,
  label: 'app.progress',
  isIn: (camp) => camp.showPageJd === PROGRESS && camp.finishType === finishType,
  isProgress: true,
  ...more,
})

const TABS: TabEntry[] = [
  {
    id: CampTab.Community,
    label: 'app.community',
    isIn: (_, plan) => !!plan && plan.status !== UNDER_REVIEW,
    content: DiscussPage,
  },
  { id: CampTab.Path, label: 'app.path', isIn: () => true },
  progress(CampTab.Certificates, 1, { content: ActivityLearningRatePage }),
  progress(CampTab.ProgressOfType2, 2),
  progress(CampTab.ProgressOfType3, 3),
  progress(CampTab.Criteria, 4, { content: ActivityLearningRateCCCPage }),
  { id: CampTab.Overview, label: 'app.overview', isIn: (camp) => camp.showPageJd === OVERVIEW },
  progress(CampTab.Goals, 5, { label: 'app.dashboard', content: ActivityLearningRateUltraPage }),
]

export const tabsOf = (camp: CampRecord, plan: PlanBase | undefined) =>
  TABS.filter(({ isIn }) => isIn(camp, plan)).map((tab) => ({ ...tab, label: t(tab.label) }))

/** Which tab opens first; the path where the camp lacks the one that it asks for. */
export function firstTab(
  { tabSort }: CampRecord,
  tabs: readonly Pick<TabEntry, 'id' | 'isProgress'>[],
): number {
  const wanted = tabs.find(({ id, isProgress }) => {
    if (tabSort === 1) return id === CampTab.Path
    return tabSort === 2 ? isProgress : id === CampTab.Community
  })
  return wanted?.id ?? CampTab.Path
}
