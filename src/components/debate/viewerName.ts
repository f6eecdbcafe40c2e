import { t } from '@/i18n'
import { useUserStore } from '@/store/user'

/** What themes call the viewer whom they ask. */
export function viewerName(): string {
  const { realname, userName } = useUserStore().loginInfo
  return realname || userName || t('app.anonym')
}
