// How far those who learn with a plan have come. They go through it in its order, each at a pace of their own.
import type { StoredPlan } from './data/plans'

/** From 0, not begun, to 1, all done; the same person always has the same. */
function paceOf(userId: string): number {
  const sum = Array.from(userId).reduce((total, sign) => (total * 37 + sign.codePointAt(0)!) % 9973, 298)
  return Math.min(Math.max((sum % 120) / 100 - 0.1, 0), 1)
}

/** How much of a content somebody has done, in percent. */
export function rateOf(
  { contents, isNew }: Pick<StoredPlan, 'contents' | 'isNew'>,
  userId: string,
  index: number,
): number {
  if (isNew) return 0
  const units = paceOf(userId) * contents.flat().length - index
  return Math.round(Math.min(Math.max(units, 0), 1) * 100)
}
