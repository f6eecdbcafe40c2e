import { ToolbarCode } from '@/core/service/kinds'
import type { ToolQuery } from './types'

/** Out of what a tool was opened: a lesson, a camp, or nothing. */
const sourceOf = ({ lessonExtId, activityId }: ToolQuery) =>
  lessonExtId ? ToolbarCode.Lesson : activityId ? ToolbarCode.Camp : undefined

/** By what the service finds the community of a tool's discussion. */
export const discussionPlace = (query: ToolQuery, toolExtId = '') => ({
  sourceType: sourceOf(query),
  resourcesExtId: query.lessonExtId || query.planExtId || toolExtId,
})

/** What goes with a post about a tool. */
export const postPlace = (query: ToolQuery) => ({
  targetType: 1,
  oneId: query.toolExtId,
  sourceType: sourceOf(query),
  sourceExtId: query.lessonExtId || query.planExtId,
})
