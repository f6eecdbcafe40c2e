// The learning plans of the camps: paths, their modules, and what is to be done there.
import { ToolbarCode } from '../../src/core/service/kinds'
import type { PathItem } from '../../src/views/camps/types'
import { cover, day, inLang } from '../values'
import { caseGroup } from './caseSeminars'
import { lin } from './people'

export interface StoredItem extends PathItem {
  itemId: string
}

export interface StoredModule {
  name: string
  intro?: string
  isFolded?: boolean
  /** Why it isn't open yet. */
  lock?: string
  items: StoredItem[]
}

export interface StoredPath {
  planPathId: string
  activityId: string
  name: string
  endTime?: string
  /** Closed until then */
  unlockTime?: string
  modules: StoredModule[]
}

interface Names {
  zh: string
  en: string
}

/** Lessons, guides and tool tasks have a name, topics the one of their theme, everything else a title. */
const NAMES: Record<number, 'name' | 'themename' | undefined> = {
  [ToolbarCode.Lesson]: 'name',
  [ToolbarCode.Guide]: 'name',
  [ToolbarCode.ToolTask]: 'name',
  [ToolbarCode.CommunityTheme]: 'themename',
  [ToolbarCode.CampusDebate]: 'themename',
}

let count = 0
const item = (toolbarCode: number, name: Names, more: Partial<PathItem> = {}): StoredItem => ({
  itemId: `path-item-${++count}`,
  toolbarCode,
  [NAMES[toolbarCode] ?? 'title']: inLang(name),
  isPass: 1,
  ultraFinishCount: (count * 17) % 43,
  ...more,
})

const compulsory = { teachingTagId: 'tag-compulsory', name: inLang({ zh: '必修', en: 'Required' }) }
const elective = { teachingTagId: 'tag-elective', name: inLang({ zh: '选修', en: 'Elective' }) }
const extended = { teachingTagId: 'tag-extended', name: inLang({ zh: '拓展', en: 'More' }) }

const lesson = (code: string, name: Names, more: Partial<PathItem> = {}) =>
  item(ToolbarCode.Lesson, name, {
    lessonCode: code,
    versionId: '1',
    ossImagePc: cover(code),
    ...more,
  })

const week1: StoredModule[] = [
  {
    name: inLang({ zh: '认识新角色', en: 'Your new role' }),
    intro: inLang({
      zh: '从这周起，你的成绩不再是你做了多少，而是团队做成了多少。先看一课，再和组员聊一次。',
      en: 'From this week on, what counts isn’t what you do but what your team gets done. See a lesson, then talk to your group.',
    }),
    items: [
      lesson(
        'lesson-first-team',
        { zh: '带好第一支团队', en: 'Leading your first team' },
        {
          teaching: {
            cname: inLang({ zh: '线上课', en: 'Online lesson' }),
            isShow: 1,
            showTime: day(3, '18:00'),
          },
          tags: [compulsory],
          guide: { guideCode: 'guide-first-week' },
        },
      ),
      item(
        ToolbarCode.Video,
        { zh: '经理的一天', en: 'A manager’s day' },
        {
          videoBaseId: 'video-feedback',
          videoExtId: 'video-feedback',
          coverImg: '/storage/media/talk.webp',
        },
      ),
      item(
        ToolbarCode.TaskText,
        { zh: '写下你这周交出去的一件事', en: 'What did you hand over this week?' },
        {
          dtId: 'task-hand-over',
          ultraRate: 40,
          teaching: { cname: inLang({ zh: '作业', en: 'Homework' }), isShow: 1 },
          tags: [compulsory],
        },
      ),
      item(
        ToolbarCode.CaseGroupSeminar,
        { zh: '案例研讨：最稳的人想走', en: 'Case: the steadiest one wants to leave' },
        {
          seminarId: 'seminar-case',
          avatar: cover('seminar-case'),
          seminarGroup: caseGroup,
        },
      ),
    ],
  },
  {
    name: inLang({ zh: '说出来，听回来', en: 'Say it, hear it' }),
    items: [
      item(
        ToolbarCode.CommunityTheme,
        { zh: '怎样开一个有人说话的会', en: 'Meetings in which people speak' },
        {
          themeId: 'theme-meetings',
          oneId: 'one-theme-meetings',
          hasCd: 1,
        },
      ),
      item(
        ToolbarCode.CampusDebate,
        {
          zh: '交代任务时，该讲清方法还是只讲目标？',
          en: 'When you delegate, do you explain the way or only the goal?',
        },
        {
          themeId: 'theme-delegate',
          oneId: 'debate-delegate',
          ultraRate: 50,
        },
      ),
      item(
        ToolbarCode.CampusDebate,
        { zh: '表扬应该当众说，还是私下说？', en: 'Do you praise in front of everybody or in private?' },
        {
          themeId: 'theme-praise',
          oneId: 'debate-praise',
          themeStatus: 2,
          startTime: day(2, '20:00'),
        },
      ),
    ],
  },
]

const SUBJECTS: Names[] = [
  { zh: '倾听', en: 'listening' },
  { zh: '会议', en: 'meetings' },
  { zh: '反馈', en: 'feedback' },
  { zh: '授权', en: 'delegation' },
  { zh: '决策', en: 'decisions' },
  { zh: '一对一', en: 'one-on-ones' },
]
/** Sixty things to do, ten in each module */
const week2 = SUBJECTS.map(({ zh, en }, i): StoredModule => ({
  name: inLang({ zh: `练习${zh}`, en: `Practise ${en}` }),
  intro: i
    ? ''
    : inLang({
        zh: '这一周的练习很多，不必一次做完：\n'.concat(
          ...Array.from(
            { length: 14 },
            (_, n) => `第 ${n + 1} 步，找一个真实的场景，说一句，听一句，记下来。\n`,
          ),
        ),
        en: 'There is a lot to practise this week, and no need to do it all at once:\n'.concat(
          ...Array.from(
            { length: 14 },
            (_, n) => `Step ${n + 1}: find a real talk, say one thing, hear one, write it down.\n`,
          ),
        ),
      }),
  isFolded: i > 2,
  items: [
    lesson(
      `${en}-1`,
      { zh: `${zh}的第一步`, en: `First steps in ${en}` },
      {
        teaching: {
          cname: inLang({ zh: '线上课', en: 'Online lesson' }),
          isShow: 1,
          showTime: day(6, '18:00'),
        },
        tags: [compulsory],
      },
    ),
    lesson(
      `${en}-3`,
      { zh: `${zh}常见的误区`, en: `Common mistakes in ${en}` },
      {
        teaching: { isShow: 1 },
        tags: [elective],
      },
    ),
    item(
      ToolbarCode.Guide,
      { zh: `怎么练${zh}`, en: `How to practise ${en}` },
      {
        guideCode: 'guide-first-week',
        ossImagePc: cover('guide'),
      },
    ),
    item(
      ToolbarCode.Link,
      { zh: `一篇关于${zh}的文章`, en: `An article on ${en}` },
      {
        content: 'https://www.example.org/article',
        coverImg: cover(`article-${en}`),
        teaching: { isShow: 1 },
        tags: [extended],
      },
    ),
    item(
      ToolbarCode.ToolTask,
      { zh: `${zh}检查表`, en: `Checklist: ${en}` },
      {
        ttId: 'tool-task-one-on-one',
        avatar: cover('tool-one-on-one'),
        ultraRate: (i * 20) % 100,
      },
    ),
    item(
      ToolbarCode.GroupSeminar,
      { zh: `小组研讨：${zh}的难处`, en: `Group talk: what is hard about ${en}` },
      {
        seminarId: 'seminar-one-on-one',
        avatar: cover('seminar'),
      },
    ),
    item(
      ToolbarCode.TeamCase,
      { zh: `战队案例：一次失败的${zh}`, en: `Team case: ${en} gone wrong` },
      {
        onecaseId: 'case-handover',
        avatar: cover('team-case'),
      },
    ),
    item(
      ToolbarCode.SkillAssessment,
      { zh: `${zh}小测`, en: `Test: ${en}` },
      { shortAnswerId: 'assessment-feedback' },
    ),
    item(ToolbarCode.TaskText, { zh: `记录一次${zh}`, en: `Keep a record of ${en}` }, { dtId: `task-${i}` }),
    item(
      ToolbarCode.Seminar,
      { zh: `直播答疑：${zh}`, en: `Live questions on ${en}` },
      {
        seminarId: 'seminar-delegation',
        avatar: cover('live'),
      },
    ),
  ],
}))

const locked = {
  isPass: undefined,
  customNote: inLang({ zh: '完成上一项后开放', en: 'Opens after the item above' }),
}
const week3: StoredModule[] = [
  {
    name: inLang({ zh: '难开口的对话', en: 'Hard talks' }),
    items: [
      lesson('lesson-review', { zh: '绩效面谈怎么开场', en: 'How to open a performance review' }),
      item(
        ToolbarCode.TaskText,
        { zh: '预演一次面谈', en: 'Rehearse a review' },
        { dtId: 'task-review', ...locked },
      ),
    ],
  },
  {
    name: inLang({ zh: '认证考核', en: 'Assessment' }),
    lock: inLang({ zh: '前三周完成 80% 后开放', en: 'Opens when you have done 80% of the first weeks' }),
    items: [
      item(
        ToolbarCode.SkillAssessment,
        { zh: '反馈能力认证', en: 'Certificate: feedback' },
        {
          shortAnswerId: 'assessment-feedback',
          ...locked,
        },
      ),
    ],
  },
]

const path = (
  planPathId: string,
  camp: string,
  name: Names,
  modules: StoredModule[],
  more: Partial<StoredPath> = {},
): StoredPath => ({ planPathId, activityId: `camp-${camp}`, name: inLang(name), modules, ...more })

const shortPath = (): StoredModule[] => [
  {
    name: inLang({ zh: '从这里开始', en: 'Start here' }),
    items: [
      lesson('lesson-feedback', { zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
      lesson('lesson-one-on-one', { zh: '开好每一次一对一', en: 'One-on-ones that are worth it' }),
    ],
  },
]

const campPaths = [
  path('path-week-1', 'managers', { zh: '第一周 · 认识角色', en: 'Week 1: your role' }, week1, {
    endTime: day(-3),
  }),
  path(
    'path-week-2',
    'managers',
    { zh: '第二周 · 每天练一点', en: 'Week 2: some practice every day' },
    week2,
    {
      endTime: day(4),
    },
  ),
  path('path-week-3', 'managers', { zh: '第三周 · 难开口的对话', en: 'Week 3: hard talks' }, week3, {
    endTime: day(11),
  }),
  path('path-week-4', 'managers', { zh: '第四周 · 认证', en: 'Week 4: certificates' }, shortPath(), {
    endTime: day(18),
    unlockTime: day(11, '09:00'),
  }),
  path('path-dialogue', 'dialogue', { zh: '三次对话', en: 'Three talks' }, shortPath()),
  path('path-interviews', 'interviews', { zh: '面试官的功课', en: 'An interviewer’s work' }, shortPath()),
  path('path-reading', 'reading', { zh: '四本书', en: 'Four books' }, shortPath()),
  ...['coaching', 'speaking', 'talents', 'remote', 'numbers'].map((camp) =>
    path(`path-${camp}`, camp, { zh: '第一课', en: 'First lesson' }, shortPath()),
  ),
]

const itemsOf = (modules: StoredModule[]) => modules.flatMap(({ items }) => items)

export const campPathsData = {
  campPaths,
  /** Where learners are, by `userId` and camp; without one, on the first path. */
  campPlaces: { [`${lin.userId} camp-managers`]: 'path-week-1' } as Record<string, string | undefined>,
  /** What they have done on the paths, beside what the service finds done elsewhere. */
  doneItems: [
    ...itemsOf(week1).slice(0, 2),
    ...itemsOf(week2).filter(({ lessonCode }, i) => i < 5 || lessonCode),
  ].map(({ itemId }) => ({
    userId: lin.userId,
    itemId,
  })),
}
