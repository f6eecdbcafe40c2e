/*
 * Turns a table record into rows of trimmed strings, leaving out what is empty.
 */
import type { TableRecord } from './types'

interface TableRow {
  isHeading: boolean
  cells: string[]
}

/** The rows and cells of a table that are drawn. */
export function shapeTable({ froms = [] }: TableRecord): TableRow[] {
  const rows = froms.map((row) => (row?.content ?? []).map((cell) => cell?.content?.trim() ?? ''))
  const hasFirstColumn = rows.some(([first]) => first)
  // Judged before empty rows are dropped: if the first row is empty, the next one doesn't become a
  // heading.
  const hasHeading = !!rows[0]?.some(Boolean)
  return rows
    .map((cells, i) => ({
      isHeading: hasHeading && i === 0,
      cells: hasFirstColumn ? cells : cells.filter(Boolean),
    }))
    .filter(({ cells }) => cells.some(Boolean))
}
