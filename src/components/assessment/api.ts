/*
 * Sends a group's answers to the learning service and reads how one attempt stands and which
 * attempts there were.
 */
import type { GroupAnswer } from '@/components/lesson/questions'
import { httpGet, httpPost } from '@/core/service/http'
import type { Attempt, PastAttempt } from './types'

const LEARNING = '/v2/user/learning'

export const questionSaveAll = (answers: { us: GroupAnswer[]; qgId: string }) =>
  httpPost(`${LEARNING}/questionSaveAll`, answers)

export const getShortAnswerDetail = (shortAnswerId: string) =>
  httpGet<Attempt>(`${LEARNING}/getShortAnswerDetail`, { shortAnswerId })

/**
 * The reply can be null instead of a list, so callers must handle both.
 */
export const getSortAnswerCertList = (shortAnswerId: string) =>
  httpGet<PastAttempt[] | null>(`${LEARNING}/getSortAnswerCertList`, { shortAnswerId })
