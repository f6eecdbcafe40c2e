// What a resource card shows and opens, and how lessons become such cards.
import * as paths from '@/core/navigation/paths'
import { lessonKind, ToolbarCode } from '@/core/service/kinds'
import { t, type CatalogKey } from '@/i18n'
import type { ResourceCardItem, ResourceSource } from './types'

const LABELS: Record<number, CatalogKey | undefined> = {
  [ToolbarCode.Lesson]: 'app.skills',
  [ToolbarCode.Article]: 'app.article',
  [ToolbarCode.Tool]: 'app.tools',
  [ToolbarCode.VideoTheme]: 'app.videos',
}

export function resourceLabel({ type, resourceTypeLabelCustom }: ResourceCardItem): string {
  if (resourceTypeLabelCustom !== undefined) return resourceTypeLabelCustom
  const key = LABELS[Number(type)]
  return key ? t(key) : ''
}

interface Meta {
  text: string
  icon?: string
}

/** The first that applies: posts, reading time, date. */
export function resourceMeta(record: ResourceCardItem): Meta | undefined {
  const { type, resourceCommentNum, resourceReadTime, resourceDate } = record
  if ((type === ToolbarCode.Article || type === ToolbarCode.VideoTheme) && resourceCommentNum)
    return { text: t('app.posts3', { num: resourceCommentNum }) }
  if (type === ToolbarCode.Lesson && resourceReadTime)
    return { text: t('app.min2', { num: resourceReadTime }), icon: 'iconshijian' }
  return resourceDate ? { text: resourceDate } : undefined
}

const TOPIC_SCREENS: Record<number, string | undefined> = { 1: paths.Topic, 2: paths.TopicVx }

/** The screen of the tool or topic that a resource belongs to. */
export function sourceScreen(source: ResourceSource = {}) {
  const { toolExtId, lessonExtId, activityId, planExtId, topicExtId, topicType } = source
  if (toolExtId) return { path: paths.ToolDetail, query: { toolExtId, lessonExtId, activityId, planExtId } }
  const path = TOPIC_SCREENS[topicType ?? 0]
  return topicExtId && path ? { path, query: { id: topicExtId } } : undefined
}

/** A lesson, or a row that says by its `toolbarCode` that it is a video. */
interface CardLesson {
  toolbarCode?: number | string
  video?: CardVideo | null
  name?: string
  ossImagePc?: string
  lessonType?: number | string
  adviceTime?: number | string
  commentNum?: number
  topic?: CardTopic | null
}

interface CardVideo {
  title?: string
  coverImg?: string
  commentCount?: number
}

interface CardTopic {
  name?: string
  topicExtId?: string
  type?: number
}

interface CardOptions {
  /** Of a lesson, by default its `ossImagePc`; videos have their own. */
  cover?: string
  /** By default article or lesson, as its `lessonType` says. */
  kind?: number
  /** In place of the kind's own label. */
  label?: string
  /** By default the lesson's own. */
  topic?: CardTopic | null
}

/** A lesson or video as a card; it keeps the record's fields for the tap. */
export function toResourceCard<Lesson extends CardLesson>(
  lesson: Lesson,
  { cover = lesson.ossImagePc, kind = lessonKind(lesson), label, topic = lesson.topic }: CardOptions = {},
): Omit<Lesson, 'type'> & ResourceCardItem {
  const isVideo = Number(lesson.toolbarCode) === ToolbarCode.Video
  const { title, coverImg, commentCount } = lesson.video ?? {}
  return {
    ...lesson,
    type: isVideo ? ToolbarCode.VideoTheme : kind,
    resourceCover: isVideo ? coverImg : cover,
    resourceTitle: isVideo ? title : lesson.name,
    resourceTypeName: topic?.name,
    resourceTypeLabelCustom: label,
    resourceReadTime: Math.max(Number(lesson.adviceTime) || 0, 0),
    resourceCommentNum: isVideo ? commentCount : lesson.commentNum,
    sourceData: { ...topic, topicType: topic?.type },
  }
}
