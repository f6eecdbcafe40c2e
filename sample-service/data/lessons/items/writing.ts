/*
 * Sets up the lesson items in which a learner writes or hands something in, and gathers them into
 * one family for export. The items are plain constants built when the module loads, with texts
 * passed through `inLang` as zh and en pairs. Two of them, a question group shown at once and one
 * shown step by step, share a base object and a helper that gives each its own questions. Ids are
 * written by hand or made from a position in a list, so reordering questions changes which id
 * belongs to which text.
 */
import type { MaterialsItem } from '../../../../src/views/lesson/blocks/files/types'
import {
  GroupLayout,
  type ReflectionItem,
  type ShortAnswerItem,
  type ShortGroupItem,
} from '../../../../src/views/lesson/blocks/questions/types'
import { ToolbarCode } from '../../../../src/core/service/kinds'
import { card, cover, inLang } from '../../../values'
import type { ItemFamily, SampleItem } from './types'

/**
 * Question ids come from the position: the first is `reflection-1`, the second `reflection-2`. A
 * question put in front would take over `reflection-1`, so add new ones at the end if anything
 * refers to the ids.
 */
const reflections: SampleItem<ReflectionItem> = {
  lessonWorkshopId: 'reflections-week',
  toolbarCode: ToolbarCode.Reflection,
  reflectExtId: 'reflections-week',
  summary: inLang({
    zh: '<p>想一想上个星期的一次谈话。</p>',
    en: '<p>Think of a talk that you had last week.</p>',
  }),
  questions: [
    { zh: '你说了哪个事实？', en: 'Which fact did you name?' },
    { zh: '对方怎么回答？', en: 'What did they answer?' },
  ].map((topic, i) => ({ rqmId: `reflection-${i + 1}`, topic: inLang(topic), userAnswer: '' })),
}

/**
 * `userAnswer` is a list for this kind, while a reflection's question holds a string and a
 * question in a group holds an object. The empty value can't be copied from one kind to another.
 */
const sentence: SampleItem<ShortAnswerItem> = {
  lessonWorkshopId: 'answer-sentence',
  toolbarCode: ToolbarCode.ShortAnswer,
  textId: 'answer-sentence',
  topic: inLang({ zh: '写下你的第一句话。', en: 'Write down your first sentence.' }),
  userAnswer: [],
}

/**
 * Builds new question objects on each call, so two groups never share a `userAnswer` object. The
 * prefix keeps the ids apart: `plan-talk` gives `plan-talk-1` and `plan-talk-2`.
 */
const planQuestions = (prefix: string): ShortGroupItem['questionList'] =>
  [
    { zh: '<p>和谁谈？谈<b>哪一件</b>事？</p>', en: '<p>With whom do you talk, and about <b>what</b>?</p>' },
    { zh: '<p>它带来了什么影响？</p>', en: '<p>What has it led to?</p>' },
  ].map((topic, i) => ({ textId: `${prefix}-${i + 1}`, topic: inLang(topic), userAnswer: {} }))

/**
 * Also the base of `planStepByStep`: a field added here turns up there too unless it is
 * overridden.
 */
const plan: SampleItem<ShortGroupItem> = {
  lessonWorkshopId: 'plan-talk',
  toolbarCode: ToolbarCode.ShortGroup,
  qgId: 'plan-talk',
  name: inLang({ zh: '作业', en: 'Assignment' }),
  intro: inLang({ zh: '<p>为下一次谈话打个草稿。</p>', en: '<p>Draft your next talk.</p>' }),
  type: GroupLayout.AllAtOnce,
  hasCompletionRule: 1,
  isUnitFinish: 2,
  questionList: planQuestions('plan-talk'),
}

/**
 * The spread has to come first, because later keys win. Only `toolbarCode`, `hasCompletionRule`
 * and `isUnitFinish` are kept from `plan`. Without its own `questionList`, this item would hold
 * the same array as `plan`, with the same ids and the same answer objects.
 */
const planStepByStep: SampleItem<ShortGroupItem> = {
  ...plan,
  lessonWorkshopId: 'plan-step-by-step',
  qgId: 'plan-step-by-step',
  name: inLang({ zh: '规划一下', en: 'Make a Plan' }),
  intro: '',
  type: GroupLayout.OneByOne,
  questionList: planQuestions('plan-step-by-step'),
}

/**
 * The template's name and its picture each go through `inLang`, so both follow the same choice of
 * language. Both `card` calls run in either case, since arguments are evaluated before `inLang` is
 * entered. `userFileCollects` starts empty: nothing has been handed in.
 */
const materials: SampleItem<MaterialsItem> = {
  lessonWorkshopId: 'materials-talk',
  toolbarCode: ToolbarCode.DataCollection,
  ufcId: 'materials-talk',
  title: inLang({ zh: '交一份谈话准备表', en: 'Hand in how you prepared a talk' }),
  intro: inLang({
    zh: '下载模板，填好以后拍照或上传文件都可以。',
    en: 'Take the template and fill it in. A photo or a file will do.',
  }),
  avatarUrl: cover('materials-talk'),
  temps: [
    {
      fileName: inLang({ zh: '谈话准备表.jpg', en: 'Preparation.jpg' }),
      fileUrl: inLang({
        zh: card('谈话准备', '事实', '影响', '我的问题'),
        en: card('Before the talk', 'Facts', 'Effect', 'My question'),
      }),
    },
  ],
  userFileCollects: [],
}

/**
 * Has to stay below the items, because the list reads the constants while the module loads.
 */
export const writing: ItemFamily = {
  name: inLang({ zh: '写与交', en: 'Writing' }),
  items: [reflections, sentence, plan, planStepByStep, materials],
}
