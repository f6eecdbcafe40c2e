// The learning plans that people have built, what they hold and who learns with them.
import type { StoredTheme } from './create'
import type { PlanLesson, PlanTopic } from '../../src/views/plans/types'
import { ToolbarCode } from '../../src/core/service/kinds'
import { cover, day, icon, inLang } from '../values'
import { catalogueData } from './catalogue'
import { themeRow } from './create'
import { homesData } from './homes'
import { lessonsData } from './lessons'
import { chen, lin, peopleData, wang, zhou, type Person } from './people'
import { giverOf, type StoredPost } from './posts'
import { skillsData } from './skills'

/** What plans can hold, by ext id. */
const planLessons: Record<string, PlanLesson> = {}

// Runs on load and has to stay above selfPlans: the plan of a hundred lessons takes the first
// hundred keys of `planLessons`, in the order in which these two loops add them.
for (const { lessonCode, name, introduction, lessonType, adviceTime, topic, closed } of lessonsData.lessons) {
  // Picks two fields, so that whatever else a lesson keeps on its topic doesn’t get into the plan.
  const { topicName, topicExtId } = topic
  // For these lessons the code serves as ext id too, so one string is both the key and both ids.
  // `isLock` is 1 for a closed lesson and 2 for an open one.
  planLessons[lessonCode] = {
    ...{ lessonExtId: lessonCode, lessonCode, versionId: '1', name, introduction, lessonType, adviceTime },
    ...{ ossImage: cover(lessonCode), ossImagePc: cover(lessonCode) },
    isLock: closed ? 1 : 2,
    topic: { topicName, topicExtId },
  }
}
// Adds to the same record. If an ext id is already there, the row from the catalogue replaces the
// lesson’s entry but keeps its place in the order.
for (const row of catalogueData.catalogue) {
  const {
    toolbarCode,
    resourcesExtId = '',
    resourcesCode,
    versionId,
    name,
    intro,
    oosImage,
    adviceTime,
  } = row
  // The catalogue holds other kinds as well; plans take lessons and articles only.
  if (toolbarCode !== ToolbarCode.Lesson && toolbarCode !== ToolbarCode.Article) continue
  // Unlike above, ext id and code may differ here, and the key is the ext id, because that is what
  // `contents` lists. An article becomes lesson type 2, a lesson 1. None of these entries is
  // locked or has a topic.
  planLessons[resourcesExtId] = {
    ...{ lessonExtId: resourcesExtId, lessonCode: resourcesCode, versionId, name, introduction: intro },
    ...{ adviceTime, ossImage: oosImage, ossImagePc: oosImage },
    lessonType: toolbarCode === ToolbarCode.Article ? 2 : 1,
    isLock: 2,
  }
}

/**
 * Both kinds of topics share this record and are told apart by `type`: 2 from voxenTopics, 1 from
 * passportTopics. Their ids must differ, or the later loop would overwrite the earlier entry.
 */
const planTopics: Record<string, PlanTopic> = {}
for (const { topicExtId, name, intro } of skillsData.voxenTopics) {
  const ossImagePc = cover(topicExtId)
  planTopics[topicExtId] = { topicExtId, type: 2, name, intro, ossImageSh: ossImagePc, ossImagePc }
}
// These bring no text of their own into the plan: all get the same introduction, and an icon
// besides the cover.
for (const { topicExtId = '', name } of homesData.passportTopics) {
  planTopics[topicExtId] = {
    ...{ topicExtId, type: 1, name, ossIconImage: icon(topicExtId), ossImagePc: cover(topicExtId) },
    introduction: inLang({ zh: '从一次真实的谈话开始练习。', en: 'Practice that begins with a real talk.' }),
  }
}

/**
 * Forty ids, with lin first. The newcomer is left out, whose lists are to be empty. The order
 * matters to the plan `coaches`, which cuts its learners out of this list.
 */
const everybody = [lin, chen, zhou, wang, ...peopleData.classmates].map(({ userId }) => userId)

/**
 * Learners and contents are kept as ids, not as records, so a plan stays valid when a person or a
 * lesson changes.
 */
export interface StoredPlan {
  planExtId: string
  /** Who built it. */
  userId: string
  name: string
  /**
   * Empty if the plan has none.
   */
  introduction: string
  ossImagePcUrl: string
  /**
   * Tells how to read `contents`: with 1, its first list holds lessons; with 2, the first holds
   * topics of the branded column and the second core skills.
   */
  selfType: number
  /**
   * Empty for a plan without an end.
   */
  endTime: string
  /**
   * The plan’s own community. Themes and posts are tied to the plan through this id, not through
   * `planExtId`.
   */
  munityId: string
  publicType: number
  twCreater: number
  /** By `userId`. */
  learners: string[]
  /** No more than these may join. */
  seats?: number
  /** The ext ids of its lessons; or of its topics of the branded column and its core skills. */
  contents: string[][]
}

/**
 * Fills in what a plan doesn’t state: three learners, three lessons, no end. Details replace a
 * default as a whole and aren’t merged with it, so `contents: [[]]` makes a plan without lessons.
 */
function plan(
  key: string,
  by: Person,
  name: { zh: string; en: string },
  details: Partial<Omit<StoredPlan, 'introduction'>> & { introduction?: { zh: string; en: string } } = {},
): StoredPlan {
  // The cover and the community follow from this id: `half-meetings` gives `plan-half-meetings`
  // and `munity-plan-half-meetings`.
  const planExtId = `plan-${key}`
  // Taken out because it comes as a pair of languages. Left in `more`, the pair would overwrite
  // the finished string below.
  const { introduction, ...more } = details
  return {
    ...{ planExtId, userId: by.userId, name: inLang(name), ossImagePcUrl: cover(planExtId) },
    introduction: introduction ? inLang(introduction) : '',
    ...{ selfType: 1, endTime: '', munityId: `munity-${planExtId}`, publicType: 1, twCreater: 1 },
    learners: [lin, chen, zhou].map(({ userId }) => userId),
    contents: [['lesson-feedback', 'lesson-one-on-one', 'article-listening']],
    ...more,
  }
}

const ids = (...people: Person[]) => people.map(({ userId }) => userId)
/**
 * Goes with `contents` of two lists; the default contents are lessons and wouldn’t fit.
 */
const topicPlan = { selfType: 2 }

/** The newest first. */
const selfPlans: StoredPlan[] = [
  plan(
    'thirty-days',
    lin,
    { zh: '新人带教三十天', en: 'Thirty days with a newcomer' },
    {
      introduction: {
        zh: '新同事的第一个月，决定他之后一年怎么工作。这份计划按周安排：第一周认人，第二周认事，第三周放手，第四周复盘。每周两课，学完就在讨论区写一句自己的做法，我们互相借鉴，不求多，只求真的用上。',
        en: 'Somebody’s first month decides how they work for the next year. This plan goes week by week: people first, then the work, then letting go, then looking back. Two lessons a week, and one line in the discussion on what you did.',
      },
      endTime: day(30, '18:30'),
      learners: ids(lin, chen, zhou, wang),
      contents: [
        [
          ...['lesson-first-team', 'lesson-feedback', 'article-listening', 'lesson-one-on-one'],
          ...['delegation-1', 'lesson-succession', 'lesson-review'],
        ],
      ],
    },
  ),
  plan(
    'hundred',
    lin,
    { zh: '经理的一百课', en: 'A hundred lessons for managers' },
    {
      introduction: { zh: '每周一次，一年学完。', en: 'One at a time, for a whole year.' },
      endTime: day(300),
      learners: everybody,
      contents: [Object.keys(planLessons).slice(0, 100)],
    },
  ),
  plan(
    'skills',
    lin,
    { zh: '一季度能力专题', en: 'Topics of the first quarter' },
    {
      ...topicPlan,
      contents: [
        ['voxen-remote', 'voxen-feedback', 'voxen-engineer'],
        ['topic-feedback', 'topic-goals', 'topic-delegation'],
      ],
    },
  ),
  plan('reading', lin, { zh: '每月一本管理书', en: 'A management book each month' }, { contents: [[]] }),
  plan(
    'one-on-one',
    chen,
    { zh: '一对一面谈 21 天', en: '21 days of one-on-ones' },
    {
      introduction: { zh: '每周一次，每次一个问题。', en: 'Once a week, one question each time.' },
      endTime: day(21),
      contents: [['lesson-one-on-one', 'one-on-ones-1', 'one-on-ones-4', 'lesson-feedback']],
    },
  ),
  plan('half-meetings', lin, { zh: '会议减半', en: 'Half the meetings' }, { learners: ids(lin, wang) }),
  plan('review', lin, { zh: '绩效面谈准备', en: 'Preparing reviews' }, { learners: ids(lin) }),
  plan(
    'first-quarter',
    wang,
    {
      zh: '上任第一季：从骨干到经理的九十天学习地图',
      en: 'Your first quarter: ninety days from expert to manager',
    },
    {
      introduction: { zh: '写给刚刚带团队的你。', en: 'For those who have just got a team.' },
      learners: ids(wang, chen, zhou),
      contents: [['lesson-first-team', 'leading-a-new-team-1', 'leading-a-new-team-5', 'lesson-delegation']],
    },
  ),
  plan(
    'coaches',
    wang,
    { zh: '教练小班（限二十人）', en: 'Coaching class (twenty seats)' },
    { learners: everybody.slice(1, 21), seats: 20 },
  ),
  plan(
    'customers',
    zhou,
    { zh: '听懂客户', en: 'Understanding customers' },
    { ...topicPlan, learners: ids(zhou), contents: [['voxen-books'], ['topic-customers', 'topic-conflict']] },
  ),
]

/**
 * Has to equal the id that `plan` makes from the key `thirty-days`. It is written out by hand, so
 * a new key there needs the same change here, or the themes and posts lose their plan.
 */
const THIRTY_DAYS = 'munity-plan-thirty-days'
const planThemes: StoredTheme[] = [
  themeRow(
    chen,
    {
      themeId: 'theme-lunch',
      type: 5,
      themename: inLang({ zh: '第一天中午和谁吃饭？', en: 'Lunch on the first day: with whom?' }),
    },
    { munityId: THIRTY_DAYS },
  ),
  themeRow(
    zhou,
    {
      themeId: 'theme-silent',
      type: 1,
      themename: inLang({
        zh: '新人一周没提过问题，正常吗？',
        en: 'No questions for a week. Is that normal?',
      }),
    },
    { munityId: THIRTY_DAYS },
  ),
]

/**
 * A short form that planPosts completes. The place in the list counts: the further down, the older
 * the post.
 */
const comments: { by: Person; zh: string; en: string; aha?: Person[]; isTop?: number; isEssence?: number }[] =
  [
    {
      by: wang,
      zh: '每周五在这里写一句：这周我让新人自己决定了什么。',
      en: 'Every Friday, write one line here: what did I let the new colleague decide this week?',
      isTop: 1,
    },
    {
      by: chen,
      zh: '把入职清单删到只剩五条，第一天两个人都轻松了。',
      en: 'I cut the first-day checklist down to five points. It was easier for both of us.',
      aha: [lin, zhou],
      isEssence: 1,
    },
    {
      by: lin,
      zh: '第三周放手最难。我忍住没有改他的方案，客户反而说清楚。',
      en: 'Letting go in week three is the hardest. I didn’t touch his draft, and the client found it clear.',
      aha: [chen],
    },
    {
      by: zhou,
      zh: '请他第二周就带大家过一遍流程，讲的人学得最快。',
      en: 'I asked her to explain our process in week two. Who explains learns fastest.',
    },
  ]
/**
 * The first comment gets this number and each further one a lower one: the four posts have 3000 to
 * 2997.
 */
const OLDEST = 3000
/**
 * Number and date fall together, from day -20 to day -23, so both give the same order. Being on
 * top isn’t copied as a flag: it becomes the list of communities in which the post is pinned.
 * Without `isEssence` a post gets 2.
 */
const planPosts: StoredPost[] = comments.map(({ by, zh, en, aha = [], isTop, isEssence = 2 }, i) => ({
  userId: by.userId,
  ugcId: `plan-post-${i + 1}`,
  type: 1,
  incId: OLDEST - i,
  ...{ isEssence, isAnonymous: 2 },
  pinnedIn: isTop === 1 ? [THIRTY_DAYS] : [],
  shareContent: inLang({ zh, en }),
  addTime: day(-20 - i, '17:20'),
  ahaUsers: aha.map(giverOf),
  places: [THIRTY_DAYS],
}))

/** Who is invited to which plan. */
const planInvitations = [{ planExtId: 'plan-thirty-days', userId: zhou.userId }]

/**
 * The ids in a plan’s `contents` are looked up in `planLessons` if its `selfType` is 1, and in
 * `planTopics` if it is 2.
 */
export const plansData = {
  planInvitations,
  selfPlans,
  planLessons,
  planTopics,
  planThemes,
  planPosts,
}
