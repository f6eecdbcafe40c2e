// What a camp's plan shows of the learner's way.
import { showTime } from '@/core/dates'
import { t } from '@/i18n'
import type { PathItem, PlanBase, PlanModule, PlanPath } from '../types'

/** The finished share in whole percent. */
export function pathRate({ unitCount = 0, userFinishCount = 0 }: PlanPath): number {
  return unitCount ? Math.round((userFinishCount / unitCount) * 100) : 0
}

export function pathState(path: PlanPath): string {
  if (path.isLock === 1) return t('app.unstarted')
  return path.userFinishCount ? `${pathRate(path)}%` : t('app.ongoing')
}

export const dueDay = ({ endTime }: PlanPath) => showTime(endTime, 'MM/DD')

/**
 * The path that opens: the one asked for, else where the learner is, else the last one seen. The last two may be
 * of another camp.
 */
export function pathToOpen(
  { path, currentPathId }: PlanBase,
  { asked, last }: { asked?: string; last?: string },
): string | undefined {
  const known = [asked, currentPathId, last].find((id) => path.some(({ planPathId }) => planPathId === id))
  return known ?? path[0]?.planPathId
}

/** Entries of other kinds, and hidden ones, aren't shown. */
export const shownModules = (entries: PlanModule[] | null | undefined) =>
  (entries ?? []).filter(({ isHide }) => !!isHide && isHide !== '0')

export const titleOf = ({ title, name, themename }: PathItem) => title || name || themename || ''
export const coverOf = ({ ossImagePc, coverImg, avatar }: PathItem) => ossImagePc || coverImg || avatar || ''
