import { computed, reactive, ref, watch } from 'vue'
import { useKeptView } from '@/composables/useKeptView'
import { usePagedList } from '@/composables/usePagedList'
import { announceList, announceRead } from '../api'
import type { CampNews, CampRecord } from '../types'

const UNREAD = 2
const PAGE_SIZE = 20

/**
 * A camp's announcements. When the camp opens, all pages are gone through for what the learner hasn't read; that
 * is laid before them once.
 */
export function useAnnouncements({ activityId, munityId }: CampRecord) {
  const list = usePagedList({
    fetchPage: (page) => announceList({ page, limit: PAGE_SIZE }, munityId),
  })
  // Those who manage the camp come back from the screens on which they are written and deleted.
  useKeptView({ onReturn: () => void list.reset() })
  const unread = ref<CampNews[]>([])
  const isOpen = ref(false)

  const stop = watch(
    () => list.reply,
    () => {
      if (!list.isFinished) return void list.loadMore()
      stop()
      unread.value = list.rows.filter(({ isRead }) => isRead === UNREAD)
      isOpen.value = unread.value.length > 0
    },
  )

  /** Also those that the learner hasn't turned to. */
  async function markRead() {
    await announceRead(
      activityId,
      unread.value.map(({ announceId }) => announceId),
    )
    isOpen.value = false
    void list.reset()
  }

  return reactive({ newest: computed(() => list.rows[0]), list, unread, isOpen, markRead })
}
