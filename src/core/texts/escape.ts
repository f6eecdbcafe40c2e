import { t, type CatalogKey } from '@/i18n'

const ENTITIES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
}

/** Makes a value safe to stand inside a markup text. */
export function escapeHtml(value: unknown): string {
  return String(value ?? '').replace(/[&<>"']/g, (sign) => ENTITIES[sign]!)
}

/** A catalog text with markup: the values are escaped. */
export function tHtml(key: CatalogKey, values: Record<string, unknown> = {}): string {
  return t(key, Object.fromEntries(Object.entries(values).map(([name, value]) => [name, escapeHtml(value)])))
}
