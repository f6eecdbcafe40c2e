import { httpGet, httpPost } from '@/core/service/http'
import type { VoxenTopicDetail } from './types'

export const voxenTopicDetail = (topicExtId: string) =>
  httpGet<VoxenTopicDetail>('/v2/c/topic/voxenTopicDetail', { topicExtId })

/** Subscribes to the topic, or ends that. */
export const topicSubscribe = (topicExtId: string) => httpPost('/v2/c/study/topicSubscribe', { topicExtId })
