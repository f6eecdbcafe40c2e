import { ref, watch } from 'vue'
import { getEmailSuffixsV1 } from '@/components/signin/api'
import { getStoredToken, readUserInfo, saveLoginInfo, tellShellUser } from '@/core/session/session'
import { settings } from '@/platform/settings'
import type { UserRecord } from '@/platform/userRecord'

/** Takes over the session that the service has opened for an invited person, if it has. */
export function takeSession(record: UserRecord | null): void {
  if (!record) return
  saveLoginInfo(record)
  tellShellUser(record)
}

/** How a visitor stands to the company that invites, and how its people prove who they are. */
export function useInvitee(getTenant: () => string | undefined) {
  const isPersonal = () => getTenant() === settings.PERSONAL_TENANT_ID
  const isInside = () => !!getStoredToken() && readUserInfo().enterpriseId === getTenant()

  const suffixes = ref<string[]>([])
  watch(getTenant, async (enterpriseId) => {
    if (!enterpriseId) return
    const known = await getEmailSuffixsV1(enterpriseId).catch(() => undefined)
    if (!isPersonal()) suffixes.value = known ?? []
  })

  return { isPersonal, isInside, suffixes }
}
