// Items of lessons as each learner finds them. How to write some: data/lessons/items/types.ts.
import type { LessonItem, LessonJob } from '../src/components/lesson/types'
import { found, type Call } from './call'
import type { StoredSection } from './data/lessons'
import type { SampleItem } from './data/lessons/items/types'
import type { SampleService } from './service'
import { withTheme } from './themes'

/** What of an item is the caller's own; change it in place. */
export function ownPart<Item extends LessonItem>(
  { data }: SampleService,
  { user }: Call,
  { lessonWorkshopId }: Item,
): Partial<Item> {
  const parts = (data.ownParts[lessonWorkshopId] ??= {})
  return (parts[user.userId] ??= {}) as Partial<Item>
}

/** The item with these members, such as the id of its question. */
export function itemWith<Item extends LessonItem>({ data }: SampleService, members: Partial<Item>): Item {
  const items = data.lessons.flatMap(({ frames }) =>
    frames[1].flatMap(({ sections }) => sections.flatMap(({ content }) => content as Item[])),
  )
  const names = Object.keys(members) as (keyof Item)[]
  return found(items.find((one) => names.every((name) => one[name] === members[name])))
}

export const showItem = (service: SampleService, call: Call, item: SampleItem): LessonItem =>
  withTheme(service, call, Object.assign({ ...item, own: undefined }, ownPart(service, call, item)))

/** What there is to do in a section, and what of it is done. */
export const jobsOf = (service: SampleService, call: Call, { content }: StoredSection): LessonJob[] =>
  content
    .map((item) => showItem(service, call, item))
    .filter(({ isUnitFinish }) => isUnitFinish)
    .map(({ lessonWorkshopId, toolbarCode, isUnitFinish }) => ({
      lessonWorkshopId,
      toolbarCode: String(toolbarCode),
      isFinish: isUnitFinish!,
    }))
