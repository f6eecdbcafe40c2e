// Who is really signed in: a session that a link or a cookie has brought may come with somebody else's name.
import type { UserRecord } from '@/platform/userRecord'
import { httpGet } from './service/http'
import { isRefusal } from './service/results'
import { getStoredToken, saveLoginInfo } from './session/session'
import { isUnsure } from './session/writing'

/**
 * Keeps the viewer's own record as it came with a community. That path is open to guests and may answer
 * without a user; and whoever has signed out since it was asked, with this token, stays so.
 */
export function saveViewer(user: UserRecord | null | undefined, token: string | undefined): void {
  if (!user?.userId || !token || token !== getStoredToken()) return
  saveLoginInfo({ ...user, token: user.token || token }, token)
}

const FUTURE = '/v2/operation/communityFuture'

async function askForName(token: string | undefined): Promise<void> {
  // The campus may ask the same at this moment: parameters of their own keep the calls apart.
  const ask = <T>(path: string, params: object) => httpGet<T>(FUTURE + path, params, { isSilent: true })
  const campuses = await ask<{ munityId: string }[]>('/campMunityByEnUser', {})
  const munityId = campuses?.[0]?.munityId
  const campus = munityId && (await ask<{ user?: UserRecord }>('/munityDetail', { munityId }))
  if (campus) saveViewer(campus.user, token)
}

/** The session that the service was asked about. What it answers holds, also without a name. */
let asked: string | undefined
/** No answer came. */
let hasFailed = false
let naming = Promise.resolve()

/** Lets the service say who has come: where a form begins, it matters whose the text will be. */
export function nameViewer(): Promise<void> {
  const token = getStoredToken()
  if (!isUnsure() || asked === token) return naming
  asked = token
  hasFailed = false
  naming = askForName(token).catch((error) => {
    hasFailed = !isRefusal(error)
    if (hasFailed) asked = undefined
  })
  return naming
}

/** For when the network is back */
export function nameViewerAgain(): void {
  if (hasFailed) void nameViewer()
}
