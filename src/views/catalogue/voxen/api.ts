/*
 * Two requests keyed by the same topicExtId: a read typed as VoxenTopicDetail, and a POST that
 * sends the id alone, without an on or off flag.
 */
import { httpPost } from '@/core/service/http'
import { getShown } from '@/core/service/shown'
import type { VoxenTopicDetail } from './types'

export const voxenTopicDetail = (topicExtId: string) =>
  getShown<VoxenTopicDetail>('/v2/c/topic/voxenTopicDetail', { topicExtId })

/** Subscribes to the topic, or ends that. */
export const topicSubscribe = (topicExtId: string) => httpPost('/v2/c/study/topicSubscribe', { topicExtId })
