// How far learners are in their camps: criteria of every kind, badges, points, certificates and levels.
import type {
  ActivityFinishDetail,
  ConfigItem,
  ExcellentTaskGroup,
  FinishLesson,
  PathFinishInfo,
  PointRecord,
  UltraLevel,
} from '../../src/views/camps/progress/types'
import { badge, card, day, inLang, past } from '../values'
import { campPathsData } from './campPaths'
import { lessonsData } from './lessons'

const YES = 1
const NO = 2

interface Names {
  zh: string
  en: string
}

const criterion = (
  defineType: number,
  name: Names,
  demand: Names,
  [userFinshNum, countNum]: [number, number],
): ConfigItem => ({
  defineType,
  defineName: inLang(name),
  customizeContent: inLang(demand),
  demandContent: inLang(demand),
  userFinshNum,
  countNum,
  finishStatus: countNum > 0 && userFinshNum >= countNum ? YES : NO,
})

const named = (...names: Names[]) => names.map((name) => ({ name: inLang(name) }))
const titled = (...titles: Names[]) => titles.map((title) => ({ title: inLang(title) }))

const weekLessons = criterion(
  1,
  { zh: '线上<strong>必修课</strong>', en: 'Required <strong>lessons</strong>' },
  { zh: '完成本周全部必修课', en: 'Finish all lessons of the week' },
  [3, 5],
)

const lessonNamed = (code: string) => {
  const { lessonCode, name } = lessonsData.lessons.find((lesson) => lesson.lessonCode === code)!
  return { lessonCode, name, versionId: '1' }
}
const pathNamed = (id: string) => {
  const { planPathId, name } = campPathsData.campPaths.find((path) => path.planPathId === id)!
  return { planPathId, planPathName: name }
}

const paths: PathFinishInfo[] = [
  {
    ...pathNamed('path-week-1'),
    // Late, but still to be made up
    pathFinishStatus: 6,
    configStartTime: day(-10),
    configEndTime: day(-3, '23:59'),
    delayTime: day(4, '23:59'),
    detailedIsOpen: YES,
    scoreTitle: inLang({ zh: '积分', en: 'point' }),
    configItems: [
      weekLessons,
      criterion(
        2,
        { zh: 'RazuVida 回应', en: 'Calls answered' },
        { zh: '在规定时间内回应', en: 'Answer in time' },
        [1, 3],
      ),
      criterion(
        3,
        { zh: '作业', en: 'Assignments' },
        { zh: '完成并分享到社区', en: 'Finish and share them' },
        [1, 2],
      ),
      criterion(
        5,
        { zh: '小组研讨', en: 'Group talks' },
        { zh: '视频参与并发言一次', en: 'Join by video and speak once' },
        [1, 2],
      ),
      criterion(
        8,
        { zh: '直播课', en: 'Live class' },
        { zh: '至少参加一次', en: 'Join at least one' },
        [0, 0],
      ),
      criterion(
        14,
        { zh: '线上课程', en: 'Online courses' },
        { zh: '学完指定课程', en: 'Finish them' },
        [2, 3],
      ),
      criterion(
        16,
        { zh: '专题学习', en: 'Topics' },
        { zh: '从指定专题中任选', en: 'Choose from the given topics' },
        [1, 2],
      ),
    ],
    lessonInfo: ['lesson-review', 'lesson-one-on-one'].map(lessonNamed),
    task: titled({ zh: '写下你这周交出去的一件事', en: 'What did you hand over this week?' }),
    clockIn: [
      {
        type: 1,
        name: inLang({ zh: '认识新角色', en: 'Your new role' }),
        clockInName: inLang({ zh: '我的第一个难题', en: 'My first problem' }),
      },
    ],
  },
  {
    ...pathNamed('path-week-2'),
    pathFinishStatus: 1,
    configStartTime: day(-3),
    configEndTime: day(4, '23:59'),
    detailedIsOpen: YES,
    configItems: [
      criterion(
        4,
        { zh: 'I Will', en: 'I Will' },
        { zh: '写下并分享一个行动', en: 'Write and share one' },
        [1, 1],
      ),
      criterion(
        23,
        { zh: '导师点名回应', en: 'Answers to the mentor' },
        { zh: '被点名后按时回应', en: 'Answer when called' },
        [0, 0],
      ),
    ],
  },
]

const finishLessons: Record<number, { title: string; items: FinishLesson[] }> = {
  14: {
    title: inLang({ zh: '线上课程', en: 'Online courses' }),
    items: [
      {
        ...lessonNamed('lesson-one-on-one'),
        isFinish: NO,
        tags: [{ name: '必修' }, ...named({ zh: '约 6 分钟', en: '6 minutes' })],
      },
      { ...lessonNamed('lesson-feedback'), isFinish: YES },
      { ...lessonNamed('lesson-first-team'), isFinish: YES },
    ],
  },
  16: {
    title: inLang({ zh: '专题学习', en: 'Topics' }),
    items: [
      {
        name: inLang({ zh: '沟通', en: 'Communication' }),
        isFinish: NO,
        remainingNum: 1,
        extensions: named({ zh: '会议', en: 'Meetings' }, { zh: '写作', en: 'Writing' }),
      },
      { name: inLang({ zh: '团队', en: 'Teams' }), isFinish: YES },
    ],
  },
}

const honourTasks: ExcellentTaskGroup[] = [
  {
    title: inLang({ zh: '收获 Aha', en: 'Aha received' }),
    rootType: 4,
    illustration: inLang({
      zh: '<p>同学、导师和班主任送出的 Aha 都算。</p><p>每天最多计 10 个。</p>',
      en: '<p>Those from classmates, mentors and advisors count.</p><p>Ten a day at most.</p>',
    }),
    configs: [
      { intro: inLang({ zh: '来自导师', en: 'From mentors' }), score: 3 },
      { intro: inLang({ zh: '来自同学', en: 'From classmates' }), score: 1 },
    ],
  },
  {
    title: inLang({ zh: '带头', en: 'Taking the lead' }),
    rootType: 2,
    configs: [{ intro: inLang({ zh: '主持一次小组研讨', en: 'Lead a group talk' }), score: 5 }],
  },
]

const sources: Names[] = [
  { zh: '作业被同学送出 Aha', en: 'Aha for an assignment' },
  { zh: '主持小组研讨', en: 'Led a group talk' },
  { zh: '回应导师点名', en: 'Answered the mentor’s call' },
]
const campPoints: (PointRecord & { from: 'mentor' | 'classmate' })[] = Array.from({ length: 45 }, (_, i) => ({
  numValue: '+1',
  userPointInfo: inLang(sources[i % 3]!),
  userResourceInfo: inLang({
    zh: '在<strong>新任经理特训营</strong>中',
    en: 'In the <strong>New Managers Camp</strong>',
  }),
  extention:
    i % 2
      ? ''
      : inLang({ zh: '<p>先问清楚，再给建议。&nbsp;</p>', en: '<p>Ask first, then advise.&nbsp;</p>' }),
  addTime: past(1 + Math.floor(i / 5), '10:20'),
  from: i % 3 ? 'classmate' : 'mentor',
}))

const certificates: ActivityFinishDetail = {
  showZsJ: YES,
  showZsY: YES,
  items: [
    {
      type: 1,
      finishRate: 100,
      rateVisible: YES,
      isFinish: NO,
      upTime: past(1, '08:00'),
      templateImageD: card('结业证书', '面试官认证营'),
      config: [
        { name: inLang({ zh: '完成三次模拟面试', en: 'Three mock interviews' }), num: 3, userNum: 3 },
        {
          name: inLang({
            zh: '参加小组研讨<span class="citation">视频参与并发言才算</span>',
            en: 'Join the group talks<span class="citation">By video, and speaking</span>',
          }),
          num: 2,
          userNum: 2,
        },
      ],
    },
    {
      type: 2,
      finishRate: 62.5,
      rateVisible: YES,
      isFinish: NO,
      upTime: past(1, '08:00'),
      templateImageD: card('优秀证书', '面试官认证营'),
      config: [{ name: inLang({ zh: '收获 Aha', en: 'Aha received' }), num: 40, userNum: 25 }],
    },
  ],
}

const level = (name: Names, rate: number, ...items: [name: Names, isDone: boolean][]): UltraLevel => ({
  cName: inLang(name),
  medalUrl: badge(`${name.zh} 获得`),
  medalDUrl: badge(`${name.zh} 未获得`),
  rate,
  items: items.map(([title, isDone]) => ({ title: inLang(title), isFinish: isDone ? YES : NO })),
})
const levels = {
  jy: level(
    { zh: '结业', en: 'Graduation' },
    100,
    [{ zh: '学完四个模块', en: 'Finish four modules' }, true],
    [{ zh: '提交一份面试提纲', en: 'Hand in an interview guide' }, true],
  ),
  rz: level(
    { zh: '认证', en: 'Certification' },
    100,
    [{ zh: '通过模拟面试', en: 'Pass a mock interview' }, true],
    [{ zh: '完成三次真实面试的复盘', en: 'Review three real interviews' }, true],
  ),
  yx: level({ zh: '优秀', en: 'Excellence' }, 100, [
    { zh: '辅导一位新面试官', en: 'Coach a new interviewer' },
    true,
  ]),
}

export const campProgressData = {
  campProgress: { paths, finishLessons, honourTasks, certificates, levels },
  campPoints,
}
