// What a video belongs to decides where comments on it go, and which community looks after them.
import type { VideoQuery } from '@/core/links/open'
import { ToolbarCode } from '@/core/service/kinds'

const FUTURE = '/v2/operation/communityFuture'

/** The lesson, topic or camp that the address of a video page names; a video of its own can't be commented on. */
function ownerKind({ code, topicExtId, activityId }: VideoQuery) {
  if (code) return ToolbarCode.Lesson
  if (topicExtId) return ToolbarCode.Topic
  return activityId ? ToolbarCode.Camp : undefined
}

/** Where the composer sends a comment, and what goes with it; `lessonExtId` is that of the video's lesson. */
export function commentConfig(query: VideoQuery, lessonExtId?: string) {
  const { code, videoExtId, topicExtId, activityId, utvId } = query
  const ofTopic = topicExtId ? `${FUTURE}/topicVideoCommentSave` : ''
  return {
    api: code || activityId ? `${FUTURE}/unitCommentSave` : ofTopic,
    apiParams: {
      targetType: 1,
      isAsk: 2,
      oneId: lessonExtId,
      lessonExtId,
      sourceType: ownerKind(query),
      videoExtId,
      topicExtId,
      activityId,
      utvId,
    },
  }
}

/** Names the resource to whose community the comments belong. */
export function commentedResource({ topicExtId, activityId, planExtId }: VideoQuery, lessonExtId?: string) {
  if (lessonExtId) return { sourceType: ToolbarCode.Lesson, resourcesExtId: lessonExtId, activityId }
  if (topicExtId) return { sourceType: ToolbarCode.Topic, resourcesExtId: topicExtId }
  return { sourceType: ToolbarCode.Camp, resourcesExtId: planExtId, activityId }
}
