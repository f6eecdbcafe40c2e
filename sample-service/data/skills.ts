// What there is to learn beside the lessons themselves: topics with their texts, the branded column, and ability
// paths with their plans.
import type {
  AbilityDetail,
  AbilityEntry,
  AbilityLesson,
  AbilityPlan,
  AbilityPlanItem,
  VoxenTopic,
} from '../../src/views/catalogue/types'
import type { TopicType } from '../../src/components/people/api'
import { ToolbarCode } from '../../src/core/service/kinds'
import { cover, inLang } from '../values'

/** By `topicExtId`; the names stand with the skill passport. */
const topicIntros: Record<string, string> = {
  'topic-feedback': inLang({ zh: '把话说清楚，也让对方听得进去。', en: 'Say it clearly, and be heard.' }),
  'topic-goals': inLang({ zh: '少一点目标，多一点完成。', en: 'Fewer goals, more of them reached.' }),
  'topic-meetings': inLang({ zh: '只开有结论的会。', en: 'Only meetings that decide something.' }),
  'topic-delegation': inLang({ zh: '交出去，也跟得住。', en: 'Let go, and keep track.' }),
  'topic-upwards': inLang({ zh: '让上级帮得上忙。', en: 'Help your boss to help you.' }),
  'topic-hiring': inLang({ zh: '慢一点招，快一点带。', en: 'Hire slowly, welcome quickly.' }),
  'topic-conflict': inLang({ zh: '先找共同的目标。', en: 'Look for the shared goal first.' }),
  'topic-time': inLang({ zh: '把时间留给重要的事。', en: 'Time for what matters.' }),
  'topic-change': inLang({ zh: '从为什么讲起。', en: 'Begin with the reason.' }),
  'topic-finance': inLang({ zh: '三张表，看懂一家公司。', en: 'A company in three tables.' }),
  'topic-decisions': inLang({ zh: '在信息不全时做决定。', en: 'Deciding without all the facts.' }),
  'topic-team': inLang({
    zh: '从一个人做好，到一群人做成。',
    en: 'From good work of your own to the work of many.',
  }),
  'topic-customers': inLang({ zh: '从客户的一天开始。', en: 'Start with your customer’s day.' }),
}

/**
 * Each `typeId` has to equal 'voxen-' plus the second argument of a call to voxen() below, or its
 * topics are not found under it. No topic uses voxen-soon, so that type is an empty one.
 */
const voxenTypes: TopicType[] = [
  { typeId: 'voxen-research', name: inLang({ zh: '研究发现', en: 'Research' }) },
  { typeId: 'voxen-people', name: inLang({ zh: '人物', en: 'People' }) },
  { typeId: 'voxen-books', name: inLang({ zh: '好书', en: 'Books' }) },
  { typeId: 'voxen-soon', name: inLang({ zh: '敬请期待', en: 'Coming soon' }) },
]

/**
 * Derives the ids from short keys: 'remote' with 'research' gives the topic voxen-remote of the
 * type voxen-research, and the cover is asked for under the topic's id as well. `type` is any
 * string to the compiler, so a misspelt one would compile and leave the topic without a matching
 * row in `voxenTypes`. The intersection adds `typeId` to what a topic carries, for picking topics
 * by type.
 */
const voxen = (
  key: string,
  type: string,
  name: Record<'zh' | 'en', string>,
  intro: Record<'zh' | 'en', string>,
  learnNum: number,
  isNew = 0,
): VoxenTopic & { typeId: string } => ({
  topicExtId: `voxen-${key}`,
  typeId: `voxen-${type}`,
  name: inLang(name),
  intro: inLang(intro),
  imageUrl: cover(`voxen-${key}`),
  learnNum,
  isNew,
})

/**
 * Three topics belong to research, two to people and one to books. The topic about books has the
 * same id, voxen-books, as its type, so topic ids and type ids must not be mixed in one lookup.
 * Topics that leave out the last argument get an `isNew` of 0; the others pass 1 or 2.
 */
const voxenTopics = [
  voxen(
    'remote',
    'research',
    { zh: '远程团队的信任从哪里来', en: 'Where trust in remote teams comes from' },
    { zh: '四项研究，三个做法', en: 'Four studies, three practices' },
    38,
    1,
  ),
  voxen(
    'meetings',
    'research',
    { zh: '会议为什么越开越多', en: 'Why meetings multiply' },
    { zh: '以及怎样让它们变少', en: 'And how to have fewer' },
    27,
  ),
  voxen(
    'feedback',
    'research',
    { zh: '反馈的另一半：听', en: 'The other half of feedback' },
    { zh: '被听见的人，才会改变', en: 'People change when they are heard' },
    19,
    2,
  ),
  voxen(
    'engineer',
    'people',
    { zh: '从工程师到厂长', en: 'From engineer to plant manager' },
    { zh: '一位经理的十年', en: 'Ten years of one manager' },
    12,
  ),
  voxen(
    'founder',
    'people',
    { zh: '创始人学会放手', en: 'A founder lets go' },
    { zh: '从三十人到三百人', en: 'From thirty people to three hundred' },
    9,
  ),
  voxen(
    'books',
    'books',
    { zh: '这个季度读什么', en: 'What to read this quarter' },
    { zh: '五本书，每本一页', en: 'Five books, a page for each' },
    33,
    1,
  ),
]

/**
 * One code serves as the lesson's id and as the key of its cover, so changing it changes the
 * picture that is asked for. `more` comes last and adds what only some lessons have, such as
 * `teaching` and `tags`; it could also replace a default like the version '1'.
 */
const lesson = (
  lessonCode: string,
  name: Record<'zh' | 'en', string>,
  introduction: Record<'zh' | 'en', string>,
  more: AbilityLesson = {},
): AbilityLesson => ({
  toolbarCode: ToolbarCode.Lesson,
  lessonCode,
  versionId: '1',
  name: inLang(name),
  introduction: inLang(introduction),
  ossImage: cover(lessonCode),
  ...more,
})

/**
 * The name depends on the language but the id does not, so tags are to be compared by
 * `teachingTagId`.
 */
const tag = (teachingTagId: string, zh: string, en: string) => ({ teachingTagId, name: inLang({ zh, en }) })
/**
 * Two lessons below hold this same object, not copies of it. Changing it in place through one
 * lesson would change the other one too.
 */
const core = tag('tag-compulsory', '必修', 'Core')
const practice = tag('tag-extended', '实战', 'Practice')

/**
 * Entries come in two shapes. A lesson may stand directly in the list, as the first one does,
 * while a section has a `content` of its own that holds its lessons. Counting lessons therefore
 * means going into the sections: 1 + 2 + 2 = 5, which is the number that plan() writes by hand as
 * `lessonCount`. Adding a lesson here means changing that number as well. The list names no plan,
 * so it cannot tell by itself which plan it belongs to.
 */
const content: AbilityEntry[] = [
  lesson(
    'lesson-first-team',
    { zh: '带好第一支团队', en: 'Leading your first team' },
    { zh: '头三十天做什么，不做什么。', en: 'What to do in the first thirty days, and what to leave.' },
    { teaching: { isShow: 1 }, tags: [core, tag('tag-old', '旧版', 'Old')] },
  ),
  {
    isHide: true,
    isFold: 2,
    name: inLang({ zh: '第一周 · 一对一', en: 'Week 1 · One-on-ones' }),
    intro: inLang({ zh: '先听，再说', en: 'Listen first' }),
    content: [
      lesson(
        'lesson-one-on-one',
        { zh: '开好每一次一对一', en: 'One-on-ones that are worth it' },
        { zh: '半小时，一个人，一件事。', en: 'Half an hour, one person, one thing.' },
        { teaching: { isShow: 1 }, tags: [core, practice] },
      ),
      lesson(
        'article-listening',
        { zh: '先听完，再开口', en: 'Hear them out' },
        { zh: '三个练习，让对方愿意多说一句。', en: 'Three exercises that make people say more.' },
      ),
    ],
  },
  {
    isHide: true,
    isFold: 1,
    name: inLang({ zh: '第二周 · 反馈', en: 'Week 2 · Feedback' }),
    content: [
      lesson(
        'lesson-feedback',
        { zh: '如何给出建设性反馈', en: 'How to give constructive feedback' },
        { zh: '事实、影响、办法：三步把话说清楚。', en: 'Facts, effect, way forward: three clear steps.' },
      ),
      lesson(
        'lesson-review',
        { zh: '绩效面谈怎么开场', en: 'How to open a performance review' },
        { zh: '先说结果，再谈成长。', en: 'First the result, then growth.' },
      ),
    ],
  },
]

/**
 * One row has the fields of both a plan and an item in a list of plans, so the same data can
 * answer either need without a conversion.
 */
interface StoredPlan extends AbilityPlan, AbilityPlanItem {
  /**
   * Required here, and filled by plan() with the same cover as `ossImageUrl`, since the picture
   * goes by both names.
   */
  ossImage: string
  /** Nobody may open it. */
  isClosed?: boolean
}

/**
 * Fills in a plan that is open, has `status` 1 and belongs to the first-line path; callers pass in
 * `more` only what differs. The path id is derived from the code: path-coaching gets
 * path-coaching-path. The `abilityPathId` is written out and must stay equal to what
 * path('first-line', …) makes below, or the plans lose their ability path.
 */
const plan = (
  planCode: string,
  name: Record<'zh' | 'en', string>,
  introduction: Record<'zh' | 'en', string>,
  more: Partial<StoredPlan> = {},
): StoredPlan => ({
  planCode,
  versionId: '1',
  name: inLang(name),
  introduction: inLang(introduction),
  ossImage: cover(planCode),
  ossImageUrl: cover(planCode),
  lessonCount: 5,
  status: 1,
  path: [{ planPathId: `${planCode}-path` }],
  abilityPath: { abilityPathId: 'ability-first-line' },
  ...more,
})

/**
 * The first plan takes all defaults, the second differs in `status` and the third in `isClosed`,
 * so each stands for one case of access. A plan without `isClosed` has undefined there, which
 * counts as open. None of them replaces `abilityPath`, so all three belong to the first-line path
 * and the other ability paths have no plan.
 */
const abilityPlans = [
  plan(
    'path-new-managers',
    { zh: '新任经理之路', en: 'The new manager’s path' },
    {
      zh: '写给刚带团队的你：两周，五课，每一课都能当天用上。',
      en: 'For your first weeks with a team: two weeks, five lessons, each for use the same day.',
    },
  ),
  plan(
    'path-coaching',
    { zh: '教练式管理', en: 'Managing as a coach' },
    { zh: '少给答案，多问一句。', en: 'Fewer answers, one more question.' },
    // Somebody has yet to let the learner in.
    { status: 2 },
  ),
  plan(
    'path-directors',
    { zh: '总监班（仅限受邀）', en: 'Directors only' },
    { zh: '带领带团队的人。', en: 'Leading those who lead.' },
    { isClosed: true },
  ),
]

/**
 * The key 'middle' gives ability-middle, both as the id and as the key of the cover. No `intro` is
 * set here: the first two paths add theirs after spreading the result, and the last two go
 * without, so a reader has to cope with an undefined `intro`.
 */
const path = (key: string, zh: string, en: string): AbilityDetail => ({
  abilityPathId: `ability-${key}`,
  name: inLang({ zh, en }),
  ossImageUrl: cover(`ability-${key}`),
})

/** The paths of the learner's ability. */
const abilityPaths = [
  {
    ...path('first-line', '一线经理', 'First-line managers'),
    intro: inLang({
      zh: '从自己做好，到带着大家做成。这条路径为刚开始带团队的经理准备：先学会听和问，再学会讲清楚、放得开，最后学会在结果和人之间取得平衡。每一个计划两到三周，可以和你的上级一起学，也可以约上同期的经理一起讨论。',
      en: 'From good work of your own to the work of many. This path is for those who have just begun to lead: first listening and asking, then speaking clearly and letting go, and in the end the balance between results and people. Each plan takes two or three weeks; take it with your own manager, or with others who are new to the role.',
    }),
  },
  {
    ...path('middle', '中层经理', 'Middle managers'),
    intro: inLang({ zh: '承上启下。', en: 'In between.' }),
  },
  path('project', '项目经理', 'Project leads'),
  path('expert', '专家', 'Experts'),
]

/** For the tenants whose paths come in groups: two in each. */
const abilityGroups = [
  {
    labelName: inLang({ zh: '带团队', en: 'Leading people' }),
    intro: inLang({ zh: '从第一支团队，到带着经理的团队。', en: 'From a first team to a team of managers.' }),
  },
  { labelName: inLang({ zh: '带专业', en: 'Leading by knowledge' }), intro: '' },
]

/**
 * The groups hold no path ids, so only the order of the two lists can tie them together. With two
 * paths in each, first-line and middle fall to the first group, project and expert to the second.
 * Reordering `abilityPaths` would thus move paths between groups, and a fifth path would need
 * another group.
 */
export const skillsData = {
  topicIntros,
  voxenTypes,
  voxenTopics,
  abilityName: inLang({ zh: '领导力', en: 'Leadership' }),
  abilityPaths,
  abilityGroups,
  abilityPlans,
  abilityContent: content,
}
