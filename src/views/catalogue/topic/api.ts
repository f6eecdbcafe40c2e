/*
 * Reads a topic's base record, its parts, its related lessons and the learner's actions, each with
 * one request by `topicExtId`.
 */
import { getShown } from '@/core/service/shown'
import type { FrontierLesson, TopicActionPlanItem, TopicBase, TopicSection } from './types'

const TOPIC = '/v2/c/topic'

export const getTopicBase = (topicExtId: string) =>
  getShown<TopicBase>(`${TOPIC}/getTopicBase`, { topicExtId })
export const getTopicMain = (topicExtId: string) =>
  getShown<TopicSection[]>(`${TOPIC}/getTopicMain`, { topicExtId })
/**
 * Asks for one page of 999 instead of paging, so entries past that don't arrive. Entries may be
 * null; `frontierCards` skips those.
 */
export const getTopicAbilityInsightLessons = (topicExtId: string) =>
  getShown<{ findList?: (FrontierLesson | null)[] | null }>(`${TOPIC}/getTopicAbilityInsightLessons`, {
    topicExtId,
    page: 1,
    limit: 999,
  })

/** What the learner plans to do about a topic. */
export const abilityActionList = (topicExtId: string) =>
  getShown<TopicActionPlanItem[] | { items?: TopicActionPlanItem[] }>('/v2/user/learning/abilityActionList', {
    topicExtId,
  })
