// The reflections and debates that stand in lessons and under videos, with some answers.
import type { CourseTheme } from '../../src/components/debate/types'
import { day, inLang } from '../values'
import type { StoredCall } from './communityThemes'
import { answer } from './courseThemes'
import { chen, lin, wang, zhou } from './people'
import type { StoredDebate } from './today'

/**
 * The same number that `toolTheme` in tools.ts has as its `type`.
 */
const REFLECTION = 3
/**
 * Themes of this type carry a `oneId`, the `debateId` of their entry in `unitDebates`.
 */
const DEBATE = 5

/**
 * The questions live here, while the sides of the debates are kept in `unitDebates`. `content` may
 * be HTML, as in the first theme, or plain text, or be left out. The last three themes are built
 * from a short list, where `place` becomes `unit-place`; they have a title and nothing more.
 */
const unitThemes: CourseTheme[] = [
  {
    themeId: 'unit-last-feedback',
    type: REFLECTION,
    title: inLang({
      zh: '最近一次没说出口的反馈是什么？',
      en: 'which feedback did you keep to yourself lately?',
    }),
    content: inLang({
      zh: '<p>写下事实和影响，各一句话。名字可以不写。</p>',
      en: '<p>Write down the facts and their effect, one sentence each. No names needed.</p>',
    }),
  },
  {
    themeId: 'unit-score-first',
    oneId: 'debate-score-first',
    type: DEBATE,
    title: inLang({
      zh: '反馈该当天说，还是等对方准备好？',
      en: 'do you give feedback on the same day, or when they are ready?',
    }),
    debateRevote: 1,
    debatePermission: 1,
    debateSpeck: 2,
  },
  {
    themeId: 'unit-praise-written',
    oneId: 'debate-praise-written',
    type: DEBATE,
    title: inLang({
      zh: '表扬写下来，会不会显得太正式？',
      en: 'is praise too formal when you write it down?',
    }),
    content: inLang({
      zh: '先说说你的理由，再选一边。',
      en: 'Give your reason first, then pick a side.',
    }),
    debateRevote: 2,
    debatePermission: 2,
    debateSpeck: 1,
  },
  {
    themeId: 'unit-video-pause',
    type: REFLECTION,
    hasCd: 1,
    title: inLang({
      zh: '视频里的那次停顿，换成你会说什么？',
      en: 'what would you have said in that pause?',
    }),
    content: inLang({
      zh: '陈也问完“当时是什么情况？”，停了五秒。周晓先看了看窗外，然后说出了真正的原因。大多数人撑不过三秒就会替对方回答。想想你上一次替别人回答，是因为着急，还是因为害怕听到答案？如果再给你五秒，你会怎么用？',
      en: 'After “What happened?”, Chen Ye waited for five seconds. Zhou Xiao looked out of the window first, and then named the real reason. Most people answer for the other after three. When did you do that last: because you were in a hurry, or because you feared the answer? What would you do with five more seconds?',
    }),
  },
  ...[
    {
      id: 'place',
      zh: '你会选在哪里谈？',
      en: 'where would you have the talk?',
    },
    { id: 'opening', zh: '第一句话怎么开口？', en: 'how do you open it?' },
    { id: 'end', zh: '谈完以后，你记下什么？', en: 'what do you write down afterwards?' },
  ].map(({ id, zh, en }) => ({ themeId: `unit-${id}`, type: REFLECTION, title: inLang({ zh, en }) })),
]

/**
 * Each entry is tied to its theme both ways: `themeId` here, `oneId` there. The votes come from
 * `VOTES` in today.ts under the same `debateId`: 25 to 11 and 12 to 9. `times` is how many changes
 * are allowed after the first vote, which is free. With 2, somebody who has voted twice has one
 * change left, and after three votes none; with 0 the first vote stands.
 */
const unitDebates: StoredDebate[] = [
  {
    debateId: 'debate-score-first',
    themeId: 'unit-score-first',
    redSide: inLang({ zh: '当天说，记忆最清楚', en: 'On the same day, while all is fresh' }),
    blueSide: inLang({ zh: '等他准备好，才听得进去', en: 'When they are ready to listen' }),
    times: 2,
  },
  {
    debateId: 'debate-praise-written',
    themeId: 'unit-praise-written',
    redSide: inLang({ zh: '不会，留得住', en: 'No, it lasts' }),
    blueSide: inLang({ zh: '会，不如当面说', en: 'Yes, say it instead' }),
    times: 0,
  },
]

/**
 * Two answers go to `unit-last-feedback` and one to `unit-video-pause`. The debates get none here;
 * their sides start from the votes in today.ts. The last argument is a different number for each
 * answer, so continue with 4104 for a new one.
 */
const unitThemeAnswers = [
  answer(
    zhou,
    'unit-last-feedback',
    0,
    {
      zh: '同事的周报总晚一天。影响是我周五才能汇总。写完这两句，我第二天就说了。',
      en: 'A colleague’s report comes a day late, so I can only sum up on Friday. Having written that, I told him the next day.',
    },
    4101,
  ),
  answer(
    chen,
    'unit-last-feedback',
    0,
    {
      zh: '我发现没说出口的那句，其实是表扬。',
      en: 'What I had kept to myself turned out to be praise.',
    },
    4102,
  ),
  answer(
    wang,
    'unit-video-pause',
    0,
    {
      zh: '什么也不说。给对方倒杯水。',
      en: 'Nothing. I would pour them a glass of water.',
    },
    4103,
  ),
]

/**
 * A call names one person, so calling two people to the same theme takes two rows, alike but for
 * `userId`. Their times are relative to today: they began yesterday and end at 18:00 in two days.
 */
const unitThemeCalls: StoredCall[] = [lin, zhou].map(({ userId }) => ({
  id: 'unit-video-pause',
  userId,
  by: wang,
  addTime: day(-1),
  endTime: day(2, '18:00'),
}))

export const unitThemesData = { unitThemes, unitDebates, unitThemeAnswers, unitThemeCalls }
