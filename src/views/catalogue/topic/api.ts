import { httpGet } from '@/core/service/http'
import type { FrontierLesson, TopicActionPlanItem, TopicBase, TopicSection } from './types'

const TOPIC = '/v2/c/topic'

export const getTopicBase = (topicExtId: string) =>
  httpGet<TopicBase>(`${TOPIC}/getTopicBase`, { topicExtId })
export const getTopicMain = (topicExtId: string) =>
  httpGet<TopicSection[]>(`${TOPIC}/getTopicMain`, { topicExtId })
export const getTopicAbilityInsightLessons = (topicExtId: string) =>
  httpGet<{ findList?: (FrontierLesson | null)[] | null }>(`${TOPIC}/getTopicAbilityInsightLessons`, {
    topicExtId,
    page: 1,
    limit: 999,
  })

/** What the learner plans to do about a topic. */
export const abilityActionList = (topicExtId: string) =>
  httpGet<TopicActionPlanItem[] | { items?: TopicActionPlanItem[] }>('/v2/user/learning/abilityActionList', {
    topicExtId,
  })
