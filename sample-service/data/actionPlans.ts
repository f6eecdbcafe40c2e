// The actions of learners and what others say about them.
import type { PlanFeedback } from '../../src/views/practice/actionPlan/api'
import type { FormReview, TaskReview } from '../../src/views/practice/feedback/types'
import { card, cover, day, inLang, past } from '../values'
import type { StoredAction } from './create'
import { lin, peopleData, wang } from './people'

/**
 * Holds sample actions of one learner, the feedback on them and two longer pieces of work to be
 * reviewed. Most of the actions and feedback are generated by cycling through short lists of
 * texts, with dates counted from the current day. The entries are tied together by planId and
 * userId, so a changed id has to change in the requests, the planned actions and the feedback
 * alike.
 */
const feedbackTopic = {
  topicExtId: 'topic-feedback',
  topicName: inLang({ zh: '反馈与辅导', en: 'Feedback and coaching' }),
}
/**
 * Eight entries in different shapes: with a lesson, with a topic only, and one without a cover. As
 * eight and the five TEXTS share no factor, a pair of lesson and text comes back only after 40
 * actions, so the 25 generated ones all differ.
 */
const LESSONS = [
  {
    ...feedbackTopic,
    lessonExtId: 'lesson-feedback',
    lessonName: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
    coverUrl: cover('lesson-feedback'),
  },
  { ...feedbackTopic, coverUrl: cover('topic-feedback') },
  {
    topicExtId: 'topic-team',
    topicName: inLang({ zh: '带好团队', en: 'Leading a team' }),
    lessonExtId: 'lesson-first-team',
    lessonName: inLang({ zh: '带好第一支团队', en: 'Leading your first team' }),
    coverUrl: '',
  },
  ...[
    ['goals', '目标设定', 'Setting goals'],
    ['meetings', '高效会议', 'Better meetings'],
    ['time', '时间管理', 'Managing time'],
    ['hiring', '招人与面试', 'Hiring'],
    ['upwards', '向上沟通', 'Managing upwards'],
  ].map(([key, zh, en]) => ({
    topicExtId: `topic-${key}`,
    topicName: inLang({ zh: zh!, en: en! }),
    coverUrl: cover(`topic-${key}`),
  })),
]
const TEXTS = [
  [
    '每周一早上先问组里：这周最难的一件事是什么？',
    'Each Monday, ask the team: what is the hardest thing this week?',
  ],
  [
    '把下次复盘改成三个问题，发给大家提前看。',
    'Turn the next review into three questions and send them out before.',
  ],
  ['连续两周，开会时我最后一个发言。', 'For two weeks, I speak last in our meetings.'],
  ['把“尽快”两个字换成具体的日期。', 'Replace “soon” by a date.'],
  [
    '和新来的同事约三次午饭，不谈进度，只听他说说看到了什么、觉得哪里奇怪、希望我早点告诉他什么，然后把听到的三件事写下来，下周发给整个小组。',
    'Three lunches with our new colleague: no talk about progress, only what he sees, what he finds strange and what he wishes I had told him earlier. Then write down three things I heard and send them to the group next week.',
  ],
]

/**
 * Shared by the planned actions. Added three days ago, they are newer than the first generated
 * one, which is four days old.
 */
const inWorkbook = {
  userId: lin.userId,
  planId: 'action-one-on-one',
  lessonExtId: 'lesson-blocks',
  lessonName: inLang({ zh: '经理练习册', en: 'A manager’s workbook' }),
  addTime: day(-3),
}
const planned: StoredAction[] = [
  {
    ...inWorkbook,
    useActionId: 'action-talk',
    userLessonActionId: 'own-action-talk',
    content: inLang({
      zh: '周四下午和小许谈报表的事，二十分钟。第一句：“周一的报表少了两列。”',
      en: 'Thursday afternoon, twenty minutes with Xu about the report. First sentence: “Monday’s report lacked two columns.”',
    }),
    state: 1,
    startTime: day(1, '00:00'),
    endTime: day(6, '23:59'),
  },
  {
    ...inWorkbook,
    useActionId: 'action-lines',
    userLessonActionId: 'own-action-lines',
    content: inLang({ zh: '写好三行字，发给王瑾看一眼', en: 'Write three lines and show them to Wang Jin' }),
    state: 2,
  },
]

/** Enough for two pages */
const moreActions: StoredAction[] = Array.from({ length: 25 }, (_, i) => {
  // The index drives everything here. Each action is three days older than the one before, from 4
  // days ago down to 76 for the last. Every third, starting with the first, has no end; the others
  // end on day 10 - 3 * i, so number 1 still has 7 days, while number 4 ended 2 days ago.
  const [zh, en] = TEXTS[i % TEXTS.length]!
  return {
    ...LESSONS[i % LESSONS.length],
    useActionId: `action-more-${i}`,
    userLessonActionId: `user-action-more-${i}`,
    userId: lin.userId,
    content: inLang({ zh: zh!, en: en! }),
    addTime: day(-4 - 3 * i),
    endTime: i % 3 ? day(10 - 3 * i, '23:59') : '',
  }
})

/** A request for feedback, by the id in its link. */
interface FeedbackRequest {
  usaId: string
  planId: string
  userId: string
  relation: number
  toName: string
  toPosition: string
}

const feedbackRequests: FeedbackRequest[] = [
  {
    usaId: 'request-wangjin',
    planId: 'action-one-on-one',
    userId: lin.userId,
    relation: 1,
    toName: wang.displayName,
    toPosition: wang.position,
  },
]

/**
 * `as const` keeps each row a tuple. Without it, stars and both texts would be typed as string or
 * number, and neither PlanFeedback nor inLang would take them.
 */
const received = [
  [5, '目标很具体，再加一个完成日期。', 'A clear goal. Add a date to it.'],
  [
    4,
    '第一句话很好。先停五秒，别急着解释。',
    'A good first sentence. Then wait for five seconds before you explain.',
  ],
  [3, '只写了你要说什么，没写你想听到什么。', 'It says what you will say, but not what you want to hear.'],
] as const

/**
 * Adds whose plan the feedback is about; toName and toPosition describe the person who gave it.
 */
type OwnFeedback = PlanFeedback & { planId: string; userId: string }
const planFeedback: OwnFeedback[] = Array.from({ length: 12 }, (_, i) => {
  const [stars, zh, en] = received[i % received.length]!
  // The first comes from wang, the others from every third classmate. The last index is 33, so
  // there must be at least 34 classmates, or reading the avatar throws while the module loads.
  const by = i ? peopleData.classmates[3 * i]! : wang
  return {
    planId: 'action-one-on-one',
    userId: lin.userId,
    avatar: by.avatar,
    toName: by.displayName,
    relation: (i % 6) + 1,
    toPosition: by.position,
    stars,
    addTime: past(i + 1, '16:20'),
    comment: inLang({ zh, en }),
  }
})

/** Whoever asks is named as they are now. */
type Asked<Review> = Omit<Review, 'avatarUrl' | 'userName'>
const asks = { toName: wang.displayName }

const taskReview: Asked<TaskReview> = {
  ...asks,
  relation: '学员',
  title: '一次真实的反馈谈话',
  intro: '<p>记录你和下属的一次谈话，不写名字。</p>',
  deadline: day(3, '18:00'),
  texts: [
    {
      topic: '你说的第一句话是什么？',
      answer: '<p>“周一的报表少了两列，客户问我的时候我答不上来。”</p>',
      userAnswerFiles: [{ fileName: '谈话提纲.jpg', fileUrl: card('谈话提纲', '事实', '影响', '办法') }],
    },
    { topic: '对方怎么回应？', answer: '<p>他沉默了一会儿，然后说模板是旧的。</p>' },
  ],
}

const text = (content: string, sort = 2) => ({ type: 'text', sort, content })
/**
 * Gives the four cells of a row in the order of `columns`; the two have to change together. The
 * end is 14 days after the start, at 18:00: a start of 1 ends on day 15, which is where the second
 * stage of the plan begins.
 */
const stage = (goal: string, way: string, start: number) => [
  text(goal),
  text(way),
  { type: 'date', content: day(start) },
  { type: 'date', content: day(start + 14, '18:00') },
]
const columns = ['目标', '怎么做', '开始', '结束']

/**
 * An item has either a table of its own or subitems with one each, and a table may lack titles.
 * Mind the spelling: deadLine here, but deadline in the task review.
 */
const formReview: Asked<FormReview> = {
  ...asks,
  relation: '其他',
  title: '三十天带队计划',
  intro: '<p>写给你的导师看。</p>',
  deadLine: day(10, '18:00'),
  content: {
    items: [
      {
        title: '我的团队',
        intro: '<p>先说清楚现在的样子。</p>',
        table: { title: ['', '人数'], form: [[text('客户成功一组', 1), text('六个人，两位是今年来的')]] },
      },
      {
        title: '目标',
        subitems: [
          {
            title: '三件要改变的事',
            sort: 1,
            table: {
              title: columns,
              form: [
                stage('例会短一半', '议程提前一天发', 1),
                stage('每人每月一次一对一', '固定在周四', 3),
                stage('报表没有返工', '换新模板', 8),
              ],
            },
          },
        ],
      },
      {
        title: '步骤',
        subitems: [
          {
            title: '分两个阶段',
            sort: 1,
            table: { title: columns, form: [stage('先听', '只问不改', 1), stage('再改', '一次一件', 15)] },
          },
          { title: '需要的帮助', sort: 2, table: { form: [[text('请导师旁听一次例会')]] } },
        ],
      },
    ],
  },
}

/**
 * Under moreActions stand both the two planned actions and the 25 generated ones, the newest
 * first.
 */
export const actionPlansData = {
  moreActions: [...planned, ...moreActions],
  feedbackRequests,
  planFeedback,
  taskReview,
  formReview,
}
