// How far those who learn with a plan have come.
import type { Call } from './call'
import type { StoredPlan } from './data/plans'
import { lessonRate } from './learning'
import { paceOf } from './pace'
import type { SampleService } from './service'

/** What a content of a plan is made of: a topic has many lessons. */
function lessonsOf({ data }: SampleService, id: string): string[] {
  const { planTopics, topicStories, voxenLessons, voxenTopics } = data
  if (!planTopics[id]) return [id]
  if (voxenTopics.some(({ topicExtId }) => topicExtId === id)) return voxenLessons
  const { guides, skills } = topicStories[id] ?? topicStories.other!
  return [...guides, ...skills]
}

/** How much of a content somebody has done, in percent. Who has no account goes through the plan in its order. */
export function rateOf(
  service: SampleService,
  call: Call,
  { contents }: Pick<StoredPlan, 'contents'>,
  userId: string,
  index: number,
): number {
  const ids = contents.flat()
  const person = service.data.people.find((one) => one.userId === userId)
  if (!person) {
    const units = paceOf(userId) * ids.length - index
    return Math.round(Math.min(Math.max(units, 0), 1) * 100)
  }
  const lessons = lessonsOf(service, ids[index]!)
  const rates = lessons.map((code) => lessonRate(service, call.as(person), code))
  return Math.round(rates.reduce((sum, rate) => sum + rate, 0) / lessons.length)
}
