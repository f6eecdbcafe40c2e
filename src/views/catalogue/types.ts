import type { PlanCardItem, TopicCardItem } from '@/components/cards/types'

/** A lesson or article that the service suggests. */
export interface TopicSuggestion {
  lessonCode?: string
  versionId?: string
  lessonType?: number
  name?: string
  ossImagePc?: string
  topicName?: string
  topicExtId?: string
  /** Minutes */
  adviceTime?: number
}

export interface RecommendedPlan extends PlanCardItem {
  planExtId?: string
  ossImagePcUrl?: string
}

/** An ability path in a list; its cover has two names. */
interface AbilityPathItem {
  abilityPathId: string
  name?: string
  ossImagePcUrl?: string
  ossImageUrl?: string
}

/** The learner's ability with its paths. */
export interface MyAbilityPlan {
  abilityName?: string
  items?: AbilityPathItem[] | null
}

/** The same for some tenants, whose paths come in groups. */
export interface LumarAbilityList {
  title?: string
  contentList?: AbilityGroup[] | null
}

export interface AbilityGroup {
  labelName?: string
  intro?: string
  items?: AbilityPathItem[] | null
}

export interface CoreTopic extends TopicCardItem {
  topicExtId: string
}

/** A topic of the branded column. */
export interface VoxenTopic extends TopicCardItem {
  topicExtId: string
  /** 1 new, 2 marked */
  isNew?: number
  learnNum?: number
}

/** An ability path with its plans. */
export interface AbilityDetail {
  abilityPathId: string
  abilityName?: string
  name?: string
  intro?: string
  ossImageUrl?: string
  planList?: AbilityPlanItem[] | null
}

export interface AbilityPlanItem {
  planCode: string
  versionId: string
  name?: string
  introduction?: string
  ossImageUrl?: string
  lessonCount?: number
}

export interface AbilityPlan {
  name?: string
  introduction?: string
  ossImage?: string
  /** 2: somebody has yet to let the learner in. */
  status?: number
  path?: { planPathId: string }[] | null
  abilityPath?: { abilityPathId?: string } | null
}

/** What a plan holds, in order. */
export interface AbilityPlanPath {
  planExtId?: string
  planPathId?: string
  content?: AbilityEntry[] | null
}

/** As the service sends it: in `pathInfo`, or without that. */
export interface AbilityMain extends AbilityPlanPath {
  pathInfo?: AbilityPlanPath | null
}

export interface AbilityLesson {
  toolbarCode?: number
  lessonCode?: string
  versionId?: string
  name?: string
  introduction?: string
  ossImage?: string
  /** 1 done, 2 not yet */
  jobFinish?: number
  /** The mark beside a lesson in a group: 1 done, 2 begun, 0 not yet */
  abilityFinish?: number
  teaching?: { isShow?: number } | null
  tags?: { teachingTagId: string; name: string }[] | null
}

/** A lesson, or a group of them that folds. */
export interface AbilityEntry extends AbilityLesson {
  /** It is a group. */
  isHide?: boolean
  /** 2 open */
  isFold?: number
  intro?: string
  content?: AbilityLesson[] | null
}
