import type { LessonItem, LessonSection } from '@/components/lesson/types'
import { ToolbarCode } from '@/core/service/kinds'

/** An item that holds others, which have ids, links and completion of their own. */
interface ItemGroup extends LessonItem {
  items: LessonItem[]
}

const isGroup = (item: LessonItem): item is ItemGroup =>
  item.toolbarCode === ToolbarCode.TopicConversationGroup

/** Looks an item up by its id, also inside a group; `outer` is that group, or the item itself. */
export function findItem(sections: LessonSection[] = [], lessonWorkshopId: string | number) {
  const id = String(lessonWorkshopId)
  for (const section of sections) {
    for (const outer of section.content) {
      const items = isGroup(outer) ? [outer, ...outer.items] : [outer]
      const item = items.find((one) => String(one.lessonWorkshopId) === id)
      if (item) return { section, outer, item }
    }
  }
  return undefined
}
