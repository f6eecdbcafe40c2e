// What the address of a video's page means.
import type { VideoDetailRecord, VideoKind } from '@/components/player/types'
import type { VideoQuery } from '@/core/links/open'

export interface VideoPageQuery extends VideoQuery {
  /** "share" when a shared link led here */
  origin?: string
  /** "learningPlan#" and the plan's id */
  from?: string
}

const isInLesson = ({ code, versionId }: VideoQuery) => !!code && !!versionId

/** The page for the native players asks for the lesson first, that for browsers for the learner's own record. */
export function kindOf(query: VideoQuery, isNativePage: boolean): VideoKind {
  if (query.utvId && (!isNativePage || isInLesson(query))) return 'theme'
  if (isInLesson(query)) return 'lesson'
  return query.topicExtId ? 'topic' : 'camp'
}

/** A video that belongs to nothing isn't discussed. */
export const isDiscussed = (query: VideoQuery, kind: VideoKind) => kind !== 'camp' || !!query.activityId

/** The lesson or the topic that the page leads to. */
export const hasSource = (query: VideoQuery) => isInLesson(query) || !!query.topicExtId

/** The lesson in which the video stands; those of topics and camps stand for themselves. */
export const lessonOf = ({ sourceData }: VideoDetailRecord, kind: VideoKind) =>
  kind === 'lesson' || kind === 'theme' ? sourceData?.lessonExtId : undefined
