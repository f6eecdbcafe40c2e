// The ways from Today into what the learner is in the middle of, or could begin.
import * as paths from '@/core/navigation/paths'
import { t, type CatalogKey } from '@/i18n'
import type { CampRecord, PlanName } from './types'

/**
 * Both sources of entries share this shape: plans are opened by `planType`, first steps by their
 * path.
 */
export interface QuickEntry extends PlanName {
  /** Of the entries that are there for learners without a plan. */
  quickEntryPath?: string
}

const CAMP = 3
const LEARNING_PLAN = 4

/**
 * A camp has a fixed label even if its record brings one: type '3' with the name "Own" still gives
 * "My Camp". Other kinds prefer their own names, and an empty one counts as missing.
 */
function typeNameOf({ planType, typeName, planTypeName }: PlanName): string {
  if (Number(planType) === CAMP) return t('app.my_camp')
  return typeName || planTypeName || (Number(planType) === LEARNING_PLAN ? t('app.learningPlan') : '')
}

export const firstSteps = (): QuickEntry[] => [
  { typeName: t('app.getcertified'), name: t('app.pickaskilltogrow'), quickEntryPath: paths.Class },
  {
    typeName: t('app.classmatesideas'),
    name: t('app.exploreideasfromclassmates'),
    quickEntryPath: paths.Campus,
  },
]

export function quickEntries(plans: PlanName[]): QuickEntry[] {
  const entries = plans.map((plan) => ({ ...plan, typeName: typeNameOf(plan) }))
  // The first steps appear only when there are no plans at all; they are never mixed with plans.
  return entries.length ? entries : firstSteps()
}

/** Entries of an unknown kind open nothing. */
export function entryScreen({ quickEntryPath, planType, activityId, planExtId }: QuickEntry) {
  // This comes first because first steps have no `planType`: it would turn into NaN and match
  // neither kind below.
  if (quickEntryPath) return { path: quickEntryPath }
  if (Number(planType) === CAMP) return { path: paths.Activity, query: { activityId } }
  if (Number(planType) === LEARNING_PLAN) return { path: paths.MyLearningPlan, query: { planExtId } }
  return undefined
}

const CAMP_STATES: Record<number, CatalogKey | undefined> = {
  1: 'app.in_progress',
  2: 'app.upcoming2',
  3: 'app.completed',
  4: 'app.recruiting',
}

export function enrollingCamp(camp: CampRecord) {
  // A missing or unlisted state finds no key here, and `statusName` is then empty instead of
  // failing in `t`.
  const state = CAMP_STATES[Number(camp.statement)]
  return {
    ...camp,
    coverUrl: camp.avatarPc || camp.avatar || '',
    typeName: camp.typeName || camp.activityTypeName || t('app.bootcamps'),
    statusName: state ? t(state) : '',
  }
}

export type EnrollingCamp = ReturnType<typeof enrollingCamp>
