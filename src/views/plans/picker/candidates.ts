// What a plan can hold, from wherever it comes, in one shape.
import { markHit, markRow, type CatalogueRow } from '@/components/cards/catalogue'
import type { TopicCardItem } from '@/components/cards/types'
import { lessonKind, ToolbarCode } from '@/core/service/kinds'
import { escapeHtml } from '@/core/texts/escape'
import { plainText } from '@/core/texts/html'
import { contentsOf, idOf, topicCard } from '../plan'
import type { PlanTopic, SelfPlan, SelfPlanResource } from '../types'

export interface Candidate {
  /** Its own id, by which plans know it */
  resourcesExtId: string
  toolbarCode: string
  name: string
  /** Markup */
  texts: string[]
  /** In the lists one chooses from, and among the chosen ones */
  picture?: string
  cover?: string
  minutes?: number
  isLocked?: boolean
  /** A topic, as its card draws it */
  topic?: TopicCardItem
  /** Name and texts as markup, with what was searched for marked */
  marked?: { name: string; texts: string[] }
}

/** The learning-record service writes some names in its own way. */
export interface LearntLesson {
  resourcesExtId: string
  name?: string
  introduction?: string
  adviceTime?: number
  isLock?: number
  oss_image?: string
  oss_image_pc?: string
  lesson_type?: number | string
}

export interface SavedLesson {
  adviceTime?: number
  isLock?: number
  sourceData?: {
    lessonExtId?: string
    name?: string
    introduction?: string
    ossImageUrl?: string
    ossImagePcUrl?: string
    lessonType?: number | string
  }
}

const kindOf = (lessonType?: number | string) => String(lessonKind({ lessonType }))
const filled = (texts: (string | undefined)[]) => texts.filter((text): text is string => !!text)

/** Name and texts as markup */
export const markupOf = ({ name, texts, marked }: Candidate) => marked ?? { name: escapeHtml(name), texts }

export const ofLearnt = (row: LearntLesson): Candidate => ({
  resourcesExtId: row.resourcesExtId,
  toolbarCode: kindOf(row.lesson_type),
  name: row.name ?? '',
  texts: filled([row.introduction]),
  picture: row.oss_image,
  cover: row.oss_image_pc,
  minutes: row.adviceTime,
  isLocked: row.isLock === 1,
})

export const ofSaved = ({ adviceTime, isLock, sourceData }: SavedLesson): Candidate => ({
  resourcesExtId: sourceData?.lessonExtId ?? '',
  toolbarCode: kindOf(sourceData?.lessonType),
  name: sourceData?.name ?? '',
  texts: filled([sourceData?.introduction]),
  picture: sourceData?.ossImageUrl,
  cover: sourceData?.ossImagePcUrl,
  minutes: adviceTime,
  isLocked: isLock === 1,
})

export function ofSearch(row: CatalogueRow, key: string): Candidate {
  const marked = markRow(row, key)
  return {
    resourcesExtId: row.resourcesExtId ?? '',
    toolbarCode: String(row.toolbarCode),
    name: plainText(row.name),
    texts: filled([row.intro, row.description]),
    picture: row.oosImage,
    cover: row.oosImage,
    minutes: row.adviceTime,
    isLocked: row.isLock === 1,
    marked: { name: marked.name ?? '', texts: filled([marked.intro, marked.description]) },
  }
}

const ofTopic = (topic: PlanTopic & TopicCardItem, key = ''): Candidate => ({
  resourcesExtId: topic.topicExtId ?? '',
  toolbarCode: String(ToolbarCode.Topic),
  name: topic.name ?? '',
  texts: [],
  topic,
  marked: { name: markHit(escapeHtml(topic.name), key), texts: [] },
})

function ofPlan(resource: SelfPlanResource): Candidate {
  const { lesson, topic } = resource
  if (topic?.topicExtId) return ofTopic(topicCard(topic))
  return {
    resourcesExtId: idOf(resource),
    toolbarCode: kindOf(lesson?.lessonType),
    name: lesson?.name ?? '',
    texts: filled([lesson?.introduction]),
    cover: lesson?.ossImagePc,
    minutes: lesson?.adviceTime,
    isLocked: lesson?.isLock === 1,
  }
}

/** What the plan holds already, by the items of its path. */
export const chosenIn = (plan: SelfPlan): Candidate[][] =>
  contentsOf(plan).map((resources) => resources.map(ofPlan))

/** The topics whose names hold the key, in whatever case. */
export function findTopics(topics: (PlanTopic & TopicCardItem)[], key: string): Candidate[] {
  const sought = key.trim().toLowerCase()
  return topics
    .filter(({ name }) => (name ?? '').toLowerCase().includes(sought))
    .map((topic) => ofTopic(topic, key))
}
