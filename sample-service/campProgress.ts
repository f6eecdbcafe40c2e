// How far somebody is in a camp: what each path still asks for.
import type { ConfigItem, FinishLesson, PathFinishInfo, Unfinished } from '../src/views/camps/progress/types'
import { countDone, itemsOf, pathsOf } from './campPaths'
import type { StoredPath } from './data/campPaths'
import { CALLS, GROUP_TALKS, TOPICS, type StoredCriterion } from './data/campProgress'
import type { StoredItem } from './data/pathItems'
import type { StoredCamp } from './data/camps'
import { hasDone } from './done'
import { paceOf } from './pace'
import type { SampleService } from './service'
import { day } from './values'

/**
 * Both values are truthy, so a flag has to be compared with `=== YES`; a plain truth test would
 * take NO for done.
 */
const YES = 1
const NO = 2
const GRADUATED = 3
const MAKING_UP = 6
const REQUIRED = 'tag-compulsory'
const ONLINE_COURSES = 14

const nameOf = ({ name, title, themename }: StoredItem) => name ?? title ?? themename ?? ''

/** The things on a path that a criterion counts. */
function itemsFor(
  { data }: SampleService,
  userId: string,
  path: StoredPath,
  { defineType, kinds, isRequired }: StoredCriterion,
): StoredItem[] {
  // A call belongs to an item when its id is the item's `themeId` or its `oneId`, and only calls
  // of this user count.
  const isCalled = ({ themeId, oneId }: StoredItem) =>
    data.calls.some((call) => call.userId === userId && [themeId, oneId].includes(call.id))
  const hasTag = ({ tags }: StoredItem) => !!tags?.some(({ teachingTagId }) => teachingTagId === REQUIRED)
  // An undefined `isRequired` takes items with and without the tag, while false takes only those
  // without it. For CALLS the result depends on the user too: the same path can give one learner
  // two items and another none.
  return itemsOf([path]).filter(
    (item) =>
      kinds.includes(item.toolbarCode) &&
      (isRequired === undefined || isRequired === hasTag(item)) &&
      (defineType !== CALLS || isCalled(item)),
  )
}

/** The sets of topics that a path asks for, with what is left to choose from. */
function studiesOf(service: SampleService, userId: string, { planPathId }: StoredPath): FinishLesson[] {
  return (service.data.topicStudies[planPathId] ?? []).map(({ name, topics }) => {
    // One topic with all of its lessons done completes the set. With topics of lessons [a, b] and
    // [c], having done c alone is enough, and `remainingNum` goes from 1 to 0.
    const isStudied = topics.some(({ lessons }) => lessons.every((code) => hasDone(service, userId, code)))
    return {
      name,
      isFinish: isStudied ? YES : NO,
      remainingNum: isStudied ? 0 : 1,
      extensions: topics.map((topic) => ({ name: topic.name })),
    }
  })
}

export function criteriaOf(service: SampleService, userId: string, path: StoredPath): StoredCriterion[] {
  const { campCriteria, topicCriterion, topicStudies } = service.data
  // A criterion that matches nothing on this path is dropped unless it is marked `isAlways`. As
  // `itemsFor` looks at the user's calls, two learners may be asked for different criteria on one
  // path.
  const asked = campCriteria.filter(
    (criterion) => criterion.isAlways || itemsFor(service, userId, path, criterion).length,
  )
  return topicStudies[path.planPathId] ? [...asked, topicCriterion] : asked
}

/** How much of a criterion is done, and how much it takes. Who has no account learns at a pace of their own. */
export function countFor(
  service: SampleService,
  userId: string,
  path: StoredPath,
  criterion: StoredCriterion,
): Pick<ConfigItem, 'userFinshNum' | 'countNum'> {
  // One boolean for each thing that counts: a whole set of topics for TOPICS, a single item
  // otherwise.
  const isDone =
    criterion.defineType === TOPICS
      ? studiesOf(service, userId, path).map(({ isFinish }) => isFinish === YES)
      : itemsFor(service, userId, path, criterion).map(({ itemId }) => hasDone(service, userId, itemId))
  // `most` caps what is asked for. With five items and a `most` of 3, `countNum` is 3, and four
  // finished items are reported as 3 of 3. Without the cap on the done ones, the equality test in
  // `progressOf` would fail for whoever did more than was needed.
  const countNum = Math.min(isDone.length, criterion.most ?? isDone.length)
  const hasAccount = service.data.people.some((person) => person.userId === userId)
  const done = hasAccount ? isDone.filter(Boolean).length : Math.round(paceOf(userId) * countNum)
  return { userFinshNum: Math.min(done, countNum), countNum }
}

/**
 * Goes through all camp criteria and ignores `most`, so items may still be listed here after their
 * criterion is met. Each `list` key should belong to one criterion, as a later one replaces an
 * earlier one.
 */
function missingOn(service: SampleService, userId: string, path: StoredPath): Unfinished {
  const lists = service.data.campCriteria.flatMap((criterion) => {
    const missing = itemsFor(service, userId, path, criterion).filter(
      ({ itemId }) => !hasDone(service, userId, itemId),
    )
    // For group talks the spread comes last, so `name` becomes the module's name while `title` and
    // `clockInName` keep the item's. `includes` compares by identity: `itemsOf` must hand on the
    // stored objects, or no module is found.
    const entries = missing.map((item) => ({
      name: nameOf(item),
      title: nameOf(item),
      ...(criterion.defineType === GROUP_TALKS && {
        type: 1,
        name: path.modules.find(({ items }) => items.includes(item))!.name,
        clockInName: nameOf(item),
      }),
    }))
    // `flatMap` removes one level of nesting, which leaves a key and its entries as a pair for
    // `Object.fromEntries`; criteria without a `list` add nothing.
    return criterion.list ? [[criterion.list, entries]] : []
  })
  return Object.fromEntries(lists)
}

export function progressOf(
  service: SampleService,
  userId: string,
  { activityId, plan }: StoredCamp,
): PathFinishInfo[] {
  return pathsOf(service, activityId).map((path) => {
    const configItems = criteriaOf(service, userId, path).map((criterion): ConfigItem => {
      const { defineType, defineName, customizeContent } = criterion
      const counts = countFor(service, userId, path, criterion)
      // A criterion with nothing to count compares 0 with 0 and is met, which can happen to one
      // marked `isAlways`.
      const finishStatus = counts.userFinshNum === counts.countNum ? YES : NO
      return {
        ...{ defineType, defineName, customizeContent, demandContent: customizeContent },
        ...{ ...counts, finishStatus },
      }
    })
    const isMet = configItems.every(({ finishStatus }) => finishStatus === YES)
    // A path without an end is never late. Being met goes first below: a met path gets 3 even
    // after its end, an unmet one 6 after its end and 1 until then.
    const isLate = !!path.endTime && path.endTime < day(0)
    return {
      activityId,
      planExtId: plan?.planCode,
      planPathId: path.planPathId,
      planPathName: path.name,
      pathFinishStatus: isMet ? GRADUATED : isLate ? MAKING_UP : 1,
      configStartTime: path.startTime,
      configEndTime: path.endTime,
      // The last day to make up for what is late
      delayTime: day(4, '23:59'),
      detailedIsOpen: YES,
      configItems,
      ...missingOn(service, userId, path),
    }
  })
}

const BY_CERTIFICATES = 1

/** Camps with criteria leave some things to choice; the others ask for all that is on their path. */
export function hasGraduated(service: SampleService, userId: string, camp: StoredCamp): boolean {
  const { activityId, finishType = BY_CERTIFICATES } = camp
  const items = itemsOf(pathsOf(service, activityId))
  // A camp without items graduates nobody. Without this line the check of the paths could pass
  // with nothing done, because `every` holds for an empty list.
  if (!items.length) return false
  if (finishType === BY_CERTIFICATES) return countDone(service, userId, items) === items.length
  return progressOf(service, userId, camp).every(({ pathFinishStatus }) => pathFinishStatus === GRADUATED)
}

/** What the sheet of a criterion lists: lessons, or sets of topics. */
export function listFor(service: SampleService, userId: string, path: StoredPath, defineType: number) {
  // `defineType` must be one that `criteriaOf` gives for this user and path; otherwise `itemsFor`
  // throws on the undefined criterion.
  const criterion = criteriaOf(service, userId, path).find((one) => one.defineType === defineType)!
  const lessons = itemsFor(service, userId, path, criterion).map((item): FinishLesson => ({
    ...{ name: nameOf(item), lessonCode: item.lessonCode, versionId: item.versionId, tags: item.tags },
    isFinish: hasDone(service, userId, item.itemId) ? YES : NO,
  }))
  return {
    title: criterion.defineName,
    items: defineType === ONLINE_COURSES ? lessons : studiesOf(service, userId, path),
  }
}
