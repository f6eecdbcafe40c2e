import type { QuestionOption } from '../../../../src/components/lesson/questions'
import {
  GroupLayout,
  OptionsStyle,
  PublicType,
  type ContextMultipleChoiceGroupItem,
  type MultipleChoiceGroupItem,
  type MultipleChoiceItem,
  type RadioChoiceFeedbackItem,
  type RadioChoiceGroupItem,
  type RadioChoiceItem,
  type SurveyItem,
  type TrueOrFalseGroupItem,
} from '../../../../src/views/lesson/blocks/questions/types'
import { ToolbarCode } from '../../../../src/core/service/kinds'
import { inLang } from '../../../values'
import { chen } from '../../people'
import type { ItemFamily, SampleItem } from './types'

interface OptionText {
  zh: string
  en: string
  feedback?: { zh: string; en: string }
  isRight?: boolean
}

const YES = 1
const NO = 2

const options = (...texts: OptionText[]): QuestionOption[] =>
  texts.map(({ feedback, isRight, ...content }, i) => ({
    sequence: i + 1,
    content: inLang(content),
    isAnswer: isRight ? YES : NO,
    feedback: feedback ? inLang(feedback) : '',
  }))

/** Some kinds of groups have their marks as texts. */
const withTextMarks = (all: QuestionOption[]) =>
  all.map((option) => ({ ...option, isAnswer: String(option.isAnswer) }))

const pending = { hasCompletionRule: YES, isUnitFinish: NO }

const fact: SampleItem<RadioChoiceFeedbackItem> = {
  lessonWorkshopId: 'choice-fact',
  toolbarCode: ToolbarCode.RadioChoiceFeedback,
  radioId: 'choice-fact',
  summary: inLang({
    zh: '<p>周晓的周报晚了两天。陈也准备和他谈一谈。</p>',
    en: '<p>Zhou Xiao’s weekly report was two days late. Chen Ye wants to talk with him.</p>',
  }),
  topic: inLang({ zh: '下面哪一句是事实？', en: 'Which of these is a fact?' }),
  options: options(
    {
      zh: '周报应该星期五交，我星期天收到。',
      en: 'The report was due on Friday, and I got it on Sunday.',
      isRight: true,
      feedback: {
        zh: '时间清楚，对方可以核对，也可以解释。',
        en: 'The days are clear: he can check them, and explain.',
      },
    },
    {
      zh: '你对周报不上心。',
      en: 'You don’t care about the report.',
      feedback: {
        zh: '“不上心”是猜测。他会先反驳这三个字，周报就没人谈了。',
        en: 'That is a guess. He will argue about it, and nobody talks about the report.',
      },
    },
    {
      zh: '你总是拖到最后。',
      en: 'You always leave things to the last minute.',
      feedback: {
        zh: '“总是”只要有一次例外就不成立。',
        en: '“Always” is wrong as soon as there is one exception.',
      },
    },
  ),
  userAnswer: [],
  own: { [chen.userId]: { userAnswer: [{ sequence: 2 }] } },
}

const preparation: SampleItem<MultipleChoiceItem> = {
  lessonWorkshopId: 'choices-preparation',
  toolbarCode: ToolbarCode.MultipleChoice,
  checkboxId: 'choices-preparation',
  topic: inLang({ zh: '谈话之前，你会准备什么？', en: 'What do you prepare before such a talk?' }),
  options: options(
    { zh: '两三个具体的例子', en: 'Two or three examples' },
    { zh: '一个不被打扰的房间', en: 'A room where nobody disturbs us' },
    { zh: '一份写好的处罚通知', en: 'A written warning' },
    { zh: '一个想问对方的问题', en: 'A question for them' },
  ),
  feedback: inLang({
    zh: '<p>例子、房间和问题都值得准备。<b>处罚通知</b>会让谈话在开始之前就结束。</p>',
    en: '<p>Examples, a room and a question are worth preparing. A <b>written warning</b> ends the talk before it begins.</p>',
  }),
  userAnswer: [],
}

const opening: SampleItem<RadioChoiceItem> = {
  lessonWorkshopId: 'choice-opening',
  toolbarCode: ToolbarCode.RadioChoice,
  summary: inLang({ zh: '没有对错，只给自己看。', en: 'Neither right nor wrong, and just for you.' }),
  topic: inLang({ zh: '你习惯怎么开场？', en: 'How do you like to begin?' }),
  options: options(
    { zh: '先聊几句近况', en: 'With a little small talk' },
    { zh: '直接说今天谈什么', en: 'With the point' },
    { zh: '请对方先说', en: 'I let them speak first' },
  ),
  userAnswer: [],
}

const stepsQuestions = (prefix: string): RadioChoiceGroupItem['questionList'] => [
  {
    radioId: `${prefix}-effect`,
    topic: inLang({
      zh: '说完事实，接下来说什么？',
      en: 'You have stated the facts. What comes next?',
    }),
    summary: inLang({ zh: '想一想三步的顺序。', en: 'Think of the three steps.' }),
    options: withTextMarks(
      options(
        {
          zh: '这件事造成的影响',
          en: 'What it has led to',
          isRight: true,
          feedback: { zh: '对，影响让对方知道为什么要谈。', en: 'Yes: that is why you are talking at all.' },
        },
        {
          zh: '对方的性格',
          en: 'What kind of person they are',
          feedback: { zh: '性格改不了，也没法谈。', en: 'Nobody can change that, nor discuss it.' },
        },
        {
          zh: '公司的规定',
          en: 'The company’s rules',
          feedback: {
            zh: '规定留到必要的时候再说。',
            en: 'Keep them for when there is no other way.',
          },
        },
      ),
    ),
    userAnswer: {},
  },
  {
    radioId: `${prefix}-silence`,
    topic: inLang({ zh: '对方沉默了，你会怎么做？', en: 'They say nothing. What do you do?' }),
    options: withTextMarks(
      options(
        {
          zh: '马上给出办法',
          en: 'Offer a solution at once',
          feedback: { zh: '你的办法，对方不一定会用。', en: 'It would be yours, not theirs.' },
        },
        {
          zh: '再等五秒',
          en: 'Wait five more seconds',
          isRight: true,
          feedback: { zh: '对，沉默常常是在想。', en: 'Yes: people who are silent often think.' },
        },
      ),
    ),
    userAnswer: {},
  },
  {
    radioId: `${prefix}-end`,
    topic: inLang({ zh: '谈话怎么收尾？', en: 'How do you end the talk?' }),
    options: withTextMarks(
      options(
        {
          zh: '“你回去再想想。”',
          en: '“Think about it.”',
          feedback: { zh: '没有时间，就没有下一步。', en: 'Without a date there is no next step.' },
        },
        {
          zh: '请对方说出下一步，再约时间',
          en: 'They name the next step, and you agree on a date',
          isRight: true,
          feedback: { zh: '对，自己说出来的更容易做到。', en: 'Yes: what people say themselves, they do.' },
        },
      ),
    ),
    userAnswer: {},
  },
]

const steps: SampleItem<RadioChoiceGroupItem> = {
  lessonWorkshopId: 'quiz-steps',
  toolbarCode: ToolbarCode.RadioChoiceGroup,
  qgId: 'quiz-steps',
  name: inLang({ zh: '小练习', en: 'Try it Out' }),
  intro: inLang({ zh: '三道题，每题一个最佳选项。', en: 'Three questions with one best answer each.' }),
  type: GroupLayout.AllAtOnce,
  publicType: PublicType.RightAnswers,
  ...pending,
  questionList: stepsQuestions('quiz-steps'),
}

const stepByStep: SampleItem<RadioChoiceGroupItem> = {
  ...steps,
  lessonWorkshopId: 'quiz-step-by-step',
  qgId: 'quiz-step-by-step',
  name: inLang({ zh: '联系实际', en: 'Make a Connection' }),
  intro: inLang({ zh: '一题一题来。', en: 'One question at a time.' }),
  type: GroupLayout.OneByOne,
  questionList: stepsQuestions('quiz-step-by-step'),
  own: {
    [chen.userId]: {
      questionList: stepsQuestions('quiz-step-by-step').map((question, i) =>
        i ? question : { ...question, userAnswer: { sequence: 2 } },
      ),
    },
  },
}

const habits: SampleItem<RadioChoiceGroupItem> = {
  lessonWorkshopId: 'opinions-habits',
  toolbarCode: ToolbarCode.RadioChoiceGroup,
  qgId: 'opinions-habits',
  name: inLang({ zh: '想一想', en: 'Take a Moment' }),
  type: GroupLayout.OneByOne,
  publicType: PublicType.Opinions,
  ...pending,
  questionList: [
    {
      radioId: 'opinions-habits-last',
      topic: inLang({ zh: '你上一次表扬别人是什么时候？', en: 'When did you last praise somebody?' }),
      options: options(
        { zh: '这个星期', en: 'This week' },
        { zh: '这个月', en: 'This month' },
        {
          zh: '想不起来了',
          en: 'I can’t remember',
          feedback: { zh: '今天就可以。', en: 'You could do it today.' },
        },
      ),
      userAnswer: {},
    },
    {
      radioId: 'opinions-habits-where',
      topic: inLang({ zh: '你更愿意当面说，还是写下来？', en: 'Do you rather say it or write it?' }),
      options: options({ zh: '当面说', en: 'Say it' }, { zh: '写下来', en: 'Write it' }),
      userAnswer: {},
    },
  ],
}

const SENTENCES = [
  {
    isFact: true,
    zh: '“你这个月晚到了三次。”',
    en: '“You came late three times this month.”',
    why: { zh: '次数可以核对。', en: 'You can count it.' },
  },
  {
    isFact: false,
    zh: '“你的态度有问题。”',
    en: '“Your attitude is a problem.”',
    why: { zh: '态度拍不下来，说说他做了什么。', en: 'No camera sees an attitude. Say what he did.' },
  },
  {
    isFact: true,
    zh: '“报价单上少了一个零。”',
    en: '“There is a zero missing in the offer.”',
    why: { zh: '打开报价单就能看到。', en: 'Open the offer, and there it is.' },
  },
]
const sentences = (prefix: string): TrueOrFalseGroupItem['questionList'] =>
  SENTENCES.map(({ isFact, why, ...topic }, i) => ({
    radioId: `${prefix}-${i + 1}`,
    topic: inLang(topic),
    options: options(
      { zh: '事实', en: 'Fact', isRight: isFact, feedback: why },
      { zh: '评价', en: 'Judgement', isRight: !isFact, feedback: why },
    ),
    userAnswer: {},
  }))

const sorting: SampleItem<TrueOrFalseGroupItem> = {
  lessonWorkshopId: 'sorting-list',
  toolbarCode: ToolbarCode.TrueOrFalseGroup,
  qgId: 'sorting-list',
  name: inLang({ zh: '小练习', en: 'Try it Out' }),
  intro: inLang({
    zh: '事实：摄像机能拍下来的。\n评价：你对它的看法。',
    en: 'Fact: what a camera would have recorded.\nJudgement: what you make of it.',
  }),
  styleH5: OptionsStyle.List,
  ...pending,
  questionList: sentences('sorting-list'),
}

const sortingTable: SampleItem<TrueOrFalseGroupItem> = {
  ...sorting,
  lessonWorkshopId: 'sorting-table',
  qgId: 'sorting-table',
  name: inLang({ zh: '事实还是评价？', en: 'Fact or judgement?' }),
  intro: '',
  styleH5: OptionsStyle.Grid,
  questionList: sentences('sorting-table'),
}

/** The other two leave the verdict to the learner. */
const sortingJudged: SampleItem<RadioChoiceGroupItem> = {
  ...steps,
  lessonWorkshopId: 'sorting-judged',
  qgId: 'sorting-judged',
  name: inLang({ zh: '摄像机拍得到吗？', en: 'Would a camera have seen it?' }),
  intro: sorting.intro,
  questionList: sentences('sorting-judged').map((question) => ({
    ...question,
    options: withTextMarks(question.options),
  })),
}

const ways = () =>
  options({ zh: '当面', en: 'In person' }, { zh: '电话', en: 'By phone' }, { zh: '邮件', en: 'By mail' })
const occasions = (prefix: string): ContextMultipleChoiceGroupItem['questionList'] =>
  [
    { zh: '表扬一个做得好的细节', en: 'Praise for a detail' },
    { zh: '指出一个重复出现的错误', en: 'A mistake that comes back' },
  ].map((topic, i) => ({
    checkboxId: `${prefix}-${i + 1}`,
    topic: inLang(topic),
    options: ways(),
    userAnswer: {},
  }))

const channels: SampleItem<ContextMultipleChoiceGroupItem> = {
  lessonWorkshopId: 'context-list',
  toolbarCode: ToolbarCode.ContextMultipleChoiceGroup,
  qgId: 'context-list',
  name: inLang({ zh: '联系实际', en: 'Make a Connection' }),
  intro: inLang({ zh: '你会用什么方式说？可以多选。', en: 'How would you say it? Choose all that fit.' }),
  styleH5: OptionsStyle.List,
  ...pending,
  questionList: occasions('context-list'),
}

const channelsTable: SampleItem<ContextMultipleChoiceGroupItem> = {
  ...channels,
  lessonWorkshopId: 'context-table',
  qgId: 'context-table',
  styleH5: OptionsStyle.Grid,
  questionList: occasions('context-table'),
}

const judgedChoices: SampleItem<MultipleChoiceGroupItem> = {
  lessonWorkshopId: 'choices-judged',
  toolbarCode: ToolbarCode.MultipleChoiceGroup,
  qgId: 'choices-judged',
  name: inLang({ zh: '小练习', en: 'Try it Out' }),
  intro: inLang({ zh: '可能不止一个答案。', en: 'There may be more than one answer.' }),
  publicType: PublicType.RightAnswers,
  ...pending,
  questionList: [
    {
      checkboxId: 'choices-judged-effect',
      topic: inLang({ zh: '哪些是影响？', en: 'Which of these are effects?' }),
      options: options(
        { zh: '客户多等了十分钟', en: 'The client waited ten minutes', isRight: true },
        {
          zh: '你不尊重大家',
          en: 'You don’t respect us',
          feedback: { zh: '这是评价，不是影响。', en: 'That is a judgement, not an effect.' },
        },
        { zh: '报价没有谈到', en: 'We never got to the price', isRight: true },
      ),
      userAnswer: {},
    },
  ],
}

const obstacles: SampleItem<MultipleChoiceGroupItem> = {
  lessonWorkshopId: 'choices-obstacles',
  toolbarCode: ToolbarCode.MultipleChoiceGroup,
  qgId: 'choices-obstacles',
  name: inLang({ zh: '想一想', en: 'Take a Moment' }),
  publicType: PublicType.Opinions,
  ...pending,
  questionList: [
    {
      checkboxId: 'choices-obstacles-why',
      topic: inLang({ zh: '是什么让你没有说出口？', en: 'What keeps you from saying it?' }),
      options: options(
        { zh: '怕伤了和气', en: 'I don’t want to hurt anybody' },
        { zh: '没有时间', en: 'There is no time' },
        { zh: '说了也没用', en: 'It wouldn’t change a thing' },
      ),
      isHint: YES,
      hint: inLang({ zh: '还有别的原因吗？', en: 'Any other reason?' }),
      suggest: '',
      userAnswer: {},
    },
  ],
}

const survey: SampleItem<SurveyItem> = {
  lessonWorkshopId: 'survey-feedback',
  toolbarCode: ToolbarCode.Survey,
  questionnaireExtId: 'survey-feedback',
  name: inLang({ zh: '大家怎么做？', en: 'What do others do?' }),
  questions: [
    {
      qqmId: 'survey-feedback-often',
      topic: inLang({ zh: '你多久给一次反馈？', en: 'How often do you give feedback?' }),
      options: options(
        { zh: '每天', en: 'Every day' },
        { zh: '每周', en: 'Every week' },
        { zh: '每个季度', en: 'Every quarter' },
        { zh: '<b>等到年底</b>', en: '<b>At the end of the year</b>' },
      ),
      extension: {},
    },
    {
      qqmId: 'survey-feedback-whom',
      topic: inLang({ zh: '对谁最难开口？', en: 'With whom is it hardest?' }),
      options: options(
        { zh: '上级', en: 'My manager' },
        { zh: '同级', en: 'My colleagues' },
        { zh: '下属', en: 'My people' },
      ),
      extension: {},
    },
  ],
}

export const questions: ItemFamily = {
  name: inLang({ zh: '选择题', en: 'Choices' }),
  items: [
    fact,
    preparation,
    opening,
    steps,
    stepByStep,
    habits,
    sorting,
    sortingTable,
    sortingJudged,
    channels,
    channelsTable,
    judgedChoices,
    obstacles,
    survey,
  ],
}
