// The parts of addresses, and the parameters of requests.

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
