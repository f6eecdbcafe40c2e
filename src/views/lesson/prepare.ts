// Makes of a lesson as it came what the page and its blocks show.
import type { LessonDetail, LessonFrame, LessonItem } from '@/components/lesson/types'
import { relativeAssetPath } from '@/core/navigation/addresses'
import { ToolbarCode } from '@/core/service/kinds'
import { t, tIn, type LangCode } from '@/i18n'
import type { LessonReply } from './api'
import { languageOf } from './language'

const FOLDABLE = 1

interface ItemParts extends LessonItem {
  defaultSubtitle?: string
  videos?: { defaultSubtitle?: string }[]
  exts?: { id?: number }[]
  content?: unknown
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

/** The service sends an empty record for what a lesson doesn't have. */
const known = <T extends object>(record: T | null | undefined) =>
  record && Object.keys(record).length ? record : undefined

export function prepareLesson(reply: LessonReply): LessonDetail {
  const { topic, lastLesson, nextLesson, planExtension } = reply.extension ?? {}
  for (const section of reply.content.sections) {
    section.isFoldOpen = section.isFold !== FOLDABLE
    for (const item of section.content) ITEM_CHANGES[item.toolbarCode]?.(item, languageOf(reply))
  }
  return {
    ...reply,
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
