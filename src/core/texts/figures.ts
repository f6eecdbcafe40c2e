// Counts as the screens show them.

/** Counts above 9999 in tens of thousands, cut after one decimal: 12,399 is "1.2w". */
export function formatCountW(count: number): number | string {
  if (!(count > 9999)) return count
  return `${(Math.floor(count / 1000) / 10).toFixed(1)}w`
}

/** Counts may come as texts or not at all. */
export type Count = number | string | null | undefined

export const toNumber = (count: Count) => Number(count) || 0

/**
 * "12,345.6". The browser's own way first reads its tables of languages, for a tenth of a second on a slow
 * phone.
 */
export const groupDigits = (count: number) =>
  String(count).replace(/\d+/, (whole) => whole.replace(/\B(?=(\d{3})+$)/g, ','))

/** A gain: "+5", but "-5" and "0". */
export const signed = (count: Count) => (toNumber(count) > 0 ? '+' : '') + groupDigits(toNumber(count))
