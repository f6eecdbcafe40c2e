import type { CatalogKey } from '@/i18n'

/** How to greet at this hour of the day. */
export function greetingKey(hour: number): CatalogKey {
  if (hour < 5 || hour >= 19) return 'app.goodevening'
  return hour < 12 ? 'app.goodmorning' : 'app.goodafternoon'
}
