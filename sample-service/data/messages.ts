// Messages of the signed-in user, of every kind: learning notices (tab 1) and what other people did (tab 2); and
// those who would like to join something.
import type { MsgRecord } from '../../src/core/links/notices'
import type { JoinApplyRecord } from '../../src/views/message/types'
import { cover, day, inLang, past } from '../values'
import { awardsData } from './awards'
import { communityThemesData } from './communityThemes'
import { courseThemesData } from './courseThemes'
import { debatesData } from './debates'
import { chen, lin, NAMELESS, newcomer, peopleData, wang, zhou, type Person } from './people'
import { discussionMessage, seminarsData } from './seminars'
import { unitThemesData } from './unitThemes'

/**
 * Each kind of message brings its own fields, so just the common ones are named here. Rows are
 * written as Partial<Message>, and forLin adds what they leave out: owner, tab, id, status and
 * time.
 */
interface Message {
  /** Whose message it is. */
  userId: string
  /**
   * Set by forLin for a whole list at once. It matters beside `type`, because some types occur in
   * both tabs: 273 is an invitation with a title in tab 1, but names a person and a theme in tab
   * 2.
   */
  tab: 1 | 2
  /**
   * Made of the tab and the place in the list, counted from 1: `message-1-3` is the third row of
   * tab 1. The tab keeps the ids of the two lists apart. Receipts refer to messages by this id.
   */
  cmumId: string
  /**
   * Decides which of the other fields a row has to carry; the compiler doesn't check that they are
   * there.
   */
  type: number
  /** 2: unread. */
  status: number
  addTime: string
  /**
   * Missing where no person stands behind the message, as in the notice of an upgrade.
   */
  fromUser?: MsgRecord['fromUser']
  /**
   * Lets a row hold whatever its type needs. The price: a misspelt field compiles, and a value
   * read through this signature is `unknown` until it is narrowed.
   */
  [field: string]: unknown
}

/**
 * A row refers to a person by this id alone, so it holds no copy of a name or an avatar that would
 * go stale when the person changes them.
 */
const sender = ({ enterpriseUserId }: Person) => ({ enterpriseUserId })

const feedbackLesson = { lessonCode: 'lesson-feedback', versionId: '1', lessonFrameId: 'frame-1' }
/**
 * Shared by the debate, the tasks, the team’s case, a community row and an application, so that id
 * and name agree wherever the camp turns up.
 */
const camp = {
  activityId: 'camp-managers',
  activityName: inLang({ zh: '新任经理特训营', en: 'New Managers Camp' }),
}

/** The messages about calls say what their themes say. */
function callOn(theme: string): Partial<Message> {
  // A theme can belong to a community, a debate or a course, and each area keeps its own calls.
  // They are searched as one list; should an id occur twice, the community’s call is found first.
  const calls = [...communityThemesData.calls, ...debatesData.debateCalls, ...courseThemesData.themeCalls]
  // The same theme may call on several people, so the user has to match as well as the id. The `!`
  // only quiets the compiler: without such a call, the destructuring throws while this module
  // loads.
  const { by, endTime } = calls.find(({ id, userId }) => id === theme && userId === lin.userId)!
  // Just the sender and the deadline come from the call. Rows spread this after their own fields,
  // so these two win, while titles and names stay those of the row.
  return { fromUser: sender(by), endTime }
}

/**
 * The first talk of the seminars. Row 171 copies its title, question and start from here, so the
 * notice changes with the talk; the list must not be empty, or loading fails there.
 */
const [talk] = seminarsData.topicDiscussions
/**
 * The id has to exist in seminarsData: the `!` adds no check, and an unknown id would hand
 * `undefined` on to discussionMessage.
 */
const discussion = (id: string) => seminarsData.subDiscussions.find(({ usId }) => usId === id)!

/** From a camp that was finished */
const graduation = awardsData.medals.find(
  ({ activityId, userId }) => userId === lin.userId && activityId === awardsData.certificates[0]!.activityId,
)!
/**
 * The unread rows of tab 1. Their order counts, because ids and times follow from it: these twelve
 * become `message-1-1` to `message-1-12`, and readLearning goes on with `message-1-13`. A row
 * added here moves the ids of all rows below it.
 */
const learning: Partial<Message>[] = [
  {
    type: 111,
    ...feedbackLesson,
    oneId: 'theme-feedback',
    lessonWorkshopId: 'theme-theme-feedback',
    title: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
    name: inLang({ zh: '你最近一次给出的反馈是什么？', en: 'What feedback did you give last?' }),
    lessonName: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
    ...callOn('theme-feedback'),
  },
  {
    type: 116,
    themeId: 'debate-review',
    oneId: 'debate-review-1',
    name: inLang({
      zh: '绩效面谈，应该先谈分数还是先谈成长？',
      en: 'In a review, do you start with the score or with growth?',
    }),
    ...camp,
    ...callOn('debate-review-1'),
  },
  {
    type: 151,
    title: inLang({ zh: '学习通知，也能在微信里收到', en: 'Your notices can reach you in WeChat, too' }),
    name: inLang({ zh: '学习通知，也能在微信里收到', en: 'Your notices can reach you in WeChat, too' }),
    intro: inLang({
      zh: '扫码关注服务号，再绑定学籍，两分钟就好。',
      en: 'Scan the code and bind your record of studies. It takes two minutes.',
    }),
  },
  {
    type: 154,
    oneId: graduation.ubadgeId,
    name: inLang({ zh: '你获得了一枚徽章', en: 'You earned a badge' }),
    activityName: graduation.activityName,
    zsStatus: 1,
  },
  {
    type: 158,
    lessonCode: 'lesson-review',
    lesson: { versionId: '1' },
    title: inLang({ zh: '你有一节课还没学完', en: 'You have a lesson to finish' }),
    intro: inLang({
      zh: '《绩效面谈怎么开场》还剩 3 分钟。',
      en: '“How to open a performance review”: 3 minutes to go.',
    }),
  },
  {
    type: 171,
    title: talk!.title,
    argumentTitle: talk!.argumentTitle,
    topic: { topicExtId: talk!.topicExtId },
    fromUser: sender(wang),
    startTime: talk!.startTime,
  },
  {
    type: 155,
    oneId: awardsData.certificates[0]!.uafId,
    name: inLang({ zh: '你获得了一张证书', en: 'You earned a certificate' }),
    activityName: inLang({ zh: '面试官认证营', en: 'Certified Interviewers' }),
    zsStatus: 1,
  },
  { ...discussionMessage(243, discussion('sub-newcomers-5')), fromUser: sender(chen) },
  {
    type: 261,
    title: inLang({ zh: '王瑾点评了你的行动计划', en: 'Wang Jin commented on your action plan' }),
    shareAskCommentModel: {
      comment: inLang({ zh: '目标很具体，再加一个完成日期。', en: 'A clear goal. Add a date to it.' }),
    },
    unitPlan: { planId: 'action-one-on-one', lessonExtId: 'lesson-blocks' },
  },
  {
    type: 272,
    theme: {
      type: 3,
      themeId: 'team-one-on-ones',
      themename: inLang({ zh: '一对一不尬聊', en: 'Better One-on-Ones' }),
    },
    themeStatus: 1,
  },
  {
    type: 291,
    planExt: {
      planExtId: 'plan-one-on-one',
      name: inLang({ zh: '一对一面谈 21 天', en: '21 days of one-on-ones' }),
    },
    fromUser: sender(chen),
  },
  {
    type: 1592,
    title: inLang({ zh: '小岚导师想听听后续', en: 'Your mentor would like to hear how it went' }),
    intro: inLang({
      zh: '上次聊到的那次谈话，进行得怎么样？',
      en: 'How did the conversation go that we prepared last time?',
    }),
  },
]

/**
 * Row 160 takes this apart: the code stays at the top level, while the version moves into
 * `lesson`, the same shape as in row 158.
 */
const oneOnOneLesson = { lessonCode: 'lesson-one-on-one', versionId: '1' }
/**
 * Where the homework and the tool task are found: same camp, same path, same plan. Each of the two
 * rows adds its own `oneId`.
 */
const plan = { activityId: camp.activityId, planPathId: 'path-week-1', planExtId: 'plan-managers' }
/**
 * Builds the rows 112 to 115. The name is taken from the unit theme with the id `oneId`, and an
 * unknown id throws on load. Unless told otherwise, the workshop follows from that id:
 * `unit-last-feedback` gives `theme-unit-last-feedback`, while 112 and 114 pass `theme-group`.
 */
const lessonRequest = (type: number, by: Person, oneId: string, lessonWorkshopId = `theme-${oneId}`) => ({
  type,
  ...{ lessonCode: 'lesson-blocks', versionId: '1', lessonFrameId: 'items-themes', lessonWorkshopId, oneId },
  title: inLang({ zh: '经理练习册', en: 'A manager’s workbook' }),
  name: unitThemesData.unitThemes.find(({ themeId }) => themeId === oneId)!.title,
  fromUser: sender(by),
  endTime: day(-5, '18:00'),
})

/** Read some time ago */
const readLearning: Partial<Message>[] = [
  {
    type: 153,
    name: inLang({ zh: '欢迎加入新任经理特训营', en: 'Welcome to the New Managers Camp' }),
    title: inLang({ zh: '你的学籍已经开通。', en: 'Your record of studies is ready. ' }),
    intro: inLang({
      zh: '绑定服务号后，重要的学习通知会直接发到你的微信。',
      en: 'Bind it to our WeChat account, and important notices will reach you there.',
    }),
    studentId: lin.studentId,
    userCode: 'LY2026',
  },
  {
    type: 152,
    title: inLang({ zh: '服务升级通知', en: 'Service upgrade' }),
    intro: inLang({
      zh: '周六 22:00 到 24:00 暂停服务。',
      en: 'No service on Saturday from 22:00 to 24:00.',
    }),
    content: inLang({
      zh: `<p>周六 22:00 到 24:00，我们会升级课程与讨论区，期间无法登录。</p><p><img src="${cover('upgrade')}" alt=""></p><p>感谢理解。</p>`,
      en: `<p>We will upgrade lessons and discussions on Saturday from 22:00 to 24:00. You can’t sign in meanwhile.</p><p><img src="${cover('upgrade')}" alt=""></p><p>Thank you for your patience.</p>`,
    }),
  },
  lessonRequest(112, wang, 'unit-opening', 'theme-group'),
  lessonRequest(113, wang, 'unit-last-feedback'),
  lessonRequest(114, chen, 'unit-place', 'theme-group'),
  lessonRequest(115, zhou, 'unit-score-first'),
  {
    type: 117,
    themeId: 'theme-meetings',
    name: inLang({ zh: '怎样开一个有人说话的会', en: 'Meetings in which people speak' }),
    ...callOn('one-theme-meetings'),
  },
  {
    type: 156,
    title: inLang({ zh: '特训营开营了', en: 'The camp has begun' }),
    intro: inLang({ zh: '四周后见分晓，加油！', en: 'Four weeks from now we’ll see. Good luck!' }),
  },
  {
    type: 157,
    ...plan,
    oneId: 'task-hand-over',
    title: inLang({
      zh: '作业提醒：写下你这周交出去的一件事',
      en: 'Homework: what did you hand over this week?',
    }),
    intro: inLang({ zh: '别忘了在截止前提交。', en: 'Hand it in before the deadline.' }),
  },
  {
    type: 159,
    ...plan,
    oneId: 'tool-task-one-on-ones',
    title: inLang({ zh: '工具作业：一对一面谈检查表', en: 'Tool task: the one-on-one checklist' }),
    intro: inLang({
      zh: '谈话前填好，谈话后补上结果。',
      en: 'Fill it in before the talk; add the result after it.',
    }),
  },
  {
    type: 160,
    lessonCode: oneOnOneLesson.lessonCode,
    lesson: { versionId: oneOnOneLesson.versionId },
    title: inLang({ zh: '新课上线', en: 'A new lesson' }),
    intro: inLang({ zh: '《开好每一次一对一》可以学习了。', en: '“One-on-ones that are worth it” is here.' }),
  },
  {
    type: 161,
    topic: { topicExtId: 'topic-feedback' },
    title: inLang({ zh: '你订阅的专题更新了', en: 'News in a topic that you follow' }),
    intro: inLang({ zh: '“反馈与辅导”多了两节课。', en: 'Two more lessons on feedback and coaching.' }),
  },
  {
    type: 172,
    title: inLang({ zh: '会议减半', en: 'Half the meetings' }),
    argumentTitle: inLang({ zh: '哪些会可以不开？', en: 'Which meetings can go?' }),
    topic: { topicExtId: 'topic-team' },
    fromUser: sender(wang),
    startTime: day(-12, '19:00'),
  },
  { ...discussionMessage(241, discussion('sub-newcomers-1')), fromUser: sender(chen) },
  {
    type: 242,
    userSeminarName: inLang({ zh: '小组研讨：预算怎么谈', en: 'Group talk: budgets' }),
    intro: inLang({ zh: '人数已满，下次再约。', en: 'The group is full. See you next time.' }),
    fromUser: sender(zhou),
  },
  {
    type: 273,
    title: inLang({ zh: '早起读书小队邀请你加入', en: 'The Early Readers invite you' }),
    theme: { type: 3, themeId: 'team-early-birds' },
  },
  {
    type: 1591,
    onecaseId: 'case-handover',
    themeId: 'team-one-on-ones',
    activityId: camp.activityId,
    title: inLang({ zh: '战队案例等你完成', en: 'Your team’s case is waiting' }),
    intro: inLang({
      zh: '《最稳的人想走》还差你们的报告。',
      en: '“When the steady one wants to leave” lacks your report.',
    }),
  },
]

/**
 * One object for the five rows about this post. Copying a row doesn’t copy what it points to, so a
 * change to `ugcset` in one message would show in the other four.
 */
const ownPost = {
  ugcId: 'post-3',
  enterpriseId: lin.enterpriseId,
  shareContent: inLang({
    zh: '我告诉小许：“周一的会你晚到了十分钟，客户等了我们。”',
    en: 'I told Xu: “You were ten minutes late on Monday, and the client had to wait.”',
  }),
}
/** Somebody whose home can be opened from the message. */
const poster = (person: Person) => ({ ...sender(person), fromComment: { isAnonymous: 2 } })

/**
 * The unread rows of tab 2, `message-2-1` to `message-2-5`. Type 61 names its sender by id alone;
 * the others use `poster`, which adds the mark that the person isn’t anonymous.
 */
const community: Partial<Message>[] = [
  { type: 61, fromUser: sender(zhou) },
  { type: 142, fromUser: poster(chen), ugcset: ownPost },
  { type: 143, fromUser: poster(wang), ugcset: ownPost },
  {
    type: 271,
    fromUser: poster(chen),
    theme: {
      type: 1,
      themeId: 'theme-meetings',
      themename: inLang({ zh: '怎样开一个有人说话的会', en: 'Meetings in which people speak' }),
    },
  },
  {
    type: 273,
    fromUser: poster(zhou),
    theme: {
      type: 3,
      themeId: 'team-early-birds',
      themename: inLang({ zh: '早起读书小队', en: 'Early Readers' }),
    },
  },
]
/**
 * Continues with `message-2-6`. In row 144 the sender is anonymous: `isAnonymous` is 1, and there
 * is a general name in place of an `enterpriseUserId`, so the row doesn’t tell who it was. The
 * debate in 271 needs `oneId` besides `themeId`; the theme of type 1 above does without.
 */
const readCommunity: Partial<Message>[] = [
  { type: 141, fromUser: poster(wang), ugcset: ownPost },
  {
    type: 144,
    fromUser: { displayName: NAMELESS, fromComment: { isAnonymous: 1 } },
    ugcset: ownPost,
  },
  { type: 145, fromUser: poster(zhou), ugcset: ownPost },
  {
    type: 93,
    fromUser: poster(wang),
    iwill: { title: inLang({ zh: '每周和一位组员一对一', en: 'One one-on-one a week' }) },
  },
  {
    type: 291,
    fromUser: poster(chen),
    planExt: {
      planExtId: 'plan-one-on-one',
      name: inLang({ zh: '一对一面谈 21 天', en: '21 days of one-on-ones' }),
    },
  },
  { type: 21, name: camp.activityName },
  { type: 22, name: inLang({ zh: '经理的财务课', en: 'Finance for Managers' }) },
  {
    type: 271,
    fromUser: poster(zhou),
    theme: {
      type: 2,
      themeId: 'debate-review',
      oneId: 'debate-review-1',
      themename: inLang({
        zh: '绩效面谈，应该先谈分数还是先谈成长？',
        en: 'In a review, do you start with the score or with growth?',
      }),
    },
  },
]

/**
 * Both states are truthy numbers, so a status has to be compared, not tested as a boolean.
 */
const UNREAD = 2
const READ = 1
/**
 * Turns two lists of partial rows into full messages of one tab. Unread rows go first, so that one
 * running index gives the status, the id and the time.
 */
const forLin = (tab: 1 | 2, unread: Partial<Message>[], read: Partial<Message>[]) =>
  [...unread, ...read].map((row, index): Message => {
    // With twelve unread rows, index 11 is still unread and index 12 is the first one read. If
    // `unread` is empty, all rows count as read.
    const status = index < unread.length ? UNREAD : READ
    // Kept apart from the defaults because no row may change these.
    const own = { userId: lin.userId, tab, cmumId: `message-${tab}-${index + 1}`, status }
    // The order of the spreads is the rule: a row can replace the default type and time, but not
    // what is in `own`. The 0 satisfies the compiler, since a partial row might lack a type; each
    // row here has one.
    return { type: 0, addTime: past(index, '10:20'), ...row, ...own }
  })

/**
 * Stores the applicant by id instead of by name, so the `userName` that the client’s record
 * expects has to be looked up when an application is handed out.
 */
interface StoredApplication extends Omit<JoinApplyRecord, 'userName'> {
  /** Who decides. */
  userId: string
  /**
   * Who asks to join, as opposed to `userId`. In the last row the two are turned round: lin asks
   * and wang decides.
   */
  applicantId: string
  /** The camp or the team */
  oneId?: string
}

/**
 * Taken by position, so a new order of the names in people.ts would give these applications to
 * other people.
 */
const [shen, gu, lu, he] = peopleData.classmates
/**
 * Used twice: for a request that lin decides on, and for the one that lin has made.
 */
const readingCircle = inLang({ zh: '经理读书营', en: 'Managers’ Reading Circle' })
/**
 * Here the row is spread last, the other way round from forLin: lin decides by default, and the
 * last row puts wang in that place. Ids run from `application-1` to `application-6`. The three
 * rows with status 2 carry a `oneId`, the others don’t.
 */
const applications: StoredApplication[] = [
  {
    type: 3,
    status: 2,
    applicantId: shen!.userId,
    oneId: 'team-one-on-ones',
    name: inLang({ zh: '一对一不尬聊', en: 'Better One-on-Ones' }),
    reason: inLang({
      zh: '我每周和六个人做一对一，想找几个人一起练。最近在读关于提问的书，读到第三章卡住了：道理都懂，一坐下来又开始给建议。想听听你们是怎么一步一步改过来的，也愿意每周带大家过一章。',
      en: 'I have six one-on-ones a week and would like to practise with others. At the moment I am reading about asking questions, and I am stuck in chapter three: I understand it all, and then I sit down and give advice. I would love to hear how you changed that, step by step, and I’ll gladly lead us through a chapter a week.',
    }),
  },
  {
    type: 2,
    status: 2,
    applicantId: newcomer.userId,
    oneId: camp.activityId,
    name: camp.activityName,
    reason: inLang({ zh: '下个月开始带人。', en: 'I start leading people next month.' }),
  },
  {
    type: 1,
    status: 1,
    applicantId: gu!.userId,
    name: inLang({ zh: '华东校园', en: 'East campus' }),
  },
  { type: 2, status: 4, applicantId: lu!.userId, name: readingCircle },
  {
    type: 1,
    status: 3,
    applicantId: he!.userId,
    name: inLang({ zh: '华东校园', en: 'East campus' }),
  },
  {
    type: 2,
    status: 2,
    userId: wang.userId,
    applicantId: lin.userId,
    oneId: 'camp-reading',
    name: readingCircle,
  },
].map((row, index) => ({
  userId: lin.userId,
  cumId: `application-${index + 1}`,
  upTime: past(index, '16:05'),
  ...row,
}))

/**
 * Tab 1 comes before tab 2, and times start anew with each tab, so the whole list isn’t in order
 * of time. All messages belong to lin; for anybody else, a filter by `userId` finds none at first.
 */
export const messagesData = {
  messages: [...forLin(1, learning, readLearning), ...forLin(2, community, readCommunity)],
  applications,
  /** The official notices that their readers have confirmed, as "cmumId userId". */
  receipts: [] as string[],
}
