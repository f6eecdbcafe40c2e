import type { ComposerConfig } from '@/components/post/types'

/** For a composer of posts to a community; `more` says to which of its topics they belong. */
export const communityPost = (munityId?: string, more?: Record<string, unknown>): ComposerConfig => ({
  api: '/v2/operation/communityFuture/addDynamic',
  apiParams: { targetType: 1, oneMagId: munityId, ...more },
})
