import type { TopicType } from '@/components/people/api'
import { httpGet, type PageResult } from '@/core/service/http'
import type {
  AbilityDetail,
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

export const Suggested = { Skills: 1, Insights: 2 } as const
export const topicSuggestList = (type: number) =>
  httpGet<PageResult<TopicSuggestion>>('/v2/c/topic/topicSuggestList', { type })

/** The plans that the service recommends, the learner's own among them. */
export const getRecommendSelfPlanHasMine = () =>
  httpGet<PageResult<RecommendedPlan>>('/v2/selfBuild/getRecommendSelfPlanHasMine')
/** `creatPlan` 1: the learner may create plans. */
export const getUserCreateAuth = () => httpGet<{ creatPlan?: number }>('/v2/selfBuild/getUserCreateAuth')

export const getMyAbilityPlan = () => httpGet<MyAbilityPlan>(`${STUDY}/getMyAbilityPlan`)
export const getLumarAbilityList = () => httpGet<LumarAbilityList>(`${STUDY}/getLumarAbilityList`)

// The type "-1" stands for all.
export const topicCoreList = (typeId: string) => httpGet<CoreTopic[]>(`${STUDY}/topicCoreList`, { typeId })
export const voxenTypeList = () => httpGet<TopicType[]>(`${STUDY}/voxenTypeList`)
export const voxenList = (typeId: string) => httpGet<VoxenTopic[]>(`${STUDY}/voxenList`, { typeId })

export const getAbilityDetail = (abilityPathId: string | undefined) =>
  httpGet<AbilityDetail>(`${STUDY}/getAbilityDetail`, { abilityPathId })
export const getAbilityPlanBase = (query: { planCode?: string; versionId?: string }) =>
  httpGet<AbilityPlan>(`${LEARNING}/getAbilityPlanBase`, query)
export const getAbilityMain = (planPathId: string) =>
  httpGet<AbilityPlanPath>(`${LEARNING}/getAbilityMain`, { planPathId })
