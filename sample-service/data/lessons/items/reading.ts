import { readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import MarkdownIt from 'markdown-it'
import type { LessonItem } from '../../../../src/components/lesson/types'
import type {
  BriefIdeaItem,
  DigestItem,
  DropdownItem,
  KeyExtractItem,
  ReferenceItem,
  SkillGuideItem,
  StatisticsItem,
  SummaryItem,
} from '../../../../src/views/lesson/blocks/reading/types'
import type { TextItem } from '../../../../src/views/lesson/blocks/text/types'
import { ToolbarCode } from '../../../../src/core/service/kinds'
import { inLang } from '../../../values'
import type { ItemFamily, SampleItem } from './types'

const folder = dirname(dirname(fileURLToPath(import.meta.url)))
const markdown = new MarkdownIt({ html: true })

const summary: SampleItem<SummaryItem> = {
  lessonWorkshopId: 'summary-three-steps',
  toolbarCode: ToolbarCode.Summary,
  title: inLang({ zh: '带走这三句', en: 'Three sentences to take away' }),
  content: inLang({
    zh: '<ul><li>“星期一的会，你十点十分到。”</li><li>“客户等着，所以报价没谈到。”</li><li>“当时是什么情况？”</li></ul>',
    en: '<ul><li>“You came to Monday’s meeting at ten past ten.”</li><li>“The client was waiting, so we never got to the price.”</li><li>“What happened?”</li></ul>',
  }),
}

const rate: SampleItem<StatisticsItem> = {
  lessonWorkshopId: 'figure-feedback',
  toolbarCode: ToolbarCode.Statistics,
  showStyle: 2,
  rate: 65,
  content: inLang({
    zh: '<p>的员工希望得到比现在更多的反馈。</p>',
    en: '<p>of employees want more feedback than they get.</p>',
  }),
}

const words: SampleItem<StatisticsItem> = {
  lessonWorkshopId: 'figure-week',
  toolbarCode: ToolbarCode.Statistics,
  showStyle: 3,
  textBold: inLang({ zh: '每周一次', en: 'Once a week' }),
  content: inLang({
    zh: '<p>能得到反馈的人，投入工作的可能性是其他人的近三倍。</p>',
    en: '<p>People who hear feedback that often are almost three times as likely to be engaged.</p>',
  }),
}

const digest: SampleItem<DigestItem> = {
  lessonWorkshopId: 'digest-feedback',
  toolbarCode: ToolbarCode.Digest,
  content: inLang({
    zh: '<p>反馈没有用，多半不是因为说得不对，而是因为对方没法接。把事实、影响和办法分开说，对方才有地方可以回应。</p>',
    en: '<p>Feedback mostly fails not because it is wrong but because nobody can take it. Keep the facts, their effect and the way forward apart, and there is something to answer.</p>',
  }),
}

const briefIdea: SampleItem<BriefIdeaItem> = {
  lessonWorkshopId: 'idea-feedback',
  toolbarCode: ToolbarCode.BriefIdea,
  content: inLang({
    zh: '<p>经理们花很多时间准备“怎么说”，却很少准备“说完以后”。真正改变行为的，是说完以后的那五分钟。</p>',
    en: '<p>Managers spend much time on how to say it and little on what comes after. What changes behaviour are the five minutes after the message.</p>',
  }),
  exts: [
    {
      title: inLang({ zh: '问题', en: 'The problem' }),
      content: inLang({
        zh: '<p>多数反馈谈话在经理说完最后一句话时就结束了。对方点头、道谢，然后一切照旧。三周以后，同样的事再发生一次，经理觉得“我已经说过了”。</p>',
        en: '<p>Most feedback talks end with the manager’s last sentence. The other person nods, says thank you, and nothing changes. Three weeks later the same thing happens again, and the manager thinks: “But I told you.”</p>',
      }),
    },
    {
      title: inLang({ zh: '原因', en: 'The reason' }),
      content: inLang({
        zh: '<p>听的人在听到评价的那一刻就开始准备辩解，后面的话没有听进去。说的人为了让气氛缓和，又用一堆好话把重点盖住了。两个人离开时，记住的是两件不同的事。</p>',
        en: '<p>Whoever hears a judgement begins to prepare a defence, and the rest is lost. To ease the mood, the speaker then buries the point under praise. Both leave with a different memory of the talk.</p>',
      }),
    },
    {
      title: inLang({ zh: '办法', en: 'The solution' }),
      content: inLang({
        zh: '<p>说完事实和影响就停下来，数到五。然后问：“你怎么看？”让对方先说下一步，再一起定一个看得见的时间。第二天发一句话确认，不要长。两周以后，用十分钟回头看一次。</p>',
        en: '<p>State the facts and their effect, then stop and count to five. Ask: “How do you see it?” Let the other person name the next step, and agree on a date. Confirm it the next day in one sentence. Two weeks later, take ten minutes to look back.</p>',
      }),
    },
  ],
}

const quote: SampleItem<KeyExtractItem> = {
  lessonWorkshopId: 'quote-camera',
  toolbarCode: ToolbarCode.KeyExtract,
  focusType: 1,
  content: inLang({ zh: '摄像机拍不下来的，就不是事实。', en: 'What a camera can’t record isn’t a fact.' }),
}

const quoteWithAuthor: SampleItem<KeyExtractItem> = {
  lessonWorkshopId: 'quote-silence',
  toolbarCode: ToolbarCode.KeyExtract,
  focusType: 2,
  content: inLang({
    zh: '沉默五秒，\n对方就会开始说真正想说的话。',
    en: 'Keep silent for five seconds,\nand you will hear what really matters.',
  }),
  authorName: inLang({ zh: '王瑾', en: 'Wang Jin' }),
}

const guide: SampleItem<SkillGuideItem> = {
  lessonWorkshopId: 'guide-talk',
  toolbarCode: ToolbarCode.SkillGuide,
  content: inLang({
    zh: '谈之前：写下三行字，每行一句话，分别是事实、影响和办法。把“总是”“从来”都删掉。\n约时间：当天或第二天，不超过二十分钟，找一个别人听不见的地方。\n开场：直接说要谈什么，不要先聊天气。\n说完：停五秒，等对方开口。对方解释时不打断，先复述一遍再回应。\n收尾：请对方说出下一步和时间，自己只补充一件事。',
    en: 'Before: write three lines, one sentence each, for the facts, their effect and a way forward. Take out every “always” and “never”.\nTime: the same day or the next, twenty minutes at most, where nobody else can hear.\nOpening: say what it is about. Leave out the weather.\nAfter your message: wait five seconds. Don’t interrupt an explanation; repeat it in your words, then answer.\nClosing: ask for the next step and a date, and add one thing at most.',
  }),
}

const reference: SampleItem<ReferenceItem> = {
  lessonWorkshopId: 'reference-research',
  toolbarCode: ToolbarCode.Reference,
  title: inLang({ zh: '参考资料：反馈与投入度', en: 'Sources: feedback and engagement' }),
  content: inLang({
    zh: '<p>公司人才发展部：《年度员工调研》，第三章。</p><p>王瑾：《四支团队，九年笔记》，内部刊物。</p>',
    en: '<p>Talent development: Annual employee survey, chapter 3.</p><p>Wang Jin: Four teams, nine years of notes. Internal publication.</p>',
  }),
}

const dropdown: SampleItem<DropdownItem> = {
  lessonWorkshopId: 'answers-objections',
  toolbarCode: ToolbarCode.Dropdown,
  exts: [
    {
      title: inLang({ zh: '“别人也这样。”', en: '“Others do the same.”' }),
      content: inLang({
        zh: '<p>“可能是。今天我们只谈你这一次。”</p>',
        en: '<p>“That may be so. Today it’s about this one time.”</p>',
      }),
    },
    {
      title: inLang({ zh: '“你怎么不早说？”', en: '“Why didn’t you say so earlier?”' }),
      content: inLang({
        zh: '<p>“你说得对，我应该当天就说。以后我会。”</p>',
        en: '<p>“You’re right, I should have told you that day. I will from now on.”</p>',
      }),
    },
    { title: inLang({ zh: '<b>沉默</b>', en: '<b>Silence</b>' }), content: '' },
  ],
}

const unknown: SampleItem<LessonItem> = { lessonWorkshopId: 'kind-of-tomorrow', toolbarCode: 1999 }

const NAMES = ['first-team', 'one-on-one', 'listening', 'review', 'feedback']
/** What the lessons say, without their headings, tables and items */
const readAll = (lang: 'zh' | 'en') =>
  NAMES.flatMap((name) => readFileSync(join(folder, `${name}.${lang}.md`), 'utf8').split('\n'))
    .filter((line) => !/^ *[#[|<]/.test(line))
    .join('\n')

/** More than 3,000 characters */
const longText: SampleItem<TextItem> = {
  lessonWorkshopId: 'text-long',
  toolbarCode: ToolbarCode.Text,
  content: inLang({ zh: markdown.render(readAll('zh')), en: markdown.render(readAll('en')) }),
}

export const reading: ItemFamily = {
  name: inLang({ zh: '阅读', en: 'Reading' }),
  items: [
    digest,
    briefIdea,
    rate,
    words,
    quote,
    quoteWithAuthor,
    unknown,
    guide,
    dropdown,
    summary,
    reference,
    longText,
  ],
}
