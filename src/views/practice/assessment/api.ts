/*
 * Asks the learning service for an assessment by its own id, or for one judged attempt by the id
 * of its reply.
 */
import type { Assessment, Attempt, Verdict } from '@/components/assessment/types'
import { httpGet } from '@/core/service/http'

const LEARNING = '/v2/user/learning'

/** An assessment outside its lesson; an empty record when there is none. */
export interface StandaloneAssessment extends Assessment {
  /** The skill */
  lessonName?: string
}

/**
 * The type allows for an empty record and for none at all, so a caller has to check each field
 * before using it.
 */
export const getShortAnswerLatestDetail = (shortAnswerId: string) =>
  httpGet<Partial<StandaloneAssessment> | undefined>(`${LEARNING}/getShortAnswerLatestDetail`, {
    shortAnswerId,
  })

export interface AssessedAttempt {
  reply?: { replyId?: string }
  shortAnswerInfo?: { title?: string; caseBrief?: string }
  shortAnswerCert?: Verdict
  shortAnswer?: Attempt['shortAnswer']
}

export const getSortAnswerCertDetail = (replyId: string) =>
  httpGet<AssessedAttempt>(`${LEARNING}/getSortAnswerCertDetail`, { replyId })
