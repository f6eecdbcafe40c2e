// What learning topics hold beside their names: texts, skills, practice, and the talk of their communities.
import type { TopicBase, TopicSeminar, TopicTool } from '../../src/views/catalogue/topic/types'
import type { VoxenTopicDetail } from '../../src/views/catalogue/voxen/types'
import { cover, inLang, past } from '../values'
import { caseSeminarsData } from './caseSeminars'
import { themeRow, type StoredTheme } from './create'
import { chen, lin, wang, zhou } from './people'
import { giverOf, type StoredPost } from './posts'
import { seminarsData } from './seminars'
import { toolsData } from './tools'

type Text = Record<'zh' | 'en', string>

/**
 * Everything taken from the topic is optional, but `guides` and `skills` are not: the `other`
 * story, which stands in for topics without their own, has just these two.
 */
interface TopicStory extends Partial<NonNullable<TopicBase['topic']>> {
  video?: TopicBase['video']
  /** The lessons that lead into it, and those that make up its skills. */
  guides: string[]
  /**
   * The ids may be of articles as well as of lessons, and one id may stand in both lists, as
   * `lesson-feedback` does.
   */
  skills: string[]
  tools?: TopicTool[]
  /**
   * A list of groups, not of seminars: `topic-feedback` has two groups with one entry each, the
   * first from the seminars, the second from the case seminars.
   */
  seminars?: TopicSeminar[][]
}

/**
 * Every tool gets the same `lessonExtId`, whatever its own `sourceDatas` say. The cover is made
 * from the tool's id, as the checklist's own `avatar` is. `userNum` stays undefined for tools that
 * don't set it.
 */
const tools = toolsData.tools.map(({ toolExtModel, userNum }): TopicTool => {
  const { toolExtId, category, name } = toolExtModel
  return { toolExtId, lessonExtId: 'lesson-one-on-one', category, name, userNum, avatar: cover(toolExtId) }
})

/**
 * Cuts a seminar down to three fields and makes its picture from the id. The type allows a seminar
 * without an id, so the `!` relies on the sample seminars having one.
 */
const seminar = ({ seminarId, title }: TopicSeminar): TopicSeminar => ({
  seminarId,
  title,
  avatar: cover(seminarId!),
})
/**
 * The first entry of each list is taken by position, so reordering those lists changes what the
 * topic shows. An empty list would make `seminar` destructure undefined, which throws while this
 * module loads.
 */
const [newcomers] = seminarsData.seminars
const [caseSeminar] = caseSeminarsData.caseSeminars

/** By `topicExtId`; the others have the last one. */
const topicStories: Record<string, TopicStory> = {
  'topic-feedback': {
    introduction: inLang({
      zh: '大多数反馈没有用，不是因为说得不对，而是因为对方没法接。这个专题用四个技能，把话说到对方听得进去。',
      en: 'Most feedback fails not because it is wrong but because nobody can take it. Four skills for saying it so that it is heard.',
    }),
    colorH5: '#cfdae0',
    video: {
      videoExtId: 'video-feedback',
      videoBaseId: 'video-feedback',
      coverImg: cover('video-feedback'),
      title: inLang({ zh: '经理的一天', en: 'A manager’s day' }),
    },
    descriptions: [
      {
        title: inLang({ zh: '学完能做什么', en: 'What you will be able to do' }),
        content: inLang({
          zh: '当天给出一条对方愿意听的反馈。\n在一对一里让对方先开口。\n把绩效面谈变成一次关于成长的谈话。',
          en: 'Give a piece of feedback the same day that people want to hear.\nLet the other begin in a one-on-one.\nTurn a review into a talk about growth.',
        }),
      },
      {
        title: inLang({ zh: '适合谁', en: 'Who it is for' }),
        content: inLang({ zh: '带三人以上团队的经理。', en: 'Managers with a team of three or more.' }),
      },
    ],
    guides: ['lesson-feedback', 'article-listening'],
    skills: ['lesson-feedback', 'lesson-one-on-one', 'lesson-review', 'article-listening'],
    tools,
    seminars: [[seminar(newcomers!)], [seminar(caseSeminar!)]],
  },
  other: {
    guides: ['lesson-first-team'],
    skills: ['lesson-first-team', 'lesson-one-on-one'],
  },
}

/** The communities of topics; a topic without one has no talk. */
const topicCommunities: Record<string, string | undefined> = {
  'topic-feedback': 'munity-topic-feedback',
  'topic-team': 'munity-topic-team',
  'topic-delegation': 'munity-topic-team',
}

/**
 * Puts a theme into the community of `topic-feedback`. Themes for any other community call
 * `themeRow` themselves, as the first two below do.
 */
const theme = (by: typeof lin, themeId: string, type: number, name: Text): StoredTheme =>
  themeRow(by, { themeId, type, themename: inLang(name) }, { munityId: 'munity-topic-feedback' })

/**
 * The themes, the posts and the `munityId` of the `voxen-remote` story have to agree on this id,
 * or the topic would point to a community without its talk.
 */
const VOXEN_COMMUNITY = 'munity-voxen-remote'

/**
 * The first two belong to the Voxen community, the other five to that of `topic-feedback`.
 */
const topicThemes = [
  themeRow(
    chen,
    {
      themeId: 'theme-cameras',
      type: 5,
      themename: inLang({ zh: '线上会议要不要开摄像头', en: 'Cameras on or off?' }),
    },
    { munityId: VOXEN_COMMUNITY },
  ),
  themeRow(
    wang,
    {
      themeId: 'theme-distance',
      type: 1,
      themename: inLang({ zh: '异地新人怎么融入', en: 'How do newcomers far away settle in?' }),
    },
    { munityId: VOXEN_COMMUNITY },
  ),
  theme(chen, 'theme-no-problem', 1, {
    zh: '下属总说“没问题”，我怎么知道他真的听懂了？',
    en: 'They always say “no problem”. How do I know?',
  }),
  theme(zhou, 'theme-on-the-spot', 5, {
    zh: '反馈该当场说，还是隔天再说？',
    en: 'At once, or the next day?',
  }),
  theme(lin, 'theme-last-praise', 5, {
    zh: '你最近一次表扬是怎么说的',
    en: 'How did you last praise somebody?',
  }),
  theme(wang, 'theme-written', 5, { zh: '书面反馈有用吗', en: 'Is written feedback any good?' }),
  theme(chen, 'theme-upwards', 1, { zh: '怎样给上级提反馈', en: 'Feedback for one’s boss' }),
]

/**
 * The order matters: `topicPosts` derives the id, the number, the date, the `ahaUsers` and the
 * places of a post from its position. The fourth item is left out for ordinary posts, which then
 * get 2.
 */
const said: [by: typeof lin, zh: string, en: string, isEssence?: number][] = [
  [zhou, '先问“你怎么看”，再说我看到的，很顺。', 'First “what do you think?”, then what I saw. It flows.', 1],
  [chen, '连着三天只说事实，团队的气氛变轻了。', 'Three days of facts only, and the team feels lighter.'],
  [lin, '今天试着把“但是”换成“同时”。', 'Today I said “and” where I would have said “but”.'],
  [wang, '贴一条你们的反馈原话，我来帮着改。', 'Post what you said word for word, and I’ll help with it.', 1],
  [chen, '表扬也要具体，这一点我以前忽略了。', 'Praise has to be concrete, too. I had missed that.'],
]
/**
 * The `incId` of the first post; those after it count down from here, to 2996 for the fifth.
 */
const OLDEST = 3000
/**
 * Posts at odd indexes get no Aha. The others get one from chen and one from wang, leaving out the
 * author, so that nobody applauds their own post: the first, by zhou, has two, the fifth, by chen,
 * has just wang's. The first three posts stand in both communities, the last two in that of the
 * topic alone, which makes five there and three in the Voxen one.
 */
const topicPosts = said.map(([by, zh, en, isEssence = 2], i): StoredPost => ({
  userId: by.userId,
  ugcId: `topic-post-${i + 1}`,
  type: 1,
  incId: OLDEST - i,
  isEssence,
  isAnonymous: 2,
  shareContent: inLang({ zh, en }),
  addTime: past(i + 1, '18:20'),
  ahaUsers: i % 2 ? [] : [chen, wang].filter((giver) => giver !== by).map(giverOf),
  places: i < 3 ? ['munity-topic-feedback', VOXEN_COMMUNITY] : ['munity-topic-feedback'],
}))

/** What topics of the branded column hold beside their rows, by `topicExtId`. */
const voxenStories: Record<string, Partial<VoxenTopicDetail> | undefined> = {
  'voxen-remote': {
    introduction: inLang({
      zh: '看不见人的时候，信任靠什么？四项研究跟踪了两百多支远程团队，发现信任并不来自更多的会议，而是来自三件小事：说到做到、提前说坏消息、让别人看见自己在做什么。这个专题把它们变成三个下周就能用的做法，也请来三位带异地团队的经理，讲讲他们试过之后发生了什么。',
      en: 'What does trust rest on when people don’t see each other? Four studies followed more than two hundred remote teams. Trust didn’t come from more meetings but from three small things: keeping one’s word, telling bad news early, and letting others see what one is doing.',
    }),
    topicMunitySwitch: 1,
    munityId: VOXEN_COMMUNITY,
    twCreater: 1,
  },
}

/**
 * `subscriptions` starts empty, and the cast gives it the element type that an empty literal can't
 * supply. `topicStories` needs its `other` key for topics without a story, while
 * `topicCommunities` and `voxenStories` are typed to give undefined for an unknown id.
 */
export const topicsData = {
  topicStories,
  topicCommunities,
  topicThemes,
  topicPosts,
  voxenStories,
  /** Each topic of this column has them. */
  voxenLessons: ['article-listening', 'lesson-one-on-one', 'lesson-first-team'],
  subscriptions: [] as { userId: string; topicExtId: string }[],
}
