import { httpGet, httpPost } from '@/core/service/http'
import { CHINESE } from '@/i18n'
import type { ActionItem, FeedbackForm } from './types'

const LEARNING = '/v2/user/learning'

interface ActionBody extends Pick<ActionItem, 'userLessonActionId' | 'content' | 'startTime' | 'endTime'> {
  lessonExtId?: string
  planId: string
}

/** Saves an item; without an id it is a new one. */
export const actionEdit = (body: ActionBody) =>
  httpPost<{ userLessonActionId: string }>(`${LEARNING}/actionEdit`, { ...body, lang: CHINESE })

export const actionState = (userLessonActionId: string, state: number) =>
  httpPost(`${LEARNING}/actionState`, { userLessonActionId, state, lang: CHINESE })

export const actionDele = (userLessonActionId: string) =>
  httpPost(`${LEARNING}/actionDele`, { userLessonActionId, lang: CHINESE })

/** Copies an item to the learner's tasks in Feishu. */
export const userActionSync = (userLessonActionId: string) =>
  httpGet(`${LEARNING}/userActionSync`, { userLessonActionId })

const FEEDBACK_ON_PLAN = 4

/** Asks somebody for feedback on a plan; `usaId` names the request in its link. */
export const unitPlanSave = (form: FeedbackForm, planId: string) =>
  httpPost<{ usaId: string }>(`${LEARNING}/unitPlanSave`, {
    ...form,
    type: FEEDBACK_ON_PLAN,
    oneObjId: planId,
  })
