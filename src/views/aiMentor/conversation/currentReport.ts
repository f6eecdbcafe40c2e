interface Box {
  top: number
  bottom: number
}

/**
 * The place of the report that is being read, -1 without one: the last that crosses the line this far below
 * the list's top, else the one that fills most of the list.
 */
export function findCurrentReport(list: Box, reports: Box[], lineOffset: number): number {
  const line = list.top + lineOffset
  const heights = reports.map(({ top, bottom }) => Math.min(bottom, list.bottom) - Math.max(top, list.top))
  const crossing = reports
    .map(({ top, bottom }, index) => heights[index]! > 0 && top <= line && bottom > line)
    .lastIndexOf(true)
  if (crossing >= 0) return crossing
  const most = Math.max(0, ...heights)
  return most ? heights.indexOf(most) : -1
}
