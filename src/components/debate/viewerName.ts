import { readUserInfo } from '@/core/session/session'
import { t } from '@/i18n'

/** What themes call the viewer whom they ask. */
export function viewerName(): string {
  const { realname, userName } = readUserInfo()
  return realname || userName || t('app.anonym')
}
