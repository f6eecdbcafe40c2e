// What a camp's plan shows of the learner's way.
import { ToolbarCode } from '@/core/service/kinds'
import { showTime } from '@/core/texts/dates'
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
  { path = [], currentPathId }: PlanBase,
  { asked, last }: { asked?: string; last?: string },
): string | undefined {
  const known = [asked, currentPathId, last].find((id) => path.some(({ planPathId }) => planPathId === id))
  return known ?? path[0]?.planPathId
}

/** Entries of other kinds, and hidden ones, aren't shown. */
export const shownModules = (entries: PlanModule[] = []) =>
  entries.filter(({ isHide }) => !!isHide && isHide !== '0')

/**
 * Puts the known records in place of new ones that say the same: their cards needn't be drawn again. Where somebody
 * is called to answer, the new record makes the card ask how that stands.
 */
export function keepKnownItems(modules: PlanModule[], known: PlanModule[] = []): PlanModule[] {
  const knownItems = new Map(
    known.flatMap(({ content }) => content ?? []).map((item) => [JSON.stringify(item), item]),
  )
  const keep = (item: PathItem) => (item.hasCd === 1 ? item : (knownItems.get(JSON.stringify(item)) ?? item))
  return modules.map((module) => ({ ...module, content: module.content?.map(keep) }))
}

/** Each kind of record has its title, and its cover if it shows one, in members of its own. */
const HEADS: Record<number, { title: 'name' | 'title'; cover?: 'ossImagePc' | 'coverImg' | 'avatar' }> = {
  [ToolbarCode.Lesson]: { title: 'name', cover: 'ossImagePc' },
  [ToolbarCode.Guide]: { title: 'name', cover: 'ossImagePc' },
  [ToolbarCode.Link]: { title: 'title', cover: 'coverImg' },
  [ToolbarCode.Seminar]: { title: 'title', cover: 'avatar' },
  [ToolbarCode.GroupSeminar]: { title: 'title', cover: 'avatar' },
  [ToolbarCode.ToolTask]: { title: 'name', cover: 'avatar' },
  [ToolbarCode.TeamCase]: { title: 'title', cover: 'avatar' },
  [ToolbarCode.CaseGroupSeminar]: { title: 'title', cover: 'avatar' },
}

export function headOf(item: PathItem): { title: string; cover: string } {
  const { title = 'title', cover } = HEADS[item.toolbarCode] ?? {}
  return {
    title: item.themename || item[title] || item.title || item.name || '',
    cover: (cover && item[cover]) || '',
  }
}
