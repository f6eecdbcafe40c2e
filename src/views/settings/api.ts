import { httpGet, httpPost, type PageResult } from '@/core/service/http'

/** One of the companies to which a learner belongs, or the personal tenant. */
export interface Enterprise {
  enterpriseId: string
  enterpriseName: string | null
}

export const getEnterpriseList = () => httpGet<Enterprise[]>('/v2/user/account/enterpriseList')

/** Is the learner's record bound to the WeChat service account? Only a plain "true" says so. */
export const studentBindStatus = async () =>
  (await httpGet<unknown>('/v2/user/accountFeature/studentBindStatus')) === true
export const studentUnbind = () => httpPost('/v2/user/accountFeature/studentUnbind')

/** 1: the account has roles in communities that must be handed over before it can be closed. */
export const unRegisterCheck = () => httpGet<unknown>('/v2/user/account/unRegisterCheck')

const QA = '/v2/user/qa'
/** The whole list at once. */
const ALL = { page: 1, limit: 999 }

export interface QaCategoryRecord {
  categoryId: number
  name: string | null
}

export interface QaQuestionRecord {
  questionId: string
  question: string | null
}

export interface QaAnswerRecord {
  /** Markup. */
  answer?: string | null
  /** Addresses of pictures. */
  imgs?: (string | null)[] | null
}

export const questionCategoryList = () => httpGet<QaCategoryRecord[]>(`${QA}/questionCategoryList`)
export const questionTitleList = (categoryId: number | undefined) =>
  httpGet<PageResult<QaQuestionRecord>>(`${QA}/questionTitleList`, { ...ALL, categoryId })
export const questionSearchList = (keyword: string) =>
  httpGet<PageResult<QaQuestionRecord>>(`${QA}/questionSearchList`, { ...ALL, keyword })
export const questionDetail = (questionId: string) =>
  httpGet<QaAnswerRecord>(`${QA}/questionDetail`, { questionId })
