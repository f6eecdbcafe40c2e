// What is being written is a set of changes over a record. These are plain functions on plain data; `useWriting`
// holds them together.
import { decodeSafely } from '@/core/texts/query'

export interface Change {
  /** What the field showed before */
  base: unknown
  value?: unknown
  /** When it was made: of two, the newer one counts. */
  at: number
  /** When the app itself has led away: who comes back within the hour goes on with the same visit. */
  leftAt?: number
}
const SAME_VISIT_MS = 3_600_000

/** By the names of their fields: "title", "answers/17/text", and "start+end" for what belongs together. */
export type Changes = Record<string, Change>

/** Names of fields that only change as one, such as the days of a period. */
export type Together = string[][]

type Fields = Record<string, unknown>

export const copyOf = <Value>(value: Value): Value =>
  value === undefined ? value : (JSON.parse(JSON.stringify(value)) as Value)

const addressOf = (value: object) =>
  'uploadUrl' in value ? value.uploadUrl : 'fileUrl' in value && value.fileUrl
const isBranch = (value: unknown): value is object =>
  !!value && typeof value === 'object' && !Array.isArray(value) && !addressOf(value)

function essenceOf(value: unknown): unknown {
  if (typeof value === 'string') return value.trim()
  if (Array.isArray(value)) return value.map(essenceOf)
  if (isBranch(value)) return Object.entries(value).map(essenceOf)
  const address = value && typeof value === 'object' && addressOf(value)
  // The service signs the address of a file anew each time; what it is kept under stays.
  if (address) {
    const { pathname } = new URL(String(address), location.href)
    return decodeSafely(pathname) ?? pathname
  }
  return value ?? ''
}

/** Blanks around a text are no change, though its field keeps them. */
export const isSame = (one: unknown, other: unknown) =>
  JSON.stringify(essenceOf(one)) === JSON.stringify(essenceOf(other))

/** The fields of a form, and of the records in it. */
export function fieldsOf(form: object, together: Together = [], path = ''): Fields {
  const fields: Fields = {}
  for (const [key, value] of Object.entries(form)) {
    const group = path ? undefined : together.find((names) => names.includes(key))
    const name = path + encodeURIComponent(key)
    if (group) fields[group.join('+')] = group.map((one) => (form as Fields)[one])
    else if (isBranch(value)) Object.assign(fields, fieldsOf(value, together, `${name}/`))
    else fields[name] = value
  }
  return fields
}

function setField(form: object, name: string, value: unknown): void {
  const names = name.split('+')
  if (names.length > 1) {
    const values = value as unknown[]
    return names.forEach((key, i) => Reflect.set(form, key, values[i]))
  }
  const path = name.split('/').map(decodeURIComponent)
  const last = path.pop()!
  let place = form as Fields
  for (const step of path) place = (place[step] ??= {}) as Fields
  place[last] = value
}

/** A form with these fields in place of its own. */
export function withFields<Form extends object>(form: Form, fields: Fields): Form {
  const changed = copyOf(form)
  for (const [name, value] of Object.entries(fields)) setField(changed, name, copyOf(value))
  return changed
}

/** The record as its writer sees it. */
export const withChanges = <Form extends object>(record: Form, changes: Changes): Form =>
  withFields(record, Object.fromEntries(Object.entries(changes).map(([name, { value }]) => [name, value])))

/** What is changed in a form that shows a record; `known` are the changes so far. */
export function changesIn(held: Fields, record: Fields, known: Changes = {}): Changes {
  const changes: Changes = {}
  for (const [name, value] of Object.entries(held)) {
    const earlier = known[name]
    const isKnown = !!earlier && isSame(value, earlier.value)
    const isTakenBack = !!earlier && !isKnown && isSame(value, earlier.base)
    if (isTakenBack || isSame(value, record[name])) continue
    changes[name] = copyOf({ ...(isKnown ? earlier : { base: record[name] ?? null, at: Date.now() }), value })
  }
  return changes
}

const isEmpty = (value: unknown) => !String(value ?? '').trim()

/** What still stands of changes on a later visit: where the service has something newer, that counts. */
export const stillOpen = (changes: Changes, record: Fields): Changes =>
  Object.fromEntries(
    Object.entries(changes).filter(
      ([name, change]) =>
        !isSame(change.value, record[name]) &&
        (Date.now() - (change.leftAt ?? 0) < SAME_VISIT_MS ||
          // Nobody has written nothing: with another answer the service may drop this one.
          isEmpty(record[name]) ||
          isSame(change.base, record[name])),
    ),
  )

/** What is unsent when the service has accepted `sent` and has this record now. */
export function afterSave(held: Fields, sent: Fields, record: Fields, known: Changes): Changes {
  // Of what was sent, only what its writer has changed since: the rest may have come from elsewhere meanwhile.
  const isOpen = ([name, value]: [string, unknown]) =>
    !(name in sent) || (name in known && !isSame(value, sent[name]))
  const ofOthers = Object.entries(known).filter(([name]) => !(name in sent))
  return changesIn(
    Object.fromEntries(Object.entries(held).filter(isOpen)),
    record,
    Object.fromEntries(ofOthers),
  )
}

/** Notes that the app leads away from them now, or, without a time, that their writer is back. */
export const withLeave = (changes: Changes, leftAt?: number): Changes =>
  Object.fromEntries(Object.entries(changes).map(([name, change]) => [name, { ...change, leftAt }]))

/** The newest change of each field. */
export function newestOf(one: Changes, other: Changes): Changes {
  const newest = { ...one }
  for (const [name, change] of Object.entries(other))
    if (!newest[name] || newest[name].at <= change.at) newest[name] = change
  return newest
}
