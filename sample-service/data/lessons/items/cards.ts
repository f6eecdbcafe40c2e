/*
 * Holds sample items that lead on from a lesson or confirm a step: tools, recommended lessons, a
 * seminar and a button. Each is a constant checked against the type of its item, and the family
 * exported at the end collects them under one name. From there lessons.ts finds them by
 * lessonWorkshopId for the [item] lines of its texts, and it also shows the whole family as a
 * frame of its workbook.
 */
import type {
  DoneItem,
  RecommendedLessonItem,
  SeminarItem,
  ToolItem,
} from '../../../../src/views/lesson/blocks/cards/types'
import { ToolbarCode } from '../../../../src/core/service/kinds'
import { card, cover, inLang } from '../../../values'
import type { ItemFamily, SampleItem } from './types'

/**
 * In a lesson's copy lessonWorkshopId gets the lesson's code in front, but toolExtId stays, so all
 * copies still name the same tool. The second file has an empty addressUrl: the case of a file
 * that isn't there yet.
 */
const tool: SampleItem<ToolItem> = {
  lessonWorkshopId: 'tool-one-on-one',
  toolbarCode: ToolbarCode.Tool,
  toolExtId: 'tool-one-on-one',
  iconName: inLang({ zh: '管理工具', en: 'Tool' }),
  category: 1,
  name: inLang({ zh: '<p>一对一面谈检查表</p>', en: '<p>One-on-one checklist</p>' }),
  description: inLang({
    zh: '<p>谈之前三分钟，谈之后一分钟。</p>',
    en: '<p>Three minutes before the talk, one minute after it.</p>',
  }),
  files: [
    {
      fileName: inLang({ zh: '检查表.jpg', en: 'Checklist.jpg' }),
      addressUrl: inLang({
        zh: card('一对一面谈', '今天只谈一件事', '对方先说', '定下时间'),
        en: card('One-on-one', 'One topic', 'They speak first', 'Agree on a date'),
      }),
    },
    {
      fileName: inLang({ zh: '还没有上传的文件.pdf', en: 'A file that isn’t there yet.pdf' }),
      addressUrl: '',
    },
  ],
}

/**
 * A tool with the optional parts left out: no files, icon name, category or description.
 */
const toolWithoutFiles: SampleItem<ToolItem> = {
  lessonWorkshopId: 'tool-without-files',
  toolbarCode: ToolbarCode.Tool,
  toolExtId: 'tool-questions',
  name: inLang({ zh: '<p>五个好问题</p>', en: '<p>Five good questions</p>' }),
}

const lesson: SampleItem<RecommendedLessonItem> = {
  lessonWorkshopId: 'next-one-on-one',
  toolbarCode: ToolbarCode.Lesson,
  lessonCode: 'lesson-one-on-one',
  versionId: '1',
  name: inLang({ zh: '开好每一次一对一', en: 'One-on-ones that are worth it' }),
  topic: { topicName: inLang({ zh: '反馈与辅导', en: 'Feedback and coaching' }) },
  ossImagePc: cover('lesson-one-on-one'),
  lessonType: 1,
}

/**
 * The lessonType 2 repeats what article-listening has in lessons.ts. Topic and cover are left out
 * here.
 */
const article: SampleItem<RecommendedLessonItem> = {
  lessonWorkshopId: 'next-listening',
  toolbarCode: ToolbarCode.Lesson,
  lessonCode: 'article-listening',
  versionId: '1',
  name: inLang({ zh: '先听完，再开口', en: 'Hear them out' }),
  lessonType: 2,
}

const seminar: SampleItem<SeminarItem> = {
  lessonWorkshopId: 'seminar-newcomers',
  toolbarCode: ToolbarCode.Seminar,
  seminarId: 'seminar-newcomers',
  title: inLang({ zh: '小组研讨：带新人的难处', en: 'Seminar: what is hard about newcomers' }),
  topic: { topicName: inLang({ zh: '带好团队', en: 'Leading a team' }), topicExtId: 'topic-team' },
  avatar: cover('seminar'),
}

const done: SampleItem<DoneItem> = {
  lessonWorkshopId: 'done-three-lines',
  toolbarCode: ToolbarCode.Done,
  buttonId: 'done-three-lines',
  title: inLang({ zh: '我写好了三行字', en: 'I have written my three lines' }),
}

export const cards: ItemFamily = {
  name: inLang({ zh: '工具与链接', en: 'Tools and links' }),
  items: [tool, toolWithoutFiles, lesson, article, seminar, done],
}
