// Tells people in the message centre what colleagues do and ask.
import type { MsgRecord } from '../src/core/links/notices'
import type { Person } from './data/people'
import type { SampleService } from './service'
import { newId, now } from './values'

/** What the learner is asked or told; and what other people did. */
export const Tab = { Learning: 1, Others: 2 } as const

const UNREAD = 2

export function notify(
  { data }: SampleService,
  userId: string | undefined,
  tab: 1 | 2,
  by: Person,
  message: Partial<MsgRecord> & { type: number },
): void {
  if (!userId) return
  const { displayName, avatar, enterpriseUserId } = by
  const fromUser = { displayName, avatar, enterpriseUserId, fromComment: { isAnonymous: 2 } }
  data.messages.unshift({
    userId,
    tab,
    cmumId: newId(),
    status: UNREAD,
    addTime: now(),
    fromUser,
    ...message,
  })
}
