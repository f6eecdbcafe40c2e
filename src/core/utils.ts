import dayjs from 'dayjs'
import { t } from '@/i18n'

export type QueryValue = string | number | boolean | null | undefined

/** "?a=1&b=2" without encoding, or "" when nothing is left; empty and absent values are left out. */
export function buildQueryString(values: Record<string, QueryValue>): string {
  const pairs = Object.entries(values)
    .filter(([, value]) => value !== '' && value !== null && value !== undefined)
    .map(([key, value]) => `${key}=${value}`)
  return pairs.length ? `?${pairs.join('&')}` : ''
}

/** The pairs of a query text, undecoded; a value ends at its next "=". */
export function parseQueryString(text: string): Record<string, string | undefined> {
  const result: Record<string, string | undefined> = {}
  for (const piece of text.slice(1).split('&')) {
    const [key, value] = piece.split('=')
    if (key) result[key] = value
  }
  return result
}

/** Decodes a part of an address; an unreadable one counts as none. */
export function decodeSafely(text: string | undefined): string | undefined {
  if (!text) return undefined
  try {
    return decodeURIComponent(text)
  } catch {
    return undefined
  }
}

export function parseJson<T>(text: string | undefined): T | undefined {
  if (!text) return undefined
  try {
    return JSON.parse(text) as T
  } catch {
    return undefined
  }
}

const LEFT_OUT = new Set<unknown>(['undefined', '', null, 0])

/** Request parameters as the service takes them: nothing empty, no 0, texts trimmed. */
export function cleanParams<T extends object | undefined>(params: T): T {
  if (!params) return params
  const kept = Object.entries(params)
    .filter(([, value]) => !LEFT_OUT.has(value) && !['{}', '[]'].includes(JSON.stringify(value)))
    .map(([key, value]) => [key, typeof value === 'string' ? value.trim() : value])
  return Object.fromEntries(kept) as T
}

function randomText(length: number, alphabet: string): string {
  return Array.from({ length }, () => alphabet[Math.floor(Math.random() * alphabet.length)]).join('')
}

export function makeRandomId(length = 32): string {
  return `a${randomText((length || 32) - 1, 'ABCDEFGHJKMNPQRSTWXYZabcdefhijkmnprstwxyz2345678')}`
}

const LETTERS_AND_DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'

/** 32 characters that begin with the local time; names one tap on a share button. */
export function timestampId(): string {
  return dayjs().format('YYYYMMDDHHmmss') + randomText(18, LETTERS_AND_DIGITS)
}

/** The name from its first "." on, or false. */
export function fileExtension(name: string): string | false {
  const dot = name.indexOf('.')
  return dot < 0 ? false : name.slice(dot)
}

export function relativeAssetPath(path: string): string {
  return path.startsWith('/') ? `.${path}` : `./${path}`
}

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

/** Width in half-width units: a Chinese character counts two. */
export function displayWidth(text: string): number {
  const isNarrow = (code: number) => (code >= 1 && code <= 126) || (code >= 65376 && code <= 65439)
  return Array.from({ length: text.length }, (_, i) => (isNarrow(text.charCodeAt(i)) ? 1 : 2)).reduce<number>(
    (sum, width) => sum + width,
    0,
  )
}

/** "138****0001"; a number that doesn't begin with eight digits stays as it is. */
export const maskPhone = (phone: string) => phone.replace(/^(\d{3})\d{4}(?=\d)/, '$1****')

const TOOL_TYPES = {
  1: ['Exercises', 'app.exercises'],
  2: ['Checklists', 'app.checklists'],
  3: ['Worksheets', 'app.worksheets'],
  4: ['Knowledge Cards', 'app.knowledgeCards'],
  5: ['Assessment', 'app.assessment'],
  6: ['Worksheets Examples', 'app.worksheetsExamples'],
  7: ['Practice Guides', 'app.practiceGuides'],
} as const

/** The label of a tool type; with `english` 1 the English one whatever the language. */
export function toolTypeLabel(type: unknown, english?: number): string {
  const entry = typeof type === 'number' ? TOOL_TYPES[type as keyof typeof TOOL_TYPES] : undefined
  if (!entry) return ''
  return english === 1 ? entry[0] : t(entry[1])
}
