// The learning plans of the camps: paths, their modules, and what is to be done there.
import { ToolbarCode } from '../../src/core/service/kinds'
import { cover, day, inLang } from '../values'
import { feedbackWeek } from './feedbackWeek'
import {
  compulsory,
  elective,
  extended,
  item,
  lesson,
  type Names,
  type StoredItem,
  type StoredModule,
} from './pathItems'
import { lin } from './people'

/**
 * Built by path() below, with name already passed through inLang. The optional times are left out
 * when a path isn't tied to dates: the four weeks of camp-managers give a start and an end, the
 * paths of the other camps give neither, so code that reads them has to handle undefined.
 */
export interface StoredPath {
  /**
   * Other data refers to a path by this string: campPlaces below stores it as a learner's place,
   * and topicStudies in campProgress.ts uses it as a key. After renaming 'path-week-1' in one
   * place only, those lookups would find nothing, and no type check would tell.
   */
  planPathId: string
  /**
   * Must equal the activityId of a camp in camps.ts, prefix included. Several paths may share one,
   * as the four weeks of camp-managers do.
   */
  activityId: string
  name: string
  startTime?: string
  endTime?: string
  /** Closed until then */
  unlockTime?: string
  /**
   * Held by reference: path() doesn't copy the array it is given, so changing the modules of the
   * first path also changes week1.
   */
  modules: StoredModule[]
}

/**
 * A lesson is given by its code, the other entries by kind, name and the ids of their kind. The
 * kind decides which criteria of campProgress.ts an entry falls under: the one topic and the two
 * debates make three things for criterion 18, while the video belongs to no criterion, since none
 * lists that kind.
 */
const week1: StoredModule[] = [
  {
    name: inLang({ zh: '认识新角色', en: 'Your new role' }),
    intro: inLang({
      zh: '从这周起，你的成绩不再是你做了多少，而是团队做成了多少。先看一课，再和组员聊一次。',
      en: 'From this week on, what counts isn’t what you do but what your team gets done. See a lesson, then talk to your group.',
    }),
    items: [
      lesson('lesson-first-team', {
        teaching: {
          cname: inLang({ zh: '线上课', en: 'Online lesson' }),
          isShow: 1,
        },
        tags: [compulsory],
        guide: { guideCode: 'guide-first-week' },
      }),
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
        },
      ),
      item(
        ToolbarCode.CampusDebate,
        { zh: '自己做更快，还要不要交出去？', en: 'It’s quicker to do it yourself. Do you still delegate?' },
        {
          themeId: 'theme-quicker',
          oneId: 'debate-quicker',
          themeStatus: 2,
          startTime: day(2, '20:00'),
        },
      ),
    ],
  },
]

/** What learners practise, by its name in the catalogue, and something that only this module has. */
const SUBJECTS: [key: string, name: Names, special: StoredItem][] = [
  [
    'listening',
    { zh: '倾听', en: 'listening' },
    item(
      ToolbarCode.Guide,
      { zh: '怎么练倾听', en: 'How to practise listening' },
      { guideCode: 'guide-listening', ossImagePc: cover('guide') },
    ),
  ],
  [
    'one-on-ones',
    { zh: '一对一', en: 'one-on-ones' },
    item(
      ToolbarCode.GroupSeminar,
      { zh: '一对一，怎么开才不像汇报？', en: 'One-on-ones that are no status meetings' },
      { seminarId: 'seminar-one-on-one', avatar: cover('seminar-one-on-one') },
    ),
  ],
  [
    'feedback',
    { zh: '反馈', en: 'feedback' },
    item(
      ToolbarCode.SkillAssessment,
      { zh: '又晚了一天的周报', en: 'The weekly report, a day late again' },
      { shortAnswerId: 'assessment-feedback' },
    ),
  ],
  [
    'meetings',
    { zh: '会议', en: 'meetings' },
    item(
      ToolbarCode.CommunityTheme,
      { zh: '线上会议要不要开摄像头', en: 'Cameras on or off?' },
      { themeId: 'theme-cameras', oneId: 'one-theme-cameras' },
    ),
  ],
  [
    'delegation',
    { zh: '授权', en: 'delegation' },
    item(
      ToolbarCode.Seminar,
      { zh: '放手，从哪件事开始？', en: 'Letting go: which task comes first?' },
      { seminarId: 'seminar-delegation', avatar: cover('seminar-delegation') },
    ),
  ],
  [
    'decisions',
    { zh: '决策', en: 'decisions' },
    item(
      ToolbarCode.TeamCase,
      { zh: '最稳的人想走', en: 'When the steady one wants to leave' },
      { onecaseId: 'case-handover', avatar: cover('case-handover') },
    ),
  ],
]
/** Sixty things to do, ten in each module */
const week2 = SUBJECTS.map(([key, { zh, en }, special], i): StoredModule => ({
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
    lesson(`${key}-1`, {
      teaching: {
        cname: inLang({ zh: '线上课', en: 'Online lesson' }),
        isShow: 1,
      },
      tags: [compulsory],
    }),
    lesson(`${key}-3`, { teaching: { isShow: 1 }, tags: [elective] }),
    special,
    item(
      ToolbarCode.Link,
      { zh: `一篇关于${zh}的文章`, en: `An article on ${en}` },
      {
        content: `https://www.example.org/${key}`,
        coverImg: cover(`article-${key}`),
        teaching: { isShow: 1 },
        tags: [extended],
      },
    ),
    item(
      ToolbarCode.ToolTask,
      { zh: `${zh}检查表`, en: `Checklist: ${en}` },
      { ttId: `tool-task-${key}`, avatar: cover('tool-one-on-one') },
    ),
    item(
      ToolbarCode.TaskText,
      { zh: `记录一次${zh}`, en: `Keep a record of ${en}` },
      { dtId: `task-${key}` },
    ),
    item(
      ToolbarCode.TaskText,
      { zh: `把${zh}教给一位同事`, en: `Teach a colleague: ${en}` },
      { dtId: `task-teach-${key}` },
    ),
    lesson(`${key}-2`),
    lesson(`${key}-4`),
    lesson(`${key}-5`),
  ],
}))

/**
 * The second module is held back by opensAt, and lock is the sentence that explains it. The 80 is
 * written out again in both languages of that sentence, so a change of the threshold has to be
 * made in three places.
 */
const week3: StoredModule[] = [
  {
    name: inLang({ zh: '难开口的对话', en: 'Hard talks' }),
    items: [
      lesson('lesson-review', { teaching: { isShow: 1 }, tags: [compulsory] }),
      item(
        ToolbarCode.TaskText,
        { zh: '预演一次面谈', en: 'Rehearse a review' },
        { dtId: 'task-review', isNext: true },
      ),
    ],
  },
  {
    name: inLang({ zh: '认证考核', en: 'Assessment' }),
    opensAt: 80,
    lock: inLang({ zh: '前三周完成 80% 后开放', en: 'Opens when you have done 80% of the first weeks' }),
    items: [
      item(
        ToolbarCode.TaskText,
        { zh: '写下你的带人方法', en: 'Write down how you lead' },
        { dtId: 'task-method' },
      ),
    ],
  },
]

/**
 * Takes the camp's key without its prefix: 'managers' becomes 'camp-managers', the same id that
 * camp() in camps.ts builds from the same key. more is spread last, so it adds the times but would
 * also replace a name or modules given before it.
 */
const path = (
  planPathId: string,
  camp: string,
  name: Names,
  modules: StoredModule[],
  more: Partial<StoredPath> = {},
): StoredPath => ({ planPathId, activityId: `camp-${camp}`, name: inLang(name), modules, ...more })

/**
 * Wraps lesson codes into a path of one module, in the order given; without codes the module would
 * have an empty list. The arrow function matters: with codes.map(lesson), map would hand its index
 * to lesson as the second argument, where the extra fields of a lesson belong.
 */
const shortPath = (...codes: string[]): StoredModule[] => [
  { name: inLang({ zh: '从这里开始', en: 'Start here' }), items: codes.map((code) => lesson(code)) },
]
/**
 * The lessons of paths that need no content of their own: week four, dialogue, reading and the
 * five camps mapped at the end of campPaths. Adding a code here lengthens all eight. The array is
 * spread into shortPath, which builds a new module list on each call.
 */
const FIRST = ['lesson-feedback', 'lesson-one-on-one']

/**
 * The weeks of camp-managers join up: -10 to -3, -3 to 4, 4 to 11 and 11 to 18, which together
 * cover the [-10, 18] given for that camp in camps.ts, so a shift there has to be repeated here.
 * Keep them in this order, because a learner without a stored place is on the first path. Week
 * four also has an unlockTime, at 09:00 on the day it starts. A camp may have no path at all, as
 * camp-writing does, so a search by activityId can come back empty.
 */
const campPaths = [
  path('path-week-1', 'managers', { zh: '第一周 · 认识角色', en: 'Week 1: your role' }, week1, {
    startTime: day(-10),
    endTime: day(-3, '18:00'),
  }),
  path(
    'path-week-2',
    'managers',
    { zh: '第二周 · 每天练一点', en: 'Week 2: some practice every day' },
    week2,
    { startTime: day(-3), endTime: day(4, '18:00') },
  ),
  path('path-week-3', 'managers', { zh: '第三周 · 难开口的对话', en: 'Week 3: hard talks' }, week3, {
    startTime: day(4),
    endTime: day(11, '18:00'),
  }),
  path('path-week-4', 'managers', { zh: '第四周 · 认证', en: 'Week 4: certificates' }, shortPath(...FIRST), {
    startTime: day(11),
    endTime: day(18, '18:00'),
    unlockTime: day(11, '09:00'),
  }),
  path('path-feedback', 'feedback', { zh: '七天，十件事', en: 'Seven days, ten things to do' }, feedbackWeek),
  path('path-dialogue', 'dialogue', { zh: '三次对话', en: 'Three talks' }, shortPath(...FIRST)),
  path(
    'path-interviews',
    'interviews',
    { zh: '面试官的功课', en: 'An interviewer’s work' },
    shortPath('job-interviews-1', 'job-interviews-2', 'job-interviews-4'),
  ),
  path('path-reading', 'reading', { zh: '四本书', en: 'Four books' }, shortPath(...FIRST)),
  ...['coaching', 'speaking', 'talents', 'remote', 'numbers'].map((camp) =>
    path(`path-${camp}`, camp, { zh: '第一课', en: 'First lesson' }, shortPath(...FIRST)),
  ),
]

/**
 * A key of campPlaces is the userId, one space and the activityId, and whoever reads or writes a
 * place has to build it in exactly that form. The value is a planPathId. The cast keeps undefined
 * in the value type, so that callers have to deal with learners who have no entry yet.
 */
export const campPathsData = {
  campPaths,
  /** Where learners are, by `userId` and camp; without one, on the first path. */
  campPlaces: { [`${lin.userId} camp-managers`]: 'path-week-1' } as Record<string, string | undefined>,
}
