/*
 * Requests for the catalogue's screens, each a path and its query handed to `getShown` with the
 * type of the expected reply. The replies go on as they come, except in `getAbilityMain`, which
 * brings two forms into one.
 */
import type { TopicType } from '@/components/people/api'
import type { PageResult } from '@/core/service/http'
import { getShown } from '@/core/service/shown'
import type {
  AbilityDetail,
  AbilityMain,
  AbilityPlan,
  AbilityPlanPath,
  CoreTopic,
  LumarAbilityList,
  MyAbilityPlan,
  RecommendedPlan,
  TopicSuggestion,
  VoxenTopic,
} from './types'

const STUDY = '/v2/c/study'
const LEARNING = '/v2/user/learning'

/**
 * The values for the `type` of `topicSuggestList`.
 */
export const Suggested = { Skills: 1, Insights: 2 } as const
export const topicSuggestList = (type: number) =>
  getShown<PageResult<TopicSuggestion>>('/v2/c/topic/topicSuggestList', { type })

/** The plans that the service recommends, the learner's own among them. */
export const getRecommendSelfPlanHasMine = () =>
  getShown<PageResult<RecommendedPlan>>('/v2/selfBuild/getRecommendSelfPlanHasMine')
/** `creatPlan` 1: the learner may create plans. */
export const getUserCreateAuth = () => getShown<{ creatPlan?: number }>('/v2/selfBuild/getUserCreateAuth')

/**
 * This reply has its paths directly in `items`, while the next one has them in groups under
 * `contentList`. `readAbility` accepts either and tells them apart by the key `items`.
 */
export const getMyAbilityPlan = () => getShown<MyAbilityPlan>(`${STUDY}/getMyAbilityPlan`)
export const getLumarAbilityList = () => getShown<LumarAbilityList>(`${STUDY}/getLumarAbilityList`)

// The type "-1" stands for all.
export const topicCoreList = (typeId: string) => getShown<CoreTopic[]>(`${STUDY}/topicCoreList`, { typeId })
export const voxenTypeList = () => getShown<TopicType[]>(`${STUDY}/voxenTypeList`)
export const voxenList = (typeId: string) => getShown<VoxenTopic[]>(`${STUDY}/voxenList`, { typeId })

export const getAbilityDetail = (abilityPathId: string | undefined) =>
  getShown<AbilityDetail>(`${STUDY}/getAbilityDetail`, { abilityPathId })
/**
 * Both keys are optional, so the types don't stop a call that names no plan at all.
 */
export const getAbilityPlanBase = (query: { planCode?: string; versionId?: string }) =>
  getShown<AbilityPlan>(`${LEARNING}/getAbilityPlanBase`, query)
/**
 * Callers get the path itself, whether the service wraps it or not. A `pathInfo` that is null or
 * missing falls back to the whole reply, and an empty reply stays empty.
 */
export async function getAbilityMain(planPathId: string): Promise<AbilityPlanPath | null> {
  const reply = await getShown<AbilityMain>(`${LEARNING}/getAbilityMain`, { planPathId })
  return reply?.pathInfo ?? reply
}
