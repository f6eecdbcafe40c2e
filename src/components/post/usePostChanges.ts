import { watch } from 'vue'
import { useChange } from '@/composables/useChange'
import { readUserInfo } from '@/core/session/session'
import { addAha } from './aha'
import { followed } from './rights'
import type { UgcRecord } from './types'

/** Shows on a list's posts, which the view cache may keep, what the viewer does on other screens, or on other cards. */
export function usePostChanges(getPosts: () => UgcRecord[]): void {
  const thanked = new Set<string>()
  function showThanks() {
    for (const post of getPosts()) if (thanked.has(post.ugcId)) addAha(post, readUserInfo())
  }
  useChange('aha', ({ ugcId }) => {
    thanked.add(ugcId)
    showThanks()
  })
  // Posts that were asked for before don't know of it.
  watch(getPosts, showThanks)
  useChange('edit', ({ ugcId, shareContent, editTime }) => {
    const post = getPosts().find((row) => row.ugcId === ugcId)
    if (post) Object.assign(post, { shareContent, editTime })
  })
  useChange('follow', ({ userId, isFollowed }) => {
    for (const post of getPosts()) {
      if (post.userId === userId) post.eachOther = followed(post.eachOther, isFollowed)
    }
  })
}
