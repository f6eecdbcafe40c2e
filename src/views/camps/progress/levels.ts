// The three levels of a camp, which build on one another.
import { t } from '@/i18n'
import type { UltraFinishInfo, UltraLevel } from './types'

interface LevelView extends UltraLevel {
  /** How it follows from what stands above it. */
  link?: string
  medal?: string
  done: number
  items: NonNullable<UltraLevel['items']>
}

/**
 * A missing level or rate counts as 0, so it reaches nothing.
 */
const rateOf = (level: UltraLevel | null | undefined) => level?.rate ?? 0

export function shapeLevels({ jy, rz, yx }: UltraFinishInfo): LevelView[] {
  const isGraduate = rateOf(jy) >= 100
  // Each flag includes the one before: rates of 100, 40 and 100 light the first medal only,
  // although the third level is complete by itself.
  const isCertified = isGraduate && rateOf(rz) >= 100
  const isExcellent = isCertified && rateOf(yx) >= 100
  const has = (level: UltraLevel | null | undefined): level is UltraLevel => !!level?.items?.length

  // Returns a list of one or none, so that spreading it below drops a level without items.
  const shape = (level: UltraLevel | null | undefined, isLit: boolean, link?: string) => {
    const items = level?.items ?? []
    if (!level || !items.length) return []
    const done = items.filter(({ isFinish }) => isFinish === 1).length
    // `items` comes after the spread to replace the nullable list of the level.
    return [{ ...level, items, done, link, medal: isLit ? level.medalUrl : level.medalDUrl }]
  }

  const toCertification = has(jy)
    ? t('app.aftergraduationmeetthecriteriatoearnabadge', { levelName: rz?.cName })
    : undefined
  // The nearest level that is there: `rz`, else `jy`, else none and therefore no link.
  const below = has(rz) ? rz : has(jy) ? jy : undefined
  const toExcellence =
    below && t('app.aftermeetthecriteriatoearnabadge', { levelName: below.cName, levelName2: yx?.cName })
  return [
    ...shape(jy, isGraduate),
    ...shape(rz, isCertified, toCertification),
    ...shape(yx, isExcellent, toExcellence),
  ]
}
