import { ResultCode, resultCode, type ApiEnvelope } from '@/core/service/results'

const IN_REVIEW: unknown[] = [ResultCode.UNDER_REVIEW, ResultCode.FAILED_REVIEW]

/** Topics and teams under review come with a refusal; their own `status` says whether they are on show. */
export function themeInReview<Detail extends { theme?: unknown }>(
  error: unknown,
): Detail & { reviewCode: number } {
  const reviewCode = resultCode(error)
  const { data } = error as ApiEnvelope<Detail | undefined>
  if (!IN_REVIEW.includes(reviewCode) || !data?.theme) throw error
  return { ...data, reviewCode: reviewCode! }
}
