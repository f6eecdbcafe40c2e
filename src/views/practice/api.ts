import type { UgcRecord } from '@/components/post/types'
import { httpGet, httpPost, type PageQuery, type PageResult } from '@/core/service/http'
import { ResultCode, type ApiEnvelope } from '@/core/service/results'
import type { DiyTask, ToolTask, ToolTaskQuestion } from './task/types'
import type { ToolDetailData, ToolQuery } from './tool/types'

const LEARNING = '/v2/user/learning'

/** The service refuses tools and their tasks by a code 0, which elsewhere says nothing. */
function readRefusal(error: unknown): never {
  const refusal = error as ApiEnvelope | undefined
  throw refusal?.code === 0 ? { ...refusal, code: ResultCode.NO_ACCESS } : error
}

export const getToolDetail = ({ toolExtId, lessonExtId }: ToolQuery) =>
  httpGet<ToolDetailData>(`${LEARNING}/getToolDetail`, { toolExtId, lessonExtId }).catch(readRefusal)

/** Saves a tool, or takes it off the saved ones. */
export const collect = (tool: { oneId: string } & Omit<ToolQuery, 'toolExtId'>) =>
  httpPost<{ status: number }>(`${LEARNING}/collect`, { ...tool, type: '1104' })

/** What is said about a tool or a tool's task. */
export const unitUgcList = (
  query: PageQuery,
  place: { oneId: string; selectType: number; activityType?: number },
) =>
  httpGet<PageResult<UgcRecord>>('/v2/operation/communityFuture/unitUgcList', {
    ...query,
    ...place,
    sort: 1,
    onlyCurrent: 2,
  })

export const getToolTaskDetail = (ttId: string) =>
  httpGet<ToolTask>(`${LEARNING}/getToolTaskDetail`, { ttId }).catch(readRefusal)

export const userToolTaskSave = (answer: {
  ttId: string
  /** `SubmitState` */
  isTemp: number
  files: string[]
  questions: ToolTaskQuestion[]
}) => httpPost(`${LEARNING}/userToolTaskSave`, answer)

export const getDiytaskDetail = (dtId: string) => httpGet<DiyTask>(`${LEARNING}/getDiytaskDetail`, { dtId })

export const userDiytaskSave = (answer: {
  dtId: string
  dtqId: string
  /** `SubmitState` */
  isTemp: number
  /** Markup */
  answer: string
  /** The keys of the files */
  images: string[]
  videos: string[]
  files: string[]
}) => httpPost(`${LEARNING}/userDiytaskSave`, answer)

/** Copies an assignment to the learner's tasks in Feishu. */
export const userDiyTaskSync = (dtId: string) => httpGet(`${LEARNING}/userDiyTaskSync`, { dtId })
