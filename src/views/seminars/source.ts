import { ToolbarCode } from '@/core/service/kinds'

/** How the screens of a seminar name it to each other in their addresses. */
export interface SeminarQuery {
  seminarId?: string
  topicExtId?: string
  activityId?: string
  planExtId?: string
  /** The sub-discussion */
  usId?: string
}

interface Source {
  sourceType?: number
  sourceExtId?: string
}

/** What a seminar belongs to: a learning topic, else the plan of a camp. */
export function sourceContext({ topicExtId, activityId, planExtId }: SeminarQuery): Source {
  if (topicExtId) return { sourceType: ToolbarCode.Topic, sourceExtId: topicExtId }
  return activityId ? { sourceType: ToolbarCode.Camp, sourceExtId: planExtId } : {}
}
