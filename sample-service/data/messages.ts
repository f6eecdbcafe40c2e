// Messages of the signed-in user: learning notices (tab 1) and what other people did (tab 2).
import { day, inLang } from '../values'
import { chen, lin, wang, zhou, type Person } from './people'

interface Message {
  /** Whose message it is. */
  userId: string
  tab: 1 | 2
  cmumId: string
  type: number
  /** 2: unread. */
  status: number
  addTime: string
  [field: string]: unknown
}

const sender = ({ displayName, avatar, enterpriseUserId }: Person) => ({
  displayName,
  avatar,
  enterpriseUserId,
})

const feedbackLesson = { lessonCode: 'lesson-feedback', versionId: '1', lessonFrameId: 'frame-1' }
const camp = {
  activityId: 'camp-managers',
  activityName: inLang({ zh: '新任经理特训营', en: 'New Managers Camp' }),
}

const learning: Partial<Message>[] = [
  {
    type: 111,
    ...feedbackLesson,
    oneId: 'theme-feedback',
    title: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
    name: inLang({ zh: '你最近一次给出的反馈是什么？', en: 'What feedback did you give last?' }),
    lessonName: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
    fromUser: sender(chen),
    endTime: day(3, '18:00'),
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
    fromUser: sender(zhou),
    endTime: day(2, '20:00'),
  },
  {
    type: 151,
    title: inLang({ zh: '本周共读：反馈与辅导', en: 'Read together this week: feedback and coaching' }),
    name: inLang({ zh: '本周共读：反馈与辅导', en: 'Read together this week: feedback and coaching' }),
    intro: inLang({
      zh: '周五 17:00 前读完第一节，写下你的一个例子。',
      en: 'Finish the first section by Friday, 17:00, and write down an example of your own.',
    }),
    content: inLang({
      zh: '<p>周五 17:00 前读完第一节，写下你的一个例子。</p><p>我们会在下周的直播里挑三个来聊。</p>',
      en: '<p>Finish the first section by Friday, 17:00, and write down an example of your own.</p><p>We will talk about three of them in next week’s session.</p>',
    }),
  },
  {
    type: 154,
    oneId: 'badge-first-steps',
    name: inLang({ zh: '你获得了一枚徽章', en: 'You earned a badge' }),
    displayName: lin.displayName,
    ...camp,
    planPathName: inLang({ zh: '认识角色', en: 'Know your role' }),
    zsStatus: 1,
  },
  {
    type: 158,
    lessonCode: feedbackLesson.lessonCode,
    lesson: { versionId: feedbackLesson.versionId },
    title: inLang({ zh: '你有一节课还没学完', en: 'You have a lesson to finish' }),
    intro: inLang({
      zh: '《如何给出建设性反馈》还剩 3 分钟。',
      en: '“How to give constructive feedback”: 3 minutes to go.',
    }),
  },
  {
    type: 171,
    title: inLang({ zh: '带新人的难处', en: 'What is hard about new team members' }),
    argumentTitle: inLang({ zh: '第一个月该放手多少？', en: 'How much freedom in the first month?' }),
    topic: { topicExtId: 'topic-feedback' },
    createUserData: { displayName: wang.displayName },
    startTime: day(3, '19:00'),
  },
  {
    type: 155,
    oneId: 'certificate-managers',
    name: inLang({ zh: '你获得了一张证书', en: 'You earned a certificate' }),
    displayName: lin.displayName,
    ...camp,
    zsStatus: 1,
  },
  {
    type: 243,
    oneId: 'sub-discussion-newcomers',
    planExt: { activityId: camp.activityId, planExtId: 'plan-managers' },
    topic: { topicExtId: 'topic-feedback' },
    userSeminarName: inLang({ zh: '小组研讨：带新人的难处', en: 'Group talk: what is hard about newcomers' }),
    intro: inLang({ zh: '每人带一个真实的例子。', en: 'Everybody brings an example of their own.' }),
    createUserData: { displayName: zhou.displayName },
  },
  {
    type: 261,
    title: inLang({ zh: '王瑾点评了你的行动计划', en: 'Wang Jin commented on your action plan' }),
    shareAskCommentModel: {
      comment: inLang({ zh: '目标很具体，再加一个完成日期。', en: 'A clear goal. Add a date to it.' }),
    },
    unitPlan: { planId: 'action-one-on-one', lessonExtId: 'lesson-feedback' },
  },
  {
    type: 272,
    theme: {
      type: 3,
      themeId: 'team-east',
      themename: inLang({ zh: '华东经理圈', en: 'Managers in the East' }),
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

const community: Partial<Message>[] = [{ type: 61, fromUser: sender(zhou) }]

const forLin = (rows: Partial<Message>[], tab: 1 | 2) =>
  rows.map((row, index): Message => {
    const own = { userId: lin.userId, tab, cmumId: `message-${tab}-${index + 1}`, status: 2 }
    return { type: 0, addTime: day(-index, '10:20'), ...row, ...own }
  })

export const messagesData = { messages: [...forLin(learning, 1), ...forLin(community, 2)] }
