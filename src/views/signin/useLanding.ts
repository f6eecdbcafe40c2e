import { ref } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { useKeptView } from '@/composables/useKeptView'
import { isOwnAddress, isWebAddress } from '@/core/navigation/addresses'
import { returnTo } from '@/core/links/links'
import * as paths from '@/core/navigation/paths'
import { onThisScreen } from '@/core/navigation/presence'
import { showLoading, toast } from '@/core/page/feedback'
import { showFailure } from '@/core/service/results'
import { dropTicket } from '@/core/session/outsideSession'
import { getStoredToken } from '@/core/session/session'
import { completeSignIn } from '@/core/signIn'
import { decodeSafely, parseQueryString } from '@/core/texts/query'
import { t } from '@/i18n'
import { storage } from '@/platform/storage'
import type { UserRecord } from '@/platform/userRecord'

/** What a host or an outside system put into the page's own address, undecoded. */
export const pageQuery = () => parseQueryString(location.search)

/** May a firm's own sign-in send its user, session and all, to this encoded address? */
export function leadsToUs(address: string): boolean {
  const decoded = decodeSafely(address) ?? ''
  return isWebAddress(decoded) && isOwnAddress(decoded)
}

/** Ends an entry where it stands: the page says why and stays. */
export class EntryStopped extends Error {
  constructor(message?: string) {
    super(message || t('app.failed_4'))
  }
}

interface Landing<Reply> {
  /** The host's name, kept for the calls to the service. */
  client?: string
  /** What the page address must hold, in this order, and what to say without it. */
  required?: Record<string, string>
  /** Turns what the host gave into a session. Resolves with undefined when the page is left instead. */
  exchange: () => Promise<Reply | null | undefined>
  /** Where the user's record stands in the reply; by default it is the reply. */
  pick?: (reply: Reply) => UserRecord | null | undefined
  /** Reports the sign-in. */
  statement?: boolean
  /** Where to go with a session; by default `redirect` or Today. There is no reply when the page has loaded again. */
  leave?: (reply?: Reply) => unknown
  /** What to say when the exchange fails, and where the user can sign in then. */
  onFail?: { text?: string; path?: string }
}

/**
 * A page on which a user arrives from a host or an outside system and is signed in without typing
 * anything. Returns `enter` for another try, and whether the entry has stopped.
 */
export function useLanding<Reply>(landing: Landing<Reply>) {
  const router = useRouter()
  const isStopped = ref(false)
  const { redirect } = useRoute().query

  async function enter() {
    // Loaded again before the next screen came, or reached by a step back: no code or token counts twice.
    const hasLanded = history.state?.hasLanded && getStoredToken()
    if (hasLanded) return landing.leave ? landing.leave() : returnTo(redirect?.toString())
    const query = pageQuery()
    const missing = Object.entries(landing.required ?? {}).find(([key]) => !query[key])
    if (missing) return toast(missing[1])
    if (landing.client) storage.set('client', landing.client)

    const isHere = onThisScreen()
    const closeLoading = showLoading()
    try {
      const reply = await landing.exchange()
      if (reply === undefined) return
      const signIn = completeSignIn(reply && (landing.pick ? landing.pick(reply) : (reply as UserRecord)), {
        statement: landing.statement ? 'logged-in' : undefined,
        leave(goOn) {
          dropTicket()
          return reply && landing.leave ? landing.leave(reply) : goOn()
        },
      })
      history.replaceState({ ...history.state, hasLanded: true }, '')
      await signIn
    } catch (error) {
      if (error instanceof EntryStopped) {
        isStopped.value = true
        return toast(error.message)
      }
      showFailure(error, landing.onFail?.text ?? t('app.failed_4'))
      if (isHere()) await router.replace(landing.onFail?.path ?? paths.Login)
    } finally {
      closeLoading()
    }
  }
  useKeptView({ onShow: () => void enter() })

  return { enter, isStopped }
}
