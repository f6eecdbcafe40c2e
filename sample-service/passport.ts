// The skill passport: what was certified before, and what finished lessons and the mentor's reports add to it.
import type { PassportTopic, TopicDetail } from '../src/components/people/api'
import { doneBy } from './done'
import { findLesson } from './learning'
import type { SampleService } from './service'

const PROFICIENT = 3
const HIGHEST = 5
/** The levels of the skills in a topic that was certified before */
const CERTIFIED = [4, 3, 2]
/** The mentor's words for the levels of a skill */
const RESULTS: Record<string, number | undefined> = { 达标: PROFICIENT, 进阶: 4 }

/**
 * The lessons whose skills somebody has shown since then, with their levels. Those of the catalogue teach the
 * skill of another.
 */
export function skillsOf(service: SampleService, owner: string, since = ''): Map<string, number> {
  const { catalogueTexts, passportTopics } = service.data
  const reports = service.data.mentorConversations
    .filter(({ userId, updatedAt = '' }) => userId === owner && updatedAt >= since)
    .flatMap(({ turns }) => turns.flatMap(({ artifact }) => artifact?.payload?.report?.capabilities ?? []))
  const judged = reports.flatMap(({ involved_skills: skills = [], skill_evidence: evidence = [] }) =>
    skills.flatMap(({ skill_name: name, result = '' }): [string, number][] => {
      const lesson = evidence.find(({ skill_name: about }) => about === name)?.lesson_ext_id
      const level = RESULTS[result]
      return lesson && level ? [[lesson, level]] : []
    }),
  )
  const finished = doneBy(service, owner)
    .filter(({ id, addTime }) => addTime >= since && findLesson(service, id))
    .map(({ id }): [string, number] => [catalogueTexts[id] ?? id, PROFICIENT])
  // Exercises across all subjects show no skill.
  const isSkill = ([code]: [string, number]) =>
    passportTopics.some(({ topicExtId }) => topicExtId === findLesson(service, code)?.topic.topicExtId)
  return new Map([...finished, ...judged].filter(isSkill))
}

/** All topics with their levels; nothing while none has one. */
export function passportOf(service: SampleService, owner: string): PassportTopic[] {
  const { homes, passportTopics } = service.data
  const topicsOfSkills = [...skillsOf(service, owner).keys()].map(
    (code) => findLesson(service, code)?.topic.topicExtId,
  )
  const topics = passportTopics.map((topic, i) => {
    const skills = topicsOfSkills.filter((id) => id === topic.topicExtId).length
    return { ...topic, aiMentorLevel: Math.min(Math.max(homes[owner]?.levels?.[i] ?? 0, skills), HIGHEST) }
  })
  return topics.some(({ aiMentorLevel }) => aiMentorLevel) ? topics : []
}

export function passportTopicOf(service: SampleService, owner: string, topicExtId: string): TopicDetail {
  const { homes, passportTopics, topicStories } = service.data
  const place = passportTopics.findIndex((topic) => topic.topicExtId === topicExtId)
  const certified = homes[owner]?.levels?.[place] ? CERTIFIED : []
  const { name, aiMentorLevel = 0 } = passportOf(service, owner)[place] ?? passportTopics[place] ?? {}
  const own = skillsOf(service, owner)
  const { skills } = topicStories[topicExtId] ?? topicStories.other!
  const items = skills.map((lessonCode, i) => ({
    ...{ lessonCode, versionId: '1', name: findLesson(service, lessonCode)?.name },
    level: Math.max(certified[i] ?? 0, (aiMentorLevel && own.get(lessonCode)) || 0),
  }))
  return { name, aiMentorLevel, items }
}
