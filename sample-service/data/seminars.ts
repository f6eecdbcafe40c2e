// Seminars, the sub-discussions in which they are held, and the questions about these.
import type { AttachedFile } from '../../src/components/post/types'
import {
  NO,
  QuestionType,
  YES,
  type SeminarFeedbackAnswer,
  type SeminarFeedbackQuestion,
  type SeminarRecord,
  type TopicDiscussionRecord,
} from '../../src/views/seminars/types'
import { card, cover, day, inLang } from '../values'
import { campsData } from './camps'
import { chen, lin, peopleData, wang, zhou } from './people'

/**
 * Picked by position below, up to index 10, so the list needs at least 11 people and a stable
 * order. With fewer, a missing single entry makes newMember throw while the module loads, whereas
 * a slice would just come out shorter.
 */
const { classmates } = peopleData

/**
 * The leader is a member as well and stands in memberIds too.
 */
interface SeminarGroup {
  groupId: string
  name: string
  leaderId: string
  memberIds: string[]
}

/**
 * Declares the id and title as required: sub-discussions point to a seminar by its id, and
 * discussionMessage looks it up that way.
 */
export interface StoredSeminar extends SeminarRecord {
  seminarId: string
  title: string
  /** Set for seminars that groups hold; else anybody may start a sub-discussion. */
  groups?: SeminarGroup[]
  /** Members may take leave. */
  hasleave?: number
}

/**
 * The flags are numbers, set from YES and NO. Compare them with YES instead of testing for truth,
 * since NO need not be 0.
 */
export interface StoredMember {
  userId: string
  /**
   * YES for whoever started the discussion. In the data below that is one member in each, and the
   * first in the list.
   */
  isCreater: number
  isAttend: number
  /**
   * Somebody on leave stays in the list with this flag, so the length of `members` is not the
   * number of people expected.
   */
  isLeave: number
  /**
   * YES once the member has given feedback. It has to agree with the `feedback` list of the
   * discussion: in sub-newcomers-1 `chen` and `zhou` have both the flag and an entry, while `lin`
   * attended but has neither.
   */
  isfaback: number
}

/**
 * Build these with newSubDiscussion, which fills in whatever isn't known yet. Texts and times are
 * then empty strings and lists are empty, so readers needn't check them for undefined, apart from
 * intro and isClosed.
 */
export interface StoredSubDiscussion {
  usId: string
  seminarId: string
  title: string
  intro?: string
  /**
   * Empty as long as no time has been fixed, as in sub-newcomers-3; check for that before reading
   * it as a date.
   */
  startTime: string
  endTime: string
  address: string
  minUserCount: number
  /**
   * The starter counts too: sub-newcomers-6 has a limit of 4 and is full with its starter and
   * three classmates.
   */
  maxUserCount: number
  members: StoredMember[]
  summary: string
  pictures: AttachedFile[]
  /**
   * 1 for a discussion that stands and 2 for one called off, so a plain truth test can't tell them
   * apart. A cancelled one remains in the list.
   */
  isDel: number
  /** Only members see it. */
  isClosed?: boolean
  /**
   * User ids of people asked to join who aren't members yet, like `lin` in sub-newcomers-5.
   */
  invited: string[]
  /**
   * One entry for each person who answered, with the questions copied into the answers.
   */
  feedback: { userId: string; attendTime: string; answers: SeminarFeedbackAnswer[] }[]
}

const label = {
  icon: cover('seminar'),
  iconName: inLang({ zh: '团队研讨', en: 'Panel discussion' }),
}
/**
 * The address is made from the Chinese title in both languages, so only the visible file name
 * changes with the language.
 */
const handout = (zh: string, en: string): AttachedFile => ({
  fileName: inLang({ zh: `${zh}.pdf`, en: `${en}.pdf` }),
  fileUrl: card(zh),
})
/**
 * Two seminars share this one object, each in a list of its own.
 */
const oneOnOne = {
  lessonCode: 'lesson-one-on-one',
  versionId: '1',
  lessonName: inLang({ zh: '开好每一次一对一', en: 'One-on-ones that are worth it' }),
  ossImage: cover('lesson-one-on-one'),
}

/** The learner's group in the camp */
const { groupId, name, userIds } = campsData.campGroups[0]!
/**
 * The first user of the camp's first group becomes the leader, so the order of userIds matters and
 * the group can't be empty. memberIds is the camp's own array, not a copy: a change to either
 * shows in both.
 */
const campGroups: SeminarGroup[] = [{ groupId, name, leaderId: userIds[0]!, memberIds: userIds }]

/**
 * The first seminar has no groups and is open to all; the other three share the one campGroups
 * array and allow leave. The last has an end day of -1, so it is already over. Ids here must match
 * the seminarId of the sub-discussions below.
 */
const seminars: StoredSeminar[] = [
  {
    ...label,
    seminarId: 'seminar-newcomers',
    title: inLang({ zh: '带新人的难处', en: 'What is hard about new team members' }),
    intro: inLang({
      zh: '各带一个真实例子，一起找出能马上用的办法。',
      en: 'Everybody brings a real example, and together you find what helps.',
    }),
    avatar: cover('seminar-newcomers'),
    miniImageUrl: cover('seminar-newcomers'),
    endTime: day(5, '18:00'),
    demand: inLang({
      zh: '<p>四到六人一组，四十分钟。每人先讲三分钟自己的例子，其他人只提问，不给建议。</p><p>最后每人留下<b>一条</b>本周就能做的行动。</p>',
      en: '<p>Groups of four to six, forty minutes. Everybody tells an example for three minutes; the others only ask questions.</p><p>At the end, each of you leaves with <b>one</b> action for this week.</p>',
    }),
    lesson: [oneOnOne],
    finishIntro: inLang({
      zh: '<p>参加一次研讨，并在研讨后提交反馈。</p>',
      en: '<p>Take part in one discussion and give feedback on it.</p>',
    }),
    seminarFileList: [handout('带教前的十个问题', 'Ten questions before you coach')],
  },
  {
    ...label,
    seminarId: 'seminar-delegation',
    title: inLang({ zh: '放手，从哪件事开始？', en: 'Letting go: which task comes first?' }),
    intro: inLang({
      zh: '列出你手上三件别人也能做的事，带着它们来。',
      en: 'Bring three tasks of yours that somebody else could do.',
    }),
    avatar: cover('seminar-delegation'),
    endTime: day(4, '18:00'),
    demand: inLang({ zh: '<p>每组不超过八人。</p>', en: '<p>Up to eight people in a group.</p>' }),
    groups: campGroups,
    hasleave: YES,
  },
  {
    ...label,
    seminarId: 'seminar-one-on-one',
    title: inLang({ zh: '一对一，怎么开才不像汇报？', en: 'One-on-ones that are no status meetings' }),
    intro: inLang({
      zh: '小组一起排练一次真实的一对一。',
      en: 'Your group rehearses a real one-on-one.',
    }),
    avatar: cover('seminar-one-on-one'),
    endTime: day(4, '18:00'),
    demand: inLang({
      zh: '<p>两人演练，其余观察；二十分钟后互换。</p>',
      en: '<p>Two of you rehearse, the others watch; change after twenty minutes.</p>',
    }),
    lesson: [oneOnOne],
    seminarFileList: [handout('观察记录表', 'What to watch for')],
    groups: campGroups,
    hasleave: YES,
  },
  {
    ...label,
    seminarId: 'seminar-goals',
    title: inLang({ zh: '目标写完以后', en: 'Once the goals are written' }),
    intro: inLang({ zh: '看看彼此的目标还缺什么。', en: 'See what each other’s goals still lack.' }),
    avatar: cover('seminar-goals'),
    endTime: day(-1, '20:00'),
    groups: campGroups,
    hasleave: YES,
  },
]

type Part = Partial<StoredMember>
/**
 * Needs nothing but a userId, so people and classmates both fit. `part` comes last and overrides
 * the NO flags. Wrap it in an arrow function when mapping over a list, or the index would arrive
 * as `part`.
 */
export const newMember = ({ userId }: { userId: string }, part: Part = {}): StoredMember => ({
  userId,
  isCreater: NO,
  isAttend: NO,
  isLeave: NO,
  isfaback: NO,
  ...part,
})
/**
 * Starting a discussion doesn't mark the person as having attended; for a past one, spread this
 * together with `was`.
 */
const starts = { isCreater: YES }
const was = { isAttend: YES }

/**
 * The order is fixed: `answers` matches its values to these by position, two ratings and then the
 * text.
 */
const questions: SeminarFeedbackQuestion[] = [
  {
    id: 1,
    type: QuestionType.Rating,
    title: inLang({
      zh: '这次研讨对你的工作有多大帮助？',
      en: 'How much does this discussion help your work?',
    }),
  },
  {
    id: 2,
    type: QuestionType.Rating,
    title: inLang({ zh: '组织者的主持如何？', en: 'How well was it moderated?' }),
  },
  {
    id: 3,
    type: QuestionType.Text,
    title: inLang({ zh: '你会带走哪一条行动？', en: 'Which action do you take with you?' }),
  },
]
/**
 * Lays each value over a copy of the question at the same position and turns it into a string,
 * ratings included. answers(5, 4, ...) gives '5' for question 1, '4' for question 2 and the text
 * for question 3. A fourth question would need a further argument here.
 */
const answers = (first: number, second: number, zh: string, en: string): SeminarFeedbackAnswer[] =>
  [first, second, inLang({ zh, en })].map((answer, i) => ({ ...questions[i]!, answer: String(answer) }))

/**
 * The fields for which newSubDiscussion has no default, so the caller must name them.
 */
type Details = Pick<StoredSubDiscussion, 'usId' | 'seminarId' | 'title' | 'members'>
/** One that has just been started, with what else is known of it. */
export const newSubDiscussion = (details: Details & Partial<StoredSubDiscussion>): StoredSubDiscussion => ({
  startTime: '',
  endTime: '',
  address: '',
  minUserCount: 4,
  maxUserCount: 8,
  summary: '',
  pictures: [],
  isDel: 1,
  invited: [],
  feedback: [],
  ...details,
})

/** An invitation to a discussion, its acceptance or its end, as the message centre tells it. */
export function discussionMessage(type: number, one: StoredSubDiscussion) {
  const { usId, title, intro, startTime, address, seminarId } = one
  // Having groups is what marks a seminar as part of the camp. An id that isn't found counts as
  // not of the camp and raises no error.
  const isOfCamp = !!seminars.find((seminar) => seminar.seminarId === seminarId)?.groups
  // sub-delegation-1 belongs to a seminar with groups and gets the ids of camp and plan;
  // sub-newcomers-5 gets an empty planExt, never a missing one, so its fields can be read without
  // a check. The ids must match learningPlan in posts.ts.
  return {
    type,
    oneId: usId,
    userSeminarName: title,
    ...{ intro, startTime, address },
    topic: { topicExtId: 'topic-feedback' },
    planExt: isOfCamp ? { activityId: 'camp-managers', planExtId: 'plan-managers' } : {},
  }
}

/**
 * The entries cover different states: planned, without a time, over with feedback, closed, with an
 * open invitation, full, and called off. Keep the id sub-newcomers-1, which a post in posts.ts
 * uses as its oneId. Days count relative to today, so a state that depends on time stays as it is
 * meant.
 */
const subDiscussions: StoredSubDiscussion[] = [
  newSubDiscussion({
    usId: 'sub-newcomers-2',
    seminarId: 'seminar-newcomers',
    title: inLang({ zh: '带新人的难处', en: 'What is hard about new team members' }),
    intro: inLang({ zh: '各带一个真实例子来。', en: 'Bring a real example.' }),
    startTime: day(2, '19:00'),
    endTime: day(2, '20:00'),
    address: inLang({ zh: '3 号楼 5 层小会议室', en: 'Building 3, fifth floor, small room' }),
    members: [
      newMember(lin, starts),
      newMember(zhou),
      newMember(chen),
      newMember(classmates[0]!),
      newMember(classmates[7]!),
    ],
  }),
  newSubDiscussion({
    usId: 'sub-newcomers-3',
    seminarId: 'seminar-newcomers',
    title: inLang({ zh: '远程带新人', en: 'Newcomers who work from home' }),
    intro: inLang({ zh: '见不到面，怎么带？', en: 'How to help somebody whom you never meet?' }),
    members: [newMember(lin, starts)],
  }),
  newSubDiscussion({
    usId: 'sub-newcomers-1',
    seminarId: 'seminar-newcomers',
    title: inLang({ zh: '小组研讨：第一个月', en: 'Group talk: the first month' }),
    intro: inLang({ zh: '分享各自带新人的第一个月。', en: 'Everybody’s first month with a newcomer.' }),
    startTime: day(-10, '19:00'),
    endTime: day(-10, '20:00'),
    address: inLang({ zh: '3 号楼 5 层小会议室', en: 'Building 3, fifth floor' }),
    members: [
      newMember(chen, { ...starts, ...was, isfaback: YES }),
      newMember(lin, was),
      newMember(zhou, { ...was, isfaback: YES }),
      newMember(classmates[3]!, { isLeave: YES }),
    ],
    summary: inLang({
      zh: '陈也：第一周只教一件事，剩下的让他问。\n周晓：每天下班前五分钟，问“今天卡在哪儿”。\n林一：把“为什么这么做”写在任务前面。',
      en: 'Chen Ye: teach one thing in the first week and let them ask for the rest.\nZhou Xiao: five minutes before the end of each day, ask where they got stuck.\nLin Yi: write the reason before the task.',
    }),
    pictures: ['minutes-1', 'minutes-2'].map((name) => ({ fileName: name, fileUrl: cover(name) })),
    feedback: [
      {
        userId: zhou.userId,
        attendTime: day(-9, '09:12'),
        answers: answers(
          5,
          4,
          '每天下班前问新人一句“今天卡在哪儿”。先坚持两周，再看看他是不是开始自己来找我；如果没有，就换成一起吃午饭的时候聊。也想请大家两周后再碰一次，把各自试过的办法放在一起比一比，看看哪些对内向的新人更有用，哪些只适合已经有经验的人。',
          'I ask my newcomer every evening where the day got stuck. After two weeks I will see whether he comes to me by himself; if not, we talk over lunch instead. I would like to meet again then and compare what each of us has tried, what helps the quiet ones, and what only suits people with some experience.',
        ),
      },
      {
        userId: chen.userId,
        attendTime: day(-10, '21:40'),
        answers: answers(4, 5, '第一周只教一件事。', 'One thing in the first week.'),
      },
    ],
  }),
  newSubDiscussion({
    usId: 'sub-newcomers-4',
    seminarId: 'seminar-newcomers',
    title: inLang({ zh: '管理层闭门研讨', en: 'A talk behind closed doors' }),
    isClosed: true,
    members: [newMember(wang, starts), newMember(zhou)],
  }),
  newSubDiscussion({
    usId: 'sub-newcomers-5',
    seminarId: 'seminar-newcomers',
    title: inLang({ zh: '新人想离开时', en: 'When a newcomer wants to leave' }),
    intro: inLang({
      zh: '聊聊那些没能留下的人：哪一刻还来得及？',
      en: 'About those who didn’t stay: when was there still time?',
    }),
    startTime: day(4, '19:30'),
    endTime: day(4, '20:30'),
    members: [newMember(chen, starts), newMember(zhou), newMember(classmates[5]!)],
    invited: [lin.userId],
  }),
  newSubDiscussion({
    usId: 'sub-newcomers-6',
    seminarId: 'seminar-newcomers',
    title: inLang({ zh: '新人的第一次绩效面谈', en: 'A newcomer’s first review' }),
    maxUserCount: 4,
    members: [newMember(wang, starts), ...classmates.slice(8, 11).map((one) => newMember(one))],
  }),
  newSubDiscussion({
    usId: 'sub-newcomers-7',
    seminarId: 'seminar-newcomers',
    title: inLang({ zh: '已取消的研讨', en: 'A discussion that was called off' }),
    members: [newMember(wang, starts)],
    isDel: 2,
  }),
  newSubDiscussion({
    usId: 'sub-delegation-1',
    seminarId: 'seminar-delegation',
    title: inLang({ zh: '放手，从哪件事开始？', en: 'Letting go: which task comes first?' }),
    startTime: day(3, '12:30'),
    endTime: day(3, '13:15'),
    address: inLang({ zh: '线上会议 512 884 106', en: 'Online, meeting 512 884 106' }),
    members: [newMember(zhou, starts), newMember(lin), newMember(chen), newMember(classmates[1]!)],
  }),
  newSubDiscussion({
    usId: 'sub-delegation-2',
    seminarId: 'seminar-delegation',
    title: inLang({ zh: '交出去以后', en: 'After the handover' }),
    startTime: day(-2, '12:30'),
    endTime: day(-2, '13:15'),
    members: [
      newMember(lin, starts),
      newMember(zhou),
      newMember(chen),
      newMember(classmates[2]!, { isLeave: YES }),
    ],
    summary: inLang({
      zh: '先说清结果，再谈方法；约好什么时候看一眼。',
      en: 'First the result, then the way; agree on when to have a look.',
    }),
  }),
  newSubDiscussion({
    usId: 'sub-goals-1',
    seminarId: 'seminar-goals',
    title: inLang({ zh: '目标写完以后', en: 'Once the goals are written' }),
    startTime: day(-3, '19:00'),
    endTime: day(-3, '20:00'),
    address: inLang({ zh: '培训教室二', en: 'Training room 2' }),
    members: [newMember(lin, starts), newMember(chen), newMember(zhou), newMember(classmates[0]!)],
  }),
]

/** Discussions of learning topics, to which people outside are invited. */
interface StoredTopicDiscussion extends TopicDiscussionRecord {
  /** Who invites, by `userId`. */
  userId: string
  /**
   * User ids of those invited; the inviter is not among them.
   */
  guests: string[]
}
/**
 * Makes two discussions that differ only in id and number of guests: discussion-feedback-1 has the
 * first 6 classmates, discussion-feedback-2 the first 10, and so the same 6 again.
 */
const topicDiscussions: StoredTopicDiscussion[] = [6, 10].map((guestNum, i) => ({
  discussionsId: `discussion-feedback-${i + 1}`,
  topicExtId: 'topic-feedback',
  enterpriseId: lin.enterpriseId,
  userId: wang.userId,
  title: inLang({ zh: '反馈，敢不敢说真话？', en: 'Feedback: dare we say what we think?' }),
  argumentTitle: inLang({ zh: '真话和面子，先顾哪个？', en: 'The truth or good manners?' }),
  startTime: day(3, '19:00'),
  intro: inLang({
    zh: '带上一次你说了一半的反馈。我们一起把后半句说完，再看看对方会听到什么。',
    en: 'Bring a piece of feedback that you said only half of. We finish the sentence and see what is heard.',
  }),
  guests: classmates.slice(0, guestNum).map(({ userId }) => userId),
}))

/**
 * `seminars` is the very array that discussionMessage searches, so one added to it is found there
 * as well. leaveTimes has an entry for `lin` alone; for anybody else the lookup gives undefined,
 * although the type says number.
 */
export const seminarsData = {
  topicDiscussions,
  seminars,
  subDiscussions,
  feedbackQuestions: questions,
  /** How often somebody may still take leave in the camp. */
  leaveTimes: { [lin.userId]: 2 } as Record<string, number>,
}
