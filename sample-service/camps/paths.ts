// The paths of the camps: what a learner has done there, and what is open.
import { ToolbarCode } from '../../src/core/service/kinds'
import type { Call } from '../call'
import type { StoredPath } from '../data/campPaths'
import { compulsory, type StoredItem, type StoredModule } from '../data/pathItems'
import { hasDone } from '../done'
import type { SampleService } from '../service'
import { day, now } from '../values'

export const pathsOf = ({ data }: SampleService, camp: string) =>
  data.campPaths.filter(({ activityId }) => activityId === camp)
export const itemsOf = (paths: StoredPath[]): StoredItem[] =>
  paths.flatMap(({ modules }) => modules.flatMap(({ items }) => items))

/** The path on which a task, lesson or topic stands. */
export const pathWith = ({ data }: SampleService, id: string) =>
  data.campPaths.find((path) => itemsOf([path]).some(({ itemId }) => itemId === id))

export const isRequired = ({ tags }: StoredItem) =>
  !!tags?.some(({ teachingTagId }) => teachingTagId === compulsory.teachingTagId)

export const isLate = ({ endTime }: StoredPath) => !!endTime && endTime < now()
export const isLocked = ({ unlockTime }: StoredPath) => !!unlockTime && unlockTime > now()
/** The last day to make up for what is late */
export const makeUpDay = ({ endTime }: StoredPath) => endTime && day(7, '23:59', endTime)
/** By when the things on a path are to be done. */
export const dueOf = ({ data }: SampleService, path: StoredPath): string =>
  (isLate(path) ? makeUpDay(path) : path.endTime) ??
  data.camps.find(({ activityId }) => activityId === path.activityId)!.endTime

export const countDone = (service: SampleService, userId: string, items: StoredItem[]) =>
  items.filter(({ itemId }) => hasDone(service, userId, itemId)).length

/** All that stands before a module or an item in its camp. */
function before({ data }: SampleService, place: StoredModule | StoredItem): StoredItem[] {
  const home = data.campPaths.find(({ modules }) =>
    modules.some((part) => part === place || part.items.some((item) => item === place)),
  )!
  const modules = data.campPaths
    .filter(({ activityId }) => activityId === home.activityId)
    .flatMap((path) => path.modules)
  const items = modules.flatMap((part) => part.items)
  return items.slice(0, items.indexOf('items' in place ? place.items[0]! : place))
}

export function isModuleOpen(service: SampleService, { user }: Call, part: StoredModule): boolean {
  if (!part.opensAt) return true
  const items = before(service, part)
  return 100 * countDone(service, user.userId, items) >= part.opensAt * items.length
}

/** The path on show doesn't hear of these: it would keep what comes after them closed. */
const WITHOUT_SCREEN: number[] = [ToolbarCode.Link, ToolbarCode.Video]

/** Whether what stands above it is done, where it waits for that. What was done elsewhere doesn't wait. */
export function isItemNext(service: SampleService, { user }: Call, item: StoredItem): boolean {
  if (hasDone(service, user.userId, item.itemId)) return true
  const last =
    item.isNext && before(service, item).findLast((one) => !WITHOUT_SCREEN.includes(one.toolbarCode))
  return !last || hasDone(service, user.userId, last.itemId)
}
