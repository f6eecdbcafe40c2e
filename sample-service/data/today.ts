// What the Today screen gathers: the tip and the debate of the day, camps to join, a learner's plans and gains.
import type { DailyTip } from '../../src/components/tips/tips'
import type { PointsEntry } from '../../src/components/people/api'
import type { CampRecord, DebateRecord } from '../../src/views/home/types'
import { cover, day, inLang } from '../values'
import { campsData } from './camps'
import { chen, lin, peopleData, wang, zhou } from './people'

/** Its link is the path and query of a screen. */
const tip: DailyTip = {
  tipsId: 'tip-facts-first',
  name: inLang({
    zh: '好的反馈，先描述事实，再谈影响，最后一起找办法。',
    en: 'Good feedback starts with the facts, then their effect.',
  }),
  originName: inLang({ zh: '反馈与辅导', en: 'Feedback and coaching' }),
  originUrl: '/lesson?code=lesson-feedback&versionId=1',
  ossImage: cover('tip-facts-first'),
  color: 'a41034',
}

/**
 * Sides are looked up by both ids in debates.ts: votes by `debateId` alone, posts by either id
 * among their `places`. So neither may be left out here.
 */
export interface StoredDebate extends DebateRecord {
  debateId: string
  themeId: string
}

/**
 * A debate's `debateId` has to be a key of `VOTES`, or it starts without votes from classmates.
 * Without `times`, as here, `votesLeft` counts 0 changes.
 */
const debates: StoredDebate[] = [
  {
    debateId: 'debate-review-1',
    themeId: 'debate-review',
    oneId: 'debate-review-1',
    theme: { themeId: 'debate-review' },
    title: inLang({
      zh: '绩效面谈，应该先谈分数还是先谈成长？',
      en: 'In a review, do you start with the score or with growth?',
    }),
    redSide: inLang({ zh: '先谈分数', en: 'The score first' }),
    blueSide: inLang({ zh: '先谈成长', en: 'Growth first' }),
    debateRevote: 2,
    debateSpeck: 2,
  },
]

/** How many classmates have taken which side. */
const VOTES: Record<string, [number, number]> = {
  'debate-review-1': [15, 21],
  'debate-weekend-1': [12, 20],
  'debate-raise-1': [7, 25],
  'debate-delegate': [12, 22],
  'debate-praise': [22, 10],
  'debate-same-day': [6, 5],
  'debate-score-first': [25, 11],
  'debate-praise-written': [12, 9],
}
/**
 * Turns the tallies into one vote per classmate, since `sidesOf` counts people and not totals. For
 * `debate-review-1`, 15 and 21 take the first 36 classmates: indexes 0 to 14 get side 1, 15 to 35
 * side 2, which `standOf` rounds to 42 against 58 percent. With fewer classmates than votes,
 * `slice` just stops early and side 2 comes out short.
 */
const debateVotes = Object.entries(VOTES).flatMap(([debateId, [red, blue]]) =>
  peopleData.classmates
    .slice(0, red + blue)
    .map(({ userId }, i) => ({ userId, debateId, sideType: i < red ? 1 : 2 })),
)

/**
 * The order is that of `campsData.camps`, not of the ids listed here. Spreading an inner literal
 * keeps TypeScript from rejecting fields that `CampRecord` doesn't declare.
 */
const enrollingCamps = campsData.camps
  .filter(({ activityId }) => ['camp-managers', 'camp-coaching', 'camp-remote'].includes(activityId))
  .map(({ activityId, name, synopsis, avatar, aliasName, statement }): CampRecord => ({
    ...{ activityId, name, synopsis, avatarPc: avatar, typeName: aliasName, statement },
  }))

interface Owned {
  userId: string
}

/**
 * `daysAgo` is given as a positive number and negated for `day`. The owner comes last and falls
 * back to lin, so rows without one are lin's.
 */
const point = (
  daysAgo: number,
  time: string,
  numValue: number,
  reason: Record<'zh' | 'en', string>,
  sourceName: Record<'zh' | 'en', string>,
  { userId } = lin,
): PointsEntry & Owned => ({
  userId,
  reason: inLang(reason),
  sourceName: inLang(sourceName),
  addTime: day(-daysAgo, time),
  numValue,
})

const managersCamp = { zh: '新任经理特训营', en: 'New Managers Camp' }

const interviewers = { zh: '面试官认证营', en: 'Certified Interviewers' }

const byOthers = [
  point(24, '18:00', 400, { zh: '通过认证', en: 'Certified' }, interviewers, chen),
  point(6, '12:15', 40, { zh: '发言收获 Aha', en: 'Aha received' }, { zh: '校园', en: 'Campus' }, wang),
  point(38, '20:05', 100, { zh: '主持小组研讨', en: 'Led a group talk' }, interviewers, wang),
]

/**
 * Not sorted by date: the rows of others come first, then lin's from the latest to the oldest. A
 * loss is a negative `numValue`; lin's eight rows add up to 810, with the -4 counted in.
 */
const points = [
  ...byOthers,
  point(2, '12:05', 10, { zh: '发言收获 Aha', en: 'Aha received' }, { zh: '校园', en: 'Campus' }),
  point(3, '21:16', 30, { zh: '提交作业', en: 'Homework handed in' }, managersCamp),
  point(24, '18:00', 400, { zh: '通过认证', en: 'Certified' }, interviewers),
  point(30, '09:30', -4, { zh: '作业逾期', en: 'Homework late' }, interviewers),
  point(31, '21:30', 120, { zh: '提交作业', en: 'Homework handed in' }, interviewers),
  point(38, '20:05', 100, { zh: '主持小组研讨', en: 'Led a group talk' }, interviewers),
  point(52, '12:15', 54, { zh: '发言收获 Aha', en: 'Aha received' }, { zh: '校园', en: 'Campus' }),
  point(80, '09:10', 100, { zh: '加入特训营', en: 'Joined a camp' }, interviewers),
]

/**
 * `weeklyViews` is typed with `undefined` because not everybody has an entry; wang, for one, has
 * none.
 */
export const todayData = {
  tip,
  debates,
  debateVotes,
  enrollingCamps,
  points,
  /** How often people's posts were seen in the last seven days, by `userId`. */
  weeklyViews: { [lin.userId]: 1240, [chen.userId]: 860, [zhou.userId]: 210 } as Record<
    string,
    number | undefined
  >,
}
