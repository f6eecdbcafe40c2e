// The certificates of a camp: one for graduates, one with honours.
import type { ActivityFinishDetail, FinishEntry } from './types'

export const GRADUATION = 1
export const HONOURS = 2
const YES = 1

export interface Certificate extends FinishEntry {
  /** The camp gives one for this level. */
  show: boolean
}

export const isIssued = ({ isFinish }: FinishEntry) => isFinish === YES
const isReached = ({ finishRate = 0 }: FinishEntry) => finishRate >= 100
/** The learner may have it and hasn't taken it yet. */
export const isWaiting = (entry: Certificate) => entry.show && isReached(entry) && !isIssued(entry)

/** Whoever has the honours has graduated with them: both levels show that certificate. */
export function spreadHonours(entries: Certificate[]): Certificate[] {
  const honours = entries.find(({ type }) => type === HONOURS)
  if (!honours || !isReached(honours) || !isIssued(honours)) return entries
  const { isFinish, imageZsUrl, zsRequestTime } = honours
  return entries.map((entry) =>
    entry.type === GRADUATION ? { ...entry, isFinish, imageZsUrl, zsRequestTime } : entry,
  )
}

export function shapeCertificates(detail: ActivityFinishDetail): Certificate[] {
  const given = {
    [GRADUATION]: detail.showZsJ === YES && { ...detail.userZsJ },
    [HONOURS]: detail.showZsY === YES && { ...detail.userZsY },
  }
  const entries = (detail.items ?? []).map((entry) => {
    const own = given[entry.type as keyof typeof given]
    return { ...entry, ...own, type: entry.type, show: !!own }
  })
  return spreadHonours(entries)
}

/** The level to open first: the honours where they wait to be taken. */
export const firstLevel = (entries: Certificate[]) =>
  (entries.find((entry) => entry.type === HONOURS && isWaiting(entry)) ?? entries[0])?.type ?? GRADUATION
