// Training camps in every state: running, to join, to come, ended, under review, closed. What is on their paths
// stands in campPaths.ts.
import type { CampRecord } from '../../src/views/camps/types'
import { cover, day, inLang } from '../values'
import { chen, lin, peopleData, wang, zhou } from './people'

/**
 * What the lists and the sign-up need on top of the record that the camp views know. Entries are
 * made by camp(), which fills in the required fields, so a new required field needs a default
 * there.
 */
export interface StoredCamp extends CampRecord {
  /**
   * camp() also sets this text between paragraph tags at the start of intro, so it is to be
   * written as plain words that can stand inside HTML.
   */
  synopsis: string
  aliasName: string
  startTime: string
  endTime: string
  /** Where it stands, in the lists */
  statement: number
  /**
   * 60 unless a camp says otherwise. camp-numbers has 30, and its memberships below take up to 30
   * people, from index 3 to 32 of members.
   */
  maxMemberNum: number
  /** Members of another camp are told before the sign-up what to think of. */
  clash?: { activityId: string; reminder: string }
  /** Only people on a list may join; this is what the others are told. */
  listIntro?: string
}

/**
 * These four are values of statement only. registrationStatus has a numbering of its own: the
 * camps that are ENROLLING, 4 here, have a registrationStatus of 1, so the constants mustn't be
 * used for that field.
 */
const RUNNING = 1
const NOT_STARTED = 2
const ENDED = 3
const ENROLLING = 4

/**
 * Both languages are required because camp() reads synopsis.zh and synopsis.en directly when it
 * puts together the intro, besides passing whole objects to inLang.
 */
interface Names {
  zh: string
  en: string
}

/**
 * The key goes into the ids of the camp, its community and its plan, and into the name of its
 * cover. from and to are day offsets, and the two B times are derived from the start alone: for
 * camp-managers with [-10, 18] they are day -31 and day -17 at 18:00, while the camp itself ends
 * on day 18 at 18:00.
 */
function camp(
  key: string,
  name: Names,
  synopsis: Names,
  [from, to]: [number, number],
  more: Partial<StoredCamp>,
): StoredCamp {
  // The defaults describe a running camp, and more is spread last to replace them. Nothing here
  // derives statement from the dates: camp-interviews ended on day -24 and still has to say ENDED
  // itself. When the offsets of a camp move, check its statement and registrationStatus too.
  return {
    activityId: `camp-${key}`,
    munityId: `munity-camp-${key}`,
    name: inLang(name),
    synopsis: inLang(synopsis),
    aliasName: inLang({ zh: '特训营', en: 'Camp' }),
    avatar: cover(`camp-${key}`),
    color: '',
    type: 1,
    plan: { planCode: `plan-${key}`, version: '1' },
    tabSort: 1,
    pathRate: 1,
    startTime: day(from),
    endTime: day(to, '18:00'),
    startTimeB: day(from - 21),
    endTimeB: day(from - 7, '18:00'),
    statement: RUNNING,
    registrationStatus: 3,
    maxMemberNum: 60,
    isConvention: 2,
    isSign: 2,
    twCreater: 1,
    introTitle: inLang({ zh: '为谁而开', en: 'Who it is for' }),
    intro: inLang({
      zh: `<p>${synopsis.zh}</p><p>适合<strong>带团队一到三年</strong>的经理。</p>`,
      en: `<p>${synopsis.en}</p><p>For managers in their <strong>first three years</strong>.</p>`,
    }),
    achievementsTitle: inLang({ zh: '你会带走什么', en: 'What you take home' }),
    achievements: inLang({
      zh: '<ul><li>一套自己的面谈提纲</li><li>三次真实演练的反馈</li><li>一个可以随时求助的小组</li></ul>',
      en: '<ul><li>Your own guide for one-on-ones</li><li>Feedback on three real talks</li><li>A group to turn to</li></ul>',
    }),
    milepostTitle: inLang({ zh: '怎么学', en: 'How it goes' }),
    milepost: inLang({
      zh: '<ol><li>每周一课，二十分钟</li><li>每周一次小组研讨</li><li>最后一周认证考核</li></ol>',
      en: '<ol><li>One lesson a week, twenty minutes</li><li>One group talk a week</li><li>An assessment at the end</li></ol>',
    }),
    ...more,
  }
}

/**
 * Plain text in which blank lines part the paragraphs, unlike the intro texts of camp(), which are
 * HTML.
 */
const letter = inLang({
  zh: '亲爱的同学：\n\n欢迎你。接下来的四周，我们会一起练习一件事：把话说清楚，也把话听完。\n\n请带上真实的例子，少带一些标准答案。\n\n王瑾',
  en: 'Dear learner,\n\nWelcome. For four weeks we will practise one thing together: to say what we mean, and to hear the other out.\n\nBring real examples, and fewer right answers.\n\nWang Jin',
})

/**
 * The entries differ on purpose in optional fields and formats. color, for one, is empty by
 * default, has a leading # in camp-feedback and none in camp-dialogue, so code that uses it has to
 * accept all three. The clash of camp-coaching names camp-managers by its activityId; the two
 * overlap from day 12 to day 18.
 */
const camps: StoredCamp[] = [
  camp(
    'managers',
    { zh: '新任经理特训营', en: 'New Managers Camp' },
    {
      zh: '四周时间，从骨干到经理：每周一个主题、一次练习、一次小组讨论。带着你自己的团队来，边学边用，结业时留下一套属于你的带人方法。',
      en: 'Four weeks from expert to manager: a theme, an exercise and a group talk each week.',
    },
    [-10, 18],
    { showPageJd: 1, finishType: 4, groupEnable: 1 },
  ),
  camp(
    'feedback',
    { zh: '反馈七日营', en: 'Seven Days of Feedback' },
    {
      zh: '七天，十件事，一次真实的反馈。做完就能领取结业证书。',
      en: 'Seven days, ten things to do, one real piece of feedback, and a certificate at the end.',
    },
    [-2, 5],
    { color: '#2f6f8f', showPageJd: 1, finishType: 1 },
  ),
  camp(
    'dialogue',
    { zh: '高效对话营', en: 'Better Dialogues' },
    {
      zh: '三次难开口的对话，一次一次练到会。',
      en: 'Three hard talks, practised until they are easy.',
    },
    [9, 30],
    {
      color: '2f6f8f',
      tabSort: 0,
      statement: ENROLLING,
      registrationStatus: 1,
      isConvention: 1,
      letterContent: letter,
    },
  ),
  camp(
    'interviews',
    { zh: '面试官认证营', en: 'Certified Interviewers' },
    { zh: '问对问题，选对人。', en: 'Ask the right questions, choose the right people.' },
    [-80, -24],
    { color: '#3c7565', tabSort: 2, showPageJd: 1, finishType: 5, statement: ENDED },
  ),
  camp(
    'reading',
    {
      zh: '经理读书营：一个月读完四本让人少走弯路的书',
      en: 'Managers’ Reading Circle: four books in a month that spare you detours',
    },
    { zh: '每周一本，读完就聊。', en: 'One book a week, and a talk about it.' },
    [-2, 28],
    { tabSort: 0, showPageJd: 3, isSign: 1 },
  ),
  camp(
    'writing',
    { zh: '商务写作营', en: 'Clear Writing' },
    { zh: '一页纸说清一件事。', en: 'One thing on one page.' },
    [-18, 3],
    { registrationStatus: 6 },
  ),

  // To join
  camp(
    'coaching',
    { zh: '教练式辅导工作坊', en: 'Coaching Workshop' },
    {
      zh: '三个晚上，学会少给答案、多问一句。',
      en: 'Three evenings on giving fewer answers and asking one more question.',
    },
    [12, 33],
    {
      aliasName: inLang({ zh: '工作坊', en: 'Workshop' }),
      statement: ENROLLING,
      registrationStatus: 1,
      clash: {
        activityId: 'camp-managers',
        reminder: inLang({
          zh: '<p>你同时在学「新任经理特训营」，两营的<strong>周四晚上</strong>有冲突。</p>',
          en: '<p>You are also in the New Managers Camp: the two meet on the same <strong>Thursdays</strong>.</p>',
        }),
      },
    },
  ),
  camp(
    'speaking',
    { zh: '当众表达营', en: 'Speaking Up' },
    { zh: '从三分钟发言开始。', en: 'Begin with three minutes.' },
    [20, 41],
    { statement: ENROLLING, registrationStatus: 1, isSign: 1 },
  ),
  camp(
    'talents',
    { zh: '高潜人才发展营', en: 'Talent Programme' },
    { zh: '为下一任总监准备。', en: 'For directors to be.' },
    [15, 60],
    {
      statement: ENROLLING,
      registrationStatus: 1,
      listIntro: inLang({
        zh: '<p>本营由各公司推荐。想参加？请联系你的<strong>人才发展伙伴</strong>。</p>',
        en: '<p>Companies nominate for this camp. Ask your <strong>talent partner</strong>.</p>',
      }),
    },
  ),
  camp(
    'remote',
    { zh: '带好异地团队', en: 'Leading from a Distance' },
    { zh: '看不见人，也能看见进展。', en: 'See how things are going without seeing the people.' },
    [40, 60],
    { statement: NOT_STARTED, registrationStatus: 2 },
  ),
  camp(
    'numbers',
    { zh: '经理的财务课', en: 'Finance for Managers' },
    { zh: '看懂三张表。', en: 'Three statements, understood.' },
    [-5, 20],
    { registrationStatus: 5, maxMemberNum: 30 },
  ),
]

/**
 * Joins one person to one camp. The flags are optional and a missing one means no, so a plain pair
 * of ids is a membership that isn't under review.
 */
interface Membership {
  userId: string
  activityId: string
  /** The organisers haven't answered yet. */
  isUnderReview?: boolean
  /** Has confirmed who they are. */
  hasSigned?: boolean
  /** What they want to reach */
  objective?: string
}

/**
 * The order is part of the data, since the slices below pick people by position: lin is 0, wang is
 * 3, and the first classmate is 4. Putting somebody in front or in between would move people into
 * other camps.
 */
const members = [lin, chen, zhou, wang, ...peopleData.classmates]

/**
 * The end of a slice is exclusive, and a list that is too short just gives fewer people. lin has
 * separate entries for camp-reading and camp-writing because the slices for these start at 14 and
 * 6. If one of them started at 0, lin would be in that camp twice.
 */
const memberships: Membership[] = [
  ...members.map(({ userId }) => ({ userId, activityId: 'camp-managers' })),
  ...members.slice(0, 15).map(({ userId }) => ({ userId, activityId: 'camp-feedback' })),
  ...members.slice(0, 12).map(({ userId }) => ({ userId, activityId: 'camp-dialogue' })),
  ...members.slice(0, 9).map(({ userId }) => ({ userId, activityId: 'camp-interviews' })),
  { userId: lin.userId, activityId: 'camp-reading', isUnderReview: true },
  { userId: lin.userId, activityId: 'camp-writing' },
  ...members.slice(6, 28).map(({ userId }) => ({ userId, activityId: 'camp-writing' })),
  ...members.slice(14, 31).map(({ userId }) => ({ userId, activityId: 'camp-reading' })),
  ...members.slice(20, 26).map(({ userId }) => ({ userId, activityId: 'camp-speaking' })),
  ...members.slice(1, 8).map(({ userId }) => ({ userId, activityId: 'camp-coaching' })),
  ...members.slice(3, 33).map(({ userId }) => ({ userId, activityId: 'camp-numbers' })),
]

/** A group of a camp, or a class. */
export interface StoredGroup {
  groupId: string
  /**
   * Left out for a class, which belongs to no camp.
   */
  activityId?: string
  name: string
  /**
   * May be an empty text, as in the group with the key bridge.
   */
  intro: string
  avatar: string
  /** The members, by `userId`; the first one leads it. */
  userIds: string[]
}

/**
 * Serves camp-managers only, as the activityId is fixed. userIds is taken over in the order given,
 * and whoever comes first leads the group.
 */
const group = (key: string, name: Names, intro: Names, userIds: string[]): StoredGroup => ({
  groupId: `group-${key}`,
  activityId: 'camp-managers',
  name: inLang(name),
  intro: inLang(intro),
  avatar: cover(`group-${key}`),
  userIds,
})
/**
 * Keeps the order of the people, on which the choice of the leader rests.
 */
const idsOf = (people: { userId: string }[]) => people.map(({ userId }) => userId)
/**
 * The slices of classmates meet without overlapping: 0 to 3, 4 to 19, and 20 onwards. Together
 * with the four named people, nobody from members is left out or in two groups. Move a bound in
 * one group and the neighbouring one has to follow. The first group has 4 + 4 = 8 people and is
 * led by lin.
 */
const campGroups = [
  group(
    'lighthouse',
    { zh: '灯塔小组', en: 'Lighthouse' },
    {
      zh: '每周三晚上八点，每人带一个真实的难题来。说的人只说事实，听的人只提问题，最后十分钟一起写下一步。',
      en: 'Wednesdays at eight, each with a real problem. The one who speaks tells facts, the others ask; in the last ten minutes we write down the next step.',
    },
    idsOf([lin, chen, zhou, wang, ...peopleData.classmates.slice(0, 4)]),
  ),
  group(
    'sail',
    { zh: '启航组', en: 'Set Sail' },
    { zh: '先做，再完美。', en: 'Done first, perfect later.' },
    idsOf(peopleData.classmates.slice(4, 20)),
  ),
  group(
    'bridge',
    { zh: '跨部门协作与共创实验小组（第三期）', en: 'Working Across Departments, Third Edition' },
    { zh: '', en: '' },
    idsOf(peopleData.classmates.slice(20)),
  ),
]

export const campsData = { camps, memberships, campGroups }
