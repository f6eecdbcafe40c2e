import type { PersonalCase } from '@/components/cases/types'
import type { UgcRecord } from '@/components/post/types'
import { httpGet, type PageQuery, type PageResult } from '@/core/service/http'
import { isRefusal, showFailure } from '@/core/service/results'

/** Says what was refused; without an answer, the screen offers another try. */
const refusedAs = (text: string) => (error: unknown) => {
  if (isRefusal(error)) showFailure(error, text)
  throw error
}

/** Whose cases are listed. */
export const CaseOwner = { Everybody: 1, Viewer: 2 } as const

export const casePageList = (query: PageQuery, filterType: number) =>
  httpGet<PageResult<PersonalCase>>('/v2/operation/campus/casePageList', { ...query, filterType }).catch(
    refusedAs('获取案例列表失败'),
  )
export const getCaseDetail = (lcaseId: string) =>
  httpGet<PersonalCase | null>('/v2/c/study/caseDetail', { lcaseId }).catch(refusedAs('获取案例详情失败'))
/** The answers to the questions of a case. */
export const caseTopicCommentList = ({ page, limit }: PageQuery, lcaseId: string) =>
  httpGet<PageResult<UgcRecord>>('/v2/c/study/caseTopicCommentList', { lcaseId, page, limit })
