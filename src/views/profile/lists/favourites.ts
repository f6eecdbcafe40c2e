// What a row of the favourites shows and opens.
import * as paths from '@/core/navigation/paths'
import { ToolbarCode } from '@/core/service/kinds'
import { showTime } from '@/core/texts/dates'
import { t } from '@/i18n'
import type { CollectedItem } from './api'

interface FavouriteRow {
  cover?: string
  /** On the cover */
  label?: string
  /** Above the title */
  origin?: string
  title?: string
  count?: string
  description?: string
  date: string
}

/**
 * Which field becomes the title depends on the type: lessons have it in `title`, articles, topics
 * and tools in `name`. The default for `sourceData` covers a missing record, not null.
 */
export function favouriteRow({ type, addTime, sourceData = {} }: CollectedItem): FavouriteRow {
  const { title, name, introduction, description, topicName, lessonCount } = sourceData
  // With `||` an empty first picture also falls back to `cover`.
  const row = { cover: sourceData.ossImagePcUrl || sourceData.cover, date: showTime(addTime, 'YYYY/MM/DD') }
  const origin = topicName && `${t('app.from_topic')}：${topicName}`
  switch (type) {
    case ToolbarCode.Lesson:
      return { ...row, label: t('app.lesson'), origin, title, description: introduction }
    case ToolbarCode.Article:
      return { ...row, label: t('app.article'), origin, title: name, description: introduction }
    case ToolbarCode.Topic: {
      // A topic without a `lessonCount` is shown with 0 lessons.
      const count = t('app.include_2') + (lessonCount ?? 0) + t('app.lessons_3')
      return { ...row, label: t('app.topics_2'), title: name, count, description: introduction }
    }
    case ToolbarCode.Tool:
      return { ...row, label: t('app.tools'), title: name, description }
    case ToolbarCode.DailyTip: {
      // The part before the first space: '2024-05-01 08:30:00' gives '2024-05-01'. Without a time
      // the day is empty.
      const day = (addTime ?? '').split(' ')[0]
      return { ...row, label: t('app.daily_tips'), title: `${day} ${t('app.daily_tips')}`, description: name }
    }
  }
  // Types without a case, or no type at all, get a row with neither label nor title.
  return { ...row, description: name }
}

/** Its screen; a tip has pictures in place of one. */
export function favouriteScreen({
  type,
  activityId,
  planExtId,
  lessonExtId,
  sourceData = {},
}: CollectedItem) {
  const { lessonCode, versionId, topicExtId, toolExtId } = sourceData
  switch (type) {
    case ToolbarCode.Lesson:
    case ToolbarCode.Article:
      return { path: paths.Lesson, query: { code: lessonCode, versionId } }
    case ToolbarCode.Topic:
      return { path: paths.Topic, query: { id: topicExtId } }
    case ToolbarCode.Tool:
      // The place where the tool was collected is in the item itself, the tool's own id in
      // `sourceData`.
      return { path: paths.ToolDetail, query: { activityId, planExtId, lessonExtId, toolExtId } }
  }
  return undefined
}
