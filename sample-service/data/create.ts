// What learners start themselves: topics, debates and teams, and actions.
import type { MunityTheme, ThemeListItem } from '../../src/components/cards/types'
import type { AbilityActionRecord } from '../../src/views/practice/actionPlan/api'
import { cover, day, inLang } from '../values'
import { chen, lin, wang, zhou, type Person } from './people'
import { HOME_COMMUNITY } from './posts'

export interface StoredTheme extends ThemeListItem {
  theme: MunityTheme & { themeId: string; themename: string }
  munityId: string
  /** The lesson that it was started under. */
  lessonExtId?: string
  /** Who started it. */
  userId: string
}

export function themeRow(
  by: Person,
  theme: StoredTheme['theme'],
  more: Partial<StoredTheme> = {},
): StoredTheme {
  return {
    type: theme.type,
    theme: { isAnonymous: 2, ...theme },
    munityId: HOME_COMMUNITY,
    userId: by.userId,
    ...more,
  }
}

const themes = [
  themeRow(
    chen,
    {
      themeId: 'theme-meetings',
      type: 1,
      themename: inLang({ zh: '怎样开一个有人说话的会', en: 'Meetings in which people speak' }),
    },
    { isNew: 1 },
  ),
  themeRow(wang, {
    themeId: 'theme-sessions',
    type: 5,
    themename: inLang({ zh: '直播回顾', en: 'Sessions' }),
  }),
  themeRow(zhou, {
    themeId: 'team-early-birds',
    type: 3,
    themename: inLang({ zh: '早起读书小队', en: 'Early Readers' }),
    coverImg: cover('team-early-birds'),
  }),
]

export interface StoredAction extends AbilityActionRecord {
  /** The theme that it comes from. */
  oneId?: string
  /** The item of a lesson that it comes from, and how it stands there. */
  planId?: string
  state?: number
  startTime?: string
}
const actions: StoredAction[] = [
  {
    useActionId: 'action-1',
    userLessonActionId: 'user-action-1',
    userId: lin.userId,
    topicExtId: 'topic-feedback',
    lessonExtId: 'lesson-feedback',
    lessonName: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
    content: inLang({
      zh: '周五前和小许谈一次：先讲事实，再听他说两分钟。',
      en: 'Talk to Xu before Friday: facts first, then listen for two minutes.',
    }),
    addTime: day(-2),
    endTime: day(3, '23:59'),
  },
]

export const createData = { themes, actions }
