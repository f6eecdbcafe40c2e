// What learners have opened and finished.
import { ToolbarCode } from '../src/core/kinds'
import type { Call } from './call'
import { firstMedal } from './data/awards'
import type { StoredLesson } from './data/lessons'
import { newcomer, wang } from './data/people'
import { notify, Tab } from './notify'
import type { SampleService } from './service'
import { inLang, now } from './values'

/** A lesson, or one of the catalogue with the texts of another. */
export function findLesson({ data }: SampleService, code: string): StoredLesson | undefined {
  const find = (wanted = code) => data.lessons.find(({ lessonCode }) => lessonCode === wanted)
  const texts = find(data.catalogueTexts[code])
  if (!texts || find()) return find()
  const {
    name = '',
    intro = '',
    adviceTime = 0,
    toolbarCode,
  } = data.catalogue.find(({ resourcesExtId }) => resourcesExtId === code)!
  const lessonType = toolbarCode === ToolbarCode.Article ? 2 : 1
  return { ...texts, lessonCode: code, name, introduction: intro, adviceTime, lessonType }
}

/** The latest first, each lesson once. */
export function noteOpened({ data }: SampleService, { visitor }: Call, lessonCode: string): void {
  if (!visitor) return
  const { userId } = visitor
  const known = data.openedLessons.findIndex((one) => one.userId === userId && one.lessonCode === lessonCode)
  if (known >= 0) data.openedLessons.splice(known, 1)
  data.openedLessons.unshift({ userId, lessonCode })
}

/** What was opened since the service runs, then what people had opened before. */
export function studiedLessons(service: SampleService, userId: string) {
  const { data } = service
  const open = data.lessons.filter(({ closed, adviceTime }) => !closed && adviceTime)
  const opened = data.openedLessons
    .filter((one) => one.userId === userId)
    .map(({ lessonCode }) => findLesson(service, lessonCode)!)
  return [...new Set([...opened, ...(userId === newcomer.userId ? [] : open)])]
}

export const hasFinished = ({ data }: SampleService, { visitor }: Call, lessonCode: string) =>
  data.finishedDays.some(({ userId, lessons }) => userId === visitor?.userId && lessons.includes(lessonCode))

export function noteFinished(service: SampleService, call: Call, lessonCode: string): void {
  if (hasFinished(service, call, lessonCode)) return
  const { finishedDays, medals } = service.data
  const { userId } = call.user
  if (!call.own(finishedDays).length && !call.own(medals).length) {
    const medal = firstMedal(call.user)
    medals.unshift(medal)
    notify(service, userId, Tab.Learning, wang, {
      type: 154,
      oneId: medal.ubadgeId,
      name: inLang({ zh: '你获得了一枚徽章', en: 'You earned a badge' }),
      displayName: call.user.displayName,
      activityName: findLesson(service, lessonCode)?.name,
      zsStatus: 1,
    })
  }
  const today = finishedDays.find(
    (one) => one.userId === userId && one.dateString.startsWith(now().slice(0, 10)),
  )
  if (today) today.lessons.unshift(lessonCode)
  else finishedDays.unshift({ userId, dateString: now(), lessons: [lessonCode] })
}

/** Somebody has answered a theme, handed in a task or held a discussion: it is done on the paths of camps, too. */
export function noteDone({ data }: SampleService, userId: string, ids: string[]): void {
  const items = data.campPaths.flatMap(({ modules }) => modules.flatMap((part) => part.items))
  for (const { itemId, themeId, dtId, ttId, seminarId } of items)
    if ([themeId, dtId, ttId, seminarId].some((id) => id && ids.includes(id)))
      data.doneItems.push({ userId, itemId })
}

/** 2 until the learner has been congratulated on the lesson. */
export const readMark = (
  service: SampleService,
  call: Call,
  lesson: { lessonCode: string; isRead: number },
) =>
  call.visitor?.userId === newcomer.userId && !hasFinished(service, call, lesson.lessonCode)
    ? 2
    : lesson.isRead
