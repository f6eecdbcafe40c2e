// What learners have collected, and the lessons that they have opened.
import { ToolbarCode } from '../../src/core/service/kinds'
import type { CollectedItem } from '../../src/views/profile/lists/api'
import { cover, day, inLang } from '../values'
import { lin } from './people'
import { topicsData } from './topics'

/**
 * The client’s record plus its owner. What `sourceData` holds depends on `type`: a lesson has a
 * `title`, an article or a tool a `name`. The tool also says, outside `sourceData`, in which camp,
 * plan and lesson it belongs. Rows are written newest first, from day -1 to day -15. The topic
 * counts its lessons from topicsData, so the number follows the story; without the story `other`,
 * loading fails.
 */
const collected: (CollectedItem & { userId: string })[] = [
  {
    userId: lin.userId,
    type: ToolbarCode.DailyTip,
    addTime: day(-1, '08:10'),
    sourceData: {
      tipsId: 'tip-facts-first',
      cover: cover('tip-facts-first'),
      name: inLang({
        zh: '好的反馈，先描述事实，再谈影响，最后一起找办法。',
        en: 'Good feedback starts with the facts, then their effect.',
      }),
    },
  },
  {
    userId: lin.userId,
    type: ToolbarCode.Lesson,
    addTime: day(-2, '21:05'),
    sourceData: {
      lessonCode: 'lesson-one-on-one',
      versionId: '1',
      lessonExtId: 'lesson-one-on-one',
      title: inLang({ zh: '开好每一次一对一', en: 'One-on-ones that are worth it' }),
      introduction: inLang({
        zh: '第一句话，决定后面半小时。',
        en: 'The first sentence decides the half hour.',
      }),
      topicName: inLang({ zh: '反馈与辅导', en: 'Feedback and coaching' }),
      cover: cover('lesson-one-on-one'),
    },
  },
  {
    userId: lin.userId,
    type: ToolbarCode.Article,
    addTime: day(-6, '12:40'),
    sourceData: {
      lessonCode: 'article-listening',
      versionId: '1',
      lessonExtId: 'article-listening',
      name: inLang({ zh: '先听完，再开口', en: 'Hear them out' }),
      introduction: inLang({
        zh: '三个问题，问出真正的顾虑。',
        en: 'Three questions that find the real worry.',
      }),
      topicName: inLang({ zh: '反馈与辅导', en: 'Feedback and coaching' }),
      cover: cover('article-listening'),
    },
  },
  {
    userId: lin.userId,
    type: ToolbarCode.Tool,
    addTime: day(-9, '19:30'),
    activityId: 'camp-managers',
    planExtId: 'plan-managers',
    lessonExtId: 'lesson-one-on-one',
    sourceData: {
      toolExtId: 'tool-one-on-one',
      name: inLang({ zh: '一对一面谈检查表', en: 'One-on-one checklist' }),
      description: inLang({ zh: '面谈前五分钟看一遍。', en: 'For the five minutes before the talk.' }),
      cover: cover('tool-one-on-one'),
    },
  },
  {
    userId: lin.userId,
    type: ToolbarCode.Topic,
    addTime: day(-15, '10:00'),
    sourceData: {
      topicExtId: 'topic-team',
      name: inLang({ zh: '带好团队', en: 'Leading a team' }),
      introduction: inLang({
        zh: '从一个人做好，到一群人做成。',
        en: 'From good work of your own to the work of many.',
      }),
      lessonCount: topicsData.topicStories.other!.skills.length,
      cover: cover('topic-team'),
    },
  },
]

/**
 * Only `collected` has content at the start; the casts give the two empty values their types.
 * `openedLessons` is one flat list for all people, so it has to be filtered by `userId`, and its
 * type doesn’t keep a lesson from being listed twice. In `answeredNow`, somebody without answers
 * has no entry, which is why the type includes `undefined` and readers have to provide for it.
 */
export const ownListsData = {
  collected,
  /** What learners have opened since the service runs. */
  openedLessons: [] as { userId: string; lessonCode: string; addTime: string }[],
  /** The questions that they have answered since they opened a lesson last, by `userId`. */
  answeredNow: {} as Record<string, string[] | undefined>,
}
