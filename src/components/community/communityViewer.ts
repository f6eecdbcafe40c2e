import { getStoredToken, saveLoginInfo } from '@/core/session/session'
import type { UserRecord } from '@/platform/userRecord'

/**
 * Keeps the viewer's own record as it came with a community. That path is open to guests and may answer
 * without a user; and whoever has signed out since it was asked, with this token, stays so.
 */
export function saveViewer(user: UserRecord | null | undefined, token: string | undefined): void {
  if (user?.userId && token === getStoredToken()) saveLoginInfo({ ...user, token: user.token || token })
}
