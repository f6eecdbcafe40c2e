import { httpGet, httpPost, type PageQuery, type PageResult } from '@/core/service/http'
import type { AbilityAction } from './types'

const FUTURE = '/v2/operation/communityFuture'

interface ThemeBody {
  themename: string
  describes: string
  munityId: string
  /** The learning topic and the lesson that it is started under. */
  topicExtId?: unknown
  lessonExtId?: unknown
}

export const createTheme = (body: ThemeBody & { type?: number }) =>
  httpPost<{ themeId: string }>(`${FUTURE}/creatTheme`, body)

export const createDebate = (body: ThemeBody & { title: string; redSide: string; blueSide: string }) =>
  httpPost<{ themeId: string; oneId: string }>(`${FUTURE}/createDebateTheme`, body)

export const createTeam = (body: {
  themename: string
  describes: string
  munityId: string
  type: number
  coverImg: string
}) => httpPost<{ themeId: string }>(`${FUTURE}/createTeam`, body)

/** Creates a plan, or saves the one with this id; resolves with the plan's id. */
export const editSelfPlan = (body: {
  name: string
  introduction: string
  selfType: number
  endTime: string
  /** The cover's key in the object storage. */
  ossImagePc: string
  planExtId: string
}) => httpPost<string>('/v2/selfBuild/editSelfPlan', body)

/** Creates an action, or saves the one with this `useActionId`. */
export const abilityActionSave = (body: AbilityAction & { oneId?: string }) =>
  httpPost<Pick<AbilityAction, 'useActionId' | 'userLessonActionId' | 'addTime'> | undefined>(
    '/v2/user/learning/abilityActionSave',
    body,
  )

interface ActionQuery extends PageQuery {
  topicExtId?: string
  lessonExtId?: string
  /** The theme that the actions come from. */
  oneId?: string
}
/** The viewer's actions; the service sends them with their number, or by themselves. */
export const abilityActionList = (query: ActionQuery) =>
  httpGet<PageResult<AbilityAction> | AbilityAction[]>('/v2/user/learning/abilityActionList', query)
