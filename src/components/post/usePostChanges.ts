import { useChange } from '@/composables/useChange'
import { readUserInfo } from '@/core/session/session'
import { addAha } from './aha'
import { followed } from './rights'
import type { UgcRecord } from './types'

/** Shows on a list's posts, which the view cache may keep, whom the viewer thanks and follows on other screens. */
export function usePostChanges(getPosts: () => UgcRecord[]): void {
  useChange('aha', ({ ugcId }) => {
    const post = getPosts().find((row) => row.ugcId === ugcId)
    if (post) addAha(post, readUserInfo())
  })
  useChange('follow', ({ userId, isFollowed }) => {
    for (const post of getPosts()) {
      if (post.userId === userId) post.eachOther = followed(post.eachOther, isFollowed)
    }
  })
}
