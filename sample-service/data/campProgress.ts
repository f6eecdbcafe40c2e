// What it takes to graduate from a camp, and what earns points there. How far somebody is follows from what they
// have done (done.ts).
import { ToolbarCode } from '../../src/core/service/kinds'
import type { ExcellentTaskGroup, Unfinished } from '../../src/views/camps/progress/types'
import { inLang } from '../values'
import type { Names } from './pathItems'

/**
 * One demand, without any count of what somebody has reached. isRequired has three states: true in
 * criterion 1, false in criterion 14, and left out where the mark doesn't matter. A test has to
 * tell false from undefined, or the optional lessons would be counted like a criterion without a
 * filter.
 */
export interface StoredCriterion {
  /**
   * Tells the criteria apart, so it must stay unique across campCriteria and topicCriterion. It
   * doesn't give the order, which is that of the array: 1, 14, 23, 18 and so on.
   */
  defineType: number
  /**
   * May contain markup: the name of criterion 1 has strong tags, the other names are plain text.
   */
  defineName: string
  customizeContent: string
  /** Counts the things of these kinds on the path. */
  kinds: number[]
  /** Only those that are marked as required, or only the others */
  isRequired?: boolean
  /** Shown also where the path has nothing of the kind. */
  isAlways?: true
  /** So many are enough. */
  most?: number
  /** Where the path names those that are missing. */
  list?: keyof Unfinished
}

/**
 * The two texts go through inLang here, so callers pass both languages. more comes last and holds
 * the optional rules; what isn't given stays absent instead of being set to a default.
 */
const criterion = (
  defineType: number,
  name: Names,
  demand: Names,
  kinds: number[],
  more: Partial<StoredCriterion> = {},
): StoredCriterion => ({
  defineType,
  defineName: inLang(name),
  customizeContent: inLang(demand),
  kinds,
  ...more,
})

/**
 * This number and the two below are exported under names because they serve as the defineType of
 * criteria here, and other modules can then pick out such a criterion without repeating the
 * number.
 */
export const CALLS = 23
export const TOPICS = 16
export const GROUP_TALKS = 5

/**
 * One thing may count more than once: topics and debates fall under both CALLS and criterion 18.
 * Lessons, by contrast, are split between 1 and 14 by isRequired. most limits the demand, so on a
 * path with five optional lessons three are enough. As an example of counting by kind, the second
 * week has two text tasks in each of its six modules, which makes twelve for criterion 12.
 */
const campCriteria = [
  criterion(
    1,
    { zh: '线上<strong>必修课</strong>', en: 'Required <strong>lessons</strong>' },
    { zh: '完成本周全部必修课', en: 'Finish all lessons of the week' },
    [ToolbarCode.Lesson],
    { isRequired: true, list: 'lessonInfo' },
  ),
  criterion(
    14,
    { zh: '线上课程', en: 'Online courses' },
    { zh: '必修之外，任选三门', en: 'Three more, whichever you like' },
    [ToolbarCode.Lesson],
    { isRequired: false, most: 3 },
  ),
  criterion(
    CALLS,
    { zh: 'RazuVida 回应', en: 'Calls answered' },
    { zh: '被点名后回应', en: 'Answer when you are called' },
    [ToolbarCode.CommunityTheme, ToolbarCode.CampusDebate],
    { isAlways: true },
  ),
  criterion(
    18,
    { zh: '话题与辩论', en: 'Topics and debates' },
    { zh: '每个都说一句', en: 'Say something in each' },
    [ToolbarCode.CommunityTheme, ToolbarCode.CampusDebate],
    { list: 'seminarInfo18' },
  ),
  criterion(
    12,
    { zh: '作业', en: 'Assignments' },
    { zh: '写完并提交', en: 'Hand them in' },
    [ToolbarCode.TaskText],
    { list: 'diytask' },
  ),
  criterion(
    24,
    { zh: '工具作业', en: 'Tool tasks' },
    { zh: '用工具准备一次谈话', en: 'Prepare a talk with the tool' },
    [ToolbarCode.ToolTask],
    { list: 'toolTaskInfo1' },
  ),
  criterion(
    GROUP_TALKS,
    { zh: '小组研讨', en: 'Group talks' },
    { zh: '视频参与并发言一次', en: 'Join by video and speak once' },
    [ToolbarCode.GroupSeminar, ToolbarCode.CaseGroupSeminar],
    { list: 'clockIn' },
  ),
  criterion(
    7,
    { zh: '班级研讨', en: 'Class talks' },
    { zh: '至少参加一次', en: 'Join at least one' },
    [ToolbarCode.Seminar],
    { isAlways: true, most: 1 },
  ),
  criterion(
    19,
    { zh: '战队案例', en: 'Team cases' },
    { zh: '和战队一起交一份报告', en: 'Hand in a report with your team' },
    [ToolbarCode.TeamCase],
    { list: 'seminarInfo19' },
  ),
  criterion(
    22,
    { zh: '技能评估', en: 'Skill assessments' },
    { zh: '达到“合格”', en: 'Pass them' },
    [ToolbarCode.SkillAssessment],
    { list: 'toolInfo' },
  ),
]

/** Sets of topics, by path; one topic of each has to be studied, with all its lessons. */
const topicStudies: Record<
  string,
  { name: string; topics: { name: string; lessons: string[] }[] }[] | undefined
> = {
  'path-week-1': [
    {
      name: inLang({ zh: '沟通', en: 'Communication' }),
      topics: [
        {
          name: inLang({ zh: '冲突处理', en: 'Handling conflict' }),
          lessons: ['handling-conflict-1', 'handling-conflict-2'],
        },
        {
          name: inLang({ zh: '向上沟通', en: 'Managing up' }),
          lessons: ['managing-up-1', 'managing-up-2'],
        },
      ],
    },
    {
      name: inLang({ zh: '团队', en: 'Teams' }),
      topics: [{ name: inLang({ zh: '带新团队', en: 'A new team' }), lessons: ['lesson-first-team'] }],
    },
  ],
}
/**
 * kinds is empty because this demand is measured by the lessons in topicStudies and not by things
 * on the path. In the first set of path-week-1, both lessons on conflict or both on managing up
 * will do, but one of each won't.
 */
const topicCriterion = criterion(
  TOPICS,
  { zh: '专题学习', en: 'Topics' },
  { zh: '从指定专题中任选', en: 'Choose from the given topics' },
  [],
)

/** By what it is for */
export const POINTS = { done: 1, classmate: 1, mentor: 3, leader: 5 }
/**
 * The scores are read from POINTS, so the list that learners see can't drift from those values.
 * With them, one Aha from a mentor and two from classmates come to 3 + 1 + 1 = 5, as much as
 * leading a group talk. rootType isn't a key: two of the groups have 2.
 */
const honourTasks: ExcellentTaskGroup[] = [
  {
    title: inLang({ zh: '收获 Aha', en: 'Aha received' }),
    rootType: 4,
    illustration: inLang({
      zh: '<p>在本营的社群、话题和辩论里收到的 Aha 都算。</p>',
      en: '<p>Those for what you write in the camp’s community, topics and debates count.</p>',
    }),
    configs: [
      { intro: inLang({ zh: '来自导师', en: 'From mentors' }), score: POINTS.mentor },
      { intro: inLang({ zh: '来自同学', en: 'From classmates' }), score: POINTS.classmate },
    ],
  },
  {
    title: inLang({ zh: '学习路径', en: 'The path' }),
    rootType: 2,
    configs: [{ intro: inLang({ zh: '完成一项', en: 'Each thing done' }), score: POINTS.done }],
  },
  {
    title: inLang({ zh: '带头', en: 'Taking the lead' }),
    rootType: 2,
    configs: [{ intro: inLang({ zh: '主持一次小组研讨', en: 'Lead a group talk' }), score: POINTS.leader }],
  },
]

/**
 * topicCriterion stands beside campCriteria and not in it, so a loop over the list alone doesn't
 * meet it.
 */
export const campProgressData = { campCriteria, topicStudies, topicCriterion, honourTasks }
