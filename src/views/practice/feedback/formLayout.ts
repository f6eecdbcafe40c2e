// How the cells of a form are laid out for whoever gives feedback on it.
import { isThere } from '@/core/service/nulls'
import { showTime } from '@/core/texts/dates'
import type { FormCell, FormSubitem, FormTable } from './types'

export interface Line {
  label?: string
  text: string
  isTitle?: boolean
}

export interface FormCard {
  /** Only where there are several. */
  caption?: string
  lines: Line[]
  /** Stand side by side below them. */
  pair: Line[]
}

const TITLE = 1
const HAS_PAIR = 1
const PAIR = 2

const EMPTY: FormCell = { type: '', content: '' }

/** The columns and rows of a table. A cell stands under the title in its place, also where others are missing. */
const readTable = (table: FormTable | null | undefined) => ({
  title: (table?.title ?? []).map((title) => title ?? ''),
  form: (table?.form ?? []).filter(isThere).map((row) => row.map((cell) => cell ?? EMPTY)),
})

/** The rows of the first step. */
export function introLines(table: FormTable | null | undefined): Line[] {
  const { title, form } = readTable(table)
  return form.flatMap((row) =>
    row.flatMap(({ type, sort, content }, i) => {
      if (type !== 'text') return []
      return sort === TITLE ? { text: content, isTitle: true } : { label: title[i], text: content }
    }),
  )
}

const showCell = ({ type, content }: FormCell) =>
  (type === 'date' && showTime(content, 'YYYY/MM/DD HH:mm')) || content

/** A subitem of the second or third step: a card for each row. */
export function subitemCards({ sort, table }: FormSubitem, step: 2 | 3): FormCard[] {
  const { title, form } = readTable(table)
  const isAlone = form.length === 1
  return form.map((row, index) => {
    const place = `${index + 1}/${form.length}`
    const caption = isAlone
      ? undefined
      : step === 2
        ? `${title[0] ?? ''}${place}`
        : `第${index + 1}阶段${place}`
    if (isAlone && !title.length) return { lines: row.map(({ content }) => ({ text: content })), pair: [] }

    const hasPair = sort === HAS_PAIR
    if (!hasPair && step === 3) return { caption, lines: [], pair: [] }
    // The first cell goes by its caption.
    const isNamed = (i: number) => i > 0 || (isAlone && !hasPair)
    const lines = row.map(({ content }, i) => ({ label: isNamed(i) ? title[i] : undefined, text: content }))
    if (!hasPair) return { caption, lines, pair: [] }
    const start = Math.max(row.length - PAIR, 0)
    const pair = row.slice(start).map((cell, i) => ({ label: title[start + i], text: showCell(cell) }))
    return { caption, lines: lines.slice(0, start), pair }
  })
}
