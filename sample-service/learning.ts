// What learners have opened and finished.
import { ToolbarCode } from '../src/core/service/kinds'
import { isTracked } from '../src/views/lesson/completion'
import { finish, giveMedal } from './finish'
import type { Call } from './call'
import { firstMedal } from './data/awards'
import { copyFor, type StoredLesson } from './data/lessons'
import { newcomer } from './data/people'
import type { StoredPost } from './data/posts'
import { doneBy, hasDone } from './done'
import { doneRight, jobsOf } from './lessonItems'
import type { SampleService } from './service'
import { inLang, now } from './values'

const LESSON_POINTS = 20
/** So much of a lesson is done once it is open, in percent. */
const BEGUN = 5

/** A lesson, or one of the catalogue with the texts of another. */
export function findLesson(service: SampleService, code: string): StoredLesson | undefined {
  const { catalogue, catalogueLessons, catalogueTexts, lessons } = service.data
  const known = [...lessons, ...catalogueLessons].find(({ lessonCode }) => lessonCode === code)
  const texts = lessons.find(({ lessonCode }) => lessonCode === catalogueTexts[code])
  if (known || !texts) return known
  const {
    name = '',
    intro = '',
    adviceTime = 0,
    toolbarCode,
  } = catalogue.find(({ resourcesExtId }) => resourcesExtId === code)!
  const lessonType = toolbarCode === ToolbarCode.Article ? 2 : 1
  const names = {
    lessonCode: code,
    name,
    introduction: intro,
    adviceTime,
    lessonType,
    abilityPath: undefined,
  }
  const lesson = { ...copyFor(code, texts), ...names }
  catalogueLessons.push(lesson)
  fillIn(service, lesson)
  return lesson
}

/** Who had finished a lesson when the service began has done what it asks for. */
export function fillIn({ data }: SampleService, { frames, lessonCode }: StoredLesson): void {
  const jobs = frames[1]
    .flatMap(({ sections }) => sections.flatMap(({ content }) => content))
    .filter(({ isUnitFinish }) => isUnitFinish)
  for (const { userId } of data.done.filter(({ id }) => id === lessonCode))
    for (const job of jobs) (data.ownParts[job.lessonWorkshopId] ??= {})[userId] = doneRight(job)
}

/** What people say below a lesson, or about something in it. */
export const isAbout = (lesson: string, { finalResourcesInfo, places, rootUgcId }: StoredPost) =>
  !rootUgcId && (places.includes(lesson) || finalResourcesInfo?.lesson?.lessonExtId === lesson)

export const countPosts = ({ data }: SampleService, lesson: string) =>
  data.posts.filter((post) => isAbout(lesson, post)).length

/** Topics are named where learners are certified in them, or by their lessons. */
export const topicNameOf = ({ data }: SampleService, id: string) =>
  data.passportTopics.find(({ topicExtId }) => topicExtId === id)?.name ??
  data.lessons.find(({ topic }) => topic.topicExtId === id)?.topic.topicName ??
  data.catalogue.find(({ resourcesExtId }) => resourcesExtId === id)?.name

/** The latest first, each lesson once. */
export function noteOpened({ data }: SampleService, { visitor }: Call, lessonCode: string): void {
  if (!visitor) return
  const { userId } = visitor
  const known = data.openedLessons.findIndex((one) => one.userId === userId && one.lessonCode === lessonCode)
  if (known >= 0) data.openedLessons.splice(known, 1)
  data.openedLessons.unshift({ userId, lessonCode, addTime: now() })
  data.answeredNow[userId] = []
}

export const hasFinished = (service: SampleService, { visitor }: Call, lessonCode: string) =>
  hasDone(service, visitor?.userId, lessonCode)

const finishedBy = (service: SampleService, userId: string) =>
  doneBy(service, userId).filter(({ id }) => findLesson(service, id))

/** The latest first. */
function byDay(lessons: { id: string; addTime: string }[]) {
  const days: { dateString: string; lessons: string[] }[] = []
  for (const { id, addTime } of lessons) {
    const day = days.at(-1)
    if (day?.dateString.slice(0, 10) === addTime.slice(0, 10)) day.lessons.push(id)
    else days.push({ dateString: addTime, lessons: [id] })
  }
  return days
}

export const finishedDays = (service: SampleService, userId: string) => byDay(finishedBy(service, userId))

/** What was opened since the service runs, and what was finished before. */
export function studiedDays(service: SampleService, userId: string) {
  const opened = service.data.openedLessons
    .filter((one) => one.userId === userId)
    .map(({ lessonCode: id, addTime }) => ({ id, addTime }))
  const before = finishedBy(service, userId).filter(({ id }) => !opened.some((one) => one.id === id))
  return byDay([...opened, ...before].sort((a, b) => b.addTime.localeCompare(a.addTime)))
}

/** What somebody gets for a lesson. */
export const pointsFor = ({ name }: StoredLesson, userId: string, addTime: string) => ({
  userId,
  reason: inLang({ zh: '完成课程', en: 'Lesson completed' }),
  sourceName: name,
  addTime,
  numValue: LESSON_POINTS,
})

function noteFinished(service: SampleService, call: Call, lessonCode: string): void {
  if (hasFinished(service, call, lessonCode)) return
  const { userId } = call.user
  const isFirst = !finishedDays(service, userId).length && !call.own(service.data.medals).length
  const lesson = findLesson(service, lessonCode)!
  if (isFirst) giveMedal(service, call.user, firstMedal(call.user, lesson), lesson.name)
  finish(service, userId, lessonCode)
  service.data.points.unshift(pointsFor(lesson, userId, now()))
}

/** Nothing for the newcomer who hasn't begun to learn. */
export const unlessNew = <T>(service: SampleService, call: Call, rows: T[]): T[] =>
  call.visitor?.userId === newcomer.userId && !studiedDays(service, newcomer.userId).length ? [] : rows

/** The exercises of a lesson; what is to be done at work counts where there are none. */
function jobsIn(service: SampleService, call: Call, { frames }: StoredLesson) {
  const jobs = frames[1].flatMap(({ lessonFrameId, sections }) =>
    sections.flatMap((section) =>
      jobsOf(service, call, section).map((job) => ({ ...job, lessonFrameId, isDone: job.isFinish === 1 })),
    ),
  )
  const exercises = jobs.filter(isTracked)
  return exercises.length ? exercises : jobs
}

/** How much of a lesson the learner has done, in percent. One that only has texts is done once it is open. */
export function lessonRate(service: SampleService, call: Call, lessonCode: string): number {
  if (hasFinished(service, call, lessonCode)) return 100
  if (!call.own(service.data.openedLessons).some((one) => one.lessonCode === lessonCode)) return 0
  const jobs = jobsIn(service, call, findLesson(service, lessonCode)!)
  const done = jobs.filter(({ isDone }) => isDone).length
  return jobs.length ? Math.max(Math.round((100 * done) / jobs.length), BEGUN) : 100
}

/** Finishes what the learner has opened and done to the end. */
export function countLessons(service: SampleService, call: Call): void {
  for (const { lessonCode } of call.own(service.data.openedLessons))
    if (lessonRate(service, call, lessonCode) === 100) noteFinished(service, call, lessonCode)
}

/** Somebody has written there: an answer to a topic or debate is something done, a post elsewhere isn't. */
export function noteDone(service: SampleService, userId: string, places: string[]): void {
  const { courseThemes, debates, themes } = service.data
  const asked = [...courseThemes, ...debates, ...themes.map(({ theme }) => theme)]
  const answered = asked.filter((one) => [one.themeId, one.oneId].some((id) => id && places.includes(id)))
  finish(service, userId, ...new Set(answered.map(({ themeId }) => themeId)))
}

/**
 * 2 lets the page congratulate as soon as the exercises of the frame are done, until the learner has closed that
 * popup. It is for the end of the lesson: nothing else may be left.
 */
export function readMark(service: SampleService, call: Call, lesson: StoredLesson, frameId: string): number {
  if (call.own(service.data.congratulated).some(({ id }) => id === lesson.lessonCode)) return 1
  const left = jobsIn(service, call, lesson).filter(({ isDone }) => !isDone)
  return left.every((job) => isTracked(job) && job.lessonFrameId === frameId) ? 2 : 1
}
