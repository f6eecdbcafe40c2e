// What earns points in a camp: things done on its path, Aha for what was written there, and leading others.
import type { PointRecord } from '../../src/views/camps/progress/types'
import { isLocked, itemsOf, pathsOf } from './paths'
import { POINTS } from '../data/campProgress'
import type { StoredCamp } from '../data/camps'
import { doneBy } from '../done'
import { personOf } from '../everyone'
import type { SampleService } from '../service'
import { inLang } from '../values'

/**
 * Turns what a learner has done in one camp into a dated list of point records, and that list into
 * a score. pointsOf gathers three kinds of record from the service's data, and scoreOf adds up
 * those same rows, so the total can't differ from the list. Nothing is stored: each call works it
 * all out again. The Aha count rests on isMentor being set, true or false, on Aha rows alone.
 */
export interface Points extends PointRecord {
  numValue: number
  addTime: string
  /** Set for an Aha. */
  isMentor?: boolean
}

const ahaFrom = (name: string) => inLang({ zh: `${name}送出的 Aha`, en: `Aha from ${name}` })

/** Posts in the camp's community, topics and debates. */
function postsIn(service: SampleService, { activityId, munityId }: StoredCamp, author: string) {
  const themes = itemsOf(pathsOf(service, activityId)).flatMap(({ themeId }) => themeId ?? [])
  const isHere = (place: string) => place === munityId || themes.includes(place)
  // Posts with a rootUgcId are left out. A post that stands in several places of the camp still
  // counts once.
  return service.data.posts.filter(
    ({ userId, rootUgcId, places }) => userId === author && !rootUgcId && places.some(isHere),
  )
}

/** The latest first. */
export function pointsOf(service: SampleService, camp: StoredCamp, userId: string): Points[] {
  // What is still locked earns nothing, whatever they know from elsewhere.
  const paths = pathsOf(service, camp.activityId).filter((path) => !isLocked(path))
  // Keyed by id, so that an item standing on two open paths earns its points once.
  const items = new Map(itemsOf(paths).map((item) => [item.itemId, item]))
  const done = doneBy(service, userId).flatMap(({ id, addTime }): Points[] => {
    const item = items.get(id)
    if (!item) return []
    const userResourceInfo = item.name ?? item.title ?? item.themename
    const userPointInfo = inLang({ zh: '完成一项', en: 'Something done' })
    return [{ numValue: POINTS.done, userPointInfo, userResourceInfo, addTime }]
  })
  // One record for each giver: a post with an Aha from a mentor and two from classmates gives
  // three rows, all dated by the post.
  const aha = postsIn(service, camp, userId).flatMap(({ ahaUsers = [], shareContent, addTime }) =>
    ahaUsers.map(({ userId: giver, isMentor }): Points => ({
      numValue: isMentor ? POINTS.mentor : POINTS.classmate,
      userPointInfo: ahaFrom(personOf(service, giver).displayName),
      userResourceInfo: camp.name,
      extention: shareContent,
      addTime: String(addTime),
      isMentor: !!isMentor,
    })),
  )
  const led = service.data.subDiscussions
    .filter(
      ({ seminarId, summary, members }) => summary && items.has(seminarId) && members[0]?.userId === userId,
    )
    .map(({ title, startTime }): Points => ({
      numValue: POINTS.leader,
      userPointInfo: inLang({ zh: '主持小组研讨', en: 'Led a group talk' }),
      userResourceInfo: title,
      addTime: startTime,
    }))
  // Times are compared as text, so the three kinds must write them in one format that sorts by
  // date.
  return [...done, ...aha, ...led].sort((a, b) => b.addTime.localeCompare(a.addTime))
}

export function scoreOf(service: SampleService, camp: StoredCamp, userId: string) {
  const rows = pointsOf(service, camp, userId)
  return {
    points: rows.reduce((sum, { numValue }) => sum + numValue, 0),
    aha: rows.filter(({ isMentor }) => isMentor !== undefined).length,
  }
}
