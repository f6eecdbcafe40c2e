// Management tools, and what is said about them.
import type { CourseTheme } from '../../src/components/debate/types'
import type { ToolDetailData, ToolRecord } from '../../src/views/practice/tool/types'
import { card, cover, day, inLang } from '../values'
import { lin, wang, zhou } from './people'
import type { StoredCall } from './communityThemes'
import type { StoredPost } from './posts'

/**
 * A stored tool names its theme by `themeId` instead of holding it as `unitTheme`, and
 * `isCollected` isn't part of it either.
 */
type StoredTool = Omit<ToolDetailData, 'isCollected' | 'unitTheme'> & { themeId?: string }

/**
 * Stands apart from `tools` because `toolPosts` reads its `toolExtId` too, so the posts follow
 * when the id changes. `intro` is HTML, while `description` is plain text. The second file has the
 * same picture in both languages; only its name is translated.
 */
const checklist: ToolRecord = {
  toolExtId: 'tool-one-on-one',
  category: 2,
  name: inLang({ zh: '一对一面谈检查表', en: 'One-on-one checklist' }),
  description: inLang({
    zh: '谈之前五分钟，谈之后一分钟。把它打印出来，或者放在手机里。',
    en: 'Five minutes before the talk, one minute after it. Print it, or keep it on your phone.',
  }),
  avatar: cover('tool-one-on-one'),
  miniImageUrl: cover('tool-one-on-one'),
  introLabel: inLang({ zh: '怎么用', en: 'How to use it' }),
  intro: inLang({
    zh: '<ol><li>谈话前填写左栏：这次只谈哪一件事？</li><li>谈话中不看表，只记对方的原话。</li><li>谈话后补上右栏：谁，在什么时候，做什么。</li></ol>',
    en: '<ol><li>Before: fill in the left column. Which one thing is it about?</li><li>During the talk, put it away and note only what is said.</li><li>After: fill in the right column. Who does what, and when?</li></ol>',
  }),
  files: [
    {
      fileName: inLang({ zh: '一对一面谈检查表.jpg', en: 'One-on-one checklist.jpg' }),
      addressUrl: inLang({
        zh: card('一对一面谈', '今天只谈一件事', '对方先说', '定下时间'),
        en: card('One-on-one', 'One topic', 'They speak first', 'Agree on a date'),
      }),
    },
    {
      fileName: inLang({ zh: '填好的例子.jpg', en: 'A filled-in example.jpg' }),
      addressUrl: card('例子', '报表晚了一天', '数据周一中午到', '周一五点前发'),
    },
  ],
  enableUt: 1,
}

/**
 * The second tool has neither `sourceDatas` nor `themeId`, so code that reads this list has to
 * cope without them. topics.ts maps the same list into the tools of a topic, so a tool added here
 * shows up there as well.
 */
const tools: StoredTool[] = [
  {
    toolExtModel: checklist,
    sourceDatas: [
      {
        lessonCode: 'lesson-one-on-one',
        versionId: '1',
        name: inLang({ zh: '开好每一次一对一', en: 'One-on-ones that are worth it' }),
        ossImageUrl: cover('lesson-one-on-one'),
      },
      {
        lessonCode: 'lesson-feedback',
        versionId: '1',
        name: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
        ossImageUrl: cover('lesson-feedback'),
      },
    ],
    themeId: 'theme-checklist',
  },
  {
    toolExtModel: {
      toolExtId: 'tool-questions',
      category: 4,
      name: inLang({ zh: '五个好问题', en: 'Five good questions' }),
    },
  },
]

/**
 * The id `theme-checklist` ties three things together: this theme, the `themeId` of the first tool
 * and the `id` in `toolCalls`. Change it in all three places at once.
 */
const toolTheme: CourseTheme = {
  themeId: 'theme-checklist',
  type: 3,
  title: inLang({ zh: '这张表里，你最想删掉哪一条？', en: 'Which line of the checklist would you drop?' }),
  content: inLang({
    zh: '用过两次以后再回答。说说删掉它以后，谈话会有什么不同。',
    en: 'Answer after you have used it twice. What would change in your talks without it?',
  }),
  hasCd: 1,
  onCd: 2,
}

/**
 * Position decides the id, the number and the date: the first post becomes `tool-post-1` with
 * `incId` 3000, 16 days back, the third `tool-post-3` with 2998, 18 days back. Put a new post at
 * the end, or the ids of those after it shift. `isEssence` is 2 unless a row says 1. `places`
 * holds the tool's id, which is how a post is tied to the place it was written in.
 */
const toolPosts: StoredPost[] = [
  {
    by: zhou,
    type: 25,
    zh: '打印出来贴在本子上，谈之前看一眼，就不会跑题。',
    en: 'I glued it into my notebook. One look before the talk, and we stay with the topic.',
  },
  {
    by: wang,
    type: 25,
    zh: '右栏最重要。没有时间的约定，等于没有约定。',
    en: 'The right column matters most. An agreement without a date is none.',
    isEssence: 1,
  },
  {
    by: lin,
    type: 25,
    zh: '第二次用的时候，我只留了“对方先说”这一条，也够了。',
    en: 'The second time I kept only “They speak first”. That was enough.',
  },
].map(({ by, type, zh, en, isEssence = 2 }, i) => ({
  userId: by.userId,
  ugcId: `tool-post-${i + 1}`,
  type,
  incId: 3000 - i,
  oneId: checklist.toolExtId,
  isEssence,
  isAnonymous: 2,
  shareContent: inLang({ zh, en }),
  addTime: day(-16 - i, '12:10'),
  ahaUsers: [],
  places: [checklist.toolExtId],
}))

/**
 * `id` is the id of a theme, not of the call. The times are relative to today, so the call runs
 * from yesterday until 18:00 in four days and doesn't go stale.
 */
const toolCalls: StoredCall[] = [
  { id: 'theme-checklist', userId: lin.userId, by: wang, addTime: day(-1), endTime: day(4, '18:00') },
]

export const toolsData = {
  tools,
  toolTheme,
  toolCalls,
  toolPosts,
}
