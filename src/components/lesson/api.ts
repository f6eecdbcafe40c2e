// Calls about a lesson that other screens make as well.
import { httpGet, httpPost } from '@/core/service/http'
import { dropNulls } from '@/core/service/nulls'
import type { LessonFrame, ResourceCommunity } from './types'

/** A frame without its position, which who shows the list adds. */
export type FrameRecord = Omit<LessonFrame, 'id'>
type FrameReply = Omit<FrameRecord, 'sections'> & Partial<Pick<FrameRecord, 'sections'>>

export async function getFrames(path: string, query: object): Promise<FrameRecord[]> {
  const frames = dropNulls(await httpGet<FrameReply[]>(path, query)) ?? []
  return frames.map((frame) => ({ ...frame, sections: frame.sections ?? [] }))
}

/** `origin` 2 when the lesson was opened from a learning plan. */
export const lessonFrameList = (query: { lessonCode?: string; versionId?: string; origin?: number }) =>
  getFrames('/v2/c/study/lessonFrameList', query)

interface ResourceKey {
  resourcesExtId?: string
  activityId?: string
  /** What the resource is: lessons say it in `type`, videos in `sourceType`. */
  type?: number
  sourceType?: number
}

/** The resource's community, empty when there is none to be had. */
export const getMunityByResources = (resource: ResourceKey) =>
  httpGet<ResourceCommunity>('/v2/operation/communityFuture/getMunityByResources', resource).then(
    (community) => dropNulls(community) ?? {},
    (): ResourceCommunity => ({}),
  )

/** Notes that the learner has pressed the done button of a lesson or guide. */
export const buttonViewFinish = (button: {
  buttonId: string
  lessonExtId?: string
  guideId?: string
  planExtId?: string
}) => httpPost('/v2/user/learning/buttonViewFinish', button)
