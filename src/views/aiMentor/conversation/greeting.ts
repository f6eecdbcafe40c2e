/*
 * Picks a greeting by the hour and puts a name before it; without one, no comma is left.
 */
import { t } from '@/i18n'
import type { UserRecord } from '@/platform/userRecord'

export function greetingOf({ realname, userName }: UserRecord, hour: number): string {
  const greeting =
    hour < 12 ? t('app.good_morning') : hour < 18 ? t('app.goodafternoon') : t('app.goodevening')
  return [realname || userName, greeting].filter(Boolean).join('，')
}
