// Tells people in the message centre what colleagues do and ask.
import type { MsgRecord } from '../src/core/links/notices'
import { NAMELESS, type Person } from './data/people'
import { knownIn, personOf } from './everyone'
import type { SampleService } from './service'
import { newId, now } from './values'

/** What the learner is asked or told; and what other people did. */
export const Tab = { Learning: 1, Others: 2 } as const

const UNREAD = 2
const NOBODY = { displayName: NAMELESS, fromComment: { isAnonymous: 1 } }

export function notify(
  { data }: SampleService,
  userId: string | undefined,
  tab: 1 | 2,
  /** Left out where nobody is named. */
  by: Person | undefined,
  message: Partial<MsgRecord> & { type: number },
): void {
  if (!userId) return
  const fromUser = by ? { enterpriseUserId: by.enterpriseUserId, fromComment: { isAnonymous: 2 } } : NOBODY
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

/** With the names of its sender and its reader as they are now. */
export function showMessage<Message extends Pick<MsgRecord, 'fromUser'> & { userId: string }>(
  service: SampleService,
  message: Message,
): Message {
  const { displayName } = personOf(service, message.userId)
  const { fromUser } = message
  if (!fromUser?.enterpriseUserId) return { ...message, displayName }
  const by = knownIn(service).find(({ enterpriseUserId }) => enterpriseUserId === fromUser.enterpriseUserId)
  // Who has closed the account has no name any more.
  return {
    ...message,
    displayName,
    fromUser: by ? { displayName: by.displayName, avatar: by.avatar, ...fromUser } : NOBODY,
    createUserData: { displayName: by?.displayName ?? NAMELESS },
  }
}
