import type { LessonItem, LessonSection } from '@/components/lesson/types'
import { ToolbarCode } from '@/core/service/kinds'

/** An item that holds others, which have ids, links and completion of their own. */
interface ItemGroup extends LessonItem {
  items: LessonItem[]
}

const isGroup = (item: LessonItem): item is ItemGroup =>
  item.toolbarCode === ToolbarCode.TopicConversationGroup

/** Looks an item up by its id, also inside a group. */
export function findItem(sections: LessonSection[] = [], lessonWorkshopId: string | number) {
  const id = String(lessonWorkshopId)
  for (const section of sections) {
    const items = section.content.flatMap((item) => (isGroup(item) ? [item, ...item.items] : item))
    const item = items.find((one) => String(one.lessonWorkshopId) === id)
    if (item) return { section, item }
  }
  return undefined
}
