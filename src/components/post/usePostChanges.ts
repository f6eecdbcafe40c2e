import { watch } from 'vue'
import { useChange } from '@/composables/useChange'
import { readUserInfo } from '@/core/session/session'
import { addAha } from './aha'
import { followed } from './rights'
import type { UgcRecord } from './types'

/**
 * Shows on a list's posts, which the view cache may keep, what the viewer does on other screens, or on other cards.
 * A post that is deleted leaves the list; its host may count it.
 */
export function usePostChanges(getPosts: () => UgcRecord[], onDeleted?: () => void): void {
  const find = (ugcId: string) => getPosts().find((post) => post.ugcId === ugcId)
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
    const post = find(ugcId)
    if (post) Object.assign(post, { shareContent, editTime })
  })
  useChange('feature', ({ ugcId, isEssence }) => {
    const post = find(ugcId)
    if (post) post.isEssence = isEssence
  })
  useChange('reply', ({ ugcId }) => {
    const post = find(ugcId)
    if (post) post.childUgcNum = (post.childUgcNum ?? 0) + 1
  })
  useChange('postDeletion', ({ ugcId }) => {
    const posts = getPosts()
    const place = posts.findIndex((post) => post.ugcId === ugcId)
    if (place < 0) return
    posts.splice(place, 1)
    onDeleted?.()
  })
  useChange('follow', ({ userId, isFollowed }) => {
    for (const post of getPosts()) {
      if (post.userId === userId) post.eachOther = followed(post.eachOther, isFollowed)
    }
  })
}
