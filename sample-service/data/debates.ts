// The debates that people have started on the campus. The debate of the day is one of them.
import type { CampusDebate } from '../../src/views/debate/types'
import { day, inLang } from '../values'
import type { StoredCall } from './communityThemes'
import { themeRow, type StoredTheme } from './create'
import { chen, lin, wang, zhou, type Person } from './people'
import { postBy, type StoredPost } from './posts'
import { todayData, type StoredDebate } from './today'

/**
 * All fields of the campus debate are optional, so a story gives only what differs from the plain
 * case.
 */
interface DebateStory extends Partial<CampusDebate> {
  /**
   * Required, unlike the rest: `themeRow` needs a person to store as the one who started the
   * debate.
   */
  by: Person
}

/** By `oneId`: what the page of a debate tells beside its sides and votes. */
const debateStories: Record<string, DebateStory> = {
  'debate-review-1': {
    by: wang,
    content: inLang({
      zh: '年底面谈季开始了。想想你上一次面谈：开场第一句说的是什么，对方的表情有什么变化？',
      en: 'The season of reviews begins. Think of your last one: what did you say first, and how did the other look?',
    }),
    activityId: 'camp-managers',
    activityName: inLang({ zh: '新任经理特训营', en: 'New Managers Camp' }),
    hasCd: 1,
  },
  // Of a camp's path
  'debate-delegate': {
    by: wang,
    activityId: 'camp-managers',
    activityName: inLang({ zh: '新任经理特训营', en: 'New Managers Camp' }),
  },
  'debate-same-day': {
    by: wang,
    activityId: 'camp-feedback',
    activityName: inLang({ zh: '反馈七日营', en: 'Seven Days of Feedback' }),
  },
  'debate-camera-1': { by: lin, hasCd: 1 },
  'debate-weekend-1': { by: chen, debateSpeck: 1, isVisible: 2 },
  'debate-raise-1': { by: zhou, isAnonymous: 1 },
}

/**
 * `debateId` and `oneId` are the same, and `themeId` is that id without its '-1'. Each debate here
 * needs an entry in `debateStories` under its `oneId`, or building `debateThemes` fails.
 */
const campusDebates: StoredDebate[] = [
  {
    debateId: 'debate-camera-1',
    themeId: 'debate-camera',
    oneId: 'debate-camera-1',
    title: inLang({ zh: '远程开会，要不要都开摄像头？', en: 'Cameras on in every remote meeting?' }),
    redSide: inLang({ zh: '都开，看得见才聊得开', en: 'On: we talk to faces' }),
    blueSide: inLang({ zh: '自愿，别让人演一场会', en: 'As you like: no acting' }),
    debateRevote: 1,
    times: 2,
  },
  {
    debateId: 'debate-weekend-1',
    themeId: 'debate-weekend',
    oneId: 'debate-weekend-1',
    title: inLang({ zh: '周末看到急事消息，回不回？', en: 'Something urgent on a Sunday: do you answer?' }),
    redSide: inLang({ zh: '回，团队在等', en: 'Yes: the team is waiting' }),
    blueSide: inLang({ zh: '不回，周一再说', en: 'No: Monday will do' }),
    debateRevote: 2,
  },
  {
    debateId: 'debate-raise-1',
    themeId: 'debate-raise',
    oneId: 'debate-raise-1',
    title: inLang({ zh: '团队里谁拿多少，该不该公开？', en: 'Should everybody know what the others earn?' }),
    redSide: inLang({ zh: '公开', en: 'Yes' }),
    blueSide: inLang({ zh: '不公开', en: 'No' }),
    debateRevote: 2,
  },
]

/**
 * Gives each debate, those of the day included, a row of type 2 like the topics that learners
 * start. A debate may lack a title but a row must have a name, hence the empty default.
 */
const debateThemes: StoredTheme[] = [...campusDebates, ...todayData.debates].map(
  ({ themeId, oneId, title = '' }) => {
    // Both `!` are promises: without a `oneId` or a story, taking `by` from undefined throws at
    // load. The default of 2 is needed although `themeRow` has the same one, because there an
    // undefined `isAnonymous` passed along would overwrite it. 'debate-raise-1' gets 1 and `zhou`,
    // 'debate-camera-1' gets 2 and `lin`.
    const { by, isAnonymous = 2 } = debateStories[oneId!]!
    return themeRow(by, { themeId, oneId, type: 2, themename: title, isAnonymous })
  },
)

/**
 * Unlike the function of this name in courseThemes.ts, it leaves the post to `postBy` and adds
 * only what a debate needs. The `oneId` goes in twice: as the place of the post and as a field of
 * it.
 */
const answer = (
  by: Person,
  oneId: string,
  incId: number,
  sideType: number,
  text: Record<'zh' | 'en', string>,
) =>
  postBy(by, oneId, incId, text, {
    type: 17,
    oneId,
    sideType,
    isEssence: by === wang ? 1 : 2,
    featuredBy: wang.userId,
  })

/**
 * `sideType` follows the sides of the debate: `zhou` answers 'debate-weekend-1' with 2, the blue
 * side, which waits for Monday. The numbers must differ from each other, since they are the
 * `incId` of the posts.
 */
const debateAnswers: StoredPost[] = [
  answer(chen, 'debate-review-1', 6101, 1, {
    zh: '先把分数说清楚，后面的话对方才听得进去。',
    en: 'Say the score first. Until then, nobody listens to anything else.',
  }),
  answer(wang, 'debate-review-1', 6102, 2, {
    zh: '分数只说明过去，成长才决定明年。我会先问：今年哪件事让你觉得自己变强了？',
    en: 'The score is about the past. I begin with a question: what has made you stronger this year?',
  }),
  answer(zhou, 'debate-weekend-1', 6103, 2, {
    zh: '真急的事会打电话。消息，周一早上八点半回。',
    en: 'If it is really urgent, they call. Messages get their answer on Monday at half past eight.',
  }),
]

/**
 * Kept by `oneId`, one row for each person called. Neither `lin` nor `zhou` has an answer to
 * 'debate-review-1' above, so both calls are open until 18:00 in two days.
 */
const debateCalls: StoredCall[] = [
  { id: 'debate-review-1', userId: lin.userId, by: wang, addTime: day(-1), endTime: day(2, '18:00') },
  { id: 'debate-review-1', userId: zhou.userId, by: wang, addTime: day(-1), endTime: day(2, '18:00') },
]

export const debatesData = { campusDebates, debateStories, debateThemes, debateAnswers, debateCalls }
