// What the learning records say about a lesson.
import * as paths from '@/core/navigation/paths'
import { pageObject, TYPES, VERBS, type XapiStatement } from '@/core/service/xapi'
import type { QueryValue } from '@/core/texts/query'
import type { UserRecord } from '@/platform/userRecord'
import type { LessonDetail } from './types'

/** The keys of a lesson's address that its records and requests read. */
export interface LessonQuery {
  code?: string
  versionId?: string
  /** "learningPlan#" and the plan's id, when the lesson was opened from a plan. */
  from?: string
  abilityPathId?: string
  tipsId?: string
}

const PLAN = 'learningPlan'
const MORE_OF_ACCESSED = ['abilityPathId', 'tipsId'] as const

export const isFromPlan = ({ from }: LessonQuery) => from?.split('#')[0] === PLAN

/** The plan from which the lesson was opened, if the lesson belongs to it. */
function planOf(lesson: LessonDetail, query: LessonQuery) {
  const planExtId = isFromPlan(query) ? query.from!.split('#')[1] : undefined
  return planExtId ? lesson.extension.planExtension?.find((plan) => plan.planExtId === planExtId) : undefined
}

type LessonVerb = 'accessed' | 'experienced' | 'favorite' | 'unfavorite' | 'forwarded'

export function lessonStatement(
  verb: LessonVerb,
  lesson: LessonDetail,
  query: LessonQuery,
  user: UserRecord,
): XapiStatement {
  const plan = planOf(lesson, query)
  const topic = lesson.extension.topic
  const isVisit = verb === 'accessed' || verb === 'experienced'

  const object: Record<string, QueryValue> = { code: query.code, versionId: query.versionId }
  if (isVisit || plan) object.munityId = user.munityRole?.munityId
  if (plan) Object.assign(object, { planCode: plan.planCode, planVersionId: plan.versionId })
  else if (verb === 'accessed') for (const key of MORE_OF_ACCESSED) object[key] = query[key]

  const parent =
    plan && verb === 'accessed'
      ? {
          parent: pageObject(paths.LearningPlan, { planCode: plan.planCode, versionId: plan.versionId }),
          parentType: TYPES.learningPlan,
          parentNameCN: plan.name,
          parentDescriptionsCN: plan.introduction,
        }
      : {
          parent: pageObject(paths.Topic, { id: topic?.topicExtId }),
          parentType: TYPES.category,
          parentNameCN: topic?.topicName,
          parentDescriptionsCN: topic?.introduction,
        }

  return {
    verb: VERBS[verb],
    object: pageObject(paths.Lesson, object),
    objectType: TYPES.lesson,
    objectNameCN: lesson.name,
    objectDescriptionsCN: lesson.introduction,
    ...parent,
  }
}
