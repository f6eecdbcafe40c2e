import { watch } from 'vue'
import { usePagedList } from '@/composables/usePagedList'
import type { MsgRecord } from '@/core/links/notices'
import { useUserStore } from '@/store/user'
import type { MessagePage } from '../types'

const READ = 1
const UNREAD = 2

export const isUnread = ({ status }: MsgRecord) => status === UNREAD

interface MessageEvents {
  /** How many are unread, with each reply. */
  onCount: (unread: number | undefined) => void
  /** One more has been read. */
  onRead: () => void
}

/** A tab of messages with their read marks. */
export function useMessages(
  fetchPage: (page: number) => Promise<MessagePage<MsgRecord> | null>,
  { onCount, onRead }: MessageEvents,
) {
  const list = usePagedList({ fetchPage })
  watch(
    () => list.reply,
    (reply) => reply && onCount(reply.unreadCount),
  )

  const user = useUserStore()
  /** After the service has marked a message: the row and all counters follow. */
  function noteRead(message: MsgRecord) {
    user.triggerPageMethod()
    if (!isUnread(message)) return
    message.status = READ
    onRead()
  }

  return { list, noteRead }
}
