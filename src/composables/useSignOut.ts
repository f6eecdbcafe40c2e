import { computed } from 'vue'
import { storeToRefs } from 'pinia'
import { showFailure } from '@/core/service/results'
import { signOut } from '@/core/signIn'
import { t } from '@/i18n'
import { useUserStore } from '@/store/user'
import { useBusy } from './useBusy'

const OWN_ACCOUNT = 2

/** The way out, for who has an account of the system's own: others come and go with their company's sign-on. */
export function useSignOut() {
  const { loginInfo } = storeToRefs(useUserStore())
  const isOwnAccount = computed(() => loginInfo.value.sso === OWN_ACCOUNT)
  const { isBusy, run } = useBusy()
  const exit = () => run(() => signOut().catch((error) => showFailure(error, t('app.failed_4'))))
  return { isOwnAccount, isBusy, exit }
}
