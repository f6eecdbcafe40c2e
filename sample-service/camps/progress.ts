// How far somebody is in a camp: what each path still asks for.
import type {
  ConfigItem,
  FinishLesson,
  PathFinishInfo,
  Unfinished,
} from '../../src/views/camps/progress/types'
import { countDone, isLate, isLocked, isRequired, itemsOf, makeUpDay, pathsOf } from './paths'
import type { StoredPath } from '../data/campPaths'
import { CALLS, GROUP_TALKS, TOPICS, type StoredCriterion } from '../data/campProgress'
import type { StoredItem } from '../data/pathItems'
import type { StoredCamp } from '../data/camps'
import { hasDone } from '../done'
import type { SampleService } from '../service'

/**
 * Measures a learner against the criteria of each path in a camp and decides from that whether the
 * camp is finished. itemsFor picks the items that a criterion counts, and countFor turns them into
 * done and needed numbers. progressOf builds a status for each path out of these, and hasGraduated
 * reads it for camps that go by criteria. Sets of topics take their own way through studiesOf, as
 * they are met by choice and not item by item.
 */
const YES = 1
const NO = 2
const GRADUATED = 3
const MAKING_UP = 6
const ONLINE_COURSES = 14

const nameOf = ({ name, title, themename }: StoredItem) => name ?? title ?? themename ?? ''

/** The things on a path that a criterion counts. */
function itemsFor(
  { data }: SampleService,
  userId: string,
  path: StoredPath,
  criterion: StoredCriterion,
): StoredItem[] {
  // A call may name an item by either of its two ids.
  const isCalled = ({ themeId, oneId }: StoredItem) =>
    data.calls.some((call) => call.userId === userId && [themeId, oneId].includes(call.id))
  // isRequired on a criterion has three states: true takes compulsory items, false takes the
  // others, and undefined takes both.
  return itemsOf([path]).filter(
    (item) =>
      criterion.kinds.includes(item.toolbarCode) &&
      (criterion.isRequired === undefined || criterion.isRequired === isRequired(item)) &&
      (criterion.defineType !== CALLS || isCalled(item)),
  )
}

/** On a path that is still locked nobody has done anything, whatever they know from elsewhere. */
const isDoneOn = (service: SampleService, userId: string, path: StoredPath, { itemId }: StoredItem) =>
  !isLocked(path) && hasDone(service, userId, itemId)

/** The sets of topics that a path asks for, with what is left to choose from. */
function studiesOf(service: SampleService, userId: string, { planPathId }: StoredPath): FinishLesson[] {
  return (service.data.topicStudies[planPathId] ?? []).map(({ name, topics }) => {
    // One topic with all its lessons done is enough for the set. With topic A of two lessons and
    // topic B of one, finishing B's lesson leaves remainingNum at 0, while one lesson of A leaves
    // it at 1.
    const isStudied = topics.some(({ lessons }) => lessons.every((code) => hasDone(service, userId, code)))
    return {
      name,
      isFinish: isStudied ? YES : NO,
      remainingNum: isStudied ? 0 : 1,
      extensions: topics.map((topic) => ({ name: topic.name })),
    }
  })
}

/**
 * A criterion that matches nothing on the path is dropped unless it is marked isAlways. The one
 * for topics is kept apart from campCriteria and joins at the end, where the path has an entry in
 * topicStudies.
 */
export function criteriaOf(service: SampleService, userId: string, path: StoredPath): StoredCriterion[] {
  const { campCriteria, topicCriterion, topicStudies } = service.data
  const asked = campCriteria.filter(
    (criterion) => criterion.isAlways || itemsFor(service, userId, path, criterion).length,
  )
  return topicStudies[path.planPathId] ? [...asked, topicCriterion] : asked
}

/** How much of a criterion is done, and how much it takes. */
export function countFor(
  service: SampleService,
  userId: string,
  path: StoredPath,
  criterion: StoredCriterion,
): Pick<ConfigItem, 'userFinshNum' | 'countNum'> {
  const isDone =
    criterion.defineType === TOPICS
      ? studiesOf(service, userId, path).map(({ isFinish }) => isFinish === YES)
      : itemsFor(service, userId, path, criterion).map((item) => isDoneOn(service, userId, path, item))
  // `most` caps both numbers. With five items, four done and a most of 3, the result is 3 of 3;
  // with two done it is 2 of 3. A criterion without items gives 0 of 0, which progressOf takes as
  // met.
  const countNum = Math.min(isDone.length, criterion.most ?? isDone.length)
  return { userFinshNum: Math.min(isDone.filter(Boolean).length, countNum), countNum }
}

/**
 * Goes through campCriteria alone, so sets of topics never show up here. The result has one key
 * for each list name; if two criteria name the same list, the later one replaces the earlier.
 * `most` plays no part, so a criterion that is already met can still list items.
 */
function missingOn(service: SampleService, userId: string, path: StoredPath): Unfinished {
  const lists = service.data.campCriteria.flatMap((criterion) => {
    const missing = itemsFor(service, userId, path, criterion).filter(
      (item) => !isDoneOn(service, userId, path, item),
    )
    // For group talks the later spread replaces the name by that of the module, and the item's own
    // name moves to clockInName. The module is found by object identity, which works because the
    // items come from this very path and aren't copied.
    const entries = missing.map((item) => ({
      name: nameOf(item),
      title: nameOf(item),
      ...(criterion.defineType === GROUP_TALKS && {
        type: 1,
        name: path.modules.find(({ items }) => items.includes(item))!.name,
        clockInName: nameOf(item),
      }),
    }))
    // The double brackets are needed: flatMap takes one level off and leaves the pairs that
    // Object.fromEntries expects.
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
      const finishStatus = counts.userFinshNum === counts.countNum ? YES : NO
      return {
        ...{ defineType, defineName, customizeContent, demandContent: customizeContent },
        ...{ ...counts, finishStatus },
      }
    })
    // A path without criteria counts as met, since every() is true of an empty list. Being met is
    // tested before being late, so a path completed after its end is still GRADUATED.
    const isMet = configItems.every(({ finishStatus }) => finishStatus === YES)
    return {
      activityId,
      planExtId: plan?.planCode,
      planPathId: path.planPathId,
      planPathName: path.name,
      pathFinishStatus: isMet ? GRADUATED : isLate(path) ? MAKING_UP : 1,
      configStartTime: path.startTime,
      configEndTime: path.endTime,
      delayTime: makeUpDay(path),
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
  // Without this, a camp with nothing on its paths would pass the next test as 0 of 0.
  if (!items.length) return false
  if (finishType === BY_CERTIFICATES) return countDone(service, userId, items) === items.length
  return progressOf(service, userId, camp).every(({ pathFinishStatus }) => pathFinishStatus === GRADUATED)
}

/** What the sheet of a criterion lists: lessons, or sets of topics. */
export function listFor(service: SampleService, userId: string, path: StoredPath, defineType: number) {
  // The defineType must be one that criteriaOf gives for this path; with another one, nothing is
  // found and the call throws.
  const criterion = criteriaOf(service, userId, path).find((one) => one.defineType === defineType)!
  const lessons = itemsFor(service, userId, path, criterion).map((item): FinishLesson => ({
    ...{ name: nameOf(item), lessonCode: item.lessonCode, versionId: item.versionId, tags: item.tags },
    isFinish: isDoneOn(service, userId, path, item) ? YES : NO,
  }))
  return {
    title: criterion.defineName,
    items: defineType === ONLINE_COURSES ? lessons : studiesOf(service, userId, path),
  }
}
