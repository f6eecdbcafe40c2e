// Makes of a lesson as it came what the page and its blocks show.
import type { LessonDetail, LessonFrame, LessonItem } from '@/components/lesson/types'
import { relativeAssetPath } from '@/core/navigation/addresses'
import { ToolbarCode } from '@/core/service/kinds'
import { dropNulls } from '@/core/service/nulls'
import { t, tIn, type LangCode } from '@/i18n'
import type { LessonReply } from './api'
import { languageOf } from './language'

const FOLDABLE = 1

interface ItemParts extends LessonItem {
  defaultSubtitle?: string
  videos?: { defaultSubtitle?: string }[]
  exts?: { id?: number }[]
  content?: unknown
  options?: unknown[]
  questions?: { options?: unknown[] }[]
  questionList?: { options?: unknown[] }[]
  items?: LessonItem[]
}

function numberParts(item: ItemParts): void {
  item.exts?.forEach((part, i) => (part.id = i + 1))
}

const ITEM_CHANGES: Partial<Record<number, (item: ItemParts, language: LangCode) => void>> = {
  [ToolbarCode.Video]: (item, language) => (item.defaultSubtitle = language),
  [ToolbarCode.VideoCombination]: (item, language) =>
    item.videos?.forEach((video) => (video.defaultSubtitle = language)),
  [ToolbarCode.Digest](item, language) {
    const label = language === 'en' ? tIn('en', 'app.summary') : t('app.summary')
    item.content = String(item.content ?? '').replace(
      /<p(\s[^>]*)?>/,
      `<p><span class="digest">${label}: </span>`,
    )
  },
  [ToolbarCode.Dropdown]: numberParts,
  [ToolbarCode.Pages]: numberParts,
}

/** The lists without which an item is nothing, by its kind. */
const MAIN_LISTS: Partial<Record<number, keyof ItemParts>> = {
  [ToolbarCode.Reflection]: 'questions',
  [ToolbarCode.Survey]: 'questions',
  [ToolbarCode.RadioChoiceFeedback]: 'options',
  [ToolbarCode.MultipleChoice]: 'options',
  [ToolbarCode.RadioChoice]: 'options',
  [ToolbarCode.RadioChoiceGroup]: 'questionList',
  [ToolbarCode.ShortGroup]: 'questionList',
  [ToolbarCode.TrueOrFalseGroup]: 'questionList',
  [ToolbarCode.MultipleChoiceGroup]: 'questionList',
  [ToolbarCode.ContextMultipleChoiceGroup]: 'questionList',
  [ToolbarCode.TopicConversationGroup]: 'items',
}

/** One that lacks what it is about leaves a gap; its neighbours stay. */
function isDrawable(item: ItemParts): boolean {
  const list = MAIN_LISTS[item.toolbarCode]
  return !list || Array.isArray(item[list])
}

function prepareItem(item: ItemParts, language: LangCode): LessonItem {
  for (const question of [...(item.questionList ?? []), ...(item.questions ?? [])]) question.options ??= []
  ITEM_CHANGES[item.toolbarCode]?.(item, language)
  return item
}

/** The service sends an empty record for what a lesson doesn't have. */
const known = <T extends object>(record: T | undefined) =>
  record && Object.keys(record).length ? record : undefined

export function prepareLesson(record: LessonReply): LessonDetail {
  // The reviews of an assessment and the cells of a table go by their places.
  const reply = dropNulls(record, ['shortAnswer', 'froms'])
  const { topic, lastLesson, nextLesson, planExtension } = reply.extension ?? {}
  const sections = (reply.content?.sections ?? []).map((section) => ({
    ...section,
    isFoldOpen: section.isFold !== FOLDABLE,
    content: (section.content ?? []).filter(isDrawable).map((item) => prepareItem(item, languageOf(reply))),
  }))
  return {
    ...reply,
    content: { lessonFrameId: reply.content?.lessonFrameId ?? '', sections },
    abilityPath: reply.abilityPath?.planName ? reply.abilityPath : undefined,
    extension: {
      topic: known(topic) && {
        ...topic!,
        icon: topic!.icon && relativeAssetPath(`/static/images/svg/${topic!.icon}`),
      },
      lastLesson: known(lastLesson),
      nextLesson: known(nextLesson),
      planExtension,
    },
  }
}

/** The frame to start with: the one that the address names, else the one opened last, else the first. */
export function chooseFrame(frames: LessonFrame[], named?: string, openedLast?: string) {
  return frames.find(({ lessonFrameId }) => lessonFrameId === (named || openedLast)) ?? frames[0]
}
