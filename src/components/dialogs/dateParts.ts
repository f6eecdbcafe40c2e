// Dates as the date sheet turns them: year, month, day, hour and minute, as far as it asks for them.

const LOWEST = [0, 1, 1, 0, 0]
const daysIn = ([year = 0, month = 0]: number[]) => new Date(year, month, 0).getDate()

/** The parts of a text such as "2026-03-29 02:30". */
export const partsOf = (text: string) => (text.match(/\d+/g) ?? []).map(Number)

/** Such a text again, as long as there are parts. */
export function textOf(parts: number[]): string {
  const [year, month, day, hour, minute] = parts.map((part) => String(part).padStart(2, '0'))
  return `${year}-${month}-${day}${hour ? ` ${hour}` : ''}${minute ? `:${minute}` : ''}`
}

/** The first and the last value of the part that follows these. */
export function rangeAfter(parts: number[], earliest: number[], latest: number[]): [number, number] {
  const index = parts.length
  const isAt = (limit: number[]) => parts.every((part, i) => part === limit[i])
  const highest = [Infinity, 12, daysIn(parts), 23, 59][index]!
  return [
    isAt(earliest) ? (earliest[index] ?? LOWEST[index]!) : LOWEST[index]!,
    isAt(latest) ? Math.min(latest[index] ?? highest, highest) : highest,
  ]
}

/** The nearest date that exists between the two: another month may be shorter than the day chosen before. */
export function fitDate(picked: number[], earliest: number[], latest: number[]): number[] {
  return picked.reduce<number[]>((fitted, part) => {
    const [first, last] = rangeAfter(fitted, earliest, latest)
    return [...fitted, Math.min(Math.max(part, first), last)]
  }, [])
}
