// Who is really signed in: a session that a link or a cookie has brought may come with somebody else's name.
import type { UserRecord } from '@/platform/userRecord'
import { httpGet } from './service/http'
import { getStoredToken, saveLoginInfo } from './session/session'
import { takeSessionWork } from './session/writing'

/**
 * Keeps the viewer's own record as it came with a community. That path is open to guests and may answer
 * without a user; and whoever has signed out since it was asked, with this token, stays so.
 */
export function saveViewer(user: UserRecord | null | undefined, token: string | undefined): void {
  if (!user?.userId || !token || token !== getStoredToken()) return
  saveLoginInfo({ ...user, token: user.token || token })
  takeSessionWork(token)
}

const FUTURE = '/v2/operation/communityFuture'

async function askForName(): Promise<void> {
  const token = getStoredToken()
  // The campus may ask the same at this moment: parameters of their own keep the calls apart.
  const ask = <T>(path: string, params: object) => httpGet<T>(FUTURE + path, params, { isSilent: true })
  const campuses = await ask<{ munityId: string }[]>('/campMunityByEnUser', {})
  const munityId = campuses?.[0]?.munityId
  const campus = munityId && (await ask<{ user?: UserRecord }>('/munityDetail', { munityId }))
  if (campus) saveViewer(campus.user, token)
}

let naming: Promise<void> | undefined

/** Lets the service say who has come. */
export const nameViewer = (): Promise<void> =>
  (naming ??= askForName()
    .catch(() => undefined)
    .finally(() => (naming = undefined)))
