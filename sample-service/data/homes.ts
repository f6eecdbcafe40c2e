// What people's homes show: their figures, the levels of their skill passports.
import type { AchieveData } from '../../src/views/profile/achievements'
import type { PassportTopic, TopicType } from '../../src/components/people/api'
import { inLang } from '../values'
import { chen, lin, wang, zhou } from './people'

/**
 * Levels are matched to topics by position alone. [2, 0, 3, 0, 1] means level 2 in feedback, 3 in
 * meetings and 1 in managing upwards; the zeros hold the places between, and topics after the
 * fifth need no entry.
 */
interface Home {
  achievements: Pick<AchieveData, 'speechExposureCount'>
  /** Certified levels, in the order of `passportTopics`; the rest is uncertified. */
  levels?: number[]
}

/** By `userId`; who isn't here has an empty one. */
const homes: Record<string, Home | undefined> = {
  [lin.userId]: {
    achievements: { speechExposureCount: 12_840 },
    levels: [5, 3, 1, 2, 4, 0, 0, 2, 0, 0, 1, 0],
  },
  [chen.userId]: {
    achievements: { speechExposureCount: 3206 },
    levels: [2, 0, 3, 0, 1],
  },
  [zhou.userId]: { achievements: { speechExposureCount: 640 } },
  [wang.userId]: {
    achievements: { speechExposureCount: 253_000 },
    levels: Array.from({ length: 12 }, () => 5),
  },
}

const passportTypes: TopicType[] = [
  { typeId: 'type-team', name: inLang({ zh: '带团队', en: 'Leading a team' }) },
  { typeId: 'type-work', name: inLang({ zh: '管事情', en: 'Managing work' }) },
  { typeId: 'type-self', name: inLang({ zh: '管自己', en: 'Managing yourself' }) },
  { typeId: 'type-business', name: inLang({ zh: '懂业务', en: 'Knowing the business' }) },
]

/**
 * Adds the prefixes, so goals and work become topic-goals and type-work. The type is a plain
 * string: one that passportTypes doesn't have would still compile.
 */
const topic = (key: string, type: string, zh: string, en: string): PassportTopic => ({
  topicExtId: `topic-${key}`,
  typeId: `type-${type}`,
  name: inLang({ zh, en }),
})

/**
 * Add new topics at the end: one put in between would shift the stored levels after it to other
 * topics. A list of twelve levels, such as wang's, stops before the last one here, topic-team,
 * which therefore counts as uncertified.
 */
const passportTopics = [
  topic('feedback', 'team', '反馈与辅导', 'Feedback and coaching'),
  topic('goals', 'work', '目标设定', 'Setting goals'),
  topic('meetings', 'work', '高效会议', 'Better meetings'),
  topic('delegation', 'team', '授权与跟进', 'Delegating'),
  topic('upwards', 'self', '向上沟通', 'Managing upwards'),
  topic('hiring', 'team', '招人与面试', 'Hiring'),
  topic('conflict', 'team', '化解冲突', 'Solving conflicts'),
  topic('time', 'self', '时间管理', 'Managing time'),
  topic('change', 'team', '带领变革', 'Leading change'),
  topic('finance', 'business', '看懂财务', 'Reading the figures'),
  topic('decisions', 'work', '决策', 'Making decisions'),
  topic('customers', 'business', '理解客户', 'Understanding customers'),
  topic('team', 'team', '带好团队', 'Leading a team'),
]

export const homesData = {
  homes,
  passportTypes,
  passportTopics,
}
