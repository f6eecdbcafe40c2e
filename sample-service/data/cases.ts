// Management experiences that people have written up. The answers to their questions are posts.
import type { CaseTopic, PersonalCase } from '../../src/components/cases/types'
import { cover, inLang } from '../values'
import { chen, lin, wang, zhou, type Person } from './people'
import { handoverCase, meetingCase } from './posts'

/**
 * Takes only the id out of the person and renames it, so that spreading the result into a case
 * doesn't bring along the name or other fields of the person.
 */
const byAuthor = ({ userId: authorId }: Person) => ({ authorId })

/**
 * sort is the position within one case and starts again at 1 for the next. The id, on the other
 * hand, has to be unique across all cases, because answers are kept apart from the questions, as
 * posts.
 */
const question = (lctId: string, sort: number, text: Record<'zh' | 'en', string>): CaseTopic => ({
  lctId,
  sort,
  content: inLang(text),
})

/**
 * The first two cases spread objects shared with posts.ts, where the others write out lcaseId,
 * casename and coverUrl themselves; change those shared values there, so that both sides stay the
 * same. Fields after the spread would win over it. The longer parts are optional: 'case-peer' has
 * only an intro, and the case with meetingCase has a question but no reflection. Code that shows a
 * case has to manage without processContent, reflectionContent and topicList. The texts are plain,
 * with line breaks as \n, and not HTML.
 */
const cases: PersonalCase[] = [
  {
    ...byAuthor(zhou),
    ...handoverCase,
    intro: inLang({
      zh: '项目上线前三周，组里最稳的人说想走。\n他带着两个新人，也是唯一熟悉结算模块的人。',
      en: 'Three weeks before the launch, the steadiest person in my team wanted to leave.\nHe was training two newcomers, and nobody else knew the billing module.',
    }),
    processContent: inLang({
      zh: '我第一反应是谈涨薪，谈了两次都没谈到点上。他每次都说“不是钱的事”，然后沉默。\n\n第三次我没有带方案，只问：这半年哪件事让你最泄气？他说，每次评审他提的风险都被记下来，却没有人回应。\n\n那个下午我把半年的评审纪要翻了一遍，十一条风险，九条没有下文。第二天的站会上，我当着全组一条条给了答复。',
      en: 'I offered money, twice, and missed the point. Each time he said that it wasn’t about money, and fell silent.\n\nThe third time I came without a plan and only asked what had worn him out. In every review, he said, his warnings were written down, and nobody ever answered them.\n\nThat afternoon I read the notes of half a year: eleven warnings, nine without an answer. The next morning I answered them one by one, before the whole team.',
    }),
    reflectionContent: inLang({
      zh: '先弄清原因，再给方案。\n如果重来一次，我会在第一次面谈前先看纪要。',
      en: 'Find the reason before you offer a solution.\nIf I could do it again, I would read the notes before our first talk.',
    }),
    topicList: [
      question('question-handover-1', 1, {
        zh: '如果是你，第一句会问什么？',
        en: 'What would you ask first?',
      }),
      question('question-handover-2', 2, {
        zh: '你的团队里，谁的提醒最近没有得到回应？',
        en: 'Whose warning in your team has had no answer lately?',
      }),
    ],
  },
  {
    ...byAuthor(chen),
    ...meetingCase,
    intro: inLang({
      zh: '十二个人，每周一次，没有人想来。',
      en: 'Twelve people, once a week, and nobody wanted to come.',
    }),
    processContent: inLang({
      zh: '我把议程改成三个问题，提前一天发出去。答不上来的问题，不开会。',
      en: 'I replaced the agenda by three questions, sent out a day ahead. No questions, no meeting.',
    }),
    topicList: [
      question('question-meeting', 1, {
        zh: '你的周会里，哪一段可以今天就去掉？',
        en: 'Which part of your weekly meeting could go today?',
      }),
    ],
  },
  {
    ...byAuthor(wang),
    lcaseId: 'case-peer',
    casename: inLang({ zh: '昨天的同事，今天的下属', en: 'Yesterday a colleague, today my report' }),
    intro: inLang({ zh: '升职后的第一次一对一。', en: 'The first one-on-one after a promotion.' }),
    coverUrl: cover('case-peer'),
  },
  {
    ...byAuthor(lin),
    lcaseId: 'case-remote',
    casename: inLang({ zh: '两个城市，一个团队', en: 'One team in two cities' }),
    intro: inLang({
      zh: '杭州的同事总是最后一个知道。',
      en: 'Our colleagues in Hangzhou always heard last.',
    }),
    processContent: inLang({
      zh: '我们约定：走廊里说定的事，十分钟内写到群里，否则不算数。',
      en: 'We agreed that what is settled in the corridor counts only once it is written down, within ten minutes.',
    }),
    reflectionContent: inLang({
      zh: '距离不是公里数，是谁先知道。',
      en: 'Distance isn’t kilometres; it is who hears first.',
    }),
    coverUrl: cover('case-remote'),
    topicList: [
      question('question-remote', 1, {
        zh: '你的团队里，谁总是最后一个知道？',
        en: 'Who is always the last to hear in your team?',
      }),
    ],
  },
  {
    ...byAuthor(zhou),
    lcaseId: 'case-client',
    casename: inLang({ zh: '客户当着全组的面发火', en: 'A client lost his temper before the whole team' }),
    intro: inLang({ zh: '交付晚了两天，我正好不在场。', en: 'We were two days late, and I was away.' }),
    coverUrl: cover('case-client'),
  },
  {
    ...byAuthor(chen),
    lcaseId: 'case-praise',
    casename: inLang({ zh: '我表扬错了人', en: 'I praised the wrong person' }),
    intro: inLang({
      zh: '庆功会上我念了三个名字，真正熬夜的人不在里面。',
      en: 'I read out three names at the party. The one who had worked the nights wasn’t among them.',
    }),
    coverUrl: cover('case-praise'),
  },
]

/**
 * Hands out the array itself and not a copy, so a change made by one importer is seen by the
 * others. A case holds no more of its author than authorId; name and picture have to be looked up
 * among the people by that id.
 */
export const casesData = { cases }
