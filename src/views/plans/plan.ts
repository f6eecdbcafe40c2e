// What a plan holds, and how that goes back to the service.
import { lessonKind, ToolbarCode } from '@/core/service/kinds'
import { isThere } from '@/core/service/nulls'
import type { PlanPath, PlanTopic, SelfPlan, SelfPlanResource } from './types'

export const PlanKind = { Lessons: 1, Topics: 2 } as const
export const isJoined = ({ isJoin }: Pick<SelfPlan, 'isJoin'>) => isJoin === 1

/** The plan's lessons; or its topics of the branded column and its core skills. */
export type Contents = SelfPlanResource[][]

/** The resources of each item. */
export function contentsOf({ planPaths, selfType }: SelfPlan): Contents {
  const items = planPaths?.[0]?.items ?? []
  const itemCount = selfType === PlanKind.Topics ? 2 : 1
  return Array.from({ length: Math.max(itemCount, items.length) }, (_, i) =>
    (items[i]?.resources ?? []).filter(isThere),
  )
}

export const idOf = ({ lesson, topic, oneExtId }: SelfPlanResource) =>
  lesson?.lessonExtId || topic?.topicExtId || oneExtId || ''

/** A list as somebody has changed it, with what has come and gone elsewhere since it was as `known`. */
export function withNews<Item>(
  own: Item[],
  known: Item[],
  newest: Item[],
  idOf: (item: Item) => string,
): Item[] {
  const has = (items: Item[], item: Item) => items.some((one) => idOf(one) === idOf(item))
  return [
    ...own.filter((item) => has(newest, item) || !has(known, item)),
    ...newest.filter((item) => !has(known, item) && !has(own, item)),
  ]
}

const kindOf = ({ toolbarCode, lesson }: SelfPlanResource) =>
  toolbarCode ?? String(lesson?.lessonExtId ? lessonKind(lesson) : ToolbarCode.Topic)

/** The plan's path with these contents in their order; all else goes back as it came. */
export const pathsWith = ({ planPaths }: SelfPlan, contents: Contents): (PlanPath | null)[] => [
  {
    ...planPaths?.[0],
    items: contents.map((resources, i) => ({
      ...planPaths?.[0]?.items?.[i],
      resources: resources.map((resource, index) => ({
        ...resource,
        sort: index + 1,
        toolbarCode: kindOf(resource),
        oneExtId: idOf(resource),
      })),
    })),
  },
  ...(planPaths ?? []).slice(1),
]

/** A topic as its card draws it. */
export const topicCard = (topic: PlanTopic) => ({ ...topic, imageUrl: topic.ossImageSh || topic.ossImagePc })
