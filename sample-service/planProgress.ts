// How far those who learn with a plan have come.
import type { Call } from './call'
import { hasDone } from './done'
import { lessonRate } from './learning'
import type { SampleService } from './service'

/** What a content of a plan is made of: a topic has many lessons. */
export function lessonsOf({ data }: SampleService, id: string): string[] {
  const { planTopics, topicStories, voxenLessons, voxenTopics } = data
  if (!planTopics[id]) return [id]
  if (voxenTopics.some(({ topicExtId }) => topicExtId === id)) return voxenLessons
  const { guides, skills } = topicStories[id] ?? topicStories.other!
  return [...guides, ...skills]
}

/** How much of a content somebody has done, in percent. */
export function rateOf(service: SampleService, call: Call, id: string, userId: string): number {
  const person = service.data.people.find((one) => one.userId === userId)
  const lessons = lessonsOf(service, id)
  const rates = lessons.map((code) =>
    // Who has no account here has no lesson half done.
    person ? lessonRate(service, call.as(person), code) : hasDone(service, userId, code) ? 100 : 0,
  )
  return Math.round(rates.reduce((sum, rate) => sum + rate, 0) / lessons.length)
}
