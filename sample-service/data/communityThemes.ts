// What the topics of a community hold beside their rows in the lists: texts, lessons, who is called to answer
// and who is invited.
import type { MunityThemeRecord } from '../../src/components/community/types'
import type { ThemeLesson } from '../../src/components/community/api'
import { cover, day, inLang } from '../values'
import { themeRow, type StoredTheme } from './create'
import { chen, lin, wang, zhou, type Person } from './people'

/** By `themeId`. */
const themeStories: Record<string, Partial<MunityThemeRecord>> = {
  'theme-meetings': {
    describes: inLang({
      zh: '周会上总是我一个人在说。大家有什么办法，让安静的同事也愿意开口？',
      en: 'I do all the talking in our weekly meeting. How do you get the quiet ones to speak?',
    }),
    activityId: 'camp-managers',
    activityName: inLang({ zh: '新任经理特训营', en: 'New Managers Camp' }),
    hasCd: 1,
  },
  'theme-sessions': {
    describes: inLang({ zh: '没赶上直播？在这里补上。', en: 'Missed a session? Catch up here.' }),
    hasCd: 1,
  },
  'theme-first-week': {
    describes: inLang({
      zh: '新人第一周，你最先带他做什么？',
      en: 'What do you do first with somebody new?',
    }),
    hasCd: 1,
  },
  'theme-in-review': { status: 2 },
}

/**
 * `themeRow` puts these in the home community and sets `isAnonymous` to 2 unless the theme says
 * otherwise, as 'theme-doubts' does with 1. That topic has no entry in `themeStories`, so a lookup
 * there gives undefined.
 */
const communityThemes: StoredTheme[] = [
  themeRow(lin, {
    themeId: 'theme-first-week',
    type: 5,
    themename: inLang({ zh: '#新人的第一周#', en: '#Somebody’s first week#' }),
  }),
  themeRow(zhou, {
    themeId: 'theme-doubts',
    type: 1,
    isAnonymous: 1,
    themename: inLang({ zh: '不想再做经理了，怎么办？', en: 'What if I don’t want to be a manager?' }),
  }),
]

/** Topics that no list shows: one under review, and one of another company. */
const hiddenThemes: StoredTheme[] = [
  themeRow(chen, {
    themeId: 'theme-in-review',
    type: 5,
    themename: inLang({ zh: '加班餐该不该取消', en: 'Do we still need dinner at the office?' }),
  }),
  themeRow(
    wang,
    {
      themeId: 'theme-north',
      type: 5,
      themename: inLang({ zh: '华北经理怎么开年会', en: 'Year-end meetings in the North' }),
    },
    { munityId: 'munity-north' },
  ),
]

/**
 * By `themeId`, like `themeStories`. The same lesson may come twice under a topic: 'tl-2' is a
 * video of 'lesson-feedback' and 'tl-3' is the lesson itself. Only `tlId` tells the entries apart,
 * so it must stay unique, and `lessonCode` can't serve as a key.
 */
const themeLessons: Record<string, ThemeLesson[]> = {
  'theme-meetings': [
    {
      toolbarCode: 1401,
      tlId: 'tl-1',
      lessonExtId: 'lesson-one-on-one',
      lessonCode: 'lesson-one-on-one',
      versionId: '1',
      lessonType: 1,
      name: inLang({ zh: '开好每一次一对一', en: 'One-on-ones that are worth it' }),
      ossImage: cover('lesson-one-on-one'),
      topic: {
        name: inLang({ zh: '反馈与辅导', en: 'Feedback and coaching' }),
        topicExtId: 'topic-feedback',
      },
    },
    {
      toolbarCode: 1102,
      tlId: 'tl-2',
      lessonExtId: 'lesson-feedback',
      lessonCode: 'lesson-feedback',
      versionId: '1',
      topic: null,
      video: {
        videoExtId: 'video-feedback',
        title: inLang({ zh: '经理的一天', en: 'A manager’s day' }),
        coverImg: cover('video-feedback'),
      },
    },
    {
      toolbarCode: 1401,
      tlId: 'tl-3',
      lessonExtId: 'lesson-feedback',
      lessonCode: 'lesson-feedback',
      versionId: '1',
      lessonType: 1,
      name: inLang({ zh: '如何给出建设性反馈', en: 'How to give constructive feedback' }),
      ossImage: cover('lesson-feedback'),
      topic: {
        name: inLang({ zh: '反馈与辅导', en: 'Feedback and coaching' }),
        topicExtId: 'topic-feedback',
      },
    },
  ],
}

/**
 * One row is one person called to one theme, so calling three people takes three rows with the
 * same `id`. The lists of calls in courseThemes.ts and debates.ts have this shape too.
 */
export interface StoredCall {
  /** Under which a theme's calls are kept. */
  id: string
  /** Who is called, by whom. */
  userId: string
  /**
   * The whole person, whereas the one who is called is kept only by id.
   */
  by: Person
  addTime: string
  /**
   * The moment up to which the call can be answered. It may already lie in the past.
   */
  endTime: string
}
/**
 * Every call made here comes from `wang` and was sent three days ago, so an end must be later than
 * `day(-3)` to make sense. Calls from others are written out in full, as in `themeCalls`.
 */
const call = (id: string, person: Person, endTime: string): StoredCall => ({
  id,
  userId: person.userId,
  by: wang,
  addTime: day(-3),
  endTime,
})
/**
 * Here the ids have 'one-' before the theme's id: 'one-theme-meetings' belongs to
 * 'theme-meetings'. The calls in courseThemes.ts use the bare `themeId` and those in debates.ts
 * the `oneId`, so take care which id you look up.
 */
const calls: StoredCall[] = [
  call('one-theme-meetings', lin, day(2, '18:00')),
  call('one-theme-meetings', zhou, day(2, '18:00')),
  call('one-theme-meetings', chen, day(2, '18:00')),
  // Too late
  call('one-theme-sessions', lin, day(-1, '18:00')),
]

/**
 * `hiddenThemes` is kept apart from `communityThemes` so that a list can be built without
 * filtering, while a page can still find such a topic by its id. Invitations use the plain
 * `themeId`, without the 'one-' of the calls.
 */
export const communityThemesData = {
  communityThemes,
  hiddenThemes,
  themeStories,
  themeLessons,
  calls,
  /** Who is invited to a topic, team or debate. */
  invitations: [{ id: 'theme-meetings', userId: zhou.userId }],
}
