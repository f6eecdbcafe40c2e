// The skill passport: what was certified before, and what finished lessons and the mentor's reports add to it.
import type { PassportTopic, TopicDetail } from '../src/components/people/api'
import { doneBy } from './done'
import { findLesson } from './learning'
import type { SampleService } from './service'

const PROFICIENT = 3
const HIGHEST = 5
/** The mentor's words for the levels of a skill */
const RESULTS: Record<string, number | undefined> = { 达标: PROFICIENT, 进阶: 4 }

/** The lessons whose skills somebody has, with their levels. */
function skillsOf(service: SampleService, owner: string): Map<string, number> {
  const reports = service.data.mentorConversations
    .filter(({ userId }) => userId === owner)
    .flatMap(({ turns }) => turns.flatMap(({ artifact }) => artifact?.payload?.report?.capabilities ?? []))
  const judged = reports.flatMap(({ involved_skills: skills = [], skill_evidence: evidence = [] }) =>
    skills.flatMap(({ skill_name: name, result = '' }): [string, number][] => {
      const lesson = evidence.find(({ skill_name: about }) => about === name)?.lesson_ext_id
      const level = RESULTS[result]
      return lesson && level ? [[lesson, level]] : []
    }),
  )
  const finished = doneBy(service, owner)
    .filter(({ id }) => findLesson(service, id))
    .map(({ id }): [string, number] => [id, PROFICIENT])
  return new Map([...finished, ...judged])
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
  const { homes, passportSkills, passportTopics } = service.data
  const place = passportTopics.findIndex((topic) => topic.topicExtId === topicExtId)
  const isCertified = !!homes[owner]?.levels?.[place]
  const skills = skillsOf(service, owner)
  const { name, aiMentorLevel = 0 } = passportOf(service, owner)[place] ?? passportTopics[place] ?? {}
  const items = passportSkills.map((skill) => {
    const own = (aiMentorLevel && skills.get(skill.lessonCode ?? '')) || 0
    return { ...skill, level: Math.max(isCertified ? (skill.level ?? 0) : 0, own) }
  })
  return { name, aiMentorLevel, items }
}
