// What earlier releases have kept of unsent work: whole forms, under "unsent NAME USERID". A page may have saved
// with them a moment ago, to load anew with this one.
import { placeOf } from '@/core/texts/ids'
import { parseJson } from '@/core/texts/query'
import { storage } from '@/platform/storage'
import { fieldsOf, isSame, type Changes } from './changes'

interface FormerWork {
  /** What the service had: nothing, the texts of the answers by question, or a record as JSON. */
  base: Record<string, string> | string | null
  value: string | object
  /** The mark of the session in which it was written */
  session?: string
}

/** What the service had, in the shape of the form. */
function baseOf({ base, value }: FormerWork): object {
  if (typeof base === 'string') {
    const record = parseJson<object | string>(base) ?? {}
    return typeof record === 'string' ? { comment: record } : record
  }
  const { answers = {} } = value as { answers?: Record<string, unknown> }
  const texts = Object.entries(base ?? {}).map(([question, text]) => [
    question,
    typeof answers[question] === 'string' ? text : { answer: text },
  ])
  return texts.length ? { answers: Object.fromEntries(texts) } : {}
}

function changesOf(former: FormerWork): Changes {
  const { value } = former
  const written = fieldsOf(typeof value === 'string' ? { text: value } : value)
  const bases = fieldsOf(baseOf(former))
  const changes: Changes = {}
  for (const [name, text] of Object.entries(written)) {
    // Where nobody knows what the service had, an empty field may just not have been filled in.
    if (name === 'isEdit' || isSame(text, bases[name]) || (!(name in bases) && isSame(text, []))) continue
    changes[name] = { ...(name in bases && { base: bases[name] }), value: text, at: Date.now() }
  }
  return changes
}

/** The form of a lesson held those of all its items. */
function formsIn(name: string, former: FormerWork): [string, FormerWork][] {
  const [, place] = /^post (.*)/.exec(name) ?? []
  if (place) return [[`post ${place.startsWith('{') ? placeOf(parseJson<object>(place)) : 'campus'}`, former]]
  if (!Array.isArray(former.value)) return [[name, former]]
  const items = former.value as [string, { text: object }][]
  return items.map(([id, { text }]) => [`${name} ${id}`.trim(), { ...former, value: text }])
}

const KEY = /^unsent (.*) (\S*)$/

const taken = new Set<string>()

/** Hands over, once, what `writer` has left there; a session of which nobody knows whose it is gets only its own. */
export function takeFormerWork(writer: string, put: (name: string, changes: Changes) => void): void {
  if (taken.has(writer)) return
  taken.add(writer)
  const userId = storage.get('userInfo')?.userId ?? ''
  for (const key of storage.keys()) {
    const [, name, owner] = KEY.exec(key) ?? []
    if (name === undefined || owner !== userId) continue
    const former = storage.get(key as `unsent ${string}`) as FormerWork | undefined
    if (storage.get('isUserUnsure') && writer !== `session ${former?.session}`) continue
    if (former?.value) for (const [form, work] of formsIn(name, former)) put(form, changesOf(work))
    storage.remove(key as `unsent ${string}`)
  }
}
