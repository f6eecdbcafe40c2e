// The questions, reflections and debates of lessons and camps. Their answers are posts.
import type { CourseTheme } from '../../src/components/debate/types'
import { cover, day, inLang } from '../values'
import { chen, lin, wang, zhou, type Person } from './people'
import type { StoredCall } from './communityThemes'
import type { StoredPost } from './posts'
import type { StoredDebate } from './today'

/**
 * The entries of type 5 are debates and carry a `oneId` beside their `themeId`, such as
 * 'debate-delegate' for 'theme-delegate'; the questions and reflections have only the `themeId`.
 * This list must stay above `courseDebates` and `themeAnswers`, because both look themes up in it
 * while the module loads. done.ts also takes the `themeId` of each entry to tell which posts count
 * as something done, so a new theme here is counted without further changes.
 */
const courseThemes: CourseTheme[] = [
  {
    themeId: 'theme-role',
    type: 3,
    title: inLang({ zh: '从骨干到经理，你放下了什么？', en: 'What did you let go of as a manager?' }),
    content: inLang({
      zh: '写下一件你以前自己做、现在交给别人的事，以及交出去时的感受。',
      en: 'Name one thing that you used to do yourself, and how it felt to hand it over.',
    }),
    activityId: 'camp-managers',
    hasCd: 1,
    onCd: 1,
    isVisible: 2,
  },
  {
    themeId: 'theme-feedback',
    type: 3,
    name: inLang({ zh: '反思一下', en: 'Think back' }),
    title: inLang({ zh: '你最近一次给出的反馈是什么？', en: 'What feedback did you give last?' }),
    hasCd: 1,
  },
  {
    themeId: 'theme-delegate',
    oneId: 'debate-delegate',
    type: 5,
    title: inLang({
      zh: '交代任务时，该讲清方法还是只讲目标？',
      en: 'When you delegate, do you explain the way or only the goal?',
    }),
    content: inLang({
      zh: '想想你团队里最新的同事和最资深的同事。',
      en: 'Think of the newest and the most senior colleague in your team.',
    }),
    activityId: 'camp-managers',
    ugcId: 'ugc-theme-delegate',
    teaching: { icon: cover('teaching-debate'), cname: inLang({ zh: '观点碰撞', en: 'Clash of views' }) },
    hasCd: 2,
    debateRevote: 1,
    debatePermission: 2,
    debateSpeck: 2,
  },
  {
    themeId: 'theme-praise',
    oneId: 'debate-praise',
    type: 5,
    title: inLang({
      zh: '表扬应该当众说，还是私下说？',
      en: 'Do you praise in front of everybody or in private?',
    }),
    activityId: 'camp-managers',
    ugcId: 'ugc-theme-praise',
    hasCd: 2,
    debateRevote: 2,
    debatePermission: 1,
    debateSpeck: 1,
  },
  {
    themeId: 'theme-same-day',
    oneId: 'debate-same-day',
    type: 5,
    title: inLang({
      zh: '反馈要当天说，还是等一晚？',
      en: 'Feedback: the same day, or after a night’s sleep?',
    }),
    content: inLang({
      zh: '想想你最近一次没忍住的反馈，和一次拖得太久的反馈。',
      en: 'Think of one that you gave too soon, and of one that came too late.',
    }),
    activityId: 'camp-feedback',
    ugcId: 'ugc-theme-same-day',
    hasCd: 2,
    debateRevote: 1,
    debatePermission: 1,
    debateSpeck: 2,
  },
  {
    themeId: 'theme-quicker',
    oneId: 'debate-quicker',
    type: 5,
    title: inLang({
      zh: '自己做更快，还要不要交出去？',
      en: 'It’s quicker to do it yourself. Do you still delegate?',
    }),
    activityId: 'camp-managers',
  },
  {
    themeId: 'theme-closed',
    type: 2,
    title: inLang({ zh: '只对学员开放的问题', en: 'A question for members only' }),
    userFunAuth: 2,
  },
]

/**
 * The two sides of the debates above, joined to their theme by `themeId`; `debateId` equals the
 * theme's `oneId`. Where a title is looked up, it is taken from the theme so that the wording is
 * kept in one place. The `!` relies on that theme being there: rename 'theme-delegate' in one list
 * only and reading `.title` of undefined throws at load, which stops everything that imports this
 * module.
 */
const courseDebates: StoredDebate[] = [
  {
    debateId: 'debate-delegate',
    themeId: 'theme-delegate',
    oneId: 'debate-delegate',
    title: courseThemes.find(({ themeId }) => themeId === 'theme-delegate')!.title,
    redSide: inLang({ zh: '讲清方法，少走弯路', en: 'The way, to save detours' }),
    blueSide: inLang({ zh: '只讲目标，留出空间', en: 'Only the goal, to leave room' }),
    times: 2,
  },
  {
    debateId: 'debate-praise',
    themeId: 'theme-praise',
    redSide: inLang({ zh: '当众说，大家都看见', en: 'In front of everybody' }),
    blueSide: inLang({ zh: '私下说，更真诚', en: 'In private' }),
    times: 0,
  },
  {
    debateId: 'debate-same-day',
    themeId: 'theme-same-day',
    oneId: 'debate-same-day',
    title: courseThemes.find(({ themeId }) => themeId === 'theme-same-day')!.title,
    redSide: inLang({ zh: '当天说，细节还在', en: 'The same day, while it is fresh' }),
    blueSide: inLang({ zh: '等一晚，气就消了', en: 'Sleep on it, and the anger is gone' }),
    times: 2,
  },
]

/**
 * Builds an answer as a post. `incId` also makes the `ugcId` (4001 gives 'answer-4001'), so it
 * must not be used twice. `sideType` 1 is the red side and 2 the blue one. `isEssence` is 1 only
 * for `wang`, compared as an object: a copy with the same `userId` would get 2. The places for
 * 'theme-delegate' are 'theme-delegate' and 'debate-delegate', so the answer is found by either
 * id. A theme without a `oneId` gets its own id twice, which done.ts reduces to one entry.
 */
export const answer = (
  by: Person,
  themeId: string,
  sideType: number,
  text: Record<'zh' | 'en', string>,
  incId: number,
): StoredPost => ({
  userId: by.userId,
  ugcId: `answer-${incId}`,
  type: 19,
  incId,
  isEssence: by === wang ? 1 : 2,
  featuredBy: wang.userId,
  isAnonymous: 2,
  oneId: themeId,
  sideType,
  shareContent: inLang(text),
  addTime: day(-2, '12:30'),
  // Debates of camps are known by two ids.
  places: [themeId, courseThemes.find((theme) => theme.themeId === themeId)?.oneId ?? themeId],
})

/**
 * All have the same `addTime`, two days ago at 12:30, so time can't put them in order, but `incId`
 * can. 'theme-delegate' has one answer for the red side and two for the blue. done.ts turns each
 * into something its writer has done: `chen` answers three themes and gets credit for each of
 * them.
 */
const themeAnswers: StoredPost[] = [
  answer(
    zhou,
    'theme-delegate',
    1,
    {
      zh: '新人先要方法。上周我只给了目标，他加班三天走错了方向。',
      en: 'New people need the way first. Last week I gave only the goal, and somebody worked late for three days in the wrong direction.',
    },
    4001,
  ),
  answer(
    chen,
    'theme-delegate',
    2,
    {
      zh: '目标讲清楚，方法他比我想得好。',
      en: 'With a clear goal, he found a better way than mine.',
    },
    4002,
  ),
  answer(
    wang,
    'theme-delegate',
    2,
    {
      zh: '看人，也看事：熟手给目标，新手给第一步。',
      en: 'It depends: the goal for old hands, the first step for new ones.',
    },
    4003,
  ),
  answer(
    chen,
    'theme-praise',
    1,
    {
      zh: '当众表扬一个具体的做法，其他人第二天就学会了。',
      en: 'Praise one concrete thing in public, and the others do it the next day.',
    },
    4004,
  ),
  answer(
    chen,
    'theme-same-day',
    1,
    {
      zh: '我当天说，但先去走一圈楼梯。',
      en: 'The same day, but I take the stairs first.',
    },
    4005,
  ),
]

/**
 * Both call `lin` by the bare `themeId`, to themes that have no `oneId`. Neither has an answer of
 * `lin` in `themeAnswers`, so both calls are still open.
 */
const themeCalls: StoredCall[] = [
  { id: 'theme-role', userId: lin.userId, by: wang, addTime: day(-1), endTime: day(2, '18:00') },
  { id: 'theme-feedback', userId: lin.userId, by: chen, addTime: day(-1), endTime: day(3, '18:00') },
]

/**
 * `themeDrafts` starts empty and needs its written type: from a bare `[]` TypeScript would infer
 * an array that accepts no entries.
 */
export const courseThemesData = {
  courseThemes,
  courseDebates,
  themeAnswers,
  themeCalls,
  /** Who keeps which answer for later; it is settled once another answer of theirs is out. */
  themeDrafts: [] as { userId: string; themeId: string; comment: string; answers: number }[],
  /** Who follows which theme. */
  themeFollows: [{ userId: lin.userId, themeId: 'theme-delegate' }],
}
